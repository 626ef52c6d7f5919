/*
 * Puts the daily gift's button under a parent and keeps its look in step with whether today's gift
 * is taken. AddTo builds the button and attaches this controller, Awake finds the red dot and
 * binds the click, and OnEnable and Update bring the look up to date through ShowInfo.
 */
using Engine;
using Engine.Animation;
using Engine.UI;

namespace Game.Tasks;

/// <summary>The daily gift on the home bar: golden, and with a red dot, while it waits.</summary>
public sealed partial class DailySignButtonController : Component
{
    private GameObject reminder = null!;

    public static GameObject? AddTo(GameObject parent)
    {
        // Null while the gifts are not open or the prefab is missing, so callers must expect no
        // button.
        if (
            !DailySignCtrl.Instance.IsFunctionOpened()
            || Resources.Load<GameObject>("UI/CardPassActivity/Prefabs/DailyBonusEntrance") is not { } tree
        )
            return null;
        var button = GameObject.Instantiate(tree, parent);
        button.Name = "DailyBonusEntrance";
        button.Add<DailySignButtonController>();
        return button;
    }

    protected override void Awake()
    {
        reminder = Node.Find("Reminder")!;
        Get<Button>()!.OnClick(DailySignWindow.Open);
    }

    protected override void OnEnable() => ShowInfo();

    protected override void Update(float dt)
    {
        var isWaiting = !DailySignCtrl.Instance.IsTodaySigned();
        // Redraws only when the dot disagrees with the state. This also catches midnight, when a
        // gift falls due without any click.
        if (reminder.Active != isWaiting)
            ShowInfo();
    }

    private void ShowInfo()
    {
        reminder.Active = !DailySignCtrl.Instance.IsTodaySigned();
        Get<Animator>()!.Play(reminder.Active ? "SettingBtn" : "SettingBtnNormal");
    }
}
