using System.Buffers;
using System.Text.Json;
using Sdk.Core;

namespace Sdk.Storage;

/// <summary>The save as it was last written. It never changes, so any thread can make the server's profile from it.</summary>
/// <param name="omitted">The fields without a value: a save leaves them out, a profile names them.</param>
internal sealed class SaveSnapshot(ulong version, byte[] enciphered, (int At, string Name)[] omitted)
{
    private readonly RijndaelManager cipher = RijndaelManager.Instance;

    public ulong Version => version;

    public byte[] Enciphered => enciphered;

    /// <summary>The same text as <see cref="StorageManager.ToJson"/>, in UTF-8.</summary>
    public ReadOnlyMemory<byte> ToProfile()
    {
        ReadOnlySpan<byte> save = cipher.DecryptBytesFromBytes(enciphered);
        var profile = new ArrayBufferWriter<byte>(
            save.Length + omitted.Sum(static field => field.Name.Length + ",\"\":null".Length)
        );
        var copied = 0;
        for (var i = 0; i < omitted.Length; i++)
        {
            var (at, name) = omitted[i];
            profile.Write(save[copied..at]);
            copied = at;
            if (profile.WrittenSpan[^1] != '{')
                profile.Write(","u8);
            profile.Write("\""u8);
            profile.Write(JsonEncodedText.Encode(name).EncodedUtf8Bytes);
            profile.Write("\":null"u8);
            // The field that follows in the save was the first of its object, so it has no comma in front.
            var isLastHere = i + 1 == omitted.Length || omitted[i + 1].At > at;
            if (isLastHere && save[at] == '"')
                profile.Write(","u8);
        }
        profile.Write(save[copied..]);
        return profile.WrittenMemory;
    }
}
