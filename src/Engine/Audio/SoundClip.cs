/*
 * Decodes a whole OGG or WAV effect into interleaved 16-bit samples in memory. Read picks the
 * decoder by file extension and turns an exception from either into a log line and null, so the
 * decoders simply throw. Both keep the file's own channel count and rate, which Voice adapts to
 * the mixer as it plays.
 */
using NVorbis;
using SDL;
using static SDL.SDL3;

namespace Engine.Audio;

/// <summary>A whole effect, decoded. Sixteen bits a sample keep a hundred effects small.</summary>
internal sealed record SoundClip(short[] Samples, int Channels, int Rate)
{
    /// <summary>
    /// Counts frames, one sample per channel: six stereo samples make a length of 3.
    /// </summary>
    public int Length => Samples.Length / Channels;

    /// <summary>Reads OGG or WAV; null and one log line when the file is damaged.</summary>
    public static SoundClip? Read(string file)
    {
        try
        {
            return file.EndsWith(".wav", StringComparison.OrdinalIgnoreCase) ? ReadWav(file) : ReadOgg(file);
        }
        catch (Exception error)
        {
            Log.Warning($"The sound '{file}' cannot be read: {error.Message}");
            return null;
        }
    }

    private static SoundClip ReadOgg(string file)
    {
        using var reader = new VorbisReader(file);
        var samples = new short[reader.TotalSamples * reader.Channels];
        var block = new float[4096 * reader.Channels];
        var length = 0;
        while (length < samples.Length)
        {
            var count = Math.Min(reader.ReadSamples(block, 0, block.Length), samples.Length - length);
            // A stream that ends before its stated total leaves the rest of the array at zero,
            // which is silence.
            if (count <= 0)
                break;
            for (var i = 0; i < count; i++)
                samples[length + i] = (short)(block[i] * short.MaxValue);
            length += count;
        }
        return new SoundClip(samples, reader.Channels, reader.SampleRate);
    }

    private static unsafe SoundClip ReadWav(string file)
    {
        SDL_AudioSpec spec;
        byte* bytes;
        byte* converted;
        uint length;
        int convertedLength;
        if (!SDL_LoadWAV(file, &spec, &bytes, &length))
            throw new InvalidDataException(SDL_GetError());
        var wanted = spec with { format = SDL_AUDIO_S16 };
        var isConverted = SDL_ConvertAudioSamples(&spec, bytes, (int)length, &wanted, &converted, &convertedLength);
        // Freed before the result is checked, so that a failed conversion does not leak the loaded
        // bytes.
        SDL_free(bytes);
        if (!isConverted)
            throw new InvalidDataException(SDL_GetError());
        // The converted length is in bytes, two to a sample. The copy has to come before SDL's
        // buffer is freed.
        var samples = new ReadOnlySpan<short>(converted, convertedLength / sizeof(short)).ToArray();
        SDL_free(converted);
        return new SoundClip(samples, spec.channels, spec.freq);
    }
}
