namespace Engine.Audio;

/// <summary>Adds up all that plays. The sound device asks for samples on its own thread.</summary>
internal sealed class Mixer
{
    public const int Rate = 44100;

    // Music lies under the effects, even when both sliders stand at the top.
    private const float MusicShare = 0.5f;

    // Volumes follow their sliders this fast.
    private const float Smooth = 0.03f;

    // Music that was silenced rises again instead of jumping in.
    private const float MusicRises = 0.6f;

    // The most effects at a time: beyond that the oldest one that does not loop is stopped.
    private const int MostVoices = 32;

    // One plays while others fade out.
    private const int MostStreams = 4;

    // Held for all that follows, because the game and the device's thread both use it.
    private readonly Lock gate = new();
    private readonly List<Voice> voices = [];
    private readonly List<MusicStream> streams = [];

    // Where each piece that loops was left, in samples.
    private readonly Dictionary<string, long> places = new(StringComparer.OrdinalIgnoreCase);
    private readonly float[] volumes = new float[512];
    private Fader effects = new(1);
    private Fader music = new(1);
    private Fader all = new(1);
    private MusicStream? current;

    public bool IsPaused { get; set; }

    public void Add(Voice voice)
    {
        lock (gate)
        {
            if (voices.Count >= MostVoices)
            {
                var oldest = voices.FindIndex(static old => !old.IsLooping);
                // When all of them loop, the oldest of these goes.
                voices.RemoveAt(Math.Max(0, oldest));
            }
            voices.Add(voice);
        }
    }

    /// <summary>The id of an effect that was asked for but has not sounded yet; 0 when there is none.</summary>
    public int FindFresh(Task<SoundClip?> clip) => Find(voice => voice.Clip == clip && voice.IsFresh && !voice.IsLooping);

    /// <summary>The id of the first such effect that is not ending; 0 when there is none.</summary>
    public int Find(Predicate<Voice> match)
    {
        lock (gate)
            return voices.Find(voice => !voice.IsEnding && match(voice))?.Id ?? 0;
    }

    /// <summary>How many voices of that effect play once.</summary>
    public int CountOf(Task<SoundClip?> clip)
    {
        lock (gate)
            return voices.Count(voice => voice.Clip == clip && !voice.IsLooping);
    }

    /// <summary>The id of the first such piece of music that is not ending; 0 when there is none.</summary>
    public int FindMusic(Predicate<MusicStream> match)
    {
        lock (gate)
            return streams.Find(stream => !stream.IsEnding && match(stream))?.Id ?? 0;
    }

    /// <summary>Seconds from the beginning of an effect or piece of music to what is heard of it now; 0 when it is over.</summary>
    public float SecondsOf(int id)
    {
        lock (gate)
            return ChannelOf(id)?.Seconds ?? 0;
    }

    /// <summary>Changes an effect or a piece of music.</summary>
    public void Change(int id, Action<Channel> change)
    {
        lock (gate)
            if (ChannelOf(id) is { } found)
                change(found);
    }

    public bool HasMusic
    {
        get
        {
            lock (gate)
                return streams.Count > 0;
        }
    }

    public bool IsDecoding
    {
        get
        {
            lock (gate)
                return streams.Exists(static stream => stream.IsDecoding)
                    || voices.Exists(static voice => !voice.Clip.IsCompleted);
        }
    }

    public void Stop(int id, float fade)
    {
        lock (gate)
            voices.Find(voice => voice.Id == id)?.Stop(fade);
    }

    public void StopAll(float fade)
    {
        lock (gate)
            foreach (var voice in voices)
                voice.Stop(fade);
    }

    public void Pause(bool paused, float fade)
    {
        lock (gate)
            foreach (var voice in voices)
                voice.Pause(paused, fade);
    }

    /// <summary>The sample at which a looping piece was left. It goes on there, and does not begin again at each change.</summary>
    public long PlaceOf(string name)
    {
        lock (gate)
        {
            RememberPlace();
            return places.GetValueOrDefault(name);
        }
    }

    /// <summary>
    /// Fades the present music out, within its own time when <paramref name="fade"/> is 0, and begins the next one, if any.
    /// </summary>
    public void Play(MusicStream? next, float fade)
    {
        lock (gate)
        {
            RememberPlace();
            // A time that is given also holds for what fades out already.
            foreach (var stream in streams)
                if (stream == current || fade > 0)
                    stream.Stop(fade > 0 ? fade : stream.FadeOut);
            current = next;
            if (next is null)
                return;
            // Without a device nothing fades out.
            if (streams.Count >= MostStreams)
                streams.RemoveAt(0);
            streams.Add(next);
        }
    }

    /// <summary>Fills the buffer with left and right samples in turn.</summary>
    public void Read(Span<float> stereo, float effectVolume, float musicVolume)
    {
        stereo.Clear();
        lock (gate)
        {
            effects.FadeTo(effectVolume, Smooth);
            var musicLevel = musicVolume * MusicShare;
            music.FadeTo(musicLevel, musicLevel > music.Target ? MusicRises : Smooth);
            all.FadeTo(IsPaused ? 0 : 1, Smooth);
            while (!stereo.IsEmpty && !all.IsSilent)
            {
                var part = stereo[..Math.Min(stereo.Length, volumes.Length * 2)];
                Mix(part);
                stereo = stereo[part.Length..];
            }
        }
    }

    private Channel? ChannelOf(int id)
    {
        Channel? found = voices.Find(voice => voice.Id == id);
        return found ?? streams.Find(stream => stream.Id == id);
    }

    private void RememberPlace()
    {
        // Music that could not be read to its end begins anew.
        if (current is { Loops: true })
            places[current.Name] = streams.Contains(current) ? current.Place : 0;
    }

    private void Mix(Span<float> part)
    {
        var level = volumes.AsSpan(0, part.Length / 2);
        foreach (ref var volume in level)
            volume = effects.Next();
        for (var i = voices.Count - 1; i >= 0; i--)
            if (!voices[i].AddTo(part, level))
                voices.RemoveAt(i);
        // Music that is switched off waits where it is and costs nothing; what was fading out is gone.
        var off = music.IsSilent;
        foreach (ref var volume in level)
            volume = music.Next();
        for (var i = streams.Count - 1; i >= 0; i--)
        {
            var stays = off ? streams[i] == current : streams[i].AddTo(part, level);
            if (!stays)
                streams.RemoveAt(i);
        }
        for (var i = 0; i < part.Length; i += 2)
        {
            var volume = all.Next();
            part[i] = Soften(part[i] * volume);
            part[i + 1] = Soften(part[i + 1] * volume);
        }
    }

    // Many effects at once get rounder instead of crackling. The wave between two samples may go a little higher than both.
    private static float Soften(float sample)
    {
        const float Knee = 0.8f;
        const float Room = 0.13f;
        var over = Math.Abs(sample) - Knee;
        return over <= 0 ? sample : MathF.CopySign(Knee + Room * over / (over + Room), sample);
    }
}
