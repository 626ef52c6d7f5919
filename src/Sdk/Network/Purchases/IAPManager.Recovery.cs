using System.Text.Json;
using Engine.Data;
using Protocol;
using Sdk.Core;
using static Sdk.Plugins.PurchaseFailureReason;

namespace Sdk.Network;

// Payments that a kill or a silent server has left open: one record for each product.
public sealed partial class IAPManager
{
    public const string UNFULFILLED_PAYMENTS_KEY = "unfulfilled_payments";

    private readonly Dictionary<string, UnfulfilledPayment> unfulfilledPayments = [];

    /// <summary>Whether the game knows what a payment is for. One that it does not know stays open for a later version.</summary>
    public Predicate<UnfulfilledPayment> CanGrant { get; set; } = static _ => true;

    public bool OwesAnything => Owed.Any();

    /// <summary>Whether the product is paid for and not yet granted.</summary>
    public bool IsProductAlreadyOwned(string productId) => unfulfilledPayments.GetValueOrDefault(productId) is { IsOwed: true };

    public string GetUserData(string productId) => unfulfilledPayments.GetValueOrDefault(productId)?.UserData ?? "";

    /// <summary>Takes the server's word for a payment's id, as long as the server has not judged the one we have.</summary>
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

    /// <summary>The first payment that waits for somebody to verify and grant it; the game is told of it.</summary>
    public UnfulfilledPayment? CheckPendingPurchase()
    {
        if (isPurchaseInProgress || Owed.FirstOrDefault(static payment => payment.pending) is not { } waiting)
            return null;
        EventManager.Instance.Trigger(new UnfulfilledPaymentPending(waiting));
        return waiting;
    }

    /// <summary>Brings the paid purchase of that product to its end; without a product, the first there is.</summary>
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
            DebugUtil.Log("IAPManager: taking up the payment of " + payment.ProductId);
            isPurchaseInProgress = true;
            callback = cb;
            var product = Find(payment.ProductId)!;
            VerifyPayment(product, payment, VerifyRetries);
        }
    }

    /// <summary>The same, after asking the server which payments it holds open.</summary>
    public void RequestUnfulfilledPaymentsAndTryVerify(PurchaseCallback? cb, string checkProductId = "") =>
        APIManager.Instance.Send<CListUnfulfilledPayments, SListUnfulfilledPayments>(
            new(),
            reply =>
            {
                DebugUtil.Log("CListUnfulfilledPayments success !");
                foreach (var open in reply.Payments)
                    SetUnfulfilledPaymentId(open.ProductId, open.PaymentId);
                VerifyUnfulfilledPayment(cb, checkProductId);
            },
            (code, text, _) =>
            {
                DebugUtil.LogWarning("CListUnfulfilledPayments error : {0} {1}", code, text);
                cb?.Invoke(false, null, null, Unknown);
            }
        );

    // A product that the store no longer lists must not stand in the way of the others.
    private IEnumerable<UnfulfilledPayment> Owed =>
        unfulfilledPayments.Values.Where(payment => payment.IsOwed && Find(payment.ProductId) is not null && CanGrant(payment));

    private void CloseSettledPayment()
    {
        // Goods first: closing can take a silent server's whole time-out.
        if (
            !isPurchaseInProgress
            && APIManager.Instance.HasNetwork
            && !Owed.Any(static payment => payment.pending)
            && unfulfilledPayments.Values.FirstOrDefault(static payment => payment.IsSettled) is { } settled
        )
            FulfillPayment(settled);
    }

    private void LoadUnfulfilledPayments()
    {
        if (Utils.ReadFromLocal(UNFULFILLED_PAYMENTS_KEY, "") is not { Length: > 0 } text)
            return;
        try
        {
            var strict = new JsonSerializerOptions { RespectNullableAnnotations = true };
            foreach (
                var payment in JsonSerializer
                    .Deserialize<Dictionary<string, UnfulfilledPayment?>>(text, strict)
                    ?.Values.OfType<UnfulfilledPayment>()
                    ?? []
            )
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

    // In the background: the next request waits for it.
    private void SaveUnfulfilledPayments()
    {
        KeepUnfulfilledPayments();
        Preferences.Save();
    }
}
