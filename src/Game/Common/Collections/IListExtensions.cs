using Engine;

namespace Game.Common;

/// <summary>Shuffles lists.</summary>
public static partial class IListExtensions
{
    public static void Shuffle<T>(this IList<T> list) => list.Shuffle(0, list.Count);

    /// <summary>Shuffles the items from <paramref name="start"/> up to and without <paramref name="end"/>.</summary>
    public static void Shuffle<T>(this IList<T> list, int start, int end)
    {
        for (var i = end - 1; i > start; i--)
        {
            // No item stays in its place at its turn. The first two of a list, shuffled alone, may: else they would always be swapped.
            int other;
            do other = Host.Random.Next(start, end);
            while (end > 2 && other == i);
            (list[i], list[other]) = (list[other], list[i]);
        }
    }
}
