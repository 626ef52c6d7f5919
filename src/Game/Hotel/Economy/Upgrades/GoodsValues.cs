using Engine;
using Game.Config.Hotel;

namespace Game.Hotel;

/// <summary>
/// The prices of goods and services at given upgrade levels. It does not read the save, so a simulation can use any levels.
/// </summary>
public sealed partial class GoodsValues
{
    private static readonly List<int> NoPrice = [0, 0, 0];

    private readonly Dictionary<(int Item, int Level), HotelUpgradeConfig> rows = [];
    private readonly Dictionary<(int Item, string Levels), string> combineImages = [];
    private readonly Dictionary<int, int> upgradeOfGoods = [];
    private readonly IReadOnlyList<ToolsAreaConfig> areas;
    private readonly Func<int, int> levelOf;

    /// <summary><paramref name="levelOf"/> answers the level of an upgrade item, 0 for a locked one.</summary>
    public GoodsValues(IEnumerable<HotelUpgradeConfig> upgrades, IReadOnlyList<ToolsAreaConfig> areas, Func<int, int> levelOf)
    {
        this.areas = areas;
        this.levelOf = levelOf;
        foreach (var row in upgrades)
        {
            rows.TryAdd((row.ItemId, row.Level), row);
            if (!row.IsCombine)
                continue;
            // "2#soup": the picture with an ingredient of level 2.
            foreach (var entry in row.CombineImage)
                if (entry.Split('#') is [var level, var image])
                    combineImages[(row.ItemId, $"{row.Level}_{level}")] = image;
        }
        foreach (var area in areas)
        {
            if (area.Output.Count != area.RelateID.Count)
                continue;
            foreach (var (goods, upgrade) in area.Output.Zip(area.RelateID))
                if (goods > 0)
                    upgradeOfGoods.TryAdd(goods, upgrade);
        }
    }

    public HotelUpgradeConfig? Row(int itemId, int level) => rows.GetValueOrDefault((itemId, level));

    /// <summary>The level of the facility that makes the goods; 0 when none does.</summary>
    public int GetItemLevelByID(int itemID) => upgradeOfGoods.TryGetValue(itemID, out var upgrade) ? levelOf(upgrade) : 0;

    /// <summary>A guest's payment in each phase of her patience: the price of the goods and of their ingredients.</summary>
    public IReadOnlyList<int> GetItemPrice(int itemID)
    {
        if (Current(itemID) is not { } row)
            return Unpriced(itemID);
        List<int> price = [.. row.Cost];
        foreach (var area in areas)
        {
            var need = IngredientOf(itemID, area);
            if (need == 0)
                continue;
            if (Current(need) is not { } ingredient)
                return Unpriced(need);
            for (var phase = 0; phase < price.Count; phase++)
                price[phase] += ingredient.Cost.ElementAtOrDefault(phase);
        }
        return price;
    }

    /// <summary>
    /// The picture of goods that show the level of their ingredient too; empty when there is none. The price adds what each
    /// facility needs for these goods; the picture shows the first thing that the last of them needs.
    /// </summary>
    public string GetCombineImage(int id)
    {
        if (areas.LastOrDefault(area => area.ItemNeed.Count > 0 && area.Output.Contains(id)) is { } maker)
            return combineImages.GetValueOrDefault((id, $"{GetItemLevelByID(id)}_{GetItemLevelByID(maker.ItemNeed[0])}"), "");
        Log.Error($"No facility combines the goods {id}");
        return "";
    }

    public void DEBUG_printCombineImage()
    {
        foreach (var ((item, levels), image) in combineImages)
            Log.Info($"{item} {levels}: {image}");
    }

    private HotelUpgradeConfig? Current(int id) => Row(id, GetItemLevelByID(id));

    // What a facility needs for the goods; 0 when it makes them from nothing, or not at all.
    private static int IngredientOf(int itemID, ToolsAreaConfig area)
    {
        if (area.Output.Count != area.ItemNeed.Count)
            return 0;
        foreach (var (made, need) in area.Output.Zip(area.ItemNeed))
            if (made == itemID && need != 0)
                return need;
        return 0;
    }

    private static List<int> Unpriced(int id)
    {
        Log.Error($"The goods {id} have no price");
        return NoPrice;
    }
}
