using System.Diagnostics;
using Engine;
using Game.App;
using Game.Config.Hotel;
using Game.Frame;
using Game.Hotel;

namespace Bench;

/// <summary>What a whole hotel level costs without a screen: the last designed one of each map, played by the computer.</summary>
public static class HotelRulesBench
{
    private const int Games = 40;

    public static void Run()
    {
        Host.Reset(1);
        GameProgram.Start(new GameOptions { EmptyStage = true, NoLessons = true });
        Host.Step(0.1f);
        foreach (var map in HotelConfigManager.Instance.HotelWorldMapConfigs)
        {
            var hotel = HotelSimulation.Load(map.MapId);
            var levelId = hotel.Tables.HotelLevelConfigs[^1].LevelId;
            var times = Enumerable
                .Range(0, Games)
                .Select(seed =>
                {
                    var start = Stopwatch.GetTimestamp();
                    hotel.Play(levelId, seed);
                    return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
                })
                .ToList();
            Figure.Print($"hotel.level.{levelId}.median", Figure.Median(times), "ms");
        }
    }
}
