using Engine;
using Game.Config.Hotel;
using Game.Frame;
using static Game.Hotel.GuestServiceState;

namespace Game.Hotel;

/// <summary>
/// A guest, from the entrance to the exit. All that the visit is about hangs on <see cref="Status"/>; see <c>Guest.States.cs</c>.
/// </summary>
public sealed partial class Guest : Character
{
    private static readonly GuestGroupConfig PlainGroup = new() { MoveSpeed = HotelConst.GuestMoveStandardRate };

    /// <summary>The row is the guest's own: the visit writes into it.</summary>
    public Guest(HotelFloor floor, HotelTimelineConfig timeline, bool isDrive)
        : this(floor, timeline.GroupId)
    {
        TimelineInfo = timeline;
        IsDriveGuest = isDrive;
        RemainSlotCount = timeline.SlotCount;
        FeatureServiceList.AddRange(timeline.SpecialService);
        CurPatience = FirstPatience;
        // The generator hands out the orders, so there are none once it has ended.
        if (FollowsOwnPlan || LevelCollection.Generator.IsGenerating)
            Plan(timeline.RoomService, timeline.RoomServiceInterval);
    }

    public Guest(HotelFloor floor, SpecialTimelineConfig special)
        : this(floor, special.GroupId)
    {
        SpecialTimeline = special;
        Plan(special.OrderList, special.OrderInterval);
    }

    private Guest(HotelFloor floor, int groupId)
        : base(floor)
    {
        var group = floor.Tables.GetGuestGroupConfigById(groupId);
        if (group is null)
            Log.Error($"Map {floor.Tables.Map.MapId} has no guest group {groupId}.");
        GroupConfig = group ?? PlainGroup;
        InitSpeed(GroupConfig.MoveSpeed > 0 ? GroupConfig.MoveSpeed : PlainGroup.MoveSpeed);
        var help = LevelCollection.DynamicDifficultyConfig;
        PatienceList = [.. GroupConfig.Patience.Select(seconds => seconds * (help?.PatienceAdjust ?? 1))];
        if (help?.TimeRestAdjust is [var shortest, var longest, ..] && shortest <= longest)
            lastRest = (shortest, longest);
    }

    public HotelTimelineConfig? TimelineInfo { get; }

    public SpecialTimelineConfig? SpecialTimeline { get; }

    public GuestGroupConfig GroupConfig { get; }

    public GuestServiceState Status { get; set; }

    public bool IsSpecialGuest => SpecialTimeline is not null;

    public bool IsVip => TimelineInfo is { IsVip: true };

    public bool IsDriveGuest { get; }

    /// <summary>True from the entrance until the check-in is done or missed.</summary>
    public bool IsNeedCheckIn { get; private set; }

    /// <summary>The guest's room, from check-in until the guest leaves it.</summary>
    public RoomComponent? Room { get; private set; }

    /// <summary>The facility that the guest waits at, uses or sits in; never a room or a desk.</summary>
    public HotelBaseComponent? Visited { get; private set; }

    /// <summary>A hat or a mask from a service, by the name of its skin; empty for none.</summary>
    public string Accessory { get; set; } = "";

    /// <summary>Hearts rise over the guest.</summary>
    public bool IsInLove { get; private set; }

    /// <summary>How many games at the slot machines the guest still wants.</summary>
    public int RemainSlotCount { get; private set; }

    public bool IsForceExiting { get; private set; }

    public bool IsCofnfigTimelineNow => LevelCollection.IsUseTimelineConfig;

    public void Tick(float dt)
    {
        if (IsTimeStart)
            LosePatience(dt);
        Rules.Tick?.Invoke(this, dt);
    }

    public void SetLoverEffect(bool visiable) => IsInLove = visiable;

    /// <summary>Removes the guest, wherever it is.</summary>
    public void Exit()
    {
        if (Status == GuestServiceState.Exit)
            return;
        StopAllAsynAction();
        StopTime();
        Status = GuestServiceState.Exit;
        Floor.Queues.RemoveGuestFromAllQueue(this);
        if (IsInHotSpring)
            Room?.TheHotSpring?.SetGuest(null);
        if (CarDriveNow is { } car)
            car.Reset();
        else
            Ride?.Alight(this);
        Hide();
        Floor.GuestExit(this);
        Floor.Raise(EventEnum.GUEST_EXIT, this);
    }

    /// <summary>Sends the guest out early, and frees all that the guest holds.</summary>
    public void ForceToExitPoint()
    {
        // A guest who has not come up yet simply disappears.
        if (Floor.Vehicles.Exists(vehicle => vehicle is HotelElevator lift && lift.Brings(this)))
        {
            Exit();
            return;
        }
        if (IsExitHotelStatue)
            return;
        var wasAtGate = Status is ToParking or CallParkingService;
        StopAllAsynAction();
        StopTime();
        Show();
        Food = null;
        IsNeedCheckIn = false;
        IsNeedCooling = false;
        RemainCoolingTime = 0;
        RemainPlaySlotTime = 0;
        FinishGeneratedOrder();
        LevelCollection.OnGuestLeaveReception(this);
        LevelCollection.OnGuestExitSlotQueue(this);
        GiveUpRoom();
        EndVisit();
        if (!wasAtGate)
            ToExitPoint(isForce: true);
        else
        {
            LevelCollection.HasParkingServiceNow = false;
            DriveExit();
        }
    }

    public override string ToString() => $"Guest {ID} ({Status})";
}
