using NVorbis;
using NVorbis.Contracts;
using NVorbis.Ogg;
using IPacketProvider = NVorbis.Contracts.IPacketProvider;

namespace Engine.Audio;

/// <summary>Decodes a piece of music from any place on; one that loops has no end.</summary>
/// <param name="begin">Where in the piece it begins, in samples.</param>
internal sealed class MusicReader(string file, bool loop, long begin)
{
    // Samples before the place that are decoded and dropped. The file tells where it is about three times a second.
    private const int Approach = 2 * Mixer.Rate;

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

    private static bool TryFill(MusicBlock block, StreamDecoder decoder, long most = long.MaxValue)
    {
        var channels = decoder.Channels;
        var count = (int)Math.Min(most, block.Samples.Length / channels);
        block.Channels = channels;
        block.Length = decoder.Read(block.Samples, 0, count * channels) / channels;
        block.Place = decoder.SamplePosition - block.Length;
        return block.Length > 0;
    }

    private StreamDecoder Open()
    {
        // The file stays in memory: a slow disk must not stop the music.
        var pages = new ContainerReader(new MemoryStream(File.ReadAllBytes(file)), closeOnDispose: true);
        if (!pages.TryInit())
            throw new InvalidDataException("it is no Ogg file");
        var packets = pages.GetStreams()[0];
        var opened = new StreamDecoder(packets);
        if (opened.SampleRate != Mixer.Rate)
            Log.Warning($"The music '{file}' has {opened.SampleRate} samples a second, not {Mixer.Rate}");
        GoTo(begin < opened.TotalSamples ? begin : 0, opened, packets);
        return opened;
    }

    /// <summary>
    /// Drops what comes before a place, most of it without decoding. The decoder's own jump is of use for the beginning only: it
    /// misses other places, and from some it never returns.
    /// </summary>
    private static void GoTo(long place, StreamDecoder decoder, IPacketProvider packets)
    {
        if (place < Approach)
            decoder.SeekTo(0);
        else
            while (packets.PeekNextPacket() is { } next && !(next.GranulePosition >= place - Approach && IsExact(next)))
                packets.GetNextPacket().Done();
        var dropped = new MusicBlock();
        while (decoder.SamplePosition < place && TryFill(dropped, decoder, place - decoder.SamplePosition)) { }
    }

    /// <summary>
    /// Where a long packet comes before a short one, the decoder believes to be a hundredth of a second before its true place. The
    /// second bit says that a packet is long, the fourth that the next one is, too.
    /// </summary>
    private static bool IsExact(IPacket packet) => (packet.TryPeekBits(4, out _) & 0b1010) != 0b0010;
}
