/*
 * Plays visits to the store on a scripted Player and checks what she sees there and at home
 * afterwards. A test first puts the save and the offers into the state it needs, then drives the
 * screen with lines of commands that tap, wait and look for texts. The two tests about the sale
 * share BeginSale, which has to come before the home steps run, because the step CheckShowDiscount
 * then opens the sale.
 */
using Game.Cards;
using Game.Frame;
using Game.Homecoming;
using Game.Store;
using Game.Tests.Home;
using Sdk.Core;

namespace Game.Tests.Store;

public sealed class VisitTests
{
    [Fact]
    public void ASaleIsToldOnceAndHoldsTheOtherStepsWhileSheShops()
    {
        using var player = new Player();
        CardsPast.SetLevel(20);
        Player.SkipTodaysGift();
        var now = (ulong)Utils.GetTimeStamp();
        // Empties the list first, so that no sale loaded earlier can decide the price read below.
        StoreModel.Instance.SaleConfigs.Clear();
        // The sale began a millisecond ago and has a minute left, so it is running when the step
        // asks for it.
        BeginSale(now - 1, now + 60_000);
        WorldCheckModel.Instance.RunStep("CheckShowDiscount");
        player.Do("wait 1\ntap FirstButton\nwait 1.5\ntext Row3/BuyButton/DiscountPriceGroup/NowText \"$6.99\"");
        Assert.True(WorldCheckModel.IsHeld);
        // The clock stands exactly on EndTime, where the sale must already be over: the open row
        // goes from $6.99, which is 30 percent off, back to $9.99.
        Clock.StopAt(DateTime.UnixEpoch.AddMilliseconds(now + 60_000));
        player.Do(
            """
            wait 1.5
            text Row3/BuyButton/DiscountPriceGroup/NowText "$9.99"
            key Escape
            key Escape
            wait 1.5
            gone Shop
            see BtnNextGoToLevel
            """
        );
        // TryShow is reached only when the steps are no longer held, so both halves have to be
        // false: home goes on, and the sale is not told again.
        Assert.False(WorldCheckModel.IsHeld || DiscountModel.I.TryShow());
    }

    [Fact]
    public void WildCardsHaveTheirTagOfTheSaleWheneverTheyCostLessThanBefore()
    {
        using var player = new Player();
        var offers = Game.Config.General.QZ7CfgGameConfigManager.Instance.WildShopList;
        var rows = offers.ConvertAll(static offer => StoreModel.Instance.GetShopConfigById(offer.ShopId)!);
        // A thousandth more than the price is enough for the tag, while an equal old price on the
        // next row gives none, hence true and false below.
        rows[0].OriginalPrice = rows[0].Price + 0.001f;
        rows[1].OriginalPrice = rows[1].Price;
        CardShopModel.Instance.OpenShop();
        var tags = Game
            .UI.UIManager.Instance.GetOpenedWindowByPath<CardShopController>(CardShopModel.Path)!
            .Node.Find("Root/SaleGroup")!;
        Assert.Equal([true, false], tags.Children.Take(2).Select(static tag => tag.Active));
    }

    [Fact]
    public void TheShopsVideoPlaysForABeginnerToo()
    {
        using var player = new Player();
        player.Do("tap CoinButton\nwait 1.5\ntap Row11/GetButton\nwait 1\nsee Advert(Clone)");
    }

    [Fact]
    public void CoinsThatStillFlyWhenTheStoreClosesAreCountedAtHomeAsTheyLand()
    {
        using var player = new Player();
        CardsPast.SetLevel(20);
        Player.SkipTodaysGift();
        UserData.Instance.SetRes(ResourceId.Gold, 1000);
        // The purchase adds 22000. At 0.8 seconds after the tap the counter at home must still
        // show the old 1000, and two seconds later the full 23000.
        player.Do(
            """
            tap CoinButton
            wait 1.5
            tap Row2/BuyButton
            wait-for Root/BuyButton
            wait 0.5
            tap Root/BuyButton
            wait 0.4
            key Escape
            wait 0.4
            text CoinButton/Root/CountText "1000"
            wait 2
            text CoinButton/Root/CountText "23000"
            """
        );
    }

    [Fact]
    public void NoOtherStepOpensOverTheQuestionThatTheNoAdvertsTipLeadsTo()
    {
        using var player = new Player();
        CardsPast.SetLevel(50);
        Game.Ads.AdsCommands.AllowBreaks(3);
        var hadItsTurn = false;
        Player.LeaveOnlySteps("CheckRemoveAdTip");
        // A probe in place of the real check: it notes that its turn came and opens nothing.
        Game.Frame.Sockets.Instance.HomeChecks["CheckShowDiscount"] = () =>
        {
            hadItsTurn = true;
            return false;
        };
        WorldCheckModel.Instance.RestartCheck();
        // Twelve seconds with the question open must not give the probe its turn; after the
        // purchase it gets one.
        player.Do("wait 1\ntap RemoveButton\nwait-for BuyButton\nwait 12");
        Assert.False(hadItsTurn);
        player.Do("tap BuyButton\nwait 2");
        Assert.True(hadItsTurn && Game.Store.StoreRemoveAdsModel.Instance.HasOwnedRemoveAds());
    }

    [Fact]
    public void TheNoticeComesAfterTheOtherOffersAndOnceInEachRun()
    {
        using var player = new Player(withOffers: true);
        CardsPast.SetLevel(20);
        Player.SkipTodaysGift();
        Player.LeaveOnlySteps("CheckStarterBundle", "CheckShowDiscount");
        // This sale has no end within reach, so its absence in the second run can only come from
        // its having been told, not from the time.
        BeginSale(1, long.MaxValue / 2);
        WorldCheckModel.Instance.RestartCheck();
        player.Do(
            """
            wait 1
            see SpecialVip
            key Escape
            wait 1
            see FirstButton
            key Escape
            wait 1
            """
        );
        WorldCheckModel.Instance.RestartCheck();
        player.Do("wait 1\ngone FirstButton");
    }

    /// <summary>
    /// Both times are milliseconds since 1970, the unit in which the first test sets the clock to
    /// the end of the sale.
    /// </summary>
    private static void BeginSale(ulong start, ulong end)
    {
        StoreModel.Instance.InitConfigs(
            new()
            {
                // Row 3 costs what row 18 costs: 30 percent less.
                ShopItemId = 3,
                ShopSaleType = "SECOND_DISCOUNT",
                ShopSaleData1 = 1,
                ShopSaleData2 = 30,
                ShopSaleData3 = 18,
                StartTime = start,
                EndTime = end,
            }
        );
        DiscountModel.I.NoShowUI = false;
    }
}
