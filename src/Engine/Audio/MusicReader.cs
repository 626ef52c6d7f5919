using NVorbis;
using NVorbis.Ogg;

namespace Engine.Audio;

/// <summary>Decodes a piece of music; one that loops has no end.</summary>
internal sealed class MusicReader(string file, bool loop)
{
    private StreamDecoder? decoder;

    /// <summary>Decodes what comes next; false at the end.</summary>
    public bool TryRead(MusicBlock block)
    {
        decoder ??= Open();
        if (TryFill(block, decoder))
            return true;
        if (!loop)
            return false;
        decoder.SeekTo(0);
        return TryFill(block, decoder);
    }

    private static bool TryFill(MusicBlock block, StreamDecoder decoder)
    {
        var channels = decoder.Channels;
        var count = block.Samples.Length / channels;
        block.Channels = channels;
        block.Length = decoder.Read(block.Samples, 0, count * channels) / channels;
        return block.Length > 0;
    }

    private StreamDecoder Open()
    {
        // The file stays in memory: a slow disk must not stop the music.
        var pages = new ContainerReader(new MemoryStream(File.ReadAllBytes(file)), closeOnDispose: true);
        if (!pages.TryInit())
            throw new InvalidDataException("it is no Ogg file");
        var opened = new StreamDecoder(pages.GetStreams()[0]);
        if (opened.SampleRate != Mixer.Rate)
            Log.Warning($"The music '{file}' has {opened.SampleRate} samples a second, not {Mixer.Rate}");
        // In some files the decoder finds the exact beginning only by a jump, and it can jump once it knows the length.
        _ = opened.TotalSamples;
        opened.SeekTo(0);
        return opened;
    }
}
