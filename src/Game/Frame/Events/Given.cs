using Engine;

namespace Game.Frame;

/// <summary>
/// Reads values by type from an array of objects: the values of a message, the arguments of a window. A value that is missing or
/// of another type is logged with its owner's name; further values are ignored.
/// </summary>
internal static class Given
{
    public static bool Read<T>(string owner, object?[]? given, out T value)
    {
        if (given is [T first, ..])
        {
            value = first;
            return true;
        }
        value = default!;
        return Refuse(owner, given, $"{typeof(T)}");
    }

    public static bool Read<T1, T2>(string owner, object?[]? given, out T1 value1, out T2 value2)
    {
        if (given is [T1 first, T2 second, ..])
        {
            value1 = first;
            value2 = second;
            return true;
        }
        value1 = default!;
        value2 = default!;
        return Refuse(owner, given, $"{typeof(T1)}, {typeof(T2)}");
    }

    public static bool Read<T1, T2, T3>(string owner, object?[]? given, out T1 value1, out T2 value2, out T3 value3)
    {
        if (given is [T1 first, T2 second, T3 third, ..])
        {
            value1 = first;
            value2 = second;
            value3 = third;
            return true;
        }
        value1 = default!;
        value2 = default!;
        value3 = default!;
        return Refuse(owner, given, $"{typeof(T1)}, {typeof(T2)}, {typeof(T3)}");
    }

    /// <summary>The value at a place, from 0, or another when none was given there.</summary>
    public static T Optional<T>(string owner, object?[]? given, int at, T or)
    {
        if (given?.ElementAtOrDefault(at) is not { } value)
            return or;
        if (value is T fits)
            return fits;
        Refuse(owner, given, $"{typeof(T)} as number {at + 1}");
        return or;
    }

    private static bool Refuse(string owner, object?[]? given, string expected)
    {
        var came = string.Join(", ", (given ?? []).Select(static value => value?.GetType().ToString() ?? "null"));
        Log.Error($"{owner}: expected ({expected}), came ({came})");
        return false;
    }
}
