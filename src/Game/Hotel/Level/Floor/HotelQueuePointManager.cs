using static Game.Hotel.eScenePointType;
using Line = Game.Hotel.MapPointQueueType;

namespace Game.Hotel;

/// <summary>The lines of a map: who has which place, and who moves up. A map that lacks some places has shorter lines.</summary>
public sealed partial class HotelQueuePointManager
{
    // The places from the head to the tail, and what the guests look at. On the fountain's rim they wait for the desk.
    private static readonly (Line Type, eScenePointType Head, eScenePointType Tail, eScenePointType Target)[] Lines =
    [
        (Line.CheckInQueue, CheckIn, CheckInQueue4, CheckInQueueTarget),
        (Line.CheckOutQueue, CheckOut, CheckOutQueue4, CheckOutQueueTarget),
        (Line.FeatureQueue, SpecialServiceQueue1, SpecialServiceQueue5, SpecialServiceQueueTarget),
        (Line.GuestExitQueue, GuestExit, GuestExitQueue4, GuestExitQueueTarget),
        (Line.GuestWaitTaxiQueue, GuestWaitTaxi, GuestWaitTaxiQueue4, GuestWaitTaxiQueueTarget),
        (Line.FountainQueue, FountainQueue1, FountainQueue5, CheckInQueueTarget),
        (Line.ReceptionCheckQueue, ReceptionCheck, ReceptionQueue6, ReceptionQueueTarget),
        (Line.SlotQueue, SlotQueue1, SlotQueue5, SlotQueueTarget),
        (Line.StageQueue, StageQueue1, StageQueue6, StageQueueTarget),
        (Line.SouvenirQueue, SouvenirQueue1, SouvenirQueue5, SouvenirQueueTarget),
    ];

    private readonly MapLayout layout;
    private readonly List<QueuePointInfo>[] queues = [.. Enum.GetValues<Line>().Select(static _ => new List<QueuePointInfo>())];

    public HotelQueuePointManager(MapLayout layout)
    {
        this.layout = layout;
        foreach (var (type, head, tail, _) in Lines)
        {
            for (var place = head; place <= tail; place++)
                SetQueuePoint(type, place);
        }
    }

    private IEnumerable<QueuePointInfo> Points => queues.SelectMany(static queue => queue);

    /// <summary>False for seats, and for guests who wait for a vehicle to leave: they keep their places.</summary>
    public static bool IsWantMoveInQueue(Line queueType) =>
        queueType is not (Line.GuestExitQueue or Line.FountainQueue or Line.StageQueue);

    public List<QueuePointInfo> GetPointQueue(Line queueType) => queues[(int)queueType];

    /// <summary>Adds a place to the end of a line. False when the map lacks it.</summary>
    public bool SetQueuePoint(Line queueType, eScenePointType pointType)
    {
        if (!layout.HasKeyPoint(pointType))
            return false;
        if (queueType != Line.None)
            GetPointQueue(queueType).Add(new QueuePointInfo(queueType, pointType, layout.GetKeyPoint(pointType)));
        return true;
    }

    public void ClearGuests()
    {
        foreach (var point in Points)
            point.GuestsInPoint.Clear();
    }

    public Line GetQueueTypeByKeyPoint(eScenePointType keyPointType) =>
        Points.FirstOrDefault(point => point.PointType == keyPointType)?.PointQueueType ?? Line.None;

    public List<Guest> GetAllGuestInQueue(Line queueType) =>
        [.. GetPointQueue(queueType).SelectMany(static point => point.GuestsInPoint)];

    public bool ExistGuestInQueue(Line queueType) =>
        GetPointQueue(queueType).Exists(static point => point.GuestsInPoint.Count > 0);

    public QueuePointInfo? GetLastPointInfoOfQueue(Line queueType) => GetPointQueue(queueType).LastOrDefault();

    public bool IsPointInQueue(Line queueType, int pointId) => Point(queueType, pointId) is not null;

    /// <summary>The first empty place, or the last.</summary>
    public QueuePointInfo? GetUseablePointFromQueueHead(Line queueType) =>
        GetPointQueue(queueType).Find(static point => point.GuestsInPoint.Count == 0) ?? GetLastPointInfoOfQueue(queueType);

    /// <summary>The place behind the last guest; in a full line it is the last place, which holds any number of guests.</summary>
    public QueuePointInfo? GetUseablePointFromQueueTail(Line queueType)
    {
        var queue = GetPointQueue(queueType);
        if (queue.Count == 0)
            return null;
        // Guests on the last place alone do not make a line full.
        var lastTaken = queue[..^1].FindLastIndex(static point => point.GuestsInPoint.Count > 0);
        return queue[lastTaken + 1];
    }

    public bool SetGuestInQueue(Line queueType, int pointId, Guest? guest)
    {
        if (guest is null || Point(queueType, pointId) is not { } point)
            return false;
        point.GuestsInPoint.Add(guest);
        guest.InQueueTypeNow = queueType;
        return true;
    }

    public bool IsGuestInQueue(Line queueType, Guest guest, [NotNullWhen(true)] out QueuePointInfo? queuePointInfo)
    {
        queuePointInfo = GetPointQueue(queueType).Find(point => point.GuestsInPoint.Contains(guest));
        return queuePointInfo is not null;
    }

    /// <summary>Takes the guest out of the first line that has them.</summary>
    public bool RemoveGuestFromAllQueue(Guest guest) => Array.Exists(Lines, line => RemoveGuestFromQueue(line.Type, guest));

    public bool RemoveGuestFromQueue(Line queueType, Guest guest) =>
        IsGuestInQueue(queueType, guest, out var point) && RemoveGuestFromQueue(queueType, point.PointId, guest);

    /// <summary>Takes the guest off this place, and those behind move up.</summary>
    public bool RemoveGuestFromQueue(Line queueType, int pointId, Guest guest)
    {
        if (Point(queueType, pointId)?.GuestsInPoint.Remove(guest) != true)
            return false;
        // A guest who was entered twice is still in the line.
        if (!IsGuestInQueue(queueType, guest, out _))
            guest.InQueueTypeNow = Line.None;
        if (!IsWantMoveInQueue(queueType))
            return true;
        var from = GetCanShiftPointInfoInQueue(queueType, pointId, out var follower);
        if (from is null || follower is null)
            return true;
        SetGuestInQueue(queueType, pointId, follower);
        // This closes the next gap, so guests at the back of the line start first.
        RemoveGuestFromQueue(queueType, from.PointId, follower);
        follower.StepUp(pointId);
        return true;
    }

    /// <summary>The nearest place behind this one with a guest who still waits.</summary>
    public QueuePointInfo? GetCanShiftPointInfoInQueue(Line queueType, int pointId, out Guest? guest)
    {
        foreach (var point in Behind(queueType, pointId))
        {
            guest = point.GuestsInPoint.Find(one => one.InQueueTypeNow == queueType && one.MovesUp);
            if (guest is not null)
                return point;
        }
        guest = null;
        return null;
    }

    /// <summary>Whether a guest on this place looks to the right.</summary>
    public bool IsNeedTurn(Line queueType, int pointId)
    {
        if (queueType == Line.None)
            return false;
        var target = layout.GetKeyPointNode(Array.Find(Lines, line => line.Type == queueType).Target);
        return layout.GetPointNodeById(pointId)?.Position.X < target?.Position.X;
    }

    private QueuePointInfo? Point(Line queueType, int pointId) =>
        GetPointQueue(queueType).Find(point => point.PointId == pointId);

    private IEnumerable<QueuePointInfo> Behind(Line queueType, int pointId) =>
        GetPointQueue(queueType).SkipWhile(point => point.PointId != pointId).Skip(1);
}
