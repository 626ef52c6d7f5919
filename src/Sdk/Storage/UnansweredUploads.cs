using System.Security.Cryptography;
using System.Text;
using Engine.Data;
using Protocol;

namespace Sdk.Storage;

/// <summary>
/// Fingerprints of the profiles that were sent since the server last said what it holds. A version alone cannot tell our own
/// upload from another device's: any of several may have arrived, and two devices can count to the same number.
/// </summary>
internal static class UnansweredUploads
{
    private const string Key = "UnansweredUploads";
    private const int Most = 64;

    public static bool Any => Preferences.HasKey(Key);

    private static List<string> All => [.. Preferences.GetString(Key).Split(' ', StringSplitOptions.RemoveEmptyEntries)];

    public static bool Contains(Profile profile) => All.Contains(Fingerprint(profile));

    public static void Add(ulong version, Lazy<ReadOnlyMemory<byte>> json)
    {
        var all = All;
        // Of a long silence the first and the last uploads are those that may have got through.
        if (all.Count >= Most)
            all.RemoveAt(Most / 2);
        Preferences.SetString(Key, () => string.Join(' ', [.. all, Fingerprint(version, json.Value.Span)]));
    }

    public static void Clear() => Preferences.DeleteKey(Key);

    public static string Fingerprint(Profile profile) => Fingerprint(profile.Version, Encoding.UTF8.GetBytes(profile.Json));

    private static string Fingerprint(ulong version, ReadOnlySpan<byte> json) =>
        $"{version}:{Convert.ToHexStringLower(SHA256.HashData(json), 0, 8)}";
}
