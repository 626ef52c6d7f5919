using Engine;

namespace Sdk.Core;

public static partial class Utils
{
    /// <summary>An index, picked in proportion to its weight; the first when all weights are 0.</summary>
    public static int RandomByWeight(IReadOnlyList<int> weightList) => Math.Max(PickByWeight(weightList), 0);

    /// <summary>The place of the weight that was picked; -1 when all are 0.</summary>
    private static int PickByWeight(IReadOnlyCollection<int> weights)
    {
        var left = Host.Random.Next(Math.Max(weights.Sum(), 0));
        foreach (var (place, weight) in weights.Index())
        {
            left -= weight;
            if (left < 0)
                return place;
        }
        return -1;
    }
}
