using Game.Frame;
using Game.Homecoming;
using Game.UI;
using Sdk.Core;
using Sdk.Network;
using Sdk.Plugins;

namespace Game.Social;

/// <summary>Keeps the models of letters and gifts, and asks for new ones whenever the player comes home.</summary>
public sealed class PostOffice : Manager<PostOffice>
{
    private readonly EventListeners events = new();

    /// <summary>Whether a request can be answered.</summary>
    public static bool IsOpen => APIManager.Instance is { Link: not null, HasNetwork: true } && AccountManager.Instance.HasLogin;

    internal MailModel Letters { get; } = new();

    internal HotelMailModel HotelLetters { get; } = new();

    internal FBModel Friends { get; } = new();

    internal HotelFBModel HotelFriends { get; } = new();

    internal ReadMarks Marks { get; } = new();

    internal Claims Claims { get; private set; } = new();

    private static bool IsHome => HomeBar.Instance is { mIsOpen: true };

    /// <summary>Called at the start and when another save was loaded: the lists belong to the old one.</summary>
    public void Init()
    {
        Claims = new();
        Letters.Mails.Clear();
        HotelLetters.Mails.Clear();
        ForgetFriends();
        Letters.CooldownTick = 0;
        HotelLetters.CooldownTick = 0;
        Friends.CooldownTick = 0;
        HotelFriends.CooldownTick = 0;
    }

    protected override void Awake()
    {
        events.Add(EventEnum.OnMainUIOpen, _ => Look());
        events.Add(EventEnum.LOGIN_STATE_CHANGED, _ =>
        {
            NewEventModel.Instance.GetUpdateInfo();
            Look();
        });
        // A gift also grants the wish of the guest who gets it. The new list takes the wish out of the mailbox, and lets the club's
        // window say when everybody was served.
        events.Add([EventEnum.SENTTO_FRIEND_GIFT, EventEnum.ASKEDFOR_FRIEND_GIFT], Friends.RequestGifts);
    }

    protected override void OnDestroy()
    {
        events.RemoveAll();
        base.OnDestroy();
    }

    protected override void Update(float dt)
    {
        Letters.Tick(dt);
        HotelLetters.Tick(dt);
        Friends.Tick(dt);
        HotelFriends.Tick(dt);
    }

    private void Look()
    {
        RedPointCenter.Instance.Set("menu.fbbind", Friends.ShouldShowFBBindingIcon() ? 1 : 0);
        if (!IsHome || !IsOpen)
            return;
        Letters.RequestMailList();
        ContactUsModel.Instance.CheckForAnswer();
        if (!AccountManager.Instance.HasBindFacebook())
            ForgetFriends();
        // Without the club's token, each request would ask the player to sign in again.
        else if (SDK.GetInstance().SocialNetwork.IsAccessTokenActive)
            Friends.RequestFacebookFriendsList();
    }

    private void ForgetFriends()
    {
        Friends.ClearFriendListAndGiftList();
        HotelFriends.ClearFriendListAndGiftList();
    }
}
