/*
 * Builds a HotelFloor, hands itself over as its IHotelHost, and turns the level's calls into
 * changes of wallet and save, windows, sounds and statistics. Control also runs the other way: the
 * constructor puts listeners on the bus that pass events to the floor and its LevelCollection.
 * Raise sends the level's own messages over the same bus, and the set of told ones keeps them from
 * coming back as news. Enter has to run before Settle, since it creates the LevelInfo and notes
 * the start time that SendLevelInfoBI sends. Dispose ends the listening and cleans the level.
 */
using Engine;
using Engine.Drawing;
using Game.Common;
using Game.Config;
using Game.Config.Hotel;
using Game.Frame;
using Game.Homecoming;
using Game.Story;
using Game.UI;
using Game.Wallet;
using Sdk.Storage;
using static Protocol.BiEventQuillane.Types;
using ItemChangeReason = Protocol.BiEventQuillane.Types.ItemChangeReason;

namespace Game.Hotel;

/// <summary>
/// Joins a floor to the running game: the player's wallet and save, the statistics, the bus and the level's windows.
/// </summary>
public sealed class HotelLevelHost : IHotelHost, IDisposable
{
    private const string FailNotice = "HotelUI/LevelFailShort";

    // What the level hears from others but also tells itself, and what it has told and thus counted already.
    private readonly Dictionary<string, Action<BaseEvent>> heard;
    private readonly HashSet<BaseEvent> told = [];
    private readonly HotelSounds sounds = new();
    private readonly Action<Action> showChanges;

    // By the player's own clock, as the statistics get both ends of a hotel level.
    private DateTime started;

    /// <summary><paramref name="showChanges"/> shows what is new on the map before a level, and then goes on.</summary>
    public HotelLevelHost(MapCfgSet tables, MapLayout layout, Action<Action> showChanges)
    {
        this.showChanges = showChanges;
        // The floor has to exist before the table below is filled, because Level reads Floor and
        // the handlers are bound to that LevelCollection here, once.
        Floor = new HotelFloor(tables, layout, HotelConfigManager.Instance.HotelGlobalConfig, this, Host.Random.Next());
        Floor.Happened += sounds.Play;
        heard = new()
        {
            [EventEnum.MISS_ORDER] = Level.OnMissOrder,
            [EventEnum.MISS_GUEST] = Level.OnMissGuest,
            [EventEnum.GUEST_EXIT] = Level.OnGuestExit,
            [EventEnum.HOTEL_CALL_GOLD_ORDER] = Level.OnCallGoldOrder,
            [EventEnum.HOTEL_VIPGUEST_CHECKIN] = Level.OnVipWaitCheckIn,
            [EventEnum.HOTEL_MORECOIN_ORDER] = Level.OnMoreCoinOrder,
            [EventEnum.HOTEL_CALL_LEVEL_RUSH_ORDER] = Level.OnCallLevelRushOrder,
            [EventEnum.HOTEL_LOVER_CALL_ORDER] = Level.OnCallLoverOrder,
            [EventEnum.GUEST_CALL_VENDING_SERVICE] = Level.OnCallVendingOrder,
            [EventEnum.ADD_LOVE_VALUE] = Level.OnAddLoveValue,
            [EventEnum.CLICK_HOTEL_COMPONENT] = message => TellStaff(message, static (errands, at) => errands.OnClick(at)),
            [EventEnum.DO_WORK_START] = message => TellStaff(message, static (errands, at) => errands.OnWorkStart(at)),
            [EventEnum.DO_WORK_DONE] = message => TellStaff(message, static (errands, at) => errands.OnWorkDone(at)),
            [EventEnum.ROOM_USE] = _ =>
            {
                foreach (var room in Floor.GetAllRooms())
                    room.HideCanUse();
            },
        };
        foreach (var (name, answer) in heard)
            Events.Add(name, message =>
            {
                // Remove is true only for a message that Raise has noted, so the level's own
                // message is dropped here and its entry cleared in the same step. One from
                // elsewhere was never noted and goes to its handler.
                if (!told.Remove(message))
                    answer(message);
            });
        Events.Add(EventEnum.CHANGE_ITEM_USE, Level.OnItemUse);
        Events.Add(EventEnum.THROW_GOODS, Level.OnThrow);
        Events.Add<int>(EventEnum.HOTEL_COMPONENT_UNLOCK, Floor.Unlock);
        Events.Add<int>(EventEnum.HOTEL_NEEDITEM, Floor.OnNeedItem);
        Events.Add<int>(EventEnum.HOTEL_NEEDAREA, Floor.OnNeedArea);
        Events.Add(EventEnum.HOTEL_GAMEGUIDE_START, Level.OnGameGuideStart);
        Events.Add(EventEnum.HOTEL_GAMEGUIDE_END, Level.OnGameGuideEnd);
        // A lost level keeps its guests until the player has left its last window. A won one has sent them away itself.
        Events.Add(EventEnum.GAME_END, _ =>
        {
            // An end that is announced while the level is still in play must not take its guests
            // away.
            if (!Level.IsInPlay)
                Floor.OnLevelClean();
        });
    }

    public HotelFloor Floor { get; }

    public bool IsInTheGame => Whereabouts.Instance.IsInTheGame;

    public bool IsBuyingChance => Hub.IsBuyingChance;

    internal EventListeners Events { get; } = new();

    private HotelLevelCollection Level => Floor.LevelCollection;

    private static ClientMgr Hub => ClientMgr.Instance;

    public int? LevelOf(int itemId) => Hub.UpgradeModel?.GetUpgradeItemByID(itemId)?.Level;

    /// <summary>
    /// Gathers the terms anew from the current level, map and models at each call. Difficulty stays
    /// null while the dynamic one is switched off, and GoldOrders stays null outside the win streak
    /// event. Endless keeps just the boosters with time left: with 0, 30 and 0 seconds, only the
    /// second is listed.
    /// </summary>
    public LevelTerms GetTerms()
    {
        var id = Hub.CurLevelId;
        var map = Hub.CurMapId;
        var unlocks = HotelUnlockModel.Instance;
        var reputation = HotelReputationModel.Instance;
        eBoosterType[] endless =
        [
            eBoosterType.InfinityFlyShoes,
            eBoosterType.InfinitySandglass,
            eBoosterType.InfinityDoublecoins,
        ];
        return new LevelTerms(id)
        {
            IsEnableLike = unlocks.IsEnableLike(map),
            IsEnableSmile = unlocks.IsEnableSmile(map),
            IsEnableMatchRoom = unlocks.IsEnableMatchRoom(map),
            IsEnableVipGuest = unlocks.IsEnableVipGuest(map),
            VipShare = reputation.GetVipGuestPercent(id),
            MoreCoinOrders = reputation.GetMoreCoinOrderCnt(id),
            IsLevelOrderAccelerate = Hub.IsLevelOrderAccelerate,
            PlaysLesson = HotelGameGuideManager.Instance.WillTeach(id),
            Difficulty = Hub.IsDynamicDifficultyEnabled ? GetDynamicDifficultyConfigByLevel(id) : null,
            GoldOrders = Hub.InKeepWinActivity ? HotelKeepWinModel.Instance.GetKeepWinConfigByLevelId(id)?.GoldOrderCount : null,
            Endless = Array.FindAll(endless, static kind => HotelItemModel.Instance.GetInfinityBoosterTime(kind) > 0),
        };
    }

    public void Enter(HotelLevelCollection level)
    {
        var id = level.Terms.LevelId;
        Whereabouts.Instance.IsInTheGame = true;
        started = Sdk.Core.Utils.LocalNow;
        // Start and end are equal at first, so the level has a valid end time before Settle sets
        // the real one.
        level.LevelEndTime = started;
        Hub.UpgradeModel?.CanShowArrive = false;
        StorageManager.Instance.InOneWrite(() =>
        {
            Hub.LastFightLevelId = id;
            // The failures are read before this try has a result: after two losses the count is 2
            // and the entry is a retry, with none it is a plain entry.
            GameBIManager.Instance.EnterLevel(id, isRetry: GameHelper.Instance.GetLevelFailureCount(id) > 0);
            // A level begins also without energy.
            HotelEnergyModel.Instance.CostEnergy(1, Because(ItemChangeReason.PlayLevel));
        });
    }

    public void TellStory(HotelLevelCollection level, Action told)
    {
        // A screen that is still there shows the end of the last level.
        Hub.HotelGameUIController?.CloseWindowWithinUIMgr();
        // Made now but hidden: it is shown with the level's goal.
        UIManager.Instance.OpenWindow(UINameConst.HotelGameUI, UIWindowType.Fixed)?.CloseWindowWithinUIMgr(destroy: false);
        // A dialogue that is shown takes over the callback. Without one it is called here, or the
        // level would wait for a story that never ends.
        if (!DialogueModel.Instance.TryShowDialogue((int)DialogueTriggerType.OnEnterLevel, $"{level.Terms.LevelId}", told))
            told();
    }

    public void Introduce(Action shown)
    {
        showChanges(() =>
        {
            // Showing the changes can take a while, and the level may be over by then. In that
            // case the goal stays closed and the callback is not called.
            if (Level.IsInPlay)
                UIManager.Instance.OpenWindow(UINameConst.LevelObjShort, UIWindowType.Normal, (Action)Begin);
        });

        void Begin()
        {
            // Replaces the time noted by Enter, so that the story, the map's changes and the goal
            // window do not count as playing time.
            started = Sdk.Core.Utils.LocalNow;
            shown();
        }
    }

    /// <summary>
    /// A gift is added before it is spent, so there is one to take even from an empty stock: 0
    /// becomes 1 and then 0 again. Both steps are booked, each under its own reason.
    /// </summary>
    public void Spend(HotelLevelCollection level, int itemId, bool gift)
    {
        if (gift)
            HotelItemModel.Instance.AddItem(itemId, 1, Because(ItemChangeReason.BuyInLevelBoost), disEvent: false);
        HotelItemModel.Instance.CostItem(itemId, 1, Because(ItemChangeReason.PlayLevel), disEvent: !gift);
    }

    public void Offer(HotelLevelCollection level)
    {
        // The pause has to come before the sound of failure, which would otherwise be paused along
        // with the rest. Raise lets the sounds go on.
        HotelSounds.Wait();
        AudioManager.Instance.PlaySound("sfx_ui_Failed");
        UIManager.Instance.OpenWindow(FailNotice, UIWindowType.Normal);
    }

    /// <summary>
    /// A level that was quit pays nothing, plays no end music and leaves HasJustWon as it was, but
    /// its lesson is rolled back as after a loss, and its statistics are sent. The end time is set
    /// first and the sending comes last, because the report reads that time and what the payment
    /// has written to LevelInfo.
    /// </summary>
    public void Settle(HotelLevelCollection level, LevelOutcome outcome)
    {
        level.LevelEndTime = Sdk.Core.Utils.LocalNow;
        HotelGameGuideManager.Instance.RollBack(need: outcome != LevelOutcome.Won);
        if (outcome != LevelOutcome.Quit)
        {
            var won = outcome == LevelOutcome.Won;
            HotelSounds.End(won);
            Hub.HasJustWon = won;
            StorageManager.Instance.InOneWrite(() =>
            {
                if (won)
                    PayWin();
                else
                    PayLoss();
                // Comes after the payment, so that listeners find the coins, stars and failure
                // count already booked.
                EventDispatcher.Announce(EventEnum.HotelLevelSettled, won);
            });
        }
        SendLevelInfoBI(level);
    }

    public void ShowResult(HotelLevelCollection level)
    {
        var id = level.Terms.LevelId;
        if (level.Outcome == LevelOutcome.Won)
            UIManager.Instance.OpenWindow(
                UINameConst.LevelResult,
                UIWindowType.Fixed,
                level.Stars,
                id,
                HotelUtils.GetLevelCntByLevelId(id)
            );
        else
            UIManager.Instance.OpenWindow(UINameConst.LevelFail, UIWindowType.Fixed);
    }

    public void Raise(BaseEvent message)
    {
        // Each of these ends the silence that Offer or Settle began; without this the paused music
        // would not come back.
        if (message.type is EventEnum.BuyReviveChance or EventEnum.UseFreeReviveChance or EventEnum.CLEAN_LEVEL)
            HotelSounds.GoOn();
        // The rules name the guest; the other listeners get the place and the picture.
        if (message is CommonEvent<Guest, GuestWish> { type: EventEnum.MISS_ORDER } missed)
            message = new CommonEvent<Vector3, Sprite?>(EventEnum.MISS_ORDER, PlaceOf(missed.Data1), missed.Data2.GetSprite());
        // Must follow the exchange above: the noted message has to be the one that is queued, or
        // the listener would not recognise it and a missed order would count twice. Other names
        // are not noted, since no listener here would take them out again.
        if (heard.ContainsKey(message.type))
            told.Add(message);
        EventDispatcher.Queue(message);
    }

    /// <summary>
    /// A once-only event is remembered by its type and not by level: sent in level 5, it is not
    /// sent again in level 6. Such a report carries the level's id but not the second value.
    /// </summary>
    public void Report(GameEventType type, int? about = null, bool once = false)
    {
        if (once)
            GameBIManager.Instance.SendOneTimeBI(type, $"{Level.Terms.LevelId}");
        else
            HotelBI.Instance.SendGameEvent(type, $"{Level.Terms.LevelId}", about is null ? null : $"{about}");
    }

    public void ReportMilestone(GameEventType type) => HotelBI.Instance.SendGameEvent(type);

    internal void SendLevelInfoBI(HotelLevelCollection level)
    {
        var info = GameBIManager.Instance.LevelInfo;
        level.Describe(info);
        // This is the number of entries and not a clock time. Enter has already counted the
        // current one, so a third try sends 3.
        info.EnterTime = (uint)GameHelper.Instance.GetLevelEnterTime(level.Terms.LevelId);
        info.VipGuestCount = (uint)HotelReputationModel.Instance.GetCurTotalVipNum();
        info.LevelStartTime = (ulong)CommonUtils.ConvertDateTimeToTimeStamp(started);
        info.LevelEndTime = (ulong)CommonUtils.ConvertDateTimeToTimeStamp(level.LevelEndTime);
        HotelBI.Instance.SendEvent(info);
    }

    public void Dispose()
    {
        // The listeners go first, so that no event from the bus reaches the level while it is
        // being cleaned or afterwards.
        Events.RemoveAll();
        Level.CleanLevel();
    }

    private void TellStaff(BaseEvent message, Action<WorkContainer, HotelBaseComponent> tell)
    {
        // A message whose first value is not a facility is ignored, and so are employees without a
        // WorkContainer.
        if (message.Optional<HotelBaseComponent>(0) is not { } facility)
            return;
        foreach (var employee in Floor.Staff)
            if (employee.WorkContainer is { } errands)
                tell(errands, facility);
    }

    /// <summary>
    /// A guest without a view on the map, or a missing map, gives the zero vector, so a missed
    /// order is still announced.
    /// </summary>
    private static Vector3 PlaceOf(Guest guest) =>
        Hub.MapBaseController?.View.ViewOf(guest) is GuestView view ? new(view.NeedsIndicatorPosition, 0) : default;

    private DynamicDifficultyConfig? GetDynamicDifficultyConfigByLevel(int levelId) =>
        Floor.Tables.GetDynamicDifficultyConfigByFailures(GameHelper.Instance.GetLevelFailureCount(levelId));

    private void PayWin()
    {
        if (Hub.CurActivityMapType == ActivityMapType.None)
            Whereabouts.Instance.ShouldShowLevelReward = true;
        Level.SendBIEventOnLevelPass();
        // Gives back the one energy that Enter charged, so a win costs none while a lost or quit
        // level keeps the charge.
        HotelEnergyModel.Instance.Restore(1);
        if (Level.Stars > 0)
            StarModel.Instance.AddStar(Level.Stars, new(ItemChangeReason.PassLevel));
        Hub.PassLevel(Level.Terms.LevelId, Level.CalMoney());
    }

    private void PayLoss()
    {
        // A lost level pays half of what was earned, so 80 becomes 40. The same sum goes to
        // LevelInfo before Settle sends it.
        var coins = Level.Money / 2;
        GameBIManager.Instance.LevelInfo.Coin = (uint)coins;
        HotelCoinModel.Instance.AddCoin(coins, Because(ItemChangeReason.FailLevel));
        // This count makes the next entry a retry and selects the row of the dynamic difficulty.
        GameHelper.Instance.AddLevelFailureCount(Level.Terms.LevelId);
        if (Hub.CurKeepWinStorage is not { IsInActivity: true } streak)
            return;
        // Cleared before the event is queued, so a further loss returns above and does not end the
        // same streak twice.
        streak.IsInActivity = false;
        EventDispatcher.Queue(EventEnum.HOTEL_KEEP_WIN_END);
    }

    private HotelChangeReason Because(ItemChangeReason reason) => new(reason) { data1 = $"{Level.Terms.LevelId}" };
}
