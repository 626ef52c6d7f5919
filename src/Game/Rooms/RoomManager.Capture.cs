using Engine;
using Engine.Animation;
using Engine.Drawing;
using Game.Frame;
using Game.UI;

namespace Game.Rooms;

/// <summary>A photo of the room.</summary>
public sealed partial class RoomManager
{
    // The home bar leaves the screen first.
    private const float CaptureAfter = 0.5f;

    /// <summary>
    /// A picture of the room without anything in front of it, half as wide and high as the window unless given. The caller
    /// releases it.
    /// </summary>
    public Sprite? ScreenShotCamera(Vector2? size = null)
    {
        if (CurrentInRoom is not { } room || room.transform is not { } top)
            return null;
        var whole = top.Size;
        var pixelsPerUnit = room.Camera.DetailZoom * Screen.PixelsPerUnit / 2;
        // A picture of another shape than the room is filled, and shows as much of it as fits.
        if (size is { } wanted)
            pixelsPerUnit = Math.Max(wanted.X / whole.X, wanted.Y / whole.Y);
        // A hair smaller than asked for: Capture rounds up to whole pixels.
        top.Size = (Vector2.Truncate(size ?? Screen.Size / 2) - new Vector2(0.01f)) / pixelsPerUnit;
        var photo = Renderer.Capture(top, pixelsPerUnit);
        top.Size = whole;
        return photo;
    }

    /// <summary>Takes a photo and offers to share it; answers whether the player did.</summary>
    public void CaptureRoom(Action<bool>? onShareOver = null)
    {
        EventDispatcher.Queue(EventEnum.OnStartRoomCapture);
        Tweens.Delay(
            CaptureAfter,
            () => UIManager.Instance.OpenWindow(UINameConst.UIRoomCaptureController, UIWindowType.Normal, (bool shared) =>
                {
                    EventDispatcher.Queue(EventEnum.OnOverRoomCapture);
                    onShareOver?.Invoke(shared);
                }),
            CurrentInRoom?.transform
        );
    }
}
