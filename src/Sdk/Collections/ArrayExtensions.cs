namespace Sdk.Collections;

/// <summary>Arrays that may be missing. None of these changes the array.</summary>
public static partial class ArrayExtensions
{
    public static List<T> ToList<T>(T[]? array) => [.. array ?? []];

    public static T[] Append<T>(T[]? array, T element) => AppendEnumerable(array, [element]);

    public static T[] AppendEnumerable<T>(this T[]? array, IEnumerable<T> collection) => [.. array ?? [], .. collection];
}
