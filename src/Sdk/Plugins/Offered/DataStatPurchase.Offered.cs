/*
 * Fills a purchase for the statistics from a payment. The user and the revenue are not part of a
 * payment, so they keep their values; returning the same object allows chaining.
 */
namespace Sdk.Plugins;

public sealed partial class DataStatPurchase
{
    public DataStatPurchase CopyPaymentInfo(PaymentInfo pi)
    {
        productId = pi.productId;
        payload = pi.payload;
        desc = pi.desc;
        paymentId = pi.paymentId;
        count = pi.count;
        productType = pi.productType;
        purchaseReceipt = pi.purchaseReceipt;
        purchaseSignature = pi.purchaseSignature;
        purchaseInfo = pi.purchaseInfo;
        return this;
    }
}
