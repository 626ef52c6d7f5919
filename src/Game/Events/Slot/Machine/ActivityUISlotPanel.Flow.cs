using System.Collections;
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Guide;
using Game.UI;
using static Game.Guide.QZ7GameGuideType;

namespace Game.Events.Slot;

// The window's own actions: the lessons, the offer, and the end.
public sealed partial class ActivityUISlotPanel
{
    private const float ScrollToLeaderSeconds = 0.8f;

    private Routine? timedRewardCo;
    private bool inRewardFlow;

    private static QZ7GameGuideManager Guides => QZ7GameGuideManager.Instance;

    private bool IsAtRest =>
        !IsRunning() && !IsRankChanging() && !isLeaving && !Guides.CheckGuideIsRunning() && UIManager.Instance.Stack.Count == 0;

    private static bool IsScoreLessonDue => Guides.CheckDoGuide(SlotActivityScore, SlotActivitySpin);

    public GameObject GetCurrencyGuideRect() => GetItem("Root/DollarGroup");

    public GameObject GetTurnButtonGuideRect() => GetItem(Machine + "TurnButton");

    public GameObject GetCurrentScoreGuideRect() => GetItem(Machine + "Spin/Item");

    public GameObject? GetCurrentRankItemGuideRect() => GetCurrentCell()?.Node;

    // Gives the first lesson that is due; false when there is none.
    private static bool CheckGuide()
    {
        if (!Model.IsActivityOpened())
            return false;
        return Guides.DoGuide(SlotActivityCurrency, SlotActivityButton)
            || Guides.DoGuide(SlotActivitySpin, SlotActivityCurrency)
            || Guides.DoGuide(SlotActivityRankList, SlotActivityScore);
    }

    // Called after any spin, because the game may have been closed during the spin of the lesson.
    private static void CheckGuideAfterSpin() => Guides.DoGuide(SlotActivityScore, SlotActivitySpin);

    private IEnumerator CheckFlow()
    {
        // A lesson that points at her place needs a list that stands still.
        yield return Wait.Until(() => !IsRankChanging());
        timedRewardCo?.Stop();
        if (!isLeaving && !CheckGuide())
            CheckPopGift();
        timedRewardCo = StartRoutine(TimedCheckStartReward());
    }

    // Once in the event she is offered tokens at the door: as a rule when she comes back, because the first visit has its lessons.
    private void CheckPopGift()
    {
        if (!Guides.CheckGuideIsRunning() && Model.TryPopGiftOnActivityUi())
            RefreshGift();
    }

    private void OnGameGuideTypeEvent(GameGuideTypeEvent lesson)
    {
        var ended = lesson.guideType;
        if (ended is GameGuideTypeEnum.SlotActivityCurrency or GameGuideTypeEnum.SlotActivityScore)
            StartRoutine(CheckFlow());
        else if (ended == GameGuideTypeEnum.SlotActivitySpin)
            TurnOne(isAuto: false, isGuide: true);
        else if (ended == GameGuideTypeEnum.SlotActivityRankList)
            ShowLeader();
    }

    private void ShowLeader()
    {
        var all = GetItem<Group>("Root");
        SetRankChanging(true);
        all.Interactable = false;
        ShowBubbleTip(true, Label.Translate("UI_slots_bet_guide"));
        tableRankList.ScrollToTargetIndex(LastIndex, 0, Ease.OutCirc, ScrollToLeaderSeconds, () =>
        {
            if (!this)
                return;
            all.Interactable = true;
            tableRankList.ScrollEnable = true;
            TryShowFirstRewardTip();
            SetRankChanging(IsRunning());
        });
    }

    private IEnumerator TimedCheckStartReward()
    {
        while (!inRewardFlow)
        {
            // When the time for rewards is over too, the prize is paid at home.
            if (IsAtRest && !Model.IsActivityActiveWithRes())
                Close();
            StartActivityReward();
            yield return Wait.Seconds(1);
        }
    }

    private void StartActivityReward()
    {
        if (inRewardFlow || !IsAtRest || !Model.IsSettlementDue)
            return;
        inRewardFlow = true;
        ReadStandings();
        OnRankChanged();
        ReloadRankList(TableView.ReloadType.ScrollTo);
        StartRoutine(Say(SlotActivityRankListOnEnd, OnGuideReward));
    }

    // Continues when the lesson ends, and at once when there is none.
    private IEnumerator Say(QZ7GameGuideType lesson, Action then)
    {
        Guides.SetState(lesson, QZ7GuideState.Lock);
        if (Guides.DoGuide(lesson))
        {
            do
            {
                yield return null;
            } while (Guides.CheckIsRunningGuideId(lesson));
        }
        then();
    }

    private void OnGuideReward()
    {
        if (Model.RankRewards() is { Count: > 0 } rewards)
            Model.ShowRankRewards(rewards, DoExchange);
        else
            StartRoutine(Say(SlotActivityNoRankReward, DoExchange));
    }

    private void DoExchange()
    {
        if (!this || SlotActivityModel.Dollars < 1)
            Close();
        else
            SlotEndPanelController.Open(Close);
    }
}
