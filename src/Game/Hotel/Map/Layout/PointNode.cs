namespace Game.Hotel;

/// <summary>A place that people walk through. It counts from the map's upper left corner, y downwards.</summary>
public sealed class PointNode(int id, Vector2 position, int orderInLayer)
{
    public int id { get; } = id;

    public Vector2 Position { get; } = position;

    /// <summary>A figure at this point is drawn over all with a lower number.</summary>
    public int orderInLayer { get; } = orderInLayer;

    /// <summary>Where one step leads from here; the way back is a link of its own.</summary>
    public PointNode[] connects { get; internal set; } = [];
}
