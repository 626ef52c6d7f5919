/*
 * Starts at home, enters the level map at frame 120 and lets 300 more frames pass unmeasured. Then
 * 400 frames are timed, each after a small turn of the wheel at the middle of the screen, and
 * their median is printed.
 */
using System.Numerics;
using Engine;
using Engine.Input;
using Engine.Platform;
using Game.LevelMap;

namespace Bench;

/// <summary>The level map with 490 buttons, scrolled without a pause.</summary>
public static class LevelMapBench
{
    public static void Run()
    {
        Host.Reset(1);
        using var window = Window.TryOpen(new WindowOptions { Title = "Bench" }, out _);
        if (window is null) return;
        RoomBench.StartAtHome(window);
        for (var frame = 0; frame < 420; frame++)
        {
            if (frame == 120) CardPassMapCtrl.Instance.Enter();
            LevelBench.Frame(window);
        }
        Figure.Print("frame.map.median", Figure.Median([.. Enumerable.Range(0, 400).Select(_ =>
        {
            Pointer.Wheel(Screen.Size / 2, new Vector2(0, -0.3f));
            return LevelBench.Frame(window);
        })]), "ms");
    }
}
