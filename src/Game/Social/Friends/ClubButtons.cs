using Engine;
using Engine.UI;
using Game.Homecoming;
using Game.UI;
using Sdk.Network;

namespace Game.Social;

/// <summary>A way to the club, or to its guests, on a button of any screen.</summary>
public abstract class ClubButton : Component
{
    /// <summary>Tells the prompt to join, for the statistics, that one of these buttons opened it.</summary>
    public const string Source = "lobby";

    public abstract void OnClick();

    protected static T Create<T>(string tree, GameObject parent)
        where T : ClubButton, new() => GameObject.Instantiate(Resources.Load<GameObject>(tree)!, parent).Add<T>();

    /// <summary>Shows or hides the home bar's own button; null while there is no bar.</summary>
    protected static T? Attach<T>(string path, bool show)
        where T : ClubButton, new()
    {
        if (HomeBar.Instance?.Node.Find(path) is not { } button)
            return null;
        button.Active = show;
        return button.GetOrAdd<T>();
    }

    protected override void Awake() => Node.GetOrAdd<Button>().OnClick(OnClick);
}

/// <summary>The level map's button for a player who has not joined.</summary>
public sealed class FBLoginFirstButtonController : ClubButton
{
    public static FBLoginFirstButtonController CreateButton(GameObject parent) =>
        Create<FBLoginFirstButtonController>(CardPassResPathConfig.CardPassFBLoginFirstButtonResName, parent);

    public override void OnClick()
    {
        if (!AccountManager.Instance.HasBindFacebook())
            UIManager.Instance.OpenWindow<FBLoginFirstController>(UIWindowType.Normal)?.SendOpenBI(Source);
    }
}

/// <summary>The level map's button for a member.</summary>
public sealed class InviteButtonController : ClubButton
{
    public static InviteButtonController CreateButton(GameObject parent) =>
        Create<InviteButtonController>(CardPassResPathConfig.CardPassInviteButtonResName, parent);

    public override void OnClick() => UIManager.Instance.OpenWindow<InviteFriendWindow>(UIWindowType.PopupTip);
}

/// <summary>The home bar's button for a player who has not joined.</summary>
public sealed class HotelFBLoginFirstButtonController : ClubButton
{
    public const string FaceBookBtnPath = "Root/IntegrationButton/IntegrationUI/FacebookButton";

    public static HotelFBLoginFirstButtonController? AttachOnPath(bool show) =>
        Attach<HotelFBLoginFirstButtonController>(FaceBookBtnPath, show);

    public override void OnClick()
    {
        if (!AccountManager.Instance.HasBindFacebook())
            UIManager
                .Instance.OpenWindow<HotelFBLoginFirstController>(HotelFBLoginFirstController.Path, UIWindowType.PopupTip)
                ?.SendOpenBI(Source);
    }
}

/// <summary>The home bar's button for a member.</summary>
public sealed class HotelInviteButtonController : ClubButton
{
    public const string inviteBtnPath = "Root/IntegrationButton/IntegrationUI/InviteButton";

    public static HotelInviteButtonController? AttachOnPath(bool show) =>
        Attach<HotelInviteButtonController>(inviteBtnPath, show);

    public override void OnClick() =>
        UIManager.Instance.OpenWindow(
            HotelInviteBackgroundController.Path,
            UIWindowType.PopupTip,
            HotelInviteBackgroundController.TabType.Invite
        );
}
