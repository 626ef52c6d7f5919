/*
 * Plays the hotel's upgrades, goals, free videos and outfits through a running game and checks
 * both the screen and the models. Tests set up state directly in singleton models and shared
 * config rows, then drive the Player with small scripts of taps, waits and checks, and finally
 * compare models. Clock.Skip moves time on without playing it, which is how upgrades, waits and
 * outfits run out here. Config rows are changed in place, so a test has to change them before the
 * game uses them, and Dispose clears them afterwards.
 */
using Engine;
using Game.Ads;
using Game.Config.Hotel;
using Game.Frame;
using Game.Homecoming;
using Game.Hotel;
using Game.Tests.Home;
using Game.UI;
using Sdk.Core;
using static Game.Tests.Hotel.Facilities;

namespace Game.Tests.Hotel;

public sealed class UpgradingTests : IDisposable
{
    /// <summary>
    /// The waiter wears this outfit and the receptionist the other one, as the TakeOn events in the
    /// outfit test show.
    /// </summary>
    private const int SnowOutfit = 701;
    private const int SpaOutfit = 703;

    /// <summary>
    /// xUnit makes a new instance of the class for each test, so no two tests share a player.
    /// </summary>
    private readonly Player player = new();

    private static ClientMgr Hub => ClientMgr.Instance;

    /// <summary>
    /// Reading this calls EnterPlayedMap, so it is more than a lookup. One test checks that
    /// Hub.UpgradeModel is still null before its first use. The model is asked for anew each time,
    /// because tests recreate the models or relaunch the game in between.
    /// </summary>
    private static HotelUpgradeModel Model => Hub.EnterPlayedMap();

    private static int Coins
    {
        get => HotelCoinModel.Instance.CoinNumber();
        set => HotelCoinModel.Instance.SetCoin(value);
    }

    private static int Diamonds
    {
        get => HotelDiamondModel.Instance.DiamondNumber();
        set => HotelDiamondModel.Instance.SetDiamondNumber(value);
    }

    public void Dispose()
    {
        player.Dispose();
        // The rows that were changed here would outlive the game.
        HotelConfigManager.Instance.ClearMapConfigs();
    }

    /// <summary>
    /// The first tap costs 100 of 1000 coins and starts an hour's upgrade. The second tap lands on
    /// the same spot 0.1 seconds later, and must neither buy again nor spend diamonds, so 900
    /// coins, 50 diamonds and level 0 remain.
    /// </summary>
    [Fact]
    public void ADoubleTapBuysOnceAndDoesNotHurryWhatItBought()
    {
        Price(Drinks, coins: 100, seconds: 3600);
        Coins = 1000;
        Diamonds = 50;
        Open(Drinks);
        // The right end of the button, where the button that speeds the upgrade up appears.
        player.Do("tap 1110 637\nwait 0.1\ntap 1110 637\nwait 1");
        Assert.Equal((900, 50, 0), (Coins, Diamonds, Level(Drinks)));

        // She pays the price of this moment, and not that of the last look at the clock.
        Clock.Skip(minutes: 10);
        var window = UIManager.Instance.GetOpenedWindowByPath<UpgradeWindow>(UINameConst.UpgradeUI)!;
        window.OnClickSpeedUp();
        window.OnClickSpeedUp();
        player.Kill();
        // Of 3600 seconds, 600 have passed, so the price is the one for 3000. Two clicks have to
        // pay it once and raise the level once, and the values are read after Kill to show that
        // they last.
        Assert.Equal((900, 50 - HotelUtils.GetDiamondByTime(3000), 1), (Coins, Diamonds, Level(Drinks)));
    }

    [Fact]
    public void TheListReadsTheSaveThatTookTheOldOnesPlace()
    {
        Open(Drinks);
        var saved = HotelMapModel.Instance.GetStorageByMapID(11)!.Upgrades;
        // The entry is exchanged for a new object and not edited, so a list that kept hold of the
        // old object would miss level 1. FindIndex has to find the facility, since an index of -1
        // would throw.
        saved[saved.FindIndex(static item => item.Id == Drinks)] = new() { Id = Drinks, Level = 1 };
        Hub.CreateModels();
        EventDispatcher.Queue(EventEnum.CHANGE_GOLD);
        player.Do($"wait 0.2\nsee {Drinks}/Level1/On");
    }

    [Fact]
    public void AVideoShortensTheUpgradeThatItWasBegunFor()
    {
        Action<bool>? video = null;
        // The answer is kept and not given at once, so that the test can choose the kitchen while
        // the video still runs.
        AdLogicManager.Instance.Player = (_, answer) => video = answer;
        Price(Drinks, coins: 100, seconds: 3600);
        Coins = 100;
        Open(Drinks);
        player.Do($"tap UpgradeButton\ntap AdsButton\ntap {Kitchen}");
        video!(true);
        // The reward goes to the drinks although the kitchen is now chosen. The upper bound of
        // 2700 is 3600 less 900 seconds, and the 10 seconds below it leave room for the time that
        // the script itself takes.
        Assert.InRange(Model.GetUpgradeItemByID(Drinks)!.SecondsLeft, 2690, 2700);
    }

    [Fact]
    public void AnEmptyPurseBuysNothingAndEscapeLeadsHomeStepByStep()
    {
        Price(Drinks, coins: 100, seconds: 3600);
        // One coin short of the price, so the tap has to lead to the purchase window and start
        // nothing.
        Coins = 99;
        Diamonds = 0;
        Open(Drinks);
        player.Do(
            """
            tap UpgradeButton
            wait 0.7
            see PurchaseButton
            key Escape
            wait 0.7
            gone PurchaseButton
            """
        );
        // Now the coins match the price exactly and the upgrade begins. Speeding it up without
        // diamonds opens a second window, hence a stack of two, and each Escape then closes one:
        // first back to the running delivery, then home.
        Coins = 100;
        player.Do("tap UpgradeButton\nwait 1\ntap SpeedUpButton\nwait 1");
        Assert.Equal(2, UIManager.Instance.Stack.Count);
        player.Do(
            """
            key Escape
            wait 1
            see Delivering
            gone BtnNextGoToLevel
            key Escape
            wait 1
            see BtnNextGoToLevel
            """
        );
        Assert.Equal((0, 0, 0), (Coins, Diamonds, Level(Drinks)));
    }

    /// <summary>
    /// A delivery that falls due while the upgrade window is open takes the window back to its
    /// facility. The counter in CheckDailyTask shows whether the later steps at home have run: they
    /// have to wait until the upgrade window is closed too.
    /// </summary>
    [Fact]
    public void ADeliveryShowsItsFacilityAndLeavesTheWaitingStepsAlone()
    {
        Price(Drinks, coins: 100, seconds: 600);
        Coins = 100;
        Model.StartUpgrade(Drinks);
        var later = 0;
        Sockets.Instance.HomeChecks["CheckDailyTask"] = () =>
        {
            later++;
            return false;
        };
        Model.NeedRecommend = true;
        WorldCheckModel.Instance.RestartCheck();
        player.Do($"wait 12\ntap {Kitchen}");
        // Ten minutes are the whole 600 seconds of the upgrade, so it is due whatever the script
        // before has used up.
        Clock.Skip(minutes: 10);
        // Escape comes twice in a row, but the second one must not close the window below. The
        // name has changed from the kitchen, tapped before, to the drinks bar that was delivered.
        player.Do(
            """
            wait-for OKButton
            wait 0.5
            key Escape
            key Escape
            wait 2
            gone OKButton
            text NameText "Drinks bar"
            """
        );
        Assert.Equal((1, 0), (Level(Drinks), later));

        player.Do("key Escape\nwait 1");
        Assert.Equal((1, false), (later, Model.NeedRecommend));
    }

    /// <summary>
    /// The first upgrade is hurried to its end and the second is still running when the game quits.
    /// A day later the second one is due at launch, and it has to be told at home and then shown on
    /// the map.
    /// </summary>
    [Fact]
    public void AnUpgradeThatEndedWhileTheGameWasClosedIsDeliveredAndShownOnTheMap()
    {
        Assert.Null(Hub.UpgradeModel);
        Coins = 100_000;
        Model.StartUpgrade(ShellRoom);
        Model.SpeedUp(ShellRoom);
        Model.StartUpgrade(ShellRoom);
        player.Quit();
        Clock.Skip(days: 1);
        player.Launch("wait-for BtnNextGoToLevel");
        Player.SkipTodaysGift();
        // Other windows may open first at home. Each try closes them and gives home two seconds to
        // go on, and the condition is checked before closing, so the delivery window itself is
        // left open. If ten tries are not enough, the text check below fails.
        for (var tries = 0; tries < 10 && !UIManager.Instance.IsWindowOpen(UINameConst.DeliveryUI); tries++)
        {
            UIManager.Instance.CloseAllOpenWindows();
            player.Do("wait 2");
        }
        player.Do("text GoodsCell/TitleText \"Shell rooms\"");
        // Without her OK it comes again.
        UIManager.Instance.CloseAllOpenWindows();
        player.Do("wait-for OKButton\nwait 0.5\ntap OKButton\nwait 2\ngone OKButton");

        HotelLevelStarter.Start(11001);
        player.Do("wait-for Box01 20\nkey Escape");
        // The shell rooms have two views on the map. Both still show level 1 while they wait for
        // their upgrade to be played, and none waits any more when the goals of the level appear.
        Assert.Equal([1, 1], Hub.MapBaseController!.WaitingViews.Select(view => view.ShownLevel));
        player.Do("wait-for LevelObjectiveShort(Clone)");
        Assert.Empty(Hub.MapBaseController.WaitingViews);
    }

    [Fact]
    public void AFacilityThatOpenedAndWasUpgradedSinceTheLastLevelComesInABox()
    {
        Coins = 100_000;
        var rows = HotelConfigManager.Instance.GetMapConfigSet(11)!.HotelUpgradeConfigs;
        // The row for level 0 decides here when the facility opens. It is closed with level 20040,
        // which she has not reached, and opened with 20001, so the opening happens within the test
        // and before the upgrade.
        var row = rows.Find(static row => row is { ItemId: ShellRoom, Level: 0 })!;
        row.UnlockLevelId = 20040;
        Assert.False(Model.IsUnlock(ShellRoom));
        row.UnlockLevelId = 20001;
        Model.CheckUnLockItem(row);
        Model.StartUpgrade(ShellRoom);
        Model.SpeedUp(ShellRoom);
        HotelLevelStarter.Start(11001);
        player.Do("wait-for Box01 20");
    }

    /// <summary>
    /// With no cost and no duration the upgrade is due as soon as it is bought. Its delivery still
    /// has to wait until the window is closed. OK then leads to the upgrades a second time, for the
    /// other of the two flags, and after that Escape leaves her at home with no third opening.
    /// </summary>
    [Fact]
    public void TheUpgradesOpenAtHomeOnceForALossAndOnceForAWin()
    {
        Price(Drinks, coins: 0, seconds: 0);
        Model.NeedRecommend = true;
        GameStaticMemberManager.Instance.IsFailUpgrade = true;
        WorldCheckModel.Instance.RestartCheck();
        player.Do(
            """
            wait 1
            tap 201
            tap UpgradeButton
            wait 2
            gone OKButton
            key Escape
            wait-for OKButton
            wait 0.5
            tap OKButton
            wait 1
            see UpgradeButton
            key Escape
            wait 2
            gone UpgradeButton
            see BtnNextGoToLevel
            """
        );
    }

    [Fact]
    public void TheStepForDeliveriesTellsOfThemOnceAndHandsOver()
    {
        var later = 0;
        // This step runs only on request. Here it runs in place of another step at home.
        Sockets.Instance.HomeChecks["CheckNewEvent"] = Sockets.Instance.HomeChecks["CheckUpgradeReward"];
        // Counts how often the steps get past the deliveries: 0 while the delivery window is open,
        // 1 after OK, and 2 after the second restart, which has nothing left to tell and so goes
        // straight through.
        Sockets.Instance.HomeChecks["CheckDailyTask"] = () =>
        {
            later++;
            return false;
        };
        Coins = 100_000;
        Model.StartUpgrade(Drinks);
        Model.SpeedUp(Drinks);
        WorldCheckModel.Instance.RestartCheck();
        player.Do("wait 1\nsee OKButton");
        Assert.Equal(0, later);
        player.Do("tap OKButton\nwait 2\ngone OKButton");
        WorldCheckModel.Instance.RestartCheck();
        Assert.Equal(2, later);
    }

    /// <summary>
    /// The second upgrade is left running while a level in another hotel is played. It falls due
    /// during that time, and the return to the first hotel has to deliver it before the level
    /// begins, so the box comes and the level is 2.
    /// </summary>
    [Fact]
    public void AnUpgradeThatIsDueCountsInTheNextLevelAlsoAfterAnotherHotel()
    {
        Coins = 100_000;
        Model.StartUpgrade(ShellRoom);
        Model.SpeedUp(ShellRoom);
        Model.StartUpgrade(ShellRoom);
        HotelLevelStarter.Start(12001);
        player.Do("wait-for LevelObjectiveShort(Clone) 20");
        Clock.Skip(days: 1);
        HotelLevelStarter.Start(11001);
        player.Do("wait-for Box01 20");
        Assert.Equal(2, Level(ShellRoom));
    }

    [Fact]
    public void AtHomeInAnotherHotelTheGoalsAreThoseOfTheOneThatShePlays()
    {
        HotelLevelStarter.Start(12001);
        player.Do("wait-for LevelObjectiveShort(Clone) 20");
        HotelWindows.Leave();
        player.Do("wait-for BtnNextGoToLevel 20\nwait 2");
        LevelObjWindow.TryOpen(UIWindowType.PopupTip);
        // The expected number is read from the row of level 12001, so the test holds whatever
        // value that row has.
        player.Do(
            $"wait 1\ntext Objective1/Count \"{HotelConfigManager.Instance.GetHotelLevelConfigById(12001)!.ObjectiveValue}\""
        );
    }

    [Fact]
    public void TheListHasOpenFacilitiesFirstAndComparesTheirLevels()
    {
        var rows = HotelConfigManager.Instance.GetMapConfigSet(11)!.HotelUpgradeConfigs;
        // Priority 0 keeps a facility off the list. Among the rest, open ones come first: drinks
        // (1) and kitchen (3) stand before the shell rooms (2), which open only at level 20040.
        foreach (var row in rows)
            (row.ShowPriority, row.UnlockLevelId) = row.ItemId switch
            {
                Kitchen => (3, 20001),
                Drinks => (1, 20001),
                ShellRoom => (2, 20040),
                _ => (0, 20001),
            };
        // At levels 0 and 1 this gives prices of 5 and 10 and times of 4 and 3 seconds. The bars
        // of 1/3 and 2/3 fit a full price of 15, which the formula reaches at level 2. A shorter
        // time gives a fuller bar. Slots stay at 0, so no gain in slots is expected.
        foreach (var row in rows.Where(row => row.ItemId == Drinks))
        {
            row.TimeCost = 4 - row.Level;
            row.Cost = [5 + 5 * row.Level];
            row.Slots = 0;
        }

        Assert.Equal([Drinks, Kitchen, ShellRoom], Model.Listed().Select(row => row.ItemId));
        Assert.Equal(
            [("UI_attribute_price", ("5", 1 / 3f), ("10", 2 / 3f)), ("UI_attribute_produce_time", ("4s", 0.5f), ("3s", 0.75f))],
            UpgradeGain.Of(Model, Drinks).Select(gain => (gain.Name, gain.Now, gain.Next))
        );
        Open(ShellRoom);
        player.Do("text LockText \"Opens at level 40\"\ngone UpgradeButton\nkey Escape\nwait 1");
        // An unknown facility opens the first one of the list, whose entries come back from the pool.
        Open(999);
        player.Do("text NameText \"Drinks bar\"\ntap 101\nsee LockText\ngone 201/On");
    }

    [Fact]
    public void TheGoalsStayWithTheirLevelAndPlayStartsACardLevelForNothing()
    {
        var level = HotelConfigManager.Instance.GetMapConfigSet(11)!.GetHotelLevelConfigById(11001)!;
        level.LevelType = true;
        level.ObjectiveType = 1;
        level.ObjectiveValue = 12;
        level.FailType = [1, 1, 9];
        // The timed booster lasts 5 seconds. It shows its time limit at first, and after a skip of
        // 6 seconds the same place has to offer the button for adding one, without the window
        // being opened again.
        HotelItemModel.Instance.AddItem(Boosters.TimedShortWork, 5, null);
        GameStaticMemberManager.Instance.IsRetryUINow = true;
        WorldCheckModel.Instance.RestartCheck();
        player.Do(
            """
            wait 1
            see HardPlayButton
            text Objective2/Count "12"
            gone Objective1
            see Goal2
            gone Goal1
            see Booster2/Item/LimitTimeGroup
            """
        );
        Clock.Skip(seconds: 6);
        player.Do(
            """
            wait 1.5
            see Booster2/Item/AddButton
            tap Booster2/Item/Booster1Button
            wait 1
            tap ConfirmButton
            wait 3
            text Booster2/Item/CountButton/Count "1"
            """
        );

        player.Do("tap HardPlayButton\nwait-for CardPassPanel(Clone)\nwait 2\ngone PlayButtonGroup");
        Assert.Equal(0, Player.Table.Level.Setup.Bet);
        // The steps at home have ended, so none of them opens its window over the cards.
        Assert.False(WorldCheckModel.Instance.IsInCheck);

        SceneFsm.mInstance.ChangeScene(SceneType.Home);
        // The row is changed after the level has begun. The window has to go on showing the hard
        // look and the goal of 12, and not the new 20.
        level.LevelType = false;
        level.ObjectiveValue = 20;
        player.Do("wait 2");
        LevelObjWindow.TryOpen(UIWindowType.PopupTip);
        player.Do("wait 1\nsee HardBGGroup\ntext Objective2/Count \"12\"");
    }

    /// <summary>
    /// Opened without an argument, the window starts on the upgrades. With LevelObj it starts on
    /// the level. Starting play from there has to take the tabs away as well.
    /// </summary>
    [Fact]
    public void TheTabsShowOneWindowAtATime()
    {
        UIManager.Instance.OpenWindow(UpgradeAndLevelController.Path);
        player.Do(
            """
            wait 1
            see UpgradeButton
            gone PlayButton
            tap LevelTab
            wait 0.5
            see PlayButton
            gone UpgradeButton
            tap UpgradeTab
            wait 0.5
            tap 202
            """
        );
        player.Do("text NameText \"Kitchen\"\nkey Escape\nwait 1\nsee BtnNextGoToLevel");
        UIManager.Instance.OpenWindow(UpgradeAndLevelController.Path, UpgradeAndLevelController.SubWindowType.LevelObj);
        player.Do("wait 1\ntap PlayButton\nwait-for CardPassPanel(Clone)\ngone LevelTab");
    }

    [Fact]
    public void FreeVideosComeInRoundsAndOnlyWatchedOnesCount()
    {
        var videos = HotelFreeRVModel.Instance;
        var watched = false;
        var calls = 0;
        // The lambda reads the variable when a video is asked for, so setting it to true below
        // changes the answers of later videos.
        AdLogicManager.Instance.Player = (_, answer) => answer(watched);
        Diamonds = 0;
        videos.Init();
        videos.WatchRV(() => calls++);
        watched = true;
        for (var i = 0; i < videos.MaxWatchCount; i++)
            videos.WatchRV(() => calls++);
        // The video that was broken off adds neither a call nor a diamond. The three watched ones
        // bring 2 diamonds each and use up the round, while the videos for lives, kept by another
        // model, can still be watched.
        Assert.Equal((3, 6, false), (calls, Diamonds, videos.CanWatch));
        Assert.True(HotelFreeLifeRVModel.Instance.CanWatch);

        // Setting the clock back by a day must not add that day to the wait. After one tick at the
        // new time the wait is a full CD: it still runs 10 seconds before the end and is over at
        // the end, with three videos on offer again.
        Clock.Skip(days: -1);
        player.Do("wait 0.1");
        Clock.Skip(seconds: videos.CD - 10);
        Assert.True(videos.InCD);
        Clock.Skip(seconds: 10);
        player.Do("wait 0.1");
        Assert.Equal((3, true, "00:00:00"), (videos.LastWatchFreeRVCount, videos.CanWatch, videos.TimeStr));
    }

    [Fact]
    public void AnOutfitIsWornInALevelUntilItsTimeIsUpAndAGiftNeverShortensIt()
    {
        var outfits = HotelFashionModel.Instance;
        // The second gift of 60 seconds must not cut the hour short. The spa outfit is owned as an
        // item first, so the timed gift must not make it run out either, and the receptionist
        // still wears it after an hour.
        outfits.AddFashion(SnowOutfit, 3600);
        outfits.AddFashion(SnowOutfit, 60);
        HotelItemModel.Instance.AddItem(SpaOutfit, 1, null);
        outfits.AddFashion(SpaOutfit, 60);
        Assert.Equal(1, RedPointCenter.Instance.Get("mapfashion"));
        var partners = new List<(EmployeeType, int)>();
        GameEventDispatcher.Instance.AddListener(FashionEventConst.TakeOn, (EmployeeType who, int id) => partners.Add((who, id)));
        UIManager.Instance.OpenWindow(HotelFashionController.Path);
        // A double tap on the snow outfit's button. After the first tap, the button that takes the outfit off is in its place.
        player.Do(
            """
            wait 1
            gone Outfit702/Root/BtTakeOn
            tap Outfit703/Root/BtTakeOn
            wait 1
            tap 699 375
            wait 0.1
            tap 699 375
            wait 0.1
            """
        );
        Assert.Equal(
            ("hotel-people/waiter-snow", 0),
            (Skin(UIRoot.Instance.Node.FindDeep("Fashion0")!), RedPointCenter.Instance.Get("mapfashion"))
        );
        // One event for each outfit, in the order of the taps. The second tap on the snow outfit
        // has not taken it off again, as the skin above shows.
        Assert.Equal([(EmployeeType.RECEPTIONIST, SpaOutfit), (EmployeeType.WAITER, SnowOutfit)], partners);

        player.Kill();
        Clock.Skip(minutes: 50);
        HotelLevelStarter.Start(11001);
        player.Do("wait-for LevelObjectiveShort(Clone) 20");
        // The nodes are taken once and looked at again after the time is up, so the waiter has to
        // change clothes in the middle of the level.
        var waiter = Hub.MapBaseController!.View.ViewOf(Hub.Waiter)!.Node;
        var receptionist = Hub.MapBaseController.View.ViewOf(Hub.Receptionist)!.Node;
        Assert.Equal("hotel-people/waiter-snow", Skin(waiter));
        Clock.Skip(minutes: 10);
        player.Do("wait 1.2");
        Assert.Equal(("hotel-people/waiter", "hotel-people/receptionist-spa"), (Skin(waiter), Skin(receptionist)));

        outfits.AddFashion(SnowOutfit, 60);
        outfits.TakeOn(EmployeeType.WAITER, SnowOutfit);
        Clock.Skip(minutes: 1);
        // Nothing is played between the skip and these reads, so the answers have to come from the
        // clock and not from a later update.
        Assert.Equal((0, false), (outfits.TimeLeft(SnowOutfit), outfits.IsOn(SnowOutfit)));

        static string Skin(GameObject node) => node.GetBelow<Engine.Animation.Character>().Single().Skin;
    }

    /// <summary>
    /// The waiter's task is removed at once. The others take one frame each, and there are as many
    /// frames as outfits, so the receptionist, asked for last, is still waiting when Release calls
    /// her off.
    /// </summary>
    [Fact]
    public void FiguresComeOneInAFrameAndNotAfterTheyWereCalledOff()
    {
        var figures = FashionSpineManager.Instance;
        var made = new List<string>();
        int Ask(string file) =>
            figures.CreateTask(file, figure => made.Add(figure!.Node.Get<Engine.Animation.Character>()!.Skin));
        figures.RemoveTask(Ask("Waiter"));
        foreach (var outfit in HotelConfigManager.Instance.HotelFashionConfigs.Values)
            Ask(outfit.Spine);
        Ask("Receptionist");
        var expected = HotelConfigManager
            .Instance.HotelFashionConfigs.Values.Select(outfit => $"hotel-people/{outfit.Spine}")
            .ToList();
        foreach (var _ in expected)
            Host.Frame(1 / 60f);
        figures.Release();
        player.Do("wait 0.1");
        Assert.Equal(expected, made);
    }

    [Fact]
    public void TheMapShowsAnUpgradeOnRequestAndAnswersOnceAlsoWithoutOne()
    {
        Coins = 100_000;
        Model.StartUpgrade(ShellRoom);
        Model.SpeedUp(ShellRoom);
        HotelLevelStarter.Start(11001);
        // The upgrade is shown while the view still moves in. The level begins all the same.
        for (var tries = 0; tries < 100 && Hub.MapBaseController is not { LimitRange: false }; tries++)
            player.Do("wait 0.1");
        var map = Hub.MapBaseController!;
        var ends = 0;
        // The callback comes once, after both views have been shown. A second request finds
        // nothing to show and has to answer before the call returns, so that a caller is not left
        // waiting.
        map.ShowComponetUpgradeAnim(() => ends++);
        Assert.Equal((0, 2), (ends, map.WaitingViews.Count));
        player.Do("wait 10");
        Assert.Equal((1, 0, true), (ends, map.WaitingViews.Count, map.Floor.LevelCollection.IsInPlay));
        map.ShowComponetUpgradeAnim(() => ends++);
        Assert.Equal(2, ends);
    }

    private static int Level(int facility) => Model.GetUpgradeItemByID(facility)!.Level;

    /// <summary>
    /// Changes the config row of the facility's present level, so it has to run before the
    /// purchase. The change is undone by Dispose and not here.
    /// </summary>
    private static void Price(int facility, int coins, float seconds)
    {
        Model.GetConfigByID(facility)!.Coins = coins;
        Model.GetConfigByID(facility)!.DeliveryTime = seconds;
    }

    /// <summary>
    /// The second of waiting lets the window come in before a script taps on it.
    /// </summary>
    private void Open(int facility)
    {
        UpgradeWindow.Open(facility);
        player.Do("wait 1");
    }
}
