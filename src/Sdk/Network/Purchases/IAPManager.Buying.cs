using Engine;
using Engine.Data;
using Protocol;
using Sdk.Core;
using Sdk.Plugins;
using static Protocol.BiEventCommon.Types;
using static Sdk.Plugins.PurchaseFailureReason;

namespace Sdk.Network;

// From the player's tap on a price to the store's receipt.
public sealed partial class IAPManager
{
    // One payment at a time is bought, taken up again or closed.
    private bool isPurchaseInProgress;

    // The product being bought; null unless the store's answer is awaited.
    private string? purchasingProductId;
    private PurchaseCallback? callback;
    private string attribution = "";

    /// <summary>Whether a caller is waiting for the end of a purchase.</summary>
    public bool IsBuying => callback is not null;

    /// <summary>Runs one purchase. The user's data stays with the payment: see <see cref="GetUserData"/>.</summary>
    public void PurchaseProduct(string productId, PurchaseCallback cb, string attribution = "", string userData = "")
    {
        Step(IapStep.Start, "", productId);
        if (!IsInitialized())
        {
            Warn($"PurchaseProduct {productId} failed. Not initialized.");
            cb(false, productId, null, PurchasingUnavailable);
        }
        else if (Obstacle(productId) is { } obstacle)
        {
            cb(false, productId, null, obstacle);
        }
        else if (Find(productId) is not { availableToPurchase: true } product)
        {
            Warn(
                $"PurchaseProduct: FAILED. Not purchasing product, either is not found or is not available for purchase productId = {productId}"
            );
            cb(false, productId, null, ProductUnavailable);
        }
        else
        {
            Log.Info($"IAPManager: Purchasing product asychronously: '{productId}'");
            if (attribution.Length > 0)
                this.attribution = attribution;
            PreparePayment(product, userData, cb);
        }
    }

    public PurchaseProcessingResult ProcessPurchase(Product purchased)
    {
        var id = purchased.definition.id;
        var transaction = purchased.transactionID;
        Log.Info("IAPManager: Purchase OK: " + id);
        // A receipt could be used by anybody who has it, so the statistics get only its checksum.
        Step(IapStep.Callback, Sha1.HashEx(purchased.receipt), id, "", transaction);
        var payment = unfulfilledPayments.GetValueOrDefault(id);
        if (payment is null || payment.IsSettled)
        {
            // The result "complete" lets the store close the purchase by itself.
            if (payment is not null && payment.TransactionId == transaction)
                payment.IsClosedInStore = true;
            var why = isPurchaseInProgress
                ? $"purchasingProductId:{purchasingProductId} not equal productId:{id}"
                : "purchase_not_in_progress";
            Step(IapStep.Callback, why, id, "", transaction);
            return PurchaseProcessingResult.Complete;
        }
        var isAwaited = purchasingProductId == id;
        if (isAwaited)
            purchasingProductId = null;
        // At each start the store reports an open purchase again, with the receipt that is kept here already.
        if (payment.Receipt.Length == 0)
        {
            payment.TransactionId = transaction;
            payment.Receipt = purchased.receipt;
        }
        if (isAwaited)
        {
            VerifyPayment(purchased, payment, VerifyRetries);
        }
        else
        {
            payment.pending = true;
            SaveUnfulfilledPayments();
            CheckPendingSoon();
        }
        return PurchaseProcessingResult.Pending;
    }

    public void OnPurchaseFailed(Product product, PurchaseFailureReason reason)
    {
        var id = product.definition.id;
        var text =
            $"OnPurchaseFailed product = {id} reason = {reason} error_code = {store?.LastErrorCode}"
            + (store?.LastFailureDescription is { } description ? " description = " + description : "");
        Log.Info(text);
        Step(IapStep.Failure, reason == Unknown ? reason + text : reason.ToString(), id);
        // The store still holds a purchase of which the game knows nothing. Unless it is closed, the product cannot be bought.
        if (reason == DuplicateTransaction && !IsProductAlreadyOwned(id))
        {
            MainThread.Post(() =>
            {
                store?.ConfirmPendingPurchase(product);
                Step(IapStep.Failure, "duplicate_transaction_not_owned_confirm", id);
            });
        }
        if (purchasingProductId != id)
            return;
        isPurchaseInProgress = false;
        purchasingProductId = null;
        TakeCallback()?.Invoke(false, id, product, reason);
    }

    public void OnDeferred(Product product)
    {
        Log.Info("Purchase deferred: " + product.definition.id);
        BIManager.Instance.SendException(new NotSupportedException("Deferred purchases on iOS are not handled yet"));
    }

    // A new payment replaces the product's old one, which must be neither running nor paid.
    private PurchaseFailureReason? Obstacle(string productId) =>
        isPurchaseInProgress ? DuplicateTransaction
        : IsProductAlreadyOwned(productId) ? ExistingPurchasePending
        : null;

    private void PreparePayment(Product product, string userData, PurchaseCallback cb)
    {
        var id = product.definition.id;
        APIManager.Instance.Send<CPreparePayment, SPreparePayment>(
            new() { ProductId = id },
            reply => OnPrepared(reply.Payment),
            (code, text, _) => Fail(code, text)
        );

        void OnPrepared(Payment? made)
        {
            var isForAnother = made is { ProductId.Length: > 0 } && made.ProductId != id;
            if (made is not { PaymentId.Length: > 0 } || isForAnother)
            {
                Fail(ErrorCode.UnknownError, "the reply names no payment");
            }
            else if (Obstacle(id) is { } obstacle)
            {
                Step(IapStep.Prepare, "success", id, made.PaymentId);
                cb(false, id, null, obstacle);
            }
            else
            {
                Initiate(
                    new UnfulfilledPayment
                    {
                        PaymentId = made.PaymentId,
                        ProductId = id,
                        UserData = userData,
                    }
                );
            }
        }

        void Initiate(UnfulfilledPayment payment)
        {
            Log.Info($"prepare purchase with productId = {id} paymentId = {payment.PaymentId}");
            unfulfilledPayments[id] = payment;
            KeepUnfulfilledPayments();
            // Without its record on disk, an interrupted purchase would be closed without the player getting her goods.
            if (!Preferences.Flush())
            {
                Fail(ErrorCode.UnknownError, "the payment cannot be saved");
                return;
            }
            Step(IapStep.Prepare, "success", payment);
            isPurchaseInProgress = true;
            purchasingProductId = id;
            callback = cb;
            Step(IapStep.Initiate, "", id);
            store!.InitiatePurchase(product);
        }

        void Fail(ErrorCode code, string text)
        {
            Warn($"prepare purchase failed with errno = {code} errmsg = {text}");
            Step(IapStep.Prepare, text, id);
            cb(false, id, product, ProductUnavailable);
        }
    }

    private PurchaseCallback? TakeCallback()
    {
        var taken = callback;
        callback = null;
        return taken;
    }
}
