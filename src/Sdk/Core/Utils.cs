using System.Globalization;
using System.Security.Cryptography;
using Engine;
using Engine.Data;

namespace Sdk.Core;

/// <summary>Small operations that all features share.</summary>
public static partial class Utils
{
    /// <summary>Added to player ids, so that players do not see how many of them there are.</summary>
    private const ulong PlayerIdOffset = 0x3A57_1E0C_92B4;

    /// <summary>The player id as players see it.</summary>
    public static string PlayerIdToString(ulong playerId) =>
        unchecked(playerId + PlayerIdOffset).ToString("x", CultureInfo.InvariantCulture);

    /// <summary>Keeps a text encrypted in the preferences. An empty text throws, and the earlier one stays.</summary>
    public static void SaveToLocal(string key, string data) => Preferences.SetString(key, Encrypt(data));

    /// <summary>A text kept by <see cref="SaveToLocal"/>; the default when there is none. A damaged one is set aside.</summary>
    public static string ReadFromLocal(string key, string defaultData)
    {
        if (!Preferences.HasKey(key))
            return defaultData;
        try
        {
            return Decrypt(Preferences.GetString(key));
        }
        catch (Exception error) when (error is FormatException or CryptographicException or ArgumentException)
        {
            SetAside(key, error);
            return defaultData;
        }
    }

    internal static string Encrypt(string text) => Convert.ToBase64String(RijndaelManager.Instance.EncryptStringToBytes(text));

    internal static string Decrypt(string text) =>
        RijndaelManager.Instance.DecryptStringFromBytes(Convert.FromBase64String(text));

    /// <summary>Keeps an unreadable text under a second key, so that nothing overwrites it.</summary>
    internal static void SetAside(string key, Exception error)
    {
        var aside = key + ".damaged";
        for (var number = 2; Preferences.HasKey(aside); number++)
            aside = $"{key}.damaged{number}";
        Preferences.SetString(aside, Preferences.GetString(key));
        Preferences.DeleteKey(key);
        Log.Error($"{key} cannot be read and is kept as {aside}: {error.Message}");
    }
}
