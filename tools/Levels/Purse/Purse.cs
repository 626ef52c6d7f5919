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
        Host.Reset(1);
        ActivityConfigManager.Instance.InitConfig();
        QZ7CfgMapEtcConfigManager.Instance.InitConfig();
        CookingModel.ConfigMgr.InitConfig(TestSchedule.ConfigOf(CookingModel.Type));
        HotelConfigManager.Instance.InitConfig();
        DailySignModel.Instance.InitConfigPre();
        QZ7CfgSeassonMapConfigManager.Instance.InitConfig();
        CardTaskDataModle.Instance.InitConfigPre();
        DailyTaskModle.Instance.InitConfigPre();
        var players = Enumerable
            .Range(0, Players)
            .Select(player => new PurseLife(player, QZ7CfgHomeConfigManager.Instance))
            .ToList();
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
            var coins = all.Select(one => one.Coins).Order().ToList();
            var entry = all.Average(one => one.Entry);
            var visitsToLastTask = all.Select(one => one.TasksDoneAt).Where(visit => visit > 0).ToList();
            Console.WriteLine(
                $"{day + 1, 3} {all.Average(one => one.Level), 6:0} {all.Average(one => one.Plays), 6:0.0} {coins[Players / 10], 13} {coins[Players / 2], 9} {coins[Players * 9 / 10], 9} "
                    + $"{entry, 13:0} {coins[Players / 2] / entry, 6:0.0} {all.Average(one => one.Treats), 7:0.0} {all.Average(one => one.CutShort), 10:0.00} "
                    + $"{all.Average(one => one.Profit), 6:0} {all.Average(one => one.Harvest), 8:0} {all.Average(one => one.Side), 6:0} {Share(all, one => one.Profit), 6:0%} "
                    + $"{(double)visitsToLastTask.Count / Players, 11:0%} {visitsToLastTask.DefaultIfEmpty().Average(), 7:0.0}"
            );
        }
    }

    private static void PrintIncome(List<PurseDay> month)
    {
        var worth = month
            .GroupBy(one => one.Weekday)
            .OrderBy(days => days.Key)
            .Select(days => days.Select(one => (double)one.Coins / one.Entry).Order().ElementAt(days.Count() / 2));
        // The branch map takes her coins early in the week.
        Console.WriteLine(
            $"\nFrom Monday to Sunday her evening purse is worth {string.Join(", ", worth.Select(entries => $"{entries:0.0}"))} entries."
        );
        Console.WriteLine(
            $"A day brings {month.Average(one => one.Profit):0} from wins beyond their entries, {month.Average(one => one.Harvest):0} from harvests, "
                + $"{month.Average(one => one.Gift):0} from the daily gift, {month.Average(one => one.StoreGift):0} from the store's, {month.Average(one => one.Letters):0} from letters, "
                + $"{month.Average(one => one.Tasks):0} from tasks and {month.Average(one => one.Chests):0} from the rooms' chests."
        );
        Console.WriteLine(
            $"The branch map's treasures bring {month.Average(one => one.Branch):0} a day; beyond tickets its levels cost {month.Average(one => one.BranchEntries):0}."
        );
    }

    private static void PrintEvents(List<PurseDay> month, List<PurseLife> players)
    {
        var weekends = players.SelectMany(player => player.SlotWeekends).Order().ToList();
        Console.WriteLine(
            $"The slot machine brings {month.Average(one => one.Slot):0} a day: {7 * month.Average(one => one.Spins):0} spins and "
                + $"{weekends[weekends.Count / 2]} points a weekend ({weekends[weekends.Count / 10]} to {weekends[weekends.Count * 9 / 10]})."
        );
        var points = players.SelectMany(player => player.CookingPoints).Order().ToList();
        Console.WriteLine(
            $"Cooking brings {month.Average(one => one.Cooking):0} a day. In one contest she opens {month.Sum(one => one.Bags) / points.Count} bags and cooks "
                + $"{month.Sum(one => one.Dishes) / points.Count} dishes for {points[points.Count / 2]} points ({points[points.Count / 10]} to {points[points.Count * 9 / 10]})."
        );
        Console.WriteLine(
            $"Side rewards are {Share(month, one => one.Profit):0%} of all her coins, and {Share(month, _ => 0):0%} of what comes from outside the levels."
        );
        var seasons = players.Select(player => player.SeasonDays ?? double.PositiveInfinity).Order().ToList();
        Console.WriteLine(
            $"The season brings {month.Average(one => one.Season):0} a day and takes her {seasons[Players / 2]:0.0} days ({seasons[Players / 10]:0.0} to {seasons[Players * 9 / 10]:0.0})."
        );
    }

    private static void PrintRooms(List<PurseDay> month, List<PurseLife> players)
    {
        var finished = new List<double>();
        for (var room = 0; room < QZ7CfgHomeConfigManager.Instance.TableRoomList.Count; room++)
        {
            var levels = players.ConvertAll(player => player.RoomsDone.ElementAtOrDefault(room));
            // Those who did not get so far come last.
            var half = levels.Select(level => level > 0 ? level : double.PositiveInfinity).Order().ElementAt(Players / 2);
            if (double.IsFinite(half))
                finished.Add(half);
        }
        Console.WriteLine($"She finishes the rooms after the levels {string.Join(", ", finished)}.");
        Console.WriteLine(
            $"She buys a design for {(double)month.Sum(one => one.Designs) / month.Sum(one => one.Places):0%} of her places; {7 * month.Average(one => one.CutShort):0.0} visits a week are cut short."
        );
    }

    private static double Share(List<PurseDay> days, Func<PurseDay, int> fromLevels) =>
        days.Sum(one => (double)one.Side) / days.Sum(one => (double)one.Side + one.Harvest + fromLevels(one));
}
