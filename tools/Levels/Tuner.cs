using Game.Cards.Rules;

namespace Levels;

/// <summary>Finds the number of hand cards with which the average player wins as often as the curve asks.</summary>
public static class Tuner
{
    public const int LeastStock = 9, MostStock = 30;
    private const int Games = 2000;

    public static int Stock(LevelDesign level, CardPassGlobalData global)
    {
        if (level.Stock > 0)
            return level.Stock;
        float target = Curve.Target(level) / 100f;
        // More cards win more often: halve the range, then take the nearer of the last two.
        int low = LeastStock, high = MostStock;
        while (low < high)
        {
            int middle = (low + high) / 2;
            if (WinRate(level, middle, global) < target)
                low = middle + 1;
            else
                high = middle;
        }
        return low > LeastStock && target < 0.95f && target - WinRate(level, low - 1, global) < WinRate(level, low, global) - target ? low - 1 : low;
    }

    private static float WinRate(LevelDesign level, int stock, CardPassGlobalData global) =>
        Simulation.Play(Curve.Level(level, stock), global, PlayerKind.Average, Games).WinRate;
}
