namespace Engine;

/// <summary>The game's time, counted in frames.</summary>
public static class Time
{
    /// <summary>The longest step that one frame can make.</summary>
    public const float LongestFrame = 0.1f;

    // When the latest frames have begun.
    private static readonly double[] Begun = new double[256];

    /// <summary>Scaled seconds of this frame.</summary>
    public static float Delta { get; private set; }

    /// <summary>Seconds of this frame as a clock measures them, at most <see cref="LongestFrame"/>.</summary>
    public static float RealDelta { get; private set; }

    /// <summary>Speed of the game: 1 is normal, 0 stops it; pointers, sound and real-time waits go on.</summary>
    public static float Scale { get; set; } = 1;

    /// <summary>Scaled seconds since the start.</summary>
    public static double Now { get; private set; }

    /// <summary>Seconds since the start, whatever the game's speed: the sum of <see cref="RealDelta"/>.</summary>
    public static double RealNow { get; private set; }

    /// <summary>Seconds since the start as a clock measures them, however long a frame took.</summary>
    public static double Wall { get; private set; }

    /// <summary>Number of the frame.</summary>
    public static long Frame { get; private set; }

    /// <summary>Frames a second that the window tries to reach.</summary>
    public static int TargetFrameRate { get; set; } = 60;

    /// <summary>Frames a second while nothing happens; 0 when that makes no difference.</summary>
    public static int RestingFrameRate { get; set; }

    /// <summary>The frames a second that the window aims at now.</summary>
    public static int FrameRate => RestingFrameRate > 0 ? Math.Min(RestingFrameRate, TargetFrameRate) : TargetFrameRate;

    /// <summary>When the player could see the picture of a frame, by <see cref="Wall"/>: the next frame begins then.</summary>
    internal static double SeenAt(long frame) =>
        frame >= Frame ? double.PositiveInfinity
        : frame < Frame - Begun.Length ? 0
        : Begun[(frame + 1) % Begun.Length];

    internal static void Advance(float seconds)
    {
        RealDelta = Math.Clamp(seconds, 0, LongestFrame);
        Delta = RealDelta * Scale;
        RealNow += RealDelta;
        Now += Delta;
        Wall += Math.Max(seconds, 0);
        Frame++;
        Begun[Frame % Begun.Length] = Wall;
    }

    internal static void Reset()
    {
        Delta = 0;
        RealDelta = 0;
        Scale = 1;
        Now = 0;
        RealNow = 0;
        Wall = 0;
        Frame = 0;
        Array.Clear(Begun);
        TargetFrameRate = 60;
        RestingFrameRate = 0;
    }
}
