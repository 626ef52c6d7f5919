using System.Diagnostics;
using Engine;
using Game.Events.Slot;
using Game.Frame;
using Game.Wallet;
using Sdk.Storage;

namespace Bench;

/// <summary>How long the game stands still while the veteran's progress is saved.</summary>
public static class SaveBench
{
    public static void Run(Visit visit)
    {
        var storage = StorageManager.Instance;
        var times = new List<double>();
        for (var save = 0; save < 100; save++)
        {
            // Frames between, as in a game: nothing of the last save is still at hand.
            visit.Frames(3);
            storage.GetStorage<StorageGame>().MaxLevel++;
            var start = Stopwatch.GetTimestamp();
            storage.SaveToLocal();
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        Figure.Print("save", Figure.Median(times), "ms");
        Figure.Print("event.spin", Figure.Median([.. Enumerable.Range(0, 200).Select(static _ => Spin())]), "ms");
    }

    /// <summary>The slot machine, with the rivals played through all three days, and the save.</summary>
    private static double Spin()
    {
        CardPlayerModelEx.AddItemCount(ResourceId.Dollar, 100);
        var began = Stopwatch.GetTimestamp();
        _ = SlotActivityModel.Instance.TurnOne(0, false, out _, out _)
            ?? throw new InvalidOperationException("The machine did not spin.");
        return Stopwatch.GetElapsedTime(began).TotalMilliseconds;
    }

    public static StorageManager FarAdvanced()
    {
        Log.LogsInfo = false;
        StorageManager.Instance.Init([
            new StorageCommon(),
            new StorageGame(),
            new StorageHotel(),
            new StorageHome(),
            new StorageSolitaire(),
        ]);
        var game = StorageManager.Instance.GetStorage<StorageGame>();
        for (var map = 10001; map <= 10020; map++)
        {
            game.CardPassMapDatas.Add(map, new() { MapId = map });
            for (var level = 1; level <= 25; level++)
                game.CardPassMapDatas[map].CardPassDatas.Add(level, new() { CardPassId = level, StarNum = 3 });
        }
        var home = StorageManager.Instance.GetStorage<StorageHome>();
        for (var room = 1; room <= 20; room++)
        {
            home.Rooms.Add(room, new() { Id = room });
            for (var node = 1; node <= 12; node++)
            {
                home.Rooms[room].Nodes.Add(node, new() { Id = node, Status = 4 });
                home.Rooms[room].Nodes[node].Items.AddRange([new() { Id = "1" }, new() { Id = "2" }, new() { Id = "3" }]);
            }
        }
        return StorageManager.Instance;
    }
}
