using Engine;
using Sdk.Core;

namespace Game.Rooms.Decorating;

/// <summary>The part of the window that shows the room: all of it.</summary>
public sealed class RoomView : Singletion<RoomView>
{
    public enum ScreenAspect
    {
        Pad = 0,
        Normal = 1,
        Long = 2,
    }

    /// <summary>Windows that lie on their side and are squarer than 16:9 count as tablets.</summary>
    public ScreenAspect GetScreenAspect() =>
        Screen.Size.X >= Screen.Size.Y && Screen.Size.X * 9 < Screen.Size.Y * 16 ? ScreenAspect.Pad : ScreenAspect.Normal;

    public Vector2 GetViewportRectSize() => Screen.Size;

    public Vector2 GetViewportPosition() => Vector2.Zero;

    /// <summary>Left, foot, width and height, as shares of the window.</summary>
    public Vector4 GetNormalizedViewportRect() => new(0, 0, 1, 1);

    public Vector4 GetBluePrintNormalizedViewportRect() => GetNormalizedViewportRect();

    public float CalculateDecorationBottomScreenHeight() => 0;

    public Vector2 GetNormalizedPosition(Vector2 screenPos) => (screenPos - GetViewportPosition()) / GetViewportRectSize();
}
