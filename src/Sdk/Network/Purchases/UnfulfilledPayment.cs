using System.Text.Json.Serialization;

namespace Sdk.Network;

/// <summary>How far a payment has come. The numbers are stored.</summary>
public enum PaymentStatus
{
    /// <summary>The server has made it.</summary>
    PREPARED = 0,

    /// <summary>The receipt was sent to the server.</summary>
    BEFORE_VERIFIED = 1,

    /// <summary>The server has accepted the receipt; the goods are owed.</summary>
    VERIFIED = 2,

    /// <summary>The server has refused the receipt for good.</summary>
    VERIFYFAILED = 3,

    /// <summary>The goods are in the save; store and server may not know it yet.</summary>
    FULFILLED = 4,
}

/// <summary>A purchase between its start and the server's last word. The properties' names are stored.</summary>
public sealed class UnfulfilledPayment
{
    public string PaymentId { get; set; } = "";

    public string ProductId { get; set; } = "";

    public string TransactionId { get; set; } = "";

    public PaymentStatus Status { get; set; }

    public string Receipt { get; set; } = "";

    /// <summary>What the buyer wants to know again when the goods are granted.</summary>
    public string UserData { get; set; } = "";

    /// <summary>It is paid, and no running purchase looks after it.</summary>
    public bool pending { get; set; }

    /// <summary>This run has told the store to close it.</summary>
    [JsonIgnore]
    public bool IsClosedInStore { get; set; }

    /// <summary>Granted or refused: nothing is left but to close it.</summary>
    [JsonIgnore]
    public bool IsSettled => Status is PaymentStatus.FULFILLED or PaymentStatus.VERIFYFAILED;

    /// <summary>The store has charged, and the player has nothing yet.</summary>
    [JsonIgnore]
    public bool IsOwed => !IsSettled && Receipt.Length > 0;
}
