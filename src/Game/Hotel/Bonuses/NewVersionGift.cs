using Game.Config.Hotel;
using Sdk.Plugins;
using Sdk.Storage;
using static Protocol.BiEventQuillane.Types;

namespace Game.Hotel;

/// <summary>The thanks for an update.</summary>
public static class NewVersionGift
{
    /// <summary>Counts by item id; null when the table has no row.</summary>
    public static Dictionary<int, int>? Rewards =>
        HotelConfigManager.Instance.NewVersionRewardConfigs is [var row, ..]
            ? Wallet.Gifts.Sum(row.BundleItemList.Zip(row.BundleItemCountList))
            : null;

    /// <summary>Gives them, and notes this version down.</summary>
    public static void Claim() =>
        StorageManager.Instance.InOneWrite(static () =>
        {
            // Each item has a reason of its own.
            foreach (var (id, count) in Rewards ?? [])
                HotelItemModel.Instance.AddItem(
                    id,
                    count,
                    new(ItemChangeReason.UpdateReward) { data1 = $"{id}" },
                    disEvent: false
                );
            var saved = StorageManager.Instance.GetStorage<StorageHotel>();
            saved.CanGetNewVersionReward = false;
            saved.VersionRewardGots.Add(KorvelNativeBridge.GetVersionCode());
        });
}
