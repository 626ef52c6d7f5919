using Engine;
using Engine.Data;
using Game.Hotel;
using Game.UI;
using Sdk.Network;

namespace Game.Social;

/// <summary>
/// On the home bar: leads to the club, and once she is a member to its guests. Its dot is there until she has looked.
/// </summary>
public sealed class FriendsButton : ClubButton
{
    public const string Source = "lobby";

    // After gift, mailbox and tasks have had their turn.
    private const int FromLevel = 20016;
    private const string SeenKey = "FriendsButtonSeen";

    private static bool IsBound => AccountManager.Instance.HasBindFacebook();

    public static GameObject? Create(GameObject parent)
    {
        if (APIManager.Instance.Link is null || !IsBound && !HotelUtils.IsArrivedLevel(FromLevel))
            return null;
        var button = GameObject.Instantiate(Resources.Load<GameObject>("UI/Osk3UI/Invite/FriendsButton")!, parent);
        button.Name = nameof(FriendsButton);
        return button.Add<FriendsButton>().Node;
    }

    public static void Open()
    {
        if (IsBound)
            UIManager.Instance.OpenWindow(HotelInviteBackgroundController.Path);
        else
            UIManager
                .Instance.OpenWindow<HotelFBLoginFirstController>(HotelFBLoginFirstController.Path, UIWindowType.PopupTip)
                ?.SendOpenBI(Source);
    }

    public override void OnClick()
    {
        Preferences.SetInt(SeenKey, 1);
        ShowReminder();
        Open();
    }

    protected override void OnEnable() => ShowReminder();

    private void ShowReminder() => Node.Find("Reminder")!.Active = !Preferences.HasKey(SeenKey);
}
