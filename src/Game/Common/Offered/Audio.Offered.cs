using Engine.Audio;

namespace Game.Common;

public sealed partial record Audio
{
    public AudioType audioType => Sound.IsMusic(Id) ? AudioType.MUSIC : AudioType.SOUND;

    /// <summary>It has neither ended nor been paused.</summary>
    public bool playing => (Sound.IsMusic(Id) || Sound.IsPlaying(Id)) && !paused;

    public bool paused => Sound.IsPaused(Id) || Sound.IsMusic(Id) && AudioManager.Instance.IsMusicHeld;

    public void Pause()
    {
        // Only one piece of music plays at a time.
        if (Sound.IsMusic(Id))
            AudioManager.Instance.PauseAllMusic();
        else
            Sound.PauseOne(Id, true);
    }

    /// <summary>Music goes on only if the player has not switched it off.</summary>
    public void Resume()
    {
        if (Sound.IsMusic(Id))
            AudioManager.Instance.ResumeAllMusic();
        else
            Sound.PauseOne(Id, false);
    }

    public void UnPause() => Resume();

    /// <summary>Fades from the present volume or another one.</summary>
    public void SetVolume(float volume, float fadeSeconds, float? startVolume = null) =>
        Sound.SetVolume(Id, volume, fadeSeconds, startVolume);

    /// <summary>Music keeps its pitch.</summary>
    public void SetPitch(float pitch) => Sound.SetPitch(Id, pitch);
}
