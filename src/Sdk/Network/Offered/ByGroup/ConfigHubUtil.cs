using Engine;

namespace Sdk.Network;

/// <summary>Helpers for the configuration hub and its modules.</summary>
public static class ConfigHubUtil
{
    public const int DefaultGroupId = 0;

    private const string Prefix = "ConfigHub -> ";
    private const int LongestReadout = 200;

    public static void L(string text) => Log.Info(Prefix + text);

    public static void E(string text) => Log.Error(Prefix + text);

    public static string GetCacheModuleKey(string guid) => "ConfigHub_" + guid;

    /// <summary>Of the two versions that the server gives, the one that counts for this program.</summary>
    public static int GetCurrentVersion(int ios, int android) => android;

    public static string DebugString(string text) => text.Length > LongestReadout ? text[..LongestReadout] + "..." : text;

    public static void AddAllKVPFrom<TKey, TValue>(
        this IDictionary<TKey, TValue> destination,
        IEnumerable<KeyValuePair<TKey, TValue>> source
    )
    {
        foreach (var (key, value) in source)
            destination[key] = value;
    }
}
