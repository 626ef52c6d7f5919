using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using Engine;
using Engine.Animation;
using Engine.Data;

namespace Sdk.Core;

public static partial class Utils
{
    private static readonly JsonSerializerOptions Indented = new()
    {
        WriteIndented = true,
        IndentSize = 4,
        NewLine = "\n",
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    /// <summary>An id, picked in proportion to its weight; the last one when all weights are 0.</summary>
    public static int RandomByWeight(Dictionary<int, int> idWeights)
    {
        var place = PickByWeight(idWeights.Values);
        return place < 0 ? idWeights.Keys.LastOrDefault() : idWeights.Keys.ElementAt(place);
    }

    /// <summary>The whole numbers from the first to the last, shuffled.</summary>
    public static List<int> GetRandomList(int beginInt, int endInt)
    {
        var numbers = new List<int>();
        for (var number = beginInt; number <= endInt; number++)
            numbers.Add(number);
        for (var place = 0; place < numbers.Count; place++)
        {
            // Never the last place: what stands there moves when its own turn comes.
            var other = Host.Random.Next(beginInt, endInt) - beginInt;
            (numbers[place], numbers[other]) = (numbers[other], numbers[place]);
        }
        return numbers;
    }

    /// <summary>The player id behind a text of <see cref="PlayerIdToString"/>; throws when it is none.</summary>
    public static ulong StringToPlayerId(string str) =>
        unchecked(ulong.Parse(str, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture) - PlayerIdOffset);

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

    /// <summary>The text of a file or of a web address. It blocks its thread until the text is there, or throws.</summary>
    public static string WWWLoadText(string fileName)
    {
        if (!Uri.TryCreate(fileName, UriKind.Absolute, out var address))
            return File.ReadAllText(fileName);
        if (address.IsFile)
            return File.ReadAllText(address.LocalPath);
        using var web = new HttpClient { Timeout = TimeSpan.FromSeconds(ConfigurationController.Instance.APIServerTimeout) };
        return web.GetStringAsync(address).GetAwaiter().GetResult();
    }

    /// <summary>As 1,234,567.</summary>
    public static string FormatNumber(long num) => num.ToString("N0", CultureInfo.CurrentCulture);

    /// <summary>As 1,234,567.</summary>
    public static string FormatNumber(float num) => num.ToString("N0", CultureInfo.CurrentCulture);

    /// <summary>In the money of the current culture, or in dollars where that names none: $1,234.50.</summary>
    public static string FormatMoney(float num)
    {
        var format = CultureInfo.CurrentCulture.NumberFormat;
        if (format.CurrencySymbol == CultureInfo.InvariantCulture.NumberFormat.CurrencySymbol)
            format = new NumberFormatInfo { CurrencySymbol = "$", CurrencyNegativePattern = 1 };
        return num.ToString("C2", format);
    }

    /// <summary>A number of bytes in kilobytes or megabytes: 1.5K, 1.0M.</summary>
    public static string FormatSize(float fBytes) =>
        fBytes switch
        {
            <= 0 => "0K",
            < 102.4f => "0.1K",
            < 1_048_576 => (fBytes / 1024).ToString("F1", CultureInfo.CurrentCulture) + "K",
            _ => (fBytes / 1_048_576).ToString("F1", CultureInfo.CurrentCulture) + "M",
        };

    /// <summary>The number of a level on its map.</summary>
    public static string GetLevelDisplay(int levelId) => (levelId % 100).ToString(CultureInfo.InvariantCulture);

    /// <summary>The text without control characters, emoji and other signs that fonts lack.</summary>
    public static string Validate(string text) =>
        string.Concat(
            text.Where(static sign =>
                char.GetUnicodeCategory(sign)
                    is not (
                        UnicodeCategory.Control
                        or UnicodeCategory.Format
                        or UnicodeCategory.Surrogate
                        or UnicodeCategory.PrivateUse
                        or UnicodeCategory.OtherNotAssigned
                    )
            )
        );

    /// <summary>The MD5 digest in upper-case hexadecimal. It does not protect against forgery.</summary>
    public static string GetMD5Hash(string input) => Convert.ToHexString(MD5.HashData(Encoding.ASCII.GetBytes(input)));

    /// <summary>The JSON text with indentation.</summary>
    public static string ConvertJsonString(string str)
    {
        if (string.IsNullOrWhiteSpace(str))
            return str;
        using var json = JsonDocument.Parse(str);
        return json.RootElement.ValueKind == JsonValueKind.Null ? str : JsonSerializer.Serialize(json.RootElement, Indented);
    }

    /// <summary><see cref="GetTimeStampSeconds"/>, but rounded.</summary>
    public static long TotalSeconds() => (long)Math.Round((Now - DateTime.UnixEpoch).TotalSeconds);

    /// <summary><see cref="GetTimeStamp()"/>, but rounded.</summary>
    public static long TotalMilliseconds() => (long)Math.Round((Now - DateTime.UnixEpoch).TotalMilliseconds);

    public static DateTime ParseTime(long seconds) => DateTime.UnixEpoch.AddSeconds(seconds);

    public static DateTime ParseTimeMilliSecond(long milliseconds) => DateTime.UnixEpoch.AddMilliseconds(milliseconds);

    /// <summary>The time after so many seconds from now.</summary>
    public static DateTime ParseTimeFromNow(long countdown) => Now.AddSeconds(countdown);

    /// <summary>Seconds since a time in UTC.</summary>
    public static double PastTime(DateTime pastTime) => (Now - pastTime).TotalSeconds;

    /// <summary>Now, as date and time in the player's time zone.</summary>
    public static string GetDateString() => LocalNow.ToString("G", CultureInfo.CurrentCulture);

    /// <summary>Calls back in the next frame with the advertising id, whether there is one, and an error text.</summary>
    public static void GetADIDByPlatformAsync(Action<string, bool, string> callback)
    {
        var id = DeviceHelper.Facts.AdvertisingIdentifier;
        MainThread.Post(() => callback(id, id.Length > 0, ""));
    }
}
