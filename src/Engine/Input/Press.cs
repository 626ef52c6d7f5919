namespace Engine.Input;

/// <summary>One finger: its place, and what has happened during its press.</summary>
internal sealed class Press
{
    /// <summary>The place of the mouse before it was seen, and after it has left the window.</summary>
    public static readonly Vector2 Outside = new(-1);

    /// <summary>The nodes under the finger when it went down, front to back.</summary>
    public readonly List<PointerHit> Under = [];
    public Vector2 Pixel = Outside;
    public Vector2 Start;

    /// <summary>
    /// When the press began, by <see cref="Time.RealNow"/>, where a slow frame counts little and so makes no long press.
    /// </summary>
    public double HeldSince;

    /// <summary>When the finger went down, by <see cref="Time.Wall"/>, even when a frame has noticed it later.</summary>
    public double DownAt;

    /// <summary>It is meant for what lay there before: see <see cref="Tapping"/>.</summary>
    public bool IsLeftOver;
    public bool IsDown;
    public bool Moved;

    /// <summary>It has lasted long enough for a long press.</summary>
    public bool Held;

    /// <summary>A node has handled that.</summary>
    public bool LongPressed;

    /// <summary>A node has handled it as a drag or long press, so it will not click.</summary>
    public bool Taken;
    public bool Released;
    public PointerHit Dragged;
    public PointerHit Hovered;
}
