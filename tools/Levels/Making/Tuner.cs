using Game.Cards.Rules;

namespace Levels;

/// <summary>Finds the number of hand cards with which the average player wins a shuffled level as often as the curve asks.</summary>
public static class Tuner
{
    public const int LeastStock = 9;
    public const int MostStock = 30;
    private const int RoughGames = 150;
    private const int Games = 1000;

    // One card is worth about six wins in a hundred: up to Near no other hand is better, and beyond Far the layout is at fault.
    private const float Near = 0.02f;
    private const float Far = 0.06f;

    public static int Stock(LevelDesign level, CardPassGlobalData global)
    {
        if (level.Stock > 0)
            return level.Stock;
        var target = Curve.Target(level) / 100f;
        // More cards win more often: halve the range with few games, then walk on with many while that comes nearer.
        var low = LeastStock;
        var high = MostStock;
        while (low < high)
        {
            var middle = (low + high) / 2;
            if (WinRate(middle, RoughGames) < target)
                low = middle + 1;
            else
                high = middle;
        }
        var miss = WinRate(low, Games) - target;
        // For levels that can hardly be lost, one card too many is better than one too few.
        if (target >= 0.95f && miss >= 0)
            return low;
        var step = miss < 0 ? 1 : -1;
        while (Math.Abs(miss) > Near && low + step is >= LeastStock and <= MostStock)
        {
            var next = WinRate(low + step, Games) - target;
            if (Math.Abs(next) >= Math.Abs(miss))
                break;
            miss = next;
            low += step;
        }
        if (Math.Abs(miss) > Far)
            Console.WriteLine(
                $"{level.Place}: level {level.Number} is won in {target + miss:P0} with {low} cards, and should be in {target:P0}."
            );
        return low;

        float WinRate(int stock, int games) =>
            Simulation.Play(Curve.Level(level, stock), global, PlayerKind.Average, games).WinRate;
    }

    /// <summary>
    /// Finds the hand for later tries where the first try has a deal of its own. It has no fewer cards than <c>stock</c>, and
    /// enough for a beginner to win as often as she should.
    /// </summary>
    public static int StockForLater(LevelDesign level, int stock, CardPassGlobalData global)
    {
        while (Curve.HasFirstDeal(level) && stock < MostStock && BeginnerWins() < Curve.BeginnerLater(level) / 100f)
            stock++;
        return stock;

        float BeginnerWins() =>
            Simulation.Play(Curve.Level(level, stock), global, PlayerKind.Beginner, Games, firstTry: false).WinRate;
    }
}
