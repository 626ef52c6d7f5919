using System.Globalization;
using Engine;
using Engine.Data;
using Protocol;
using Sdk.Core;
using static Sdk.Plugins.PurchaseFailureReason;

namespace Sdk.Plugins;

/// <summary>
/// A store that charges nothing. Like a real one it keeps its own records, apart from the save: the receipts of unconfirmed
/// purchases, and of lasting products.
/// </summary>
/// <param name="describe">Title and price of a product id; null for one that is not sold.</param>
/// <param name="ask">Shows the player the product and its price, and calls back once with whether she buys it.</param>
public sealed class StandInStore(Func<string, ProductMetadata?> describe, Action<Product, Action<bool>> ask) : IStore
{
    public const string FileName = "test-store.json";

    private const string Open = "open/";
    private const string Kept = "kept/";

    private static readonly TimeSpan Period = TimeSpan.FromDays(30);

    private PreferenceStore records = new();
    private IStoreListener listener = null!;

    public IReadOnlyList<Product> Products { get; private set; } = [];

    public string LastErrorCode { get; private set; } = "";

    public string? LastFailureDescription { get; private set; }

    /// <summary>For developers: the error that every purchase ends with after the player has agreed to it.</summary>
    public PurchaseFailureReason? Failure { get; set; }

    /// <summary>For developers: the result that receipts contain. The server accepts only paid ones.</summary>
    public StandInReceipt.Outcome Outcome { get; set; }

    private static string Secret => ConfigurationController.Instance.APIServerSecret;

    public static ProductMetadata InDollars(string title, string description, decimal price) =>
        new(title, description, price, "$" + price.ToString("0.00", CultureInfo.InvariantCulture), "USD");

    public void Initialize(IReadOnlyList<ProductDefinition> wanted, IStoreListener listener) =>
        MainThread.Post(() =>
        {
            this.listener = listener;
            try
            {
                records = new PreferenceStore(PlayerFolder.Location is { } folder ? Path.Combine(folder, FileName) : null);
            }
            catch (Exception error) when (error is UnreadableFileException || DiskErrors.IsOfDisk(error))
            {
                listener.OnInitializeFailed(InitializationFailureReason.PurchasingUnavailable, error.Message);
                return;
            }
            Products = [.. wanted.Select(definition => new Product(definition, describe(definition.id)))];
            if (!Products.Any(static product => product.availableToPurchase))
            {
                listener.OnInitializeFailed(InitializationFailureReason.NoProductsAvailable);
                return;
            }
            foreach (var product in Products)
                ReadReceipt(product);
            listener.OnInitialized(this);
            foreach (var product in Products.Where(IsOpen))
                Deliver(product);
        });

    public void InitiatePurchase(Product product)
    {
        MainThread.Post(() =>
        {
            if (IsOwned(product))
                Fail(product, DuplicateTransaction, "owned already");
            else
                ask(product, OnAnswered);
        });

        void OnAnswered(bool agreed)
        {
            var refusal = agreed ? TryCharge(product) : UserCancelled;
            MainThread.Post(() =>
            {
                if (refusal is { } reason)
                    Fail(product, reason, agreed ? "not charged" : null);
                else
                    Deliver(product);
            });
        }
    }

    public void ConfirmPendingPurchase(Product product)
    {
        if (!IsOpen(product))
            return;
        var id = product.definition.id;
        if (
            product.definition.type != EProductType.CONSUMABLE
            && StandInReceipt.Read(product.receipt, Secret) is { State: StandInReceipt.Outcome.Paid }
        )
            records.SetString(Kept + id, product.receipt);
        records.DeleteKey(Open + id);
        records.Flush();
        ReadReceipt(product);
    }

    public SubscriptionInfo? ReadSubscription(Product product)
    {
        if (StandInReceipt.Read(product.receipt, Secret) is not { ExpiresAt: > 0 } receipt)
            return null;
        var end = DateTime.UnixEpoch.AddMilliseconds(receipt.ExpiresAt);
        return new(end, end - Host.Clock(), Period);
    }

    /// <summary>Whether a purchase is still open, or the product lasts. A subscription can be bought again when it has run out.</summary>
    private bool IsOwned(Product product)
    {
        if (IsOpen(product))
            return true;
        return product.hasReceipt && ReadSubscription(product) is not { IsExpired: true };
    }

    /// <summary>Whether the game has not confirmed the last purchase yet.</summary>
    private bool IsOpen(Product product) => records.HasKey(Open + product.definition.id);

    /// <summary>Why the purchase fails; null when it is paid.</summary>
    private PurchaseFailureReason? TryCharge(Product product)
    {
        if (Failure is not null)
            return Failure;
        return Charge(product) ? null : PurchasingUnavailable;
    }

    private bool Charge(Product product)
    {
        var (id, type) = product.definition;
        var price = product.metadata!.localizedPrice.ToString("0.00", CultureInfo.InvariantCulture);
        var end = type == EProductType.SUBSCRIPTION ? Utils.GetTimeStamp(Host.Clock() + Period) : 0;
        // Both kinds have the same numbers.
        var purchaseType = (CCheckSubPayments.Types.PurchaseType)type;
        var receipt = new StandInReceipt(id, $"{Guid.NewGuid()}", price, purchaseType, end, Outcome);
        records.SetString(Open + id, receipt.Write(Secret));
        if (!records.Flush())
            records.DeleteKey(Open + id);
        ReadReceipt(product);
        return IsOpen(product);
    }

    /// <summary>Sets the product's receipt from the store's records.</summary>
    private void ReadReceipt(Product product)
    {
        product.receipt = records.GetString(Open + product.definition.id, records.GetString(Kept + product.definition.id));
        if (product.hasReceipt)
            product.transactionID = StandInReceipt.Read(product.receipt, Secret)?.TransactionId ?? "unknown";
    }

    private void Deliver(Product product)
    {
        if (listener.ProcessPurchase(product) == PurchaseProcessingResult.Complete)
            ConfirmPendingPurchase(product);
    }

    private void Fail(Product product, PurchaseFailureReason reason, string? description)
    {
        LastErrorCode = $"{(int)reason}";
        LastFailureDescription = description;
        listener.OnPurchaseFailed(product, reason);
    }
}
