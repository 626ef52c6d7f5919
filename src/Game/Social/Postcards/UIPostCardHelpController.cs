/*
 * Opens a help popup for post cards and hands the caller's callback through the window's
 * arguments. The cover and the back key both end in OnClickCloseButton, which passes that callback
 * to Close.
 */
using Game.UI;

namespace Game.Social;

/// <summary>Explains post cards; a tap anywhere closes it.</summary>
[WindowPath(PostCardModel.HelpUIPath)]
public sealed class UIPostCardHelpController : UIWindow
{
    private Action? _OnClose;

    public static void Show(Action? onClose) =>
        UIManager.Instance.OpenWindow(PostCardModel.HelpUIPath, UIWindowType.PopupTip, [onClose!]);

    public override bool OnBackKey()
    {
        OnClickCloseButton();
        return true;
    }

    protected override void PrivateAwake()
    {
        isPlayDefaultOpenAudio = false;
        BindCover("Cover", OnClickCloseButton, "");
    }

    protected override void OnOpenWindow(object[] objs) => _OnClose = Optional<Action>(objs, 0);

    private void OnClickCloseButton()
    {
        // A second tap during the closing must not hand the callback over again.
        if (!IsClosing)
            Close(_OnClose);
    }
}
