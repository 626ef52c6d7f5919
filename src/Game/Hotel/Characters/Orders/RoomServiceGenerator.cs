using Game.Config.Hotel;
using Game.Frame;

namespace Game.Hotel;

/// <summary>
/// Hands a level's room orders to the guests in batches, so that they come in waves which the waiter can plan for.
/// </summary>
public sealed partial class RoomServiceGenerator(HotelFloor floor)
{
    private enum Phase
    {
        Stopped,
        BeforeFirstGuest,

        /// <summary>The first guest is in the room, and gets a moment of rest.</summary>
        FirstRound,

        /// <summary>Until there are enough guests for the next batch.</summary>
        Searching,

        /// <summary>The orders of the batch go out one by one.</summary>
        Dispatching,

        /// <summary>Until the batch after it is due.</summary>
        Judging,
    }

    private const float FirstRoundDelay = 2;
    private const float OrderGap = 0.5f;
    private const int MostInARow = 2;

    private readonly List<int> pool = [];
    private readonly List<int> recent = [];

    // The next batch comes first.
    private readonly List<RoomServiceGeneratorItem> batches = [];
    private List<Guest> candidates = [];
    private RoomServiceGeneratorItem? dispatched;
    private Phase phase;
    private float elapsed;
    private int lastId;

    // Of the batch that goes out: the orders to hand out, those handed out, and those of them that are not over yet.
    private int toSend;
    private int sent;
    private int open;

    public bool EnableOrderGenerator => floor.Settings.EnableOrderGenerator;

    public bool IsGenerating => phase != Phase.Stopped;

    /// <summary>True while the level or its clock stands, or while a partner holds the orders back.</summary>
    public bool IsPause
    {
        get => field || Level.IsPause || Level.IsPauseTime;
        set;
    }

    public int DispatchCount { get; private set; }

    private HotelLevelCollection Level => floor.LevelCollection;

    public void SetAllRoomServices(IEnumerable<int> services)
    {
        pool.Clear();
        if (EnableOrderGenerator)
            pool.AddRange(services);
    }

    public int GetRemainRoomServicesCount() => pool.Count;

    public void StartGenerate()
    {
        if (!EnableOrderGenerator)
            return;
        floor.Raise(EventEnum.ROOM_SERVICE_GENERATOR_START);
        batches.Clear();
        batches.AddRange(floor.Dice.RandomSortList(PlanBatches(Level.HotelLevelConfig)));
        Enter(Phase.BeforeFirstGuest);
    }

    public void StopGenerate()
    {
        if (!EnableOrderGenerator)
            return;
        ResetGenerator();
        floor.Raise(EventEnum.ROOM_SERVICE_GENERATOR_STOP);
        floor.AllGuestsInMap.ForEach(static guest => guest.OnRoomServiceGeneratorStop());
    }

    public void ResetGenerator()
    {
        pool.Clear();
        recent.Clear();
        batches.Clear();
        phase = Phase.Stopped;
        IsPause = false;
        dispatched = null;
        candidates = [];
        DispatchCount = 0;
    }

    public void Tick(float dt)
    {
        elapsed += dt;
        var isDue = phase switch
        {
            Phase.FirstRound => elapsed >= FirstRoundDelay,
            Phase.Judging => IsNextDue(),
            _ => false,
        };
        if (isDue)
            Enter(Phase.Searching);
        if (phase == Phase.Searching)
            Search();
        if (phase == Phase.Dispatching && (sent == 0 || elapsed >= OrderGap))
            Dispatch();
    }

    internal void OnGuestEnterRoom()
    {
        if (phase == Phase.BeforeFirstGuest)
            Enter(Phase.FirstRound);
    }

    internal void OnFinishRoomService(GeneratorRoomServiceInfo order)
    {
        if (order.GeneratorId == dispatched?.GeneratorId)
            open--;
    }

    // None when the level's lists do not fit each other.
    private List<RoomServiceGeneratorItem> PlanBatches(HotelLevelConfig level)
    {
        List<RoomServiceGeneratorItem> plan = [];
        var count = level.GeneratorCount.Count;
        if (count != level.GeneratorCondition.Count || count != level.GeneratorTimeLimit.Count)
            return plan;
        var slack = Level.DynamicDifficultyConfig?.GeneratorTimeLimitAdjust ?? 1;
        for (var index = 0; index < count; index++)
        {
            var orders = Math.Max(level.GeneratorCount[index], 1);
            plan.Add(new(orders, level.GeneratorCondition[index], level.GeneratorTimeLimit[index] * slack));
        }
        return plan;
    }

    // Begins a phase. With no further orders the generator stops instead; only a batch that was put together still goes out.
    private void Enter(Phase next)
    {
        phase = next;
        elapsed = 0;
        var hasMore = batches.Count > 0 && pool.Count > 0;
        if (!hasMore && next != Phase.Dispatching)
            StopGenerate();
    }

    private bool IsNextDue()
    {
        if (dispatched!.Condition == 0)
            return open <= 0;
        return elapsed >= dispatched.Condition || floor.IsHaveNothingToDo();
    }

    // Waits until the guests can take the whole batch, or for as long as the batch allows.
    private void Search()
    {
        var batch = batches[0];
        var guests = Level.CurrentNormalGuests.FindAll(static guest => guest.CanAcceptRoomServiceNow);
        var able = Math.Min(Math.Min(guests.Count, Level.AllowCallServiceCountNow), batch.Count);
        if (able < batch.Count && elapsed <= batch.TimeLimit && !floor.IsHaveNothingToDo())
            return;

        batches.RemoveAt(0);
        if (able == 0)
        {
            // The other batches come first then.
            batches.Add(batch);
            Enter(Phase.Searching);
            return;
        }
        if (able < batch.Count)
            batches.Insert(0, batch.Part(batch.Count - able));
        // Set before the first order goes out, because that may be over before the last one is sent.
        lastId++;
        dispatched = batch.Part(able) with { GeneratorId = lastId };
        toSend = able;
        sent = 0;
        open = 0;
        candidates = guests;
        Enter(Phase.Dispatching);
    }

    private void Dispatch()
    {
        candidates.RemoveAll(static guest => !guest.CanAcceptRoomServiceNow);
        if (sent < toSend && candidates.Count > 0 && pool.Count > 0)
        {
            var guest = floor.Dice.Take(candidates);
            var service = GetNoRepeatRoomService();
            guest.AcceptRoomService(new GeneratorRoomServiceInfo(dispatched!.GeneratorId, service));
            sent++;
            open++;
            elapsed = 0;
            DispatchCount++;
            return;
        }
        // Orders that these guests could no longer take stay in the pool and go to others.
        if (sent < toSend)
            batches.Insert(0, dispatched!.Part(toSend - sent));
        floor.Raise(EventEnum.GENERTE_ROOM_SERVICE, dispatched);
        Enter(Phase.Judging);
    }

    // Takes an order out of the pool, not the same three times in a row if there are others.
    private int GetNoRepeatRoomService()
    {
        var service = floor.Dice.Pick(pool);
        if (recent.Count == MostInARow && recent.TrueForAll(last => last == service))
        {
            var others = pool.FindAll(other => other != service);
            if (others.Count > 0)
                service = floor.Dice.Pick(others);
        }
        pool.Remove(service);
        recent.Add(service);
        if (recent.Count > MostInARow)
            recent.RemoveAt(0);
        return service;
    }
}
