using System.Text.Json;
using Engine;
using Engine.Data;
using Protocol;
using Sdk.Core;
using static Sdk.Plugins.PurchaseFailureReason;

namespace Sdk.Network;

// Payments that were left open because the program ended or the server did not answer: one record for each product.
public sealed partial class IAPManager
{
    public const string UNFULFILLED_PAYMENTS_KEY = "unfulfilled_payments";

    private readonly Dictionary<string, UnfulfilledPayment> unfulfilledPayments = [];

    /// <summary>Whether the game knows the goods of a payment. Unknown ones stay open for a later version.</summary>
    public Predicate<UnfulfilledPayment> CanGrant { get; set; } = static _ => true;

    public bool OwesAnything => Owed.Any();

    /// <summary>Whether the product is paid for and not yet granted.</summary>
    public bool IsProductAlreadyOwned(string productId) => unfulfilledPayments.GetValueOrDefault(productId) is { IsOwed: true };

    public string GetUserData(string productId) => unfulfilledPayments.GetValueOrDefault(productId)?.UserData ?? "";

    /// <summary>Takes the payment's id from the server, unless the server has already checked the one we have.</summary>
    public void SetUnfulfilledPaymentId(string productId, string paymentId)
    {
        if (productId.Length == 0 || paymentId.Length == 0)
        {
            Warn($"SetUnfulfilledPaymentId error productId : {productId} paymentId: {paymentId}");
        }
        else if (
            unfulfilledPayments.GetValueOrDefault(productId) is { Status: <= PaymentStatus.BEFORE_VERIFIED } payment
            && payment.PaymentId != paymentId
            && !isPurchaseInProgress
        )
        {
            payment.PaymentId = paymentId;
            SaveUnfulfilledPayments();
        }
    }

    /// <summary>The first payment that still has to be verified and granted. The game gets an event for it.</summary>
    public UnfulfilledPayment? CheckPendingPurchase()
    {
        if (isPurchaseInProgress || Owed.FirstOrDefault(static payment => payment.pending) is not { } waiting)
            return null;
        EventManager.Instance.Trigger<UnfulfilledPaymentPending>().Data(waiting).Trigger();
        return waiting;
    }

    /// <summary>Finishes the paid purchase of that product, or, without a product, the first one.</summary>
    public void VerifyUnfulfilledPayment(PurchaseCallback? cb, string productId = "")
    {
        if (store is not { Products.Count: > 0 } || unfulfilledPayments.Count == 0)
            cb?.Invoke(false, productId, null, SignatureInvalid);
        else if (isPurchaseInProgress)
            cb?.Invoke(false, productId, null, DuplicateTransaction);
        else if (Owed.FirstOrDefault(each => productId.Length == 0 || each.ProductId == productId) is not { } payment)
            cb?.Invoke(false, productId, null, Unknown);
        else
        {
            Log.Info("IAPManager: taking up the payment of " + payment.ProductId);
            isPurchaseInProgress = true;
            callback = cb;
            var product = Find(payment.ProductId)!;
            VerifyPayment(product, payment, VerifyRetries);
        }
    }

    /// <summary>Asks the server for its open payments, then finishes a paid purchase.</summary>
    public void RequestUnfulfilledPaymentsAndTryVerify(PurchaseCallback? cb, string checkProductId = "") =>
        APIManager.Instance.Send<CListUnfulfilledPayments, SListUnfulfilledPayments>(
            new(),
            reply =>
            {
                Log.Info("CListUnfulfilledPayments success !");
                foreach (var open in reply.Payments)
                    SetUnfulfilledPaymentId(open.ProductId, open.PaymentId);
                VerifyUnfulfilledPayment(cb, checkProductId);
            },
            (code, text, _) =>
            {
                // Nothing unusual without a network: the payments wait.
                Log.Info($"CListUnfulfilledPayments error : {code} {text}");
                cb?.Invoke(false, null, null, Unknown);
            }
        );

    // A product that the store no longer lists is skipped, so that it does not block the others.
    private IEnumerable<UnfulfilledPayment> Owed =>
        unfulfilledPayments.Values.Where(payment => payment.IsOwed && Find(payment.ProductId) is not null && CanGrant(payment));

    private void CloseSettledPayment()
    {
        // Goods are granted before payments are closed, because closing can take until a server's time-out.
        if (isPurchaseInProgress || !APIManager.Instance.HasNetwork || Owed.Any(static payment => payment.pending))
            return;
        if (unfulfilledPayments.Values.FirstOrDefault(static payment => payment.IsSettled) is { } settled)
            EndPurchase(settled);
    }

    private void LoadUnfulfilledPayments()
    {
        if (Utils.ReadFromLocal(UNFULFILLED_PAYMENTS_KEY, "") is not { Length: > 0 } text)
            return;
        try
        {
            var strict = new JsonSerializerOptions { RespectNullableAnnotations = true };
            var kept = JsonSerializer.Deserialize<Dictionary<string, UnfulfilledPayment?>>(text, strict) ?? [];
            foreach (var payment in kept.Values.OfType<UnfulfilledPayment>())
            {
                payment.pending = payment.IsOwed;
                unfulfilledPayments[payment.ProductId] = payment;
            }
        }
        catch (JsonException error)
        {
            Utils.SetAside(UNFULFILLED_PAYMENTS_KEY, error);
        }
    }

    private void KeepUnfulfilledPayments() =>
        Utils.SaveToLocal(UNFULFILLED_PAYMENTS_KEY, JsonSerializer.Serialize(unfulfilledPayments));

    // Saves in the background: the next request waits for it.
    private void SaveUnfulfilledPayments()
    {
        KeepUnfulfilledPayments();
        Preferences.Save();
    }
}
