using System.Security.Cryptography;
using System.Text;

namespace Sdk.Core;

/// <summary>SHA-1 digests as the server expects them. They do not protect against forgery.</summary>
public static class Sha1
{
    /// <summary>The digest in base64, 28 characters.</summary>
    public static string Hash(string strToEncrypt) => Convert.ToBase64String(Digest(strToEncrypt));

    /// <summary>The digest in small hexadecimal digits, 40 characters.</summary>
    public static string HashEx(string strToEncrypt) => Convert.ToHexStringLower(Digest(strToEncrypt));

    private static byte[] Digest(string text) => SHA1.HashData(Encoding.UTF8.GetBytes(text));
}
