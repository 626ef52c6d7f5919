/*
 * Shows a photo of the room with its name, and saves or shares it at a button press. The window
 * owns the sprite it gets from RoomManager: it releases the old one before it takes another, and
 * the last one on closing. Both buttons do nothing while there is no picture.
 */
using Engine.Drawing;
using Engine.UI;
using Game.Common;
using Game.Homecoming;
using Game.UI;

namespace Game.Rooms;

/// <summary>A post card of the room on screen, to keep or to send. Its argument is called when it closes.</summary>
[WindowPath(UINameConst.UIFinishedRoomSaveShare)]
public sealed class UIFinishedRoomSaveShareController : UIWindow
{
    private Image photo = null!;
    private Sprite? picture;
    private Action? callBack;

    protected override void PrivateAwake()
    {
        isPlayDefaultOpenAudio = false;
        photo = GetItem<Image>("MidImage/RoomImage");
        BindClick("Top/CloseButton", () => Close(), "sfx_button_s");
        // Both buttons write a file, so a double click must count once.
        BindClick("ButtonGroup/SaveButtonGroup", () =>
        {
            if (picture is not null)
                ShareUtils.SaveImg(picture);
        }).Careful = true;
        BindClick("ButtonGroup/ShareButtonGroup", BtnShare_Click).Careful = true;
    }

    protected override void OnOpenWindow(object[] objs)
    {
        callBack += Optional<Action>(objs, 0);
        CurrencyUtils.Show(TopCurrencyType.None, playAnimation: false);
        HomeBar.HideOtherUIForPopPanel();
        // The bars are hidden by now even if no room is found, and closing brings the home bar
        // back.
        if (RoomManager.Instance.CurrentInOrStrorageRoom is not { } room)
            return;
        picture?.Release();
        // Twice the frame's size in whole units: 300.7 by 200 gives 600 by 400. The result can be
        // null, since the photo needs a room on screen and the check above also accepts a stored
        // one.
        picture = RoomManager.Instance.ScreenShotCamera(Vector2.Truncate(photo.Node.Size) * 2);
        photo.Sprite = picture;
        GetItem<Label>("MidImage/Name").Key = room.Data.RoomName;
    }

    protected override void OnCloseWindow(bool destroy)
    {
        picture?.Release();
        // Cleared along with the image, so that nothing goes on using the released sprite.
        picture = null;
        photo.Sprite = null;
        HomeBar.BackHome();
        Once.Run(ref callBack);
    }

    private void BtnShare_Click()
    {
        if (picture is not null)
            ShareUtils.ShareImg(picture, Label.Translate("NAME"), Label.Translate("UI_social_invite_share_msg"));
    }
}
