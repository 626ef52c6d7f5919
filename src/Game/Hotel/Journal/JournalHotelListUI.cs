/*
 * Builds the list of hotels from the world map table, without the activity maps, and lets each
 * entry show itself as open or locked.
 */
using Game.Config.Hotel;

namespace Game.Hotel;

/// <summary>The first right page: every hotel, also those that are still locked.</summary>
public sealed class JournalHotelListUI : JournalPart
{
    public void Show()
    {
        var maps = HotelConfigManager.Instance.HotelWorldMapConfigs.FindAll(static map => !map.IsActivityMap);
        var rows = Rows<JournalHotelItemUI>("HotelItems/Viewport/Content", "JournalUI_Group_Item", maps.Count);
        // Rows can return more entries than asked for; Zip stops at the last hotel, and the
        // surplus stays hidden.
        foreach (var (map, entry) in maps.Zip(rows))
        {
            if (HotelMapModel.Instance.IsUnlock(map.MapId))
                entry.Show(HotelReputationModel.Instance.GetMapCurReputationConfig(map.MapId));
            else
                entry.ShowUnlock(map.UnlockMapDesc);
        }
    }
}
