/*
 * Tests the slot event from its tables and single spins up to the machine's window, the race
 * against guests and the settlement at home. Begin starts a fresh run with the given dollars,
 * BeginAsFirst adds one spin and a lead, and Open shows the machine and lets it settle. Time
 * passes in two ways: Clock.Skip moves the date, and Host.Step runs frames, so a skip is followed
 * by a step before the game is asked about its new state. SlotActivityModel is a single shared
 * instance, and the tests read its stored data directly.
 */
using System.Numerics;
using System.Text.Json.Nodes;
using Engine;
using Engine.UI;
using Game.Debug;
using Game.Events.Activity;
using Game.Events.Slot;
using Game.Frame;
using Game.Guide;
using Game.Homecoming;
using Game.UI;
using Game.Wallet;

namespace Game.Tests.Events;

public sealed class SlotTests : Scene
{
    /// <summary>
    /// Dollars for one spin at the lowest stake; a higher stake multiplies it.
    /// </summary>
    private const int Cost = 10;
    /// <summary>
    /// Coins for first place. Dollars left over at the end are exchanged separately and are not
    /// part of it.
    /// </summary>
    private const int FirstPrize = 12_000;

    public SlotTests() => Host.Step(0.1f);

    private static SlotActivityModel Slots => SlotActivityModel.Instance;

    private static int Coins => CardPlayerModle.Instance.GetPlayerCoinCount();

    private static int Points => Slots.GetStorageRank().PlayerScore;

    [Fact]
    public void ASpinCostsAndPaysByItsStake()
    {
        Begin(dollars: 35);
        var tickets = CardPlayerModelEx.GetItemCount(ResourceId.FreeTicket);
        // A stake below the list, one above it and one that costs more than 35 dollars are all
        // refused, and the next line shows that a refusal takes no dollars.
        Assert.All([-1, 5, 3], bet => Assert.Null(Slots.TurnOne(bet, isGuide: false, out _, out _)));
        Assert.Equal((35, 0), (SlotActivityModel.Dollars, Points));

        // A spin in the lesson has a fixed result and must leave this count as it is, which the
        // last assertion checks.
        Slots.GetData().GuaranteedCount = 4;
        Assert.Equal([3, 3, 3], Slots.TurnOne(2, isGuide: true, out var rewards, out var score));
        Assert.Equal(ResourceId.FreeTicket, Assert.Single(rewards!).id);
        Assert.Equal(3, CardPlayerModelEx.GetItemCount(ResourceId.FreeTicket) - tickets);
        // Bet 2 is the third stake, X3, so the spin costs 3 * 10 and leaves 35 - 30 = 5.
        Assert.Equal(5, SlotActivityModel.Dollars);
        Assert.Equal(750, score);
        Assert.Equal(750, Points);
        Assert.Equal(4, Slots.GetData().GuaranteedCount);
    }

    [Fact]
    public void TheReelsMatchTheirRowAndThreeOfAKindComeWhenTheyAreDue()
    {
        Begin();
        var misses = 0;
        var most = 0;
        for (var i = 0; i < 2000; i++)
        {
            var symbols = Slots.RandomResult(out var row);
            // A row's Type is the number of different symbols on the reels: 1 means three of a
            // kind and 3 means that all differ.
            Assert.Equal(row.Type, symbols.Distinct().Count());
            misses = row.Type == 1 ? 0 : misses + 1;
            most = Math.Max(most, misses);
        }
        // The longest series without three of a kind must be exactly one less than the guaranteed
        // count. A longer one would break the guarantee, and a shorter one would mean that it
        // never had to step in during 2000 spins.
        Assert.Equal(SlotActivityModel.ConfigBase!.GuaranteedCount - 1, most);
        for (var i = 0; i < 20; i++)
        {
            Slots.GetData().GuaranteedCount = most;
            Assert.Single(Slots.RandomResult(out _).Distinct());
        }
    }

    [Theory]
    [InlineData("base", "[]")]
    [InlineData("bet", "[]")]
    [InlineData("aiput", "[]")]
    [InlineData("base", """[{"BaseCost":"7|7"}]""")]
    [InlineData("base", """[{"BaseCost":"50008|10","InitCurrency":-50}]""")]
    [InlineData("bet", """[{"BetRatio":2000000000}]""")]
    [InlineData("rankreward", """[{"RewardRange":[1],"Rewards":["50006|-900"]}]""")]
    [InlineData("reward", """[{"Id":1,"Type":1,"Rewards":"50004|1"},{"Id":2,"Type":1},{"Id":3,"Type":3}]""")]
    [InlineData("reward", """[{"Id":1,"Type":1},{"Id":2,"Type":1},{"Id":3,"Type":1}]""")]
    [InlineData("reward", """[{"Id":9,"Type":2},{"Id":1,"Type":1,"Rewards":"50004|1"},{"Id":2,"Type":1},{"Id":3,"Type":1}]""")]
    public void TablesThatCannotBePlayedKeepItClosed(string sheet, string rows)
    {
        // The usual tables are taken and one sheet is replaced, so a refusal can only come from
        // that sheet. No run may be stored for it either.
        var tables = JsonNode.Parse(TestSchedule.ConfigOf(SlotActivityModel.Type))!;
        tables[sheet] = JsonNode.Parse(rows);
        TestSchedule.Start(Slots, config: tables.ToJsonString());
        Assert.Equal((false, null, 0), (Slots.IsActivityActive(), Slots.Deal(), SlotActivityModel.Data.Count));
    }

    [Fact]
    public void WithoutTheMachinesSheetsTheShippedOnesArePlayed()
    {
        var tables = JsonNode.Parse(TestSchedule.ConfigOf(SlotActivityModel.Type))!.AsObject();
        // A missing sheet is treated differently from an empty one: without it the shipped rows
        // are used, while "[]" in the test above keeps the event closed.
        tables.Remove("bet");
        Begin(dollars: Cost, config: tables.ToJsonString());
        Assert.NotNull(Slots.TurnOne(0, isGuide: false, out _, out _));
    }

    [Fact]
    public void ASpinMayCostAnyItem()
    {
        var tables = JsonNode.Parse(TestSchedule.ConfigOf(SlotActivityModel.Type))!;
        tables["base"] = JsonNode.Parse("""[{"BaseCost":"50004|3"}]""");
        Begin(config: tables.ToJsonString());
        Assert.Null(Slots.TurnOne(0, isGuide: false, out _, out _));
        Gifts.Grant(ResourceId.FreeTicket, 1000);
        Assert.NotNull(Slots.TurnOne(0, isGuide: false, out var prizes, out _));
        // The spin may win some of the same item it is paid with, so the prize is added back
        // before the balance is compared. The prizes are null when nothing was won.
        var won = prizes?.Where(static prize => prize.id == ResourceId.FreeTicket).Sum(static prize => prize.count) ?? 0;
        var price = 3 * SlotActivityModel.ConfigMgr.BetList[0].BetRatio;
        Assert.Equal(1000 - price + won, UserData.Instance.GetRes(ResourceId.FreeTicket));
    }

    [Fact]
    public void AnUnreadablePartOfAPrizeIsLeftOutAndTheRestIsPaid()
    {
        var tables = JsonNode.Parse(TestSchedule.ConfigOf(SlotActivityModel.Type))!;
        tables["rankreward"] = JsonNode.Parse(
            """[{"Group":1,"RewardType":1,"RewardRange":[1,99],"Rewards":["","50006","50006|900"]}]"""
        );
        Begin(config: tables.ToJsonString());
        var coins = Coins;
        // The row covers places 1 to 99, so her place hardly matters here. The empty entry and the
        // one without a count are skipped, and only the 900 coins are paid.
        Slots.RankRewards();
        Assert.Equal(900, Coins - coins);
    }

    [Fact]
    public void ReelsStopInTurnAndShowTheRightSymbolsThoughFramesAreLost()
    {
        var reels = new GameObject("Reels");
        // One reel with one item is enough as a pattern: three symbol counts make three wheels
        // from it.
        new GameObject("Item", new GameObject("Strip", new GameObject("Reel", reels))).Size = new Vector2(100);
        var machine = SlotMachineComponent.Create(reels, 4, [8, 8, 8], static (_, symbol, slot) => slot.Name = $"{symbol}")!;
        // A second call for the same object gives back the existing machine and ignores its other
        // arguments.
        Assert.Same(machine, SlotMachineComponent.Create(reels, 3, [2], null));
        var first = machine.Wheels[0];
        var calls = "";
        machine.ShiftTo([7, 0, 3], () => calls += "stop ", () => calls += "all");
        Host.Step(0.65f);
        // One single frame of a quarter of a second stands for lost frames. Although the strip
        // moves far in it, the five slots must still show consecutive symbols around the current
        // index, counted modulo 8.
        Host.Frame(0.25f);
        var slots = reels
            .Children[0]
            .Children[0]
            .Children.OrderBy(static slot => slot.Position.Y)
            .Select(static slot => slot.Name);
        Assert.Equal(Enumerable.Range(first.CalcCurShowIndex() - 2, 5).Select(static place => $"{place % 8}"), slots);
        // At 0.65 + 0.25 + 1.2 = 2.1 seconds only the first wheel has stopped. The others follow
        // within the next 1.5 seconds, and the common callback comes after the third stop.
        Host.Step(1.2f);
        Assert.Equal("stop ", calls);
        Host.Step(1.5f);
        Assert.Equal("stop stop stop all", calls);
        Assert.Equal(["7", "0", "3"], machine.Wheels.Select(static wheel => wheel.Centre.Name));
    }

    [Fact]
    public void WhoComesBackLateIsPaidAtHomeOnceWhateverTheClockDoes()
    {
        BeginAsFirst(dollars: Cost + 7);
        var coins = Coins;
        // After 3.5 days the race is over but the activity has not closed, so the machine still
        // has to pay and home must not.
        Clock.Skip(days: 3.5);
        Host.Step(0.1f);
        Assert.False(Slots.TryPopSettlementOutOfActivity());

        Clock.Skip(days: 40);
        Host.Step(0.1f);
        Assert.True(Slots.TryPopSettlementOutOfActivity());
        // Of the 17 dollars the spin took 10. The remaining 7 are exchanged only when the window
        // with the prize is closed, for 7 * 20 = 140 coins.
        Assert.Equal((coins + FirstPrize, 7), (Coins, SlotActivityModel.Dollars));
        CommonRewardCtrl.Instance.CloseReward();
        Assert.Equal((coins + FirstPrize + 140, 0), (Coins, SlotActivityModel.Dollars));
        Assert.False(Slots.TryPopSettlementOutOfActivity());

        // Back at day 3.5 the machine would pay if the run did not remember that it has been
        // settled. Two days earlier, when the race would still be on, the event stays closed too.
        Clock.Skip(days: -40);
        Host.Step(0.1f);
        Assert.Equal((false, 0), (Slots.IsSettlementDue, Slots.RankRewards().Count));
        Clock.Skip(days: -2);
        Host.Step(0.1f);
        Assert.False(Slots.IsActivityOpened());
    }

    [Fact]
    public void WithoutADayOfRewardsThePrizeComesAtHomeAfterTheEnd()
    {
        // Begin cannot set the reward time, so the run is started here and the dollars and the
        // lead are given by hand.
        TestSchedule.Start(Slots, rewardSeconds: -TestSchedule.UsualSeconds);
        CardPlayerModelEx.AddItemCount(ResourceId.Dollar, Cost);
        Slots.Rank!.AddScore(50_000);
        Slots.TurnOne(0, isGuide: true, out _, out _);
        Clock.Skip(days: 2);
        Host.Step(0.1f);
        // On day 2 the race still runs, so nothing is due; on day 4 home pays directly, with no
        // reward time in between.
        Assert.Equal((false, true), (Slots.TryPopSettlementOutOfActivity(), Slots.IsActivityOpened()));
        Clock.Skip(days: 2);
        Host.Step(0.1f);
        Assert.True(Slots.TryPopSettlementOutOfActivity());
    }

    [Fact]
    public void APrizeThatIsMarkedAsPaidDoesNotComeAtHome()
    {
        BeginAsFirst(dollars: Cost);
        SlotActivityModel.MarkStorageRankRewarded(Slots.ActivityType, Slots.ActivityId);
        var coins = Coins;
        Clock.Skip(days: 40);
        Host.Step(0.1f);
        Assert.Equal((false, coins), (Slots.TryPopSettlementOutOfActivity(), Coins));
    }

    [Fact]
    public void TheMachinePaysHerPlaceAtTheEndThoughItsLessonIsTakenAway()
    {
        BeginAsFirst(dollars: Cost);
        var coins = Coins;
        Open();
        Clock.Skip(days: 3.5);
        Host.Step(2);
        // The lesson is closed from outside in the middle of the settlement, and the payment must
        // not depend on its being finished.
        QZ7GameGuideManager.Instance.CloseGameGuideWindow();
        Host.Step(2);
        Assert.Equal((coins + FirstPrize, true), (Coins, Slots.HasRewarded()));
        Assert.Empty(SlotActivityModel.GetStorageActivityRankRewardsList(SlotActivityModel.Type));
    }

    [Fact]
    public void AfterTheEndSheIsLedFromHomeToTheMachineWhichPaysWithoutClimbingFirst()
    {
        BeginAsFirst(dollars: Cost + 7);
        Clock.Skip(days: 3.5);
        // Runs only this one step of the checks at home, which leads her to the machine.
        WorldCheckModel.Instance.RunStep("CheckSlotSettlement");
        Host.Step(1);
        QZ7GameGuideManager.Instance.CloseGameGuideWindow();
        // Half a second is too short for her row to climb the list first, so the payment cannot be
        // waiting for that.
        Host.Step(0.5f);
        Assert.True(Slots.HasRewarded());
    }

    [Fact]
    public void TheEndShowsHerTruePlaceThoughTheRaceWasBuiltAnewWhileTheListMoved()
    {
        Begin(dollars: Cost);
        Slots.TurnOne(0, isGuide: true, out _, out _);
        var window = Open();
        var place = Slots.GetActivityStorageRankRewards().PlayerRank;
        // Pretends that the list is still moving, which holds the final display back while the
        // race ends and is built anew below.
        window.SetRankChanging(true);
        Clock.Skip(days: 3.5);
        Host.Step(0.1f);
        Slots.InitFromServerRank();
        Host.Step(0.1f);
        window.SetRankChanging(false);
        Host.Step(2);
        // A place of 1 could also come from a fresh race, so the test demands that hers is lower
        // before it compares.
        Assert.Equal((true, place), (place > 1, Slots.GetStorageRank().PlayerLastRank));
    }

    [Fact]
    public void SheStaysAheadOfAGuestWhoHasCaughtUpWhenTheMachineShowsHerNewPoints()
    {
        BeginAsFirst(dollars: Cost);
        // The guest gets exactly her points. In a tie she has to keep first place, both in the
        // race and in the place shown last.
        Slots.Rank!.AISystem.AIProperties[0].MyScore = Points;
        Open();
        Assert.Equal((1, 1), (Slots.GetStorageRank().PlayerRank, Slots.GetStorageRank().PlayerLastRank));
    }

    [Fact]
    public void TheLessonOnHerPlaceWaitsUntilTheListStandsStill()
    {
        BeginAsFirst(dollars: Cost);
        GameOptions.Current = GameOptions.Current with { NoLessons = false };
        // The earlier lessons are marked as over so that the one on her place is the next to come.
        for (var known = QZ7GameGuideType.SlotActivityButton; known <= QZ7GameGuideType.SlotActivityScore; known++)
            QZ7GameGuideManager.Instance.SetState(known, QZ7GuideState.Over);
        Open();
        Assert.True(GameGuideWindow.I?.Target);
    }

    [Fact]
    public void TheStakeRisesAsFarAsSheCanPayAndASeriesRunsUntilSheCannot()
    {
        // No spin gives dollars back.
        Begin(dollars: 5 * Cost, TestSchedule.ConfigOf(SlotActivityModel.Type).Replace("50008|30", "", StringComparison.Ordinal));
        var window = Open();
        var stake = window.ButtonAt("Root/MiddleGroup/BetButton");
        var seen = "";
        for (var i = 0; i < 7; i++)
        {
            stake.Click();
            seen += stake.Node.Find<Label>("Bet")!.Text;
        }
        // With 50 dollars X5 is the highest stake she can pay. The next tap stays at X5, the one
        // after it starts again at X1, and the seventh ends on X3.
        Assert.Equal("X2X3X5X5X1X2X3", seen);

        window.OnPressTurn();
        // The second press comes while the reels turn and is ignored: one spin at X3 costs 30 and
        // leaves 20 dollars.
        window.OnPressTurn();
        Assert.Equal(2 * Cost, SlotActivityModel.Dollars);
        window.OnLongTapTurn();
        // Long enough for the series to go on with a lower stake, since X3 is out of reach with 20
        // dollars, and to stop by itself at 0.
        Host.Step(25);
        Assert.Equal(0, SlotActivityModel.Dollars);
        Assert.False(window.IsRunningAuto());
        Assert.False(window.IsRankChanging());
        Assert.Equal(Points, Slots.GetStorageRank().PlayerLastScore);
        Assert.IsType<ActivityUISlotDollarGift>(Assert.Single(UIManager.Instance.Stack));
        // The pack that the series opened at its end counts as the offer for want of dollars, so
        // it is not offered again.
        Assert.False(Slots.TryPopGiftOnActivityUiLackRes());
    }

    [Fact]
    public void TheNextSpinGoesOnUnderAPrizeAndKeepsItsOwnBack()
    {
        // Each spin wins 300 coins.
        var tables = JsonNode.Parse(TestSchedule.ConfigOf(SlotActivityModel.Type))!;
        // Only the row with 300 coins keeps a weight, which makes every spin's result certain.
        foreach (var row in tables["reward"]!.AsArray())
            row!["Weight"] = row["Rewards"]!.ToString() == $"{ResourceId.Gold}|300" ? 1 : 0;
        Begin(dollars: 2 * Cost, tables.ToJsonString());
        var coins = Coins;
        var window = Open();
        window.OnPressTurn();
        // The long tap comes during the first spin and asks for a series, so the second spin
        // starts as soon as the first is done.
        window.OnLongTapTurn();
        Host.Step(5);
        Assert.IsType<CommonRewardWindow>(Assert.Single(UIManager.Instance.Stack));
        // Both prizes are already in her balance, as a spin pays when it begins, but the counter
        // on the screen has to wait until each prize has been shown: first 0, then 300, then 600
        // more than before.
        Assert.Equal((true, 0, coins + 600), (window.IsRunning(), SlotActivityModel.Dollars, Coins));
        Assert.Equal($"{coins}", Counted());
        Host.Step(2.8f);
        Assert.Equal($"{coins + 300}", Counted());
        // The pack, which is offered for want of dollars, waits for the last prize.
        Host.Step(1.7f);
        Assert.IsType<CommonRewardWindow>(Assert.Single(UIManager.Instance.Stack));
        Host.Step(3);
        Assert.IsType<ActivityUISlotDollarGift>(Assert.Single(UIManager.Instance.Stack));
        Assert.Equal($"{coins + 600}", Counted());

        string Counted() => window.Node.Find<Label>("Root/UICurrencyGroup/Root/CoinButton/Root/CountText")!.Text;
    }

    [Fact]
    public void TheSecondTapThatClosesAPrizeBeginsNoSpin()
    {
        Begin(dollars: 5 * Cost);
        var spin = Open().Node.Find("Root/MiddleGroup/TurnButton")!.CanvasPosition;
        CommonRewardCtrl.Instance.OpenReward([$"{ResourceId.Gold}|1"], "UI_slots_reward", null, true, 60);
        Host.Step(4);
        // The first tap closes the prize, and the second follows 0.3 seconds later on the place of
        // the spin button and must do nothing. Only the third, a second after that, spins. The
        // dollars are checked before each tap, so the loop proves that the first two cost nothing.
        foreach (var pause in (float[])[0.3f, 1, 0])
        {
            Assert.Equal(5 * Cost, SlotActivityModel.Dollars);
            Pupil.Tap(spin);
            Host.Step(pause);
        }
        Assert.Equal(4 * Cost, SlotActivityModel.Dollars);
    }

    [Fact]
    public void OnceMetAtTheMachineThePackOffersItselfOnceADayAtHomeAndOnceForWantOfDollars()
    {
        Begin(dollars: 0);
        // Before she has met the pack at the machine, neither of the other two places may offer
        // it.
        Assert.False(Slots.TryPopGiftOnMainUI() || Slots.TryPopGiftOnActivityUiLackRes());
        Assert.True(Slots.TryPopGiftOnActivityUi());
        // On the first day and on the next, each place offers the pack once and refuses the second
        // time.
        foreach (var days in (double[])[0, 1])
        {
            Clock.Skip(days: days);
            Host.Step(0.1f);
            Assert.True(Slots.TryPopGiftOnMainUI() && Slots.TryPopGiftOnActivityUiLackRes());
            Assert.False(Slots.TryPopGiftOnMainUI() || Slots.TryPopGiftOnActivityUiLackRes());
        }
    }

    [Fact]
    public void AtHomeThePackIsOfferedOnlyOnTheFirstReturnOfARun()
    {
        Begin(dollars: 0);
        Assert.True(Slots.TryPopGiftOnActivityUi());
        UIManager.Instance.CloseAllOpenWindows();
        Clock.Skip(days: 2);
        Host.Step(0.1f);
        // The step is kept and the list emptied, so that the two returns home below run without
        // offering anything. The offer is then asked on the second return: it is due, but its
        // moment has passed.
        var offer = Sockets.Instance.HomeChecks["CheckSlotGift"];
        Sockets.Instance.HomeChecks.Clear();
        WorldCheckModel.Instance.RestartCheck();
        WorldCheckModel.Instance.RestartCheck();
        Assert.True(Slots.IsGiftDueAtHome);
        Assert.False(offer());
    }

    // What tools/Levels purse finds in a day of levels.
    [Theory]
    [InlineData(120, 3, 12)]
    [InlineData(260, 1, 2)]
    public void HerPlaceFollowsHerDollars(int dollarsADay, int best, int worst)
    {
        var places = new List<int>();
        for (var weekend = 0; weekend < 9; weekend++)
        {
            Begin(dollars: SlotActivityModel.ConfigBase?.InitCurrency ?? 0);
            for (var visit = 0; visit < 9; visit++)
            {
                Clock.Skip(days: 0.32);
                Host.Step(0.1f);
                Slots.Rank!.UpdateAI();
                // Nine visits, 0.32 days apart, make about three a day, so each brings a third of
                // the day's dollars. With 120 a day that is 40, enough for four spins before any
                // prizes.
                CardPlayerModelEx.AddItemCount(ResourceId.Dollar, dollarsADay / 3);
                while (SlotActivityModel.Dollars >= Cost)
                    Assert.NotNull(Slots.TurnOne(0, isGuide: false, out _, out _));
            }
            // The place foreseen while the race runs must be the one it ends with, so the guests'
            // last half day is already included.
            var foreseen = Slots.GetActivityStorageRankRewards().PlayerRank;
            Clock.Skip(days: 0.5);
            Host.Step(0.1f);
            Assert.Equal(foreseen, Slots.GetStorageRank().PlayerRank);
            places.Add(foreseen);
            Clock.Skip(days: 4);
            Host.Step(0.1f);
        }
        Assert.InRange(MiddleOf(places), best, worst);
        // Nine runs have been stored, but only one may still hold its list of guests, or the save
        // would grow with each weekend.
        Assert.Single(SlotActivityModel.Data.Values, static run => run.RankData.RunTimeAIList.Count > 0);
    }

    [Fact]
    public void OnTheFirstDayTheGuestsAreAheadOfHerFirstTokens()
    {
        var places = new List<int>();
        for (var weekend = 0; weekend < 9; weekend++)
        {
            Begin(SlotActivityModel.ConfigBase?.InitCurrency ?? 0);
            Clock.Skip(days: 0.4);
            Host.Step(0.1f);
            Slots.Rank!.UpdateAI();
            // The first spin is the one from the lesson, as for a new player; the rest of the
            // starting dollars are then spent at the lowest stake.
            Slots.TurnOne(0, isGuide: true, out _, out _);
            while (SlotActivityModel.Dollars >= Cost)
                Assert.NotNull(Slots.TurnOne(0, isGuide: false, out _, out _));
            places.Add(Slots.GetStorageRank().PlayerRank);
            Clock.Skip(days: 6.6);
            Host.Step(0.1f);
        }
        Assert.InRange(MiddleOf(places), 4, 20);
    }

    /// <summary>
    /// The median, so that one very lucky or unlucky weekend does not decide the test. Of nine
    /// places it takes the fifth.
    /// </summary>
    private static int MiddleOf(List<int> places) => places.Order().ElementAt(places.Count / 2);

    private static void Begin(int dollars = 0, string? config = null)
    {
        TestSchedule.Start(Slots, config: config);
        if (dollars > 0)
            CardPlayerModelEx.AddItemCount(ResourceId.Dollar, dollars);
    }

    /// <summary>She has spun once, and is ahead of all others.</summary>
    private static void BeginAsFirst(int dollars)
    {
        // She needs at least Cost dollars: with fewer, the spin below is refused without a sign
        // and she has not spun. Afterwards dollars - Cost are left.
        Begin(dollars);
        Slots.Rank!.AddScore(50_000);
        Slots.TurnOne(0, isGuide: true, out _, out _);
    }

    private static ActivityUISlotPanel Open()
    {
        // Marks the pack as already met, so that opening the machine does not put its window on
        // top.
        Slots.GetData().PoppedGift = true;
        ActivityUISlotPanel.Open();
        Host.Step(5);
        return ActivityUISlotPanel.Instance!;
    }
}
