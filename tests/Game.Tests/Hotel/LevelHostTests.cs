/*
 * Plays short hotel levels in the running game and checks what reaches the wallet, the save, the
 * statistics and the sound. A test starts a level through the scene and drives it by direct calls
 * or by events queued on the dispatcher. Direct calls such as End take effect at once, while
 * queued events need a Host.Step before their results can be read. Hub and Level lead to the
 * singletons' current state, so a level has to be started before Level is used.
 */
using System.Numerics;
using Engine;
using Engine.Audio;
using Engine.Drawing;
using Game.Config;
using Game.Config.Hotel;
using Game.Events.PiggyBank;
using Game.Frame;
using Game.Home;
using Game.Hotel;
using Game.Profile;
using Game.Wallet;
using static Protocol.BiEventQuillane.Types;

namespace Game.Tests.Hotel;

/// <summary>The effects of a level in the running game on the player's wallet and save.</summary>
public class LevelHostTests : HotelScene
{
    // Coins that reach any level's goal.
    private const int Enough = 1001;

    private static ClientMgr Hub => ClientMgr.Instance;

    /// <summary>
    /// Read anew at each use, so it follows the hub when another level starts.
    /// </summary>
    private static HotelLevelCollection Level => Hub.LevelCollection!;

    /// <summary>
    /// Joins all that a level's end can change into one value, so that a single comparison also
    /// catches a change where none is expected.
    /// </summary>
    private static (int Coins, int Energy, int Stars, int Level) Owned =>
        (
            HotelCoinModel.Instance.CoinNumber(),
            HotelEnergyModel.Instance.EnergyNumber(),
            StarModel.Instance.StarNumber,
            Hub.CurLevelId
        );

    /// <summary>
    /// The numbers are changes from before the level's start. A win shows 0 energy because the
    /// point paid at the entry comes back, while a loss or a quit leaves it spent. Seven coins
    /// halve to 3, rounded down.
    /// </summary>
    [Theory]
    [InlineData(LevelOutcome.Won, Enough, 0, 1, "pass")]
    [InlineData(LevelOutcome.Lost, 3, -1, 0, "fail")] // Half of the seven coins.
    [InlineData(LevelOutcome.Quit, 0, -1, 0, "quit")]
    public void TheEndIsPaidOnceAndBeforeAnyWindow(LevelOutcome outcome, int coins, int energy, int step, string told)
    {
        var before = Owned;
        var statistics = Told.Of<Protocol.BiEventQuillane>();
        var bank = PiggyBankActivityModel.Instance;
        // Begins as the opposite of what a win or a loss has to leave, so an untouched flag fails
        // the test. For a quit it begins true and has to stay so.
        bank.ShouldAddLevelWin = outcome != LevelOutcome.Won;
        StartLevel(HotelConst.MinLevelId);
        Level.AddMoney(outcome == LevelOutcome.Won ? Enough : 7);
        // Without this a loss would bring the offer of a second chance instead of the end.
        Level.GiveUpChance = outcome == LevelOutcome.Lost;
        // The second round must change nothing. No Host.Step comes before the checks, so the
        // payment has to be made within the call itself.
        for (var tap = 0; tap < 2; tap++)
        {
            if (outcome == LevelOutcome.Quit)
                Level.Quit();
            else
                Level.End();
        }
        Assert.Equal((before.Coins + coins, before.Energy + energy, before.Stars + step, before.Level + step), Owned);
        Assert.Equal(outcome == LevelOutcome.Lost ? 1 : 0, GameHelper.Instance.GetLevelFailureCount(before.Level));
        // The last level that was played to its end decides whether a win waits for the piggy bank.
        Assert.Equal(outcome != LevelOutcome.Lost, bank.ShouldAddLevelWin);
        // Single fails if the second tap has sent another record.
        var record = statistics.Select(static message => message.LevelInfo).OfType<LevelInfo>().Single();
        Assert.Equal((told, (uint)coins, 1u), (record.LevelResult, record.Coin, record.EnterTime));
        StartLevel(HotelConst.MinLevelId);
        Assert.Equal(outcome == LevelOutcome.Lost ? "retry" : "entry", GameBIManager.Instance.LevelInfo.EnterMode);
    }

    [Fact]
    public void TheStatisticsGetALevelsTimesByThePlayersOwnClock()
    {
        // The times are told as the player's local clock reading, counted from the Unix epoch as
        // if it were UTC: noon UTC becomes 22:00 here. Start and end are equal because no time is
        // stepped between them.
        Host.Zone = TimeZoneInfo.CreateCustomTimeZone("East", TimeSpan.FromHours(10), null, null);
        var statistics = Told.Of<Protocol.BiEventQuillane>();
        StartLevel(HotelConst.MinLevelId);
        Level.Quit();
        var record = statistics.Select(static message => message.LevelInfo).OfType<LevelInfo>().Single();
        var now = (ulong)(Host.Clock().AddHours(10) - DateTime.UnixEpoch).TotalMilliseconds;
        Assert.Equal((now, now), (record.LevelStartTime, record.LevelEndTime));
    }

    [Fact]
    public void TheEntryIsPaidBeforeTheBoosters()
    {
        HotelItemModel.Instance.AddItem(BoosterItems.DoubleTips, 1, null);
        // Listening begins after the booster was given, so that the gift is not among the changes.
        // The order of the list is what matters: energy first, then the booster.
        var statistics = Told.Of<Protocol.BiEventQuillane>();
        StartLevel(HotelConst.MinLevelId, BoosterItems.DoubleTips);
        Assert.Equal(
            [("ITEM_ENERGY", -1), ("ITEM_BOOST", -1)],
            statistics
                .Select(static message => message.ItemChange)
                .OfType<ItemChange>()
                .Select(static each => (each.Item, each.Amount))
        );
    }

    [Fact]
    public void LikesOfAWonLevelCountTowardsPortraits()
    {
        var deeds = UserProfileModel.Instance.BehaviourModel;
        // Has to come before the like, which would otherwise go unnoticed.
        deeds.StartListenBehaviour();
        StartLevel(HotelConst.MinLevelId);
        AwaitGuest();
        Level.AddLike(Hub.Floor!.AllGuestsInMap[0]);
        // Reaches the goal, so that End makes a win of the level.
        Level.AddMoney(Enough);
        Level.End();
        Host.Step(0.1f);
        Assert.Equal(1, deeds.GetBehaciourCnt(UserBehaviourType.GetLikeCnt));
    }

    [Fact]
    public void AMissedOrderIsToldWithItsPlaceOnTheScreenAndItsPictureAndAPartnersCountsToo()
    {
        StartLevel(HotelConst.MinLevelId);
        // With missed orders as the only rule, nothing else can fail the level while the guest is
        // awaited.
        Level.HotelLevelConfig.FailType = [(int)eFaildConditionType.MissOrder];
        AwaitGuest();
        var missed = new List<(Vector3 Place, Sprite Picture)>();
        EventDispatcher.Instance.AddEventListener<Vector3, Sprite>(EventEnum.MISS_ORDER, (place, picture) =>
            missed.Add((place, picture))
        );
        Hub.Floor!.Raise(EventEnum.MISS_ORDER, Hub.Floor.AllGuestsInMap[0], GuestWish.Bill);
        Host.Step(0.1f);
        var (place, picture) = Assert.Single(missed);
        Assert.NotEqual(default, place);
        Assert.Same(GuestWish.Bill.GetSprite(), picture);
        // The level has counted its own before telling it.
        Assert.Empty(Level.FaildReason);
        // The partner also sells the second chance.
        Hub.IsBuyingChance = true;
        // Queued without a place or picture, as a bare count. While a chance is being bought it is
        // added to the reasons but brings no offer.
        EventDispatcher.Queue(EventEnum.MISS_ORDER);
        Host.Step(0.1f);
        Assert.Equal([eFaildConditionType.MissOrder], Level.FaildReason);
        Assert.False(Level.IsOffering);
    }

    [Fact]
    public void TheMusicOfALevelsEndIsNotHeardWhileTheLevelGoesOn()
    {
        Sound.Open(device: false);
        StartLevel(HotelConst.MinLevelId);
        Hub.Floor!.Tell(new(HappeningKind.Voice, Amount: 1, Name: "Tourist"));
        // The second failure comes before the music of the first would be over.
        for (var failure = 0; failure < 2; failure++)
        {
            // GiveUpChance is not set, so this opens an offer and starts the music of the failure.
            // Taking the chance has to stop that music, after which its id is 0 again.
            Level.End();
            Assert.True(Sound.IdOf("sfx_ui_Failed") > 0);
            Level.TakeChance(LevelChanceType.GuestOver);
            Host.Step(0.1f);
        }
        Assert.Equal((0, 0), (Sound.IdOf("sfx_Level_Yeah"), Sound.IdOf("sfx_ui_Failed")));
    }

    [Fact]
    public void BoostersWorkOnlyWhenOwnedAndAChancesGiftCostsNone()
    {
        var items = HotelItemModel.Instance;
        // The hourglass is brought along but not owned, so the working time keeps its plain factor
        // of 1. The tips are owned once: they double the money and are used up. The shoes work
        // through their time without being brought along.
        items.SetItemNumber(BoosterItems.Hourglass, 0);
        items.SetItemNumber(BoosterItems.DoubleTips, 1);
        items.SetItemNumber(BoosterItems.Sweets, 2);
        items.AddInfinityBoosterTime(eBoosterType.InfinityFlyShoes, 60_000, null);
        StartLevel(HotelConst.MinLevelId, BoosterItems.Hourglass, BoosterItems.DoubleTips);
        Assert.Equal(
            (1, 2, true, 0),
            (Level.ExtraWorkTime, Level.ExtraMoney, Hub.Waiter!.IsUseSpeedBooster, items.ItemNumber(BoosterItems.DoubleTips))
        );

        var soothed = 0;
        var told = 0;
        EventDispatcher.Instance.AddEventListener(EventEnum.UseGameBoost, _ => told++);
        Hub.Floor!.Happened += happening =>
        {
            if (happening.Kind == HappeningKind.Soothed)
                soothed++;
        };
        // Soothes the guests as the sweets would, yet both sweets stay in the player's store.
        Level.TakeChance(LevelChanceType.OrderSkipped);
        Host.Step(0.1f);
        Assert.Equal((1, 2, 1), (soothed, items.ItemNumber(BoosterItems.Sweets), told));

        // Tapped in the last moment, it is spent and has to count.
        items.CostItem(BoosterItems.Sweets, 1, null);
        // The level is out of play before the next step, yet the use still has to be told, which
        // takes the count from 1 to 2.
        Level.DebugComplete();
        Host.Step(0.1f);
        Assert.Equal((false, 2), (Level.IsInPlay, told));
    }

    [Fact]
    public void TheBusThrowsGoodsAwayOpensFacilitiesAndTellsOfLessons()
    {
        StartLevel(HotelConst.MinLevelId);
        // Gives the left hand something to lose, so that the empty hands at the end are the
        // event's work.
        Hub.Waiter!.TakeItem(Hub.Floor!.GetItem(501));
        EventDispatcher.Queue(EventEnum.THROW_GOODS, EmployeeType.WAITER, HandType.LeftHand, Hub.Waiter.LeftWorkGoods);
        EventDispatcher.Queue(EventEnum.HOTEL_GAMEGUIDE_START, 1);
        // A payload of the wrong type may cost one logged line that names the event, but must not
        // keep the next event in the queue from opening its facility.
        EventDispatcher.Queue(EventEnum.CHANGE_ITEM_USE, "another shape");
        var locked = Hub.Floor.HotelComponents[0];
        locked.Data.isUnlock = false;
        EventDispatcher.Queue(EventEnum.HOTEL_COMPONENT_UNLOCK, locked.ID);
        Host.Step(0.1f);
        Assert.True(locked.IsUnlock);
        Assert.Equal((0, true), (Hub.Waiter.TakeGoodsCout(), Level.IsInGuide));
        Assert.Contains(EventEnum.CHANGE_ITEM_USE, Assert.Single(Lines));
    }

    [Fact]
    public void TheBusSendsTheStaffToWorkAndBringsLoveWhichCountsOnce()
    {
        StartLevel(HotelConst.MinLevelId);
        // Each value is the distance from the mark before, so the marks lie at 10 and 20. 10
        // queued and 4 added directly make 14, which passes the first mark and pays 3 coins;
        // counted twice, the queued love would make 24 and pay both.
        Level.HotelLevelConfig.LoveProcessValue = [10, 10];
        Level.HotelLevelConfig.LoveProcessReward = [3, 5];
        var errands = Hub.Waiter!.WorkContainer!;
        var tool = Hub.Floor!.HotelComponents.First(static each => each is { CType: eHotelComponentType.Tool, IsUnlock: true });
        EventDispatcher.Queue(EventEnum.CLICK_HOTEL_COMPONENT, tool);
        EventDispatcher.Queue(EventEnum.ADD_LOVE_VALUE, 10);
        Level.AddLove(4);
        Host.Step(0.1f);
        Assert.Same(tool, Assert.Single(errands.WorkList).Target);
        Assert.Equal((14, 3), (Level.CurLoveValue, Level.GetCurrent()));
        Host.Step(0.1f);
        // A tap on the tool itself adds one errand to the one that the event brought, which makes
        // 2.
        tool.OnBtnClick();
        Host.Step(0.1f);
        Assert.Equal(2, errands.WorkList.Count);
    }

    /// <summary>
    /// Waits up to 20 seconds and returns even if nobody has come, in which case the caller's
    /// AllGuestsInMap[0] throws.
    /// </summary>
    private static void AwaitGuest()
    {
        for (var second = 0; Hub.Floor!.AllGuestsInMap.Count == 0 && second < 20; second++)
            Host.Step(1);
    }
}
