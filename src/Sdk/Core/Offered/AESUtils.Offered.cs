using System.Text;

namespace Sdk.Core;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public static partial class AESUtils
{
    /// <summary>The plain text, or null when the message or the key is unusable.</summary>
    public static string? AESDecrypt(byte[] encryptedArray) =>
        AESDecryptBytes(encryptedArray) is { } bytes ? Encoding.UTF8.GetString(bytes) : null;
}
