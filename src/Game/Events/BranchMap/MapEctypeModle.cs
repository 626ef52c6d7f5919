using Game.Cards.Map;
using Game.Cards.Rules;
using Game.Config.BranchMap;
using Sdk.Storage;

namespace Game.Events.BranchMap;

/// <summary>
/// One branch map: its tables as the server sent them, and how far the player has come, which is read from the save each time.
/// </summary>
public sealed partial class MapEctypeModle
{
    private List<MapEctypeConfig> cardPassMapConfigList = [];
    private List<MapTreasureConfig> mapTreasureConfig = [];

    // Set only from the shelf Offered: used in place of the saved values until the player moves on, and never saved.
    private (int? MapId, int? PassId) unsaved;

    /// <summary>The records of the run. They are those of the loaded save, because with each save the model is made anew.</summary>
    public StorageMapEctypeHelper Storage { get; } = new();

    /// <summary>The row of the current map.</summary>
    public MapEctypeConfig? Config => Record is null ? null : GetCardPassMapConfigByMapId(GetCurPassMapId());

    public bool IsComplete => GetCurPassMapState() == CardPassMapState.Complete && Running >= Config?.PassEndId;

    private StorageCardPassMap? Record => Storage.GetCurStorageCardPassMap();

    private int Running => unsaved.PassId ?? Record?.CardPassId ?? 0;

    /// <summary>Why a run with these tables cannot be played, or null.</summary>
    public static string? FaultIn(QZ7CfgMapEtcConfigManager tables)
    {
        var mapId = tables.ActivityConfigList.FirstOrDefault()?.MapId;
        if (tables.MapEctypeConfigList.Find(row => row.Id == mapId) is not { } map)
            return "it names no map";
        return HasLevels(map) ? null : $"levels of map {map.Id} are missing";
    }

    /// <summary>Reads a run's tables and opens its map. A text that cannot be played changes nothing.</summary>
    public void InitServerConfig(string activityId, string? configJson, ulong startTime, ulong endTime)
    {
        var tables = new QZ7CfgMapEtcConfigManager();
        var fault = tables.Read(configJson) ?? FaultIn(tables);
        if (fault is not null)
            return;
        cardPassMapConfigList = [.. tables.MapEctypeConfigList.OrderBy(static row => row.Id)];
        mapTreasureConfig = tables.MapTreasureConfigList;
        Init(activityId, tables.ActivityConfigList[0].MapId, startTime, endTime);
    }

    public void Init(string activityId, int mapId, ulong startTime, ulong endTime)
    {
        if (GetCardPassMapConfigByMapId(mapId) is not { } map)
            return;
        Storage.InitStorageMapEctypeDataByActivityId(activityId, map, startTime, endTime);
        InitMapEctypeDataByActivityId();
    }

    /// <summary>Moves the selection to the running level.</summary>
    public void InitMapEctypeDataByActivityId()
    {
        unsaved = default;
        SetCurPassSelectData(GetCurPassMapId(), Running);
    }

    public bool IsInitMapEctypeConfig() => cardPassMapConfigList.Count > 0 && Storage.GetStorageCardSelectData() is not null;

    public MapEctypeConfig? GetCardPassMapConfigByMapId(int mapId) => cardPassMapConfigList.Find(map => map.Id == mapId);

    public int GetPassInitIdByMapId(int mapId) => GetCardPassMapConfigByMapId(mapId)?.PassInitId ?? 0;

    public int GetCurPassMapId() => unsaved.MapId ?? Record?.MapId ?? 0;

    /// <summary>The level to be won next; on a finished map, the last.</summary>
    public int GetCurPassRunningId() => Running;

    /// <summary>The highest level that is won; 0 before the first.</summary>
    public int GetCurMapEctypeCompletePassIdByCurRunningPassId() =>
        Config is not { } map || Running <= map.PassInitId ? 0
        : IsComplete ? Running
        : Running - 1;

    /// <summary>Moves the player on by this many levels.</summary>
    public void AddCurPassRunningId(int num)
    {
        Record?.CardPassId = Running + num;
        unsaved.PassId = null;
    }

    public CardPassMapState GetCurPassMapState() => (CardPassMapState?)Record?.MapState ?? CardPassMapState.Lock;

    public void SetCurPassMapState(CardPassMapState mapState) => Record?.MapState = (int)mapState;

    public EctypePassState GetEctypePassState(int passId) =>
        Config is not { } map || passId > map.PassEndId ? EctypePassState.Lock
        : passId < map.PassInitId || passId <= GetCurMapEctypeCompletePassIdByCurRunningPassId() ? EctypePassState.Complete
        : passId == Running ? EctypePassState.Unlock
        : EctypePassState.Lock;

    /// <summary>How many of the map's levels lie before this one.</summary>
    public int GetCurPassCompleteCount(int selectPassId) => Math.Max(0, selectPassId - GetPassInitIdByMapId(GetCurPassMapId()));

    /// <summary>
    /// Counts a win. Returns the level that it opened, which after the last one is the next number; 0 when it opened none.
    /// </summary>
    public int Win(int passId)
    {
        if (Config is not { } map)
            return 0;
        if (Running >= map.PassEndId)
        {
            var wasRunning = GetCurPassMapState() == CardPassMapState.Running;
            SetCurPassMapState(CardPassMapState.Complete);
            return wasRunning ? Running + 1 : 0;
        }
        if (passId < Running)
            return 0;
        AddCurPassRunningId(1);
        return Running;
    }

    /// <summary>
    /// The level whose win has opened this one. For 0, when no level was opened, the result is no level either, and has no
    /// treasure and no scene.
    /// </summary>
    public static int WonBefore(int opened) => opened - 1;

    public void SetCurPassSelectData(int mapId, int passId)
    {
        if (Storage.GetStorageCardSelectData() is { } selection)
        {
            selection.SelectMapId = mapId;
            selection.SelectCardPassId = passId;
        }
    }

    public static CardPassData? GetCardPassDataByPassId(int passId) => CardPassModle.Instance.GetCardPassDataByPassId(passId);

    public StorageCardPassData GetCurStorageCardPassDataByPassId(int passId) => Storage.GetCurStorageCardPassDataByPassId(passId);

    public MapTreasureConfig? GetMapTreasureConfigByName(string btnName) =>
        mapTreasureConfig.Find(box => box.TreasureName == btnName);

    /// <summary>The treasure of a level's first win. Of several named ones only the first has rewards.</summary>
    public List<string> GetTreasureOf(int passId) => TreasureOf(GetCardPassDataByPassId(passId), mapTreasureConfig);

    internal static List<string> TreasureOf(CardPassData? level, List<MapTreasureConfig> treasures) =>
        level?.OpenSGamePrefabs is [var name, ..] ? treasures.Find(box => box.TreasureName == name)?.RewardItems ?? [] : [];

    /// <summary>For developers: makes a level the running one.</summary>
    public void SetCardPassMapOpenByMapIdAndPassId(int mapId, int cardPassId)
    {
        if (Record?.MapId == mapId && GetCardPassMapConfigByMapId(mapId) is { } map)
            Record.CardPassId = Math.Clamp(cardPassId, map.PassInitId, map.PassEndId);
        InitMapEctypeDataByActivityId();
    }

    private static bool HasLevels(MapEctypeConfig map) =>
        map.PassInitId > 0
        && map.PassEndId >= map.PassInitId
        && Enumerable
            .Range(map.PassInitId, map.PassEndId - map.PassInitId + 1)
            .All(static id => GetCardPassDataByPassId(id) is not null);
}
