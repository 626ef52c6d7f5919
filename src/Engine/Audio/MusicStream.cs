using System.Collections.Concurrent;

namespace Engine.Audio;

/// <summary>
/// A piece of music while it plays. It is decoded ahead on a thread of the pool, because whoever mixes must never wait: a decoder
/// that is slow, or stuck, silences only its own piece.
/// </summary>
internal sealed class MusicStream : Channel, IThreadPoolWorkItem
{
    // So many blocks are a second and a half.
    private const int Ahead = 32;

    private readonly Func<MusicBlock, bool> read;
    private readonly ConcurrentQueue<MusicBlock> ready = [];
    private readonly ConcurrentQueue<MusicBlock> used = [];
    private volatile bool isOver;
    private bool isDecoding;

    // What is heard now.
    private MusicBlock block;
    private int placeInBlock;

    /// <param name="read">Decodes the next block; false at the end.</param>
    /// <param name="begin">Where in the piece it begins, in samples.</param>
    public MusicStream(
        int id,
        string name,
        Func<MusicBlock, bool> read,
        bool loop,
        float volume,
        float fadeIn,
        float fadeOut,
        long begin
    )
        : base(id)
    {
        Name = name;
        FadeOut = fadeOut;
        Loops = loop;
        this.read = read;
        block = new MusicBlock { Place = begin };
        SetVolume(volume, fadeIn);
        DecodeAhead();
    }

    public string Name { get; }

    public bool Loops { get; }

    public bool IsDecoding => Volatile.Read(ref isDecoding);

    /// <summary>The sample that is heard next.</summary>
    public long Place => block.Place + placeInBlock;

    public override float Seconds => (float)Place / Mixer.Rate;

    /// <summary>Seconds in which the music fades out, unless the caller gives another time.</summary>
    public float FadeOut { get; }

    public override bool AddTo(Span<float> stereo, ReadOnlySpan<float> volumes)
    {
        if (IsStill)
            return IsPaused;
        for (var i = 0; i < volumes.Length; i++)
        {
            if (placeInBlock >= block.Length && !TryTakeBlock(out var isLate))
                return isLate && !IsEnding;
            var level = Fader.Next() * volumes[i];
            var place = placeInBlock * block.Channels;
            stereo[2 * i] += block.Samples[place] * level;
            // A piece with one channel is heard on both sides.
            stereo[2 * i + 1] += block.Samples[place + block.Channels - 1] * level;
            placeInBlock++;
        }
        return true;
    }

    private bool TryTakeBlock(out bool isLate)
    {
        // Asked before the block, because the last one may come in between.
        isLate = !isOver;
        if (ready.Count <= Ahead / 2)
            DecodeAhead();
        if (!ready.TryDequeue(out var next))
            return false;
        used.Enqueue(block);
        block = next;
        placeInBlock = 0;
        return true;
    }

    private void DecodeAhead()
    {
        if (!isOver && !Interlocked.Exchange(ref isDecoding, true))
            ThreadPool.UnsafeQueueUserWorkItem(this, preferLocal: false);
    }

    void IThreadPoolWorkItem.Execute()
    {
        try
        {
            while (!isOver && ready.Count < Ahead)
            {
                if (!used.TryDequeue(out var next))
                    next = new MusicBlock();
                if (read(next))
                    ready.Enqueue(next);
                else
                    isOver = true;
            }
        }
        catch (Exception error)
        {
            Log.Warning($"The music '{Name}' cannot be read: {error.Message}");
            isOver = true;
        }
        Volatile.Write(ref isDecoding, false);
    }
}
