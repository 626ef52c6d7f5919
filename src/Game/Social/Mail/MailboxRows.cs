using Engine;
using Engine.UI;
using Game.Frame;
using Game.UI;
using Protocol;

namespace Game.Social;

/// <summary>A letter in the mailbox: sealed until the player has opened it.</summary>
public class FBMailBoxSystemItemWindow : Component
{
    /// <summary>Whether its letter opens over the mailbox or in its place.</summary>
    protected virtual UIWindowType OpensAs => UIWindowType.PopupTip;

    public void Show(MailService letters, string mailId)
    {
        var listed = letters.Mails[mailId];
        Node.Find<Label>("Title")!.Text = letters.GetSystemMailTitle(listed);
        var reward = listed.Mail.Rewards.FirstOrDefault(static reward => (int)reward.RewardId >= 0);
        Node.Find("Diamond")!.Active = reward is not null;
        Node.Find("Number")!.Active = reward is not null;
        if (reward is not null)
        {
            Node.Find<Image>("Diamond")!.Sprite = UserData.Instance.GetResourceIcon((int)reward.RewardId);
            Node.Find<Label>("Number")!.Text = letters.ParseRewardNumText((int)reward.RewardId, (int)reward.RewardValue);
        }
        ShowSeal(!letters.GetIsReadStateById(mailId));
        Get<Button>()!.OnClick(Open);
        Node.Find<Button>("Button")!.OnClick(Open);

        void Open()
        {
            letters.SetIsReadStateById(mailId, true);
            letters.RefreshRedDot();
            ShowSeal(false);
            letters.OpenMail(mailId, OpensAs);
        }
    }

    private void ShowSeal(bool isNew)
    {
        Node.Find("New")!.Active = isNew;
        Node.Find<Image>("Image")!.Show(isNew ? "social/letter-closed" : "social/letter-open");
    }
}

/// <summary>A friend's gift to accept, or a wish to grant.</summary>
public class FBMailBoxFriendItemWindow : Component
{
    public void Show(FriendsService friends, string giftId)
    {
        var gift = friends.FBGifts[giftId].Gift;
        var isGift = gift.GiftStatus == GiftStatus.Sent;
        // Of somebody who is not among her friends only the button is shown.
        if (friends.FBFriends.GetValueOrDefault(gift.SenderFacebookId) is { } sender)
        {
            Node.Find<Label>("Name")!.Text = sender.Info.Name;
            Node.Find<Label>("Desc")!.Key = isGift ? "UI_mailbox_panel_info_text" : "UI_mailbox_panel_needhelp_text";
            Node.Find<Label>("Button/Label")!.Key = isGift ? "UI_mailbox_panel_accept_btn" : "UI_mailbox_panel_help_text";
            Node.Find("Diamond")!.Active = isGift;
            Node.Find("Number")!.Active = isGift;
            friends.AddHead(Node.Find("Image"), sender.Info.Id);
        }
        else
        {
            // The list knows its rows by name. This one is made anew with the next list, which may bring the sender.
            Node.Name = "";
        }
        Node.Find("New")!.Active = friends.IsNew(giftId);
        Node.Find<Button>("Button")!.OnClick(Open);

        void Open()
        {
            PostOffice.Instance.Marks[giftId] = true;
            friends.RefreshRedDot();
            Node.Find("New")!.Active = false;
            if (!friends.FBGifts.ContainsKey(giftId))
                return;
            if (isGift)
                friends.ClaimGifts([giftId], Node.Find("Diamond")!.CanvasPosition);
            else
                friends.ReplyGifts([giftId]);
        }
    }
}

public sealed class HotelFBMailBoxSystemItemController : FBMailBoxSystemItemWindow
{
    protected override UIWindowType OpensAs => UIWindowType.Normal;
}

public sealed class HotelFBMailBoxFriendItemController : FBMailBoxFriendItemWindow;
