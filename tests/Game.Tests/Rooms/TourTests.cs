/*
 * Plays the way from a finished room into the next one, together with the room list, the thanks at
 * the end and the panels for new designs. Most steps are scripts for player.Do, which taps, waits
 * and looks for nodes as she would. The tests about finishing a room begin with BuyTheLastPiece,
 * then disturb the show with taps, pauses, kills, other windows or another save. They judge by the
 * stack of windows, the current room and what she owns. Room files are replaced through
 * LevelResVisiter's Source, and the story's scenes through TryShowDialogue.
 */
using System.Numerics;
using Engine;
using Engine.Audio;
using Engine.Drawing;
using Engine.Input;
using Engine.UI;
using Game.Config.Rooms;
using Game.Frame;
using Game.Home;
using Game.Homecoming;
using Game.Rooms;
using Game.Rooms.Decorating;
using Game.Rooms.Model;
using Game.Tests.Home;
using Game.UI;
using Sdk.Storage;
using SkiaSharp;

namespace Game.Tests.Rooms;

public sealed class TourTests : IDisposable
{
    private const string Bubble = "PlaceBg_Rectangle";
    /// <summary>
    /// BuyTheLastPiece sets her stars and coins to these amounts, so the tests can work out what
    /// must be left after the price and the chest.
    /// </summary>
    private const int Stars = 20;
    private const int Coins = 500;

    private readonly Player player = new();

    private static RoomManager Rooms => RoomManager.Instance;

    /// <summary>
    /// Read anew at each use and in the order of the stack, so comparing it with a list also checks
    /// which window lies above which.
    /// </summary>
    private static Type[] Windows => [.. UIManager.Instance.Stack.Select(static window => window.GetType())];

    public void Dispose() => player.Dispose();

    [Fact]
    public void TheListShowsARoomWithHerOwnDesignsAsLongAsTheyStandThere()
    {
        const int FirstPlace = 300101;
        RoomsPast.Furnish(Rooms.GetRoom(1)!, places: 3, design: 2);
        Assert.True(HasOwnPhoto());
        Rooms.UnLockRoom(2);
        Rooms.EnterNormalRoomFromHomeState(2, showCutScene: false);
        player.Do("wait 4");
        Assert.True(HasOwnPhoto());
        // She is in room 2 by now, so the photo of room 1 cannot be taken again and no longer fits
        // the design.
        Rooms.GetRoom(1)!.SetSelectedItem(FirstPlace, $"{FirstPlace}_1");
        Assert.False(HasOwnPhoto());

        // The photo of the second room shows its dust.
        Assert.True(HasOwnPhoto(2));
        // Cleaning makes the photo with the dust outdated, just as a changed design does.
        Rooms.GetRoom(2)!.Data.AlreadyClean = true;
        Rooms.EnterNormalRoomFromHomeState(1, showCutScene: false);
        player.Do("wait 4");
        Assert.False(HasOwnPhoto(2));

        bool HasOwnPhoto(int room = 1)
        {
            // The shipped picture is the measure: a card with any other sprite shows her own
            // photo. The helper closes both windows it opens, so it can be called repeatedly from
            // home.
            var ours = Sprites.Get($"WorldRoomIcon/roomlist_room_0{room}");
            player.Do("tap SceneButton\nwait 1");
            var card = UIRoomListPanelController.Instance!.Node.FindDeep($"Room{room}")!;
            var isOwn = card.Find<Image>("Root/RoomIcon")!.Sprite != ours;
            player.Do("key Escape\nwait 1");
            // The last window of the story shows the same picture as the list.
            var thanks = UIManager.Instance.OpenWindow(UIHotelCompleteController.Path)!.Node;
            // Rooms count from 1 and the list of active cards from 0.
            var last = thanks.Find("Root/Rooms")!.Children.Where(static card => card.Active).ElementAt(room - 1);
            Assert.Equal(isOwn, last.Find<Image>("Picture")!.Sprite != ours);
            player.Do("wait 1\nkey Escape\nwait 1");
            return isOwn;
        }
    }

    [Fact]
    public void NeitherTapsNorTheBackKeyDisturbTheWayIntoTheNextRoom()
    {
        var stars = BuyTheLastPiece(1);
        UILackOfStarController.Open();
        // A window that she has opened in the same moment comes first.
        player.Do("wait 5\ngone Home_complete_UI\nkey Escape\nwait-for Home_complete_UI");
        // The fixed seed gives the same taps in each run, so a failure can be repeated.
        var chance = new Random(3);
        var seen = new HashSet<Type>();
        // Goes on until she stands in room 2, but for 900 steps of 0.05 seconds at most, which is
        // 45 seconds.
        for (var i = 0; i < 900 && Rooms.CurrentInRoom?.Id != 2; i++)
        {
            // The taps can also hit the coins' plus sign and the button into a level.
            var pixel =
                Screen.Size
                * (i % 3) switch
                {
                    0 => new(0.18f, 0.94f),
                    1 => new(0.5f, 0.11f),
                    _ => new Vector2(chance.NextSingle(), chance.NextSingle()),
                };
            Pointer.Down(pixel);
            Pointer.Up(pixel);
            Keys.Press("Escape");
            Host.Step(0.05f);
            // Gathered after each step, so that a window which opens only for a moment is noticed
            // too.
            seen.UnionWith(Windows);
        }
        player.Do("wait 4\nsee CleanButton/PlaceBg\nsee BtnNextGoToLevel");

        Assert.Empty(
            seen.Except([typeof(UIHomeCompleteController), typeof(CommonRewardWindow), typeof(UIRoomListPanelController)])
        );
        // The stars must be what the last piece left over, and the chest must have been paid
        // exactly once in spite of all the taps.
        Assert.Equal((2, stars, Coins + ChestOf(1)), (Rooms.CurrentInRoom!.Id, Player.Owns.Stars, Player.Owns.Coins));
    }

    [Fact]
    public void ABroomThatLiesLowKeepsClearOfTheHomeBar()
    {
        Rooms.EnterNormalRoomFromHomeState(RoomsPast.Arrive(7).Id, showCutScene: false);
        player.Do("wait 4\nsee CleanButton/PlaceBg");
        var window = UIDecorationMainController.I!;
        // Only the middle of the button is compared with the safe area.
        Assert.True(window.Node.Find("Root/SafeArea")!.Contains(window.CleanBtn.CanvasPosition));
    }

    [Fact]
    public void NoTapHurriesTheShowForWhichTheMusicWaits()
    {
        BuyTheLastPiece(1);
        player.Do("wait-for Home_complete_UI\nwait 0.5");
        Assert.Equal(0, Sound.MusicVolume);
        // The tap falls in the middle of the screen. Nine seconds later the button of the rewards
        // must still be missing, and only then may it come.
        player.Do("tap 667 375\nwait 9\ngone SureBtn\nwait-for SureBtn 7");
        // The coins are already hers while the music is still silent; it is back at full volume
        // 2.1 seconds later, without a tap.
        Assert.Equal((0f, Coins + ChestOf(1)), (Sound.MusicVolume, Player.Owns.Coins));
        player.Do("wait 2.1");
        Assert.Equal(1, Sound.MusicVolume);
    }

    [Fact]
    public void TheShowWaitsWhileNobodySeesItAndTheMusicComesBackOnceBehindTheRewards()
    {
        BuyTheLastPiece(3);
        player.Do("wait-for Home_complete_UI\nwait 5");
        Host.Pause(true);
        // Twenty seconds would be enough to end the show if it ran on while the game is paused.
        Host.Step(20);
        Assert.Equal([typeof(UIHomeCompleteController)], Windows);

        Host.Pause(false);
        // Small steps stop close to the moment when the music returns, after 40 seconds at most.
        // The rewards must be the only window then.
        for (var frame = 0; Sound.MusicVolume == 0 && frame < 2000; frame++)
            Host.Step(0.02f);
        Assert.Equal([typeof(CommonRewardWindow)], Windows);
    }

    [Fact]
    public void WhoLeavesTheShowLeavesItsMusic()
    {
        const string Waltz = "sfx_room_decor_Complete01_show";
        BuyTheLastPiece(1);
        // Without a device the sound still keeps its books, so IdOf is above 0 while the waltz
        // plays and 0 once it is gone.
        Sound.Open(device: false);
        player.Do("wait-for Home_complete_UI\nwait 0.5");
        Assert.True(Sound.IdOf(Waltz) > 0);
        SceneFsm.mInstance.ChangeScene(SceneType.CardPass);
        player.Do("wait 3");
        Assert.Equal(0, Sound.IdOf(Waltz));
    }

    [Fact]
    public void ComingHomeTheRoomIsHeardAndNotItsHotel()
    {
        var heard = new List<string>();
        Sound.Began += heard.Add;
        RoomsPast.GoTo(2);
        SceneFsm.mInstance.ChangeScene(SceneType.Home);
        player.Do("wait 3");
        // Only the last sound whose name begins with "home" counts; others may be heard on the
        // way.
        Assert.Equal("home_sea", heard.Last(static name => name.StartsWith("home", StringComparison.Ordinal)));
    }

    [Fact]
    public void InAFinishedRoomThePelicanSaysWhereTheWorkIs()
    {
        // Room 2 is the one with work left, so its button has no mark. The script then goes back
        // to the finished room 1, where the mark must show and the bellhop must point to the
        // button.
        RoomsPast.GoTo(2);
        Rooms.EnterRoom(2);
        player.Do(
            """
            wait 1
            gone SceneButton/Done
            tap SceneButton
            wait 0.6
            scroll-to Room1
            tap Room1
            wait 0.5
            tap EnterButton
            wait 6
            see SceneButton/Done
            """
        );
        Assert.Contains(
            "room button",
            Root.Node.GetBelow<Bellhop>()[0].Node.Find<Label>("Bubble/Label")!.Text,
            StringComparison.OrdinalIgnoreCase
        );
    }

    [Fact]
    public void TheLastRoomEndsInThanksThatOutliveAKillAndComeOnce()
    {
        BuyTheLastPiece(9);
        player.Do("wait-for SureBtn 30");
        // Killed while the rewards are open and before she confirms them, so the thanks must come
        // by themselves after the new start.
        player.Kill();
        player.Do("wait-for UIHotelComplete\nwait 1\nkey Escape\nwait 1\nsee BtnNextGoToLevel");
        Assert.False(WorldCheckModel.Instance.IsInCheck);

        // The second kill proves that the thanks are remembered as seen, and the coins below that
        // the chest was not paid again.
        player.Kill();
        player.Do("wait 3");
        Assert.Empty(Windows);
        Assert.Equal((9, 9, Coins + ChestOf(9)), (Rooms.CurrentInRoom!.Id, Rooms.CurrentMaxUnlockRoom, Player.Owns.Coins));
    }

    [Theory]
    [InlineData(8, "OnRoomComplete 8, OnRoomUnlockEnter 9")]
    [InlineData(9, "OnRoomComplete 9")]
    public void TheWayOnWaitsForTheStorysScenes(int roomId, string scenes)
    {
        BuyTheLastPiece(roomId);
        var shown = new List<string>();
        Action? end = null;
        // Returning true says that a scene is playing, and the way on then waits for onEnd. The
        // test keeps that call back in order to end the scene when it likes.
        Rooms.TryShowDialogue = (scene, id, onEnd) =>
        {
            shown.Add($"{scene} {id}");
            end = onEnd;
            return true;
        };
        player.Do("wait-for SureBtn 30\nwait 0.5\ntap SureBtn\nwait 4");
        // Four seconds after the tap nothing may have opened, because the scene has not ended yet.
        Assert.Empty(Windows);
        end!();
        // After room 9 come the thanks, which Escape closes. After room 8 she is led into room 9,
        // where the next scene begins and the buttons stay away.
        player.Do(
            roomId == 9 ? "wait 1\nkey Escape\nwait 1\nsee SceneButton\ngone SceneButton/Box" : "wait 12\ngone SceneButton"
        );
        EventDispatcher.Queue(EventEnum.OnDialogueExit);
        player.Do(roomId == 9 ? "gone SceneButton/Box" : "wait 1\nsee SceneButton/Box");
        // The check runs once more before the list is compared, so a scene that came twice would
        // show up in it.
        WorldCheckModel.Instance.RestartCheck();
        Assert.Equal(scenes, string.Join(", ", shown));
    }

    [Theory]
    [InlineData(8, "wait 0.5\ntap SureBtn\nwait 4")]
    [InlineData(9, "wait 0.5")]
    public void AKillDoesNotCostTheSceneOfAFinishedRoom(int roomId, string beforeTheKill)
    {
        BuyTheLastPiece(roomId);
        // This scene begins but its end is never called, so for room 8 the kill falls into the
        // middle of it. For room 9 the kill comes before the rewards are confirmed.
        Rooms.TryShowDialogue = static (scene, _, _) => scene == RoomScene.OnRoomComplete;
        player.Do("wait-for SureBtn 30\n" + beforeTheKill);
        player.Kill("wait-for BtnNextGoToLevel");
        var shown = 0L;
        Action? end = null;
        // Takes the finished room's scene once and declines all others, so that after its end the
        // way goes on without a further stop.
        Rooms.TryShowDialogue = (scene, id, onEnd) =>
        {
            if (scene != RoomScene.OnRoomComplete || shown > 0)
                return false;
            shown = id;
            end = onEnd;
            return true;
        };
        player.Do("wait 2");

        Assert.Equal(roomId, shown);
        end!();
        player.Do(roomId == 9 ? "wait-for UIHotelComplete" : "wait-for CleanButton/PlaceBg 20");
    }

    [Fact]
    public void AShowThatAnotherSaveOvertakesGivesThatSaveNothing()
    {
        // The other save is copied before the last piece is bought, so it knows nothing of the
        // finished room or its chest.
        var other = new Protocol.Profile { Json = StorageManager.Instance.ToJson(), Version = 1000 };
        var owns = Player.Owns;
        BuyTheLastPiece(5);
        player.Do("wait-for Home_complete_UI");
        StorageManager.Instance.ResolveProfileConfict(other, useServer: true);
        // Long enough for the show to have reached its rewards, yet only the notice about the save
        // may be open.
        player.Do("wait 25");
        Assert.Equal([typeof(NoticeController)], Windows);

        player.Do("tap YesButton\nwait 1\nwait-for BtnNextGoToLevel 20\nwait 3\nsee CleanButton/PlaceBg");
        Assert.Equal((1, 1, owns), (Rooms.CurrentInRoom!.Id, Rooms.CurrentMaxUnlockRoom, Player.Owns));
    }

    [Fact]
    public void ANewRoomThatCannotBeBuiltIsNotTriedOverAndOver()
    {
        // The number is larger than any count of places, so the whole room is furnished and the
        // next one is due.
        RoomsPast.Furnish(Rooms.GetRoom(1)!, int.MaxValue);
        // The id leads to nothing that can be built, while EveryFile claims that all files are
        // there. So no download is offered and the building itself fails; the cache is cleared so
        // that the changed id is used.
        DataVisiter.Instance.GetRoomCfg(2)!.RoomRes_id = 404;
        Rooms.ClearAllRoomsCache();
        LevelResVisiter.Instance.Source = new EveryFile();
        WorldCheckModel.Instance.RestartCheck();
        // One notice, confirmed once, must be the end of it: three seconds later she has her
        // buttons and no second notice.
        player.Do("wait-for Notice(Clone) 20\nwait 2\ntap YesButton\nwait 3\nsee BtnNextGoToLevel");
        Assert.Empty(Windows);
    }

    [Theory]
    [InlineData(1, "wait-for Home_complete_UI", "wait-for SureBtn 30")]
    [InlineData(1, "wait-for SureBtn 30\nwait 0.5\ntap SureBtn\nwait-for UIRoomListPanel", "wait-for CleanButton/PlaceBg 20")]
    [InlineData(9, "wait-for SureBtn 30\nwait 0.5\ntap SureBtn\nwait-for UIHotelComplete", "wait 1\nsee BtnNextGoToLevel")]
    [InlineData(0, "tap SceneButton", "wait 1\nsee BtnNextGoToLevel")]
    public void AWindowThatComesBetweenDoesNotLeaveHerWithoutButtons(int finishedRoom, string before, string after)
    {
        // The number 0 stands for no finished room; that row interrupts the plain list.
        if (finishedRoom > 0)
            BuyTheLastPiece(finishedRoom);
        player.Do(before);
        // Opens the way into a level on top of what is going on. After Escape the interrupted step
        // must go on or give the buttons back.
        UIMainGroupController.GotoCardPassBattle();
        player.Do("wait 1\nkey Escape\n" + after);
    }

    [Fact]
    public void ARoomThatOnlyOpensLeavesHerAtHome()
    {
        // The buttons are hidden first, as a caller of the panel would do, so they can only be
        // seen at the end if the panel brings them back.
        UIMainGroupController.HideOtherUIForPopPanel();
        UIManager.Instance.OpenWindow(UINameConst.RoomListPanelUI, UIWindowType.Normal, 2);
        player.Do("wait 8\nsee BtnNextGoToLevel");
        Assert.Empty(Windows);
    }

    [Fact]
    public void AChestThatWasLeftBehindIsPaidBeforeTheNextRoomOpens()
    {
        BuyTheLastPiece(2);
        // Puts her back into room 1 before the chest of room 2 is opened. After the restart the
        // chest must still come first, and only then room 3.
        Rooms.SetEnterRoomId(1);
        player.Restart();
        player.Do("wait-for SureBtn 40\nwait 0.5\ntap SureBtn\nwait-for CleanButton/PlaceBg 20");
        Assert.Equal((3, Coins + ChestOf(2)), (Rooms.CurrentInRoom!.Id, Player.Owns.Coins));
    }

    [Fact]
    public void TheListOffersOnlyOpenRoomsAndFetchesOneThatIsMissing()
    {
        RoomsPast.GoTo(2);
        player.Restart();
        // Room 1 is missing and its download breaks. The script shows which cards offer a way in:
        // not the locked room 3, nor room 2 where she already is, but room 1 even without its
        // files.
        var line = new WithheldRoom(1, 1) { Breaks = true };
        LevelResVisiter.Instance.Source = line;
        player.Do(
            """
            tap SceneButton
            tap 1000 40
            wait 0.6
            tap Room3
            gone EnterButton
            tap Room1
            see EnterButton
            tap Room2
            wait 0.3
            gone EnterButton
            """
        );

        player.Do(
            """
            tap Room1
            wait 0.4
            tap EnterButton
            wait 0.4
            tap YesButton
            wait 1.5
            """
        );
        // The failed download leaves the list open below the notice, and the stored room must
        // still be the old one.
        Assert.Equal([typeof(UIRoomListPanelController), typeof(NoticeController)], Windows);
        Assert.Equal(2, Rooms.GetCurrentStorageRoomId());

        // With the line mended the same notice leads to a new try, and she enters only after the
        // files have come.
        line.Breaks = false;
        player.Do(
            """
            tap YesButton
            wait-for ConfirmButton
            tap ConfirmButton
            wait 0.4
            tap EnterButton
            wait 6
            see BtnNextGoToLevel
            """
        );
        Assert.Equal((1, 1, 2u), (Rooms.CurrentInRoom!.Id, Rooms.GetCurrentStorageRoomId(), Rooms.CurrentInRoom.EnterTimes));
        Assert.Empty(Windows);
    }

    [Fact]
    public void APostCardRoomHasItsOwnRulesOnlyWhileSheIsInIt()
    {
        RoomsPast.Furnish(Rooms.CurrentInRoom!, 1);
        player.Restart();
        HomeConfigModel.Instance.Visit("Debug/SampleRoom");
        RoomsPast.Furnish(RoomsPast.Arrive(501), 1);
        var cards = PostCardRoomModel.I;
        var coins = Player.Owns.Coins;
        cards.Init(501);

        // The first try lacks the files of room 501. She refuses the download and must be at home
        // with bubbles and buttons as before.
        LevelResVisiter.Instance.Source = new WithheldRoom(501, 1);
        cards.EntryPostCardRoom();
        player.Do($"wait 2\ntap YesButton\nwait 1\nsee {Bubble}\nsee BtnNextGoToLevel");
        // The rule that hides the bubbles must not be left in force by an entry that did not
        // happen.
        Assert.False(MethodInjector.I.ExCantShowBubbles(static () => false));

        LevelResVisiter.Instance.Source = new ShippedRooms();
        cards.EntryPostCardRoom();
        player.Do($"wait 2\ngone {Bubble}\nsee Return");
        Assert.False(UIMainGroupController.TryAnimShow());
        UIDecorationMainController.I!.DebugBuyAllItem();
        player.Do("wait-for Home_complete_UI\nwait 14");
        // Finishing the card room plays the show but pays no coins and leaves her in that room.
        Assert.Equal((501, coins), (Rooms.CurrentInRoom!.Id, Player.Owns.Coins));
        Assert.Empty(Windows);

        player.Do($"key Escape\nwait 3\nsee {Bubble}\nsee BtnNextGoToLevel\ngone Return");
        // Back home, the finished card room must not have opened a further room of the hotel.
        Assert.Equal((1, 1), (Rooms.CurrentInRoom.Id, Rooms.CurrentMaxUnlockRoom));
    }

    [Fact]
    public void PicturesAreNeverReplacedAndOnlyASharedOneIsMarked()
    {
        UIManager.Instance.OpenWindow(UINameConst.UIFinishedRoomSaveShare);
        player.Do(
            """
            wait 1
            tap SaveButtonGroup
            wait 0.5
            tap YesButton
            wait 0.5
            tap ShareButtonGroup
            wait 0.5
            tap YesButton
            wait 0.5
            """
        );
        // Saving made the first picture and sharing the second, so the second must have got a new
        // number instead of replacing the first.
        using var saved = SKBitmap.Decode(player.PathOf("Share/shared_img1.jpg"));
        using var shared = SKBitmap.Decode(player.PathOf("Share/shared_img2.jpg"));
        // A JPEG begins with the bytes FF D8, so this checks the real format and not just the
        // ending of the name.
        Assert.Equal([0xFF, 0xD8], File.ReadAllBytes(player.PathOf("Share/shared_img1.jpg"))[..2]);
        Assert.Equal((1456, 868), (shared.Width, shared.Height));
        // The two pictures agree at the upper left and differ near the lower right corner, where
        // only the shared one carries the mark.
        Assert.Equal(saved.GetPixel(100, 100), shared.GetPixel(100, 100));
        Assert.NotEqual(saved.GetPixel(1370, 800), shared.GetPixel(1370, 800));

        Directory.Delete(player.PathOf("Share"), true);
        // A file with the name of the folder makes the writing fail. She must be told so, and the
        // two Escapes must still lead home.
        File.WriteAllText(player.PathOf("Share"), "in the way");
        player.Do(
            """
            tap SaveButtonGroup
            wait 0.5
            text MiddleGroup/Title "Your picture couldn't be saved."
            key Escape
            wait 0.5
            key Escape
            wait 1
            see BtnNextGoToLevel
            """
        );
    }

    [Fact]
    public void NewDesignsCallBackOnceHoweverOftenSheTaps()
    {
        var calls = 0;
        UIUnlockPanelController.Show([.. Rooms.CurrentInRoom!.GetAllItemsOfRoom().Take(5)], () => calls++);
        // Two taps and Escape come within the same moment, and each of them could end the panel;
        // the later wait catches a call that comes late.
        player.Do("wait 0.3\ntap 600 600\ntap 600 600\nkey Escape\nwait 1.5");
        Assert.Equal(1, calls);
        player.Do("wait 3");
        Assert.Equal((1, 0), (calls, Windows.Length));
    }

    [Fact]
    public void APanelThatWasLeftBeginsAnewAndGivesHomeBackWhateverItsCallerDoes()
    {
        var designs = Rooms.CurrentInRoom!.GetAllItemsOfRoom().Take(2).ToList();
        UIUnlockPanelController.Show(designs, null);
        player.Do("wait 0.3\ntap 600 600");
        // Closes the panel from outside in the middle of its run. The next Show must start from
        // the beginning and close by itself.
        UIManager.Instance.CloseAllOpenWindows(false);
        UIUnlockPanelController.Show(designs, null);
        player.Do("wait 5");
        Assert.Empty(Windows);

        // Asks for the panel twice before it is closed. It must list the two designs once and not
        // four entries, and its failing call back must not keep the buttons away.
        for (var i = 0; i < 2; i++)
            UIDeliveryPanelController.Show(
                designs.ConvertAll(static design => new StorageItem { Id = design.GraphicId }),
                static () => throw new InvalidOperationException("The caller fails.")
            );
        Assert.Equal(designs.Count, UIManager.Instance.Stack[^1].Node.FindDeep("Content")!.Children.Count);
        player.Do("wait 0.5\nkey Escape\nwait 1\nsee BtnNextGoToLevel");
    }

    /// <summary>
    /// Reads the coins of the chest from the room's table. Single throws if the rewards hold no
    /// gold or more than one entry of it, so a changed table fails here and not with a wrong sum.
    /// </summary>
    private static int ChestOf(int roomId) =>
        Reward
            .Parse(Rooms.GetRoom(roomId)!.Data.RoomConfig.CompleteRewards)
            .Single(static reward => reward.Item.Id == ResourceId.Gold)
            .Count;

    /// <summary>Buys the last piece, and returns the stars that must be left.</summary>
    private int BuyTheLastPiece(int roomId)
    {
        RoomsPast.GoTo(roomId);
        var room = Rooms.GetRoom(roomId)!;
        RoomsPast.Furnish(room, room.NodeCount - 1);
        // The place left empty is taken to be the last one in the table's order, so its price is
        // the one she pays. With a price of 3 she would keep 17 of the 20 stars.
        var price = RoomData.PriceOf(room.Data.GetAllNode().Values.Last()).count;
        UserData.Instance.SetRes(ResourceId.Star, Stars);
        UserData.Instance.SetRes(ResourceId.Gold, Coins);
        // Stars, coins and furniture are set before the restart, so the game loads them like any
        // save and the last piece is bought by real taps.
        player.Restart();
        player.Do(
            $"""
            tap {Bubble}
            tap {Bubble}
            wait-for SelectUI
            wait 0.6
            tap FurnitureItem0
            tap ConfirmSelectButton
            """
        );
        return Stars - price;
    }

    /// <summary>
    /// Claims to have each room and fetches nothing, so the game goes straight to building a room
    /// without asking for a download.
    /// </summary>
    private sealed class EveryFile : IRoomSource
    {
        public bool IsReachable => true;

        public bool Has(int roomId) => true;

        public IEnumerable<float> Fetch(int roomId) => [];
    }
}
