using System.Collections;
using Engine;
using Engine.Animation;
using Game.Ads;
using Game.Cards.Skins;
using Game.Common;
using Game.Config.General;
using Game.Frame;
using Game.UI;
using Game.Wallet;
using static Game.Store.eStoreProductType;
using GameEvent = Protocol.BiEventPennmark.Types.GameEventType;

namespace Game.Store;

// Grants the goods of paid rows: each type through its StoreGrants.
public sealed partial class StoreModel
{
    private const int FirstCoinsRow = 1;
    private const int StarterRow = 5;
    private const float LongestClosing = 1;

    private static readonly (float Price, GameEvent Event)[] PriceEvents =
    [
        (0.99f, GameEvent.PurchaseOnetime099),
        (1.99f, GameEvent.PurchaseOnetime199),
        (2.99f, GameEvent.PurchaseOnetime299),
        (4.99f, GameEvent.PurchaseOnetime499),
        (6.99f, GameEvent.PurchaseOnetime699),
        (9.99f, GameEvent.PurchaseOnetime999),
    ];

    /// <summary>
    /// The grants of the store itself, besides those of bundles. A feature that sells a bundle adds a grant for what else it
    /// does.
    /// </summary>
    /// <remarks>
    /// Paid coins, diamonds and wild cards are read from their row and not from <c>row.Goods</c>, which is only for showing and
    /// leaves out items that the table of items lacks. A bundle with such an item is not sold at all.
    /// </remarks>
    internal static StoreGrant[] OwnGrants =>
        [
            // The type, then what is granted.
            new(Gold, static (row, _) =>
            {
                SendBought(row, ResourceId.Gold, row.Amount);
                ReportIf(row.Id == FirstCoinsRow, GameEvent.PurchaseCoins1);
            }),
            new(Diamond, static (row, _) =>
                UserData.Instance.AddRes(
                    ResourceId.Diamond,
                    row.Amount,
                    new(Protocol.BiEventQuillane.Types.ItemChangeReason.Iap),
                    disEvent: false
                )
            ),
            new(WatchRewardVideo, static (row, _) =>
            {
                SendVideoCoins();
                ReportIf(row.Id == FirstCoinsRow, GameEvent.PurchaseCoins1);
            }),
            new(Bundle, ReportStarter),
            new(LimitBundle, ReportStarter),
            new(StaterPack, ReportStarter),
            new(SlotPack, static (_, _) => EventDispatcher.Queue(EventEnum.OnSlotPackReward)),
            new(CardSkinPack, static (_, _) => EventDispatcher.Queue(EventEnum.OnCardSkinUpdate)) { Restore = RestoreSkins },
            new(eStoreProductType.WildShop, static (row, _) => CardShopModel.Instance.OnPurchased(row)),
            new(RemoveAds, static (row, _) =>
            {
                EndAdverts(row);
                SolitaireBIManager.Instance.SendGameEvent(GameEvent.PurchaseRemoveAds);
            }) { Restore = EndAdverts },
        ];

    /// <summary>Whether the row can be granted now, for a purchase with that text.</summary>
    public static bool CanGrant(Shop row, string userData = "")
    {
        if (ShopRows.FaultOf(row, ShopRows.BundleOf(row)) is not null)
            return false;
        var grants = StoreSocket.GrantsOf(row);
        return (row.HoldsBundle || grants.Count > 0) && grants.TrueForAll(grant => grant.IsReady(row, userData));
    }

    /// <summary>Grants the goods of a row without counting a purchase. They fly after this many seconds.</summary>
    public void ForRewards(Shop row, string userData = "", float delay = 0)
    {
        Give(row, userData);
        Fly(row, delay);
    }

    /// <summary>
    /// Restores what is owned for good. Coins and items are left out, because they would come again at every press.
    /// </summary>
    public void OnRestorePurchase(string productId)
    {
        if (RowOf(productId) is not { } row)
        {
            Log.Warning(" OnRestorePurchase: shop Config not found in OnRestorePurchase");
            return;
        }
        if (!IsLasting(row.PurchaseType))
            return;
        foreach (var grant in StoreSocket.GrantsOf(row))
            grant.Restore?.Invoke(row);
    }

    public void OnPurchaseSuccBi(Shop row)
    {
        foreach (var (price, told) in PriceEvents)
            ReportIf(Math.Abs(row.Price - price) < 0.001f, told);
        ReportIf(row.Product_id == "com.ambergrove.pennmark.bundle3", GameEvent.PurchaseBigpack1599);
        ReportIf(row.Product_id == "com.ambergrove.pennmark.bundle4", GameEvent.PurchaseWinnerpack3599);
    }

    /// <summary>Additional data of a purchase for the statistics.</summary>
    public sealed record BIIAPExtra(
        string data1 = "",
        string data2 = "",
        string data3 = "",
        string productId = "",
        string transactionId = ""
    );

    private static void Give(Shop? row, string userData)
    {
        if (row is null)
            return;
        if (row.HoldsBundle)
            SendBundle(row);
        foreach (var grant in StoreSocket.GrantsOf(row))
            grant.Give(row, userData);
    }

    private static void SendVideoCoins() =>
        Gifts.Grant(
            ResourceId.Gold,
            ShopRows.VideoCoins,
            new(ItemChangeReason.ShopRv, nameof(RewardedVideoPositionEnum.ShopBuyRewardVideo))
            {
                data2 = $"{ShopRows.VideoCoins}",
            }
        );

    private static void SendBundle(Shop row)
    {
        // Heard in the next frame, when the purchase is complete and saved.
        EventDispatcher.Queue(EventEnum.Event_OnSendBundle, row);
        if (ShopRows.BundleOf(row) is not { } bundle)
            return;
        if (!ShopRows.IsPaired(bundle))
        {
            Log.Error("SendBundle bundleItemList count not equal bundleItemCountList count");
            return;
        }
        // Each entry by itself; only the coins come last, and in one sum.
        var coins = 0;
        foreach (var (item, count) in bundle.BundleItemList.Zip(bundle.BundleItemCountList))
        {
            if (item == ResourceId.Gold)
                coins += count;
            else
                SendBought(row, item, count);
        }
        if (coins > 0)
            SendBought(row, ResourceId.Gold, coins);
    }

    private static void SendBought(Shop row, int itemId, int count)
    {
        Gifts.Grant(itemId, count, row.Reason);
        // The statistics get the product in place of the payment, too.
        SolitaireBIManager.Instance.SendIAPEvent(row.Product_id, row.Product_id);
    }

    // Flies goods that are granted already from the middle of the screen to their counters.
    private static void Fly(Shop? row, float delay = 0)
    {
        if (row?.Goods is { Count: > 0 } goods)
            Tweens.Delay(delay, () => CoroutineManager.Instance.StartCoroutine(FlyOnceCounted(goods, row.HoldsBundle))).SetReal();
    }

    // The window of an offer hides the counter of the coins until it has closed.
    private static IEnumerator FlyOnceCounted(List<Reward> goods, bool isBundle)
    {
        var effects = EffectManager.Instance;
        var coins = Reward.CoinsOf(goods);
        var latest = Time.Now + LongestClosing;
        var setOut = effects.HoldBack(coins);
        effects.Expect(LongestClosing);
        yield return Wait.Until(() => coins == 0 || effects.CounterOf(ResourceId.Gold) is not null || Time.Now >= latest);
        setOut();
        if (coins > 0)
            AudioManager.Instance.PlaySound(isBundle ? "sfx_iap_buybig" : "sfx_iap_buysmall");
        Gifts.Fly(goods, from: default);
    }

    private static void EndAdverts(Shop row)
    {
        StoreRemoveAdsModel.Instance.SetRemoveAd(true);
        EventDispatcher.Queue(EventEnum.OnRemoveAds);
    }

    private static void RestoreSkins(Shop row)
    {
        foreach (var (item, _) in row.Goods)
            CardSkinModel.Instance.AddSkinWithItemId(item.Id, row.Reason);
        EventDispatcher.Queue(EventEnum.OnCardSkinUpdate);
    }

    private static void ReportStarter(Shop row, string _) => ReportIf(row.Id == StarterRow, GameEvent.PurchaseStarterBundle);

    private static void ReportIf(bool applies, GameEvent told)
    {
        if (applies)
            SolitaireBIManager.Instance.SendGameEvent(told);
    }
}
