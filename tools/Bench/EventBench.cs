/*
 * Measures frame times on the events' screens while simulated input keeps them moving. Run starts
 * the game at home, then takes the chosen entries of Screens in turn: it enters a screen, lets it
 * settle, times frames with that entry's move and goes home again. The Enter methods start the
 * event and prepare what its screen needs. After a run of all the screens, Spin also times the
 * slot machine's turn without any drawing.
 */
using System.Diagnostics;
using System.Numerics;
using Engine;
using Engine.Input;
using Engine.Platform;
using Game.Cards.Wallet;
using Game.Events.Activity;
using Game.Events.BranchMap;
using Game.Events.Season;
using Game.Events.Slot;
using Game.Frame;
using Game.UI;
using Sdk.Storage;

namespace Bench;

/// <summary>The events' screens, each in its most restless motion.</summary>
public static class EventBench
{
    /// <summary>How to get there from home, and what the player does in each frame.</summary>
    private static readonly (string Name, Action Enter, Action<int> Move)[] Screens =
    [
        ("season", EnterSeason, static frame => Pointer.Wheel(Screen.Size / 2, new Vector2(0, frame / 120 == 0 ? -0.3f : 0.3f))),
        ("branch", EnterBranchMap, static frame => Pointer.Wheel(Screen.Size / 2, new Vector2(0, frame / 30 % 2 == 0 ? -0.13f : 0.13f))),
        ("slot", EnterSlotMachine, static _ => ActivityUISlotPanel.Instance!.OnPressTurn()),
    ];

    /// <summary>Measures the screens that are named, or all.</summary>
    public static void Run(string[] names)
    {
        Host.Reset(1);
        using var window = Window.TryOpen(new WindowOptions { Title = "Bench" }, out _);
        if (window is null) return;
        RoomBench.StartAtHome(window);
        StorageManager.Instance.GetStorage<StorageSolitaire>().CurrentSolitaireLevel = 60;
        var medians = new List<double>();
        // Names that match nothing count as no names: "slot" measures one screen, a misspelt
        // "slto" all three.
        foreach (var (name, enter, move) in Screens.Where(each => names.Contains(each.Name)).ToArray() is [_, ..] named ? named : Screens)
        {
            // These frames let home settle, also after the return from the screen before. Their
            // times are dropped, as are those of the 300 after entering.
            Frames(window, 120);
            enter();
            Frames(window, 300);
            // The length fits the moves: the season's wheel turns one way for 120 frames and back
            // for 120, the branch map's changes every 30, eight times 30 in all. Both sum to zero.
            medians.Add(Figure.Median(Frames(window, 240, move)));
            Figure.Print($"frame.event.{name}", medians[^1], "ms");
            CommonCutSceneCtrl.Instance.OpenCutSceneWithPreload(SceneType.Home);
        }
        // Despite its name this is the largest median, so the slowest screen is held to the
        // target.
        Figure.Print("frame.event.median", medians.Max(), "ms");
        // Asked for after a full run, when EnterSlotMachine has already started the activity that
        // Spin turns.
        if (medians.Count == Screens.Length) Figure.Print("event.spin", Figure.Median([.. Enumerable.Range(0, 200).Select(_ => Spin())]), "ms");
    }

    /// <summary>
    /// Like the other two, it starts the event before it touches the event's data or opens its
    /// screen.
    /// </summary>
    private static void EnterSeason()
    {
        TestSchedule.Start(SeasonMapCtrl.Instance);
        SeasonMapCtrl.Instance.Rules.Debug_AddGoldenTicketCount(100);
        CommonCutSceneCtrl.Instance.OpenCutSceneWithPreload(SceneType.SeasonMap);
    }

    private static void EnterBranchMap()
    {
        TestSchedule.Start(BranchInstance.Island.Ctrl);
        BranchInstance.Island.Ctrl.EnterMap();
    }

    private static void EnterSlotMachine()
    {
        TestSchedule.Start(SlotActivityModel.Instance);
        SlotActivityModel.Instance.GetData().PoppedGift = true;
        CardPlayerModelEx.AddItemCount(ResourceId.Dollar, 10_000);
        CommonCutSceneCtrl.Instance.OpenCutSceneWithPreload(SceneType.ActivitySlot);
    }

    /// <summary>With the rivals played through all three days, and the save.</summary>
    private static double Spin()
    {
        var began = Stopwatch.GetTimestamp();
        // A turn that gives null throws, or a refused spin would pass for a very fast one.
        _ = SlotActivityModel.Instance.TurnOne(0, false, out _, out _) ?? throw new InvalidOperationException("The machine did not spin.");
        return Stopwatch.GetElapsedTime(began).TotalMilliseconds;
    }

    /// <summary>
    /// The move comes before the frame, so its input is there when the frame runs. The count begins
    /// at 0 in each call, and the moves take their direction from it. The list is filled at once,
    /// so a call whose result is dropped still runs its frames.
    /// </summary>
    private static List<double> Frames(Window window, int count, Action<int>? move = null) => [.. Enumerable.Range(0, count).Select(frame =>
    {
        move?.Invoke(frame);
        return LevelBench.Frame(window);
    })];
}
