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

    /// <summary>The plain bytes, or null when the message or the key is unusable.</summary>
    public static byte[]? AESDecryptBytes(byte[] encryptedArray) =>
        Try(aes =>
            encryptedArray.Length < 2 * Block
                ? throw new CryptographicException("The message is too short.")
                : aes.DecryptCfb(encryptedArray.AsSpan(Block), encryptedArray.AsSpan(0, Block), PaddingMode.PKCS7, Block * 8)
        );

    private static byte[]? Try(Func<Aes, byte[]> work)
    {
        try
        {
            using var aes = Aes.Create();
            aes.Key = Encoding.UTF8.GetBytes(ConfigurationController.Instance._AesKey);
            return work(aes);
        }
        catch (CryptographicException error)
        {
            Log.Error($"A message could not be encrypted or decrypted: {error.Message}");
            return null;
        }
    }

    /// <summary>The plain text, or null when the message or the key is unusable.</summary>
    public static string? AESDecrypt(byte[] encryptedArray) =>
        AESDecryptBytes(encryptedArray) is { } bytes ? Encoding.UTF8.GetString(bytes) : null;
}
