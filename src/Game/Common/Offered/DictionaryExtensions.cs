namespace Game.Common;

/// <summary>Finds entries by their values.</summary>
public static class DictionaryExtensions
{
    /// <summary>The last key with that value; the type's default when none has it.</summary>
    public static TKey? FindKeyByValue<TKey, TValue>(this Dictionary<TKey, TValue> map, TValue value)
        where TKey : notnull => map.LastOrDefault(pair => EqualityComparer<TValue>.Default.Equals(pair.Value, value)).Key;

    /// <summary>Removes the last key with that value; false when none has it.</summary>
    public static bool RemoveByValue<TKey, TValue>(this Dictionary<TKey, TValue> map, TValue value)
        where TKey : notnull => map.ContainsValue(value) && map.Remove(map.FindKeyByValue(value)!);
}
