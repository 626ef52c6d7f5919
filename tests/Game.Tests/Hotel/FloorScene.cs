using System.Diagnostics.CodeAnalysis;
using Game.Config.Hotel;
using Game.Frame;
using Game.Hotel;
using static Game.Tests.Hotel.Facilities;
using static Game.Tests.Hotel.Goods;
using static Protocol.BiEventQuillane.Types;

namespace Game.Tests.Hotel;

/// <summary>A shipped map without a screen, with a level and prices of the test's own.</summary>
public abstract class FloorScene : HotelScene
{
    // What a guest in green pays for the kind of room that she wished for, for an order, and when she leaves.
    protected const int CheckInPrice = 35;
    protected const int OrderPrice = 9;
    protected const int CheckOutPrice = 40;

    protected FloorScene() => Use(Hotels.Seaside);

    protected HotelSimulation Map { get; private set; }

    protected HotelLevelConfig Row { get; private set; }

    protected TestHost Game { get; private set; }

    protected HotelFloor Floor { get; private set; } = null!;

    protected HotelLevelCollection Level => Floor.LevelCollection;

    protected Waiter Waiter => Floor.Waiter;

    protected List<Happening> Happened { get; } = [];

    protected GuestGroupConfig Group => Map.Tables.GetGuestGroupConfigById(1)!;

    /// <summary>
    /// Takes another hotel. Its only level has one guest without orders. She is in green for ten seconds, in yellow for eight and
    /// in red for six.
    /// </summary>
    [MemberNotNull(nameof(Map), nameof(Row), nameof(Game))]
    protected void Use(int mapId)
    {
        Map = HotelSimulation.Load(mapId);
        Row = new HotelLevelConfig
        {
            LevelId = mapId * 1000 + 1,
            GuestCount = 1,
            TimeOut = 600,
            ObjectiveValue = 1,
            GuestTimeline = [0],
            RoomType = [ShellRoom],
            RoomTypeWeight = [1],
            RoomStayTime = [6, 9],
            GuestTypeGroup = [1],
            GuestTypeGroupWeight = [1],
            RoomServiceItems = [Lemonade],
            RoomServiceWeight = [1],
        };
        Map.Tables.AllHotelLevelConfigs[0] = Row;
        Map.Tables.SpecialGuestConfigs.Clear();
        Map.Tables.HotelTimelineConfigs.Clear();
        Group.Patience = [10, 8, 6];
        foreach (var row in Map.Tables.HotelUpgradeConfigs)
        {
            row.Patience = 0;
            row.Cost = [9, 6, 3];
            row.Cost1 = [30, 20, 10];
            row.Cost2 = [40, 25, 15];
        }
        Map.Tables.Map.RoomTypePlus = 5;
        Map.Tables.Map.VIPCheckbouns = 10;
        Game = new TestHost(Map.Tables, SimulatedHost.Usual(Row.LevelId));
    }

    /// <summary>The level's guests come a second apart; their orders go out in batches.</summary>
    protected void Guests(int count, int ordersEach = 0, int batch = 1, int condition = 0)
    {
        var batches = count * ordersEach / batch;
        Row.GuestCount = count;
        Row.GuestTimeline = [0, .. Enumerable.Repeat(1f, count - 1)];
        Row.RoomOrderCount = [.. Enumerable.Repeat(ordersEach, count)];
        Row.GeneratorCount = [.. Enumerable.Repeat(batch, batches)];
        Row.GeneratorCondition = [.. Enumerable.Repeat(condition, batches)];
        Row.GeneratorTimeLimit = [.. Enumerable.Repeat(30f, batches)];
    }

    /// <summary>Every guest asks for this facility's service.</summary>
    protected void AllAskFor(int facility)
    {
        Row.SpecialServiceArea = [facility];
        Row.SpecialServiceWeight = [1];
        Row.SpecialServiceRatio = 1;
    }

    /// <summary>Begins the level, and waits until it can be played.</summary>
    protected void Start(params int[] boosters)
    {
        Floor = Map.CreateFloor(Game, seed: 1);
        Floor.Happened += Happened.Add;
        Assert.True(Level.Start(boosters));
        Until(() => Level.IsStart);
    }

    /// <summary>Lets the level run; a pause ends the wait.</summary>
    protected void Wait(float seconds)
    {
        var end = Floor.Clock.Now + seconds;
        while (Floor.Clock.Now < end && !Floor.IsPause)
            Floor.Tick(0.02f);
    }

    /// <summary>Lets the level run until something is so, and answers the seconds that it took.</summary>
    protected float Until(Func<bool> reached, float atMost = 120)
    {
        var frames = 0;
        while (!reached())
        {
            Assert.True(frames * 0.02f < atMost, $"Not reached, with {string.Join(", ", Floor.AllGuestsInMap)}");
            Floor.Tick(0.02f);
            frames++;
        }
        return frames * 0.02f;
    }

    /// <summary>The first guest who comes to this state.</summary>
    protected Guest Await(GuestServiceState state)
    {
        Until(() => Floor.AllGuestsInMap.Exists(guest => guest.Status == state));
        return Floor.AllGuestsInMap.First(guest => guest.Status == state);
    }

    protected HotelBaseComponent Area(int id) => Floor.GetComponentByAreaID(id)!;

    protected RoomComponent Room(int number) => Floor.GetAllRooms()[number - 1];

    protected void Tap(params int[] areas) => Array.ForEach(areas, area => Floor.Tap(Area(area)));

    /// <summary>Taps these areas, and waits until the staff have done everything.</summary>
    protected void Do(params int[] areas)
    {
        Tap(areas);
        Until(() => Floor.Staff.TrueForAll(static employee => employee.WorkContainer is null or { IsIdle: true }));
    }

    /// <summary>The next guest in the line gets this room.</summary>
    protected Guest CheckIn(int room = 1)
    {
        var guest = Await(GuestServiceState.WaitCheckIn);
        Until(() => !guest.IsMoveing);
        Do(CheckInDesk);
        Tap(room);
        return guest;
    }

    /// <summary>The next guest who wants to leave pays at the desk.</summary>
    protected Guest CheckOut()
    {
        var guest = Await(GuestServiceState.WaitCheckOut);
        Do(Floor.Reception?.BaseAreaId ?? CheckOutDesk);
        return guest;
    }

    /// <summary>Points at what the staff have asked for, as the bus does in the running game.</summary>
    protected void PassOnNeeds()
    {
        foreach (var need in Game.Events.OfType<CommonEvent<int>>())
            if (need.type == EventEnum.HOTEL_NEEDITEM)
                Floor.OnNeedItem(need.Data);
            else if (need.type == EventEnum.HOTEL_NEEDAREA)
                Floor.OnNeedArea(need.Data);
    }

    protected int Count(HappeningKind kind) => Happened.Count(happening => happening.Kind == kind);

    protected sealed class TestHost(MapCfgSet tables, LevelTerms terms) : SimulatedHost(tables, terms)
    {
        public HashSet<int> Locked { get; } = [];

        /// <summary>The calls of the level, in order.</summary>
        public List<string> Calls { get; } = [];

        public List<BaseEvent> Events { get; } = [];

        public List<GameEventType> Reports { get; } = [];

        public Action<Action> Introduction { get; set; } = static shown => shown();

        public override int? LevelOf(int itemId) => Locked.Contains(itemId) ? null : UpgradeLevel;

        public override void Introduce(Action shown) => Introduction(shown);

        public override void Offer(HotelLevelCollection level) => Calls.Add("offer");

        public override void Settle(HotelLevelCollection level, LevelOutcome outcome) => Calls.Add($"{outcome}");

        public override void ShowResult(HotelLevelCollection level) => Calls.Add("result");

        public override void Raise(BaseEvent message) => Events.Add(message);

        public override void Report(GameEventType type, int? about = null, bool once = false) => Reports.Add(type);
    }
}
