using System.Text.Json.Serialization;

namespace Sdk.Network;

/// <summary>How far a payment has come. The numbers are stored.</summary>
public enum PaymentStatus
{
    /// <summary>The server has created the payment.</summary>
    PREPARED = 0,

    /// <summary>The receipt was sent to the server.</summary>
    BEFORE_VERIFIED = 1,

    /// <summary>The server has accepted the receipt; the goods are owed.</summary>
    VERIFIED = 2,

    /// <summary>The server has refused the receipt for good.</summary>
    VERIFYFAILED = 3,

    /// <summary>The goods are in the save; store and server may not have been told yet.</summary>
    FULFILLED = 4,
}

/// <summary>A purchase from its start to the server's last answer. The properties' names are stored.</summary>
public sealed class UnfulfilledPayment
{
    public string PaymentId { get; set; } = "";

    public string ProductId { get; set; } = "";

    public string TransactionId { get; set; } = "";

    public PaymentStatus Status { get; set; }

    public string Receipt { get; set; } = "";

    /// <summary>Data of the caller, which it needs when the goods are granted.</summary>
    public string UserData { get; set; } = "";

    /// <summary>Whether the check that runs every minute has to take it up.</summary>
    public bool pending { get; set; }

    /// <summary>Whether the store was told to close it in this run.</summary>
    [JsonIgnore]
    public bool IsClosedInStore { get; set; }

    /// <summary>Whether it was granted or refused, so that it only has to be closed.</summary>
    [JsonIgnore]
    public bool IsSettled => Status is PaymentStatus.FULFILLED or PaymentStatus.VERIFYFAILED;

    /// <summary>Whether the store has charged the player and she has not got her goods yet.</summary>
    [JsonIgnore]
    public bool IsOwed => !IsSettled && Receipt.Length > 0;
}
