using Engine;
using Engine.Input;
using Engine.UI;
using Game.Cards.Level;

namespace Game.Debug;

/// <summary>
/// A rope that hangs from the pointer, for judging how ropes look in motion. Its node draws it with a <see cref="Polyline"/>.
/// </summary>
public sealed class Rope : Component
{
    private const int Points = 35;
    private static readonly Vector2 Segment = new(0, -9);
    private static readonly Vector2 Fall = new(0, -1.08f);

    private RopeChain chain = null!;
    private Polyline line = null!;

    private Vector2 Hand => Node.FromCanvas(Camera.Interface.ScreenToCanvas(Pointer.ScreenPosition));

    protected override void Awake()
    {
        line = Node.Get<Polyline>()!;
        chain = new RopeChain(Points, Hand, Segment);
    }

    protected override void Update(float dt)
    {
        chain.Move(dt, static () => Fall, Hand);
        line.Points.Clear();
        line.Points.AddRange(chain.Points);
        line.Redraw();
    }
}
