using Game.Config.Hotel;
using Game.Frame;

namespace Game.Hotel;

// Guests come by the plan, but no faster than desk and fountain have room for them.
public sealed partial class HotelLevelCollection
{
    public const int checkInQueueDefaultCeilingCount = 4;
    public const int fountainQueueDefaultCeilingCout = 3;
    private const int FirstGuestId = 100000;
    private const float ValetSpeed = 2300;
    private const float NoCars = -1;

    private readonly List<Guest> ticked = [];

    /// <summary>The guests still to come, the next first.</summary>
    public List<HotelTimelineConfig> HotelTimelineInfos { get; set; } = [];

    public List<SpecialTimelineConfig> SpecialTimelineConfigs { get; set; } = [];

    /// <summary>The next unused number for a guest.</summary>
    public int CurNewGuestId { get; set; } = FirstGuestId;

    public DynamicDifficultyConfig? DynamicDifficultyConfig { get; set; }

    public List<Guest> CurrentGuestList => floor.AllGuestsInMap;

    public List<Guest> CurrentNormalGuests { get; } = [];

    /// <summary>Guests who have not reached the desk yet.</summary>
    public int RemainGuestCount { get; set; }

    public int BornedNormalGuestCount { get; set; }

    public int CheckInQueueCeilingCount { get; set; } = checkInQueueDefaultCeilingCount;

    /// <summary>The most guests who may call from their rooms at once; 0 for any number.</summary>
    public int RoomServiceCeilingCount { get; set; }

    public float QueueElapseTime { get; set; }

    public float SpecialElapseTime { get; set; }

    public int RemainDriveLimit { get; set; }

    /// <summary>Seconds until the next guest comes by car; <see cref="NoCars"/> when none does.</summary>
    public float RemainDriveInterval { get; set; }

    /// <summary>A car is at the gate or on its way there.</summary>
    public bool HasParkingServiceNow { get; set; }

    public bool IsReachCheckInCeiling
    {
        get
        {
            var isFirstGroup = BornedNormalGuestCount <= HotelLevelConfig.GuestGroupFirst;
            var most = isFirstGroup ? checkInQueueDefaultCeilingCount : CheckInQueueCeilingCount;
            return CountGuests(static guest => guest is { IsNeedCheckIn: true, IsNeedCooling: false }) >= most;
        }
    }

    public bool IsReachCoolingCeiling => CountGuests(static guest => guest.IsNeedCooling) >= fountainQueueDefaultCeilingCout;

    public int CallingServicesCountNow => CountGuests(static guest => guest.Status == GuestServiceState.CallService);

    public bool IsCallingServicesReachCeiling =>
        RoomServiceCeilingCount > 0 && CallingServicesCountNow >= RoomServiceCeilingCount;

    public int AllowCallServiceCountNow
    {
        get
        {
            var most = RoomServiceCeilingCount > 0 ? RoomServiceCeilingCount : CurrentGuestList.Count;
            return Math.Max(most - CallingServicesCountNow, 0);
        }
    }

    public void ChangeRemainGuestCount(int changeNum, bool TriggerChange)
    {
        RemainGuestCount = Math.Max(RemainGuestCount + changeNum, 0);
        if (TriggerChange)
            floor.Raise(EventEnum.GAMEDATA_CHANGE);
    }

    /// <summary>The waiter drives the car into the garage.</summary>
    public void GuestHandoverCar(HotelCar car)
    {
        var valet = floor.Waiter;
        car.HandOver(valet);
        valet.UseSpeed(SpeedType.TempSpeed, ValetSpeed);
        valet.GoTo(eScenePointType.CarInside, Parked);

        void Parked()
        {
            valet.UseSpeed(SpeedType.NormalSpeed);
            car.Parked();
            floor.Guide(HotelGGEventTypeEnum.FinishPark);
        }
    }

    public void SetDynamicDifficulty()
    {
        DynamicDifficultyConfig = Terms.Difficulty;
        if (Terms.Difficulty is not { } help)
            return;
        if (help.CheckInLimit > 0)
            CheckInQueueCeilingCount = help.CheckInLimit;
        RoomServiceCeilingCount = help.RoomServiceLimit;
        // The first guests come at their usual times; when the plan has only those, all but the last do.
        var unchanged = Math.Min(HotelLevelConfig.GuestGroupFirst, HotelTimelineInfos.Count - 1);
        foreach (var guest in HotelTimelineInfos.Skip(unchanged))
            guest.SpawnInterval *= help.TimelineAdjust;
    }

    /// <summary>Whether guests are here or still to come. When the last has gone, the level ends soon.</summary>
    public bool CreateAndTriggerEnabel()
    {
        if (HotelTimelineInfos.Count > 0 || CurrentNormalGuests.Exists(static guest => !guest.IsExitHotelStatue))
            return true;
        if (IsInGuide)
            return false;
        // The lesson's guests have gone, and the level's own come.
        if (IsUseTimelineConfig)
        {
            PlanArrivals();
            return true;
        }
        EndSoon();
        return false;
    }

    public void CreateNormalGuest(float dt)
    {
        if (HotelTimelineInfos.Count == 0 && IsReachCheckInCeiling && IsReachCoolingCeiling)
            return;
        // The time stands still while a car is at the gate.
        var byCar = !IsUseTimelineConfig && !HasParkingServiceNow && IsNextGuestDrive(dt) && floor.IsDriveClear;
        QueueElapseTime += dt;
        if (NextArrival() is not { } row || row.SpawnInterval > QueueElapseTime)
            return;
        HotelTimelineInfos.Remove(row);
        QueueElapseTime -= row.SpawnInterval;
        BornedNormalGuestCount++;
        var guest = IsUseTimelineConfig
            ? floor.CreateGuest(row.Id, row, row.IsDriving)
            : floor.CreateGuest(TakeGuestId(), row, byCar);
        if (guest.IsDriveGuest)
        {
            HasParkingServiceNow = true;
            ReSetDriveIntervalAndLimit();
        }
    }

    public void CreateSpecialGuest(float dt)
    {
        if (IsUseTimelineConfig)
            return;
        SpecialElapseTime += dt;
        foreach (var row in SpecialTimelineConfigs.FindAll(row => row.Spawn <= SpecialElapseTime))
        {
            SpecialTimelineConfigs.Remove(row);
            floor.CreateGuest(TakeGuestId(), row);
        }
    }

    public void TriggerGuestsTick(float dt)
    {
        // Copied, because a guest may leave the list meanwhile.
        ticked.AddRange(CurrentGuestList);
        foreach (var guest in ticked)
            guest.Tick(dt);
        ticked.Clear();
    }

    /// <summary>Counts down to the next car.</summary>
    public bool IsNextGuestDrive(float dt)
    {
        if (RemainDriveInterval == NoCars || RemainDriveLimit < 1)
            return false;
        // Not below 0, where it could come to mean that there are no cars.
        RemainDriveInterval = Math.Max(RemainDriveInterval - dt, 0);
        return RemainDriveInterval == 0;
    }

    public void ReSetDriveIntervalAndLimit()
    {
        RemainDriveInterval = GetRandomDriveInterval();
        RemainDriveLimit = Math.Max(RemainDriveLimit - 1, 0);
    }

    public float GetRandomDriveInterval() =>
        HotelLevelConfig.GuestDriveInterval is [var least, var most, ..] ? floor.Dice.Between(least, most) : NoCars;

    internal int TakeGuestId() => CurNewGuestId++;

    internal void OnGuestEnter(Guest guest)
    {
        if (!guest.IsSpecialGuest)
            CurrentNormalGuests.Add(guest);
    }

    internal void OnGuestExit(Guest guest)
    {
        CurrentNormalGuests.Remove(guest);
        receptionGuests.Remove(guest);
        slotQueueGuests.Remove(guest);
        foreach (var line in specialServiceLists.Values)
            line.Remove(guest);
    }

    private int CountGuests(Func<Guest, bool> which) => CurrentNormalGuests.Count(which);

    private void ResetArrivals()
    {
        HotelTimelineInfos.Clear();
        SpecialTimelineConfigs.Clear();
        GuestRoomTypeList.Clear();
        BornedNormalGuestCount = 0;
        CheckInQueueCeilingCount = checkInQueueDefaultCeilingCount;
        QueueElapseTime = 0;
        SpecialElapseTime = 0;
        canCheckOut = true;
    }

    private void SetArrivals()
    {
        var row = HotelLevelConfig;
        IsCheckInReception = floor.Layout.HasKeyPoint(eScenePointType.ReceptionCheck);
        RemainGuestCount = row.GuestCount;
        RoomServiceCeilingCount = row.RoomServiceLimit;
        RemainDriveLimit = row.GuestDriveLimit;
        RemainDriveInterval = GetRandomDriveInterval();
        HasParkingServiceNow = false;
    }

    private void PlanArrivals()
    {
        IsUseTimelineConfig = false;
        QueueElapseTime = 0;
        SpecialElapseTime = 0;
        HotelTimelineInfos.AddRange(PlanGuests());
        SetDynamicDifficulty();
        Generator.StartGenerate();
        SpecialTimelineConfigs.AddRange(
            Timeline.CreatSpecialTimelineList(Terms.LevelId, floor.Tables.GetSpecialGuestConfigs(Terms.LevelId))
        );
    }

    /// <summary>A fresh plan for the whole level: its rooms are expected now, and its orders go to the generator.</summary>
    private List<HotelTimelineConfig> PlanGuests()
    {
        var plan = Timeline.CreatTimelineQueue(HotelLevelConfig, IsEnableVipGuest ? Terms.VipShare : 0);
        GuestRoomTypeList.Clear();
        GuestRoomTypeList.AddRange(plan.Select(static guest => guest.RoomType));
        Generator.SetAllRoomServices(plan.SelectMany(static guest => guest.RoomService));
        return plan;
    }

    // The first guests of a fresh plan, whose last one is repeated when more are wanted.
    private void AddGuests(int count)
    {
        var plan = PlanGuests();
        for (var index = 0; index < count && plan.Count > 0; index++)
        {
            var guest = plan[Math.Min(index, plan.Count - 1)];
            guest.Id += HotelLevelConfig.GuestCount;
            HotelTimelineInfos.Add(guest.Clone());
        }
    }

    // The first for whom there is room: hot guests go to the fountain, the others to the desk.
    private HotelTimelineConfig? NextArrival()
    {
        var deskFull = IsReachCheckInCeiling;
        var fountainFull = IsReachCoolingCeiling;
        return HotelTimelineInfos.Find(row => IsHot(row) ? !fountainFull : !deskFull);

        bool IsHot(HotelTimelineConfig row) => floor.Tables.GetGuestGroupConfigById(row.GroupId) is { HotDuration: > 0 };
    }
}
