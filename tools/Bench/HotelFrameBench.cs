/*
 * Runs the hotel level with the highest guest count in a real window of this process, with a
 * HotelBot as the player. The game is first stepped ahead by FullAfter, then 60 frames pass
 * unmeasured and 600 are timed. LevelBench.Frame draws each of them and keeps the pace, so the
 * game moves at about the speed of real play.
 */
using System.Diagnostics;
using Engine;
using Engine.Platform;
using Game.App;
using Game.Config.Hotel;
using Game.Frame;
using Game.Home;
using Game.Hotel;

namespace Bench;

/// <summary>The hotel level with the most guests, played by the computer: how long its frames take once the house is full.</summary>
public static class HotelFrameBench
{
    private const float FullAfter = 30;

    public static void Run()
    {
        Host.Reset(1);
        using var window = Window.TryOpen(new WindowOptions { Title = "Bench" }, out var problem);
        if (window is null)
        {
            Console.Error.WriteLine(problem);
            return;
        }
        GameProgram.Start(new GameOptions { NoLessons = true, EmptyStage = true });
        Host.Step(0.1f);
        // A map whose tables do not load adds no levels. At a tie the first level found wins.
        HotelLevelStarter.Start(HotelConfigManager.Instance.HotelWorldMapConfigs.SelectMany(static map => MapCfgSet.Load(map)?.HotelLevelConfigs ?? [])
            .MaxBy(static level => level.GuestCount)!.LevelId);
        var hotel = ClientMgr.Instance.MapBaseController!;
        hotel.Bot = new HotelBot(hotel.Floor, BotSkill.Quick, 1);
        Host.Step(FullAfter);
        for (var frame = 0; frame < 60; frame++) LevelBench.Frame(window);
        // Counts the processor time of all threads, unlike the frame times, which are elapsed time
        // within window.Frame.
        var busy = Process.GetCurrentProcess().TotalProcessorTime;
        var times = Enumerable.Range(0, 600).Select(_ => LevelBench.Frame(window)).ToList();
        Figure.Print("frame.hotel.cpu", (Process.GetCurrentProcess().TotalProcessorTime - busy).TotalMilliseconds / times.Count, "ms");
        Figure.Print("frame.hotel.median", Figure.Median(times), "ms");
        Figure.Print("frame.hotel.p95", Figure.Share(times, 0.95), "ms");
        if (Environment.GetEnvironmentVariable("BENCH_PICTURE") is { } file) window.Save(file);
    }
}
