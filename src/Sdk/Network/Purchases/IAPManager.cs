using System.Globalization;
using Engine;
using Sdk.Core;
using Sdk.Plugins;
using static Protocol.BiEventCommon.Types;

namespace Sdk.Network;

/// <summary>
/// Called once, when a purchase has ended. After a success it must grant the goods before it returns: they are saved in one write
/// with the record that they were granted.
/// </summary>
public delegate void PurchaseCallback(bool success, string? productId, Product? product, PurchaseFailureReason reason);

/// <summary>
/// Buys from the store, with a payment on the game server around each purchase. Reached through <see cref="SDK.iapManager"/>.
/// </summary>
public sealed partial class IAPManager : IStoreListener
{
    public const float checkPendingPurchaseInterval = 60;

    private const float InitRetrySeconds = 5;

    private List<string> consumableProductIds = [];
    private List<string> nonconsumableProductIds = [];
    private List<string> subProductIds = [];
    private IStore? store;
    private bool isInitializing;
    private float initClock;
    private float checkPendingPurchaseClock;

    internal IAPManager()
    {
        TimerManager.Instance.AddDelegate(_ => Update(Time.RealDelta));
        EventManager.Instance.Subscribe<LoginEvent>(_ => CheckPendingSoon());
    }

    public bool IsInitialized() => store is not null;

    /// <summary>Asks the store for these products; a list that is null stays as it was.</summary>
    public void Init(List<string>? consumables, List<string>? nonconsumables, List<string>? subscriptions)
    {
        if (IsInitialized())
            return;
        isInitializing = true;
        consumableProductIds = consumables ?? consumableProductIds;
        nonconsumableProductIds = nonconsumables ?? nonconsumableProductIds;
        subProductIds = subscriptions ?? subProductIds;
        LoadUnfulfilledPayments();
        Step(
            IapStep.Initialize,
            $"consumableProductIdsCount = {consumableProductIds.Count} nonconsumableProductIdsCount = {nonconsumableProductIds.Count}"
        );
        // Nothing to ask for yet. It still counts as initializing, so nothing is tried again until the game names its products.
        if (consumableProductIds.Count == 0)
            return;
        var ids = consumableProductIds.Concat(nonconsumableProductIds).Concat(subProductIds).Distinct();
        SDK.GetInstance().Store.Initialize([.. ids.Select(id => new ProductDefinition(id, GetProductTypeByProductId(id)))], this);
    }

    /// <summary>The store's catalogue; null until it has answered.</summary>
    public IReadOnlyList<Product>? GetAllProductInfo() => store?.Products;

    public EProductType GetProductTypeByProductId(string? productId) =>
        string.IsNullOrEmpty(productId) ? EProductType.UNKNOWN
        : consumableProductIds.Contains(productId) ? EProductType.CONSUMABLE
        : nonconsumableProductIds.Contains(productId) ? EProductType.NONCONSUMABLE
        : subProductIds.Contains(productId) ? EProductType.SUBSCRIPTION
        : EProductType.UNKNOWN;

    public void OnInitialized(IStore controller)
    {
        store = controller;
        isInitializing = false;
        Log.Info("IAPManager: On Initialized Successfully !");
        var first = controller.Products.Select(static product => product.metadata).OfType<ProductMetadata>().FirstOrDefault();
        if (!IAPUtils.Has_Inited && first is not null)
        {
            // The price without its number is the currency's symbol.
            var number = first.localizedPrice.ToString("#0.00", CultureInfo.CurrentCulture);
            IAPUtils.DeviceCurrencyCode = first.isoCurrencyCode;
            IAPUtils.DeviceCurrencySymbol = first.localizedPriceString.Replace(number, "").Trim();
            IAPUtils.Has_Inited = true;
        }
        CheckPendingSoon();
        EventManager.Instance.Trigger<IAPInitialized>().Trigger();
        Step(IapStep.InitializeSuccess);
    }

    public void OnInitializeFailed(InitializationFailureReason reason, string? message = null)
    {
        isInitializing = false;
        if (message is not null)
            Warn($"OnInitializeFailed. Reason: {reason}. Message: {message}");
        Warn(
            reason switch
            {
                InitializationFailureReason.PurchasingUnavailable =>
                    "Billing disabled! Ask the user if billing is disabled in device settings.",
                InitializationFailureReason.NoProductsAvailable =>
                    "No products available for purchase! Developer configuration error; check product metadata!",
                _ => "Is your App correctly uploaded on the relevant publisher console?",
            }
        );
        Step(IapStep.InitializeFailure, $"{reason} {message}".TrimEnd());
    }

    private void Update(float dt)
    {
        if (!IsInitialized())
        {
            TryInit(dt);
            return;
        }
        checkPendingPurchaseClock += dt;
        if (checkPendingPurchaseClock < checkPendingPurchaseInterval)
            return;
        checkPendingPurchaseClock = 0;
        CloseSettledPayment();
        CheckPendingPurchase();
    }

    private void TryInit(float dt)
    {
        initClock += dt;
        if (initClock < InitRetrySeconds)
            return;
        initClock = 0;
        if (!isInitializing && DeviceHelper.GetNetworkStatus() != NetworkStatus.NoNetwork)
            Init(null, null, null);
    }

    // Lets the next check of open payments run at once, not in a minute.
    private void CheckPendingSoon() => checkPendingPurchaseClock = checkPendingPurchaseInterval;

    private Product? Find(string productId) => store?.Products.FirstOrDefault(product => product.definition.id == productId);

    private static void Warn(string text) => Log.Warning("IAPManager: " + text);

    private static void Step(
        IapStep step,
        string data = "",
        string productId = "",
        string paymentId = "",
        string transactionId = ""
    ) =>
        BIManager.Instance.SendCommonEvent(
            new IapDetail
            {
                IapStep = step,
                Data = data,
                ProductId = productId,
                PaymentId = paymentId,
                TransactionId = transactionId,
            }
        );

    private static void Step(IapStep step, string data, UnfulfilledPayment payment)
    {
        // The reports expect this word for a payment that is closed without a transaction.
        var lacksTransaction = step == IapStep.Fulfill && payment.TransactionId.Length == 0;
        Step(step, data, payment.ProductId, payment.PaymentId, lacksTransaction ? "null" : payment.TransactionId);
    }
}
