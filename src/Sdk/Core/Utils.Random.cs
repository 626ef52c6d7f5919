using Engine;

namespace Sdk.Core;

public static partial class Utils
{
    /// <summary>An id, picked in proportion to its weight.</summary>
    public static int RandomByWeight(Dictionary<int, int> idWeights)
    {
        var last = 0;
        var left = Host.Random.Next(Math.Max(idWeights.Values.Sum(), 0));
        foreach (var (id, weight) in idWeights)
        {
            last = id;
            left -= weight;
            if (left < 0)
                return id;
        }
        return last;
    }

    /// <summary>An index, picked in proportion to its weight.</summary>
    public static int RandomByWeight(IReadOnlyList<int> weightList)
    {
        var left = Host.Random.Next(Math.Max(weightList.Sum(), 0));
        for (var index = 0; index < weightList.Count; index++)
        {
            left -= weightList[index];
            if (left < 0)
                return index;
        }
        return 0;
    }

    /// <summary>The whole numbers from the first to the last, shuffled.</summary>
    public static List<int> GetRandomList(int beginInt, int endInt)
    {
        var numbers = new List<int>();
        for (var number = beginInt; number <= endInt; number++)
            numbers.Add(number);
        for (var place = 0; place < numbers.Count; place++)
        {
            // Any place but the last, which is exchanged in its own turn.
            var other = Host.Random.Next(beginInt, endInt) - beginInt;
            (numbers[place], numbers[other]) = (numbers[other], numbers[place]);
        }
        return numbers;
    }
}
