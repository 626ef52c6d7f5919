namespace Sdk.Plugins;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class DataStatPurchase
{
    public DataStatPurchase CopyPaymentInfo(PaymentInfo pi)
    {
        (productId, payload, desc, paymentId, count, productType) = (
            pi.productId,
            pi.payload,
            pi.desc,
            pi.paymentId,
            pi.count,
            pi.productType
        );
        (purchaseReceipt, purchaseSignature, purchaseInfo) = (pi.purchaseReceipt, pi.purchaseSignature, pi.purchaseInfo);
        return this;
    }
}
