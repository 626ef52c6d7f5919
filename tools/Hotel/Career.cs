using Game.Config.Hotel;
using Game.Hotel;

namespace Hotel;

/// <summary>A level's goal and time, as they were measured.</summary>
sealed record Measure(int Level, int Goal, int Seconds);

/// <summary>
/// Plays a map's levels in order, each many times, as somebody who buys the cheapest upgrades from what each win pays.
/// She starts each map without coins and uses no booster, second chance or lesson's guest, so a real player has it no harder.
/// </summary>
sealed class Career(MapCfgSet set, MapLayout layout, int games)
{
    public const string Heading =
        "level  goal              time  lasts  usual  plain  clumsy  bare  helped  pays  upgrades  idea";
    const int FirstWithUpgrades = 11004;
    const int Unhurried = 900;

    readonly HotelSimulation hotel = new(set, layout, HotelConfigManager.Instance.HotelGlobalConfig);
    readonly Dictionary<int, int> owned = [];

    // Bought, and the level from which it is there.
    readonly Dictionary<int, int> ordered = [];
    int coins;

    /// <summary>Sets each level's time and goal so that the planned share of players wins it.</summary>
    public IEnumerable<Measure> Balance() =>
        Through(
            (plan, row) =>
            {
                Func<int, BotSkill> skill = plan.IsGentle ? _ => BotSkill.Clumsy : Usual;
                row.TimeOut = Unhurried;
                row.ObjectiveValue = 1;
                var spans = Play(row, skill, owned).Select(game => game.Seconds).Order().ToList();
                row.TimeOut = RoundUp(
                    plan.IsRace ? spans[games / 2] * 0.8f : spans[games * 9 / 10] + (plan.IsGentle ? 25 : 5),
                    10
                );
                var played = Play(row, skill, owned);
                var scores = played.Where(game => !game.HadMishap).Select(game => game.Score).ToList();
                var step = row.ObjectiveType == 0 ? 5 : 1;
                // Where mishaps alone lose too many games, the goal still asks for something.
                var winners = Math.Min(plan.Wins * games, scores.Count * 0.98f);
                row.ObjectiveValue = scores
                    .Select(score => Math.Max(score / step, 1) * step)
                    .Distinct()
                    .Order()
                    .DefaultIfEmpty(step)
                    .MinBy(goal => Math.Abs(scores.Count(score => score >= goal) - winners));
                return (played, new Measure(row.LevelId, row.ObjectiveValue, row.TimeOut));
            }
        );

    /// <summary>
    /// A line of the table for each level. "Bare" is the usual player without any upgrade, "helped" the same after many losses.
    /// </summary>
    public IEnumerable<string> Report(List<string> faults) =>
        Through(
            (plan, row) =>
            {
                Game[][] runs =
                [
                    Play(row, Usual, owned),
                    Play(row, _ => BotSkill.Plain, owned),
                    Play(row, _ => BotSkill.Clumsy, owned),
                    Play(row, Usual, []),
                    Play(row, Usual, owned, set.DynamicDifficultyConfigs[^1]),
                ];
                var usual = runs[0];
                var wins = Array.ConvertAll(runs, run => 100 * run.Count(game => game.Outcome == LevelOutcome.Won) / games);
                faults.AddRange(Faults(row, [.. runs.SelectMany(run => run)]));
                return (
                    usual,
                    $"{row.LevelId}  {row.ObjectiveValue, 4} {HotelLevelCollection.ConvertToCondition(row.ObjectiveType), -12} {row.TimeOut, 4}s {usual.Average(game => game.Seconds), 5:0}s "
                        + $"{wins[0], 5}% {wins[1], 5}% {wins[2], 6}% {wins[3], 4}% {wins[4], 6}% {Pay(usual), 5} {owned.Values.Sum(), 9}  {plan.Idea}"
                );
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

    // From brisk and sure to slow and a little careless.
    static BotSkill Usual(int seed)
    {
        var slowness = seed * 0.618034f % 1;
        return new(float.Lerp(0.5f, 1.5f, slowness), 0.1f * slowness * slowness);
    }

    // Not everybody buys all that she can: up to half of the facilities are a level behind.
    static Dictionary<int, int> Thrifty(Dictionary<int, int> upgrades, int seed)
    {
        var dice = new Dice(seed);
        var share = dice.Between(0, 0.5f);
        return upgrades.ToDictionary(upgrade => upgrade.Key, upgrade => upgrade.Value - (dice.Between(0, 1) < share ? 1 : 0));
    }

    static IEnumerable<string> Faults(HotelLevelConfig row, Game[] played)
    {
        if (Array.Exists(played, game => game.Outcome == LevelOutcome.None))
            yield return $"Level {row.LevelId} hangs.";
        if (!Array.Exists(played, game => game.Outcome == LevelOutcome.Won))
            yield return $"Level {row.LevelId} is never won: dotnet run -c Release --project tools/Hotel -- balance";
    }

    static int RoundUp(float value, int step) => (int)MathF.Ceiling(value / step) * step;

    static int Pay(Game[] played) =>
        (int)played.Where(game => !game.HadMishap).Select(game => game.Coins).DefaultIfEmpty().Average();

    IEnumerable<T> Through<T>(Func<Plan, HotelLevelConfig, (Game[] Played, T Result)> visit)
    {
        set.CreateAllHotelLevelConfigs();
        foreach (var plan in Levels.Plans[set.Map.MapId])
        {
            Shop(plan.Row.LevelId);
            var (played, result) = visit(plan, plan.Row);
            coins += Pay(played);
            yield return result;
        }
    }

    void Shop(int levelId)
    {
        while (
            levelId >= FirstWithUpgrades
            && set
                .HotelUpgradeConfigs.Where(row =>
                    row.Coins > 0 && row.Level == owned.GetValueOrDefault(row.ItemId) && !ordered.ContainsKey(row.ItemId)
                )
                .MinBy(row => row.Coins)
                is { } cheapest
            && cheapest.Coins <= coins
        )
        {
            coins -= cheapest.Coins;
            // A level and its windows take about two and a half minutes.
            ordered[cheapest.ItemId] = levelId + RoundUp(cheapest.DeliveryTime, 150) / 150;
        }
        foreach (var (id, _) in ordered.Where(order => order.Value <= levelId).ToList())
        {
            ordered.Remove(id);
            owned[id] = owned.GetValueOrDefault(id) + 1;
        }
    }

    Game[] Play(
        HotelLevelConfig row,
        Func<int, BotSkill> skill,
        Dictionary<int, int> upgrades,
        DynamicDifficultyConfig? help = null
    ) =>
        [
            .. Enumerable
                .Range(0, games)
                .AsParallel()
                .AsOrdered()
                .Select(seed =>
                {
                    var level = HotelSimulation.Play(
                        hotel.CreateFloor(new Owner(set, row.LevelId, Thrifty(upgrades, seed), help), seed),
                        seed,
                        skill(seed)
                    );
                    return new Game(
                        level.Outcome,
                        level.GetCurrent(),
                        level.FaildReason.Count > 0,
                        level.LevelPlayTime,
                        level.CalMoney()
                    );
                }),
        ];

    sealed record Game(LevelOutcome Outcome, int Score, bool HadMishap, float Seconds, int Coins);

    sealed class Owner(MapCfgSet tables, int levelId, Dictionary<int, int> upgrades, DynamicDifficultyConfig? help)
        : SimulatedHost(tables, Usual(levelId) with { Difficulty = help })
    {
        public override int? LevelOf(int itemId) => upgrades.GetValueOrDefault(itemId);
    }
}
