using System.Globalization;
using Server.Calls;
using Server.Data;
using static Protocol.CCheckSubPayments.Types;
using static Protocol.Payment.Types;

namespace Server.Services;

/// <summary>Purchases in the stand-in store, from prepare to fulfil. Every step may be repeated; a receipt counts once.</summary>
internal static class Payments
{
    private const int UnpaidKept = 20;

    public static SPreparePayment Prepare(Call call, CPreparePayment request)
    {
        var payment = New(call, Keys.New(), Refusal.CheckKey(request.ProductId, "product id"));
        Keep(call, payment);
        call.Db.Run(
            $"""
            DELETE FROM payments WHERE rowid IN (SELECT rowid FROM payments WHERE player = {call.Player}
                AND status = {PaymentStatus.Prepared} ORDER BY rowid DESC LIMIT -1 OFFSET {UnpaidKept})
            """
        );
        return new() { Payment = payment };
    }

    public static SVerifyPayment Verify(Call call, CVerifyPayment request)
    {
        var receipt = StandInReceipt.Read(request.Receipt, call.Secret);
        // A valid receipt is accepted even if the server has lost the payment for it.
        var payment = Find(call, request.PaymentId)
            ?? New(call, Refusal.CheckKey(request.PaymentId, "payment id"), receipt?.ProductId ?? throw Missing());
        if (payment.Status == PaymentStatus.Fulfilled)
            throw new Refusal(ErrorCode.PaymentAlreadyFulfilledError, "already fulfilled");
        if (receipt is null || receipt.ProductId != payment.ProductId || receipt.TransactionId != request.TransactionId)
            throw new Refusal(ErrorCode.PaymentVerifyError, "receipt not accepted");
        RequirePaid(receipt);
        if (payment.TransactionId == receipt.TransactionId)
            AcceptAgain(call, payment);
        else
            AcceptNew(call, payment, receipt, request);
        return new() { Payment = payment };
    }

    public static SFulfillPayment Fulfill(Call call, CFulfillPayment request)
    {
        var payment = Find(call, request.PaymentId) ?? throw Missing();
        if (payment.Status == PaymentStatus.Prepared)
            throw new Refusal(ErrorCode.PaymentVerifyError, "not verified");
        payment.Status = PaymentStatus.Fulfilled;
        Keep(call, payment);
        return new() { Payment = payment };
    }

    public static SListUnfulfilledPayments ListUnfulfilled(Call call, CListUnfulfilledPayments _) =>
        new()
        {
            Payments =
            {
                call.Db.Messages(
                    $"SELECT message FROM payments WHERE player = {call.Player} AND status = {PaymentStatus.Verified} ORDER BY rowid",
                    Payment.Parser
                ),
            },
        };

    /// <summary>
    /// Subscriptions and lasting products: all of the player's, or the one named, for which a receipt may speak too.
    /// </summary>
    public static SCheckSubPayments ListOwned(Call call, CCheckSubPayments request)
    {
        var owned = call.Db.List(
            $"SELECT product, id, owned_until FROM receipts WHERE player = {call.Player} AND owned_until > {call.Now}",
            row => (Product: row.GetString(0), Transaction: row.GetString(1), Until: row.GetInt64(2))
        );
        var shown = request.Receipt.Length > 0 ? StandInReceipt.Read(request.Receipt, call.Secret) : null;
        if (shown is { State: StandInReceipt.Outcome.Paid })
        {
            var isOthers = call.Db.Any($"SELECT 1 FROM receipts WHERE id = {shown.TransactionId} AND player != {call.Player}");
            if (!isOthers)
                owned.Add((shown.ProductId, shown.TransactionId, OwnedUntil(shown)));
        }

        var reply = new SCheckSubPayments();
        var longest = owned.OrderByDescending(each => each.Until).DistinctBy(each => each.Product);
        foreach (var (product, transaction, until) in longest)
            if (until > call.Now && (request.ProductId.Length == 0 || request.ProductId == product))
                reply.Subscriptions.Add(
                    new SCheckSubPayments.Types.SubscriptionResult
                    {
                        ProductId = product,
                        TransactionId = transaction,
                        RemainingTime = (ulong)(until - call.Now),
                    }
                );
        return reply;
    }

    private static void RequirePaid(StandInReceipt receipt)
    {
        if (receipt.State == StandInReceipt.Outcome.Pending)
            throw new Refusal(ErrorCode.PaymentVerifyPurchasePending, "purchase pending");
        if (receipt.State != StandInReceipt.Outcome.Paid)
            throw new Refusal(ErrorCode.PaymentVerifyPurchaseCanceled, "purchase cancelled");
    }

    // A new receipt. The payment may have one already: a recovering game gives a new purchase the id of an unfulfilled one of the
    // same product. The new receipt is paid for all the same.
    private static void AcceptNew(Call call, Payment payment, StandInReceipt receipt, CVerifyPayment request)
    {
        Spend(call, receipt);
        payment.Status = PaymentStatus.Verified;
        payment.TransactionId = receipt.TransactionId;
        payment.PriceUS = receipt.PriceUS;
        payment.IsoCurrencyCode = Short(request.IsoCurrencyCode);
        payment.LocalizedPrice = Short(request.LocalizedPrice);
        Keep(call, payment);
    }

    // The receipt that the payment has already. If the device has signed in to another account since, both move there.
    private static void AcceptAgain(Call call, Payment payment)
    {
        call.Db.Run($"UPDATE receipts SET player = {call.Player} WHERE id = {payment.TransactionId}");
        Keep(call, payment);
        payment.IsDuplicate = true;
    }

    private static void Spend(Call call, StandInReceipt receipt)
    {
        var readable =
            decimal.TryParse(receipt.PriceUS, CultureInfo.InvariantCulture, out var price) && price is > 0 and < 1_000_000;
        var cents = readable ? (long)Math.Round(price * 100) : 0;
        var added = call.Db.Run(
            $"""
            INSERT OR IGNORE INTO receipts VALUES ({receipt.TransactionId}, {call.Player}, {receipt.ProductId},
                {cents}, {call.Now}, {OwnedUntil(receipt)})
            """
        );
        if (added == 0)
            throw new Refusal(ErrorCode.PaymentVerifyError, "the receipt was used before");
    }

    private static long OwnedUntil(StandInReceipt receipt) =>
        receipt.Kind switch
        {
            PurchaseType.Nonconsumable => long.MaxValue,
            PurchaseType.Subscription => receipt.ExpiresAt,
            _ => 0,
        };

    private static Payment New(Call call, string id, string product) =>
        new()
        {
            PaymentId = id,
            ProductId = product,
            PlayerId = (ulong)call.Player,
            DeviceId = call.Device,
            Platform = Platform.Google,
            IsTest = true,
        };

    // A payment as one of the caller's. Another player's is found only by the device that began it, which still has the receipt and
    // has signed in to another account since: from now on the payment is that one's.
    private static Payment? Find(Call call, string id)
    {
        var payment = call.Db.Messages($"SELECT message FROM payments WHERE id = {id}", Payment.Parser).FirstOrDefault();
        if (payment is null)
            return null;
        if (payment.PlayerId != (ulong)call.Player && payment.DeviceId != call.Device)
            throw Missing();
        payment.PlayerId = (ulong)call.Player;
        return payment;
    }

    private static void Keep(Call call, Payment payment) =>
        call.Db.Run($"REPLACE INTO payments VALUES ({payment.PaymentId}, {call.Player}, {payment.Status}, {payment})");

    // Only a note, so it is dropped when too long, rather than refusing a paid purchase.
    private static string Short(string text) => text.Length <= 32 ? text : "";

    private static Refusal Missing() => new(ErrorCode.PaymentNotExistsError, "no such payment");
}
