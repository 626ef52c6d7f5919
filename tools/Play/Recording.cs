using System.Buffers.Binary;
using System.Runtime.InteropServices;
using Engine.Audio;

namespace Play;

/// <summary>What the player hears, in a WAV file: one second of it is one second of the game, however fast that runs.</summary>
internal sealed class Recording(string path) : IDisposable
{
    private const int Rate = 44100;
    private const int HeaderSize = 44;

    private readonly FileStream file = File.Create(path);
    private double owed;
    private long written;

    /// <summary>Adds the frame that has just been played.</summary>
    public void Take(float seconds)
    {
        // Files are decoded on other threads, which know nothing of the game's pace.
        SpinWait.SpinUntil(static () => !Sound.IsDecoding, TimeSpan.FromSeconds(5));
        owed += seconds * Rate;
        var stereo = new float[2 * (int)owed];
        owed -= stereo.Length / 2;
        Sound.Read(stereo);
        var samples = Array.ConvertAll(stereo, static sample => (short)(Math.Clamp(sample, -1, 1) * short.MaxValue));
        if (written == 0)
            file.Write(new byte[HeaderSize]);
        file.Write(MemoryMarshal.AsBytes(samples.AsSpan()));
        written += samples.Length * sizeof(short);
    }

    public void Dispose()
    {
        var header = new byte[HeaderSize];
        "RIFF    WAVEfmt "u8.CopyTo(header);
        "data"u8.CopyTo(header.AsSpan(36));
        (int Place, long Value)[] numbers =
        [
            (4, HeaderSize - 8 + written),
            (16, 16), // The length of this description.
            (20, 0x2_0001), // Uncompressed, two channels.
            (24, Rate),
            (28, 4 * Rate), // Bytes a second.
            (32, 0x10_0004), // Four bytes for left and right, 16 bits each.
            (40, written),
        ];
        foreach (var (place, value) in numbers)
            BinaryPrimitives.WriteUInt32LittleEndian(header.AsSpan(place), (uint)value);
        file.Position = 0;
        file.Write(header);
        file.Dispose();
    }
}
