using Game.Cards.Rules;
using Game.Config;

namespace Levels;

/// <summary>Finds the levels in which a booster does harm: the average player wins less often with it than without.</summary>
public static class BoosterTrial
{
    // In thousands of comparisons, chance alone hardly ever exceeds this many standard errors.
    private const double Noise = 4;

    public static IEnumerable<string> Harm(IReadOnlyList<CardPassData> levels, int games) =>
        levels
            .AsParallel()
            .AsOrdered()
            .SelectMany(level => Harm(level, firstTry: true, games).Concat(Harm(level, firstTry: false, games)));

    private static IEnumerable<string> Harm(CardPassData level, bool firstTry, int games)
    {
        var without = Wins();
        foreach (var booster in CardLevel.BoostersOnCards)
        {
            var with = Wins(booster);
            var error = Math.Sqrt((with * (1 - with) + without * (1 - without)) / games);
            if (without - with > Noise * error)
                yield return $"Level {Shipped.Number(level)}: {booster} lowers the wins of {(firstTry ? "first" : "later")} tries from {without:P0} to {with:P0}.";
        }

        double Wins(params CardItemType[] boosters) =>
            Simulation.Play(level, Shipped.Global, PlayerKind.Average, games, firstTry, boosters).WinRate;
    }
}
