using Engine;
using Engine.Animation;
using Engine.UI;

namespace Game.Hotel;

/// <summary>The seaplane that takes the player from hotel to hotel.</summary>
public sealed class Seaplane : Component
{
    // A goal nearer than the first number is reached in a loop, as wide as the second.
    private const float Near = 300;
    private const float Swing = 330;
    private const float Ceiling = 120;
    private const float LoopRise = 60;

    private GameObject body = null!;
    private GameObject hull = null!;
    private Image shadow = null!;
    private Particles spray = null!;
    private Particles wake = null!;
    private Vector2 goal;
    private float height;
    private float facing = 1;

    public void Moor(Vector2 place)
    {
        Node.KillTweens();
        goal = place;
        Node.Position = place;
        Pose(up: 0, side: facing < 0 ? -1 : 1, pitch: 0);
        spray.Rate = 0;
        wake.Rate = 0;
        Get<Animator>()!.Play("moored");
    }

    /// <summary>Flies from the current place, even during another flight. False when that is the goal already.</summary>
    public bool FlyTo(Vector2 place, float seconds)
    {
        if (place == goal)
            return false;
        Node.KillTweens();
        var from = Node.Position;
        var startHeight = height;
        var way = place - Node.Position;
        // The way is a Bézier curve: the seaplane leaves towards the second point, and comes from the third.
        var second = from + new Vector2(way.X / 3, 0);
        var third = place - new Vector2(way.X / 3, 0);
        if (Math.Abs(way.X) < Near)
        {
            var loop = new Vector2(from.X > 0 ? -Swing : Swing, 0);
            second = from + loop;
            third = place + loop + new Vector2(0, LoopRise);
        }
        goal = place;
        Get<Animator>()!.Play("flying");
        Tweens.Number(0, 1, seconds, Fly, Node).SetEase(Ease.InOutSine).OnComplete(() => Moor(place));
        return true;

        void Fly(float t)
        {
            // The seaplane begins and ends its way on the water.
            var aloft = Math.Clamp((t - 0.06f) / 0.86f, 0, 1) * MathF.PI;
            var middle = Vector2.Lerp(second, third, t);
            var behind = Vector2.Lerp(Vector2.Lerp(from, second, t), middle, t);
            var ahead = Vector2.Lerp(middle, Vector2.Lerp(third, place, t), t);
            Node.Position = Vector2.Lerp(behind, ahead, t);
            // It faces where it flies, and turns round within a third of a second.
            var turn = Time.RealDelta * 6;
            Pose(
                up: Math.Max(MathF.Sin(aloft), startHeight * (1 - t)),
                side: Math.Clamp(facing + (ahead.X < behind.X ? -turn : turn), -1, 1),
                pitch: 14 * MathF.Sin(2 * aloft)
            );
            spray.Rate = height < 0.1f ? 60 : 0;
            wake.Rate = height < 0.1f ? 0 : 30;
        }
    }

    protected override void Awake()
    {
        body = Node.Find("Body")!;
        hull = Node.Find("Body/Hull")!;
        shadow = Node.Find<Image>("Shadow")!;
        spray = Node.Find<Particles>("Spray")!;
        wake = Node.Find<Particles>("Body/Wake")!;
    }

    // Height from 0 to 1; side from -1, looking left, to 1; pitch in degrees.
    private void Pose(float up, float side, float pitch)
    {
        height = up;
        facing = side;
        body.Position = new Vector2(0, up * Ceiling);
        body.Scale = new Vector2(0.85f + 0.5f * up);
        body.Rotation = pitch * side;
        hull.Scale = new Vector2(side, 1);
        shadow.Alpha = 0.55f - 0.25f * up;
    }
}
