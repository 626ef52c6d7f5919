namespace Sdk.Collections;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public static partial class IEnumerableExtensions
{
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
