using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Engine.Data;

namespace Sdk.Core;

/// <summary>The keys that the save and other kept texts are encrypted with. Each new game gets its own.</summary>
public sealed class CipherKeys
{
    // The file that the keys still have to be written to; stays set while the disk is full.
    private static string? unsaved;

    /// <summary>The keys of this run.</summary>
    public static CipherKeys Current { get; private set; } = new();

    /// <summary>AES key of everything in the preferences, 32 bytes.</summary>
    public byte[] PreferencesKey { get; init; } = RandomNumberGenerator.GetBytes(32);

    /// <summary>The vector that goes with it, 16 bytes.</summary>
    public byte[] PreferencesIV { get; init; } = RandomNumberGenerator.GetBytes(16);

    /// <summary>The keys that a file holds, even when its checksum is wrong; null when it holds something else.</summary>
    internal static CipherKeys? TryParse(byte[] content)
    {
        try
        {
            var reader = new Utf8JsonReader(content);
            using var json = JsonDocument.ParseValue(ref reader);
            var keys = new CipherKeys
            {
                PreferencesKey = json.RootElement.GetProperty(nameof(PreferencesKey)).GetBytesFromBase64(),
                PreferencesIV = json.RootElement.GetProperty(nameof(PreferencesIV)).GetBytesFromBase64(),
            };
            return keys is { PreferencesKey.Length: 32, PreferencesIV.Length: 16 } ? keys : null;
        }
        catch (Exception error)
            when (error is JsonException or KeyNotFoundException or InvalidOperationException or FormatException)
        {
            return null;
        }
    }

    /// <summary>
    /// Uses these keys from now on. With a path they are written there; without one they are on the disk already, or needed for
    /// this run only.
    /// </summary>
    internal static void Use(CipherKeys keys, string? writeTo)
    {
        Current = keys;
        unsaved = writeTo;
        Keep();
    }

    /// <summary>Whether both have the same keys.</summary>
    internal bool IsSame(CipherKeys? other) =>
        other != null
        && PreferencesKey.AsSpan().SequenceEqual(other.PreferencesKey)
        && PreferencesIV.AsSpan().SequenceEqual(other.PreferencesIV);

    /// <summary>Writes new keys to the disk, before anything that is encrypted with them.</summary>
    internal static void Keep()
    {
        if (unsaved is not { } path)
            return;
        var text = Encoding.ASCII.GetBytes(
            $$"""
            {
              "{{nameof(PreferencesKey)}}": "{{Convert.ToBase64String(Current.PreferencesKey)}}",
              "{{nameof(PreferencesIV)}}": "{{Convert.ToBase64String(Current.PreferencesIV)}}"
            }
            """
        );
        // Written twice, so that a second copy exists from the first day: without the keys the save is lost.
        if (SafeFile.Write(path, text) && SafeFile.Write(path, text))
            unsaved = null;
    }
}
