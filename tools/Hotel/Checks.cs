/*
 * Checks a finished map and its tables against each other and gives back one sentence for each
 * mistake, or nothing when all is well. Run gathers the results of the private checks, each of
 * which looks at one concern: paths, key points, distances, pictures and the orders of seated
 * guests. The tables must be filled first, since Seats and the check of goals read what Levels.Add
 * writes.
 */
using System.Numerics;
using Game.Config.Hotel;
using Game.Hotel;
using static Game.Hotel.eScenePointType;

namespace Hotel;

/// <summary>Finds mistakes in the tables that would stop a guest or leave a picture missing.</summary>
internal static class Checks
{
    /// <summary>
    /// The collection is built in full before it is returned, so each check has run, and read the
    /// disk where it needs to, by the time the caller sees the first sentence.
    /// </summary>
    public static IEnumerable<string> Run(MapLayout map, MapCfgSet set, string resources) =>
        [
            .. Ways(map),
            .. KeyPoints(map),
            .. Numbers(map),
            .. Pictures(map, set, resources),
            .. MapFaults.Of(set),
            .. Seats(set),
            .. set
                .HotelLevelConfigs.Where(level => level.ObjectiveValue < 1)
                .Select(level => $"level {level.LevelId} needs a goal: run Hotel balance"),
        ];

    // A guest with a seat stays until the end. Without further orders she would sit there like a statue.
    private static IEnumerable<string> Seats(MapCfgSet set) =>
        from guest in set.SpecialGuestConfigs
        join level in set.HotelLevelConfigs on guest.LevelId equals level.LevelId
        where guest.OrderInterval[0] * guest.OrderCount < level.TimeOut
        select $"level {guest.LevelId} has a seated guest who runs out of orders";

    /// <summary>
    /// The last test is meaningful only if the ids exist and are unique, so those are looked at
    /// first.
    /// </summary>
    private static IEnumerable<string> Ways(MapLayout map)
    {
        var ids = map.Waypoints.Select(point => point.Id).ToHashSet();
        if (ids.Count < map.Waypoints.Count)
            yield return "two waypoints have one id";
        // Gathers the ids by which other things refer to a waypoint. A GuestWaypoint of 0 means
        // that there is none, and is left out.
        int[] named =
        [
            .. map.Waypoints.SelectMany(point => point.Links),
            .. map.KeyPoints.Values,
            .. map.Facilities.Select(facility => facility.Waypoint),
            .. map.Facilities.Select(facility => facility.GuestWaypoint).Where(id => id != 0),
        ];
        // Except also drops repeats, so an id that is missing in five places is reported once.
        foreach (var id in named.Except(ids))
            yield return $"there is no waypoint {id}";
        // Links may lead one way only, hence both directions. If each point can reach the first
        // and be reached from it, any two are joined through it, without trying all pairs. An
        // empty map gives 0 here and skips the loop.
        var first = ids.Order().FirstOrDefault();
        foreach (var id in ids)
            if (map.PointPath.GetPath(first, id) is null || map.PointPath.GetPath(id, first) is null)
                yield return $"waypoint {id} is cut off";
    }

    private static IEnumerable<string> KeyPoints(MapLayout map)
    {
        eScenePointType[] needed =
        [
            SpawnWaiter,
            SpawnReceptionist,
            GuestEnter,
            GuestExit,
            .. map.Facilities.SelectMany(facility => NeededBy(facility.Stem)),
            .. map.Vehicles.SelectMany(vehicle => NeededBy(vehicle.Kind)),
        ];
        // Tells only whether a key point is set; whether its waypoint exists is tested in Ways.
        // Two cars ask for the same points, but each is reported once.
        return needed.Except(map.KeyPoints.Keys).Select(point => $"the key point {point} is missing");
    }

    /// <summary>
    /// Takes both facility stems and vehicle kinds, so "taxi-stand" and "Taxi" are different cases.
    /// What is not listed, such as a bar, needs no key point.
    /// </summary>
    private static eScenePointType[] NeededBy(string thing) =>
        thing switch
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

    /// <summary>
    /// A facility without a bubble is skipped. A bubble 40 across and 40 up from the step is about
    /// 57 away and is reported; at 60 or more it passes.
    /// </summary>
    private static IEnumerable<string> Numbers(MapLayout map) =>
        from facility in map.Facilities
        where facility.Bubble is { } bubble && Vector2.Distance(bubble, facility.Step) < 60
        select $"the errand's number at {facility.Name} hides behind the guest's order";

    private static IEnumerable<string> Pictures(MapLayout map, MapCfgSet set, string resources)
    {
        // A facility with two parts and three levels needs six pictures, and one more for its
        // locked state.
        var levels = Enumerable.Range(1, Tables.UpgradeLevels);
        string?[] own =
        [
            .. map.Scenery.Select(scenery => scenery.File),
            .. map.Facilities.Select(facility => $"{facility.Stem}-locked"),
            .. map.Facilities.SelectMany(facility =>
                facility.Parts.SelectMany(part => levels.Select(level => $"{facility.Stem}-{level}-{part.Part}"))
            ),
            .. map.Vehicles.SelectMany(vehicle => new[] { vehicle.Back, vehicle.Front, vehicle.Door, vehicle.Wheel }),
        ];
        // OfType drops the names that are null, for vehicles without such a part. Upgrade images
        // and service icons already carry their folder, so only the map's own pictures get one
        // here.
        string[] all =
        [
            .. own.OfType<string>().Select(name => $"hotel/map-{map.Id}/{name}"),
            .. set.HotelUpgradeConfigs.Select(row => row.Image),
            .. set.ToolsAreaConfigs.Select(row => row.ServiceIcon).Where(icon => icon != ""),
            .. set.GuestGroupConfigs.SelectMany(group => group.AvatarGroup).Select(skin => $"hotel-people/{skin}/torso"),
        ];
        return all.Distinct()
            .Where(name => !File.Exists(Path.Combine(resources, "sprites", $"{name}.svg")))
            .Select(name => $"there is no picture {name}");
    }
}
