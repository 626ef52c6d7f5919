/*
 * Turns a finished diary into lines of label, figure and, where there is one, aim. Print gathers
 * the figures from the days, the returns home and the diary's own records, and hands each line to
 * Say; List, Mean and Daily shape the values. It only reads the diary and needs at least one day
 * in it, since it takes the last day and the middle of the sorted purses.
 */
using Game.Wallet;

namespace Play.Month;

/// <summary>The diary in figures, each with what the tables aim at. One player's luck is in them: they fail no run.</summary>
internal static class Summary
{
    public static void Print(Diary diary)
    {
        var days = diary.Days;
        var returns = days.SelectMany(static day => day.Homecomings).ToList();
        // Sorted upwards, so the first is the poorest evening, the last the richest and the one at
        // Count / 2 the median; of 30 evenings that is the 16th.
        var worth = days.Select(static day => day.Worth).Order().ToList();
        // Summed as double, so that the share of income below keeps its fraction: 300 of 1,200
        // gives 25%, not 0.
        var side = days.Sum(static day => (double)day.Side);
        // Each room before the last day's counts as 12 places: room 3 with 5 places done gives 2 *
        // 12 + 5 = 29.
        var places = (days[^1].Room - 1) * 12 + days[^1].Places;
        Console.WriteLine();
        Say("first card, first piece", $"after {diary.FirstCard:0} s and {diary.FirstPiece:0} s", "40 s, 240 s");
        Say(
            "first met, after level",
            string.Join(", ", diary.FirstMet.OrderBy(static met => met.Value).Select(static met => $"{met.Key} {met.Value - 1}"))
        );
        Say("two lessons on a return", List(returns.Where(static each => each.Lessons.Count > 1)), "never");
        Say(
            "windows by themselves",
            $"{Mean(returns.Where(static each => !each.IsStart)):0.00} a return, {Mean(returns.Where(static each => each.IsStart)):0.00} at a start",
            "about one"
        );
        Say("three things or more", List(returns.Where(static each => each.Windows.Count + each.Lessons.Count > 2)));
        Say("first offer", diary.FirstOffer is { } offer ? $"{offer.Window} after level {offer.Level - 1}" : "none", "after 15");
        Say("adverts by themselves", List(days.SelectMany(static day => day.Adverts)), "never");
        Say("rooms done, after level", List(diary.RoomsDone.Select(static level => level - 1)), "12, 30 ... 450");
        Say(
            "seasons",
            List(
                diary.Seasons.Values.Select(static season =>
                    $"{Math.Min(season.Share, 1):0%} in {(season.At - season.Joined).TotalDays:0.0} days"
                )
            ),
            "all in about 24"
        );
        // One line for each name, with all the races of that name in it.
        foreach (var races in diary.Races.Values.GroupBy(static race => race.Name))
            Say(
                $"places, {races.Key}",
                List(
                    races.Select(static race => $"{race.Place} ({race.Points:N0} points, {race.Joined:ddd} to {race.Left:ddd})")
                ),
                "3 to 12 in a whole race"
            );
        Say(
            "evening purse",
            $"{worth[worth.Count / 2]:0.0} entries ({worth[0]:0.0} to {worth[^1]:0.0}); {worth.Count(static each => each is >= 5 and <= 12)} of {days.Count} evenings within",
            "5 to 12"
        );
        Say("side rewards", $"{side / (side + days.Sum(static day => day.Profit + day.Harvest)):0%} of her income", "25 to 33%");
        Say("paid designs", $"{days.Sum(static day => day.Designs)} for {places} places", "every second");
        // The daily average times seven: 2 in 14 days make 1.0 a week.
        Say("visits cut short", $"{7 * days.Average(static day => day.CutShort):0.0} a week", "1 at most");
        Say("levels won", $"{days.Sum(static day => day.Wins)} of {days.Sum(static day => day.Plays)}");
        Say("coins a day, in", Daily(days, static day => day.Earned) + $", others {days.Average(static day => day.Untold):N0}");
        Say("coins a day, out", Daily(days, static day => day.Spent));
    }

    /// <summary>
    /// Labels are padded to 25 characters, so that the figures line up; without an aim the bracket
    /// is left out.
    /// </summary>
    private static void Say(string what, string figure, string? aim = null) =>
        Console.WriteLine($"{what, -25} {figure}{(aim is null ? "" : $"   [aim: {aim}]")}");

    private static string List<T>(IEnumerable<T> things) => string.Join("; ", things) is { Length: > 0 } text ? text : "none";

    /// <summary>
    /// Counts windows, not lessons. DefaultIfEmpty puts in a single 0, because Average throws on an
    /// empty sequence of int.
    /// </summary>
    private static double Mean(IEnumerable<Homecoming> returns) =>
        returns.Select(static each => each.Windows.Count).DefaultIfEmpty().Average();

    /// <summary>
    /// Adds up each reason over all the days, the largest first, and divides by the number of days,
    /// including those on which it did not occur. The division is between whole numbers: 100 coins
    /// in 3 days show as 33.
    /// </summary>
    private static string Daily(List<Day> days, Func<Day, Dictionary<ItemChangeReason, int>> column) =>
        string.Join(
            ", ",
            days.SelectMany(column)
                .GroupBy(static each => each.Key, static each => each.Value)
                .OrderByDescending(Enumerable.Sum)
                .Select(reason => $"{reason.Key} {reason.Sum() / days.Count:N0}")
        );
}
