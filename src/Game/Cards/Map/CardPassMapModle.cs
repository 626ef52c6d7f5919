using Engine;
using Game.Cards.Rules;
using Game.Config.General;
using Sdk.Core;
using Sdk.Storage;

namespace Game.Cards.Map;

/// <summary>
/// The maps with their levels, and what was achieved in each level. Which level is open depends only on how many are won
/// (<see cref="CardPassModle.LevelsWon"/>); this class knows where that level lies on the maps. The player moves on along the map
/// that is running; the current map is the one that the level map shows, which may be an earlier one.
/// </summary>
public sealed partial class CardPassMapModle : Singletion<CardPassMapModle>
{
    // Set only from the shelf Offered: used in place of the saved values until the player moves on, and never saved.
    private (int? MapId, int? PassId) unsaved;

    private static StorageCardPassHelper Saved => StorageCardPassHelper.Instance;

    // A table without maps is one map without end.
    private static List<MapConfig> Maps => QZ7CfgGameConfigManager.Instance.MapConfigList;

    /// <summary>The map that is shown now.</summary>
    public int GetCurPassMapId => unsaved.MapId ?? Current.MapId;

    /// <summary>The level to win next on the current map.</summary>
    public int GetCurPassRunningId => unsaved.PassId ?? Current.CardPassId;

    public CardPassMapState GetCurPassMapState => (CardPassMapState)Current.MapState;

    /// <summary>
    /// The map on which the player moves on, and the next level there; 0 without one. Every statistics event carries them.
    /// </summary>
    public int GetRunningCardMapId => Running?.MapId ?? 0;

    public int GetRunningCardPassId => Running?.CardPassId ?? 0;

    public int GetCurPassSelectMapId => Saved.GetStorageCardSelectData().SelectMapId;

    public int GetCurPassSelectId => Saved.GetStorageCardSelectData().SelectCardPassId;

    private static StorageCardPassMap? Running => Saved.GetRunningStorageCardPassMap();

    private static StorageCardPassMap RunningOrFirst => Running ?? MapOf(StorageCardPassHelper.FirstMap);

    private StorageCardPassMap Current
    {
        get => field ??= RunningOrFirst;
        set
        {
            field = value;
            unsaved = default;
        }
    }

    /// <summary>Opens the first map to a new player. The tables must be loaded.</summary>
    public void Init()
    {
        Saved.Init();
        Current = RunningOrFirst;
        SetCurPassSelectData(Current.MapId, Current.CardPassId);
        NoteProgress();
    }

    public MapConfig? GetCardPassMapConfigByMapId(int mapId)
    {
        var map = Maps.Find(map => map.Id == mapId);
        if (map is null)
            Log.Warning($"There is no map {mapId}");
        return map;
    }

    /// <summary>The first level of a map; 0 for what is no map.</summary>
    public int GetPassInitIdByMapId(int mapId) => GetCardPassMapConfigByMapId(mapId)?.PassInitId ?? 0;

    /// <summary>How many levels of the current map lie before this one.</summary>
    public int GetCurPassCompleteCount(int passId) => Math.Max(passId - GetPassInitIdByMapId(GetCurPassMapId), 0);

    /// <summary>When the plants on the level map are ripe, in milliseconds since 1970.</summary>
    public long GetNextGrowUpHarvestTime() => Saved.GetNextGrowUpHarvestTime();

    public void SetNextGrowUpHarvestTime(long time) => Saved.SetNextGrowUpHarvestTime(time);

    /// <summary>Milliseconds until they are ripe; below 0 when they are.</summary>
    public long GetHarvestCD() => GetNextGrowUpHarvestTime() - Utils.GetTimeStamp();

    public bool IsFirstMapId(int mapId) => Maps.TrueForAll(map => map.Id >= mapId);

    public bool IsEndMapId(int mapId) => Maps.TrueForAll(map => map.Id <= mapId);

    public void SetCurPassSelectData(int mapId, int passId)
    {
        Saved.GetStorageCardSelectData().SelectMapId = mapId;
        Saved.GetStorageCardSelectData().SelectCardPassId = passId;
    }

    /// <summary>The level behind a button of the map; 0 for a name that none has.</summary>
    public static int GetCardPassIdByPassResBtnName(string name) =>
        CardPassModle.Instance.GetCardPassDataByPassResBtnName(name)?.Id ?? 0;

    /// <summary>The record of a level on the current map; made when there is none.</summary>
    public StorageCardPassData GetCurStorageCardPassDataByPassId(int passId) =>
        Saved.GetStorageCardPassDataByMapIdAndPassId(Current.MapId, passId);

    /// <summary>Shows another map.</summary>
    public void ChangeCurPassMapByMapId(int mapId) => Current = MapOf(mapId);

    /// <summary>Called when a win has reached this level: the maps open up to it, and never close again.</summary>
    public void Reach(int passId)
    {
        OpenUpTo(passId);
        Current = Running ?? Current;
        // A level behind the last map of the table belongs to that map.
        Current.CardPassId = Math.Max(Current.CardPassId, passId);
        NoteProgress();
    }

    /// <summary>Opens the maps up to a level that was reached; a level that is played again opens nothing.</summary>
    public void OpenUpTo(int passId)
    {
        if (Maps.FindLast(map => map.PassInitId <= passId) is { } map)
            SetCardPassMapOpenByMapIdAndPassId(map.Id, passId);
    }

    /// <summary>The save says beside the maps how far the player has come.</summary>
    private void NoteProgress() => Saved.SetCurMaxMapIdAndPassID(Current.MapId, Current.CardPassId);

    /// <summary>Completes the maps before that one, and moves on to this level there. It never goes back.</summary>
    public void SetCardPassMapOpenByMapIdAndPassId(int mapId, int passId)
    {
        while (Running is { } running && running.MapId <= mapId && GetCardPassMapConfigByMapId(running.MapId) is { } map)
        {
            var isThere = running.MapId == mapId;
            var reached = isThere ? Math.Min(passId, map.PassEndId) : map.PassEndId;
            running.CardPassId = Math.Max(running.CardPassId, reached);
            if (isThere || GetCardPassMapConfigByMapId(running.MapId + 1) is null)
                return;
            running.MapState = (int)CardPassMapState.Complete;
            MapOf(running.MapId + 1).MapState = (int)CardPassMapState.Running;
        }
    }

    private static StorageCardPassMap MapOf(int mapId) => Saved.GetStorageCardPassMapByMapId(mapId);
}
