/*
 * Covers the way into a level and the harvest on the map: bets, tickets, boosters, prices, videos,
 * clocks and lessons. Most tests put a state into the shared models, open a window, click its
 * buttons by path and advance time with Host.Step, then compare the coins, items or labels left
 * behind. Open gives a fresh entry window, and WinNineLevels unlocks the booster that several
 * tests use. Videos are replaced by callbacks that the test answers itself, at once, late or not
 * at all. The booster comparison skips the windows and plays simulated games instead.
 */
using Engine;
using Engine.UI;
using Game.Ads;
using Game.Cards.Level;
using Game.Cards.Map;
using Game.Cards.Rules;
using Game.Config;
using Game.Config.General;
using Game.Frame;
using Game.Guide;
using Game.Tasks;
using Game.UI;
using Game.Wallet;
using Protocol;
using Sdk.Core;
using Sdk.Storage;

namespace Game.Tests.Map;

public sealed class LevelEntryTests : Scene
{
    private const string Start = "Root/StarGameBtn";
    private const string Less = "Root/ChangeBetGroup/BetButtonGroup/SubGroup";
    private const string More = "Root/ChangeBetGroup/BetButtonGroup/AddButton";
    private const string Cost = "Root/ChangeBetGroup/CostGroup/PassCostTextValue";
    private const int Wand = 51001;

    private static CardPlayerModle Wallet => CardPlayerModle.Instance;

    public LevelEntryTests() => Host.Step(0.1f);

    [Fact]
    public void TheBetMovesBetweenItsEndsAndTicketsPayBeforeCoins()
    {
        // Two tickets cover the bets of one and two. The third bet would need three, so its cost
        // is shown as three entries in coins.
        Wallet.AddItemCount(CardItemType.FreeTicket, 2, null);
        var window = Open();
        Assert.Equal("1", CostIn(window));
        // The bet is at its lower end already, so this click must change nothing, like the fourth
        // click on More at the upper end.
        window.Click(Less);
        Assert.Equal("1", CostIn(window));
        window.Click(More);
        Assert.Equal("2", CostIn(window));
        window.Click(More);
        var price = CardPassModle.Instance.NextLevel!.EnterGold;
        Assert.Equal(CommonUtils.GetFitableGoldFormat(price * 3), CostIn(window));
        window.Click(More);
        Assert.Equal(CommonUtils.GetFitableGoldFormat(price * 3), CostIn(window));
    }

    [Theory]
    [InlineData(1, "UI_enter_lower_desc")]
    [InlineData(0, "UI_enter_shop_desc")]
    public void WhoCannotPayHerBetReadsWhetherALowerOneWouldDo(int entries, string note)
    {
        // The raised bet costs two entries. With coins for one, the lower bet would do; with none,
        // only the shop helps.
        UserData.Instance.SetRes(ResourceId.Gold, entries * CardPassModle.Instance.NextLevel!.EnterGold);
        var window = Open();
        window.Click(More);
        Assert.Equal(Label.Translate(note), window.Node.Find<Label>("Root/NoteText")!.Text);
    }

    [Fact]
    public void ThePriceThatTakesHerLastCoinsDoesNotTurnRed()
    {
        // Exactly one entry is paid for, so the purse is at zero while the window is still
        // leaving. The label must not be judged anew against the empty purse.
        UserData.Instance.SetRes(ResourceId.Gold, CardPassModle.Instance.NextLevel!.EnterGold);
        var window = Open();
        var price = window.Node.Find<Label>(Cost)!;
        var usual = price.Style;
        window.Click(Start);
        Host.Step(5);
        Assert.Equal((0, true, usual), (Wallet.GetPlayerCoinCount(), CardPassCtrl.Instance.IsOpenCardPassWindow, price.Style));
    }

    [Fact]
    public void ABoosterIsLockedBoughtOrTakenAlong()
    {
        // No level is won yet, so the click on the locked booster must not offer it.
        var item = Open().GetPassFrontItemByItemId(Wand)!;
        item.Node.Get<Button>()!.Click();
        Assert.True(item.Node.Find("Lock")!.Active);
        Assert.False(item.Node.Find("Add")!.Active);

        WinNineLevels();
        // Open closes the former window and builds a new one, so the item has to be fetched again.
        item = Open().GetPassFrontItemByItemId(Wand)!;
        item.Node.Get<Button>()!.Click();
        var shop = UIManager.Instance.GetOpenedWindowByPath(PassFrontItemBuyWindow.Path)!;
        var coins = Wallet.GetPlayerCoinCount();
        var told = Told.Of<BiEventPennmark>();
        // The second click of a double tap must not buy again: one event, one item and one price
        // are expected below.
        shop.Click("Root/BuyButton");
        shop.Click("Root/BuyButton");
        // The event names the booster by its CardItemType number and not by the item id that the
        // wallet counts.
        Assert.Equal(
            [$"{(int)CardItemType.CollectNormalCard}"],
            told.Where(static each => each.ItemChange?.Reason == BiEventPennmark.Types.ItemChangeReason.BuyBoost)
                .Select(static each => each.ItemChange.Extras["boost_id"])
        );
        Assert.Equal(1, CardPlayerModelEx.GetItemCount(Wand));
        Assert.Equal(coins - CardPassModle.Instance.NextLevel!.AssistCardCost, Wallet.GetPlayerCoinCount());
        Assert.True(item.Node.Find("Add")!.Active);
        // The booster is owned now, so this click takes it along: the count shows 1 and the Add
        // sign goes.
        item.Node.Get<Button>()!.Click();
        Assert.Equal("1", item.Node.Find<Label>("CountImg/Label")!.Text);
        Assert.False(item.Node.Find("Add")!.Active);
    }

    /// <summary>
    /// On the first try of these levels everybody gets the same cards. A booster changes that deal, and must help all the same.
    /// </summary>
    [Theory]
    [InlineData(23, CardItemType.CollectNormalCard)]
    [InlineData(226, CardItemType.ClearAllSpecialCard)]
    [InlineData(337, CardItemType.AllCardToBlack)]
    public void WhoTakesABoosterAlongWinsAFirstTryMoreOften(int number, CardItemType booster)
    {
        // Both ends are included, so the booster must bring at least one more win in the 200
        // games.
        Assert.InRange(Wins(booster), Wins() + 1, 200);

        // Called without arguments it plays without boosters. Both calls use the seeds 1 to 200,
        // so they meet the same sequence of starts and differ only in what is taken along.
        int Wins(params CardItemType[] boosters)
        {
            int[] taken = [.. boosters.Select(CardPassItemModle.ItemTypeToItemId)];
            // The entry counts levels from zero, so level 23 is passed as 22.
            var pass = CardPassCtrl.LevelOf(new LevelEntry(number - 1, 1, taken, taken, MapType.MapNormal))!;
            var level = new CardLevel(pass, CardPassGlobalData.FromTables(), new CardLevelSetup { IsWatched = false });
            var player = new CardPlayer(CardPlayerSkill.Average);
            return Enumerable
                .Range(1, 200)
                .Count(seed =>
                {
                    // One level object serves all 200 games, so it has to be started anew for each
                    // seed before it is played.
                    level.Start(seed, boosters);
                    player.Play(level);
                    return level.State == LevelState.Won;
                });
        }
    }

    [Fact]
    public void ABoosterOnSaleCostsNoMoreThanItsWindowSays()
    {
        WinNineLevels();
        var row = CardPassItemModle.GetItemShopConfigByItemId(Wand)!;
        var usual = row.GoldPrice;
        // The row belongs to the table the game itself reads, so the sale holds for the window
        // opened next.
        row.GoldPrice = 0.5f;
        Open().GetPassFrontItemByItemId(Wand)!.Node.Get<Button>()!.Click();
        var shop = UIManager.Instance.GetOpenedWindowByPath(PassFrontItemBuyWindow.Path)!;
        var coins = Wallet.GetPlayerCoinCount();
        var shown = shop.Node.Find<Label>("Root/BuyButton/ContentGroup/Count")!.Text;
        shop.Click("Root/BuyButton");
        // Put back before the assertion, so that a failed comparison does not leave the sale in
        // the table for later tests.
        row.GoldPrice = usual;
        var price = CardPassModle.Instance.NextLevel!.AssistCardCost / 2;
        Assert.Equal((price, $"{price}"), (coins - Wallet.GetPlayerCoinCount(), shown));
    }

    [Fact]
    public void AnEmptyPurseLeadsToTheStoreAndAHarvestPaysOnceASpan()
    {
        // With no coins left, the click on Start must open the store instead of the level.
        Wallet.ReducePlayerCoin(Wallet.GetPlayerCoinCount(), null);
        Open().Click(Start);
        Host.Step(1);
        Assert.IsType<Game.Store.UIStoreController>(UIManager.Instance.Stack[^1]).CloseWindowWithinUIMgr();
        // The first round pays the full harvest. The second comes within the same span, so it
        // expects nothing and a window that shows the wait.
        foreach (var paid in new[] { HavrestMgr.GetHavrestCoin(), 0 })
        {
            UIManager.Instance.OpenWindow(HavrestSureWindow.Path);
            Host.Step(1);
            var harvest = UIManager.Instance.Stack[^1];
            Assert.Equal(paid == 0, harvest.Node.Find("Root/MiddleGroup/Wait")!.ActiveInTree);
            Assert.Equal(paid > 0, harvest.Node.Find("Root/ButtonGroup2/RewardButton")!.ActiveInTree);
            harvest.Click("Root/ButtonGroup2/RewardButton");
            // A double tap must pay once.
            harvest.Click("Root/ButtonGroup2/RewardButton");
            Assert.Equal(paid, Wallet.GetPlayerCoinCount());
            // Empties the purse again, so that the next round's coins can be compared with its own
            // pay alone.
            Wallet.ReducePlayerCoin(paid, null);
            Host.Step(1);
        }
    }

    [Fact]
    public void TheHarvestTicksOnceASecondForWhoeverListens()
    {
        var harvest = HavrestMgr.Instance;
        var heard = new List<long>();
        // A second Init must not start a second ticker, which would bring about six calls in three
        // seconds instead of about three.
        harvest.Init();
        harvest.Init();
        // While this is false the listener stays registered but hears nothing.
        harvest.mStartTick = false;
        harvest.AddHavrestTickEvent(heard.Add);
        Host.Step(2);
        Assert.Empty(heard);
        harvest.mStartTick = true;
        Host.Step(3);
        // The range leaves room for where the first tick falls within its second.
        Assert.InRange(heard.Count, 2, 4);
        heard.Clear();
        // This makes a new delegate, but delegates with the same target and method are equal, so
        // the one added above is found and removed.
        harvest.RemoveHavrestTickEvent(heard.Add);
        Host.Step(2);
        Assert.Empty(heard);
    }

    [Theory]
    [InlineData(10)]
    [InlineData(365 * 24)]
    public void AfterTheClockWasSetBackNoHarvestWaitsLongerThanItsSpan(int hours)
    {
        var plants = CardPassMapModle.Instance;
        Clock.StopAt(new DateTime(2031, 5, 17, 12, 0, 0, DateTimeKind.Utc));
        HavrestMgr.Instance.Init();
        // Both harvests are due at this very moment. Once the clock goes back, that moment lies 10
        // hours or a whole year ahead.
        HavrestMgr.Instance.SetNextGrowUpHarvestTime(Utils.GetTimeStamp());
        plants.SetNextGrowUpHarvestTime(Utils.GetTimeStamp());
        Clock.Skip(hours: -hours);
        Host.Step(1.1f);
        // The wait must have been cut to one full span. The clock stands still, so the numbers can
        // be compared exactly.
        Assert.Equal((HavrestMgr.Span, HavrestMgr.Span), (HavrestMgr.Instance.GetHarvestCD(), plants.GetHarvestCD()));
        // Four hours later both must be ripe, whereas the old times would still be hours or months
        // away.
        Clock.Skip(hours: 4);
        Assert.Equal((0, 0), (HavrestMgr.Instance.GetHarvestCD(), plants.GetHarvestCD()));
    }

    [Fact]
    public void AfterTheClockWasSetBackVideosAreCountedAnewTheNextDay()
    {
        var videos = StorageAdSystemHelper.Instance;
        Clock.StopAt(new DateTime(2031, 5, 17, 12, 0, 0, DateTimeKind.Utc));
        videos.SetAdResetTime();
        videos.GetAdVideoWatchCount()["harvest"] = 3;
        Clock.Skip(days: -365);
        // With the clock a year back, this call must tie the next reset to the new date. Otherwise
        // the count of 3 would stay until the old date came round again.
        videos.SetAdResetTime();
        Clock.Skip(days: 1);
        videos.SetAdResetTime();
        Assert.Equal(0, videos.GetAdVideoWatchCount()["harvest"]);
    }

    // In the first style the buttons appear one after the other, in the second both at once.
    [Theory]
    [InlineData(true, 1, "ButtonGroup/DoubleButton", "ButtonGroup/DoubleButton ButtonGroup/RewardButton")]
    [InlineData(
        true,
        2,
        "ButtonGroup2/RewardButton ButtonGroup2/DoubleButton",
        "ButtonGroup2/RewardButton ButtonGroup2/DoubleButton"
    )]
    [InlineData(false, 1, "ButtonGroup2/RewardButton", "ButtonGroup2/RewardButton")]
    public void TheHarvestsButtonsFollowVideoAndGroup(bool hasVideo, int style, string atFirst, string later)
    {
        UserGroupModel.Instance.Videos[(int)RewardedVideoPositionEnum.CardPassMapHavrest] = new() { RewardPro = 1 };
        // Without a player there is no video to offer, so the button for doubling must not appear.
        AdLogicManager.Instance.Player = hasVideo ? static (_, _) => { } : null;
        HavrestMgr.Instance.SettleUIShowType = () => style;
        var window = UIManager.Instance.OpenWindow(HavrestSureWindow.Path)!;
        Assert.Equal(atFirst, Shown());
        // Long enough for the late button of the first style to appear. The other cases must stay
        // as they were.
        Host.Step(2.1f);
        Assert.Equal(later, Shown());

        // Names each visible button as parent/name, and leaves out those outside a group whose
        // name starts with ButtonGroup, such as one for closing.
        string Shown() =>
            string.Join(
                ' ',
                window
                    .Node.GetBelow<Button>()
                    .Where(static button =>
                        button.Node.ActiveInTree && button.Node.Parent!.Name.StartsWith("ButtonGroup", StringComparison.Ordinal)
                    )
                    .Select(static button => $"{button.Node.Parent!.Name}/{button.Node.Name}")
            );
    }

    [Fact]
    public void OnlyAWinRaisesTheHighestLevel()
    {
        var saved = StorageManager.Instance.GetStorage<StorageGame>();
        // Sets the current level without a win being noted, so the record must stay at the first
        // level's id even after the window opens.
        WinNineLevels();
        Open();
        Assert.Equal(20001, saved.MaxLevel);
        // Index 9 is the tenth level. Once its win is redeemed, the record is 20011, the eleventh.
        WonLevel.Note(9, 0);
        WonLevel.Redeem();
        Assert.Equal(20011, saved.MaxLevel);
    }

    [Fact]
    public void VideosLowerAnEntryAndRaiseAHarvest()
    {
        UserGroupModel.Instance.Videos[(int)RewardedVideoPositionEnum.CardPassTicket] = new() { RewardPro = 0.5f };
        UserGroupModel.Instance.Videos[(int)RewardedVideoPositionEnum.CardPassMapHavrest] = new()
        {
            RewardPro = 1,
            PlayCount = 100,
        };
        // Holds the callbacks in the order the videos were asked for, so the test can let each one
        // succeed or fail at its own moment.
        var answers = new Queue<Action<bool>>();
        AdLogicManager.Instance.Player = (_, answer) => answers.Enqueue(answer);
        var coins = Wallet.GetPlayerCoinCount();
        var harvest = HavrestMgr.GetHavrestCoin();
        UIManager.Instance.OpenWindow(HavrestSureWindow.Path)!.Click("Root/ButtonGroup/DoubleButton");
        answers.Dequeue()(true);
        // The harvest counts twice, since RewardPro is 1, and the 100 set as PlayCount comes on
        // top: a harvest of 300 would bring 700.
        coins += 2 * harvest + 100;
        Assert.Equal(coins, Wallet.GetPlayerCoinCount());
        Host.Step(1);

        var window = Open();
        window.Click("Root/AdGameBtn");
        // A video that was not watched to the end gives nothing, and the button must accept the
        // next click.
        answers.Dequeue()(false);
        window.Click("Root/AdGameBtn");
        // While the second video is still open, Start must not enter the level at full price, so
        // the coins stay as they are.
        window.Click(Start);
        Host.Step(1);
        Assert.Equal(coins, Wallet.GetPlayerCoinCount());
        var price = CardPassModle.Instance.NextLevel!.EnterGold;
        answers.Dequeue()(true);
        Host.Step(5);
        Assert.Equal(SceneType.CardPass, SceneFsm.mInstance.GetCurrSceneType());
        // Half the price is rounded up: an entry of 25 would cost 13.
        Assert.Equal(coins - (price + 1) / 2, Wallet.GetPlayerCoinCount());
    }

    [Fact]
    public void AVideoThatFindsTheHarvestTakenStillBringsItsBonus()
    {
        UserGroupModel.Instance.Videos[(int)RewardedVideoPositionEnum.CardPassMapHavrest] = new() { RewardPro = 1 };
        Action<bool>? answer = null;
        AdLogicManager.Instance.Player = (_, late) => answer = late;
        var harvest = HavrestMgr.GetHavrestCoin();
        var coins = Wallet.GetPlayerCoinCount() + harvest;
        var window = UIManager.Instance.OpenWindow(HavrestSureWindow.Path)!;
        window.Click("Root/ButtonGroup/DoubleButton");
        // In the first style the plain reward button comes late, so time has to pass before it can
        // be clicked.
        Host.Step(4);
        window.Click("Root/ButtonGroup/RewardButton");
        Host.Step(1);
        Assert.Equal(coins, Wallet.GetPlayerCoinCount());
        // The harvest itself is already paid, so the late answer may add only the bonus and not
        // both parts.
        answer!(true);
        Assert.Equal(coins + harvest, Wallet.GetPlayerCoinCount());
    }

    [Fact]
    public void AVideoThatNeverAnswersFreesTheButtonsAndStillPaysWhenItComes()
    {
        Action<bool>? answer = null;
        AdLogicManager.Instance.Player = (_, late) => answer = late;
        var request = new VideoRequest();
        var paid = 0;
        request.Watch(RewardedVideoPositionEnum.CardPassTicket, () => paid++);
        // The request gives up between 2.9 and 3.1 seconds. Only the waiting ends then: a later
        // success still pays, and pays once.
        Host.Step(2.9f);
        Assert.True(request.IsAsked);
        Host.Step(0.2f);
        Assert.False(request.IsAsked);
        answer!(true);
        Assert.Equal(1, paid);
    }

    [Fact]
    public void WhoCannotPayHalfEitherIsSparedTheVideo()
    {
        UserGroupModel.Instance.Videos[(int)RewardedVideoPositionEnum.CardPassTicket] = new() { RewardPro = 0.5f };
        // Fails the test if a video is asked for at all. The click must lead to the store instead.
        AdLogicManager.Instance.Player = static (_, _) => Assert.Fail("It would pay nothing.");
        StoragePlayerHelper.Instance.SetPlayerCoinCount(0);
        Open().Click("Root/AdGameBtn");
        Host.Step(1);
        Assert.NotNull(Game.Store.UIStoreController.Shown);
    }

    [Fact]
    public void LessonsTapForThePlayer()
    {
        WinNineLevels();
        CardPlayerModelEx.AddItemCount(Wand, 1);
        var window = Open();
        // The end of this lesson acts as a tap on the booster. The second tap puts back what the
        // first took along, so the Add sign shows again.
        for (var i = 0; i < 2; i++)
            End(GameGuideTypeEnum.UseCollectNormalCard);
        Assert.True(window.GetPassFrontItemByItemId(Wand)!.Node.Find("Add")!.Active);
        End(GameGuideTypeEnum.GuideUseDoubleBtn);
        Assert.Equal("x2", window.Node.FindDeep("BetArrow")!.Find<Label>("Count")!.Text);

        SceneFsm.mInstance.ChangeScene(SceneType.Home);
        Host.Step(1);
        // This lesson must not start a level, so the scene stays Home. The one ended next does
        // start it.
        End(GameGuideTypeEnum.ShowCardIce);
        Host.Step(4);
        Assert.Equal(SceneType.Home, SceneFsm.mInstance.GetCurrSceneType());
        End(GameGuideTypeEnum.CardPass);
        Host.Step(4);
        Assert.Equal(SceneType.CardPass, SceneFsm.mInstance.GetCurrSceneType());

        static void End(GameGuideTypeEnum step) => EventDispatcher.Tell(new GameGuideTypeEvent(step, new GuideConfig()));
    }

    [Fact]
    public void BehindTheLastLevelEverythingStaysOpenButWhatNeverOpens()
    {
        // An id that no level has. The gates treat it as reached once all levels are won, while
        // IsReached still says no.
        const int Never = 29999;
        var gates = CardPassMapUtils.Instance;
        var saved = StorageManager.Instance.GetStorage<StorageSolitaire>();
        Assert.True(gates.CheckIsReachPassId(20001));
        Assert.False(gates.CheckIsCompletePassId(20001));
        Assert.False(gates.CheckIsReachPassId(20002));
        // As many wins as there are levels means that no next one is left, yet the window must
        // still open and show the following number.
        saved.CurrentSolitaireLevel = CardPassModle.Instance.CardPassList.Count;
        Assert.True(gates.CheckIsCompletePassId(CardPassModle.Instance.CardPassList[^1].Id));
        Assert.True(gates.CheckIsReachPassId(Never) && gates.CheckIsCompletePassId(Never));
        Assert.False(CardPassModle.Instance.IsReached(Never));
        Assert.NotNull(gates.GetMapNormalMaxLevelIdPassData());
        Assert.Equal($"{saved.CurrentSolitaireLevel + 1}", Open().Node.Find<Label>("Root/MiddleGroup/PassNameText")!.Text);
    }

    /// <summary>The helping hand is open from the next level on.</summary>
    private static void WinNineLevels() => StorageManager.Instance.GetStorage<StorageSolitaire>().CurrentSolitaireLevel = 9;

    private static PassEnterTipWindow Open()
    {
        // Closes what is open first, so that a second call in a test gives a new window that
        // reflects the state changed since.
        UIManager.Instance.CloseAllOpenWindows();
        var window = (PassEnterTipWindow)
            UIManager.Instance.OpenWindow(
                PassEnterTipWindow.Path,
                UIWindowType.Normal,
                CardPassModle.LevelsWon,
                MapType.MapNormal
            )!;
        Host.Step(0.1f);
        return window;
    }

    private static string CostIn(UIWindow window) => window.Node.Find<Label>(Cost)!.Text;
}
