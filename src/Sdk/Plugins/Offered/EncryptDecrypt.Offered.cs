/*
 * Turns text into UTF-8 bytes, encrypts them and writes the result as Base64. Null or empty text
 * gives null.
 */
using System.Security.Cryptography;
using System.Text;

namespace Sdk.Plugins;

public static partial class EncryptDecrypt
{
    public static string? Encrypt(string? input) =>
        string.IsNullOrEmpty(input) ? null : Convert.ToBase64String(EncryptBytes(Encoding.UTF8.GetBytes(input))!);

    public static byte[]? EncryptBytes(byte[]? input)
    {
        // With this padding, empty input still yields one full block.
        using var cipher = Cipher();
        return input is null ? null : cipher.EncryptEcb(input, PaddingMode.PKCS7);
    }
}
