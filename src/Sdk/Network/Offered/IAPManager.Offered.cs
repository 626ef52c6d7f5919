namespace Sdk.Network;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class IAPManager
{
    /// <summary>In milliseconds.</summary>
    public double GetRemainingTime(string productId) =>
        GetAvailableSubscriptionInfo(productId)?.RemainingTime.TotalMilliseconds ?? 0;

    public bool GetPaymentId(string productId, out string paymentId)
    {
        paymentId = unfulfilledPayments.GetValueOrDefault(productId)?.PaymentId ?? "";
        return unfulfilledPayments.ContainsKey(productId);
    }
}
