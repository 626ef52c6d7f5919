/*
 * Checks the rules of daily tasks and daily gifts directly on their models and controllers,
 * without clicking through windows. Tests edit the loaded tables through Tables, call
 * InitConfigPre where a model must take in the change, and then ask CardTaskManager, Model, Ctrl
 * or DailySignCtrl. The tables are shared, so Dispose loads them again after each test. Days pass
 * by moving Clock, and Host.Step gives the controllers time to react.
 */
using Engine;
using Game.Cards;
using Game.Config.General;
using Game.Frame;
using Game.Tasks;
using Game.Wallet;
using static Game.Wallet.CardTaskTargetType;

namespace Game.Tests.Tasks;

public sealed class TaskRulesTests : Scene, IDisposable
{
    private const int Target = 10;
    /// <summary>
    /// The last test adds a row with this id; FirstReplaceSpecialDailyTask has to recognise it by
    /// the number.
    /// </summary>
    private const int SpecialTask = 31_004;

    private static QZ7CfgGameConfigManager Tables => QZ7CfgGameConfigManager.Instance;

    private static DailyTaskModle Model => DailyTaskModle.Instance;

    private static DailyTaskCtrl Ctrl => DailyTaskCtrl.Instance;

    // The tables are read in the first frame.
    public TaskRulesTests() => Host.Step(0.1f);

    /// <summary>
    /// Undoes the rows that a test has added or cleared, which would otherwise reach the tests
    /// after it.
    /// </summary>
    public void Dispose() => Tables.InitConfig();

    /// <summary>
    /// Kinds differ in what they count. Coins add up and stop at 10, even where 4 + int.MaxValue
    /// would overflow. A pass counts one each; a combo counts from its condition up, so 5 and 6 but
    /// not 4; a missing condition counts nothing. For colours 0 and 2, the values 4 and 6 fit
    /// modulo 4, while 52 must not count although it leaves 0 too. A boost adds the amount, 4, for
    /// the matching id only.
    /// </summary>
    [Theory]
    [InlineData(GetCoin, new int[0], new[] { 4, int.MaxValue }, Target)]
    [InlineData(PassCardPassCount, new int[0], new[] { 20001, 20002 }, 2)]
    [InlineData(CombineMaxCount, new[] { 5 }, new[] { 4, 5, 6 }, 2)]
    [InlineData(HandCardTotalPassCount, new int[0], new[] { 3 }, 0)]
    [InlineData(PassCardPassId, new[] { 20002 }, new[] { 20001, 20002 }, 1)]
    [InlineData(SolitaireCardColor, new[] { 0, 2 }, new[] { 4, 5, 6, 7, 52 }, 2)]
    [InlineData(UseBoostCount, new[] { ResourceId.CancelOption }, new[] { ResourceId.Buy5Card, ResourceId.CancelOption }, 4)]
    public void ATaskCountsWhatMeetsItsConditionAndStopsAtItsTarget(
        CardTaskTargetType type,
        int[] conditions,
        int[] values,
        int expected
    )
    {
        foreach (var id in (int[])[1, 2])
            Tables.TaskConfigList.Add(
                new()
                {
                    Id = id,
                    TargetType = (int)type,
                    TargetConditions = [.. conditions],
                    TargetCount = Target,
                }
            );
        // The model has to read the two new rows before CreateTaskEntity can find them.
        CardTaskDataModle.Instance.InitConfigPre();
        var running = CardTaskManager.Instance.CreateTaskEntity(1, 0, CardTaskState.Running)!;
        var locked = CardTaskManager.Instance.CreateTaskEntity(2, 0, CardTaskState.Lock)!;
        // Neither of them counts coins that are spent.
        CardPlayerModle.NoticeTask(CostCoin, 3);
        foreach (var value in values)
            CardPlayerModle.NoticeTask(type, value, 4);
        Assert.Equal(expected, running.CurCompleteCount);
        // Complete exactly when the target is reached; the locked twin hears the same reports and
        // stays at 0.
        Assert.Equal(expected == Target, running.CurTaskState == CardTaskState.Complete);
        Assert.Equal(0, locked.CurCompleteCount);
    }

    [Theory]
    [InlineData(20)]
    [InlineData(100)]
    [InlineData(5000)]
    public void SixtyDaysBringSixtySetsInWhichNothingIsCountedTwice(int level)
    {
        var seen = new HashSet<string>();
        for (var day = 1; day <= 60; day++)
        {
            var tasks = Model.GetRandomDailyTask(new(day, level, LeftRoom: 3));
            Assert.Equal(3, Model.GetDailyTaskChains().Distinct().Count());
            // Six tasks of six different kinds mean that one action never advances two tasks of
            // the same set.
            Assert.Equal(6, tasks.DistinctBy(task => task.TargetType).Count());
            Assert.NotNull(Model.FinalReward);
            // The ids are sorted before joining, so the same six tasks in another order count as a
            // repeat, and Add returns false.
            Assert.True(seen.Add(string.Join(' ', tasks.Select(task => task.TaskId).Order())));
        }
    }

    [Fact]
    public void FixedChainsShareNoTaskAndAPoolOfItsOwnRuleWins()
    {
        // Chain 12 shares a task with both 11 and 13, there is no task 7, and no chain 15.
        var t = Tables.DailyTaskConfigList.ConvertAll(row => row.TaskId);
        Tables.DailyTaskChainList.AddRange([
            new() { Id = 11, TaskId = [t[0], t[1]] },
            new() { Id = 12, TaskId = [t[1], t[2]] },
            new() { Id = 13, TaskId = [t[2]] },
            new() { Id = 14, TaskId = [7] },
        ]);
        // Two chains are to be drawn from five. 14 and 15 cannot be used and 12 excludes both
        // others, so 11 and 13 are the only possible pair. The draw is repeated twenty times
        // because one lucky draw would prove little.
        var pool = new DailyTaskChainPool
        {
            Id = 9,
            CheckRange = [3],
            MergeRule = 1,
            AssignCount = 2,
            ChainsPool = [11, 12, 13, 14, 15],
        };
        Tables.DailyTaskChainPoolList.Add(pool);
        for (var i = 0; i < 20; i++)
        {
            Model.GetRandomDailyTask(new(Day: 3, LevelCount: 20, LeftRoom: 3));
            Assert.Equal([11, 13], Model.GetDailyTaskChains().Order());
        }
        // The pool is for day 3 only, so day 4 draws a normal set of six.
        Assert.Equal(6, Model.GetRandomDailyTask(new(Day: 4, LevelCount: 20, LeftRoom: 3)).Count);
        // Three chains that share no task cannot be found here. The result is an empty set and one
        // logged line naming the pool, which also shows that the earlier draws logged nothing.
        pool.AssignCount = 3;
        Assert.Empty(Model.GetRandomDailyTask(new(Day: 3, LevelCount: 20, LeftRoom: 3)));
        Assert.Contains("Pool 9", Assert.Single(Lines));
    }

    [Fact]
    public void TasksBeginAfterLevelTwelveAndASetWithoutAFinalRewardLastsItsDay()
    {
        Tables.DailyTaskFinalRewardList.Clear();
        CardsPast.SetLevel(12);
        Host.Step(3);
        Assert.Equal((0, false), (Ctrl.GetDailyTaskList().Count, Ctrl.CanClaimReward()));
        CardsPast.SetLevel(13);
        Host.Step(3);
        foreach (var task in Ctrl.GetDailyTaskList())
        {
            // The claim is tried only on a Running task, thanks to the short circuit, and must be
            // refused.
            Assert.False(task.CurTaskState == CardTaskState.Running && Ctrl.ClaimTask(task.taskId));
            // Repeated for each task, as a claim can start the next one of its chain.
            Ctrl.Debug_FinishAllTask();
            Assert.True(Ctrl.ClaimTask(task.taskId));
            Assert.False(Ctrl.ClaimTask(task.taskId));
        }
        Host.Step(3);
        // Still day 1: claiming everything does not draw a new set on the same date, and without a
        // final reward the button may be hidden.
        Assert.Equal(1, StorageDailyTaskHelper.Instance.DailyTaskDay);
        Assert.False(Ctrl.CanClaimReward());
        Assert.True(Ctrl.IsShouldHideTaskButton());
    }

    [Fact]
    public void GiftsGoOnAfterMissedDaysTheLastWeekRepeatsAndNoClockPaysTwice()
    {
        var sign = DailySignCtrl.Instance;
        // One second before midnight. After the first claim the clock goes back to 19 December;
        // that date plus two days is 21 December 00:00, one second after the claim, and the next
        // gift must already be there.
        Clock.StopAt(new DateTime(2037, 12, 20, 23, 59, 59, DateTimeKind.Utc));
        var rows = Tables.DailySignList;
        // The rows come in table order, and once they are used up the last seven come again.
        // Missed days skip no row.
        foreach (var expected in rows.Concat(rows.TakeLast(7)))
        {
            Assert.Same(expected, sign.Claim());
            Assert.Null(sign.Claim());
            Clock.Skip(days: -1);
            Assert.Null(sign.Claim());
            // After the third gift she stays away for some days. After the others she comes back right after midnight.
            Clock.StopAt(expected.Daily == 3 ? Host.Clock().AddDays(5) : Host.Clock().Date.AddDays(2));
        }
    }

    [Fact]
    public void AfterAGiftTakenWhileTheClockWasAheadTheNextComesWhenThatDayIsOver()
    {
        Clock.StopAt(new DateTime(2037, 12, 20, 12, 0, 0, DateTimeKind.Utc));
        // Moves to noon on 19 January 2038, which is past the largest signed 32-bit count of
        // seconds.
        Clock.Skip(days: 30);
        Assert.NotNull(DailySignCtrl.Instance.Claim());

        Clock.Skip(days: -30);
        Assert.Null(DailySignCtrl.Instance.Claim());
        // 20 December plus 31 days is 20 January, the day after the one on which the gift was
        // taken.
        Clock.Skip(days: 31);
        Assert.NotNull(DailySignCtrl.Instance.Claim());
    }

    [Fact]
    public void GiftsBeginAtLevelSevenAndNeedWholeWeeksInTheTable()
    {
        CardsPast.SetLevel(6);
        Assert.False(DailySignCtrl.Instance.IsFunctionOpened());
        CardsPast.SetLevel(7);
        Assert.True(DailySignCtrl.Instance.IsFunctionOpened());
        Tables.DailySignList.Clear();
        // The level is still 7, so the refusal can come only from the emptied table.
        DailySignModel.Instance.InitConfigPre();
        Assert.False(DailySignCtrl.Instance.CheckOpenDailySignWindow());
    }

    [Theory]
    [InlineData(new int[0], new int[0])]
    [InlineData(new[] { 1, 2 }, new[] { 1, SpecialTask })]
    [InlineData(new[] { SpecialTask, 2 }, new[] { SpecialTask, 2 })]
    public void TheSpecialTaskTakesTheLastPlaceUnlessItHasOne(int[] drawn, int[] expected)
    {
        Tables.DailyTaskConfigList.Add(new() { TaskId = SpecialTask });
        Model.InitConfigPre();
        var rows = drawn.Select(static id => new DailyTaskConfig { TaskId = id }).ToList();
        // Changes the list in place: an empty one stays empty, the last of [1, 2] gives way, and a
        // list that already holds the special task stays as it is, wherever that task stands.
        DailyTaskModle.FirstReplaceSpecialDailyTask(rows);
        Assert.Equal(expected, rows.Select(static row => row.TaskId));
    }
}
