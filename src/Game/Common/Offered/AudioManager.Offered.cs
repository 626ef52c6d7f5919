// For scripts and the developer menu, which may want music in every detail: the game only says what plays and whether it loops.

using Engine.Audio;

namespace Game.Common;

public sealed partial class AudioManager
{
    private int nativeAudioInitID = -100;

    /// <summary>Once, and until the next scene.</summary>
    public int PlayMusic(string musicName) => PlayMusic(musicName, 1f);

    /// <inheritdoc cref="PlayMusic(string)"/>
    public int PlayMusic(string musicName, float volume) => PlayMusic(musicName, volume, loop: false, persist: false);

    /// <summary>An id for a sound that the machine's own player plays: -100, -101 and so on.</summary>
    public int GetNativeAudioId() => nativeAudioInitID--;

    public void StopAllSounds() => StopAllSound();

    /// <summary>Music or an effect that plays or waits; null when it is over.</summary>
    public Audio? GetAudio(int audioID) => GetMusicAudio(audioID) ?? GetSoundAudio(audioID);

    public Audio? GetAudio(string name) => GetMusicAudio(name) ?? GetSoundAudio(name);

    /// <summary>Silences effects for a moment.</summary>
    public void SetSoundEnable(bool isEnable) => globalSoundsVolume = isEnable ? 1 : 0;

    public void StopAll(float fadeOutSeconds = -1)
    {
        StopAllMusic(fadeOutSeconds);
        StopAllSound();
    }
}
