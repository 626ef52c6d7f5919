using Game.Config.Hotel;
using Game.Hotel;
using static Game.Hotel.eScenePointType;

namespace Hotel;

/// <summary>What would leave a guest standing or a picture missing, found before anybody plays.</summary>
static class Checks
{
    public static IEnumerable<string> Run(MapLayout map, MapCfgSet set, string resources) =>
        [.. Ways(map), .. KeyPoints(map), .. Pictures(map, set, resources), .. Rows(set), .. set.HotelLevelConfigs.SelectMany(level => Level(level, set))];

    static IEnumerable<string> Ways(MapLayout map)
    {
        var ids = map.Waypoints.Select(point => point.Id).ToHashSet();
        if (ids.Count < map.Waypoints.Count) yield return "two waypoints have one id";
        int[] named = [.. map.Waypoints.SelectMany(point => point.Links), .. map.KeyPoints.Values, .. map.Facilities.Select(facility => facility.Waypoint),
            .. map.Facilities.Select(facility => facility.GuestWaypoint).Where(id => id != 0)];
        foreach (var id in named.Except(ids))
            yield return $"there is no waypoint {id}";
        foreach (var id in ids.Where(id => map.PointPath.GetPath(ids.Min(), id) is null || map.PointPath.GetPath(id, ids.Min()) is null))
            yield return $"waypoint {id} is cut off";
    }

    static IEnumerable<string> KeyPoints(MapLayout map)
    {
        eScenePointType[] needed = [SpawnWaiter, SpawnReceptionist, GuestEnter, GuestExit,
            .. map.Facilities.SelectMany(facility => NeededBy(facility.Stem)), .. map.Vehicles.SelectMany(vehicle => NeededBy(vehicle.Kind))];
        return needed.Except(map.KeyPoints.Keys).Select(point => $"the key point {point} is missing");
    }

    static eScenePointType[] NeededBy(string thing) => thing switch
    {
        "check-in" => [CheckIn, CheckInQueue1, CheckInQueueTarget],
        "check-out" => [CheckOut, CheckOutQueue1, CheckOutQueueTarget],
        "reception" => [ReceptionCheck, ReceptionQueue1, ReceptionQueueTarget],
        "rest-zone" => [RestZone],
        "taxi-stand" or "photo" => [SpecialServiceQueue1, SpecialServiceQueueTarget],
        "vending-machine" => [SouvenirQueue1, SouvenirQueueTarget],
        "stage" => [StageQueue1, StageQueueTarget],
        "slot-machine" => [SlotQueue1, SlotQueueTarget],
        "fountain" => [FountainQueue1],
        "lovers-table" => [LoverPoint1, LoverPoint2],
        "musician-stage" => [MusicianPlayPoint],
        "Taxi" => [GuestWaitTaxi, GuestWaitTaxiQueueTarget, TaxiEnter, TaxiMidPoint, TaxiExit],
        "CableCar" => [CableEnter, CableStop, CableExit],
        "Car" => [CarEnter, CarStop, CarInside, CarOutside, CarExit, BackDoorIn, BackDoorOut],
        "Elevator" => [ElvatorUpPoint, ElvatorDownPoint, ElvatorInside1],
        _ => [],
    };

    static IEnumerable<string> Pictures(MapLayout map, MapCfgSet set, string resources)
    {
        var levels = Enumerable.Range(1, Tables.UpgradeLevels);
        string?[] own =
        [
            .. map.Scenery.Select(scenery => scenery.File),
            .. map.Facilities.Select(facility => $"{facility.Stem}-locked"),
            .. map.Facilities.SelectMany(facility => facility.Parts.SelectMany(part => levels.Select(level => $"{facility.Stem}-{level}-{part.Part}"))),
            .. map.Vehicles.SelectMany(vehicle => new[] { vehicle.Back, vehicle.Front, vehicle.Door, vehicle.Wheel }),
        ];
        string[] all =
        [
            .. own.OfType<string>().Select(name => $"hotel/map-{map.Id}/{name}"),
            .. set.HotelUpgradeConfigs.Select(row => row.Image),
            .. set.ToolsAreaConfigs.Select(row => row.ServiceIcon).Where(icon => icon != ""),
            .. set.GuestGroupConfigs.SelectMany(group => group.AvatarGroup).Select(skin => $"hotel-people/{skin}/torso"),
        ];
        return all.Distinct().Where(name => !File.Exists(Path.Combine(resources, "sprites", $"{name}.svg"))).Select(name => $"there is no picture {name}");
    }

    static IEnumerable<string> Rows(MapCfgSet set)
    {
        if (set.HotelLevelConfigs.Count != set.Map.LevelCount) yield return $"the world's table expects {set.Map.LevelCount} levels";
        int[] goods = [.. set.ToolsAreaConfigs.SelectMany(tool => tool.Output.Concat(tool.ItemNeed).Concat(tool.VendingGoods))];
        foreach (var id in goods.Distinct().Where(id => set.GetItemConfigByID(id) is null))
            yield return $"a facility names the goods {id}, which do not exist";
        foreach (var group in set.GuestGroupConfigs.Where(group => group.Patience.Count != 3 || group.MoveSpeed <= 0))
            yield return $"guest group {group.Id} needs a speed and three phases of patience";
        foreach (var guest in set.SpecialGuestConfigs)
        {
            var fits = set.GetResponseAreaConfigById(guest.Destination) is not null && set.GetGuestGroupConfigById(guest.GuestGroup) is not null
                && guest.OrderItems.TrueForAll(id => IsMade(set, id)) && guest.OrderService.TrueForAll(id => set.GetToolsAreaConfigById(id) is not null)
                && guest.ItemsWeight.Count == guest.OrderItems.Count + guest.OrderService.Count && guest is { WaitTime.Count: 2, OrderInterval.Count: 2 };
            if (!fits) yield return $"a special guest of level {guest.LevelId} names what the map lacks, or has a list of the wrong length";
        }
    }

    static IEnumerable<string> Level(HotelLevelConfig level, MapCfgSet set)
    {
        (bool Holds, string Fault)[] rules =
        [
            (level.RoomType.Count > 0 && level.RoomType.TrueForAll(id => set.GetToolsAreaConfigById(id)?.Type == (int)eHotelComponentType.Room), "asks for a room that the map lacks"),
            (level.RoomServiceItems.TrueForAll(id => IsMade(set, id)), "orders goods that nothing makes"),
            (level.SpecialServiceArea.Append(level.VendingTools).All(id => id == 0 || set.GetToolsAreaConfigById(id) is not null), "asks for a service that the map lacks"),
            (level.GuestTypeGroup.Count > 0 && level.GuestTypeGroup.TrueForAll(id => set.GetGuestGroupConfigById(id) is not null), "names an unknown guest group"),
            (level.RoomType.Count == level.RoomTypeWeight.Count && level.RoomServiceItems.Count == level.RoomServiceWeight.Count
                && level.SpecialServiceArea.Count == level.SpecialServiceWeight.Count && level.GuestTypeGroup.Count == level.GuestTypeGroupWeight.Count,
                "has a list that does not pair up with its weights"),
            (level.GuestTimeline.Count == level.GuestCount && level.RoomOrderCount.Count == level.GuestCount, "needs an arrival and a number of orders for each guest"),
            (level.GeneratorCount.Count == level.GeneratorCondition.Count && level.GeneratorCount.Count == level.GeneratorTimeLimit.Count, "has batches that do not pair up"),
            (level.LoveProcessValue.Count == level.LoveProcessReward.Count, "has steps of love that do not pair up with their rewards"),
            (level.RoomStayTime is [> 1 and var least, var most] && least <= most, "needs a shortest and a longest stay"),
            (level is { ObjectiveValue: > 0, TimeOut: > 0 }, "needs a goal and a time: run Hotel balance"),
        ];
        return rules.Where(rule => !rule.Holds).Select(rule => $"level {level.LevelId} {rule.Fault}");
    }

    static bool IsMade(MapCfgSet set, int goods) => set.ToolsAreaConfigs.Exists(tool => tool.Output.Contains(goods));
}
