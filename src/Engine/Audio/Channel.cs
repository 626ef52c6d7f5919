namespace Engine.Audio;

/// <summary>One thing that plays. It gets louder, waits and ends without a crackle.</summary>
internal abstract class Channel(int id)
{
    private bool paused;
    private bool ending;
    private float volume;

    /// <summary>Where its volume is now, and where it is going.</summary>
    protected Fader Fader;

    public int Id => id;

    public bool IsEnding => ending;

    /// <summary>Silent, because it waits or has ended.</summary>
    protected bool IsStill => Fader.IsSilent && (paused || ending);

    public bool IsPaused => paused;

    /// <summary>Seconds from its beginning to what is heard now.</summary>
    public abstract float Seconds { get; }

    /// <summary>Music keeps its pitch.</summary>
    public virtual void SetPitch(float speed) { }

    /// <summary>Fades from the present volume or another one. What is paused comes back at the new one.</summary>
    public void SetVolume(float level, float seconds, float? from = null)
    {
        volume = level;
        if (paused || ending)
            return;
        Fader = new(from ?? Fader.Level);
        Fader.FadeTo(level, seconds);
    }

    public void Stop(float seconds)
    {
        paused = false;
        ending = true;
        // Anew, because a fader keeps its pace on the way to the same volume.
        Fader = new(Fader.Level);
        Fader.FadeTo(0, seconds);
    }

    /// <summary>Waits where it is, or goes on; one that is ending does neither.</summary>
    public void Pause(bool pause, float seconds)
    {
        if (pause == paused || ending)
            return;
        paused = pause;
        Fader.FadeTo(pause ? 0 : volume, seconds);
    }

    /// <summary>Adds its samples; false when it is over.</summary>
    public abstract bool AddTo(Span<float> stereo, ReadOnlySpan<float> volumes);
}
