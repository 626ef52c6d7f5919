using Engine;
using Game.Frame;

namespace Game.Hotel;

// One timed work at a time, the goods that it makes and the material that it takes.
public abstract partial class HotelBaseComponent
{
    private const float PhotoSpeed = 3;

    private float realCostTime;
    private int count;

    // The index of the material that was used last. What is made of it has the same index among the goods.
    private int costIndex;

    public bool IsWorking { get; set; }

    public float HasWorkedTime { get; set; }

    /// <summary>From 0 to 1.</summary>
    public float Progress => realCostTime > 0 ? Math.Min(HasWorkedTime / realCostTime, 1) : 1;

    public bool ShowsTimer => IsWorking && realCostTime > 0;

    public bool IsTimerBoosted { get; private set; }

    /// <summary>Null for work that runs by itself.</summary>
    public Employee? Worker { get; set; }

    /// <summary>Finished goods. A facility without slots always has one at hand.</summary>
    public int Count => Slots == 0 ? 1 : count;

    /// <summary>The goods that are asked for here now; null for none.</summary>
    public virtual HotelItemData? CurNeedItem { get; set; }

    /// <summary>The service, here or at another facility, that is asked for here now; null for none.</summary>
    public virtual HotelServiceData? CurNeedTool { get; set; }

    /// <summary>Seconds for a work. Reading it includes the help for a player who keeps losing.</summary>
    public float TimeCost
    {
        get
        {
            if (LevelCollection.DynamicDifficultyConfig is not { } help)
                return field;
            return field * (this is RoomComponent ? help.TimeCleanAdjust : help.TimeCostAdjust);
        }
        set;
    }

    public override bool IsWork() => IsWorking;

    /// <summary>Whether there is work here now for the employee or, without one, by itself; else why not.</summary>
    public virtual eCanWorkReason WorkFor(Employee? worker)
    {
        if (!IsUnlock)
            return eCanWorkReason.Lock;
        var reason = CheckCanWork(worker);
        if (reason != eCanWorkReason.OK)
            return reason;
        if (IsNeedMaterial)
        {
            var source = ToolSource == 0 ? null : Floor.GetComponentByAreaID(ToolSource);
            if (ToolSource != 0 && source is null)
                return eCanWorkReason.NotFoundComponent;
            var isMissing = source is null ? MaterialIndex(worker) < 0 : source.Count == 0;
            if (isMissing)
                return eCanWorkReason.NotEnoughMaterial;
        }
        if (IsWorking)
            return eCanWorkReason.IsWorking;
        var isFull = Slots > 0 && Count >= Slots;
        return isFull ? eCanWorkReason.Max : eCanWorkReason.OK;
    }

    /// <summary>Begins the work for which <see cref="WorkFor"/> says OK.</summary>
    public void BeginWork(Employee? worker)
    {
        IsWorking = true;
        Worker = worker;
        WorkStart(worker);
        // Read now, because the start of some works sets the time.
        realCostTime = TimeCost * LevelCollection.ExtraWorkTime;
        Floor.Raise(EventEnum.DO_WORK_START, this);
    }

    /// <summary>Begins the next work of a facility that works by itself, if there is one.</summary>
    public void GoOn(Employee? worker)
    {
        if (IsAutoWork && WorkFor(worker) == eCanWorkReason.OK)
            BeginWork(worker);
    }

    public override void Tick(float dt)
    {
        if (IsPause || !IsWorking)
            return;
        HasWorkedTime += dt;
        if (HasWorkedTime >= realCostTime)
            EndWork();
    }

    /// <summary>Hands out one of its goods: the kind that belongs to the material used last.</summary>
    public virtual HotelItemData? Pick()
    {
        if (costIndex >= Output.Count)
        {
            Log.Error($"{HungNode} has no goods to hand out.");
            return null;
        }
        if (Count == 0)
            return null;
        var product = Output[costIndex];
        if (Slots == 0)
            return product;
        count--;
        GoOn(Worker);
        return product;
    }

    public void FinishNow() => HasWorkedTime = realCostTime;

    /// <summary>Stops the work. The time already worked counts for the next.</summary>
    public virtual void StopWork() => IsWorking = false;

    /// <summary>Shows the named worker at work, or else the one of this facility.</summary>
    public virtual void PlayEmployeeWork(Employee? worker) => (worker ?? Worker)?.ChangeAnimation("work");

    /// <summary>Fills all slots but one, which the running work fills.</summary>
    internal void FillAllButOne() => count = Math.Max(count, Slots - 1);

    protected static void PlayPhotograph(Employee? worker) => worker?.ChangeAnimation("photo", timeScale: PhotoSpeed);

    /// <summary>
    /// What <see cref="WorkFor"/> asks of this kind before it looks at material, running work and slots. A kind with other rules for
    /// all of that overrides <see cref="WorkFor"/> itself.
    /// </summary>
    protected virtual eCanWorkReason CheckCanWork(Employee? worker) => eCanWorkReason.OK;

    protected virtual void WorkStart(Employee? worker)
    {
        if (!IsNeedMaterial)
            return;
        if (ToolSource != 0)
        {
            Floor.GetComponentByAreaID(ToolSource)?.Pick();
            return;
        }
        var index = MaterialIndex(worker);
        if (index < 0)
            return;
        costIndex = index;
        worker!.UseItem(ItemNeed[index].Id);
    }

    protected virtual void WorkDone() => Floor.Guide(HotelGGEventTypeEnum.WorkDone, BaseAreaId);

    /// <summary>Whether the worker has brought what is asked for here.</summary>
    protected eCanWorkReason CheckGoods(Employee? worker) =>
        CurNeedItem is not { } item || worker?.HaveItem(item.Id) == true ? eCanWorkReason.OK : eCanWorkReason.NotEnoughMaterial;

    /// <summary>Gives the guest the order from the worker's hand, which takes no time.</summary>
    protected void HandOver(Guest? guest, Employee? worker)
    {
        TimeCost = 0;
        if (guest?.NeedServiceItem is { } order && worker?.UseItem(order.Id) == true)
            guest.DoService();
    }

    private void EndWork()
    {
        IsWorking = false;
        HasWorkedTime = 0;
        if (Slots != 0)
        {
            count++;
            // Begun before the end is announced, so that listeners find an automatic facility at work again.
            GoOn(Worker);
        }
        WorkDone();
        // From here on the next work, if there is one, goes on by itself.
        Worker = null;
        Floor.Raise(EventEnum.DO_WORK_DONE, this);
        foreach (var employee in Floor.Staff)
            employee.WorkContainer?.OnWorkDone(this);
    }

    private int MaterialIndex(Employee? worker) =>
        worker is null ? -1 : Data.itemNeed.FindIndex(item => worker.HaveItem(item.Id));
}
