/*
 * Lets 200 simulated players live thirty days and prints how their purses fare. Print loads the
 * configurations, builds a PurseLife for each player and has each live the month, which yields one
 * PurseDay for each day. The tables then read these results in two shapes: lives, ordered by
 * player and day, and month, the same days in one flat list. Events and rooms also need the
 * players themselves, which hold what spans several days, such as contest points and finished
 * rooms.
 */
using Engine;
using Game.Config.Activity;
using Game.Config.BranchMap;
using Game.Config.Hotel;
using Game.Config.Rooms;
using Game.Config.Season;
using Game.Events.Activity;
using Game.Events.Cooking;
using Game.Tasks;

namespace Levels;

/// <summary>
/// Thirty days of average players who buy nothing: what comes in, what goes out, and what is left in the evening.
/// </summary>
public static class Purse
{
    private const int Players = 200;
    private const int Days = 30;

    public static void Print()
    {
        // The reset and all the configurations come before the first PurseLife is built.
        Host.Reset(1);
        ActivityConfigManager.Instance.InitConfig();
        QZ7CfgMapEtcConfigManager.Instance.InitConfig();
        CookingModel.ConfigMgr.InitConfig(TestSchedule.ConfigOf(CookingModel.Type));
        HotelConfigManager.Instance.InitConfig();
        DailySignModel.Instance.InitConfigPre();
        QZ7CfgSeassonMapConfigManager.Instance.InitConfig();
        CardTaskDataModle.Instance.InitConfigPre();
        DailyTaskModle.Instance.InitConfigPre();
        // ToList keeps the same players for the later tables. A lazy sequence would build new ones
        // at each pass, who have not lived the month.
        var players = Enumerable.Range(0, Players).Select(player => new PurseLife(player, QZ7CfgHomeConfigManager.V2)).ToList();
        var lives = players.ConvertAll(player => player.Live(Days));
        var month = lives.SelectMany(life => life).ToList();
        PrintDays(lives);
        PrintIncome(month);
        PrintEvents(month, players);
        PrintRooms(month, players);
    }

    private static void PrintDays(List<List<PurseDay>> lives)
    {
        Console.WriteLine(
            "day  level  plays  coins in the evening (10 %, half, 90 %)  entry  worth  treats  cut short   wins  harvest   side  share  tasks done  visits"
        );
        for (var day = 0; day < Days; day++)
        {
            var all = lives.ConvertAll(life => life[day]);
            // Of 200 sorted purses, places 20, 100 and 180 are printed.
            var coins = all.Select(one => one.Coins).Order().ToList();
            var entry = all.Average(one => one.Entry);
            // Zero means that the tasks were not finished that day. Such players lower the printed
            // share, which is taken of all players, but stay out of the average number of visits;
            // that shows 0 when nobody finished.
            var visitsToLastTask = all.Select(one => one.TasksDoneAt).Where(visit => visit > 0).ToList();
            Console.WriteLine(
                $"{day + 1, 3} {all.Average(one => one.Level), 6:0} {all.Average(one => one.Plays), 6:0.0} {coins[Players / 10], 13} {coins[Players / 2], 9} {coins[Players * 9 / 10], 9} "
                    + $"{entry, 13:0} {coins[Players / 2] / entry, 6:0.0} {all.Average(one => one.Treats), 7:0.0} {all.Average(one => one.CutShort), 10:0.00} "
                    + $"{all.Average(one => one.Profit), 6:0} {all.Average(one => one.Harvest), 8:0} {all.Average(one => one.Side), 6:0} {SideShare(all, withLevels: true), 6:0%} "
                    + $"{(double)visitsToLastTask.Count / Players, 11:0%} {visitsToLastTask.DefaultIfEmpty().Average(), 7:0.0}"
            );
        }
    }

    private static void PrintIncome(List<PurseDay> month)
    {
        // The middle of each weekday's purses, each divided by its own entry, unlike the daily
        // table, which divides the middle purse by the average entry. The cast keeps the
        // fractions: 250 coins at an entry of 100 are worth 2.5.
        var worth = month
            .GroupBy(one => one.Weekday)
            .OrderBy(days => days.Key)
            .Select(days => days.Select(one => (double)one.Coins / one.Entry).Order().ElementAt(days.Count() / 2));
        // The branch map takes her coins early in the week.
        Console.WriteLine(
            $"\nFrom Monday to Sunday her evening purse is worth {string.Join(", ", worth.Select(entries => $"{entries:0.0}"))} entries."
        );
        (string From, Func<PurseDay, int> Coins)[] income =
        [
            ("wins beyond their entries", one => one.Profit),
            ("harvests", one => one.Harvest),
            ("the daily gift", one => one.Gift),
            ("the store's gift", one => one.StoreGift),
            ("letters", one => one.Letters),
            ("tasks", one => one.Tasks),
            ("the rooms' chests", one => one.Chests),
            ("the branch map's treasures", one => one.Branch),
            ("the slot machine", one => one.Slot),
            ("the cooking contest", one => one.Cooking),
            ("the season", one => one.Season),
        ];
        Console.WriteLine("Coins that a day brings her:");
        foreach (var (from, coins) in income)
            Console.WriteLine($"{month.Average(coins), 7:0} from {from}");
        Console.WriteLine(
            $"Side rewards are {SideShare(month, withLevels: true):0%} of all her coins, and {SideShare(month, withLevels: false):0%} of what comes from outside the levels."
        );
    }

    private static void PrintEvents(List<PurseDay> month, List<PurseLife> players)
    {
        Console.WriteLine(
            $"Beyond tickets, the levels of the branch map cost {month.Average(one => one.BranchEntries):0} a day."
        );
        var weekends = players.SelectMany(player => player.SlotWeekends).ToList();
        // The average is for one player's day, so seven times that makes a week.
        Console.WriteLine(
            $"In a week she spins the slot machine {7 * month.Average(one => one.Spins):0} times. Points: {Spread(weekends, "0")}."
        );
        var contests = players.SelectMany(player => player.CookingPoints).ToList();
        // Bags and dishes are noted by day but points by contest, so the month's sums are divided
        // by the number of contests and not of days. At least one contest must have been played.
        Console.WriteLine(
            $"In one contest she opens {month.Sum(one => one.Bags) / contests.Count} bags and cooks {month.Sum(one => one.Dishes) / contests.Count} dishes. Points: {Spread(contests, "0")}."
        );
        // Players who have not finished a season count as endlessly slow. Leaving them out would
        // make the season look shorter than it is.
        var seasons = players.Select(player => player.SeasonDays ?? double.PositiveInfinity);
        Console.WriteLine($"Days that a season takes her: {Spread(seasons, "0.0")}.");
    }

    private static void PrintRooms(List<PurseDay> month, List<PurseLife> players)
    {
        var finished = new List<double>();
        for (var room = 0; room < QZ7CfgHomeConfigManager.V2.TableRoomList.Count; room++)
        {
            // The level at which each player finished this room, or 0 when her list does not reach
            // so far.
            var levels = players.ConvertAll(player => player.RoomsDone.ElementAtOrDefault(room));
            // Those who did not get so far come last.
            var half = levels.Select(level => level > 0 ? level : double.PositiveInfinity).Order().ElementAt(Players / 2);
            // Finite only if more than half of the players finished the room: place 100 of 200
            // needs at least 101 of them. Other rooms are left out of the line.
            if (double.IsFinite(half))
                finished.Add(half);
        }
        Console.WriteLine($"She finishes the rooms after the levels {string.Join(", ", finished)}.");
        // The sums are divided, not the daily shares averaged, so days with many places weigh more
        // and days without any do no harm.
        Console.WriteLine(
            $"She buys a design for {(double)month.Sum(one => one.Designs) / month.Sum(one => one.Places):0%} of her places; {7 * month.Average(one => one.CutShort):0.0} visits a week are cut short."
        );
    }

    /// <summary>The share of side rewards in her coins, with or without those that she wins in levels.</summary>
    private static double SideShare(List<PurseDay> days, bool withLevels)
    {
        // With 300 from the side, 200 from harvests and 500 from levels, the share is 30 % with
        // levels and 60 % without. Summing as double avoids both integer division and overflow
        // over a whole month.
        var side = days.Sum(one => (double)one.Side);
        var others = days.Sum(one => (double)one.Harvest + (withLevels ? one.Profit : 0));
        return side / (side + others);
    }

    /// <summary>The middle value; in brackets those that a tenth stays below and a tenth exceeds.</summary>
    private static string Spread<T>(IEnumerable<T> values, string format)
        where T : IFormattable
    {
        // Needs at least one value. Places are rounded down: of 30 values, At(1), At(5) and At(9)
        // take places 3, 15 and 27, so the index stays below the count.
        var sorted = values.Order().ToList();
        return $"{At(5)} ({At(1)} to {At(9)})";

        string At(int tenths) => sorted[sorted.Count * tenths / 10].ToString(format, null);
    }
}
