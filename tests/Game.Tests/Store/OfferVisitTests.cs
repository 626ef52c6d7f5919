/*
 * Plays through the windows of the offers at home with a scripted player, who taps, presses keys
 * and waits as the steps tell her. ComeHome prepares offers that are due together and restarts the
 * check of the world, which opens them one after another. The tests then close, buy or outlast an
 * offer and look at the window stack, the coins or the reported events.
 */
using Engine;
using Game.Cards;
using Game.Homecoming;
using Game.Store;
using Game.Tests.Home;
using Game.UI;
using Protocol;

namespace Game.Tests.Store;

public sealed class OfferVisitTests
{
    private const int Helping = 2;
    /// <summary>
    /// Buys in the store's own window. The last wait gives the payment time to be verified and the
    /// goods time to arrive before the next step.
    /// </summary>
    private const string Pay = "wait-for Root/BuyButton\nwait 0.5\ntap Root/BuyButton\nwait 3";

    /// <summary>
    /// The three cases close the offers by their button, by the Escape key and by a purchase. The
    /// last window asks before it closes: in the second case Escape first dismisses that question
    /// and the offer must still be there, and only YesButton ends it.
    /// </summary>
    [Theory]
    [InlineData("tap close", "tap close", "tap close\nwait 0.6\ntap YesButton")]
    [InlineData(
        "key Escape\nkey Escape",
        "key Escape",
        "key Escape\nwait 0.6\nkey Escape\nwait 0.6\nsee SpecialOffer\nkey Escape\nwait 0.6\ntap YesButton"
    )]
    [InlineData("tap BuyBtn\n" + Pay, "tap SpecialOffer/Button\n" + Pay, "tap SpecialOffer/Button\n" + Pay)]
    public void HoweverAnOfferClosesTheNextHasItsTurn(string starter, string hotelStarter, string winner)
    {
        using var player = ComeHome();
        (string Window, string Steps)[] offers =
        [
            (UIStoreStarterPackController.Path, starter),
            (UINameConst.StarterOfferUI, hotelStarter),
            (UINameConst.OtherSpecialOfferUI, winner),
        ];
        foreach (var (window, steps) in offers)
        {
            // Single also fails when two offers lie on top of each other, so each one has to wait
            // until the one before has closed.
            Assert.Equal(window, Assert.Single(UIManager.Instance.Stack).WindowName);
            player.Do(steps + "\nwait 1");
        }
        Assert.Equal((0, false), (UIManager.Instance.Stack.Count, WorldCheckModel.Instance.IsInCheck));
    }

    [Fact]
    public void AnOfferThatEndsDuringTheStoresQuestionIsStillSoldAndThoseBehindItAreSkipped()
    {
        using var player = ComeHome();
        var coins = Player.Owns.Coins;
        player.Do("tap BuyBtn\nwait-for Root/BuyButton");
        // The time runs out while the store is still asking, so the price she has been shown must
        // still bring her the goods.
        Clock.Skip(days: 3);
        // The skip leads into another day, whose gift would otherwise open its own window between
        // these steps.
        Player.SkipTodaysGift();
        player.Do("wait 1\nsee SpecialVip\n" + Pay + "\ngone SpecialVip\ngone SpecialOffer\ngone FirstPayButton");
        Assert.Equal(coins + 15_000, Player.Owns.Coins);
        // Either the check is over, or it has gone on to a single window that is not an offer.
        Assert.True(!WorldCheckModel.Instance.IsInCheck || UIManager.Instance.Stack is [not OfferWindow]);
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void AHotelOfferThatRunsOutIsLetGoAndABoughtOneIsNot(bool isBought, int letGo)
    {
        using var player = new Player(withOffers: true);
        // The listener has to be there before the offer begins, or it could miss an event.
        var told = Told.Of<BiEventQuillane>();
        var offer = HotelSpecialOfferModel.Instance.GetSpecialOfferByType(Helping)!;
        offer.Begin();
        offer.ShowUI();
        player.Do("wait 1\nsee SpecialOffer");
        if (isBought)
            player.Do("tap SpecialOffer/Button\n" + Pay);
        else
            Clock.Skip(days: 9);
        player.Do("wait 2\ngone SpecialOffer");
        Assert.Equal(
            letGo,
            told.Count(static each =>
                each.GameEvent?.GameEventType == BiEventQuillane.Types.GameEventType.GameEventWinnerPackClose
            )
        );
    }

    [Fact]
    public void ASecondHotelOfferJoinsTheFirstOnTheBar()
    {
        using var player = new Player(withOffers: true);
        using var errors = new LogWatch(LogLevel.Error);
        foreach (var type in (int[])[HotelSpecialOfferModel.StarterPack, Helping])
        {
            HotelSpecialOfferModel.Instance.GetSpecialOfferByType(type)!.Begin();
            player.Do("wait 1");
        }
        // The second offer must find its place beside the first without an error in the log.
        Assert.Empty(errors.Take());
        player.Do("see HotelStarterPackButton\nsee 2_HotelSpecialOfferButton");
    }

    private static Player ComeHome()
    {
        var player = new Player(withOffers: true);
        CardsPast.SetLevel(16);
        Player.SkipTodaysGift();
        // The offers must begin before the check restarts, since it goes through those that are
        // due. Level 16, set above, is the first at which the starter pack opens.
        foreach (var type in (int[])[HotelSpecialOfferModel.StarterPack, HotelSpecialOfferModel.OnlyOnce])
            HotelSpecialOfferModel.Instance.GetSpecialOfferByType(type)!.Begin();
        WorldCheckModel.Instance.RestartCheck();
        player.Do("wait 1");
        return player;
    }
}
