using System.Collections;
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Cards.Level;
using Game.Cards.Map;
using Game.Cards.Rules;
using Game.Common;
using Game.Config;
using Game.Config.Hotel;
using Game.Frame;
using Game.Guide;
using Game.Homecoming;
using Game.Hotel;
using Game.Rooms;
using Game.Rooms.Decorating;
using Game.UI;
using Game.Wallet;
using Sdk.Network;

namespace Game.Home;

/// <summary>The home bar: the way into the next level, and the buttons about it.</summary>
[WindowPath(Path)]
public sealed partial class UIMainGroupController : HomeBar
{
    // Until the curtain has gone.
    private const float CurtainSeconds = 0.7f;

    // From the end of the first lesson to the curtain before its level.
    private const float BeforeLesson = 0.3f;

    // Until coins and stars have landed.
    private const float WinningsSeconds = 1.4f;

    private Label level = null!;
    private GameObject hard = null!;
    private bool hasArrived;

    public static new UIMainGroupController? Instance => HomeBar.Instance as UIMainGroupController;

    public static new UIMainGroupController? Show() => HomeBar.Show() as UIMainGroupController;

    /// <summary>Where the button "Play" rests, in world units, also while the bar is away.</summary>
    public static Vector2 GoToGamePos { get; private set; }

    /// <summary>The harvest button; null until the harvest is open.</summary>
    public GameObject? GetHavrestBtn => HarvestButton.AtHome;

    /// <summary>Plays the music that the player's current hotel has at home. Without any, that of her room goes on.</summary>
    public static void PlayCurMapBgm()
    {
        if (HotelConfigManager.Instance.MapConfigDic.TryGetValue(ClientMgr.Instance.CurMapId, out var map))
            AudioManager.Instance.PlayMusic(map.HomeMusic, loop: true);
    }

    /// <summary>Straight into the next level: the end of the first lesson.</summary>
    public static void GuideGotoCardPassBattle() => GuideStartGamePass(CardPassModle.LevelsWon);

    /// <summary>Straight into a level of the main road, without the choice of bet and boosters.</summary>
    public static void GuideStartGamePass(int enterPassId)
    {
        AudioManager.Instance.PlaySound("Solitaire_Click01");
        SolitaireBIManager.Instance.SendGameEvent("GameEventBtnClickClaim", "play_pop", ("source", "play_pop"));
        // Until the level begins, nothing else opens at home.
        Whereabouts.Instance.IsStartPlay = true;
        Tweens.Delay(BeforeLesson, () =>
        {
            var isAnotherOpen = CardPassCtrl.Instance.IsOpenCardPassWindow;
            if (isAnotherOpen || LevelStart.TryStart(new LevelEntry(enterPassId, 1, [], [], MapType.MapNormal)))
                return;
            Whereabouts.Instance.IsStartPlay = false;
            CardPassCtrl.OpenShop();
        });
    }

    /// <summary>For the hotel's lessons: to the goals of the next hotel level. While that is closed, the next tap does nothing.</summary>
    public static void ClickOnGotoGame()
    {
        AudioManager.Instance.PlaySound("sfx_ui_Common_ClickButton");
        if (HotelUtils.CanPlayLevel(ClientMgr.Instance.CurLevelId))
            LevelObjWindow.TryOpen(UIWindowType.PopupTip);
        else
            CommonUtils.BubbleCloseButton(static () => { });
    }

    /// <summary>A small picture on the way into the next level, for an event that counts it.</summary>
    public void SetLevelRushIcon(bool showIcon, string? iconSprite = null)
    {
        if (iconSprite is not null)
            GetItem<Image>("LevelRushIcon/Image", GetNextLevelGroup).Show(iconSprite);
        GetItem("LevelRushIcon", GetNextLevelGroup).Active = showIcon;
    }

    /// <summary>
    /// On the hotel's map the buttons for the room and for the next level are hidden. The latter is also hidden after the last
    /// level of the hotel, and has a lock while the hotel is closed.
    /// </summary>
    public void UpdateBtn4Map(bool enter)
    {
        var hub = ClientMgr.Instance;
        var rows = HotelConfigManager.Instance.MapConfigDic;
        GetItem("Root/BtnDisplayAll").Active = !enter;
        GetNextLevelGroup.Active = !enter;
        if (rows.GetValueOrDefault(hub.CurMapId) is not { } map)
            return;
        if (hub.CurLevel >= map.LevelLimit)
            GetNextLevelGroup.Active = false;
        GetItem("LevelLock", GetNextLevelGroup).Active = !HotelUtils.CanPlayLevel(hub.CurLevelId);
    }

    /// <summary>Updates the club's button under the settings, and its red dot for players who have not joined.</summary>
    public static void InitFBButtonUI()
    {
        var isBound = AccountManager.Instance.HasBindFacebook();
        ShowClubButton(isBound);
        RedPointCenter.Instance.Set("menu.fbbind", isBound ? 0 : 1);
    }

    protected override bool IsRoomBusy => UIDecorationMainController.NeedsScreen;

    protected override void PrivateAwake()
    {
        SkipCommonEffects();
        level = GetItem<Label>(PlayButton + "/LevelText");
        hard = GetItem(PlayButton + "/HardGroup");
        BindClick(PlayButton, GotoCardPassBattle, sound: "");
        BindClick("Root/IntegrationButton", ClickOnIntegrationButton, "sfx_button_s");
        InitRoomProgress();
        InitPreview();
        GoToGamePos = GoTinyGame.WorldPosition;
        base.PrivateAwake();
    }

    protected override void AddEventListener()
    {
        base.AddEventListener();
        AddEvent(EventEnum.LOGIN_STATE_CHANGED, static _ => InitFBButtonUI());
        ListenToRoom();
        AddEvent(EventEnum.OnEnterPostCardRoom, static _ => Close());
        AddEvent<GameGuideTypeEvent>(EventEnum.GUIDE_GAME_GUIDE_EVENT, TapForLesson);
        AddEvent<GameGuideTypeEvent>(EventEnum.OnLessonEnded, TapForLesson);
    }

    // After a lesson that points at a button here, opens what the button opens.
    private static void TapForLesson(GameGuideTypeEvent lesson)
    {
        switch (lesson.guideType)
        {
            case GameGuideTypeEnum.CardPass:
                GuideGotoCardPassBattle();
                break;
            case GameGuideTypeEnum.HavestBtn:
                UIManager.Instance.OpenWindow(HavrestSureWindow.Path, UIWindowType.Normal);
                break;
            case GameGuideTypeEnum.GuideShop when lesson.Lesson == QZ7GameGuideType.GuideShop:
                CardPassCtrl.OpenShop();
                break;
            case GameGuideTypeEnum.GuideChoiceRoom:
                OnClickRoomList();
                break;
            case GameGuideTypeEnum.CardSkinSetting or GameGuideTypeEnum.CardSkinSetting2:
                ClickOnIntegrationButton();
                // There are two such lessons, and one is enough.
                QZ7GameGuideManager.Instance.EndGuide(QZ7GameGuideType.CardSkinSetting);
                QZ7GameGuideManager.Instance.EndGuide(QZ7GameGuideType.CardSkinSetting2);
                break;
        }
    }

    protected override void OnOpenWindow(object[] objs)
    {
        EffectManager.Instance.RemoveCounters(CounterOf);
        EffectManager.Instance.AddCounters(CounterOf);
        Refresh();
        PlayMainUIAnimation(AnimateType.show);
        PlayCurMapBgm();
        EventDispatcher.Queue(EventEnum.OnMainUIOpen);
        if (!hasArrived && SolitaireClientManager.HasJustWon)
            StartRoutine(Celebrate());
        hasArrived = true;
    }

    // Card backs and portraits fly to the button behind which the player finds them, and what helps in the hotel's levels to the
    // way into a level. All else without a counter lands where the stars do.
    private GameObject? CounterOf(int resourceId)
    {
        if (CurrencyUtils.ResourceId2TopCurrencyType(resourceId) != TopCurrencyType.Item)
            return null;
        var type = CardPassItemModle.ItemIdToItemType(resourceId);
        var isLook = CardPassItemModle.IsCardSkinType(type) || CardPassItemModle.IsPortraitType(type);
        if (!isLook && CardPassItemModle.IsCardItem(resourceId))
            return GetFlyEndPoint;
        return IsOut ? null
            : isLook ? IntegrationBtn
            : GoTinyGame;
    }

    protected override void OnCloseWindow(bool destroy) => EffectManager.Instance.RemoveCounters(CounterOf);

    /// <summary>
    /// The stars won fly to their counter, and the button of the next level pops up. Coins were counted in the level already.
    /// </summary>
    private IEnumerator Celebrate()
    {
        var stars = Whereabouts.Instance.TakeStarsWon();
        IsCelebrating = true;
        Tweens.Delay(CurtainSeconds + WinningsSeconds, () => IsCelebrating = false, Node);
        var firstHarvest = CardPassModle.Instance.CurrentId == HavrestMgr.FirstPassId ? GetHavrestBtn : null;
        firstHarvest?.Scale = Vector2.Zero;
        CurrencyUtils.InsUi.Bar.ShowEarlier(TopCurrencyType.Star, UserData.Instance.GetRes(ResourceId.Star) - stars);
        ShowLevel(CardPassModle.LevelNumber - 1);
        yield return Wait.Seconds(CurtainSeconds);
        var from = level.Node.CanvasPosition;
        if (stars > 0)
            FlyStars(stars, from);
        yield return Wait.Seconds(0.5f);
        ShowLevel(CardPassModle.LevelNumber);
        level.Node.PunchScale(0.35f, 0.5f);
        EffectManager.PlayEffect("vfx_Feedback_001", from);
        AudioManager.Instance.PlaySound("sfx_ui_Starpopout");
        if (!firstHarvest)
            yield break;
        yield return Wait.Seconds(0.6f);
        firstHarvest.ScaleTo(1, 0.5f).SetEase(Ease.OutBack);
        EffectManager.PlayEffect("vfx_Feedback_001", firstHarvest.CanvasPosition);
        AudioManager.Instance.PlaySound("Solitaire_Pop01");
    }

    // Their sounds come from the listeners of the first two events.
    private static void FlyStars(int stars, Vector2 from)
    {
        const float Delay = 0.35f;
        Tweens.Delay(Delay, static () => EventDispatcher.Queue(EventEnum.OnFlyStar));
        EffectManager.Instance.FlyRewards(
            ResourceId.Star,
            stars,
            from,
            static () =>
            {
                EventDispatcher.Queue(EventEnum.OnFlyStarOver);
                EventDispatcher.Queue(EventEnum.STAR_CHANGED, UserData.Instance.GetRes(ResourceId.Star), 0);
            },
            Delay
        );
    }

    private void ShowLevel(int number) => level.Text = $"{number}";

    protected override void Refresh()
    {
        CurrencyUtils.Show(CurrencyUtils.AtHome);
        if (SceneFsm.mInstance is { IsAtHome: true })
            UpdateBtn4Map(enter: false);
        else if (SceneFsm.mInstance?.GetCurrSceneType() == SceneType.Chapter)
            UpdateBtn4Map(enter: true);
        InitFBButtonUI();
        ShowLevel(CardPassModle.LevelNumber);
        hard.Active = CardPassModle.Instance.NextLevel is { IsHard: true };
        UpdateButtons();
        // No event reports that the chest of the last room is open, so it is updated here.
        if (RoomManager.Instance.CurrentInRoom is { } room)
            ShowWhetherDone(room);
    }
}
