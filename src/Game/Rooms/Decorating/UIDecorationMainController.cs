using System.Collections;
using Engine;
using Engine.Input;
using Game.Common;
using Game.Frame;
using Game.Guide;
using Game.Homecoming;
using Game.Rooms.Model;
using Game.UI;

namespace Game.Rooms.Decorating;

/// <summary>
/// Lies over the room and leads through sweeping, buying and choosing. Every way through it ends in
/// <see cref="BackToMainUIState"/>, which gives the room back to the player.
/// </summary>
[WindowPath(UINameConst.UIDecorationMain)]
public sealed partial class UIDecorationMainController : UIWindow, IDecorationWindow
{
    private Routine? flow;
    private Vector2 canvas;
    private bool isInDialogue;

    // Runs while a star flies to the place or the broom that it pays for.
    private Routine? payment;

    public enum DecoStatus
    {
        /// <summary>The window is closed.</summary>
        Unknown = 0,

        /// <summary>The broom waits for a tap.</summary>
        NeedClean = 1,

        /// <summary>The bubbles and the furniture wait for a tap.</summary>
        Waiting = 2,

        /// <summary>The panel of designs waits for a choice.</summary>
        Decorating = 3,

        /// <summary>The panel comes or goes, or a design is being put up.</summary>
        ItemAniPlaying = 4,

        /// <summary>The player looks at the room without buttons.</summary>
        Preview = 5,

        /// <summary>Stars or experience fly, or the room is being swept.</summary>
        EffectFlying = 6,

        /// <summary>A scene of the story or a lesson lies over the room.</summary>
        OnDialogue = 7,
    }

    /// <summary>The window while it is open.</summary>
    public static UIDecorationMainController? I =>
        UIManager.Instance.GetOpenedWindowByPath<UIDecorationMainController>(UINameConst.UIDecorationMain);

    /// <summary>
    /// True while the player buys, chooses or looks at the room, or a finished room is shown. The home bar stays hidden then, and
    /// no window opens by itself.
    /// </summary>
    public static bool NeedsScreen => I is { IsBusy: true } or { InPreviewMode: true } || RoomManager.Instance.IsCompleting;

    public DecoStatus Status { get; set; }

    public bool InPreviewMode => Status == DecoStatus.Preview;

    /// <summary>True when nothing is going on in the room.</summary>
    public bool IsAtRest => Status is DecoStatus.Waiting or DecoStatus.NeedClean;

    public UIItemGroup SelectPanel { get; private set; } = null!;

    /// <summary>The room on screen, or else the player's home.</summary>
    public static Room? CurrentRoom => RoomManager.Instance.CurrentInOrStrorageRoom;

    private bool IsBusy => Status is DecoStatus.Decorating or DecoStatus.ItemAniPlaying or DecoStatus.EffectFlying;

    private DecoStatus Rest =>
        isInDialogue ? DecoStatus.OnDialogue
        : CurrentRoom is { NeedClean: true } ? DecoStatus.NeedClean
        : DecoStatus.Waiting;

    /// <summary>Closes the panel, moves the camera back, and shows the home bar.</summary>
    public void BackToMainUIState()
    {
        flow?.Stop();
        CurrentRoom?.FocusOff();
        SelectPanel.Hide(() =>
        {
            Status = Rest;
            Refresh();
            EventDispatcher.Queue(EventEnum.OnDecorBackToMainUIState);
        });
    }

    public void EnterPreviewMode()
    {
        ShowAllBubbles(false);
        Status = DecoStatus.Preview;
        InitCleanBtn();
        UpdateBubbles();
    }

    public void ExitPreviewMode()
    {
        if (!InPreviewMode)
            return;
        ShowAllBubbles(false);
        BackToMainUIState();
    }

    public override bool OnBackKey()
    {
        SelectPanel.Decide(SelectPanel.OnSelectionCancelClick);
        if (IsBusy)
            return true;
        return FoldBoards();
    }

    protected override void PrivateAwake()
    {
        SkipCommonEffects();
        SelectPanel = new UIItemGroup(GetItem("Root/SelectUI"), this);
        cleanBoard = new StarBoard(CleanBtn, "PlaceBg/BorderBG", "CleanButton");
        BindClick("Root/CleanButton/PlaceBg", OnClickCleanBtn);
        var room = GetItem("Root/Room").Listen().On(PointerKind.Click, OnTapInRoom);
        room.Lifts = false;
        // Or who drums on a window's button has designs over the room that she comes back to.
        room.Careful = true;
        room.Invites = place => PieceAt(Camera.Interface.CanvasToScreen(place)) is not null;
        // Taps also go to the node behind, which tells partners of those that no window took.
        room.On(PointerKind.Up, static touch => touch.PassOn());
    }

    protected override void AddEventListener()
    {
        AddEvent([EventEnum.OnDialogueEnter, EventEnum.OnNewPlayerGuideEnter], () => OnDialogue(isShown: true));
        AddEvent([EventEnum.OnDialogueExit, EventEnum.OnNewPlayerGuideExit], () => OnDialogue(isShown: false));
        AddEvent(
            [
                EventEnum.OnMainUIShow,
                EventEnum.OnMainUIHide,
                EventEnum.OnShowBubbleEvent,
                EventEnum.CheckModelBeforeGuideCheck,
                EventEnum.STAR_CHANGED,
            ],
            Refresh
        );
        AddEvent(EventEnum.OnRoomCompleteShow, _ => SelectPanel.Leave());
        AddEvent(EventEnum.OnResetUI, _ => SelectPanel.LeaveAtOnce());
        AddEvent(
            [EventEnum.OnCloseShopController, EventEnum.CHANGE_GOLD, EventEnum.CHANGE_DIAMOND, EventEnum.STAR_CHANGED],
            SelectPanel.UpdateConfirmButton
        );
        // The store has hidden the counters, and the price of a design needs them.
        AddEvent(EventEnum.OnCloseShopController, _ =>
        {
            if (Status == DecoStatus.Decorating)
                CurrencyUtils.Show(CurrencyUtils.AtHome);
        });
        AddEvent(EventEnum.HideBubbleStarBoard, message =>
        {
            if (message.datas is [int but, ..])
                FoldBoards(but);
            else
                FoldAtOnce();
        });
        AddEvent<UIWindow>(EventEnum.OnOpenWindow, opened =>
        {
            if (opened is not GameGuideWindow lesson || !DecoratingLessons.IsAboutPrice(lesson))
                FoldAtOnce();
        });
        AddEvent<GameGuideTypeEvent>(EventEnum.OnLessonEnded, lesson => DecoratingLessons.TapFor(lesson.guideType, this));
    }

    protected override void OnOpenWindow(object[] objs)
    {
        Status = Rest;
        Refresh();
        EventDispatcher.Queue(EventEnum.OnHomeUIInitOver);
    }

    protected override void OnCloseWindow(bool destroy)
    {
        StopRoutines();
        Status = DecoStatus.Unknown;
        isInDialogue = false;
        SelectPanel.HideAtOnce();
        ClearBubbles();
    }

    protected override void Tick(float dt)
    {
        if (canvas == Screen.Canvas)
            return;
        canvas = Screen.Canvas;
        Refresh();
        SelectPanel.Place();
    }

    /// <summary>Runs the steps of one purchase, in place of what ran before.</summary>
    internal void Run(DecoStatus status, IEnumerator steps)
    {
        flow?.Stop();
        Status = status;
        flow = StartRoutine(steps);
    }

    private void Refresh()
    {
        InitCleanBtn();
        UpdateBubbles();
    }

    // The furniture that a tap would offer to change.
    private RoomNode? PieceAt(Vector2 pixel)
    {
        if (Status != DecoStatus.Waiting || IsScreenCleared)
            return null;
        // She taps for the home bar, which comes back now.
        if (HomeBar.Instance?.ComesTo(Camera.Interface.ScreenToCanvas(pixel)) == true)
            return null;
        var node = CurrentRoom?.TapTest(pixel);
        return node?.NodeStatus >= RoomNode.Status.Own ? node : null;
    }

    private void OnTapInRoom(PointerEvent touch)
    {
        if (touch.IsSwipe)
            return;
        touch.PassOn();
        // Each tap does something else than the last: folds prices, opens designs, or closes them and brings back the home bar.
        Pointer.Guard();
        // A tap that folds price boards does nothing else.
        if (FoldBoards())
            return;
        AudioManager.Instance.PlaySound("sfx_ui_Common_ClickButton");
        if (PieceAt(touch.PressedPixel) is { } node)
            ToDecorationSelectProcedure(node, needFocus: true, onBuy: false);
        // A tap beside the panel cancels the choice, but not the first one of a place that was just bought.
        else if (Status == DecoStatus.Decorating && SelectPanel.Node is { NodeStatus: > RoomNode.Status.Own })
            SelectPanel.OnSelectionCancelClick();
    }

    private void OnDialogue(bool isShown)
    {
        isInDialogue = isShown;
        // What is going on goes on: a lesson may be about the panel, and what was bought must be shown. Only a flying star gives way:
        // the player chooses the design, or sweeps the room, after the scene.
        var givesWay = isShown && payment is { IsDone: false };
        if (IsBusy && !givesWay)
            return;
        Status = Rest;
        Refresh();
    }
}
