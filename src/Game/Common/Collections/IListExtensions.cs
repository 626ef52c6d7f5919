using Engine;

namespace Game.Common;

/// <summary>Picks by chance from lists.</summary>
public static class IListExtensions
{
    /// <summary>Any item, each as likely as the others.</summary>
    public static T Random<T>(this IList<T> list) =>
        list.Count switch
        {
            0 => throw new InvalidOperationException("List needs at least one entry to call Random()"),
            1 => list[0],
            var count => list[Host.Random.Next(count)],
        };

    public static void Shuffle<T>(this IList<T> list) => list.Shuffle(0, list.Count);

    /// <summary>Shuffles the items from <paramref name="start"/> up to and without <paramref name="end"/>.</summary>
    public static void Shuffle<T>(this IList<T> list, int start, int end)
    {
        for (var i = end - 1; i > start; i--)
        {
            // No item stays in its place at its turn, except in a list of two: those would always be swapped.
            int other;
            do other = Host.Random.Next(start, end);
            while (end > 2 && other == i);
            (list[i], list[other]) = (list[other], list[i]);
        }
    }

    /// <summary>An item, picked in proportion to its weight. Without the sum of the weights (0 or less) it is added up first.</summary>
    public static T WeightedSelection<T, TWeight>(this IList<T> elements, TWeight weightSum, Func<T, TWeight> getElementWeight)
        where TWeight : INumber<TWeight> => elements[elements.WeightedSelectionIndex(weightSum, getElementWeight)];

    /// <summary>The index of an item, picked in the same way.</summary>
    public static int WeightedSelectionIndex<T, TWeight>(
        this IList<T> elements,
        TWeight weightSum,
        Func<T, TWeight> getElementWeight
    )
        where TWeight : INumber<TWeight>
    {
        if (elements.Count == 0)
            throw new InvalidOperationException("Cannot perform selection on an empty collection");
        if (weightSum <= TWeight.Zero)
            weightSum = elements.Aggregate(TWeight.Zero, (sum, element) => sum + getElementWeight(element));
        var drawn = Host.Random.NextDouble() * double.CreateChecked(weightSum);
        var rest = TWeight.CreateTruncating(drawn);
        for (var i = 0; i < elements.Count; i++)
        {
            var weight = getElementWeight(elements[i]);
            if (rest < weight)
                return i;
            rest -= weight;
        }
        throw new ArgumentOutOfRangeException(
            $"weightSum:{weightSum}",
            "Weighted selection exceeded indexable range. Is your weightSum correct?"
        );
    }
}
