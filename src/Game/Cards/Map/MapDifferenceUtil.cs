using Game.Config.BranchMap;
using Sdk.Core;
using Sdk.Storage;

namespace Game.Cards.Map;

/// <summary>
/// The player's results in each level, on any map. Without a registered branch map the main map is used, and changes are not
/// saved.
/// </summary>
public sealed class MapDifferenceUtil : Singletion<MapDifferenceUtil>
{
    private readonly Dictionary<MapType, BranchMap> branchMaps = [];

    /// <summary>Lets a branch map answer for its own levels.</summary>
    public void Register(MapType map, BranchMap branch) => branchMaps[map] = branch;

    /// <summary>The record of a level; made when there is none.</summary>
    public StorageCardPassData GetCurStorageCardPassDataByPassId(MapType map, int passId) =>
        branchMaps.TryGetValue(map, out var branch)
            ? branch.RecordOf(passId)
            : CardPassMapModle.Instance.GetCurStorageCardPassDataByPassId(passId);

    public int GetCurPassMapId(MapType map) =>
        branchMaps.TryGetValue(map, out var branch) ? branch.CurrentMap() : CardPassMapModle.Instance.GetCurPassMapId;

    /// <summary>Only branch maps have a state of their own.</summary>
    public CardPassMapState GetCurPassMapState(MapType map) =>
        branchMaps.TryGetValue(map, out var branch) ? branch.State() : CardPassMapState.Lock;

    /// <summary>The row of a branch map; null on the main map.</summary>
    public MapEctypeConfig? GetCardPassMapConfigByMapId(MapType map, int mapId) =>
        branchMaps.GetValueOrDefault(map)?.ConfigOf(mapId);

    public bool CheckIsCompletePassId(MapType map, int passId) =>
        branchMaps.TryGetValue(map, out var branch)
            ? branch.IsComplete(passId)
            : CardPassMapUtils.Instance.CheckIsCompletePassId(passId);

    public void NoteBranchWin(MapType map, int passId) => branchMaps.GetValueOrDefault(map)?.Won(passId);

    public void SetCurStorageCardPassDataStarNum(MapType map, int passId, int stars) =>
        RecordToWrite(map, passId)?.StarNum = stars;

    public void AddCurStorageCardPassDataEnterCount(MapType map, int passId, int count) =>
        RecordToWrite(map, passId)?.EnterCount += count;

    public void AddCurStorageCardPassDataFailCount(MapType map, int passId, int count) =>
        RecordToWrite(map, passId)?.FailCount += count;

    public bool CheckIsSceondEnter(MapType map, int passId) => GetCurStorageCardPassDataByPassId(map, passId).EnterCount > 0;

    private StorageCardPassData? RecordToWrite(MapType map, int passId) =>
        map == MapType.MapNormal || branchMaps.ContainsKey(map) ? GetCurStorageCardPassDataByPassId(map, passId) : null;
}
