using Engine;
using Engine.Animation;
using Game.Common;

namespace Game.UI;

/// <summary>A switch whose knob slides between two marks. One without marks is the engine's Toggle.</summary>
public sealed class UIToggleButton : UIGameObjectWrapper
{
    private readonly InitInfo parts;
    private readonly GameObject? knob;

    public UIToggleButton(GameObject? go, InitInfo initInfo)
        : base(go)
    {
        parts = initInfo;
        On = initInfo.isOn;
        knob = TryGetItem(parts.goAnimName);
        BindButton(parts.btnName, () => Toggle(!On));
        if (knob is not null)
            knob.Position = Target;
        ShowState();
    }

    public bool On { get; private set; }

    private Vector2 Target => TryGetItem(On ? parts.goPosOn : parts.goPosOff)?.Position ?? Vector2.Zero;

    /// <summary>Sets the switch; does nothing when it is set so already.</summary>
    public void Toggle(bool isOn)
    {
        if (isOn == On)
            return;
        On = isOn;
        parts.onToggle?.Invoke(isOn);
        knob?.MoveTo(Target, parts.animDuration);
        ShowState();
    }

    private void ShowState()
    {
        if (TryGetItem(parts.goStateOnName) is { } on)
            on.Active = On;
        if (TryGetItem(parts.goStateOffName) is { } off)
            off.Active = !On;
    }

    /// <summary>Paths of the parts: the button, what is shown in each state, the knob and its two marks.</summary>
    public sealed record InitInfo
    {
        public string btnName { get; init; } = "";

        public string? goStateOnName { get; init; }

        public string? goStateOffName { get; init; }

        public string? goAnimName { get; init; }

        public string? goPosOn { get; init; }

        public string? goPosOff { get; init; }

        public bool isOn { get; init; }

        public float animDuration { get; init; } = 0.2f;

        /// <summary>Partners fill this too; it changes nothing.</summary>
        public Ease easeType { get; init; } = Ease.InQuad;

        public Action<bool>? onToggle { get; init; }
    }
}
