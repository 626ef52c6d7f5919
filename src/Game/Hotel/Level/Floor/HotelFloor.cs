using Engine;
using Game.Config.Hotel;
using Game.Frame;

namespace Game.Hotel;

/// <summary>
/// One hotel with all its guests, staff and facilities. It needs no screen and shares no changing data with other floors, so many
/// can run at once. Views read its state each frame and listen to <see cref="Happened"/>.
/// </summary>
public sealed partial class HotelFloor
{
    private readonly Dictionary<(int From, int To), IReadOnlyList<PointNode>?> paths = [];
    private readonly List<Guest> walkers = [];
    private readonly List<HotelVehicle> rolling = [];
    private readonly HashSet<HotelBaseComponent> noisy = [];

    public HotelFloor(MapCfgSet tables, MapLayout layout, HotelGlobalConfig settings, IHotelHost host, int seed)
    {
        Tables = tables;
        Layout = layout;
        Settings = settings;
        Host = host;
        Dice = new Dice(seed);
        Goods = new GoodsValues(tables.HotelUpgradeConfigs, tables.ToolsAreaConfigs, id => host.LevelOf(id) ?? 0);
        MaxLayerInPath = layout.PointPath.GetMaxLayer();
        Queues = new HotelQueuePointManager(layout);
        TaxiRank = new TaxiRank(this);
        GuestManager = new GuestManager(this);
        LevelCollection = new HotelLevelCollection(this);
        Waiter = new Waiter(this);
        Receptionist = new Receptionist(this);
        Staff = [Waiter, Receptionist];
        if (layout.HasKeyPoint(eScenePointType.MusicianPlayPoint))
        {
            Musician = new Musician(this);
            Staff.Add(Musician);
        }
        // The first vehicle that takes a guest away wins, so with a cable car the lift only brings guests up.
        if (layout.HasKeyPoint(eScenePointType.CableStop))
            Vehicles.Add(new HotelCableCar(this));
        if (IsUseElevatorEnterAndExit)
            Vehicles.Add(new HotelElevator(this));
        InitHotelComponents();
        Waiter.SetPoint(Layout.GetKeyPoint(eScenePointType.SpawnWaiter));
        Receptionist.SetPoint(Layout.GetKeyPoint(eScenePointType.SpawnReceptionist));
        ReSetEmployees();
    }

    public event Action<Happening>? Happened;

    public MapCfgSet Tables { get; }

    public MapLayout Layout { get; }

    public int MaxLayerInPath { get; }

    public HotelGlobalConfig Settings { get; }

    public IHotelHost Host { get; }

    public GoodsValues Goods { get; }

    public HotelClock Clock { get; } = new();

    public Dice Dice { get; }

    public HotelQueuePointManager Queues { get; }

    public TaxiRank TaxiRank { get; }

    public GuestManager GuestManager { get; }

    public HotelLevelCollection LevelCollection { get; }

    public Waiter Waiter { get; }

    public Receptionist Receptionist { get; }

    public Musician? Musician { get; }

    public List<Employee> Staff { get; }

    /// <summary>The lift and the cable car always, taxis and cars while they are there.</summary>
    public List<HotelVehicle> Vehicles { get; } = [];

    public bool IsUseElevatorEnterAndExit => Layout.HasKeyPoint(eScenePointType.ElvatorUpPoint);

    /// <summary>The drive has room for one car.</summary>
    public bool IsDriveClear => !Vehicles.Exists(static vehicle => vehicle is HotelCar);

    public bool IsPause => LevelCollection.IsPause;

    /// <summary>True on the map of the blossom festival, where all guests leave by taxi.</summary>
    public bool IsSakura => Tables.Map is { IsActivityMap: true, ActivityMapType: (int)ActivityMapType.Sakura };

    public void Tick(float dt)
    {
        if (IsPause)
            return;
        Clock.Tick(dt);
        LevelCollection.Tick(dt);
        // The level may just have ended, or lead to the offer of a second chance.
        if (IsPause)
            return;
        foreach (var employee in Staff)
        {
            employee.WorkContainer?.Execution();
            employee.Move(dt);
        }
        // Copied, because guests and vehicles may leave the lists while they move.
        walkers.AddRange(AllGuestsInMap);
        foreach (var guest in walkers)
            guest.Move(dt);
        walkers.Clear();
        rolling.AddRange(Vehicles);
        foreach (var vehicle in rolling)
            vehicle.Tick(dt);
        rolling.Clear();
        UpdateWorkNoise();
    }

    /// <summary>Removes all guests and resets the facilities for the next level.</summary>
    public void OnLevelClean()
    {
        AllGuestsForceToExit();
        Queues.ClearGuests();
        TaxiRank.ClearWaitTaxiGuestList();
        foreach (var vehicle in Vehicles.ToArray())
            vehicle.Reset();
        foreach (var employee in Staff)
            employee.WorkContainer?.Reset();
        foreach (var facility in HotelComponents)
            facility.Reset();
        HideRoomCanUse();
        UpdateWorkNoise();
    }

    /// <summary>Staff stay where they were last, with empty hands. Only the musician is put back on his bandstand.</summary>
    public void ReSetEmployees()
    {
        foreach (var employee in Staff)
            employee.ReSetGameInfo(resetLocalPosition: true);
        Musician?.SetPoint(MusicianPlatform?.UserPoint ?? 0);
        Musician?.SetVisiable(MusicianPlatform is { IsUnlock: true });
    }

    /// <summary>A short way, with both ends.</summary>
    public IReadOnlyList<PointNode>? GetPath(int from, int to)
    {
        if (!paths.TryGetValue((from, to), out var path))
        {
            path = Layout.PointPath.GetPath(from, to);
            paths[(from, to)] = path;
        }
        return path;
    }

    /// <summary>The length of the way from a place along a path.</summary>
    public static float Length(Vector2 from, IReadOnlyList<PointNode> path)
    {
        var length = 0f;
        foreach (var node in path)
        {
            length += Vector2.Distance(from, node.Position);
            from = node.Position;
        }
        return length;
    }

    /// <summary>Goods at a level, or at that of the facility that makes them.</summary>
    public HotelItemData? GetItem(int itemId, int? level = null)
    {
        if (Tables.GetItemConfigByID(itemId) is not { } item)
        {
            Log.Error($"Map {Tables.Map.MapId} has no goods {itemId}.");
            return null;
        }
        var row = Goods.Row(itemId, level ?? Goods.GetItemLevelByID(itemId));
        return new HotelItemData(item, row, row is { IsCombine: true } ? Goods.GetCombineImage(itemId) : null);
    }

    public HotelServiceData? GetService(int toolId) =>
        Tables.GetToolsAreaConfigById(toolId) is { } tool
            ? new HotelServiceData(tool, Goods.Row(toolId, Host.LevelOf(toolId) ?? 0))
            : null;

    public void Tell(Happening happening) => Happened?.Invoke(happening);

    /// <summary>Nothing is heard of a level that is over: its guests still come and go behind its last window.</summary>
    public void PlaySound(string name)
    {
        if (LevelCollection.Outcome == LevelOutcome.None)
            Tell(new(HappeningKind.Sound, Name: name));
    }

    public void Raise(string name) => Host.Raise(new CommonEvent(name));

    public void Raise<T>(string name, T data) => Host.Raise(new CommonEvent<T>(name, data));

    public void Raise<T1, T2>(string name, T1 data1, T2 data2) => Host.Raise(new CommonEvent<T1, T2>(name, data1, data2));

    /// <summary>Sends an event to the lessons.</summary>
    public void Guide(HotelGGEventTypeEnum kind, int id = 0) => Host.Raise(new HotelGuideGameEvent(kind, id));

    internal void UpdateWorkNoise()
    {
        foreach (var facility in HotelComponents)
        {
            var isHeard = facility is { IsWorking: true, IsPause: false, Worker: not null, ShowsTimer: true };
            var hasChanged = isHeard ? noisy.Add(facility) : noisy.Remove(facility);
            if (hasChanged)
                Tell(new(HappeningKind.WorkNoise, Where: facility, Amount: isHeard ? 1 : 0));
        }
    }
}
