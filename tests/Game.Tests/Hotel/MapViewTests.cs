/*
 * Checks what the hotel map shows and how it takes taps, with the real view on top of the floor's
 * rules. Tests start a level, step the host until the wanted situation arises, and compare the
 * state of the floor with the nodes, sprites and arrows of the view. A bot plays where a level has
 * to go on by itself. Taps come as pixels through a script or as canvas points straight to
 * CheckClickEvent, and TappedFacilities records which facility they reached.
 */
using System.Numerics;
using Engine;
using Engine.Input;
using Engine.UI;
using Game.Frame;
using Game.Hotel;
using Game.Rooms;
using Game.UI;
using static Game.Tests.Hotel.Facilities;

namespace Game.Tests.Hotel;

public sealed class MapViewTests : HotelScene
{
    // The last piece of the lobby gives the hotel a finer background, too.
    private const int LastPiece = 300118;

    /// <summary>
    /// Asked for anew at each use, as a start or an entry can bring another map.
    /// </summary>
    private static HotelMapBaseController Map => ClientMgr.Instance.MapBaseController!;

    [Fact]
    public void AWholeLevelIsShownWithEveryOrderInSightAndNobodySliding()
    {
        StartLevel(11_009);
        Map.Bot = new HotelBot(Map.Floor, BotSkill.Clumsy, 1);
        var orders = 0;
        var taxis = 0;
        // Looks at the view every quarter of a second until the level is over or offers another
        // chance.
        while (Map.Floor.LevelCollection is { IsStart: true, IsOffering: false })
        {
            Host.Step(0.25f);
            taxis += Map.Floor.Vehicles.Count(taxi => Map.View.ViewOf(taxi) is not null);
            // Whoever moves must have a view, and its clip must be one for walking or running.
            // With another clip the figure would slide over the floor.
            foreach (var person in Map.Floor.AllGuestsInMap.Concat<Character>(Map.Floor.Staff).Where(person => person.IsMoveing))
                Assert.Matches("walk|run", Map.View.ViewOf(person)!.Node.Find<SpineController>("Root")!.Clip);
            foreach (var guest in Map.Floor.AllGuestsInMap.Where(guest => guest is { Wish: not null, UseMiniTimer: false }))
            {
                var picture = Map.View.MapUILayer.Find<Image>($"Guest_{guest.ID}_UI/Timer/Pop/ItemImage")!;
                // The check for null is needed: a wish without a sprite and an empty picture would
                // otherwise be equal and pass.
                Assert.True(picture.Node.ActiveInTree && picture.Sprite == guest.Wish!.GetSprite() && picture.Sprite is not null);
                orders++;
            }
        }
        // Without these counts the test would also pass if no order and no taxi had ever appeared.
        Assert.True(orders > 0 && taxis > 0);

        ClientMgr.Instance.LeaveMap();
        Assert.Null(Map.View.ViewOf(Map.Floor.Waiter));
        StartLevel(11_001);
        // Figures left over from the first level would raise this number.
        Assert.Equal(2, Map.View.GuestRoot.Children.Count);
        Assert.Empty(Lines);
    }

    [Fact]
    public void ACleanRoomGlittersUntilItIsBookedAndABookingHidesAllMarks()
    {
        StartLevel(11_009);
        // A guest has to stand at the desk, as the booking below is made for him.
        while (!Map.Floor.AllGuestsInMap.Exists(static guest => guest.Status == GuestServiceState.WaitCheckIn))
            Host.Step(0.1f);
        var guest = Map.Floor.AllGuestsInMap.Find(static guest => guest.Status == GuestServiceState.WaitCheckIn)!;
        RoomComponent[] free = [.. Map.Floor.GetAllRooms().Where(static room => room.CanBeBooked)];
        var marks = Map.View.MapUILayer.Find($"{free[0].HungNode}_UI")!;
        // Counted while the room is clean and has no glitter. The glitter adds one child to it,
        // and booking must bring it back to this number.
        var atRest = marks.Children.Count;
        free[0].SetStatus(eRoomStatus.Dirty);
        Host.Step(0.1f);
        // The room has to be dirty first: the glitter comes from the cleaning.
        free[0].CleanOver();
        Host.Step(0.1f);
        Assert.Equal(atRest + 1, marks.Children.Count);

        Map.Floor.ShowRoomCanUse(guest);
        Host.Step(0.1f);
        // As after a second tap at the desk: arrows jump.
        Map.Floor.ShowRoomCanUse(guest);
        // A queued event is handled in a later step, not here. It takes the other room out of the
        // choice, while the guest must stay selected.
        EventDispatcher.Queue(EventEnum.ROOM_USE, free[1]);
        Host.Step(0.1f);
        Assert.Equal((null, guest), (free[1].CanUse, Map.Floor.SelectGuest));
        free[0].OnBtnClick();
        Host.Step(0.1f);
        Assert.Equal((atRest, 0), (marks.Children.Count, marks.Find<Group>("Pointer/Arrow")!.Alpha));
    }

    [Fact]
    public void ATapReachesTheFacilityUnderItButNotThroughAWindowOrAPause()
    {
        StartLevel(11_003);
        var taps = TappedFacilities();

        // Of these taps, the one during the pause and the one under the mask must not arrive, so
        // Kitchen and Laundry are missing from the list at the end.
        Tap(Drinks);
        Map.Floor.LevelCollection.Pause();
        Tap(Kitchen);
        Map.Floor.LevelCollection.Resume();
        var mask = UIManager.Instance.OpenWindow("HotelUI/UIMask")!;
        Tap(Laundry);
        mask.CloseWindowWithinUIMgr();
        // The cross of the pause lies over a room. A double tap on it is meant for the cross, and who goes on means the room.
        Do("tap PauseButton\nwait 0.5\ntap BGGroup/CloseButton\nwait 0.2\ntap 960 148\nwait 0.35\ntap 960 148\nwait 0.5");
        Tap(Cleaning);

        Assert.Equal(["Drinks", "Room3", "Cleaning"], taps);

        // World points count from the middle of the screen with y upwards, pixels from the top
        // left corner with y downwards. The world point (100, 50) becomes the pixel 767 325.
        static void Tap(int area)
        {
            // From the middle of the screen, which is the pixel 667 375.
            var at = Map.GetAreaWorldPosById(area);
            Do($"tap {(int)(667 + at.X)} {(int)(375 - at.Y)}");
        }
    }

    /// <summary>
    /// Tapping a room while a guest still waits at the desk selects nobody. It makes the arrow over
    /// the desk appear, to show what comes first.
    /// </summary>
    [Fact]
    public void ARoomTappedBeforeTheDeskPointsAtTheDesk()
    {
        StartLevel(11_002);
        while (Map.Floor.LevelCollection.CheckInQueueCount == 0)
            Host.Step(0.25f);
        var arrow = Map.View.MapUILayer.Find<Group>("ReceptionCheckIn_UI/Pointer/Arrow")!;
        Assert.Equal(0, arrow.Alpha);

        Map.CheckClickEvent(Map.GetAreaWorldPosById(1));
        Host.Step(0.5f);
        Assert.Equal(1, arrow.Alpha);

        // Not while the guest is being checked in: there it would ask for another tap.
        Host.Step(3);
        Map.Floor.Tap(Map.Floor.GetComponentByName(HotelReceptionComponent.In)!);
        Host.Step(0.2f);
        Map.CheckClickEvent(Map.GetAreaWorldPosById(1));
        Host.Step(0.3f);
        Assert.Equal((null, 0), (Map.Floor.SelectGuest, arrow.Alpha));
    }

    /// <summary>
    /// The tap falls on the guest himself, at the given height from the spot where he stands. It
    /// must count for the facility he waits at, even where something else is drawn over him or lies
    /// under his bubble.
    /// </summary>
    [Theory]
    [InlineData(11_009, "TaxiStand", 50)]
    [InlineData(12_003, "VendingMachine", 50)]
    [InlineData(13_004, "Parking", 50)]
    // The driver's head hides a part of the cleaning trolley.
    [InlineData(13_004, "Parking", 105)]
    public void ATapOnAWaitingGuestCountsForTheFacility(int levelId, string facility, int height)
    {
        StartLevel(levelId);
        Map.Bot = new HotelBot(Map.Floor, BotSkill.Plain, 1);
        var spot = Map.Floor.Layout.Facility(facility)!.Guest!.Value;
        var place = Map.ToCanvas(spot - new Vector2(0, height));
        var taps = TappedFacilities();
        // Tried first with nobody there: the same place must not belong to the facility, so that
        // the later hit is owed to the guest.
        Map.CheckClickEvent(place);
        Assert.DoesNotContain(facility, taps);
        Guest? guest;
        while ((guest = Map.Floor.AllGuestsInMap.Find(IsWaiting)) is null)
        {
            // Stops the wait with a failure if the level ends before such a guest has come.
            Assert.True(Map.Floor.LevelCollection.IsStart && !Map.Floor.LevelCollection.IsOffering);
            Host.Step(0.1f);
        }
        // Without the bot the guest stays unserved, and the list, emptied below, holds nothing but
        // the two taps of the test.
        Map.Bot = null;
        Host.Step(0.05f);
        taps.Clear();

        Map.CheckClickEvent(place);
        // Also where the bubble lies over another facility, as in a long line.
        var room = Map.Layout.Facility("Room1")!;
        // Moves him to the first room while he still waits for his own facility. The tap on that
        // room's bubble must follow the guest, not the room.
        guest.Place(room.Guest!.Value, guest.Layer);
        Map.CheckClickEvent(Map.ToCanvas(room.Bubble!.Value));

        Assert.Equal([facility, facility], taps);

        // He counts as waiting when he has a wish with the full bubble and stands within 5 units
        // of the facility's spot.
        bool IsWaiting(Guest guest) =>
            guest is { Wish: not null, UseMiniTimer: false } && Vector2.Distance(guest.Position, spot) < 5;
    }

    /// <summary>
    /// Several fingers are switched on by a level and off again on leaving it. The waiter's last
    /// point outlasts the level.
    /// </summary>
    [Fact]
    public void TwoFingersCountOnlyInALevelAndTheWaiterBeginsTheNextWhereHeStood()
    {
        StartLevel(11_011);
        var away = Map.Layout.Facility("Drinks")!.Waypoint;
        Map.Floor.Waiter.SetPoint(away);
        Assert.True(Pointer.MultiTouch);
        ClientMgr.Instance.LeaveMap();
        Assert.False(Pointer.MultiTouch);

        StartLevel(11_011);
        Assert.Equal(away, Map.Floor.Waiter.CurrentPoint);
        ClientMgr.Instance.LeaveMap();
        // In level 11_001 he begins at the spawn point, although he has just stood elsewhere.
        StartLevel(11_001);
        Assert.Equal(Map.Layout.GetKeyPoint(eScenePointType.SpawnWaiter), Map.Floor.Waiter.CurrentPoint);
    }

    /// <summary>
    /// Changes made before a level are kept until its start and shown there, which takes time. A
    /// later start with nothing new must be shorter.
    /// </summary>
    [Fact]
    public void ABoughtBackgroundAndAnUpgradeAreShownOnceBeforeTheNextLevel()
    {
        // No hotel is prepared while the player furnishes her rooms.
        Buy(LastPiece - 1);
        Assert.Empty(Saved.MapDecoData);
        Buy(LastPiece);
        ClientMgr.Instance.EnterMap(11, cache: false);
        var old = Map.Node.FindDeep("back")!;
        var drinks = Map.View.Facilities.Single(view => view.Place.Name == "Drinks");
        var upgrade = HotelMapModel.Instance.GetStorageByMapID(11)!.Upgrades.Single(item => item.Id == 201);
        upgrade.Level = 1;
        // The map has been entered, but the old background and the old look of the facility are
        // still on show.
        Assert.Equal((true, 0), (old.Active, drinks.ShownLevel));

        var withChanges = StartLevel(11_001);
        Assert.Equal((false, 1), (old.Active, drinks.ShownLevel));
        upgrade.Level = 2;
        // During a level an upgrade shows at once, without waiting for the next start.
        drinks.Facility!.Upgrade();
        Assert.Equal(2, drinks.ShownLevel);
        // Buying the same piece a second time must not bring the change on again.
        Buy(LastPiece);
        ClientMgr.Instance.LeaveMap();
        var withoutChanges = StartLevel(11_001);
        Assert.True(withoutChanges < withChanges - 3);

        static void Buy(int node) => EventDispatcher.Tell(EventEnum.ONBuyNodeSuccess, 1, node);
    }

    /// <summary>
    /// The piece goes straight into the room's data, without the event that a purchase sends. The
    /// start of the level must find it there.
    /// </summary>
    [Fact]
    public void WhoHadThePieceBeforeHotelsHadAFinerLookGetsItToo()
    {
        RoomManager.Instance.GetRoom(1)!.Data.BuyNodeSuccess(LastPiece);
        StartLevel(11_001);
        Assert.False(Map.Node.FindDeep("back")!.Active);
    }

    [Fact]
    public void AServicesHatOrMaskTakesThePlaceOfTheGuestsOwnAndValentinesLikesAreHearts()
    {
        StartLevel(11_006);
        while (Map.Floor.AllGuestsInMap.Count == 0)
            Host.Step(0.25f);
        var guest = Map.Floor.AllGuestsInMap[0];
        var level = Map.Floor.LevelCollection;
        // Puts on one accessory after another, with a step between them so that the view can
        // follow each change.
        foreach (var accessory in SpineController.AccessoryNames)
        {
            guest.Accessory = accessory;
            Host.Step(0.1f);
        }
        // At the end one image is worn as a hat and one as an extra. The bones they hang on must
        // be switched off, which hides what the guest wears of his own.
        var worn = Map.View.ViewOf(guest)!.Node.GetBelow<Image>().Where(image => image.Node.Name == "Worn").ToList();
        Assert.Equal(["Extra", "Hat"], worn.Select(image => image.Node.Parent!.Name));
        Assert.All(worn, image => Assert.False(image.Sprite is null || image.Node.Parent!.Get<Engine.Animation.Bone>()!.Enabled));

        // Set before the like is given, since the like's icon is what depends on it.
        level.IsOnValentineActivity = true;
        level.AddLike(guest);
        Host.Step(0.4f);
        Assert.Contains("heart", Map.View.MapUILayer.Find<Image>("GuestFeeling/Icon")!.Sprite!.Name, StringComparison.Ordinal);
        Assert.Empty(Lines);
    }

    /// <summary>A list that fills with the facilities that are tapped from now on.</summary>
    private static List<string> TappedFacilities()
    {
        // Listens to the floor of the level that is running, so it has to be called after
        // StartLevel. Other kinds of happening are passed over.
        var tapped = new List<string>();
        Map.Floor.Happened += happening =>
        {
            if (happening.Kind == HappeningKind.Tapped)
                tapped.Add(happening.Where!.HungNode);
        };
        return tapped;
    }
}
