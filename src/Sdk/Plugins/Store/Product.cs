namespace Sdk.Plugins;

/// <summary>A product that the game has asked the store for. Without metadata the store does not know it.</summary>
public sealed class Product(ProductDefinition definition, ProductMetadata? metadata)
{
    public ProductDefinition definition { get; } = definition;

    public ProductMetadata? metadata { get; } = metadata;

    public bool availableToPurchase => metadata is not null;

    /// <summary>The id of the last purchase.</summary>
    public string transactionID { get; set; } = "";

    /// <summary>The receipt of the last purchase; empty again once a consumable is confirmed.</summary>
    public string receipt { get; set; } = "";

    public bool hasReceipt => receipt.Length > 0;
}

/// <summary>Used up, kept for good, or kept for a time. The shop's tables hold these numbers.</summary>
public enum EProductType
{
    UNKNOWN = -1,
    CONSUMABLE = 0,
    NONCONSUMABLE = 1,
    SUBSCRIPTION = 2,
}

public sealed record ProductDefinition(string id, EProductType type)
{
    public string storeSpecificId => id;
}

/// <summary>Title, description and price as the store shows them to this player.</summary>
public sealed record ProductMetadata(
    string localizedTitle,
    string localizedDescription,
    decimal localizedPrice,
    string localizedPriceString,
    string isoCurrencyCode
);

public sealed record SubscriptionInfo(
    DateTime ExpireDate,
    TimeSpan RemainingTime,
    TimeSpan SubscriptionPeriod,
    TimeSpan FreeTrialPeriod = default
)
{
    public bool IsExpired => RemainingTime <= TimeSpan.Zero;

    public bool IsSubscribed => !IsExpired;
}
