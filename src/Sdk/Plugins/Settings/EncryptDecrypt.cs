using System.Security.Cryptography;
using System.Text;
using Sdk.Core;

namespace Sdk.Plugins;

/// <summary>
/// Reads plug-in settings that were encrypted so as not to be readable at once. The key comes with the game, so this is no real
/// protection.
/// </summary>
public static partial class EncryptDecrypt
{
    /// <exception cref="CryptographicException">The data were encrypted with another key.</exception>
    public static byte[]? DecryptBytes(byte[]? input)
    {
        using var cipher = Cipher();
        return input is null ? null : cipher.DecryptEcb(input, PaddingMode.PKCS7);
    }

    /// <summary>Null for an empty text.</summary>
    /// <exception cref="FormatException">The text is not base64.</exception>
    /// <exception cref="CryptographicException">The text was encrypted with another key.</exception>
    public static string? Decrypt(string? input) =>
        string.IsNullOrEmpty(input) ? null : Encoding.UTF8.GetString(DecryptBytes(Convert.FromBase64String(input))!);

    private static Aes Cipher()
    {
        var cipher = Aes.Create();
        cipher.Key = Encoding.UTF8.GetBytes(ConfigurationController.Instance.PluginConfigKey);
        return cipher;
    }
}
