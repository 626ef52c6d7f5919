using Engine.Audio;
using Sdk.Core;

namespace Game.Common;

/// <summary>
/// The game's sounds by name, and the player's switches for music and effects. Ids count from 0 here, and from 1 in the engine.
/// </summary>
public sealed partial class AudioManager : Singletion<AudioManager>
{
    // Each sound varies a little in pitch. Sounds with a note stay in tune with the music and with each other: any two are at
    // most a tenth of a tone apart. Paper has no note, so it may vary more.
    private const float NoteVaries = 0.0055f;
    private const float PaperVaries = 0.12f;
    private const float VolumeVaries = 0.1f;

    private static readonly HashSet<string> Paper =
    [
        "Solitaire_cardFlip",
        "Solitaire_cardLand",
        "Solitaire_handCardSendPre",
        "Solitaire_multiCardTurn",
        "Solitaire_onlyCardSend",
        "Solitaire_onlyHandCardSend",
        "Solitaire_onlySceneCardSend",
        "Solitaire_sceneCardSendPre",
    ];

    // Music that keeps time with what is shown.
    private static readonly HashSet<string> InStep =
    [
        "sfx_room_decor_Complete01_show",
        "sfx_room_decor_Complete02_drop_8001",
        "Solitaire_win_Voice02",
    ];

    // Not the game's own chance: what is heard must not change what is dealt.
    private readonly Random chance = new();
    private bool musicClosed;
    private bool musicPaused;
    private Audio? musicOfScene;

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

    /// <summary>A piece of music that still plays does not start again.</summary>
    public bool ignoreDuplicateMusic { get; set; }

    /// <summary>An effect that still plays does not start again.</summary>
    public bool ignoreDuplicateSounds { get; set; }

    /// <summary>
    /// True when the player has switched the music off. It pauses, and continues when switched on, even if something else had
    /// paused it.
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

    /// <summary>All music waits, because it was paused or the player has switched it off.</summary>
    internal bool IsMusicHeld => musicClosed || musicPaused;

    /// <summary>The piece that plays again and again, or did until it was stopped.</summary>
    public string LoopingMusic { get; private set; } = "";

    /// <summary>Fades to a piece of music; one that loops goes on where it was left.</summary>
    public int PlayMusic(string musicName, bool loop) => PlayMusic(musicName, volume: 1, loop, persist: true);

    /// <summary>
    /// Fades to a piece of music and tells its id. One that does not persist ends with the scene. The piece before it fades out
    /// in <paramref name="currentMusicfadeOutSeconds"/>; if that is not above 0, in the seconds that it was given when it began.
    /// Without such a piece nothing changes, and -1 is the answer.
    /// </summary>
    public int PlayMusic(
        string musicName,
        float volume,
        bool loop,
        bool persist,
        float fadeInSeconds = 1,
        float fadeOutSeconds = 1,
        float currentMusicfadeOutSeconds = -1
    )
    {
        if (ignoreDuplicateMusic && GetMusicAudio(musicName) is { } playing)
        {
            ResumeAllMusic();
            if (persist)
                musicOfScene = null;
            return playing.audioID;
        }
        var id =
            musicName.Length == 0
                ? -1
                : Sound.PlayMusic(musicName, fadeInSeconds, loop, volume, fadeOutSeconds, currentMusicfadeOutSeconds) - 1;
        if (id < 0)
            return id;
        ResumeAllMusic();
        if (loop)
            LoopingMusic = musicName;
        musicOfScene = persist ? null : new Audio(id);
        return id;
    }

    /// <summary>A piece of music that plays or waits; null when it is over.</summary>
    public Audio? GetMusicAudio(int audioID) => Sound.IsMusic(audioID + 1) ? new Audio(audioID) : null;

    public Audio? GetMusicAudio(string musicName) => GetMusicAudio(Sound.MusicIdOf(musicName) - 1);

    /// <summary>An effect that plays or waits; null when it is over.</summary>
    public Audio? GetSoundAudio(int audioID) => Sound.IsPlaying(audioID + 1) ? new Audio(audioID) : null;

    public Audio? GetSoundAudio(string soundName) => GetSoundAudio(Sound.IdOf(soundName) - 1);

    public bool AnyMusicPlaying() => Sound.HasMusic && !IsMusicHeld;

    /// <summary>Called when a scene ends: stops the music that belonged to it.</summary>
    public void OnSceneLeft()
    {
        musicOfScene?.Stop();
        musicOfScene = null;
    }

    /// <summary>Plays an effect; the id ends a looping one. -1 when nothing plays; "" is silent.</summary>
    public int PlaySound(string soundName, bool loop = false, float pitch = 1) => PlaySound(soundName, volume: 1, loop, pitch);

    /// <inheritdoc cref="PlaySound(string, bool, float)"/>
    public int PlaySound(string soundName, float volume, bool loop = false, float pitch = 1)
    {
        if (ignoreDuplicateSounds && GetSoundAudio(soundName) is { } playing)
            return playing.audioID;
        if (!loop)
        {
            if (!InStep.Contains(soundName))
                pitch *= Vary(Paper.Contains(soundName) ? PaperVaries : NoteVaries);
            // Never louder than it was made: the great moments stand at the top already.
            volume *= 1 - VolumeVaries * chance.NextSingle();
        }
        return Sound.Play(soundName, volume, loop, pitch) - 1;
    }

    public void StopSoundById(int soundId)
    {
        if (soundId >= 0)
            Sound.Stop(soundId + 1);
    }

    /// <summary>Silences the music for a moment, without changing the player's setting.</summary>
    public void SetMusicEnable(bool isEnable) => globalMusicVolume = isEnable ? 1 : 0;

    /// <summary>Fades the music out; without seconds above 0, in those that it was given when it began.</summary>
    public void StopAllMusic(float fadeOutSeconds = -1) => Sound.StopMusic(fadeOutSeconds);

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

    /// <summary>Continues all paused sounds, but no music if the player has switched it off.</summary>
    public void ResumeAll()
    {
        ResumeAllMusic();
        ResumeAllSounds();
    }

    private float Vary(float share) => 1 + share * (2 * chance.NextSingle() - 1);

    private void Apply()
    {
        Sound.MusicVolume = IsMusicHeld ? 0 : globalVolume * globalMusicVolume;
        Sound.EffectVolume = globalVolume * globalSoundsVolume;
    }
}
