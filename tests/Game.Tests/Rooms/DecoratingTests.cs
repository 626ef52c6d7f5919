/*
 * Plays the decorating of a room through scripted taps, waits and key presses, then checks what
 * the player owns, what she has paid and which state the decoration screen is in. Typically a test
 * calls Begin, which sets the purse and restarts the game, runs its steps through player.Do, and
 * ends in AssertWaits, which confirms that the screen has come to rest. Lobby, Wall, Stars and
 * Coins read the live singletons at each use, so the same assertions work before and after
 * player.Kill. Where another feature takes part, a test puts its own delegate in that feature's
 * place.
 */
using System.Numerics;
using Engine;
using Engine.Input;
using Engine.UI;
using Game.Ads;
using Game.Config.Rooms;
using Game.Frame;
using Game.Guide;
using Game.Home;
using Game.Homecoming;
using Game.Hotel;
using Game.Rooms;
using Game.Rooms.Decorating;
using Game.Rooms.Model;
using Game.Tests.Home;
using Game.UI;
using Protocol;
using static Game.Rooms.Decorating.UIDecorationMainController;

namespace Game.Tests.Rooms;

public sealed class DecoratingTests : IDisposable
{
    private const string Bubble = "PlaceBg_Rectangle";
    /// <summary>
    /// The first tap opens the price board and the second pays, so this costs the star of the
    /// place. From then on the place is owned but still has its old look.
    /// </summary>
    private const string BuyPlace = $"tap {Bubble}\ntap {Bubble}";
    /// <summary>
    /// Opens the designs of a wall that is already furnished. The wait lets the panel come before
    /// the next step taps in it.
    /// </summary>
    private const string OnTheWall = "tap 1200 130\nwait 0.6";
    private const string BesideThePanel = "tap 300 200";
    private const int WallId = 300101;
    /// <summary>
    /// The price of the cheapest design that costs coins. The first design in the list is free,
    /// which is why many tests can furnish the wall with no coins.
    /// </summary>
    private const int CheapestDesign = 500;
    private const int DearestDesign = 1000;

    /// <summary>
    /// xUnit builds a new instance of the class for each test case, so each case gets its own
    /// player, and Dispose ends it.
    /// </summary>
    private readonly Player player = new();

    /// <summary>
    /// Looked up anew at each use. A room kept in a local variable across a kill or restart would
    /// not show what was loaded from the record.
    /// </summary>
    private static Room Lobby => RoomManager.Instance.CurrentInRoom!;

    private static RoomNode Wall => Lobby.GetNode(WallId)!;

    private static int Stars => UserData.Instance.GetRes(ResourceId.Star);

    private static int Coins => UserData.Instance.GetRes(ResourceId.Gold);

    public void Dispose() => player.Dispose();

    [Fact]
    public void SweepingIsPaidOnceAndNeverOnCredit()
    {
        UserData.Instance.SetRes(ResourceId.Star, 0);
        // With no star, the guide's request to sweep must lead to the window about missing stars,
        // leaving the room dirty and the count at 0, not below it.
        EventDispatcher.Queue(new GameGuideTypeEvent(GameGuideTypeEnum.BuyCleanNode, new()));
        player.Do("wait-for LackOfStar\nwait 0.5\nkey Escape\ngone LackOfStar");
        Assert.Equal((DecoStatus.NeedClean, 0), (CurrentStatus, Stars));

        UserData.Instance.SetRes(ResourceId.Star, 3);
        // The first tap opens the price and a tap elsewhere closes it again. The last three taps
        // open it, pay, and tap once more while the sweep is under way.
        player.Do(
            """
            tap CleanButton/PlaceBg
            tap 300 200
            gone CleanButton/PlaceBg/BorderBG
            tap CleanButton/PlaceBg
            tap CleanButton/PlaceBg
            tap CleanButton/PlaceBg
            """
        );
        player.Kill();
        // Killed this early, the sweep has neither cleaned the room nor cost a star, so she can
        // start it again with all 3.
        Assert.Equal((true, 3), (Lobby.NeedClean, Stars));

        // A sweep also counts for the hotel's reputation, where that is switched on.
        var reputation = HotelReputationModel.Instance;
        reputation.StorageHotel.IsReputationUnlock = true;
        player.Do("wait-for CleanButton\ntap CleanButton/PlaceBg\ntap CleanButton/PlaceBg\nwait 7\nkey Escape\nwait 2");
        // One completed sweep takes one star, 3 - 1 = 2, although it was begun twice.
        Assert.Equal((false, 2), (Lobby.NeedClean, Stars));
        Assert.Equal(Lobby.Data.RoomConfig.Item_Exp, reputation.GetMapTotalExp(Lobby.Data.MapId));
        AssertWaits();
    }

    [Fact]
    public void TheLessonsMakeTheTapsThatTheyShow()
    {
        // One star is for the sweep and one for the first place, so the lessons must end with
        // exactly 0.
        UserData.Instance.SetRes(ResourceId.Star, 2);

        // Ending this lesson makes the first tap, which opens the price but cleans nothing. Ending
        // BuyCleanNode below makes the tap that pays.
        End(GameGuideTypeEnum.NoticeCleanNode);
        player.Do("wait 1\nsee CleanButton/PlaceBg/BorderBG");
        Assert.True(Lobby.NeedClean);
        End(GameGuideTypeEnum.BuyCleanNode);
        player.Do("wait 7\nkey Escape\nwait 2");
        EventDispatcher.Queue(EventEnum.OnNewPlayerGuideEnter);
        player.Do("gone " + Bubble);
        End(GameGuideTypeEnum.BuyNewNode);
        player.Do("wait 2");
        End(GameGuideTypeEnum.BuyNewNodeOk);
        player.Do("wait 4");
        // The place is furnished by now, but the screen stays in its dialogue state until the
        // guide says that it has left.
        Assert.Equal(DecoStatus.OnDialogue, CurrentStatus);
        EventDispatcher.Queue(EventEnum.OnNewPlayerGuideExit);

        AssertWaits();
        Assert.Equal((0, RoomNode.Status.HaveItemPurchased), (Stars, Wall.NodeStatus));

        static void End(GameGuideTypeEnum step) => EventDispatcher.Tell(new GameGuideTypeEvent(step, new()));
    }

    [Fact]
    public void ADoubleClickOnABubbleOnlyShowsItsPrice()
    {
        Begin(stars: 1, coins: 0);
        var bubble = I!.GetBubble(WallId)!;

        // Both presses fit into 0.2 seconds. The second must not count as the consent to pay, so
        // the star is still there and the board stays open.
        for (var i = 0; i < 2; i++)
            TapAt(bubble.GameObject!.CanvasPosition);

        Assert.Equal((true, 1), (bubble.IsShowingBoard, Stars));
    }

    [Fact]
    public void AnEmptyPurseBuysNothingAndThePlaceWaitsForItsDesign()
    {
        Begin(stars: 1, coins: CheapestDesign - 1);

        // A tap beside the panel does not close it while the place has no design yet. Confirming a
        // design for 500 with 499 coins then buys nothing: the star is spent, the coins stay, and
        // the old furniture remains.
        player.Do(
            $"""
            {BuyPlace}
            wait 2
            tap 300 200
            see SelectUI
            tap FurnitureItem1
            tap ConfirmSelectButton
            """
        );

        AssertWaits();
        Assert.Equal(
            (0, CheapestDesign - 1, RoomNode.Status.Own, true),
            (Stars, Coins, Wall.NodeStatus, Wall.CurrentItem!.IsOld)
        );
        // The place is already paid for, so one tap on its bubble leads straight to the designs,
        // and confirming takes the free one.
        player.Do($"wait 2\ntap {Bubble}\nwait 0.6\ntap ConfirmSelectButton");
        AssertWaits();
        player.Do("wait 2\ntext SceneButton/Content \"1/12\"");
    }

    [Fact]
    public void AfterTheShopTheCountersAreBackAndWhatSheCanPayNowSaysSo()
    {
        Begin(stars: 1, coins: 0);
        // Listening must begin before the purchase, or the event about the spent star would be
        // missed.
        var told = Told.Of<BiEventQuillane>();
        player.Do($"{BuyPlace}\nwait 2\ntap FurnitureItem2\nwait 0.3");
        var plate = I!.SelectPanel.ConfirmSelectBtn.Find<Image>("Image")!;
        // The third design costs 1000 and she has 0 coins, so this is the picture of a button that
        // she cannot afford. It is kept for comparison after the shop.
        var tooDear = plate.Sprite;

        player.Do("tap CoinButton\nwait-for Shop\nwait 0.6");
        UserData.Instance.AddRes(ResourceId.Gold, 1000);
        player.Do(
            """
            key Escape
            wait 1.5
            see CoinButton
            see StarButton
            see SelectUI
            gone BtnNextGoToLevel
            """
        );

        // The button has changed with the new coins, without her choosing the design again.
        Assert.NotEqual(tooDear, plate.Sprite);
        // Single also proves that the coins added above send no item change of their own. The star
        // is the one change reported.
        var change = Assert.Single(told, static each => each.ItemChange is not null).ItemChange;
        Assert.Equal(("ITEM_STAR", -1, BiEventQuillane.Types.ItemChangeReason.Star), (change.Item, change.Amount, change.Reason));
    }

    [Fact]
    public void NothingCoversTheDesignsOfAPlaceThatSheHasJustPaidFor()
    {
        Begin(stars: 1, coins: 0);
        // The taps at 0.1 seconds come before the panel does. The shop then holds the panel back,
        // and closing the shop must bring it, with no tip left over it.
        player.Do(
            $"""
            {BuyPlace}
            wait 0.1
            tap 1180 670
            tap CoinButton
            wait-for Shop
            wait 2
            gone SelectUI
            key Escape
            wait 1.5
            see SelectUI
            gone PassEnterTip
            tap ConfirmSelectButton
            # The eye comes back there, in front of the wall.
            wait-for BtnDisplayAll
            tap 1202 44
            """
        );
        AssertWaits();
        Assert.Equal(RoomNode.Status.HaveItemPurchased, Wall.NodeStatus);
    }

    [Theory]
    [InlineData("key Escape", RoomNode.Status.Own, DearestDesign)]
    [InlineData("tap ConfirmSelectButton", RoomNode.Status.HaveItemPurchased, DearestDesign)]
    [InlineData("tap FurnitureItem2\ntap ConfirmSelectButton", RoomNode.Status.HaveItemPurchased, 0)]
    public void WhatSheDecidesWhileThePanelComesIsDoneWhenItStands(string decision, RoomNode.Status status, int coins)
    {
        Begin(stars: 1, coins: DearestDesign);
        // wait-for goes on as soon as the button exists, while the panel is still moving in. The
        // assertion on ItemAniPlaying guards this premise: with a panel that already stands, the
        // test would prove nothing about early taps.
        player.Do($"{BuyPlace}\nwait-for ConfirmSelectButton");
        Assert.Equal(DecoStatus.ItemAniPlaying, CurrentStatus);
        player.Do(decision);
        AssertWaits();
        // Escape leaves the place owned without a design. Confirming at once takes the free design
        // and keeps the 1000 coins, while choosing the third design first spends them: 1000 - 1000
        // = 0.
        Assert.Equal((status, coins), (Wall.NodeStatus, Coins));
    }

    [Theory]
    [InlineData("key Escape", 0, DearestDesign)]
    [InlineData(BesideThePanel, 0, DearestDesign)]
    [InlineData("tap FurnitureItem0\ntap ConfirmSelectButton", 0, DearestDesign)]
    [InlineData("tap ConfirmSelectButton", 2, 0)]
    public void ADesignThatIsTriedStaysOnlyWhenItIsBought(string then, int design, int coins)
    {
        Begin(stars: 1, coins: DearestDesign);
        // The first confirmation furnishes the wall with its free design, so that a later trial
        // has something to fall back on. The panel is then opened again by a tap on the wall
        // itself.
        player.Do(
            $"""
            {BuyPlace}
            wait 2
            tap ConfirmSelectButton
            wait 4
            # Drawing a finger across the room is no tap.
            drag 1200 130 to 900 130
            wait 0.6
            gone SelectUI
            {OnTheWall}
            tap FurnitureItem2
            """
        );
        // A design that is merely tried already counts as the current item, before anything is
        // paid. Leaving the panel therefore has to put the bought one back.
        Assert.Equal(Wall.ItemListWithOutOld[2], Wall.CurrentItem);

        player.Do(then);

        AssertWaits();
        // Leaving by Escape or by a tap beside the panel restores design 0, and so does choosing
        // it again, which costs nothing because it is owned. The camera must also be back at its
        // starting position.
        Assert.Equal((Wall.ItemListWithOutOld[design], coins, Vector2.Zero), (Wall.CurrentItem, Coins, Camera.Room.Position));
        // After the kill the values come from the stored record, which shows that a trial was not
        // saved and a purchase was.
        player.Kill();
        Assert.Equal((Wall.ItemListWithOutOld[design], coins), (Wall.CurrentItem, Coins));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AVideoPaysOnlyWhenItWasWatched(bool watched)
    {
        Begin(stars: 1, coins: 0);
        var row = DataVisiter.Instance.GetItemConfig(Wall.ItemListWithOutOld[0].GraphicId)!;
        row.Watch_Vedio = true;
        AdLogicManager.Instance.Player = (_, answer) => answer(watched);
        // Allows one interstitial a day at this moment. Without it, the expected count of 0 would
        // hold merely because no break was set up.
        UserGroupModel.Instance.Breaks[(int)InterstitialEnumeration.E_FurnishDone] = new() { LimitPerDay = 1 };
        var breaks = Told.Of<Protocol.BiEventCommon>();

        player.Do($"{BuyPlace}\nwait 2\ngone ConfirmSelectButton\ntap WatchVideoGetButton/Image");
        // An unwatched video leaves the panel open, and AssertWaits demands that it is gone.
        if (!watched)
            player.Do("key Escape");

        AssertWaits();
        Assert.Equal(
            (watched, 0),
            (
                Wall.ItemListWithOutOld[0].IsPurchased,
                breaks.Count(static told => told.CommonMonetizationAdEvent?.Placement == "E_FurnishDone")
            )
        );
    }

    [Fact]
    public void AVideoThatAnswersAfterThePanelWasLeftStillFurnishesItsPlace()
    {
        Begin(stars: 1, coins: 0);
        var design = Wall.ItemListWithOutOld[0];
        DataVisiter.Instance.GetItemConfig(design.GraphicId)!.Watch_Vedio = true;
        Action<bool>? answer = null;
        // Keeps the callback instead of calling it, so that the test decides when the video ends:
        // here, after the panel has been left.
        AdLogicManager.Instance.Player = (_, then) => answer = then;
        player.Do($"{BuyPlace}\nwait 2\ntap WatchVideoGetButton/Image");
        I!.OnBackKey();
        answer!(true);
        AssertWaits();
        Assert.Equal(design, Wall.CurrentItem);
    }

    [Fact]
    public void EveryDesignCanBeHadWhileThereAreNoVideos()
    {
        Begin(stars: 1, coins: DearestDesign);
        // No design may depend on a video alone, because it could not be had while none is
        // available. Each row with a video must also name a price.
        Assert.DoesNotContain(HomeConfigModel.Instance.GetRoomItemList(), static row =>
            row is { Watch_Vedio: true, Item_Price: "" }
        );
        var dearest = Wall.ItemListWithOutOld[2];
        DataVisiter.Instance.GetItemConfig(dearest.GraphicId)!.Watch_Vedio = true;

        player.Do(
            $"""
            {BuyPlace}
            wait 2
            tap FurnitureItem2
            see WatchVideoGetButton/AdsNone
            tap ConfirmSelectButton
            """
        );

        AssertWaits();
        Assert.Equal((true, 0), (dearest.IsPurchased, Coins));
    }

    [Theory]
    [InlineData(CheapestDesign, RoomNode.Status.HaveItemPurchased, 0)]
    [InlineData(CheapestDesign - 1, RoomNode.Status.Own, CheapestDesign - 1)]
    public void APlaceWithOneDesignNeedsNoPanel(int coins, RoomNode.Status status, int left)
    {
        Begin(stars: 1, coins);
        // The pattern matches a price with exactly one entry of 500, so one design is left to
        // choose. Buying the place then goes straight on to that design: 500 coins pay for it,
        // while 499 leave the place owned and the coins untouched.
        Wall.ItemListWithOutOld.RemoveAll(static item => item.Price is not [{ count: CheapestDesign }]);

        player.Do(BuyPlace);

        AssertWaits();
        Assert.Equal((status, left), (Wall.NodeStatus, Coins));
    }

    [Fact]
    public void WhoClosesTheGameDuringTheShowOwnsTheDesignThatSheChoseAndNoOther()
    {
        Begin(stars: 1, coins: 0);

        player.Do($"{BuyPlace}\nwait 2\ntap ConfirmSelectButton");
        player.Kill();

        // The choice is recorded before the show ends, so the kill cannot lose it. Single also
        // rules out that a second design is given when the game comes back.
        Assert.Single(Lobby.GetAllItemsOfRoom(), static item => item.IsPurchased);
        AssertWaits();
    }

    [Fact]
    public void APurchaseEndsWithoutTheHomeBarAndWithExperienceThatFliesNowhere()
    {
        Begin(stars: 1, coins: 0);
        var earned = 0;
        MethodInjector.I.InjectShouldAddExpDelegate(static (_, _) => true);
        MethodInjector.I.InjectAddExpDelegate((_, _) => earned++);
        // Closes the bar to which earned experience would fly. The purchase must still reach its
        // end and count the experience once.
        UIMainGroupController.Close();

        player.Do($"{BuyPlace}\nwait 2\ntap ConfirmSelectButton\nwait 3\nsee FurniturePointButton_300102");

        Assert.Equal((DecoStatus.Waiting, 1), (CurrentStatus, earned));
    }

    [Fact]
    public void ThePurchaseWaitsForItsSceneAndTheHomeChecksWaitForThePurchase()
    {
        Begin(stars: 1, coins: 0);
        Action? endScene = null;
        // Returning true says that a scene has begun, and the purchase then waits for onEnd. The
        // test holds on to onEnd, so the scene lasts until endScene is called.
        RoomManager.Instance.TryShowDialogue = (_, _, onEnd) =>
        {
            endScene = onEnd;
            return true;
        };
        var checks = 0;
        EventDispatcher.Instance.AddEventListener(EventEnum.OnCheckChainEnd, _ => checks++);

        player.Do($"{BuyPlace}\nwait 2");
        // Asked for while the panel is open, the chain of home checks must stay pending. It ends
        // once, after the scene and the purchase are over.
        WorldCheckModel.Instance.RestartCheck();
        player.Do("tap ConfirmSelectButton\nwait 6\ngone BtnNextGoToLevel");
        Assert.Equal(0, checks);
        endScene!();

        AssertWaits();
        Assert.Equal(1, checks);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void APurchaseEndsWhenTheSceneOrTheShowAfterItFails(bool isLastPlace)
    {
        // With 11 of the 12 places furnished, the next purchase completes the room and reaches the
        // completion show. With 0 it reaches the scene after an ordinary purchase. This must come
        // before Begin, whose restart reads it back.
        RoomsPast.Furnish(Lobby, isLastPlace ? 11 : 0);
        Begin(stars: 9, coins: 0);
        var failures = 0;
        if (isLastPlace)
            MethodInjector.I.InjectExHideUIForCompleteShowDelegate(_ => Fail());
        else
            RoomManager.Instance.TryShowDialogue = (_, _, _) => Fail();

        player.Do($"{BuyPlace}\nwait 2\ntap ConfirmSelectButton\nwait 6\nsee BtnNextGoToLevel");

        // One failure shows that the failing step was really reached and was not tried again. The
        // status shows that the exception did not leave the screen stuck.
        Assert.Equal((DecoStatus.Waiting, 1), (CurrentStatus, failures));

        // Declared as bool to fit TryShowDialogue, although it throws before it returns.
        bool Fail()
        {
            failures++;
            throw new InvalidOperationException("The show fails.");
        }
    }

    [Fact]
    public void ASceneThatBeginsWhileTheStarFliesKeepsThePanelClosed()
    {
        Begin(stars: 1, coins: 0);
        // At 0.3 seconds the star has been paid but the panel has not come yet, which is the gap
        // in which the scene begins.
        player.Do($"{BuyPlace}\nwait 0.3");
        EventDispatcher.Queue(EventEnum.OnDialogueEnter);
        player.Do("wait 0.1");
        Assert.Equal(DecoStatus.OnDialogue, CurrentStatus);
        player.Do("wait 3\ngone SelectUI\ngone " + Bubble);
        // The place stays owned although its panel was held back, so the star is not lost.
        Assert.Equal((DecoStatus.OnDialogue, RoomNode.Status.Own), (CurrentStatus, Wall.NodeStatus));
        EventDispatcher.Queue(EventEnum.OnDialogueExit);
        AssertWaits();
    }

    [Fact]
    public void TheViewWithoutButtonsShowsEveryPlaceAndLeadsToItsDesigns()
    {
        Begin(stars: 1, coins: 0);
        player.Do($"{BuyPlace}\nwait 2\ntap ConfirmSelectButton\nwait 4");

        // This view also shows places that are still locked, which the usual screen hides. Escape
        // leads back from it.
        player.Do(
            """
            tap BtnDisplayAll
            gone BtnNextGoToLevel
            gone CoinButton
            see FurniturePointButton_300118/LockedPlaceBg
            key Escape
            """
        );
        AssertWaits();
        player.Do(
            """
            gone LockedPlaceBg
            tap BtnDisplayAll
            wait 0.5
            tap UnfinishedBuyPlaceBg
            wait 0.6
            gone BtnDisplayReturn
            see CoinButton
            key Escape
            """
        );
        AssertWaits();
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void WildTapsEscapesAndKillsLoseNothing(int seed)
    {
        const int FirstStars = 9;
        const int FirstCoins = 3000;
        Begin(FirstStars, FirstCoins);
        // A fixed seed gives the same moves again, so a failing case can be repeated.
        var chance = new Random(seed);

        for (var i = 0; i < 400; i++)
        {
            // Collected anew before each move, because a kill or a tap may have replaced the
            // screen and its buttons.
            var buttons = I!.Node.GetBelow<Button>().FindAll(static button => button.Node.ActiveInTree);
            // Of a hundred moves, one kills the game, nine press Escape, six tap anywhere, and the rest tap buttons.
            var move = chance.Next(100);
            if (move < 1)
                player.Kill();
            else if (move < 10 || UIManager.Instance.Stack.Count > 0)
                player.Do("key Escape");
            else if (move < 16 || buttons.Count == 0)
                TapAt(new Vector2(chance.Next(-450, 450), chance.Next(-150, 250)));
            else
                TapAt(buttons[chance.Next(buttons.Count)].Node.CanvasPosition);
            // Waits 0, 0.25, 0.5 or 0.75 seconds, so that many moves fall into running animations.
            Host.Step(chance.Next(4) * 0.25f);
        }
        Host.Step(5);
        if (UIManager.Instance.Stack.Count > 0)
            player.Do("key Escape\nwait 1");
        if (CurrentStatus == DecoStatus.Decorating)
            player.Do("key Escape");

        AssertWaits();
        // Relies on the order of the statuses: those from Own upwards mean that the place is paid
        // for.
        var owned = Lobby.AllNodesDic.Values.Where(static node => node.NodeStatus >= RoomNode.Status.Own).ToList();
        // Guards against a run that bought next to nothing, in which the sums below would prove
        // little.
        Assert.True(owned.Count > 1);
        // Stars left plus the prices of the owned places must give the 9 from the start. A double
        // payment or a lost place would break the sum.
        Assert.Equal(FirstStars, Stars + owned.Sum(static node => node.Price.count));
        var designs = Lobby.GetAllItemsOfRoom().Where(static item => item.IsPurchased);
        // The same balance for the 3000 coins. It adds up the counts without looking at the
        // resource, so it holds as long as designs are priced in coins.
        Assert.Equal(FirstCoins, Coins + designs.SelectMany(static item => item.Price).Sum(static price => price.count));
        // A design that was tried and not bought must not be left standing. Nothing, the old item
        // or a purchased one may stand there.
        Assert.All(owned, static node => Assert.True(node.CurrentItem is null or { IsOld: true } or { IsPurchased: true }));
    }

    [Fact]
    public void TheRoomTellsWhatStandsInItAndWhere()
    {
        Begin(stars: 5, coins: 0);
        Assert.Empty(Lobby.Data.GetAllFinishedNodeItems());
        Assert.NotNull(RoomManager.Instance.GetBubbleByRoomItem((int)Wall.ItemListWithOutOld[0].Id));
        Assert.Null(RoomManager.Instance.GetBubbleByRoomItem(1));
        // An unknown place answers with the zero vector, as an unknown item above answers with
        // null.
        Assert.Equal((Wall.ScreenPos, Vector2.Zero), (Lobby.GetRoomNodeScreenPos(Wall.Id), Lobby.GetRoomNodeScreenPos(1)));
        Assert.Contains(Wall.FocusTargetItem, Lobby.GetDisplayedItems());

        // Worked out from the first place of room 2, so the test follows the configuration. Room
        // 77 does not exist and needs 0.
        var price = RoomData
            .PriceOf(DataVisiter.Instance.GetNodeConfigById(DataVisiter.Instance.GetRoomCfg(2)!.Start_Node)!)
            .count;
        Assert.Equal(
            (price, 0),
            (ClientMgr.Instance.DecorCurrentBuyNodeMinNeed(2), ClientMgr.Instance.DecorCurrentBuyNodeMinNeed(77))
        );
        ClientMgr.Instance.SetDecorCurrentBuyNodeMinNeed(2, price + 3);
        Assert.Equal(price + 3, ClientMgr.Instance.DecorCurrentBuyNodeMinNeed(2));
    }

    [Fact]
    public void PartnersHearOfATapInTheRoom()
    {
        Begin(stars: 0, coins: 0);
        string[] told = [EventEnum.UIPointerUpEvent, EventEnum.UIClickEvent];
        var heard = new List<string>();
        foreach (var name in told)
            EventDispatcher.Instance.AddEventListener(name, message => heard.Add(message.type));
        TapAt(new Vector2(0, 150));
        // The comparison includes the order: the release is told before the click, and each of
        // them once.
        Assert.Equal(told, heard);
    }

    [Theory]
    [InlineData(true)] // It has a price of its own.
    [InlineData(false)] // It sells the place to those who lack stars.
    public void AFeatureCanTakeOverThePayingOfAPlace(bool knowsWhoCanPay)
    {
        Begin(stars: 0, coins: 0);
        var paid = new List<int>();
        if (knowsWhoCanPay)
            MethodInjector.I.InjectAffordNodeDelegate(static (_, _) => true);
        else
            MethodInjector.I.InjectExBuyNodeLackResDelegate(static (_, _, _, buyPlace) => buyPlace());
        // This delegate replaces the payment. The price of 1 arrives here exactly once, and her
        // own stars stay at 0.
        MethodInjector.I.InjectBuyNodeCostDelegate((_, price) => paid.Add(price.count));

        player.Do($"{BuyPlace}\nwait 2\ntap ConfirmSelectButton\nwait 3");

        Assert.Equal([1], paid);
        Assert.Equal((0, 1), (Stars, Lobby.Data.GetAllFinishedNodeItems().Count));
    }

    private void Begin(int stars, int coins)
    {
        // Skips the sweep, so that the places can be bought at once. The restart at the end lets
        // the game come up with this state and this purse.
        Lobby.Data.AlreadyClean = true;
        UserData.Instance.SetRes(ResourceId.Star, stars);
        UserData.Instance.SetRes(ResourceId.Gold, coins);
        player.Restart();
    }

    /// <summary>A press that lasts some frames, as that of a real finger.</summary>
    private static void TapAt(Vector2 place)
    {
        var pixel = Camera.Interface.CanvasToScreen(place);
        Pointer.Down(pixel);
        Host.Step(0.05f);
        // The frames between press and release let the game see the finger down. Those after it
        // let the game handle the tap before the caller goes on.
        Pointer.Up(pixel);
        Host.Step(0.05f);
    }

    private void AssertWaits()
    {
        // Four seconds let flights and shows run out. A panel that is still open fails here, so a
        // test must close it first.
        player.Do("wait 4\nsee BtnNextGoToLevel\nsee StarButton\ngone SelectUI");
        Assert.Equal(DecoStatus.Waiting, CurrentStatus);
        player.Do("see " + Bubble);
    }
}
