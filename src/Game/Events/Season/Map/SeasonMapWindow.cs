/*
 * Runs the map screen of a season: it builds the season's strip, keeps the buttons in step with
 * the model and holds back taps while something moves. PrivateAwake finds the season and binds the
 * buttons, and must come before the rest because nearly everything reads the season. OnOpenWindow
 * clears what is left, refreshes the buttons, builds the strip and then starts either a lesson or
 * the usual progress. TakeDown undoes this on closing. Taps pass through BindTap, which shares
 * isBlocked and kept with SetBtnClickState.
 */
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Ads;
using Game.Common;
using Game.Frame;
using Game.Guide;
using Game.UI;

namespace Game.Events.Season;

/// <summary>The screen of a season: its strip, and the buttons around it.</summary>
[WindowPath("SeasonMap*/SeasonPanel")]
public sealed partial class SeasonMapWindow : UIWindow
{
    private const string Hud = "MapUIRoot/SafeArea/";
    private const string Coins = Hud + "LeftTopGroup/GoldContent/Root/CoinButton";
    private const string Bar = Hud + "RightTopGroup/sliderPanel/";
    private const float TapLock = 0.5f;

    private SeasonInstance season = null!;
    private SeasonLadder ladder = null!;
    /// <summary>
    /// Null until OnOpenWindow has found the levels and their picture, and again after TakeDown, so
    /// its users must allow for null.
    /// </summary>
    private SeasonStrip? strip;
    private GameObject taskBtn = null!;
    private GameObject seasonTicketBtn = null!;
    private GameObject turnBackBtn = null!;

    // The buttons rest while something moves that taps would disturb: the vessel, the pay for tasks, the tour of a lesson.
    private bool isBlocked;

    // What she has tapped last meanwhile. It counts as soon as they are free.
    private Action? kept;

    // They also rest for a moment after each tap.
    private float lockedFor;

    /// <summary>
    /// Turns true at the start of opening, so it is true even when no levels or picture are found
    /// and the strip stays null.
    /// </summary>
    public bool SeasonMapOpenState { get; private set; }

    private SeasonMapModle Model => season.Model;

    private bool IsBusy => isBlocked || isLeaving || lockedFor > 0;

    public GameObject FindGoldImg() => GetItem(Coins + "/Root/Image");

    public GameObject FindLevelSlider() => GetItem(Bar + "Slider");

    public GameObject FindTaskBtn() => taskBtn;

    /// <summary>
    /// While there is no strip, the null check skips the whole chain, so the ladder is not read
    /// before it is set.
    /// </summary>
    public GameObject? FindSeasonFirstRewardBtn() => strip?.PanelOf(ladder.First)?.Find("SeasonRewardBtnDown");

    public GameObject? FindSpecialGamePrefab() => strip?.Prize;

    public GameObject FindSeasonTicketImgTr() => GetItem(Bar + "showImg");

    public void SetBtnClickState(bool isLocked)
    {
        isBlocked = isLocked;
        // This also ends the short rest after a tap, so that freed buttons work at once.
        lockedFor = 0;
        // isBlocked is already false here, so the kept tap may block the buttons again for its own
        // work.
        if (!isLocked)
            Once.Run(ref kept);
    }

    public void UnlockClickState() => SetBtnClickState(false);

    /// <summary>
    /// Unlike UnlockClickState alone, this forgets the kept tap instead of running it, and lets the
    /// player scroll again after Sail has stopped that.
    /// </summary>
    public void OpenCardPassScrollRect()
    {
        strip?.View.Interactable = true;
        kept = null;
        UnlockClickState();
    }

    public override bool OnBackKey()
    {
        // Going through the button keeps BindTap's rule for the back key too: while the buttons
        // are blocked, leaving is kept for later.
        turnBackBtn.Get<Button>()!.Tap();
        return true;
    }

    protected override void PrivateAwake()
    {
        SkipCommonEffects();
        // The window path matches more than one season, so the node tells which one this is.
        season = SeasonLook.Of(Node);
        GetItem<Label>(Hud + "Title/Label").Key = season.NameKey;
        BindTap(Coins, OnBuyGold);
        BindTap(Bar + "BuyLevelBtn", OnBuyLevelBtn);
        turnBackBtn = BindTap(Hud + "RightTopGroup/turnBackBtn", OnTurnBackBtn, "").Node;
        BindTap(Hud + "RightTopGroup/helpBtn", OnHelpBtn);
        taskBtn = BindTap(Hud + "RightBottomGroup/SettingBtn", OnSeasonTaskBtn, "sfx_ui_Common_ClickButton").Node;
        seasonTicketBtn = BindTap(Hud + "LeftBottomGroup/SeasonTicketBtn", OnSeasonTicketBtn).Node;
    }

    protected override void AddEventListener()
    {
        AddEvent<GameGuideTypeEvent>(EventEnum.GUIDE_GAME_GUIDE_EVENT, OnGameGuideTypeEvent);
        AddEvent(EventEnum.CardPass_ShopWatchRVRefresh, _ => RefreshButtons());
        AddEvent(EventEnum.CardPass_RefreshSeasonTaskState, _ => RefreshButtons());
        AddEvent(EventEnum.CardPass_SeasonTicketBuyComplete, _ =>
        {
            // A vessel that is on its way shows everything when it arrives.
            if (voyages > 0)
                RefreshButtons();
            else
                ShowProgress(isPlayOpenAnimation: false);
        });
        AddEvent(EventEnum.CardPass_CloseSeasonTaskWindow, _ => OnRefreshGoldenTicketCount());
        AddEvent(EventEnum.CardPass_RefreshGoldenTicketCount, _ => OnRefreshGoldenTicketCount());
    }

    /// <summary>
    /// Rewards can look up their counters here only while the window is enabled; OnDisable must
    /// hand over the same method to undo it.
    /// </summary>
    protected override void OnEnable() => EffectManager.Instance.AddCounters(CounterOf);

    protected override void OnDisable() => EffectManager.Instance.RemoveCounters(CounterOf);

    protected override void OnOpenWindow(object[] objs)
    {
        // Must come before the next line, since TakeDown sets SeasonMapOpenState to false. It also
        // removes a strip left from an earlier opening.
        TakeDown();
        SeasonMapOpenState = true;
        CommonCutSceneCtrl.Instance.CloseCutScene(CurtainSeconds);
        RefreshButtons();
        if (Model.Ladder is not { } levels)
            return;
        AudioManager.Instance.PlayMusic(Model.GetSeasonBGM(), loop: true);
        if (season.Ctrl.GetCardPassPrefabByResName(levels.First.SceneName) is not { } tree)
            return;
        tree.SetParent(Node);
        tree.SetFirst();
        ladder = levels;
        strip = tree.GetOrAdd<SeasonStrip>();
        strip.Build(ladder);
        BindStrip(strip);
        EventDispatcher.Tell(new GameGuideTiggerEvent(GameGuideConditionTypeEnum.SeasonMapClickOpen));
        // When this lesson starts, its routine takes the place of the usual progress, the check
        // for finished tasks and the later guide check.
        if (Guides.CheckDoGuide(season.Lesson(GameGuideTypeEnum.SeasonMapShowReward), season.FirstLesson))
        {
            StartRoutine(ShowGuideSeasonMaxReward());
            return;
        }
        RefreshCompleteSlider(isPlayAnimation: false);
        CheckIsHaveCompleteSeasonTask();
        StartRoutine(OpenGuideCheck());
    }

    protected override void OnCloseWindow(bool destroy) => TakeDown();

    /// <summary>
    /// Subtracts no more than is left, so the rest ends at exactly 0: from 0.5, steps of 0.3 leave
    /// 0.2 and then 0.
    /// </summary>
    protected override void Tick(float dt) => lockedFor -= Math.Min(dt, lockedFor);

    /// <summary>
    /// Serves both opening and closing. Routines stop first, so that none goes on with a destroyed
    /// strip, and kept is emptied before unlocking, which would otherwise run an old tap on a
    /// screen that is gone.
    /// </summary>
    private void TakeDown()
    {
        StopRoutines();
        strip?.Node.Destroy();
        strip = null;
        voyages = 0;
        SeasonMapOpenState = false;
        isLeaving = false;
        isClaimingTasks = false;
        kept = null;
        UnlockClickState();
    }

    /// <summary>
    /// Looks at isBlocked when the tap happens, not when it is bound. A later tap replaces the kept
    /// one: tasks and then help, both tapped while blocked, open only help.
    /// </summary>
    private Button BindTap(string target, Action tap, string? sound = null, GameObject? parent = null) =>
        BindClick(
            target,
            () =>
            {
                if (isBlocked)
                    kept = tap;
                else
                    tap();
            },
            sound,
            parent
        );

    // Rewards without a counter here fly to the button that leads home.
    private GameObject CounterOf(int resourceId) =>
        resourceId switch
        {
            ResourceId.GoldenTicket => FindSeasonTicketImgTr(),
            ResourceId.Gold or ResourceId.Star => FindGoldImg(),
            _ => turnBackBtn,
        };

    /// <summary>
    /// Needs the model but no strip, so OnOpenWindow can call it before it knows whether there are
    /// levels. Without the ticket, the button for levels can be seen but not used, and the ticket's
    /// own button shows; buying the ticket turns both round.
    /// </summary>
    private void RefreshButtons()
    {
        var hasTicket = Model.GetIsBuySeasonTicket();
        var taskWaits = Model.IsHaveSeasonTaskReward();
        GetItem(Coins + "/Root/RedPoint").Active = AdLogicManager.Instance.HasCoinVideo;
        GetItem(Bar + "BuyLevelBtn").Active = !Model.IsCanGetCompleteReward();
        GetItem<Button>(Bar + "BuyLevelBtn").Interactable = hasTicket;
        seasonTicketBtn.Active = !hasTicket;
        GetItem("vfx_BG_soft_clip", taskBtn).Active = taskWaits;
        taskBtn.Get<Animator>()!.Play(taskWaits ? "SettingBtn" : "SettingBtnNormal");
    }
}
