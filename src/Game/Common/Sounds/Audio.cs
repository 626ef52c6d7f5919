using Engine.Audio;

namespace Game.Common;

/// <summary>One effect or piece of music while it plays; afterwards its methods do nothing.</summary>
public sealed partial record Audio(int audioID)
{
    // The engine counts from 1.
    private int Id => audioID + 1;

    /// <summary>How many seconds of it have been heard.</summary>
    public float Seconds => Sound.SecondsOf(Id);

    public void Stop()
    {
        if (Sound.IsMusic(Id))
            Sound.StopMusic();
        else
            Sound.Stop(Id);
    }

    /// <summary>Ends an effect within so many seconds.</summary>
    public void FadeOut(float seconds) => Sound.Stop(Id, seconds);
}
