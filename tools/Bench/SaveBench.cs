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
}
