using NVorbis;

namespace Engine.Audio;

/// <summary>A piece of music, decoded while it plays.</summary>
internal sealed class MusicStream : IDisposable
{
    private readonly VorbisReader reader;
    private readonly bool loop;
    private readonly float[] block;
    private Fader fader;
    private int place;
    private int count;

    public MusicStream(string file, bool loop, float fade)
    {
        // The file stays in memory: a slow disk must not stop the music.
        reader = new VorbisReader(new MemoryStream(File.ReadAllBytes(file)), closeOnDispose: true);
        if (reader.SampleRate != Mixer.Rate)
            Log.Warning($"The music '{file}' has {reader.SampleRate} samples a second, not {Mixer.Rate}");
        this.loop = loop;
        block = new float[2048 * reader.Channels];
        FadeTo(1, fade);
    }

    public void FadeTo(float level, float seconds) => fader.FadeTo(level, seconds);

    /// <summary>Adds its samples; false when it is over.</summary>
    public bool AddTo(Span<float> stereo, ReadOnlySpan<float> volumes)
    {
        var channels = reader.Channels;
        for (var i = 0; i < volumes.Length; i++)
        {
            if (place >= count && !Read())
                return false;
            var level = fader.Next() * volumes[i];
            stereo[2 * i] += block[place] * level;
            stereo[2 * i + 1] += block[place + channels - 1] * level;
            place += channels;
        }
        return !fader.IsSilent;
    }

    private bool Read()
    {
        place = 0;
        count = reader.ReadSamples(block, 0, block.Length);
        if (count > 0 || !loop)
            return count > 0;
        reader.SeekTo(0);
        count = reader.ReadSamples(block, 0, block.Length);
        return count > 0;
    }

    public void Dispose() => reader.Dispose();
}
