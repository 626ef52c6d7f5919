using Engine;
using Engine.Platform;
using Game.App;
using Game.Debug;
using Game.Frame;

namespace Bench;

/// <summary>Measures an open window while nothing in it moves.</summary>
public static class StillBench
{
    public static void Run(WindowOptions options)
    {
        Host.Reset(1);
        using var window = Window.TryOpen(options, out _);
        if (window is null)
            return;
        GameProgram.Start(new GameOptions { EmptyStage = true });
        // The first frame reads the tables.
        window.Frame();
        WindowSamples.Open("Osk3UI/Setting/Setting");
        Visit.Wait(window, 3);
        Figure.Print("still.cpu", Visit.Wait(window, 5), "%");
    }
}
