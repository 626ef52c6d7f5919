using NVorbis;

namespace Engine.Audio;

/// <summary>A piece of music, decoded while it plays.</summary>
internal sealed class MusicStream : Channel, IDisposable
{
    private readonly Task<VorbisReader?> opening;
    private readonly long begin;
    private float[] block = [];
    private int placeInBlock;
    private int count;

    /// <param name="begin">Where in the piece it begins, in samples.</param>
    public MusicStream(int id, string name, string file, bool loop, float volume, float fadeIn, float fadeOut, long begin)
        : base(id)
    {
        Name = name;
        FadeOut = fadeOut;
        Loops = loop;
        this.begin = begin;
        opening = Task.Run(() => Open(file, begin));
        SetVolume(volume, fadeIn);
    }

    public string Name { get; }

    public bool Loops { get; }

    /// <summary>The sample that is heard next.</summary>
    public long Place =>
        opening is { IsCompleted: true, Result: { } reader }
            ? reader.SamplePosition - (count - placeInBlock) / reader.Channels
            : begin;

    /// <summary>Seconds in which the music fades out, unless the caller gives another time.</summary>
    public float FadeOut { get; }

    public override bool AddTo(Span<float> stereo, ReadOnlySpan<float> volumes)
    {
        if (IsStill)
            return IsPaused;
        if (!opening.IsCompleted)
            return true;
        if (opening.Result is not { } reader)
            return false;
        var channels = reader.Channels;
        for (var i = 0; i < volumes.Length; i++)
        {
            if (placeInBlock >= count && !TryReadBlock(reader))
                return false;
            var level = Fader.Next() * volumes[i];
            stereo[2 * i] += block[placeInBlock] * level;
            // A piece with one channel is heard on both sides.
            stereo[2 * i + 1] += block[placeInBlock + channels - 1] * level;
            placeInBlock += channels;
        }
        return true;
    }

    public void Dispose() => opening.ContinueWith(static opened => opened.Result?.Dispose(), TaskScheduler.Default);

    private static VorbisReader? Open(string file, long begin)
    {
        try
        {
            // The file stays in memory: a slow disk must not stop the music.
            var reader = new VorbisReader(new MemoryStream(File.ReadAllBytes(file)), closeOnDispose: true);
            if (reader.SampleRate != Mixer.Rate)
                Log.Warning($"The music '{file}' has {reader.SampleRate} samples a second, not {Mixer.Rate}");
            if (begin < reader.TotalSamples)
                Skip(reader, begin);
            return reader;
        }
        catch (Exception error)
        {
            Log.Warning($"The music '{file}' cannot be read: {error.Message}");
            return null;
        }
    }

    /// <summary>
    /// Reads up to a place and drops what it reads: the decoder cannot jump to every place, and from some it never returns.
    /// </summary>
    private static void Skip(VorbisReader reader, long samples)
    {
        var dropped = new float[65536 * reader.Channels];
        while (reader.SamplePosition < samples)
        {
            var left = (samples - reader.SamplePosition) * reader.Channels;
            if (reader.ReadSamples(dropped, 0, (int)Math.Min(dropped.Length, left)) <= 0)
                return;
        }
    }

    /// <summary>Decodes the next samples, in a loop those of its beginning; false at the end.</summary>
    private bool TryReadBlock(VorbisReader reader)
    {
        if (block.Length == 0)
            block = new float[2048 * reader.Channels];
        placeInBlock = 0;
        count = reader.ReadSamples(block, 0, block.Length);
        if (count <= 0 && Loops)
        {
            reader.SeekTo(0);
            count = reader.ReadSamples(block, 0, block.Length);
        }
        return count > 0;
    }
}
