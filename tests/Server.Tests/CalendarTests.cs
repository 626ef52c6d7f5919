/*
 * Checks the built-in calendar of events day by day, and how an event's configuration text is put
 * together from files. AssertEventsAt moves the clock, asks the server for its list and collects
 * the runs by id. TakeTurns then reads that collection, so it must come after the loop over the
 * days.
 */
using static System.DayOfWeek;

namespace Server.Tests;

public sealed class CalendarTests : IDisposable
{
    private const long Day = 86_400_000;

    private readonly World world = new();

    public void Dispose() => world.Dispose();

    [Theory]
    [InlineData("1970-02-02")]
    [InlineData("2028-02-07")]
    [InlineData("2399-12-06")]
    public void EveryDayHasItsEventsUnderIdsThatHoldForAWholeRun(string from)
    {
        var runs = new Dictionary<string, ResActivity>();
        var first = DateTimeOffset.Parse(from + "T00:00Z");
        // Each start is a Monday. Sixty days exceed two runs of 28, so they touch at least three
        // season maps and give TakeTurns at least two changes to compare.
        for (var day = first; day < first.AddDays(60); day = day.AddDays(1))
        {
            AssertEventsAt(day);
            // The last millisecond of the day, so that an event that ends or begins within a day
            // is noticed.
            AssertEventsAt(day.AddMilliseconds(Day - 1));
        }
        TakeTurns("SEASON_MAP");
        TakeTurns("MAP_ECTYPE");

        void TakeTurns(string type)
        {
            var maps = runs.Values.Select(run => run.ActivityType).Where(each => each.Contains(type)).ToList();
            foreach (var (map, next) in maps.Zip(maps.Skip(1)))
                Assert.True(map != next, $"{map} comes twice in a row: the calendar should have another {type} between.");
        }

        void AssertEventsAt(DateTimeOffset now)
        {
            world.Now = now;
            var listed = Ask();
            foreach (var run in listed)
            {
                runs.TryAdd(run.ActivityId, run);
                // Messages compare by value: a run whose times or texts change while its id stays
                // the same fails here.
                Assert.Equal(runs[run.ActivityId], run);
            }
            Lasts("SEASON_MAP", "28+0");
            Lasts("MAP_ECTYPE", "7+0");
            Lasts("PIGGY_BANK", "13+1");
            Lasts("SLOT", now.DayOfWeek is Friday or Saturday or Sunday or Monday ? "3+1" : "", begins: Friday);
            Lasts("COOKING", now.DayOfWeek is Saturday or Sunday ? "" : "4+1");

            // As "3+1": so many days to play, and then so many to fetch the prize.
            void Lasts(string type, string days, DayOfWeek begins = Monday)
            {
                var runs = listed.Where(run => run.ActivityType.Contains(type)).ToList();
                var wanted = days.Length == 0 ? "nothing" : $"one run of {days} days from a {begins}";
                var found =
                    runs.Count == 0
                        ? "nothing"
                        : string.Join(" and ", runs.Select(run => $"{run.ActivityId} of {Days(run)} days from a {Start(run)}"));
                Assert.True(
                    string.Concat(runs.Select(Days)) == days && runs.TrueForAll(run => Start(run) == begins),
                    $"Of {type} the calendar should have {wanted} at {now:u}, but it has {found}."
                );
            }

            static DayOfWeek Start(ResActivity run) => DateTimeOffset.FromUnixTimeMilliseconds((long)run.StartTime).DayOfWeek;

            static string Days(ResActivity run) =>
                $"{(run.EndTime - run.StartTime) / Day}+{(run.RewardEndTime - run.EndTime) / Day}";
        }
    }

    [Fact]
    public void ATextIsJoinedFromItsFilesAndAFaultyFileSpoilsOnlyItsOwnEvent()
    {
        world.Content("a.json", """{ "x": [1], "y": [1] }""");
        world.Content("cut.json", """{ "x": [""");
        world.Content(
            "activities.json",
            """
            [{ "id": "good", "message": { "activityType": "g" }, "configFiles": ["a.json"], "config": { "y": [2] } },
             { "id": "bad", "message": { "activityType": "b" }, "configFiles": ["a.json", "cut.json"] }]
            """
        );

        // The event's own config replaces "y" from the file and leaves "x" alone. The faulty event
        // is still listed, with an empty text, while CheckContent throws and names it.
        Assert.Equal(["""{"x":[1],"y":[2]}""", ""], Ask().Select(run => run.Config));
        Assert.Contains("bad", Assert.Throws<InvalidDataException>(world.Server.CheckContent).Message);
    }

    /// <summary>
    /// Signs in anew for each call, so no token has to outlast the jumps of the clock.
    /// </summary>
    private List<ResActivity> Ask() => [.. world.Guest("one").Ask<SGetResActivities>(new CGetResActivities()).Activities];
}
