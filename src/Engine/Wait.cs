namespace Engine;

/// <summary>The values that a routine can yield besides null (next frame), a tween, a routine, an enumerator or a task.</summary>
public abstract class Wait
{
    /// <summary>Waits for the end of this frame, or, when it is yielded at a frame's end, of the next one.</summary>
    public static readonly Wait EndOfFrame = new FrameEnd();

    /// <summary>Waits game seconds.</summary>
    public static Wait Seconds(float seconds) => new Delay(seconds, real: false);

    /// <summary>Waits seconds of the clock, whatever the game's speed.</summary>
    public static Wait RealSeconds(float seconds) => new Delay(seconds, real: true);

    /// <summary>Waits until the condition holds; asked once a frame.</summary>
    public static Wait Until(Func<bool> condition) => new Condition(condition);

    internal virtual void Begin() { }

    internal abstract bool IsOver { get; }

    private sealed class FrameEnd : Wait
    {
        internal override bool IsOver => true;
    }

    private sealed class Delay(float seconds, bool real) : Wait
    {
        private double end;

        private double Now => real ? Time.RealNow : Time.Now;

        internal override void Begin() => end = Now + seconds;

        // Frame times are added up as floats, so a little tolerance lets a wait of one second end in the frame in which one
        // second has passed.
        internal override bool IsOver => Now >= end - 1e-4;
    }

    private sealed class Condition(Func<bool> condition) : Wait
    {
        internal override bool IsOver => condition();
    }
}
