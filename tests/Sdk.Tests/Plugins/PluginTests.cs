/*
 * Checks the services around the game: plugin settings, adverts, attribution, earnings reports,
 * push tokens, links, consent and the social sign-in. Most tests hand a piece of settings to
 * Launch, which starts the services from it and lets three seconds pass, then act on Services or
 * Ads and compare callbacks, events or recorded platform calls. Whatever the start itself should
 * meet, such as a failing sign-in, a launch link or a consent state, has to be set before Launch.
 * The house network and the private Social class play the outside services and fail on demand.
 */
using System.Text.Json;
using Engine.Data;
using Protocol;
using Sdk.Collections;
using Sdk.Core;
using Sdk.Plugins;
using Sdk.Tests.Network;
using static Sdk.Plugins.Constants;

namespace Sdk.Tests.Plugins;

public sealed class PluginTests : NetworkFixture
{
    // Settings with one rewarded video and one interstitial, each from any price on.
    private const string Adverts = """
        "MAX": {"AndroidRewardedPlacementsWithEcpmFloor": [{"key": "v", "value": "0"}], "AndroidInterstitialPlacementsWithEcpmFloor": [{"key": "i", "value": "0"}]}
        """;

    /// <summary>
    /// Adds the services that report events to the adverts. Both texts are only the inside of the
    /// map, to which Settings adds the outer braces, so further sections can be appended with a
    /// comma.
    /// </summary>
    private const string Statistics =
        Adverts
        + """, "FireBase": {}, "Adjust": {"events": [{"key": "purchase", "value": "p"}, {"key": "Total_Ads_Revenue_001", "value": "t"}]}""";

    private static SDK Services => SDK.GetInstance();

    private static AdsManager Ads => AdsManager.Instance;

    private static HouseAdNetwork Network => (HouseAdNetwork)Services.AdNetwork;

    /// <summary>
    /// A section that cannot be read is dropped alone: Admob has a word as its weight and Adjust is
    /// a number. MAX stays despite its null key and a placement without a value. The other texts
    /// give no sections at all, and none may throw, not even the last one, on which Decrypt itself
    /// fails in the next test.
    /// </summary>
    [Theory]
    [InlineData(
        """{"m_Map": {"Admob": {"adsWeight": "many"}, "FaceBook": {"pluginName": "x"}, "facebook": {}, "Apple": {}, "Adjust": 3, "MAX": {"SDKKey": null, "iOSOfferWallPlacements": [{"key": "v"}]}}}""",
        "FaceBook MAX"
    )]
    [InlineData("""{"m_Map": [1]}""", "")]
    [InlineData("{ no", "")]
    [InlineData("bm8gY2lwaGVy", "")]
    public void WhatCannotBeReadStaysOffAndHindersNothing(string text, string on) =>
        Assert.Equal(on, string.Join(' ', PluginsInfoManager.Read(text, autoDecrypt: true).m_Map.Keys));

    [Fact]
    public void SettingsComeBackFromTheirCipher()
    {
        var read = PluginsInfoManager.Read(EncryptDecrypt.Encrypt(Settings(Statistics).ToJson())!, autoDecrypt: true);
        Assert.Equal("p", ((AdjustConfigInfo)read.m_Map[Adjust]).GetValue("purchase"));
        // Decrypt throws on unusable text, with a different exception for each of these two. Read
        // has to absorb both kinds.
        Assert.Throws<FormatException>(static () => EncryptDecrypt.Decrypt("{}"));
        Assert.ThrowsAny<System.Security.Cryptography.CryptographicException>(static () =>
            EncryptDecrypt.Decrypt("bm8gY2lwaGVy")
        );
    }

    [Fact]
    public void AServiceThatFailsToStartHindersNoOther()
    {
        // Emptied first, so that a null after the launch proves that the failing sign-in left no
        // service behind. The attribution plugin is null because its section is missing, while the
        // adverts start regardless.
        Services.loginService = null;
        Services.SocialSignIn = new Social { Fails = true };
        Launch(Adverts + """, "FaceBook": {}""");
        Assert.Equal((true, true), (Services.loginService is null && Services.adjustPlugin is null, Ads.IsRewardReady()));
    }

    [Fact]
    public void EveryPlayIsAnsweredOnceAlsoWhenACallbackFailsOrPlaysAgain()
    {
        var answers = new List<string>();
        var shown = new Queue<Action<bool>>();
        // Nothing is loaded yet, so each of these is answered without a showing, and the exception
        // from the second must not keep the third from its answer.
        Ads.PlayReward(earned => answers.Add($"nothing loaded {earned}"));
        Ads.PlayInterstitial(() => throw new InvalidOperationException());
        Ads.PlayInterstitial(() => answers.Add("no interstitial"));
        // Holds back the end of each showing, so the test decides when a video closes and whether
        // it was watched to its end.
        Network.Screen = (_, end) => shown.Enqueue(end);
        Launch(Adverts);
        Ads.PlayReward(earned =>
        {
            answers.Add($"first {earned}");
            // Plays again from within the callback of the first video. The manager must be ready
            // for the next showing by then, which is why a second video is loaded below.
            Ads.PlayReward(again => answers.Add($"second {again}"));
        });
        Network.Load("v");
        Run(1);
        // A video is still on the screen, so this one is refused with False at once, before the
        // first has its answer.
        Ads.PlayReward(earned => answers.Add($"meanwhile {earned}"));
        foreach (var toItsEnd in new[] { true, false })
        {
            shown.Dequeue()(toItsEnd);
            Run(3);
        }
        // A video is loaded but cannot be shown. The caller still gets False, and afterwards
        // another video is ready.
        Network.Failure = HouseAdNetwork.Trouble.NothingShows;
        Ads.PlayReward(earned => answers.Add($"broken {earned}"));
        Run(3);
        Assert.Equal(
            ["nothing loaded False", "no interstitial", "meanwhile False", "first True", "second False", "broken False"],
            answers
        );
        Assert.True(Ads.IsRewardReady());
    }

    [Fact]
    public void AFailedLoadIsTriedAgainTwoSecondsLaterForAsLongAsItTakes()
    {
        var failures = Heard<AdsLoadFailEvent>();
        Network.Failure = HouseAdNetwork.Trouble.NothingLoads;
        Launch(Adverts);
        Run(70);
        // The 73 seconds since the start hold at most 36 waits of two seconds, and loading takes
        // time too, hence the range. Retries that slowed down or gave up would fall below it.
        Assert.InRange(failures.Count, 25, 35);
        // Four seconds leave room for the wait that is running and for one successful load.
        Network.Failure = HouseAdNetwork.Trouble.None;
        Run(4);
        Assert.True(Ads.IsRewardReady());
    }

    [Fact]
    public void ReportsFromOtherThreadsAreSortedByFloorThenWeight()
    {
        Launch(Adverts);
        (int Floor, int Weight, int Error)[] loaded =
        [
            (3, 1, kErrorSuccess),
            (5, 1, kErrorDelayed),
            (3, 9, kErrorSuccess),
            (9, 9, kErrorUnknown),
        ];
        Parallel.ForEach(loaded, static unit => Services.m_AdsDispather.ProcessAdsLoaded(
                new()
                {
                    m_Type = AD_Type.Interstitial,
                    m_EcpmFloor = unit.Floor,
                    m_Weight = unit.Weight,
                },
                new(unit.Error)
            ));
        // Reports from other threads are only queued; the buffer changes with the next frame.
        Assert.Equal(0, Ads.InterstitialBufferCount);
        Run(0.1f);
        // The higher floor comes first, so 5 precedes both threes, and between those the weight of
        // 9 precedes 1.
        Assert.Equal(" | 5 | 1\n | 3 | 9\n | 3 | 1\n", Ads.InterstitialStatus);
    }

    [Fact]
    public void WeightsComeFromTheSettingsOnceAndThenFromTheServer()
    {
        Launch(
            Adverts
                + """, "Admob": {"adsWeight": 3, "AndroidInterstitialPlacementsWithEcpmFloor": [{"key": "a", "value": "x"}, {"key": "b", "value": "0.35"}]}"""
        );
        // The floor of placement a is no number and must not spoil the section: the weight of 3
        // and the floor of b are still read.
        var config = AdConfig.Instance;
        Assert.Equal(
            (3, 0, 0.35f),
            (config.GetAdWeightByPluginName(Admob), config.GetInterstitialWeight().Count, config.GetEcpmFloorByAdPlacementID("b"))
        );
        // The weight of -1 is not taken, so Admob keeps 3. Of the interstitial weights only the 4
        // is kept and the zero is left out.
        config.UpdateAdConfig(new() { [IronSource] = 0, [Admob] = -1 });
        config.UpdateInterstitialConfig(new() { [IronSource] = 4, [Admob] = 0 });
        // A second object sees the weights that the first one stored. The floors are not stored,
        // so b has 0 here.
        var later = new AdConfig();
        Assert.Equal(
            (3, IronSource, 0f),
            (
                later.GetAdWeightByPluginName(Admob),
                later.GetInterstitialWeight().Keys.Single(),
                later.GetEcpmFloorByAdPlacementID("b")
            )
        );
    }

    /// <summary>
    /// A purchase with all its fields is reported with its revenue, a test purchase without it. A
    /// missing field, a value that is no object or an event without a token in the settings leaves
    /// no record, so the comparison is with null.
    /// </summary>
    [Theory]
    [InlineData(
        "purchase",
        """{"price": 1.5, "currency": "USD", "transactionId": "t", "isTest": false}""",
        "price=1.5, currency=USD, transactionId=t, isTest=False, revenue 1.5 USD of t"
    )]
    [InlineData(
        "purchase",
        """{"price": 1.5, "currency": "USD", "transactionId": "t", "isTest": true}""",
        "price=1.5, currency=USD, transactionId=t, isTest=True"
    )]
    [InlineData("purchase", """{"price": 1.5}""", null)]
    [InlineData("purchase", "[]", null)]
    [InlineData("no token", "{}", null)]
    public void AttributionHearsOfWholeEventsWithAToken(string name, string info, string? heard)
    {
        Launch(Statistics);
        Services.TrackEvent(name, info);
        Assert.Equal(heard, PlatformRecorder.Instance.Of(SDK.Attribution).Find(call => call.Name == name)?.Details);
    }

    [Fact]
    public void TheSaveKeepsTheFirstInvitation()
    {
        Launch(Statistics);
        // The lower-case tracker brings no invitation, so code a is passed over. Code b is then
        // kept against c, while the id stays that of the first report.
        foreach (var (tracker, code) in new[] { ("invite", "a"), ("Invite", "b"), ("Invite", "c") })
        {
            Services.adjustPlugin!.OnAttributionChanged(new("id " + code, tracker, clickLabel: code));
            Manager.RefreshAttribution!(Common);
        }
        Assert.Equal(("id a", "b"), (Common.AdjustId, Common.InviteCode));
    }

    [Fact]
    public void EarningsPassEachMarkOnceADay()
    {
        Launch(Statistics);
        // 0.007 alone reports nothing; with 0.004 the sum is 0.011 and a total goes out. Adding
        // 0.35 passes both marks, so the next 0.02 yields only a total. A negative amount is
        // ignored.
        Assert.Equal("", Earn(0.007));
        Assert.Equal("Total", Earn(0.004));
        Assert.Equal("Total Top40Percent Top50Percent", Earn(0.35));
        Assert.Equal("Total", Earn(0.02));
        Assert.Equal("", Earn(-1));
        Now = Now.AddDays(1);
        // The marks count afresh on a new day. 0.3 reaches Top50Percent but not Top40Percent,
        // which the 0.361 of the day before had passed.
        Assert.Equal("Total Top50Percent", Earn(0.3));
        Assert.Contains(PlatformRecorder.Instance.Of(SDK.Attribution), static call => call.Details.Contains("taichi_3.0"));

        // Clears the recorder so that only this one report is seen. A name of three parts starting
        // with AdLTV stands for its last part and other names for Total. The final call is left
        // out, so a report that causes a single call gives an empty text.
        static string Earn(double dollars)
        {
            PlatformRecorder.Instance.Clear();
            Services.firebasePlugin!.TrackAdRevenue(dollars, "house", "v", "", "video");
            return string.Join(
                ' ',
                PlatformRecorder
                    .Instance.Of(SDK.VendorAnalytics)
                    .SkipLast(1)
                    .Select(static call => call.Name.Split('_') is ["AdLTV", _, var mark] ? mark : "Total")
            );
        }
    }

    [Fact]
    public void APushTokenWaitsForTheSignInAndIsSentAgainAfterAFailure()
    {
        Launch(Statistics);
        ((StandInBackEnd)Services.BackEnd).SendToken("push");
        Run(1);
        // Before the sign-in the token is only kept in the save; signing in then sends it.
        Assert.Equal((0, "push"), (Sent(), Common.FirebaseInstanceId));
        SignIn();
        Assert.Equal(1, Sent());
        Refuse(ErrorCode.ProfileNotExistsError);
        ((StandInBackEnd)Services.BackEnd).SendToken("newer");
        // The refused attempt is the second request, and nine seconds later there is still no
        // third. It follows within the next 25 seconds, once the server accepts requests again.
        Run(9);
        Tamper = null;
        Assert.Equal(2, Sent());
        Run(25);
        Assert.Equal(3, Sent());

        int Sent() => Requests.Count(static request => request.EndsWith("bind_firebase", StringComparison.Ordinal));
    }

    /// <summary>
    /// Only a link with both an address and a query raises the event and is stored. The other two
    /// leave neither an event nor a preference.
    /// </summary>
    [Theory]
    [InlineData("pelican://open?route=shop&b=2", "shop")]
    [InlineData("pelican://open", null)]
    [InlineData("no address?route=shop", null)]
    public void TheLinkOfTheStartIsToldWhenItHasAQuery(string link, string? route)
    {
        var links = Heard<DeepLinkEvent>();
        Services.LaunchLink = link;
        Launch(Adverts);
        Assert.Equal((route, route is not null), (links.SingleOrDefault()?.route, Preferences.HasKey(DeepLinkPlugin.QueryKey)));
    }

    /// <summary>
    /// An unknown status ends after the update. A required one shows the form and then loads
    /// another, and consent counts as obtained.
    /// </summary>
    [Theory]
    [InlineData(ConsentStatus.Unknown, "update", false)]
    [InlineData(ConsentStatus.Required, "update, load form, show form, load form", true)]
    public void ConsentIsAskedOnlyWhileItIsRequired(ConsentStatus status, string steps, bool isObtained)
    {
        Services.Consent = new StandInConsent { Status = status };
        Launch(Adverts);
        Assert.Equal(
            (steps, isObtained),
            (
                string.Join(", ", PlatformRecorder.Instance.Of(StandInConsent.Service).Select(static call => call.Name)),
                UmpManager.Instance.Obtained
            )
        );
    }

    // What the player has granted, then the call with its permissions by number: 1 the token, 2 name and address, 3 to publish,
    // 4 the friends.
    [Theory]
    [InlineData("public_profile email", "login 1 2", false, "", kErrorSuccess)]
    [InlineData("public_profile", "login 1 2", false, "read public_profile email", kErrorSuccess)]
    [InlineData(null, "login 4 3 4", true, "publish publish_actions user_friends", kErrorUserCanceled)]
    [InlineData(null, "login 1", false, "read", kErrorChannelError)]
    [InlineData("user_friends", "renew 4", true, "read user_friends", kErrorUserCanceled)]
    [InlineData("user_friends", "change 2", false, "read public_profile email", kErrorSuccess)]
    [InlineData(null, "refresh", false, "", kErrorNotLogin)]
    public void TheSocialSignInAsksForWhatIsMissingAndNamesItsFailures(
        string? granted,
        string step,
        bool cancels,
        string asked,
        int error
    )
    {
        var service = new Social
        {
            Cancels = cancels,
            Token = granted is null ? null : new("t", "ada", granted.Split(' '), Now.AddDays(1)),
        };
        var hub = new UserLoginDispatcher();
        var reports = new List<int>();
        // One handler listens to all four events, so Single below also proves that an operation
        // reports exactly once and through one event only.
        UserLoginCallback note = (_, _, ended) => reports.Add(ended.err);
        hub.onLoginOver += note;
        hub.onReauthAccessTokenOver += note;
        hub.onChangePermissionOver += note;
        hub.onRefreshUserInfoOver += note;
        var plugin = new FacebookSDKPlugin(service, hub).Initialize();
        Action<int[]> run = step.Split(' ')[0] switch
        {
            "login" => plugin.Login,
            "renew" => plugin.ReauthToken,
            "change" => plugin.ChangePermission,
            _ => _ => plugin.RefreshUserInfo(),
        };
        // Permissions already granted are not asked for again, so the first case asks nothing. In
        // "login 4 3 4" the repeated 4 is asked once, and the 3 turns the request into one to
        // publish. A sign-in that is neither cancelled nor brings a token ends in
        // kErrorChannelError.
        run([.. step.Split(' ').Skip(1).Select(int.Parse)]);
        Assert.Equal((asked, error, granted is not null), (service.Asked, reports.Single(), plugin.CheckLoggedIn()));
    }

    [Fact]
    public void TextsFromADevicesPluginBecomeRecords()
    {
        var texts = Util.DecodeStructString(
            Util.EncodeStructString(["p1", "2", "199", "", "t", "p2", "1", "5", "d", "t", "left", "over"])
        );
        // Five texts make one product, so twelve give two products and the two left over are
        // ignored. Encoding the products again must return the first ten unchanged.
        Assert.Equal(texts[..10], ProductInfo.DecodeMany(texts, 0).SelectMany(static product => product.Encode()));
        // The x among the permission numbers is skipped. A user cut off after the token is still
        // read, with null for what is missing.
        Assert.Equal([1, 4], UserInfo.Decode(["id", "name", "token", "mail", "2", "1,x,4"], 0)!.userPermissions!);
        Assert.True(UserInfo.Decode(["id", "name", "token"], 0) is { userToken: "token", email: null, userPermissions: null });
    }

    [Fact]
    public void AMessageComesFromThePoolAndFromJson()
    {
        var message = ObjectPool.Get<MSGProductArray>().AllocTyped();
        message.productInfos = [new() { productId = "p1", price = 199 }];
        message.error = new(SDKError.UserCanceled, 7, "no");
        var read = JsonSerializer.Deserialize<MSGProductArray>(JsonSerializer.Serialize(message))!;
        // The message read back is a different object, so the error and the product have to be
        // equal by value.
        Assert.Equal((message.error, message.productInfos[0]), (read.error, read.productInfos![0]));
    }

    /// <summary>
    /// The bounds may come in either order: half of the way from 1 to 4 is 2.5, which becomes 3.
    /// 0.01 between 0 and 10 is 0.1 and becomes 1. A share of 0 gives the lower bound, and one
    /// above 1 stops at the upper.
    /// </summary>
    [Theory]
    [InlineData(0.5f, 4, 1, 3)]
    [InlineData(0.01f, 0, 10, 1)]
    [InlineData(0, 2, 9, 2)]
    [InlineData(1.5f, 2, 9, 9)]
    public void AShareIsRoundedUpBetweenItsBounds(float share, int one, int other, int number) =>
        Assert.Equal(number, Util.Float01MapToInteger(share, one, other));

    /// <summary>
    /// The emoji takes two UTF-16 units, both of which must go, while the other letters outside
    /// ASCII stay.
    /// </summary>
    [Fact]
    public void OnlyEmojiLeaveAText() => Assert.Equal("Café 海", Util.RemoveEmojiFromString("Café \U0001F600海"));

    [Fact]
    public void ViewsAndClicksAreStillToldAfterTheAdvertsHaveEnded()
    {
        Launch(Adverts + """, "FaceBook": {}""");
        // The adverts are closed but the dispatcher still works: the view and the interstitial
        // click are told, the banner click is not. The load report that follows must not fill the
        // closed buffer.
        Ads.Clear();
        Services.m_AdsDispather.ProcessAdsImpression(new() { m_Type = AD_Type.RewardVideo });
        Services.m_AdsDispather.ProcessAdsClick(new() { m_Type = AD_Type.Banner });
        Services.m_AdsDispather.ProcessAdsClick(new() { m_Type = AD_Type.Interstitial });
        Services.m_AdsDispather.ProcessAdsLoaded(new() { m_Type = AD_Type.Interstitial }, null);
        Run(1);
        Assert.Equal(
            ["AdImpression ad_type=Rewarded", "AdClick ad_type=Interstitial"],
            PlatformRecorder.Instance.Of(SDK.SocialEvents).Select(static call => $"{call.Name} {call.Details}")
        );
        Assert.Equal(0, Ads.InterstitialBufferCount);
    }

    [Fact]
    public void WhoeverWaitsForAVideoIsAnsweredOnceWhenTheServicesEnd()
    {
        var answers = new List<bool>();
        var shown = new Queue<Action<bool>>();
        Network.Screen = (_, end) => shown.Enqueue(end);
        Launch(Adverts);
        Ads.PlayReward(answers.Add);
        Run(0.5f);
        // Ending the services answers the waiting caller with False. When the video closes
        // afterwards as fully watched, that result comes too late and must not cause a second
        // answer.
        Services.DisposePlugin("any");
        Run(0.5f);
        Assert.Equal([false], answers);
        shown.Dequeue()(true);
        Run(1);
        Assert.Equal([false], answers);
    }

    [Fact]
    public void TheNetworkHearsOfATestDeviceOnlyByItsName()
    {
        Launch(Adverts);
        // Null and the empty name are held back, so the network hears of one device only.
        foreach (var device in (string?[])[null, "", "desk"])
            Ads.SetTestDeviceAdvertisingIdentifiers(device);
        Assert.Equal(
            ["desk"],
            PlatformRecorder.Instance.Calls.Where(static call => call.Name == "test devices").Select(static call => call.Details)
        );
    }

    private static PluginConfigInfo Settings(string sections) => PluginConfigInfo.Parse($"{{\"m_Map\": {{{sections}}}}}");

    /// <summary>
    /// The settings must be in place before Initialize, which reads them to decide what to start.
    /// </summary>
    private void Launch(string sections)
    {
        PluginsInfoManager.Instance.m_ConfigInfo = Settings(sections);
        Services.Initialize(isLowPowerDevice: false);
        // Long enough for the first video to load.
        Run(3);
    }

    /// <summary>
    /// Answers a sign-in at once, from within LogIn, and notes what was asked. It never changes
    /// Token, so the sign-in state of a test is the one it was created with.
    /// </summary>
    private sealed class Social : ISocialSignIn
    {
        public bool Fails { get; init; }

        public bool Cancels { get; init; }

        public string Asked { get; private set; } = "";

        public string AppId => "";

        public bool IsInitialized => true;

        public SocialToken? Token { get; init; }

        /// <summary>
        /// Throws when Fails is set, which stands for a service that breaks while it is being
        /// started.
        /// </summary>
        public void Activate(Action<bool> gameHidden) => ObjectDisposedException.ThrowIf(Fails, this);

        public void LogIn(string[] permissions, bool toPublish, Action<SocialResult?> done)
        {
            Asked = string.Join(' ', [toPublish ? "publish" : "read", .. permissions]);
            done(new(Cancels));
        }

        public void LogOut() { }

        public void Get(string path, Action<SocialResult> done) => done(new());
    }
}
