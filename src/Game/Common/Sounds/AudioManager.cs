using Engine.Audio;
using Sdk.Core;

namespace Game.Common;

/// <summary>The game's sounds by name, and the player's switches for music and effects.</summary>
public sealed class AudioManager : Singletion<AudioManager>
{
    private bool musicClosed;
    private bool musicPaused;

    /// <summary>0 to 1, over both of the following.</summary>
    public float globalVolume
    {
        get;
        set
        {
            field = value;
            Apply();
        }
    } = 1;

    public float globalMusicVolume
    {
        get;
        set
        {
            field = value;
            Apply();
        }
    } = 1;

    public float globalSoundsVolume
    {
        get;
        set
        {
            field = value;
            Apply();
        }
    } = 1;

    /// <summary>An effect that still plays does not start again; the same music never does.</summary>
    public bool ignoreDuplicateSounds { get; set; }

    /// <summary>
    /// The player switched music off. It waits where it is; switched on, it goes on from there, whoever else had paused it.
    /// </summary>
    public bool MusicClose
    {
        get => musicClosed;
        set
        {
            musicClosed = value;
            if (!value)
                musicPaused = false;
            Apply();
        }
    }

    /// <summary>The player switched effects off, those of buttons too.</summary>
    public bool SoundClose
    {
        get => Sound.EffectsOff;
        set => Sound.EffectsOff = value;
    }

    public void PlayMusic(string musicName, bool loop = true)
    {
        musicPaused = false;
        Apply();
        Sound.PlayMusic(musicName, 1, loop);
    }

    /// <summary>Plays an effect; the id ends a looping one. -1 when nothing plays; "" is silent.</summary>
    public int PlaySound(string soundName, bool loop = false, float volume = 1, float pitch = 1)
    {
        if (ignoreDuplicateSounds && GetAudio(soundName) is { } playing)
            return playing.audioID;
        return Sound.Play(soundName, volume, loop, pitch) is > 0 and var id ? id : -1;
    }

    /// <summary>An effect that plays or waits; null when it is over.</summary>
    public Audio? GetAudio(int audioID) => Sound.IsPlaying(audioID) ? new Audio(audioID) : null;

    public Audio? GetAudio(string soundName) => GetAudio(Sound.IdOf(soundName));

    public bool AnyMusicPlaying() => Sound.HasMusic && !musicClosed && !musicPaused;

    public void StopSoundById(int soundId)
    {
        if (soundId >= 0)
            Sound.Stop(soundId);
    }

    /// <summary>Silences music for a moment, without touching the player's switch.</summary>
    public void SetMusicEnable(bool isEnable) => globalMusicVolume = isEnable ? 1 : 0;

    /// <summary>Silences effects for a moment.</summary>
    public void SetSoundEnable(bool isEnable) => globalSoundsVolume = isEnable ? 1 : 0;

    public void StopAllMusic(float fadeOutSeconds = 1) => Sound.StopMusic(fadeOutSeconds);

    public void StopAllSound() => Sound.StopEffects();

    public void StopAll(float fadeOutSeconds = 1)
    {
        StopAllMusic(fadeOutSeconds);
        StopAllSound();
    }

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
        Sound.MusicVolume = musicClosed || musicPaused ? 0 : globalVolume * globalMusicVolume;
        Sound.EffectVolume = globalVolume * globalSoundsVolume;
    }
}
