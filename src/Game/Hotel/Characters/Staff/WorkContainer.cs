using Game.Frame;
using static Game.Hotel.eCanWorkReason;
using static Game.Hotel.eScenePointType;
using static Game.Hotel.MapPointQueueType;
using Kind = Game.Hotel.eHotelComponentType;

namespace Game.Hotel;

/// <summary>An employee's errands: each tap adds one, and they are run in order. The facilities show their numbers.</summary>
public sealed partial class WorkContainer(Employee employee)
{
    public const int MAX_WORK_COUNT = 9;
    private const int NumbersShown = 4;
    private const float GuestSteps = 0.05f;

    private readonly List<Work> works = [];
    private readonly List<HotelBaseComponent> marked = [];

    // Whether the waiter takes something along when the work is done.
    private bool takesProduct;

    /// <summary>The errand to which the employee is walking is the first.</summary>
    public IReadOnlyList<Work> WorkList => works;

    /// <summary>The errand taken last.</summary>
    public Work? CurWork { get; private set; }

    /// <summary>The employee stands at a facility until its work is done.</summary>
    public bool IsAtWork { get; private set; }

    private HotelFloor Floor => employee.Floor;

    public bool EmployeeTypeCheck(HotelBaseComponent facility) => facility.WorkerType == employee.EType;

    public bool EnqueueCheck(HotelBaseComponent facility) => EmployeeTypeCheck(facility) && IsWorthGoing(facility);

    /// <summary>How often the employee is still to work there, the running work included.</summary>
    public int CountErrandsTo(HotelBaseComponent facility) =>
        works.Union(CurWork is { IsDoing: true } running ? [running] : []).Count(work => work.Target == facility);

    public bool WorkEnqueue(Work work)
    {
        if (works.Count >= MAX_WORK_COUNT)
            return false;
        works.Add(work);
        ReSetWorkStep();
        Floor.Tell(new(HappeningKind.Queued, employee, work.Target));
        return true;
    }

    /// <summary>Drops the errands at the same place that follow each other from this step on.</summary>
    public void DequeueSuccessionVoidWork(Work work, int step)
    {
        var run = works.Skip(step - 1).TakeWhile(next => next.Target.PointNodeID == work.Target.PointNodeID).ToList();
        Drop(run.Contains);
    }

    /// <summary>Forgets all errands but the one that is being run.</summary>
    public void CleanWork() => Drop(work => work != CurWork);

    public void Reset()
    {
        if (IsAtWork)
            CurWork?.Target.StopWork();
        Release();
        CurWork = null;
        CleanWork();
    }

    internal void OnClick(HotelBaseComponent facility)
    {
        if (!Floor.LevelCollection.IsStart || !EnqueueCheck(facility))
            return;
        var isQueued = WorkEnqueue(new Work(facility));
        if (!isQueued)
            return;
        var isHereInVain =
            facility.CType == Kind.Reception
            && employee.CurrentPoint == facility.PointNodeID
            && (IsEmptyDesk(CheckInQueueTarget, CheckInQueue) || IsEmptyDesk(CheckOutQueueTarget, CheckOutQueue));
        if (!isHereInVain)
            Floor.Tell(new(HappeningKind.Haptic));

        bool IsEmptyDesk(eScenePointType desk, MapPointQueueType line) =>
            Floor.Layout.GetKeyPoint(desk) == facility.PointNodeID && !Floor.Queues.ExistGuestInQueue(line);
    }

    internal void Execution()
    {
        if (works.Count == 0 || CurWork is { IsDoing: true } || employee.IsInService)
            return;
        var work = works[0];
        CurWork = work;
        work.IsDoing = true;
        var hasWay = employee.MoveTo(work.Target, () => WhenOnWorkPoint(work));
        if (hasWay)
            return;
        Drop(other => other == work);
        Release();
    }

    internal void OnWorkStart(HotelBaseComponent facility)
    {
        if (CurWork?.Target != facility)
            return;
        employee.ReviseOrientation();
        if (facility.ShowsTimer)
            facility.PlayEmployeeWork(null);
    }

    internal void OnWorkDone(HotelBaseComponent facility)
    {
        if (!IsAtWork || CurWork?.Target != facility)
            return;
        var takes = takesProduct;
        Release();
        if (employee.CAnimationName != "talk")
            employee.Pose("idle");
        if (takes && employee is Waiter waiter && !waiter.IsFullGoods())
            waiter.TakeItem(facility.Pick());
        if (!IsWorthGoing(facility))
            Drop(work => work.Target.PointNodeID == facility.PointNodeID);
    }

    // Also where something is missing: the employee goes there to say what.
    private bool IsWorthGoing(HotelBaseComponent facility) =>
        facility.CType is Kind.Tool or Kind.Reception || facility.WorkFor(employee) is OK or NotEnoughMaterial or InviteMusician;

    private static bool IsStation(HotelBaseComponent facility) =>
        facility.CType is Kind.Tool or Kind.Reception or Kind.SupplyMachine;

    private void WhenOnWorkPoint(Work work)
    {
        Drop(other => other == work);
        var facility = work.Target;
        if (IsStation(facility) && facility.Output.Count > 0 && employee is Waiter waiter)
            Fetch(facility, waiter);
        else
            Begin(facility, takesAlong: false);
    }

    // Takes what is ready. What is not ready is made now, if the waiter will have a hand for it.
    private void Fetch(HotelBaseComponent station, Waiter waiter)
    {
        var isFull = waiter.IsFullGoods();
        if (station.Count > 0 && !isFull)
        {
            waiter.TakeItem(station.Pick());
            Release();
        }
        else if (station.Count > 0)
            GiveUp(ThinkType.Busy);
        else if (station.IsAutoWork)
            GiveUp(ThinkType.InAutoProduction);
        else if (isFull && !FreesAHand(station))
            GiveUp(ThinkType.Busy);
        else
            Begin(station, takesAlong: true);
    }

    // Material from the waiter's hand leaves that hand free. What is made of another facility's material waits until he has one.
    private bool FreesAHand(HotelBaseComponent station) =>
        station.IsNeedMaterial && (station.ToolSource != 0 || station.WorkFor(employee) != NotEnoughMaterial);

    private void Begin(HotelBaseComponent facility, bool takesAlong)
    {
        switch (facility.WorkFor(employee))
        {
            // The couple are still being photographed, or the next guest in line is about to stand there.
            case OK when facility.IsWorking:
            case GuestIsMoveing:
                employee.DelayedCall(GuestSteps, () => Begin(facility, takesAlong));
                break;
            case OK:
                facility.BeginWork(employee);
                StayUntilDone(takesAlong);
                OnWorkStart(facility);
                break;
            case IsWorking when takesAlong:
                StayUntilDone(takesAlong);
                break;
            case NotEnoughMaterial:
                AskForGoods(facility);
                break;
            case InviteMusician:
                AskForService(facility.CurNeedTool);
                break;
            default:
                Release();
                break;
        }
    }

    private void StayUntilDone(bool takesAlong)
    {
        IsAtWork = true;
        takesProduct = takesAlong;
    }

    private void AskForGoods(HotelBaseComponent facility)
    {
        var lacking = facility.ItemNeed;
        if (!IsStation(facility) && facility.CurNeedItem is { } asked)
            lacking = [asked];
        GiveUp(ThinkType.NeedGoods, lacking.Count > 0 ? lacking[0] : null);
        foreach (var item in lacking)
            Floor.Raise(EventEnum.HOTEL_NEEDITEM, item.Id);
    }

    private void AskForService(HotelServiceData? service)
    {
        GiveUp(ThinkType.NeedService, tool: service);
        if (service is not null)
            Floor.Raise(EventEnum.HOTEL_NEEDAREA, service.RelateAreaId);
    }

    // Also drops the next errands at the same place, which would fail in the same way.
    private void GiveUp(ThinkType why, HotelItemData? item = null, HotelServiceData? tool = null)
    {
        var failed = CurWork!;
        DequeueSuccessionVoidWork(failed, 1);
        employee.ShowThink(why, item, callback: () => failed.IsDoing = false, tool: tool);
    }

    private void Release()
    {
        IsAtWork = false;
        takesProduct = false;
        CurWork?.IsDoing = false;
    }

    private void Drop(Predicate<Work> which)
    {
        works.RemoveAll(which);
        ReSetWorkStep();
    }

    /// <summary>Numbers the errands anew, and shows the numbers at their facilities.</summary>
    public void ReSetWorkStep()
    {
        marked.ForEach(static facility => facility.HideStep());
        marked.Clear();
        for (var index = 0; index < works.Count; index++)
            works[index].Step = index + 1;
        foreach (var place in works.GroupBy(static work => work.Target))
        {
            var text = string.Join('+', place.Take(NumbersShown).Select(static work => work.Step));
            if (place.Count() > NumbersShown)
                text += "...";
            place.Key.ShowStep(text, employee.EType);
            marked.Add(place.Key);
        }
    }
}
