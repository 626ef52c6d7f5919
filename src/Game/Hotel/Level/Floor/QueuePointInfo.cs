namespace Game.Hotel;

/// <summary>One place in a line. Only the last holds more than one guest.</summary>
public sealed record QueuePointInfo(MapPointQueueType PointQueueType, eScenePointType PointType, int PointId)
{
    public List<Guest> GuestsInPoint { get; } = [];
}
