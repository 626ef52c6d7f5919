using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Guide;

namespace Game.Hotel;

/// <summary>The finger of the hotel's lessons, which also point at places without a node. It comes and goes as it points.</summary>
public sealed class HotelGuideArrow : GameGuideArrow
{
    // The hand's middle lies this share of the target's radius beside the target's middle and below it.
    private const float Beside = 0.4f;

    private const float BobSeconds = 0.6f;
    private static readonly Vector2 Bob = new(30, -50);

    // From the hand's middle.
    private static readonly Vector2 Tip = new(-39, 51);

    private float shownFor;
    private Vector2 bob = Bob;

    // As the last place in world units was pointed at. The hand goes on bobbing to that side.
    private bool isInverse;

    public override GuideBox Box => base.Box.With(base.Box.Moved(bob * Node.Scale));

    private GameObject Ring => Node.Find("Circle")!;

    /// <summary>Points at a round place on the canvas, from where the screen has room for the hand.</summary>
    public void PointTo(Vector2 pos, float radius, bool arrowPointFromLeft2Right = false)
    {
        var tip = new Vector2(radius, -radius) * Beside + Tip;
        var fromLeft = arrowPointFromLeft2Right || pos.X + tip.X + Reach.X > Screen.Canvas.X / 2;
        var fromAbove = pos.Y + tip.Y - Reach.Y < -Screen.Canvas.Y / 2;
        var side = new Vector2(fromLeft ? -1 : 1, fromAbove ? -1 : 1);
        Node.Position = Local(pos + tip * side);
        Node.Scale = side;
        bob = arrowPointFromLeft2Right == isInverse ? Bob : Bob with { X = -Bob.X };
        Ring.Position = -tip;
        Ring.Scale = new Vector2(2 * radius / Ring.Size.X);
        if (!Node.Active)
            Show();
    }

    /// <summary>The same with a place in world units.</summary>
    public void WorldPointTo(Vector2 pos, float radius, bool arrowPointFromLeft2Right = false)
    {
        isInverse = arrowPointFromLeft2Right;
        PointTo(pos * GameObject.WorldUnit, radius, arrowPointFromLeft2Right);
    }

    public override void Show()
    {
        base.Show();
        shownFor = 0;
        // The card game's finger taps instead.
        Get<Animator>()!.Stop();
        Node.Find("Image/Hand")!.Position = Vector2.Zero;
        Ring.Get<Image>()!.Alpha = 1;
    }

    protected override void Awake() => SetCircleVisible(false);

    protected override void Update(float dt)
    {
        shownFor += dt;
        Node.Find("Image")!.Position = bob * (1 - Math.Abs(1 - shownFor / BobSeconds % 2));
    }
}
