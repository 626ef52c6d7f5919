/*
 * Puts a season's button on the home bar and leads from it into the season's map. CreatBtn makes
 * the button only while the season is open; Start then listens for changes to tasks, tickets and
 * the season ticket, and each of them refreshes the mark. A tap and the end of the entry lesson
 * both go through OnClickSeasonMapBtn, which opens the map behind a cut scene. A routine begun in
 * Start shows the message about finished tasks once.
 */
using System.Collections;
using Engine;
using Engine.Animation;
using Game.Events.Activity;
using Game.Frame;
using Game.Guide;
using Game.Homecoming;
using Game.Story;
using Game.UI;
using Game.Wallet;

namespace Game.Events.Season;

/// <summary>
/// The season on the home bar: its time, a mark while a reward waits, and for a moment a message about finished tasks.
/// </summary>
public sealed class SeasonMapButtonWindow : UIEntranceBase
{
    private const string IconName = "battlepass_icon";

    private GameObject? taskTipPanel;
    private bool isClickSeasonMapBtn;

    /// <summary>
    /// Finds the button through the season named in the guide row. An unknown season or a missing
    /// home bar gives null instead of a target.
    /// </summary>
    internal static LessonTarget Lesson =>
        new(GameGuideTypeEnum.SeasonMapEnter, static row =>
            SeasonInstance.Of(row.GuideParam) is { } season ? HomeBar.Instance?.GetButton(season.Button) : null
        )
        {
            Open = static row =>
            {
                if (SeasonInstance.Of(row.GuideParam) is { } season)
                    HomeBar.Instance?.RefreshLeftBtnPosToMiddle(season.Button, null);
            },
            Delay = 0.1f,
        };

    protected override ModelBase Event => Season.Ctrl;

    private SeasonInstance Season => field ??= SeasonLook.Of(Node);

    public static GameObject? CreatBtn(GameObject parent, SeasonInstance season)
    {
        if (!season.Ctrl.IsActivityOpened())
            return null;
        // Comes before the button exists, because its Start already asks for waiting task rewards.
        season.Model.Tasks.CheckIsInitDailyTaskList();
        season.Ctrl.ReportIconOnce(IconName);
        return Create<SeasonMapButtonWindow>(parent, season.Ctrl, $"SeasonMapBtn{season.Id}")?.Node;
    }

    public void OnClickSeasonMapBtn()
    {
        // The flag drops further taps until the cut scene calls back, so one visit is opened and
        // reported once.
        if (isClickSeasonMapBtn || !Season.Ctrl.IsActivityOpenedWithRes())
            return;
        isClickSeasonMapBtn = true;
        SkipLesson(Season.FirstLesson);
        CommonCutSceneCtrl.Instance.OpenCutSceneWithPreload(
            CommonCutSceneCtrl.CutSceneType.Normal,
            Season.Scene,
            () =>
            {
                isClickSeasonMapBtn = false;
                SolitaireBIManager.Instance.SendGameEvent("GameEventIconClick", extras: ("icon_name", IconName));
            },
            Season
        );
    }

    protected override void Start()
    {
        base.Start();
        Listeners.Add(EventEnum.CardPass_RefreshSeasonTaskState, _ => RefreshHaveRewardState());
        Listeners.Add(EventEnum.CardPass_RefreshGoldenTicketCount, _ => RefreshHaveRewardState());
        Listeners.Add(EventEnum.CardPass_SeasonTicketBuyComplete, _ => RefreshHaveRewardState());
        Listeners.Add<GameGuideTypeEvent>(EventEnum.GUIDE_GAME_GUIDE_EVENT, lesson =>
        {
            // Several seasons can have a button and each hears this event, so the season's id must
            // match too.
            if (lesson.guideType == GameGuideTypeEnum.SeasonMapEnter && lesson.guideConfig.GuideParam == Season.Id)
                OnClickSeasonMapBtn();
        });
        RefreshHaveRewardState();
        StartRoutine(CheckIsHaveSeasonTaskComplete());
    }

    /// <summary>
    /// The message may have been moved to the button column, where it would outlive this button.
    /// </summary>
    protected override void OnDisable() => taskTipPanel?.Destroy();

    protected override void OnClick() => OnClickSeasonMapBtn();

    // The map cannot be entered after the end, so there is no button in the time for rewards.
    protected override bool IsActivityInRewardWithoutRes() => false;

    private void RefreshHaveRewardState()
    {
        var taskWaits = Season.Model.IsHaveSeasonTaskReward();
        // With no task waiting and only a golden reward that lacks its ticket, the mark is on
        // while the animation stays at "resting".
        Node.Find("Reminder")!.Active = taskWaits || Season.Model.IsHaveCompleteSeasonLevel();
        // The mark also stands for golden rewards without the ticket. The button calls only for what can be taken.
        Get<Animator>()!.Play(taskWaits || Season.Model.CanTakeLevelReward() ? "waiting" : "resting");
    }

    private IEnumerator CheckIsHaveSeasonTaskComplete()
    {
        // The conditions are checked once, after this second. A running guide or an open dialogue
        // therefore drops the message for this button instead of delaying it. Otherwise it appears
        // about 2 seconds after Start and begins to leave about 3 seconds later.
        yield return Wait.Seconds(1);
        if (
            QZ7GameGuideManager.Instance.IsRunning
            || DialogueModel.Instance.CheckDialogueIsOpen()
            || !Season.Model.IsHaveSeasonTaskReward()
        )
            yield break;
        yield return Wait.Seconds(1);
        var tip = Node.Find("Root/Tip")!;
        // Kept before the move below, since OnDisable needs it wherever the message hangs.
        taskTipPanel = tip;
        // Moved out of the column, which would cut it off.
        if (Node.GetAbove<ButtonColumn>() is { } column)
            tip.SetParent(column.Node, keepPlace: true);
        tip.Active = true;
        yield return Wait.Seconds(3);
        tip.Get<Animator>()!.Play("SeasonMapBtn60001_out", () => tip.Active = false);
    }
}
