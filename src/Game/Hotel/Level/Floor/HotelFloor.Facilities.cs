/*
 * Builds the map's facilities from its tables and answers questions about them.
 * InitHotelComponents runs once, from the floor's constructor: it fills HotelComponents, derives
 * the rooms, the desk and the car stop from that list, and only then lets the facilities set
 * themselves up. The lookups, the booster and the hints all search these lists afterwards, in the
 * order of the table rows. The booster and the check whether it has work share CanFinish, so they
 * agree on what counts.
 */
using Engine;
using static Game.Hotel.eHotelComponentType;

namespace Game.Hotel;

// The facilities: the class for each kind, and what concerns them all.
public sealed partial class HotelFloor
{
    /// <summary>
    /// The key is the type number in a tool's row. A type without an entry is logged and gets no
    /// facility, so a new class must be added here to appear on a map.
    /// </summary>
    private static readonly Dictionary<eHotelComponentType, Func<HotelFloor, HotelComponentData, HotelBaseComponent>> Kinds =
        new()
        {
            [Tool] = static (floor, data) => new HotelComponent(floor, data),
            [Room] = static (floor, data) => new RoomComponent(floor, data),
            [eHotelComponentType.Reception] = static (floor, data) => new HotelReceptionComponent(floor, data),
            [GuestService] = static (floor, data) => new HotelGuestComponent(floor, data),
            [RestZone] = static (floor, data) => new HotelRestZoneComponent(floor, data),
            [eHotelComponentType.Fountain] = static (floor, data) => new FountainComponent(floor, data),
            [eHotelComponentType.Stage] = static (floor, data) => new StageComponent(floor, data),
            [Slot] = static (floor, data) => new SlotComponent(floor, data),
            [eHotelComponentType.Musician] = static (floor, data) => new MusicianComponent(floor, data),
            [Lover] = static (floor, data) => new LoverComponent(floor, data),
            [HotSpring] = static (floor, data) => new HotSpringComponent(floor, data),
            [VendingMachine] = static (floor, data) => new VendingMachineComponent(floor, data),
            [SupplyMachine] = static (floor, data) => new SupplyMachineComponent(floor, data),
        };

    // The booster's own glitter is over by then.
    private const float StarsAfterBooster = 2.5f;

    /// <summary>
    /// Filled once from HotelComponents. A room added to that list later would be missing here, and
    /// so from booking, cleaning and the order speed-up.
    /// </summary>
    private readonly List<RoomComponent> rooms = [];

    public List<HotelBaseComponent> HotelComponents { get; } = [];

    /// <summary>The desk for both check-in and check-out, where there is only one.</summary>
    public HotelReceptionComponent? Reception { get; private set; }

    public HotelGuestComponent? CarStop { get; private set; }

    /// <summary>
    /// Searched again at each read, and null on a map without one.
    /// </summary>
    public FountainComponent? Fountain => Last<FountainComponent>();

    public MusicianComponent? MusicianPlatform => Last<MusicianComponent>();

    public LoverComponent? LoverTable => Last<LoverComponent>();

    /// <summary>
    /// The first match in table order, or null. Tap relies on the null to drop areas that have no
    /// facility.
    /// </summary>
    public HotelBaseComponent? GetComponentByAreaID(int areaID) =>
        HotelComponents.Find(facility => facility.BaseAreaId == areaID);

    public HotelBaseComponent? GetComponentByToolID(int toolID) => HotelComponents.Find(facility => facility.ID == toolID);

    public HotelBaseComponent? GetComponentByName(string hungNode) =>
        HotelComponents.Find(facility => facility.HungNode == hungNode);

    /// <summary>
    /// Several facilities may share a tool, and all of them are unlocked, while
    /// GetComponentByToolID gives only the first.
    /// </summary>
    public void Unlock(int toolId) =>
        HotelComponents.FindAll(facility => facility.ID == toolId).ForEach(static facility => facility.Unlock());

    public IReadOnlyList<RoomComponent> GetAllRooms() => rooms;

    public bool HasFreeOrDirtyRoom() => rooms.Exists(static room => room.CanBeBooked || room.Status == eRoomStatus.Dirty);

    public bool HasCanFinishWork() => HotelComponents.Exists(CanFinish);

    /// <summary>For lessons. Rooms that are locked or have a guest stay as they are.</summary>
    public void AllRoomDirty()
    {
        foreach (var room in rooms.Where(static room => room.CanBeBooked))
            room.SetStatus(eRoomStatus.Dirty);
    }

    /// <summary>The booster: workstations fill up and dirty rooms are clean.</summary>
    public void FinishALL()
    {
        // FindAll makes its own list first, so finishing one facility cannot change which others
        // are visited.
        foreach (var facility in HotelComponents.FindAll(CanFinish))
        {
            Tell(new(HappeningKind.Finished, Where: facility));
            if (facility is HotelComponent { ShowOutput: true } station)
                station.FillAllButOne();
            // A dirty room where no work is going on takes the second branch. The cast gives null
            // for anything that is not a room, and then nothing happens.
            if (facility.IsWorking)
                facility.FinishNow();
            else
                (facility as RoomComponent)?.CleanOver(StarsAfterBooster);
        }
    }

    /// <summary>True when the player has nothing to do but wait, so that orders may come sooner.</summary>
    public bool IsHaveNothingToDo()
    {
        // Each check below can only rule the speed-up out, so a level whose terms do not allow it
        // ends here.
        if (!LevelCollection.Terms.IsLevelOrderAccelerate)
            return false;
        if (AllGuestsInMap.Exists(static guest => guest.KeepsWaiterBusy))
            return false;
        if (HotelComponents.Exists(static facility => facility.IsNoGuestNeedItemNow))
            return false;
        if (!rooms.Exists(static room => room.Status == eRoomStatus.Dirty))
            return true;
        // Dirty rooms can wait when all guests still to come find a free one.
        var guests = LevelCollection.CheckInQueueCount + LevelCollection.RemainGuestCount;
        // With one guest in line and two still to come, three bookable rooms are enough; with
        // three to come, they are not.
        return rooms.Count(static room => room.CanBeBooked) >= guests;
    }

    /// <summary>Points at all that make or refill these goods.</summary>
    public void OnNeedItem(int itemId)
    {
        foreach (var facility in HotelComponents)
        {
            var refills = facility is SupplyMachineComponent store && store.Supplies(itemId);
            if (refills || facility.Makes(itemId))
                facility.PlayHint();
        }
    }

    /// <summary>Points at the facility of a service, which the tables name by its area or by its tool.</summary>
    public void OnNeedArea(int areaId) => (GetComponentByAreaID(areaId) ?? GetComponentByToolID(areaId))?.PlayHint();

    /// <summary>Starts the facilities that work by themselves.</summary>
    internal void RealStart()
    {
        // No worker is passed, so this start does not depend on staff having come to the facility.
        foreach (var facility in HotelComponents)
            facility.GoOn(worker: null);
    }

    /// <summary>
    /// A room counts when it is dirty, whether or not anyone works there.
    /// </summary>
    private static bool CanFinish(HotelBaseComponent facility) =>
        facility is HotelComponent { IsWorking: true } or RoomComponent { Status: eRoomStatus.Dirty };

    /// <summary>
    /// When a map has several of a kind, the one latest in the table wins.
    /// </summary>
    private T? Last<T>()
        where T : HotelBaseComponent => (T?)HotelComponents.FindLast(static facility => facility is T);

    private void InitHotelComponents()
    {
        foreach (var area in Tables.ResponseAreaConfigs)
        {
            // A row that fails a check is logged and left out, and the rest of the map still
            // loads. The cast to the enum accepts any number, so an unknown type simply misses the
            // dictionary instead of throwing.
            if (Tables.GetToolsAreaConfigById(area.ToolID) is not { } tool || Goods.Row(area.ToolID, 0) is not { } row)
                Log.Error($"{area.HungNode} of map {Tables.Map.MapId} lacks the rows of tool {area.ToolID}.");
            else if (Layout.Facility(area.HungNode) is null)
                Log.Error($"Map {Tables.Map.MapId} has no place for {area.HungNode}.");
            else if (Kinds.TryGetValue((eHotelComponentType)tool.Type, out var make))
                HotelComponents.Add(make(this, new HotelComponentData(this, area, tool, row)));
            else
                Log.Info($"{area.HungNode} of map {Tables.Map.MapId} is of the unknown kind {tool.Type}.");
        }
        // Filled only after the loop, so a facility's constructor still finds no rooms, no desk
        // and no car stop.
        rooms.AddRange(HotelComponents.OfType<RoomComponent>());
        Reception = GetComponentByName(HotelReceptionComponent.Both) as HotelReceptionComponent;
        CarStop = HotelComponents
            .OfType<HotelGuestComponent>()
            .LastOrDefault(static service => service.ServiceType == SpecialServiceType.Parking);
        // Here a facility can look up any other, since the lists are complete.
        foreach (var facility in HotelComponents)
            facility.OnMapComponentsInited();
        // A second loop, so that every facility has been set up before the first one is reset.
        foreach (var facility in HotelComponents)
            facility.Reset();
    }
}
