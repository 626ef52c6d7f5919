/*
 * Follows the story through the nine rooms with a whole Player and checks that each scene comes at
 * its moment, once, and survives a killed game. The constructor brings her past the choice of a
 * portrait and marks the lessons as learned. Most tests then write a past into the save, call
 * KillAndComeHome, and compare the scenes heard after the restart with those that were due.
 */
using Engine;
using Game.Debug;
using Game.Frame;
using Game.Guide;
using Game.Rooms;
using Game.Story;
using Game.Tests.Home;
using Game.UI;
using Sdk.Storage;

namespace Game.Tests.Story;

public sealed class StoryRoadTests : IDisposable
{
    private readonly Player player = new(withLessons: true);
    /// <summary>
    /// The scenes and lines said since the last return home. It stays empty until KillAndComeHome
    /// listens for them.
    /// </summary>
    private readonly List<(int Scene, int Line)> heard = [];

    // The owner is arriving. The player knows all lessons, so that only the story speaks.
    public StoryRoadTests()
    {
        player.Do("tap ChoosePortrait/Root/Button\nwait 1");
        StorageManager.Instance.InOneWrite(GuideCommands.LearnAll);
    }

    private static RoomManager Rooms => RoomManager.Instance;

    private IEnumerable<int> Scenes => heard.Select(static line => line.Scene);

    public void Dispose() => player.Dispose();

    [Fact]
    public void EverySceneOfTheNineRoomsOpensOnceAtItsMoment()
    {
        UserData.Instance.SetRes(ResourceId.Star, 5000);
        // The first scene began on arrival, before the listener below is added, so the list of
        // what is due starts with scene 2.
        Assert.True(DialogueModel.Instance.IsChapterTriggered(1));
        List<(int Scene, int Room, int Pieces)> opened = [];
        List<(int Scene, int Room, int Pieces)> due = [(2, 1, 0), (3, 1, 1), (12, 1, 6), (13, 1, 12)];
        for (var room = 2; room <= 9; room++)
        {
            // The reef's scenes have the numbers from 45 to 52.
            var before = room == 5 ? 150 : room * 10;
            // Room 2 gives 21, 22 and 23, due at 0, 6 and 12 pieces; room 5 gives 151, 152 and
            // 153.
            due.AddRange([(before + 1, room, 0), (before + 2, room, 6), (before + 3, room, 12)]);
        }
        EventDispatcher.Instance.AddEventListener(EventEnum.OnDialogueContext, line =>
            opened.Add(((int)line.datas![0]!, Rooms.CurrentInRoom!.Id, Rooms.CurrentInRoom.OwnNodeCount))
        );

        const string Skip = "wait-for SkipButton 30\ntap SkipButton\nwait 1";
        for (var room = 1; room <= 9; room++)
        {
            player.Do($"{Skip}\ntap CleanButton/PlaceBg\ntap CleanButton/PlaceBg\nwait 7\ntap 667 375");
            // The first room has one scene more: scene 1 was skipped before the cleaning, and
            // scene 2 follows it.
            if (room == 1)
                player.Do(Skip);
            for (var piece = 1; piece <= 12; piece++)
            {
                player.Do(
                    """
                    wait-for BtnNextGoToLevel
                    wait 0.5
                    tap PlaceBg_Rectangle
                    tap PlaceBg_Rectangle
                    wait-for SelectUI
                    wait 1.3
                    tap ConfirmSelectButton
                    """
                );
                // These are the scenes in the middle of the work. The one after the twelfth piece
                // waits behind the chest and is skipped further down.
                if (piece == 6 || (room, piece) == (1, 1))
                    player.Do(Skip);
            }
            player.Do($"wait-for SureBtn 40\nwait 1\ntap SureBtn\n{Skip}");
        }

        // Order counts too, and so do the room and the number of pieces at the moment of opening.
        Assert.Equal(due, opened);
        Assert.True(UIManager.Instance.IsWindowOpen(UIHotelCompleteController.Path));
    }

    [Fact]
    public void AKilledSceneGoesOnAtItsLineAndThenNeverAgain()
    {
        player.Do("wait 2\ntap 667 300\nwait 2\ntap 667 300\nwait 2");

        KillAndComeHome();
        // Two taps had brought her to the third line, and the scene takes up there without saying
        // the first two again.
        Assert.Equal([(1, 3)], heard);
        player.Do("key Escape\nwait 2\nsee CleanButton/PlaceBg");

        KillAndComeHome();
        Assert.Empty(heard);
    }

    // The piece or the chest is in the save, and the game ends before the scene begins.
    [Theory]
    [InlineData(1, 6, 12, "BtnNextGoToLevel")]
    [InlineData(3, 12, 33, "MiddleGroup/RoomItem")]
    [InlineData(9, 12, 93, "BtnNextGoToLevel")]
    public void ASceneWhoseMomentWasMissedIsMadeUpFor(int room, int pieces, int scene, string next)
    {
        player.Do("key Escape\nwait 1");
        StorageManager.Instance.InOneWrite(() =>
        {
            RoomsPast.GoTo(room);
            RoomsPast.Furnish(Rooms.GetRoom(room)!, pieces);
            // Takes back the record of this scene alone, so the save looks as if the game had
            // ended just before it.
            DialogueModel.Instance.DEBUG_Clear(scene);
        });

        KillAndComeHome();
        player.Do($"key Escape\nwait-for {next}");

        // Exactly the missed scene is made up for; the earlier ones must not come again.
        Assert.Equal([scene], Scenes);
    }

    // The reef has taken the numbers 51 and 52 from the library.
    [Theory]
    [InlineData(5, new[] { 51, 52 }, new[] { 151, 152 })]
    [InlineData(4, new[] { 51 }, new[] { 51 })]
    public void WhoSawTheLibrarysScenesByTheirOldNumbersHasTheReefsBeforeHer(int room, int[] saved, int[] seen)
    {
        player.Do("key Escape\nwait 1");
        StorageManager.Instance.InOneWrite(() =>
        {
            RoomsPast.GoTo(room);
            RoomsPast.Furnish(Rooms.GetRoom(room)!, 6);
            // Clears the new numbers, so that the old ones saved below are the only sign of what
            // she has seen.
            for (var scene = 151; scene <= 153; scene++)
                DialogueModel.Instance.DEBUG_Clear(scene);
            foreach (var scene in saved)
                DialogueModel.Instance.RecordTriggerdChapter(scene);
        });

        KillAndComeHome();

        Assert.Empty(heard);
        int[] both = [51, 52, 53, 151, 152, 153];
        // In room 5 the old 51 and 52 must have turned into 151 and 152. In room 4 the reef is
        // still ahead, so 51 keeps its meaning.
        Assert.Equal(seen, both.Where(DialogueModel.Instance.IsChapterTriggered));
    }

    [Theory]
    [InlineData("day2")]
    [InlineData("veteran")]
    public void AReadyMadePlayerHasSeenHerPast(string name)
    {
        player.Do("key Escape\nwait 1");
        StorageManager.Instance.InOneWrite(() => ReadyPlayers.Become(ReadyPlayers.Find(name)!));
        KillAndComeHome();
        Assert.Empty(heard);
    }

    /// <summary>
    /// Ends the game, starts it again from the save and collects what the story says on the way
    /// home. The listener is added before any waiting, so that a scene that begins early is not
    /// missed.
    /// </summary>
    private void KillAndComeHome()
    {
        player.Kill("wait 0");
        heard.Clear();
        EventDispatcher.Instance.AddEventListener(EventEnum.OnDialogueContext, line =>
            heard.Add(((int)line.datas![0]!, (int)line.datas![1]!))
        );
        // Waits for a room in small steps, but gives up at 90 seconds so that a failed start
        // cannot hang the test.
        while (Rooms.CurrentInRoom is null && Time.RealNow < 90)
            player.Do("wait 0.1");
        // Leaves a scene time to begin, so that an empty list really means silence.
        player.Do("wait 3");
    }
}
