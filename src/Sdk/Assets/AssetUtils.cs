using System.Security.Cryptography;
using Engine;

namespace Sdk.Assets;

/// <summary>Checksums by which files are recognised. They do not protect against forgery.</summary>
public static partial class AssetUtils
{
    /// <summary>The checksum of a file, 32 small hexadecimal digits; null when it cannot be read.</summary>
    public static string? BuildFileMd5(string filename)
    {
        if (!File.Exists(filename))
            return null;
        try
        {
            using var file = File.OpenRead(filename);
            return FormatMD5(MD5.HashData(file));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"'{filename}' cannot be read", error);
            return null;
        }
    }

    public static bool IsMd5(string? text) => text?.Trim() is { Length: 32 } digits && digits.All(char.IsAsciiHexDigitLower);

    public static string FormatMD5(ReadOnlySpan<byte> data) => Convert.ToHexStringLower(data);
}
