using Game.Cards.Rules;
using Levels;

namespace Game.Tests.Levels;

/// <summary>The levels as players get them.</summary>
public class ShippedLevelsTests
{
    public ShippedLevelsTests() => Shipped.Load();

    [Fact]
    public void LayoutsAndTablesAreInOrder() => AssertNone(Check.Faults());

    [Fact]
    public void LatePayersAndTheSecondVariantGetDealsOfTheirOwn()
    {
        const int Hard = 20049;
        var levels = CardPassModle.Instance;
        var usual = Hand();
        levels.RefreshCardPassDataList(Curve.LatePayers);
        Assert.Equal(usual + 1, Hand());
        levels.RefreshCardPassDataList(Curve.Everybody);
        levels.IsVariantB = static () => true;
        try
        {
            Assert.Equal((usual + 2, 490), (Hand(), levels.CardPassList.Count));
        }
        finally
        {
            levels.IsVariantB = static () => false;
        }

        int Hand() => levels.GetCardPassDataByPassId(Hard)!.HandCardList.Count;
    }

    /// <summary>Coarse, but it notices a level that became a gift, a wall or pure luck.</summary>
    [Fact]
    public void EveryLevelCanBeWonAndLostAndRewardsSkill()
    {
        const int Games = 120;
        var faults = Shipped
            .Levels.AsParallel()
            .AsOrdered()
            .Select(level =>
            {
                int number = Shipped.Number(level);
                // Of the many later levels every ninth is measured, which comes to each place in a wave; 'Levels simulate'
                // measures all.
                if (number is > 150 and < CardPassModle.FirstBranchPassId && number % 9 != 0)
                    return Simulation.Play(level, Shipped.Global, PlayerKind.Strong, 20) is { Stuck: 0, WinRate: > 0 }
                        ? null
                        : $"level {number} got stuck or was never won";
                var figures = PlayerKind.All.Select(player => Simulation.Play(level, Shipped.Global, player, Games)).ToArray();
                var wins = Array.ConvertAll(figures, played => played.WinRate);
                if (
                    figures
                        .Append(
                            Simulation.Play(
                                level,
                                Shipped.Global,
                                PlayerKind.Average,
                                Games / 4,
                                firstTry: false,
                                Simulation.AllBoosters
                            )
                        )
                        .Any(played => played.Stuck > 0)
                )
                    return $"level {number} got stuck";
                var (least, most) =
                    number <= 5 ? (0.9f, 1f)
                    : level.IsHard ? (0.1f, 0.7f)
                    : (0.4f, 0.99f);
                bool fair = wins[1] >= least && wins[1] <= most && (number <= 5 || wins[2] > wins[0]);
                return fair ? null : $"level {number}: {string.Join(", ", wins)}";
            })
            .OfType<string>();
        AssertNone(faults);
    }

    [Fact]
    public void TheFirstLevelCannotBeLostWhateverOneDoes()
    {
        var pass = CardUtil.DeepCopyUseCardPassDataByIsSecondEnter(Shipped.Levels[0], false);
        var level = new CardLevel(pass, Shipped.Global);
        for (int seed = 0; seed < 500; seed++)
        {
            var random = new Random(seed);
            double turns = random.NextDouble();
            level.Start(seed);
            while (level.State == LevelState.Playing)
                if (
                    random.NextDouble() < turns && level.Stock.Count > 0
                    || level.Cards.FirstOrDefault(level.CanPlay) is not { } card
                )
                    level.TurnStock();
                else
                    level.Tap(card);
            Assert.Equal(LevelState.Won, level.State);
        }
    }

    private static void AssertNone(IEnumerable<string> faults)
    {
        var list = string.Join('\n', faults);
        Assert.True(list.Length == 0, list);
    }
}
