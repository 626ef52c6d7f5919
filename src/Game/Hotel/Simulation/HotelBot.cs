using static Game.Hotel.eCanWorkReason;

namespace Game.Hotel;

/// <summary>A computer player. It sees what a player sees and only taps; what is near and what is urgent comes first.</summary>
public sealed class HotelBot(HotelFloor floor, BotSkill skill, int seed)
{
    // A job without a waiting guest counts as if a guest with this many seconds of patience waited for it.
    private const float CleaningForSomebody = 10;
    private const float HeldUp = 15;
    private const float NotUrgent = 30;

    // A second of patience weighs this much against a second of running.
    private const float UrgencyWeight = 0.25f;
    private const float LongestDetour = 3;

    // Another seed than the floor's, whose numbers the bot would repeat.
    private readonly Dice dice = new(~seed);
    private float thinking = skill.Pause;
    private bool isWatching;

    private Waiter Waiter => floor.Waiter;

    public void Tick(float dt)
    {
        if (!floor.LevelCollection.IsStart || floor.IsPause)
            return;
        thinking -= dt;
        if (thinking > 0)
            return;
        // The bot makes no slip while it only watches. Otherwise most slips would come in quiet moments.
        if (!isWatching && dice.Between(0, 1) < skill.Slips)
            Slip();
        else
            isWatching = !TryTap();
        // With nothing to tap, the bot looks again soon.
        thinking = isWatching ? Math.Min(skill.Pause, 0.25f) : skill.Pause * dice.Between(0.6f, 1.4f);
    }

    // Does the first thing that can be done now.
    private bool TryTap() => GiveRoom() || Direct(floor.Receptionist) || Direct(Waiter);

    private void Slip()
    {
        // Where that would lose the level, the bot throws nothing away by mistake.
        var keepsAll = floor.LevelCollection.FaildConditions.Contains(eFaildConditionType.Drop);
        var roll = dice.Below(40);
        if (roll == 0 && !keepsAll)
            floor.LevelCollection.OnThrow(dice.Below(2) == 0 ? HandType.LeftHand : HandType.RithtHand);
        else if (roll == 1)
            floor.Staff.ForEach(static employee => employee.WorkContainer?.CleanWork());
        else
        {
            var targets = floor.HotelComponents.FindAll(facility => !keepsAll || facility is not HotelComponent { IsBin: true });
            floor.Tap(dice.Pick(targets));
        }
    }

    private bool GiveRoom()
    {
        if (floor.SelectGuest is not { } guest)
            return false;
        var wanted = guest.TimelineInfo?.RoomType;
        var free = floor.GetAllRooms().Where(static room => room.CanBeBooked).ToList();
        var best = free.Find(room => room.ToolId == wanted) ?? free.FirstOrDefault();
        if (best is null)
            return false;
        // For a better room the guest can wait until the last moment.
        var waits =
            best.ToolId != wanted && floor.LevelCollection.CompleteCondition == eConditionType.MatchRoom && guest.CurPatience > 1;
        return !waits && floor.Tap(best);
    }

    // Chooses the next errand while the last one is being done.
    private bool Direct(Employee employee)
    {
        var errands = employee.WorkContainer!;
        if (errands.WorkList.Count > 0 || employee.IsInService)
            return false;
        var jobs = floor
            .HotelComponents.Where(facility => facility.WorkerType == employee.EType && IsJob(facility, employee))
            .OrderBy(job => Effort(job, employee) + Urgency(job) * UrgencyWeight)
            .ToList();
        if (jobs.Count == 0)
            return false;
        var next = employee == Waiter ? ForWaiter(jobs) : jobs[0];
        return next is not null && floor.Tap(next);
    }

    private bool IsJob(HotelBaseComponent facility, Employee employee)
    {
        // A workstation is no job of its own: the waiter goes there for what somebody wants.
        if (facility is HotelComponent || facility.IsWorking)
            return false;
        if (facility.WorkFor(employee) is not (OK or NotEnoughMaterial))
            return false;
        return facility.CType switch
        {
            // A guest who is to get a room has been at the desk already.
            eHotelComponentType.Reception => Waiting(facility) is { Wish: not null } guest
                && (guest.Status == GuestServiceState.WaitCheckOut || floor.SelectGuest != guest),
            eHotelComponentType.Fountain or eHotelComponentType.Stage => Waiting(facility) is not null,
            eHotelComponentType.SupplyMachine => floor.LevelCollection.HotelLevelConfig.VendingTools != 0
                || Waiting(facility) is not null,
            eHotelComponentType.VendingMachine => facility.WorkFor(employee) == OK,
            _ => true,
        };
    }

    private HotelBaseComponent? ForWaiter(List<HotelBaseComponent> jobs)
    {
        foreach (var job in jobs)
        {
            if (job.WorkFor(Waiter) == OK)
                return SecondHand(jobs, job) ?? job;
            if (!Waiter.IsFullGoods() && Source(job) is { } source)
                return source;
        }
        // Nobody wants what is in the hands, so one of them is emptied.
        if (Waiter.IsFullGoods() && !floor.LevelCollection.FaildConditions.Contains(eFaildConditionType.Drop))
            floor.LevelCollection.OnThrow(HandType.LeftHand);
        return null;
    }

    // Something that another guest wants and that is nearly on the way, for the waiter's free hand.
    private HotelBaseComponent? SecondHand(List<HotelBaseComponent> jobs, HotelBaseComponent first)
    {
        if (Waiter.IsFullGoods())
            return null;
        foreach (var job in jobs)
        {
            if (job == first || job.CurNeedItem is not { } need)
                continue;
            // Of goods in the waiter's hand another one is fetched only when the first job uses that up.
            var isForFirst = need.Id == first.CurNeedItem?.Id;
            if (Waiter.HaveItem(need.Id) && !isForFirst)
                continue;
            if (Source(job) is { } source && Run(Waiter, source, first) - Run(Waiter, null, first) < LongestDetour)
                return source;
        }
        return null;
    }

    private HotelBaseComponent? Source(HotelBaseComponent job) =>
        job.CurNeedItem is not { } item
            ? null
            : floor.HotelComponents.Find(station => station.Makes(item.Id) && (station.Count > 0 || !station.IsAutoWork));

    private float Effort(HotelBaseComponent job, Employee employee)
    {
        var via = job.WorkFor(employee) == OK ? null : Source(job);
        return Run(employee, via, job);
    }

    private float Run(Employee employee, HotelBaseComponent? via, HotelBaseComponent to)
    {
        var stop = via?.PointNodeID ?? employee.CurrentPoint;
        return (Way(employee.CurrentPoint, stop) + Way(stop, to.PointNodeID)) / employee.NormalSpeed;

        float Way(int from, int target) =>
            HotelFloor.Length(floor.Layout.GetPointPosById(from), floor.GetPath(from, target) ?? []);
    }

    private float Urgency(HotelBaseComponent facility)
    {
        if (facility is FountainComponent or StageComponent)
            return HeldUp;
        if (Waiting(facility) is { } guest)
            return Math.Min(guest.PatienceLeft, NotUrgent);
        var freeRooms = floor.GetAllRooms().Count(static room => room.CanBeBooked);
        return floor.LevelCollection.CheckInQueueCount > freeRooms ? CleaningForSomebody : NotUrgent * 2;
    }

    private Guest? Waiting(HotelBaseComponent facility) =>
        facility switch
        {
            RoomComponent room => room.SomeOne,
            HotelReceptionComponent desk => floor.AllGuestsInMap.Find(guest =>
                guest is { UseMiniTimer: false, Wish: not null } && Serves(desk, guest)
            ),
            FountainComponent fountain => fountain.GuestsList.Find(static guest => guest.IsHot),
            StageComponent => floor.AllGuestsInMap.Find(static guest => guest.Status == GuestServiceState.ToWatchShow),
            HotSpringComponent spring => spring.TheGuest,
            LoverComponent or MusicianComponent => floor.LoverTable?.CurServiceGuest,
            SupplyMachineComponent store => store.SupplyTarget is VendingMachineComponent machine
            && machine.WorkFor(null) == NotEnoughMaterial
                ? machine.CurServiceGuest
                : null,
            _ => floor.AllGuestsInMap.Find(guest => guest.Visited == facility),
        };

    private static bool Serves(HotelReceptionComponent desk, Guest guest) =>
        guest.Status switch
        {
            GuestServiceState.WaitCheckIn => desk.HungNode != HotelReceptionComponent.Out,
            GuestServiceState.WaitCheckOut => desk.HungNode != HotelReceptionComponent.In,
            _ => false,
        };
}
