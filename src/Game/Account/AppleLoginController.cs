using Engine.UI;
using Game.Ads;
using Game.Config;
using Game.Frame;
using Game.UI;
using Game.Wallet;
using Sdk.Network;
using static Protocol.BiEventQuillane.Types.GameEventType;

namespace Game.Account;

/// <summary>Connects the player to one of the two accounts.</summary>
[WindowPath(Path)]
public sealed class AppleLoginController : UIWindow
{
    public const string Path = AppleLoginView.AssetPath4UIWindow;

    private const string SocialFailed = "UI_bind_fb_fail_authen_error_text";

    private readonly AppleLoginView view = new();

    // The event that the hotel's statistics get when the window closes.
    private Protocol.BiEventQuillane.Types.GameEventType closeEvent = GameEventBindFacebookLater;

    private static AccountManager Account => AccountManager.Instance;

    /// <summary>Runs when she joins the Beach Club in this window: for partners.</summary>
    public static Action JoinsClub { get; set; } = static () => { };

    public static AppleLoginController? Open() => UIManager.Instance.OpenWindow<AppleLoginController>(UIWindowType.Normal);

    /// <summary>
    /// Connects an account while a waiting sign is shown. The player gets a message when that fails and when she cancels it; only
    /// a failure is told to <paramref name="failed"/>.
    /// </summary>
    private static void Connect(Action<Action<bool>, Action> bind, string failure, Action connected, Action? failed = null)
    {
        WaitingManager.Instance.OpenWindow();
        bind(
            success =>
            {
                WaitingManager.Instance.CloseWindow();
                if (success)
                {
                    connected();
                    return;
                }
                failed?.Invoke();
                CommonUtils.Tell(Account.WasPasswordWrong ? "UI_account_wrong_password" : failure);
            },
            () =>
            {
                WaitingManager.Instance.CloseWindow();
                CommonUtils.Tell(failure);
            }
        );
    }

    /// <summary>Connects the account with friends.</summary>
    public static void ConnectSocial(Action connected, Action? failed = null) =>
        Connect(Account.BindFacebook, SocialFailed, connected, failed);

    /// <summary>Sets the window up for the title picture: it stays open, without the button that was used.</summary>
    public void InitFromLogin()
    {
        view.FBButtonButton.OnClick(() =>
        {
            HotelBI.Instance.SendGameEvent(GameEventLoginTapFacebook, "login");
            ConnectSocial(() => SignedIn(view.FBButtonButton));
        });
        view.AppleButtonButton.OnClick(() =>
            Connect(
                Account.BindApple,
                "UI_Apple_accesstoken_ru_pwchange_text",
                () => SignedIn(view.AppleButtonButton),
                static () => HotelBI.Instance.SendGameEvent(GameEventLoginAppleFailed, "login")
            )
        );
    }

    /// <summary>
    /// Sets the window up for the rest of the game: it closes when the account is bound. The settings open it by its path with
    /// the argument true, which leads here.
    /// </summary>
    public void InitInGame()
    {
        view.FBButtonButton.OnClick(() =>
        {
            JoinsClub();
            Bind(Account.BindFacebook, SocialFailed);
        });
        view.AppleButtonButton.OnClick(() => Bind(Account.BindApple, "UI_bind_Apple_fail_authen_error_text", Report));
    }

    protected override void PrivateAwake()
    {
        view.FindChildren(Node);
        view.closeButton.OnClick(() => Close());
        view.closeButton.Sound = "sfx_ui_Common_Cancel";
        GetItem<Label>("Root/Promise/Text").Key = APIManager.Instance.Link is { IsInside: true }
            ? "UI_bind_inside"
            : "UI_bind_desc";
    }

    protected override void OnOpenWindow(object[] objs)
    {
        Show(
            view.FBButtonButton,
            Account.HasBindFacebook(),
            view.__BurronText_BlueText,
            view.__FBAwardBGImage,
            "UI_login_fb_login"
        );
        Show(
            view.AppleButtonButton,
            Account.HasBindApple(),
            view.__BurronText_BlackText,
            view.__AppleAwardBGImage,
            "UI_login_apple_signin"
        );
        if (Optional<bool>(objs, 0))
            InitInGame();
    }

    public override bool OnBackKey()
    {
        if (!IsClosing)
            view.closeButton.Tap();
        return true;
    }

    protected override void OnCloseWindow(bool destroy) => HotelBI.Instance.SendGameEvent(closeEvent);

    private void Show(Button button, bool isBound, Label label, Image badge, string offer)
    {
        label.Key = isBound ? "UI_button_connected" : offer;
        badge.Node.Active = !isBound;
        button.Interactable = !isBound;
        GetItem("Image/Tick", button.Node).Active = isBound;
    }

    // Reported as a reward, though connecting grants nothing.
    private static void Report() =>
        SolitaireBIManager.Instance.SendItemChangeEvent(
            "Coin",
            CardPassGlobalModle.Settings.FaceBookBindReward,
            CardPlayerModle.Instance.GetPlayerCoinCount(),
            new(ItemChangeReason.BindApple)
        );

    private void Bind(Action<Action<bool>, Action> bind, string failure, Action? bound = null)
    {
        // No advert right after the player has left the game for the service's page.
        AdLogicManager.Instance.IsNextBreakSpared = true;
        Connect(bind, failure, () =>
        {
            EventDispatcher.Queue(EventEnum.LOGIN_STATE_CHANGED);
            closeEvent = GameEventBindFacebookBind;
            // With the sound of its button. Where she had to choose between two saves, that question has closed it already.
            if (mIsOpen)
                view.closeButton.Tap();
            bound?.Invoke();
        });
    }

    private void SignedIn(Button button)
    {
        closeEvent = GameEventBindFacebookBind;
        if (mIsOpen)
            button.Node.Active = false;
        SignIn.Announce();
    }
}
