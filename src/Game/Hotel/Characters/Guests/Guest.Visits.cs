using Game.Frame;
using State = Game.Hotel.GuestServiceState;

namespace Game.Hotel;

// Detours to a service on the way, and the hot guest's stop at the fountain.
public sealed partial class Guest
{
    /// <summary>
    /// Asked in this order at each point of the route. One that answers true has begun, and ends with <see cref="GoOnFrom"/>.
    /// </summary>
    private static readonly Func<Guest, ServiceTriggerType, bool>[] Detours =
    [
        static (guest, point) => guest.CheckAndCallSpecialService(point),
        static (guest, point) => guest.ToSlotPoint(point),
        static (guest, point) => guest.CheckAndCallVendingService(point),
    ];

    /// <summary>The tools of the services that are still to come.</summary>
    public List<int> FeatureServiceList { get; } = [];

    public ServiceTriggerType CurSpecialServiceTriggerType { get; private set; }

    public bool IsHotGuest => GroupConfig.HotDuration > 0;

    /// <summary>A hot guest who has not left the fountain yet.</summary>
    public bool IsNeedCooling { get; private set; }

    /// <summary>Red in the face.</summary>
    public bool IsHot => IsNeedCooling && Status != State.DoneFountainCooling;

    /// <summary>Above 0 while the guest sits at the fountain and is still hot.</summary>
    public float RemainCoolingTime { get; private set; }

    /// <summary>Called when it is the guest's turn at the service of this tool.</summary>
    public void CallSpecialService(int serviceId)
    {
        Status = State.CallFeatureService;
        if (Floor.GetComponentByToolID(serviceId) is not HotelGuestComponent service)
            return;
        Visited = service;
        WaitAtVisited();
    }

    public void Cooling(float dt)
    {
        if (RemainCoolingTime == 0)
            return;
        RemainCoolingTime = Math.Max(RemainCoolingTime - dt, 0);
        if (RemainCoolingTime == 0)
            Status = State.DoneFountainCooling;
    }

    /// <summary>
    /// Takes the first service that is due here off the list. Those that the hotel lacks or has not opened are passed over.
    /// </summary>
    private HotelBaseComponent? TakeDueService(ServiceTriggerType point)
    {
        foreach (var toolId in FeatureServiceList)
        {
            var facility = Floor.GetComponentByToolID(toolId);
            if (facility is not (HotelGuestComponent or StageComponent) || !facility.IsUnlock)
                continue;
            if (facility.Data.toolCfg.SpecialTriggerType != (int)point)
                continue;
            FeatureServiceList.Remove(toolId);
            return facility;
        }
        return null;
    }

    private bool CheckAndCallSpecialService(ServiceTriggerType triggerType)
    {
        if (TakeDueService(triggerType) is not { } service)
            return false;
        Status = State.None;
        Visited = service;
        CurSpecialServiceTriggerType = triggerType;
        if (service is StageComponent stage)
            ToStagePoint(stage);
        else
            GoTo(
                service.PointNodeID,
                () => LevelCollection.OnGuestArrivedSpecialService(service.ID, this),
                MapPointQueueType.FeatureQueue
            );
        return true;
    }

    private void WaitAtVisited()
    {
        var facility = Visited!;
        (facility as ITakesGuests)?.TryAddGuest(this);
        SetSpecialOrderState();
        StartTime(new GuestWish(Tool: Floor.GetService(facility.ID)), facility.Patience);
        Floor.Raise(EventEnum.GUEST_CALL_SPECIAL_SERVICE, facility.ID, this);
    }

    private void DoCallSpecialService()
    {
        FinishService();
        Accessory = (Visited as HotelGuestComponent)?.ServiceType switch
        {
            SpecialServiceType.Mask => "Japan_map",
            SpecialServiceType.Headwear => $"map3_hat_{Visited.Level + 1}",
            _ => Accessory,
        };
        AfterSpecialService();
    }

    private void AfterSpecialService()
    {
        var hasTaxi =
            Status == State.DoneFeatureService && Visited is HotelGuestComponent { ServiceType: SpecialServiceType.Taxi };
        var point = CurSpecialServiceTriggerType;
        EndVisit();
        if (hasTaxi && point == ServiceTriggerType.AfterCheckOut)
        {
            LevelCollection.GuestFinish(this);
            GoToTaxi();
        }
        else
            GoOnFrom(point);
    }

    /// <summary>The visited facility forgets the guest, and the next has a turn.</summary>
    private void EndVisit()
    {
        if (Visited is not { } facility)
            return;
        Visited = null;
        CurSpecialServiceTriggerType = ServiceTriggerType.None;
        (facility as ITakesGuests)?.RemoveGuest(this);
        (facility as SlotComponent)?.OnGuestExit();
        (facility as HotelRestZoneComponent)?.SetGuest(null);
        LevelCollection.OnGuestExitSpecialService(facility.ID, this);
    }

    private void ToFountainPoint()
    {
        Status = State.NeedFountainCooling;
        Visited = Floor.Fountain;
        GoTo(eScenePointType.FountainQueue1, () =>
        {
            RemainCoolingTime = GroupConfig.HotDuration;
            (Visited as ITakesGuests)?.TryAddGuest(this);
            // The guests sit on the rim with their backs to the water.
            Turn(Position.X >= Visited!.Middle.X);
            ChangeAnimation("idle");
            Floor.Guide(HotelGGEventTypeEnum.GuestArriveFountain, ID);
        });
    }

    // A guest who has cooled down stays seated while the line at the desk is full.
    private void LeaveFountain()
    {
        if (!IsNeedCooling || LevelCollection.IsReachCheckInCeiling)
            return;
        IsNeedCooling = false;
        Status = State.None;
        EndVisit();
        Pass(ServiceTriggerType.BeforeCheckIn);
    }
}
