/*
 * Drives the running game through a scripted Player and checks what the world map, finish ticket,
 * journal and reward windows leave behind. A test usually sets up progress through the model
 * singletons, opens a screen, sends script lines such as taps, waits and "gone" checks, and then
 * compares model values with those read before. WinAll, Show and Drag prepare the common states: a
 * hotel finished, the map on display, the map pulled by a finger. Order matters throughout,
 * because scripts run in game time: a wait that is too short or too long meets another stage of an
 * animation.
 */
using System.Numerics;
using Engine;
using Engine.Data;
using Engine.Input;
using Engine.UI;
using Game.Config.Hotel;
using Game.Frame;
using Game.Homecoming;
using Game.Hotel;
using Game.Rooms;
using Game.Rooms.Decorating;
using Game.Tests.Home;
using Game.UI;
using Sdk.Storage;

namespace Game.Tests.Hotel;

public sealed class WorldTests : IDisposable
{
    /// <summary>
    /// The test framework builds a new instance of this class for each test case, so each case has
    /// its own player, and Dispose ends it before the next one begins.
    /// </summary>
    private readonly Player player = new();

    private static HotelMapModel Maps => HotelMapModel.Instance;

    private static int Diamonds => HotelDiamondModel.Instance.DiamondNumber();

    /// <summary>
    /// Looked up anew at each use, because opening a world map can replace the object; a test that
    /// needs the old one must keep it in a local, as ThePlaneStaysUntilThereIsAWorldToFlyTo does.
    /// </summary>
    private static WorldMapChapter World => WorldMapController.Instance!.Map!;

    /// <summary>
    /// Pages count from 0: Seaside lies on page 0 and Lodge on page 1, while the cells in the node
    /// names count from 1, so page 2 shows RestaurantCell3.
    /// </summary>
    private static int Page => World.Node.GetBelow<WorldMapScroll>()[0].CurrentPage;

    public void Dispose() => player.Dispose();

    /// <summary>
    /// Each script is how far the journey gets before the kill: not begun, ticket open, ticket
    /// accepted, or plane under way. The end state must be the same for all four.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("wait 0.3")]
    [InlineData("tap OkButton\nwait 0.2")]
    [InlineData("tap OkButton\nwait-for Seaplane\nwait 3")]
    public void AKillAnywhereOnTheJourneyPaysOnceAndOpensTheNextHotel(string way)
    {
        // Read after the levels' own gifts are taken, so the reward for the whole hotel is the
        // only difference left to find.
        var before = WinAll(Hotels.Seaside);
        if (way.Length > 0)
        {
            WorldTrips.TryCelebrate();
            player.Do("wait 0.8\n" + way);
        }
        // Without a celebration the next start has to bring the ticket by itself. Once it had been
        // opened, the next start must lead home, and the ticket must not appear again in the three
        // seconds that follow.
        player.Kill(way.Length > 0 ? "wait-for BtnNextGoToLevel\nwait 3\ngone CongratText" : "wait-for CongratText");
        Assert.Equal((before + Row(Hotels.Seaside).MapRewardNum, true), (Diamonds, Maps.IsUnlock(Hotels.Lodge)));
        Assert.Null(WorldTrips.FinishedMap);
    }

    [Fact]
    public void ATicketAtHomeInAnotherHotelBringsTheGiftsThatAreOwed()
    {
        // Level ids are the hotel's id times 1000 plus the level's number, so 12011 says that ten
        // levels of Lodge are done. The current level is left alone, which keeps her in another
        // hotel while the gift of 12010 is owed.
        StorageManager.Instance.InOneWrite(() =>
        {
            Maps.UnlockMap(Hotels.Lodge);
            Maps.StorageLevelId(Hotels.Lodge, 12011);
            StorageManager.Instance.GetStorage<StorageHotel>().LastLevel = 12010;
        });
        // The gifts are looked for at the start of the game, so a full quit and launch is needed
        // before the box can appear.
        player.Quit();
        player.Launch("wait-for BoxGroup 20");
        Assert.Contains(12010, Maps.GetStorageByMapID(Hotels.Lodge)!.LevelRewardsGot);
    }

    [Fact]
    public void TheSeaplaneFliesToTheNewHotelAndEscapeEndsTheShow()
    {
        WinAll(Hotels.Seaside);
        // Starts the round of checks at home, which brings the ticket by the normal way; the test
        // does not open the window itself.
        WorldCheckModel.Instance.RestartCheck();
        player.Do("wait 1\ntap OkButton\ntap OkButton\nkey Escape\nwait-for Seaplane");
        var plane = World.Node.GetBelow<Seaplane>()[0].Node;
        var lodge = World.ItemRoots[1];
        // Taken while the plane still waits, as the comparison three seconds later is what proves
        // that it flew.
        var moored = plane.Position;
        player.Do("wait 3\ngone CongratText");
        Assert.NotEqual(moored, plane.Position);
        // The hotel still looks locked here although the plane has moved; the Escape in the next
        // script cuts its opening show short, and only then does it read Decorating.
        Assert.Equal(DisplayState.Locked, lodge.CurState);

        player.Do(
            """
            key Escape
            wait 1
            text RestaurantPos2/RestaurantCell2(Clone)/Root/TimingRewardGeneratorPos/RestaurantTimingRewardGenerator(Clone)/Root/Bottom/Text "Cliff-Top Lodge"
            """
        );
        Assert.Equal(
            (DisplayState.Decorating, 1, SceneType.Chapter),
            (lodge.CurState, Page, SceneFsm.mInstance.GetCurrSceneType())
        );
        Assert.False(WorldCheckModel.Instance.IsInCheck);
        // The play button must start the hotel just reached: 12 * 1000 + 1 = 12001 is Lodge's
        // first level.
        player.Do("tap Bar/PlayButton\nwait-for LevelObjectiveShort(Clone) 20");
        Assert.Equal(12001, ClientMgr.Instance.CurLevelId);
    }

    [Fact]
    public void TheLastHotelPaysAndLeadsNowhereAndNoTicketComesTwice()
    {
        var before = WinAll(Hotels.Lagoon);
        // The id goes in as text here and as a number in the list below, so both forms of the
        // argument are exercised. No hotel follows this one, hence the script ends at home.
        UIManager.Instance.OpenWindow(UINameConst.MapFinishUI, "14");
        player.Do("wait 1\ntap OkButton\nwait 3\ngone CongratText\nsee BtnNextGoToLevel");
        // Three openings that must close at once: a hotel already paid, an id that has no hotel,
        // and no argument at all. The sum at the end shows that none of them paid.
        object[][] others =
        [
            [14],
            [99],
            [],
        ];
        foreach (var args in others)
        {
            UIManager.Instance.OpenWindow(UINameConst.MapFinishUI, args);
            Assert.False(UIManager.Instance.IsWindowOpen(UINameConst.MapFinishUI));
        }
        Assert.Equal(before + Row(Hotels.Lagoon).MapRewardNum, Diamonds);
    }

    [Fact]
    public void TheRewardIsCountedWhenTheShipHasLeft()
    {
        WinAll(Hotels.Seaside);
        var ticket = UIManager.Instance.OpenWindow(UINameConst.MapFinishUI, Hotels.Seaside)!;
        player.Do("wait 1");
        var counted = 0;
        // The listener is added after the ticket has opened and before it departs, so only changes
        // from the departure on are counted. Playing "depart" directly takes the place of the tap
        // on the button.
        EventDispatcher.Instance.AddEventListener(EventEnum.CHANGE_ITEM, _ => counted++);
        ticket.Get<Engine.Animation.Animator>()!.Play("depart");
        player.Do("wait 4\ngone CongratText");
        Assert.Equal(1, counted);
    }

    [Fact]
    public void AUsedTicketOpensAHotelThatWasAddedLaterAndPaysNoMore()
    {
        var before = Diamonds;
        // Sets the mark of a paid reward without winning anything. Opening the ticket then has one
        // effect left, unlocking the next hotel, and the unchanged diamonds prove that it stops
        // there.
        Maps.GetStorageByMapID(Hotels.Seaside)!.GetMapFinishedReward = true;
        UIManager.Instance.OpenWindow(UINameConst.MapFinishUI, Hotels.Seaside);
        Assert.False(UIManager.Instance.IsWindowOpen(UINameConst.MapFinishUI));
        Assert.Equal((true, before), (Maps.IsUnlock(Hotels.Lodge), Diamonds));
    }

    [Fact]
    public void DragsRestOnPagesAndOnlyOpenHotelsCanBeEntered()
    {
        Maps.UnlockMap(Hotels.Lodge);
        Show(Hotels.Lodge);
        // Speed decides as well as distance: 50 in half a second is 100 a second and falls back to
        // page 1, while 70 in a tenth is 700 a second and turns to page 2.
        Drag(-50, seconds: 0.5f);
        Assert.Equal(1, Page);
        Drag(-70, seconds: 0.1f);
        Assert.Equal(2, Page);
        // Page 2 holds a hotel that is not unlocked, so there is no play button, and a tap on its
        // cell only shows the lock for a moment.
        player.Do(
            """
            gone Bar/PlayButton
            tap RestaurantCell3(Clone)
            wait 0.2
            see RestaurantLock(Clone)/Root/BG
            wait 4
            gone RestaurantLock(Clone)/Root/BG
            """
        );
        Drag(-400, seconds: 0.6f);
        // Here the map has its edge, and does not follow.
        Drag(-400, seconds: 0.6f);
        Assert.Equal(4, Page);
        // One long pull crosses all the pages from 4 back to 0, so a drag is not limited to the
        // neighbouring page.
        Drag(700, seconds: 0.6f);
        Assert.Equal(0, Page);

        // Kept before the room request is queued, so that the last assertion can show that she
        // comes home to the very room she left.
        var room = RoomManager.Instance.GetCurrentStorageRoomId();
        EventDispatcher.Queue(EventEnum.StartEnterRoom, 3, 12);
        player.Do("wait 1\ntap RoomList/Room1\nwait-for BtnNextGoToLevel\ngone Seaplane");
        Assert.Equal(room, RoomManager.Instance.CurrentInRoom!.Id);
    }

    [Fact]
    public void ThePlaneStaysUntilThereIsAWorldToFlyTo()
    {
        Show(Hotels.Seaside);
        var first = World;
        var plane = World.NextWorldController;
        // With no next world set, the click must leave the same map object in place, and Escape
        // must still work.
        plane.PlaneClicked();
        player.Do("wait 2\nkey Escape\nwait 0.5");
        Assert.Same(first, World);

        // World 1 is made its own successor, so a flight can happen without a second world. The
        // value is changed in place, and is put back while the progress screen is up, before the
        // new map is used.
        plane.tableChapter.Post_Id = 1;
        plane.PlaneClicked();
        // A second click while the first is being handled must not disturb the flight; the script
        // after it finds the map loaded and the journal button working.
        plane.PlaneClicked();
        player.Do("wait-for progressinfo");
        plane.tableChapter.Post_Id = -1;
        player.Do("wait 4\ngone progressinfo\ntap Bar/JournalButton\nwait-for StarRated");
        Assert.NotSame(first, World);
    }

    [Fact]
    public void AHotelsShowCanBeSeenAgainAndAPlaneThatLeadsNowhereLeavesTheMapFree()
    {
        Show(Hotels.Seaside);
        // Replaying the show puts an open hotel back to Locked for its duration and hides the play
        // button. Escape must restore both, or she could not play a hotel that she owns.
        World.ShowMapUnlock();
        player.Do("wait 0.5\ngone Bar/PlayButton");
        Assert.Equal(DisplayState.Locked, World.ItemRoots[0].CurState);
        player.Do("key Escape\nwait 0.5\nsee Bar/PlayButton");
        Assert.Equal(DisplayState.Decorating, World.ItemRoots[0].CurState);

        // The mark asks for the show at the next opening of the map, and that opening clears it,
        // so the show is not repeated later.
        Maps.MarkShowMapUnlock = true;
        SceneFsmChapter.OpenWorldMap(1, Hotels.Seaside, showArrive: false);
        Assert.Equal((DisplayState.Locked, false), (World.ItemRoots[0].CurState, Maps.MarkShowMapUnlock));
        player.Do("wait 0.5\nkey Escape\nwait 0.5\nsee Bar/PlayButton");

        // A plane with nothing to do after take-off must not keep the map blocked: after four
        // seconds Escape still has to lead home.
        World.NextWorldController.NextAction = null;
        World.NextWorldController.TakeOff();
        player.Do("wait 4\nkey Escape\nwait-for BtnNextGoToLevel");

        // With both marks set, the world's show goes first: the hotel is not locked for a show of
        // its own, and its mark stays true for later.
        Maps.MarkShowMapUnlock = Maps.MarkShowWorldUnlock = true;
        SceneFsmChapter.OpenWorldMap(1, Hotels.Seaside, showArrive: false);
        Assert.Equal((DisplayState.Decorating, true), (World.ItemRoots[0].CurState, Maps.MarkShowMapUnlock));
    }

    /// <summary>
    /// One review is there from the start, each full star adds five, and each fifth of the next
    /// star adds one. So level 2 with 45 points gives 1 + 2 * 5 + 0 = 11, and level 0 with 19
    /// points gives 1 + 4 = 5. The ids are not consecutive, so the newest is listed for each case,
    /// while the oldest is 1101 in all of them.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 1, 1101)]
    [InlineData(0, 4, 2, 1102)]
    [InlineData(0, 19, 5, 1105)]
    [InlineData(2, 45, 11, 1)]
    [InlineData(5, 140, 26, 1151)]
    public void AReviewComesWithEachFifthOfAStarNewestFirst(int level, int exp, int count, int newest)
    {
        HotelReputationModel.Instance.GetHotelReputation(Hotels.Seaside).Level = level;
        HotelReputationModel.Instance.SetMapRoomNodeExp(Hotels.Seaside, roomId: 1, nodeId: 1, exp);
        var reviews = JournalEntries.Reviews(Hotels.Seaside);
        Assert.Equal((count, newest, 1101), (reviews.Count, reviews[0], reviews[^1]));
    }

    [Fact]
    public void TheRecountAfterAnUpdateBringsUpToAStarForEachFurnishedPlaceAlsoForOneWithoutARecord()
    {
        var reputation = HotelReputationModel.Instance;
        var room = RoomManager.Instance.CurrentInRoom!;
        var map = room.Data.MapId;
        foreach (var node in room.AllNodesDic.Values.Take(2))
        {
            room.BuyItem(node.Id, node.ItemListWithOutOld[0].GraphicId);
            node.RefreshNodeStatus();
        }
        // Two places are furnished, and far more points are recorded than they deserve. The
        // recount must allow one star for each furnished place, so the level ends at 2 however
        // large the record is.
        reputation.SetMapRoomNodeExp(map, room.Id, nodeId: 1, newExp: 100_000);
        reputation.FixRoomRepExpForVersionUpdate();
        Assert.Equal((2, 2), (room.GetAllPurchasedNode().Count, reputation.GetCurLv(map)));
    }

    [Fact]
    public void TheJournalTurnsOneLeafAtATimeAndWithinItsCovers()
    {
        Maps.UnlockMap(Hotels.Lodge);
        // She is in a hotel without a page.
        ClientMgr.Instance.GoToMap(Hotels.Lagoon);
        JournalController.Open();
        // The window is kept in a local because the steps below turn its pages, and CurrentPaper
        // is read from the same book after each of them.
        var journal = UIManager.Instance.GetOpenedWindowByPath<JournalController>(UINameConst.JournalUI)!;
        var book = journal.Node.GetBelow<PageBook>()[0];
        (string Steps, int Paper)[] turns =
        [
            ("gone PageUpBtn\ngone LeftGotoBtn\ndrag 300 400 to 900 400", 0),
            ("tap PageDownBtn", 1),
            ("tap PageDownBtn\ntap PageDownBtn", 2),
            ("drag 1000 500 to 950 500", 2),
            ("drag 1000 500 to 500 500", 3),
            ("gone PageDownBtn\ntap LeftGotoBtn", 1),
            ("tap 900 480", 1),
            ("tap 900 350", 3),
            ("tap 586 508\nwait 0.2\ntap 586 508\nwait 0.2\ntap 586 508\nwait 0.5\nsee JournalUIHelp_Normal\nkey Escape", 3),
            // The gift of the hotel whose page is turning away.
            ("tap PageUpBtn\ntap 582 569\nwait 0.6\ngone JournalUIRewardTip", 2),
        ];
        // The rows depend on each other: each starts on the leaf where the one before ended. Two
        // quick taps turn only from 1 to 2, since the second falls while the leaf is moving, and a
        // drag of 50 falls back where one of 500 turns. The steps stand on both sides of the
        // comparison so that a failure names its row.
        foreach (var (steps, paper) in turns)
        {
            player.Do($"wait 0.5\n{steps}\nwait 0.6");
            Assert.Equal((steps, paper, false), (steps, book.CurrentPaper, book.IsFlipping));
        }
        // Escape comes while the leaf is still turning, and the book must close all the same.
        player.Do("tap PageUpBtn\nkey Escape\nwait 0.6\ngone Book");
    }

    [Fact]
    public void ANewStarIsToldAndPaidOnceAndWhoWaitsIsAlwaysCalled()
    {
        // Coins are read before the check runs, so the first star's reward is the whole expected
        // difference once both windows have been closed.
        var coins = Player.Owns.Coins;
        HotelReputationModel.Instance.OnUnlockReputationCheck();
        player.Do(
            """
            wait-for Label1
            wait 0.5
            key Escape
            wait-for BoxGroup
            wait 3
            key Escape
            wait 3
            see JournalButton
            """
        );
        Assert.Equal(
            coins + HotelReputationModel.Instance.GetReputationConfig(Hotels.Seaside, 1)!.RewardNums[0],
            Player.Owns.Coins
        );

        // Both callbacks add to this one counter. It must still be 0 after the first window's
        // button and while the second window's gift box is open, and reach 1 when that box is
        // closed.
        var calls = 0;
        JournalUpgradeController.Open(new HotelReputation { MapId = Hotels.Seaside, Level = 1 }, () => calls++);
        player.Do("wait 0.5\ntap Root/Button\nwait 0.5");
        Assert.Equal(0, calls);
        JournalUpgradeController.Open(HotelReputationModel.Instance.GetReputationConfig(Hotels.Seaside, 1)!, () => calls++);
        player.Do("wait 0.5\ntap Root/Button\nwait-for BoxGroup\nwait 3");
        Assert.Equal(0, calls);
        player.Do("key Escape\nwait 3");
        Assert.Equal(1, calls);
    }

    [Fact]
    public void AKillWhileTheBarOfGiftsFillsBringsTheBoxBackAtTheNextStart()
    {
        var hub = ClientMgr.Instance;
        // Takes the first level that has a gift. Setting progress to the level after it makes the
        // gift due, and the flag then asks for the bar to be shown.
        var gift = hub.PrepareLevelRewards().GetCfgsByChapter().First(level => level.Reward.Length > 0).LevelId;
        StorageManager.Instance.InOneWrite(() =>
        {
            hub.CurLevelId = gift + 1;
            Maps.StorageLevelId(Hotels.Seaside, gift + 1);
            hub.ShouldShowLevelReward = true;
        });
        WorldCheckModel.Instance.RestartCheck();
        // After 1.2 seconds the bar is still filling, so the quit falls between the gift becoming
        // due and its box being shown.
        player.Do("wait 1.2");
        player.Quit();
        player.Launch("wait-for BoxGroup 20");
        Assert.True(ClientMgr.Instance.PrepareLevelRewards().IsGot(gift));
        // A further start must stay without a box for four seconds, which shows that the gift was
        // given only once.
        player.Kill();
        player.Do("wait 4\ngone BoxGroup");
    }

    [Fact]
    public void TheFirstHotelGivesOutfitsWhichSheFindsOnTheWorldMap()
    {
        Show(Hotels.Seaside);
        // Before the win the map has no wardrobe button. The way home in between lets the map be
        // opened afresh after it.
        player.Do("gone WardrobeButton\nkey Escape\nwait-for BtnNextGoToLevel");
        WinAll(Hotels.Seaside);
        Show(Hotels.Seaside);
        // The reminder must vanish once the outfits have been looked at, and closing the wardrobe
        // must give the map back with its play button.
        player.Do(
            """
            see WardrobeButton/Reminder
            tap WardrobeButton
            wait 0.8
            tap Outfit704/Root/BtTakeOn
            key Escape
            wait 0.5
            gone WardrobeButton/Reminder
            see Bar/PlayButton
            """
        );
        Assert.Equal(
            (true, true, false),
            (
                HotelFashionModel.Instance.IsOn(704),
                HotelFashionModel.Instance.IsOwned(701),
                HotelFashionModel.Instance.IsOwned(702)
            )
        );
    }

    [Fact]
    public void ACellOpensWithoutItsShowAndTheLastPageChoosesNoHotel()
    {
        Show(Hotels.Seaside);
        var cell = RestaurantCellController.Create(World.Node);
        var opened = 0;
        cell.SetData(new HotelRestaurantModel(Row(Hotels.Seaside)), null);
        cell.SetDisplayState(DisplayState.Locked);
        // The icon is there at once, but the callback comes later, so opened is still 0 on the
        // next line. Adding the id instead of storing it reveals a double call: 22 instead of 11.
        cell.OpenNextRoomAnim(mapId => opened += mapId);
        Assert.Equal((true, 0), (cell.RestaurantIcon.Active, opened));
        // The last page holds no hotel, so coming to rest there must leave nothing to play.
        World.Node.GetBelow<WorldMapScroll>()[0].GotoLastPage();
        player.Do("wait 1.5\ngone Bar/PlayButton");
        Assert.Equal(11, opened);
    }

    [Fact]
    public void AContentsPlaceIsFoundThatBringsANodeToTheStartOfItsView()
    {
        var view = new GameObject("View").Add<ScrollView>();
        var content = new GameObject("Content", view.Node) { Position = new Vector2(-30, 5) };
        var target = new GameObject("Target", content) { Size = new Vector2(100, 40), Position = new Vector2(400, -200) };
        // Sideways, the near edge is at 400 - 100 / 2 = 350, and the content moves to -350 + 10 =
        // -340 and keeps its y. Downwards, the top edge is at -200 + 40 / 2 = -180, and the
        // content moves to 180 - 10 = 170 and keeps its x.
        Assert.Equal(new Vector2(-340, 5), WorldMapScroll.GetTargetAnchorPos(content, view, target, 10, direction: false));
        Assert.Equal(new Vector2(-30, 170), WorldMapScroll.GetTargetAnchorPos(content, view, target, 10, direction: true));

        // A row that was filled in this frame: the target comes after another node of its size.
        content.Size = new Vector2(200, 40);
        content.Add<HorizontalLayout>();
        _ = new GameObject("First", content) { Size = target.Size };
        target.SetLast();
        // Two nodes of 100 fill the width of 200, so the target begins in the middle, at 0, and
        // the result is 0 + 10. Its old position of 400 would give -340, so the row has to be
        // arranged before the place is computed.
        Assert.Equal(new Vector2(10, 5), WorldMapScroll.GetTargetAnchorPos(content, view, target, 10, direction: false));
    }

    [Fact]
    public void TheJournalTurnsBackToTheHotelThatShePlays()
    {
        JournalController.Open();
        player.Do("wait 0.6\ntap LeftGotoBtn\nwait 0.8\ngone TopGroup/Name");
        UIManager.Instance.GetOpenedWindowByPath<JournalController>(UINameConst.JournalUI)!.ClickOnGotoCurHotelPage();
        player.Do("wait 0.8\ntext TopGroup/Name \"Seaside Hotel\"");
    }

    [Fact]
    public void AHotelsStarsFillAndItsNumberCountsUp()
    {
        Show(Hotels.Seaside);
        var panel = RestaurantTimingRewardGeneratorController.Create(World.Node);
        panel.UpdateByEvent(new BaseEvent("", 11, 2));
        panel.UpdateProgress(7);
        panel.StartRoutine(JournalUpgradeController.DoNumberJump(panel.tmt_AmountText, 10, 17, 0.2f, "+"));
        // Made into a list at once, so that the same stars are examined before and after the wait.
        // The event named two stars, and two are active.
        var stars = panel
            .hlg_RanksContent.Children.Select(static rank => rank.Find<Image>("Star")!)
            .Where(static star => star.Node.Active)
            .ToList();
        Assert.Equal([0, 0], stars.Select(static star => star.Fill));
        player.Do("wait 1.5");
        Assert.Equal([1, 1], stars.Select(static star => star.Fill));
        Assert.Equal("+17", panel.tmt_AmountText.Text);
    }

    [Fact]
    public void ThePanelOfATimedRewardCountsDownAndPaysOnce()
    {
        Show(Hotels.Seaside);
        var timer = new HotelMapTimeReward(Row(Hotels.Seaside), Maps.GetStorageByMapID(Hotels.Seaside)!);
        var coins = HotelCoinModel.Instance.CoinNumber();
        var panel = RestaurantTimingRewardGeneratorController.Create(World.Node);
        panel.SetData(timer);
        // A click before the time is up must pay nothing. The click by code after the tap goes
        // past the hidden button and must pay nothing either, so the coins rise by a single
        // reward.
        panel.ConfirmButtonClicked();
        player.Do("gone Bottom/ConfirmButton\ntext Time/TimeText \"04:00:00\"");
        timer.EndWait();
        player.Do("wait 1.2\ntext GetCoinsButton/AmountText \"40\"\ntap Bottom/ConfirmButton\ngone Bottom/ConfirmButton");
        panel.ConfirmButtonClicked();
        Assert.Equal(coins + Row(Hotels.Seaside).idleItemNum, HotelCoinModel.Instance.CoinNumber());
    }

    [Fact]
    public void ARoomIsCountedAgainOnceAndAStarReachedSoPaysNothing()
    {
        var name = HotelReputationModel.Instance;
        var room = RoomManager.Instance.CurrentInRoom!;
        var place = room.GetNode(room.Data.RoomConfig.Start_Node)!;
        // Gives her enough stars to buy the place in the regular way.
        UserData.Instance.SetRes(ResourceId.Star, 9);
        Assert.True(Purchases.BuyNode(place));
        room.BuyItem(place.Id, place.ItemListWithOutOld[0].GraphicId);
        room.Data.UpdateCurrentSuggestNode();
        place.RefreshNodeStatus();
        var coins = Player.Owns.Coins;
        var worth = place.ItemListWithOutOld[0].Exp;
        // The place is not counted yet, and the star lacks exactly the points that it is worth.
        name.SetMapRoomNodeExp(Hotels.Seaside, room.Id, place.Id, 0);
        // The remaining points are booked under node id -1 after the place itself was set to 0, so
        // the distance to the star is measured without it. What is missing then equals worth
        // exactly, and counting the place again must bring level 1.
        name.SetMapRoomNodeExp(Hotels.Seaside, room.Id, nodeId: -1, name.GetToNextLvExp(Hotels.Seaside) - worth);
        // An ordinary restart must not count the room again, so the level stays 0 until the
        // preference below asks for it.
        player.Restart();
        Assert.Equal(0, HotelReputationModel.Instance.GetCurLv(Hotels.Seaside));

        Preferences.SetInt($"NeedFixForUpdateVersion_Room{room.Id}", 0);
        player.Quit();
        player.Launch("wait-for BtnNextGoToLevel 20\nwait 1\ngone Label1");
        // The star is reached, but the coins are unchanged and no star window came up during the
        // start.
        Assert.Equal((1, coins), (HotelReputationModel.Instance.GetCurLv(Hotels.Seaside), Player.Owns.Coins));
    }

    private static HotelWorldMapConfig Row(int mapId) => HotelConfigManager.Instance.MapConfigDic[mapId];

    /// <summary>Wins every level and takes its gift. Returns the diamonds that she has then.</summary>
    private static int WinAll(int mapId)
    {
        // The level is moved on before the gifts are taken, since they are due only for levels
        // already passed.
        StorageManager.Instance.InOneWrite(() =>
        {
            Maps.UnlockMap(mapId);
            // One past the last level: hotel 11 with, say, 40 levels gives 11 * 1000 + 40 + 1 =
            // 11041.
            var next = mapId * 1000 + Row(mapId).LevelCount + 1;
            ClientMgr.Instance.CurLevelId = next;
            Maps.StorageLevelId(mapId, next);
            ClientMgr.Instance.PrepareLevelRewards().GetReward();
        });
        return Diamonds;
    }

    private void Show(int mapId)
    {
        WorldTrips.Go(mapId);
        // The plane is the sign that the map has been built; the three seconds let the arrival
        // finish, so that taps and drags are accepted.
        player.Do("wait-for Seaplane\nwait 3");
    }

    private void Drag(float by, float seconds)
    {
        var from = new Vector2(500, 600);
        Pointer.Down(from);
        // Moves in three steps with a third of the time after each, so that the map sees a speed
        // and not a jump. A drag by -70 goes from x = 500 to 479, 458 and 430.
        foreach (var share in (float[])[0.3f, 0.6f, 1])
        {
            Pointer.Move(from + new Vector2(by * share, 0));
            // The invariant form keeps the decimal point; a culture that writes a comma would give
            // the script a number it does not expect.
            player.Do(FormattableString.Invariant($"wait {seconds / 3}"));
        }
        Pointer.Up(from + new Vector2(by, 0));
        // Leaves time for the map to settle on a page before the caller reads it.
        player.Do("wait 1");
    }
}
