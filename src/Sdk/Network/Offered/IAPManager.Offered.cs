using Sdk.Core;

namespace Sdk.Network;

public sealed partial class IAPManager
{
    /// <summary>
    /// Asks the server which lasting products are valid: of the store's receipts, or with <paramref name="ignoreReceipt"/> of all
    /// that it knows. Without an answer the last list is kept.
    /// </summary>
    public void CheckSubscriptionAndNonConsumableState(bool ignoreReceipt, Action<List<string>>? checkCompleted)
    {
        if (!ignoreReceipt || !MayCheck)
        {
            CheckReceipts(checkCompleted);
            return;
        }
        isCheckRequestLocked = true;
        AskForValid(new(), valid =>
        {
            isCheckRequestLocked = false;
            EndCheck(valid, checkCompleted);
        });
    }

    /// <summary>In milliseconds.</summary>
    public double GetRemainingTime(string productId) =>
        GetAvailableSubscriptionInfo(productId)?.RemainingTime.TotalMilliseconds ?? 0;

    public bool GetPaymentId(string productId, out string paymentId)
    {
        paymentId = unfulfilledPayments.GetValueOrDefault(productId)?.PaymentId ?? "";
        return unfulfilledPayments.ContainsKey(productId);
    }
}
