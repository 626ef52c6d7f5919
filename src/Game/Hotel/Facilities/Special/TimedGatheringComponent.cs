namespace Game.Hotel;

/// <summary>A gathering place that is started by staff and then runs by itself for a while.</summary>
public abstract class TimedGatheringComponent(HotelFloor floor, HotelComponentData data, GuestServiceState admits)
    : GatheringComponent(floor, data, admits)
{
    /// <summary>In the order of <see cref="eFountainStatus"/> and <see cref="eStageStatus"/>, which are made from it.</summary>
    protected enum RunPhase
    {
        None,
        Starting,
        Running,
        Stopped,
    }

    protected RunPhase Phase { get; private set; }

    protected float RemainRunTime { get; private set; }

    /// <summary>Seconds for which one start lasts.</summary>
    protected virtual float RunTime => TimeLast;

    public override void Reset()
    {
        base.Reset();
        Phase = RunPhase.None;
        RemainRunTime = 0;
    }

    public override void Tick(float dt)
    {
        base.Tick(dt);
        if (Phase != RunPhase.Running)
            TickStopped(dt);
        else if (RemainRunTime == 0)
            Phase = RunPhase.Stopped;
        else
        {
            RemainRunTime = Math.Max(RemainRunTime - dt, 0);
            foreach (var guest in GuestsList)
                Entertain(guest, dt);
        }
    }

    public override void StopWork()
    {
        base.StopWork();
        if (Phase == RunPhase.Starting)
            Phase = RunPhase.Stopped;
    }

    protected abstract void Entertain(Guest guest, float dt);

    /// <summary>Called each frame in which it does not run, also before its first start.</summary>
    protected virtual void TickStopped(float dt) { }

    protected override eCanWorkReason CheckCanWork(Employee? worker) =>
        Phase is RunPhase.None or RunPhase.Stopped ? eCanWorkReason.OK : eCanWorkReason.NoWork;

    protected override void WorkStart(Employee? worker)
    {
        base.WorkStart(worker);
        Phase = RunPhase.Starting;
    }

    protected override void WorkDone()
    {
        base.WorkDone();
        Phase = RunPhase.Running;
        RemainRunTime = RunTime;
    }
}
