using Game.Config.Hotel;
using Game.Frame;
using Game.UI;
using Sdk.Storage;

namespace Game.Hotel;

/// <summary>The steps after a finished hotel, and the ways to the world map and back.</summary>
public static class WorldTrips
{
    private static HotelConfigManager Tables => HotelConfigManager.Instance;

    private static HotelMapModel Maps => HotelMapModel.Instance;

    /// <summary>A hotel whose designed levels are all won, and whose reward still waits.</summary>
    public static int? FinishedMap =>
        Maps.GetAllUnlockMap()
            .FindLast(static map =>
                !map.GetMapFinishedReward
                && Tables.MapConfigDic.GetValueOrDefault(map.MapId) is { IsActivityMap: false } row
                && HotelUtils.GetLevelCntByLevelId(map.LevelId) > row.LevelCount
            )
            ?.MapId;

    /// <summary>Opens the next hotel and pays the reward, in one write; false when that was done before.</summary>
    public static bool Finish(HotelWorldMapConfig row)
    {
        if (Maps.GetStorageByMapID(row.MapId) is not { } saved)
            return false;
        if (saved.GetMapFinishedReward)
        {
            // The way on may have been added after the reward was taken.
            Maps.SavePlayTicket(row.MapId);
            return false;
        }
        StorageManager.Instance.InOneWrite(() =>
        {
            Maps.SavePlayTicket(row.MapId);
            saved.GetMapFinishedReward = true;
            HotelItemModel.Instance.AddItem(row.MapReward, row.MapRewardNum, new(), disEvent: false);
        });
        return true;
    }

    /// <summary>If a hotel is finished: shows the gifts that its levels still owe, and then its ticket.</summary>
    public static bool TryCelebrate()
    {
        if (FinishedMap is not { } mapId)
            return false;
        if (ClientMgr.Instance.PrepareLevelRewards().MapId == mapId)
            Interlude.GiveGifts(ShowTicket);
        else
            ShowTicket();
        return true;

        void ShowTicket() => UIManager.Instance.OpenWindow(UINameConst.MapFinishUI, UIWindowType.PopupTip, mapId);
    }

    /// <summary>
    /// Opens the world map with this hotel chosen. The plane flies to a hotel that has just opened, from the player's present
    /// world.
    /// </summary>
    public static void Go(int mapId, bool isNew = false)
    {
        if (!Tables.MapConfigDic.TryGetValue(mapId, out var row))
            return;
        var worldId = isNew ? ClientMgr.Instance.CurWorldId : row.WorldId;
        Maps.MarkShowMapUnlock = isNew;
        Maps.MarkShowWorldUnlock = worldId != row.WorldId;
        Maps.MarkedMapId = isNew ? mapId : 0;
        // The curtain shows where the trip begins, if that is another world.
        var onCurtain = worldId == row.WorldId ? mapId : ClientMgr.Instance.CurMapId;
        SceneFsm.mInstance.ChangeSceneWithEffect(SceneType.Chapter, mapId: onCurtain, args: [worldId, mapId]);
    }

    public static void GoHome() => CommonCutSceneCtrl.Instance.OpenCutSceneWithPreload(SceneType.Home);
}
