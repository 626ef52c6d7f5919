using System.Collections.Specialized;
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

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

    /// <summary>1,234,567.</summary>
    public static string FormatNumber(long num) => num.ToString("N0", CultureInfo.CurrentCulture);

    /// <summary>1,234,567.</summary>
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

    /// <summary>The MD5 digest in upper-case hexadecimal: a name for content, no protection.</summary>
    public static string GetMD5Hash(string input) => Convert.ToHexString(MD5.HashData(Encoding.ASCII.GetBytes(input)));

    /// <summary>JSON, indented for reading.</summary>
    public static string ConvertJsonString(string str)
    {
        if (string.IsNullOrWhiteSpace(str))
            return str;
        using var json = JsonDocument.Parse(str);
        return json.RootElement.ValueKind == JsonValueKind.Null ? str : JsonSerializer.Serialize(json.RootElement, Indented);
    }

    /// <summary>Names and values behind the "?" of an address, as they stand.</summary>
    public static NameValueCollection ParseQueryString(string s)
    {
        var query = new NameValueCollection();
        foreach (var piece in s[(s.IndexOf('?', StringComparison.Ordinal) + 1)..].Split('&'))
            if (piece.Split('=') is [var name, var value])
                query.Add(name, value);
            else
                query.Add(piece.Split('=')[0], "");
        return query;
    }
}
