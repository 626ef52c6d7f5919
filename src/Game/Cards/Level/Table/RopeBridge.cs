using Engine;
using Engine.Animation;
using Engine.UI;

namespace Game.Cards.Level;

/// <summary>The rope between two cards: it hangs through, and swings when they move.</summary>
internal sealed class RopeBridge : Component
{
    private const int Points = 12;
    private const float Sag = 18;
    private const float Stiffness = 190;
    private const float Damping = 7;
    private const float Pluck = 420;
    private const float FadeSeconds = 1;

    // In the lower half of a card: the rope passes below the ranks of a row.
    private static readonly Vector2 Pin = new(0, -39);

    private Polyline line = null!;
    private Image start = null!;
    private Image end = null!;
    private GameObject first = null!;
    private GameObject second = null!;
    private Vector2 from;
    private Vector2 to;
    private float swing;
    private float speed;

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

    /// <summary>Ties two cards together; the rope comes from the pool, and may fade in.</summary>
    public static RopeBridge Create(GameObject startPoint, GameObject endPoint, GameObject parent, bool fadeOut = false)
    {
        var rope = Pool.Take("UI/CardPassUI/CardPassEffects/Rope", parent)!.GetOrAdd<RopeBridge>();
        (rope.first, rope.second) = (startPoint, endPoint);
        rope.Node.KillTweens();
        rope.Node.GetOrAdd<Group>().Alpha = fadeOut ? 0 : 1;
        if (fadeOut)
            rope.Node.FadeTo(1, FadeSeconds).SetEase(Ease.InQuad);
        return rope;
    }

    /// <summary>Plucks it.</summary>
    public void SetOpenBackBounce() => speed = Pluck;

    protected override void Awake()
    {
        line = Node.Get<Polyline>()!;
        (start, end) = (Node.Find<Image>("Start")!, Node.Find<Image>("End")!);
    }

    protected override void Update(float dt)
    {
        var (a, b) = (EndOf(first), EndOf(second));
        var moved = a != from || b != to;
        if (!moved && swing == 0 && speed == 0)
            return;
        if (moved && from != to)
            speed -= Math.Clamp((b.Y + a.Y - from.Y - to.Y) * 6, -160, 160);
        (from, to) = (a, b);
        speed += (-Stiffness * swing - Damping * speed) * dt;
        swing += speed * dt;
        if (Math.Abs(swing) < 0.2f && Math.Abs(speed) < 2)
            (swing, speed) = (0, 0);
        line.Points.Clear();
        for (var i = 0; i < Points; i++)
        {
            var share = i / (Points - 1f);
            line.Points.Add(Vector2.Lerp(a, b, share) - new Vector2(0, (Sag + swing) * 4 * share * (1 - share)));
        }
        (start.Node.Position, end.Node.Position) = (a, b);
        line.Redraw();
    }

    private Vector2 EndOf(GameObject card) => Node.FromCanvas(Vector2.Transform(Pin, card.ToCanvas));
}
