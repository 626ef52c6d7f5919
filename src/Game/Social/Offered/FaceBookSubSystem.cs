/*
 * Signs the player in to and out of an account, with waiting signs and message boxes around the
 * calls to AccountManager. Login starts at once, while Logout first asks the player. Both tell
 * their listeners the outcome, and both queue LOGIN_STATE_CHANGED on success. Without a network
 * either one tells its listeners false at once. Listeners stay in the two delegate fields until
 * they are taken off, and BindingMark reports and clears the mark that Login sets.
 */
using Game.Frame;
using Game.UI;
using Sdk.Network;

namespace Game.Social;

// Nothing in the game itself uses this: it is for tables, scripts, partners and the developer menu.
/// <summary>Joins and leaves the club, for callers without a window of their own.</summary>
public sealed class FaceBookSubSystem : GlobalSystem<FaceBookSubSystem>
{
    public const string PositionPopUp = "pop";
    public const string PositionLogin = "login";
    public const string PositionSetting = "settings";

    private const float Patience = 10;

    private OnLogin? onLogin;
    private OnLogout? onLogout;
    private bool bindingMark;

    public delegate void OnLogin(bool success);

    public delegate void OnLogout(bool success);

    /// <summary>Where joining was last asked for.</summary>
    public string Position { get; private set; } = "";

    public void Login(string position)
    {
        // Kept for the retry button, which reads Position only when it is pressed and so takes the
        // latest value.
        Position = position;
        if (!APIManager.Instance.HasNetwork)
        {
            // No network ends the attempt before the pause, the mark and the waiting sign, so
            // BindingMark does not count it.
            onLogin?.Invoke(false);
            return;
        }
        GamePauseManager.Instance.RegisterPauseReason(GamePauseManager.PauseReasonMask.BindFacebook);
        bindingMark = true;
        // The common waiting sign, because Global.ShowUIWaiting would lie over the sign-in window.
        WaitingManager.Instance.OpenWindow(Patience);
        AccountManager.Instance.BindFacebook(OnAnswer, () => OnAnswer(false));

        void OnAnswer(bool success)
        {
            WaitingManager.Instance.CloseWindow();
            if (!success)
                Ask(
                    UIMsgBoxController.COMMON_TITLE_FAILED,
                    UIMsgBoxController.UI_POPUP_FB_FAILED_Content,
                    UIMsgBoxController.COMMON_BUTTON_RETRY,
                    () => Login(Position)
                );
            else
                EventDispatcher.Queue(EventEnum.LOGIN_STATE_CHANGED);
            // Each try is told by itself: a failure followed by a good retry reaches a listener as
            // false, then true.
            onLogin?.Invoke(success);
        }
    }

    public void Logout()
    {
        if (!APIManager.Instance.HasNetwork)
        {
            CommonTipsCtrl.Instance.OpenTips(UIMsgBoxController.UI_NTWORKXNET_Content);
            onLogout?.Invoke(false);
            return;
        }
        // Nothing is signed out until the button is pressed, and a player who leaves the box
        // otherwise causes no call to onLogout.
        Ask(
            UIMsgBoxController.UI_POPUP_EXIT_Title,
            UIMsgBoxController.UI_POPUP_EXIT_Content,
            UIMsgBoxController.UI_POPUP_EXIT_BUTTON_Exit,
            () =>
            {
                Global.ShowUIWaiting(Patience);
                AccountManager.Instance.LogoutWithFacebook(success =>
                {
                    Global.HideUIWaiting();
                    if (!success)
                        Ask(
                            UIMsgBoxController.COMMON_TITLE_FAILED,
                            UIMsgBoxController.UI_LOGOUT_POPUP_FAILED_Content,
                            UIMsgBoxController.COMMON_BUTTON_CONTINUE
                        );
                    else
                        EventDispatcher.Queue(EventEnum.LOGIN_STATE_CHANGED);
                    onLogout?.Invoke(success);
                });
            },
            leaves: true
        );
    }

    /// <summary>
    /// Without pressed the button gets no action, as in the box for a failed logout, which offers
    /// no second try.
    /// </summary>
    private static void Ask(string title, string text, string button, Action? pressed = null, bool leaves = false) =>
        UIInterface.Instance.ShowMsgBox(
            new PopupInfo
            {
                title = title,
                content = text,
                txtOk = button,
                onButtonOk = pressed,
                okLeaves = leaves,
            }
        );

    public void RegisterLogin(OnLogin listener) => onLogin += listener;

    public void UnRegisterLogin(OnLogin listener) => onLogin -= listener;

    public void RegisterLogout(OnLogout listener) => onLogout += listener;

    public void UnRegisterLogout(OnLogout listener) => onLogout -= listener;

    /// <summary>Whether joining was begun since this was last asked.</summary>
    public bool BindingMark()
    {
        var mark = bindingMark;
        bindingMark = false;
        return mark;
    }
}
