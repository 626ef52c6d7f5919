/*
 * Plays the card level by simulated touches and checks that the screen ends up where the rules in
 * Window.Level stand. A test opens a LevelSamples layout or one built here, steps the host until
 * the cards lie, then taps through Pupil or Click with a chosen pause and steps again before it
 * asserts. The pause between taps is the heart of many cases, since the screen treats quick, slow
 * and double taps differently. Wallet, screen size and open windows are reached through shared
 * objects, so tests that resize put 1334 by 750 back, and rounds that reopen a level clear the
 * windows first.
 */
using System.Numerics;
using Engine;
using Engine.Input;
using Engine.UI;
using Game.Cards.Level;
using Game.Cards.Rules;
using Game.Config;
using Game.Debug;
using Game.Frame;
using Game.UI;
using Game.Wallet;

namespace Game.Tests.Cards.Level;

/// <summary>The card level's screen with a player who taps without pause.</summary>
public sealed class CardPassWindowsTests : TableScene
{
    // Where the stock lies, also while there is none.
    private static readonly Vector2 Stock = new(-160, -275);

    /// <summary>
    /// The names are spread into theory rows, so a sample added to LevelSamples.Names is played
    /// here without a change to this class.
    /// </summary>
    public static TheoryData<string> Samples => [.. LevelSamples.Names];

    /// <summary>
    /// Plays four rounds of up to 160 random taps per sample. The round number seeds the random
    /// source, so a failing round can be repeated from the number in its message.
    /// </summary>
    [Theory]
    [MemberData(nameof(Samples))]
    public void WhateverIsTappedTheScreenEndsUpAsTheRulesHaveIt(string sample)
    {
        // Enough coins for the random taps to go on buying undos, wild cards and extra cards.
        CardPlayerModle.Instance.AddPlayerCoin(1_000_000, null);
        for (var round = 0; round < 4; round++)
        {
            LevelSamples.Open(sample);
            var random = new Random(round);
            // Only a win or an explosion ends a round early. Running out of cards does not,
            // because the taps that follow can still buy an aid.
            for (var taps = 0; taps < 160 && Window.Level.State is not (LevelState.Won or LevelState.Exploded); taps++)
            {
                // Steps last 1/60 to 8/60 of a second, as the upper limit of Next is exclusive, so
                // taps often land in the middle of a movement.
                Host.Step(random.Next(1, 9) / 60f);
                Tap(random);
                // Checks after taps 39, 79, 119 and 159, so an error is caught near the taps that
                // caused it and play then goes on from a settled table.
                if (taps % 40 == 39)
                    ExpectStill(sample, round, taps);
            }
            // The round may have ended between two checks. 999 only marks this last one in the
            // failure message.
            ExpectStill(sample, round, 999);
            UIManager.Instance.ClearAllWindows();
            Host.Step(0.1f);
        }
        // ExpectStill looks at Lines as well, but this also covers what is written while the last
        // window is cleared.
        Assert.Empty(Lines);
    }

    /// <summary>
    /// Taps the place of the stock 80 times, half a second apart. The first taps use the stock up
    /// and the rest fall on its empty place, where they must neither cost coins nor bring up
    /// TipsUI.
    /// </summary>
    [Fact]
    public void WhoeverGoesOnTappingTheEmptyStockNeitherBuysNorLeaves()
    {
        LevelSamples.Open("peaks");
        Host.Step(8);
        var table = Window;
        var coins = CardPlayerModle.Instance.GetPlayerCoinCount();
        for (var taps = 0; taps < 80; taps++)
        {
            Pupil.Tap(table.Node.Find("Table/Hand/CardHandList")!.CanvasPosition);
            Host.Step(0.5f);
        }
        Assert.Equal(
            (0, coins, false),
            (table.Level.Stock.Count, CardPlayerModle.Instance.GetPlayerCoinCount(), IsShown("TipsUI"))
        );
    }

    /// <summary>
    /// A tap just after the jackpot show begins still plays a card, while one two seconds later
    /// plays none.
    /// </summary>
    [Fact]
    public void TheNextTapOnACardWaitsForNoShow()
    {
        CardPlayerModle.Instance.AddPlayerCoin(100_000_000, null);
        LevelSamples.Open("jackpot");
        Host.Step(16);
        // Buys a wild card whenever the cards run out, so the level goes on until the jackpot show
        // appears. A win also ends the loop, and the assertion below it then fails.
        while (!IsPaying() && Window.Level.State != LevelState.Won)
        {
            if (Window.Level.State == LevelState.OutOfCards)
                Click("BtnList/wildCardBtn");
            else
                LevelSamples.TapNext();
            Host.Step(0.2f);
        }
        Assert.Equal((true, LevelState.Playing), (IsPaying(), Window.Level.State));
        var open = Window.Level.Open;
        LevelSamples.TapNext();
        Host.Step(0.1f);
        Assert.NotEqual(open, Window.Level.Open);
        // By now the table is dark: a tap plays nothing unseen.
        Host.Step(2);
        // The open card is read again, because the earlier tap has changed it. One second after
        // this tap the show must be gone, the card unchanged and time running at scale 1.
        open = Window.Level.Open;
        LevelSamples.TapNext();
        Host.Step(1);
        Assert.Equal((open, false, 1), (Window.Level.Open, IsPaying(), Time.Scale));

        static bool IsPaying() => IsShown("SpecialCardEffectShow/JockPotTip");
    }

    /// <summary>
    /// Limits how long a player who taps four times a second has to wait for the deal, the win tip
    /// and its buttons.
    /// </summary>
    [Fact]
    public void ImpatientHandsAreSoonThroughTheShowsOfAWholeLevel()
    {
        LevelSamples.Open("full+51001+51002+51003+51004+51005+51006");
        Assert.InRange(Drum(static () => Window.Level.State != LevelState.New), 0, 4);
        Assert.Equal(1, Time.Scale);
        // The event settles the level directly, so no card has to be played to reach the win
        // shows.
        EventDispatcher.Tell(EventEnum.CardPass_GMSettleCardPass);
        Assert.InRange(Drum(static () => IsShown("TipsUI/WinSettleTip")), 0, 3);
        // The lower limit matters too: buttons that came in under 0.6 seconds could be hit by a
        // tap meant for the show before them.
        Assert.InRange(Drum(static () => IsShown("TipsUI/WinSettleTip/Root/ButtonGroup")), 0.6, 3.1);
        // A player who keeps tapping starts neither a video nor the level again.
        Drum(static () => !IsShown("TipsUI/WinSettleTip"), atMost: 3);
        Assert.Equal((true, 1), (IsShown("TipsUI/WinSettleTip/Root/ButtonGroup"), Time.Scale));

        // Taps where the stock lies until something is so, and says how long it took.
        static double Drum(Func<bool> isSo, float atMost = 20)
        {
            // The wait is measured on the RealNow clock, not by counting steps, and is checked
            // only between steps of 0.25 seconds. If atMost runs out, the time is returned all the
            // same, so the caller's range has to catch it.
            var begin = Time.RealNow;
            while (!isSo() && Time.RealNow < begin + atMost)
            {
                Pupil.Tap(Stock);
                Host.Step(0.25f);
            }
            return Time.RealNow - begin;
        }
    }

    /// <summary>
    /// The two narrower shapes, 4:3 and 16:10, must show cards larger than LayoutScale, the two
    /// wider ones must not. In all four the layout has to fit between the sides, the hand and the
    /// bar at the top.
    /// </summary>
    [Theory]
    [InlineData(1024, 768, true)]
    [InlineData(1280, 800, true)]
    [InlineData(1920, 1080, false)]
    [InlineData(2560, 1080, false)]
    public void CardsFillTheWindowWhateverItsShape(int width, int height, bool areLarger)
    {
        // Height in canvas units that has to stay free of cards at the upper edge.
        const float BarHeight = 66;
        Host.Step(0.1f);
        LevelSamples.Open("full");
        Host.Step(8);
        Screen.Resize(width, height);
        Host.Step(0.1f);
        // Positions are those of card centres, so half a card times the scale gives the edges. The
        // scale of the first card is used for the whole layout.
        var half = new Vector2(CardPassDefine.CardWidth, CardPassDefine.CardHeight) / 2;
        var scale = Window.ViewOf(Window.Level.Cards[0]).Node.CanvasScale.X;
        var hand = Window.Node.Find("Table/Hand/PilePlate")!;
        Assert.Equal(areLarger, scale > CardPassDefine.LayoutScale + 0.01f);
        foreach (var card in Window.Level.Cards.Where(static card => card.Place == CardPlace.Layout))
        {
            var at = Window.ViewOf(card).Node.CanvasPosition;
            Assert.InRange(Math.Abs(at.X) + half.X * scale, 0, Screen.Canvas.X / 2);
            // The canvas has its origin in the middle with Y pointing up, so this compares a
            // card's lower edge with the upper edge of the pile's plate.
            Assert.True(at.Y - half.Y * scale >= hand.CanvasPosition.Y + hand.Size.Y / 2 * hand.CanvasScale.Y);
            Assert.InRange(at.Y + half.Y * scale, 0, Screen.Canvas.Y / 2 - BarHeight);
        }
        // The stock fills its tray.
        var tray = Window.Node.Find("Table/Hand/StockTray")!;
        // The middle between the first and the last stock card must match the middle of the tray
        // to within one unit.
        var stock = Window.Level.Stock.Select(static card => Window.ViewOf(card).Node.CanvasPosition.X).ToList();
        Assert.Equal(tray.CanvasPosition.X, (stock[0] + stock[^1]) / 2, 1f);
        // Puts the usual size back, as the screen is shared and fixed places such as Stock rely on
        // it.
        Screen.Resize(1334, 750);
    }

    /// <summary>
    /// Gathers the outer edges of the balloon's cards over twelve rounds and judges only the
    /// farthest one.
    /// </summary>
    [Fact]
    public void TheBalloonsCardsStayWithinAHighWindow()
    {
        Screen.Resize(1024, 768);
        var edges = new List<float>();
        for (var round = 0; round < 12; round++)
        {
            LevelSamples.Open("20016");
            Host.Step(8);
            // A level that is won or lost before the balloon rises must end the loop too, or it
            // would tap on without end.
            while (Window.Level is { State: LevelState.Playing, HasBubbleRisen: false })
            {
                LevelSamples.TapNext();
                Host.Step(0.4f);
            }
            Host.Step(2);
            edges.AddRange(
                Window
                    .Level.Cards.Where(static card => card.Place == CardPlace.Bubble)
                    .Select(static card => Window.ViewOf(card).Node)
                    .Select(static card => Math.Abs(card.CanvasPosition.X) + card.CanvasScale.X * CardPassDefine.CardWidth / 2)
            );
            UIManager.Instance.ClearAllWindows();
        }
        Screen.Resize(1334, 750);
        // The upper limit is half of 1334, that is 667. The lower one of 500 makes sure that the
        // cards really spread towards the sides, so that the upper limit is put to the test.
        Assert.InRange(edges.Max(), 500, 1334 / 2);
    }

    /// <summary>
    /// Plays the balloon's cards one after the other, each on a wild card so that its rank does not
    /// matter, then undoes the last move and expects that card to be visible again.
    /// </summary>
    [Fact]
    public void AnUndoOfTheBalloonsLastCardBringsItBackInItsBubble()
    {
        CardPlayerModle.Instance.AddItemCount(CardItemType.WildCard, 3, null);
        CardPlayerModle.Instance.AddItemCount(CardItemType.CancelOption, 1, null);
        LevelSamples.Open("peaks");
        Host.Step(8);
        while (!Window.Level.HasBubbleRisen)
        {
            LevelSamples.TapNext();
            Host.Step(0.4f);
        }
        Host.Step(2);
        foreach (var card in Window.Level.BubbleCards)
        {
            Window.Buy(CardAid.WildCard);
            Host.Step(0.6f);
            // Beside the card, but still on its bubble.
            Pupil.Tap(Window.ViewOf(card).Node.CanvasPosition + new Vector2(60, 0));
            Host.Step(0.1f);
            // Each card must have reached the pile before the next wild card is bought, otherwise
            // the undo at the end would take back a different move.
            Assert.Equal(CardPlace.Pile, card.Place);
        }
        Window.Buy(CardAid.Undo);
        Host.Step(2);
        Assert.True(Window.ViewOf(Window.Level.BubbleCards[^1]).Node.ActiveInTree);
    }

    [Fact]
    public void ATapOnTheWalletBringsCoinsAndTheWalletCountsThem()
    {
        LevelSamples.Open("peaks");
        Host.Step(7);
        var wallet = Window.Node.Find("ContentPanel/GoldContent/Root/CoinButton")!;
        Pupil.Tap(wallet.CanvasPosition);
        Host.Step(1);
        // Hands out the rewards of shop entry 1 directly, in place of a purchase, while the store
        // that the tap opened is still showing.
        Game.Store.StoreModel.Instance.ForRewards(Game.Store.StoreModel.Instance.GetShopConfigById(1)!);
        Game.Store.UIStoreController.Shown!.OnClickClose();
        Host.Step(4);
        Assert.True(wallet.ActiveInTree);
        Assert.Equal($"{CardPlayerModle.Instance.GetPlayerCoinCount()}", wallet.Find<Label>("Root/CountText")!.Text);
        // Without this the test would also pass if no coins had come and both sides of the
        // comparison read 0.
        Assert.NotEqual("0", wallet.Find<Label>("Root/CountText")!.Text);
    }

    // Twice for coins, then with one that she holds.
    [Theory]
    [InlineData(CardAid.Undo, CardItemType.CancelOption, "returnBtn")]
    [InlineData(CardAid.WildCard, CardItemType.WildCard, "wildCardBtn")]
    [InlineData(CardAid.FiveCards, CardItemType.Buy5Card, "addCardBtn/Buy")]
    public void AnAidCostsItsPriceOrOneThatSheHolds(CardAid aid, CardItemType item, string button)
    {
        var wallet = CardPlayerModle.Instance;
        wallet.AddPlayerCoin(1_000_000, null);
        LevelSamples.Open("peaks");
        Host.Step(8);
        var used = 0;
        // Counts only task messages for this very item with an amount of 1. Other messages of the
        // same event add nothing.
        EventDispatcher.Instance.AddEventListener(EventEnum.CardPass_NoticeTaskCompleteTigger, message =>
            used +=
                message.datas is [CardTaskTargetType.UseBoostCount, int id, 1] && id == CardPassItemModle.ItemTypeToItemId(item)
                    ? 1
                    : 0
        );
        // Two rounds are paid in coins and the third uses an item given to her just before.
        foreach (var isHeld in (bool[])[false, false, true])
        {
            if (isHeld)
                wallet.AddItemCount(item, 1, null);
            // Turns the stock until the rules no longer refuse the aid. At the start, for
            // instance, there is no move yet for an undo to take back.
            while (Window.Level.WhyNot(aid) != AidRefusal.None)
            {
                Pupil.Tap(Stock);
                Host.Step(1);
            }
            // Read before the click, because the price of an undo rises with each one bought and
            // would afterwards be that of the next.
            var price = isHeld ? 0 : Window.Level.Price(aid);
            var coins = wallet.GetPlayerCoinCount();
            Click("BtnList/" + button);
            Assert.Equal((coins - price, 0), (wallet.GetPlayerCoinCount(), wallet.GetItemCountByItemType(item)));
            // A round paid in coins must have a price above 0, or the comparison of the coins
            // would prove nothing.
            Assert.NotEqual(isHeld, price > 0);
            Host.Step(2);
        }
        // Tasks count the one that she held.
        Assert.Equal(1, used);
    }

    /// <summary>Over the stock the question has the answer that keeps her in the level.</summary>
    [Theory]
    [InlineData(0.3f)]
    [InlineData(1)]
    [InlineData(2)]
    public void WhoeverGoesOnTappingTheStockLeavesNoLevel(float pause)
    {
        LevelSamples.Open("peaks");
        Host.Step(8);
        Pupil.Tap(Stock);
        // Escape follows the tap at once, so the question comes up while the tapping is already
        // under way.
        Keys.Press("Escape");
        for (var taps = 0; taps < 6; taps++)
        {
            Host.Step(pause);
            Pupil.Tap(Stock);
        }
        Host.Step(2);
        Assert.Equal((LevelState.Playing, false), (Window.Level.State, IsShown("TipsUI")));
    }

    /// <summary>"Keep playing" lies over the stock. A slow double click is for it, too.</summary>
    [Theory]
    [InlineData(0.2f, 9)]
    [InlineData(0.45f, 2)]
    public void WhoeverGoesOnTappingKeepPlayingTurnsNoCard(float pause, int taps)
    {
        LevelSamples.Open("peaks");
        Host.Step(8);
        Keys.Press("Escape");
        Host.Step(1);
        for (; taps > 0; taps--)
        {
            Pupil.Tap(Stock);
            Host.Step(pause);
        }
        // A turned stock card would be a move that can be undone, so a count of 0 shows that no
        // tap went through to the stock.
        Assert.Equal((0, false), (Window.Level.UndoCount, IsShown("TipsUI")));
    }

    /// <summary>
    /// The three taps lie within 0.9 seconds. There are coins enough for more, so only the handling
    /// of repeated taps can keep the purchases down to one.
    /// </summary>
    [Fact]
    public void ThreeSlowTapsBuyOneWildCard()
    {
        CardPlayerModle.Instance.AddPlayerCoin(1_000_000, null);
        LevelSamples.Open("peaks");
        Host.Step(8);
        for (var taps = 0; taps < 3; taps++)
        {
            Pupil.Tap(Window.Node.Find("BtnList/wildCardBtn")!.CanvasPosition);
            Host.Step(0.45f);
        }
        Assert.Equal(1, Window.Level.UndoCount);
    }

    /// <summary>After the one that she holds each undo costs more than the last: no drumroll pays that.</summary>
    [Theory]
    [InlineData(0.1f, 0)]
    [InlineData(0.3f, 0)]
    [InlineData(0.4f, 2)]
    public void WhoGoesOnTappingUndoPaysNoUnseenPrice(float pause, int paid)
    {
        var wallet = CardPlayerModle.Instance;
        wallet.AddPlayerCoin(1_000_000, null);
        wallet.AddItemCount(CardItemType.CancelOption, 1, null);
        LevelSamples.Open("peaks");
        Host.Step(8);
        // Six moves for five taps on undo, so the taps cannot run out of moves to take back.
        for (var i = 0; i < 6; i++)
        {
            Pupil.Tap(Stock);
            Host.Step(1);
        }
        var undo = Window.Node.Find("BtnList/returnBtn")!.CanvasPosition;
        List<int> coins = [wallet.GetPlayerCoinCount()];
        for (var i = 0; i < 5; i++)
        {
            Pupil.Tap(undo);
            Host.Step(pause);
            coins.Add(wallet.GetPlayerCoinCount());
        }
        // Each payment leaves a new, lower balance, so the number of different balances less one
        // is the number of payments. With a pause of 0.4 seconds three balances are seen, which
        // makes two paid undos. The item that she held must be used up in each case.
        Assert.Equal((paid, 0), (coins.Distinct().Count() - 1, wallet.GetItemCountByItemType(CardItemType.CancelOption)));
    }

    /// <summary>
    /// The limit lies between 0.58 and 0.65 seconds: a second tap before it is taken as part of the
    /// first, a later one as an undo of its own. Three held items keep the price out of it.
    /// </summary>
    [Theory]
    [InlineData(0.2f, 1)]
    [InlineData(0.58f, 1)]
    [InlineData(0.65f, 2)]
    public void ADoubleTapOnUndoTakesBackOneMoveAlsoWhileSheHoldsMore(float pause, int undone)
    {
        CardPlayerModle.Instance.AddItemCount(CardItemType.CancelOption, 3, null);
        LevelSamples.Open("peaks");
        Host.Step(8);
        // A run of two played cards makes sure that there are two moves for the slower pair of
        // taps to undo.
        while (Window.Level.Counters.OnceCombineTotalCount < 2)
        {
            LevelSamples.TapNext();
            Host.Step(1);
        }
        var actions = Window.Level.UndoCount;
        var undo = Window.Node.Find("BtnList/returnBtn")!.CanvasPosition;
        Pupil.Tap(undo);
        Host.Step(pause);
        Pupil.Tap(undo);
        Host.Step(0.2f);
        Assert.Equal(actions - undone, Window.Level.UndoCount);
    }

    /// <summary>The touch that closes the tip turns a card, and so does the next.</summary>
    [Theory]
    [InlineData(0.15f)]
    [InlineData(0.45f)]
    public void TheTipOfTheBalloonStaysForADoubleTapAndHoldsUpNoCard(float pause)
    {
        LevelSamples.Open("peaks");
        Host.Step(8);
        while (!Window.Level.HasBubbleRisen)
        {
            LevelSamples.TapNext();
            Host.Step(0.4f);
        }
        Host.Step(3);
        var box = Window.Node.Find("Table/FlyBubblePanel/CardFlyGiftBubble/Basket")!;
        Pupil.Tap(box.CanvasMiddle);
        Host.Step(pause);
        Pupil.Tap(box.CanvasMiddle);
        Host.Step(1);
        // The second tap on the basket must not have closed the tip that the first one opened.
        Assert.IsType<TipBoxItemsController>(UIManager.Instance.Stack[^1]);
        var cards = Window.Level.Stock.Count;
        Pupil.Tap(Stock);
        Host.Step(0.5f);
        Pupil.Tap(Stock);
        Host.Step(0.3f);
        // Two stock cards fewer means that neither tap was spent on closing the tip alone, and the
        // empty stack that the tip is gone.
        Assert.Equal((cards - 2, 0), (Window.Level.Stock.Count, UIManager.Instance.Stack.Count));
    }

    /// <summary>
    /// Once the stock has been tapped, a quick further tap may turn a card only if nothing on the
    /// table fits. The last case puts that tap 40 units to the side.
    /// </summary>
    [Theory]
    [InlineData(0.12f, 0)]
    [InlineData(0.45f, 0)]
    [InlineData(0.55f, 0)]
    [InlineData(0.33f, 40)]
    public void QuickTapsOnTheStockPassNothingByThatFits(float pause, float apart)
    {
        LevelSamples.Open("peaks");
        Host.Step(8);
        var level = Window.Level;
        while (level.Stock.Count > 1)
        {
            // This tap opens a new series after a full second. Only the quick ones that follow are
            // held to the rule.
            Pupil.Tap(Stock);
            for (var taps = 0; taps < 2 && level.Stock.Count > 1; taps++)
            {
                Host.Step(pause);
                // Both values have to be read before the tap, since turning a card changes the
                // stock and also what fits.
                var left = level.Stock.Count;
                var fits = level.CanPlayAny();
                Pupil.Tap(Stock + new Vector2(apart, 0));
                Host.Step(0.02f);
                Assert.Equal(fits ? left : left - 1, level.Stock.Count);
            }
            Host.Step(1);
        }
    }

    [Theory]
    [InlineData("peaks", 2)]
    [InlineData("bombs", 1)]
    [InlineData("lightning", 1)]
    public void WhereNothingFitsADoubleTapTurnsTwoCardsUnlessThatBringsAnExplosionNearer(string sample, int turned)
    {
        LevelSamples.Open(sample);
        Host.Step(8);
        var level = Window.Level;
        // A difference of 4 between codes makes two cards fit, as LetHiddenCardsFit relies on.
        // Here the layout gets 0 and the coming stock cards 20, five such steps apart, so nothing
        // fits once the first card is turned.
        foreach (var card in level.Cards.Where(static card => card.Place == CardPlace.Layout))
            card.Code = 0;
        foreach (var card in level.Stock)
            card.Drawn = 20;
        Pupil.Tap(Stock);
        Host.Step(0.4f);
        Pupil.Tap(Stock);
        Host.Step(0.1f);
        // Each turned card is one move to undo: two for the plain sample, but only one where the
        // sample has bombs or lightning.
        Assert.Equal(turned, level.UndoCount);
    }

    /// <summary>
    /// Taps twice on one spot where a card and the one beneath it overlap. The second tap must not
    /// play the card that the first has uncovered.
    /// </summary>
    [Theory]
    [InlineData(0.4f)]
    [InlineData(0.58f)]
    public void ADoubleTapOnACardPlaysNoneThatItHasTurnedUp(float pause)
    {
        LevelSamples.Open("peaks");
        Host.Step(8);
        var level = Window.Level;
        while (level.State == LevelState.Playing)
        {
            // With nothing to play, TapNext makes another move and the search starts over.
            if (level.FirstPlayable() is not { } card)
            {
                LevelSamples.TapNext();
                Host.Step(1);
                continue;
            }
            // A card turned up by the first tap would then fit at once, so the rules alone would
            // not stop the second tap from playing it.
            LetHiddenCardsFit(card);
            // There the card above lies, too.
            var place = Window.ViewOf(card).Node.CanvasPosition + new Vector2(-20, 20);
            var played = level.Pile.Count;
            Pupil.Tap(place);
            Host.Step(pause);
            Pupil.Tap(place);
            Host.Step(1);
            Assert.Equal(played + 1, level.Pile.Count);
        }
    }

    /// <summary>A quick hand turns the stock and buys a card as soon as it sees none that fits; one is just turning up.</summary>
    [Fact]
    public void WhatIsJustTurningUpIsNotPassedBy()
    {
        CardPlayerModle.Instance.AddPlayerCoin(1_000_000, null);
        LevelSamples.Open("peaks");
        Host.Step(8);
        var level = Window.Level;
        Card? hidden = null;
        while (hidden is null)
        {
            var card = level.FirstPlayable();
            // The cards that are face down before the move, so that the one it turns up can be
            // recognised afterwards.
            var down = level.Cards.Where(static card => !card.FaceUp && card.Place == CardPlace.Layout).ToList();
            if (card is not null)
                LetHiddenCardsFit(card);
            LevelSamples.TapNext();
            Host.Step(0.1f);
            hidden = down.Find(static card => card.FaceUp);
            if (hidden is null)
                Host.Step(1);
        }
        // From here three kinds of tap must leave this action the last one: on the card itself 0.1
        // seconds after the move, on the wild card button at 0.3, and on the stock at 0.35 and
        // 0.9. Only the next tap on the card, at about 0.95 seconds, plays it.
        var action = level.LastAction;
        // Its face is not to be seen yet.
        Pupil.Tap(Window.ViewOf(hidden).Node.CanvasPosition);
        Host.Step(0.2f);
        Pupil.Tap(Window.Node.Find("BtnList/wildCardBtn")!.CanvasPosition);
        Host.Step(0.05f);
        Pupil.Tap(Stock);
        Host.Step(0.55f);
        // The second half of a double click.
        Pupil.Tap(Stock);
        Host.Step(0.05f);
        Assert.Equal(action, level.LastAction);
        Pupil.Tap(Window.ViewOf(hidden).Node.CanvasPosition);
        Host.Step(0.05f);
        Assert.Equal(hidden, level.Open);
    }

    [Fact]
    public void WhoeverTapsTheStockWhileACardThatFitsIsDugOutWaitsNoLonger()
    {
        LevelSamples.Open("shovels");
        Host.Step(8);
        var level = Window.Level;
        Dig();
        // For the rules these cards are face up already, while their views still show the back
        // until the digging is done.
        var dug = level.Cards.Where(static card => card.FaceUp && !Window.ViewOf(card).IsFaceUp).ToList();
        // Makes each of them fit the open card, which is what lets taps on the stock hurry the
        // digging.
        foreach (var card in dug)
            card.Code = (level.Open!.Code + 4) % 52;
        Assert.NotEmpty(dug);
        for (var taps = 0; taps < 3; taps++)
        {
            Host.Step(0.4f);
            Pupil.Tap(Stock);
        }
        Host.Step(0.5f);
        // About 1.7 seconds after the shovel was used all of them must show their faces, and the
        // clock must be back at its normal pace.
        Assert.All(dug, static card => Assert.True(Window.ViewOf(card).IsFaceUp));
        Assert.Equal(1, Time.Scale);
    }

    [Fact]
    public void ACardThatIsStillBeingDugOutStaysFaceDownWhenTheStockIsTurned()
    {
        LevelSamples.Open("shovels");
        Host.Step(8);
        var level = Window.Level;
        Dig();
        var bomb = level.Cards.First(card => card is { Type: CardType.BombCard, FaceUp: true } && !Window.ViewOf(card).IsFaceUp);
        // A card with the same code as the open one does not fit it. So nothing is playable, and
        // the tap turns the stock instead of hurrying the digging.
        foreach (var card in level.Cards)
            card.Code = level.Open!.Code;
        Host.Step(1);
        Pupil.Tap(Stock);
        Host.Step(1);
        // Two seconds after the shovel the bomb is still covered on screen. Turning it up now
        // would show its face too early.
        Assert.False(Window.ViewOf(bomb).IsFaceUp);
        Host.Step(5);
        Assert.True(Window.ViewOf(bomb).IsFaceUp);
    }

    /// <summary>
    /// Playing the rope card on the left also brings the second one to the pile, although on screen
    /// that one is still being dug out. It ends as the open card and must show its face there.
    /// </summary>
    [Fact]
    public void ARopesCardThatIsStillBeingDugOutTurnsUpOnItsWayToThePile()
    {
        Open(
            TestLevels.Card(-600, CardType.RopeCard, TestLevels.Code(10), 1),
            TestLevels.Card(0, CardType.RopeCard, TestLevels.Code(5), 1),
            TestLevels.Card(0, code: TestLevels.Code(3)),
            TestLevels.Card(600, CardType.ShovelCard)
        );
        var level = Window.Level;
        Dig();
        Host.Step(1);
        Pupil.Tap(Window.ViewOf(level.Cards[0]).Node.CanvasPosition);
        Host.Step(1);
        Assert.Equal(level.Cards[1], level.Open);
        Assert.True(Window.ViewOf(level.Open!).IsFaceUp);
    }

    [Fact]
    public void ACardStaysFaceDownUntilAllThatLayOnItIsDugAway()
    {
        Open(
            TestLevels.Card(0),
            TestLevels.Card(-60, CardType.Ice, param: 2),
            TestLevels.Card(60, code: TestLevels.Code(10)),
            TestLevels.Card(600, CardType.ShovelCard),
            TestLevels.Card(-300, CardType.Ice, param: 2),
            TestLevels.Card(-500, CardType.Ice, param: 2)
        );
        var level = Window.Level;
        Dig();
        Host.Step(0.5f);
        Pupil.Tap(Window.ViewOf(level.Cards[2]).Node.CanvasPosition);
        Host.Step(0.5f);
        Assert.Equal(level.Cards[2], level.Open);
        // The ice over the first card is gone in the rules but sets out later on screen. As long
        // as it waits, the card beneath has to keep its back up.
        while (Window.ViewOf(level.Cards[1]).SetsOutAfter > 0)
        {
            Assert.False(Window.ViewOf(level.Cards[0]).IsFaceUp);
            Host.Step(0.05f);
        }
        Host.Step(1);
        Assert.True(Window.ViewOf(level.Cards[0]).IsFaceUp);
    }

    /// <summary>
    /// The rules remove the add card as soon as both cards on it are gone. On screen it must
    /// nevertheless set out later than the ice that lay on it.
    /// </summary>
    [Fact]
    public void AnAddCardPaysWhenAllThatLayOnItIsDugAway()
    {
        Open(
            TestLevels.Card(0, CardType.CardAdd, param: 1),
            TestLevels.Card(-60, CardType.Ice, param: 2),
            TestLevels.Card(60, code: TestLevels.Code(10)),
            TestLevels.Card(600, CardType.ShovelCard),
            TestLevels.Card(-300, CardType.Ice, param: 2),
            TestLevels.Card(-500, CardType.Ice, param: 2)
        );
        var level = Window.Level;
        Dig();
        Host.Step(0.5f);
        Pupil.Tap(Window.ViewOf(level.Cards[2]).Node.CanvasPosition);
        Host.Step(0.05f);
        Assert.Equal(CardPlace.Gone, level.Cards[0].Place);
        Assert.True(Window.ViewOf(level.Cards[0]).SetsOutAfter > Window.ViewOf(level.Cards[1]).SetsOutAfter);
    }

    [Fact]
    public void AHurriedDealPlaysNoCardAndTheStockThenPassesNothingByThatFits()
    {
        var pass = LevelSamples.Make([TestLevels.Card(-300, code: TestLevels.Code(10)), TestLevels.Card(300)]);
        TestLevels.SetHand(pass, TestLevels.Code(9));
        CardPassCtrl.Instance.Open(pass, LevelEntry.From([]));
        var level = Window.Level;
        // The state is read before the tap, so one last tap still lands on the fitting ten after
        // play has begun. That tap, too, must count as hurrying the deal and not as a move.
        for (var isOver = false; !isOver; )
        {
            isOver = level.State == LevelState.Playing;
            Pupil.Tap(Window.ViewOf(level.Cards[0]).Node.CanvasPosition);
            Host.Step(0.1f);
        }
        var action = level.LastAction;
        Assert.Equal(0, level.UndoCount);
        Host.Step(0.2f);
        Pupil.Tap(Stock);
        Host.Step(0.05f);
        // The ten fits the nine in the hand, so a tap on the stock this soon after the deal must
        // not turn a card.
        Assert.Equal(action, level.LastAction);
    }

    [Fact]
    public void ATapOnTheStockDoesNotHurryTheJackpot()
    {
        CardType[] heap = [CardType.Normal, CardType.JackPotCard, CardType.Normal];
        CardPassCtrl.Instance.Open(
            LevelSamples.Make(heap.Select(static type => new CardData { CardType = type })),
            LevelEntry.From([])
        );
        Host.Step(16);
        var top = Window.Level.Cards.First(Window.Level.InReach);
        top.Code = (Window.Level.Open!.Code + 4) % 52;
        // The jackpot card beneath then fits as well, so the tap on the stock comes while a
        // fitting card is just being uncovered.
        LetHiddenCardsFit(top);
        LevelSamples.TapNext();
        Host.Step(0.1f);
        Pupil.Tap(Stock);
        Host.Step(3);
        Assert.True(IsShown("SpecialCardEffectShow/JockPotTip"));
    }

    [Fact]
    public void TheGiftBalloonsCardsAreNotPassedByWhileItRises()
    {
        LevelSamples.Open("peaks");
        Host.Step(8);
        var level = Window.Level;
        while (!level.HasBubbleRisen)
        {
            Host.Step(1);
            LevelSamples.TapNext();
            Host.Step(0.1f);
        }
        // Only the balloon's cards shall fit. They get 0, the rest 20, and the open card 4, one
        // step from the balloon's. The open card must be set after the loop, which gives it 20 as
        // well.
        foreach (var card in level.Cards)
            card.Code = card.Place == CardPlace.Bubble ? 0 : 20;
        level.Open!.Code = 4;
        var action = level.LastAction;
        // One second after the move that raised the balloon a tap on the stock is ignored. About
        // another second later the same tap turns a card.
        Host.Step(0.9f);
        Pupil.Tap(Stock);
        Host.Step(0.05f);
        Assert.Equal(action, level.LastAction);
        Host.Step(1);
        Pupil.Tap(Stock);
        Host.Step(0.05f);
        Assert.NotEqual(action, level.LastAction);
    }

    /// <summary>Her next tap is aimed at where the card lay, or follows it. Where several fit it may find none, but no other.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhileALongLayoutSlidesTheNextTapStillFindsItsCard(bool follows)
    {
        LevelSamples.Open("long");
        Host.Step(8);
        // The balloon with a video would take some of the taps.
        Window.Node.Find("Table/BalloonPanel")!.Active = false;
        var level = Window.Level;
        var found = 0;
        while (level.State == LevelState.Playing)
        {
            var scroll = level.LayoutScroll;
            // Notes where the cards in reach lay before the move, for a tap aimed at the old
            // place.
            var places = level.Cards.Where(level.InReach).ToDictionary(static card => card, PlaceOf);
            LevelSamples.TapNext();
            Host.Step(0.33f);
            var fits = level.Cards.Where(level.CanPlay).ToList();
            // Counts only moves after which the layout has slid and a card fits that could be
            // reached before, since only then is there an old place to aim at.
            if (level.LayoutScroll < scroll && fits.Find(places.ContainsKey) is { } next)
            {
                var open = level.Open;
                Pupil.Tap(follows ? PlaceOf(next) : places[next]);
                Host.Step(0.1f);
                // Either the intended card is played or, where several fit, nothing is. Any other
                // open card is an error.
                Assert.True(level.Open == next || fits.Count > 1 && level.Open == open);
                found++;
            }
            Host.Step(2);
        }
        // Guards against a run in which the layout never slid at the right moment and nothing was
        // tested.
        Assert.True(found > 0);

        static Vector2 PlaceOf(Card card) => Window.ViewOf(card).Node.CanvasPosition;
    }

    /// <summary>Opens a level with these cards and a nine in the hand, and waits until they lie.</summary>
    private static void Open(params CardData[] cards)
    {
        var pass = LevelSamples.Make(cards);
        // Dig turns one nine and loses it to the shovel, so another is open afterwards and the
        // tens in the layouts still fit.
        TestLevels.SetHand(pass, TestLevels.Code(9), TestLevels.Code(9), TestLevels.Code(9));
        CardPassCtrl.Instance.Open(pass, LevelEntry.From([]));
        Host.Step(8);
    }

    /// <summary>Uses a shovel that lies free. It takes the open card with it, so there must be another one below.</summary>
    private static void Dig()
    {
        var level = Window.Level;
        // Puts a second card on the pile, as the shovel will take the upper one.
        Pupil.Tap(Stock);
        Host.Step(1);
        var shovel = level.Cards.First(card => card.Type == CardType.ShovelCard && level.InReach(card));
        // Changes the open card to suit the shovel, so the shovel can be played whatever its own
        // code is.
        level.Open!.Code = (shovel.Code + 4) % 52;
        Pupil.Tap(Window.ViewOf(shovel).Node.CanvasPosition);
        // Just long enough for the tap to take effect, so that callers find the digging still
        // under way.
        Host.Step(0.02f);
    }

    /// <summary>
    /// Gives the face-down cards the code they will have when turned up, one step above the given
    /// card. The remainder keeps it within 0 to 51: for 50 it is 54 % 52 = 2.
    /// </summary>
    private static void LetHiddenCardsFit(Card card)
    {
        foreach (var hidden in Window.Level.Cards.Where(static hidden => !hidden.FaceUp))
            hidden.Drawn = (card.Code + 4) % 52;
    }

    private static void Tap(Random random)
    {
        // Half of the draws, 6 to 11, make the next sensible move so that the level gets on. A
        // drawn 1 buys a wild card only one time in three and otherwise falls through to the case
        // below 6, a tap on the stock, together with 4 and 5.
        switch (random.Next(12))
        {
            case 0:
                Click("BtnList/returnBtn");
                break;
            case 1 when random.Next(3) == 0:
                Click("BtnList/wildCardBtn");
                break;
            case 2:
                Click("BtnList/addCardBtn/Buy");
                break;
            case 3:
                // Covers nearly the whole canvas of 1334 by 750 around its middle, so it may hit
                // anything on the screen.
                Pupil.Tap(new Vector2(random.Next(-660, 660), random.Next(-370, 370)));
                break;
            case < 6:
                Pupil.Tap(Stock);
                break;
            default:
                LevelSamples.TapNext();
                break;
        }
        // Random taps also open windows, which are closed here.
        UIManager.Instance.CloseAllWindowsExcludeImportanceWindow();
        // The tips belong to the level's own window and are closed by their buttons. The exit
        // question is answered with the button that stays in the level, or the round would lose
        // its window.
        if (Window.Node.Find("TipsUI") is { Active: true })
        {
            Click("TipsUI/MenuTip/Root/BGGroup/CloseButton");
            Click("TipsUI/PassExitTip/Root/ButtonGroup/ContinueButton");
        }
    }

    /// <summary>
    /// Presses the button directly, without a touch at its place. A button that is missing or
    /// hidden is passed over, so callers need not know whether the level offers it just now.
    /// </summary>
    private static void Click(string path)
    {
        if (Window.Node.Find(path) is { ActiveInTree: true } button)
            button.Get<Button>()!.Click();
    }

    /// <summary>
    /// Lets all movement run out and then compares each card's view with the rules: place, look,
    /// position and order, and after that the counters.
    /// </summary>
    private void ExpectStill(string sample, int round, int taps)
    {
        // Long enough for a jackpot and the win after it, with many cards left over.
        Host.Step(12);
        var level = Window.Level;
        var where = $"{sample}, round {round}, after {taps} taps";
        Assert.True(Lines.Count == 0, where + string.Join("\n", Lines));
        Assert.True(Window.IsStill, where);
        foreach (var card in level.Cards)
        {
            // Cards left over at a win have turned into coins.
            if (level.State == LevelState.Won && card.Place == CardPlace.Stock)
                continue;
            var view = Window.ViewOf(card)!;
            var name = $"{where}: {card.Type} {card.Id} in {card.Place}";
            Assert.True(view.Place == card.Place, name);
            // Cards that are out of play only need a hidden node. Their last look and position do
            // not matter.
            if (card.Place is CardPlace.Gone or CardPlace.None)
            {
                Assert.False(view.Node.Active, name);
                continue;
            }
            Assert.True(view.Look == CardLook.Of(level, card), name);
            // The view must have arrived at its pose. A tenth of a unit allows for rounding in the
            // movement.
            Assert.True(Vector2.Distance(view.Node.Position, view.Pose.At) < 0.1f, name);
            Assert.Equal(card.FaceUp, view.Look.FaceUp);
        }
        // What lies over what: each part of the table in the order of the rules.
        if (level.State != LevelState.Won)
            InOrder(level.Stock, where);
        InOrder(level.Pile, where);
        InOrder([.. level.Cards.Where(static card => card.Place == CardPlace.Layout)], where);
        if (level.State != LevelState.Won)
        {
            Assert.Equal(
                CommonUtils.GetFitableGoldFormat(level.Counters.GoldCount),
                Window.Node.Find<Label>("SafeArea/TempBoxContent/GoldGroup/GoldCountText")!.Text
            );
            // The undo button is to be seen exactly while there is a move to take back.
            Assert.Equal(level.UndoCount > 0, Window.Node.Find("BtnList/returnBtn")!.Active);
        }

        static void InOrder(IReadOnlyList<Card> cards, string where)
        {
            // Compares neighbours only, which is enough for the whole order. Lists with no card or
            // a single one pass.
            for (var i = 1; i < cards.Count; i++)
                Assert.True(
                    Window.ViewOf(cards[i - 1])!.Node.SiblingIndex < Window.ViewOf(cards[i])!.Node.SiblingIndex,
                    $"{where}: order of {cards[i].Place}"
                );
        }
    }
}
