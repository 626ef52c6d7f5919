namespace Game.Hotel;

/// <summary>One slot machine: it takes the first guest of the line, who needs chips for each game.</summary>
public sealed partial class SlotComponent(HotelFloor floor, HotelComponentData data) : BaseGroupComponent(floor, data)
{
    public eSlotStatus Status { get; set; }

    public Guest? slotGuest { get; set; }

    /// <summary>It lights up and rattles.</summary>
    public bool IsShownPlaying { get; private set; }

    public override bool IsServedFromAside => true;

    /// <summary>Also changes its picture, which <see cref="Status"/> alone leaves as it is.</summary>
    public void SetSlotStatus(eSlotStatus status)
    {
        Status = status;
        IsShownPlaying = status == eSlotStatus.Playing;
    }

    public void OnCallAgain() => SetSlotStatus(eSlotStatus.Waiting);

    public void OnGuestExit()
    {
        slotGuest = null;
        SetSlotStatus(eSlotStatus.Free);
    }

    public override void Reset()
    {
        base.Reset();
        OnGuestExit();
    }

    public override void Tick(float dt)
    {
        base.Tick(dt);
        if (IsUnlock)
            UpdateStatus(dt);
    }

    /// <summary>Goes on with the game and, once the machine is free, calls the next guest.</summary>
    public void UpdateStatus(float dt)
    {
        if (Status == eSlotStatus.Playing)
            slotGuest?.PlaySlot(dt);
        if (Status != eSlotStatus.Free)
            return;
        slotGuest = LevelCollection.GetSlotGuest();
        if (slotGuest is null)
            return;
        SetSlotStatus(eSlotStatus.Waiting);
        slotGuest.GoToSlot(this);
    }

    protected override eCanWorkReason CheckCanWork(Employee? worker) =>
        slotGuest?.Status == GuestServiceState.CallSlotService ? eCanWorkReason.OK : eCanWorkReason.NoWork;

    protected override void WorkDone()
    {
        base.WorkDone();
        if (slotGuest?.Status != GuestServiceState.CallSlotService)
            return;
        SetSlotStatus(eSlotStatus.Playing);
        slotGuest.DoService();
    }
}
