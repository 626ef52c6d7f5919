using Game.Config.Hotel;
using Sdk.Storage;

namespace Game.Hotel;

public sealed partial class HotelUpgradeItem
{
    /// <summary>A facility of the map in use.</summary>
    public HotelUpgradeItem(StorageMapUpgradeItem saved)
        : this(saved, HotelConfigManager.Instance.HotelUpgradeConfigs.FindAll(row => row.ItemId == saved.Id)) { }

    /// <summary>Does nothing: it holds nothing that must be let go.</summary>
    public void Dispose() { }
}
