/*
 * Reaches the records of the current map and its levels through CardPassMapModle, which decides
 * which map is current.
 */
using Sdk.Storage;

namespace Game.Cards.Map;

public sealed partial class StorageCardPassHelper
{
    /// <summary>The record of the map that is shown now.</summary>
    public StorageCardPassMap GetCurStorageCardPassMap() =>
        GetStorageCardPassMapByMapId(CardPassMapModle.Instance.GetCurPassMapId);

    /// <summary>
    /// Only the MapId of the record is used, to switch maps; its other content is not taken over
    /// here.
    /// </summary>
    public void SetCurStorageCardPassMap(StorageCardPassMap map) => CardPassMapModle.Instance.ChangeCurPassMapByMapId(map.MapId);

    public StorageCardPassData GetCurStorageCardPassDataByPassId(int passId) =>
        CardPassMapModle.Instance.GetCurStorageCardPassDataByPassId(passId);
}
