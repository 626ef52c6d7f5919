/*
 * Shows a branch map from its opening to the way home or into a level. OnOpenWindow finds the
 * branch, fills the counters, and has OpenMap build the tree; then BeginTreasure plays a found
 * treasure, or the map moves straight to the running level. Focus hands that move to
 * MapEctypeFocusTarget, whose closing event gives the zoom back. Two flags hold off taps:
 * isBlocked for a while, isLeaving for good. While isTreasureHidden is set, the counters keep the
 * values from before the reward.
 */
using System.Collections;
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Ads;
using Game.Cards.Level;
using Game.Cards.Map;
using Game.Cards.Rules;
using Game.Common;
using Game.Config;
using Game.Config.BranchMap;
using Game.Frame;
using Game.Guide;
using Game.Story;
using Game.UI;
using Game.Wallet;

namespace Game.Events.BranchMap;

/// <summary>
/// A branch map with its counters and its start button. Arguments: the map's row, a level id without meaning, the level that a
/// win has just opened.
/// </summary>
[WindowPath("MapEctype70001/MapEctypePanel"), WindowPath("MapEctype70002/MapEctypePanel")]
public sealed partial class MapEctypeWindow : UIWindow
{
    private const string Area = "MapUIRoot/SafeArea/";
    private const string Bar = Area + "LeftTopGroup/UICurrencyGroup/Root/";
    private const string StartBtn = Area + "MiddleGroup/StartBtn";

    private const int FirstEnterMap = (int)DialogueTriggerType.OnFirstEnterMap;

    // Seconds from the opening.
    private const float UncoverAfter = 1;
    /// <summary>
    /// Later than UncoverAfter, so that the player sees the map move.
    /// </summary>
    private const float MoveAfter = 1.6f;

    private BranchInstance branch = null!;
    private MapEctypeConfig? tableMapEctypeConfig;
    /// <summary>
    /// Null until OpenMap has found a tree; the treasure's callbacks test it before they touch the
    /// window.
    /// </summary>
    private GameObject? mapTree;
    private GameObject? cardPassList;
    private MapEctypeFocusTarget? mapEctypeFocusTarget;
    private ScaleByTwoFinger? scaleByTwoFinger;
    /// <summary>
    /// 0 when no win led here. After the last level it is one past the map's end: on levels 101 to
    /// 110, winning 110 gives 111, and JustWon is 110.
    /// </summary>
    private int curOpenPassId;
    private bool isBlocked;
    /// <summary>
    /// Not cleared again once set, so that a second tap cannot start another change of scene.
    /// </summary>
    private bool isLeaving;

    public GameObject? FindStartBtnTr => GetItem(StartBtn) is { Active: true } start ? start : null;

    public GameObject FindGoldImg => GetItem(Bar + "CoinButton/Root/Image");

    public GameObject FindTurnBackBtnImg => GetItem(Area + "RightTopGroup/turnBackBtn");

    private MapEctypeModle Model => branch.Model;

    private CardPassData? RunningLevel => MapEctypeModle.GetCardPassDataByPassId(Model.GetCurPassRunningId());

    /// <summary>
    /// The key of a scene names the map and the level that was won: on map 2, opening level 15 asks
    /// for "2_14".
    /// </summary>
    private string SceneAfterWin(int passId) => $"{Model.GetCurPassMapId()}_{MapEctypeModle.WonBefore(passId)}";

    private bool IsBusy => isBlocked || isLeaving;

    /// <summary>
    /// Works only after BranchMapView.Build, which names each marker after its level's
    /// PassResBtnName. Null for an unknown level or one without a marker.
    /// </summary>
    public GameObject? FindCardPassBtnByPassId(int passId) =>
        MapEctypeModle.GetCardPassDataByPassId(passId) is { } pass ? cardPassList?.TryFind(pass.PassResBtnName) : null;

    /// <summary>True blocks all buttons and the zoom.</summary>
    public void SetPassBtnClickState(bool flag)
    {
        isBlocked = flag;
        // The flag alone does not decide: a focus motion on its way keeps the zoom off even after
        // the block ends.
        AllowZoom();
    }

    public void UnlockClickState() => SetPassBtnClickState(false);

    /// <summary>Plays the scene that follows the level whose win has opened this one, if there is such a scene.</summary>
    public bool CheckTriggerDialogue(int passId) =>
        passId >= 1 && DialogueModel.Instance.TryShowDialogue(FirstEnterMap, SceneAfterWin(passId), null);

    /// <summary>Moves the map to the running level.</summary>
    public void SetScorllViewToTargePos(float delay) =>
        StartRoutine(Focus(FindCardPassBtnByPassId(Model.GetCurPassRunningId()), delay));

    public override bool OnBackKey()
    {
        // Going through the button keeps its IsBusy check in force for the key too.
        FindTurnBackBtnImg.Get<Button>()!.Tap();
        return true;
    }

    protected override void PrivateAwake()
    {
        SkipCommonEffects();
        // A function and not a value, because isTreasureHidden changes after this call.
        GetItem<CoinCount>(Bar + "CoinButton/Root/CountText").IsHeld = () => isTreasureHidden;
        BindClick(StartBtn, OnStartBtn, "Solitaire_Click01");
        BindClick(Bar + "CoinButton", OnBuyGold, "sfx_ui_Common_OpenWindow");
        BindClick(Bar + "StarButton", OnBuyGold, "sfx_ui_Common_OpenWindow");
        BindClick(
            Area + "RightTopGroup/turnBackBtn",
            () =>
            {
                if (!IsBusy)
                    GoHome();
            },
            "sfx_ui_Common_Cancel"
        );
        BindClick(Area + "LeftBottomGroup/SettingBtn", () =>
        {
            if (!IsBusy)
                UIManager.Instance.OpenWindow(UINameConst.Settings, UIWindowType.Normal);
        });
    }

    protected override void AddEventListener()
    {
        AddEvent(EventEnum.CHANGE_GOLD, _ => RefreshStars());
        AddEvent(EventEnum.CardPass_PlayerItemRefresh, _ => RefreshEnterCostShow());
        AddEvent(EventEnum.CardPass_ShopWatchRVRefresh, _ => RefreshRedDot());
        // CloseFocus clears its target before it tells this event, so AllowZoom no longer finds it
        // focusing.
        AddEvent(EventEnum.CardPass_MapEctypeFocusComplete, _ => AllowZoom());
        AddEvent<string>(EventEnum.CardPass_MapPrefabChangeStateComplete, OnMapPrefabChangeStateComplete);
        AddEvent<CardPassData>(EventEnum.CardPass_SlotsGameEnd, pass => OnTreasureGameEnd(pass.Id));
        AddEvent<GameGuideTypeEvent>(EventEnum.GUIDE_GAME_GUIDE_EVENT, lesson =>
        {
            // The lesson event is shared by the branches, and GuideParam tells whose it is. The
            // tap runs through OnStartBtn with its usual checks.
            if (lesson.guideType == GameGuideTypeEnum.MapEctypeStartGame && lesson.guideConfig.GuideParam == branch.Id)
                GetItem<Button>(StartBtn).Tap();
        });
    }

    protected internal override bool IsSpent => true;

    protected override void OnOpenWindow(object[] objs)
    {
        // Both maps use this class, and only the path tells them apart. First throws when no
        // branch has the path.
        branch = BranchInstance.All.First(each => each.WindowPath == WindowName);
        tableMapEctypeConfig = Optional<MapEctypeConfig>(objs, 0);
        curOpenPassId = Optional<int>(objs, 2);
        if (tableMapEctypeConfig is not { } map)
        {
            // Without a map there is nothing to show. The curtain is still closed; the home screen opens it.
            isLeaving = true;
            // Posted, so that the window is not closed in the middle of its own opening.
            MainThread.Post(() =>
            {
                CloseWindowWithinUIMgr();
                SceneFsm.mInstance.ChangeScene(SceneType.Home);
            });
            return;
        }
        AudioManager.Instance.PlayMusic(map.Bgm, loop: true);
        CommonCutSceneCtrl.Instance.CloseCutScene(UncoverAfter);
        EffectManager.Instance.AddCounters(CounterOf);
        // These come before BeginTreasure, which grants the reward and sets isTreasureHidden.
        // After it, the stars and the entry cost would skip their refresh.
        RefreshStars();
        RefreshRedDot();
        RefreshEnterCostShow();
        ShowProgress();
        // Without a tree the window stays open with its bars and buttons. A noted treasure is not
        // granted then and goes on waiting.
        if (!OpenMap(map))
            return;
        // With a treasure, the move and the scene wait until its rewards are confirmed;
        // OpenMapTreasureBox then starts both.
        if (!BeginTreasure())
        {
            SetScorllViewToTargePos(MoveAfter);
            CheckTriggerDialogue(curOpenPassId);
        }
        GiveLesson();
    }

    protected override void OnCloseWindow(bool destroy)
    {
        EffectManager.Instance.RemoveCounters(CounterOf);
        // The tree hangs under UIRoot's MapRoot and not under this window, so it has to be
        // destroyed separately.
        mapTree?.Destroy();
    }

    private bool OpenMap(MapEctypeConfig map)
    {
        var tree = branch.Ctrl.GetCardPassPrefabByResName(map.SceneName);
        mapTree = tree;
        if (tree is null)
            return false;
        // Has to come first: it creates the markers that the loop below animates and that
        // FindCardPassBtnByPassId looks up.
        tree.Get<BranchMapView>()!.Build(branch, map);
        var viewport = tree.Find(BranchMapView.Viewport)!;
        scaleByTwoFinger = viewport.GetOrAdd<ScaleByTwoFinger>();
        mapEctypeFocusTarget = viewport.GetOrAdd<MapEctypeFocusTarget>();
        scaleByTwoFinger.SetScaleTarget(tree.Find(BranchMapView.Content)!);
        cardPassList = tree.Find(BranchMapView.Content + "/CardPassList")!;
        // The clip's name ends in the name of the enum value, as in "ectypePassUnlock", so
        // renaming a value of EctypePassState would break the lookup.
        foreach (var button in cardPassList.Children)
            button
                .Get<Animator>()!
                .Play("ectypePass" + Model.GetEctypePassState(CardPassMapModle.GetCardPassIdByPassResBtnName(button.Name)));
        SetUpBoxes(tree.Find(BranchMapView.Content + "/SPlayGamePanel")!);
        // After a win the map first shows the level that was won, and then moves on.
        var level = curOpenPassId > 0 ? JustWon : Model.GetCurPassRunningId();
        if (FindCardPassBtnByPassId(level) is { } here)
            mapEctypeFocusTarget.JumpTo(here);
        return true;
    }

    private IEnumerator Focus(GameObject? target, float delay)
    {
        if (!target)
            yield break;
        // From here the zoom stays off through the delay and the motion, until CloseFocus reports
        // the end.
        scaleByTwoFinger?.SetAllowScale(false);
        yield return Wait.Seconds(delay);
        // A tap meanwhile may have allowed it again.
        scaleByTwoFinger?.SetAllowScale(false);
        mapEctypeFocusTarget?.OpenFocus(target);
    }

    private void AllowZoom() => scaleByTwoFinger?.SetAllowScale(!isBlocked && mapEctypeFocusTarget is not { IsFocusing: true });

    private void GiveLesson()
    {
        // A finished map has no visible start button and so gives no lesson.
        if (QZ7GameGuideManager.Instance is { IsGuide: true } guides && FindStartBtnTr)
            guides.DoGuide(branch.StartGuide, branch.EnterGuide);
    }

    private void ShowProgress()
    {
        var pass = RunningLevel;
        // The running level cannot tell this: winning the last one leaves it where it is and
        // changes only the state.
        var isFinished = Model.GetCurPassMapState() == CardPassMapState.Complete;
        GetItem(Area + "MiddleGroup/Finished").Active = isFinished;
        GetItem(StartBtn).Active = !isFinished;
        GetItem<Label>(StartBtn + "/LevelText").Text = LocalizationManager.Say("UI_branch_level", pass?.PassName ?? "");
        GetItem(StartBtn + "/HardGroup").Active = pass is { IsHard: true };
    }

    private void RefreshStars()
    {
        // The treasure is granted before its box opens, so the balance read now could give it
        // away.
        if (!isTreasureHidden)
            GetItem<Label>(Bar + "StarButton/Root/CountText").Text = $"{CardPlayerModle.Instance.GetPlayerDecorationCoin()}";
    }

    private void RefreshRedDot() => GetItem(Bar + "CoinButton/Root/RedPoint").Active = AdLogicManager.Instance.HasCoinVideo;

    private void RefreshEnterCostShow()
    {
        // Nothing is lost by skipping: once the rewards are confirmed, the flag is cleared and
        // this is called again.
        if (isTreasureHidden)
            return;
        var tickets = GetItem(StartBtn + "/TicketGroup");
        var coins = GetItem($"{StartBtn}/{branch.CoinCost}");
        tickets.Active = CardPassCtrl.IsEnterFreeTicketEnough(1);
        // One free ticket is enough to enter, so the coin price shows only when there is none to
        // use.
        coins.Active = !tickets.Active;
        // Priced for this branch's kind of map, not by the level alone; with no running level the
        // price is 0.
        var price = RunningLevel is { } level ? CardPassCtrl.PricedAs(level, branch.Map).EnterGold : 0;
        tickets.Find<Label>("CountText")!.Text = $"{CardUtil.GetPassEnterCost(1, 1)}";
        coins.Find<Label>("CountText")!.Text = CommonUtils.GetFitableGoldFormat(CardUtil.GetPassEnterCost(price, 1));
    }

    /// <summary>
    /// Everything but gold goes to the back button. Opening and closing pass this same method, so
    /// that the registration can be taken back.
    /// </summary>
    private GameObject CounterOf(int resourceId) => resourceId == ResourceId.Gold ? FindGoldImg : FindTurnBackBtnImg;

    private void OnStartBtn()
    {
        if (IsBusy || CardPassMapUtils.Instance.CheckCardPassWindowsIsOpen())
            return;
        // Only a start that succeeds locks the window. After a refusal the shop opens, and the
        // player can tap start again.
        if (LevelStart.TryStart(new LevelEntry(Model.GetCurPassRunningId(), 1, [], [], branch.Map)))
            isLeaving = true;
        else
            CardPassCtrl.OpenShop();
    }

    private void OnBuyGold()
    {
        if (!IsBusy)
            CardPassCtrl.OpenShop();
    }

    private void GoHome()
    {
        // Set before the curtain moves, so that taps during the change do nothing.
        isLeaving = true;
        // The window is closed from the callback and not here, so that the map stays in place
        // until the curtain covers it.
        CommonCutSceneCtrl.Instance.OpenCutSceneWithPreload(CommonCutSceneCtrl.CutSceneType.Normal, SceneType.Home, () =>
            branch.Ctrl.CloseMapWindow(true)
        );
    }
}
