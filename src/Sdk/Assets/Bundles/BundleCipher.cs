using System.Security.Cryptography;
using System.Text;

namespace Sdk.Assets;

/// <summary>
/// Hides bundles under the password of the settings, if they have one. It comes with the program, so this keeps no secret.
/// </summary>
public static class BundleCipher
{
    private const int Block = 16;

    private static string Password => AssetConfigController.Instance.EnhancedEncryptionSecret;

    /// <summary>
    /// The initialisation vector is written first. It is computed from the content, so the same archive always gives the same
    /// file.
    /// </summary>
    public static void Seal(string file)
    {
        if (Password.Length == 0)
            return;
        using var cipher = Cipher();
        var plain = File.ReadAllBytes(file);
        var vector = HMACSHA256.HashData(cipher.Key, plain)[..Block];
        File.WriteAllBytes(file, [.. vector, .. cipher.EncryptCbc(plain, vector)]);
    }

    /// <exception cref="InvalidDataException">The file is too large, or the password is another.</exception>
    internal static Stream Open(string file, int mostBytes)
    {
        if (Password.Length == 0)
            return File.OpenRead(file);
        var size = new FileInfo(file).Length;
        if (size < 2 * Block || size > mostBytes)
            throw new InvalidDataException("It is too small or too large.");
        using var cipher = Cipher();
        var hidden = File.ReadAllBytes(file);
        try
        {
            return new MemoryStream(cipher.DecryptCbc(hidden.AsSpan(Block), hidden.AsSpan(0, Block)));
        }
        catch (CryptographicException)
        {
            throw new InvalidDataException("It has another password.");
        }
    }

    private static Aes Cipher()
    {
        var cipher = Aes.Create();
        cipher.Key = SHA256.HashData(Encoding.UTF8.GetBytes(Password));
        return cipher;
    }
}
