/*
 * Encrypts and decrypts text or raw bytes with the key and vector held in two settable properties.
 * The text methods convert to and from UTF-8 and leave the cipher to the byte methods, which take
 * a new Aes object for each call. Data reads back correctly only under the key and vector that
 * encrypted it.
 */
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;

namespace Sdk.Core;

/// <summary>The cipher of every text that is kept encrypted: AES-256 in CBC mode, one key and vector for all.</summary>
public sealed class RijndaelManager : Manager<RijndaelManager>
{
    /// <summary>The AES key, 32 bytes.</summary>
    public byte[] RijndaelKey { get; set; } = CipherKeys.Current.PreferencesKey;

    /// <summary>The vector, 16 bytes.</summary>
    public byte[] RijndaelIV { get; set; } = CipherKeys.Current.PreferencesIV;

    public byte[] EncryptStringToBytes(string plainText)
    {
        // A null string gives an empty span, so null and empty text both end in
        // ArgumentNullException.
        ThrowIfEmpty(MemoryMarshal.AsBytes(plainText.AsSpan()), nameof(plainText));
        return EncryptBytesToBytes(Encoding.UTF8.GetBytes(plainText));
    }

    public string DecryptStringFromBytes(byte[] cipherText)
    {
        ThrowIfEmpty(cipherText, nameof(cipherText));
        using var reader = new StreamReader(new MemoryStream(DecryptBytesFromBytes(cipherText)), Encoding.UTF8);
        return reader.ReadToEnd();
    }

    public byte[] EncryptBytesToBytes(ReadOnlySpan<byte> plainBytes)
    {
        ThrowIfEmpty(plainBytes, nameof(plainBytes));
        CipherKeys.Keep();
        using var aes = CreateAes();
        // The default PKCS7 padding adds 1 to 16 bytes, so 16 plain bytes give 32.
        return aes.EncryptCbc(plainBytes, RijndaelIV);
    }

    public byte[] DecryptBytesFromBytes(ReadOnlySpan<byte> cipherBytes)
    {
        ThrowIfEmpty(cipherBytes, nameof(cipherBytes));
        using var aes = CreateAes();
        return aes.DecryptCbc(cipherBytes, RijndaelIV);
    }

    private Aes CreateAes()
    {
        ThrowIfEmpty(RijndaelKey, "Key");
        // The vector is only checked here; callers pass it to the CBC call themselves.
        ThrowIfEmpty(RijndaelIV, "IV");
        var aes = Aes.Create();
        aes.Key = RijndaelKey;
        return aes;
    }

    private static void ThrowIfEmpty(ReadOnlySpan<byte> bytes, string name)
    {
        if (bytes.IsEmpty)
            throw new ArgumentNullException(name);
    }
}
