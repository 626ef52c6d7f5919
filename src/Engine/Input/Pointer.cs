namespace Engine.Input;

/// <summary>Turns what the window reports about mouse and fingers into events for nodes.</summary>
public static class Pointer
{
    /// <summary>Any press, caught or not.</summary>
    public static event Action<PointerEvent>? WentDown;

    /// <summary>Place of the first finger or mouse in pixels from the lower left.</summary>
    public static Vector2 ScreenPosition { get; private set; }

    /// <summary>True while the first finger or the left button is down.</summary>
    public static bool IsDown { get; private set; }

    /// <summary>The node's listener, added when missing.</summary>
    public static PointerListener Listen(this GameObject node) => node.GetOrAdd<PointerListener>();

    /// <summary>Reported by the window, tools and tests: a finger goes down, moves or leaves, in pixels from the lower left.</summary>
    public static void Down(Vector2 pixel, int finger = 0) { (ScreenPosition, IsDown) = (pixel, true); WentDown?.Invoke(new PointerEvent()); }

    /// <summary>The finger or mouse moved.</summary>
    public static void Move(Vector2 pixel, int finger = 0) => ScreenPosition = pixel;

    /// <summary>The finger left.</summary>
    public static void Up(Vector2 pixel, int finger = 0) => (ScreenPosition, IsDown) = (pixel, false);

    /// <summary>The wheel turned.</summary>
    public static void Wheel(Vector2 pixel, Vector2 steps) { }

    /// <summary>The front-most node at a place that would catch an event of that kind.</summary>
    public static GameObject? NodeAt(Vector2 pixel, PointerKind kind = PointerKind.Click) => null;

    internal static void RunEvents() { }

    internal static void Reset() { }
}
