/*
 * Checks purchases from the store's question to the server's verdict, with IAPManager between a
 * store played by the test and a server in memory. OpenStore installs a store that leaves its
 * question to the player in `question`. Buy starts a purchase, lets the test change the server's
 * behaviour while the question is open, then accepts and returns the single result. A purchase is
 * prepared with the server before the question, verified after it and finally reported as
 * fulfilled; the tests break that path at different places.
 */
using System.Text.Json;
using Engine;
using Protocol;
using Sdk.Core;
using Sdk.Network;
using Sdk.Plugins;

namespace Sdk.Tests.Network;

public sealed class IAPTests : NetworkFixture
{
    /// <summary>
    /// The store's open question. It is set when the store asks and answered by Buy.
    /// </summary>
    private Action<bool>? question;

    public IAPTests() => SignIn();

    private static IAPManager Purchases => SDK.GetInstance().iapManager;

    /// <summary>
    /// These values are static and would outlive the test, so the euro from one test would show up
    /// in the prices of another.
    /// </summary>
    protected override void CleanUp()
    {
        IAPUtils.DeviceCurrencyCode = "USD";
        IAPUtils.DeviceCurrencySymbol = "US$";
        IAPUtils.Has_Inited = false;
    }

    [Theory]
    [InlineData("", 0)]
    [InlineData("free", 0)]
    [InlineData("-1", 0)]
    [InlineData("4.99", 499)]
    public void APriceThatCannotBeReadCostsThePlayerNothing(string price, ulong cents)
    {
        OpenStore();
        // The revenue follows the price in the server's answer: "4.99" gives 499 cents although
        // the store asks for 0.99. An unreadable or negative price counts as 0, and the purchase
        // succeeds all the same.
        var result = Buy("coins", () => Reply(
                new SVerifyPayment
                {
                    Payment = new() { PaymentId = "1", PriceUS = price },
                }
            ));
        Assert.Equal((true, 1u, cents), (result.Success, Common.RevenueCount, Common.RevenueUSDCents));
    }

    /// <summary>
    /// A definite refusal is final after one request. A pending or unknown answer is asked for four
    /// times in all, and the product then stays with the player's open purchases, to be verified
    /// later.
    /// </summary>
    [Theory]
    [InlineData(ErrorCode.PaymentNotExistsError, 1, PurchaseFailureReason.PaymentDeclined, false)]
    [InlineData(ErrorCode.PaymentVerifyPurchaseCanceled, 1, PurchaseFailureReason.UserCancelled, false)]
    [InlineData(ErrorCode.PaymentVerifyPurchasePending, 4, PurchaseFailureReason.ExistingPurchasePending, true)]
    [InlineData(ErrorCode.UnknownError, 4, PurchaseFailureReason.Unknown, true)]
    public void OnlyADefiniteRefusalClosesAPaidPurchase(ErrorCode code, int tries, PurchaseFailureReason reason, bool staysOpen)
    {
        OpenStore();
        // The refusal starts while the question is open, so the payment has been prepared normally
        // and just the verification fails.
        Assert.Equal((false, reason), Buy("coins", () => Refuse(code)));
        Assert.Equal(
            (tries, staysOpen, staysOpen),
            (
                Requests.Count(static path => path.EndsWith("/verify", StringComparison.Ordinal)),
                Purchases.IsProductAlreadyOwned("coins"),
                Purchases.GetOwnedProducts()!.ContainsKey("coins")
            )
        );
    }

    [Fact]
    public void APaidPurchaseThatArrivesDuringAnotherIsKept()
    {
        OpenStore();
        Buy("coins", () => Refuse(ErrorCode.PaymentVerifyPurchasePending));
        // From here the real server answers again, so what was left pending can now be verified.
        Tamper = null;
        var waiting = Heard<UnfulfilledPaymentPending>();
        var coins = Purchases.GetAllProductInfo()![0];
        // The store delivers the old purchase while "no ads" waits for its answer. Pending tells
        // the store to keep it, and the running purchase must still end with its own result.
        Assert.True(
            Buy("no ads", () => Assert.Equal(PurchaseProcessingResult.Pending, Purchases.ProcessPurchase(coins))).Success
        );
        Run(61);
        Assert.Equal(["coins", "coins"], waiting.Select(static each => each.data!.ProductId));
        // What the caller attached to the purchase is still there, although another purchase has
        // come and gone since.
        Assert.Equal("for coins", Purchases.GetUserData("coins"));
        Assert.True(Answer(done => Purchases.RequestUnfulfilledPaymentsAndTryVerify((success, _, _, _) => done(success))));
    }

    [Fact]
    public void TheStoreHearsOnceThatAPurchaseIsOverThoughTheServerHearsItLater()
    {
        var store = new StrictStore();
        var isLost = true;
        SDK.GetInstance().Store = store;
        Purchases.Init(["coins"], null, null);
        Run(0.2f);
        Tamper = (request, pass) =>
        {
            var path = request.RequestUri!.AbsolutePath;
            // Thrown before pass() is called, so the server really doesn't learn of it; losing
            // just the answer would be another case.
            if (path.EndsWith("/fulfill", StringComparison.Ordinal) && isLost)
                throw new HttpRequestException("lost");
            var answer = pass();
            if (!path.EndsWith("/prepare", StringComparison.Ordinal))
                return Task.FromResult(answer);
            // A server need not repeat what it was asked for.
            var payment = ((SPreparePayment)Codec.Decode(new SPreparePayment(), BytesOf(answer.Content), false)).Payment;
            // With the name removed from the answer, the game has to remember for itself which
            // product it asked for.
            payment.ProductId = "";
            answer.Content = new ByteArrayContent(Codec.Encode(new SPreparePayment { Payment = payment }, false, out _));
            return Task.FromResult(answer);
        };
        Assert.True(Buy("coins").Success);
        // The store has been told and the player has the goods, but the payment id is kept because
        // the server still has to hear of it.
        Assert.Equal((1, true), (store.Confirmed, Purchases.GetPaymentId("coins", out _)));

        isLost = false;
        // The server is told again every minute.
        Run(61);
        // The server has now heard and the id is dropped. The store's count is still 1, so the
        // repeat went to the server alone.
        Assert.Equal((1, false), (store.Confirmed, Purchases.GetPaymentId("coins", out _)));

        // After a kill that came before the store had heard, it delivers once more and closes by the answer.
        isLost = true;
        Assert.True(Buy("coins").Success);
        var paid = store.Products[0];
        Start();
        store = new StrictStore();
        SDK.GetInstance().Store = store;
        // The same transaction and receipt as before the restart, so the game can recognise a
        // purchase that it has already handed out.
        store.Products[0].transactionID = paid.transactionID;
        store.Products[0].receipt = paid.receipt;
        Purchases.Init(["coins"], null, null);
        // Complete closes the purchase through the return value. The new store therefore counts no
        // confirmation, and the payment id goes once the server is reached.
        Assert.Equal(PurchaseProcessingResult.Complete, Purchases.ProcessPurchase(store.Products[0]));
        isLost = false;
        Run(61);
        Assert.Equal((0, false), (store.Confirmed, Purchases.GetPaymentId("coins", out _)));
    }

    [Fact]
    public void WhatLastsIsRestoredUntilItRunsOut()
    {
        OpenStore();
        Assert.All(["coins", "no ads", "club"], id => Assert.True(Buy(id).Success));
        // The coins are used up on purchase, so they are missing from the list of what is owned.
        Assert.Equal("no ads : NONCONSUMABLE\nclub : SUBSCRIPTION\n", Purchases.GetOwnedProductsFormatString());
        Assert.Equal((false, PurchaseFailureReason.DuplicateTransaction), Buy("no ads"));
        Assert.Equal(30, Math.Round(TimeSpan.FromMilliseconds(Purchases.GetRemainingTime("club")).TotalDays));
        Assert.Equal(["no ads", "club"], Restore());

        // While the server is asked for everything, the last list counts.
        var requests = Requests.Count;
        Purchases.CheckSubscriptionAndNonConsumableState(ignoreReceipt: true, null);
        // Restore runs first and the count is read after it. The one new request is thus the check
        // above, and Restore has added none.
        Assert.Equal((2, requests + 1), (Restore()!.Count, Requests.Count));

        // A failed check must not take anything from the player: the last list stands, but the
        // check does not count as done.
        Refuse(ErrorCode.UnknownError);
        Assert.Equal(["no ads", "club"], Restore());
        Assert.False(Purchases.DidCheckSubscribeState);

        Tamper = null;
        // The server reads the same simulated clock, so after 31 days it too regards the 30 days
        // of "club" as over.
        Now = Now.AddDays(31);
        Assert.Equal(["no ads"], Restore());
        Assert.False(Purchases.IsSubscribed("club"));

        List<string>? Restore()
        {
            List<string>? owned = null;
            Purchases.RestorePurchases(ids => owned = ids);
            Run(2);
            return owned;
        }
    }

    [Fact]
    public void AStoreThatFailsIsAskedAgainAndNamesTheCurrency()
    {
        var isOpen = false;
        SDK.GetInstance().Store = new StandInStore(
            _ => isOpen ? new("Coins", "", 0.89m, "0.89 €", "EUR") : null,
            static (_, _) => { }
        );
        Purchases.Init(["coins"], null, null);
        Assert.Equal((false, PurchaseFailureReason.PurchasingUnavailable), Buy("coins"));
        // Until a store has named its currency, prices are shown in the default one.
        Assert.Equal("US$4.99", IAPUtils.GetLocalizedPriceString(4.99));
        isOpen = true;
        // Time for the manager to try the store again. Its "EUR" then changes both the sign and
        // the amount.
        Run(5);
        Assert.Equal("€3.74", IAPUtils.GetLocalizedPriceString(4.99));
    }

    /// <summary>
    /// An Apple receipt is accepted whatever its payload. One from Google Play needs both trial
    /// fields, whose values don't matter: false is enough. An array, broken JSON or an unknown
    /// store gives false and no exception.
    /// </summary>
    [Theory]
    [InlineData("AppleAppStore", "anything", true)]
    [InlineData("GooglePlay", """{"is_free_trial": true, "has_introductory_price_trial": false}""", true)]
    [InlineData("GooglePlay", """{"is_free_trial": true}""", false)]
    [InlineData("GooglePlay", "[1]", false)]
    [InlineData("GooglePlay", "{", false)]
    [InlineData("Kiosk", "{}", false)]
    public void SubscriptionsAreReadOnlyFromReceiptsOfAKnownShape(string store, string developerPayload, bool expected)
    {
        // Receipts nest JSON as text within JSON, so each layer is serialised on its own before it
        // goes into the next.
        var payload = JsonSerializer.Serialize(new { json = JsonSerializer.Serialize(new { developerPayload }) });
        Assert.Equal(
            expected,
            IAPManager.CheckIfProductIsAvailableForSubscriptionManager(
                JsonSerializer.Serialize(new { Store = store, Payload = payload })
            )
        );
    }

    /// <summary>
    /// A store that asks no question and counts confirmations, to show how often it is told that a
    /// purchase is over.
    /// </summary>
    private sealed class StrictStore : IStore
    {
        private IStoreListener? listener;

        /// <summary>
        /// Counts explicit confirmations; a purchase that is closed by the return value of
        /// ProcessPurchase doesn't appear here.
        /// </summary>
        public int Confirmed { get; private set; }

        public IReadOnlyList<Product> Products { get; } =
        [new(new("coins", EProductType.CONSUMABLE), StandInStore.InDollars("coins", "", 0.99m))];

        public string LastErrorCode => "";

        public string? LastFailureDescription => null;

        public void Initialize(IReadOnlyList<ProductDefinition> wanted, IStoreListener listener)
        {
            this.listener = listener;
            listener.OnInitialized(this);
        }

        public void InitiatePurchase(Product product)
        {
            // Grows with each purchase, "t" and then "tt", so that no two purchases from one store
            // share a transaction.
            product.transactionID += "t";
            product.receipt = new StandInReceipt("coins", product.transactionID, "0.99").Write(
                ConfigurationController.Instance.APIServerSecret
            );
            // Delivered later from the main thread's queue, so the purchase call has returned
            // before its result comes in.
            MainThread.Post(() => listener!.ProcessPurchase(product));
        }

        public void ConfirmPendingPurchase(Product product) => Confirmed++;

        public SubscriptionInfo? ReadSubscription(Product product) => null;
    }

    private void OpenStore()
    {
        SDK.GetInstance().Store = new StandInStore(
            static id => StandInStore.InDollars(id, "", 0.99m),
            (_, answer) => question = answer
        );
        Purchases.Init(["coins"], ["no ads"], ["club"]);
        // Two frames for the store to open, before which a purchase would be refused.
        Run(0.2f);
    }

    private (bool Success, PurchaseFailureReason Reason) Buy(string id, Action? whileAsked = null)
    {
        var results = new List<(bool, PurchaseFailureReason)>();
        // Clears the question of an earlier purchase. If the store asks nothing this time, as for
        // a product that is already owned, no old answer is given again.
        question = null;
        Purchases.PurchaseProduct(id, (success, _, _, reason) => results.Add((success, reason)), userData: "for " + id);
        // Has to be long enough for the payment to be prepared and the store to ask, since
        // whatever whileAsked changes should affect just the steps after that.
        Run(0.5f);
        whileAsked?.Invoke();
        question?.Invoke(true);
        Run(2);
        // Fails if the callback came twice or not at all, so each purchase made here also proves
        // that it ends exactly once.
        return Assert.Single(results);
    }
}
