using Engine;
using Engine.Animation;
using Engine.Drawing;
using Engine.Input;
using Engine.UI;
using Game.Common;
using Game.Rooms.Graphics;
using Game.UI;

namespace Game.Rooms;

/// <summary>
/// The plan of a finished room gets its stamp and disappears, and the show begins. The window stays open, invisible, to block
/// taps.
/// </summary>
[WindowPath(UINameConst.UIHomeComplete)]
public sealed class UIHomeCompleteController : UIWindow
{
    private Sprite? photo;

    /// <summary>Called when the window hides the room completely.</summary>
    public Action? OnStartDisappear { get; set; }

    /// <summary>Called when the room can be seen again.</summary>
    public Action? OnEnd { get; set; }

    public override bool IsLocked => true;

    public void InitBluePrint(int roomResId)
    {
        if (RoomGraphic.GetRoomBluePrintSprite(roomResId) is { } plan)
            GetItem<Image>("Root/Plan").Sprite = plan;
        // A photo of the room behind the window, with the player's designs.
        var picture = GetItem<Image>("Root/Photo/Paper/Picture");
        photo?.Release();
        photo =
            RoomManager.Instance.CurrentInRoom?.ResId == roomResId
                ? RoomManager.Instance.ScreenShotCamera(Vector2.Truncate(picture.Node.Size) * 2)
                : null;
        picture.Sprite = photo ?? RoomCell.PictureOf(roomResId);
    }

    [ClipCall]
    public void StartDisappear() => OnStartDisappear?.Invoke();

    [ClipCall]
    public void End() => OnEnd?.Invoke();

    protected override void PrivateAwake() => PopsIn = false;

    // The game goes on while nobody sees it, but sound waits. So the show waits too, and keeps time with its music.
    protected override void OnPause(bool paused) => Time.Scale = paused ? 0 : 1;

    protected override void OnCloseWindow(bool destroy)
    {
        Time.Scale = 1;
        HotelAudioModel.Instance.EndShow();
        GetItem<Image>("Root/Plan").Sprite?.Release();
        photo?.Release();
        photo = null;
        GetItem<Image>("Root/Photo/Paper/Picture").Sprite = null;
    }

    [ClipCall]
    private void Sound(string name) => AudioManager.Instance.PlaySound(name);
}
