namespace Protocol;

/// <summary>
/// The cipher of request and reply bodies. It only keeps them from being read by chance; real secrecy needs HTTPS.
/// </summary>
public static partial class RC4
{
    public static byte[] Encrypt(byte[] key, byte[] data)
    {
        ArgumentNullException.ThrowIfNull(data);
        ArgumentOutOfRangeException.ThrowIfZero(key.Length);

        Span<byte> state = stackalloc byte[256];
        for (var n = 0; n < 256; n++)
            state[n] = (byte)n;
        for (int i = 0, j = 0; i < 256; i++)
        {
            j = (j + state[i] + key[i % key.Length]) & 255;
            (state[i], state[j]) = (state[j], state[i]);
        }

        var result = new byte[data.Length];
        for (int n = 0, i = 0, j = 0; n < data.Length; n++)
        {
            i = (i + 1) & 255;
            j = (j + state[i]) & 255;
            (state[i], state[j]) = (state[j], state[i]);
            result[n] = (byte)(data[n] ^ state[(state[i] + state[j]) & 255]);
        }
        return result;
    }

    public static byte[] Decrypt(byte[] key, byte[] data) => Encrypt(key, data);
}
