namespace Game.Cards.Level;

/// <summary>The physics of all ropes: points that fall, and keep their distance from each other.</summary>
internal sealed class RopeChain
{
    private const float StepSeconds = 1 / 60f;
    private const int Passes = 50;

    // A shorter step counts as no motion.
    private const float Still = 0.01f;

    private readonly Vector2[] now;
    private readonly Vector2[] before;
    private float due;

    /// <param name="way">From each point to the next, at first; its length stays their distance.</param>
    public RopeChain(int count, Vector2 start, Vector2 way)
    {
        now = [.. Enumerable.Range(0, count).Select(i => start + way * i)];
        before = [.. now];
        SegmentLength = way.Length();
    }

    public float SegmentLength { get; set; }

    public ReadOnlySpan<Vector2> Points => now;

    /// <summary>Lets time pass. False when nothing has moved.</summary>
    /// <param name="fall">Asked in each step for what it adds to a point's motion.</param>
    /// <param name="end">Where the last point is held; null lets it hang.</param>
    public bool Move(float seconds, Func<Vector2> fall, Vector2 start, Vector2? end = null)
    {
        var moved = false;
        due += seconds;
        for (; due > StepSeconds / 2; due -= StepSeconds)
            if (Step(fall(), start, end))
                moved = true;
        return moved;
    }

    // Each point keeps its motion of the last step; then neighbours are drawn back to their distance.
    private bool Step(Vector2 fall, Vector2 start, Vector2? end)
    {
        for (var i = 1; i < now.Length; i++)
        {
            var next = 2 * now[i] - before[i] + fall;
            before[i] = now[i];
            now[i] = next;
        }
        for (var pass = 0; pass < Passes; pass++)
        {
            now[0] = start;
            now[^1] = end ?? now[^1];
            for (var i = 0; i < now.Length - 1; i++)
            {
                var way = now[i] - now[i + 1];
                if (way == Vector2.Zero)
                    continue;
                var excess = way * (1 - SegmentLength / way.Length());
                // The first point is held, so the second moves all the way.
                if (i > 0)
                    now[i] -= excess / 2;
                now[i + 1] += i > 0 ? excess / 2 : excess;
            }
        }
        now[^1] = end ?? now[^1];
        for (var i = 0; i < now.Length; i++)
            if (Vector2.DistanceSquared(now[i], before[i]) > Still * Still)
                return true;
        return false;
    }
}
