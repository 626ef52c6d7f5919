using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Engine.Data;
using Protocol;

namespace Sdk.Storage;

/// <summary>
/// Checksums of the profiles that were sent since the server's last answer. A version number is not enough to tell our own upload
/// from another device's: any of several uploads may have arrived, and two devices can reach the same number.
/// </summary>
internal static class UnansweredUploads
{
    private const string Key = "UnansweredUploads";
    private const int Most = 64;

    public static bool Any => Preferences.HasKey(Key);

    private static List<string> All => [.. Preferences.GetString(Key).Split(' ', StringSplitOptions.RemoveEmptyEntries)];

    /// <summary>Whether this profile was sent from here, even when the server has formatted it anew.</summary>
    public static bool Contains(Profile profile)
    {
        var text = TextOf(profile);
        // Earlier versions of the game kept the checksum of the text as it was sent.
        return All.Intersect([Fingerprint(profile.Version, text), Fingerprint(profile.Version, Content(text))]).Any();
    }

    public static void Add(ulong version, Lazy<string> json)
    {
        var all = All;
        // Of many unanswered uploads the first and the last have arrived most likely, so one in the middle is dropped.
        if (all.Count >= Most)
            all.RemoveAt(Most / 2);
        // Computed by the thread that writes the preferences.
        Preferences.SetString(Key, () =>
            string.Join(' ', [.. all, Fingerprint(version, Content(Encoding.UTF8.GetBytes(json.Value)))])
        );
    }

    public static void Clear() => Preferences.DeleteKey(Key);

    public static string Fingerprint(Profile profile) => Fingerprint(profile.Version, TextOf(profile));

    private static byte[] TextOf(Profile profile) => Encoding.UTF8.GetBytes(profile.Json);

    private static string Fingerprint(ulong version, ReadOnlySpan<byte> content) =>
        $"{version}:{Convert.ToHexStringLower(SHA256.HashData(content), 0, 8)}";

    /// <summary>The content of a profile, without differences in spaces, order and spelling.</summary>
    private static byte[] Content(byte[] profile)
    {
        try
        {
            using var json = JsonDocument.Parse(profile);
            var content = new MemoryStream();
            using (var writer = new BinaryWriter(content))
                Write(json.RootElement, writer);
            return content.ToArray();
        }
        catch (JsonException)
        {
            return profile;
        }
    }

    private static void Write(JsonElement json, BinaryWriter content)
    {
        content.Write((byte)json.ValueKind);
        switch (json.ValueKind)
        {
            case JsonValueKind.Object:
                // A member without a value counts as missing.
                var members = json.EnumerateObject().Where(static member => member.Value.ValueKind != JsonValueKind.Null);
                foreach (var member in members.OrderBy(static member => member.Name, StringComparer.Ordinal))
                {
                    content.Write(member.Name);
                    Write(member.Value, content);
                }
                break;
            case JsonValueKind.Array:
                foreach (var item in json.EnumerateArray())
                    Write(item, content);
                break;
            case JsonValueKind.String:
                content.Write(json.GetString()!);
                break;
            case JsonValueKind.Number when json.TryGetDecimal(out var number):
                content.Write(number.ToString("G29", CultureInfo.InvariantCulture));
                break;
            case JsonValueKind.Number:
                content.Write(json.GetDouble());
                break;
        }
    }
}
