/*
 * Shows either letters or friends' gifts as rows, or a picture with a hint when there are none.
 * PrivateAwake finds the content and builds the tabs, so it must run before SelectTab, which
 * OnOpenWindow calls. Selecting a tab draws what the models already hold and then asks the server
 * for a newer list; the models' events redraw the tab in view. Derived windows name their models
 * in Uses and their kinds of row in Refresh, and share the rest.
 */
using Engine;
using Engine.UI;
using Game.Frame;
using Game.UI;
using Sdk.Network;
using static Game.Social.MailService;

namespace Game.Social;

/// <summary>Letters on one tab, friends' gifts and wishes on the other. It keeps no data: the rows follow the models.</summary>
public abstract class MailboxWindow : UIWindow
{
    private TabRow tabs = null!;
    private GameObject content = null!;

    /// <summary>
    /// Zero until the first selection, which equals neither tab, so the first call of SelectTab is
    /// not taken for a repetition.
    /// </summary>
    public MailType TabType { get; private set; }

    protected abstract (MailService Letters, FriendsService Friends, string SignIn) Uses { get; }

    protected virtual string CloseSound => "sfx_ui_Common_Cancel";

    private static bool IsBound => AccountManager.Instance.HasBindFacebook();

    public void SelectTab(MailType tab)
    {
        if (tab == TabType)
            return;
        TabType = tab;
        tabs.Show((int)tab);
        // Drawn before the request, so the known rows show at once; the answer arrives later as an
        // event. Without a connection these rows are all there is.
        Refresh();
        content.Anchored = Vector2.Zero;
        if (!PostOffice.IsOpen)
            return;
        if (tab == MailType.System)
            Uses.Letters.RequestMailList();
        else if (IsBound)
            Uses.Friends.RequestFacebookFriendsList();
    }

    public virtual void Refresh() => ShowRows<FBMailBoxSystemItemWindow, FBMailBoxFriendItemWindow>();

    protected void ShowRows<TLetter, TGift>()
        where TLetter : FBMailBoxSystemItemWindow, new()
        where TGift : FBMailBoxFriendItemWindow, new()
    {
        // The rows follow the Order of the server's list, as a dictionary promises no order.
        // RowList fills a row only when it creates it, so a row that stays keeps its old texts
        // even if its letter has changed.
        var (letters, friends, _) = Uses;
        if (TabType == MailType.System)
            RowList.Show<TLetter>(
                content,
                CardPassResPathConfig.CardPassFBMailBoxSystemItemResName,
                letters.Mails.OrderBy(static each => each.Value.Order).Select(static each => each.Key),
                (row, id) => row.Show(letters, id)
            );
        else
            RowList.Show<TGift>(content, CardPassResPathConfig.CardPassFBMailBoxFriendItemResName, GiftsOf(friends), (row, id) =>
                row.Show(friends, id)
            );
        // Has to come after the rows, because it looks at the children of the content to see
        // whether the tab is empty.
        RefreshMessageMark();
    }

    protected override void PrivateAwake()
    {
        content = GetItem("Root/Scroll View/Viewport/Content");
        // The buttons stand in the order of MailType, since the tab number is cast to it.
        tabs = new TabRow(tab => SelectTab((MailType)tab), GetItem("Root/SystemButton"), GetItem("Root/FriendButton"));
        GetItem<RedPointController>("Root/SystemButton/SystemReminder").SetData(Uses.Letters.RedDot);
        GetItem<RedPointController>("Root/FriendButton/SystemReminder").SetData(Uses.Friends.RedDot);
        GivesWayTo<LetterWindow>();
        GivesWayTo<FBLoginFirstController>();
        BindClick("Root/BGGroup/CloseButton", () => Close(), CloseSound);
        // If the account has been bound in the meantime, a redraw is enough to replace the
        // invitation; otherwise the sign-in window opens.
        BindClick("Root/FBButton", () =>
        {
            if (IsBound)
                Refresh();
            else
                UIManager.Instance.OpenWindow(Uses.SignIn);
        });
    }

    protected override void AddEventListener()
    {
        AddEvent([EventEnum.REFRESH_SYSTEM_MAIL, EventEnum.CLAIMED_SYSTEM_MAIL_REWARD], () => RefreshTab(MailType.System));
        AddEvent([EventEnum.REFRESH_FRIEND_MAIL, EventEnum.CLAIMED_FRIEND_GIFT, EventEnum.REPLIED_FRIEND_GIFT], () =>
            RefreshTab(MailType.Friend)
        );
    }

    protected override void OnOpenWindow(object[] objs) => SelectTab(Optional(objs, 0, or: MailType.System));

    /// <summary>
    /// Without a bound account or any known friends the list is empty, even if gifts are stored.
    /// </summary>
    private static IEnumerable<string> GiftsOf(FriendsService friends) =>
        IsBound && friends.FBFriends.Count > 0
            ? friends.FBGifts.OrderBy(static each => each.Value.Order).Select(static each => each.Key)
            : [];

    /// <summary>
    /// The other tab needs no redraw, because SelectTab draws it when it is chosen.
    /// </summary>
    private void RefreshTab(MailType tab)
    {
        if (tab == TabType)
            Refresh();
    }

    private void RefreshMessageMark()
    {
        var isEmpty = !content.Children.Any();
        var isFriends = TabType == MailType.Friend;
        // An unbound account has no gift rows, so the friends' tab is empty then. The invitation
        // to join takes the place of the empty picture; the two are never shown together.
        var mustJoin = isFriends && !IsBound;
        GetItem("Root/Scroll View").Active = !isEmpty;
        GetItem("Root/MidImage").Active = isEmpty && !mustJoin;
        GetItem("Root/Facebook").Active = mustJoin;
        GetItem("Root/FBButton").Active = mustJoin;
        GetItem<Image>("Root/MidImage/Picture").Show(isFriends ? "social/gift-heart" : "social/letter-open");
        // The first case that fits wins: being offline hides the other reasons. An empty letters
        // tab points to the friends' tab if the red dot there is lit.
        var (title, hint) =
            !PostOffice.IsOpen ? ("UI_mail_offline", "UI_mail_offline_hint")
            : isFriends ? ("UI_mail_no_gifts", "UI_mail_no_gifts_hint")
            : RedPointCenter.Instance.Get(Uses.Friends.RedDot) > 0 ? ("UI_mail_see_gifts", "UI_mail_see_gifts_hint")
            : ("UI_mail_empty", "UI_mail_empty_hint");
        GetItem<Label>("Root/MidImage/Title").Key = title;
        GetItem<Label>("Root/MidImage/Hint").Key = hint;
    }
}

[WindowPath(Path)]
public sealed class FBMailBoxWindow : MailboxWindow
{
    public const string Path = "CardPassMapUI/TipPrefabs/FBMailBox";

    protected override (MailService Letters, FriendsService Friends, string SignIn) Uses =>
        (MailModel.Instance, FBModel.Instance, FBLoginFirstController.Path);

    protected override string CloseSound => "sfx_ui_Common_ClickButton";

    protected override void PrivateAwake()
    {
        base.PrivateAwake();
        OpenSound = "Solitaire_Pop01";
        // A click on the cover around the window closes it just as the button does.
        BindCover("MaskImg", () => Close(), CloseSound);
    }
}

[WindowPath(UINameConst.FBMailBox)]
public sealed class HotelFBMailBoxController : MailboxWindow
{
    protected override (MailService Letters, FriendsService Friends, string SignIn) Uses =>
        (HotelMailModel.Instance, HotelFBModel.Instance, HotelFBLoginFirstController.Path);

    /// <summary>
    /// These rows differ in how a letter opens: as a normal window instead of a pop-up over the
    /// mailbox.
    /// </summary>
    public override void Refresh() => ShowRows<HotelFBMailBoxSystemItemController, HotelFBMailBoxFriendItemController>();
}
