using Engine;
using Engine.UI;
using Game.UI;
using Sdk.Network;

namespace Game.Social;

/// <summary>A way to the club, or to its guests, on a button of any screen.</summary>
public abstract class ClubButton : Component
{
    public abstract void OnClick();

    protected static T Create<T>(string tree, GameObject parent)
        where T : ClubButton, new() => GameObject.Instantiate(Resources.Load<GameObject>(tree)!, parent).Add<T>();

    protected override void Awake() => Node.GetOrAdd<Button>().OnClick(OnClick);
}

/// <summary>The level map's button for one who has not joined.</summary>
public sealed class FBLoginFirstButtonController : ClubButton
{
    public static FBLoginFirstButtonController CreateButton(GameObject parent) =>
        Create<FBLoginFirstButtonController>(CardPassResPathConfig.CardPassFBLoginFirstButtonResName, parent);

    public override void OnClick()
    {
        if (!AccountManager.Instance.HasBindFacebook())
            UIManager.Instance.OpenWindow<FBLoginFirstController>(UIWindowType.Normal)?.SendOpenBI(FriendsButton.Source);
    }
}

/// <summary>The level map's button for a member.</summary>
public sealed class InviteButtonController : ClubButton
{
    public static InviteButtonController CreateButton(GameObject parent) =>
        Create<InviteButtonController>(CardPassResPathConfig.CardPassInviteButtonResName, parent);

    public override void OnClick() => UIManager.Instance.OpenWindow<InviteFriendWindow>(UIWindowType.PopupTip);
}
