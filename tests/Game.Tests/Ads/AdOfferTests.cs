/*
 * Checks the offers around adverts: the tip to buy them off, the videos that pay diamonds, the
 * ladder of rewarded steps, the segments and bundles that decide what a player is shown, and the
 * extra cards in a level. The state lies in singletons and stored data, which the tests set
 * directly before they ask the models. UseLadder puts a ladder of known rewards and waits in
 * place, so it has to run before a test reads Ladder. Host.Step and Clock.Skip move the time
 * forward.
 */
using Engine;
using Engine.UI;
using Game.Ads;
using Game.Cards.Level;
using Game.Config.AdGroups;
using Game.Debug;
using Game.Frame;
using Game.Hotel;
using Game.Store;
using Game.UI;
using Protocol;
using Sdk.Plugins;
using Sdk.Storage;

namespace Game.Tests.Ads;

public sealed class AdOfferTests : AdScene
{
    private static WatchVideoTaskModel Ladder => WatchVideoTaskModel.Instance;

    private static CardPassWindows Window => Home.Player.Table;

    private static StorageCommon Account => StorageManager.Instance.GetStorage<StorageCommon>();

    [Fact]
    public void TheTipToBuyOffTheAdvertsComesEverMoreSeldomAndEndsWithThePurchase()
    {
        var solitaire = StorageManager.Instance.GetStorage<StorageSolitaire>();
        // With the shipped settings no break has an advert, so there is nothing to buy off.
        Assert.DoesNotContain(Enumerable.Range(0, 300), IsToldAt);
        AdsCommands.AllowBreaks(3);
        Assert.Equal([44, 84, 124, 274], Enumerable.Range(0, 300).Where(IsToldAt));
        StoreRemoveAdsModel.Instance.SetRemoveAd(true);
        // 480 is more than 150 past the last tip at 274, and 150 is the widest gap seen above, so
        // it is the purchase that holds the tip back here.
        Assert.False(IsToldAt(480) || RemoveAdsButton.CanShow());

        bool IsToldAt(int level)
        {
            solitaire.CurrentSolitaireLevel = level;
            return RemoveAdsTipModel.Instance.TryShowTip();
        }
    }

    [Theory]
    [InlineData(UIFreeAdsController.Path, "FreeAds/Button", true)]
    [InlineData(UIFreeAdsController.Path, "FreeAds/Button", false)]
    [InlineData(WatchVideoUIController.Path, "Root/Button/WatchButton", true)]
    [InlineData(WatchVideoUIController.Path, "Root/Button/WatchButton", false)]
    public void AHotelVideoPaysOnceWhateverBecomesOfItsWindow(string path, string button, bool staysOpen)
    {
        UseLadder(101, 101, 101);
        var before = HotelDiamondModel.Instance.DiamondNumber();
        var window = UIManager.Instance.OpenWindow(path)!;
        Host.Step(0.5f);
        window.Click(button);
        window.Click(button);
        // The window may go while the video still runs, yet two diamonds are due, and not four for
        // the two clicks.
        if (!staysOpen)
            window.CloseWindowWithinUIMgr();
        Host.Step(9);
        Assert.Equal(before + 2, HotelDiamondModel.Instance.DiamondNumber());
        Assert.Empty(Lines);
    }

    [Fact]
    public void TheLadderIsAsWideAsItsStepsSoThatSheCanScrollToTheLast()
    {
        UseLadder(101, 101, 101);
        var list = UIManager
            .Instance.OpenWindow(WatchVideoUIController.Path)!
            .Node.Find<ScrollView>("Root/MainGroup/ScrollView")!;
        Host.Step(0.5f);
        Assert.True(list.Content!.Size.X > Ladder.Steps * list.Content.Children[0].Size.X);
    }

    [Theory]
    [InlineData(0, 7205)]
    [InlineData(3, 7200)]
    [InlineData(25, 3605)]
    public void TheLadderPausesBetweenStepsAndBeginsAgainOnlyWhenFinished(int hoursToTheLast, int rest)
    {
        UseLadder(101, 101, 101);
        Ladder.TryResetTask();
        // With three steps the waits are 0, 60 and 120 seconds, so paying the first leaves 60 and
        // paying the second 120. PayStep pays without regard to the wait, as the clock is not
        // moved between the calls.
        foreach (var wait in (int[])[60, 120])
        {
            Assert.NotNull(Ladder.PayStep(isShown: false));
            Assert.Equal(wait, Ladder.GetWaitLeftSecond());
        }
        Clock.Skip(hours: hoursToTheLast);
        Ladder.TryResetTask();
        // The result is the index of the step paid, so 2 is the third. A ladder that had begun
        // again after the 25 hours would give 0 here.
        Assert.Equal(2, Ladder.PayStep(isShown: false));
        Assert.Null(Ladder.PayStep(isShown: false));
        Assert.Equal(rest, Ladder.GetResetLeftTime());
        Clock.Skip(seconds: rest);
        Ladder.TryResetTask();
        Assert.True(Ladder is { Watched: 0 } && Ladder.CanWatchAd());
    }

    /// <summary>
    /// At 0, a newcomer of 3 hours stays there, while after 48 hours the predicted 2 is taken. From
    /// 3 it does not fall to 2, but from 2 it rises to 4 even at 3 hours. The fixed flag keeps 2
    /// against a predicted 4, yet having paid goes before the flag and gives 1.
    /// </summary>
    [Theory]
    [InlineData(0, 3, 0ul, false, 2, 0)]
    [InlineData(0, 48, 0ul, false, 2, 2)]
    [InlineData(3, 48, 0ul, false, 2, 3)]
    [InlineData(2, 3, 0ul, false, 4, 4)]
    [InlineData(2, 48, 0ul, true, 4, 2)]
    [InlineData(4, 3, 99ul, true, 2, 1)]
    public void TheSegmentOnlyMovesUpUntilShePays(int before, int hoursOld, ulong paid, bool isFixed, int predicted, int after)
    {
        Account.AdsPredictUserGroup = before;
        Account.RevenueUSDCents = paid;
        Account.AdsUserGroupMarketingOverride = isFixed;
        Account.InstalledAt = (ulong)Sdk.Core.Utils.GetTimeStamp(Host.Clock().AddHours(-hoursOld));
        Group.InitUserGroup(predicted);
        Assert.Equal(after, Group.GetAdsPredictUserGroup());
    }

    [Fact]
    public void EachSegmentHasItsOwnSecondChance()
    {
        Assert.Equal([1, 2, 3, 4, 5], Enumerable.Range(0, 5).Select(RowOf));

        static int? RowOf(int segment)
        {
            Account.AdsPredictUserGroup = segment;
            return Group.GetConfigGame()?.Id;
        }
    }

    // She gets one row of each bundle: the first one for her group of countries, else the last one for all countries (0), else
    // the first one.
    [Theory]
    [InlineData("DE", "2 4")]
    [InlineData("fr", "3 4")]
    [InlineData("US", "1 4")]
    public void BundlesAreChosenByCountryAndThenStay(string country, string chosen)
    {
        // Codes match in either case. DE has group 3, so bundle 5 gives row 2. Group 7 of fr has
        // no row, so it gets 3, the last one for all countries. US has no group and counts as 0,
        // so the first row with 0 wins, row 1. Bundle 6 gives row 4 each time, by its group or as
        // the first. Row 6, of segment 2, is not chosen.
        UserGroupConfigManager.Instance.CountryGroupList.AddRange([
            new() { Code = "de", GroupId = 3 },
            new() { Code = "FR", GroupId = 7 },
        ]);
        (int Id, int Bundle, int Segment, int Countries, int Shop)[] rows =
        [
            (1, 5, 1, 0, 0),
            (2, 5, 1, 3, 0),
            (3, 5, 1, 0, 0),
            (4, 6, 1, 3, 0),
            (5, 6, 1, 4, 0),
            (6, 7, 2, 0, 0),
        ];
        // The last argument finds a row's data at its Id less one, so the Ids above have to run
        // from 1 without gaps.
        var family = new SeasonalBundles<Bundle>(
            EnumUserGroupModule.Recall,
            () => [.. rows.Select(static row => new Bundle { Id = row.Id })],
            row => rows[row.Id - 1]
        );
        // An earlier choice that cannot be read is made anew.
        StorageManager.Instance.GetStorage<StorageHotel>().UserGroupData.CacheConfig["Recall"] = "{ broken";
        // She keeps these rows even when she moves to another country.
        foreach (var home in new[] { country, "elsewhere" })
        {
            Account.Country = home;
            family.Init();
            Assert.Equal(chosen, string.Join(' ', family.Get().Select(static row => row.Id)));
        }
    }

    [Fact]
    public void TheServersWordIsTakenAsFarAsItCanBeReadAndItsListenersHearOnce()
    {
        var heard = 0;
        EventDispatcher.Instance.AddEventListener(EventEnum.USER_GROUP_INIT_FINISHED, _ => heard++);
        Group.ApplyRemoteConfig("no JSON");
        // Each part is read for itself: B has weight 0 and is left out, the bare 7 stops nothing,
        // the text "true" counts as true, and the empty list still leaves a common config.
        Group.ApplyRemoteConfig(
            """{"usergroup": {"common": []}, "ad/global": {"A": 5, "B": 0}, "ad/globalinterstitial": 7, "isLevelOrderAccelerate": "true"}"""
        );
        Host.Step(0.1f);
        Assert.Equal(1, heard);
        Assert.Equal("A", AdConfig.Instance.GetAdWeight().Keys.Single());
        Assert.True(ClientMgr.Instance.IsLevelOrderAccelerate);
        Assert.NotNull(Group.GetCommonConfig());
    }

    [Fact]
    public void ABurstOfDownloadsFromAnotherThreadIsCountedEachAndAnnouncedOnce()
    {
        var told = Told.Of<BiEventQuillane>();
        var announced = 0;
        EventDispatcher.Instance.AddEventListener("DOWNLOAD_FINISH", _ => announced++);
        foreach (var stage in new[] { "head_abort", "finish", "IOException", "finish", "Finish" })
        {
            // Join ends the thread before the game steps, so the report comes from another thread
            // but at a known point. Only head_abort and the two lower-case finish are counted.
            var worker = new Thread(() =>
                Sdk.Core.EventManager.Instance.Trigger<Sdk.Core.DownloadFileEvent>().Data("a", stage, 5, "d").Trigger()
            );
            worker.Start();
            worker.Join();
            Host.Step(0.3f);
        }
        Host.Step(1);
        Assert.Equal(["heada abort", "a d", "a d"], told.Select(static each => $"{each.GameEvent.Data1} {each.GameEvent.Data3}"));
        Assert.Equal(1, announced);
    }

    /// <summary>
    /// Counts outside the steps go to the nearest end: -1 to the first step, 2 to the second and
    /// last.
    /// </summary>
    [Theory, InlineData(-1, 101), InlineData(1, 102), InlineData(2, 102)]
    public void TheLaddersRewardIsThatOfTheNearestStep(int watched, int item)
    {
        UseLadder(101, 102);
        StorageManager.Instance.GetStorage<StorageHotel>().AdTaskData.WatchCnt = watched;
        Assert.Equal(item, Ladder.GetCurrentReward()?.Id);
    }

    [Fact]
    public void ThreeMoreCardsAreThereForAsManyVideosInALevelAsItsRowSays()
    {
        var offered = new List<bool>();
        for (var level = 0; level < 2; level++)
        {
            LevelSamples.Open("peaks");
            Host.Step(4);
            for (var time = 0; time < 2; time++)
            {
                // The offer is asked for with an empty stock, so the cards are turned first, the
                // second time those from the video too.
                while (Window.Level.Stock.Count > 0)
                    Window.Turn();
                Window.Click("BtnList/addCardBtn/EndGameBtn");
                Host.Step(1);
                var tip = Window.Node.Find("TipsUI/CardFaildTip")!;
                offered.Add(tip.ActiveInTree);
                // No tip means that the level's one video is used up; the next level offers one
                // again.
                if (!tip.ActiveInTree)
                    continue;
                Window.Click("TipsUI/CardFaildTip/Root/ButtonGroup/ContinueBtn");
                WatchToItsEnd();
            }
        }
        Assert.Equal([true, false, true, false], offered);
    }

    /// <summary>A step for each of these items: two of the first, three of the next, a minute longer to wait for each.</summary>
    private static void UseLadder(params int[] items)
    {
        var steps = Enumerable.Range(0, items.Length).ToList();
        Group.CacheSave(
            EnumUserGroupModule.AdTask,
            new AdTask
            {
                RewardIDs = [.. items],
                RewardNums = steps.ConvertAll(static step => step + 2),
                IsSpecialReward = steps.ConvertAll(step => step == items.Length - 1 ? 1 : 0),
                WaitTime = steps.ConvertAll(static step => step * 60),
            }
        );
        // This has to come after the save, since it takes up the row from the cache.
        Group.InitAdTask();
    }
}
