/*
 * Plays adverts through the gate in a running game and checks who is answered, when the next
 * advert may come, and what is reported. Gate, Group and Advert come from AdScene, which also sets
 * the level and stops the clock before each test. Time moves in two ways: Host.Step lets the game
 * run on, while Clock.Skip moves the clock that pauses and daily numbers are measured by. Results
 * are read from lists that the callbacks fill, so a missing or a second answer shows up as well as
 * a wrong one. The interstitial tests mostly go through Comes, which waits, asks, closes the
 * advert and hands back the single answer.
 */
using Engine;
using Engine.Audio;
using Engine.UI;
using Game.Ads;
using Game.Events.Activity;
using Game.Events.BranchMap;
using Game.Frame;
using Game.Store;
using Game.UI;
using Protocol;
using Sdk.Plugins;
using Sdk.Storage;
using static Game.Ads.InterstitialEnumeration;
using static Game.Ads.RewardedVideoPositionEnum;
using AdEvent = Protocol.BiEventCommon.Types.CommonMonetizationAdEventType;
using Refusal = Protocol.BiEventCommon.Types.CommonMonetizationAdEventFailedReason;

namespace Game.Tests.Ads;

public sealed class GateTests : AdScene
{
    /// <summary>
    /// A place written as a number, as tables do it, that must be refused. Parsing a number into an
    /// enum succeeds even when no member has that value, so a successful parse alone would not be
    /// enough.
    /// </summary>
    private const string NumberOfNoPlace = "55";

    /// <summary>
    /// Runs after the constructor of AdScene, so the game has already stepped five seconds at its
    /// level. The tests that count to three breaks a day depend on this 3.
    /// </summary>
    public GateTests() => AdsCommands.AllowBreaks(3);

    /// <summary>
    /// In the first three rows the video runs to its end and pays, in the others it is cut short or
    /// never appears. "Watched" has no branch below, because nothing disturbs it. "Double click"
    /// and "cannot be shown" act around the start, the rest a second later.
    /// </summary>
    [Theory]
    [InlineData("watched", true)]
    [InlineData("double click", true)]
    [InlineData("windows swept away", true)]
    [InlineData("closed", false)]
    [InlineData("escape", false)]
    [InlineData("destroyed", false)]
    [InlineData("cannot be shown", false)]
    public void AStartedVideoIsAnsweredOnceAndTheGameGoesOn(string how, bool isPaid)
    {
        var answers = new List<bool>();
        // Must be set before the start. The start still returns true in this row, and the failure
        // arrives later as the answer false.
        if (how == "cannot be shown")
            ((HouseAdNetwork)SDK.GetInstance().AdNetwork).Failure = HouseAdNetwork.Trouble.NothingShows;
        Assert.True(Gate.TryShowRewardedVideo(BombCardFail, answers.Add));
        Assert.Equal(0, Sound.MusicVolume);
        // A second click that lands as the video opens must not close it, so this row still
        // expects to be paid.
        if (how == "double click")
            Advert.Click("CloseButton");
        // A second video is refused while one is running. It shares the list of answers, so a
        // refusal that also called back would be seen as an extra entry below.
        Assert.False(Gate.TryShowRewardedVideo(GameEndAddHand, answers.Add));
        Host.Step(1);
        switch (how)
        {
            case "windows swept away":
                UIManager.Instance.ClearAllWindows();
                EventDispatcher.Queue(EventEnum.OnResetUI);
                break;
            case "closed":
                // Closing twice must answer once. Advert is looked up anew for each click and a
                // missing button throws, so the window still has to be there for the second click.
                Advert.Click("CloseButton");
                Advert.Click("CloseButton");
                break;
            case "escape":
                BackEventManager.Instance.Back();
                break;
            case "destroyed":
                Advert!.Destroy();
                break;
        }
        // The full length is stepped through in the rows that ended early, too, so that a late
        // second answer would be caught.
        WatchToItsEnd();
        Assert.Equal([isPaid], answers);
        Assert.Equal(1f, Sound.MusicVolume);
        Assert.Equal(1f, Time.Scale);
        Assert.Null(Advert);
        // A start counts as one watch in each row, also where the video was closed or could not be
        // shown.
        Assert.Equal(1, Group.GetRewardedVideoWatchCount(BombCardFail));

        // A video without a callback does not pay for the last video again.
        Assert.True(Gate.TryShowRewardedVideo(BombCardFail, (Action<bool, string>?)null));
        WatchToItsEnd();
        Assert.Single(answers);
        Assert.Empty(Lines);
    }

    /// <summary>
    /// Only "wall" is registered. For "none" the first callback hears False and the second one
    /// hears nothing, so a caller must not wait for the end after a wall that did not open.
    /// </summary>
    [Fact]
    public void AWallOfOffersOpensOnlyWhereAProviderServesIt()
    {
        var heard = new List<string>();
        AdsManager.Instance.Register("wall", new Wall());
        foreach (var name in (string[])["none", "wall"])
            Gate.TryShowOfferWallInternal(
                "home",
                name,
                0,
                opens => heard.Add($"opens {opens}"),
                ended => heard.Add($"ended {ended}")
            );
        Assert.Equal(["opens False", "opens True", "ended True"], heard);
    }

    [Fact]
    public void ABannerKeepsItsPlaceWhileHiddenAndComesOnlyThroughItsGate()
    {
        var ads = AdsManager.Instance;
        var isRefused = true;
        // True from the delegate means refused. It reads the local variable at each question, so
        // changing isRefused later changes the verdict without registering again.
        Gate.RegisterFailDelegate(AD_Type.Banner, default, _ => isRefused);
        // Width and place are given before any banner exists, and the refusal in between must not
        // lose them: 500 and 30 are found on the panel once it is shown.
        ads.SetBannerWidth(500);
        ads.UpdateBannerPosition(30, 60);
        Assert.Equal((false, null), (Gate.TryShowBannerInternal("home"), AdvertPanel.Of(AD_Type.Banner)));
        isRefused = false;
        Assert.True(Gate.TryShowBannerInternal("home") && Gate.TryShowMrecrInternal("home"));
        ads.HideMrec();
        var banner = AdvertPanel.Of(AD_Type.Banner)!;
        Assert.True(banner.Active);
        Assert.Equal(500f, banner.Size.X);
        Assert.Equal(30f, banner.Anchored.X);
        // A hidden panel is still found, only inactive. If hiding removed it, this line would fail
        // on null.
        Assert.False(AdvertPanel.Of(AD_Type.Mrec)!.Active);
    }

    /// <summary>
    /// The level begins while the video is up and must not start its own time or music. The video
    /// still reaches its end with Time.Scale at 0, so its countdown cannot depend on scaled time.
    /// </summary>
    [Fact]
    public void ASceneThatBeginsBeneathAVideoStandsStillAndSilentUntilItsEnd()
    {
        var answers = new List<bool>();
        Gate.TryShowRewardedVideo(BombCardFail, answers.Add);
        EnterLevel(0);
        Host.Step(2);
        Assert.Equal((SceneType.CardPass, 0f, 0f), (SceneFsm.mInstance.GetCurrSceneType(), Time.Scale, Sound.MusicVolume));
        WatchToItsEnd();
        Assert.Equal((true, 1f, 1f), (answers.Single(), Time.Scale, Sound.MusicVolume));
    }

    [Fact]
    public void ACallbackThatFailsLeavesMusicAndTheNextVideo()
    {
        Gate.TryShowRewardedVideo(BombCardFail, static _ => throw new InvalidOperationException());
        WatchToItsEnd();
        Assert.Equal(1f, Sound.MusicVolume);
        Assert.True(Gate.TryShowRewardedVideo(BombCardFail, static _ => { }));
        // The exception does not reach the test; it leaves exactly one entry in Lines.
        Assert.Single(Lines);
    }

    [Fact]
    public void AMinimisedVideoWaits()
    {
        var answers = new List<bool>();
        Gate.TryShowRewardedVideo(BombCardFail, answers.Add);
        Host.Pause(true);
        WatchToItsEnd();
        // A full length passes while the game is paused and nothing is answered. Afterwards a full
        // length is stepped again, so a video that resumes and one that restarts both pass.
        Assert.Empty(answers);
        Host.Pause(false);
        WatchToItsEnd();
        Assert.Equal([true], answers);
    }

    /// <summary>
    /// The clock starts at 22:00 UTC, so midnight is 7200 seconds away. With a limit of 1, 7000
    /// seconds is still the same day and refused, while 7201 is the next day and offered. The pause
    /// of 60 ends at 60 exactly, not at 59. A limit of -1 sets no daily number, and 0 refuses even
    /// on a new day. At -3600 the clock has gone back within the day, which frees nothing.
    /// </summary>
    [Theory]
    [InlineData(2, 59, false)]
    [InlineData(2, 60, true)]
    [InlineData(1, 7000, false)]
    [InlineData(1, 7201, true)]
    [InlineData(1, -3600, false)]
    [InlineData(-1, 60, true)]
    [InlineData(0, 7201, false)]
    public void PauseAndDailyNumberHoldUntilTheirTime(int limit, int secondsLater, bool isOffered)
    {
        Group.Videos[(int)Free] = new() { LimitPerDay = limit, ShowInterval = 60 };
        Group.AddRewardedVideoWatchCount(Free);
        Clock.Skip(seconds: secondsLater);
        // Tables also name a place by its number.
        Assert.Equal((isOffered, isOffered), (Gate.ShouldShowRV(Free), Gate.ShouldShowRV($"{(int)Free}")));
        Assert.False(
            Gate.ShouldShowRV("nowhere") || Gate.ShouldShowRV(NumberOfNoPlace) || Gate.ShouldShowInterstitial("nowhere")
        );
    }

    /// <summary>
    /// The video is watched a year ahead and the clock then goes back. Measured plainly, the wait
    /// would be a year; it is held to the pause of 60 seconds. The limit of 1 is not used up
    /// either, since the watch belongs to another day.
    /// </summary>
    [Fact]
    public void AClockThatWasFarAheadCostsOnePauseAtMost()
    {
        Group.Videos[(int)Free] = new() { LimitPerDay = 1, ShowInterval = 60 };
        Clock.Skip(days: 365);
        Gate.TryShowRewardedVideo(Free, static _ => { });
        WatchToItsEnd();
        Clock.Skip(days: -365);
        Assert.Equal((false, 60), (Gate.ShouldShowRV(Free), Gate.GetRVWatchInteralCD(Free)));
        Clock.Skip(seconds: 60);
        Assert.True(Gate.ShouldShowRV(Free));
    }

    [Fact]
    public void ThePurseAnnouncesTheCoinVideoUnlessItPauses()
    {
        // While a video is shown, the next one is not loaded yet. The purse looks only now and then, so it must not mind that.
        Gate.TryShowRewardedVideo(BombCardFail, static _ => { });
        Assert.Equal((true, false), (Gate.HasCoinVideo, Gate.ShouldShowRV(ShopBuyRewardVideo)));
        WatchToItsEnd();
        // A last watch 60 seconds ago leaves 240, so the pause for this place is 300 seconds.
        Gate.SetRVWatchInteralLastTime(ShopBuyRewardVideo, Sdk.Core.Utils.GetTimeStampSeconds() - 60);
        Assert.Equal((false, 240), (Gate.HasCoinVideo, Gate.GetRVWatchInteralCD(ShopBuyRewardVideo)));
        Gate.ResetAdCD();
        Assert.True(Gate.HasCoinVideo && Gate.ShouldShowRV(ShopBuyRewardVideo));
    }

    [Fact]
    public void InterstitialsComeAfterLevel35AQuarterOfAnHourApartAndThreeADay()
    {
        var solitaire = StorageManager.Instance.GetStorage<StorageSolitaire>();
        // Moves to 01:00 so that the first five waits stay within one day. The level test takes it
        // to 02:00, adverts come at 02:00, 02:15 and 02:30, and at 12:30 the three are used up.
        // Another 800 minutes lead to 01:50 of the next day. The refusal at 14 minutes does not
        // restart the pause, as one more minute is enough.
        Clock.StopAt(Host.Clock().Date.AddHours(1));
        solitaire.CurrentSolitaireLevel = 34;
        Assert.False(ComesAfter(60));
        solitaire.CurrentSolitaireLevel = 35;
        (int Minutes, bool Comes)[] waits = [(0, true), (14, false), (1, true), (15, true), (600, false), (800, true)];
        foreach (var (minutes, comes) in waits)
            Assert.Equal((minutes, comes), (minutes, ComesAfter(minutes)));

        // A video at the level's end replaces the advert. Once she has bought the adverts off, none comes.
        Clock.Skip(hours: 1);
        Gate.TryShowRewardedVideo(CardPassReward, static _ => { });
        WatchToItsEnd();
        Assert.False(ComesAfter(14));
        StoreRemoveAdsModel.Instance.SetRemoveAd(true);
        // By now 74 minutes have passed since the video and this day has seen one break, so only
        // the purchase can be the reason for the refusal. Reward videos stay on offer.
        Assert.Equal((false, true), (ComesAfter(60), Gate.ShouldShowRV(CardPassReward)));

        bool ComesAfter(int minutes) => Comes(minutes, E_CardPassSuccess);
    }

    [Fact]
    public void EachBreakHasItsOwnQuarterOfAnHourAndItsOwnThreeADay()
    {
        // Both breaks come at 02:00, so neither starts the other's pause. E_FurnishDone comes
        // again at 02:15 and 02:30 and is then refused an hour later because of its three, while
        // E_AllFurnishDone still comes in that same minute.
        Clock.StopAt(Host.Clock().Date.AddHours(1));
        (int Minutes, InterstitialEnumeration Break, bool Comes)[] day =
        [
            (60, E_FurnishDone, true),
            (0, E_AllFurnishDone, true),
            (14, E_FurnishDone, false),
            (1, E_FurnishDone, true),
            (15, E_FurnishDone, true),
            (60, E_FurnishDone, false),
            (0, E_AllFurnishDone, true),
        ];
        foreach (var (minutes, place, comes) in day)
            Assert.Equal((minutes, place, comes), (minutes, place, Comes(minutes, place)));

        // A room's video takes the place of its own break only.
        Clock.Skip(days: 1);
        Gate.TryShowRewardedVideo(RoomItemGet, static _ => { });
        WatchToItsEnd();
        Assert.Equal((false, true), (Comes(1, E_FurnishDone), Comes(0, E_AllFurnishDone)));
    }

    [Fact]
    public void InterstitialsAreLoadedWhenTheCheckForBuyersLetsThemAndNotAgain()
    {
        // Gate reads AdLogicManager.Instance at each use, so the delegate below goes to the gate
        // that stands there after the old one's node is gone.
        Gate.Node.Destroy();
        Host.Step(0.1f);
        var asked = new List<string>();
        Gate.RegisterFailDelegate(AD_Type.Interstitial, Refusal.CommonMonetizationEventReasonAdPaid, place =>
        {
            asked.Add(place);
            // Refuses the first two questions and lets the third pass, since 3 < 3 is false. The
            // list staying at three for the rest of the 20 seconds shows that nothing asks again
            // after that.
            return asked.Count < 3;
        });
        Host.Step(20);
        Assert.Equal(["", "", ""], asked);
    }

    [Fact]
    public void AnErrandSparesOneInterstitialAndAShortAbsenceIsNoBreak()
    {
        Group.Breaks[(int)E_Background] = new() { LimitPerDay = 9, ShowInterval = 9999 };
        // The game is still starting.
        Assert.False(ComesAfter(30));
        SceneFsm.mInstance.ClientInited = true;
        Assert.False(ComesAfter(29));
        // An errand is used up by the one return it spares: the same 30 seconds are refused first
        // and bring the advert the next time.
        Gate.specialOrder = true;
        Assert.False(ComesAfter(30));
        Assert.True(ComesAfter(30));

        // The clock moves while the game is paused, and no frame runs before IsPlaying is read, so
        // the advert has to start within Host.Pause(false).
        bool ComesAfter(int seconds)
        {
            Host.Pause(true);
            Clock.Skip(seconds: seconds);
            Host.Pause(false);
            return Gate.IsPlaying;
        }
    }

    [Fact]
    public void WhoeverSparesBreaksByACountOfTheirOwnIsAskedOnceAtEach()
    {
        var breaks = 0;
        // Counts its own calls: the first gives false and lets the break through, the second gives
        // true and refuses. Asking twice at one break would spoil such a count.
        Gate.RegisterFailDelegate(AD_Type.Interstitial, Refusal.CommonMonetizationEventReasonAdMysteryPower, _ => ++breaks > 1);
        Assert.Equal((true, false), (Comes(60, E_FurnishDone), Comes(60, E_FurnishDone)));
    }

    [Fact]
    public void APartnersCheckReplacesTheGamesOwnOrIsAskedInItsTurn()
    {
        Group.Videos[(int)Free] = new() { LimitPerDay = -1, ShowInterval = 60 };
        Group.AddVideoToday(Free);
        // No time passes after AddVideoToday, yet the video is offered: for this reason the
        // delegate's false counts instead of the gate's own check.
        Gate.RegisterFailDelegate(AD_Type.RewardVideo, Refusal.CommonMonetizationEventReasonAdSeperateCooldown, static _ =>
            false
        );
        Assert.True(Gate.ShouldShowRV(Free));

        var asked = new List<string>();
        Gate.RegisterFailDelegate(AD_Type.RewardVideo, Refusal.CommonMonetizationEventReasonAdCustom, place =>
        {
            asked.Add(place);
            return true;
        });
        Assert.False(Gate.ShouldShowRV("nowhere") || Gate.ShouldShowRV(Free));
        // "nowhere" is refused before the partner is asked, and Free is asked about once.
        Assert.Equal(["Free"], asked);

        // Registering for the same reason again replaces the earlier delegate, and null removes
        // it. This one removes itself while it is being asked, which must upset neither this
        // question nor the next.
        Gate.RegisterFailDelegate(AD_Type.RewardVideo, Refusal.CommonMonetizationEventReasonAdCustom, static _ =>
        {
            Gate.RegisterFailDelegate(AD_Type.RewardVideo, Refusal.CommonMonetizationEventReasonAdCustom, null);
            return false;
        });
        Assert.True(Gate.ShouldShowRV(Free) && Gate.ShouldShowRV(Free));
    }

    /// <summary>
    /// "Due" waits for the advert and opens after it. "Spared" and "video watched" know at once
    /// that none will come, so the map opens straight away. "Used up" lies between: its limit of 0
    /// allows no advert, but the map still waits its moment and opens within the 1.6 seconds below.
    /// </summary>
    [Theory]
    [InlineData("due", true, false)]
    [InlineData("spared", false, true)]
    [InlineData("used up", false, false)]
    [InlineData("video watched", false, true)]
    public void AfterALevelABranchMapWaitsAMomentForItsAdvert(string how, bool comes, bool opensAtOnce)
    {
        var island = BranchInstance.Island;
        TestSchedule.Start(island.Ctrl);
        Clock.Skip(minutes: 60);
        Gate.IsNextBreakSpared = how == "spared";
        if (how == "used up")
            Group.Breaks[(int)E_CardPassSuccess] = new() { LimitPerDay = 0 };
        island.Ctrl.OpenMapEctypeWindow(0, 0, isExitCardPassEnter: true, isCloseAllPopWindow: true, how == "video watched");
        Assert.Equal((comes, opensAtOnce), (Advert is not null, IsOpen()));
        // An advert spares the next break, and a spared break uses that up.
        Assert.Equal(comes, Gate.IsNextBreakSpared);
        if (comes)
            WatchToItsEnd();
        Host.Step(1.6f);
        Assert.True(IsOpen());

        bool IsOpen() => island.Util.FindCardPassMapWindow() is not null;
    }

    [Fact]
    public void AButtonCountsEachTimeItComesIntoViewAndARunOfRefusalsOnce()
    {
        var told = Told.Of<BiEventCommon>();
        var button = new GameObject("Video", UIRoot.Instance.mRoot).Add<Button>().Node;
        AdRewardedVideoPlacementMonitor.Bind(button, BombCardFail);
        // Binding a button a second time changes nothing: both displays are told for BombCardFail
        // and none for Balloon.
        AdRewardedVideoPlacementMonitor.Bind(button, Balloon);
        // At 0 the button is in view, at 10 it still is, at 5000 it is gone, and at 0 it has come
        // back: two displays. The four refusals, a second apart, make one run, which is told after
        // the second display although it began before it.
        foreach (var x in new[] { 0, 10, 5000, 0 })
        {
            button.Position = new(x, 0);
            Gate.ShouldShowRV(NumberOfNoPlace, withBI: true);
            Host.Step(1);
        }
        Host.Step(5);
        // OfType drops the events that carry no advert, as their property is null.
        var ads = told.Select(static each => each.CommonMonetizationAdEvent)
            .OfType<BiEventCommon.Types.CommonMonetizationAdEvent>()
            .ToList();
        Assert.Equal(
            [
                (AdEvent.CommonMonetizationEventRewardVideoShouldDisplay, "BombCardFail"),
                (AdEvent.CommonMonetizationEventRewardVideoShouldDisplay, "BombCardFail"),
                (AdEvent.CommonMonetizationEventRewardVideoShouldNotDisplay, NumberOfNoPlace),
            ],
            ads.Select(static ad => (ad.MonetizationEventType, ad.Placement))
        );
        Assert.Equal(Refusal.CommonMonetizationEventReasonAdNewuserlevel, ads[^1].Reason);
    }

    /// <summary>
    /// The 21 videos of the first day reach both stages, and the 15 of the second reach only the
    /// first, told anew because the count begins again each day.
    /// </summary>
    [Fact]
    public void EachStageOfADaysVideosIsToldOnce()
    {
        foreach (var videos in new[] { 21, 15 })
        {
            for (var i = 0; i < videos; i++)
                Gate.AddRewardWatchCount();
            Clock.Skip(days: 1);
        }
        Assert.Equal(
            ["RV_DIDREWARD_STAGE_1", "RV_DIDREWARD_STAGE_2", "RV_DIDREWARD_STAGE_1"],
            PlatformRecorder.Instance.Of(SDK.SocialEvents).Select(static call => call.Name)
        );
    }

    /// <summary>
    /// Gives the one answer to a break asked for after the wait, and throws when there is none or
    /// more than one. Calls build on each other: the clock and the counts stay as the last call
    /// left them.
    /// </summary>
    private bool Comes(int minutes, InterstitialEnumeration place)
    {
        var answers = new List<bool>();
        Clock.Skip(minutes: minutes);
        // A set specialOrder would spare this break and blur what is being tested.
        Gate.specialOrder = false;
        Gate.TryShowInterstitial(place, answers.Add);
        Host.Step(0.4f);
        if (Advert is not null)
            BackEventManager.Instance.Back();
        Host.Step(3);
        return answers.Single();
    }

    /// <summary>
    /// Is ready for any unit and calls back both the opening and the end before PlayAds returns. It
    /// needs a unit that has both callbacks.
    /// </summary>
    private sealed class Wall : IAdsProvider
    {
        public override void Initialize() { }

        public override bool IsAdsReady(AdsUnitDefine? unit) => true;

        public override bool PlayAds(AdsUnitDefine unit, string? placement)
        {
            unit.show_pre_callback!(true);
            unit.show_post_callback!(true);
            return true;
        }
    }
}
