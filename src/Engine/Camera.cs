using Engine.UI;

namespace Engine;

/// <summary>One of the two cameras: the room's, which moves and zooms, and the interface's, which stands still.</summary>
public sealed partial class Camera
{
    private Vector2 position;
    private float zoom = 1;

    private Camera() { }

    /// <summary>Shows rooms; moves and zooms.</summary>
    public static Camera Room { get; } = new();

    /// <summary>Shows the interface, maps included.</summary>
    public static Camera Interface { get; } = new();

    /// <summary>The point in the middle of the picture, in world units (1 is 100 canvas units).</summary>
    public Vector2 Position
    {
        get => position;
        set
        {
            if (position == value)
                return;
            position = value;
            Root.Changed();
        }
    }

    /// <summary>2 shows everything twice as large.</summary>
    public float Zoom
    {
        get => zoom;
        set
        {
            if (zoom == value)
                return;
            zoom = value;
            Root.Changed();
        }
    }

    /// <summary>The zoom for which sprites are chosen, so that a closer look loads nothing; 0 is the present one.</summary>
    public float DetailZoom { get; set; }

    /// <summary>True when something opaque lay over all that it shows in the last picture.</summary>
    internal bool IsCovered { get; set; }

    /// <summary>The camera that shows a node: that of the outermost canvas above it.</summary>
    public static Camera Of(GameObject node)
    {
        var camera = CanvasCamera.Interface;
        for (var above = node; above is not null; above = above.Parent)
            if (above.Get<Canvas>() is { } found)
                camera = found.Camera;
        return Of(camera);
    }

    /// <summary>
    /// True while nobody can see a node: the window is hidden, or the node stands in a room that something opaque covers whole.
    /// </summary>
    public static bool IsUnseen(GameObject node) => Host.IsPaused || (Room.IsCovered && Of(node) == Room);

    internal static Camera Of(CanvasCamera camera) => camera == CanvasCamera.Room ? Room : Interface;

    /// <summary>Turns tree coordinates (canvas units) into pixels from the lower left of the window.</summary>
    public Vector2 CanvasToScreen(Vector2 point) =>
        (point - position * GameObject.WorldUnit) * (zoom * Screen.PixelsPerUnit) + Screen.Size / 2;

    /// <summary>Turns pixels from the lower left of the window into tree coordinates (canvas units).</summary>
    public Vector2 ScreenToCanvas(Vector2 pixel) =>
        (pixel - Screen.Size / 2) / (zoom * Screen.PixelsPerUnit) + position * GameObject.WorldUnit;

    internal static void Reset()
    {
        foreach (var camera in new[] { Room, Interface })
        {
            camera.Position = Vector2.Zero;
            camera.Zoom = 1;
            camera.DetailZoom = 0;
            camera.IsCovered = false;
        }
    }

    /// <summary>Turns world units into pixels from the lower left.</summary>
    public Vector2 WorldToScreen(Vector2 point) => CanvasToScreen(point * GameObject.WorldUnit);
}
