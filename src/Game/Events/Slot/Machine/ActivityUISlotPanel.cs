/*
 * Opens and closes the window, binds its buttons, and keeps the counters, the clock and the two
 * kinds of hint up to date. PrivateAwake sets up the machine and then the standings, but if there
 * is no race or the event is not active it sets isLeaving and skips both. OnOpenWindow then either
 * leads straight home or fills the window and starts CheckFlow for lessons and offers. The
 * window's main buttons go through BindGuarded, which holds them back during a spin, while leaving
 * and while the final prize is given. Tick keeps the edge copies right and fits the picture to the
 * screen.
 */
using System.Collections;
using Engine;
using Engine.Animation;
using Engine.Input;
using Engine.UI;
using Game.Ads;
using Game.Cards.Level;
using Game.Common;
using Game.Frame;
using Game.Guide;
using Game.UI;
using Game.Wallet;

namespace Game.Events.Slot;

/// <summary>The machine on the pier, with the player's counters, its buttons and the race below it.</summary>
[WindowPath(RES_PATH)]
public sealed partial class ActivityUISlotPanel : UIWindow
{
    public const string RES_PATH = "EventSlot/SlotPanel";

    private const string Coins = "Root/UICurrencyGroup/Root/CoinButton";
    private const string Machine = "Root/MiddleGroup/";
    private const string Gift = "Root/SafeArea/GiftButton";
    /// <summary>
    /// Used by the counters and also by the waits of a spin, so a change here alters the pace of
    /// both.
    /// </summary>
    private const float CountSeconds = 0.3f;
    private const float BigTipSeconds = 2.3f;
    private const float UsualHeight = 750;
    private const float LargestMachine = 1.22f;

    private GameObject smallTip = null!;
    private GameObject bigTip = null!;
    private Routine? giftTimerCo;
    private Routine? bigTipCo;
    /// <summary>
    /// The window size that the scales were last worked out for.
    /// </summary>
    private Vector2 fittedTo;
    /// <summary>
    /// Also guards the parts that are not set up when the event was over on opening, such as the
    /// list that Tick reads.
    /// </summary>
    private bool isLeaving;

    public static ActivityUISlotPanel? Instance => UIManager.Instance.GetOpenedWindowByPath<ActivityUISlotPanel>(RES_PATH);

    private static SlotActivityModel Model => SlotActivityModel.Instance;

    public static void Open() => UIManager.Instance.OpenWindow<ActivityUISlotPanel>(RES_PATH, UIWindowType.Fixed);

    /// <summary>Leads home.</summary>
    public void Close()
    {
        // Close can be asked for repeatedly, for example each second by the check for the final
        // prize, but the way home must start once.
        if (isLeaving || !mIsOpen)
            return;
        isLeaving = true;
        // The window is closed from the callback of the cut scene and not right here.
        CommonCutSceneCtrl.Instance.OpenCutSceneWithPreload(CommonCutSceneCtrl.CutSceneType.Normal, SceneType.Home, () =>
            CloseWindowWithinUIMgr()
        );
    }

    public override bool OnBackKey()
    {
        // Goes through the button, so the back key obeys the same guard: during automatic running
        // it stops the spins and doesn't leave.
        GetItem<Button>("Root/CloseButton").Tap();
        return true;
    }

    public void RefreshGold(bool animate) =>
        Count(Coins + "/Root/CountText", CardPlayerModle.Instance.GetPlayerCoinCount() - Unrevealed(ResourceId.Gold), animate);

    public void RefreshDollar(bool animate) =>
        Count("Root/DollarGroup/CountText", SlotActivityModel.Dollars - Unrevealed(ResourceId.Dollar), animate);

    public void RefreshBuyRvRedPoint() => GetItem(Coins + "/Root/RedPoint").Active = AdLogicManager.Instance.HasCoinVideo;

    public void RefreshGift()
    {
        // The routine has no end of its own, so an old one must be stopped or two would run side
        // by side.
        giftTimerCo?.Stop();
        giftTimerCo = StartRoutine(CountDown());

        IEnumerator CountDown()
        {
            while (true)
            {
                var left = Model.IsActivityOpened()
                    ? CommonUtils.FormatLongToTimeStr((long)Model.GetActivityLeftTime())
                    : Label.Translate("UI_activity_ends");
                // The same text goes to both places, because the gift button and the time plate
                // take turns.
                GetItem<Label>(Gift + "/Root/Text").Text = left;
                GetItem<Label>("Root/Time/Text").Text = left;
                var hasGift = Model.HasMetGift;
                GetItem(Gift).Active = hasGift;
                GetItem("Root/Time").Active = !hasGift;
                yield return Wait.Seconds(1);
            }
        }
    }

    /// <summary>Shows a hint over the stake, until the next press.</summary>
    public void ShowBubbleTip(bool active, string tip = "")
    {
        // The text is replaced even when the hint is already open; the opening movement below
        // plays just when it appears.
        if (active)
            GetItem<Label>("Content", smallTip).Text = tip;
        if (active == smallTip.Active)
            return;
        smallTip.Active = active;
        if (!active)
            return;
        // Starts at full width and no height, so the hint unfolds upright.
        smallTip.Scale = Vector2.UnitX;
        smallTip.ScaleTo(1, 0.2f).SetEase(Ease.OutBack);
    }

    public void ShowBigTip(bool active, string tip = "")
    {
        var text = GetItem<Label>("Content", bigTip);
        // The same hint again is left alone, and its time is not started anew.
        if (active && bigTip.Active && text.Text == tip)
            return;
        // Otherwise the old timer would hide the new hint too early: after 2 of its 2.3 seconds,
        // the new one would get 0.3.
        bigTipCo?.Stop();
        bigTip.Active = false;
        if (!active)
            return;
        text.Text = tip;
        bigTip.Active = true;
        Play("Solitaire_sceneCardSendPre");
        bigTipCo = StartRoutine(Hide());

        IEnumerator Hide()
        {
            yield return Wait.Seconds(BigTipSeconds);
            bigTip.Active = false;
        }
    }

    protected override void PrivateAwake()
    {
        isPlayDefaultOpenAudio = false;
        smallTip = GetItem(Machine + "BetButton/Tip");
        bigTip = GetItem("Root/TipGroup");
        BindGuarded(Coins, OnClickCoin);
        BindGuarded(Machine + "BetButton", OnClickBet);
        BindGuarded("Root/CloseButton", () =>
        {
            Play("sfx_ui_Common_Cancel");
            Close();
        });
        BindGuarded("Root/HelpButton", OnClickHelp);
        BindGuarded(Gift, OnClickGift);
        // Without a race there is nothing to list, so the window is marked as leaving before any
        // set-up.
        isLeaving = Model.Rank is null || !Model.IsActivityActive();
        if (isLeaving)
            return;
        SetUpMachine();
        SetUpRankList();
    }

    protected override void AddEventListener()
    {
        AddEvent(EventEnum.CHANGE_GOLD, _ => RefreshGold(animate: true));
        AddEvent<int>(EventEnum.CHANGE_ITEM, itemId =>
        {
            if (itemId == ResourceId.Dollar)
                RefreshDollar(animate: true);
        });
        AddEvent(EventEnum.CardPass_ShopWatchRVRefresh, _ => RefreshBuyRvRedPoint());
        AddEvent<GameGuideTypeEvent>(EventEnum.GUIDE_GAME_GUIDE_EVENT, OnGameGuideTypeEvent);
        AddEvent<ActivitySelfRankUpdateEvent>(EventEnum.OnSelfRankUpdate, OnSelfRankUpdateEvent);
    }

    protected override void OnOpenWindow(object[] objs)
    {
        if (isLeaving)
        {
            // The event ended while the curtain was closed. The home screen opens it.
            MainThread.Post(() =>
            {
                CloseWindowWithinUIMgr();
                // The scene is changed only if the player is still in this one.
                if (SceneFsm.mInstance?.GetCurrSceneType() == SceneType.ActivitySlot)
                    SceneFsm.mInstance.ChangeScene(SceneType.Home);
            });
            return;
        }
        Model.GetData().HasOpenedUi = true;
        CommonCutSceneCtrl.Instance.CloseCutScene();
        // Starts on the lowest stake. This reads the base cost, so SetUpMachine must have run.
        SetBet(0);
        SetRunningAuto(false);
        RefreshGold(animate: false);
        RefreshDollar(animate: false);
        RefreshBuyRvRedPoint();
        RefreshGift();
        // Once it is over, her prize comes at once, with the standings as they ended.
        if (!Model.IsSettlementDue)
            OnPlayerScoreChanged();
        ShowBubbleTip(false);
        ShowBigTip(false);
        StartRoutine(CheckFlow());
    }

    protected override void OnEnable()
    {
        EffectManager.Instance.AddCounters(CounterOf);
        Pointer.WentDown += OnAnyPress;
    }

    protected override void OnDisable()
    {
        // Both registrations reach outside the window and must be undone here, or they would go on
        // calling a window that is switched off.
        EffectManager.Instance.RemoveCounters(CounterOf);
        Pointer.WentDown -= OnAnyPress;
    }

    protected override void Tick(float dt)
    {
        if (!isLeaving)
            KeepPins();
        var room = Node.Size;
        // The scales depend on the size alone, so the rest runs just when it changes.
        if (fittedTo == room)
            return;
        fittedTo = room;
        // The picture of the pier fills any screen, and the machine grows with a higher one.
        var pier = GetItem("Backdrop");
        // The larger ratio covers both directions, and the picture is not shrunk: ratios of 0.8
        // and 1.2 give 1.2, and 0.8 and 0.9 give 1.
        pier.Scale = new Vector2(Math.Max(1, Math.Max(room.X / pier.Size.X, room.Y / pier.Size.Y)));
        // A height of 900 gives 1.2; 1000 would give 1.33 and is held at 1.22.
        GetItem("Root/MiddleGroup").Scale = new Vector2(Math.Clamp(room.Y / UsualHeight, 1, LargestMachine));
    }

    private static void Play(string sound) => AudioManager.Instance.PlaySound(sound);

    private static void OnClickCoin()
    {
        Play("sfx_ui_Common_ClickButton");
        CardPassCtrl.OpenShop();
    }

    private static void OnClickGift() => SlotActivityModel.OpenGift("icon_click");

    private static void OpenHelp(Action? closeAc) => ActivityUISlotHelp.Open(closeAc);

    private static void OnClickHelp()
    {
        SolitaireBIManager.Instance.SendGameEvent(
            "GameEventBtnClick",
            "",
            ("btn_name", "introduce_btn"),
            ("source", "slots_scr")
        );
        OpenHelp(null);
    }

    /// <summary>
    /// During automatic running a tap on such a button stops the spins and does nothing else, so
    /// its own action takes a second tap once the spin has ended.
    /// </summary>
    private void BindGuarded(string path, Action action) =>
        BindClick(
            path,
            () =>
            {
                if (IsRunningAuto())
                    StopAutoRunningByOtherButton();
                else if (!IsRunning() && !isLeaving && !inRewardFlow)
                    action();
            },
            "sfx_button_s"
        );

    private void StopAutoRunningByOtherButton()
    {
        SetRunningAuto(false);
        Play("sfx_ui_Common_Cancel");
    }

    /// <summary>
    /// This comes with the press and a stake warning with the click after it, so a tap removes the
    /// old hint before it can show a new one.
    /// </summary>
    private void OnAnyPress(PointerEvent press) => ShowBubbleTip(false);

    private void Count(string label, int to, bool animate) =>
        UITweenNumber.Create(GetItem<Label>(label), to, animate ? CountSeconds : 0);

    /// <summary>
    /// Tells the effects where a resource flies to. One without a counter here goes to the close
    /// button.
    /// </summary>
    private GameObject CounterOf(int resourceId) =>
        resourceId switch
        {
            ResourceId.Dollar => GetItem("Root/DollarGroup/BG/Icon"),
            ResourceId.Gold => GetItem(Coins + "/Root/Image"),
            _ => GetItem("Root/CloseButton/IconImage"),
        };
}
