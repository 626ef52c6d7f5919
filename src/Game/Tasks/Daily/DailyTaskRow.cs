/*
 * Shows one chain as a single row and moves it from task to task. Show binds the row to the
 * chain's current task and fills in its texts, rewards and state. Refresh follows a change of that
 * task's state; when its reward has just been taken, GiveWay plays the row out and calls Show
 * again for the next task. The progress shown last is kept in the controller, so it outlives the
 * row.
 */
using System.Collections;
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Common;
using Game.Config;
using Game.Frame;
using Game.UI;

namespace Game.Tasks;

/// <summary>One chain in the window. It shows the current task, and the next one once the reward is taken.</summary>
public sealed class DailyTaskRow : Component
{
    private const float RunSeconds = 0.3f;
    private const float ShowsDone = 1;
    private const float NextAfter = 0.517f;

    private UIProgress progress = null!;
    private int chainId;

    /// <summary>The task that it shows.</summary>
    public CardTaskEntity Task { get; private set; } = null!;

    public GameObject GetBtn => Node.Find("Root/GetBtn")!;

    public GameObject Page => Node.Find("Root/PageBG")!;

    private static DailyTaskCtrl Ctrl => DailyTaskCtrl.Instance;

    private Animator Motion => Get<Animator>()!;

    /// <summary>Slides in with the chain's current task.</summary>
    public void Show(int chain)
    {
        chainId = chain;
        // The chain must still have at least one task, or Task would be null and the next lines
        // would fail; the window filters out empty chains before it calls.
        Task = Ctrl.GetCurrentTaskEntityByChain(chain, out var index)!;
        var count = Ctrl.GetChainTasks(chain).Count;
        Node.Find<Image>("Root/taskIcon")!.Show(Task.taskIcon);
        Node.Find<Label>("Root/taskName")!.Text = LocalizationManager.Say(Task.desc, Task.targetCount);
        // The index starts at 0, so the second of three tasks reads "2/3".
        Page.Find<Label>("Page")!.Text = $"{index + 1}/{count}";
        Page.Find<Image>("Link")!.Show(index > 0 ? "daily/chain-link" : "daily/chain-link-off");
        var rewards = Reward.Parse(Task.rewardItems);
        foreach (var (i, cell) in Node.Find("Root/rewardScrollView/Viewport/Content")!.Children.Index())
        {
            // The cells are fixed in the prefab: spare ones are switched off, and rewards beyond
            // the last cell are not shown.
            cell.Active = i < rewards.Count;
            if (!cell.Active)
                continue;
            var item = rewards[i].Item.Id;
            var amount = rewards[i].Count;
            CommonUtils.ShowReward(cell, "itemImg", "itemText", item, amount > 1 ? CommonUtils.CardText(item, amount) : "");
        }
        ShowState();
        Motion.Play("appear", Rest);
    }

    /// <summary>The task has changed its state.</summary>
    public void Refresh()
    {
        // Read before ShowState, which switches Done on. Without it, a second refresh of a
        // rewarded task would start GiveWay again.
        var wasDone = Node.Find("Root/Done")!.Active;
        ShowState();
        if (Task.CurTaskState == CardTaskState.Rewarded && !wasDone)
            StartRoutine(GiveWay());
        else if (!Motion.IsPlaying)
            Rest();
    }

    protected override void Awake() => progress = new UIProgress(Node.Find("Root"), "taskSlider", "taskSlider/sliderText");

    private void Rest()
    {
        if (Task.CurTaskState == CardTaskState.Complete)
            Motion.Play("getting");
    }

    private void ShowState()
    {
        var state = Task.CurTaskState;
        // Relies on the order of the enum: Complete and whatever comes after it count as reached.
        var isReached = state >= CardTaskState.Complete;
        GetBtn.Active = state == CardTaskState.Complete;
        Node.Find("Root/Glow")!.Active = state == CardTaskState.Complete;
        Node.Find("Root/Done")!.Active = state == CardTaskState.Rewarded;
        Node.Find("Root/UnGetBtn")!.Active = !isReached;
        Node.Find("Root/taskIcon/taskCompleteIcon")!.Active = isReached;
        Node.Find<Group>("Root/rewardScrollView")!.Alpha = state == CardTaskState.Rewarded ? 0.5f : 1;
        Node.Find<Image>("Root/taskSlider/Fill Area/Fill")!.Show(isReached ? "ui/progress-fill" : "ui/progress-fill-gold");
        // The bar starts from what was last seen. With 2 seen and 5 of 10 done now, it shows 2/10
        // and runs to 5.
        var last = Ctrl.GetTaskLastProgress(Task.taskId);
        progress.SetData(last, Task.targetCount, "{0}/{1}");
        if (last != Task.CurCompleteCount)
            progress.AnimateTo(Task.CurCompleteCount, RunSeconds);
        // Stored only after the old value was read, so the next call finds both equal and does not
        // run the bar again.
        Ctrl.RefreshTaskLastProgress(Task.taskId);
    }

    private IEnumerator GiveWay()
    {
        Motion.Play("get");
        // The controller answers the last task when all are rewarded. Getting the same task back
        // means that the chain is finished, and the row stays as done.
        if (Ctrl.GetCurrentTaskEntityByChain(chainId, out _) == Task)
            yield break;
        yield return Wait.Seconds(ShowsDone);
        AudioManager.Instance.PlaySound("sfx_room_decor_appear");
        Motion.Play("disappear");
        yield return Wait.Seconds(NextAfter);
        // Replaces Task, so from here on the row answers to the next task's id.
        Show(chainId);
    }
}
