namespace Sdk.Collections;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public static partial class ArrayExtensions
{
    public static T GetWithDefault<T>(this T[]? array, int index, T def) =>
        array is not null && (uint)index < array.Length ? array[index] : def;
}
