using Engine;
using Engine.UI;
using Game.Guide;
using Game.UI;
using static Game.Guide.QZ7GameGuideType;

namespace Game.Tasks;

// The lesson begins with the first reward that the player can take.
public sealed partial class DailyTaskWindow
{
    internal static readonly QZ7GameGuideType[] LessonSteps =
    [
        GuideTaskButton,
        GuideTaskChain,
        GuideTaskFinalReward,
        GuideTaskEnd,
    ];

    /// <summary>The places that the lesson's steps point at.</summary>
    internal static LessonTarget Lesson =>
        new(GameGuideTypeEnum.GuideGetTaskReward, static row => Shown?.TargetOf((QZ7GameGuideType)row.Id))
        {
            Open = static _ =>
            {
                if (Shown is null)
                    UIManager.Instance.OpenWindow(Path, UIWindowType.Normal);
            },
        };

    private Routine? lessonCheck;

    private static DailyTaskWindow? Shown => UIManager.Instance.GetOpenedWindowByPath<DailyTaskWindow>(Path);

    private static QZ7GameGuideManager Guides => QZ7GameGuideManager.Instance;

    public GameObject? GetCanRewordItemBtnTransform() => FirstComplete()?.GetBtn;

    public GameObject? GetChainGuideTransform() => rows.FirstOrDefault()?.Page;

    public GameObject GetFinalRewardGuideTransform() => GetItem("BG", panel);

    // Also called as the reward closes, when the check behind it already waits for the row.
    protected override void OnReloadWindow()
    {
        if (lessonCheck is null or { IsDone: true })
            CheckQz7GuideIn(0.5f);
    }

    private GameObject? TargetOf(QZ7GameGuideType step) =>
        step switch
        {
            GuideTaskButton => GetCanRewordItemBtnTransform(),
            GuideTaskChain => GetChainGuideTransform(),
            GuideTaskFinalReward => GetFinalRewardGuideTransform(),
            _ => Node,
        };

    private DailyTaskRow? FirstComplete() => rows.Find(static row => row.Task.CurTaskState == CardTaskState.Complete);

    private void CheckQz7GuideIn(float seconds)
    {
        lessonCheck?.Stop();
        lessonCheck = StartRoutine(CommonUtils.DelayWork(seconds, CheckQz7Guide));
    }

    private void CheckQz7Guide()
    {
        // The lesson waits while another window is open over this one.
        if (
            UIManager.Instance.Stack.LastOrDefault(static window => window is not (GameGuideWindow or CommonRewardWindow)) != this
        )
            return;
        if (IsClosing || pendingTask != 0 || helpPanel.Active || Guides.CheckGuideIsRunning())
            return;
        // Gives the first step that is due. Each of the others needs the one before it.
        if (FirstComplete() is not null && Guides.DoGuide(GuideTaskButton))
            return;
        if (Guides.DoGuide(GuideTaskChain, GuideTaskButton))
            return;
        if (Guides.DoGuide(GuideTaskFinalReward, GuideTaskChain))
            return;
        Guides.DoGuide(GuideTaskEnd, GuideTaskFinalReward);
    }

    private void GoOnAfter(QZ7GameGuideType lesson)
    {
        if (lesson == GuideTaskButton && FirstComplete() is { } row)
            row.GetBtn.Get<Button>()!.Tap();
        else if (lesson is GuideTaskChain or GuideTaskFinalReward)
            CheckQz7Guide();
    }
}
