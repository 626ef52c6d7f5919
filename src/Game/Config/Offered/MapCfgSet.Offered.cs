/*
 * Finds rows of the hotel map configuration by their numbers, scanning the list from the start and
 * returning null when nothing matches.
 */
namespace Game.Config.Hotel;

public sealed partial class MapCfgSet
{
    public HotelUpgradeConfig? GetUpgradeConfigByIDAndLevel(int id, int level) =>
        HotelUpgradeConfigs.Find(row => row.ItemId == id && row.Level == level);

    public ResponseAreaConfig? GetResponseAreaConfigByToolId(int toolId) => ResponseAreaConfigs.Find(row => row.ToolID == toolId);
}
