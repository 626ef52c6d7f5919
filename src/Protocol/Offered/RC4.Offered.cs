using System.Text;

namespace Protocol;

// Nothing in game and server calls these: they are for partners.
public static partial class RC4
{
    /// <summary>Key and text count as UTF-16; the result is base64.</summary>
    public static string Encrypt(string key, string data) =>
        Convert.ToBase64String(Encrypt(Encoding.Unicode.GetBytes(key), Encoding.Unicode.GetBytes(data)));

    public static string Decrypt(string key, string data) =>
        Encoding.Unicode.GetString(Decrypt(Encoding.Unicode.GetBytes(key), Convert.FromBase64String(data)));
}
