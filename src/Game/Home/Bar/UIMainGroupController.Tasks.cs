using System.Collections;
using Engine;
using Game.Frame;
using Game.Guide;
using Game.Tasks;
using Game.UI;

namespace Game.Home;

// What others ask the bar about gifts and tasks. Their buttons look after themselves.
public sealed partial class UIMainGroupController
{
    /// <summary>Null until there are daily tasks.</summary>
    public GameObject? GetDailTaskBtn => ParentOf(HomeColumn.Left).TryFind(nameof(DailyTaskButton));

    /// <summary>Whether the reward of a task waits.</summary>
    public static bool TaskOk() =>
        DailyTaskCtrl.Instance.GetDailyTaskList().Any(static task => task.CurTaskState == CardTaskState.Complete);

    /// <summary>A frame later the lesson on tasks, if it runs, is offered again: the buttons may have covered it.</summary>
    public static IEnumerator CheckActivityBtnGuide()
    {
        yield return null;
        var guides = QZ7GameGuideManager.Instance;
        if (guides.CheckIsRunningGuideId(QZ7GameGuideType.GuideTaskButton))
            guides.DoGuide(QZ7GameGuideType.GuideTaskButton);
    }

    /// <summary>Opens the hotel's thirty days.</summary>
    public static void ClickOnDailyBonus() => UIManager.Instance.OpenWindow(UINameConst.Day30UI);
}
