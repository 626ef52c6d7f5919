/*
 * Shows the hotel's friends window with its tabs for sending, asking and inviting. OnOpenWindow
 * picks a tab, and SelectTab clears the rows, draws what HotelFBModel already holds and then asks
 * for a newer list. That list comes back as a REFRESH_FACEBOOK_FRIENDS event, which draws the tab
 * again, while answered sends and wishes only take away their rows. The window keeps no friend
 * data of its own, only the selected tab and the row container.
 */
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Config;
using Game.Config.Hotel;
using Game.Frame;
using Game.UI;
using Sdk.Network;

namespace Game.Social;

/// <summary>
/// The player's friends: those to whom she may send a gift today, those whom she may ask for one, and an invitation for a new
/// friend.
/// </summary>
[WindowPath(Path)]
public sealed class HotelInviteBackgroundController : UIWindow
{
    public const string Path = UINameConst.InviteBackroundUI;

    private const string Page = "Store/Image/";
    private const string Buttons = Page + "LayoutButton/";

    private TabRow tabs = null!;
    private GameObject content = null!;

    /// <summary>
    /// The numbers start at 1 so that the initial SelectTabType, 0, is no tab. If Send were 0,
    /// opening on it would look like no change, and SelectTab would return without rows or a
    /// request.
    /// </summary>
    public enum TabType
    {
        Send = 1,
        Ask = 2,
        Invite = 3,
    }

    public TabType SelectTabType { get; private set; }

    protected override string Body => "Store";

    private static HotelFBModel Friends => HotelFBModel.Instance;

    private static bool IsBound => AccountManager.Instance.HasBindFacebook();

    /// <summary>
    /// With links, the text names the level a friend has to reach; otherwise it is a plain
    /// explanation without a reward.
    /// </summary>
    private static string HowTo =>
        ShareModel.HasLinks
            ? LocalizationManager.Say("UI_social_invite_howto_msg", CommonUtils.GetLevelIndex(ShareModel.InvitedUntil))
            : Label.Translate("UI_social_invite_howto");

    public void SelectTab(TabType tab)
    {
        if (tab == SelectTabType)
            return;
        SelectTabType = tab;
        tabs.Show((int)tab);
        // The old rows must go before Refresh, which decides by content's children whether there
        // is a list. Rows left from Send would bring up the list on the Invite tab.
        content.DestroyChildren();
        Refresh();
        // Comes last, so that the known friends are on screen while the request runs.
        Fetch();
    }

    /// <summary>
    /// Sets each part of the page from the tab, the rows and the login, so it can run at any time.
    /// On Send with two open friends, the list, its hint and the button for all are shown and the
    /// note is hidden; with none left, the note takes their place.
    /// </summary>
    public void Refresh()
    {
        var invites = SelectTabType == TabType.Invite;
        var sends = SelectTabType == TabType.Send;
        if (!invites)
            ShowRows(sends);
        // Read after ShowRows has built the rows. On the Invite tab no rows are built, so this is
        // false there.
        var hasRows = content.Children.Any();
        GetItem(Page + "Scroll View").Active = hasRows;
        GetItem(Page + "InviteItem1").Active = invites;
        ShowNote(!invites && !hasRows);
        GetItem(Buttons + "SendallButton").Active = hasRows;
        GetItem(Buttons + "InviteButton2").Active = invites;
        GetItem(Buttons + "InviteButton3").Active = invites;
        GetItem(Buttons + "InviteButton").Active = !invites;
        // The Invite tab leaves this out, since its InviteButton3 prompts for the login by itself.
        GetItem(Buttons + "LoginButton").Active = !IsBound && !invites;
        GetItem<Label>(Buttons + "SendallButton/Label").Key = sends ? "UI_button_send_all" : "UI_button_ask_all";
        var hint = GetItem<Label>(Page + "Hint");
        hint.Node.Active = hasRows;
        hint.Key = sends ? "UI_friends_hint_send" : "UI_friends_hint_ask";
    }

    protected override void PrivateAwake()
    {
        content = GetItem(Page + "Scroll View/Viewport/Content");
        // The buttons stand in the order of TabType, because the row and the enum exchange plain
        // numbers: Show takes one and the callback returns one.
        tabs = new TabRow(
            tab => SelectTab((TabType)tab),
            GetItem(Page + "StorButton"),
            GetItem(Page + "DiamondButton"),
            GetItem(Page + "InviteButton")
        );
        BindClick(Page + "close", () => Close(), "sfx_ui_Common_Cancel");
        // The prompt under its hotel path: only an invitation that needs an account is counted as one.
        BindClick(Buttons + "LoginButton", static () =>
            UIManager.Instance.OpenWindow("HotelUI/FBLoginFirst", UIWindowType.Normal)
        );
        BindClick(Buttons + "InviteButton", () => SelectTab(TabType.Invite));
        BindClick(Buttons + "InviteButton2", () => Invite(ShareModel.Instance.SystemInvite));
        // This way of inviting needs a bound account, unlike InviteButton2, so without one the tap
        // leads to the login prompt.
        BindClick(Buttons + "InviteButton3", () =>
        {
            if (IsBound)
                Invite(ShareModel.Instance.MessagerInvite);
            else
                OfferToJoin();
        });
        BindClick(Buttons + "SendallButton", () =>
        {
            if (SelectTabType == TabType.Send)
                Friends.SendAllGifts();
            else
                Friends.AskAllGifts();
        });
        var reward = $"{HotelConfigManager.Instance.HotelGlobalConfig.InviteRewardDiamond}";
        GetItem<Label>(Page + "InviteItem1/Text2").Text = "+" + reward;
        // The reward is displayed only where ShareModel has links.
        GetItem(Page + "InviteItem1/Text2").Active = ShareModel.HasLinks;
        foreach (var button in (string[])["InviteButton2", "InviteButton3"])
        {
            GetItem<Label>($"{Buttons}{button}/Tag/Label").Text = reward;
            GetItem($"{Buttons}{button}/Tag").Active = ShareModel.HasLinks;
        }
        GetItem<Label>(Page + "InviteItem1/InviteItemText").Text = HowTo;
    }

    protected override void AddEventListener()
    {
        AddEvent(EventEnum.LOGIN_STATE_CHANGED, _ => Refresh());
        AddEvent(EventEnum.REFRESH_FACEBOOK_FRIENDS, _ =>
        {
            Refresh();
            // Nobody else is on the way now.
            SkipWait();
        });
        // Each event names its own tab, as the answer may arrive after the player has moved to
        // another one.
        AddEvent<SenttoFriendGiftEvent>(EventEnum.SENTTO_FRIEND_GIFT, sent => RemoveRows(TabType.Send, sent.FacebookIds));
        AddEvent<AskedforFriendGiftEvent>(EventEnum.ASKEDFOR_FRIEND_GIFT, asked => RemoveRows(TabType.Ask, asked.FacebookIds));
    }

    protected override void OnOpenWindow(object[] objs)
    {
        // The opener may pass a tab as its first argument. Without a bound account it is ignored,
        // because only Invite is of use then.
        var asked = Optional(objs, 0, or: TabType.Send);
        SelectTab(IsBound ? asked : TabType.Invite);
    }

    private void ShowRows(bool sends)
    {
        var open = sends ? Friends.FBFriendsSendingTo : Friends.FBFriendsAskingFor;
        // The dictionary promises no order, so the rows are sorted by the place each friend had in
        // the server's list.
        var ids = open.Values.OrderBy(static each => each.Order).Select(static each => each.Info.Id);
        // The row type decides whether its button sends or asks; the rest of the row is the same.
        if (sends)
            RowList.Show<HotelInviteSendItem>(content, InviteItem.Tree, ids, static (row, id) => row.Show(id));
        else
            RowList.Show<HotelInviteAskItem>(content, InviteItem.Tree, ids, static (row, id) => row.Show(id));
    }

    // That everybody was served is said with the next list, which comes at once: see PostOffice.
    private void RemoveRows(TabType tab, List<string> ids)
    {
        // The same friend can have a row under Send and under Ask. Without this test, a late
        // answer to a send would remove her row from the Ask tab.
        if (tab != SelectTabType)
            return;
        // Finds rows by their names, which have to be the friends' ids. ToList is needed because
        // destroying a row changes the children being walked.
        foreach (var row in content.Children.Where(row => ids.Contains(row.Name)).ToList())
            row.Destroy();
    }

    /// <summary>Says in place of the list why it is empty.</summary>
    private void ShowNote(bool on)
    {
        GetItem(Page + "InviteItem2").Active = on;
        // Friends without rows mean that all are done for today. With no friends at all, the note
        // says either that there are none or that the mailbox is offline, depending on
        // PostOffice.IsOpen.
        var isServed = Friends.FBFriends.Count > 0;
        GetItem<Label>(Page + "InviteItem2/Title").Key =
            isServed ? "UI_friends_done"
            : PostOffice.IsOpen ? "UI_friends_none"
            : "UI_mail_offline";
        GetItem<Label>(Page + "InviteItem2/Hint").Key = isServed ? "UI_friends_done_hint" : "";
        // Only a list that has not come yet is worth a wait.
        if (isServed)
            SkipWait();
    }

    private void SkipWait() => GetItem<Animator>(Page + "InviteItem2").Play("wait", from: 1);

    private static void OfferToJoin() =>
        UIManager
            .Instance.OpenWindow<HotelFBLoginFirstController>(HotelFBLoginFirstController.Path, UIWindowType.Normal)
            ?.SendOpenBI("invite");

    /// <summary>
    /// The callback runs when the player comes back to the game, whether or not she sent anything.
    /// GetOrAdd keeps one InviteReturn on the window, so a second invitation replaces the callback
    /// of the first.
    /// </summary>
    private void Invite(Action share) => Node.GetOrAdd<InviteReturn>().After(share, OnInviteCallback);

    // The reward comes only when the friend has played for a while.
    private static void OnInviteCallback() => CommonUtils.Tell(HowTo);

    /// <summary>
    /// Changing tabs quickly does not flood the server: within the cooldown the request is dropped,
    /// and the tab shows what is already loaded.
    /// </summary>
    private static void Fetch()
    {
        if (IsBound && PostOffice.IsOpen)
            Friends.RequestFacebookFriendsList();
    }
}
