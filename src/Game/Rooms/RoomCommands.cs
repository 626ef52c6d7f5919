using Game.Config.Rooms;
using Game.Frame;
using Game.Rooms.Model;
using static Game.Frame.DebugCfg;

namespace Game.Rooms;

/// <summary>What the developer menu can do to the rooms.</summary>
internal static class RoomCommands
{
    private const int SampleRoom = 501;

    private static RoomManager Rooms => RoomManager.Instance;

    private static Room Here => Rooms.CurrentInRoom ?? throw new FormatException("No room is on screen.");

    public static IEnumerable<DebugCfg> All() => Commands.Select(static command => command with { ClosesMenu = true });

    private static DebugCfg[] Commands =>
    [
        new("Go to room\nnumber, from 1", static (number, _) => GoTo(Number(number, least: 1, most: HomeConfigModel.Instance.GetRoomList().Count))),
        new("Furnish room\nplaces (all), design 1-3 (free)", static (places, design) => Furnish(Number(places, Here.NodeCount), Number(design, 0, most: 3))),
        new("Furnish all but one", static (_, _) => Furnish(Here.NodeCount - 1, 0)),
        new("Reset room", static (_, _) => Change(static id => RoomsPast.Reset(id))),
        new("Replay the sweep", static (_, _) => Rooms.ManualExecuteClean()),
        new("Replay the room's show", static (_, _) => Rooms.ManualOnCompleteRoom()),
        new("Photograph the room", static (_, _) => Rooms.CaptureRoom()),
        new("Sample room", static (_, _) => VisitSample()),
        new("Home by the hotel map", static (_, _) => SceneFsm.mInstance.ChangeScene(SceneType.HomeQZ7)),
        new("Set home tables\nversion 0-2", static (version, _) => SwitchTables(Number(version, most: 2))),
    ];

    private static void GoTo(int roomId)
    {
        RoomsPast.GoTo(roomId);
        Rooms.EnterNormalRoomFromHomeState(roomId, showCutScene: false);
    }

    private static void VisitSample()
    {
        HomeConfigModel.Instance.Visit("Debug/SampleRoom");
        Rooms.ExitRoom();
        Rooms.EnterNormalRoomFromHomeState(RoomsPast.Reset(SampleRoom).Id, showCutScene: false);
    }

    private static void Furnish(int places, int design) => Change(id =>
    {
        var room = RoomsPast.Reset(id);
        RoomsPast.Furnish(room, places, design);
        // With the next room open and seen, home has no reason to lead her away from this one.
        if (room.IsRoomComplete && Rooms.GetRoom(id + 1) is not null) RoomsPast.Arrive(id + 1);
    });

    private static void SwitchTables(int version) => Change(_ =>
    {
        HomeConfigModel.Instance.DebugSwitchHomeConfigVersion(version);
        Rooms.Init();
    });

    // The room is left, changed in the save, and entered anew.
    private static void Change(Action<int> change)
    {
        var roomId = Here.Id;
        Rooms.ExitRoom();
        change(roomId);
        Rooms.EnterNormalRoomFromHomeState(roomId, showCutScene: false);
    }
}
