/*
 * Makes the rows of a map's sheets from its layout and the catalogue, and hands finished sheets to
 * the output. Make fills a set in order: areas, one tool for each stem with its goods, then levels
 * and lesson guests. Upgrade rows for tools and goods come from one builder, and its callers
 * complete those rows in place. Display texts go into a dictionary shared between maps, where an
 * equal key takes the latest words. Writing is a separate call, so the set can still change before
 * it.
 */
using Game.Config.Hotel;
using Game.Hotel;
using Tools;
using static Game.Config.Hotel.ConfigConst;

namespace Hotel;

/// <summary>Turns a map's layout and the catalogue into its twelve sheets.</summary>
internal static class Tables
{
    /// <summary>
    /// Pay, Slots and the other lists that AddUpgrades indexes need an entry for levels 0 to 2; an
    /// absent list gives zeros. Price may be shorter.
    /// </summary>
    public const int UpgradeLevels = 3;

    // Open from the start.
    private const int FirstCardLevel = 20001;

    public static MapCfgSet Make(MapLayout map, Dictionary<int, Measure> measures, IDictionary<string, string> texts)
    {
        var set = new MapCfgSet(HotelConfigManager.Instance.MapConfigDic[map.Id]) { GuestGroupConfigs = Catalogue.Guests(map) };
        foreach (var facility in map.Facilities)
        {
            // A spring depends on its room; a store and the machine that it refills depend on each other.
            var partner = facility.Room
                ?? facility.Supplies
                ?? map.Facilities.Find(other => other.Supplies == facility.Name)?.Name;
            // If store A supplies machine B, A finds B by its own Supplies and B finds A by the
            // search, so each gets the other's area id. Without a partner DependOnArea is 0.
            var depended = partner is null ? null : map.Facility(partner);
            set.ResponseAreaConfigs.Add(
                new ResponseAreaConfig
                {
                    Id = AreaId(map, facility),
                    HungNode = facility.Name,
                    PathNode = facility.Waypoint,
                    ToolID = Catalogue.Kinds[facility.Stem].Id,
                    DependOnArea = depended is null ? 0 : AreaId(map, depended),
                }
            );
        }
        // Facilities that share a stem share one tool, so four rooms of two stems give two rows.
        // The first in the layout supplies the worker, icon and goods.
        var stems = map.Facilities.DistinctBy(facility => facility.Stem);
        // The order by tool id also settles ShowPriority, which AddLevels takes from the number of
        // tools added so far, this one included.
        foreach (var facility in stems.OrderBy(facility => Catalogue.Kinds[facility.Stem].Id))
            AddTool(set, facility, texts);
        Levels.Add(set, measures);
        // Rows and plans are paired by position, so the level rows must stand in the order of the
        // map's plans.
        foreach (var (row, plan) in set.HotelLevelConfigs.Zip(Levels.Plans[map.Id]))
            texts[HotelUtils.GetLevelTitleKey(row.LevelId)] = plan.Idea;
        // Whole division of a level's number by MapGrade gives its map, so guests of other maps'
        // lessons stay out.
        set.HotelTimelineConfigs.AddRange(
            Lessons.All.SelectMany(lesson => lesson.Guests).Where(guest => guest.LevelId / HotelConfigManager.MapGrade == map.Id)
        );
        return set;
    }

    public static void Write(Output output, MapCfgSet set)
    {
        (string Name, IEnumerable<object> Rows)[] sheets =
        [
            (C_HotelLevelTableName, set.HotelLevelConfigs),
            (C_HotelLoopLevelTableName, set.HotelLoopLevelConfigs),
            (C_HotelTimelineTableName, set.HotelTimelineConfigs),
            (C_DynamicDifficultyTableName, set.DynamicDifficultyConfigs),
            (C_HotelUpgradeTableName, set.HotelUpgradeConfigs),
            (C_HotelFormulaTableName, set.HotelFormulaConfigs),
            (C_ToolsAreaTableName, set.ToolsAreaConfigs),
            (C_ItemsTableName, set.ItemsConfigs),
            (C_ResponseAreaTableName, set.ResponseAreaConfigs),
            (C_GuestGroupTableName, set.GuestGroupConfigs),
            (C_KeepWinTableName, set.KeepWinConfigs),
            (C_SpecialGuestTableName, set.SpecialGuestConfigs),
        ];
        Write(output, set.ResourcePath!, sheets);
    }

    public static void WriteLessons(Output output, IDictionary<string, string> texts)
    {
        foreach (var (key, words) in Lessons.All.SelectMany(lesson => lesson.Texts))
            texts[key] = words;
        Write(
            output,
            HotelGGConfigManager.Instance.ResourcePath!,
            [("group", Lessons.All.Select(lesson => lesson.Group)), ("step", Lessons.All.SelectMany(lesson => lesson.Steps))]
        );
    }

    private static void Write(Output output, string path, (string Name, IEnumerable<object> Rows)[] sheets) =>
        output.Add($"{path}.json", Output.Sheets(sheets.Select(static sheet => (sheet.Name, sheet.Rows.Select(Output.Filled)))));

    // Rooms are 1 to 4 and slot machines 11 to 13. All else has its tool's id, because a hint at a service uses that as the
    // area's id.
    private static int AreaId(MapLayout map, MapFacility facility)
    {
        // Counts from 1 among facilities of the same kind, in layout order, so reordering rooms
        // changes their ids. The second slot machine gets 12. Facilities of other kinds need
        // different stems for different ids.
        var place = map.Facilities.FindAll(other => other.Kind == facility.Kind).IndexOf(facility) + 1;
        return facility.Kind switch
        {
            eHotelComponentType.Room => place,
            eHotelComponentType.Slot => 10 + place,
            _ => Catalogue.Kinds[facility.Stem].Id,
        };
    }

    private static void AddTool(MapCfgSet set, MapFacility facility, IDictionary<string, string> texts)
    {
        var kind = Catalogue.Kinds[facility.Stem];
        var byItself = kind is { Makes: > 0, Slots: not null };
        var icon = facility.Icon ?? facility.Icons.FirstOrDefault();
        // A machine has a place for each of its goods; the first ones come round again.
        List<int> sells =
            facility.Sells.Count == 0
                ? []
                : [.. facility.Products.Select((_, place) => Catalogue.Souvenir + place % facility.Sells.Count)];
        // Asked goes into just one of the two trigger fields: the vending one when the facility
        // sells something, otherwise the special one. With two goods and five places, VendingGoods
        // is Souvenir, Souvenir + 1, Souvenir, Souvenir + 1, Souvenir. A worker name that
        // EmployeeType lacks makes Enum.Parse throw.
        set.ToolsAreaConfigs.Add(
            new ToolsAreaConfig
            {
                Id = kind.Id,
                Image = kind.Id,
                Type = (int)facility.Kind,
                Worker = (int)Enum.Parse<EmployeeType>(facility.Worker, ignoreCase: true),
                Output = kind.Makes > 0 ? [kind.Makes] : [],
                RelateID = kind.Makes > 0 ? [kind.Id] : [],
                ItemNeed = [.. kind.Needs],
                AutoWork = byItself,
                ShowOutput = byItself,
                TimeCost = kind.Work is not null,
                ShowTimeCost = kind.Work is not null,
                ShowTimeLast = kind.Lasts is not null,
                ShowLove = kind.Love is not null,
                SpecialServiceType = (int)kind.Service,
                ServiceIcon = icon is null ? "" : Icon(icon),
                SpecialTriggerType = sells.Count == 0 ? (int)kind.Asked : 0,
                VendingGoods = sells,
                VendingTriggerType = sells.Count > 0 ? (int)kind.Asked : 0,
            }
        );

        AddLevels(set, facility.Stem, texts);
        if (facility.Makes is { } goods)
            AddGoods(set, kind.Makes, goods, kind, texts);
        if (sells.Count > 0)
            AddGoods(set, Catalogue.Crate, "crate", kind, texts);
        // These ids must match the ones in VendingGoods, which count from Souvenir in the same
        // order.
        foreach (var (place, souvenir) in facility.Sells.Index())
            AddGoods(set, Catalogue.Souvenir + place, souvenir, kind, texts);
    }

    private static void AddLevels(MapCfgSet set, string stem, IDictionary<string, string> texts)
    {
        var kind = Catalogue.Kinds[stem];
        var name = $"UI_facility_{stem}";
        var desc = $"UI_facility_{stem}_desc";
        texts[name] = kind.Name;
        texts[desc] = kind.Desc;
        var order = set.ToolsAreaConfigs.Count;
        foreach (var row in AddUpgrades(set, kind.Id, kind))
        {
            row.Name = name;
            row.Desc = desc;
            row.Image = $"hotel/map-{set.Map.MapId}/{stem}-{row.Level + 1}";
            row.Demonstration = row.Image;
            // The last level has no price: there is none after it.
            var price = kind.Price?.ElementAtOrDefault(row.Level) ?? 0;
            // Set on each level of a kind that has prices, even on the last, which has none
            // itself.
            if (kind.Price is not null)
                row.ShowPriority = order;
            if (price == 0)
                continue;
            // In whole tens.
            row.Coins = price * Catalogue.Dearness[set.Map.MapId] / 1000 * 10;
            // Coins is a multiple of ten, so nothing is lost here. A price of 250 with a Dearness
            // of 130 gives 32500 / 1000 = 32, thus 320 coins and a priority of 32.
            row.RecommendPriority = row.Coins / 10;
            row.DeliveryTime = row.Level * 300;
        }
    }

    private static void AddGoods(MapCfgSet set, int id, string icon, Kind maker, IDictionary<string, string> texts)
    {
        var name = $"UI_goods_{icon}";
        // The icon's name doubles as the English text: "beach-ball" becomes "Beach ball". It must
        // not be empty, as its first letter is read.
        texts[name] = char.ToUpperInvariant(icon[0]) + icon[1..].Replace('-', ' ');
        set.ItemsConfigs.Add(
            new ItemsConfig
            {
                Id = id,
                Name = name,
                ScaleInHand = 0.44f,
                OffsetLeft = [0, 0],
                OffsetRight = [0, 0],
            }
        );
        // A good takes its pay and cleaning time from its maker; what is left out here, such as
        // Work and Slots, becomes 0 in its rows.
        var kind = new Kind(id, "", "")
        {
            Pay = maker.Pay,
            Clean = maker.Clean,
            Love = [4, 6, 8],
        };
        foreach (var row in AddUpgrades(set, id, kind))
        {
            row.Name = name;
            row.Image = Icon(icon);
        }
    }

    private static List<HotelUpgradeConfig> AddUpgrades(MapCfgSet set, int id, Kind kind)
    {
        // Levels stay below 10, so ids do not collide: id 12 gives 120, 121 and 122. Tools and
        // goods share this sheet, so their own ids must differ. A full price of 12 becomes 12, 9
        // and 7 by whole division. The list is built at once, so callers change the same rows that
        // the set holds.
        List<HotelUpgradeConfig> rows =
        [
            .. Enumerable
                .Range(0, UpgradeLevels)
                .Select(level => new HotelUpgradeConfig
                {
                    Id = id * 10 + level,
                    ItemId = id,
                    Level = level,
                    UnlockLevelId = FirstCardLevel,
                    Cost = ByPatience(kind.Pay?[level]),
                    Cost1 = ByPatience(kind.CheckIn?[level]),
                    Cost2 = ByPatience(kind.CheckOut?[level]),
                    TimeCost = kind.Work?[level] ?? 0,
                    TimeClean = kind.Clean?[level] ?? 0,
                    TimeLast = kind.Lasts?[level] ?? 0,
                    Patience = kind.Patience?[level] ?? 0,
                    Slots = kind.Slots?[level] ?? 0,
                    ToolCount = kind.Machines?[level] ?? 0,
                    LoveBonus = kind.Love?[level] ?? 0,
                }),
        ];
        set.HotelUpgradeConfigs.AddRange(rows);
        return rows;
    }

    // A guest in yellow pays four fifths, one in red three.
    private static List<int> ByPatience(int? price) => price is { } full ? [full, full * 4 / 5, full * 3 / 5] : [0, 0, 0];

    /// <summary>
    /// The camera's picture lies outside the hotel's icon folder, so it needs its own case.
    /// </summary>
    private static string Icon(string name) => name == "camera" ? "icons/camera" : $"hotel/icons/{name}";
}
