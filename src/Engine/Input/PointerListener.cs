using Engine.UI;

namespace Engine.Input;

/// <summary>Lets a node catch pointer events of the kinds it has listeners for. Use <c>node.Listen()</c>.</summary>
public sealed class PointerListener : Component
{
    private const float LiftTime = 0.12f;

    // Canvas units by which a small node grows on each side, and the largest share by which any node grows.
    private const float Growth = 4;
    private const float MostGrowth = 0.08f;

    private static readonly Action<PointerEvent> Nothing = static _ => { };

    // The frame in which it appeared.
    private long newSince;

    private readonly Action<PointerEvent>?[] handlers = new Action<PointerEvent>?[Enum.GetValues<PointerKind>().Length];
    private readonly Pose lifted = new();

    /// <summary>
    /// Whether the node rises a little under the mouse, as clickable nodes do. False for nodes that show it in another way.
    /// </summary>
    public bool Lifts { get; set; } = true;

    /// <summary>
    /// For one listener over several things: whether a press at this canvas place would do something. The mouse pointer becomes a
    /// hand there.
    /// </summary>
    public Func<Vector2, bool>? Invites { get; set; }

    /// <summary>
    /// Whether a tap matters, as with <see cref="Button.Careful"/>: who drums where this has come up is heard only after a pause. From
    /// then on each tap counts, however quick; a careful button takes only the first.
    /// </summary>
    public bool Careful { get; set; }

    /// <summary>For what comes and goes over a game: taps on it and on the game are meant for the same thing.</summary>
    public GameObject? PartOf { get; set; }

    /// <summary>True while the mouse is over the node, and until the node is back in its place.</summary>
    public bool IsLifted => lifted.Share != 0;

    /// <summary>Adds a listener for one kind.</summary>
    public PointerListener On(PointerKind kind, Action<PointerEvent> handler)
    {
        handlers[(int)kind] += handler;
        IsListening = true;
        return this;
    }

    /// <summary>Adds a click with its sound, for a node that does not sink like a button.</summary>
    public PointerListener OnTap(Action action, string sound = "sfx_button_s") => On(PointerKind.Click, _ =>
        {
            Audio.Sound.Play(sound);
            action();
        });

    /// <summary>True when it takes clicks only to keep them from the nodes behind.</summary>
    public bool OnlySwallows => For(PointerKind.Click) == Nothing;

    /// <summary>Takes clicks and does nothing with them.</summary>
    public PointerListener Swallow() => On(PointerKind.Click, Nothing);

    /// <inheritdoc/>
    protected override void OnEnable()
    {
        newSince = Time.Frame;
        Tapping.Forget(Node);
    }

    /// <summary>When the player could see it.</summary>
    internal double SeenAt => Time.SeenAt(newSince);

    internal bool IsListening { get; private set; }

    /// <summary>False for a disabled button, and for a cover that only takes the taps beside a window.</summary>
    internal bool LooksClickable =>
        Node.Get<Button>() is not { Interactable: false }
        && Node.Get<Toggle>() is not { Interactable: false }
        && (Node.Size.X < Screen.Canvas.X / 2 || Node.Size.Y < Screen.Canvas.Y / 2);

    /// <summary>Makes the picture larger about the middle and a little higher; the node itself stays as it is.</summary>
    internal Matrix3x2 LiftMatrix
    {
        get
        {
            var length = Math.Max(1, Math.Max(Node.Size.X, Node.Size.Y));
            var growth = Math.Min(MostGrowth, 2 * Growth / length);
            return Node.PoseAboutMiddle(1 + lifted.Share * growth, 1.5f * lifted.Share);
        }
    }

    internal void Lift(bool up) => lifted.MoveTo(up && Lifts ? 1 : 0, LiftTime);

    internal Action<PointerEvent>? For(PointerKind kind) => handlers[(int)kind];

    /// <summary>A listener for one part of a drag handles the whole drag; the same is true of entering and leaving.</summary>
    internal bool Handles(PointerKind kind) =>
        kind switch
        {
            PointerKind.BeginDrag => For(kind) is not null
                || For(PointerKind.Drag) is not null
                || For(PointerKind.EndDrag) is not null,
            PointerKind.Enter => For(kind) is not null || For(PointerKind.Exit) is not null,
            _ => For(kind) is not null,
        };
}
