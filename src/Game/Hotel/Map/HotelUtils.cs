using Engine;
using Game.Ads;
using Game.Config.Hotel;
using Game.UI;
using Sdk.Core;
using static Game.Hotel.HotelConst;

namespace Game.Hotel;

/// <summary>The hotel's ids, how far the player has come in it, and small services of its windows.</summary>
public static partial class HotelUtils
{
    private const int ReviveByVideo = 1;

    private static HotelConfigManager Tables => HotelConfigManager.Instance;

    public static int GetMapIdByLevelId(int levelId) => levelId / MapGrade;

    public static int GetLevelCntByLevelId(int levelId) => levelId % MapGrade;

    /// <summary>The key of the text that names a designed level.</summary>
    public static string GetLevelTitleKey(int levelId) => $"UI_hotel_level_{levelId}";

    /// <summary>True for a hotel level that the player has won.</summary>
    public static bool IsPassLevel(int levelId) =>
        HotelMapModel.Instance.GetStorageByMapID(GetMapIdByLevelId(levelId)) is { Unlock: true } map && levelId < map.LevelId;

    /// <summary>A map's repeated levels can be played only after the next map was opened, if there is one.</summary>
    public static bool CanPlayLevel(int levelId) =>
        !Tables.IsLoopLevel(levelId)
        || Tables.GetNextHotelMapConfig(GetMapIdByLevelId(levelId)) is not { } next
        || HotelMapModel.Instance.IsUnlock(next.MapId);

    /// <summary>An event's world borrows coins and pictures from the player's own; 0 means the current world.</summary>
    public static int ConvertWorldId(int worldId)
    {
        if (GetWorldCfg(worldId) is { IsActivityWorld: true })
            worldId = HotelMapModel.Instance.LatestLevelId / WorldGrade;
        return worldId > 0 ? worldId : ClientMgr.Instance.CurWorldId;
    }

    public static HotelWorldConfig? GetWorldCfg(int id) => Tables.HotelWorldConfigs.Find(world => world.WorldId == id);

    /// <summary>The price in diamonds for skipping this many seconds of a delivery.</summary>
    public static int GetDiamondByTime(float time) => (int)MathF.Ceiling(time / Tables.HotelGlobalConfig.DeliveryPrice);

    /// <summary>
    /// How long a delivery or a reward of the hotel game still takes: "26:00:00", where <see cref="CommonUtils.FormatLongToTimeStr"/>
    /// would say "1D 2H".
    /// </summary>
    public static string GetFormatTimeString(long seconds) => Utils.GetTimeString("%hh:%mm:%ss", int.CreateSaturating(seconds));

    /// <summary>Offers a lost level its second chance, also for a video where the player's segment may have one.</summary>
    public static void OpenLevelChanceUI()
    {
        var level = HotelWindows.Level;
        var byVideo =
            level.WatchAdReviveCount == 0
            && UserGroupModel.Instance.GetConfigGame() is { ReviveType: ReviveByVideo }
            && AdLogicManager.Instance.ShouldShowRV(RewardedVideoPositionEnum.Revive, withBI: true);
        UIManager.Instance.OpenWindow(
            byVideo ? UINameConst.LevelChanceVideoUI : UINameConst.LevelChanceUI,
            UIWindowType.Fixed,
            level.FaildReason.Count > 0 ? LevelChanceType.OrderSkipped : LevelChanceType.GuestOver
        );
    }

    /// <summary>Shows a window's backdrop for an event's map or the usual one, if it has both.</summary>
    public static void SetUIBgTheme(GameObject? bgGroup, ActivityMapType activityMap)
    {
        if (bgGroup?.TryFind("Activity") is not { } activity)
            return;
        activity.Active = activityMap == ActivityMapType.Sakura;
        bgGroup.TryFind("Normal")?.Active = !activity.Active;
    }
}
