using Sdk.Core;
using Sdk.Storage;

namespace Game.Cards.Map;

/// <summary>The maps of the main road and their levels, as they are saved. What has no record yet gets one.</summary>
public sealed partial class StorageCardPassHelper : Singletion<StorageCardPassHelper>
{
    public const int FirstMap = 10001;

    private static StorageGame Saved => StorageManager.Instance.GetStorage<StorageGame>();

    /// <summary>Opens the first map to a new player, its harvest ripe. The tables must be loaded.</summary>
    public void Init()
    {
        if (Saved.CardPassMapDatas.Count == 0)
            GetStorageCardPassMapByMapId(FirstMap).MapState = (int)CardPassMapState.Running;
        if (Saved.NextGrowUpHarvestTime == 0)
            SetNextGrowUpHarvestTime(Utils.GetTimeStamp());
    }

    public StorageCardPassMap? GetRunningStorageCardPassMap() =>
        Saved.CardPassMapDatas.Values.FirstOrDefault(static map => map.MapState == (int)CardPassMapState.Running);

    /// <summary>A new one is locked, and stands at its first level.</summary>
    public StorageCardPassMap GetStorageCardPassMapByMapId(int mapId) => Saved.CardPassMapDatas.GetOrAdd(mapId, static id => new()
            {
                MapId = id,
                CardPassId = CardPassMapModle.Instance.GetPassInitIdByMapId(id),
                MapState = (int)CardPassMapState.Lock,
            });

    public StorageCardPassData GetStorageCardPassDataByMapIdAndPassId(int mapId, int passId) =>
        GetStorageCardPassMapByMapId(mapId).CardPassDatas.GetOrAdd(passId, static id => new() { CardPassId = id });

    public void SetCurMaxMapIdAndPassID(int mapId, int cardPassId)
    {
        Saved.MaxWorld = mapId;
        Saved.MaxLevel = cardPassId;
    }

    public StorageCardSelectData GetStorageCardSelectData() => Saved.SelectCardPassData;

    /// <summary>Milliseconds since 1970.</summary>
    public long GetNextGrowUpHarvestTime() => (long)Saved.NextGrowUpHarvestTime;

    public void SetNextGrowUpHarvestTime(long time) => Saved.NextGrowUpHarvestTime = (ulong)time;
}
