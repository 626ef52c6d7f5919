namespace Sdk.Collections;

/// <summary>Joins lists.</summary>
public static class ListExtensions
{
    /// <summary>Adds the elements to the list, or to a new one where there is none.</summary>
    public static List<T> Append<T>(this List<T>? self, IEnumerable<T> him)
    {
        self ??= [];
        self.AddRange(him);
        return self;
    }
}
