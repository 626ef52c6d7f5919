using Engine.Animation;
using Engine.Audio;
using Engine.Input;
using Engine.UI;

namespace Engine;

/// <summary>Runs the frames. The desktop window, the tools and tests each drive it their own way.</summary>
public static class Host
{
    private static readonly List<Action> AfterFrame = [];
    private static bool isInFrame;

    /// <summary>The clock on the wall in UTC; a test sets its own.</summary>
    public static Func<DateTime> Clock { get; set; } = static () => DateTime.UtcNow;

    /// <summary>The player's own time zone.</summary>
    public static TimeZoneInfo Zone { get; set; } = TimeZoneInfo.Local;

    /// <summary>The random numbers of the game, for everything that has no seed of its own.</summary>
    public static Random Random { get; set; } = new();

    /// <summary>
    /// Random numbers for what only decorates a picture, such as sparks and flickering lamps. They are kept apart, so that with
    /// one seed the game goes the same way whether these are drawn or not.
    /// </summary>
    public static Random DecorRandom { get; private set; } = new();

    /// <summary>Facts and services of the device.</summary>
    public static Device Device { get; set; } = new();

    /// <summary>Asked when the player closes the window. False: she has something to answer first, and the game goes on.</summary>
    public static Func<bool> MayClose { get; set; } = static () => true;

    /// <summary>True once the program was asked to end.</summary>
    public static bool IsQuitting { get; private set; }

    /// <summary>True while nobody sees the window, as far as the system tells; a few frames go on meanwhile.</summary>
    public static bool IsPaused { get; private set; }

    /// <summary>Ends the program after this frame.</summary>
    public static void Quit() => IsQuitting = true;

    /// <summary>Starts anew with an empty tree: for tests and tools.</summary>
    public static void Reset(int? seed = null)
    {
        Root.Reset();
        Routine.Reset();
        Tweens.Reset();
        MainThread.Reset();
        Time.Reset();
        Camera.Reset();
        Screen.Fit(Screen.BaseCanvas);
        Layouts.Reset();
        Pointer.Reset();
        Animator.Reset();
        Pool.Reset();
        Sound.Reset();
        Random = seed is { } value ? new Random(value) : new Random();
        DecorRandom = seed is { } same ? new Random(same) : new Random();
        AfterFrame.Clear();
        MayClose = static () => true;
        IsQuitting = false;
        IsPaused = false;
        isInFrame = false;
    }

    /// <summary>Runs one frame of the given length, without drawing.</summary>
    public static void Frame(float seconds)
    {
        isInFrame = true;
        Time.Advance(seconds);
        Pointer.RunEvents();
        MainThread.Run();
        Root.RunUpdates();
        Routine.RunAll();
        Animator.RunAll();
        Tweens.RunAll();
        Root.RunLateUpdates();
        Layouts.Run();
        Routine.RunFrameEnd();
        Root.BuryDestroyed();
        // Nodes that were added last are made ready for their first picture too.
        Root.RunStarts();
        Layouts.Run();
        isInFrame = false;
        foreach (var action in AfterFrame)
            action.Run();
        AfterFrame.Clear();
    }

    /// <summary>
    /// Runs the action when all else of this frame is done, or between frames at once. For saving: it should change nothing on
    /// screen.
    /// </summary>
    public static void AtFrameEnd(Action action)
    {
        if (isInFrame)
            AfterFrame.Add(action);
        else
            action();
    }

    /// <summary>Runs frames of 1/60 s until the time has passed.</summary>
    public static void Step(float seconds)
    {
        for (var count = Math.Max(1, (int)MathF.Round(seconds * 60)); count > 0; count--)
            Frame(1 / 60f);
    }

    /// <summary>Tells the game that nobody sees the window, or that somebody does again.</summary>
    public static void Pause(bool paused)
    {
        IsPaused = paused;
        Root.Tell(component => component.OnPause(paused));
    }

    /// <summary>Tells the game that the window got or lost the keyboard.</summary>
    public static void Focus(bool focused) => Root.Tell(component => component.OnFocus(focused));

    /// <summary>Tells the game that the program ends; what must be kept is written now.</summary>
    public static void End() => Root.Tell(static component => component.OnQuit());
}
