using System.Globalization;
using System.Security.Cryptography;
using Engine;
using Engine.Animation;
using Engine.Data;

namespace Sdk.Core;

/// <summary>Small operations that all features share.</summary>
public static partial class Utils
{
    /// <summary>Shifts player ids, so that players do not see how many of them there are.</summary>
    private const ulong PlayerIdOffset = 0x3A57_1E0C_92B4;

    /// <summary>The player id as players see it.</summary>
    public static string PlayerIdToString(ulong playerId) =>
        unchecked(playerId + PlayerIdOffset).ToString("x", CultureInfo.InvariantCulture);

    /// <summary>The player id behind a text of <see cref="PlayerIdToString"/>; throws when it is none.</summary>
    public static ulong StringToPlayerId(string str) =>
        unchecked(ulong.Parse(str, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture) - PlayerIdOffset);

    /// <summary>Keeps a text encrypted in the preferences. An empty one is refused, and what was kept before stays.</summary>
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

    /// <summary>Whether a file could not be written because the disk is full.</summary>
    public static bool IsDiskFull(Exception? ex) => DiskErrors.IsFull(ex);

    public static T[] ArrayAdd<T>(T[]? array, T item) => [.. array ?? [], item];

    public static T? ArrayFind<T>(T[]? array, Predicate<T> condition) => array == null ? default : Array.Find(array, condition);

    public static int ArrayFindIndex<T>(T[]? array, Predicate<T> condition) =>
        array == null ? -1 : Array.FindIndex(array, condition);

    public static string ArrayToString<T>(T[]? array) => string.Join(',', array ?? []);

    /// <summary>Turns a building to the nearest quarter turn.</summary>
    public static void AmendBuildingRotation(GameObject building)
    {
        var angle = (building.Rotation % 360 + 360) % 360;
        building.Rotation = angle switch
        {
            <= 45 => 0,
            <= 135 => 90,
            <= 225 => 180,
            <= 315 => 270,
            _ => 0,
        };
    }

    /// <summary>Plays a state from a point between its start (0) and end (1). There is one layer, 0; others play nothing.</summary>
    public static void JumpToAnimation(Animator animator, string stateName, float normalizedTime, int layer = 0)
    {
        if (layer == 0)
            animator.Play(stateName, from: normalizedTime * animator.Length(stateName));
    }

    /// <summary>Hands over the advertising id, whether there is one, and an error text.</summary>
    public static void GetADIDByPlatformAsync(Action<string, bool, string> callback) =>
        callback(DeviceHelper.Facts.AdvertisingIdentifier, DeviceHelper.Facts.AdvertisingIdentifier != "", "");

    /// <summary>The text of a file or at a web address. It holds up its thread until the text is there, or throws.</summary>
    public static string WWWLoadText(string fileName)
    {
        if (!Uri.TryCreate(fileName, UriKind.Absolute, out var address))
            return File.ReadAllText(fileName);
        if (address.IsFile)
            return File.ReadAllText(address.LocalPath);
        using var web = new HttpClient { Timeout = TimeSpan.FromSeconds(ConfigurationController.Instance.APIServerTimeout) };
        return web.GetStringAsync(address).GetAwaiter().GetResult();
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
        DebugUtil.LogError("{0} cannot be read and is kept as {1}: {2}", key, aside, error.Message);
    }
}
