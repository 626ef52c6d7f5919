namespace Game.Hotel;

/// <summary>
/// Finds a way (A*). It stops at the first step that leads to the end, and so may miss a way that is a little shorter.
/// </summary>
internal static class AStar2
{
    public static List<PointNode>? FindPath(PointNode start, PointNode end)
    {
        var known = new Dictionary<PointNode, (float Length, float Rank, PointNode? Before)>
        {
            [start] = (0, Guess(start), null),
        };
        List<PointNode> open = [start];
        var isThere = false;
        while (!isThere)
        {
            var point = TakeBest();
            foreach (var next in point.connects)
            {
                var length = known[point].Length + Vector2.Distance(point.Position, next.Position);
                var rank = length + Guess(next);
                var isNew = !known.TryGetValue(next, out var old);
                if (isNew)
                    open.Add(next);
                if (isNew || rank < old.Rank)
                    known[next] = (length, rank, point);
                isThere |= next == end;
            }
            if (open.Count == 0)
                return null;
        }
        var path = new List<PointNode>();
        for (var step = end; step is not null; step = known[step].Before)
            path.Add(step);
        path.Reverse();
        return path;

        // The first among equals. The last point takes its place.
        PointNode TakeBest()
        {
            var best = open.MinBy(point => known[point].Rank)!;
            open[open.IndexOf(best)] = open[^1];
            open.RemoveAt(open.Count - 1);
            return best;
        }

        // A point that is far off in both directions comes first.
        float Guess(PointNode point)
        {
            var way = Vector2.Abs(point.Position - end.Position);
            return -0.6f * Math.Min(way.X, way.Y);
        }
    }
}
