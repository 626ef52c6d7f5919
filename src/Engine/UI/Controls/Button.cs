using Engine.Animation;
using Engine.Input;

namespace Engine.UI;

/// <summary>A button: sinks a little while pressed, clicks once.</summary>
public sealed class Button : Component
{
    /// <summary>Seconds after a tap in which another is the second of a double tap.</summary>
    public const float GuardTime = 1 / 3f;

    private const float PressTime = 0.06f;
    private const float ReturnTime = 0.22f;

    private readonly Pose sunk = new();

    // The frame in which it appeared, or began to do something else.
    private long newSince;
    private bool interactable = true;
    private double lastTap = double.MinValue;
    private double lastThatCounted = double.MinValue;

    /// <summary>Raised when it was clicked.</summary>
    public event Action? Clicked;

    /// <summary>False: greyed out and silent.</summary>
    public bool Interactable
    {
        get => interactable;
        set
        {
            if (interactable == value)
                return;
            interactable = value;
            if (!value)
                sunk.MoveTo(0, 0);
            Root.Changed();
        }
    }

    /// <summary>Sound of a click; "" is silent.</summary>
    public string Sound { get; set; } = "sfx_ui_Common_ClickButton";

    /// <summary>
    /// Whether a click costs the player something: coins, her time for a video, or the level. A press counts only when she can
    /// have read the button and meant it.
    /// </summary>
    public bool Spends { get; set; }

    /// <summary>
    /// Seconds for which a button that spends must have been in view, and no press have met anything else. Presses that came too
    /// early don't begin them anew. Where she goes on tapping what lay there before, she has to pause, or to have long seen it.
    /// </summary>
    public float ReadingTime { get; set; } = 0.4f;

    /// <summary>Whether a double tap counts once, as it does for all that spends.</summary>
    public bool TakesDoubleTapAsOne { get; set; }

    /// <summary>For a button that stays, but now does something else: no tap so far was meant for that.</summary>
    public void Guard()
    {
        ShowAnew();
        Tapping.Forget(Node);
    }

    /// <summary>For a button that now shows what the next tap costs: she has to read it first.</summary>
    public void ShowAnew() => newSince = Time.Frame;

    /// <summary>Clicks by code, if it is interactable.</summary>
    public void Click()
    {
        if (Interactable)
            Clicked.Run();
    }

    /// <summary>Replaces all listeners by one.</summary>
    public void OnClick(Action action) => Clicked = action;

    /// <summary>True while a finger presses it down, and until it has risen again.</summary>
    public bool IsSunk => sunk.Share != 0;

    internal bool LooksPlain => interactable && !IsSunk;

    /// <summary>
    /// Makes the picture smaller about the middle and a little lower. The node itself is not changed, so other code may move it.
    /// </summary>
    internal Matrix3x2 SinkMatrix => Node.PoseAboutMiddle(1 - 0.05f * sunk.Share, -2 * sunk.Share);

    /// <summary>True while a tap on its middle would count as an accident.</summary>
    public bool IsGuarded =>
        IsDoubled(Time.Wall)
        || Tapping.Misses(this, Camera.Of(Node).CanvasToScreen(Node.CanvasMiddle), Time.Wall, hasHappened: false);

    // Also the third tap of three, and each of a drumroll, whatever the button does by then.
    private bool IsDoubled(double press) =>
        (Spends || TakesDoubleTapAsOne)
        && (
            press - lastThatCounted < Math.Min(GuardTime, ReadingTime)
            || press - lastTap < Math.Min(Tapping.Drumroll, ReadingTime)
        );

    /// <summary>When she could see it first, or its new meaning, by <see cref="Time.Wall"/>.</summary>
    internal double SeenAt => Time.SeenAt(newSince);

    /// <inheritdoc/>
    protected override void Awake() =>
        Node.Listen()
            .On(PointerKind.Down, _ => Sink())
            .On(PointerKind.Up, _ => sunk.MoveTo(0, ReturnTime, Ease.OutBack))
            .On(PointerKind.Click, Press);

    /// <inheritdoc/>
    protected override void OnEnable() => Guard();

    /// <inheritdoc/>
    protected override void OnDisable() => sunk.MoveTo(0, 0);

    // It also gives way to a tap that does not count: a button that does nothing at all would seem broken.
    private void Sink()
    {
        if (Interactable)
            sunk.MoveTo(1, PressTime);
    }

    private void Press(PointerEvent press)
    {
        if (!Interactable)
            return;
        var isDoubled = IsDoubled(press.PressedAt);
        if (!isDoubled && Tapping.Misses(this, press.PressedPixel, press.PressedAt))
            return;
        lastTap = press.PressedAt;
        if (isDoubled)
            return;
        lastThatCounted = press.PressedAt;
        if (Sound.Length > 0)
            Audio.Sound.Play(Sound);
        Clicked.Run();
    }
}
