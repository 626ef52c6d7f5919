using Engine;
using Engine.Animation;

namespace Game.Rooms.Model;

/// <summary>How the room fills the window, and the closer look at one place.</summary>
public sealed partial class Room
{
    private const float FocusSeconds = 0.5f;
    private const float FocusShare = 1 / 3f;

    // The camera shows the room at most one and a half times as large as at rest.
    private const float Nearest = 1 / (1 - FocusShare);

    private static float closer = 1;
    private Tween? moving;

    /// <summary>Size of a room's picture.</summary>
    public static Vector2 DesignSize => new(DESIGN_WIDTH, DESIGN_HEIGHT);

    /// <summary>The point of the room that is in the middle of the screen once the camera has come to rest.</summary>
    public static Vector2 CenterPosition { get; private set; }

    /// <summary>Canvas units in a room pixel once the camera has come to rest.</summary>
    public static float GoalZoom => RestingZoom * closer;

    public Camera Camera => Camera.Room;

    /// <summary>Canvas units in a room pixel while no place is looked at closely.</summary>
    public static float RestingZoom =>
        Screen.Canvas.Y / (2 * GameObject.WorldUnit) / CalculateOrthographicSize(DESIGN_WIDTH, DESIGN_HEIGHT);

    /// <summary>
    /// Half the height that is seen, in world units, when a picture of this size covers the window with a hair to spare.
    /// </summary>
    public static float CalculateOrthographicSize(float width, float height) =>
        Math.Min(height, width * Screen.Size.Y / Screen.Size.X) / (2 * GameObject.WorldUnit) - 0.01f;

    /// <summary>Shows as much of the room as the window's shape allows.</summary>
    public void InitCamera()
    {
        moving?.Kill();
        CenterPosition = Vector2.Zero;
        Camera.Position = Vector2.Zero;
        Camera.Zoom = RestingZoom;
        Camera.DetailZoom = RestingZoom;
        closer = 1;
    }

    /// <summary>Moves the camera a third of the way to a place, and closer. A camera that is near already stays.</summary>
    public void FocusOn(RoomNode node)
    {
        if (Camera.Zoom >= (Nearest - 0.001f) * RestingZoom)
            return;
        var way = (node.Offset - CenterPosition) * FocusShare;
        // The side of the screen that the camera moves away from stays where it was.
        var lost = Vector2.Abs(way) * 2 * GoalZoom / Screen.Canvas;
        MoveCamera(CenterPosition + way, GoalZoom / (1 - (Math.Abs(way.X) > Math.Abs(way.Y) ? lost.X : lost.Y)));
    }

    public void FocusOff() => MoveCamera(Vector2.Zero, RestingZoom);

    private void MoveCamera(Vector2 middle, float zoom)
    {
        if (transform is null)
            return;
        // No edge of the room may show.
        var spare = Vector2.Max(Vector2.Zero, (DesignSize - Screen.Canvas / zoom) / 2);
        middle = Vector2.Clamp(middle, -spare, spare);
        CenterPosition = middle;
        closer = zoom / RestingZoom;
        var from = Camera.Position;
        var fromZoom = Camera.Zoom;
        moving?.Kill();
        // Changes the visible size evenly, not the zoom: so no edge of the room shows on the way.
        moving = Tweens.Number(
            0,
            1,
            FocusSeconds,
            share =>
            {
                Camera.Position = Vector2.Lerp(from, middle / GameObject.WorldUnit, share);
                Camera.Zoom = 1 / float.Lerp(1 / fromZoom, 1 / zoom, share);
            },
            transform
        );
    }
}
