using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Cards.Map;
using Game.Cards.Rules;
using Game.Common;
using Game.Frame;
using Game.Guide;
using Game.UI;
using Game.Wallet;
using static Game.Wallet.SolitaireBIManager;

namespace Game.Cards.Level;

/// <summary>
/// The screen of a card level. <see cref="CardLevel"/> decides everything at once; this window lets every card get to where
/// the rules have it, and dresses the way with light and sound. Nothing here ever waits for a motion before it takes a tap.
/// </summary>
[WindowPath(CardPassCtrl.Window)]
public sealed partial class CardPassWindows : UIWindow
{
    private CardLevel level = null!;
    private LevelEntry entry = null!;
    private LevelReport report = null!;
    private Settlement settlement = null!;
    private GameObject background = null!;
    private bool isLeaving;

    /// <summary>The level that is played.</summary>
    public CardLevel Level => level;

    private CardPassData Pass => level.Pass;

    private ItemChangeReasonArgs Why(ItemChangeReason reason) => CardPassCtrl.Why(reason, Pass);

    protected override void PrivateAwake()
    {
        PopsIn = isPlayDefaultOpenAudio = false;
        background = GetItem("BgImg");
        AwakeCards();
        AwakeCounters();
        AwakeCombo();
        AwakeAids();
        AwakeTips();
        AwakeHints();
        AwakeVideos();
        AwakeJackPot();
    }

    protected override void AddEventListener()
    {
        AddEvent(EventEnum.CardPass_PlayerCoinRefresh, _ => ShowWallet());
        AddEvent(EventEnum.CHANGE_GOLD, _ => ShowWallet());
        AddEvent(EventEnum.CardPass_PlayerItemRefresh, _ => ShowAids());
        AddEvent(EventEnum.OnCloseShopController, _ => GetItem("ContentPanel/GoldContent").Active = true);
        AddEvent(EventEnum.GUIDE_GAME_GUIDE_EVENT, message =>
        {
            if (message is GameGuideTypeEvent lesson)
                PlayForLesson(lesson);
        });
        AddEvent(EventEnum.CardPass_GMSettleCardPass, _ => Follow(level.WinAtOnce()));
        // The level's scene closes it; one that was opened without a scene goes with the next.
        AddEvent(EventEnum.OnTransSceneEnd, _ =>
        {
            if (isLeaving)
                CloseWindowWithinUIMgr();
        });
    }

    protected override void OnOpenWindow(object[] objs)
    {
        Clear();
        entry = objs is [_, LevelEntry asked] ? asked : LevelEntry.From([]);
        if ((objs is [CardPassData given, ..] ? given : CardPassCtrl.LevelOf(entry)) is not { } pass)
        {
            After(0, () => CloseWindowWithinUIMgr());
            return;
        }
        var records = MapDifferenceUtil.Instance;
        records.AddCurStorageCardPassDataEnterCount(entry.Map, pass.Id, 1);
        level = new CardLevel(
            pass,
            CardPassGlobalData.FromTables(),
            new CardLevelSetup
            {
                Bet = entry.Bet,
                EnterCount = records.GetCurStorageCardPassDataByPassId(entry.Map, pass.Id).EnterCount,
                PaysCoins = entry.Map == MapType.MapNormal,
                Slot = entry.Map == MapType.MapNormal ? CardPassCtrl.Instance.SlotEvent() : null,
                Cooking = entry.Map == MapType.MapNormal && CardPassCtrl.Instance.CookingEvent(),
                HasFlyBubble = CardPassModle.GetFlyBubbleConfig() is not null,
            }
        );
        level.Counters.Changed = static () => EventDispatcher.Announce(EventEnum.CardPass_PassTempBoxContentChange);
        CardPlayerModle.NoticeTask(CardTaskTargetType.EnterCardPassId, pass.Id);
        CardPlayerModle.NoticeTask(CardTaskTargetType.EnterCardPassTotalCount, pass.Id);
        AudioManager.Instance.PlayMusic(pass.Bgm);
        SetBgState(pass.BgName);
        (report, settlement) = (new LevelReport(level, entry), new Settlement(level, entry));
        TakeBoosters();
        OpenCards();
        OpenCounters();
        OpenStreak();
        OpenWin();
        ShowAids();
        ShowWildCardFX(true);
        ShowCombo();
        CloseTips();
        OpenVideos();
        Guides.Ended += OnGuideEnded;
        StartRoutine(Begin());
    }

    protected override void OnCloseWindow(bool destroy) => Clear();

    /// <summary>Scenery that moves is a node of this window; any other name is a picture.</summary>
    private void SetBgState(string name)
    {
        background.Active = false;
        background = (CardPassDefine.IsMovingScenery(name) ? Node.TryFind(name) : null) ?? GetItem("BgImg");
        background.Active = true;
        if (!CardPassDefine.IsMovingScenery(name))
            background.Get<Image>()!.Show(name);
    }

    // Everything that is still to come belongs to a node of this window and ends here.
    private void Clear()
    {
        StopRoutines();
        Node.KillTweens();
        EndStockBonus();
        Time.Scale = 1;
        EffectManager.Instance.RemoveCounters(CounterOf);
        Guides.Ended -= OnGuideEnded;
        RestartIdle();
        CloseCards();
        isLeaving = jackPotStage.Active = jackPotPin.Active = false;
        (busyUntil, comboFullUntil, hovered) = (0, 0, null);
        background.KillTweens();
        background.Get<Image>()!.Color = Color.White;
        solitaireSoundIndex = 0;
    }

    protected override void Tick(float dt)
    {
        if (level is null)
            return;
        MoveCards(dt);
        WatchMouse();
        WatchIdle(dt);
        WatchStore(dt);
    }
}
