using Engine;
using Game.Ads;
using Game.Cards.Rules;
using Game.Cards.Skins;
using Game.Cards.Wallet;
using Game.Config.General;
using Game.Frame;
using Game.Home;
using Game.UI;
using Sdk.Core;
using Sdk.Network;
using Sdk.Plugins;
using Sdk.Storage;

namespace Game.Store;

/// <summary>Buys a row of the shop table and grants its goods, also when the purchase began in an earlier run.</summary>
public sealed class StoreModel : Manager<StoreModel>
{
    private const int GoldProduct = 1;

    private string? pendingProductId;

    private static IAPManager Purchases => SDK.GetInstance().iapManager;

    private static List<Shop> Rows => QZ7CfgGameConfigManager.Instance.ShopList;

    // Goods must not go into a save that another is about to replace, nor a window over a level.
    private static bool IsCalm => StorageManager.Instance is { InConflict: false, syncLock: false } && (GameOptions.Current.EmptyStage
        || SceneFsm.mInstance.ClientInited && SceneFsm.mInstance.GetCurrSceneType() == SceneType.Home && !ClientMgr.Instance.IsStartPlay);

    /// <summary>Whether there is anything that could be restored.</summary>
    public static bool SellsLastingGoods => Rows.Exists(static row => LastingSkinOf(row) is not null);

    public static Shop? RowOf(string? productId) => Rows.Find(row => row.Product_id == productId);

    /// <summary>Whether the row is so many coins.</summary>
    public static bool IsGold(Shop row) => row.ProductType == GoldProduct;

    public void Init()
    {
        EventManager.Instance.Subscribe<UnfulfilledPaymentPending>(OnPending);
        Purchases.Init(IdsOf(EProductType.CONSUMABLE), IdsOf(EProductType.NONCONSUMABLE), IdsOf(EProductType.SUBSCRIPTION));

        static List<string> IdsOf(EProductType type) =>
            [.. Rows.Where(row => row.PurchaseType == (int)type && row.Product_id.Length > 0).Select(static row => row.Product_id)];
    }

    public Shop? GetShopConfigById(int id) => Rows.Find(row => row.Id == id);

    /// <summary>Buys the row, or finishes the purchase of it that is paid already.</summary>
    public void Purchase(int purchaseId, string userData = "")
    {
        // Nothing is sold that ForRewards cannot hand out.
        if (GetShopConfigById(purchaseId) is not { } row || !IsGold(row))
        {
            DebugUtil.LogWarning("The shop has no coins in row {0}", purchaseId);
            return;
        }
        if (Purchases.GetAllProductInfo() is not { Count: > 0 })
        {
            Tell("UI_cannot_connect_to_google_play");
            return;
        }
        WaitingManager.Instance.OpenWindow();
        if (Purchases.IsProductAlreadyOwned(row.Product_id))
        {
            Purchases.VerifyUnfulfilledPayment(OnPurchased, row.Product_id);
            return;
        }
        AdLogicManager.Instance.specialOrder = true;
        Purchases.PurchaseProduct(row.Product_id, OnPurchased, "", userData);
    }

    /// <summary>Asks the server for open payments and finishes one. It says nothing when there is none.</summary>
    public void CheckVerifyUnfulfilledPayments() => Purchases.RequestUnfulfilledPaymentsAndTryVerify(OnRecovered);

    public void OnPurchased(bool success, string? productId, Product? product, PurchaseFailureReason reason)
    {
        WaitingManager.Instance.CloseWindow();
        if (success) Grant(productId);
        else if (productId is not null && Purchases.IsProductAlreadyOwned(productId)) Tell("UI_store_goods_follow");
        else if (reason == PurchaseFailureReason.UserCancelled) CommonTipsCtrl.Instance.OpenTips("UI_purchase_failed_desc_05");
        else Tell(reason == PurchaseFailureReason.ProductUnavailable ? "UI_cannot_connect_to_google_play" : "UI_POPUP_BUY_Fail_Content");
    }

    public void RestorePurchases() => Purchases.RestorePurchases(productIds =>
    {
        productIds.ForEach(OnRestorePurchase);
        if (productIds.Count > 0) Tell("UI_store_common_restore_purchase_notice");
    });

    /// <summary>Gives back what is owned for good, which is a card skin. Coins never: they would come again at every press.</summary>
    public void OnRestorePurchase(string productId)
    {
        if (RowOf(productId) is { } row) CardSkinModel.Instance.AddSkin(LastingSkinOf(row), new(ItemChangeReason.Iap, productId));
    }

    protected override void Update(float dt)
    {
        if (pendingProductId is not { } productId || !IsCalm) return;
        pendingProductId = null;
        Purchases.VerifyUnfulfilledPayment(OnRecovered, productId);
    }

    private static CardSkin? LastingSkinOf(Shop row) => row.PurchaseType == (int)EProductType.CONSUMABLE ? null
        : QZ7CfgGameConfigManager.Instance.CardSkinList.Find(skin =>
            skin is { UnlockType: (int)CardSkinUnlockType.IAP, UnlockParameters: [var soldAs, ..] } && soldAs == row.Id);

    private void OnPending(UnfulfilledPaymentPending pending) => pendingProductId = pending.Payment.ProductId;

    // The player has asked for nothing, so she hears only good news.
    private static void OnRecovered(bool success, string? productId, Product? product, PurchaseFailureReason reason)
    {
        if (success) Grant(productId);
    }

    /// <summary>Runs inside the one write that also notes the payment as granted.</summary>
    private static void Grant(string? productId)
    {
        if (RowOf(productId) is not { } row)
        {
            DebugUtil.LogWarning("shop Config not found in OnPurchased");
            return;
        }
        ForRewards(row);
        var hotel = StorageManager.Instance.GetStorage<StorageHotel>();
        if (hotel.FirstRevenueTime == 0) hotel.FirstRevenueTime = Utils.GetTimeStamp();
        StorageManager.Instance.SyncForceRemote = true;
    }

    private static void ForRewards(Shop row)
    {
        if (!IsGold(row)) return;
        CardPlayerModle.Instance.AddPlayerCoin(row.Amount, new(ItemChangeReason.Iap, row.Product_id) { extras = { ["product_id"] = row.Product_id } });
        SolitaireBIManager.Instance.SendIAPEvent(row.Product_id, row.Product_id);
        MainThread.Post(() => CommonRewardCtrl.Instance.OpenReward([$"{CardPassItemModle.ItemTypeToItemId(CardItemType.Gold)}|{row.Amount}"], "UI_store_thanks"));
    }

    private static void Tell(string text) => CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { DescString = text });
}
