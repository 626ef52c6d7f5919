using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using Google.Protobuf;

namespace Protocol;

/// <summary>A message as the body of a request or reply: encoded, packed when long, enciphered with the API secret.</summary>
public sealed class BodyCodec(string secret)
{
    /// <summary>The secret of game and server while neither is given another.</summary>
    public const string DefaultSecret = "quxzel";

    /// <summary>The environment variable that gives another.</summary>
    public const string SecretVariable = "PELICAN_API_SECRET";

    /// <summary>Longer encodings are packed, where the endpoint allows it.</summary>
    public const int PackAbove = 1024;

    /// <summary>The most bytes of a body, compressed or not.</summary>
    public const int MaxBytes = 4 << 20;

    private readonly byte[] key = Encoding.UTF8.GetBytes(secret);

    /// <param name="packed">Whether the header "x-gzip" has to go with the body.</param>
    public byte[] Encode(IMessage message, bool mayPack, out bool packed)
    {
        var bytes = message.ToByteArray();
        packed = mayPack && bytes.Length > PackAbove;
        return RC4.Encrypt(key, packed ? Gzip(bytes) : bytes);
    }

    /// <summary>Fills an empty message from a body.</summary>
    /// <param name="maxFields">Two bytes on the wire can be an object of a kilobyte, so the length alone limits nothing.</param>
    /// <exception cref="InvalidDataException">The body is too long or does not unpack.</exception>
    /// <exception cref="InvalidProtocolBufferException">It is no such message.</exception>
    public T Decode<T>(T empty, byte[] body, bool packed, int maxBytes = MaxBytes, int? maxFields = null)
        where T : IMessage
    {
        if (body.Length > maxBytes)
            throw TooLong(maxBytes);
        var bytes = RC4.Decrypt(key, body);
        if (packed && bytes.Length > 0)
            bytes = Gunzip(bytes, maxBytes);
        if (maxFields is { } most)
            CheckFields(bytes, most);
        empty.MergeFrom(bytes);
        return empty;
    }

    /// <summary>The checksum with which a sign-in by device proves that it knows the secret.</summary>
    public string LoginChecksum(string deviceId) =>
        Convert.ToHexStringLower(SHA1.HashData([.. Encoding.UTF8.GetBytes(deviceId), .. key]));

    public static byte[] Gzip(byte[] bytes)
    {
        var packed = new MemoryStream();
        using (var zip = new GZipStream(packed, CompressionLevel.Fastest))
            zip.Write(bytes);
        return packed.ToArray();
    }

    public static byte[] Gunzip(byte[] bytes, int maxBytes = MaxBytes)
    {
        using var zip = new GZipStream(new MemoryStream(bytes), CompressionMode.Decompress);
        var plain = new MemoryStream();
        Span<byte> chunk = stackalloc byte[8192];
        while (true)
        {
            var count = zip.Read(chunk);
            if (count == 0)
                break;
            if (plain.Length + count > maxBytes)
                throw TooLong(maxBytes);
            plain.Write(chunk[..count]);
        }
        // GZipStream takes a stream that breaks off for a whole one. A whole one has 18 bytes of frame, the last four
        // its unpacked length.
        if (bytes.Length > 0 && (bytes.Length < 18 || BitConverter.ToUInt32(bytes, bytes.Length - 4) != plain.Length))
            throw new InvalidDataException("The packed body is cut short.");
        return plain.ToArray();
    }

    private static void CheckFields(byte[] bytes, int most)
    {
        using var input = new CodedInputStream(bytes);
        for (var count = 1; input.ReadTag() != 0; count++)
        {
            if (count > most)
                throw new InvalidDataException($"The body has more than {most} fields.");
            input.SkipLastField();
        }
    }

    private static InvalidDataException TooLong(int maxBytes) => new($"The body is longer than {maxBytes} bytes.");
}
