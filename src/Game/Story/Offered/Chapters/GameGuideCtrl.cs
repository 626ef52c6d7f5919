/*
 * Starts guide rows in answer to trigger events and follows each until it is completed or dropped.
 * A trigger leads through OnGameGuideEvent to StartGameGuide, which stores the row's new state and
 * opens its window, mostly through QZ7GameGuideManager. The field curGuideConfig holds the row
 * meanwhile and blocks further triggers. A matching completion event stores Complete, frees the
 * field and sends a FrontGuideEnd trigger, so that one row can start the next. The saved states in
 * GameGuideModel decide what may start: a row must be in Lock.
 */
using System.Globalization;
using Game.Cards.Map;
using Game.Config.General;
using Game.Frame;
using Game.Guide;
using Game.Homecoming;
using Game.Rooms;
using Game.UI;
using Sdk.Core;
using static Game.Guide.GameGuideStateEnum;
using Condition = Game.Guide.GameGuideConditionTypeEnum;
using Kind = Game.Guide.GameGuideTypeEnum;

namespace Game.Story;

/// <summary>
/// Runs the rows whose condition is met, one at a time. Does nothing until <see cref="Init"/>, which only the developer menu calls:
/// the game gives its lessons with <see cref="QZ7GameGuideManager"/>.
/// </summary>
public sealed class GameGuideCtrl : Singletion<GameGuideCtrl>
{
    private readonly EventListeners events = new();
    /// <summary>
    /// The row being shown or awaiting completion. It is set even when the row was already stored
    /// as Complete on being shown.
    /// </summary>
    private GuideConfig? curGuideConfig;
    private bool isHeld;

    /// <summary>
    /// While true, no trigger starts a row. Setting it to true blocks all rows; setting it to false also drops the current one.
    /// </summary>
    public bool IsRunning
    {
        get => isHeld || curGuideConfig is not null;
        set
        {
            // Setting true keeps the current row, and its completion event is still handled, but
            // the FrontGuideEnd trigger that follows is then ignored.
            isHeld = value;
            if (!value)
                curGuideConfig = null;
        }
    }

    private static GameGuideModel Model => GameGuideModel.Instance;

    private static CardPassMapUtils Map => CardPassMapUtils.Instance;

    public void Init()
    {
        // Removing the handlers first keeps a repeated Init from registering them twice, which
        // would handle each event twice.
        Destory();
        Model.Init();
        events.Add(EventEnum.GUIDE_GAME_EVENT, OnGameGuideEvent);
        events.Add<GameGuideCompleteEvent>(EventEnum.GUIDE_GAME_COMPLETE_EVENT, OnGameGuideCompleteEvent);
        events.Add(EventEnum.CardPass_HandCardChange, _ =>
        {
            if (curGuideConfig is { GuideType: (int)Kind.Solitaire } row)
                OpenGameGuideWindow(row);
        });
        events.Add<int, int>(EventEnum.CardPass_ExitCardPassType, OnExitCardPassType);
        QZ7GameGuideManager.Instance.StepGone += OnStepGone;
    }

    /// <summary>
    /// Can be called before any Init: removing a handler that was not added to StepGone does
    /// nothing.
    /// </summary>
    public void Destory()
    {
        events.RemoveAll();
        QZ7GameGuideManager.Instance.StepGone -= OnStepGone;
        IsRunning = false;
    }

    /// <summary>Continues the row that was running when the game was closed.</summary>
    public void CheckTiggerRunningGuide()
    {
        if (Model.GuideAllComplete || IsRunning || Model.GetGuideRunningTableGuideConfig() is not { } row)
            return;
        // The saved state must return to Lock before the trigger is sent, because OnGameGuideEvent
        // passes over rows in any other state. The row then has to meet its condition like any
        // other.
        Model.SetStorageGuide(row.Id, GameGuideStateEnum.Lock);
        Tell(new GameGuideTiggerEvent((Condition)row.Condition1, row.Param1));
    }

    /// <summary>A row that cannot be shown stays locked, so that its trigger can try again.</summary>
    public void StartGameGuide(GuideConfig row)
    {
        var kind = (Kind)row.GuideType;
        if (!HasTarget(kind))
        {
            IsRunning = false;
            Model.SetStorageGuide(row.Id, GameGuideStateEnum.Lock);
            return;
        }
        // Set before anything is opened, so that an event raised during the opening already finds
        // its row.
        curGuideConfig = row;
        // A forced row and the two notices about nodes count as Running until their completion
        // event. Others are stored as Complete as soon as they are shown, so an unforced ReturnOpt
        // row does not start again even if the player ignores it.
        var staysOpen = row.ForceGuide || kind is Kind.NoticeCleanNode or Kind.NoticeNewNode;
        Model.SetStorageGuide(row.Id, staysOpen ? Running : Complete);
        if (kind == Kind.NewPlayerMail)
            UIManager.Instance.OpenWindow<NewPlayerMail>(NewPlayerMail.Path, UIWindowType.PopupTip, row);
        else if (kind == Kind.GuideChapter)
            StartGuideChapter(row);
        else
            OpenGameGuideWindow(row);
    }

    public void OpenGameGuideWindow(GuideConfig row) => QZ7GameGuideManager.Instance.OpenGameGuideWindow(row);

    public void CloseGameGuideWindow()
    {
        // The row is dropped before the fade, so a StepGone that the fade may cause no longer
        // matches and leaves the saved state alone.
        IsRunning = false;
        GameGuideWindow.I?.FadeOut();
    }

    /// <summary>The place for what follows a completed row. Nothing does yet.</summary>
    public void OnGameGuideComplete(GuideConfig row) { }

    // Unless the end of a level completes it, a row that has left the screen is dropped, because it would otherwise block every
    // trigger.
    private void OnStepGone(GuideConfig row)
    {
        if (row != curGuideConfig || row.CompleteCondition == (int)GameGuideCompleteConditionEnum.CardPassEnd)
            return;
        // Rows that were stored as Complete when shown keep that state; a Running one returns to
        // Lock and can be triggered again.
        if (Model.GetStorageGuide(row.Id) == Running)
            Model.SetStorageGuide(row.Id, GameGuideStateEnum.Lock);
        curGuideConfig = null;
    }

    private static void StartGuideChapter(GuideConfig row)
    {
        // An interrupted chapter is told again.
        var chapters = ChapterDialogueModle.Instance;
        // Step 1 is looked up just to learn the chapter's ID. ChapterDialogueWindow sets the enter
        // mark on opening; here it is taken back unless the chapter was completed.
        if (
            chapters.GetTableChapterConfig((int)ChapterTriggerType.FristEnterMap, row.GuideParam, 1) is { chapterID: var id }
            && !chapters.GetStorageChapterDialogue(id).IsComplete
        )
            chapters.SetStorageChapterDialogueEnter(id, false);
        Tell(new BaseEvent(EventEnum.CardPass_EnterChapterDialogue, ChapterTriggerType.FristEnterMap, row.GuideParam));
    }

    /// <summary>
    /// Conditions that name a moment hold by the very arrival of their trigger. The others depend
    /// on the state of the game, so they are checked when the trigger comes. Conditions not listed
    /// never start a row.
    /// </summary>
    private static bool IsMet(Condition condition) =>
        condition switch
        {
            Condition.DialogueEnd
            or Condition.FristEnterMap
            or Condition.FrontGuideEnd
            or Condition.CardPassStart
            or Condition.OpenCardPassEnterPanel
            or Condition.CardPassSucceToMap => true,
            Condition.CanotSolitaire => !Map.FindSolitaireCard(),
            Condition.TurnFault => HasTarget(Kind.ReturnOpt),
            Condition.CardIceNormal => HasTarget(Kind.ShowCardIce),
            Condition.HandCardSolitaireCardIce => HasTarget(Kind.UseCardIce),
            Condition.CardBombNormal => HasTarget(Kind.ShowCardBomb),
            Condition.CardUpNormal => HasTarget(Kind.ShowCardUp),
            Condition.CardLockNormal => HasTarget(Kind.UseCardLock),
            _ => false,
        };

    /// <summary>
    /// Tells whether the thing a lesson points at is there now. It guards StartGameGuide and also
    /// answers several conditions in IsMet. The two notices need a current room, so without one
    /// both are false. The socket kinds are asked with a temporary row that carries nothing but the
    /// type.
    /// </summary>
    private static bool HasTarget(Kind kind) =>
        kind switch
        {
            Kind.NewPlayerMail or Kind.GuideChapter or Kind.HavestBtn => true,
            Kind.CardPass => HomeBar.Instance is not null,
            Kind.Solitaire => Map.CheckCardPassWindowsIsOpen(),
            Kind.NoticeCleanNode => RoomManager.Instance.CurrentInRoom is { Data.AlreadyClean: false },
            Kind.NoticeNewNode => RoomManager.Instance.CurrentInRoom is { Data.AlreadyClean: true },
            Kind.EnterCardPass
            or Kind.TurnHandCard
            or Kind.ShowCombineReward
            or Kind.ReturnOpt
            or Kind.BuyCardWild
            or Kind.ShowCardIce
            or Kind.UseCardIce
            or Kind.ShowCardBomb
            or Kind.ShowCardUp
            or Kind.UseCardLock => LessonSocket.IsInSight(new GuideConfig { GuideType = (int)kind }),
            _ => false,
        };

    private static void Tell(BaseEvent message) => EventDispatcher.Tell(message);

    private void OnGameGuideEvent(BaseEvent message)
    {
        // A trigger that arrives while a row runs is not queued; it has to be sent again later to
        // have an effect.
        if (message is not GameGuideTiggerEvent trigger || IsRunning || Model.GuideAllComplete)
            return;
        if (
            Model.GetTableGuideConfigsByCondition(trigger.guideConditionType, trigger.param) is { } row
            && IsMet(trigger.guideConditionType)
            && Model.GetStorageGuide(row.Id) == GameGuideStateEnum.Lock
        )
            StartGameGuide(row);
    }

    private void OnGameGuideCompleteEvent(GameGuideCompleteEvent done)
    {
        // Type and parameter must both match: a row waiting for parameter "3" ignores the same
        // event with "4".
        if (
            curGuideConfig is not { } row
            || row.CompleteCondition != (int)done.completeConditionEnum
            || row.CompleteParam != done.completeParam
        )
            return;
        Model.SetStorageGuide(row.Id, Complete);
        OnGameGuideComplete(row);
        // The field must be free before the trigger below is sent; otherwise IsRunning would be
        // true and the follower would be ignored.
        curGuideConfig = null;
        Tell(new GameGuideTiggerEvent(Condition.FrontGuideEnd, row.Id));
    }

    private void OnExitCardPassType(int passId, int exit)
    {
        // The level's number is compared as text, since the row keeps its parameter as a string.
        if (
            curGuideConfig is not { CompleteCondition: (int)GameGuideCompleteConditionEnum.CardPassEnd } row
            || row.CompleteParam != passId.ToString(CultureInfo.InvariantCulture)
        )
            return;
        var isWon = exit == (int)Cards.Level.CardPassExitType.Success;
        // A won level completes a Running row through the event, so that its follower can start.
        // The other cases write the state directly and send no trigger: a lost level puts the row
        // back to Lock, and a won one whose row was not Running stores Complete.
        if (Model.GetStorageGuide(row.Id) == Running && isWon)
        {
            Tell(new GameGuideCompleteEvent(GameGuideCompleteConditionEnum.CardPassEnd, row.CompleteParam));
            return;
        }
        Model.SetStorageGuide(row.Id, isWon ? Complete : GameGuideStateEnum.Lock);
        CloseGameGuideWindow();
    }
}
