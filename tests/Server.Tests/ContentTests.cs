/*
 * Checks how the server reads its content files and what it makes of them: activities,
 * announcements, sales, routes and segments. A test writes a file with world.Content, then either
 * has CheckContent judge it or asks for the result as a device would. What is listed depends on
 * world.Now, so the dates in the files and the clock have to be changed together.
 */
namespace Server.Tests;

public sealed class ContentTests : IDisposable
{
    private readonly World world = new();

    public void Dispose() => world.Dispose();

    [Fact]
    public void TheBuiltInContentIsSound() => world.Server.CheckContent();

    /// <summary>
    /// The faults in turn: 6 + 2 days do not fit into a repeat of 7, the id is missing, a message
    /// field is misspelt, and the JSON is cut short.
    /// </summary>
    [Theory]
    [InlineData("""[{ "id": "race", "days": 6, "rewardDays": 2, "everyDays": 7 }]""")]
    [InlineData("""[{ "days": 1 }]""")]
    [InlineData("""[{ "id": "race", "message": { "activityTipe": "race" } }]""")]
    [InlineData("[")]
    public void AFaultyFileIsNamed(string json)
    {
        world.Content("activities.json", json);
        Assert.StartsWith("activities.json", Assert.Throws<InvalidDataException>(world.Server.CheckContent).Message);
    }

    /// <summary>
    /// A run is listed for 3 + 1 days, with the end excluded: from January 1 until just before
    /// January 5. Between runs the expected start is that of the next one, January 8, seven days
    /// after the first.
    /// </summary>
    [Theory]
    [InlineData("2026-12-31T23:59Z", false, "2027-01-01T00:00Z")]
    [InlineData("2027-01-01T00:00Z", true, "2027-01-01T00:00Z")]
    [InlineData("2027-01-04T23:59Z", true, "2027-01-01T00:00Z")]
    [InlineData("2027-01-05T00:00Z", false, "2027-01-08T00:00Z")]
    [InlineData("2040-01-07T12:00Z", true, "2040-01-06T00:00Z")]
    public void AnEventIsListedFromItsStartToItsRewardEnd(string now, bool listed, string start)
    {
        world.Content(
            "activities.json",
            """
            [{ "id": "race", "from": "2027-01-01", "days": 3, "rewardDays": 1, "everyDays": 7, "message": { "activityType": "r" }, "config": {"a":1} }]
            """
        );
        world.Now = DateTimeOffset.Parse(now);
        var device = world.Guest("one");
        var begins = DateTimeOffset.Parse(start).ToUnixTimeMilliseconds();
        var day = 86_400_000L;
        var run = new ResActivity
        {
            ActivityId = $"race-{begins / 1000}",
            ActivityType = "r",
            Config = """{"a":1}""",
            StartTime = (ulong)begins,
            EndTime = (ulong)(begins + 3 * day),
            RewardEndTime = (ulong)(begins + 4 * day),
        };

        Assert.Equal(listed ? run : null, device.Ask<SGetResActivities>(new CGetResActivities()).Activities.SingleOrDefault());
        // The start is told even while the event is not listed. The unknown type "other" gets no
        // entry, or Single would fail.
        Assert.Equal(
            begins,
            device
                .Ask<SGetActivityTimes>(new CGetActivityTimes { ActivityTypes = { "r", "other" } })
                .Activities.Single()
                .StartTime
        );
    }

    [Fact]
    public void AnnouncementsAndSalesAreOverAfterTheirOneRun()
    {
        world.Content(
            "announcements.json",
            """[{ "id": "news", "from": "2027-01-08", "days": 0.5, "message": { "msgText": "Ahoy" } }]"""
        );
        world.Content("sales.json", """[{ "id": "sale", "from": "2027-01-08", "days": 0.5, "message": { "shopItemId": 4 } }]""");
        var device = world.Guest("one");
        Assert.Equal("Ahoy", device.Ask<SListAnnouncements>(new CListAnnouncements()).Announcement.Single().MsgText);
        Assert.Equal("sale", device.Ask<SGetShopConfig>(new CGetShopConfig()).ShopSaleConfigs.Single().ShopSaleInsId);

        // Without everyDays there is one run, here until noon on January 8. The test never sets
        // the clock, so it relies on the World starting less than two hours before that noon.
        world.Now += TimeSpan.FromHours(2);
        Assert.Empty(device.Ask<SListAnnouncements>(new CListAnnouncements()).Announcement);
        Assert.Empty(device.Ask<SGetShopConfig>(new CGetShopConfig()).ShopSaleConfigs);
    }

    [Fact]
    public void ConfigurationComesByRouteAndByGroup()
    {
        world.Content("routes.json", """{ "known": {"a":1} }""");
        world.Content("segments.json", """{ "prices": { "version": 4, "groups": { "1": [1], "2": [2] } } }""");
        // This device has not signed in, and it still gets the configuration of a known route. An
        // unknown route brings an empty reply, not an error.
        var stranger = world.Device("stranger");
        Assert.Equal("""{"a":1}""", stranger.Ask<SGetConfig>(new CGetConfig { Route = "known" }).Config.Json);
        Assert.Null(stranger.Ask<SGetConfig>(new CGetConfig { Route = "../routes.json" }).Config);

        var request = new CGetSegmentationConfig { ConfigKey = { "prices", "unknown" } };
        var replies = Enumerable
            .Range(0, 10)
            .Select(n => world.Guest($"{n}").Ask<SGetSegmentationConfig>(request))
            .Distinct()
            .ToList();
        Assert.Equal(
            [(1U, "[1]"), (2U, "[2]")],
            replies.Select(each => (each.GroupIdData.Single().Value, each.ConfigData["prices"])).Order()
        );
        Assert.Equal(4U, replies[0].VersionCode["prices"].AndroidVersion);
        foreach (var group in (uint[])[1, 2])
        {
            // A group named in the request outweighs the guest's own: the same guest gets the
            // prices of both in turn.
            request.ConfigGroupId["prices"] = group;
            Assert.Equal($"[{group}]", world.Guest("0").Ask<SGetSegmentationConfig>(request).ConfigData["prices"]);
        }
    }
}
