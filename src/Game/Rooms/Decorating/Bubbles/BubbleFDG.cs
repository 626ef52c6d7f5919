namespace Game.Rooms.Decorating;

/// <summary>Pushes overlapping bubbles apart, in a short simulation of forces.</summary>
public static class BubbleFDG
{
    private const float Repulsion = 900000;
    private const float Damping = 0.2f;
    private const float Threshold = 0.1f;
    private const float Mass = 3;
    private const float StepSeconds = 0.03f;
    private const int MostSteps = 50;

    // Without this limit two bubbles that almost cover each other would be thrown far away.
    private const float MostSpeed = 200;

    /// <summary>
    /// Calls back with the place of each marker that is not pinned. <paramref name="keepInside"/> gives the nearest allowed
    /// place.
    /// </summary>
    public static void StartSimulatePos(
        IReadOnlyList<IFDGNode> nodes,
        Action<int, Vector2> onSetPosition,
        Func<Vector2, Vector2>? keepInside = null
    )
    {
        var places = nodes.Select(static node => node.GetPosition()).ToArray();
        var speeds = new Vector2[places.Length];
        for (var step = 0; step < MostSteps; step++)
        {
            var energy = 0f;
            for (var i = 0; i < places.Length; i++)
            {
                if (nodes[i].IsPin)
                    continue;
                speeds[i] = (speeds[i] + Push(nodes, places, i) / Mass * StepSeconds) * Damping;
                if (speeds[i].Length() > MostSpeed)
                    speeds[i] = Vector2.Normalize(speeds[i]) * MostSpeed;
                energy += 0.5f * Mass * speeds[i].LengthSquared();
            }
            for (var i = 0; i < places.Length; i++)
            {
                if (nodes[i].IsPin)
                    continue;
                places[i] += speeds[i] * StepSeconds;
                if (keepInside is not null)
                    places[i] = keepInside(places[i]);
            }
            if (energy < Threshold)
                break;
        }
        for (var i = 0; i < places.Length; i++)
            if (!nodes[i].IsPin)
                onSetPosition(nodes[i].Id, places[i]);
    }

    // The force falls with the distance. A pair pushes from both sides, and a pinned marker half as hard as a free one.
    private static Vector2 Push(IReadOnlyList<IFDGNode> nodes, Vector2[] places, int pushed)
    {
        var force = Vector2.Zero;
        for (var other = 0; other < places.Length; other++)
        {
            var away = places[pushed] - places[other];
            var distance = away.Length() + 0.1f;
            if (away == Vector2.Zero || distance > (nodes[pushed].Size + nodes[other].Size) / 2)
                continue;
            force += Vector2.Normalize(away) * (Repulsion / distance * (nodes[other].IsPin ? 2 : 4));
        }
        return force;
    }
}
