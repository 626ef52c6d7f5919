using Engine.Animation;
using Engine.Input;

namespace Engine.UI;

/// <summary>A button: sinks a little while pressed, clicks once.</summary>
public sealed class Button : Component
{
    private const float PressTime = 0.06f;
    private const float ReturnTime = 0.22f;

    private readonly Pose sunk = new();

    private bool interactable = true;
    private bool careful;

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

    /// <summary>While this is true, a tap sounds and does nothing more.</summary>
    public bool IsIdle { get; set; }

    /// <summary>Sound of a click; "" is silent.</summary>
    public string Sound { get; set; } = "sfx_ui_Common_ClickButton";

    /// <summary>
    /// Whether a click costs the player something, answers a question, leads elsewhere, or takes away what she has asked for. Of quick
    /// taps it takes the first or none.
    /// </summary>
    public bool Careful
    {
        get => careful;
        set
        {
            if (careful == value)
                return;
            careful = value;
            Get<PointerListener>()?.Careful = value;
            // No tap so far was meant for what it does now.
            Tapping.Forget(Node);
        }
    }

    /// <summary>Clicks by code, if it is interactable.</summary>
    public void Click()
    {
        if (Interactable)
            Clicked.Run();
    }

    /// <summary>Does what a tap does, and is heard: for the back key, and a lesson that has caught the player's tap.</summary>
    public void Tap()
    {
        if (!Interactable)
            return;
        if (Sound.Length > 0)
            Audio.Sound.Play(Sound);
        if (!IsIdle)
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

    /// <inheritdoc/>
    protected override void Awake()
    {
        var listener = Node.Listen();
        listener.Careful = careful;
        listener
            .On(PointerKind.Down, _ => Sink())
            .On(PointerKind.Up, _ => sunk.MoveTo(0, ReturnTime, Ease.OutBack))
            .On(PointerKind.Click, _ => Tap());
    }

    /// <inheritdoc/>
    protected override void OnDisable() => sunk.MoveTo(0, 0);

    // It also gives way to a tap that does not count: a button that does nothing at all would seem broken. What fills the screen
    // stays, because its edges would show.
    private void Sink()
    {
        var room = Screen.Canvas - Node.Size;
        if (Interactable && Math.Max(room.X, room.Y) > 1)
            sunk.MoveTo(1, PressTime);
    }
}
