namespace Engine.Animation;

/// <summary>A figure made of sprites whose bones are nodes: plays clips on tracks, mixes them, wears skins.</summary>
public sealed class Character : Component
{
    /// <summary>Colour over all sprites.</summary>
    public Color Tint { get; set; } = Color.White;

    /// <summary>Looks the other way.</summary>
    public bool Mirrored { get; set; }

    /// <summary>Seconds in which one clip passes into the next.</summary>
    public float MixTime { get; set; } = 0.2f;

    /// <summary>Name of the skin: a sprite folder that replaces the parts it has.</summary>
    public string Skin { get; set; } = "";

    /// <summary>True when there is a clip of that name.</summary>
    public bool Has(string clip) => false;

    /// <summary>Plays a clip on a track; the callback runs at the end of each loop.</summary>
    public void Play(string clip, bool loop = true, int track = 0, Action? onLoop = null) { }

    /// <summary>Plays a clip once when the track's present one ends.</summary>
    public void Queue(string clip, bool loop = true, int track = 0) { }

    /// <summary>Empties a track.</summary>
    public void Stop(int track = 0) { }

    internal static void RunAll() { }

    internal static void Reset() { }
}
