/*
 * Follows purchases through prepare, verify and fulfil, with receipts that the tests write
 * themselves using the server's secret. A payment is listed as unfulfilled from its verification
 * until it is fulfilled, and a transaction counts for one purchase. The helpers at the end wrap
 * the requests, so the tests read as sequences of these steps. The test framework makes a new
 * instance for each test, so each has its own World and buyer.
 */
using static Protocol.CCheckSubPayments.Types;
using static Protocol.ErrorCode;

namespace Server.Tests;

public sealed class PaymentTests : IDisposable
{
    /// <summary>
    /// The other receipts for coins are made from this one using with, so they share the
    /// transaction id t1 unless they replace it.
    /// </summary>
    private static readonly StandInReceipt Coins = new("coins", "t1", "0.99");
    private readonly World world = new();
    private readonly Device buyer;

    public PaymentTests() => buyer = world.Guest("buyer");

    public void Dispose() => world.Dispose();

    [Fact]
    public void EveryStepMayBeRepeatedAndThePurchaseCountsOnce()
    {
        var id = Prepare(buyer);
        // Fulfilling before a receipt was verified is refused and does not put the payment on the
        // list.
        Assert.Equal(PaymentVerifyError, buyer.Try(new CFulfillPayment { PaymentId = id }));
        Assert.Empty(Unfulfilled(buyer));

        var paid = buyer.Ask<SVerifyPayment>(Verify(id, Coins)).Payment;
        Assert.Equal(("0.99", "t1", true, false), (paid.PriceUS, paid.TransactionId, paid.IsTest, paid.IsDuplicate));
        // The same receipt for the same payment succeeds again, so a client that missed the reply
        // can repeat the step; IsDuplicate tells it that the purchase was counted before.
        Assert.True(buyer.Ask<SVerifyPayment>(Verify(id, Coins)).Payment.IsDuplicate);
        Assert.Equal([id], Unfulfilled(buyer));

        buyer.Do(new CFulfillPayment { PaymentId = id });
        buyer.Do(new CFulfillPayment { PaymentId = id });
        Assert.Empty(Unfulfilled(buyer));
        // After fulfilment the payment's own id gives its own code, while the used receipt is
        // refused as such under a new payment or a made-up id.
        Assert.Equal(PaymentAlreadyFulfilledError, buyer.Try(Verify(id, Coins)));
        Assert.Equal(PaymentVerifyError, buyer.Try(Verify(Prepare(buyer), Coins)));
        Assert.Equal(PaymentVerifyError, buyer.Try(Verify("made up", Coins)));

        var persona = buyer.Ask<SGetPersonas>(new CGetPersonas()).Personas;
        // Two verifications and two fulfilments count as one purchase, and the price 0.99 adds 99
        // to the total.
        Assert.Equal((1UL, 99UL), (persona.IapCount, persona.IapTotal));
    }

    [Fact]
    public void ARefusedReceiptLeavesThePaymentOpen()
    {
        var id = Prepare(buyer);
        (CVerifyPayment Request, ErrorCode Code)[] cases =
        [
            (new(Verify(id, Coins)) { Receipt = "{}" }, PaymentVerifyError),
            (new(Verify(id, Coins)) { Receipt = Coins.Write("another secret") }, PaymentVerifyError),
            (new(Verify(id, Coins)) { Receipt = Coins.Write(World.Secret).Replace("0.99", "9.99") }, PaymentVerifyError),
            (new(Verify(id, Coins)) { TransactionId = "t2" }, PaymentVerifyError),
            (Verify(id, Coins with { ProductId = "cheaper" }), PaymentVerifyError),
            (Verify(id, Coins with { State = StandInReceipt.Outcome.Pending }), PaymentVerifyPurchasePending),
            (Verify(id, Coins with { State = StandInReceipt.Outcome.Cancelled }), PaymentVerifyPurchaseCanceled),
            (new() { PaymentId = "unknown", Receipt = "no receipt" }, PaymentNotExistsError),
        ];
        // The refused requests run one after another against the same payment. That the sound
        // receipt is then no duplicate shows that none of them used up transaction t1.
        Assert.All(cases, each => Assert.Equal(each.Code, buyer.Try(each.Request)));
        Assert.False(buyer.Ask<SVerifyPayment>(Verify(id, Coins)).Payment.IsDuplicate);
    }

    [Fact]
    public void NobodyReachesAnotherPlayersPayment()
    {
        var id = Prepare(buyer);
        var thief = world.Guest("thief");
        // A lasting product makes the last check meaningful: its receipt can restore ownership for
        // the buyer, but must not do so for somebody else.
        var lasting = Coins with { Kind = PurchaseType.Nonconsumable };
        buyer.Do(Verify(id, lasting));

        // The buyer's payment id does not exist for the thief, and under a payment of the thief's
        // own the receipt is refused because it was already used.
        Assert.Equal(PaymentNotExistsError, thief.Try(Verify(id, lasting)));
        Assert.Equal(PaymentNotExistsError, thief.Try(new CFulfillPayment { PaymentId = id }));
        Assert.Equal(PaymentVerifyError, thief.Try(Verify(Prepare(thief), lasting)));
        Assert.Empty(Unfulfilled(thief));
        Assert.Empty(Owned(thief, new() { ProductId = "coins", Receipt = lasting.Write(World.Secret) }));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AnOpenPaymentGoesAlongWhenItsDeviceSignsInToAnotherAccount(bool wasVerified)
    {
        var id = Prepare(buyer);
        if (wasVerified)
            buyer.Do(Verify(id, Coins));
        // The account exists before the buyer signs in with the same social token, so that sign-in
        // moves the device from its guest account to this one.
        var account = world.Friend("Ada").Login.PlayerId;
        Assert.Equal(
            account,
            buyer.SignIn(new() { FacebookToken = StandInAccount.Of(StandInAccount.Social, "Ada").Token }).PlayerId
        );

        // This is the first verification or a repeated one, depending on wasVerified; both ways
        // must end with one purchase on the account that the device moved to.
        buyer.Do(Verify(id, Coins));
        Assert.Equal([id], Unfulfilled(buyer));
        buyer.Do(new CFulfillPayment { PaymentId = id });
        Assert.Equal(PaymentAlreadyFulfilledError, buyer.Try(Verify(id, Coins)));
        Assert.Equal(1UL, buyer.Ask<SGetPersonas>(new CGetPersonas()).Personas.IapCount);
    }

    [Fact]
    public void APaidReceiptCountsWhenItsPaymentIsLostOrMixedUpWithAnOlderOne()
    {
        var id = Prepare(buyer);
        // This World keeps no file, so the stop loses the prepared payment. The receipt must still
        // count under the id that the server no longer knows.
        world.Stop();
        buyer.SignIn();
        buyer.Do(Verify(id, Coins));

        // The same id then takes a second transaction as a new purchase, while t1, counted before,
        // is refused.
        Assert.False(buyer.Ask<SVerifyPayment>(Verify(id, Coins with { TransactionId = "t2" })).Payment.IsDuplicate);
        Assert.Equal(PaymentVerifyError, buyer.Try(Verify(id, Coins)));
    }

    [Fact]
    public void LastingProductsStayOwnedAndSubscriptionsEnd()
    {
        // The subscription ends one hour after the test's clock. Moving world.Now by exactly that
        // hour leaves no remaining time, so the end itself no longer counts as owned.
        var end = world.Now.AddHours(1).ToUnixTimeMilliseconds();
        StandInReceipt[] receipts =
        [
            Coins,
            new("no ads", "t2", "", PurchaseType.Nonconsumable),
            new("club", "t3", "1", PurchaseType.Subscription, end),
        ];
        foreach (var receipt in receipts)
            buyer.Do(Verify(Prepare(buyer, receipt.ProductId), receipt));

        // The coins were bought as well, but are missing here because they are used up and not
        // owned.
        Assert.Equal(["no ads", "club"], Owned(buyer, new()));
        Assert.Equal(["club"], Owned(buyer, new() { ProductId = "club" }));
        world.Now += TimeSpan.FromHours(1);
        Assert.Equal(["no ads"], Owned(buyer, new()));

        world.Stop();
        buyer.SignIn();
        // After the stop the server has forgotten the purchase, and the receipt sent along brings
        // the ownership back.
        Assert.Equal(["no ads"], Owned(buyer, new() { ProductId = "no ads", Receipt = receipts[1].Write(World.Secret) }));
    }

    private static string Prepare(Device device, string product = "coins") =>
        device.Ask<SPreparePayment>(new CPreparePayment { ProductId = product }).Payment.PaymentId;

    /// <summary>
    /// The transaction id is sent beside the receipt as well as within it, and the two must agree;
    /// a test that wants them to differ overwrites one afterwards.
    /// </summary>
    private static CVerifyPayment Verify(string id, StandInReceipt receipt) =>
        new()
        {
            PaymentId = id,
            TransactionId = receipt.TransactionId,
            Receipt = receipt.Write(World.Secret),
        };

    private static IEnumerable<string> Unfulfilled(Device device) =>
        device.Ask<SListUnfulfilledPayments>(new CListUnfulfilledPayments()).Payments.Select(payment => payment.PaymentId);

    private static IEnumerable<string> Owned(Device device, CCheckSubPayments request) =>
        device.Ask<SCheckSubPayments>(request).Subscriptions.Where(each => each.RemainingTime > 0).Select(each => each.ProductId);
}
