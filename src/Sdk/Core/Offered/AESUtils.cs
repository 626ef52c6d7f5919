using System.Security.Cryptography;
using System.Text;
using Engine;

namespace Sdk.Core;

/// <summary>
/// Encrypts single messages with AES in CFB mode. All games of one build have the same key; each message has its own
/// initialisation vector.
/// </summary>
public static class AESUtils
{
    private const int Block = 16;

    public static byte[]? AESEncrypt(string plainText) => AESEncrypt(Encoding.UTF8.GetBytes(plainText));

    /// <summary>The cipher message, or null when the key is unusable.</summary>
    public static byte[]? AESEncrypt(byte[] byteArray) =>
        Try(aes =>
        {
            // The vector is encrypted in front of the text, and its cipher block is the vector for reading the rest.
            var vector = RandomNumberGenerator.GetBytes(Block);
            byte[] text = [.. vector, .. byteArray];
            return aes.EncryptCfb(text, vector, PaddingMode.PKCS7, Block * 8);
        });

    /// <summary>The plain bytes, or null when the cipher refuses the message or the key.</summary>
    /// <exception cref="ArgumentException">The message has no vector, or another key made it.</exception>
    /// <exception cref="IndexOutOfRangeException">The message has nothing but a vector.</exception>
    public static byte[]? AESDecryptBytes(byte[] encryptedArray) =>
        // The last byte tells how many were added to fill the block.
        DecryptPadded(encryptedArray) is { } padded
            ? padded[..^padded[^1]]
            : null;

    /// <summary>The plain text, or null when the cipher refuses the message or the key.</summary>
    /// <inheritdoc cref="AESDecryptBytes"/>
    public static string? AESDecrypt(byte[] encryptedArray) =>
        DecryptPadded(encryptedArray) is { } padded && Encoding.UTF8.GetString(padded) is var text ? text[..^text[^1]] : null;

    private static byte[]? DecryptPadded(byte[] message)
    {
        var vector = message[..Block];
        return Try(aes => aes.DecryptCfb(message.AsSpan(Block), vector, PaddingMode.None, Block * 8));
    }

    private static byte[]? Try(Func<Aes, byte[]> work)
    {
        var key = Encoding.UTF8.GetBytes(ConfigurationController.Instance._AesKey);
        try
        {
            using var aes = Aes.Create();
            aes.Key = key;
            return work(aes);
        }
        catch (Exception error)
        {
            Log.Error($"A message could not be encrypted or decrypted: {error.Message}");
            return null;
        }
    }
}
