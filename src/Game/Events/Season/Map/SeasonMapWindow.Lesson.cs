using System.Collections;
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Config.General;
using Game.Frame;
using Game.Guide;
using Game.UI;
using static Game.Guide.GameGuideTypeEnum;

namespace Game.Events.Season;

// The first visit: from the grand prize back to the first level, whose reward is a gift, and on to the tasks.
public sealed partial class SeasonMapWindow
{
    private const float LookAtPrize = 2.6f;
    private const float ScrollBack = 2;

    internal static LessonTarget[] Lessons =>
        [
            new(SeasonMapShowReward, static row => Shown(row)?.FindSpecialGamePrefab()),
            new(SeasonMapGetFirstReward, static row => Shown(row)?.FindSeasonFirstRewardBtn()),
            new(SeasonMapShowRule, static row => Shown(row)?.FindLevelSlider().Parent),
            new(SeasonMapTaskEnter, static row => Shown(row)?.FindTaskBtn()),
        ];

    private static QZ7GameGuideManager Guides => QZ7GameGuideManager.Instance;

    private static SeasonMapWindow? Shown(GuideConfig row) => SeasonInstance.Of(row.GuideParam)?.Model.Util.Map;

    // Gives a lesson once the one before it is over. False when it was not given.
    private bool Teach(GameGuideTypeEnum step) => Guides.DoGuide(season.Lesson(step), season.Lesson(step - 1));

    private bool Knows(GameGuideTypeEnum step) => Guides.GetState(season.Lesson(step)) == QZ7GuideState.Over;

    // Skips a lesson whose turn has come, because the player has found out by herself.
    private void LearnIfDue(GameGuideTypeEnum step)
    {
        if (Knows(step - 1))
            Guides.SetState(season.Lesson(step), QZ7GuideState.Over);
    }

    private IEnumerator ShowGuideSeasonMaxReward()
    {
        // The tickets that the first level still needs are a gift.
        Model.AddGoldenTicketCount(Math.Max(ladder.Total(1) - Model.GetGoldenTicketNum(), 0), null, isSendEvent: false);
        RefreshCompleteSlider(isPlayAnimation: false);
        strip!.Scroll = 1;
        Teach(SeasonMapShowReward);
        yield return Wait.Seconds(LookAtPrize);
        EventDispatcher.Tell(EventEnum.NoticeSpecialGuideEnd, Guides.GetGuideConfig(season.Lesson(SeasonMapShowReward))!);
    }

    private IEnumerator ShowGuideSeasonLevelReward(SeasonStrip map)
    {
        SetBtnClickState(isLocked: true);
        map.View.Interactable = false;
        yield return Tweens.Number(map.Scroll, 0, ScrollBack, scroll => map.Scroll = scroll, map.Node).SetEase(Ease.OutSine);
        OpenCardPassScrollRect();
        GoOnWithLesson();
    }

    // A lesson that was interrupted continues at the next visit.
    private IEnumerator OpenGuideCheck()
    {
        while (IsBusy || voyages > 0 || CommonCutSceneCtrl.Instance.IsInCutScene())
            yield return null;
        if (UIManager.Instance.Stack.Count == 0)
            GoOnWithLesson();
    }

    private void GoOnWithLesson()
    {
        if (Model.GetNormalRewardStateByLevel(1) != SeasonMapRewardState.CanGet)
            LearnIfDue(SeasonMapGetFirstReward);
        if (Teach(SeasonMapGetFirstReward))
            SetScorllViewPos(1);
        else
            CheckSeasonMapShowRuleGuide();
    }

    private void CheckSeasonMapShowRuleGuide()
    {
        if (!Guides.IsGuide)
            return;
        if (!Teach(SeasonMapShowRule))
            Teach(SeasonMapTaskEnter);
    }

    private void OnGameGuideTypeEvent(GameGuideTypeEvent ended)
    {
        if (ended.guideConfig.GuideParam != season.Id || strip is null)
            return;
        if (ended.guideType == SeasonMapShowReward)
            StartRoutine(ShowGuideSeasonLevelReward(strip));
        else if (ended.guideType == SeasonMapGetFirstReward)
            OnNormalRewardBtn(ladder.First);
        else if (ended.guideType == SeasonMapShowRule)
            Teach(SeasonMapTaskEnter);
        else if (ended.guideType == SeasonMapTaskEnter)
            taskBtn.Get<Button>()!.Tap();
    }
}
