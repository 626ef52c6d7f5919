using Engine;

namespace Game.Common;

public static partial class IListExtensions
{
    /// <summary>Any item, each as likely as the others.</summary>
    public static T Random<T>(this IList<T> list) =>
        list.Count switch
        {
            0 => throw new InvalidOperationException("List needs at least one entry to call Random()"),
            1 => list[0],
            var count => list[Host.Random.Next(count)],
        };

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
            weightSum is int ? $"weightSum:{weightSum}" : nameof(weightSum),
            "Weighted selection exceeded indexable range. Is your weightSum correct?"
        );
    }
}
