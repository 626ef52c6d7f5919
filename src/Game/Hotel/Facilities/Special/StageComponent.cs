namespace Game.Hotel;

/// <summary>Puts on a show after each start, the dancer's and the singer's in turn. Guests wait before it until they have seen one.</summary>
public sealed class StageComponent(HotelFloor floor, HotelComponentData data) : GatheringComponent(floor, data, GuestServiceState.ToWatchShow)
{
    public const float GuestHintDuration = 5;

    public eStageStatus Status { get; private set; }

    public float ShowTimeDuration => TimeLast;

    public float RemainShowTimeDuration { get; private set; }

    /// <summary>During a show it speaks of the one after.</summary>
    public bool IsDancerShowNext { get; private set; } = true;

    public float RemainGuestHintTime { get; private set; } = GuestHintDuration;

    /// <summary>The name of the next act's picture, or of the stage's own.</summary>
    public string GetCurShowSprite(bool byConfig = false) =>
        byConfig ? Data.toolCfg.ServiceIcon : IsDancerShowNext ? "hotel/icons/dancer" : "hotel/icons/singer";

    public override void Reset()
    {
        base.Reset();
        (Status, RemainShowTimeDuration) = (eStageStatus.None, 0);
    }

    public override void Tick(float dt)
    {
        base.Tick(dt);
        if (Status != eStageStatus.InShowTime) CallForShow(dt);
        else if (RemainShowTimeDuration == 0) Status = eStageStatus.NoShowTime;
        else
        {
            RemainShowTimeDuration = Math.Max(RemainShowTimeDuration - dt, 0);
            foreach (var guest in GuestsList)
                if (guest.Status == GuestServiceState.ToWatchShow) guest.WatchingShow();
        }
    }

    public override void StopWork()
    {
        base.StopWork();
        if (Status == eStageStatus.Starting) Status = eStageStatus.NoShowTime;
    }

    protected override eCanWorkReason CheckCanWork(Employee? worker) =>
        Status is eStageStatus.None or eStageStatus.NoShowTime ? eCanWorkReason.OK : eCanWorkReason.NoWork;

    protected override void WorkStart(Employee? worker)
    {
        base.WorkStart(worker);
        Status = eStageStatus.Starting;
    }

    protected override void WorkDone()
    {
        base.WorkDone();
        (Status, RemainShowTimeDuration, IsDancerShowNext) = (eStageStatus.InShowTime, ShowTimeDuration, !IsDancerShowNext);
    }

    private void CallForShow(float dt)
    {
        if (GuestsList.Count == 0 || (RemainGuestHintTime -= dt) > 0) return;
        RemainGuestHintTime = GuestHintDuration;
        if (GuestsList.FindAll(static guest => guest.Status == GuestServiceState.ToWatchShow) is [_, ..] waiting)
            Floor.Dice.Pick(waiting).HintStageRequest(GetCurShowSprite());
    }
}
