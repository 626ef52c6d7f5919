using Game.Cards.Rules;
using Sdk.Core;
using Sdk.Storage;

namespace Game.Cards.Map;

/// <summary>
/// The player's results in each level, on any map. Without a registered branch map the main map is used, and changes are not
/// saved.
/// </summary>
public sealed partial class MapDifferenceUtil : Singletion<MapDifferenceUtil>
{
    private readonly Dictionary<MapType, BranchMap> branchMaps = [];

    /// <summary>Lets a branch map answer for its own levels.</summary>
    public void Register(MapType map, BranchMap branch) => branchMaps[map] = branch;

    /// <summary>The record of a level; made when there is none.</summary>
    public StorageCardPassData GetCurStorageCardPassDataByPassId(MapType map, int passId) =>
        branchMaps.TryGetValue(map, out var branch)
            ? branch.RecordOf(passId)
            : CardPassMapModle.Instance.GetCurStorageCardPassDataByPassId(passId);

    public void NoteBranchWin(MapType map, int passId) => branchMaps.GetValueOrDefault(map)?.Won(passId);

    public void AddCurStorageCardPassDataEnterCount(MapType map, int passId, int count) =>
        RecordToWrite(map, passId)?.EnterCount += count;

    public void AddCurStorageCardPassDataFailCount(MapType map, int passId, int count) =>
        RecordToWrite(map, passId)?.FailCount += count;

    public bool CheckIsSceondEnter(MapType map, int passId) => GetCurStorageCardPassDataByPassId(map, passId).EnterCount > 0;

    private StorageCardPassData? RecordToWrite(MapType map, int passId) =>
        map == MapType.MapNormal || branchMaps.ContainsKey(map) ? GetCurStorageCardPassDataByPassId(map, passId) : null;
}
