using Engine;

namespace Game.Hotel;

/// <summary>The waypoints of a map and the ways between them.</summary>
public sealed class PointNodeParent
{
    private readonly Dictionary<int, PointNode> nodes = [];

    public PointNodeParent(IReadOnlyList<MapWaypoint> points)
    {
        var kept = new List<MapWaypoint>();
        foreach (var point in points)
        {
            if (nodes.TryAdd(point.Id, new PointNode(point.Id, new Vector2(point.X, point.Y), point.Layer)))
                kept.Add(point);
            else
                Log.Error($"The waypoint {point.Id} is there twice");
        }
        foreach (var point in kept)
            nodes[point.Id].connects = [.. point.Links.Where(id => id != point.Id).Select(GetNodeByID).OfType<PointNode>()];
    }

    public IReadOnlyCollection<PointNode> Nodes => nodes.Values;

    public PointNode? GetNodeByID(int id) => nodes.GetValueOrDefault(id);

    public Vector2 GetNodePosById(int id) => GetNodeByID(id)?.Position ?? Vector2.Zero;

    public int GetMaxLayer() => nodes.Count == 0 ? 0 : nodes.Values.Max(static node => node.orderInLayer);

    /// <summary>
    /// A short way, with both its ends. Null when there is none; from a point to itself there is one only where a way leads back.
    /// </summary>
    public List<PointNode>? GetPath(int from, int to)
    {
        if (GetNodeByID(from) is not { } start || GetNodeByID(to) is not { } end)
        {
            Log.Error($"There is no waypoint {(nodes.ContainsKey(from) ? to : from)}");
            return null;
        }
        var path = AStar2.FindPath(start, end);
        if (path is null)
            Log.Warning($"There is no way from waypoint {from} to {to}");
        return path;
    }
}
