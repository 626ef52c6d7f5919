using Friends = System.Collections.Generic.List<Sdk.Network.FacebookFriendInfoModel>;

namespace Sdk.Network;

public sealed partial class FacebookManager
{
    /// <summary>
    /// For a game server that refuses the service's token. Nothing to do: the next list of friends fails too, and asks the player
    /// then.
    /// </summary>
    public void OnFacebookAuthExpire() { }

    /// <summary>The friends who could be invited. The action is not called without an account.</summary>
    public void GetFBFriendInvitable(Action<Friends> action)
    {
        if (AccountManager.Instance.HasBindFacebook())
            GetFriends("/me/invitable_friends?fields=id,name,picture", action);
    }
}
