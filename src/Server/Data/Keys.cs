using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;

namespace Server.Data;

internal static class Keys
{
    /// <summary>Makes a token or id that cannot be guessed.</summary>
    public static string New() => RandomNumberGenerator.GetHexString(32, lowercase: true);

    /// <summary>The hash that is stored in place of a text that opens an account.</summary>
    public static byte[] Hash(string text) => SHA256.HashData(Encoding.UTF8.GetBytes(text));

    /// <summary>A number below the limit, always the same for one text.</summary>
    public static int Spread(string text, int limit) => (int)(BinaryPrimitives.ReadUInt64BigEndian(Hash(text)) % (ulong)limit);
}
