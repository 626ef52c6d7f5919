using Engine.UI;
using Game.Ads;
using Game.Frame;
using Game.Hotel;
using Game.UI;
using Sdk.Network;
using static Protocol.BiEventQuillane.Types.GameEventType;

namespace Game.Account;

/// <summary>Connects the player to one of the two accounts.</summary>
[WindowPath(Path)]
public sealed class AppleLoginController : UIWindow
{
    public const string Path = "Osk3UI/AppleLogin/AppleLogin";

    private const string Social = "Root/ButtonGroup/FBButton", Second = "Root/ButtonGroup/AppleButton";
    private const string SocialFailed = "UI_bind_fb_fail_authen_error_text";

    private static AccountManager Account => AccountManager.Instance;

    public static AppleLoginController? Open() => UIManager.Instance.OpenWindow<AppleLoginController>(UIWindowType.Normal);

    /// <summary>Binds an account behind the waiting wheel. When that fails she reads why; who gives up knows why.</summary>
    public static void Connect(Action<Action<bool>, Action> bind, string failure, Action connected, Action? failed = null)
    {
        WaitingManager.Instance.OpenWindow();
        bind(success =>
        {
            WaitingManager.Instance.CloseWindow();
            if (success)
            {
                connected();
                return;
            }
            failed?.Invoke();
            CommonUtils.Tell(Account.WasPasswordWrong ? "UI_account_wrong_password" : failure);
        }, static () => WaitingManager.Instance.CloseWindow());
    }

    /// <summary>At the title picture: the window stays, without the button that was used.</summary>
    public void InitFromLogin()
    {
        BindClick(Social, () =>
        {
            HotelBI.Instance.SendGameEvent(GameEventLoginTapFacebook, "login");
            Connect(Account.BindFacebook, SocialFailed, () => SignedIn(Social));
        });
        BindClick(Second, () => Connect(Account.BindApple, "UI_Apple_accesstoken_ru_pwchange_text", () => SignedIn(Second),
            static () => HotelBI.Instance.SendGameEvent(GameEventLoginAppleFailed, "login")));
    }

    /// <summary>From the settings: the window closes when the account is bound.</summary>
    public void InitInGame()
    {
        BindClick(Social, () => Bind(Account.BindFacebook, SocialFailed));
        BindClick(Second, () => Bind(Account.BindApple, "UI_bind_Apple_fail_authen_error_text"));
    }

    protected override void PrivateAwake()
    {
        BindClick("Root/TitleGroup/close", () => Close(), "sfx_ui_Common_Cancel");
        GetItem("Root/Inside").Active = APIManager.Instance.Link is { IsInside: true };
    }

    /// <summary>The argument true stands for <see cref="InitInGame"/>, for callers that know only the path.</summary>
    protected override void OnOpenWindow(object[] objs)
    {
        Show(Social, Account.HasBindFacebook(), "__BurronText_Blue", "__FBAwardBG", "UI_login_fb_login");
        Show(Second, Account.HasBindApple(), "__BurronText_Black", "__AppleAwardBG", "UI_login_apple_signin");
        if (objs is [true]) InitInGame();
    }

    public override bool OnBackKey()
    {
        Close();
        return true;
    }

    private void Show(string path, bool isBound, string label, string badge, string offer)
    {
        GetItem<Label>($"{path}/Image/{label}").Key = isBound ? "UI_button_connected" : offer;
        GetItem($"{path}/Image/{badge}").Active = !isBound;
        GetItem($"{path}/Image/Tick").Active = isBound;
        GetItem<Button>(path).Interactable = !isBound;
    }

    private void Bind(Action<Action<bool>, Action> bind, string failure)
    {
        AdLogicManager.Instance.specialOrder = true;
        Connect(bind, failure, () =>
        {
            EventDispatcher.Instance.DispatchEvent(new BaseEvent(EventEnum.LOGIN_STATE_CHANGED));
            Close();
            if (SceneFsm.mInstance.ClientInited) CommonTipsCtrl.Instance.OpenTips("UI_bind_done");
        });
    }

    private void SignedIn(string button)
    {
        if (mIsOpen) GetItem(button).Active = false;
        SignIn.Announce();
    }
}
