/*
 * Answers a failed look-up with a fallback value; GetValue relies on GetDefault.
 */
namespace Sdk.Collections;

/// <summary>Look-ups in a dictionary that may be missing.</summary>
public static class DictionaryExtensions
{
    /// <summary>
    /// A stored null comes back as null, not as defval.
    /// </summary>
    public static TValue GetDefault<TKey, TValue>(this IDictionary<TKey, TValue>? dict, TKey key, TValue defval) =>
        dict is not null && dict.TryGetValue(key, out var value) ? value : defval;

    /// <summary>
    /// With int values, an absent key gives 0, like a stored 0.
    /// </summary>
    public static TValue? GetValue<TKey, TValue>(this IDictionary<TKey, TValue>? dictionary, TKey key) =>
        dictionary.GetDefault(key, default!);
}
