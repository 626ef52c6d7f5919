using Game.Config;

namespace Game.LevelMap;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class SlotsGameModle
{
    public static int SortSlotGameDataConfig(TableSlotGameData a, TableSlotGameData b) => a.id.CompareTo(b.id);

    public TableSlotGameData? GetSlotGameDataConfigBySlotItemType(SlotsGameItemType type) =>
        slotsGameConfigList.Find(row => row.slotItemType == (int)type);
}
