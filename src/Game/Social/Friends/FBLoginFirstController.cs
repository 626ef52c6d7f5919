using Game.Ads;
using Game.Frame;
using Game.Homecoming;
using Game.Hotel;
using Game.UI;
using Game.Wallet;
using Sdk.Network;
using static Protocol.BiEventQuillane.Types;

namespace Game.Social;

/// <summary>Asks the player to join the Beach Club.</summary>
[WindowPath(Path)]
public class FBLoginFirstController : UIWindow
{
    public const string Path = "CardLoginUI/Prefabs/FBLoginFirst";

    // The reward for joining that the statistics count. The player does not get it.
    private const int BindCoins = 1000;

    private string? openFrom;

    protected virtual (string Failure, bool Reports) Look => ("UI_connect_failed_facebook", false);

    private static AccountManager Account => AccountManager.Instance;

    /// <summary>
    /// Tells the statistics where the prompt was opened. From the home bar's button, the club's guests follow after joining.
    /// </summary>
    public void SendOpenBI(string data1)
    {
        openFrom = data1;
        if (Look.Reports)
            HotelBI.Instance.SendGameEvent(GameEventType.GameEventBindFacebookPop, data1, isAuto: true);
    }

    protected override void PrivateAwake()
    {
        GivesWayTo<Game.Account.SignInController>();
        BindClick("Root/BGGroup/CloseButton", () => Close(), "sfx_ui_Common_Cancel");
        BindClick("MaskImg", () => Close(), "sfx_ui_Common_Cancel");
        BindClick("Root/FirstButton", Join);
        BindClick("Root/LaterButton", () =>
        {
            Report(GameEventType.GameEventBindFacebookLater);
            Close();
        });
    }

    private void Report(GameEventType type, string? data1 = null, string? status = null)
    {
        if (Look.Reports)
            HotelBI.Instance.SendGameEvent(type, data1, status: status);
    }

    private void Join()
    {
        // The sign-in window closes this waiting sign while the player types.
        WaitingManager.Instance.OpenWindow();
        Report(GameEventType.GameEventBindFacebookBind, openFrom);
        AdLogicManager.Instance.IsNextBreakSpared = true;
        Account.BindFacebook(OnBound, static () => WaitingManager.Instance.CloseWindow());
    }

    private void OnBound(bool success)
    {
        WaitingManager.Instance.CloseWindow();
        if (!success)
        {
            Report(GameEventType.GameEventBindFacebookFail, Account.LastErrorMessage, "False");
            CommonUtils.Tell(Account.WasPasswordWrong ? "UI_account_wrong_password" : Look.Failure);
            return;
        }
        if (Look.Reports)
            SolitaireBIManager.Instance.SendItemChangeEvent(
                "Coin",
                BindCoins,
                CardPlayerModle.Instance.GetPlayerCoinCount(),
                new(Game.Wallet.ItemChangeReason.BindFacebook)
            );
        EventDispatcher.Queue(EventEnum.LOGIN_STATE_CHANGED);
        EventDispatcher.Announce(EventEnum.CardPass_FaceBookBindSuccess, Account.GetFacebookId());
        if (openFrom != ClubButton.Source || HomeBar.Instance is not { mIsOpen: true })
        {
            Close();
            return;
        }
        // The player wanted to see the club's guests, so their window opens next.
        CloseWindowWithinUIMgr();
        UIManager.Instance.OpenWindow(HotelInviteBackgroundController.Path);
    }
}

[WindowPath(Path), WindowPath("HotelUI/FBLoginFirst")]
public sealed class HotelFBLoginFirstController : FBLoginFirstController
{
    public new const string Path = "Osk3UI/FBLoginFirst/FBLoginFirst";

    protected override (string Failure, bool Reports) Look => ("UI_bind_fb_fail_authen_error_text", true);

    protected override void OnOpenWindow(object[] objs) =>
        HotelUtils.SetUIBgTheme(GetItem("Root/BGGroup"), Hotel.ClientMgr.Instance.CurActivityMapType);
}
