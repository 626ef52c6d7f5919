namespace Game.Hotel;

/// <summary>One slot machine: it takes the first guest of the line, who needs chips for each game.</summary>
public sealed class SlotComponent(HotelFloor floor, HotelComponentData data) : BaseGroupComponent(floor, data)
{
    public eSlotStatus Status { get; set; }

    public Guest? slotGuest { get; set; }

    public override bool IsServedFromAside => true;

    public void OnCallAgain() => Status = eSlotStatus.Waiting;

    public void OnGuestExit()
    {
        slotGuest = null;
        Status = eSlotStatus.Free;
    }

    public override void Reset()
    {
        base.Reset();
        OnGuestExit();
    }

    public override void Tick(float dt)
    {
        base.Tick(dt);
        if (Status == eSlotStatus.Playing)
            slotGuest?.PlaySlot(dt);
        if (!IsUnlock || Status != eSlotStatus.Free)
            return;
        slotGuest = LevelCollection.GetSlotGuest();
        if (slotGuest is null)
            return;
        Status = eSlotStatus.Waiting;
        slotGuest.GoToSlot(this);
    }

    protected override eCanWorkReason CheckCanWork(Employee? worker) =>
        slotGuest?.Status == GuestServiceState.CallSlotService ? eCanWorkReason.OK : eCanWorkReason.NoWork;

    protected override void WorkDone()
    {
        base.WorkDone();
        if (slotGuest?.Status != GuestServiceState.CallSlotService)
            return;
        Status = eSlotStatus.Playing;
        slotGuest.DoService();
    }
}
