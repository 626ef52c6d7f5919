using Game.Cards.Map;
using Game.Config.BranchMap;
using Sdk.Storage;

namespace Game.Events.BranchMap;

/// <summary>
/// The save records of one run of a branch map. Both maps keep theirs in the same two dictionaries, by the id of the run.
/// </summary>
public sealed partial class StorageMapEctypeHelper
{
    private StorageCardPassMap? map;
    private StorageCardSelectData? selection;

    private static StorageHotel Saved => StorageManager.Instance.GetStorage<StorageHotel>();

    /// <summary>
    /// Makes the records of a run the current ones. Existing ones stay unchanged, even if the tables differ now.
    /// </summary>
    public void InitStorageMapEctypeDataByActivityId(string activityId, MapEctypeConfig config, ulong startTime, ulong endTime)
    {
        SetCurStorageCardPassMap(Saved.MapEctypeDatas.GetOrAdd(activityId, _ => NewRun(config, startTime, endTime)));
        selection = Saved.MapEctypeSelectDatas.GetOrAdd(activityId, _ =>
            new() { SelectMapId = config.Id, SelectCardPassId = config.PassInitId }
        );
    }

    public static StorageCardPassMap GetNewStorageCardPassMap(MapEctypeConfig config) =>
        new()
        {
            MapId = config.Id,
            CardPassId = config.PassInitId,
            MapState = (int)CardPassMapState.Lock,
        };

    public static StorageCardPassData GetNewStorageCardPasssData(int passId) => new() { CardPassId = passId };

    public void SetCurStorageCardPassMap(StorageCardPassMap record) => map = record;

    public StorageCardPassMap? GetCurStorageCardPassMap() => map;

    public StorageCardSelectData? GetStorageCardSelectData() => selection;

    /// <summary>Made when it is first asked for. Without a run the record is not kept.</summary>
    public StorageCardPassData GetCurStorageCardPassDataByPassId(int passId) =>
        map is null ? GetNewStorageCardPasssData(passId) : PassOf(map, passId);

    private static StorageCardPassMap NewRun(MapEctypeConfig config, ulong startTime, ulong endTime)
    {
        var run = GetNewStorageCardPassMap(config);
        run.MapState = (int)CardPassMapState.Running;
        run.MapStartTime = startTime;
        run.MapEndTime = endTime;
        return run;
    }

    private static StorageCardPassData PassOf(StorageCardPassMap record, int passId) =>
        record.CardPassDatas.GetOrAdd(passId, GetNewStorageCardPasssData);
}
