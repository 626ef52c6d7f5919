/*
 * Takes a photo of the room when the window opens, uploads it on a click and reports the outcome
 * to the caller. The photo has to be released once: OnCloseWindow does it unless an upload runs,
 * and otherwise the upload's callback does.
 */
using Engine.UI;
using Game.Rooms;
using Game.UI;

namespace Game.Social;

/// <summary>
/// A photo of the room on screen, to share. Its argument is called with whether it was shared, and with false when it closes.
/// </summary>
[WindowPath(PostCardModel.ShareUIPath)]
public sealed class UIPostCardShareController : UIWindow
{
    private const string BtnPath = "Root/PlayButtonGroup";
    private const string CaptureImagePath = "Root/Image";

    private Action<bool>? onCaptured;
    private bool isUploading;

    public Image CaptureImage => GetItem<Image>(CaptureImagePath);

    private static int RoomId => RoomManager.Instance.CurrentInRoom?.Id ?? 0;

    protected override void PrivateAwake()
    {
        BindClick(BtnPath, OnClickShare, "sfx_button_s").Careful = true;
        BindClick("Root/CloseButton", () => Close(), "sfx_button_s");
        UIPostCardController.ShowReward(GetItem(BtnPath + "/RewardTip"), RoomId);
    }

    protected override void OnOpenWindow(object[] objs)
    {
        onCaptured = Optional<Action<bool>>(objs, 0);
        // Asks for twice the node's size, after the fraction is cut: a width of 300.7 gives 600.
        CaptureImage.Sprite = RoomManager.Instance.ScreenShotCamera(Vector2.Truncate(CaptureImage.Node.Size) * 2);
        GetItem<Label>("Root/Name").Key = RoomManager.Instance.CurrentInRoom?.Data.RoomName ?? "";
    }

    protected override void OnCloseWindow(bool destroy)
    {
        // A running upload still needs the photo.
        if (!isUploading)
            CaptureImage.Sprite?.Release();
        CaptureImage.Sprite = null;
        onCaptured?.Invoke(false);
    }

    private void OnClickShare()
    {
        if (isUploading || CaptureImage.Sprite is not { } photo)
            return;
        // Read before the upload, because the window may be closed when the answer comes.
        var from = GetItem(BtnPath).CanvasPosition;
        isUploading = true;
        PostCardModel.I.ShareRoom_Capture(RoomId, photo, (ok, roomId) =>
        {
            // Cleared before closing, so that OnCloseWindow releases the photo. If the window has
            // already gone, the last branch releases it.
            isUploading = false;
            if (ok)
                PostCardModel.I.GetShareReward(roomId, from);
            onCaptured?.Invoke(ok);
            if (mIsOpen)
                CloseWindowWithinUIMgr();
            else
                photo.Release();
        });
    }
}
