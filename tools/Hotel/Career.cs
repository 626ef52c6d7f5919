using Game.Config.Hotel;
using Game.Hotel;

namespace Hotel;

/// <summary>A level's goal and time, as they were measured.</summary>
internal sealed record Measure(int Level, int Goal, int Seconds);

/// <summary>
/// Plays a map's levels in order, each many times, with a player who buys the cheapest upgrades from what each win pays. She
/// starts each map without coins and uses no booster, second chance or lesson's guest, so it is no harder for a real player.
/// </summary>
internal sealed class Career(MapCfgSet set, MapLayout layout, int games)
{
    public const string Heading =
        "level  goal              time  lasts   idle  open  usual  lost 2  lost 4  shoes  late  careful  lost 2  lost 4  clumsy  pays  upgrades  idea";
    private const int FirstWithUpgrades = 11004;
    private const int Unhurried = 900;

    // Seconds that a level and its windows take.
    private const int LevelTakes = 150;

    // The least share of careful players who win with the most help.
    private const float WonWithHelp = 0.6f;

    // A late player has the upgrades that others had this many levels earlier.
    private const int Late = 3;

    private readonly HotelSimulation hotel = new(set, layout, HotelConfigManager.Instance.HotelGlobalConfig);
    private readonly Dictionary<int, int> owned = [];

    // Upgrades that are paid but not delivered, with the level from which they can be used.
    private readonly Dictionary<int, int> ordered = [];

    // What she owned at each level so far.
    private readonly List<Dictionary<int, int>> history = [];
    private int coins;

    private DynamicDifficultyConfig FirstHelp => set.DynamicDifficultyConfigs[0];

    private DynamicDifficultyConfig MostHelp => set.DynamicDifficultyConfigs[^1];

    /// <summary>Sets each level's time and goal so that the planned share of players wins it.</summary>
    public IEnumerable<Measure> Balance() =>
        Through(
            (plan, row) =>
            {
                Func<int, BotSkill> skill = Levels.IsGentle(row) ? _ => BotSkill.Clumsy : Usual;
                // First without a clock and with the lowest goal, to see how long the guests take.
                row.TimeOut = Unhurried;
                row.ObjectiveValue = 1;
                row.TimeOut = TimeFor(plan, row, Play(row, skill, owned));
                var played = Play(row, skill, owned);
                var byCareful = Play(row, _ => BotSkill.Careful, owned);
                var byHelped = Play(row, _ => BotSkill.Careful, owned, MostHelp);
                // The goal loses at least as many games as the mishaps, so that it asks for something where they lose too many.
                var mishaps = (float)played.Count(game => game.HadMishap) / games;
                int[] goals =
                [
                    GoalFor(row, played, Math.Min(Levels.WonBy(row), 1 - 2 * mishaps)),
                    MostFor(row, byCareful, Levels.WonByCareful(row)),
                    MostFor(row, byHelped, WonWithHelp),
                ];
                row.ObjectiveValue = goals.Min();
                return (played, new Measure(row.LevelId, row.ObjectiveValue, row.TimeOut));
            }
        );

    /// <summary>
    /// A line of the table for each level: how long the waiter has nothing to do, and how many of each kind of player win. Levels
    /// that hang or are never won become faults.
    /// </summary>
    public IEnumerable<string> Report(List<string> faults) =>
        Through(
            (plan, row) =>
            {
                var usual = Play(row, Usual, owned);
                (int Width, Game[] Played)[] kinds =
                [
                    (5, usual),
                    (7, Play(row, Usual, owned, FirstHelp)),
                    (7, Play(row, Usual, owned, MostHelp)),
                    (6, Play(row, Usual, owned, booster: BoosterItems.FlyingShoes)),
                    (5, Play(row, Usual, history[Math.Max(history.Count - 1 - Late, 0)])),
                    (8, Play(row, _ => BotSkill.Careful, owned)),
                    (7, Play(row, _ => BotSkill.Careful, owned, FirstHelp)),
                    (7, Play(row, _ => BotSkill.Careful, owned, MostHelp)),
                    (7, Play(row, _ => BotSkill.Clumsy, owned)),
                ];
                faults.AddRange(Faults(row, [.. kinds.SelectMany(kind => kind.Played)]));
                var goal = $"{row.ObjectiveValue, 4} {HotelLevelCollection.ConvertToCondition(row.ObjectiveType), -12}";
                var time = $"{row.TimeOut, 4}s {usual.Average(game => game.Seconds), 5:0}s";
                var idle = $"{100 * usual.Average(game => game.Idle), 5:0}%";
                var open = $"{usual.Average(game => game.Open), 5:0.0}";
                var won = string.Join(" ", kinds.Select(kind => $"{Wins(kind.Played)}%".PadLeft(kind.Width + 1)));
                var line =
                    $"{row.LevelId}  {goal} {time} {idle} {open} {won} {Pay(usual), 5} {owned.Values.Sum(), 9}  {plan.Idea}";
                return (usual, line);
            }
        );

    public IEnumerable<string> Check() =>
        Through(
                (_, row) =>
                {
                    var played = Play(row, Usual, owned);
                    return (played, Faults(row, played));
                }
            )
            .SelectMany(faults => faults);

    // The usual players, from quick and careful to slow and a little careless. Steps of the golden ratio spread any number of
    // them evenly.
    private static BotSkill Usual(int seed)
    {
        var slowness = seed * 0.618034f % 1;
        return new(float.Lerp(0.5f, 1.5f, slowness), 0.1f * slowness * slowness);
    }

    // Not every player buys all upgrades that she can afford: up to half of the facilities are a level behind.
    private static Dictionary<int, int> Thrifty(Dictionary<int, int> upgrades, int seed)
    {
        var dice = new Dice(seed);
        var share = dice.Between(0, 0.5f);
        return upgrades.ToDictionary(upgrade => upgrade.Key, upgrade => upgrade.Value - (dice.Between(0, 1) < share ? 1 : 0));
    }

    private static IEnumerable<string> Faults(HotelLevelConfig row, Game[] played)
    {
        if (Array.Exists(played, game => game.Outcome == LevelOutcome.None))
            yield return $"Level {row.LevelId} hangs.";
        if (!Array.Exists(played, game => game.Outcome == LevelOutcome.Won))
            yield return $"Level {row.LevelId} is never won: dotnet run -c Release --project tools/Hotel -- balance";
    }

    private int TimeFor(Plan plan, HotelLevelConfig row, Game[] played)
    {
        // The clock of a race leaves out the end of a usual game.
        if (plan.IsRace)
            return RoundUp(SecondsOf(played, percent: 50) * 0.9f, 10);
        // Else nearly everybody is through, and so are the careful players with help.
        var usual = SecondsOf(played, percent: 90) + (Levels.IsGentle(row) ? 25 : 5);
        var careful = SecondsOf(Play(row, _ => BotSkill.Careful, owned, MostHelp), percent: 90);
        return RoundUp(Math.Max(usual, careful), 10);
    }

    /// <summary>The time after which this percentage of the games is over.</summary>
    private static float SecondsOf(Game[] played, int percent) =>
        played.Select(game => game.Seconds).Order().ElementAt(played.Length * percent / 100);

    /// <summary>The goal that this share of the games would have reached.</summary>
    private int GoalFor(HotelLevelConfig row, Game[] played, float share)
    {
        var scores = played.Where(game => !game.HadMishap).Select(game => game.Score).ToList();
        // Goals in bells are whole fives.
        var step = row.ObjectiveType == 0 ? 5 : 1;
        var goals = scores.Select(score => Math.Max(score / step, 1) * step).Distinct().Order().DefaultIfEmpty(step);
        return goals.MinBy(goal => Math.Abs(scores.Count(score => score >= goal) - share * games));
    }

    /// <summary>
    /// The highest goal at which this share of the games is still won. Where mishaps decide, no goal is low enough.
    /// </summary>
    private int MostFor(HotelLevelConfig row, Game[] played, float share) =>
        played.Count(game => !game.HadMishap) > share * games ? GoalFor(row, played, share) : int.MaxValue;

    private static int RoundUp(float value, int step) => (int)MathF.Ceiling(value / step) * step;

    private static int Pay(Game[] played) =>
        (int)played.Where(game => !game.HadMishap).Select(game => game.Coins).DefaultIfEmpty().Average();

    private int Wins(Game[] played) => 100 * played.Count(game => game.Outcome == LevelOutcome.Won) / games;

    /// <summary>
    /// Visits the map's levels in order. Before each she buys the upgrades that she can afford; the games played there pay for
    /// the next.
    /// </summary>
    private IEnumerable<T> Through<T>(Func<Plan, HotelLevelConfig, (Game[] Played, T Result)> visit)
    {
        set.CreateAllHotelLevelConfigs();
        foreach (var plan in Levels.Plans[set.Map.MapId])
        {
            Shop(plan.Row.LevelId);
            history.Add(new(owned));
            var (played, result) = visit(plan, plan.Row);
            coins += Pay(played);
            yield return result;
        }
    }

    private void Shop(int levelId)
    {
        while (levelId >= FirstWithUpgrades && Cheapest() is { } cheapest && cheapest.Coins <= coins)
        {
            coins -= cheapest.Coins;
            var levelsUntilDelivery = (int)Math.Ceiling((double)cheapest.DeliveryTime / LevelTakes);
            ordered[cheapest.ItemId] = levelId + levelsUntilDelivery;
        }
        foreach (var (id, _) in ordered.Where(order => order.Value <= levelId).ToList())
        {
            ordered.Remove(id);
            owned[id] = owned.GetValueOrDefault(id) + 1;
        }
    }

    private HotelUpgradeConfig? Cheapest() =>
        set
            .HotelUpgradeConfigs.Where(row =>
                row.Coins > 0 && row.Level == owned.GetValueOrDefault(row.ItemId) && !ordered.ContainsKey(row.ItemId)
            )
            .MinBy(row => row.Coins);

    private Game[] Play(
        HotelLevelConfig row,
        Func<int, BotSkill> skill,
        Dictionary<int, int> upgrades,
        DynamicDifficultyConfig? help = null,
        int? booster = null
    ) =>
        [
            .. Enumerable
                .Range(0, games)
                .AsParallel()
                .AsOrdered()
                .Select(seed => PlayOnce(new Owner(set, row.LevelId, Thrifty(upgrades, seed), help), seed, skill(seed), booster)),
        ];

    private Game PlayOnce(Owner owner, int seed, BotSkill skill, int? booster)
    {
        var floor = hotel.CreateFloor(owner, seed);
        var idle = 0;
        var wishes = 0;
        var level = HotelSimulation.Play(floor, seed, skill, booster is { } item ? [item] : null, () =>
        {
            if (floor.Waiter is { IsInService: false, WorkContainer.IsIdle: true })
                idle++;
            wishes += floor.AllGuestsInMap.Count(static guest => guest.Wish is not null);
        });
        return new Game(
            level.Outcome,
            level.GetCurrent(),
            level.FaildReason.Count > 0,
            level.LevelPlayTime,
            idle * HotelSimulation.Frame / level.LevelPlayTime,
            wishes * HotelSimulation.Frame / level.LevelPlayTime,
            level.CalMoney()
        );
    }

    private sealed record Game(LevelOutcome Outcome, int Score, bool HadMishap, float Seconds, float Idle, float Open, int Coins);

    /// <summary>A player at this level, with her upgrades and the help that she gets.</summary>
    private sealed class Owner(MapCfgSet tables, int levelId, Dictionary<int, int> upgrades, DynamicDifficultyConfig? help)
        : SimulatedHost(tables, SimulatedHost.Usual(levelId) with { Difficulty = help })
    {
        public override int? LevelOf(int itemId) => upgrades.GetValueOrDefault(itemId);
    }
}
