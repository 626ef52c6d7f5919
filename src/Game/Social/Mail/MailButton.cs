/*
 * Puts the mailbox button on the home bar and keeps its look current. Create adds it only while
 * there is post, and Update then polls the red dot each frame and removes the button once the last
 * letter and gift are gone.
 */
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Common;
using Game.UI;

namespace Game.Social;

/// <summary>
/// The mailbox on the home bar while there are letters or gifts: lit while some are unread, and hopping until the player has
/// opened her first letter.
/// </summary>
public sealed class MailButton : Component
{
    private GameObject reminder = null!;
    private string mood = "";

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
        reminder = Node.Find("Reminder")!;
        Get<Button>()!
            .OnClick(static () =>
            {
                AudioManager.Instance.PlaySound("Solitaire_Click01");
                UIManager.Instance.OpenWindow(FBMailBoxWindow.Path, UIWindowType.Normal, MailService.MailType.System);
            });
    }

    /// <summary>
    /// Forgets the last animation, so that the next Update plays the current one again.
    /// </summary>
    protected override void OnEnable() => mood = "";

    protected override void Update(float dt)
    {
        var isUnread = RedPointCenter.Instance.Get("mailbox") > 0;
        reminder.Active = isUnread;
        // Unread post with no marks yet gives "hop"; with at least one mark, "SettingBtn". Play is
        // called only on a change, or the animation would restart every frame.
        var now =
            !isUnread ? "SettingBtnNormal"
            : PostOffice.Instance.Marks.IsEmpty ? "hop"
            : "SettingBtn";
        if (mood != now)
            Get<Animator>()!.Play(now);
        mood = now;
        if (!HasPost)
            Node.Destroy();
    }
}
