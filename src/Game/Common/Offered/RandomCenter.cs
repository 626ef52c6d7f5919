using Engine;
using Sdk.Core;

namespace Game.Common;

/// <summary>Random numbers within a range.</summary>
public sealed class RandomCenter : Singletion<RandomCenter>
{
    private const int MaxDraws = 100_000;

    /// <summary>0 to 1.</summary>
    public float GetRandom() => Host.Random.NextSingle();

    public float GetFloatRange(float min, float max) => min + (max - min) * GetRandom();

    /// <summary>A whole number from <paramref name="min"/> to below <paramref name="max"/>.</summary>
    public int GetIntRange(int min, int max) => max > min ? Host.Random.Next(min, max) : min;

    /// <summary>As many different numbers as asked for; when the range has no more than that, all of them in order.</summary>
    public List<int> GetRandomList(int min, int max, int count)
    {
        if (max - min <= count)
            return [.. Enumerable.Range(min, Math.Max(max - min, 0))];
        List<int> numbers = [];
        for (var draws = 0; numbers.Count < count && draws < MaxDraws; draws++)
        {
            var number = GetIntRange(min, max);
            if (!numbers.Contains(number))
                numbers.Add(number);
        }
        return numbers;
    }
}
