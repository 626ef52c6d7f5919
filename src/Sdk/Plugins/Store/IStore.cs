namespace Sdk.Plugins;

/// <summary>A store that sells for money. It calls back on the main thread, never inside the call.</summary>
public interface IStore
{
    IReadOnlyList<Product> Products { get; }

    /// <summary>The store's own name for its last failure.</summary>
    string LastErrorCode { get; }

    string? LastFailureDescription { get; }

    /// <summary>Asks for the products. Purchases that were never confirmed are then delivered again.</summary>
    void Initialize(IReadOnlyList<ProductDefinition> wanted, IStoreListener listener);

    void InitiatePurchase(Product product);

    /// <summary>Called when the player has her goods: the store then closes the transaction.</summary>
    void ConfirmPendingPurchase(Product product);

    SubscriptionInfo? ReadSubscription(Product product);
}

/// <summary>Called by the store.</summary>
public interface IStoreListener
{
    void OnInitialized(IStore controller);

    void OnInitializeFailed(InitializationFailureReason reason, string? message = null);

    /// <summary>The product is paid for, now or in an earlier run.</summary>
    PurchaseProcessingResult ProcessPurchase(Product purchased);

    void OnPurchaseFailed(Product product, PurchaseFailureReason reason);

    /// <summary>Another person, such as a parent, has to allow the purchase first.</summary>
    void OnDeferred(Product product);
}

/// <summary>
/// Whether the store may close a transaction now, or must wait for <see cref="IStore.ConfirmPendingPurchase"/>.
/// </summary>
public enum PurchaseProcessingResult
{
    Complete,
    Pending,
}

public enum InitializationFailureReason
{
    PurchasingUnavailable,
    NoProductsAvailable,
    AppNotKnown,
}

/// <summary>The names are used in the statistics.</summary>
public enum PurchaseFailureReason
{
    PurchasingUnavailable = 0,
    ExistingPurchasePending = 1,
    ProductUnavailable = 2,
    SignatureInvalid = 3,
    UserCancelled = 4,
    PaymentDeclined = 5,
    DuplicateTransaction = 6,
    Unknown = 7,
}
