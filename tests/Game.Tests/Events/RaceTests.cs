/*
 * Tests the race event, in which the player collects points against computer rivals, together with
 * the later payment of rewards and the trial window. Open builds a race from the fields of the
 * class: the tables, the save, the length in days and the hours since the start. A test moves time
 * by setting hours, then calls UpdateAI or lets Host.Step run the race's own updates. Race and
 * test share the saved object, so results can be read from either. Changes to the tables are made
 * before Open.
 */
using Engine;
using Engine.Input;
using Game.Config.Race;
using Game.Events.Race;
using Game.Frame;
using Game.UI;
using Sdk.Storage;
using Centre = Game.Events.RewardSendCenter.Model;

namespace Game.Tests.Events;

public sealed class RaceTests : Scene
{
    private const long Hour = 3_600_000;

    private readonly RankConfigManager tables = new();
    private readonly DateTime start = new(2027, 1, 8, 0, 0, 0, DateTimeKind.Utc);
    /// <summary>
    /// The race asks for this through a function, so putting another object here is how a test
    /// swaps the save under an open race.
    /// </summary>
    private StorageRank saved = new();
    private double hours;
    private double days = 3;

    public RaceTests()
    {
        // The function reads hours at each call, so setting the field moves the whole game's clock
        // at once, backwards too.
        Host.Clock = () => start.AddHours(hours);
        Host.Step(0.1f);
        tables.Read(Resources.Load<string>("Configs/Events/Race/race"));
    }

    private long Start => new DateTimeOffset(start).ToUnixTimeMilliseconds();

    private long End => Start + (long)(days * 24 * Hour);

    [Theory]
    [InlineData(3, 1000, 3, 12)]
    [InlineData(4, 1000, 3, 12)]
    [InlineData(3, 2000, 1, 2)]
    [InlineData(4, 300, 15, 30)]
    public void ThreeVisitsADayEndWhereHerPointsDeserve(int length, int pointsADay, int best, int worst)
    {
        days = length;
        // Each round starts from an empty save and so with new rivals. Twenty rounds keep one
        // lucky draw from deciding the result.
        for (var run = 0; run < 20; run++)
        {
            saved = new();
            hours = 8;
            var race = Open();
            for (var visit = 0; visit < length * 3; visit++)
            {
                // Integer division gives the day and the remainder the visit: visits 0, 1 and 2
                // come at hours 8, 14 and 20, and visit 3 at 32, which is 8 o'clock on the next
                // day.
                hours = visit / 3 * 24 + 8 + visit % 3 * 6;
                race.UpdateAI();
                race.AddScore(pointsADay / 3);
            }
            Assert.InRange(race.Project(End), best, worst);
            race.Release();
        }
    }

    [Fact]
    public void TheForecastChangesNothingAndComesTrueThroughRestartsAndAClockSetBack()
    {
        var race = Open();
        race.UpdateAI();
        race.AddScore(1800);
        var before = Lines(race.ReSortRank());
        var forecast = race.Project(End);
        Assert.Equal((before, 1), (Lines(race.Properties), saved.PlayerRank));
        // She leads now and will not at the end. Without that difference, a forecast that merely
        // repeated the present rank would pass.
        Assert.True(forecast > 1);

        // A forecast also ends a time that was set by hand, and takes back what the rivals have played in it.
        race.SetAICurrentTime(true, End);
        race.UpdateAI();
        Assert.NotEqual(before, Lines(race.Properties));
        race.Project(End);
        Assert.Equal((before, 1), (Lines(race.Properties), saved.PlayerRank));
        Assert.NotEqual(End, race.GetAICurrentTime());

        // Each stop opens a new race from the save. The clock falls from 30 back to 2, which must
        // not let the rivals play any hour twice, and 80 lies past the end at 72.
        foreach (var at in (double[])[5, 30, 2, 31.5, 80])
        {
            hours = at;
            race.Release();
            race = Open();
        }

        Assert.Equal(forecast, saved.PlayerRank);
        var last = Lines(race.Properties);
        // The race has been over since hour 72, so later time adds no points.
        hours = 90;
        Assert.Equal(last, Lines(Open().Properties));

        static string Lines(List<AIRuntimeProperty> all) =>
            string.Join(';', all.Select(static each => $"{each.MyName} {each.MyScore}"));
    }

    // It must be these very points, because a race goes on after an update of the game, and its prize may have been promised before.
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void FromTheSameSeedAndClockTheRivalsMakeTheSamePoints(bool byTheirTrees)
    {
        tables.Read(
            """
            {
              "rankbase": [{"Id": 1, "RefreshTime": 10, "RewardGroupId": 1}],
              "aidata": [
                {"Id": 1, "Interval": 2400, "CompleteRate": 7000, "ScoreRangle": [30, 60, 95], "ScoreWeight": [3, 5, 2], "CompleteInterval": 8, "GlobalId": 1},
                {"Id": 2, "Interval": 1500, "CompleteRate": 3000, "ScoreRangle": [11, 20], "ScoreWeight": [1, 1], "GlobalId": 2}
              ],
              "aiglobal": [
                {"Id": 1, "PlayNoScore": 10000, "ScoreHigher": 400, "HigherRate": 3000, "HigherTime": 900, "ScoreLower": 200, "LowerRate": 2000, "LowerTime": 600},
                {"Id": 2, "PlayNoScore": 5000, "ScoreHigher": 100, "HigherRate": 5000, "HigherTime": 300, "ScoreLower": 300, "LowerRate": 9000, "LowerTime": 700}
              ]
            }
            """
        );
        // The save holds four rivals before the race opens, so it plays with these and draws none
        // of its own. Kinds 1 and 2 alternate.
        foreach (var (index, name) in ((string[])["Marigold", "Old Salt", "Pip", "Juno"]).Index())
            saved.RunTimeAIList[index + 1] = new()
            {
                GlobalID = index + 1,
                ConfigID = index % 2 + 1,
                MyName = name,
            };
        var race = Open();
        // The gaps are uneven on purpose of the check: 9 to 9.3 is 18 minutes, 30 to 71 is most of
        // two days, and 80 is past the end. The rivals are brought up to date before her points
        // are added, since her score bears on how they play.
        foreach (var (at, points) in ((double, int)[])[(5, 0), (9, 250), (9.3, 40), (30, 900), (71, 0), (80, 0)])
        {
            hours = at;
            // Evaluating each rival's own tree must lead to the same points as the common update.
            if (byTheirTrees)
                race.AISystem.AiBehaviors.ForEach(static rival => rival.RootAI!.Evaluate());
            else
                race.UpdateAI();
            race.AddScore(points);
        }

        Assert.Equal([3150, 2580, 3510, 2210], saved.RunTimeAIList.Values.Select(static rival => rival.MyScore));
    }

    // With a lead of 30 points an attempt takes a minute longer. That counts from the next slice on.
    [Theory]
    [InlineData(10, 11)]
    [InlineData(1, 6)]
    public void TheIntervalAtASlicesStartHoldsForAllItsAttempts(int slice, int attempts)
    {
        tables.RankBaseList.ForEach(row => row.RefreshTime = slice);
        // With a single score, a single weight and one starting value there is nothing to draw
        // between, so the number of attempts depends on the intervals alone.
        tables.AIDataList.ForEach(static kind =>
        {
            kind.Interval = 60;
            kind.CompleteRate = 10_000;
            kind.ScoreRangle = [30];
            kind.ScoreWeight = [1];
            kind.StartPoint = [0];
        });
        tables.AIGlobalList.ForEach(static band =>
        {
            band.PlayNoScore = 0;
            band.ScoreHigher = 60;
            band.HigherRate = 0;
            band.HigherTime = 60;
            band.ScoreLower = 99_999;
        });
        var race = Open();
        race.UpdateAI();
        // Ten minutes. The d matters, because 1 / 6 in integers would be 0.
        hours = 1 / 6d;
        race.UpdateAI();
        // A slice of 10 spans the whole time, so one attempt a minute holds to its end: 11,
        // counting both ends. With slices of 1 the longer interval soon takes over, and only 6 fit
        // in.
        Assert.All(saved.RunTimeAIList.Values, rival => Assert.Equal(attempts, rival.CompletionIntervalCount));
    }

    [Fact]
    public void AReleasedRaceWritesNoMoreAndRivalsOfALostKindPlayOn()
    {
        var old = Open();
        old.AddScore(50);
        old.Release();
        foreach (var rival in saved.RunTimeAIList.Values)
            rival.ConfigID = 99;
        hours = 20;
        // No update is called by hand here, so attempts could only come from the released race
        // still running by itself. There must be none.
        Host.Step(61);
        Assert.All(saved.RunTimeAIList.Values, static rival => Assert.Equal(0, rival.CompletionIntervalCount));

        var race = Open();
        race.AddScore(5);
        hours = 40;
        Host.Step(61);

        // Her 50 points from the released race and the 5 new ones add up, because both races wrote
        // to the same save.
        Assert.Equal((55, 30), (saved.PlayerScore, race.Properties.Count));
        Assert.All(saved.RunTimeAIList.Values, static rival => Assert.True(rival.CompletionIntervalCount > 10));
    }

    [Fact]
    public void ASaveThatComesDuringTheRaceKeepsItsOwnRivals()
    {
        var race = Open();
        var ids = saved.RunTimeAIList.Keys.ToList();
        saved = new();
        foreach (var id in ids)
            saved.RunTimeAIList[id] = new()
            {
                GlobalID = id,
                ConfigID = 1,
                MyName = "Theirs",
                MyScore = 5000,
            };

        // The open race must go over to the new save by itself. Had it written its old rivals
        // back, their names would replace "Theirs" and the 5000 points would be lost.
        Host.Step(61);

        Assert.All(saved.RunTimeAIList.Values, static rival =>
            Assert.Equal(("Theirs", true), (rival.MyName, rival.MyScore >= 5000))
        );
        Assert.Equal(Game.Events.Race.Model.AIState.Running, race.CurrentAIState);
    }

    [Fact]
    public void TheWindowsCopyMovesHerFromWhereSheWasAndPointsRewardsComeInTurn()
    {
        tables.AIDataList.ForEach(static kind => kind.StartPoint = [0]);
        var race = Open();
        var copy = DataProxy.Create(race);
        // All start with no points, and in such a tie she is placed last of the 30.
        Assert.Equal((30, false), (saved.PlayerRank, race.CheckCanGetRewardByPoints()));

        race.AddScore(300);
        copy.UpdatePlayerData();

        // The copy has its own record of the player, so the window can show her at rank 1 while
        // the race still holds the 30 from which she moves.
        Assert.Equal((1, 30), (copy.PlayerProoerty.MyRank, race.PlayerProoerty.MyRank));
        Assert.Same(copy.PlayerProoerty, copy.SortAsLastRank()[^1]);
        Assert.True(race.CheckCanGetRewardByPoints());
        // This counts the points rewards already taken. The next one needs more than her 300
        // points, so nothing is left to collect.
        saved.GetRewardPoints++;
        Assert.False(race.CheckCanGetRewardByPoints());
        Assert.Equal([1, 4, 6, null], ((int[])[1, 5, 20, 21]).Select(rank => race.GetRewardOfRank(rank)?.Id));
    }

    /// <summary>
    /// C5 comes out before A5 although it went in after it. A stable sort such as OrderByDescending
    /// would keep A5 first and so change the order that players know.
    /// </summary>
    [Fact]
    public void GuestsWhoStartWithEqualPointsKeepTheirKnownOrder() =>
        Assert.Equal(["B7", "C5", "A5"], Model.Sort(["A5", "C5", "B7"], static (a, b) => a[1] > b[1]));

    [Fact]
    public void APartnerCanSortByTheScoreThatSheLastSawWithoutTellingTheEvent()
    {
        tables.AIDataList.ForEach(static kind => kind.StartPoint = [0]);
        var race = Open();
        var told = 0;
        race.onRankUpdate = () => told++;
        race.AddScore(300);
        race.ReSortRank(isForce: true);
        // The forced sort leaves both her last seen rank and the callback alone; the plain one
        // below updates the rank and tells the event once.
        Assert.Equal((30, 0), (race.PlayerProoerty.MyRank, told));
        race.ReSortRank(isForce: false);
        Assert.Equal((1, 1), (race.PlayerProoerty.MyRank, told));
    }

    [Fact]
    public void ARewardWaitsForItsTimeAndIsPaidOnceAsFarAsItsListsGo()
    {
        var coins = UserData.Instance.GetRes(ResourceId.Gold);
        // Both rewards carry the same event id, and the later takes the place of the earlier: 700
        // are paid and not 800. There are two ids but one count, so the card has no amount to go
        // with it.
        foreach (var count in (int[])[100, 700])
            EventDispatcher.Tell(
                EventEnum.RESIGTER_SENDCENTER_REWARD,
                new StorageRewardSendCenter
                {
                    EventId = "run",
                    SendTime = $"{End}",
                    RewardIds = { ResourceId.Gold, ResourceId.WildCard },
                    RewardCounts = { count },
                    BiReasonKeys = { "rank" },
                }
            );
        Assert.False(Centre.Instance.AutoPop());

        hours = 40 * 24;

        // The operands run in order: the first call pays, and the second finds nothing left.
        Assert.Equal((true, false), (Centre.Instance.AutoPop(), Centre.Instance.AutoPop()));
        Assert.Equal(coins + 700, UserData.Instance.GetRes(ResourceId.Gold));
    }

    [Fact]
    public void TrialRivalsStopAtTheLastLevelAndSpaceSendsThemHome()
    {
        GameOptions.Current = GameOptions.Current with { Debug = true };
        RaceTrialWindow.Open();
        var trial = AITest.Instance!;
        // Set before the first step, so that the rivals find their last level at 2. Thirty seconds
        // are then enough for the four to reach it and stop there.
        trial.Global.TotalCount = 2;
        Host.Step(0.1f);
        trial.OnPlayerComplete();
        Assert.Equal(1, trial.PlayerRank);

        Host.Step(30);

        Assert.Equal([2, 2, 2, 2], trial.System!.AIProperties.Select(static rival => rival.CompleteCount));
        // She finished one level and the four rivals two, so she falls from first to fifth.
        Assert.Equal(5, trial.PlayerRank);
        Keys.Press("Space");
        Host.Step(0.1f);
        Assert.Empty(AIManager.Instance.Node.Children);
        UIManager.Instance.CloseAllOpenWindows();
    }

    /// <summary>
    /// The race gets functions and not values, so later changes to hours, days or saved reach a
    /// race that is already open. At exactly hour 72 of a three-day race it still counts as opened;
    /// beyond that it is in its reward time, and it is never both.
    /// </summary>
    private Model Open() =>
        new(
            "",
            tables,
            () => saved,
            () =>
                new()
                {
                    activityId = "run",
                    opened = hours <= days * 24,
                    inReward = hours > days * 24,
                    openTime = Start,
                    aliveTime = End - Start,
                }
        );
}
