namespace Engine.Audio;

/// <summary>One music channel and any number of effects, by file name. Works without a sound device.</summary>
public static class Sound
{
    /// <summary>0 to 1.</summary>
    public static float MusicVolume { get; set; } = 1;

    /// <summary>0 to 1.</summary>
    public static float EffectVolume { get; set; } = 1;

    /// <summary>Name of the music that plays, or "".</summary>
    public static string Music { get; private set; } = "";

    /// <summary>Opens the sound device; without one everything goes on in silence.</summary>
    public static void Open() { }

    /// <summary>Fades to another piece of music, looping; the same name plays on.</summary>
    public static void PlayMusic(string name, float fade = 0.8f, bool loop = true) { }

    /// <summary>Fades the music out.</summary>
    public static void StopMusic(float fade = 0.8f) { }

    /// <summary>Plays an effect; the id stops it. 0 when there is no such sound.</summary>
    public static int Play(string name, float volume = 1, bool loop = false, float pitch = 1) => 0;

    /// <summary>Stops an effect.</summary>
    public static void Stop(int id, float fade = 0.05f) { }

    /// <summary>Stops all effects.</summary>
    public static void StopEffects() { }

    /// <summary>Silences or continues everything, as when the window is minimised.</summary>
    public static void Pause(bool paused) { }
}
