/*
 * Puts a scroll view and a table on one node and scrolls the list from end to end twice, stepping
 * the host by hand. The first pass takes the cost of making cells and compiling code, so only the
 * second is measured.
 */
using System.Diagnostics;
using System.Numerics;
using Engine;
using Engine.UI;
using Game.UI;

namespace Bench;

/// <summary>Measures a frame while a list of 10,000 rows scrolls, without drawing.</summary>
public static class TableBench
{
    private const int Rows = 10_000;
    private const int Frames = 5000;

    public static void Run()
    {
        Host.Reset(1);
        var node = new GameObject("List") { Size = new Vector2(500, 600) };
        var view = node.Add<ScrollView>();
        view.Content = new GameObject("Content", node);
        var table = node.Add<TableView>();
        // Row heights repeat 60, 70, 80, so a row's offset is no plain multiple of its index.
        table.Init(
            static _ => Rows,
            static (_, index) => 60 + index % 3 * 10,
            static (core, index) => core.DequeueReusabelCell(index) ?? Cell(),
            static (cell, index) => cell.Get<Image>()!.Alpha = index % 2
        );
        table.ReloadData(TableView.ReloadType.Start);
        Scroll(view);
        var before = GC.GetAllocatedBytesForCurrentThread();
        var start = Stopwatch.GetTimestamp();
        Scroll(view);
        var bytes = GC.GetAllocatedBytesForCurrentThread() - before;
        var took = Stopwatch.GetElapsedTime(start);
        Figure.Print("table.scroll.frame", took.TotalMilliseconds / Frames, "ms");
        Figure.Print("table.scroll.allocated", (double)bytes / Frames, "bytes a frame");
    }

    private static TableViewCell Cell()
    {
        var node = new GameObject("Row") { Size = new Vector2(500, 60) };
        node.Add<Image>();
        return node.Add<TableViewCell>();
    }

    private static void Scroll(ScrollView view)
    {
        for (var i = 0; i <= Frames; i++)
        {
            // The cast keeps the fraction: at i = 2500 y is 0.5, while whole numbers would leave
            // it at 1 until the last step.
            view.Normalised = new Vector2(0, 1 - (float)i / Frames);
            Host.Frame(1 / 60f);
        }
    }
}
