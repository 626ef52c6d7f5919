using Engine;
using Engine.Animation;
using Engine.Input;
using Game.Cards.Map;
using Game.Cards.Rules;
using Game.Common;
using Game.Config;
using Game.Config.General;
using Game.Frame;
using Game.Guide;
using Game.UI;
using Game.Wallet;
using static Game.Wallet.SolitaireBIManager;

namespace Game.Cards.Level;

/// <summary>
/// The screen of a card level. <see cref="CardLevel"/> decides everything at once, and <see cref="StepShow"/> shows it. The window
/// never waits for an animation before it takes a tap.
/// </summary>
[WindowPath(CardPassCtrl.Window)]
public sealed partial class CardPassWindows : UIWindow
{
    // The level that is played, and the objects that pay and report it.
    private CardLevel level = null!;
    private LevelEntry entry = null!;
    private Settlement settlement = null!;
    private LevelReport report = null!;

    // The table.
    private LevelScenery scenery = null!;
    private LevelEffects effects = null!;
    private CardTable table = null!;
    private CardHover hover = null!;
    private JackPotStage jackPot = null!;
    private VideoBalloon videoBalloon = null!;
    private WinShow winShow = null!;
    private StepShow show = null!;

    // What stands around it.
    private LevelCounters counters = null!;
    private LevelPurse purse = null!;
    private AidButtons aids = null!;
    private WaysOn waysOn = null!;
    private IdleHints hints = null!;
    private LevelLessons lessons = null!;

    // The small windows over it.
    private LevelTips tips = null!;
    private LossTip lossTip = null!;
    private WinTip winTip = null!;

    private bool isLeaving;

    // Whether coins, stars or score have changed, by a play or a partner.
    private bool hasNewCounts;

    // The music of the place that she came from, which plays on there when she leaves.
    private string musicOutside = "";

    protected internal override bool IsSpent => true;

    /// <summary>The level that is played.</summary>
    public CardLevel Level => level;

    /// <summary>True while no card is on its way.</summary>
    public bool IsStill => table.IsStill;

    /// <summary>The text of the first lesson at its second and third card; at the first card it explains the rule.</summary>
    public string? SolitaireWords => lessons.SolitaireWords;

    /// <summary>Played cards are heard with these sounds in turn.</summary>
    internal static string[] SolitaireCardSoundList => StepShow.CardSounds;

    /// <summary>Whether a lesson can be given: the table lies open, and no payout is shown.</summary>
    internal bool IsFree => !show.IsBusy && LiesOpen;

    // Whether no window but a lesson's is open over the table.
    private bool LiesOpen => tips.Open is null && UIManager.Instance.Stack.All(static window => window is GameGuideWindow);

    private static QZ7GameGuideManager Guides => QZ7GameGuideManager.Instance;

    private CardPassData Pass => level.Pass;

    internal CardNormal ViewOf(Card card) => table.ViewOf(card);

    private ItemChangeReasonArgs Why(ItemChangeReason reason) => CardPassCtrl.Why(reason, Pass);

    protected override void PrivateAwake()
    {
        SkipCommonEffects();
        scenery = new LevelScenery(Node);
        effects = new LevelEffects(Node);
        table = new CardTable(Node, effects);
        hover = new CardHover(table, Inviting);
        jackPot = new JackPotStage(Node, effects, TapInTheDark);
        videoBalloon = new VideoBalloon(Node, effects, () =>
            !isLeaving && level.State is not (LevelState.Won or LevelState.Lost)
        );
        counters = new LevelCounters(Node, effects);
        winShow = new WinShow(Node, table, effects);
        show = new StepShow(Node, table, counters, jackPot, winShow, effects);
        purse = new LevelPurse(Node);
        aids = new AidButtons(Node);
        waysOn = new WaysOn(Node, table, effects, scenery);
        hints = new IdleHints(table);
        lessons = new LevelLessons(this, hints);
        // Opening one of the small windows ends the hurry and closes a lesson, which comes again afterwards.
        tips = new LevelTips(Node)
        {
            Opened = static () =>
            {
                LevelEffects.EndHurry();
                Guides.CloseGameGuideWindow();
            },
            Closed = () => lessons.TeachWhenFree(lessons.TeachWhatLiesOpen),
        };
        lossTip = new LossTip(tips);
        winTip = new WinTip(tips.Node.Find("WinSettleTip")!, effects);
        BindClick("ContentPanel/GoldContent/Root/CoinButton", purse.OpenShop);
        BindClick(Basket, OnGiftTap, sound: "");
        var taps = table.Node.Listen().On(PointerKind.Down, OnTapOnTable);
        // A card that she turns or plays by mistake is gone.
        taps.Careful = true;
        // These come and go over the cards that she is tapping.
        foreach (var guest in (string[])["SpecialCardEffectShow", Balloon, Basket])
            GetItem(guest).Listen().PartOf = table.Node;
        AwakeAids();
        AwakeTips();
        AwakeVideos();
    }

    protected override void AddEventListener()
    {
        AddEvent(EventEnum.CHANGE_GOLD, _ => ShowWallet());
        AddEvent(EventEnum.CardPass_PlayerItemRefresh, _ => ShowAids());
        AddEvent(EventEnum.CardPass_PassTempBoxContentChange, _ => hasNewCounts = true);
        AddEvent(EventEnum.OnCardSkinUpdate, _ => table.WearSkins());
        AddEvent(EventEnum.OnCloseShopController, _ => purse.ShopClosed());
        AddEvent<GameGuideTypeEvent>(EventEnum.GUIDE_GAME_GUIDE_EVENT, lesson => lessons.GoOnAfter(lesson));
        AddEvent<GameGuideTypeEvent>(EventEnum.OnLessonEnded, lesson => lessons.GoOnAfter(lesson));
        AddEvent(EventEnum.OnLessonDeclined, _ => lessons.TeachNext());
        AddEvent(EventEnum.CardPass_GMSettleCardPass, _ => Follow(level.WinAtOnce()));
        // Closes the level when its scene has ended. A level that was opened without a scene closes with the next change of
        // scenes.
        AddEvent(EventEnum.OnTransSceneEnd, _ =>
        {
            if (isLeaving)
                CloseWindowWithinUIMgr();
        });
    }

    protected override void OnOpenWindow(object[] objs)
    {
        // When the window is opened without arguments, it shows the player's next level.
        entry = ReadEntry(objs);
        var pass = Optional<CardPassData>(objs, 0) ?? CardPassCtrl.LevelOf(entry);
        if (pass is null)
        {
            After(0, () => CloseWindowWithinUIMgr());
            return;
        }
        MapDifferenceUtil.Instance.AddCurStorageCardPassDataEnterCount(entry.Map, pass.Id, 1);
        level = new CardLevel(pass, CardPassGlobalData.FromTables(), SetupOf(pass, entry));
        level.Counters.Changed = static () => EventDispatcher.Announce(EventEnum.CardPass_PassTempBoxContentChange);
        CardPlayerModle.NoticeTasks(LevelTasks.OfEntry(pass));
        musicOutside = AudioManager.Instance.LoopingMusic;
        AudioManager.Instance.PlayMusic(pass.Bgm, loop: true);
        scenery.Show(pass.BgName);
        report = new LevelReport(level, entry);
        settlement = new Settlement(level, entry);
        TakeBoosters();
        effects.Open(level);
        table.Open(level);
        purse.Open(level);
        tips.Node.Find("MenuTip/Root/ShopBtn")!.Active = purse.HasShop;
        counters.Open(level, entry);
        EffectManager.Instance.AddCounters(CounterOf);
        winTip.Open(level);
        winShow.Open();
        lossTip.Open(level, entry);
        ShowAids();
        aids.Open();
        show.Open(level);
        CloseTips();
        OpenVideos();
        StartRoutine(Begin());
    }

    // Partners give the level and then the values of its entry one by one.
    private LevelEntry ReadEntry(object[] objs)
    {
        if (objs is not [CardPassData pass, int bet, MapType map, ..])
            return Optional<LevelEntry>(objs, 1) ?? LevelEntry.From([]);
        // Behind the last designed level they come again: only its place tells the next one from them.
        var place =
            map != MapType.MapNormal ? pass.Id
            : pass.Id == CardPassModle.Instance.NextLevel?.Id ? CardPassModle.LevelsWon
            : CardPassModle.NumberOf(pass.Id) - 1;
        return new(place, bet, Optional<List<int>>(objs, 3, []), Optional<List<int>>(objs, 4, []), map);
    }

    private static CardLevelSetup SetupOf(CardPassData pass, LevelEntry entry)
    {
        var isMain = entry.Map == MapType.MapNormal;
        var slot = isMain ? CardPassCtrl.Instance.SlotEvent() : null;
        var balloon = CardPassModle.GetFlyBubbleConfig();
        // Partners read in the table what the balloon brings in this level. The level's own coins are not in the count.
        balloon?.GiftItemList = [slot is null ? $"{ResourceId.Gold}|0" : $"{ResourceId.Dollar}|{slot.BubbleDollars}"];
        return new CardLevelSetup
        {
            Bet = entry.Bet,
            EnterCount = MapDifferenceUtil.Instance.GetCurStorageCardPassDataByPassId(entry.Map, pass.Id).EnterCount,
            PaysCoins = isMain,
            Slot = slot,
            Cooking = isMain && CardPassCtrl.Instance.CookingEvent(),
            HasFlyBubble = balloon is not null,
        };
    }

    // Stops everything that still waits, because it uses the nodes of this window.
    protected override void OnCloseWindow(bool destroy)
    {
        WonLevel.Redeem();
        StopRoutines();
        Node.KillTweens();
        LevelEffects.EndHurry();
        EffectManager.Instance.RemoveCounters(CounterOf);
        hints.Restart();
        table.Clear();
        hover.Clear();
    }

    // Rewards that come while a level is played fly to where they can be used.
    private GameObject? CounterOf(int resourceId) =>
        CardPassItemModle.ItemIdToItemType(resourceId) switch
        {
            CardItemType.Gold => purse.Coin,
            CardItemType.Star => counters.StarsToWin,
            CardItemType.Dollar => counters.Dollars,
            CardItemType.CookFood => counters.Bags,
            (CardItemType.CancelOption or CardItemType.WildCard)
            and var item when aids.ButtonOf(item) is { Active: true } button => button,
            _ => GetItem("BtnList/menuBtn"),
        };

    internal void ShowAids()
    {
        aids.Show(level, toCome);
        waysOn.Show(level);
    }

    private void ShowWallet()
    {
        // After a win, the coins are counted into the purse later, when the result has listed them.
        if (level.State == LevelState.Won)
            return;
        purse.Show();
        ShowAids();
    }

    protected override void Tick(float dt)
    {
        if (level is null)
            return;
        // What an action brings is on its way by now and shown when it lands. Boosters show theirs themselves.
        if (hasNewCounts && level.State != LevelState.New)
        {
            hasNewCounts = false;
            counters.ShowBox();
        }
        table.Tick(dt);
        hover.Watch();
        if (level.State == LevelState.Playing)
            hints.Wait(level, dt);
        // The words of a lesson may cover the praise. In the first level they stand elsewhere.
        if (Guides.CheckGuideIsRunning() && !Guides.CheckIsRunningGuideId(QZ7GameGuideType.Solitaire))
            show.Hush();
        purse.Watch(dt);
        // A window that opens during the deal has its usual pace.
        if (Time.Scale > 1 && UIManager.Instance.Stack.Count > 0)
            LevelEffects.EndHurry();
    }
}
