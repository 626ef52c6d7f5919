/*
 * Puts the daily tasks' button on the home bar and keeps its look current. Create builds it from
 * the prefab and adds this component; Awake then connects the click, the countdown and three task
 * events, each of which leads to SetDailyBtnState.
 */
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Common;
using Game.Frame;
using Game.UI;
using Game.Wallet;

namespace Game.Tasks;

/// <summary>The daily tasks on the home bar: golden while a reward waits, a countdown when all is done.</summary>
public sealed class DailyTaskButton : Component
{
    private readonly EventListeners events = new();

    private static DailyTaskCtrl Ctrl => DailyTaskCtrl.Instance;

    public static GameObject? Create(GameObject parent)
    {
        // Without tasks or prefab it leaves early, before the statistics are told of a button that
        // nobody sees.
        if (
            Ctrl.GetDailyTaskList().Count == 0
            || Resources.Load<GameObject>("UI/CardPassActivity/Prefabs/DailyTaskButton") is not { } tree
        )
            return null;
        // The flag lives in the controller, so a button that is built again is not reported again.
        if (!Ctrl.ButtonShowedOnce)
            SolitaireBIManager.Instance.SendGameEvent("GameEventIconShow", extras: ("icon_name", "dailytask_icon"));
        Ctrl.ButtonShowedOnce = true;
        var button = GameObject.Instantiate(tree, parent);
        button.Name = nameof(DailyTaskButton);
        button.Add<DailyTaskButton>();
        return button;
    }

    protected override void Awake()
    {
        Get<Button>()!.OnClick(ClickOnDailyTask);
        Countdown.Run(Node.Find("Clock/Time")!, Ctrl.GetSurplusCDTime);
        foreach (
            var name in (string[])
                [
                    EventEnum.CardPass_UpdateDailyTaskList,
                    EventEnum.CardPass_UpdateDailyFinalReward,
                    EventEnum.CardPass_RefreshDailyTaskState,
                ]
        )
            events.Add(name, _ => SetDailyBtnState());
    }

    /// <summary>
    /// Sets the look at once, without waiting for the first event.
    /// </summary>
    protected override void OnEnable() => SetDailyBtnState();

    protected override void OnDestroy() => events.RemoveAll();

    private static void ClickOnDailyTask()
    {
        AudioManager.Instance.PlaySound("Solitaire_Click01");
        UIManager.Instance.OpenWindow(DailyTaskWindow.Path, UIWindowType.Normal);
        SolitaireBIManager.Instance.SendGameEvent("GameEventIconClick", extras: ("icon_name", "dailytask_icon"));
    }

    private void SetDailyBtnState()
    {
        // Despite the name of the method asked, the button stays visible: true only brings up the
        // clock.
        Node.Find("Clock")!.Active = Ctrl.IsShouldHideTaskButton();
        Get<Animator>()!.Play(Ctrl.CanClaimReward() ? "SettingBtn" : "SettingBtnNormal");
    }
}
