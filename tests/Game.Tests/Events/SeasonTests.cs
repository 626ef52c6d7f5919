/*
 * Plays the season events through a simulated player and checks tasks, tickets, rewards, offers
 * and purchases against what the game holds and shows. The constructor restarts the game and takes
 * the one open season as Season; Other is the second one, which a test starts itself when it needs
 * it. Tests act on the model directly or on the screen through player.Do, move time with
 * Clock.Skip or TestSchedule.EndIn, and use player.Kill to see what a sudden stop leaves behind.
 * Payments are mostly checked as coin balances, so the expected sum is worked out before the step
 * that pays.
 */
using Engine;
using Engine.Data;
using Engine.Drawing;
using Game.Cards;
using Game.Cards.Level;
using Game.Events.Season;
using Game.Frame;
using Game.Guide;
using Game.Homecoming;
using Game.Store;
using Game.Tasks;
using Game.Tests.Home;
using Game.UI;
using Game.Wallet;
using Protocol;
using Sdk.Core;
using static Game.Events.Season.SeasonMapRewardState;
using TestSchedule = Game.Events.Activity.TestSchedule;

namespace Game.Tests.Events;

public sealed class SeasonTests : IDisposable
{
    private readonly Player player = new();

    /// <summary>
    /// The level is set before the restart and the season is looked up after it. Single throws
    /// unless exactly one season is open, so a schedule that opens both or none fails every test
    /// here at once.
    /// </summary>
    public SeasonTests()
    {
        CardsPast.SetLevel(27);
        Player.SkipTodaysGift();
        player.Restart();
        Season = SeasonInstance.All.Single(season => season.Ctrl.IsActivityOpened());
    }

    private SeasonInstance Season { get; }

    /// <summary>
    /// Single makes this depend on there being exactly two seasons in All.
    /// </summary>
    private SeasonInstance Other => SeasonInstance.All.Single(season => season != Season);

    private SeasonMapModle Model => Season.Model;

    private static int Coins => UserData.Instance.GetRes(ResourceId.Gold);

    public void Dispose() => player.Dispose();

    [Fact]
    public void AHalfDoneTaskGoesOnAfterAKill()
    {
        // A task with a target of 1 would be complete after one notice, so one that needs more is
        // chosen to stay half done.
        var task = Model.Tasks.GetSeasonTaskList().First(static task => task.targetCount > 1);
        CardPlayerModle.NoticeTask(task.taskTargetType);
        player.Do("wait 1.5");
        player.Kill();
        Assert.Equal(1, Model.Tasks.GetSeasonTaskByTaskId(task.taskId)!.CurCompleteCount);
    }

    [Fact]
    public void AFinishedTaskSurvivesAKillAndIsPaidOnceWhenSheOpensTheMap()
    {
        // The daily tasks are done, so that none of them opens its window in between.
        var first = Model.Tasks.GetSeasonTaskList()[0];
        foreach (var daily in DailyTaskCtrl.Instance.GetDailyTaskList())
            DailyTaskCtrl.Instance.SetDailyTaskState(daily.taskId, CardTaskState.Rewarded);
        DailyTaskCtrl.Instance.ClaimFinalReward();
        // As many notices as the target finish the task, but nobody claims it before the kill.
        for (var i = 0; i < first.targetCount; i++)
            CardPlayerModle.NoticeTask(first.taskTargetType);
        player.Do("wait 0.1");
        player.Kill();
        Enter();
        var strip = Model.Util.Map!.Node.GetBelow<SeasonStrip>().Single();
        // A set keeps only distinct positions, so its size tells movement from a jump. The loop
        // samples for 120 * 0.02 = 2.4 seconds; a strip that jumped would give one or two values.
        // The maximum also shows that the strip does not run past the first level's mark.
        var places = new SortedSet<float>();
        player.Do("wait 3");
        for (var i = 0; i < 120; i++)
        {
            player.Do("wait 0.02");
            places.Add(strip.Progress);
        }
        Assert.True(places.Count > 8, "The vessel jumped");
        Assert.Equal(Model.Ladder!.First.ReferenceSliderValue, places.Max, 0.0001f);

        // The balance is read after the task has been paid in tickets and before the level's
        // reward is claimed, so the difference is that reward alone.
        var expected = Coins + CoinsOf(Model.Ladder.First.NormalReward);
        var claim = strip.PanelOf(Model.Ladder.First).ButtonAt("SeasonRewardBtnDown/OpenBtn");
        claim.Click();
        // The second click must find the reward already taken, and the kill right after it shows
        // that the payment does not wait for an animation.
        claim.Click();
        player.Kill();
        Assert.Equal(expected, Coins);
        Assert.Equal(Rewarded, Model.GetNormalRewardStateByLevel(1));
        Assert.Equal(0, Model.Tasks.GetCompleteSeasonTaskReward());
        Assert.Equal(10, Model.GetGoldenTicketNum());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhatWasEarnedArrivesOnceAfterTheEnd(bool hasTicket)
    {
        TestSchedule.Start(Season.Ctrl);
        var rows = Model.GetSeasonMapConfigList();
        // One ticket short of the last level: all levels before it are reached, while the complete
        // reward is still refused below.
        Model.Debug_AddGoldenTicketCount(rows[^1].NeedPoint - 1);
        Model.SetIsBuySeasonTicket(hasTicket);
        Assert.True(Model.ClaimNormal(rows[0]));
        Assert.Equal(hasTicket, Model.ClaimGolden(rows[0]));
        Assert.False(Model.ClaimComplete());
        // This task's tickets complete the last level.
        Model.Tasks.SetSeasonTaskState(Model.GetSeasonMapTaskIdList()[0], CardTaskState.Complete);
        // While the season still runs nothing is past due, so this call must not pay the finished
        // task or the open rewards early.
        Assert.Empty(SeasonMapModle.GrantPastDueSeasonReward());

        // Row 0 is left out because it was claimed above. Without a ticket only the normal rewards
        // of the other rows remain; with one, their season rewards and the complete reward are
        // added.
        var expected =
            Coins
            + CoinsOf(rows.Skip(1).SelectMany(row => row.NormalReward))
            + (hasTicket ? CoinsOf(rows.Skip(1).SelectMany(row => row.SeasonReward).Concat(rows[0].CompleteReward)) : 0);
        TestSchedule.EndIn(Season.Ctrl, 0);
        player.Restart();
        // The rewards must already be paid when the button appears, since the game is killed
        // before it is tapped.
        player.Do("wait-for YesButton");
        player.Kill();
        Assert.Equal((expected, false), (Coins, SeasonMapModle.IsHaveSeasonReward()));
    }

    /// <summary>
    /// An empty copy means that the saved text is missing, and "[{" is one that cannot be parsed.
    /// In the third case the stored task list is emptied too, after which the season counts as
    /// unknown and pays nothing.
    /// </summary>
    [Theory]
    [InlineData("", true)]
    [InlineData("[{", true)]
    [InlineData("[{", false)]
    public void WithoutItsCopyAnEndedSeasonIsPaidIfTheGameKnowsItAndHoldsNobodyUp(string copy, bool isKnown)
    {
        Model.Debug_AddGoldenTicketCount(10);
        Model.SetIsBuySeasonTicket(true);
        var key = "SeasonActivityConfig_" + Season.Ctrl.ActivityId;
        Preferences.DeleteKey(key);
        if (copy.Length > 0)
            Utils.SaveToLocal(key, copy);
        if (!isKnown)
            Model.Storage.GetStorageCurSeasonTasksList()!.Clear();
        // Ten tickets reach the first level and the ticket is bought, so a known season owes both
        // rewards of that level and no others.
        var expected = Coins + (isKnown ? CoinsOf([.. Model.Ladder!.First.NormalReward, .. Model.Ladder.First.SeasonReward]) : 0);
        Clock.Skip(days: 40);
        Assert.Equal((isKnown, expected), (SeasonAtHome.CheckSeasonReward(), Coins));
    }

    [Fact]
    public void ASeasonThatAWrongClockEndedGoesOnAndPaysATicketBoughtAfterwards()
    {
        var task = Model.Tasks.GetSeasonTaskList()[0];
        Model.Tasks.SetSeasonTaskState(task.taskId, CardTaskState.Complete);
        Clock.Skip(days: 40);
        Season.Ctrl.UpdateState();
        // This grant takes the finished task into account, so claiming the same task by hand
        // afterwards brings 0 tickets.
        Assert.NotEmpty(SeasonMapModle.GrantPastDueSeasonReward());
        Assert.Equal(0, Model.Tasks.ClaimTask(task));
        var halfDone = Model.Tasks.GetSeasonTaskList().Last(static task => task.targetCount > 1);
        // This notice comes while the season counts as ended and must be lost: after the clock is
        // put back a second notice brings the count to 1, not 2.
        CardPlayerModle.NoticeTask(halfDone.taskTargetType);
        Clock.Skip(days: -40);
        Season.Ctrl.UpdateState();
        Assert.False(Model.Tasks.IsHaveCompleteTask());
        CardPlayerModle.NoticeTask(halfDone.taskTargetType);
        Assert.Equal(1, Model.GetStorageSeasonTaskByTaskId(halfDone.taskId)!.CurCompleteCount);

        Pay(Season.TicketShopId);
        Clock.Skip(days: 40);
        // The normal reward went out with the first grant, so only the season reward, which the
        // later ticket unlocked, is left to pay.
        Assert.Equal(Model.Ladder!.First.SeasonReward, SeasonMapModle.GrantPastDueSeasonReward());
    }

    [Fact]
    public void APurchaseGoesToItsOwnSeasonAndWaitsForItInTheSave()
    {
        // Other is not running yet, so this purchase has to be kept until its season starts, and
        // it must not touch Season, which gains only levels from the second payment.
        Pay(Other.TicketUpLevelShopId);
        Pay(Season.LevelsShopId);
        player.Kill();
        // Five bought levels on top of the running level 1 give 6; below, the pack with the ticket
        // gives Other 1 + 10 = 11.
        Assert.Equal((false, 6), (Model.GetIsBuySeasonTicket(), Model.GetCurRunningSeasonLevel()));
        TestSchedule.Start(Other.Ctrl);
        Assert.Equal((true, 11), (Other.Model.GetIsBuySeasonTicket(), Other.Model.GetCurRunningSeasonLevel()));
        // When listeners hear of a ticket, it is bought and its window is closed, even if a listener for levels has failed.
        var heard = "";
        UIManager.Instance.OpenWindow(Season.TicketPath, UIWindowType.Normal, "click");
        // The listener records the state at the moment of the message, so the order of steps
        // inside the purchase is what is tested. The text is appended to, so a second message
        // would show as well.
        EventDispatcher.Instance.AddEventListener(EventEnum.CardPass_SeasonTicketBuyComplete, message =>
            heard += $"{message.datas![0]} {Model.GetIsBuySeasonTicket()} {UIManager.Instance.IsWindowOpen(Season.TicketPath)}"
        );
        EventDispatcher.Instance.AddEventListener(EventEnum.CardPass_RefreshGoldenTicketCount, static _ =>
            throw new InvalidOperationException()
        );
        Pay(Season.TicketUpLevelShopId);
        Assert.Equal("10 True False", heard);
        Clock.Skip(hours: 1);
        TestSchedule.Start(Other.Ctrl);
        // A new run of the same season starts without the ticket, so the kept purchase is handed
        // over once and not again.
        Assert.False(Other.Model.GetIsBuySeasonTicket());
    }

    [Fact]
    public void TheTicketIsOfferedOnceADayAndAfterFiveWinsWhileARewardWaits()
    {
        TestSchedule.Start(Season.Ctrl);
        // The season's last lesson is not over yet, and it holds the offer back. As soon as it is
        // marked as over, the same question is answered with the daily offer.
        Assert.Equal("", OfferAfter(wins: 1));
        QZ7GameGuideManager.Instance.SetState(Season.Lesson(GameGuideTypeEnum.SeasonMapTaskEnd), QZ7GuideState.Over);
        Assert.Equal("daily", OfferAfter(wins: 0));
        WorldCheckModel.Instance.RestartCheck();
        player.Do("wait-for SeasonBuyTicketPanel(Clone)\nwait 0.5\nkey Escape\nwait 1");
        Assert.False(WorldCheckModel.Instance.IsInCheck);
        // Five wins are not enough without a reward that waits. The ten tickets added next reach
        // level 1, and the wins already counted then bring the offer without a further one.
        Assert.Equal("", OfferAfter(wins: 5));
        Model.Debug_AddGoldenTicketCount(10);
        Assert.Equal("per_5level", OfferAfter(wins: 0));
        // A failed level is not counted: this failure and the four wins that follow make five
        // exits, yet no offer comes.
        Leave(CardPassExitType.Fail);
        Assert.Equal("", OfferAfter(wins: 4));
        Clock.Skip(days: 1);
        Assert.Equal("daily", OfferAfter(wins: 0));
        Leave(CardPassExitType.Fail);
        Assert.Equal("", OfferAfter(wins: 0));
    }

    [Fact]
    public void AfterATapOnAPriceTheOfferAnswersNothingForTwoSeconds()
    {
        var window = UIManager.Instance.OpenWindow(Season.TicketPath, UIWindowType.Normal, "click")!;
        player.Do("wait 0.5");
        var buy = window.ButtonAt("Root/ButtonGroup/SureBtn");
        var close = window.ButtonAt("Root/ButtonGroup/CloseBtn");
        var told = Told.Of<BiEventPennmark>();
        buy.Click();
        // The second tap on the price and the tap on the close button fall into the locked time,
        // so only one click event is reported.
        buy.Click();
        close.Click();
        Assert.Single(told, static each =>
            each.GameEvent?.GameEventType == BiEventPennmark.Types.GameEventType.GameEventBtnClick
        );
        // After 1.5 seconds the window must still be open, and after 1.5 + 0.6 = 2.1 seconds the
        // close button works again. The tolerance is small on purpose, so changing either wait can
        // move a check across the limit.
        player.Do("wait 1.5");
        Assert.True(window.mIsOpen);
        player.Do("wait 0.6");
        close.Click();
        player.Do("wait 0.5");
        Assert.False(window.mIsOpen);
    }

    [Fact]
    public void AShorterTextChangesTheDatesAndAnEmptyOneNothing()
    {
        var id = Season.Ctrl.ActivityId;
        var levels = Model.GetSeasonMapConfigList();
        var offer = Model.GetSeasonUpLevelConfig();
        // This text has no level rows and no offer. It must still set the new times 5 and 7, while
        // levels and offer stay as they were.
        Model.InitServerConfig(id, $$"""{ "seasonactivityconfig": [{ "mapId": {{Season.Id}} }] }""", 5, 7);
        // Neither an empty text nor null may do anything, so the times 1 and 2 given with them
        // must not reach the record.
        Model.InitServerConfig(id, "", 1, 2);
        Model.InitServerConfig(id, null, 1, 2);
        var record = Model.Storage.GetCurSeasonData()!;
        Assert.Equal((5ul, 7ul), (record.StartTime, record.EndTime));
        Assert.Equal((levels, offer), (Model.GetSeasonMapConfigList(), Model.GetSeasonUpLevelConfig()));
    }

    [Fact]
    public void EachTriggerOffersLevelsOnceAndNotBeyondTheEnd()
    {
        // The run is long enough that the skips of 30 hours and 20 days leave 21.5 - 1.25 - 20 =
        // 0.25 days, which is still inside the season but close to its end.
        TestSchedule.Start(Season.Ctrl, seconds: 21.5 * TimeSpan.SecondsPerDay);
        Model.AddSeasonLevel(15, null);
        // Levels are offered only to a player with the season ticket, however far she has come.
        Assert.Equal("", LevelsOffer());
        Model.SetIsBuySeasonTicket(true);
        Assert.Equal("level", LevelsOffer());
        Clock.Skip(hours: 30);
        Assert.Equal("", LevelsOffer());
        Clock.Skip(days: 20);
        Assert.Equal("day", LevelsOffer());
        // The time left for the offer may not exceed the time left for the season; the extra
        // second allows for rounding.
        Assert.InRange(Model.GetShowLevelUpBuyBtnSurplusCDTime(), 1, Season.Ctrl.GetSurplusCDTime() + 1);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void LevelsBoughtAfterTheEndStillBringTheirRewards(bool hasTicket)
    {
        TestSchedule.Start(Season.Ctrl);
        Model.SetIsBuySeasonTicket(hasTicket);
        // The window is opened while the season runs and the payment arrives after it has ended,
        // like a purchase that takes longer than the season does.
        UIManager.Instance.OpenWindow(hasTicket ? Season.LevelsPath : Season.TicketPath, UIWindowType.Normal, "click");
        TestSchedule.EndIn(Season.Ctrl, 0);
        Clock.Skip(seconds: 4);
        Pay(hasTicket ? Season.LevelsShopId : Season.TicketUpLevelShopId);
        Assert.NotEmpty(SeasonMapModle.GrantPastDueSeasonReward());
    }

    [Fact]
    public void AFaultyTextKeepsTheSeasonClosedAndMakesNoRecord()
    {
        var records = StorageSeasonMapHelper.All.Count;
        TestSchedule.Start(Other.Ctrl, config: """{ "seasonactivityconfig": [{ "mapId": 1 }], "seasonmapconfig": [] }""");
        // The second text is complete in itself but belongs to the other season. It has to be
        // refused as well, or one season would run with the other's levels.
        TestSchedule.Start(Other.Ctrl, config: TestSchedule.ConfigOf(Season.ActivityType));
        Assert.Equal((false, records), (Other.Ctrl.IsActivityOpened(), StorageSeasonMapHelper.All.Count));
    }

    [Fact]
    public void TheMapStaysOpenAfterTheEndAndTakesItsPicturesWithIt()
    {
        var scenery = Sprites.Like(Season.Sprite("map-"));
        Enter();
        Assert.Contains(scenery, picture => picture.HasPixels);
        player.Do("wait 2\ntap SeasonTicketBtn\nwait 1");
        TestSchedule.EndIn(Season.Ctrl, 0);
        Clock.Skip(seconds: 4);
        // The ticket panel has to survive the end of the season. The first Escape closes it, the
        // second leaves the map, and the last wait gives the pictures time to be released.
        player.Do("wait 3\nsee SeasonBuyTicketPanel(Clone)\nkey Escape\nwait 1\nkey Escape\nwait-for BtnNextGoToLevel\nwait 3");
        Assert.Equal(SceneType.Home, SceneFsm.mInstance.GetCurrSceneType());
        Assert.Empty(UIManager.Instance.Stack);
        Assert.False(Season.Ctrl.IsOpenSeasonMapWindow);
        Assert.DoesNotContain(scenery, picture => picture.HasPixels);
    }

    /// <summary>
    /// The first name belongs to no scene, the second to one that exists but is not a strip. In
    /// both cases the map opens without a strip, and the way back must remain.
    /// </summary>
    [Theory]
    [InlineData("NoSuchStrip")]
    [InlineData("SeasonPanel")]
    public void WithoutItsStripTheMapKeepsItsButtons(string scene)
    {
        TestSchedule.Start(
            Season.Ctrl,
            config: TestSchedule.ConfigOf(Season.ActivityType).Replace("SeasonStrip", scene, StringComparison.Ordinal)
        );
        Season.Ctrl.OpenSeasonMapWindow(isCloseAllPopWindow: true);
        var map = Model.Util.Map!;
        Assert.True(
            Model.Util.CheckSeasonWindowIsOpen() && map.FindTurnBackBtn().ActiveInTree && map.FindSeasonTicketBtn().ActiveInTree
        );
        Assert.Null(map.FindSpecialGamePrefab());
    }

    [Theory]
    [InlineData("53001|1", true)]
    [InlineData("52016|1", false)]
    public void APrizeThatIsAPortraitStandsInAFrame(string prize, bool isFramed)
    {
        var lanterns = SeasonInstance.Lanterns;
        TestSchedule.Start(lanterns.Ctrl);
        Assert.Equal(lanterns.Id, lanterns.Model.GetCurSeasonMapId());
        var row = lanterns.Model.GetSeasonMapConfigByLevel(1)!;
        // The rows are changed before the map opens, because its pictures are chosen from them. In
        // the complete reward the coins stand first, yet the picture follows the prize behind
        // them.
        row.NormalReward = [prize];
        row.CompleteReward = ["50006|100", prize];
        lanterns.Ctrl.OpenSeasonMapWindow(isCloseAllPopWindow: true);
        var line = lanterns.Model.Util.Map!.FindSeasonFirstRewardBtn()!;
        var grand = lanterns.Model.Util.Map.FindSpecialGamePrefab()!;
        Assert.Equal((isFramed, !isFramed), (line.Find("HeadBG")!.Active, line.Find("RewardImg/Icon")!.Active));
        Assert.Equal(isFramed, grand.Find("RewardImg/RewardIcon")!.Active);
        Assert.Equal(!isFramed, grand.Find("RewardImg/RewardCard")!.Active);
    }

    [Fact]
    public void TicketsTakenBackLeaveTheRewardsAndAResetLeavesNothing()
    {
        Model.Debug_AddGoldenTicketCount(13);
        // Level 1 takes 10 of the 13 tickets, which leaves 3 in level 2.
        Assert.Equal(3, Model.GetSeasonLevelOwnGoldenTicketNum(2));
        Assert.Equal(7, Model.GetSeasonLevelNeedTotalGoldenTicketNum(2, isArrivedMax: true));
        // Taking back more than she has fails as a whole and leaves all 13, so the second call can
        // still take exactly 13. The level once reached stays claimable although no ticket is
        // left.
        Assert.Equal((false, true), (Model.ReduceGoldenTicketCount(14, null), Model.ReduceGoldenTicketCount(13, null)));
        Assert.Equal((0, CanGet), (Model.GetGoldenTicketNum(), Model.GetNormalRewardStateByLevel(1)));

        StorageSeasonMapHelper.ResetSeasonData(Season.Ctrl.ActivityId);
        var record = Model.Storage.GetCurSeasonData()!;
        Assert.Equal(SeasonMapRewardState.Lock, Model.GetNormalRewardStateByLevel(1));
        // The reset by activity id leaves the times at zero; ResetCurSeasonData then fills them
        // from the running activity, in the same record object.
        Assert.Equal(0ul, record.StartTime);
        Assert.Equal(0ul, record.EndTime);
        Model.Storage.ResetCurSeasonData();
        Assert.Equal((Season.Ctrl.StartTime, Season.Ctrl.EndTime), (record.StartTime, record.EndTime));
    }

    [Fact]
    public void ATreasureOfTheMapIsHersBeforeSheConfirmsIt()
    {
        Enter();
        var expected = Coins + 70;
        Model.Util.Map!.OpenMapTreasureReward(["50006|70"], 1);
        player.Do("wait-for SureBtn");
        player.Kill();
        Assert.Equal(expected, Coins);
    }

    [Fact]
    public void CoinsOfAPrizeAreCountedOnlyWhenItHasBeenShownAlsoIfAnotherLandsMeanwhile()
    {
        // Lessons that are still open would appear over the map and take the taps meant for the
        // rewards.
        for (var lesson = GameGuideTypeEnum.SeasonMapShowReward; lesson <= GameGuideTypeEnum.SeasonMapTaskEnd; lesson++)
            QZ7GameGuideManager.Instance.SetState(Season.Lesson(lesson), QZ7GuideState.Over);
        var rows = Model.GetSeasonMapConfigList();
        Model.Debug_AddGoldenTicketCount(rows[1].NeedPoint);
        rows[0].NormalReward = rows[1].NormalReward = ["50006|500"];
        Enter();
        player.Do("wait 3");
        var strip = Model.Util.Map!.Node.GetBelow<SeasonStrip>().Single();
        var before = Coins;
        Claim(0);
        player.Do("wait 1\ntap SureBtn\nwait 0.3");
        Claim(1);
        // The first prize is confirmed, but the second one is already on its way, so the counter
        // still shows the old sum. Only after the second is confirmed does it show both, 2 * 500 =
        // 1000.
        player.Do($"wait 2\ntext GoldContent/Root/CoinButton/Root/CountText \"{before}\"");
        player.Do($"tap SureBtn\nwait 2\ntext GoldContent/Root/CoinButton/Root/CountText \"{before + 1000}\"");

        void Claim(int level) => strip.PanelOf(rows[level]).ButtonAt("SeasonRewardBtnDown/OpenBtn").Click();
    }

    /// <summary>
    /// Entries for other items are left out, so the result can be added to a balance in Coins.
    /// </summary>
    private static int CoinsOf(IEnumerable<string> entries) =>
        Reward.Parse(entries).Where(each => each.Item.Id == ResourceId.Gold).Sum(each => each.Count);

    // The payment has no source text, like one that comes from an earlier run of the game.
    private static void Pay(int shopId) =>
        StoreModel.Instance.GetIPAReward(StoreModel.Instance.GetShopConfigById(shopId)!, $"paid-{shopId}");

    private static void Leave(CardPassExitType how) => EventDispatcher.Tell(EventEnum.CardPass_ExitCardPassType, 20027, (int)how);

    private void Enter() => player.Do($"tap SeasonMapBtn{Season.Id}\nwait-for SeasonPanel(Clone)");

    /// <summary>
    /// Asking is not free of effects: an offer that has been named is used up, and the next call
    /// gives an empty text until a new reason arises.
    /// </summary>
    private string OfferAfter(int wins)
    {
        for (var i = 0; i < wins; i++)
            Leave(CardPassExitType.Success);
        return Model.CheckOpenSeasonTicketBuyPanel(out var trigger) ? trigger : "";
    }

    private string LevelsOffer() => Model.TryOfferLevels(out var trigger) ? trigger : "";
}
