using System.Buffers;
using System.Text;
using Sdk.Core;

namespace Sdk.Storage;

/// <summary>The save as it was last written. It never changes, so any thread can make the server's profile from it.</summary>
/// <param name="omitted">The fields without a value: a save leaves them out, a profile names them.</param>
internal sealed class SaveSnapshot(ulong version, byte[] enciphered, (int At, string Name)[] omitted)
{
    private readonly RijndaelManager cipher = RijndaelManager.Instance;

    public ulong Version => version;

    public byte[] Enciphered => enciphered;

    /// <summary>
    /// The same text as <see cref="StorageManager.ToJson"/>, in UTF-8: the save with the omitted fields put back in their places.
    /// </summary>
    public ReadOnlyMemory<byte> ToProfile()
    {
        ReadOnlySpan<byte> save = cipher.DecryptBytesFromBytes(enciphered);
        var profile = new ArrayBufferWriter<byte>(save.Length);
        var copied = 0;
        foreach (var (at, name) in omitted)
        {
            Copy(save[copied..at], profile);
            copied = at;
            var isFirstOfObject = profile.WrittenSpan[^1] == '{';
            profile.Write(Encoding.UTF8.GetBytes($"{(isFirstOfObject ? "" : ",")}\"{name}\":null"));
        }
        Copy(save[copied..], profile);
        return profile.WrittenMemory;
    }

    // A piece that begins with a field: in the save it was the first of its object, but now an omitted one stands before it.
    private static void Copy(ReadOnlySpan<byte> piece, ArrayBufferWriter<byte> profile)
    {
        if (piece is [(byte)'"', ..])
            profile.Write(","u8);
        profile.Write(piece);
    }
}
