/*
 * Checks that paid, restored, free and exchanged goods reach the player as often as they should,
 * also when the line fails or the game is killed midway. Most tests note a balance with Owned, buy
 * through Buyer, which asks for a row, runs frames and taps the store's button, and then compare
 * the balance with the noted one. Time in the game passes only while Buyer runs frames, so a test
 * must run it long enough for a payment to finish. Kill stands between what was in memory and what
 * was saved, and the assertions after it read the restarted game. Begin feeds in a sale for the
 * tests that need one, and a few tests call the model directly to leave the store and the server
 * out.
 */
using Engine;
using Game.Cards;
using Game.Cards.Rules;
using Game.Config.General;
using Game.Frame;
using Game.Hotel;
using Game.Store;
using Game.UI;
using Protocol;
using Sdk.Core;
using Sdk.Plugins;
using static Game.Store.eStoreProductType;

namespace Game.Tests.Store;

public sealed class GrantTests : StoreFixture
{
    private const int Coins = ResourceId.Gold;
    private const int Wild = ResourceId.WildCard;
    /// <summary>
    /// Row ids of the shop table from here on, except BagCoins, which is the number of coins that
    /// the Bag row brings.
    /// </summary>
    private const int Bag = 2;
    private const int BagCoins = 22_000;
    private const int Bucket = 3;
    /// <summary>
    /// The row that is sold at the lower price while a SECOND_DISCOUNT sale of Bucket runs.
    /// </summary>
    private const int CheapBucket = 18;
    private const int NoAdverts = 12;
    private const int Video = 11;
    private const int SkinBundle = 14;

    // The deal of the day, before her first purchase and after it.
    private const int FirstDeal = 16;
    private const int LaterDeal = 17;

    [Theory]
    [InlineData(CommercialUserType.NotPaidWithinRanges)]
    [InlineData(CommercialUserType.FirstPayWithinRange0)]
    public void EveryRowOnSaleBringsWhatItShows(CommercialUserType group)
    {
        // Rows with a price of zero are left out, because they do not go through a payment.
        foreach (var row in Tables.UserShopList.FindAll(row => row.UserGroup.Contains((int)group) && row.Price > 0))
        {
            // An offer that another feature times is sold only while that feature can grant it.
            var isGranted = row.OnSale || row.HoldsBundle || row.Type == eStoreProductType.WildShop || StoreModel.CanGrant(row);
            // Rows left out here are not tested at all, so a row that loses its grant drops out of
            // the loop without failing it.
            if (row.Type == Sale || !isGranted)
                continue;
            // Set again for each row, because a purchase in an earlier round can move her to
            // another group.
            Groups.Debug_SetUserType((int)group);
            Buyer.Run(0.2f);
            var bundle = Tables.UserHotelBundleConfigList.Find(bundle => bundle.ShopItemId == row.Id);
            // Types without a case here promise an empty list. For them the comparison below
            // covers only the row's count of purchases today, and RemoveAd is checked after the
            // loop.
            List<(int Item, int Count)> promised = row.Type switch
            {
                Gold => [(Coins, row.Amount)],
                eStoreProductType.WildShop => [(Wild, row.Amount)],
                _ => row.HoldsBundle ? [.. bundle!.BundleItemList.Zip(bundle.BundleItemCountList)] : [],
            };
            // ConvertAll reads the balances at once, before the purchase. The Select in the
            // assertion runs after it, so the two strings compare before plus promise with what
            // she really owns.
            var expected = promised.ConvertAll(static each => Owned(each.Item) + each.Count);
            Buyer.Buy(row.Id);
            Assert.Equal(
                (row.Id, string.Join(' ', expected), 1),
                (row.Id, string.Join(' ', promised.Select(static each => Owned(each.Item))), Model.GetTodayBuyCount(row.Id))
            );
            UIManager.Instance.CloseAllOpenWindows();
        }
        Assert.True(Saved.RemoveAd);
        Assert.Empty(Buyer.Errors);
    }

    [Fact]
    public void AKillBeforeAnythingFliesLeavesABundleOnce()
    {
        var before = (Coins: Owned(Coins), Wild: Owned(Wild));
        // Moment runs after each frame, outside the game's own code, so the exception leaves Buy
        // at the end of the first frame in which the coins have changed. The rest of the waiting
        // in Buy never happens, and the kill falls there.
        Buyer.Moment = () =>
        {
            if (Owned(Coins) != before.Coins)
                throw new OperationCanceledException();
        };
        Assert.Throws<OperationCanceledException>(() => Buyer.Buy(FirstDeal));
        Kill();
        Buyer.Run(65);
        // Both parts of the bundle must be there once: 5000 coins and one wild card. Less would
        // mean that the kill lost a part, more that the restart gave it again.
        Assert.Equal((before.Coins + 5000, before.Wild + 1), (Owned(Coins), Owned(Wild)));
    }

    /// <summary>
    /// Both cases lose the group and the sale. The first row depends on her group, the second on
    /// the sale of Bucket.
    /// </summary>
    [Theory]
    [InlineData(FirstDeal, 5000)]
    [InlineData(CheapBucket, 50000)]
    public void APaymentOutlivesItsGroupAndItsSale(int row, int coins)
    {
        var before = Owned(Coins);
        Begin(Bucket, "SECOND_DISCOUNT", first: 1, second: 30, third: CheapBucket);
        // The server still prepares the payment, but verify and fulfill fail, so she has paid and
        // the game cannot finish.
        Buyer.Line = Line.GoneAfterPrepare;
        Buyer.Buy(row);
        Groups.Debug_SetUserType((int)CommercialUserType.FirstPayWithinRange0);
        Sdk.Storage.StorageManager.Instance.InOneWrite(static () => { });
        // The new start has no line at all, so the lookups below show that neither the row nor the
        // sale can be found while the payment is still open.
        Kill(Line.Gone);
        Assert.Equal(before, Owned(Coins));
        Assert.Null(Model.GetShopConfigById(FirstDeal));
        Assert.Null(Model.GetSaleConfigByShopId(Bucket));
        Model.CheckVerifyUnfulfilledPayments();
        Buyer.Line = Line.Good;
        Buyer.Run(95);
        Assert.Equal(before + coins, Owned(Coins));
    }

    [Fact]
    public void WhatNobodyCanGrantIsNotSoldAndItsPaymentWaits()
    {
        var isReady = false;
        var given = new List<string>();
        var row = new Game.Config.PlayerGroups.UserShop
        {
            Id = 900,
            ProductType = (int)MonthlyCard,
            Product_id = "coins_6",
            Price = 1,
            PlatformGroup = [200, 700, 900],
            UserGroup = [(int)CommercialUserType.JustEntered, (int)CommercialUserType.FirstPayWithinRange0],
        };
        Tables.UserShopList.Add(row);
        Groups.ReloadData();
        // Only reads the local variable at each call, so the test switches this grant on and off
        // by setting isReady.
        Sockets.Instance.Sells(new StoreGrant(MonthlyCard, (_, tag) => given.Add(tag)) { Only = _ => isReady });
        Buyer.Run(0.2f);
        Buyer.Buy(row.Id);
        // No request about a payment reached the server, so the purchase was turned down before
        // any money was involved.
        Assert.Equal(0, Buyer.Served);

        // The grant is ready while she asks and gone before she answers the store's question, so
        // the payment goes through with nobody to grant it.
        isReady = true;
        Model.Purchase(row.Id, "a|tag");
        Buyer.Run(0.5f);
        isReady = false;
        Buyer.Answer("BuyButton");
        Buyer.Run(65);
        // The payment is kept open: nothing is given, and the product still counts as owned.
        Assert.Equal((0, true), (given.Count, Buyer.Purchases.IsProductAlreadyOwned(row.Product_id)));
        isReady = true;
        Buyer.Run(130);
        // The tag holds a separator on purpose. It must come back whole, and only once.
        Assert.Equal(["a|tag"], given);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AGrantThatFailedComesOnceWhenSheAsksAgainOrAtTheNextStart(bool asks)
    {
        var isBroken = true;
        // Once isBroken is false this does nothing, so the coins counted at the end come from the
        // other grant for Gold.
        void Fail(Shop row, string order)
        {
            if (isBroken)
                throw new InvalidOperationException();
        }
        // First in the list, so it throws before the coins are given. The next test adds its
        // failing grant with Sells, and there the coins are given in spite of the failure.
        Sockets.Instance.Plugged<StoreGrant>().Insert(0, new StoreGrant(Gold, Fail));
        var before = Owned(Coins);
        Buyer.Buy(Bag);
        Assert.Equal((before, 0), (Owned(Coins), Model.GetTodayBuyCount(Bag)));
        isBroken = false;
        if (asks)
            Buyer.Buy(Bag);
        // The first restart lets the owed payment finish, and the second shows that it is not
        // granted again. In the case where she has asked again, neither may add anything.
        Kill();
        Buyer.Run(65);
        Kill();
        Buyer.Run(65);
        Assert.Equal((before + BagCoins, 1, 1u), (Owned(Coins), Model.GetTodayBuyCount(Bag), Common.RevenueCount));
    }

    [Fact]
    public void AGrantThatFailedWhenTheGoodsWereGivenIsNotRepeated()
    {
        Sockets.Instance.Sells(new StoreGrant(Gold, static (_, _) => throw new InvalidOperationException()));
        var before = Owned(Coins);
        Buyer.Buy(Bag);
        Kill();
        Buyer.Run(65);
        Assert.Equal((before + BagCoins, false), (Owned(Coins), Buyer.Purchases.OwesAnything));
    }

    [Fact]
    public void AListenerFindsThePurchaseGivenRecordedAndCounted()
    {
        var before = Owned(Coins);
        var found = new List<(int, bool, int)>();
        // The values are read inside the callback, so they show the state at the moment of the
        // call and not after the purchase has settled.
        Model.AddOnGetIPARewardCallback(
            (row, _) => found.Add((Owned(Coins) - before, Groups.IsPlayerPay(), Model.GetTodayBuyCount(row.Id))),
            StoreModel.AnyType
        );
        Buyer.Buy(Bag);
        Assert.Equal([(BagCoins, true, 1)], found);
    }

    [Fact]
    public void RestoringGivesRightsBackAndNeverGoods()
    {
        var skin = QZ7CfgGameConfigManager.Instance.CardSkinList[^1];
        var pack = Tables.UserShopList.Find(static row => row.Id == SkinBundle)!;
        var bundle = Tables.UserHotelBundleConfigList.Find(static row => row.ShopItemId == SkinBundle)!;
        // Turns the bundle row into a skin pack that is bought once for good, with a skin as its
        // second item, so that one row holds both a right and goods.
        pack.ProductType = (int)CardSkinPack;
        pack.PurchaseType = (int)EProductType.NONCONSUMABLE;
        bundle.BundleItemList[1] = skin.ItemId;
        Buyer.Buy(NoAdverts);
        var coins = Owned(Coins);
        // Taken away by hand, so that only restoring can bring it back.
        Saved.RemoveAd = false;
        Model.RestorePurchases();
        Model.OnRestorePurchase(pack.Product_id);
        Model.OnRestorePurchase("coins_1");
        Buyer.Run(1);
        Assert.True(Saved.RemoveAd);
        Assert.True(Game.Cards.Skins.CardSkinModel.Instance.OwnSkin(skin.Id));
        Assert.Equal(coins, Owned(Coins));

        // If she buys the right again, the store refuses, and she gets it back too.
        Saved.RemoveAd = false;
        Buyer.Buy(NoAdverts);
        // One purchase is counted in all: neither restoring nor the refused second attempt adds to
        // it.
        Assert.Equal((true, 1u), (Saved.RemoveAd, Common.RevenueCount));
    }

    [Theory]
    [InlineData(Line.Good)]
    [InlineData(Line.GoneAfterPrepare)]
    public void AReceiptThatTheServerRefusesEndsNoAdverts(Line line)
    {
        ((StandInStore)SDK.GetInstance().Store).Outcome = StandInReceipt.Outcome.Cancelled;
        // With Good the refusal comes during the purchase. With GoneAfterPrepare it can come only
        // after the line is back, while the payment is already waiting.
        Buyer.Line = line;
        // The gate may ask at any time. It keeps a yes for good.
        Buyer.Moment = static () => Game.Store.StoreRemoveAdsModel.Instance.HasOwnedRemoveAds();
        Buyer.Buy(NoAdverts);
        Buyer.Line = Line.Good;
        Buyer.Run(65);
        // Both must be false: the right is not given, and the refused payment is not left open to
        // be tried again.
        Assert.False(Saved.RemoveAd || Buyer.Purchases.OwesAnything);
    }

    [Fact]
    public void AVideoPaysButIsNoPurchase()
    {
        var before = Owned(Coins);
        var heard = new List<string>();
        Action<Shop, string> twice = (_, _) => heard.Add("own");
        Model.AddOnGetIPARewardCallback((_, _) => heard.Add("any"), StoreModel.AnyType);
        Model.AddOnGetIPARewardCallback(twice, (int)WatchRewardVideo);
        Model.AddOnGetIPARewardCallback(static (_, _) => throw new InvalidOperationException(), (int)WatchRewardVideo);
        Model.AddOnGetIPARewardCallback(twice, (int)WatchRewardVideo);
        Model.GetIPAReward(Model.GetShopConfigById(Video)!);
        Assert.InRange(Owned(Coins) - before, 300, 900);
        Assert.Equal((0, 1, false), (Saved.FirstRevenueTime, Engine.Data.Preferences.GetInt("RFMWeight"), Groups.IsPlayerPay()));
        // The listener that was added twice is heard once, the one that throws does not silence
        // the others, and those for the row's own type come before AnyType, although that one was
        // added first.
        Assert.Equal(["own", "any"], heard);
    }

    /// <summary>A player who has lost all her coins can play on after one video.</summary>
    [Fact]
    public void AVideoPaysTheEntryOfEveryLevel()
    {
        foreach (var (index, pass) in CardPassModle.Instance.CardPassList.Index())
        {
            CardsPast.SetLevel(index + 1);
            // The reward may exceed the entry by less than a hundred. An entry of 250, for
            // example, allows 250 to 349.
            Assert.InRange(ShopRows.VideoCoins, pass.EnterGold, pass.EnterGold + 99);
        }
    }

    [Fact]
    public void ABundleWhoseListsDifferInLengthGivesNothing()
    {
        var row = Model.GetShopConfigById(FirstDeal)!;
        var before = (Owned(Coins), Owned(Wild));
        // Leaves one count fewer than there are items, so the items can no longer be paired with
        // their counts.
        ShopRows.BundleOf(row)!.BundleItemCountList.RemoveAt(1);
        Model.ForRewards(row);
        Assert.Equal(before, (Owned(Coins), Owned(Wild)));
        Assert.Contains(Buyer.Errors, static line => line.Contains("SendBundle"));
    }

    [Fact]
    public void TheDealOfTheDayIsSoldOnceADay()
    {
        Groups.Debug_SetUserType((int)CommercialUserType.FirstPayWithinRange0);
        Buyer.Run(0.2f);
        Buyer.Buy(LaterDeal);
        Buyer.Buy(LaterDeal);
        Assert.Equal(1u, Common.RevenueCount);
        Clock.Skip(days: 1);
        Assert.False(Model.IsSoldOut(Model.GetShopConfigById(LaterDeal)!));
    }

    [Fact]
    public void AnOpenStoreStillSellsWhatItShowsWhenHerFirstPurchaseHasChangedHerGroup()
    {
        const int Coins1 = 1;
        const int DealBeforeAnyPurchase = 16;
        // This purchase moves her out of the group that the deal belongs to. Without a restart in
        // between, the deal must still sell.
        Buyer.Buy(Coins1);
        Buyer.Buy(DealBeforeAnyPurchase);
        Assert.Equal(2u, Common.RevenueCount);
    }

    [Fact]
    public void FreeCopiesAreEarnedOnceInEachSaleAndSavedAtOnce()
    {
        // Two purchases earn three free copies, so the claim after the first one must change
        // nothing.
        Begin(Bag, "BUY_GET_FREE", 2, 3);
        Buyer.Buy(Bag);
        Model.ClaimFree(Bag);
        Assert.False(Model.IsClaim(Bag));
        Buyer.Buy(Bag);
        var before = Owned(Coins);
        Model.ClaimFree(Bag);
        Model.ClaimFree(Bag);
        // No frame runs between the claim and the kill, so the copies survive only if the claim
        // itself saves them.
        Kill();
        Assert.Equal(before + 3 * BagCoins, Owned(Coins));
        // The same run of the sale stays claimed when it arrives again. Only another run id, as
        // below, starts the count from zero.
        Begin(Bag, "BUY_GET_FREE", 2, 3);
        Assert.True(Model.IsClaim(Bag));
        Assert.Null(Model.GetDiscountOne());
        Begin(Bag, "BUY_GET_FREE", 2, 3, run: "next");
        Assert.Equal((0, false), (Model.GetBuyCount(Bag), Model.IsClaim(Bag)));
        Assert.NotNull(Model.GetDiscountOne());
    }

    [Theory]
    [InlineData("left", 3)]
    [InlineData("finished after a restart", 3)]
    [InlineData("taken", 0)]
    [InlineData("bought too late", 0)]
    public void FreeCopiesThatWereEarnedOutliveTheirSale(string how, int owed)
    {
        // The run id holds characters that could pass for separators, so it also tests that saved
        // sales are read back correctly.
        Begin(Bag, "BUY_GET_FREE", 2, 3, run: "odd|,name");
        Buyer.Buy(Bag);
        // Two hours are past the end of the sale, so the second purchase does not count towards
        // the two that are needed.
        if (how == "bought too late")
            Clock.Skip(hours: 2);
        if (how == "finished after a restart")
            Buyer.Line = Line.GoneAfterPrepare;
        Buyer.Buy(Bag);
        // Copies are not paid out this way yet: she can still claim them herself while the sale
        // runs.
        Assert.False(Model.PayOwedCopies());
        if (how == "taken")
            Model.ClaimFree(Bag);
        Kill();
        Buyer.Run(65);
        var before = Owned(Coins);
        Assert.Equal(owed > 0, Model.PayOwedCopies());
        Kill();
        // The tuple is evaluated from left to right, so a wrong second payout would already show
        // in the coins. For three owed copies the gain is 3 * 22,000 = 66,000.
        Assert.Equal((false, before + owed * Model.GetShopConfigById(Bag)!.Amount), (Model.PayOwedCopies(), Owned(Coins)));
    }

    /// <summary>
    /// The cases after the first each break one condition: no row with the lower price, a sale that
    /// has ended, no free copies, and a type that is not shown.
    /// </summary>
    [Theory]
    [InlineData("SECOND_DISCOUNT", 30, CheapBucket, 0, true)]
    [InlineData("SECOND_DISCOUNT", 30, 0, 0, false)]
    [InlineData("SECOND_DISCOUNT", 30, CheapBucket, 2, false)]
    [InlineData("BUY_GET_FREE", 0, 0, 0, false)]
    [InlineData("BUY_GET_SPIN", 1, 0, 0, false)]
    public void OnlyACompleteSaleThatRunsIsShown(string type, int second, int third, int hoursLater, bool isShown)
    {
        Model.SaleConfigs.Clear();
        Begin(Bucket, type, 1, second, third);
        Clock.Skip(hours: hoursLater);
        Assert.Equal(isShown, Model.GetDiscountOne() is not null);
    }

    [Fact]
    public void TheGiftComesOnceByTheServersDay()
    {
        var before = Owned(Coins);
        Model.Claim();
        Model.Claim();
        Buyer.Run(1);
        Kill();
        // Puts the clock at the time saved with the gift, so that the day is compared with the day
        // of the claim and not with that of the machine running the test.
        Clock.StopAt(DateTime.UnixEpoch.AddSeconds(Model.GotShopFreeTime));
        Assert.Equal((before + 200, false, 1), (Owned(Coins), Model.CanClaimFree(), Model.CurIdx));
        // Only the player's own clock moves.
        Clock.Skip(days: 1);
        // The player's clock is enough to offer the gift, but the claim that follows brings no
        // coins.
        Assert.True(Model.CanClaimFree());
        Model.Claim();
        Buyer.Run(1);
        Assert.Equal(before + 200, Owned(Coins));
    }

    [Theory]
    [InlineData(1, 5, true)]
    [InlineData(0, 3, true)]
    [InlineData(1, 3, false)]
    public void HotelCoinsCostWholeDiamonds(int beyondThree, int diamonds, bool isMade)
    {
        var ratio = HotelUtils.GetWorldCfg(1)!.CurrencyRatio;
        var before = HotelCoinModel.Instance.CoinNumber();
        HotelDiamondModel.Instance.SetDiamondNumber(diamonds);
        // For takes the balance she wants to reach, not the amount that is missing, so before is
        // part of the sum.
        Assert.Equal(isMade, CoinExchange.For(before + 3 * ratio + beyondThree).Make());
        // One coin beyond three diamonds' worth costs a whole fourth diamond. With 5 diamonds she
        // pays 4 and keeps 1, and with only 3 nothing is exchanged at all.
        var paid = isMade ? 3 + beyondThree : 0;
        Assert.Equal(before + paid * ratio, HotelCoinModel.Instance.CoinNumber());
        Assert.Equal(diamonds - paid, HotelDiamondModel.Instance.DiamondNumber());
    }

    /// <summary>
    /// Begins a sale of this row for an hour. In BUY_GET_FREE the numbers say how many she must buy and how many are free then.
    /// In SECOND_DISCOUNT the second number is the discount in percent, and the third is the row that has the lower price.
    /// </summary>
    private static void Begin(int row, string type, int first, int second, int third = 0, string run = "test")
    {
        // In milliseconds: the sale began one before now, so it already runs, and 3,600,000 later
        // it ends.
        var now = (ulong)Utils.GetTimeStamp();
        var sale = new ShopSaleConfig
        {
            ShopItemId = (uint)row,
            ShopSaleInsId = run,
            ShopSaleType = type,
            ShopSaleData1 = first,
            ShopSaleData2 = second,
            ShopSaleData3 = third,
            StartTime = now - 1,
            EndTime = now + 3_600_000,
        };
        Model.ParseActivityServerData(new() { ShopSaleConfigs = { sale } });
    }
}
