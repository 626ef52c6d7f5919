namespace Sdk.Collections;

/// <summary>
/// Arrays that may be missing. None of these changes the array. Two are no extension methods, because they would be confused with
/// those of the same name that every sequence has.
/// </summary>
public static class ArrayExtensions
{
    public static List<T> ToList<T>(T[]? array) => [.. array ?? []];

    public static T GetWithDefault<T>(this T[]? array, int index, T def) =>
        array is not null && (uint)index < array.Length ? array[index] : def;

    public static T[] Append<T>(T[]? array, T element) => AppendEnumerable(array, [element]);

    public static T[] AppendEnumerable<T>(this T[]? array, IEnumerable<T> collection) => [.. array ?? [], .. collection];
}
