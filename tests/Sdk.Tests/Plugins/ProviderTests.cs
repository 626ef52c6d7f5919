/*
 * Checks how groups of advert and statistics providers share out a call, and how tracking consent,
 * plugin settings and event reports behave around them. Two small providers at the end stand in
 * for real ones and write what they are told into the list that the test hands them. A test adds
 * them to a group, calls the group, and compares the list with the expected lines, so the order of
 * calls is checked too. Tests of the event reports subscribe to the queue first and copy parts of
 * the messages into the same list.
 */
using Engine.Data;
using Protocol;
using Sdk.Network;
using Sdk.Plugins;
using Sdk.Tests.Network;

namespace Sdk.Tests.Plugins;

public sealed class ProviderTests : NetworkFixture
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test case, so the list starts empty every
    /// time.
    /// </summary>
    private readonly List<string> calls = [];

    [Fact]
    public void AGroupPlaysOnTheFirstThatCanAndEndsFromTheLast()
    {
        var group = new GroupAdsProvider();
        var first = new Adverts("a", false, calls);
        // The same provider twice, a null and a provider of another kind are offered too. The
        // expected lines show "a" played and ended only once, so none of these three adds an
        // entry.
        foreach (
            var provider in (Sdk.Plugins.IServiceProvider?[])
                [first, first, null, new Statistics("", calls), new Adverts("b", true, calls), new Adverts("c", true, calls)]
        )
            group.AddService(provider);
        Assert.True(group.PlayAds(new()));
        // Ending runs from the last added to the first and leaves the group empty: the PlayAds
        // after it returns false and adds no line.
        group.DisposePlugin("any");
        Assert.False(group.PlayAds(new()));
        Assert.Equal(["play a", "play b", "end c", "end b", "end a"], calls);
    }

    [Fact]
    public void AllStatisticsHearAndTheFirstWithAnIdNamesThePlayer()
    {
        var group = new GroupDataStatProvider();
        // An empty and a null id are passed over when the group looks for the player's id, but
        // those two providers still get the login.
        foreach (var id in (string?[])["", null, "her"])
            group.AddService(new Statistics(id, calls));
        group.TrackLogin(new() { userId = "7" }, 0);
        Assert.Equal(Enumerable.Repeat("""login {"userId":"7"}""", 3), calls);
        Assert.Equal("her", group.GetTrackeeID());
    }

    [Theory]
    [InlineData("2", "2")]
    [InlineData("", "1")]
    [InlineData(null, "1")]
    public void OnlyAnAnswerWithATextReplacesTheTrackingState(string? answer, string kept)
    {
        var tracking = iOSATTManager.Instance;
        var download = new TaskCompletionSource<string>();
        Preferences.SetString(iOSATTManager.KEY_ATT_STATE_VALUE, "1");
        tracking.Download = _ => download.Task;
        // The request is stepped by hand: the first MoveNext must come to wait on the download,
        // which is still open at that point.
        var request = tracking.RequestATTState();
        Assert.True(request.MoveNext());
        if (answer is null)
            download.SetException(new HttpRequestException());
        else
            download.SetResult(answer);
        // The tuple is evaluated from left to right, so the preference is read after the request
        // has ended. A failed download must not throw out of MoveNext.
        Assert.Equal((false, kept), (request.MoveNext(), Preferences.GetString(iOSATTManager.KEY_ATT_STATE_VALUE)));
    }

    [Fact]
    public void AWallOfOffersThatNobodyServesSaysSoAtOnce()
    {
        // The opening callback hears False before the call returns, and the closing callback is
        // not called, since nothing was opened.
        Assert.False(AdsManager.Instance.ShowOfferwall("none", 0, opens => calls.Add($"opens {opens}"), _ => calls.Add("ended")));
        Assert.Equal(["opens False"], calls);
    }

    [Fact]
    public void AGroupIsReadyWhenOneOfItsProvidersIs()
    {
        var group = new GroupAdsProvider();
        foreach (var plays in (bool[])[false, true])
        {
            // The first provider cannot play, so the group is not ready; adding the second makes
            // it ready. Their equal names do not keep the second out.
            group.AddService(new Adverts("", plays, calls));
            Assert.Equal(plays, group.IsAdsReady(new()));
        }
    }

    [Fact]
    public void APurchaseIsToldWithItsPayment()
    {
        var group = new GroupDataStatProvider();
        group.AddService(new Statistics("", calls));
        group.TrackPurchase(
            new DataStatPurchase { revenue = 199 }.CopyPaymentInfo(
                new()
                {
                    productId = "coins",
                    paymentId = "p7",
                    count = 2,
                }
            ),
            0
        );
        // Looking for the parts one by one leaves the order of the JSON fields open, while
        // Assert.Single demands that exactly one event was sent.
        Assert.All(["\"revenue\":199", "\"productId\":\"coins\"", "\"paymentId\":\"p7\"", "\"count\":2"], part =>
            Assert.Contains(part, Assert.Single(calls))
        );
    }

    [Fact]
    public void EncipheredSettingsAreReadBack()
    {
        var settings = PluginsInfoManager.LoadPluginConfig(autoDecrypt: true)!;
        PluginsInfoManager.SaveToResourceJson(settings, Folder);
        // Single throws unless saving made exactly one file in the folder.
        var text = File.ReadAllText(Directory.GetFiles(Folder).Single());
        Assert.DoesNotContain("m_Map", text);
        Assert.Equal(settings.ToJson(), PluginsInfoManager.Read(text, autoDecrypt: true).ToJson());
    }

    [Fact]
    public void OnlyALogLineWithAnExceptionIsReported()
    {
        // A message without an error event adds nothing. The stack arrives split at its line
        // breaks, so "inner\nouter" gives two entries.
        BIManager.Instance.Queued += message => calls.AddRange((message as BiEventCommon)?.ErrorEvent?.Stacks ?? []);
        SDK.LogMessageReceived("plain", "nowhere", isException: false);
        SDK.LogMessageReceived("thrown", "inner\nouter", isException: true);
        Assert.Equal(["inner", "outer"], calls);
    }

    [Fact]
    public void AComputerNeverAsksForLeaveToTrack()
    {
        iOSATTManager.Instance.SetForbidAutoModeState(0);
        iOSATTManager.Instance.AutoTracking();
        Assert.DoesNotContain(PlatformRecorder.Instance.Calls, static call => call.Name == "requestTrackingAuthorization");
    }

    [Fact]
    public void AStepOfAPurchaseIsReportedAlsoBeforeItHasATransaction()
    {
        BIManager.Instance.Queued += message =>
        {
            // Other kinds of message are passed over. A missing transaction id prints as nothing
            // between the brackets, whether it is null or empty.
            if (message is BiEventCommon { CommonMonetizationIAPEvent: { } step })
                calls.Add($"{step.Placement} {step.ProductId} [{step.TransctionId}] {string.Concat(step.Params)}");
        };
        BIManager.Instance.SendCommonMonetizationIAPEvent(default, "shop", productId: "coins");
        // Whatever follows the transaction id is gathered into Params, so "a" and "b" are printed
        // as "ab".
        BIManager.Instance.SendCommonMonetizationIAPEvent(default, "shop", default, "coins", "t7", "a", "b");
        Assert.Equal(["shop coins [] ", "shop coins [t7] ab"], calls);
    }

    private sealed class Adverts(string name, bool plays, List<string> calls) : IAdsProvider
    {
        public override void Initialize() { }

        public override bool IsAdsReady(AdsUnitDefine? unit) => plays;

        public override bool PlayAds(AdsUnitDefine unit, string? placement)
        {
            // The attempt is noted before the answer, so a provider that refuses still shows in
            // the list.
            calls.Add("play " + name);
            return plays;
        }

        /// <summary>
        /// Notes its own name and not the one asked for, which lets a test see which providers a
        /// group reached.
        /// </summary>
        public override void DisposePlugin(string pluginName) => calls.Add("end " + name);
    }

    private sealed class Statistics(string? id, List<string> calls) : IDataStatProvider
    {
        public override void Initialize() { }

        /// <summary>
        /// The time is left out of the line, so expected texts do not depend on it.
        /// </summary>
        public override void TrackEvent(string eventId, long secondsInUTC, string info) => calls.Add($"{eventId} {info}");

        public override string? GetTrackeeID() => id;

        public override string GetTrackerUrl(string name) => "";
    }
}
