namespace Engine.Input;

/// <summary>
/// An event of a finger or the mouse. Valid only during the call, because the object is used again for the next event.
/// </summary>
public sealed class PointerEvent
{
    public PointerKind Kind { get; internal set; }

    /// <summary>The front-most node that caught it; null for a press that nothing caught.</summary>
    public GameObject? Target { get; internal set; }

    /// <summary>Place in pixels from the lower left of the window.</summary>
    public Vector2 ScreenPosition { get; internal set; }

    /// <summary>Place in canvas units of the camera that shows the target.</summary>
    public Vector2 Position { get; internal set; }

    /// <summary>Way since the last event of this finger, in canvas units; wheel steps for a wheel event.</summary>
    public Vector2 Delta { get; internal set; }

    /// <summary>Where this press began, in canvas units.</summary>
    public Vector2 PressPosition { get; internal set; }

    /// <summary>The same in pixels: a finger that slides before it lifts still means what it has met.</summary>
    public Vector2 PressedPixel { get; internal set; }

    /// <summary>Seconds since this press began.</summary>
    public float PressTime { get; internal set; }

    /// <summary>0 is the mouse and the first finger.</summary>
    public int Finger { get; internal set; }

    /// <summary>True when the finger was drawn across the node: on one that fills the screen, this is no tap.</summary>
    public bool IsSwipe => Vector2.Distance(Position, PressPosition) >= Pointer.Slip;

    /// <summary>
    /// True while she goes on tapping where something else has taken a tap: this press is left over from that, and becomes neither a
    /// click nor a long press.
    /// </summary>
    public bool IsLeftOver { get; internal set; }

    internal bool IsPassedOn { get; private set; }

    /// <summary>Lets the nodes behind handle the event too.</summary>
    public void PassOn() => IsPassedOn = true;

    internal void Renew() => IsPassedOn = false;
}
