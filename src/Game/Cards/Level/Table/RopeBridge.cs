using Engine;
using Engine.Animation;
using Engine.UI;

namespace Game.Cards.Level;

/// <summary>The rope between two cards: it hangs through, and swings when they move.</summary>
internal sealed class RopeBridge : Component
{
    public const float FadeSeconds = 1;
    private const int Points = 20;

    // Longer ropes are heavier: each stretch of this length adds the same weight again.
    private const float Weighs = 200;
    private static readonly Vector2 Fall = new(0, -1.73f);

    // How a plucked rope is pulled up and down, a step after another.
    private static readonly float[] Bounce =
    [
        .. Enumerable.Range(0, 20).Select(static step => MathF.Sin(step * 5 * MathF.PI / 19)),
        0,
    ];

    // In the lower half of a card: the rope passes below the ranks of a row.
    private static readonly Vector2 Pin = new(0, -39);

    private Polyline line = null!;
    private Image start = null!;
    private Image end = null!;
    private GameObject first = null!;
    private GameObject second = null!;
    private Vector2 from;
    private Vector2 to;
    private RopeChain? chain;
    private Vector2 weight;
    private Vector2 pull;
    private float span;
    private float scale;
    private int bounceStep = Bounce.Length;

    /// <summary>Green pins let the cards be taken, red ones hold them.</summary>
    public bool IsLocked
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            foreach (var pin in (ReadOnlySpan<Image>)[start, end])
            {
                pin.Show(value ? "level/rope-pin-closed" : "level/rope-pin-open");
                pin.Node.KillTweens();
                pin.Node.Scale = Vector2.One;
                pin.Node.PunchScale(0.5f, 0.35f, 2);
            }
        }
    } = true;

    /// <summary>Ties two cards together, with a rope from the pool.</summary>
    public static RopeBridge Create(GameObject startPoint, GameObject endPoint, GameObject parent, bool fadesIn = false)
    {
        var rope = Pool.Take("UI/CardPassUI/CardPassEffects/Rope", parent)!.GetOrAdd<RopeBridge>();
        rope.first = startPoint;
        rope.second = endPoint;
        rope.chain = null;
        rope.Node.KillTweens();
        rope.Node.GetOrAdd<Group>().Alpha = fadesIn ? 0 : 1;
        if (fadesIn)
            rope.Node.FadeTo(1, FadeSeconds);
        return rope;
    }

    /// <summary>Plucks it.</summary>
    public void SetOpenBackBounce() => bounceStep = 0;

    protected override void Awake()
    {
        line = Node.Get<Polyline>()!;
        start = Node.Find<Image>("Start")!;
        end = Node.Find<Image>("End")!;
    }

    protected override void Update(float dt)
    {
        var a = EndOf(first);
        var b = EndOf(second);
        var moved = a != from || b != to;
        from = a;
        to = b;
        if (chain is null)
            Hang(a, b);
        // A rope whose cards move is no longer plucked.
        else if (moved)
            bounceStep = Bounce.Length;
        // In a larger window the cards lie further apart, and the rope is as much longer.
        var grown = Node.CanvasScale.X / scale;
        scale = Node.CanvasScale.X;
        span *= grown;
        chain.SegmentLength *= grown;
        // The rope gets no longer than at first. When its cards come closer it gets shorter, so that it hangs no lower.
        var distance = Vector2.Distance(a, b);
        if (distance < span)
            chain.SegmentLength = distance / Points;
        var isPlucked = bounceStep < Bounce.Length;
        var swings = chain.Move(dt, Pull, a, b);
        if (!swings && !moved && !isPlucked)
            return;
        line.Points.Clear();
        foreach (var point in chain.Points)
            line.Points.Add(Node.FromCanvas(point));
        start.Node.Position = line.Points[0];
        end.Node.Position = line.Points[^1];
        line.Redraw();
    }

    [MemberNotNull(nameof(chain))]
    private void Hang(Vector2 a, Vector2 b)
    {
        span = Vector2.Distance(a, b);
        scale = Node.CanvasScale.X;
        chain = new RopeChain(Points, a, new Vector2(span / Points, 0));
        weight = Fall * Math.Max(1, MathF.Floor(span / Weighs));
        pull = weight;
    }

    // Each pull adds to the one before.
    private Vector2 Pull()
    {
        if (bounceStep < Bounce.Length)
        {
            pull = weight + Bounce[bounceStep] * pull;
            bounceStep++;
        }
        else
        {
            pull = weight;
        }
        return pull;
    }

    private static Vector2 EndOf(GameObject card) => Vector2.Transform(Pin, card.ToCanvas);
}
