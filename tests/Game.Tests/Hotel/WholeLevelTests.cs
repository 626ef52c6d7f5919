using System.Numerics;
using Game.Hotel;
using static Game.Hotel.GuestServiceState;

namespace Game.Tests.Hotel;

/// <summary>Computer players play the shipped levels without a screen.</summary>
public class WholeLevelTests : HotelScene
{
    private static readonly Dictionary<string, BotSkill> Skills = new()
    {
        ["plain"] = BotSkill.Plain, ["clumsy"] = BotSkill.Clumsy, ["random"] = BotSkill.Random, ["asleep"] = BotSkill.Asleep,
    };

    [Fact]
    public void A_plain_player_wins_the_first_levels()
    {
        var hotel = HotelSimulation.Load(11);
        foreach (var level in hotel.Tables.HotelLevelConfigs.Take(3))
            Assert.All(Enumerable.Range(0, 5), seed => Assert.Equal(LevelOutcome.Won, hotel.Play(level.LevelId, seed).Outcome));
        Assert.Empty(Lines);
    }

    [Theory]
    [InlineData("plain")]
    [InlineData("clumsy")]
    [InlineData("random")]
    [InlineData("asleep")]
    public void Every_level_ends_and_nobody_stands_for_ever_or_slides(string skill)
    {
        var hotel = HotelSimulation.Load(11);
        var levels = hotel.Tables.HotelLevelConfigs;
        // With time to spare and nothing that loses at once, only the last guest's leaving can end a level.
        levels.ForEach(static level => (level.TimeOut, level.FailType, level.GoldOrderCount) = (2000, [], 0));
        Parallel.For(0, 90, seed =>
        {
            var floor = hotel.CreateFloor(new SimulatedHost(hotel.Tables, SimulatedHost.Usual(levels[seed % levels.Count].LevelId)) { UpgradeLevel = seed % 3 }, seed);
            var level = HotelSimulation.Play(floor, seed, Skills[skill], seed % 4 == 0 ? [601, 602] : null, new Watch(floor, seed).Look);
            Assert.True(level.Outcome != LevelOutcome.None && level.LastTime > 0, $"seed {seed} hangs with {string.Join(", ", floor.AllGuestsInMap)}");
            Assert.Equal(0, level.RemainGuestCount);
        });
        Assert.Empty(Lines);
    }

    [Fact]
    public void The_same_seed_plays_the_same_level_on_any_thread()
    {
        var hotel = HotelSimulation.Load(11);
        var results = Enumerable.Range(0, 8).AsParallel().AsOrdered().Select(run => hotel.Play(11005, seed: run % 2, BotSkill.Clumsy))
            .Select(static level => (level.Money, level.LevelPlayTime)).ToList();
        Assert.Equal(2, results.Distinct().Count());
    }

    private sealed class Watch(HotelFloor floor, int seed)
    {
        private const float LongestStand = 90;

        private readonly Dictionary<Character, (Vector2 Position, object State, double Since)> seen = [];

        public void Look()
        {
            foreach (var guest in floor.AllGuestsInMap)
                Look(guest, (guest.Status, guest.CurPatience), mayStand: guest is { Status: InRestZone or InLoverZone, IsRemainServices: false });
            foreach (var employee in floor.Staff) Look(employee, employee.WorkContainer?.CurWork ?? (object)0, mayStand: employee.WorkContainer is not { IsIdle: false });
        }

        private void Look(Character who, object state, bool mayStand)
        {
            var now = floor.Clock.Now;
            var known = seen.TryGetValue(who, out var last);
            if (who is { IsMoveing: true, IsOnEscalator: false, Ride: null } && !who.CAnimationName.Contains("run") && !who.CAnimationName.Contains("walk"))
                Assert.Fail($"seed {seed}: {who} slides as '{who.CAnimationName}'");
            if (!known || mayStand || last.Position != who.Position || !last.State.Equals(state)) seen[who] = (who.Position, state, now);
            else if (now - last.Since > LongestStand) Assert.Fail($"seed {seed}: {who} stands for ever");
        }
    }
}
