using Engine;
using Engine.Animation;
using Engine.UI;
using Game.UI;

namespace Game.Social;

/// <summary>
/// On the home bar while there is post: golden while some is unread, and pointed at until she has opened her first.
/// </summary>
public sealed class MailButton : Component
{
    private GameObject reminder = null!;
    private GameObject arrow = null!;

    private static bool HasPost => MailModel.Instance.Mails.Count + FBModel.Instance.FBGifts.Count > 0;

    public static GameObject? Create(GameObject parent)
    {
        if (!HasPost)
            return null;
        var button = GameObject.Instantiate(Resources.Load<GameObject>("UI/Osk3UI/Mail/MailButton")!, parent);
        button.Name = nameof(MailButton);
        return button.Add<MailButton>().Node;
    }

    protected override void Awake()
    {
        (reminder, arrow) = (Node.Find("Reminder")!, Node.Find("Arrow")!);
        Get<Button>()!
            .OnClick(static () =>
                UIManager.Instance.OpenWindow(FBMailBoxWindow.Path, UIWindowType.Normal, MailService.MailType.System)
            );
    }

    protected override void OnEnable() => reminder.Active = false;

    protected override void Update(float dt)
    {
        var isUnread = RedPointCenter.Instance.Get("mailbox") > 0;
        arrow.Active = isUnread && PostOffice.Instance.Marks.IsEmpty && Guide.QZ7GameGuideManager.IsOnlyHomeOpen;
        if (reminder.Active != isUnread)
            Get<Animator>()!.Play((reminder.Active = isUnread) ? "SettingBtn" : "SettingBtnNormal");
        if (!HasPost)
            Node.Destroy();
    }
}
