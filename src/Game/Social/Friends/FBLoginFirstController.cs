/*
 * Runs the prompt to join the club, in one form for the card game and one for the hotel, told
 * apart by IsHotels. The opener calls SendOpenBI to note the source, then Join puts up a waiting
 * sign and starts the sign-in. OnBound takes the sign down; a failure leaves the prompt open with
 * a message, a success is announced and closes it.
 */
using Game.Ads;
using Game.Frame;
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

    /// <summary>
    /// Stays null when the window is opened without SendOpenBI, as the developer samples do; the
    /// bind report then has no source.
    /// </summary>
    private string? openFrom;

    /// <summary>Only the hotel's prompt reports to the statistics.</summary>
    protected virtual bool IsHotels => false;

    /// <summary>
    /// Each form has its own waiting sign. IsHotels is fixed for a class, so the sign that Join
    /// opens is the one that gets closed.
    /// </summary>
    private WaitingManager Waiting => IsHotels ? WaitingManager.Instance : WaitingCtrl.Instance;

    private static AccountManager Account => AccountManager.Instance;

    /// <summary>Notes where the prompt was opened, for the statistics.</summary>
    public void SendOpenBI(string data1)
    {
        openFrom = data1;
        if (IsHotels)
            HotelBI.Instance.SendGameEvent(GameEventType.GameEventBindFacebookPop, data1, isAuto: true);
    }

    protected override void PrivateAwake()
    {
        GivesWayTo<Game.Account.SignInController>();
        BindClick("Root/BGGroup/CloseButton", () => Close(), "sfx_ui_Common_Cancel");
        BindClick("Root/FirstButton", Join);
        BindClick("Root/LaterButton", () =>
        {
            Report(GameEventType.GameEventBindFacebookLater);
            Close();
        });
        // What follows is for the card game only: its own opening sound, and a tap beside the
        // prompt closes it. The hotel's prompt leaves by its buttons.
        if (IsHotels)
            return;
        OpenSound = "Solitaire_Pop01";
        BindCover("MaskImg", () => Close(), "sfx_ui_Common_Cancel");
    }

    private void Report(GameEventType type, string? data1 = null, string? status = null)
    {
        if (IsHotels)
            HotelBI.Instance.SendGameEvent(type, data1, status: status);
    }

    private void Join()
    {
        // The sign-in window closes this waiting sign while the player types.
        Waiting.OpenWindow();
        Report(GameEventType.GameEventBindFacebookBind, openFrom);
        AdLogicManager.Instance.IsNextBreakSpared = true;
        // The second callback takes down only the waiting sign, so the prompt remains for another
        // try.
        Account.BindFacebook(OnBound, () => Waiting.CloseWindow());
    }

    private void OnBound(bool success)
    {
        Waiting.CloseWindow();
        if (!success)
        {
            Report(GameEventType.GameEventBindFacebookFail, Account.LastErrorMessage, "False");
            CommonUtils.Tell(IsHotels ? "UI_bind_fb_fail_authen_error_text" : "UI_connect_failed_facebook");
            return;
        }
        // The hotel only records a change of coins, with the balance as it is and the 1000 not
        // added. The card game instead passes the new id to its listeners.
        if (IsHotels)
            SolitaireBIManager.Instance.SendItemChangeEvent(
                "Coin",
                BindCoins,
                CardPlayerModle.Instance.GetPlayerCoinCount(),
                new(Game.Wallet.ItemChangeReason.BindFacebook)
            );
        else
            EventDispatcher.Announce(EventEnum.CardPass_FaceBookBindSuccess, Account.GetFacebookId());
        // Sent for both forms, after the branch for each, so listeners to the sign-in state need
        // not know which prompt was used.
        EventDispatcher.Queue(EventEnum.LOGIN_STATE_CHANGED);
        CloseWindowWithinUIMgr();
    }
}

[WindowPath(Path), WindowPath("HotelUI/FBLoginFirst")]
public sealed class HotelFBLoginFirstController : FBLoginFirstController
{
    /// <summary>
    /// Hides the inherited Path. Name the class whose prompt is meant, because
    /// FBLoginFirstController.Path still leads to the card game's.
    /// </summary>
    public new const string Path = "Osk3UI/FBLoginFirst/FBLoginFirst";

    protected override bool IsHotels => true;

    protected override void OnOpenWindow(object[] objs) => CommonUtils.DressBackdrop(GetItem("Root/BGGroup"));
}
