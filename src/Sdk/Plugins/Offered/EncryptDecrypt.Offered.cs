using System.Security.Cryptography;
using System.Text;

namespace Sdk.Plugins;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public static partial class EncryptDecrypt
{
    public static string? Encrypt(string? input) =>
        string.IsNullOrEmpty(input) ? null : Convert.ToBase64String(EncryptBytes(Encoding.UTF8.GetBytes(input))!);

    public static byte[]? EncryptBytes(byte[]? input)
    {
        using var cipher = Cipher();
        return input is null ? null : cipher.EncryptEcb(input, PaddingMode.PKCS7);
    }
}
