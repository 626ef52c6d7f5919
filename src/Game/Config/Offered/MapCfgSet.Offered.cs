namespace Game.Config.Hotel;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class MapCfgSet
{
    public HotelUpgradeConfig? GetUpgradeConfigByIDAndLevel(int id, int level) =>
        HotelUpgradeConfigs.Find(row => row.ItemId == id && row.Level == level);

    public ResponseAreaConfig? GetResponseAreaConfigByToolId(int toolId) => ResponseAreaConfigs.Find(row => row.ToolID == toolId);
}
