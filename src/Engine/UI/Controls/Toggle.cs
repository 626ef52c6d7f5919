using Engine.Input;

namespace Engine.UI;

/// <summary>A switch with a picture for on and one for off.</summary>
public sealed class Toggle : Component
{
    private bool isOn;
    private bool isAwake;

    /// <summary>Raised when it was switched, by the player or by code.</summary>
    public event Action<bool>? Changed;

    /// <summary>Its state.</summary>
    public bool IsOn
    {
        get => isOn;
        set
        {
            if (isOn == value)
                return;
            SetSilently(value);
            if (isAwake)
                Changed.Run(isOn);
        }
    }

    /// <summary>Shown while on.</summary>
    public GameObject? OnNode
    {
        get;
        set
        {
            field = value;
            Show();
        }
    }

    /// <summary>Shown while off.</summary>
    public GameObject? OffNode
    {
        get;
        set
        {
            field = value;
            Show();
        }
    }

    /// <summary>Only one toggle of a group is on.</summary>
    public ToggleGroup? Group
    {
        get;
        set
        {
            field = value;
            if (isAwake && isOn)
                value?.Take(this);
        }
    }

    /// <summary>False: does not react.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>For a switch that stands alone, as <see cref="Button.Careful"/>; a tab costs nothing.</summary>
    public bool Careful { get; init; }

    /// <summary>Sound of switching; "" is silent.</summary>
    public string Sound { get; set; } = "sfx_ui_Common_ClickButton";

    /// <summary>
    /// Sets the state without raising <see cref="Changed"/>; the other toggles of its group still raise theirs.
    /// </summary>
    public void SetSilently(bool on)
    {
        isOn = on;
        if (!isAwake)
            return;
        Show();
        if (on)
            Group?.Take(this);
        else
            Group?.Leave(this);
    }

    /// <summary>Makes this the only listener of <see cref="Changed"/>.</summary>
    public void OnChange(Action<bool> action) => Changed = action;

    /// <inheritdoc/>
    protected override void Awake()
    {
        isAwake = true;
        Show();
        if (isOn)
            Group?.Take(this);
        var listener = Node.Listen();
        listener.Careful = Careful;
        listener.On(PointerKind.Click, _ => Press());
    }

    /// <inheritdoc/>
    protected override void OnDestroy() => Group?.Leave(this);

    private void Press()
    {
        if (!Interactable || isOn && Group is { AllowNone: false })
            return;
        // The sound comes last, because this toggle may switch the sounds themselves.
        IsOn = !isOn;
        if (Sound.Length > 0)
            Audio.Sound.Play(Sound);
    }

    private void Show()
    {
        if (!isAwake)
            return;
        if (OnNode)
            OnNode.Active = isOn;
        if (OffNode)
            OffNode.Active = !isOn;
    }
}
