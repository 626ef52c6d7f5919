/*
 * Plays whole levels on the card table and compares what the player sees and hears with what the
 * rules say. A test opens a sample or a level of its own, steps the clock until the table is
 * ready, acts through taps, clicks or events, and steps again before it reads labels, nodes and
 * sounds. How long it steps matters: some tests wait for a show to end, others act in the middle
 * of one. The purse, the items and the video player belong to shared instances, so a test gives
 * the player what she needs first.
 */
using System.Globalization;
using System.Numerics;
using Engine;
using Engine.Animation;
using Engine.Audio;
using Engine.Input;
using Engine.UI;
using Game.Ads;
using Game.Cards.Level;
using Game.Cards.Map;
using Game.Cards.Rules;
using Game.Common;
using Game.Config;
using Game.Config.PlayerGroups;
using Game.Debug;
using Game.Frame;
using Game.Tests.Home;
using Game.Wallet;

namespace Game.Tests.Cards.Level;

/// <summary>The table's signs for the player: under the mouse, in a streak, at the end.</summary>
public sealed class ShowTests : TableScene
{
    /// <summary>
    /// Asks the window each time, so after another Open it means the new level. A level kept in a
    /// local variable would be the old one.
    /// </summary>
    private static CardLevel Level => Window.Level;

    [Theory]
    [InlineData("jackpot", "Jackpot", 2400)]
    [InlineData("peaks", "Level cleared", 400)]
    public void TheTallyAccountsForEveryCoinWhateverWasUndone(string sample, string line, int coins)
    {
        Open(sample);
        // Pays for the wild cards and undos that the loop below buys through their buttons.
        CardPlayerModle.Instance.AddPlayerCoin(100_000_000, null);
        var undone = 0;
        for (var move = 0; move < 400 && Level.State != LevelState.Won; move++)
        {
            // The gain of one move is the difference to this count. Gains under 50 are played past
            // without an undo.
            var before = Level.Counters.GoldCount;
            if (Level.State == LevelState.OutOfCards)
                Window.Click("BtnList/wildCardBtn");
            else
                LevelSamples.TapNext();
            Host.Step(0.2f);
            // Each large payout is undone once and won again.
            if (Level.Counters.GoldCount - before < 50 || Level.State == LevelState.Won)
                continue;
            // Lets the show of the payout run before it is taken back.
            Host.Step(4);
            // An even count marks a new payout, which is undone. The same payout won again finds
            // the count odd and stays, so the loop gets on instead of undoing it for ever.
            if (undone % 2 == 0)
                Window.Click("BtnList/returnBtn");
            undone++;
            Host.Step(1);
        }
        Host.Step(12);

        var lines = Tally();
        // Two payouts seen mean that at least one was undone, without which the sums below would
        // prove little.
        Assert.True(undone > 1);
        // The named line must hold its exact share, and then all lines together must equal both
        // the counter and the sum shown in the window.
        Assert.Equal(coins, lines[line]);
        Assert.Equal(Level.Counters.GoldCount, lines.Values.Sum());
        Assert.Equal(Level.Counters.GoldCount, Amount(Text("TipsUI/WinSettleTip/Root/MiddleGroup/Win/CoinList/Count")));
        Assert.DoesNotContain(0, lines.Values);
        // At the end of the tally the purse has the coins.
        Assert.Equal(
            CardPlayerModle.Instance.GetPlayerCoinCount(),
            Amount(Text("ContentPanel/GoldContent/Root/CoinButton/Root/CountText"))
        );
        // Lines gets the message of a show that fails, as AShowThatFailsDoesNotKeepTheLevelShut
        // shows, so nothing may have failed on the way.
        Assert.Empty(Lines);
    }

    [Fact]
    public void SevenSoundsTakeTurnsWhateverTheStreakAndEachCardIsHeardToLand()
    {
        Open("full");
        var heard = new List<(string Sound, double At)>();
        Sound.Began += name => heard.Add((name, Time.Now));
        var played = 0;
        for (var move = 0; move < 60 && Level.State == LevelState.Playing; move++)
        {
            var stock = Level.Stock.Count;
            // Cleared before each tap, so that Assert.Single below counts the sounds of this move
            // alone.
            heard.Clear();
            var tapped = Time.Now;
            LevelSamples.TapNext();
            Host.Step(1);
            var (_, landed) = Assert.Single(heard, static each => each.Sound == "Solitaire_cardLand");
            // A smaller stock means that the tap turned a stock card. Its landing has been
            // checked, but it does not move the row of notes on.
            if (Level.Stock.Count < stock)
                continue;
            Assert.Equal(LevelFeel.Lands, landed - tapped, 0.04);
            var note = Assert.Single(heard, static each => each.Sound.StartsWith("Solitaire_cardMove", StringComparison.Ordinal));
            // The name ends in two digits from 01 to 07: the first card played gives 01, the
            // seventh 07 and the eighth 01 again.
            Assert.Equal($"{1 + played % 7:00}", note.Sound[^2..]);
            played++;
        }
        // Eight notes are the fewest that show the row starting over.
        Assert.InRange(played, 8, 60);
    }

    [Fact]
    public void ACardThatARopeHasPulledSoundsLikeAnyOtherWhenItIsPlayedAfterAnUndo()
    {
        Open("ropes");
        CardPlayerModle.Instance.AddPlayerCoin(10_000, null);
        Window.Click("BtnList/wildCardBtn");
        Host.Step(1);
        // The wild card bought above is there so that some rope card can be played.
        var played = Level.Cards.First(static card => card.Type == CardType.RopeCard && Level.CanPlay(card));
        var pulled = Level.RopePartner(played)!;
        LevelBot.Tap(Window, played);
        Host.Step(1);
        Window.Click("BtnList/returnBtn");
        Host.Step(1);
        var heard = new List<string>();
        // Listens only from here, so the sounds of the first play and of the undo cannot satisfy
        // the checks.
        Sound.Began += heard.Add;
        LevelBot.Tap(Window, pulled);
        Host.Step(1);
        Assert.Contains("Solitaire_cardMove02", heard);
        Assert.Contains("Solitaire_card_rope", heard);
    }

    [Fact]
    public void LightningCountsDownInSightWhileSheDrumsOnTheStock()
    {
        Open("lightning");
        var lightning = Level.Cards.First(static card => card is { Type: CardType.LightningCard, FaceUp: true });
        // The label is looked up once and read after each turn, so the count has to change on this
        // same node.
        var count = Window.ViewOf(lightning).Node.Find<Label>("Body/Face/Mark/Count")!;
        var seen = new HashSet<string>();
        for (var turns = 0; turns < 3; turns++)
        {
            Window.Turn();
            Host.Step(0.3f);
            seen.Add(count.Text);
        }
        // Three different texts mean that each turn was already visible 0.3 seconds later. A count
        // that lagged behind a turn would repeat a text.
        Assert.Equal(3, seen.Count);
    }

    [Fact]
    public void AnAddCardThatAnUndoBringsBackAtOnceShowsItsFullCount()
    {
        Open("gifts");
        CardPlayerModle.Instance.AddPlayerCoin(10_000, null);
        var add = Level.Cards.First(static card => card.Type == CardType.CardAdd);
        // Steps of a tenth of a second leave the show of the added cards little time, so the undo
        // comes right after the card has left the layout.
        while (add.Place == CardPlace.Layout && Level.IsRunning)
        {
            LevelSamples.TapNext();
            Host.Step(0.1f);
        }
        Window.Click("BtnList/returnBtn");
        Host.Step(2);
        // Look is what the view draws and Count what the rules hold. Both must agree once the card
        // is back.
        Assert.Equal((CardPlace.Layout, add.Count), (add.Place, Window.ViewOf(add).Look.Count));
    }

    [Fact]
    public void AnAddCardWaitsForTheShovelThatFreesItAndAWinPaysItsCardsInTheStock()
    {
        CardPlayerModle.Instance.AddItemCount(CardItemType.WildCard, 1, null);
        // The first two cards lie at the same x, so the second covers the card that adds three,
        // and the shovel beside them has to dig it away.
        var cards = new[]
        {
            TestLevels.Card(0, CardType.CardAdd, param: 3),
            TestLevels.Card(0, code: TestLevels.Code(8)),
            TestLevels.Card(200, CardType.ShovelCard),
        };
        CardPassCtrl.Instance.Open(LevelSamples.Make(cards), LevelEntry.From([]));
        Host.Step(8);
        var dug = Level.Cards[1];
        var shovel = Level.Cards[2];
        var areFree = new List<bool>();
        var areInStock = new List<bool>();
        // The state is taken at the moment of each sound. Read after the shows, it would look
        // right even if they had run in the wrong order.
        Sound.Began += sound =>
        {
            if (sound == "Solitaire_onlyCardSend")
                areFree.Add(!Window.ViewOf(dug).Node.ActiveInTree);
            if (sound == "Solitair_UpFlyCoin")
                areInStock.Add(Level.Stock.All(static card => Window.ViewOf(card).Node.Parent!.Name == "CardHandList"));
        };
        Window.Buy(CardAid.WildCard);
        Host.Step(1);
        LevelBot.Tap(Window, shovel);
        Host.Step(12);
        // One entry for each of the three added cards, and at each the dug card had already gone
        // from sight.
        Assert.Equal([true, true, true], areFree);
        // DoesNotContain also passes on an empty list, so this makes sure that the coins were
        // heard at all.
        Assert.NotEmpty(areInStock);
        Assert.DoesNotContain(false, areInStock);
    }

    [Fact]
    public void TheMusicOfHomeRisesUnderTheWinAlsoWhenItOutlastsAHurriedShow()
    {
        // Without a device the test takes the samples itself with Sound.Read, which lets game time
        // and sound time run apart.
        Sound.Open(device: false);
        AudioManager.Instance.PlayMusic("home", loop: true);
        Open("peaks");
        EventDispatcher.Tell(EventEnum.CardPass_GMSettleCardPass);
        // Nobody takes the samples: the game runs on while the music stands still.
        Host.Step(20);
        // After 20 seconds of game time the voice still sounds and the music of home has no id, so
        // the music must wait for the voice and not for the clock of the game.
        Assert.Equal((true, 0), (Sound.IdOf("Solitaire_win_Voice02") > 0, Sound.MusicIdOf("home")));
        // Room for one second of sound at 44100 samples for each of two channels.
        var second = new float[2 * 44100];
        // Reads on until the voice is past 2.5 seconds. The limit is in real time, so a voice that
        // never gets there fails the test instead of hanging it.
        Assert.True(
            SpinWait.SpinUntil(
                () =>
                {
                    Sound.Read(second);
                    return AudioManager.Instance.GetSoundAudio("Solitaire_win_Voice02")?.Seconds > 2.5f;
                },
                TimeSpan.FromSeconds(20)
            )
        );
        Host.Step(1);
        Assert.True(Sound.MusicIdOf("home") > 0);
    }

    [Theory]
    [InlineData(80001, 1, MapType.MapEctype)]
    [InlineData(0, 0, MapType.MapNormal)]
    public void AWinWithoutCoinsTellsHowShePlayedAndOffersNoMoreOfThem(int index, int bet, MapType map)
    {
        // Videos are ready and would pay, so the button that is missing below is missing for want
        // of coins.
        AdLogicManager.Instance.Player = static (_, watched) => watched(true);
        LetVideosPay();
        CardPassCtrl.Instance.Open(
            LevelSamples.Make([TestLevels.Card(0), TestLevels.Card(200)]),
            new LevelEntry(index, bet, [], [], map)
        );
        Host.Step(8);
        EventDispatcher.Tell(EventEnum.CardPass_GMSettleCardPass);
        Host.Step(8);
        // The whole tally is compared, so a line about coins, even one with 0, would fail.
        Assert.Equal(new() { ["Cards cleared"] = 2, ["Cards left over"] = 17 }, Tally());
        Assert.False(IsShown("TipsUI/WinSettleTip/Root/MiddleGroup/Win/RewardButton"));
        // The player is shared, and left in place it would answer for later tests too.
        AdLogicManager.Instance.Player = null;
    }

    [Fact]
    public void AShowThatFailsDoesNotKeepTheLevelShut()
    {
        CardPassCtrl.Instance.Open(LevelSamples.Make([TestLevels.Card(0)]), LevelEntry.From([]));
        // The inner show pays 200 coins and then fails. Around would fail with another message if
        // it were resumed after that.
        Window.Chain.AddData(Around(FailsAfter(Window.ShowPassCardRewardPro1(200))));
        Window.Chain.AddData(Window.ShowItemAdd2HandCard(2));
        Host.Step(12);
        // The coins stay, and the second show still adds its two cards to a stock of 17, which
        // makes 19.
        Assert.Equal((LevelState.Playing, 200, 19), (Level.State, Level.Counters.GoldCount, Level.Stock.Count));
        // Assert.Single also proves that Around was dropped together with the show inside it,
        // because its own message would be a second line.
        Assert.Contains("no such picture", Assert.Single(Lines), StringComparison.Ordinal);

        static System.Collections.IEnumerator FailsAfter(System.Collections.IEnumerator show)
        {
            yield return show;
            throw new InvalidOperationException("no such picture");
        }

        static System.Collections.IEnumerator Around(System.Collections.IEnumerator show)
        {
            yield return show;
            throw new InvalidOperationException("went on after a failure");
        }
    }

    [Fact]
    public void WhatRisesToTheMouseCanBeTriedButNeedNotFit()
    {
        Open("full");
        // A card that can be reached but does not fit, which tells being tried apart from being
        // allowed.
        var misfit = Level.Cards.First(static card => Level.InReach(card) && !Level.CanPlay(card));
        (Card Card, bool Rises)[] cases =
        [
            (misfit, true),
            (Level.Cards[0], false),
            (Level.Stock[^1], true),
            (Level.Open!, false),
        ];
        foreach (var (card, rises) in cases)
        {
            Pointer.Move(Camera.Interface.CanvasToScreen(Window.ViewOf(card).Node.CanvasPosition + new Vector2(0, 50)));
            Host.Step(0.3f);
            // Looks through all cards of the level, so the card of the case before must have sunk
            // again within the 0.3 seconds.
            Assert.Equal(
                rises ? [card] : [],
                Level.Cards.Where(static each => Window.ViewOf(each).Node.Find("Body/Face")!.Position.Y > 0)
            );
        }
    }

    [Fact]
    public void WhoKeepsTryingCardsThatDoNotFitIsShownOneThatDoes()
    {
        // Nine cards, 120 apart, from -480 to 480.
        var pass = LevelSamples.Make([.. Enumerable.Range(0, 9).Select(static place => TestLevels.Card(place * 120 - 480))]);
        pass.Config.IsOpenSoftGuide = 1;
        pass.Config.IsOpenBubbleSoftGuide = 0;
        CardPassCtrl.Instance.Open(pass, LevelEntry.From([]));
        Host.Step(5);
        var hinted = 0;
        for (var waited = 0; waited < Level.Settings.SoftGuideTimer; waited++)
        {
            // Tapping a card that does not fit must not start the waiting time again, so she taps
            // one in each second.
            LevelBot.Tap(Window, Level.Cards.First(static card => Level.InReach(card) && !Level.CanPlay(card)));
            Host.Step(1);
            hinted += Level.Cards.Count(static card => Window.ViewOf(card).Node.TryFind("Hint(Clone)") is not null);
        }
        // The looks are added up, and a hint seen in two of them would count twice. The sum is
        // right only if each hint is seen in one look.
        Assert.Equal(Level.Hints().Count, hinted);
    }

    [Fact]
    public void PraiseGrowsWithTheStreakAndEndsWithIt()
    {
        Open("jackpot");
        Host.Step(3);
        var said = new HashSet<string>();
        for (var move = 0; move < 200 && Level.Counters.OnceCombineTotalCount < 7; move++)
        {
            LevelSamples.TapNext();
            Host.Step(0.8f);
            if (Level.Counters.OnceCombineTotalCount >= 3)
                said.Add(Text("Table/Praise/Call/Text"));
        }
        // Superset asks that the three words were among those said, and other words may have been
        // said as well.
        Assert.Superset(new HashSet<string> { "Nice!", "Great!", "Splendid!" }, said);
        Assert.Equal("x7", Text("ContentPanel/Streak/Count/Text"));
        // Turning the stock ends the streak, and both signs must be gone 0.6 seconds later.
        Window.Turn();
        Host.Step(0.6f);
        Assert.False(IsShown("Table/Praise/Call") || IsShown("ContentPanel/Streak/Count"));
    }

    [Fact]
    public void ACardThatSheTakesBackInTheAirDoesNotCountAgainForTheStreakBefore()
    {
        Open("peaks");
        HaveUndos();
        PlayUntil(static () => Level.Counters.OnceCombineTotalCount >= 3);
        var streak = $"x{Level.Counters.OnceCombineTotalCount}";
        Host.Step(1);
        Window.Turn();
        Host.Step(1);
        Window.Buy(CardAid.WildCard);
        LevelSamples.TapNext();
        // A single frame, so the undos below catch the card in flight.
        Host.Step(1 / 60f);
        // One undo each for the card, the wild card and the turn of the stock, which leads back to
        // the streak noted above.
        for (var i = 0; i < 3; i++)
            Window.Buy(CardAid.Undo);
        Host.Step(2);
        Assert.Equal((streak, true), (Text("ContentPanel/Streak/Count/Text"), IsShown("Table/Praise/Call")));
    }

    [Fact]
    public void AnUndoWhileTheBarOfAPadlockGoesKeepsTheBar()
    {
        Open("padlocks");
        HaveUndos();
        var bar = Window.Node.Find("Table/Layout/PadLockMaskList/PadLockRight")!;
        Assert.True(bar.Active);
        // Plays until no group is left to open on the right, which is when the bar starts to go.
        PlayUntil(static () => Level.NextGroup(CardInvalidDirect.Right) is null);
        // Steps frame by frame until the bar moves, so that the undo falls into its movement and
        // not before it.
        while (!bar.HasTweens())
            Host.Step(1 / 60f);
        Window.Buy(CardAid.Undo);
        Host.Step(1);
        Assert.Equal((true, 1), (bar.Active, bar.Scale.Y));
    }

    [Fact]
    public void AnUndoWhileTheScoreGrowsTakesItBackToo()
    {
        Open("peaks");
        HaveUndos();
        PlayUntil(static () => Level.Counters.RecordPassScore > 2);
        Host.Step(1);
        var bar = Window.Node.Find("SafeArea/TempBoxContent/StarGroup/StarSlider")!;
        // Taken after a second of rest, so the width is the settled one and can be compared
        // exactly.
        var before = (Level.Counters.RecordPassScore, bar.Size.X);
        PlayUntil(() => Level.Counters.RecordPassScore > before.RecordPassScore);
        while (!bar.HasTweens())
            Host.Step(1 / 60f);
        Window.Buy(CardAid.Undo);
        Host.Step(1);
        Assert.Equal(before, (Level.Counters.RecordPassScore, bar.Size.X));
    }

    [Fact]
    public void OutOfCardsIsSaidOnlyWhileNothingCanBePlayed()
    {
        // The stock is emptied first, which leaves the cards on the table as the only moves and
        // makes the end depend on CanPlayAny.
        Open("full");
        while (Level.Stock.Count > 0)
            Window.Turn();
        for (var move = 0; move < 60 && Level.CanPlayAny(); move++)
        {
            // The sign must stay away even though the stock is empty, as long as one card can be
            // played.
            Assert.False(IsShown("Table/OutOfCards"));
            LevelSamples.TapNext();
            Host.Step(1);
        }
        Host.Step(1.5f);
        Assert.Equal((LevelState.OutOfCards, true), (Level.State, IsShown("Table/OutOfCards")));
        Window.Click("BtnList/addCardBtn/Buy");
        Host.Step(1.5f);
        Assert.False(IsShown("Table/OutOfCards") || IsShown("BtnList/addCardBtn"));
        Assert.Equal(Color.White, Window.Node.Find<Image>("BgImg")!.Color);
    }

    [Fact]
    public void PricesFollowThePurse()
    {
        Open("peaks");
        // Gives the undo button something to take back, and with it a price to show.
        Window.Turn();
        var price = Window.Node.Find<Label>("BtnList/returnBtn/GoldGroup/GoldCountText")!;
        foreach (var coins in (int[])[0, 100_000])
        {
            UserData.Instance.SetRes(ResourceId.Gold, coins);
            EventDispatcher.Queue(EventEnum.CHANGE_GOLD);
            Host.Step(0.1f);
            // With 0 coins the price must be marked too dear and the coins on the wild card button
            // hidden. With 100,000 both turn round.
            Assert.Equal((coins > 0, coins > 0), (price.Style != "too-dear", IsShown("BtnList/wildCardBtn/GoldGroup/GoldList")));
        }
    }

    [Fact]
    public void AWinWithoutStarsShowsNoEmptyPlaces()
    {
        Open("peaks");
        // Throws the whole stock away, so that the win which is told next brings no stars.
        while (Level.Stock.Count > 0)
            Window.Turn();
        EventDispatcher.Tell(EventEnum.CardPass_GMSettleCardPass);
        Host.Step(8);
        Assert.Equal(
            (0, false, true),
            (Level.Stars, IsShown("TipsUI/WinSettleTip/Root/Stars"), IsShown("TipsUI/WinSettleTip/Root/Trophy"))
        );
        Assert.Equal("You made it!", Text("TipsUI/WinSettleTip/Root/Ribbon/Title"));
    }

    [Fact]
    public void TheQuestionBeforeLeavingNamesOnlyWhatSheHasWon()
    {
        Open("peaks");
        const string Loss = "TipsUI/PassExitTip/Root/MiddleGroup/Loss/";
        const string Coins = Loss + "CoinsList";
        Window.Click("TipsUI/MenuTip/Root/ExitBtn");
        Assert.Equal((true, true, false), (IsShown(Coins), IsShown(Loss + "DecorationList"), IsShown(Loss + "CookList")));
        Window.Click("TipsUI/PassExitTip/Root/ButtonGroup/ContinueButton");
        while (Level.Counters.GoldCount == 0)
        {
            LevelSamples.TapNext();
            Host.Step(0.1f);
        }
        Window.Click("TipsUI/MenuTip/Root/ExitBtn");
        // The amount must be the counter's own, whatever the first payout was.
        Assert.Equal((true, $"x{Level.Counters.GoldCount}"), (IsShown(Coins), Text(Coins + "/Count")));
    }

    [Fact]
    public void TheTipsHaveTheFinishOfAllWindowsAlsoWithTheirVideos()
    {
        AdLogicManager.Instance.Player = static (_, watched) => watched(true);
        LetVideosPay();
        Open("bombs");
        Expect("MenuTip", static () => Window.Click("BtnList/menuBtn"));
        Expect("PassExitTip", static () => Window.Click("TipsUI/MenuTip/Root/ExitBtn"));
        Window.Click("TipsUI/PassExitTip/Root/ButtonGroup/ContinueButton");
        Expect("LoseSettleTip", static () =>
        {
            // Only turns and never plays, so a bomb runs down and the level leaves Playing.
            while (Level.State == LevelState.Playing)
                Window.Turn();
        });
        // Each of the last tips needs a level of its own, because the one before has ended its
        // level.
        Open("peaks");
        while (Level.Stock.Count > 0)
            Window.Turn();
        Expect("CardFaildTip", static () => Window.Click("BtnList/addCardBtn/EndGameBtn"));
        Open("peaks");
        Expect("WinSettleTip", static () => EventDispatcher.Tell(EventEnum.CardPass_GMSettleCardPass));
        Assert.True(IsShown("TipsUI/WinSettleTip/Root/MiddleGroup/Win/RewardButton"));
        // The video shows the same tip again with more coins, so its finish and its sum are
        // checked a second time.
        Expect("WinSettleTip", static () => Window.Click("TipsUI/WinSettleTip/Root/MiddleGroup/Win/RewardButton"));
        Assert.Equal(Level.Counters.GoldCount, Tally().Values.Sum());
        AdLogicManager.Instance.Player = null;

        static void Expect(string tip, Action opens)
        {
            opens();
            // Long enough for a tip to come in and settle before its finish is judged.
            Host.Step(12);
            Assert.True(IsShown("TipsUI/" + tip), tip);
            Assert.Empty(WindowFinish.FaultsOf(Window.Node.Find("TipsUI/" + tip)!));
        }
    }

    [Fact]
    public void AShareThatIsPaidApartLeavesTheSum()
    {
        LetVideosPay();
        Open("jackpot");
        var before = CardPlayerModle.Instance.GetPlayerCoinCount();
        // The jackpot's 2400 coins are paid apart, and so is the half of them that a video adds.
        Assert.Equal((6600, 7800), (Window.CheckRewardGoldExcludeJackPot(9000), Window.CheckAdRewardGoldExcludeJackPot(9000)));
        Assert.Equal(9000, Window.CheckRewardGoldExcludeFlyBubble(9000));
        // The two calls above do not just work out a sum, they also pay: 2400 + 1200 = 3600. The
        // call for the bubble paid nothing and left the 9000 whole.
        Assert.Equal(before + 3600, CardPlayerModle.Instance.GetPlayerCoinCount());
    }

    [Fact]
    public void TheTableShowsTheStarsThatItPaysAndKnowsItsPadlocks()
    {
        var map = Game.Cards.Map.CardPassMapUtils.Instance;
        // Asked before this test has opened a level, the map must still answer, and says that the
        // lock is open.
        Assert.True(map.IsUnlcokPadLock(0));
        Open("padlocks+51006");
        Host.Step(8);
        Assert.Equal($"{2 * Level.Pass.RewardDecoration}", Text("SafeArea/TempBoxContent/StarGroup/DecorationCountText"));
        // Goes through the 52 codes from 0 to 51, for which the map and the level must agree.
        Assert.Equal(Enumerable.Range(0, 52).Select(Level.IsUnlcokPadLock), Enumerable.Range(0, 52).Select(map.IsUnlcokPadLock));
    }

    [Fact]
    public void InATallWindowHomeFillsTheHeightAndALevelTheWidth()
    {
        try
        {
            // Taller than wide, so fitting the height and fitting the width give different
            // canvases.
            Screen.Resize(1000, 1500);
            CardRTEditorUtil.SetCardPassSolitaireAdaptive(EnterSceneType.Home);
            Assert.Equal(Screen.BaseCanvas.Y, Screen.Canvas.Y, 0.1);
        }
        finally
        {
            // Serves the second half of the test and also puts the level's way of fitting back if
            // the first check fails.
            CardRTEditorUtil.SetCardPassSolitaireAdaptive(EnterSceneType.CardPassSolitaire);
        }
        Assert.Equal(Screen.BaseCanvas.X, Screen.Canvas.X, 0.1);
        Screen.Resize((int)Screen.BaseCanvas.X, (int)Screen.BaseCanvas.Y);
    }

    [Fact]
    public void WhatFliesFindsTheCountersThatAreShownAndNoOthers()
    {
        Open("peaks");
        Assert.All(
            [
                Window.FindPlayerGoldImg,
                Window.FindGoldCountTextTr,
                Window.FindDecorationCountTextTr,
                CardPassMapUtils.Instance.FindCardPassWindowFlyGoldPoint(),
            ],
            Assert.NotNull
        );
        // This level has neither a cook nor a slot counter, and the lookups must say so with null.
        Assert.All([Window.FindCookCountTextTr, Window.FindSlotGroupTextTr], Assert.Null);
        // Items that have no counter in the level fly to the menu button; so do undos while there is nothing to undo.
        Assert.All([CardItemType.FreeTicket, CardItemType.CancelOption], static item =>
            Assert.Equal(Window.FindmenuBtn!.CanvasPosition, CardPassMapUtils.Instance.GetFlyItemDestPos(item))
        );
    }

    /// <summary>
    /// Lets Undo and WildCard be bought from items instead of coins. PlayUntil relies on the wild
    /// cards when the stock runs out.
    /// </summary>
    private static void HaveUndos()
    {
        CardPlayerModle.Instance.AddItemCount(CardItemType.CancelOption, 9, null);
        CardPlayerModle.Instance.AddItemCount(CardItemType.WildCard, 99, null);
    }

    // Plays on until a move has led to something.
    private static void PlayUntil(Func<bool> isSo)
    {
        // Makes at least one move. The second of rest comes before the tap and only one frame
        // after it, so on return the last move is still being shown, which the tests that undo in
        // mid-show need.
        do
        {
            // A level that ends before the condition holds fails here instead of looping on.
            Assert.True(Level.IsRunning);
            Host.Step(1);
            if (Level.State == LevelState.OutOfCards)
                Window.Buy(CardAid.WildCard);
            LevelSamples.TapNext();
            Host.Step(1 / 60f);
        } while (!isSo());
    }

    /// <summary>
    /// Keyed by the text of a row, so two rows with the same text would throw.
    /// </summary>
    private static Dictionary<string, int> Tally() =>
        Window
            .Node.Find("TipsUI/WinSettleTip/Root/MiddleGroup/Tally")!
            .Children.ToDictionary(
                static row => row.Find<Label>("Text")!.Text,
                static row => Amount(row.Find<Label>("Count")!.Text)
            );

    private static void Open(string sample)
    {
        LevelSamples.Open(sample);
        // Waits for the deal, so that the tests start on a table that is ready.
        Host.Step(9);
    }

    /// <summary>
    /// A factor of 1.5 makes a video add half as much again, such as 1200 to a jackpot of 2400.
    /// </summary>
    private static void LetVideosPay() =>
        UserGroupModel.Instance.Videos[(int)RewardedVideoPositionEnum.CardPassReward] = new UserGroupAdReward
        {
            RewardPro = 1.5f,
        };

    /// <summary>
    /// Reads amounts with separators, such as 2,400, in the same way on any machine. A text such as
    /// x7 throws.
    /// </summary>
    private static int Amount(string text) => int.Parse(text, NumberStyles.Number, CultureInfo.InvariantCulture);
}
