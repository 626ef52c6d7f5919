using Engine;
using Game.Ads;
using Game.Common;
using Game.Config.General;
using Game.Config.Hotel;
using Game.Frame;
using Game.Homecoming;
using Game.UI;
using Sdk.Core;
using Sdk.Network;
using Sdk.Plugins;
using Sdk.Storage;

namespace Game.Store;

/// <summary>Buys a row of the shop table and grants its goods, also when the purchase began in an earlier run.</summary>
public sealed partial class StoreModel : Manager<StoreModel>
{
    // Seconds until the waiting sign disappears; the answer may still come.
    private const float RestorePatience = 5;

    private string? pendingProductId;

    private static IAPManager Purchases => SDK.GetInstance().iapManager;

    // Read each time, because another save may be loaded.
    private static StorageHotel Saved => StorageManager.Instance.GetStorage<StorageHotel>();

    // Goods must not be granted into a save that is about to be replaced, nor shown over a level.
    private static bool IsCalm
    {
        get
        {
            if (StorageManager.Instance.InConflict || StorageManager.Instance.syncLock)
                return false;
            if (GameOptions.Current.EmptyStage)
                return true;
            return SceneFsm.mInstance.ClientInited && SceneFsm.mInstance.IsAtHome && !Whereabouts.Instance.IsStartPlay;
        }
    }

    /// <summary>
    /// The row of a product. It may be one of another group than the player's, because she may have paid before hers changed.
    /// </summary>
    public static Shop? RowOf(string? productId) =>
        string.IsNullOrEmpty(productId) ? null : ShopRows.All.FirstOrDefault(row => row.Product_id == productId);

    /// <summary>
    /// The row whose goods are bought with this one: itself, or the row for which it is the lower price of a sale.
    /// </summary>
    public Shop? GoodsRowOf(Shop row) =>
        row.Type == eStoreProductType.Sale
            ? ShopRows.OfGroup.Find(each => GetSaleConfigByShopId(each.Id)?.StoreSaleData3 == row.Id)
            : row;

    public void Init()
    {
        Purchases.CanGrant = payment =>
        {
            var paid = Resolve(payment.ProductId);
            return paid?.Goods is { } goods && CanGrant(goods, paid.Value.Order.UserData);
        };
        var products = QZ7CfgGameConfigManager.Instance.ShopList;
        Purchases.Init(IdsOf(EProductType.CONSUMABLE), IdsOf(EProductType.NONCONSUMABLE), IdsOf(EProductType.SUBSCRIPTION));

        List<string> IdsOf(EProductType type) =>
            [
                .. products
                    .Where(row => row.PurchaseType == (int)type && row.Product_id.Length > 0)
                    .Select(static row => row.Product_id),
            ];
    }

    /// <summary>A row of the player's group.</summary>
    public Shop? GetShopConfigById(int id) => HotelConfigManager.Instance.GetShopConfig(id);

    public Product? GetProductInfo(int id) =>
        GetShopConfigById(id) is { } row
            ? Purchases.GetAllProductInfo()?.FirstOrDefault(product => product.definition.storeSpecificId == row.Product_id)
            : null;

    /// <summary>
    /// Buys the row, or completes a purchase of it that is paid already. The text is passed on to the feature that grants it.
    /// </summary>
    public void Purchase(int purchaseId, string userData = "")
    {
        // Her first purchase changes her group while the store still shows the rows of the old one.
        if (
            ShopRows.All.FirstOrDefault(each => each.Id == purchaseId) is not { } row
            || GoodsRowOf(row) is not { } goods
            || !CanGrant(goods, userData)
            || IsSoldOut(row)
        )
        {
            Log.Warning($"Row {purchaseId} of the shop is not for sale");
            return;
        }
        if (Purchases.GetAllProductInfo() is not { Count: > 0 })
        {
            CommonUtils.Tell("UI_cannot_connect_to_google_play");
            return;
        }
        WaitingManager.Instance.OpenWindow();
        if (Purchases.IsProductAlreadyOwned(row.Product_id))
        {
            RequestUnfulfilledPaymentsAndTryVerify(row.Product_id);
            return;
        }
        // No advert interrupts her when she comes back from the store.
        AdLogicManager.Instance.IsNextBreakSpared = true;
        var order = new Order(row.Id, goods.Id, userData, FreeCopies.Of(GetSaleConfigByShopId(row.Id)));
        Purchases.PurchaseProduct(row.Product_id, OnPurchased, "", order.Write());
    }

    /// <summary>
    /// Completes an open payment of that product, or of any, as if it had just been bought. When the server does not answer, nothing
    /// is told: the payment waits, and the waiting sign disappears by itself.
    /// </summary>
    public void RequestUnfulfilledPaymentsAndTryVerify(string checkProductId = "") =>
        Purchases.RequestUnfulfilledPaymentsAndTryVerify(
            (success, productId, product, reason) =>
            {
                // Without the server's list no product was tried.
                if (productId is not null)
                    OnPurchased(success, productId, product, reason);
            },
            checkProductId
        );

    /// <summary>Takes up an open payment of any product, without a message when there is none.</summary>
    public void CheckVerifyUnfulfilledPayments() => Purchases.RequestUnfulfilledPaymentsAndTryVerify(OnRecovered);

    public void OnPurchased(bool success, string? productId, Product? product, PurchaseFailureReason reason)
    {
        WaitingManager.Instance.CloseWindow();
        if (success && product is not null)
            Grant(product);
        else
            Fail(productId, product, reason);
    }

    public void RestorePurchases()
    {
        // This waiting sign is apart from that of a purchase, because a late answer must not take the other one away.
        WaitingCtrl.Instance.OpenWindow(RestorePatience);
        Purchases.RestorePurchases(productIds =>
        {
            WaitingCtrl.Instance.CloseWindow();
            if (productIds.Count > 0)
                CommonUtils.Tell("UI_store_common_restore_purchase_notice");
            productIds.ForEach(OnRestorePurchase);
        });
    }

    /// <summary>Grants and counts a row that is paid for: with money, or, without a transaction, by a video.</summary>
    public void GetIPAReward(Shop row, string transactionId = "", string userData = "") =>
        StorageManager.Instance.InOneWrite(() =>
        {
            var goods = GoodsRowOf(row);
            Give(goods, userData);
            Count(row, transactionId);
            Fly(goods);
        });

    /// <summary>Today's purchases of a row.</summary>
    public StorageStoreItem GetStorageItem(int id)
    {
        var item = Saved.StoreItems.GetOrAdd(id, static _ => new());
        if (!Days.IsToday(item.BuyTime / 1000))
            item.BuyCount = 0;
        return item;
    }

    public int GetTodayBuyCount(int id) => GetStorageItem(id).BuyCount;

    public bool IsSoldOut(Shop row) => row.Type == eStoreProductType.LimitBundle && GetTodayBuyCount(row.Id) >= row.LmtNum;

    public void AddItemCount(int id)
    {
        var item = GetStorageItem(id);
        item.BuyCount++;
        item.BuyTime = Utils.GetTimeStamp();
    }

    protected override void Awake()
    {
        EventManager.Instance.Subscribe<UnfulfilledPaymentPending>(OnPending);
        EventManager.Instance.Subscribe<LoginEvent>(OnSignedIn);
    }

    protected override void Update(float dt)
    {
        if (pendingProductId is not { } productId || !IsCalm)
            return;
        pendingProductId = null;
        Purchases.VerifyUnfulfilledPayment(OnRecovered, productId);
    }

    private static bool IsLasting(int purchaseType) =>
        (EProductType)purchaseType is EProductType.NONCONSUMABLE or EProductType.SUBSCRIPTION;

    private void OnPending(UnfulfilledPaymentPending pending) => pendingProductId = pending.data?.ProductId;

    // The player did not start this now, so only the listeners hear that a payment was refused.
    private void OnRecovered(bool success, string? productId, Product? product, PurchaseFailureReason reason)
    {
        if (product is null)
            return;
        if (success)
            Grant(product);
        else if (RowOf(productId) is { } row)
            Announce(false, row, product.transactionID ?? "");
    }

    /// <summary>The rows that the payment of a product is for.</summary>
    private (Shop Row, Shop? Goods, Order Order)? Resolve(string productId)
    {
        var order = Order.Read(Purchases.GetUserData(productId));
        var row = ShopRows.All.FirstOrDefault(each => each.Id == order.RowId && each.Product_id == productId) ?? RowOf(productId);
        if (row is null)
            return null;
        // A sale may have ended since, so the order knows its goods.
        var ordered =
            row.Type == eStoreProductType.Sale ? ShopRows.All.FirstOrDefault(each => each.Id == order.GoodsRowId) : null;
        return (row, ordered ?? GoodsRowOf(row), order);
    }

    /// <summary>
    /// Runs inside the one write that also notes the payment as granted. The goods come before any other change: if they cannot be
    /// given, the payment stays open.
    /// </summary>
    private void Grant(Product product)
    {
        var paid = Resolve(product.definition.id);
        if (paid is null)
        {
            Log.Warning("shop Config not found in OnPurchased");
            return;
        }
        var (row, goods, order) = paid.Value;
        // The store may have lost the transaction's id meanwhile.
        var transaction = string.IsNullOrEmpty(product.transactionID) ? "unknown" : product.transactionID;
        Give(goods, order.UserData);
        ClientUserGroupModel.Instance.RecordPurchaseSuccess(row.Product_id);
        Count(row, transaction, order.Promise);
        Fly(goods);
        OnPurchaseSuccBi(row);
        StorageManager.Instance.SyncForceRemote = true;
    }

    /// <summary>Counts a purchase whose goods are given, and tells everybody.</summary>
    private void Count(Shop row, string transactionId, FreeCopies? promise = null)
    {
        AddBuyCount(row.Id, promise);
        if (transactionId.Length > 0 && Saved.FirstRevenueTime == 0)
            Saved.FirstRevenueTime = Utils.GetTimeStamp();
        Announce(true, row, transactionId);
        EventDispatcher.Queue(EventEnum.HOTEL_PURCHASE_SUCCESS, row.Id);
    }

    // Only her own no is answered.
    private void Fail(string? productId, Product? product, PurchaseFailureReason reason)
    {
        if (RowOf(productId) is not { } row)
        {
            Log.Warning("shop Config not found in OnPurchased");
            return;
        }
        if (reason == PurchaseFailureReason.UserCancelled)
            CommonUtils.Tell("UI_purchase_failed_desc_05");
        Announce(false, row, product?.transactionID ?? "");
        if (row.PurchaseType == (int)EProductType.CONSUMABLE)
            return;
        // What she owns already is restored; if we do not know of it, the store may.
        if (CommonUtils.HasProduct(row))
            OnRestorePurchase(row.Product_id);
        else
            Purchases.RestorePurchases(productIds => productIds.ForEach(OnRestorePurchase));
    }
}
