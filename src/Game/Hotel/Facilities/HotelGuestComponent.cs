/*
 * Keeps the guests of one service in the order of their arrival and serves the first who still
 * calls, one for each finished work. A guest enters through TryAddGuest and stays listed until
 * RemoveGuest, so being listed does not mean waiting for service. For parking, the same list holds
 * the gate open, and Tick closes it.
 */
using Engine;

namespace Game.Hotel;

/// <summary>
/// A service that guests line up for, one for each work: the taxi stand, the photo spot, the car park with its gate.
/// </summary>
public sealed partial class HotelGuestComponent(HotelFloor floor, HotelComponentData data)
    : HotelBaseComponent(floor, data),
        ITakesGuests
{
    private const float GateOpenTime = 1.2f;

    private readonly List<Guest> guests = [];

    public SpecialServiceType ServiceType { get; set; } = Defined<SpecialServiceType>(data.toolCfg.SpecialServiceType);

    public bool IsCarGateOpening { get; set; }

    public float CarGateCloseRemainTime { get; set; }

    public override bool IsServedFromAside => true;

    /// <summary>
    /// Looked up afresh on each read, so a guest whose status changes drops out without leaving the
    /// list.
    /// </summary>
    private Guest? Next => guests.Find(IsNeedServiceStatus);

    public static bool IsNeedServiceStatus(Guest guest) =>
        guest.Status is GuestServiceState.CallFeatureService or GuestServiceState.CallParkingService;

    public bool TryAddGuest(Guest guest)
    {
        if (!IsNeedServiceStatus(guest))
        {
            Log.Error($"{guest} does not call for {HungNode}.");
            return false;
        }
        guests.Add(guest);
        OpenCarGate(0);
        return true;
    }

    public bool RemoveGuest(Guest guest)
    {
        if (!guests.Remove(guest))
            return false;
        SetCloseCarGateTime(GateOpenTime);
        return true;
    }

    /// <summary>
    /// Only ever lengthens the wait: with 0.5 seconds left, 1.2 gives 1.2, but with 2 left it stays
    /// 2. Adding 0 lifts a time that Tick has run below zero.
    /// </summary>
    public void SetCloseCarGateTime(float addSeconds) => CarGateCloseRemainTime = Math.Max(CarGateCloseRemainTime, addSeconds);

    public void OpenCarGate(float delayCloseTime)
    {
        if (ServiceType != SpecialServiceType.Parking)
            return;
        SetCloseCarGateTime(delayCloseTime);
        IsCarGateOpening = true;
    }

    public void CloseCarGate() => IsCarGateOpening = false;

    public override void Reset()
    {
        base.Reset();
        guests.Clear();
    }

    public override void Tick(float dt)
    {
        base.Tick(dt);
        CarGateCloseRemainTime -= dt;
        // Both must hold: a listed guest keeps the gate open however long ago the time ran out,
        // and the last to leave still gets the 1.2 seconds set by RemoveGuest.
        if (CarGateCloseRemainTime <= 0 && guests.Count == 0)
            CloseCarGate();
    }

    public override void PlayEmployeeWork(Employee? worker)
    {
        // Photographs are always taken by the employee who works here, whichever one is named.
        if (ServiceType == SpecialServiceType.Photograph)
            PlayPhotograph(Worker);
        else
            base.PlayEmployeeWork(worker);
    }

    /// <summary>
    /// NoGuest means an empty list; NoWork means that guests are listed but none calls.
    /// </summary>
    protected override eCanWorkReason CheckCanWork(Employee? worker) =>
        guests.Count == 0 ? eCanWorkReason.NoGuest
        : Next is null ? eCanWorkReason.NoWork
        : eCanWorkReason.OK;

    protected override void WorkStart(Employee? worker)
    {
        base.WorkStart(worker);
        if (ServiceType == SpecialServiceType.Photograph)
            Next?.Pose("photo_pose");
    }

    protected override void WorkDone()
    {
        base.WorkDone();
        // Null if the guest stopped calling during the work, which then serves nobody.
        Next?.DoService();
    }
}
