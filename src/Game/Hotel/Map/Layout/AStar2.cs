namespace Game.Hotel;

/// <summary>
/// Finds the shortest way (A*). The straight distance is never longer than the real one, so the first way that reaches the end is
/// the shortest.
/// </summary>
internal static class AStar2
{
    public static List<PointNode>? FindPath(PointNode start, PointNode end)
    {
        var best = new Dictionary<PointNode, (float Length, PointNode? Before)> { [start] = (0, null) };
        var open = new PriorityQueue<PointNode, float>([(start, 0)]);
        while (open.TryDequeue(out var point, out _))
        {
            if (point == end)
            {
                var path = new List<PointNode>();
                for (var step = end; step is not null; step = best[step].Before)
                    path.Add(step);
                path.Reverse();
                return path;
            }
            foreach (var next in point.connects)
            {
                var length = best[point].Length + Vector2.Distance(point.Position, next.Position);
                if (best.TryGetValue(next, out var known) && known.Length <= length)
                    continue;
                best[next] = (length, point);
                open.Enqueue(next, length + Vector2.Distance(next.Position, end.Position));
            }
        }
        return null;
    }
}
