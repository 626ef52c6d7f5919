/*
 * Answers questions about the points of the map's lines and the guests on them, changing nothing.
 */
using Line = Game.Hotel.MapPointQueueType;

namespace Game.Hotel;

public sealed partial class HotelQueuePointManager
{
    /// <summary>What a guest in a line adds to the layer: nothing.</summary>
    public int GetOrtingOrderOffset(Line queueType, Guest guest) => 0;

    public bool IsQueuePoint(int pointId) => Points.Any(point => point.PointId == pointId);

    /// <summary>
    /// False for a line without a last point, since null equals no id.
    /// </summary>
    public bool IsLastPointOfQueue(Line queueType, int pointId) => GetLastPointInfoOfQueue(queueType)?.PointId == pointId;

    /// <summary>
    /// Takes the first point that Behind yields.
    /// </summary>
    public QueuePointInfo? GetNextPointInfoInQueue(Line queueType, int pointId) => Behind(queueType, pointId).FirstOrDefault();

    /// <summary>
    /// Counts points, not guests, from 0; -1 when the guest is not in the line.
    /// </summary>
    public int GetIndexInQueue(Line queueType, Guest guest) =>
        GetPointQueue(queueType).FindIndex(point => point.GuestsInPoint.Contains(guest));

    public Guest? GetGuestFromQueue(Line queueType, int pointId) => Point(queueType, pointId)?.GuestsInPoint.FirstOrDefault();

    public bool ExistGuestInQueue(Line queueType, int pointId) => GetGuestFromQueue(queueType, pointId) is not null;
}
