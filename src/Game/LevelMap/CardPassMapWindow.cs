using System.Collections;
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Ads;
using Game.Cards.Level;
using Game.Cards.Map;
using Game.Cards.Rules;
using Game.Common;
using Game.Config.General;
using Game.Frame;
using Game.Guide;
using Game.Homecoming;
using Game.Social;
using Game.Story;
using Game.Tasks;
using Game.UI;
using Sdk.Core;
using Sdk.Network;

namespace Game.LevelMap;

/// <summary>
/// The level map. Arguments: the map's row, the level to go on with, the level whose win has just moved the player on.
/// </summary>
[WindowPath(Path)]
public sealed partial class CardPassMapWindow : UIWindow
{
    public const string Path = "CardPassMapUI/Prefabs/CardPassMapPanel";

    private const string Area = "MapUIRoot/SafeArea/";
    private const string Middle = Area + "MiddleGroup/";
    private const string Click = "Solitaire_Click01";

    // Seconds until the curtain opens, and until new stars have risen.
    private const float UncoverAfter = 1;
    private const float StarsTake = 2.5f;

    // Seconds for a new plant: the things on the road fade out, the plant grows, and they return.
    private const float FadesAfter = 0.55f;
    private const float FadeTakes = 0.5f;
    private const float GrowsAfter = 1.1f;
    private const float GrowthTakes = 1.6f;

    // What holds the map's own buttons. Those of events are not among them.
    private static readonly string[] Controls =
    [
        Area + "GoldContent",
        Area + "CloseButton",
        Area + "MiddleGroup",
        Area + "LeftBottomGroup",
        Area + "RightBottomGroup",
    ];

    private static readonly string[] OnTheRoad = ["CardPassList", "SelectPassFlagPoint", "SPlayGamePanel"];

    private MapConfig? cardPassMapConfig;
    private CoastRoad? road;
    private GameObject? socialButton;
    private int enterPassId;
    private int wonPassId;
    private bool waitsForSteps;

    /// <summary>True while something is being shown: the map's buttons click, but do nothing, and its levels take no taps.</summary>
    public bool IsClickOtherBtn { get; private set; }

    private static CardPassMapModle Model => CardPassMapModle.Instance;

    private CardPassData? Won => CardPassModle.Instance.GetCardPassDataByPassId(wonPassId);

    public GameObject FindGoldImg() => GetItem(Area + "GoldContent/GoldImg");

    public void SetPassBtnClickState(bool flag)
    {
        IsClickOtherBtn = flag;
        foreach (var button in Controls.SelectMany(group => GetItem(group).GetBelow<Button>()))
            button.IsIdle = flag;
    }

    public void UnlockClickState() => SetPassBtnClickState(false);

    /// <summary>Opens the machine in the booth of the level that has just been won.</summary>
    public void OpenSlotsGame()
    {
        if (Won is { } won)
            SlotsGameCtrl.Instance.EnterSlotsGame(won);
    }

    /// <summary>Starts the steps that may open a window, as at home.</summary>
    public void OpenCheckChain()
    {
        if (SceneFsm.mInstance.GetCurrSceneType() != SceneType.CardPassMap)
            return;
        WorldCheckModel.Instance.RestartCheck();
        waitsForSteps = WorldCheckModel.Instance.IsInCheck;
        SetPassBtnClickState(waitsForSteps);
    }

    public void ChangeMapSceneByMapId(int curMapId)
    {
        SetPassBtnClickState(true);
        CommonCutSceneCtrl.Instance.OpenCutScene(() =>
        {
            Model.ChangeCurPassMapByMapId(curMapId);
            CardPassMapCtrl.Instance.CloseMapWindow(false);
            CardPassMapCtrl.Show();
        });
    }

    /// <summary>Moves the buttons at both sides out of the way of a notch.</summary>
    public void AdaptiveIphoneX()
    {
        const float Notch = 50;
        foreach (var button in GetItem(Area + "MiddleGroup").Children)
            button.Anchored -= new Vector2(Math.Sign(button.CanvasPosition.X) * Notch, 0);
    }

    protected internal override bool IsSpent => true;

    public override bool OnBackKey()
    {
        GetItem<Button>(Area + "CloseButton").Tap();
        return true;
    }

    protected override void PrivateAwake()
    {
        SkipCommonEffects();
        if (DeviceHelper.IsFullScreenIOS)
            AdaptiveIphoneX();
        BindClick(Area + "GoldContent/BuyGold", CardPassCtrl.OpenShop, Click);
        BindClick(
            Area + "LeftBottomGroup/SettingBtn",
            static () => UIManager.Instance.OpenWindow(UINameConst.MapSettings, UIWindowType.Normal),
            Click
        );
        BindClick(Harvest, static () => UIManager.Instance.OpenWindow(HavrestSureWindow.Path, UIWindowType.Normal, true), Click);
        BindClick(Middle + "BackBtn", () => ChangeMapSceneByMapId(Model.GetCurPassMapId - 1), Click);
        BindClick(Middle + "ForwardBtn", () => ChangeMapSceneByMapId(Model.GetCurPassMapId + 1), Click);
        BindClick(Middle + "passSelectFlagPre", SetScorllViewToSelectPos, Click);
        BindClick(Middle + "passSelectFlagBack", SetScorllViewToSelectPos, Click);
        BindClick(
            Area + "CloseButton",
            () =>
            {
                SetPassBtnClickState(true);
                CardPassMapCtrl.Instance.Exit();
            },
            "sfx_ui_Common_Cancel"
        );
    }

    protected override void AddEventListener()
    {
        AddEvent<CardPassData>(EventEnum.CardPass_SlotsGameEnd, OnSlotsGameEnd);
        AddEvent<int, int>(EventEnum.CardPass_GMEnterCardPass, FlagFlyToEnterPass);
        AddEvent(EventEnum.CardPass_HavrestRewardNotice, _ => OnHarvestReward());
        AddEvent(EventEnum.CardPass_GMRefreshGrowUpPrefabState, _ => RefreshGrowUpPrefabState());
        AddEvent(EventEnum.CardPass_ShopWatchRVRefresh, _ => RefreshBuyRVRedDotTR());
        AddEvent(EventEnum.CardPass_FaceBookBindSuccess, _ => InitFBButtonUI());
        AddEvent(EventEnum.REFRESH_MAILBOX_VISIBLE, _ => RefreshMailBtn());
        AddEvent(EventEnum.CardPass_UpdateDailyTaskList, _ => SetDailyBtnState());
        ListenToEvents();
        AddEvent<GameGuideTypeEvent>(EventEnum.GUIDE_GAME_GUIDE_EVENT, OnGameGuideTypeEvent);
    }

    protected override void OnOpenWindow(object[] objs)
    {
        AudioManager.Instance.PlayMusic("level_beach", loop: true);
        CommonCutSceneCtrl.Instance.CloseCutScene(UncoverAfter);
        cardPassMapConfig = Optional<MapConfig>(objs, 0);
        enterPassId = Optional<int>(objs, 1);
        wonPassId = Optional<int>(objs, 2);
        UnlockClickState();
        if (cardPassMapConfig is not { } map)
            return;
        EffectManager.Instance.AddCounters(CounterOf);
        RefreshBuyRVRedDotTR();
        SetDailyBtnState();
        RefreshMailBtn();
        InitFBButtonUI();
        Events.Activity.Model.Instance.TryPullActivityRes();
        RefreshActivityButtons();

        if (CardPassMapCtrl.Instance.GetCardPassPrefabByResName(map.SceneName, Node) is not { } tree)
        {
            Log.Warning($"There is no picture {map.SceneName} for the map {map.Id}");
            return;
        }
        tree.SetFirst();
        road = tree.Get<CoastRoad>()!;
        road.Build(map);
        OpenLevels(road);
        OpenGrowth();
        road.PlaceDog();
        GuideCheckNoticeEnterMap(map.Id);
        StartRoutine(OpenGuideCheck());
        StartRoutine(ShowWhatIsNew());
    }

    protected override void OnCloseWindow(bool destroy) => EffectManager.Instance.RemoveCounters(CounterOf);

    protected override void Tick(float dt)
    {
        if (road is null)
            return;
        ShowSideButtons(road);
        FitActivityEvents();
        // Checked each frame, because steps that are held back or dropped send no event at their end.
        UnlockAfterSteps();
        untilHarvestTick -= dt;
        if (untilHarvestTick <= 0)
            RefreshGrowUpPrefabState();
    }

    /// <summary>Whether a win lets something grow on this map.</summary>
    private bool IsGrowing(CardPassData? won) => won?.PassOpenGrowUpPrefabs.Any(road!.Plants.ContainsKey) == true;

    private void FadeRoad(float alpha)
    {
        foreach (var layer in OnTheRoad)
            road!.Layer(layer).FadeTo(alpha, FadeTakes);
    }

    // Shows what a win has brought, one after another: the plant, the stars, the booth.
    private IEnumerator ShowWhatIsNew()
    {
        if (Won is { } won)
        {
            SetPassBtnClickState(true);
            if (IsGrowing(won))
            {
                yield return Wait.Seconds(FadesAfter);
                FadeRoad(0);
                yield return Wait.Seconds(GrowsAfter - FadesAfter);
                RefreshGrowUpToTargetStateByPassId(won.Id, GrowUpState.NormalToOpen);
                yield return Wait.Seconds(GrowthTakes);
                FadeRoad(1);
            }
            if (hasRisingStars && !GameGuideCtrl.Instance.IsRunning)
                yield return Wait.Seconds(StarsTake);
            else if (IsGrowing(won))
                yield return Wait.Seconds(FadeTakes);
            if (BoothsOf(won).FirstOrDefault() is { } booth)
            {
                KeepMoving(booth.Node);
                yield return booth.Open();
                UnlockClickState();
                // Without a table of prizes the machine's window closes at once, and the booth with it.
                OpenSlotsGame();
                yield break;
            }
            UnlockClickState();
        }
        GoOn();
    }

    private static void KeepMoving(GameObject thing) =>
        thing.Parent!.Get<CardPassAnimatorSet>()?.ForceAnimation([thing], GrowthTakes);

    // "Replay" leads straight into the level; the steps at home wait for the next return.
    private void GoOn()
    {
        if (enterPassId > 0 && CardPassMapCtrl.Instance.wantsAgain)
            SetFlagFlyToEnterPassCDTimer();
        else
            OpenCheckChain();
    }

    private void UnlockAfterSteps()
    {
        if (!waitsForSteps || WorldCheckModel.Instance.IsInCheck)
            return;
        waitsForSteps = false;
        UnlockClickState();
    }

    private void OnSlotsGameEnd(CardPassData pass)
    {
        foreach (var booth in BoothsOf(pass))
            booth.Close();
        if (road is not null)
            GoOn();
    }

    private IEnumerable<MapBooth> BoothsOf(CardPassData pass) =>
        pass.OpenSGamePrefabs.Select(name => road?.Booths.GetValueOrDefault(name)).OfType<MapBooth>();

    // Rewards other than coins are found at home, so they fly to the button that leads there.
    private GameObject CounterOf(int resourceId) => resourceId == ResourceId.Gold ? FindGoldImg() : GetItem(Area + "CloseButton");

    private void RefreshBuyRVRedDotTR() =>
        GetItem(Area + "GoldContent/BuyGold/redDotImg").Active = AdLogicManager.Instance.HasCoinVideo;

    // These two are the buttons of the home bar, with their own countdown and mark.
    private void SetDailyBtnState() => Offer(GetItem(Middle + "DailyTaskBtn"), DailyTaskButton.Create);

    private void RefreshMailBtn() => Offer(GetItem(Area + "LeftBottomGroup/MailBtn"), MailButton.Create);

    private static void Offer(GameObject place, Func<GameObject, GameObject?> create)
    {
        var button = place.Children.FirstOrDefault() ?? create(place);
        place.Active = button is not null;
    }

    private void InitFBButtonUI()
    {
        var parent = GetItem(Area + "LeftBottomGroup");
        socialButton?.Destroy();
        socialButton = AccountManager.Instance.HasBindFacebook()
            ? InviteButtonController.CreateButton(parent).Node
            : FBLoginFirstButtonController.CreateButton(parent).Node;
    }
}
