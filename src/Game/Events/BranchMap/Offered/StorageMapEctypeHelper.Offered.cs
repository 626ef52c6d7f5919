/*
 * Looks up saved branch map records by run id or by map id, leaving the helper's current record as
 * it is.
 */
using Sdk.Storage;

namespace Game.Events.BranchMap;

public sealed partial class StorageMapEctypeHelper
{
    public static StorageCardPassMap? GetStorageCardPassMapByActivityId(string activityId) =>
        Saved.MapEctypeDatas.TryGetValue(activityId, out var record) ? record : null;

    /// <summary>
    /// Null only if the map has no record; a missing level record is added to the save by PassOf.
    /// </summary>
    public static StorageCardPassData? GetStorageCardPassDataByMapIdAndPassId(int mapId, int passId) =>
        GetStorageCardPassMapByMapId(mapId) is { } record ? PassOf(record, passId) : null;

    /// <summary>
    /// If several runs share a map, the first one enumerated is returned.
    /// </summary>
    public static StorageCardPassMap? GetStorageCardPassMapByMapId(int mapId) =>
        Saved.MapEctypeDatas.Values.FirstOrDefault(record => record.MapId == mapId);
}
