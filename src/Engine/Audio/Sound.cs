using System.Collections.Concurrent;

namespace Engine.Audio;

/// <summary>One music channel and any number of effects, by file name. Works without a sound device.</summary>
public static class Sound
{
    // Seconds in which a sound stops or waits when nothing else is said: at once, it would crackle.
    private const float ShortFade = 0.05f;

    private static Mixer mixer = new();

    // By file, because a download may replace the one that a name stands for.
    private static readonly ConcurrentDictionary<string, Task<SoundClip?>> Clips = new();
    private static readonly ConcurrentDictionary<string, bool> Missing = new(StringComparer.OrdinalIgnoreCase);
    private static volatile bool isOpen;
    private static int lastId;

    // Begins the music that would play if there were a device.
    private static Action? unheard;

    /// <summary>0 to 1.</summary>
    public static float MusicVolume { get; set; } = 1;

    /// <summary>0 to 1.</summary>
    public static float EffectVolume { get; set; } = 1;

    /// <summary>While true, no effect plays; those that are playing end.</summary>
    public static bool EffectsOff
    {
        get;
        set
        {
            field = value;
            if (value)
                StopEffects();
        }
    }

    /// <summary>Raised with the name of every effect and piece of music that begins.</summary>
    public static event Action<string>? Began;

    /// <summary>
    /// Opens the sound device; without one everything goes on in silence, until one is plugged in. A test opens none and takes the
    /// samples itself.
    /// </summary>
    public static void Open(bool device = true)
    {
        if (isOpen)
            return;
        isOpen = true;
        // Some sound servers take long to answer.
        if (device)
            Task.Run(static async () =>
            {
                while (!(isOpen = SoundDevice.TryOpen()))
                {
                    if (!SoundDevice.MayCome)
                        return;
                    await Task.Delay(2000);
                }
                Interlocked.Exchange(ref unheard, null)?.Invoke();
            });
    }

    /// <summary>
    /// Fades to a piece of music; one that loops goes on where it was left. Answers an id like that of an effect, or 0 when there
    /// is no such music.
    /// </summary>
    /// <param name="name">Its file, without the ending; "" only stops the present piece.</param>
    /// <param name="fade">Seconds until it has its full volume.</param>
    /// <param name="loop">Whether it begins anew at its end.</param>
    /// <param name="volume">0 to 1.</param>
    /// <param name="fadeOut">Seconds in which it later ends, unless another time is given then.</param>
    /// <param name="before">Seconds in which the present piece ends; 0 takes its own <paramref name="fadeOut"/>.</param>
    public static int PlayMusic(
        string name,
        float fade = 0.8f,
        bool loop = true,
        float volume = 1,
        float fadeOut = 0.8f,
        float before = 0
    )
    {
        if (name.Length == 0)
        {
            StopMusic(before);
            return 0;
        }
        if (Find("music/", name) is not { } file)
            return 0;
        var id = Interlocked.Increment(ref lastId);
        Began?.Invoke(name);
        if (isOpen)
            Begin();
        else
            unheard = loop ? Begin : null;
        return id;

        void Begin()
        {
            var begin = loop ? mixer.PlaceOf(name) : 0;
            var reader = new MusicReader(file, loop, begin);
            mixer.Play(new MusicStream(id, name, reader.TryRead, loop, volume, fade, fadeOut, begin), before);
        }
    }

    /// <summary>Fades the music out; 0 takes the time that was said when it began.</summary>
    public static void StopMusic(float fade = 0)
    {
        unheard = null;
        mixer.Play(null, fade);
    }

    /// <summary>Whether that piece of music plays or waits; never without a sound device.</summary>
    public static bool IsMusic(int id) => mixer.FindMusic(stream => stream.Id == id) > 0;

    /// <summary>The id under which that music plays or waits; 0 when it does not.</summary>
    public static int MusicIdOf(string name) => mixer.FindMusic(stream => stream.Name == name);

    /// <summary>Seconds from the beginning of that effect or music to what is heard of it now; 0 when it is over.</summary>
    public static float SecondsOf(int id) => mixer.SecondsOf(id);

    /// <summary>Plays an effect; the id stops it. 0 when there is no such sound, or effects are off.</summary>
    public static int Play(string name, float volume = 1, bool loop = false, float pitch = 1)
    {
        if (EffectsOff || name.Length == 0 || Find("effects/", name) is not { } file)
            return 0;
        var id = Interlocked.Increment(ref lastId);
        Began?.Invoke(name);
        // A minimised game goes on: its effects would all burst out together when it comes back.
        if (!isOpen || mixer.IsPaused && !loop)
            return id;
        var clip = Load(file);
        // Ten coins that land in one frame sound once, not ten times as loud.
        var same = loop ? 0 : mixer.FindFresh(clip);
        if (same > 0)
            return same;
        // From the third on, each of the same effect is quieter, so that many coins within a second do not get too loud.
        var others = loop ? 0 : mixer.CountOf(clip);
        mixer.Add(new Voice(id, clip, volume / MathF.Sqrt(Math.Max(1, others)), loop, pitch));
        return id;
    }

    /// <summary>Whether there is such an effect.</summary>
    public static bool Has(string name) => FileOf("effects/", name) is not null;

    /// <summary>Decodes effects ahead of need.</summary>
    public static void Preload(params ReadOnlySpan<string> names)
    {
        if (!isOpen)
            return;
        foreach (var name in names)
            if (Find("effects/", name) is { } file)
                Load(file);
    }

    /// <summary>Frees a decoded effect; where it plays now, it plays to its end.</summary>
    public static void Forget(string name) => Clips.TryRemove(FileOf("effects/", name) ?? "", out _);

    /// <summary>Whether a piece of music plays, waits or still fades out; never without a sound device.</summary>
    public static bool HasMusic => mixer.HasMusic;

    /// <summary>Whether the effect plays or waits; never without a sound device.</summary>
    public static bool IsPlaying(int id) => mixer.Find(voice => voice.Id == id) > 0;

    /// <summary>The id under which that effect plays or waits; 0 when it does not.</summary>
    public static int IdOf(string name) =>
        Clips.TryGetValue(FileOf("effects/", name) ?? "", out var clip) ? mixer.Find(voice => voice.Clip == clip) : 0;

    /// <summary>
    /// Fades one effect or piece of music to a volume from 0 to 1, from the present volume or another one. At 0 it goes on unheard.
    /// </summary>
    public static void SetVolume(int id, float volume, float fade = ShortFade, float? from = null) =>
        mixer.Change(id, voice => voice.SetVolume(Math.Clamp(volume, 0, 1), fade, from));

    /// <summary>Lets one effect run faster and higher (above 1) or slower.</summary>
    public static void SetPitch(int id, float pitch) => mixer.Change(id, voice => voice.SetPitch(Math.Max(pitch, 0)));

    /// <summary>Lets one effect or piece of music wait, or go on.</summary>
    public static void PauseOne(int id, bool paused) => mixer.Change(id, voice => voice.Pause(paused, ShortFade));

    /// <summary>Whether that effect or piece of music was told to wait.</summary>
    public static bool IsPaused(int id)
    {
        var paused = false;
        mixer.Change(id, voice => paused = voice.IsPaused);
        return paused;
    }

    /// <summary>Stops an effect, but no music.</summary>
    public static void Stop(int id, float fade = ShortFade) => mixer.Stop(id, fade);

    public static void StopEffects() => mixer.StopAll(ShortFade);

    /// <summary>Lets the effects that play now wait, or go on; new ones play.</summary>
    public static void PauseEffects(bool paused) => mixer.Pause(paused, ShortFade);

    /// <summary>Silences or continues everything, as when the window is minimised.</summary>
    public static void Pause(bool paused) => mixer.IsPaused = paused;

    /// <summary>
    /// Fills the buffer with what is heard next, left and right in turn. The device calls it on its own thread.
    /// </summary>
    public static void Read(Span<float> stereo) => mixer.Read(stereo, EffectVolume, MusicVolume);

    /// <summary>
    /// What is heard next is being decoded. Whoever reads faster than one hears waits for it, before each half second.
    /// </summary>
    public static bool IsDecoding => mixer.IsDecoding;

    internal static void Reset()
    {
        mixer = new Mixer();
        Began = null;
        MusicVolume = 1;
        EffectVolume = 1;
        EffectsOff = false;
        isOpen = false;
        unheard = null;
        lastId = 0;
        Clips.Clear();
        Missing.Clear();
    }

    private static Task<SoundClip?> Load(string file) =>
        Clips.GetOrAdd(file, static file => Task.Run(() => SoundClip.Read(file)));

    private static string? FileOf(string folder, string name) => Resources.FindFile("sounds/" + folder + name, ".ogg", ".wav");

    private static string? Find(string folder, string name)
    {
        var file = FileOf(folder, name);
        if (file is null && Missing.TryAdd(name, true))
            Log.Error($"No sound '{name}'");
        return file;
    }
}
