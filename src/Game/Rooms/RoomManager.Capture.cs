using Engine;
using Engine.Animation;
using Engine.Drawing;
using Game.Frame;
using Game.UI;

namespace Game.Rooms;

/// <summary>A photo of the room.</summary>
public sealed partial class RoomManager
{
    // The home bar leaves the picture first.
    private const float CaptureAfter = 0.5f;

    /// <summary>
    /// The room on screen without anything before it, half as wide and high as the window unless said. The caller releases it.
    /// </summary>
    public Sprite? ScreenShotCamera(Vector2? size = null)
    {
        if (CurrentInRoom is not { transform: { } top } room)
            return null;
        var whole = top.Size;
        var pixels = room.Camera.DetailZoom * Screen.PixelsPerUnit / 2;
        // A picture of another shape shows all of the room that fits.
        if (size is { } wanted)
            pixels = Math.Max(wanted.X / whole.X, wanted.Y / whole.Y);
        top.Size = (Vector2.Truncate(size ?? Screen.Size / 2) - new Vector2(0.01f)) / pixels;
        var photo = Renderer.Capture(top, pixels);
        top.Size = whole;
        return photo;
    }

    /// <summary>Takes a photo and offers to share it; answers whether the player did.</summary>
    public void CaptureRoom(Action<bool>? onShareOver = null)
    {
        EventDispatcher.Queue(EventEnum.OnStartRoomCapture);
        Tweens.Delay(CaptureAfter, () =>
            UIManager.Instance.OpenWindow(UINameConst.UIRoomCaptureController, UIWindowType.Normal, (bool shared) =>
            {
                EventDispatcher.Queue(EventEnum.OnOverRoomCapture);
                onShareOver?.Invoke(shared);
            })
        );
    }
}
