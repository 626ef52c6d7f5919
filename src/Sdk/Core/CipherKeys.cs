using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Engine.Data;

namespace Sdk.Core;

/// <summary>The keys that the save and other kept texts are encrypted with. Each user folder gets its own.</summary>
public sealed class CipherKeys
{
    private const string FileName = "keys.json";

    // Where the keys still have to be written; stays set while the disk is full.
    private static string? _unsaved;

    /// <summary>The keys of this run.</summary>
    public static CipherKeys Current { get; private set; } = new();

    /// <summary>AES key of everything in the preferences, 32 bytes.</summary>
    public byte[] PreferencesKey { get; init; } = RandomNumberGenerator.GetBytes(32);

    /// <summary>The vector that goes with it, 16 bytes.</summary>
    public byte[] PreferencesIV { get; init; } = RandomNumberGenerator.GetBytes(16);

    /// <summary>AES key of single messages: a text of 16, 24 or 32 bytes.</summary>
    public string MessageKey { get; init; } = RandomNumberGenerator.GetHexString(32);

    /// <summary>Takes the keys of a user folder, which are made on its first use; without a folder they last for this run.</summary>
    public static void Open(string? folder)
    {
        Current = new();
        _unsaved = null;
        if (folder == null)
            return;
        var path = Path.Combine(folder, FileName);
        if (SafeFile.Read(path) is { } saved)
        {
            using var json = JsonDocument.Parse(saved);
            Current = new()
            {
                PreferencesKey = json.RootElement.GetProperty(nameof(PreferencesKey)).GetBytesFromBase64(),
                PreferencesIV = json.RootElement.GetProperty(nameof(PreferencesIV)).GetBytesFromBase64(),
                MessageKey = json.RootElement.GetProperty(nameof(MessageKey)).GetString()!,
            };
            return;
        }
        _unsaved = path;
        Keep();
    }

    /// <summary>Writes new keys to the disk, before anything that only they can read.</summary>
    internal static void Keep()
    {
        if (_unsaved is not { } path)
            return;
        var text = Encoding.ASCII.GetBytes($$"""
            {
              "{{nameof(PreferencesKey)}}": "{{Convert.ToBase64String(Current.PreferencesKey)}}",
              "{{nameof(PreferencesIV)}}": "{{Convert.ToBase64String(Current.PreferencesIV)}}",
              "{{nameof(MessageKey)}}": "{{Current.MessageKey}}"
            }
            """);
        // Written twice, so that a second copy exists from the first day: without the keys the save is lost.
        if (SafeFile.Write(path, text) && SafeFile.Write(path, text))
            _unsaved = null;
    }
}
