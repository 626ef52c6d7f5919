using System.Diagnostics;
using Engine.Platform;
using Game.Rooms;

namespace Bench;

/// <summary>
/// The furnished rooms: a frame at home, an arriving wall, the step into a room, and what a walk through all of them leaves in
/// memory.
/// </summary>
public static class RoomBench
{
    internal const int Rooms = 9;

    public static void Run(Visit visit)
    {
        var window = visit.Window;
        Enter(window, 2);
        visit.Frames(120);
        Figure.Print("frame.room.median", Figure.Median(visit.Frames(300)), "ms");
        Figure.Print("memory.room", Visit.Memory, "MB");
        var wall = RoomManager.Instance.CurrentInRoom!.AllNodesDic.Values.First();
        wall.Install(wall.ItemListWithOutOld[1]);
        wall.CurrentItem!.Graphic.OnCompleteShow();
        Figure.Print("frame.wipe.median", Figure.Median(visit.Frames(50)), "ms");

        var entries = new List<double>();
        // From the second room, where the visit stands, once around to it.
        foreach (var room in Enumerable.Range(3, Rooms - 2).Concat([1, 2]))
        {
            entries.Add(Enter(window, room));
            visit.Frames(60);
        }
        Figure.Print("room.enter", entries.Max(), "ms");
        visit.Frames(240);
        Figure.Print("memory.rooms", Visit.Memory, "MB");
    }

    /// <summary>Measures from the tap to the third picture of the new room, when its windows are there.</summary>
    internal static double Enter(Window window, int roomId)
    {
        var start = Stopwatch.GetTimestamp();
        RoomManager.Instance.EnterNormalRoomFromHomeState(roomId, showCutScene: false);
        for (var frame = 0; frame < 600 && RoomManager.Instance.CurrentInRoom?.Id != roomId; frame++)
            window.Frame(wait: false);
        for (var frame = 0; frame < 3; frame++)
            window.Frame(wait: false);
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
