namespace Game.Common;

/// <summary>Finds keys by their values.</summary>
public static partial class DictionaryExtensions
{
    /// <summary>The last key with that value; the type's default when none has it.</summary>
    public static TKey? FindKeyByValue<TKey, TValue>(this Dictionary<TKey, TValue> map, TValue value)
        where TKey : notnull => map.LastOrDefault(pair => EqualityComparer<TValue>.Default.Equals(pair.Value, value)).Key;
}
