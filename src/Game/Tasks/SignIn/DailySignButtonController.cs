using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Wallet;

namespace Game.Tasks;

/// <summary>The daily gift on the home bar: golden, and with a red dot, while it waits.</summary>
public sealed class DailySignButtonController : Component
{
    private static bool wasShown;

    private GameObject reminder = null!;

    public static GameObject? Create(GameObject parent)
    {
        if (
            !DailySignCtrl.Instance.IsFunctionOpened()
            || Resources.Load<GameObject>("UI/CardPassActivity/Prefabs/DailyBonusEntrance") is not { } tree
        )
            return null;
        if (!wasShown)
            SolitaireBIManager.Instance.SendGameEvent("GameEventIconShow", extras: ("icon_name", "daily_bonus_icon"));
        wasShown = true;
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
        if (reminder.Active != isWaiting)
            ShowInfo();
    }

    private void ShowInfo()
    {
        reminder.Active = !DailySignCtrl.Instance.IsTodaySigned();
        Get<Animator>()!.Play(reminder.Active ? "SettingBtn" : "SettingBtnNormal");
    }
}
