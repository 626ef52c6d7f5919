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
        for (var step = 0; step < 2 * 60; step++)
        {
            // The first and the last moment of each day.
            world.Now = DateTimeOffset.Parse(from + "T00:00Z").AddDays(step / 2).AddMilliseconds(step % 2 * (Day - 1));
            var listed = Ask();
            // Monday is 0.
            var day = ((int)world.Now.DayOfWeek + 6) % 7;
            Assert.All(listed, run => Assert.Equal(runs.TryAdd(run.ActivityId, run) ? run : runs[run.ActivityId], run));
            Assert.Equal("28+0", Of("SEASON_MAP"));
            Assert.Equal("7+0", Of("MAP_ECTYPE"));
            Assert.Equal("14+0", Of("PIGGY_BANK"));
            Assert.Equal(day is >= 4 or 0 ? "3+1" : "", Of("SLOT"));
            Assert.Equal(day <= 4 ? "4+1" : "", Of("COOKING"));

            string Of(string type) =>
                string.Concat(
                    listed
                        .Where(run => run.ActivityType.Contains(type))
                        .Select(run => $"{(run.EndTime - run.StartTime) / Day}+{(run.RewardEndTime - run.EndTime) / Day}")
                );
        }
        Assert.Equal(7, runs.Values.CountBy(run => run.ActivityType).Count());
        Assert.All(runs.Values, run =>
            Assert.Equal(
                run.ActivityType.Contains("SLOT") ? DayOfWeek.Friday : DayOfWeek.Monday,
                DateTimeOffset.FromUnixTimeMilliseconds((long)run.StartTime).DayOfWeek
            )
        );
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

        Assert.Equal(["""{"x":[1],"y":[2]}""", ""], Ask().Select(run => run.Config));
        Assert.Contains("bad", Assert.Throws<InvalidDataException>(world.Server.CheckContent).Message);
    }

    private List<ResActivity> Ask() => [.. world.Guest("one").Ask<SGetResActivities>(new CGetResActivities()).Activities];
}
