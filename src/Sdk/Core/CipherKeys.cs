using System.Security.Cryptography;
using System.Text.Json;
using Engine.Data;

namespace Sdk.Core;

/// <summary>The keys that the save and other kept texts are encrypted with. Each user folder gets its own.</summary>
public sealed class CipherKeys
{
    private const string FileName = "keys.json";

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
        if (folder == null)
            return;
        var path = Path.Combine(folder, FileName);
        if (SafeFile.Read(path) is { } saved)
        {
            Current = JsonSerializer.Deserialize<CipherKeys>(saved)!;
            return;
        }
        // Written twice, so that a second copy exists from the first day: without the keys the save is lost.
        var text = JsonSerializer.SerializeToUtf8Bytes(Current);
        SafeFile.Write(path, text);
        SafeFile.Write(path, text);
    }
}
