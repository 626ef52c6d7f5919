namespace Game.Common;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public static partial class DictionaryExtensions
{
    /// <summary>Removes the last key with that value; false when none has it.</summary>
    public static bool RemoveByValue<TKey, TValue>(this Dictionary<TKey, TValue> map, TValue value)
        where TKey : notnull => map.ContainsValue(value) && map.Remove(map.FindKeyByValue(value)!);
}
