using Engine;
using Game.Config.Hotel;

namespace Game.Hotel;

/// <summary>A facility's rows, and the goods that it makes and needs at the levels that the player owns.</summary>
public sealed partial class HotelComponentData(
    HotelFloor floor,
    ResponseAreaConfig area,
    ToolsAreaConfig tool,
    HotelUpgradeConfig row
)
{
    public ResponseAreaConfig areaCfg = area;
    public ToolsAreaConfig toolCfg = tool;
    public readonly List<HotelItemData> output = [];
    public readonly List<HotelItemData> itemNeed = [];
    public HotelUpgradeConfig upgradeCfg = row;
    public bool isUnlock;

    public void Upgrade(HotelUpgradeConfig config)
    {
        upgradeCfg = config;
        UpdateOutput();
    }

    /// <summary>Each of the goods follows the level of its related tool.</summary>
    public void UpdateOutput()
    {
        if (!isUnlock || toolCfg.Output.Count == 0)
            return;
        if (toolCfg.Output.Count != toolCfg.RelateID.Count)
        {
            Log.Error($"Tool {toolCfg.Id} needs one related tool for each of its goods.");
            return;
        }
        output.Clear();
        foreach (var (id, related) in toolCfg.Output.Zip(toolCfg.RelateID))
            if (id > 0 && floor.GetItem(id, floor.Host.LevelOf(related) ?? 1) is { } item)
                output.Add(item);
    }

    public void UpdateItemNeed()
    {
        if (toolCfg.ItemNeed.Count == 0)
            return;
        itemNeed.Clear();
        foreach (var id in toolCfg.ItemNeed)
            if (id > 0 && floor.GetItem(id, LevelAsMade(id)) is { } item)
                itemNeed.Add(item);
    }

    // The level at which the player's first facility for these goods makes them.
    private int LevelAsMade(int itemId)
    {
        foreach (var row in floor.Tables.HotelUpgradeConfigs)
        {
            if (floor.Host.LevelOf(row.ItemId) is null || floor.Tables.GetToolsAreaConfigById(row.ItemId) is not { } maker)
                continue;
            var index = maker.Output.IndexOf(itemId);
            if (index >= 0 && maker.Output.Count == maker.RelateID.Count)
                return floor.Host.LevelOf(maker.RelateID[index]) ?? 0;
        }
        return 0;
    }
}
