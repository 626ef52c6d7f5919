using Engine.Input;

namespace Engine.UI;

/// <summary>A value between two ends, set by dragging a knob, or shown as a progress bar without one.</summary>
public sealed class Slider : Component
{
    private float value;
    private bool isAwake;
    private bool listens;

    /// <summary>The value changed, by the player or by code.</summary>
    public event Action<float>? Changed;

    /// <summary>Lower end.</summary>
    public float Min
    {
        get;
        set
        {
            field = value;
            Show();
        }
    }

    /// <summary>Upper end.</summary>
    public float Max
    {
        get;
        set
        {
            field = value;
            Show();
        }
    } = 1;

    /// <summary>Present value, kept between the ends.</summary>
    public float Value
    {
        get => isAwake ? Clamped(value) : value;
        set
        {
            var before = Value;
            SetSilently(value);
            if (isAwake && Value != before)
                Changed.Run(Value);
        }
    }

    /// <summary>Only whole numbers.</summary>
    public bool Whole
    {
        get;
        set
        {
            field = value;
            Show();
        }
    }

    /// <summary>The part that grows with the value; its anchors are set.</summary>
    public GameObject? FillNode
    {
        get;
        set
        {
            field = value;
            Show();
        }
    }

    /// <summary>The part that is dragged.</summary>
    public GameObject? Knob
    {
        get;
        set
        {
            field = value;
            Show();
        }
    }

    /// <summary>False: only shows.</summary>
    public bool Interactable
    {
        get;
        set
        {
            field = value;
            Listen();
        }
    } = true;

    /// <summary>The value's place between the ends, 0 to 1.</summary>
    public float Share => Max > Min ? (Value - Min) / (Max - Min) : 0;

    /// <summary>Sets the value without raising <see cref="Changed"/>.</summary>
    public void SetSilently(float value)
    {
        this.value = isAwake ? Clamped(value) : value;
        Show();
    }

    /// <inheritdoc/>
    protected override void Awake()
    {
        isAwake = true;
        Listen();
        Show();
    }

    private float Clamped(float value)
    {
        if (Whole)
            value = MathF.Round(value);
        return Math.Max(Min, Math.Min(value, Max));
    }

    private void Listen()
    {
        if (!isAwake || listens || !Interactable)
            return;
        listens = true;
        // The press itself goes to the slider; this makes the knob react to the mouse.
        if (Knob)
            Knob.Listen().Swallow();
        Node.Listen()
            .On(PointerKind.Down, Follow)
            .On(PointerKind.Drag, Follow)
            .On(PointerKind.Up, press =>
            {
                if (!Interactable)
                    press.PassOn();
            });
    }

    private void Follow(PointerEvent press)
    {
        if (!Interactable)
        {
            press.PassOn();
            return;
        }
        var track = Knob?.Parent ?? Node;
        if (track.Size.X <= 0)
            return;
        Value = Min + (Max - Min) * Math.Clamp((track.FromCanvas(press.Position).X - track.RectMin.X) / track.Size.X, 0, 1);
    }

    private void Show()
    {
        if (!isAwake)
            return;
        var share = Share;
        if (FillNode)
            FillNode.AnchorMax = FillNode.AnchorMax with { X = share };
        if (!Knob)
            return;
        Knob.AnchorMin = Knob.AnchorMin with { X = share };
        Knob.AnchorMax = Knob.AnchorMax with { X = share };
    }
}
