using System.Globalization;
using System.Text.Json;
using Engine;
using Engine.Data;
using Protocol;
using Sdk.Core;
using Sdk.Plugins;
using Sdk.Storage;
using static Protocol.BiEventCommon.Types;
using static Sdk.Plugins.PurchaseFailureReason;

namespace Sdk.Network;

// From the receipt to the goods. Each step is on disk before the next begins, and can be repeated.
public sealed partial class IAPManager
{
    private const int VerifyRetries = 3;

    private void VerifyPayment(Product product, UnfulfilledPayment payment, int leftRetryCount)
    {
        if (payment.Status == PaymentStatus.VERIFIED)
        {
            MainThread.Post(() => DoConfirmPendingPurchaseByID(product, payment));
            return;
        }
        // The payment is pending from here on: if no answer comes, the check that runs every minute takes it up.
        payment.Status = PaymentStatus.BEFORE_VERIFIED;
        payment.pending = true;
        SaveUnfulfilledPayments();
        var request = new CVerifyPayment
        {
            PaymentId = payment.PaymentId,
            TransactionId = payment.TransactionId,
            Receipt = payment.Receipt,
            Attribution = attribution,
            IsoCurrencyCode = product.metadata?.isoCurrencyCode ?? "",
            LocalizedPrice = product.metadata?.localizedPrice.ToString(CultureInfo.InvariantCulture) ?? "",
        };
        APIManager.Instance.Send<CVerifyPayment, SVerifyPayment>(
            request,
            reply =>
            {
                if (reply.Payment is { } verified)
                    OnVerified(product, payment, verified);
                else
                    Fail(ErrorCode.UnknownError, "the reply names no payment");
            },
            (code, text, _) => Fail(code, text)
        );

        void Fail(ErrorCode code, string text)
        {
            Warn($"verify purchase productId {payment.ProductId} failed with errno = {code} errmsg = {text}");
            Step(IapStep.Verify, text, payment);
            var reason = ReasonOf(code);
            if (reason is PaymentDeclined or UserCancelled)
            {
                payment.Status = PaymentStatus.VERIFYFAILED;
                payment.pending = false;
                SaveUnfulfilledPayments();
            }
            else if (leftRetryCount > 0)
            {
                VerifyPayment(product, payment, leftRetryCount - 1);
                return;
            }
            else if (reason == ExistingPurchasePending)
            {
                // The money is still on its way, so the check that runs every minute leaves this payment alone until the next start.
                payment.pending = false;
            }
            MainThread.Post(() => DoConfirmPurchaseFailedByID(product, payment, reason));
        }
    }

    private static PurchaseFailureReason ReasonOf(ErrorCode code) =>
        code switch
        {
            ErrorCode.PaymentNotExistsError or ErrorCode.PaymentAlreadyFulfilledError or ErrorCode.PaymentVerifyError =>
                PaymentDeclined,
            ErrorCode.PaymentVerifyPurchaseCanceled => UserCancelled,
            ErrorCode.PaymentVerifyPurchasePending => ExistingPurchasePending,
            _ => Unknown,
        };

    private void OnVerified(Product product, UnfulfilledPayment payment, Payment verified)
    {
        var outcome = verified.IsDuplicate ? "duplicate" : "success";
        Log.Info($"IAPManager: verify purchase {outcome} productId = {payment.ProductId} paymentId = {payment.PaymentId}");
        Step(IapStep.Verify, outcome, payment);
        StorageManager.Instance.InOneWrite(() =>
        {
            payment.Status = PaymentStatus.VERIFIED;
            KeepUnfulfilledPayments();
            CountRevenue(verified.PriceUS);
        });
        MainThread.Post(() => DoConfirmPendingPurchaseByID(product, payment));

        var report = JsonSerializer.Serialize(
            new
            {
                price = product.metadata?.localizedPrice,
                currency = product.metadata?.isoCurrencyCode,
                transactionId = verified.TransactionId,
                isTest = verified.IsTest,
                productId = payment.ProductId,
            }
        );
        SDK.GetInstance().TrackEvent("purchase", report);
        SDK.GetInstance().firebasePlugin?.TrackEvent("purchase", Utils.GetTimeStampSeconds(), report);
        if (!verified.IsTest && product.metadata is { } paid)
            SDK.GetInstance()
                .loginService?.LogAppEvent(
                    "purchase",
                    $"{paid.localizedPrice} {paid.isoCurrencyCode}, transactionId={verified.TransactionId}, productId={payment.ProductId}"
                );
        BIManager.Instance.ThirdPartyTrack(payment.ProductId);
    }

    private static void CountRevenue(string dollars)
    {
        if (StorageManager.Instance.TryGetStorage<StorageCommon>() is not { } common)
            return;
        var cents =
            decimal.TryParse(dollars, NumberStyles.Float, CultureInfo.InvariantCulture, out var price)
            && price is > 0 and < int.MaxValue
                ? (ulong)Math.Round(price * 100)
                : 0;
        common.RevenueUSDCents += cents;
        common.ActiveData.ActiveRevenueUSDCents += cents;
        common.LastRevenueTime = DeviceHelper.CurrentTimeMillis();
        common.RevenueCount++;
    }

    /// <summary>
    /// Grants the goods of a verified payment, and then ends the purchase. <see cref="CanGrant"/> is asked before. A grant that fails
    /// all the same stays owed, and is tried again at the next start or when she asks for it. Only one that had changed the save by
    /// then is over, because what it had given would come anew each time.
    /// </summary>
    private void DoConfirmPendingPurchaseByID(Product product, UnfulfilledPayment payment)
    {
        TellOddities(product);
        try
        {
            // Without a callback that grants the goods, they stay owed.
            if (TakeCallback() is not { } grant)
                return;
            if (!CanGrant(payment))
            {
                grant(false, payment.ProductId, product, Unknown);
                return;
            }
            StorageManager.Instance.InOneWrite(() =>
            {
                payment.Status = PaymentStatus.FULFILLED;
                payment.pending = false;
                KeepUnfulfilledPayments();
                var before = StorageManager.Instance.LocalVersion;
                try
                {
                    grant(true, payment.ProductId, product, Unknown);
                }
                catch when (StorageManager.Instance.LocalVersion == before)
                {
                    payment.Status = PaymentStatus.VERIFIED;
                    KeepUnfulfilledPayments();
                    throw;
                }
            });
        }
        finally
        {
            Host.AtFrameEnd(() => EndPurchase(payment));
        }
    }

    private void DoConfirmPurchaseFailedByID(Product product, UnfulfilledPayment payment, PurchaseFailureReason reason)
    {
        TellOddities(product);
        var tell = TakeCallback();
        EndPurchase(payment);
        tell?.Invoke(false, payment.ProductId, product, reason);
    }

    private void TellOddities(Product product)
    {
        if (!product.availableToPurchase)
            Step(IapStep.Failure, "not_available_to_purchase", product.definition.id);
        else if (!isPurchaseInProgress)
            Step(IapStep.Failure, "purchase_not_in_progress", product.definition.id);
    }

    /// <summary>Lets the next purchase begin: at once, or, after a settled payment, when that is closed.</summary>
    private void EndPurchase(UnfulfilledPayment payment)
    {
        isPurchaseInProgress = false;
        if (!payment.IsSettled)
            return;
        // Store and server are told only when the outcome is on disk.
        var isOnDisk = Preferences.Flush();
        if (isOnDisk)
            FulfillPayment(payment);
    }

    /// <summary>Closes a settled payment in the store and on the server. Their answer lets the next purchase begin.</summary>
    private void FulfillPayment(UnfulfilledPayment payment)
    {
        isPurchaseInProgress = true;
        if (payment.Status == PaymentStatus.FULFILLED)
            CloseInStore();
        APIManager.Instance.Send<CFulfillPayment, SFulfillPayment>(
            new() { PaymentId = payment.PaymentId },
            _ =>
            {
                Log.Info($"IAPManager: fulfill purchase success productId = {payment.ProductId} paymentId = {payment.PaymentId}");
                End("success", isOver: true);
            },
            (code, text, _) =>
            {
                Warn($"fulfill purchase productId {payment.ProductId} failed with errno = {code} errmsg = {text}");
                var isUnknown = code is ErrorCode.PaymentNotExistsError or ErrorCode.PaymentVerifyError;
                End(text, isOver: isUnknown || payment.Status == PaymentStatus.VERIFYFAILED);
            }
        );

        void End(string data, bool isOver)
        {
            Step(IapStep.Fulfill, data, payment);
            isPurchaseInProgress = false;
            if (!isOver)
                return;
            CloseInStore();
            unfulfilledPayments.Remove(payment.ProductId);
            SaveUnfulfilledPayments();
            CheckPendingSoon();
        }

        // Some stores treat a second confirmation as an unknown purchase.
        void CloseInStore()
        {
            if (
                payment.IsClosedInStore
                || Find(payment.ProductId) is not { } product
                || product.transactionID != payment.TransactionId
            )
                return;
            payment.IsClosedInStore = true;
            store!.ConfirmPendingPurchase(product);
        }
    }
}
