using System.Diagnostics;
using Engine;
using Engine.Platform;
using Game.App;
using Game.Debug;
using Game.Frame;
using Game.Home;
using Game.Rooms;

namespace Bench;

/// <summary>The furnished rooms: a frame at home, an arriving wall, the step into a room, and what a walk through all of them leaves in memory.</summary>
public static class RoomBench
{
    private const int Rooms = 9;

    public static void Run()
    {
        Host.Reset(1);
        using var window = Window.TryOpen(new WindowOptions { Title = "Bench" }, out _);
        if (window is null) return;
        StartAtHome(window);
        RoomsPast.GoTo(Rooms);
        RoomsPast.Furnish(RoomManager.Instance.GetRoom(Rooms)!, places: 11);

        Enter(window, 2);
        Frames(window, 120);
        Figure.Print("frame.home.median", Figure.Median(Frames(window, 300)), "ms");
        Figure.Print("memory.room", Memory(), "MB");
        var wall = RoomManager.Instance.CurrentInRoom!.AllNodesDic.Values.First();
        wall.SetItem(wall.ItemListWithOutOld[1].GraphicId, onSelectEffect: true);
        Frames(window, 30);
        wall.CurrentItem!.PendingReceived();
        Figure.Print("frame.wipe.median", Figure.Median(Frames(window, 50)), "ms");

        var entries = new List<double>();
        foreach (var room in Enumerable.Range(3, Rooms - 2).Concat([1, 2]))
        {
            entries.Add(Enter(window, room));
            Frames(window, 60);
        }
        Figure.Print("room.enter", entries.Max(), "ms");
        Frames(window, 240);
        Figure.Print("memory.rooms", Memory(), "MB");
    }

    /// <summary>Starts the game without lessons, and waits for the home screen.</summary>
    internal static void StartAtHome(Window window)
    {
        GameProgram.Start(new GameOptions { NoLessons = true, Debug = true });
        DebugModel.Instance.CloseDebug = true;
        for (var frame = 0; frame < 3000 && UIMainGroupController.Instance is null; frame++) window.Frame();
    }

    /// <summary>From the wish to the third picture of the new room, when its windows stand.</summary>
    private static double Enter(Window window, int roomId)
    {
        var start = Stopwatch.GetTimestamp();
        RoomManager.Instance.EnterNormalRoomFromHomeState(roomId, showCutScene: false);
        for (var frame = 0; frame < 600 && RoomManager.Instance.CurrentInRoom?.Id != roomId; frame++) window.Frame(wait: false);
        for (var frame = 0; frame < 3; frame++) window.Frame(wait: false);
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    private static List<double> Frames(Window window, int count) => [.. Enumerable.Range(0, count).Select(_ => LevelBench.Frame(window))];

    private static double Memory()
    {
        using var own = Process.GetCurrentProcess();
        return own.WorkingSet64 / 1e6;
    }
}
