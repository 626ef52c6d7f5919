/*
 * Orders rows by ascending id, and finds the first row whose slotItemType equals the enum's
 * number, or null.
 */
using Game.Config;

namespace Game.LevelMap;

public sealed partial class SlotsGameModle
{
    public static int SortSlotGameDataConfig(TableSlotGameData a, TableSlotGameData b) => a.id.CompareTo(b.id);

    public TableSlotGameData? GetSlotGameDataConfigBySlotItemType(SlotsGameItemType type) =>
        slotsGameConfigList.Find(row => row.slotItemType == (int)type);
}
