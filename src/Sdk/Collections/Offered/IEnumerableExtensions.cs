namespace Sdk.Collections;

/// <summary>Searches, copies and prints sequences, each in one walk.</summary>
public static class IEnumerableExtensions
{
    public delegate bool JudgeDelegate<in T>(T element);

    public delegate TResult SelectorDelegate<in T, out TResult>(T element);

    public delegate string ToStringDelegate<in T>(T element);

    /// <summary>The place of the first equal element, or -1.</summary>
    public static int IndexOfEx<T>(this IEnumerable<T> collection, T element) =>
        collection.IndexOfEx(condition: each => EqualityComparer<T>.Default.Equals(each, element));

    /// <summary>The place of the first element that fits, or -1.</summary>
    public static int IndexOfEx<T>(this IEnumerable<T> collection, JudgeDelegate<T>? condition)
    {
        if (condition is null)
            return -1;
        foreach (var (index, element) in collection.Index())
            if (condition(element))
                return index;
        return -1;
    }

    /// <summary>The results of the selector for the elements that pass; without a judge all do.</summary>
    public static List<TResult> Select<T, TResult>(
        this IEnumerable<T> collection,
        JudgeDelegate<T>? judger,
        SelectorDelegate<T, TResult> selector
    ) => [.. from element in collection where judger?.Invoke(element) ?? true select selector(element)];

    /// <summary>
    /// The elements that pass. It is no extension method, because it would be confused with the projection of the same name.
    /// </summary>
    public static List<T> Select<T>(IEnumerable<T> collection, JudgeDelegate<T>? judger) =>
        collection.Select(judger, static element => element);

    public static HashSet<T> ToHashSet<T>(IEnumerable<T>? collection) => [.. collection ?? []];

    public static bool CheckContains<T>(this IEnumerable<T> collection, T element) => collection.IndexOfEx(element) >= 0;

    public static List<T> ToListEx<T>(this IEnumerable<T> collection) => [.. collection];

    public static T[] ToArrayEx<T>(this IEnumerable<T> collection) => [.. collection];

    /// <summary>The name, then the elements between braces, one a line.</summary>
    public static string ToStringEx<T>(this IEnumerable<T>? collection, string name, ToStringDelegate<T>? toString = null)
    {
        var lines = from element in collection ?? [] select $"\t{toString?.Invoke(element) ?? element?.ToString()},\n";
        return $"{name} = {{\n{string.Concat(lines)}}}";
    }
}
