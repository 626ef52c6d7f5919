using Engine.Audio;
using Sdk.Core;

namespace Game.Common;

/// <summary>The game's sounds by name, and the player's switches for music and effects.</summary>
public sealed class AudioManager : Singletion<AudioManager>
{
    private bool musicClosed, soundClosed, musicPaused, musicMuted, soundMuted;

    /// <summary>The player switched music off. It waits where it is; switched on, it goes on from there, whoever else had paused it.</summary>
    public bool MusicClose
    {
        get => musicClosed;
        set
        {
            musicClosed = value;
            if (!value) musicPaused = false;
            Apply();
        }
    }

    /// <summary>The player switched effects off.</summary>
    public bool SoundClose
    {
        get => soundClosed;
        set
        {
            soundClosed = value;
            if (value) Sound.StopEffects();
        }
    }

    public void PlayMusic(string musicName, bool loop = true)
    {
        musicPaused = false;
        Apply();
        Sound.PlayMusic(musicName, 1, loop);
    }

    /// <summary>Plays an effect; the id ends a looping one. -1 when nothing plays; "" is silent.</summary>
    public int PlaySound(string soundName, bool loop = false) =>
        soundClosed || soundMuted || soundName.Length == 0 || Sound.Play(soundName, 1, loop) is not (> 0 and var id) ? -1 : id;

    public void StopSoundById(int soundId)
    {
        if (soundId >= 0) Sound.Stop(soundId);
    }

    /// <summary>Silences music for a moment, without touching the player's switch.</summary>
    public void SetMusicEnable(bool isEnable)
    {
        musicMuted = !isEnable;
        Apply();
    }

    /// <summary>Silences effects for a moment.</summary>
    public void SetSoundEnable(bool isEnable)
    {
        soundMuted = !isEnable;
        Apply();
    }

    public void StopAllMusic() => Sound.StopMusic(1);

    public void StopAllSound() => Sound.StopEffects();

    public void PauseAllMusic()
    {
        musicPaused = true;
        Apply();
    }

    public void ResumeAllMusic()
    {
        musicPaused = false;
        Apply();
    }

    /// <summary>Lets the effects that play now wait; new ones play.</summary>
    public void PauseAllSounds() => Sound.PauseEffects(true);

    public void ResumeAllSounds() => Sound.PauseEffects(false);

    public void PauseAll()
    {
        PauseAllMusic();
        PauseAllSounds();
    }

    /// <summary>Goes on with all that was paused; music stays off when the player wants none.</summary>
    public void ResumeAll()
    {
        ResumeAllMusic();
        ResumeAllSounds();
    }

    private void Apply()
    {
        Sound.MusicVolume = musicClosed || musicPaused || musicMuted ? 0 : 1;
        Sound.EffectVolume = soundMuted ? 0 : 1;
    }
}
