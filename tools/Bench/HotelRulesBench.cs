using System.Diagnostics;
using Engine;
using Game.App;
using Game.Config.Hotel;
using Game.Frame;
using Game.Hotel;

namespace Bench;

/// <summary>Measures a whole hotel level without a screen: the last designed one of each map, played by the computer.</summary>
public static class HotelRulesBench
{
    private const int Games = 40;

    public static void Run()
    {
        Host.Reset(1);
        GameProgram.Start(new GameOptions { EmptyStage = true, NoLessons = true });
        Host.Step(0.1f);
        var levels = HotelConfigManager
            .Instance.HotelWorldMapConfigs.Select(static map => HotelSimulation.Load(map.MapId))
            .Select(static hotel => (Hotel: hotel, Id: hotel.Tables.HotelLevelConfigs[^1].LevelId))
            .ToList();
        // The runtime needs that many games until it has compiled the rules for good; before, each costs up to six times as much.
        for (var seed = 0; seed < Games; seed++)
            levels.ForEach(level => level.Hotel.Play(level.Id, seed));
        foreach (var (hotel, levelId) in levels)
        {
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
