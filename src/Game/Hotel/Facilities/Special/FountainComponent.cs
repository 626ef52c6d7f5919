namespace Game.Hotel;

/// <summary>Cools the hot guests on its rim, for a while after each start. It earns nothing: they will not check in before.</summary>
public sealed class FountainComponent(HotelFloor floor, HotelComponentData data) : GatheringComponent(floor, data, GuestServiceState.NeedFountainCooling)
{
    public eFountainStatus Status { get; private set; }

    public float ServiceTime => TimeLast;

    public float RemainServiceTime { get; private set; }

    public override void Reset()
    {
        base.Reset();
        (Status, RemainServiceTime) = (eFountainStatus.None, 0);
    }

    public override void Tick(float dt)
    {
        base.Tick(dt);
        if (Status != eFountainStatus.InCoolingService) return;
        if (RemainServiceTime == 0) Status = eFountainStatus.NoCoolingService;
        else foreach (var guest in GuestsList) guest.Cooling(dt);
        RemainServiceTime = Math.Max(RemainServiceTime - dt, 0);
    }

    public override void StopWork()
    {
        base.StopWork();
        if (Status == eFountainStatus.Starting) Status = eFountainStatus.NoCoolingService;
    }

    protected override eCanWorkReason CheckCanWork(Employee? worker) =>
        Status is eFountainStatus.None or eFountainStatus.NoCoolingService ? eCanWorkReason.OK : eCanWorkReason.NoWork;

    protected override void WorkStart(Employee? worker)
    {
        base.WorkStart(worker);
        Status = eFountainStatus.Starting;
    }

    protected override void WorkDone()
    {
        base.WorkDone();
        (Status, RemainServiceTime) = (eFountainStatus.InCoolingService, ServiceTime);
    }
}
