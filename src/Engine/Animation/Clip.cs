namespace Engine.Animation;

/// <summary>A short motion of a tree, written in XML: values over time for its nodes, and calls on the way.</summary>
public sealed class Clip
{
    /// <summary>The state it plays. "*_in" serves every state that ends in "_in".</summary>
    public required string Name { get; init; }

    /// <summary>Seconds.</summary>
    public float Length { get; init; }

    /// <summary>Plays whenever its node is switched on.</summary>
    public bool Auto { get; init; }

    /// <summary>Begins anew at its end.</summary>
    public bool Loop { get; init; }

    /// <summary>Keeps real time, so that it runs on while the game's time is stopped.</summary>
    public bool Real { get; init; }

    /// <summary>
    /// Poses a second; 0 is one a frame. A large faint glow needs few, and each costs a large part of the picture.
    /// </summary>
    public float Rate { get; init; }

    /// <summary>The state that follows; "" is none.</summary>
    public string Next { get; init; } = "";

    /// <summary>The track of a character on which it starts by itself.</summary>
    public int Track { get; init; }

    internal ClipTrack[] Tracks { get; init; } = [];

    internal ClipEvent[] Events { get; init; } = [];

    /// <summary>
    /// The pose to show at a time. Frames often fall just between two poses, and never quite evenly, so each pose begins a little
    /// early: thus all last equally long.
    /// </summary>
    internal float PoseAt(float time) => Rate > 0 && time < Length ? MathF.Floor(time * Rate + 0.25f) / Rate : time;

    /// <summary>
    /// The clip for a state: the last of that name, so that a window's own covers a piece's; else the last pattern that fits.
    /// </summary>
    internal static Clip? Find(IReadOnlyList<Clip> clips, string state)
    {
        Clip? fitting = null;
        for (var i = clips.Count - 1; i >= 0; i--)
        {
            var name = clips[i].Name;
            if (name == state)
                return clips[i];
            if (fitting is null && name.Length > 1 && name[0] == '*' && state.AsSpan().EndsWith(name.AsSpan(1)))
                fitting = clips[i];
        }
        return fitting;
    }
}
