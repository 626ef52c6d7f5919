/*
 * Checks the hotel tables: how long the sets of maps are kept, how levels past the designed ones
 * are made, which faults are reported, and how a way is found between waypoints. Some tests use
 * the shared Tables of the scene and spoil or replace what is cached there. Others build a set or
 * a graph of their own, so that its numbers can be worked out by hand.
 */
using Engine;
using Game.Config.Hotel;
using Game.Frame;
using Game.Hotel;

namespace Game.Tests.Hotel;

public sealed class MapTableTests : HotelScene
{
    [Fact]
    public void TheOldestOfThreeMapsIsReleasedUnlessThePlayerComesStraightBack()
    {
        var first = Tables.GetMapConfigSet(11);
        Visit(12, 13);
        // Map 11 is asked for again before any time has passed, so the very same object must come
        // back, and it must still be there after the three seconds.
        Assert.Same(first, Tables.GetMapConfigSet(11));
        Host.Step(3);
        Assert.All([11, 12, 13], static map => Assert.NotNull(Tables.TryGetMapConfigSet(map)));

        // A map that was released can be loaded again, and is released again.
        foreach (var (next, released) in new[] { (14, 12), (12, 13), (13, 14), (14, 12) })
        {
            Visit(next);
            Host.Step(3);
            Assert.Null(Tables.TryGetMapConfigSet(released));
        }

        Assert.Null(Tables.GetMapConfigSet(77));
        Assert.Null(Tables.GetToolsAreaConfigById(101));

        static void Visit(params int[] maps) => Array.ForEach(maps, map => Assert.NotNull(Tables.GetMapConfigSet(map)));
    }

    /// <summary>
    /// Running the start step again must give up the cached set: the next request returns a new
    /// object.
    /// </summary>
    [Fact]
    public void ANewStartReadsTheMapsAnew()
    {
        var before = Tables.GetMapConfigSet(11);
        Sockets.Instance.StartSteps.Single(static step => step.Name == "hotel maps").Run();
        Assert.NotSame(before, Tables.GetMapConfigSet(11));
    }

    /// <summary>
    /// Level 2004 is level 2002 in round 1: goal 20 + 5 = 25, stay 5 + 1 = 6. Level 2006 is 2002 in
    /// round 2: 20 + 10 = 30, so a round's row replaces the one before and is not added to it.
    /// Level 2009 lies in round 3, which has no row, and uses the last one: 100 + 20 = 120.
    /// </summary>
    [Theory]
    [InlineData(2003, 100, 5, 1, "designed", 1)]
    [InlineData(2004, 25, 6, 2, "", 0)]
    [InlineData(2005, 110, 6, 2, "101,1", 1)]
    [InlineData(2006, 30, 7, 3, "101,2", 0)]
    [InlineData(2009, 120, 7, 3, "", 1)]
    public void LevelsRepeatTheLastDesignedOnesAndGrowByTheirRound(
        int levelId,
        int goal,
        float shortestStay,
        int chapter,
        string reward,
        int specialGuests
    )
    {
        // Three levels are designed, the last two of them repeat, and level 9 is the end. That is
        // why 2010 gives null below.
        var set = new MapCfgSet(
            new HotelWorldMapConfig
            {
                MapId = 2,
                LevelCount = 3,
                LoopLevelCount = 2,
                LevelLimit = 9,
            }
        );
        set.InitConfig(
            """
            {"level": [{"LevelId": 2001}, {"LevelId": 2002, "ObjectiveType": 1, "ObjectiveValue": 20, "RoomStayTime": [5, 8]},
                       {"LevelId": 2003, "ObjectiveValue": 100, "RoomStayTime": [5, 8], "Chapter": 1, "Reward": "designed"}],
             "looplevel": [{"Id": 1, "ObjectiveValue0": 10, "ObjectiveValue1": 5, "RoomStayTime": [1, 1], "Chapter": [2], "Reward1": "101,1"},
                           {"Id": 2, "ObjectiveValue0": 20, "ObjectiveValue1": 10, "RoomStayTime": [2, 2], "Chapter": [7, 1], "Reward2": "101,2"}],
             "specialguest": [{"LevelId": 2003}], "upgrade": [{}], "toolsareaconfigs": [{}], "responsearea": [{}]}
            """
        );

        var level = set.GetHotelLevelConfigById(levelId)!;
        Assert.Equal(
            (goal, shortestStay, chapter, reward),
            (level.ObjectiveValue, level.RoomStayTime[0], level.Chapter, level.Reward)
        );
        // Special guests repeat with their level, and carry the number of the level that was asked
        // for, not 2003.
        Assert.Equal(
            Enumerable.Repeat(levelId, specialGuests),
            set.GetSpecialGuestConfigs(levelId).Select(guest => guest.LevelId)
        );
        // The repeats must leave the row they are made from unchanged.
        Assert.Equal(2003, set.SpecialGuestConfigs[0].LevelId);
        Assert.Null(set.GetHotelLevelConfigById(2010));
        // The same number on another map.
        Assert.Null(set.GetAnyHotelLevelConfigById(levelId + 1000));
    }

    [Fact]
    public void WhatTheRulesWouldSilentlyLeaveOutIsAFaultOfTheTables()
    {
        // A word of each message, and the fault that causes it.
        (string Fault, Action<MapCfgSet, HotelLevelConfig> Spoil)[] cases =
        [
            ("service", static (_, level) => (level.SpecialServiceArea, level.SpecialServiceWeight) = ([201], [1])),
            ("souvenirs", static (_, level) => level.VendingRatio = 1),
            ("slot machines", static (_, level) => level.SlotCount = [1]),
            ("cars", static (_, level) => level.GuestDriveLimit = 1),
            ("fountain", static (set, level) => set.GetGuestGroupConfigById(level.GuestTypeGroup[0])!.HotDuration = 5),
            ("batches", static (_, level) => level.RoomOrderCount[0]++),
            ("lovers", static (_, level) => (level.LoveProcessValue, level.LoveProcessReward) = ([5], [1])),
            ("seat", static (set, _) => set.SpecialGuestConfigs.Add(set.SpecialGuestConfigs[0])),
            ("seat", static (set, _) => set.SpecialGuestConfigs[0].GuestType = 1),
            ("lesson", static (set, _) => set.HotelTimelineConfigs[0].GroupId = 77),
            ("gift", static (set, _) => set.GetChapterLevelCfgs(1).ForEach(static level => level.Reward = "")),
        ];
        Assert.All(cases, each =>
        {
            // A freshly loaded set for each case keeps the faults from piling up, as First must
            // give the one that this case has caused.
            var set = MapCfgSet.Load(Tables.MapConfigDic[11])!;
            each.Spoil(set, set.HotelLevelConfigs[0]);
            Assert.Contains(each.Fault, MapFaults.Of(set).First());
        });

        // Here the cached set itself is spoiled. Entering the map must log the fault, and in a
        // single line.
        Tables.GetMapConfigSet(11)!.GuestGroupConfigs[0].Patience.Clear();
        ClientMgr.Instance.EnterMap(11, cache: false);
        Assert.Contains("patience", Assert.Single(Lines));
    }

    /// <summary>
    /// From 3 to 3 the way is the point itself, but from 4 to 4 there is none, since nothing leads
    /// out of 4. From 4 to 1 fails for the same reason, although 1 leads to 4. Points that do not
    /// exist, such as 99 as a goal or 88 as a neighbour, must do no harm.
    /// </summary>
    [Theory]
    [InlineData(1, 4, "1 2 4")]
    [InlineData(3, 3, "3")]
    [InlineData(4, 4, null)]
    [InlineData(4, 1, null)]
    [InlineData(1, 99, null)]
    public void AWayEndsWhereTheGoalIsFirstSeenAndKeepsToItsDirection(int from, int to, string? way)
    {
        // Over point 2 it is further, but it sees the goal first. The goal is a dead end.
        var graph = new PointNodeParent([
            new(1, 0, 0, 0, [2, 3, 1, 88]),
            new(2, 50, 60, 0, [4]),
            new(3, 30, 0, 0, [5]),
            new(5, 60, 0, 0, [4, 3]),
            new(4, 100, 0, 0, []),
        ]);

        Assert.Equal(way, graph.GetPath(from, to) is { } path ? string.Join(' ', path.Select(point => point.id)) : null);
    }
}
