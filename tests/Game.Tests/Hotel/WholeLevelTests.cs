/*
 * Plays whole hotel levels with bots in the simulation and checks that they end, can be repeated
 * and leave the floor clean. The tests load a hotel, adjust its level tables, and run many seeds
 * in parallel, each on a floor of its own. A Watch looks at the characters after every step and
 * fails the test when one slides, jumps or stands too long, while Interfere plays the part of a
 * restless player. The tables are shared by the parallel runs, so they are changed before those
 * start.
 */
using System.Numerics;
using Game.Hotel;
using static Game.Hotel.GuestServiceState;

namespace Game.Tests.Hotel;

/// <summary>Computer players play the shipped levels without a screen.</summary>
public class WholeLevelTests : HotelScene
{
    /// <summary>
    /// The theory passes a skill by name, and a name that is missing here throws.
    /// </summary>
    private static readonly Dictionary<string, BotSkill> Skills = new()
    {
        ["plain"] = BotSkill.Plain,
        ["clumsy"] = BotSkill.Clumsy,
        ["random"] = BotSkill.Random,
        ["asleep"] = BotSkill.Asleep,
    };

    [Fact]
    public void APlainPlayerWinsTheFirstLevels()
    {
        var hotel = HotelSimulation.Load(Hotels.Seaside);
        foreach (var level in hotel.Tables.HotelLevelConfigs.Take(3))
            Assert.All(Enumerable.Range(0, 5), seed => Assert.Equal(LevelOutcome.Won, hotel.Play(level.LevelId, seed).Outcome));
        Assert.Empty(Lines);
    }

    [Theory]
    [InlineData("plain")]
    [InlineData("clumsy")]
    [InlineData("random")]
    [InlineData("asleep")]
    public void EveryLevelEndsAndNobodyStandsForEverOrSlides(string skill)
    {
        foreach (var mapId in new[] { Hotels.Seaside, Hotels.Lodge, Hotels.Palace, Hotels.Lagoon })
            PlayAll(HotelSimulation.Load(mapId), skill);
        Assert.Empty(Lines);
    }

    [Theory]
    [InlineData(Hotels.Seaside)]
    [InlineData(Hotels.Lodge)]
    [InlineData(Hotels.Palace)]
    [InlineData(Hotels.Lagoon)]
    public void ChancesBoostersPausesAndSlowFramesLeaveNothingBehindForTheNextLevel(int mapId)
    {
        var hotel = HotelSimulation.Load(mapId);
        var levels = hotel.Tables.HotelLevelConfigs;
        // Two ways to lose and impatient guests make offers of another chance likely. The rows are
        // changed before the parallel runs, which all read them.
        levels.ForEach(static level =>
        {
            level.FailType = [1, 3];
            level.GuestDriveLimit = 3;
            level.GuestDriveInterval = [2, 9];
        });
        Parallel.For(0, 12, seed =>
        {
            var dice = new Dice(seed);
            var host = new SimulatedHost(hotel.Tables, new LevelTerms(0));
            var floor = hotel.CreateFloor(host, seed);
            var level = floor.LevelCollection;
            var bot = new HotelBot(floor, BotSkill.Clumsy, seed);
            // All three rounds use the same floor, host and bot. Anything that one level leaves
            // behind is therefore still there when the next one starts, and the checks after Start
            // find it.
            for (var round = 0; round < 3; round++)
            {
                host.Terms = SimulatedHost.Usual(dice.Pick(levels).LevelId) with
                {
                    IsLevelOrderAccelerate = round == 1,
                    MoreCoinOrders = 2,
                    EasterEggOrders = 2,
                };
                Assert.True(level.Start());
                Assert.Equal(
                    (0, 0, 0),
                    (
                        floor.AllGuestsInMap.Count,
                        floor.Waiter.TakeGoodsCout(),
                        floor.Vehicles.Count(static vehicle => vehicle is HotelCar or HotelTaxi)
                    )
                );
                Assert.DoesNotContain(Enum.GetValues<MapPointQueueType>(), floor.Queues.ExistGuestInQueue);
                // A new Watch for each round, because positions remembered from the last level
                // would look like jumps.
                var watch = new Watch(floor, seed);
                for (var frame = 0; level.IsInPlay; frame++)
                {
                    // With steps of 0.01 to 0.2 seconds, 50,000 frames are between 500 and 10,000
                    // seconds of play, after which the level counts as hanging.
                    Assert.True(frame < 50_000, $"seed {seed} hangs with {string.Join(", ", floor.AllGuestsInMap)}");
                    var dt = dice.Between(0.01f, 0.2f);
                    var roll = dice.Below(3000);
                    bot.Tick(dt);
                    floor.Tick(dt);
                    watch.Look();
                    // Comes after the look, so what it sets off is seen by the Watch one frame
                    // later.
                    Interfere(level, host, roll);
                }
            }
        });
        Assert.Empty(Lines);
    }

    [Fact]
    public void TheSameSeedPlaysTheSameLevelOnAnyThread()
    {
        var hotel = HotelSimulation.Load(Hotels.Seaside);
        var results = Enumerable
            .Range(0, 8)
            .AsParallel()
            .AsOrdered()
            .Select(run => hotel.Play(11005, seed: run % 2, BotSkill.Clumsy))
            .Select(static level => (level.Money, level.LevelPlayTime))
            .ToList();
        // Two seeds were played, four times each.
        Assert.Equal(2, results.Distinct().Count());
    }

    private static void PlayAll(HotelSimulation hotel, string skill)
    {
        var levels = hotel.Tables.HotelLevelConfigs;
        // There is time enough and nothing loses at once, so a level can only end when the last guest leaves.
        levels.ForEach(static level =>
        {
            level.TimeOut = 2000;
            level.FailType = [];
            level.GoldOrderCount = 0;
        });
        // Hot guests wait for the fountain as long as the level lasts.
        if (skill == "asleep")
            hotel.Tables.GuestGroupConfigs.ForEach(static group => group.HotDuration = 0);
        // The seed also picks the level, the upgrades and the boosters. Seed 8, for example, plays
        // with upgrade level 2 (8 % 3) and with both boosters (8 % 4 is 0).
        Parallel.For(0, 60, seed =>
        {
            var terms = SimulatedHost.Usual(levels[seed % levels.Count].LevelId);
            var floor = hotel.CreateFloor(new SimulatedHost(hotel.Tables, terms) { UpgradeLevel = seed % 3 }, seed);
            var level = HotelSimulation.Play(
                floor,
                seed,
                Skills[skill],
                seed % 4 == 0 ? [BoosterItems.FlyingShoes, BoosterItems.Hourglass] : null,
                new Watch(floor, seed).Look
            );
            Assert.True(
                level.Outcome != LevelOutcome.None && level.LastTime > 0,
                $"seed {seed} hangs with {string.Join(", ", floor.AllGuestsInMap)}"
            );
            Assert.Equal(0, level.RemainGuestCount);
        });
    }

    /// <summary>Answers an offer, or does now and then what a player may do at any time. The fourth chance is the last one.</summary>
    private static void Interfere(HotelLevelCollection level, SimulatedHost host, int roll)
    {
        // An offer is dealt with before the roll is looked at. Giving up sets the flag here, and
        // the next condition ends the level in the same call. Without an offer, a roll of 0 quits,
        // 1 to 5 spend a booster, 6 to 29 pause, 30 to 999 resume, and higher ones do nothing.
        if (level.IsOffering && level.BuyReviveCnt == 4)
            level.GiveUpChance = true;
        if (level.GiveUpChance)
            level.End();
        else if (level.IsOffering)
            level.TakeChance(level.FaildReason.Count > 0 ? LevelChanceType.OrderSkipped : LevelChanceType.GuestOver);
        else if (roll == 0)
            level.Quit();
        else if (roll <= 5)
            // The boosters are the items from 601 to 605.
            host.Spend(level, 600 + roll, gift: false);
        else if (roll < 30)
            level.Pause();
        else if (roll < 1000)
            level.Resume();
    }

    /// <summary>Looks at every character after each step of a level, and finds those who slide, jump or never move on.</summary>
    private sealed class Watch(HotelFloor floor, int seed)
    {
        /// <summary>
        /// In seconds of the floor's clock.
        /// </summary>
        private const float LongestStand = 90;
        private const float LongestStep = 80;

        /// <summary>
        /// Since is the time of the last change. It is kept as it is while a character stands
        /// still, and so the standing time adds up.
        /// </summary>
        private readonly Dictionary<Character, (Vector2 Position, object State, double Since)> seen = [];

        public void Look()
        {
            // Patience is part of the state, so a guest who stands but loses patience still counts
            // as changing.
            foreach (var guest in floor.AllGuestsInMap)
                Look(guest, (guest.Status, guest.CurPatience), MayStand(guest));
            foreach (var employee in floor.Staff)
                Look(
                    employee,
                    employee.WorkContainer?.CurWork ?? (object)0,
                    mayStand: employee.WorkContainer is null or { IsIdle: true }
                );
        }

        private bool MayStand(Guest guest)
        {
            var hasAllOrders = guest is { Status: InRestZone or InLoverZone, IsRemainServices: false };
            return hasAllOrders || guest.IsGoldOederNow || WaitsForTap(guest);
        }

        // These guests have no patience to lose, and wait for the player's tap.
        private bool WaitsForTap(Guest guest) =>
            guest.Visited is FountainComponent or StageComponent && guest.Visited.WorkFor(floor.Waiter) == eCanWorkReason.OK;

        private void Look(Character who, object state, bool mayStand)
        {
            var now = floor.Clock.Now;
            if (!seen.TryGetValue(who, out var last))
            {
                seen[who] = (who.Position, state, now);
                return;
            }

            var hasMoved = last.Position != who.Position;
            // An escalator or a ride moves a character without any steps, so those are left out of
            // the check for sliding.
            var isOnFoot = who is { IsMoveing: true, IsOnEscalator: false, Ride: null };
            var movesLegs = who.CAnimationName.Contains("run") || who.CAnimationName.Contains("walk");
            if (hasMoved && isOnFoot && !movesLegs)
                Assert.Fail($"seed {seed}: {who} slides as '{who.CAnimationName}'");
            if (who is Guest { IsShown: true, Ride: null } && Vector2.Distance(last.Position, who.Position) > LongestStep)
                Assert.Fail($"seed {seed}: {who} jumps from {last.Position} to {who.Position}");
            // Moving, a new state or a good reason to stand starts the time afresh. Otherwise the
            // old entry stays: someone who stands since second 100 fails at the first look after
            // second 190.
            if (hasMoved || mayStand || !last.State.Equals(state))
                seen[who] = (who.Position, state, now);
            else if (now - last.Since > LongestStand)
                Assert.Fail($"seed {seed}: {who} stands for ever");
        }
    }
}
