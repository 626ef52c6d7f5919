/*
 * Fills one row of the friends window and ties its button to a gift or a wish for that one friend.
 * The sealed types fix the service and the direction, so that RowList can create them without
 * arguments.
 */
using Engine;
using Engine.UI;

namespace Game.Social;

/// <summary>A friend with the button that sends a gift or asks for one.</summary>
public abstract class InviteItem(FriendsService friends, bool sends) : Component
{
    public const string Tree = "UI/Osk3UI/Invite/InviteItem";

    public void Show(string id)
    {
        // The id must still be in FBFriends; the indexer throws otherwise.
        Node.Find<Label>("Desc")!.Text = friends.FBFriends[id].Info.Name;
        Node.Find("Guest")!.Active = id.StartsWith(FriendHeadController.Guest, StringComparison.Ordinal);
        Node.Find<Label>("Button/Label")!.Key = sends ? "UI_friends_tab_send" : "UI_friends_tab_ask";
        Node.Find<Button>("Button")!.OnClick(sends ? () => friends.SendGifts([id]) : () => friends.AskGifts([id]));
        friends.AddHead(Node.Find("Image"), id);
    }
}

public sealed class HotelInviteSendItem() : InviteItem(HotelFBModel.Instance, sends: true);

public sealed class HotelInviteAskItem() : InviteItem(HotelFBModel.Instance, sends: false);
