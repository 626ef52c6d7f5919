namespace Engine.Animation;

/// <summary>The clips of a character on one track, and those that follow.</summary>
internal sealed class CharacterTrack
{
    private readonly Queue<Clip> next = new();

    public Clip? Clip { get; private set; }

    public float Time { get; private set; }

    public bool Loop { get; private set; }

    public Action? OnLoop { get; private set; }

    public void Play(Clip? clip, bool loop, Action? onLoop)
    {
        Clip = clip;
        Time = 0;
        Loop = loop;
        OnLoop = onLoop;
        next.Clear();
    }

    public void Queue(Clip clip) => next.Enqueue(clip);

    /// <summary>Advances; true when the clip came to its end in this step. Then the next one may have begun.</summary>
    public bool Step(float dt, out bool hasNext)
    {
        hasNext = false;
        if (Clip is null)
            return false;
        var before = Time;
        Time += dt;
        var length = Clip.Length;
        var holdsLastPose = before >= length && !Loop && next.Count == 0;
        if (Time < length || holdsLastPose)
            return false;
        if (next.TryDequeue(out var following))
        {
            Clip = following;
            Loop = true;
            Time = Math.Max(0, Time - length);
            OnLoop = null;
            hasNext = true;
        }
        else
        {
            Time = Loop && length > 0 ? Time % length : length;
            if (!Loop)
                OnLoop = null;
        }
        return true;
    }
}
