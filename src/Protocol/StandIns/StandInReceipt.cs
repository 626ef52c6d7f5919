using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Protocol;

/// <summary>
/// The receipt of our stand-in store for a test purchase. It is signed with the API secret, which the game has too: that is
/// enough to recognise damaged or foreign receipts, because nothing is charged.
/// </summary>
/// <param name="TransactionId">New for every purchase, as a GUID is: the server accepts each once.</param>
/// <param name="PriceUS">US dollars as text, "0.99".</param>
/// <param name="ExpiresAt">When a subscription ends, in milliseconds since 1970.</param>
public sealed record StandInReceipt(
    string ProductId,
    string TransactionId,
    string PriceUS,
    CCheckSubPayments.Types.PurchaseType Kind = CCheckSubPayments.Types.PurchaseType.Consumable,
    long ExpiresAt = 0,
    StandInReceipt.Outcome State = StandInReceipt.Outcome.Paid
)
{
    public const string Store = "TestStore";

    /// <summary>
    /// The server answers the last two with <see cref="ErrorCode.PaymentVerifyPurchasePending"/> and
    /// <see cref="ErrorCode.PaymentVerifyPurchaseCanceled"/>.
    /// </summary>
    public enum Outcome
    {
        Paid,
        Pending,
        Cancelled,
    }

    private sealed record Envelope(string? Store, string? TransactionID, string? Payload, string? Signature);

    /// <summary>JSON with the members "Store", "TransactionID", "Payload" and "Signature".</summary>
    public string Write(string secret)
    {
        var payload = JsonSerializer.Serialize(this);
        return JsonSerializer.Serialize(new Envelope(Store, TransactionId, payload, Sign(payload, secret)));
    }

    /// <summary>Null when the text is no receipt of our store or was changed.</summary>
    public static StandInReceipt? Read(string text, string secret)
    {
        try
        {
            var envelope = JsonSerializer.Deserialize<Envelope>(text);
            if (envelope is not { Store: Store, Payload: not null, Signature: not null })
                return null;
            var signature = Encoding.UTF8.GetBytes(envelope.Signature);
            if (!CryptographicOperations.FixedTimeEquals(signature, Encoding.UTF8.GetBytes(Sign(envelope.Payload, secret))))
                return null;
            var receipt = JsonSerializer.Deserialize<StandInReceipt>(envelope.Payload);
            return receipt is { ProductId: not null, TransactionId.Length: > 0, PriceUS: not null } ? receipt : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private static string Sign(string payload, string secret) =>
        Convert.ToHexStringLower(HMACSHA256.HashData(Encoding.UTF8.GetBytes(secret), Encoding.UTF8.GetBytes(payload)));
}
