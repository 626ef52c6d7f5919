namespace Engine.Audio;

/// <summary>One effect that plays, or will as soon as it is decoded.</summary>
internal sealed class Voice(int id, Task<SoundClip?> clip, float volume, bool loop, float pitch)
{
    private Fader fader = new(volume);
    private double place;
    private bool paused;
    private bool ending;

    public int Id => id;

    public Task<SoundClip?> Clip => clip;

    public bool IsLooping => loop;

    public bool IsFresh => place == 0;

    public bool IsEnding => ending;

    public void SetPitch(float speed) => pitch = speed;

    /// <summary>One that waits comes back at this volume.</summary>
    public void SetVolume(float level, float seconds)
    {
        volume = level;
        if (!paused && !ending)
            fader.FadeTo(level, seconds);
    }

    public void Stop(float seconds)
    {
        (paused, ending) = (false, true);
        fader.FadeTo(0, seconds);
    }

    /// <summary>Waits where it is, or goes on; one that is ending does neither.</summary>
    public void Pause(bool pause, float seconds)
    {
        if (pause == paused || ending)
            return;
        paused = pause;
        fader.FadeTo(pause ? 0 : volume, seconds);
    }

    /// <summary>Adds its samples; false when it is over.</summary>
    public bool AddTo(Span<float> stereo, ReadOnlySpan<float> volumes)
    {
        if (fader.IsSilent && (paused || ending))
            return paused;
        if (!clip.IsCompleted)
            return true;
        if (clip.Result is not { Length: > 0 } sound)
            return false;
        var (samples, channels, length) = (sound.Samples, sound.Channels, sound.Length);
        var step = pitch * sound.Rate / (double)Mixer.Rate;
        for (var i = 0; i < volumes.Length; i++)
        {
            if (place >= length)
            {
                if (!loop)
                    return false;
                place %= length;
            }
            var first = (int)place;
            var part = (float)(place - first);
            var second =
                first + 1 < length ? first + 1
                : loop ? 0
                : first;
            var level = fader.Next() * volumes[i] / short.MaxValue;
            var left = Between(samples[first * channels], samples[second * channels], part);
            stereo[2 * i] += left * level;
            stereo[2 * i + 1] +=
                (channels == 1 ? left : Between(samples[first * channels + 1], samples[second * channels + 1], part)) * level;
            place += step;
        }
        return true;
    }

    private static float Between(float from, float to, float part) => from + (to - from) * part;
}
