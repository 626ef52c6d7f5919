using Sdk.Core;
using Sdk.Storage;

namespace Game.Cards.Map;

/// <summary>What was achieved in each level, on whichever map it lies.</summary>
public sealed class MapDifferenceUtil : Singletion<MapDifferenceUtil>
{
    private const int FirstMap = 10001;

    private readonly Dictionary<MapType, Func<int, StorageCardPassData>> branchMaps = [];

    /// <summary>Lets a branch map keep the records of its own levels.</summary>
    public void Register(MapType map, Func<int, StorageCardPassData> recordOf) => branchMaps[map] = recordOf;

    /// <summary>The record of a level; made when there is none.</summary>
    public StorageCardPassData GetCurStorageCardPassDataByPassId(MapType map, int passId)
    {
        if (branchMaps.TryGetValue(map, out var recordOf)) return recordOf(passId);
        var maps = StorageManager.Instance.GetStorage<StorageGame>().CardPassMapDatas;
        if (!maps.TryGetValue(FirstMap, out var saved))
            maps.Add(FirstMap, saved = new StorageCardPassMap { MapId = FirstMap, MapState = 1 });
        if (!saved.CardPassDatas.TryGetValue(passId, out var level))
            saved.CardPassDatas.Add(passId, level = new StorageCardPassData { CardPassId = passId });
        if (saved.CardPassId < passId) saved.CardPassId = passId;
        return level;
    }

    public void SetCurStorageCardPassDataStarNum(MapType map, int passId, int stars) =>
        GetCurStorageCardPassDataByPassId(map, passId).StarNum = stars;

    public void AddCurStorageCardPassDataEnterCount(MapType map, int passId, int count) =>
        GetCurStorageCardPassDataByPassId(map, passId).EnterCount += count;

    public void AddCurStorageCardPassDataFailCount(MapType map, int passId, int count) =>
        GetCurStorageCardPassDataByPassId(map, passId).FailCount += count;

    public bool CheckIsSceondEnter(MapType map, int passId) => GetCurStorageCardPassDataByPassId(map, passId).EnterCount > 0;
}
