using Game.Wallet;
using Sdk.Storage;

namespace Game.Hotel;

/// <summary>Gifts of the hotel's goods, by item id.</summary>
public static class HotelGifts
{
    /// <summary>
    /// Gives the items and marks them as taken in one write, so that closing the game cannot separate the two. Their counters
    /// wait for <see cref="Gifts.Landed"/>.
    /// </summary>
    public static void Grant(Dictionary<int, int> rewards, HotelBI.ItemChangeReasonArgs reason, Action markTaken) =>
        StorageManager.Instance.InOneWrite(() =>
        {
            foreach (var (id, count) in rewards)
                HotelItemModel.Instance.AddItem(id, count, reason, disEvent: false);
            markTaken();
        });
}
