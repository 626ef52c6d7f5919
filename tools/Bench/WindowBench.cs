using System.Diagnostics;
using Engine;
using Engine.Platform;
using Game.App;
using Game.Debug;
using Game.Frame;
using Game.UI;

namespace Bench;

/// <summary>How long it takes until a window stands in the tree and can be drawn: the slowest of all windows.</summary>
public static class WindowBench
{
    public static void Run()
    {
        Host.Reset(1);
        GameProgram.Start(new GameOptions { EmptyStage = true });
        Headless.Frame();
        var anew = 0.0;
        var kept = 0.0;
        // The sign-in leads straight home: what that costs stands in start.home.
        foreach (var path in WindowSamples.Paths.Where(static path => path != "HotelUI/Login").ToArray())
        {
            // The first time reads files and compiles code.
            Open(path);
            UIManager.Instance.CloseWindow(path);
            Headless.Frame();
            anew = Math.Max(anew, Open(path));
            UIManager.Instance.CloseWindow(path, destroy: false);
            Headless.Frame();
            kept = Math.Max(kept, Open(path));
            UIManager.Instance.ClearAllWindows();
            Headless.Frame();
        }
        Figure.Print("window.new", anew, "ms");
        Figure.Print("window.kept", kept, "ms");
    }

    private static double Open(string path)
    {
        var start = Stopwatch.GetTimestamp();
        UIManager.Instance.OpenWindow(path);
        Host.Frame(1 / 60f);
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
