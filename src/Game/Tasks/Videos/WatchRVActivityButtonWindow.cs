/*
 * Puts the video gifts button on the level map, with a countdown to the end of the day and a
 * reminder while a gift waits. It keeps no state of its own: each refresh asks the controller.
 */
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Frame;
using Game.UI;

namespace Game.Tasks;

/// <summary>The video gifts on the level map.</summary>
public sealed class WatchRVActivityButtonWindow : Component
{
    private readonly EventListeners events = new();

    private static WatchRVActivityCtrl Ctrl => WatchRVActivityCtrl.Instance;

    public static GameObject? CreatBtn(GameObject parent)
    {
        // The result is null when the prefab cannot be loaded, so a caller has to cope with having
        // no button.
        if (
            !Ctrl.IsOpenWatchRVActivity()
            || Resources.Load<GameObject>(CardPassResPathConfig.WatchVideoButtonResName) is not { } tree
        )
            return null;
        return GameObject.Instantiate(tree, parent).Add<WatchRVActivityButtonWindow>().Node;
    }

    protected override void Awake()
    {
        Get<Button>()!.OnClick(static () => UIManager.Instance.OpenWindow(WatchRVActivityWindow.Path, UIWindowType.Normal));
        Countdown.Run(Node.Find("Clock/Time")!, Ctrl.GetSurplusCDTime);
        events.Add(EventEnum.CardPass_WatchRVRewardGetStateChange, _ => RefreshRedTr());
        // A new day clears the states without a state event, so the count event is what removes
        // the reminder then.
        events.Add(EventEnum.CardPass_WatchRVCountChange, _ => RefreshRedTr());
    }

    protected override void OnEnable() => RefreshRedTr();

    protected override void OnDestroy() => events.RemoveAll();

    private void RefreshRedTr()
    {
        var waits = Ctrl.IsHaveCanGetReward();
        Node.Find("Reminder")!.Active = waits;
        Get<Animator>()!.Play(waits ? "SettingBtn" : "SettingBtnNormal");
    }
}
