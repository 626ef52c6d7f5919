/*
 * Turns the plans of a map into the rows of its tables: levels, special guests, loop levels and
 * the help after losses. Add does the filling and takes goal and time from the measures, which are
 * found separately. WonBy and WonByCareful go the other way: they read a finished row and say how
 * many players ought to win it. A level is known by its position in Plans, from which its id,
 * chapter and rewards follow, so moving a plan changes all of these.
 */
using Game.Config;
using Game.Config.Hotel;
using static Game.Config.eBoosterType;
using static Game.Hotel.BoosterItems;
using static Game.Hotel.eConditionType;
using static Game.Hotel.eFaildConditionType;
using static Hotel.Catalogue;

namespace Hotel;

/// <summary>The levels of each map, and how they get harder when they repeat and easier when they were lost.</summary>
internal static class Levels
{
    /// <summary>
    /// An idea, guests, orders, and the goods that are ordered: all three unless some are named, and more of one that is named
    /// twice.
    /// </summary>
    public static readonly Dictionary<int, Plan[]> Plans = new()
    {
        [11] =
        [
            new Plan("Desk, room, till, broom", 9, 0).Every(6),
            new Plan("The bar", 7, 12, Drink).Every(5),
            new Plan("Two hands", 7, 13, Drink),
            new Plan("The kitchen", 6, 10, Drink, Food),
            new Plan("The laundry", 6, 8),
            new Plan("Likes", 6, 9).Every(9).Goal(Like).Gives(FlyingShoes),
            new Plan("The flying waiter", 8, 22).Of(Easy, Brisk).Every(5).Busy().With(MoveSpeedAddition),
            new Plan("The bench", 6, 7).Bench(12),
            new Plan("Taxi!", 7, 8).Asking(Taxi, 0.6f).Gives(Sweets),
            new Plan("Short tempers", 7, 8).Every(9).Of(Brisk),
            new Plan("Waste nothing", 7, 9).Of(Brisk).Never(Drop),
            new Plan("Smiles", 8, 7).Every(11).Goal(Satisfaction),
            new Plan("Golden orders", 7, 12).Of(Brisk).Marked(gold: 5),
            new Plan("The coach party", 8, 8).Every(30, party: 4).Batches(4),
            new Plan("The first hard day", 9, 11).Of(Brisk).Every(5).Bench(20).Asking(Taxi, 0.35f).Hard(),
            new Plan("Business people in a rush", 8, 9, Drink, Food).Every(9).Of(Hurried).Marked(rush: 5),
            new Plan("A heatwave: only lemonade", 7, 18, Drink).Batches(3).Goal(Like),
            new Plan("Nobody is turned away", 10, 8).Every(8).Never(MissGuest),
            new Plan("The right room", 10, 9).Of(Brisk).Every(5).Goal(MatchRoom).Gives(HelpingHand),
            new Plan("The morning after", 11, 8).Of(Brisk).Every(5),
            new Plan("The treasure hunt", 8, 12).Bench(20).Marked(presents: 7),
            new Plan("Against the clock", 14, 8, Drink, Towel).Every(4).Race(),
            new Plan("The last train: all by taxi", 9, 5).Every(8).Of(Brisk, Hurried).Asking(Taxi, 1).Goal(Like).Gives(Hourglass),
            new Plan("The banquet", 8, 18, Food, Food, Food, Drink).Batches(3).With(WorkTimeAddition),
            new Plan("The inspectors", 10, 8).Of(Brisk).Every(8).Goal(Satisfaction).Never(Drop).Hard(),
            new Plan("Blossom time", 9, 11).Every(14, party: 2).Bench(14).Marked(petals: 8),
            new Plan("Everybody wants a star", 10, 10).Of(Brisk).Rooms(1, 3).Every(6).Goal(MatchRoom),
            new Plan("No order is missed", 9, 12).Every(11).Of(Easy, Brisk).Asking(Taxi, 0.3f).Goal(Like).Never(MissOrder),
            new Plan("Swimmers in teams", 12, 14, Towel, Towel, Drink).Every(22, party: 3).Batches(3).Of(Brisk),
            new Plan("High season", 13, 13).Every(12).Bench(10).Asking(Taxi, 0.4f).Marked(gold: 3).Never(MissGuest).Hard(),
        ],
        [12] =
        [
            new Plan("Up by cable car, to one desk", 6, 5),
            new Plan("A long soak", 6, 11, Towel, Towel, Drink).Rooms(1, 2),
            new Plan("Souvenirs", 7, 4).Souvenirs(0.6f),
            new Plan("Cocoa for the ski school", 9, 12, Drink, Drink, Drink, Food).Every(22, party: 3).Batches(3).Goal(Like),
            new Plan("Snowed in", 8, 16).Of(Brisk).Marked(gold: 3).Hard().Gives(DoubleTips),
            new Plan("Double takings", 9, 8).Souvenirs(0.5f).With(CoinAddition),
            new Plan("Rest and quiet", 9, 7).Every(10).Goal(Satisfaction),
            new Plan("Day trippers buy the shop", 11, 3).Of(Brisk).Every(6).Souvenirs(1).Marked(presents: 4),
            new Plan("Regulars have their rooms", 11, 8).Of(Brisk).Every(7).Goal(MatchRoom),
            new Plan("The winter games", 10, 12).Every(22, party: 2).Souvenirs(0.5f).Goal(Like).Never(MissGuest).Hard(),
        ],
        [13] =
        [
            new Plan("Up by lift", 7, 6),
            new Plan("Curtain up", 7, 5).Asking(Stage, 0.6f),
            new Plan("One more game", 7, 5).Gamblers(4, 1),
            new Plan("Valet parking", 7, 5).Cars(3),
            new Plan("Opening night", 9, 8, Drink, Drink, Food).Every(22, party: 3).Asking(Stage, 1).Goal(Like).Hard(),
            new Plan("High rollers", 10, 16, Drink).Busy().Every(5).Gamblers(8, 2).Marked(gold: 3),
            new Plan("The motor club", 9, 6).Of(Brisk).Cars(6).Goal(MatchRoom),
            new Plan("Cake for the critics", 9, 6, Food, Food, Towel).Every(12).Goal(Satisfaction).Never(MissGuest),
            new Plan("Before the ship sails", 13, 8).Of(Brisk, Hurried).Every(5).Marked(rush: 5).Race(),
            new Plan("The gala", 11, 10).Every(9).Asking(Stage, 0.5f).Gamblers(4, 1).Cars(3).Hard(),
        ],
        [14] =
        [
            new Plan("Say cheese", 7, 6).Asking(Photo, 0.6f),
            new Plan("Too hot to check in", 7, 6).Of(Easy, Hot),
            new Plan("A table for two", 6, 5).Lovers(4, 12, Photo),
            new Plan("The serenade", 7, 6).Goal(Like).Lovers(4, 12, Musician),
            new Plan("High noon", 10, 12, Food, Food, Drink).Of(Hot).Every(18, party: 3).Hard(),
            new Plan("The photo club", 10, 11).Every(12).Asking(Photo, 0.5f).Goal(Satisfaction),
            new Plan("Flower garlands", 12, 20, Towel, Towel, Drink)
                .Every(6)
                .Busy()
                .Marked(petals: 8)
                .With(MoveSpeedAddition)
                .Of(Brisk),
            new Plan("The proposal", 8, 6).Every(14).Lovers(3, 24, Photo, Musician).Never(MissOrder),
            new Plan("Huts of their choice", 12, 8).Of(Brisk, Hot).Every(6).Goal(MatchRoom),
            new Plan("The wedding", 10, 9)
                .Of(Easy, Hot)
                .Every(26, party: 2)
                .Goal(Like)
                .Asking(Photo, 0.5f)
                .Lovers(6, 16, Photo, Musician)
                .Marked(gold: 3)
                .Never(MissGuest)
                .Hard(),
        ],
    };

    /// <summary>
    /// Used twice, for the chapter number and for the diamonds in Rewards, so that these fall on
    /// the last level of a chapter. The 30 levels of map 11 make six chapters, the 10 of another
    /// map two.
    /// </summary>
    private const int ChapterLength = 5;
    /// <summary>
    /// Counts from the start of the first map only. The three methods about winning all use it, so
    /// a change moves their limits together.
    /// </summary>
    private const int GentleLevels = 4;

    // A hotel's last level dresses the staff for the next: for the snow, and for the lagoon.
    private static readonly Dictionary<int, int[]> Outfits = new() { [11] = [701, 704], [13] = [702, 703] };

    /// <summary>
    /// Expects a set whose map has an entry in Plans; another map number throws. It appends without
    /// looking for earlier rows, so it is to be called once for each set.
    /// </summary>
    public static void Add(MapCfgSet set, Dictionary<int, Measure> measures)
    {
        foreach (var (index, plan) in Plans[set.Map.MapId].Index())
        {
            var row = plan.Row;
            var number = index + 1;
            // The map's number goes in front of the level's, so ids are unique over all maps and a
            // division by MapGrade gives the map back, as WonBy does. The third level of map 11 is
            // 11003.
            row.LevelId = set.Map.MapId * HotelConfigManager.MapGrade + number;
            row.LevelNumber = number;
            // Counted from 0, levels 0 to 4 give chapter 1, and 5 to 9 chapter 2.
            row.Chapter = index / ChapterLength + 1;
            row.Reward = string.Join(';', Rewards(set.Map.MapId, number, plan));
            // A level without a measure is no error here. Its row is added all the same, and
            // Checks.Run asks for a balance run if the goal is below 1.
            if (measures.GetValueOrDefault(row.LevelId) is { } measure)
            {
                row.ObjectiveValue = measure.Goal;
                row.TimeOut = measure.Seconds;
            }
            // The guests get their level here, because a plan does not know its own position.
            // Visitors is read again two lines on, and must yield the same objects for the ids to
            // arrive in the set.
            plan.Visitors.ForEach(guest => guest.LevelId = row.LevelId);
            set.HotelLevelConfigs.Add(row);
            set.SpecialGuestConfigs.AddRange(plan.Visitors);
        }
        // Three rounds, the same for each map: goals of 10, 20 and 30, for 3, 4 and 5 diamonds.
        set.HotelLoopLevelConfigs.AddRange(
            Enumerable
                .Range(1, 3)
                .Select(round => new HotelLoopLevelConfig
                {
                    Id = round,
                    ObjectiveValue0 = 10 * round,
                    RoomStayTime = [0, 0],
                    Chapter = [5],
                    Reward1 = $"{Diamonds},{2 + round}",
                })
        );
        // The first row is for two or three losses, the second for four and more, with 999 as the
        // upper end. A single loss brings no help. The ranges must not overlap, or two rows would
        // fit one player.
        set.DynamicDifficultyConfigs.AddRange([
            Easier(1, 2, 3, patience: 1.4f, work: 0.8f, pause: 1, queue: 4),
            Easier(2, 4, 999, patience: 1.9f, work: 0.7f, pause: 1.1f, queue: 2),
        ]);
    }

    /// <summary>
    /// Yields up to three sorts of reward, which Add joins with semicolons. The last level of map
    /// 11 gets "101,5;701,1;704,1"; a level with nothing to give gets an empty text.
    /// </summary>
    private static IEnumerable<string> Rewards(int map, int number, Plan plan)
    {
        if (plan.Gift is { } gift)
            yield return gift;
        // Diamonds and shell rooms both have the number 101. In a reward it means diamonds, as
        // rewards are numbered apart from facilities.
        if (number % ChapterLength == 0)
            yield return $"{Diamonds},5";
        // Length is read from Plans, so the outfits move along when a level is added at the end.
        // Maps without an entry in Outfits yield nothing.
        if (number == Plans[map].Length)
            foreach (var outfit in Outfits.GetValueOrDefault(map, []))
                yield return $"{outfit},1";
    }

    /// <summary>
    /// The share of players who are to win it at the first try. After the gentle levels each hotel gets a little harder from level to
    /// level, and its hard levels stand out.
    /// </summary>
    public static float WonBy(HotelLevelConfig row)
    {
        var map = row.LevelId / HotelConfigManager.MapGrade;
        // Has to come first: for level 1 of map 11 the progress below would be negative, and the
        // share would rise above 0.95.
        if (IsGentle(row))
            return 0.995f;
        var first = map == Maps[0] ? GentleLevels + 1 : 1;
        // Runs from 0 at the first level that counts to 1 at the last. Without the cast,
        // whole-number division would give 0 up to the last level. Level 15 of map 11 gets 10 / 25
        // = 0.4, hence 0.914, and 0.814 because it is hard. A hotel needs at least two such
        // levels, or this divides by zero.
        var progress = (float)(row.LevelNumber - first) / (Plans[map].Length - first);
        return float.Lerp(0.95f, 0.86f, progress) - (row.LevelType ? 0.1f : 0);
    }

    /// <summary>
    /// The least share of careful players who are to win it at the first try. The first levels after the gentle ones are kind to
    /// slow hands; a hard level asks for quick ones, or for the help after a loss.
    /// </summary>
    public static float WonByCareful(HotelLevelConfig row) =>
        (row.LevelId - Maps[0] * HotelConfigManager.MapGrade - GentleLevels) switch
        {
            1 or 2 => 0.4f,
            3 => 0.25f,
            _ => row.LevelType ? 0 : 0.1f,
        };

    /// <summary>One of the very first levels, which even the clumsy player wins.</summary>
    public static bool IsGentle(HotelLevelConfig row) => row.LevelId <= Maps[0] * HotelConfigManager.MapGrade + GentleLevels;

    // Slow players are helped most by guests who wait longer and stand in a shorter line.
    private static DynamicDifficultyConfig Easier(
        int id,
        int fewest,
        int most,
        float patience,
        float work,
        float pause,
        int queue
    ) =>
        new()
        {
            Id = id,
            FailRange = [fewest, most],
            TimelineAdjust = pause,
            CheckInLimit = queue,
            RoomServiceLimit = 4,
            GeneratorTimeLimitAdjust = 0.5f,
            PatienceAdjust = patience,
            TimeCostAdjust = work,
            TimeCleanAdjust = work,
            TimeRestAdjust = [5, 6],
        };
}
