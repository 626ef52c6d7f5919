/*
 * Searches the key points by their waypoint, not by their type.
 */
namespace Game.Hotel;

public sealed partial class MapLayout
{
    public bool IsKeyPoint(int pointId) => KeyPoints.ContainsValue(pointId);
}
