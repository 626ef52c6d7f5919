/*
 * Checks the shipped levels as a whole: that layouts and tables are free of faults, that payers
 * and variants get their own deals, and that simulated players win and lose about as often as
 * intended. The constructor loads the shipped data before each test, and the tests then read it
 * through Shipped or the shared CardPassModle. Faults are gathered as texts and handed to
 * AssertNone, so one run reports all bad levels together. The last test plays the first level with
 * random choices to show that it is won on each of its seeds.
 */
using Engine;
using Game.Cards.Rules;
using Levels;

namespace Game.Tests.Levels;

/// <summary>The levels as players get them.</summary>
public class ShippedLevelsTests
{
    public ShippedLevelsTests() => Shipped.Load();

    [Fact]
    public void LayoutsAndTablesAreInOrder()
    {
        using var log = new LogWatch(LogLevel.Warning);
        AssertNone(Check.Faults());
        AssertNone(log.Take());
    }

    [Fact]
    public void LatePayersAndTheSecondVariantGetDealsOfTheirOwn()
    {
        const int Hard = 20049;
        var levels = CardPassModle.Instance;
        // Hand looks the level up anew at each call, so it sees the list that the latest refresh
        // has built.
        var usual = Hand();
        // Late payers get one more card, and players of the second variant get two.
        levels.RefreshCardPassDataList(Curve.LatePayers);
        Assert.Equal(usual + 1, Hand());
        // Goes back to the usual deals first, so that the two extra cards come from the variant
        // alone and not on top of the late payers' one.
        levels.RefreshCardPassDataList(Curve.Everybody);
        levels.IsVariantB = static () => true;
        try
        {
            Assert.Equal((usual + 2, 960), (Hand(), levels.CardPassList.Count));
        }
        finally
        {
            // The model is shared by the whole run, so the variant must be switched off even when
            // the assertion fails.
            levels.IsVariantB = static () => false;
        }

        int Hand() => levels.GetCardPassDataByPassId(Hard)!.HandCardList.Count;
    }

    [Fact]
    public void WhereTheRoadRepeatsThinkingDecidesFirstTriesOnceMore()
    {
        // Place 492 on the road has its own id, 20493, but carries the name of level 23, and must
        // still have a first deal prepared.
        var again = CardPassModle.Instance.GetCardPassDataByMapType(492)!;
        Assert.Equal((20493, "23"), (again.Id, again.Name));
        Assert.NotNull(FirstDeal.Of(again));
    }

    /// <summary>A coarse check, but it finds a level that nobody can lose, nobody can win, or that is pure luck.</summary>
    [Fact]
    public void EveryLevelCanBeWonAndLostAndRewardsSkill() =>
        AssertNone(Shipped.Levels.AsParallel().AsOrdered().Select(FaultOf).OfType<string>());

    /// <summary>
    /// Returns null for a level that is in order, otherwise the text to report, which OfType then
    /// keeps while it drops the nulls.
    /// </summary>
    private static string? FaultOf(CardPassData level)
    {
        const int Games = 120;
        int number = Shipped.Number(level);
        // There are many later levels, so only every ninth is measured. That meets each place in a wave. "Levels simulate"
        // measures all.
        if (number is > 150 and < CardPassModle.FirstBranchPassId && number % 9 != 0)
        {
            // Twenty games are too few for a rate, so this only asks for at least one win and no
            // game that got stuck.
            var quick = Simulation.Play(level, Shipped.Global, PlayerKind.Planner, 20);
            return quick is { Stuck: 0, WinRate: > 0 } ? null : $"level {number} got stuck or was never won";
        }

        var beginner = Simulation.Play(level, Shipped.Global, PlayerKind.Beginner, Games);
        var average = Simulation.Play(level, Shipped.Global, PlayerKind.Average, Games);
        var strong = Simulation.Play(level, Shipped.Global, PlayerKind.Planner, Games);
        // A quarter of the games, 30, is enough here, since only their Stuck count is looked at
        // and not their win rate.
        var boosted = Simulation.Play(
            level,
            Shipped.Global,
            PlayerKind.Average,
            Games / 4,
            firstTry: false,
            Simulation.AllBoosters
        );
        if (beginner.Stuck + average.Stuck + strong.Stuck + boosted.Stuck > 0)
            return $"level {number} got stuck";

        bool isForNewcomers = number <= 5;
        // These bound the average player's win rate. Newcomers may win all their games, but with
        // 120 games the 0.99 asks for at least two losses, since 119 wins already make 0.992.
        var (least, most) =
            isForNewcomers ? (0.9f, 1f)
            : level.IsHard ? (0.1f, 0.7f)
            : (0.4f, 0.99f);
        bool isFair = average.WinRate >= least && average.WinRate <= most;
        // The comparison is strict, so an equal rate counts as pure luck. Newcomers' levels are
        // exempt because there both players may win everything.
        bool rewardsSkill = isForNewcomers || strong.WinRate > beginner.WinRate;
        return isFair && rewardsSkill ? null : $"level {number}: {beginner.WinRate}, {average.WinRate}, {strong.WinRate}";
    }

    [Fact]
    public void TheFirstLevelCannotBeLostWhateverOneDoes()
    {
        var pass = CardUtil.DeepCopyUseCardPassDataByIsSecondEnter(Shipped.Levels[0], false);
        var level = new CardLevel(pass, Shipped.Global);
        for (int seed = 0; seed < 500; seed++)
        {
            var random = new Random(seed);
            // Drawn once for each seed, it sets how often this player turns the stock needlessly,
            // so the seeds range from hardly ever to nearly always.
            double turns = random.NextDouble();
            level.Start(seed);
            while (level.State == LevelState.Playing)
            {
                var turnsAnyway = random.NextDouble() < turns && level.Stock.Count > 0;
                var card = level.Cards.FirstOrDefault(level.CanPlay);
                if (turnsAnyway || card is null)
                    level.TurnStock();
                else
                    level.Tap(card);
            }
            Assert.Equal(LevelState.Won, level.State);
        }
    }

    private static void AssertNone(IEnumerable<string> faults)
    {
        var list = string.Join('\n', faults);
        // The joined faults serve as the message, so a failure lists them line by line.
        Assert.True(list.Length == 0, list);
    }
}
