using System.Security.Cryptography;
using System.Text;
using Sdk.Core;

namespace Sdk.Plugins;

/// <summary>Hides the plug-in settings from a glance. The key comes with the game, so this keeps no secret.</summary>
public static class EncryptDecrypt
{
    public static string? Encrypt(string? input)
    {
        if (string.IsNullOrEmpty(input)) return null;
        using var cipher = Cipher();
        return Convert.ToBase64String(cipher.EncryptEcb(Encoding.UTF8.GetBytes(input), PaddingMode.PKCS7));
    }

    /// <summary>Null for an empty text, and for one that this key did not make.</summary>
    public static string? Decrypt(string? input)
    {
        if (string.IsNullOrEmpty(input)) return null;
        try
        {
            using var cipher = Cipher();
            return Encoding.UTF8.GetString(cipher.DecryptEcb(Convert.FromBase64String(input), PaddingMode.PKCS7));
        }
        catch (Exception error) when (error is FormatException or CryptographicException)
        {
            return null;
        }
    }

    private static Aes Cipher()
    {
        var cipher = Aes.Create();
        cipher.Key = Encoding.UTF8.GetBytes(ConfigurationController.Instance.PluginConfigKey);
        return cipher;
    }
}
