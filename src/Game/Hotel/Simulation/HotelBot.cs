using static Game.Hotel.eCanWorkReason;

namespace Game.Hotel;

/// <summary>A computer player. It sees what a player sees and only taps; the most urgent guest comes first.</summary>
public sealed class HotelBot(HotelFloor floor, BotSkill skill, int seed)
{
    // Seconds of patience that a job without a waiting guest counts as.
    private const float CleaningForSomebody = 12, NotUrgent = 100;

    private readonly Dice dice = new(~seed);
    private float thinking = skill.Pause;

    private Waiter Waiter => floor.Waiter;

    public void Tick(float dt)
    {
        if (!floor.LevelCollection.IsStart || floor.IsPause || (thinking -= dt) > 0) return;
        var acted = dice.Between(0, 1) < skill.Slips ? Slip() : GiveRoom() || Direct(floor.Receptionist) || Direct(Waiter);
        // Who has nothing to tap keeps looking.
        thinking = acted ? skill.Pause * dice.Between(0.6f, 1.4f) : Math.Min(skill.Pause, 0.25f);
    }

    private bool Slip()
    {
        var roll = dice.Below(40);
        if (roll == 0) Waiter.ThrowItem(dice.Below(2) == 0 ? HandType.LeftHand : HandType.RithtHand);
        else if (roll == 1) floor.Staff.ForEach(static employee => employee.WorkContainer?.CleanWork());
        else floor.Tap(dice.Pick(floor.HotelComponents));
        return true;
    }

    private bool GiveRoom() => floor.SelectGuest is { } guest
        && floor.GetAllRooms().Where(static room => room.IsFree()).MaxBy(room => room.ToolId == guest.TimelineInfo?.RoomType) is { } best && floor.Tap(best);

    // One errand ahead: the next is chosen while the last one's work runs.
    private bool Direct(Employee employee)
    {
        var errands = employee.WorkContainer!;
        if (errands.WorkList.Count > 0 || employee.IsInService) return false;
        var jobs = floor.HotelComponents.Where(facility => facility.WorkerType == employee.EType && IsJob(facility, employee)).OrderBy(Urgency).ToList();
        if (jobs.Count == 0) return false;
        var next = employee == Waiter ? ForWaiter(jobs) : jobs[0];
        return next is not null && floor.Tap(next);
    }

    private bool IsJob(HotelBaseComponent facility, Employee employee) =>
        facility is not (HotelComponent or { IsWorking: true }) && facility.CanWork(employee) is OK or NotEnoughMaterial && facility.CType switch
        {
            eHotelComponentType.Reception => Waiting(facility) is { Wish: not null } guest
                && (guest.Status == GuestServiceState.WaitCheckOut || floor.SelectGuest != guest),
            eHotelComponentType.Fountain or eHotelComponentType.Stage => Waiting(facility) is not null,
            eHotelComponentType.VendingMachine => facility.CanWork(employee) == OK,
            _ => true,
        };

    private HotelBaseComponent? ForWaiter(List<HotelBaseComponent> jobs)
    {
        List<int> wanted = [.. jobs.Select(static job => job.CurNeedItem?.Id ?? 0)];
        foreach (var job in jobs)
        {
            if (job.CanWork(Waiter) == OK) return SecondHand(jobs, job) ?? job;
            if (!Waiter.IsFullGoods() && Source(job.CurNeedItem) is { } source) return source;
        }
        if (!Waiter.IsFullGoods() || floor.LevelCollection.FaildConditions.Contains(eFaildConditionType.Drop)) return null;
        Waiter.ThrowItem(wanted.Contains(Waiter.LeftWorkGoods!.Id) ? HandType.RithtHand : HandType.LeftHand);
        return null;
    }

    // While he is at the workstations anyway, he takes what the next guest wants.
    private HotelBaseComponent? SecondHand(List<HotelBaseComponent> jobs, HotelBaseComponent first)
    {
        if (Waiter.IsFullGoods()) return null;
        var onTheWay = Vector2.Distance(Waiter.Position, floor.Layout.GetPointPosById(first.PointNodeID)) / 2;
        return jobs.Where(job => job != first && job.CurNeedItem is { } need && (!Waiter.HaveItem(need.Id) || need.Id == first.CurNeedItem?.Id))
            .Select(job => Source(job.CurNeedItem)).FirstOrDefault(source => source is not null && Vector2.Distance(Waiter.Position, floor.Layout.GetPointPosById(source.PointNodeID)) < onTheWay);
    }

    private HotelBaseComponent? Source(HotelItemData? item) =>
        item is null ? null : floor.HotelComponents.Find(station => station.Makes(item.Id) && (station.Count > 0 || !station.IsAutoWork));

    private float Urgency(HotelBaseComponent facility) => Waiting(facility) is { } guest ? Math.Min(guest.PatienceLeft, NotUrgent / 5)
        : facility is RoomComponent && floor.LevelCollection.CheckInQueueCount > 0 && !floor.GetAllRooms().Any(static room => room.IsFree()) ? CleaningForSomebody : NotUrgent;

    private Guest? Waiting(HotelBaseComponent facility) => facility switch
    {
        RoomComponent room => room.SomeOne,
        HotelReceptionComponent desk => floor.AllGuestsInMap.Find(guest => guest is { UseMiniTimer: false, Wish: not null }
            && (guest.Status == GuestServiceState.WaitCheckIn ? desk.HungNode != HotelReceptionComponent.Out
                : guest.Status == GuestServiceState.WaitCheckOut && desk.HungNode != HotelReceptionComponent.In)),
        _ => floor.AllGuestsInMap.Find(guest => guest.Visited == facility),
    };
}
