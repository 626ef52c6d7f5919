using Engine;
using Engine.Input;
using Engine.UI;

namespace Game.Debug;

/// <summary>
/// A rope that hangs from the pointer, for judging how ropes look in motion. Its node draws it with a <see cref="Polyline"/>.
/// </summary>
public sealed class Rope : Component
{
    private const int Points = 35;
    private const int Passes = 50;
    private const float SegmentLength = 9;
    private const float StepSeconds = 0.02f;
    private const float KeptSpeed = 0.98f;
    private static readonly Vector2 FallPerStep = new(0, -1.1f);

    private readonly Vector2[] now = new Vector2[Points];
    private readonly Vector2[] before = new Vector2[Points];
    private Polyline line = null!;
    private float due;

    private Vector2 Hand => Node.FromCanvas(Camera.Interface.ScreenToCanvas(Pointer.ScreenPosition));

    protected override void Awake()
    {
        line = Node.Get<Polyline>()!;
        for (var i = 0; i < Points; i++)
            now[i] = before[i] = Hand - new Vector2(0, i * SegmentLength);
    }

    protected override void Update(float dt)
    {
        for (due += Math.Min(dt, 0.1f); due >= StepSeconds; due -= StepSeconds)
            Step();
        line.Points.Clear();
        line.Points.AddRange(now);
        line.Redraw();
    }

    // Each point goes on as it moved last, and then neighbours are drawn back to their distance.
    private void Step()
    {
        for (var i = 1; i < Points; i++)
            (before[i], now[i]) = (now[i], now[i] + (now[i] - before[i]) * KeptSpeed + FallPerStep);
        now[0] = Hand;
        for (var pass = 0; pass < Passes; pass++)
        for (var i = 0; i < Points - 1; i++)
        {
            var way = now[i] - now[i + 1];
            if (way == Vector2.Zero)
                continue;
            var excess = way * (1 - SegmentLength / way.Length());
            if (i > 0)
                now[i] -= excess / 2;
            now[i + 1] += i > 0 ? excess / 2 : excess;
        }
    }
}
