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
    private readonly Player player = new();
    private readonly List<(int Scene, int Line)> heard = [];

    public StoryRoadTests() => Listen();

    private static RoomManager Rooms => RoomManager.Instance;

    private IEnumerable<int> Scenes => heard.Select(static line => line.Scene);

    public void Dispose() => player.Dispose();

    [Fact]
    public void EverySceneOfTheNineRoomsOpensOnceAtItsMoment()
    {
        UserData.Instance.SetRes(ResourceId.Star, 5000);
        Game.Home.WorldCheckModel.Instance.RestartCheck();
        List<(int Scene, int Room, int Pieces)> opened = [], due = [(1, 1, 0), (2, 1, 0), (3, 1, 1), (12, 1, 6), (13, 1, 12)];
        for (var room = 2; room <= 9; room++) due.AddRange([(room * 10 + 1, room, 0), (room * 10 + 2, room, 6), (room * 10 + 3, room, 12)]);
        EventDispatcher.Instance.AddEventListener(EventEnum.OnDialogueContext,
            line => opened.Add(((int)line.datas[0], Rooms.CurrentInRoom!.Id, Rooms.CurrentInRoom.OwnNodeCount)));

        // She skips what she can and taps whatever leads on.
        string[] ways = ["SkipButton", "SureBtn", "ConfirmSelectButton", "CleanButton/PlaceBg", "PlaceBg_Rectangle"];
        for (var turn = 0; turn < 6000 && !UIManager.Instance.IsWindowOpen(UIHotelCompleteController.Path); turn++)
        {
            player.Do("wait 0.7");
            if (!ways.Any(way => Tries("see " + way) && Tries("tap " + way)) && Rooms.CurrentInRoom is { OwnNodeCount: 0 } && !DialogueModel.Instance.CheckDialogueIsOpen())
                player.Do("tap 667 60");
        }

        Assert.Equal(due, opened);
        Assert.True(UIManager.Instance.IsWindowOpen(UIHotelCompleteController.Path));
    }

    [Fact]
    public void AKilledSceneGoesOnAtItsLineAndThenNeverAgain()
    {
        Game.Home.WorldCheckModel.Instance.RestartCheck();
        player.Do("wait 2\ntap 667 300\nwait 2\ntap 667 300\nwait 2");

        KillAndComeHome();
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
        StorageManager.Instance.InOneWrite(() =>
        {
            RoomsPast.GoTo(room);
            RoomsPast.Furnish(Rooms.GetRoom(room)!, pieces);
            DialogueModel.Instance.DEBUG_Clear(scene);
        });

        KillAndComeHome();
        player.Do($"key Escape\nwait-for {next}");

        Assert.Equal([scene], Scenes);
    }

    [Theory]
    [InlineData("day2")]
    [InlineData("veteran")]
    public void AReadyMadePlayerHasSeenHerPast(string name)
    {
        StorageManager.Instance.InOneWrite(() => ReadyPlayers.Become(ReadyPlayers.Find(name)!));
        KillAndComeHome();
        Assert.Empty(heard);
    }

    private bool Tries(string step) => Record.Exception(() => player.Do(step)) is null;

    // She is past all lessons, so that only the story speaks.
    private void Listen()
    {
        heard.Clear();
        GameOptions.Current = GameOptions.Current with { NoLessons = false };
        foreach (var lesson in Enum.GetValues<QZ7GameGuideType>()) QZ7GameGuideManager.Instance.EndGuide(lesson);
        EventDispatcher.Instance.AddEventListener(EventEnum.OnDialogueContext, line => heard.Add(((int)line.datas[0], (int)line.datas[1])));
    }

    private void KillAndComeHome()
    {
        player.Kill();
        Listen();
        Game.Home.WorldCheckModel.Instance.RestartCheck();
        player.Do("wait 2");
    }
}
