/*
 * Looks for contradictions within a map's tables and words each as a line of text. Check goes
 * through the maps of the world's table, has the rewards checked and passes on what Of finds. Of
 * joins three sources: Rows for the set as a whole, Visit for each special guest, and Lists and
 * Wishes for each designed level. The last three return pairs of a condition and a fault, and
 * Broken keeps those whose condition fails. Nothing is changed in the tables, and one fault does
 * not stop the search for others.
 */
using Game.Config;
using Game.Config.Hotel;
using static Game.Config.Hotel.ConfigConst;
using Kind = Game.Hotel.eHotelComponentType;

namespace Game.Hotel;

/// <summary>Checks a map's tables. In play, guests skip what the hotel lacks, so mistakes would not be noticed.</summary>
public static class MapFaults
{
    /// <summary>
    /// The special guests of one level that may share a lovers' destination; any other destination
    /// takes one.
    /// </summary>
    private const int LoverSeats = 2;

    /// <summary>
    /// The result is filled before it is returned, so an exception from a rule comes out of this
    /// call and not later, when the faults are read.
    /// </summary>
    public static IEnumerable<string> Of(MapCfgSet set) =>
        [
            .. Rows(set),
            .. set.SpecialGuestConfigs.SelectMany(guest =>
                Broken($"a special guest of level {guest.LevelId}", Visit(guest, set))
            ),
            .. set.HotelLevelConfigs.SelectMany(level =>
                Broken($"level {level.LevelId}", [.. Lists(level), .. Wishes(level, set)])
            ),
        ];

    internal static void Check(ConfigCheck check)
    {
        // A map for which Load gives null is dropped by OfType and reported nowhere here.
        foreach (var set in HotelConfigManager.Instance.HotelWorldMapConfigs.Select(MapCfgSet.Load).OfType<MapCfgSet>())
        {
            check.Each(
                set,
                C_HotelLevelTableName,
                set.HotelLevelConfigs,
                static row => row.LevelId,
                row => check.Price(row.Reward)
            );
            // Of reads the designed levels only, so for the repeated ones this look at their three
            // rewards is the whole check.
            check.Each(set, C_HotelLoopLevelTableName, set.HotelLoopLevelConfigs, row =>
                Array.ForEach([row.Reward1, row.Reward2, row.Reward3], check.Price)
            );
            check.At($"{set.ResourcePath}:");
            foreach (var fault in Of(set))
                check.Fault(fault);
        }
    }

    /// <summary>
    /// The fault is the rest of a sentence that begins with who: "level 12" and "needs a time" give
    /// "level 12 needs a time". Word new faults to fit, and let the condition say what must hold,
    /// not what is wrong.
    /// </summary>
    private static IEnumerable<string> Broken(string who, IEnumerable<(bool Holds, string Fault)> rules) =>
        rules.Where(static rule => !rule.Holds).Select(rule => $"{who} {rule.Fault}");

    /// <summary>
    /// Unlike the rules below, these faults are whole sentences, since each names its own subject.
    /// </summary>
    private static IEnumerable<string> Rows(MapCfgSet set)
    {
        if (set.HotelLevelConfigs.Count != set.Map.LevelCount)
            yield return $"the world's table expects {set.Map.LevelCount} levels";
        // What facilities make, need and sell from machines, in one list. Goods named in several
        // places are reported once, thanks to Distinct below.
        int[] goods =
        [
            .. set.ToolsAreaConfigs.SelectMany(static tool => tool.Output.Concat(tool.ItemNeed).Concat(tool.VendingGoods)),
        ];
        // 0 stands for no goods and is passed over.
        foreach (var id in goods.Distinct().Where(id => id != 0 && set.GetItemConfigByID(id) is null))
            yield return $"a facility names the goods {id}, which do not exist";
        foreach (var group in set.GuestGroupConfigs)
            if (group.Patience.Count != Guest.MaxPatience || group.MoveSpeed <= 0)
                yield return $"guest group {group.Id} needs a speed and three phases of patience";
        foreach (var guest in set.HotelTimelineConfigs.Where(guest => !Fits(guest, set)))
            yield return $"guest {guest.Id} of the lesson in level {guest.LevelId} names what the map lacks, or has no time for an order";
        // The bar only moves on with a gift that is taken.
        foreach (var chapter in set.HotelLevelConfigs.GroupBy(static level => level.Chapter))
            if (chapter.All(static level => level.Reward == ""))
                yield return $"chapter {chapter.Key} has no gift";
    }

    /// <summary>
    /// Needs the level's row alone: lists that are read side by side must be equally long, and the
    /// numbers must make sense together. Batches of 4 and 3 cover orders of 2, 3 and 2, as 7 is
    /// enough for 7; one more order would be a fault. A stay of [5, 9] holds, while [1, 9] and [9,
    /// 5] do not.
    /// </summary>
    private static (bool Holds, string Fault)[] Lists(HotelLevelConfig level) =>
        [
            (
                level.RoomType.Count == level.RoomTypeWeight.Count
                    && level.RoomServiceItems.Count == level.RoomServiceWeight.Count
                    && level.SpecialServiceArea.Count == level.SpecialServiceWeight.Count
                    && level.GuestTypeGroup.Count == level.GuestTypeGroupWeight.Count,
                "has a list that does not pair up with its weights"
            ),
            (
                level.GuestTimeline.Count == level.GuestCount && level.RoomOrderCount.Count == level.GuestCount,
                "needs an arrival and a number of orders for each guest"
            ),
            (
                level.GeneratorCount.Count == level.GeneratorCondition.Count
                    && level.GeneratorCount.Count == level.GeneratorTimeLimit.Count,
                "has batches that do not pair up"
            ),
            (level.GeneratorCount.Sum() >= level.RoomOrderCount.Sum(), "has more orders than its batches hand out"),
            (
                level.LoveProcessValue.Count == level.LoveProcessReward.Count,
                "has steps of love that do not pair up with their rewards"
            ),
            (level.RoomStayTime is [var least, var most] && least > 1 && least <= most, "needs a shortest and a longest stay"),
            (level.TimeOut > 0, "needs a time"),
            (
                HotelLevelCollection.ConvertToCondition(level.ObjectiveType) != eConditionType.None
                    && level.FailType.TrueForAll(static kind =>
                        HotelLevelCollection.ConvertToFaildCondition(kind) != eFaildConditionType.None
                    ),
                "has a goal of an unknown kind"
            ),
        ];

    /// <summary>
    /// Compares what a level asks for with what its map offers. The array is built in full, so each
    /// condition is evaluated even when an earlier one has failed, and must cope with missing
    /// facilities and groups by itself. Wishes that are switched off, by a 0 or an empty list, hold
    /// without a look at the map.
    /// </summary>
    private static (bool Holds, string Fault)[] Wishes(HotelLevelConfig level, MapCfgSet set)
    {
        var tools = set.ToolsAreaConfigs;
        // An unknown id leaves a null in this list. One rule reports it, and the others use
        // patterns that a null does not match, so they do not throw.
        var groups = level.GuestTypeGroup.ConvertAll(set.GetGuestGroupConfigById);
        return
        [
            (
                level.RoomType.Count > 0 && level.RoomType.TrueForAll(id => KindOf(set, id) == Kind.Room),
                "asks for a room that the map lacks"
            ),
            (level.RoomServiceItems.TrueForAll(id => IsMade(set, id)), "orders goods that nothing makes"),
            (groups.Count > 0 && !groups.Contains(null), "names an unknown guest group"),
            (
                level.SpecialServiceArea.TrueForAll(id =>
                    KindOf(set, id) is Kind.GuestService or Kind.Stage && set.GetToolsAreaConfigById(id)!.SpecialTriggerType != 0
                ),
                "asks for a service that the map lacks"
            ),
            (
                level.VendingRatio == 0
                    || set.GetToolsAreaConfigById(level.VendingTools) is { VendingTriggerType: not 0 } && Has(Kind.SupplyMachine),
                "has souvenirs without a machine and its store"
            ),
            (level.SlotCount.Sum() == 0 || Has(Kind.Slot), "has gamblers without slot machines"),
            (
                level.GuestDriveLimit == 0
                    || level.GuestDriveInterval.Count == 2
                        && groups.TrueForAll(static group => group is { Viechles.Count: > 0 })
                        && tools.Exists(static tool =>
                            tool is { SpecialServiceType: (int)SpecialServiceType.Parking, Worker: (int)EmployeeType.WAITER }
                        ),
                "has cars without times, looks or a waiter to park them"
            ),
            (
                !groups.Exists(static group => group is { HotDuration: > 0 }) || Has(Kind.Fountain),
                "has hot guests without a fountain"
            ),
            (
                level.LoveProcessValue.Count == 0
                    || set.SpecialGuestConfigs.Exists(guest => guest.LevelId == level.LevelId && IsLover(guest)),
                "has a love meter without lovers"
            ),
        ];

        bool Has(Kind kind) => tools.Exists(tool => tool.Type == (int)kind);
    }

    /// <summary>
    /// Checks one special guest against its map and the other special guests of its level. The
    /// order of rows in the table matters here, because of the weights.
    /// </summary>
    private static (bool Holds, string Fault)[] Visit(SpecialGuestConfig guest, MapCfgSet set)
    {
        var isLover = IsLover(guest);
        // Counts the guest itself too, so a guest alone at its destination gives 1.
        var guestsThere = set.SpecialGuestConfigs.Count(other =>
            other.LevelId == guest.LevelId && other.Destination == guest.Destination
        );
        // A guest's weights are also for the orders of the level's special guests before it.
        var ordersSoFar = set
            .SpecialGuestConfigs.Take(set.SpecialGuestConfigs.IndexOf(guest) + 1)
            .Where(other => other.LevelId == guest.LevelId)
            .Sum(static other => other.OrderItems.Count + other.OrderService.Count);
        // For the weights: if a level's first special guest has two items and one service, and its
        // second has one item, the first needs 3 weights and the second 4. Moving or adding a row
        // therefore changes what the later guests of that level need.
        return
        [
            (
                KindAt(set, guest.Destination) == (isLover ? Kind.Lover : Kind.RestZone)
                    && guestsThere <= (isLover ? LoverSeats : 1),
                "has no seat"
            ),
            (set.GetGuestGroupConfigById(guest.GuestGroup) is not null, "is of an unknown group"),
            (guest.OrderItems.TrueForAll(id => IsMade(set, id)), "orders goods that nothing makes"),
            (
                guest.OrderService.TrueForAll(id => isLover && IsForLovers(set, id)),
                "asks for a service that is not for such guests"
            ),
            (guest.ItemsWeight.Count == ordersSoFar, "has orders that do not pair up with their weights"),
            (guest is { WaitTime.Count: 2, OrderInterval.Count: 2 }, "needs a shortest and a longest time for its two waits"),
        ];
    }

    /// <summary>
    /// A BornType of 0 names no place and is accepted; any other must be an area that belongs to a
    /// room. Each ordered item needs an interval of its own.
    /// </summary>
    private static bool Fits(HotelTimelineConfig guest, MapCfgSet set) =>
        set.GetGuestGroupConfigById(guest.GroupId) is not null
        && KindOf(set, guest.RoomType) == Kind.Room
        && (guest.BornType == 0 || KindAt(set, guest.BornType) == Kind.Room)
        && guest.RoomService.TrueForAll(id => IsMade(set, id))
        && guest.RoomService.Count == guest.RoomServiceInterval.Count;

    private static bool IsLover(SpecialGuestConfig guest) => guest.GuestType == HotelFloor.LoverGuestType;

    /// <summary>
    /// An unknown facility gives null, which matches neither service.
    /// </summary>
    private static bool IsForLovers(MapCfgSet set, int toolId) =>
        (SpecialServiceType?)set.GetToolsAreaConfigById(toolId)?.SpecialServiceType
            is SpecialServiceType.Photograph
                or SpecialServiceType.MusicalShow;

    /// <summary>
    /// Only the output counts: goods that a facility merely needs or sells are not made by it.
    /// </summary>
    private static bool IsMade(MapCfgSet set, int goods) => set.ToolsAreaConfigs.Exists(tool => tool.Output.Contains(goods));

    /// <summary>
    /// Null for an unknown id. Since null equals no kind, the rules that compare kinds fail for it
    /// without a check of their own.
    /// </summary>
    private static Kind? KindOf(MapCfgSet set, int toolId) => (Kind?)set.GetToolsAreaConfigById(toolId)?.Type;

    /// <summary>
    /// Goes from the area to its facility and on to the kind. A missing area is looked up as
    /// facility 0.
    /// </summary>
    private static Kind? KindAt(MapCfgSet set, int areaId) => KindOf(set, set.GetResponseAreaConfigById(areaId)?.ToolID ?? 0);
}
