/*
 * Plays the daily gift and daily task windows through a simulated player and checks that coins,
 * task states and the run of checks at home come out right however a window closes. Each test sets
 * the level and state, often restarts the checks with WorldCheckModel.RestartCheck, sends script
 * lines through player.Do and compares the model singletons with what the screen shows. OpenTasks
 * is the shared start of the task tests. Expected payments are worked out with CoinsOf before the
 * claim, because claiming changes Coins.
 */
using Engine;
using Game.Cards;
using Game.Cards.Rules;
using Game.Config;
using Game.Frame;
using Game.Guide;
using Game.Homecoming;
using Game.Rooms;
using Game.Rooms.Decorating;
using Game.Tasks;
using Game.Tests.Home;
using Game.UI;
using Game.Wallet;

namespace Game.Tests.Tasks;

public sealed class DailyWindowTests : IDisposable
{
    /// <summary>
    /// Button of the item numbered 001, which the tests pair with entry 0 of GetDailyTaskList; item
    /// 003 belongs to entry 2 in the same way.
    /// </summary>
    private const string Collect = "dailyTaskItem(Clone)001/Root/GetBtn";

    private readonly Player player = new();

    private static DailyTaskCtrl Tasks => DailyTaskCtrl.Instance;

    private static int Coins => UserData.Instance.GetRes(ResourceId.Gold);

    /// <summary>
    /// Both halves are needed: the stack can be empty between two windows while the checks are
    /// still running.
    /// </summary>
    private static bool IsHomeFree => !WorldCheckModel.Instance.IsInCheck && UIManager.Instance.Stack.Count == 0;

    public void Dispose() => player.Dispose();

    [Theory]
    [InlineData(0, "key Escape")]
    [InlineData(0, "wait 2\ntap CloseButton")]
    [InlineData(6, "key Escape\nwait 1\ntap SureBtn")]
    [InlineData(6, "wait 2\nkey Escape")]
    [InlineData(13, "key Escape")]
    [InlineData(13, "wait 1")]
    public void AGiftIsPaidOnceAndTheChecksGoOnHoweverItsWindowCloses(int taken, string leave)
    {
        CardsPast.SetLevel(7);
        for (var i = 0; i < taken; i++)
            DailySignCtrl.Instance.AddSignDay();
        DailySignCtrl.Instance.Debug_SetNextSignDay();
        // Read before the window opens, since the claim raises Coins. With 13 gifts taken the
        // index is 13 % 7 = 6, the last place of a week, the same as with 6 taken.
        var expected = Coins + CoinsOf(DailySignModel.Instance.GetDailySignList()[taken % 7].Rewards);
        WorldCheckModel.Instance.RestartCheck();
        player.Do("wait 0.6");
        ClickTwice(DailySignWindow.Path, "Root/ButtonGroup/ClaimButton");
        player.Do(leave + "\nwait 3");
        Assert.Equal((expected, true), (Coins, IsHomeFree));
    }

    [Fact]
    public void TheEndOfItsFirstLessonClaimsATaskWhoeverTellsIt()
    {
        OpenTasks();
        End(QZ7GameGuideType.GuideTaskEnd);
        Assert.Equal(CardTaskState.Complete, Tasks.GetDailyTaskList()[0].CurTaskState);
        End(QZ7GameGuideType.GuideTaskButton);
        Assert.Equal(CardTaskState.Rewarded, Tasks.GetDailyTaskList()[0].CurTaskState);

        // Sends only the event, with no guide running, so the claim must depend on the lesson's id
        // and not on who reports it. The end of GuideTaskEnd leaves the task Complete; that of
        // GuideTaskButton claims it.
        static void End(QZ7GameGuideType lesson) =>
            EventDispatcher.Tell(new GameGuideTypeEvent(GameGuideTypeEnum.GuideGetTaskReward, new() { Id = (int)lesson }));
    }

    [Fact]
    public void AKillRightAfterTheTapKeepsRewardAndMarkTogether()
    {
        OpenTasks();
        var task = Tasks.GetDailyTaskList()[0];
        var expected = Coins + CoinsOf(task.rewardItems);
        player.Do($"tap {Collect}");
        // No wait stands between tap and kill, so the payment and the Rewarded mark must both be
        // stored with the tap itself, not when the reward window closes.
        player.Kill();
        Assert.Equal(expected, Coins);
        // Entry 1 is Running although OpenTasks had finished the tasks: it starts only when entry
        // 0 is claimed. Entry 2 was finished by OpenTasks and waits to be claimed.
        Assert.Equal(
            [CardTaskState.Rewarded, CardTaskState.Running, CardTaskState.Complete],
            Tasks.GetDailyTaskList().Take(3).Select(each => each.CurTaskState)
        );
        player.Do("wait-for DailyTaskPanel(Clone)\nwait 1\nkey Escape\nwait 1");
        Assert.True(IsHomeFree);
    }

    [Fact]
    public void CoinsAreCountedWhenTheyLandAlsoIfTheNextTaskIsClaimedMeanwhile()
    {
        OpenTasks();
        const string Next = "dailyTaskItem(Clone)003/Root/GetBtn";
        var before = Coins;
        // The script text is built before its first line runs, so it holds the balance from before
        // both claims. The counter must still show that after the first reward is confirmed,
        // because the second claim came in the meantime.
        player.Do($"tap {Collect}\nwait 1\ntap SureBtn\ntap {Next}\nwait 2\ntext Currency/Coin/Count \"{before}\"");
        // Coins is read only now, after both claims, so the counter has to catch up with both
        // rewards at once.
        player.Do($"tap SureBtn\nwait 2\ntext Currency/Coin/Count \"{Coins}\"");
    }

    [Fact]
    public void TheFinalRewardIsPaidOnceAndTheChecksWaitForIt()
    {
        OpenTasks();
        foreach (var task in Tasks.GetDailyTaskList())
        {
            // Finishing once before the loop would not do: claiming a task can start another one,
            // which is then Running and must be finished before its own claim.
            Tasks.Debug_FinishAllTask();
            Tasks.ClaimTask(task.taskId);
        }
        var before = Coins;
        var expected = before + CoinsOf(DailyTaskModle.Instance.FinalReward!.Rewards);
        player.Do("wait 1\nsee RewardPanel/GetBtn");
        ClickTwice(DailyTaskWindow.Path, "Root/RewardPanel/GetBtn");
        player.Do($"wait 1\ntext CoinButton/Root/CountText \"{before}\"");
        // While the final reward is on show the counter keeps the old balance and the checks count
        // as running; both move on only after Escape.
        Assert.True(WorldCheckModel.Instance.IsInCheck);
        player.Do($"key Escape\nwait 2\nsee DailyTaskButton/Clock\ntext CoinButton/Root/CountText \"{expected}\"");
        Assert.Equal((expected, true), (Coins, IsHomeFree));
    }

    [Fact]
    public void AnotherDateRenewsAnOpenWindowAlsoWhenTheClockIsPutBack()
    {
        OpenTasks();
        player.Do($"tap {Collect}\nwait 1");
        var coins = Coins;
        // The reward window of the claim is still open when the date changes, so the renewal must
        // work beneath it. "0/6" then shows a new set of six with none claimed.
        Clock.Skip(days: 1);
        player.Do($"wait 2\ntap SureBtn\nwait 2\ngone {Collect}\ntext RewardPanel/taskSlider/sliderText \"0/6\"");
        // Finished tasks would offer the button again, so its absence after the clock goes back
        // shows that this set was replaced too.
        Tasks.Debug_FinishAllTask();
        Clock.Skip(days: -1);
        player.Do($"wait 2\ngone {Collect}");
        // DailyTaskDay counts sets, not dates: 1 at the start, 2 after the skip forward, 3 after
        // the skip back. Renewing pays nothing, so the coins stay as they were after the claim.
        Assert.Equal((coins, 3), (Coins, StorageDailyTaskHelper.Instance.DailyTaskDay));
    }

    [Theory]
    [InlineData(DailyTaskWindow.Path)]
    [InlineData(DailySignWindow.Path)]
    public void AScriptMaySayThatAStepAtHomeHasOpenedIt(string path)
    {
        // Starts listening before the window opens, so that errors from opening it are caught too.
        using var errors = new LogWatch(LogLevel.Error);
        UIManager.Instance.OpenWindow(path, UIWindowType.Normal, true);
        player.Do("wait 0.5");
        Assert.Empty(errors.Take());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheGiftWaitsForHerWinningsAndNeverCoversWhatSheOpenedMeanwhile(bool playsOn)
    {
        player.Enter();
        Assert.True(player.Play());
        player.Do("wait-for ContinueButton 90\nwait 1.5\ntap ContinueButton\nwait-for BtnNextGoToLevel");
        // Gifts begin at level 7, so one is due from here on, while the player is just back from a
        // won level.
        CardsPast.SetLevel(7);
        WorldCheckModel.Instance.RestartCheck();
        player.Do(playsOn ? "tap BtnNextGoToLevel\nwait 3" : "gone ClaimButton\nwait 3");
        Assert.Equal(!playsOn, UIManager.Instance.IsWindowOpen(DailySignWindow.Path));
        // Closing the entry window is enough: the gift follows within two seconds without another
        // RestartCheck.
        if (playsOn)
            player.Do("key Escape\nwait-for ClaimButton 2");
    }

    [Fact]
    public void EveryKindOfDailyTaskIsReportedByPlaying()
    {
        // Must listen before anything is played or bought. The first datum of each message is the
        // kind of task, and the set drops repeats.
        var told = new HashSet<CardTaskTargetType>();
        EventDispatcher.Instance.AddEventListener(EventEnum.CardPass_NoticeTaskCompleteTigger, message =>
            told.Add((CardTaskTargetType)message.datas![0]!)
        );
        CardsPast.SetLevel(14);
        Player.SkipTodaysGift();
        UserData.Instance.SetRes(ResourceId.Star, 5);
        UserData.Instance.SetRes(CardPassItemModle.ItemTypeToItemId(CardItemType.CollectNormalCard), 1);
        var room = RoomManager.Instance.CurrentInRoom!;
        RoomsPast.Furnish(room, 0);
        Assert.True(Purchases.BuyNode(room.GetNode(room.Data.RoomConfig.Start_Node)!));
        player.Do("wait 2\ntap EventButton\nwait 2");
        // All tasks are finished, so the window of the tasks opens whichever of them were drawn.
        Tasks.Debug_FinishAllTask();
        player.Do(
            """
            tap ButtonGroup2/RewardButton
            wait 3
            see DailyTaskPanel(Clone)
            key Escape
            wait 0.5
            """
        );
        UserData.Instance.SetRes(ResourceId.FreeTicket, 0);
        player.Enter(withWand: true);
        Assert.True(player.Play());
        player.Do("wait 3");
        // Compares in one direction only: each kind in the task table must have been told, while
        // kinds told but not in the table do no harm.
        Assert.Empty(QZ7Utils.GetTaskList().Select(row => (CardTaskTargetType)row.TargetType).Except(told));
    }

    /// <summary>
    /// Adds up the gold alone; rewards without gold give 0.
    /// </summary>
    private static int CoinsOf(IEnumerable<string> rewards) =>
        Reward.Parse(rewards).Where(each => each.Item.Id == ResourceId.Gold).Sum(each => each.Count);

    /// <summary>
    /// Fetches the button once and clicks it twice with no frame between, so the second click
    /// arrives before the window has had time to close.
    /// </summary>
    private static void ClickTwice(string window, string path)
    {
        var button = UIManager.Instance.GetOpenedWindowByPath(window).ButtonAt(path);
        button.Click();
        button.Click();
    }

    /// <summary>
    /// Level 14 is past the start of the tasks, and skipping the gift keeps its window from coming
    /// first. The first wait lets the set be drawn, so that there are tasks to finish before the
    /// restarted checks look for something to claim and open the window.
    /// </summary>
    private void OpenTasks()
    {
        CardsPast.SetLevel(14);
        Player.SkipTodaysGift();
        player.Do("wait 1.5");
        Tasks.Debug_FinishAllTask();
        WorldCheckModel.Instance.RestartCheck();
        player.Do("wait 1.5");
    }
}
