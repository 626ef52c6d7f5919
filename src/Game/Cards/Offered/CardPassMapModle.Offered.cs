using Engine;
using Game.Cards.Rules;
using Game.Config.General;
using Game.Frame;

namespace Game.Cards.Map;

public sealed partial class CardPassMapModle
{
    /// <summary>Does nothing: the maps stay for the whole run.</summary>
    public void Destory() { }

    /// <summary>Opens a map that is still locked: the current one is finished then.</summary>
    public void OpenNextMapId(int mapId)
    {
        if (GetCardPassMapConfigByMapId(mapId) is null || MapOf(mapId) is not { MapState: (int)CardPassMapState.Lock } next)
            return;
        Current.MapState = (int)CardPassMapState.Complete;
        next.MapState = (int)CardPassMapState.Running;
    }

    /// <summary>Completes the maps before a later one, and moves on to this level there.</summary>
    public void OpenLessMapByMapId(int mapId, int passId) => SetCardPassMapOpenByMapIdAndPassId(mapId, passId);

    /// <summary>Reads the maps anew, in order of their ids; false when there are none.</summary>
    public bool InitConfigPre()
    {
        QZ7CfgGameConfigManager.Instance.InitConfig();
        Maps.Sort(SortCardPassMapConfig);
        if (Maps.Count == 0)
            Log.Warning("The table of level maps is empty");
        return Maps.Count > 0;
    }

    public static int SortCardPassMapConfig(MapConfig a, MapConfig b) => a.Id.CompareTo(b.Id);

    /// <summary>Has the open level map look anew whether its plants are ripe.</summary>
    public static void Debug_ResetHarvestTime() => EventDispatcher.Tell(EventEnum.CardPass_GMRefreshGrowUpPrefabState);

    /// <summary>Names another map as the current one; nothing is saved.</summary>
    public void SetCurPassMapId(int id) => unsaved.MapId = id;

    /// <summary>Names another level as the one to win next; nothing is saved.</summary>
    public void SetCurPassRunningId(int id) => unsaved.PassId = id;

    /// <summary>Moves on along the current map, from the level that was named last.</summary>
    public void AddCurPassRunningId(int count)
    {
        Current.CardPassId = GetCurPassRunningId + count;
        unsaved.PassId = null;
        NoteProgress();
    }

    /// <summary>Selects another level on the selected map.</summary>
    public void SetCurPassSelectData(int passId) => Saved.GetStorageCardSelectData().SelectCardPassId = passId;

    public static CardPassData? GetCardPassDataByPassId(int passId) => CardPassModle.Instance.GetCardPassDataByPassId(passId);

    public void SetCurStorageCardPassDataStarNum(int passId, int stars) =>
        GetCurStorageCardPassDataByPassId(passId).StarNum = stars;

    public void AddCurStorageCardPassDataEnterCount(int passId, int count) =>
        GetCurStorageCardPassDataByPassId(passId).EnterCount += count;

    public void AddCurStorageCardPassDataFailCount(int passId, int count) =>
        GetCurStorageCardPassDataByPassId(passId).FailCount += count;
}
