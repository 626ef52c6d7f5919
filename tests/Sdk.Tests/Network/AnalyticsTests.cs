/*
 * Checks the event queue in BIManager and the player type in PlayerPropertiesManager by running
 * the game frame by frame on a simulated clock. The constructor hooks the line to the server,
 * decodes what is posted to /bi and notes it in `sent` with its second, whether or not the server
 * is then allowed to answer. Tests queue events, let time pass with Run and compare what was
 * posted. Tests about sessions and errors instead listen to the queue itself through Told, which
 * has to be attached anew after each Start.
 */
using Engine.Data;
using Protocol;
using Sdk.Core;
using Sdk.Network;
using Sdk.Plugins;

namespace Sdk.Tests.Network;

public sealed class AnalyticsTests : NetworkFixture
{
    private readonly List<(int Second, CSendEvents Batch)> sent = [];
    private bool isServerGone;

    public AnalyticsTests()
    {
        var start = Now;
        Tamper = (request, pass) =>
        {
            if (request.RequestUri!.AbsolutePath != "/bi")
                return Task.FromResult(pass());
            // The header alone tells whether the body was compressed, so the decoder has to be
            // told before it reads the bytes.
            var isPacked = request.Headers.Contains(ApiHeaders.Gzip);
            var batch = (CSendEvents)Codec.Decode(new CSendEvents(), BytesOf(request.Content!), isPacked);
            // Noted before the failure below is thrown, so `sent` counts attempts and not
            // deliveries. The waits between retries can be measured only because of this order.
            sent.Add(((int)(Now - start).TotalSeconds, batch));
            if (isServerGone)
                throw new HttpRequestException("nobody there");
            return Task.FromResult(pass());
        };
    }

    private static BIManager Queue => BIManager.Instance;

    /// <summary>
    /// Payloads in the order they were posted. An event that is posted twice appears twice here, so
    /// comparing with a plain range also proves that nothing was repeated.
    /// </summary>
    private List<string> Arrived =>
        [.. sent.SelectMany(static each => each.Batch.BiEvents).Select(static each => each.Payload.ToStringUtf8())];

    [Fact]
    public void AFullQueueLosesItsOldestAndGoesOutInBatchesOnceThePlayerHasAgreed()
    {
        var hasAgreed = false;
        Queue.MaySend = () => hasAgreed;
        for (var i = 0; i < 4100; i++)
            Queue.SendEvent("Number", $"{i}");
        Run(20);
        Assert.Empty(sent);
        hasAgreed = true;
        // Time for two batches. The queue holds 4096 events, so the first four are lost.
        Run(20);
        // Of the numbers 0 to 4099 the first four fell out, so the 256 events of both batches are
        // 4 to 259.
        Assert.Equal(Enumerable.Range(4, 256).Select(static i => $"{i}"), Arrived);
        // The last of them, with payload 259, has sequence 255: the lost events have used up no
        // numbers.
        Assert.Equal((2, 255ul), (sent.Count, sent[1].Batch.BiEvents[^1].Common.Sequence));
        // Four events were lost, but the log mentions it once.
        Assert.Single(Lines, static line => line.Contains("queue full"));
    }

    [Fact]
    public void AFailingBatchIsTriedSixTimesWithLongerAndLongerWaits()
    {
        isServerGone = true;
        Queue.SendEvent("Word", "hello");
        // Long enough to show that no seventh attempt follows: the five waits add up to 62
        // seconds, and a further doubled wait of 64 would still end within the 200.
        Run(200);
        // The answers take their frames as well, so that a wait may look a second longer.
        Assert.Equal([2, 4, 8, 16, 32], sent.Zip(sent.Skip(1), static (a, b) => (b.Second - a.Second) / 2 * 2));
    }

    [Theory]
    [InlineData(false, "old", "new")]
    [InlineData(true, "new")]
    public void TheQueueOutlivesARestartUnlessItsBackupIsDamaged(bool isDamaged, params string[] expected)
    {
        // The first run has no server.
        Api.Connect(null);
        Queue.SendEvent("Word", "old");
        // Gives the queue time to write its backup, which is all that the next run can know of
        // "old".
        Run(3);
        // Has to happen between the two runs: after the backup was written and before Start reads
        // it.
        if (isDamaged)
            Preferences.SetString(BIManager.LOCAL_BI_LOG_KEY, "AAAA");
        Start();
        Queue.SendEvent("Word", "new");
        Run(17);
        Assert.Equal(expected, Arrived);
        Assert.False(Preferences.HasKey(BIManager.LOCAL_BI_LOG_KEY));
    }

    [Fact]
    public void ALongQueueIsOnDiskWithinTwoSecondsAndNothingComesTwice()
    {
        PlayerFolder.Open(Folder);
        Start();
        isServerGone = true;
        for (var i = 0; i < 300; i++)
        {
            Queue.SendEvent("Number", $"{i}");
            // Pauses after events 99, 199 and 299, each a little longer than the two seconds
            // within which the queue has to be saved.
            if (i % 100 == 99)
                Run(2.2f);
        }
        Kill();
        Assert.Empty(sent);
        isServerGone = false;
        // Two batches are late; what has left the queue must leave its backup as well.
        Queue.SendEvent("Number", "300");
        // Lets some batches leave before the second kill. If they stayed in the backup, the next
        // run would post them again and the numbers below would repeat.
        Run(20);
        Kill();
        Queue.SendEvent("Number", "301");
        Run(40);
        Assert.Equal(Enumerable.Range(0, 302).Select(static i => $"{i}"), Arrived);

        // Ends the run without an orderly close, then starts the game from what its folder holds.
        void Kill()
        {
            Preferences.Abandon();
            PlayerFolder.Open(Folder);
            Start();
        }
    }

    /// <summary>
    /// The limit lies between 29 and 31 minutes. A clock that was set back, as with -5, ends the
    /// session too, since the gap can't be trusted as a length of time.
    /// </summary>
    [Theory]
    [InlineData(29, false)]
    [InlineData(31, true)]
    [InlineData(-5, true)]
    public void ASessionEndsWithALongGapAndTheFirstStartReportsNone(int minutesAway, bool ends)
    {
        var told = Told();
        Run(31);
        Assert.Empty(told);
        Now = Now.AddMinutes(minutesAway);
        Start();
        // The restart calls for a new subscription; the session that ended is reported during the
        // second that follows.
        told = Told();
        Run(1);
        // The clock was last looked at after 30 of the 31 seconds.
        Assert.Equal(
            ends ? [30] : [],
            told.Select(static each =>
                (int)Math.Round((each.SessionEvent.SessionEndTime - each.SessionEvent.SessionStartTime) / 1000.0)
            )
        );
    }

    [Fact]
    public void AStormOfErrorsIsCutShort()
    {
        var told = Told();
        var error = new IOException("cause");
        // Makes a chain of seven errors, longer than the five that one report may contain.
        for (var i = 0; i < 6; i++)
            error = new IOException("effect", error);
        // An error while sending reports is not reported; any other with four of its causes.
        Queue.SendException(error, 0, "CSendEvents");
        Queue.SendException(error);
        Assert.Equal(5, told.Count);
        // Eleven in ten seconds are enough.
        for (var i = 0; i < 3; i++)
            Queue.SendException(error);
        // The report above made five and the next makes ten. The one after it is cut off at the
        // eleventh, and the last adds nothing.
        Assert.Equal(11, told.Count);
        Now = Now.AddSeconds(10);
        Queue.SendException(error);
        Assert.Equal(16, told.Count);
    }

    [Fact]
    public void AttributionHearsOnlyOfItsOwnRowsAndOfRevenueAboveTheThreshold()
    {
        SDK.GetInstance().adjustPlugin = new();
        // Gives the new name the same settings as "purchase", without which revenue under
        // "first_week" would have no row of its own.
        Queue.AddThirdPartyTrackingConfig("first_week", Queue.GetThirdPartyTrackingConfig("purchase")!);
        foreach (
            var type in new[]
            {
                BiEventPennmark.Types.GameEventType.GameEventPassLv5,
                BiEventPennmark.Types.GameEventType.GameEventBtnClick,
            }
        )
            Queue.SendEvent(new BiEventPennmark { GameEvent = new() { GameEventType = type } });
        // With a threshold of 500 cents, the total of 300 sends nothing. At 600 the whole total
        // goes out as 6 dollars, and at 900 just the new 300 as 3.
        foreach (var total in new ulong[] { 300, 600, 900 })
        {
            Common.RevenueUSDCents = total;
            Queue.TrackIAPLTV("first_week", revenue: 300, threshold: 500, day: 7);
        }
        Assert.Equal(
            ["GameEventPassLv5 ", "first_week value=6, currency=USD", "first_week value=3, currency=USD"],
            PlatformRecorder.Instance.Of(SDK.Attribution).Select(static call => $"{call.Name} {call.Details}")
        );
        Assert.True(Queue.GetThirdPartyTrackingConfig("marketing_purchase_probability_most_likely")!.enableAdjust);
    }

    [Fact]
    public void ACampaignFixesThePlayersTypeUntilSheHasPaid()
    {
        var properties = PlayerPropertiesManager.Instance;
        Common.AdsPredictUserGroup = (int)PlayerPurchaseType.LOW_POSSIBILITY_TO_PAY;
        Common.Marketing.Campaign = "Summer Promo US";
        SignIn();
        Assert.True(Answer(done => properties.Init(done)));
        Assert.Equal(
            (Common.PlayerId, PlayerPurchaseType.LOW_POSSIBILITY_TO_PAY),
            (properties.PlayerProperties.PlayerId, properties.PlayerPurchaseType)
        );

        // A reply without a record ends the download and keeps the copy.
        Reply(null);
        Assert.False(Answer(properties.Sync));
        Assert.Equal(Common.PlayerId, properties.PlayerProperties.PlayerId);

        // Reply takes the place of the constructor's hook, so `sent` records nothing in this test
        // from the first Reply on.
        Reply(new SGetConfig { Config = new() { Json = """{"winter": 2, "summer": "2", "promo": 0, "summerpromo": 4}""" } });
        Run(121);
        Assert.Equal(
            (PlayerPurchaseType.NO_POSSIBILITY_TO_PAY, true),
            (properties.PlayerPurchaseType, properties.PlayerPurchaseTypeMarketingOverride)
        );
        // A payment outweighs the campaign, even though the server still answers with the same
        // configuration.
        Common.RevenueUSDCents = 99;
        Run(121);
        Assert.Equal(PlayerPurchaseType.PAID, properties.PlayerPurchaseType);
    }

    /// <summary>
    /// Listens to the queue of the current run; the list goes on growing while the test proceeds. A
    /// message of another type than BiEventCommon would fail the cast.
    /// </summary>
    private static List<BiEventCommon> Told()
    {
        var told = new List<BiEventCommon>();
        Queue.Queued += message => told.Add((BiEventCommon)message);
        return told;
    }
}
