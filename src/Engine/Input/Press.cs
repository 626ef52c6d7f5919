namespace Engine.Input;

/// <summary>One finger: where it is, and what its press has met so far.</summary>
internal sealed class Press
{
    /// <summary>Where the mouse is before it was seen, and after it left the window.</summary>
    public static readonly Vector2 Outside = new(-1);

    /// <summary>What lay under the finger when it went down, front to back.</summary>
    public readonly List<PointerHit> Under = [];
    public Vector2 Pixel = Outside;
    public Vector2 Start;
    public double StartTime;

    /// <summary>When the finger itself went down, by <see cref="Time.Wall"/>.</summary>
    public double At;
    public bool IsDown;
    public bool Moved;
    public bool Held;
    public bool Taken;
    public bool Released;
    public PointerHit Dragged;
    public PointerHit Hovered;
}
