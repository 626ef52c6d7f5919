using Engine;
using Game.Guide;
using static Game.Guide.QZ7GameGuideType;

namespace Game.Tasks;

// The lesson begins with the first reward that she can take.
public sealed partial class DailyTaskWindow
{
    private static QZ7GameGuideManager Guides => QZ7GameGuideManager.Instance;

    public GameObject? GetCanRewordItemBtnTransform() => FirstComplete()?.GetBtn;

    public GameObject? GetChainGuideTransform() => rows.FirstOrDefault()?.Page;

    public GameObject GetFinalRewardGuideTransform() => GetItem("BG", panel);

    private DailyTaskRow? FirstComplete() => rows.Find(static row => row.Task.CurTaskState == CardTaskState.Complete);

    private void CheckQz7Guide()
    {
        if (IsClosing || pendingTask != 0 || helpPanel.Active || Guides.CheckGuideIsRunning()) return;
        _ = FirstComplete() is not null && Guides.DoGuide(GuideTaskButton) || Guides.DoGuide(GuideTaskChain, GuideTaskButton)
            || Guides.DoGuide(GuideTaskFinalReward, GuideTaskChain) || Guides.DoGuide(GuideTaskEnd, GuideTaskFinalReward);
    }

    private void OnGuideEnded(QZ7GameGuideType guide)
    {
        if (guide == GuideTaskButton && FirstComplete() is { } row) OnGetBtn(row.Task);
        else if (guide is GuideTaskChain or GuideTaskFinalReward) CheckQz7Guide();
    }
}
