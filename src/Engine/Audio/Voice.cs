/*
 * Mixes one effect into a stereo buffer, resampling it from the clip's rate to the mixer's. Each
 * AddTo call goes on from a fractional frame position in the clip and adds to what the buffer
 * already holds. It returns true while decoding is pending, and false once nothing is left to
 * play.
 */
namespace Engine.Audio;

/// <summary>One effect that plays, or will as soon as it is decoded.</summary>
internal sealed class Voice : Channel
{
    private readonly Task<SoundClip?> clip;
    private readonly bool loop;
    private float pitch;
    private double place;

    public Voice(int id, Task<SoundClip?> clip, float volume, bool loop, float pitch)
        : base(id)
    {
        this.clip = clip;
        this.loop = loop;
        this.pitch = pitch;
        // The fader begins at the volume. Setting it as well keeps it for the end of a pause.
        Fader = new(volume);
        SetVolume(volume, 0);
    }

    public Task<SoundClip?> Clip => clip;

    public bool IsLooping => loop;

    public bool IsFresh => place == 0;

    /// <summary>
    /// The position leaves zero only after AddTo has seen a decoded clip, so Result neither waits
    /// nor is null here.
    /// </summary>
    public override float Seconds => IsFresh ? 0 : (float)place / clip.Result!.Rate;

    public override void SetPitch(float speed) => pitch = speed;

    public override bool AddTo(Span<float> stereo, ReadOnlySpan<float> volumes)
    {
        if (IsStill)
            return IsPaused;
        if (!clip.IsCompleted)
            return true;
        if (clip.Result is not { Length: > 0 } sound)
            return false;
        var samples = sound.Samples;
        var channels = sound.Channels;
        var length = sound.Length;
        // At pitch 1, a clip with half the mixer's rate advances half a frame per output frame.
        var step = pitch * sound.Rate / (double)Mixer.Rate;
        for (var i = 0; i < volumes.Length; i++)
        {
            if (place >= length)
            {
                if (!loop)
                    return false;
                // The remainder keeps the fraction, so the loop has no jump: 100.5 in a clip of
                // 100 frames becomes 0.5.
                place %= length;
            }
            var first = (int)place;
            var part = (float)(place - first);
            // The last frame blends into the first in a loop and otherwise into itself, so no
            // index passes the end.
            var second =
                first + 1 < length ? first + 1
                : loop ? 0
                : first;
            var level = Fader.Next() * volumes[i] / short.MaxValue;
            var left = float.Lerp(samples[first * channels], samples[second * channels], part);
            var right = channels == 1 ? left : float.Lerp(samples[first * channels + 1], samples[second * channels + 1], part);
            stereo[2 * i] += left * level;
            stereo[2 * i + 1] += right * level;
            place += step;
        }
        return true;
    }
}
