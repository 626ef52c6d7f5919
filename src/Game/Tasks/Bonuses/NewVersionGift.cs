using Game.Config.Hotel;
using Game.Hotel;
using Sdk.Plugins;
using Sdk.Storage;
using static Protocol.BiEventQuillane.Types;

namespace Game.Tasks;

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
            // One by one, because the statistics hear the item's id. They are marked as taken below, all at once.
            foreach (var (id, count) in Rewards ?? [])
                HotelGifts.Grant(
                    Wallet.Gifts.Sum([(id, count)]),
                    new(ItemChangeReason.UpdateReward) { data1 = $"{id}" },
                    static () => { }
                );
            var saved = StorageManager.Instance.GetStorage<StorageHotel>();
            saved.CanGetNewVersionReward = false;
            saved.VersionRewardGots.Add(KorvelNativeBridge.GetVersionCode());
        });
}
