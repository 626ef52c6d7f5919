/*
 * Checks the gifts that go by the calendar, the week, the thirty days and the videos of a day,
 * together with the chest windows that hand them out. The constructor stops the clock at a fixed
 * morning, and tests move it on by hours or days. Some change the shared config tables, which is
 * why Dispose loads them again. Windows are worked with Click, which clicks twice, so the tests
 * also show that a reward is paid once.
 */
using Engine;
using Engine.UI;
using Game.Ads;
using Game.Config.Hotel;
using Game.Frame;
using Game.Hotel;
using Game.Tasks;
using Game.UI;
using Sdk.Storage;

namespace Game.Tests.Tasks;

public sealed class BonusTests : Scene, IDisposable
{
    public BonusTests()
    {
        Clock.StopAt(new DateTime(2027, 1, 8, 10, 0, 0, DateTimeKind.Utc));
        Host.Step(0.1f);
    }

    private static DailyBonusModel Week => DailyBonusModel.Instance;

    private static Day30Model Month => Day30Model.Instance;

    public void Dispose() => HotelConfigManager.Instance.InitConfig();

    [Fact]
    public void TheWeekGoesByHerOwnDaysAndItsSeventhPaysWhatWasPutAside()
    {
        // Ten in the morning UTC is 23:00 in a zone 13 hours ahead, so 3600 seconds are left of
        // her day.
        Host.Zone = TimeZoneInfo.CreateCustomTimeZone("east", TimeSpan.FromHours(13), "east", "east");
        Assert.Equal(3600, Week.GetNextRewardLeftSeconds());
        Assert.False(Week.ClaimBonus(2, out _));
        Dictionary<int, int>? last = null;
        var before = 0;
        for (var day = 1; day <= 7; day++)
        {
            before = Owns(ResourceId.Diamond);
            Assert.True(Week.ClaimBonus(day, out last));
            // The day after the seventh is the first again: 7 % 7 + 1 is 1. It must not be open on
            // the same day.
            var next = day % 7 + 1;
            Assert.False(Week.ClaimBonus(next, out _));
            // Her first day ends in an hour; later she misses one each time.
            if (day < 7)
                Clock.Skip(hours: day == 1 ? 1 : 48);
        }
        // The seventh day returns 11 diamonds and 100 coins, and her diamonds grow by the same 11,
        // so what is reported is what was paid.
        Assert.Equal((11, 100, before + 11), (last![ResourceId.Diamond], last[ResourceId.Coin], Owns(ResourceId.Diamond)));
        // With the week finished, its seven days wait for the next round.
        Assert.All(Enumerable.Range(1, 7), day =>
            Assert.Equal(DailyBonusModel.BonusState.WillReceive, Week.GetDailyBonusState(day))
        );
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheWeekComesBackAfterItsChestAlsoWhenThatIsEmpty(bool hasRewards)
    {
        // An empty first row makes a chest with nothing in it. No gift window follows then, and
        // the week must still come back and close.
        if (!hasRewards)
            DailyBonusModel.Rows[0] = new HotelDailyBonusConfig();
        Assert.True(Week.TryPopDailyBonus());
        Click(UINameConst.DailyBonus, "Root/OpenButton", 2);
        if (hasRewards)
            Click(UINameConst.GiftBagWindow, "Shade", 2);
        Host.Step(2);
        Assert.False(Week.IsCloseOnGetReward);
        Back();
        Assert.Empty(UIManager.Instance.Stack);
        Assert.Empty(Lines);
    }

    [Fact]
    public void ThirtyDaysBeginAgainAfterTheirRoundAndPayEachChestOnce()
    {
        var rows = HotelConfigManager.Instance.Day30Configs;
        var chests = new List<int>();
        // A round of 30 days and 8 more, enough to meet the first chest a second time; the list
        // below therefore ends with 8 again.
        for (var day = 0; day < 38; day++)
        {
            if (Month.TryClaimGift() is { } box)
                chests.Add(box.BonusOrder);
            // After the first week the second one repeats.
            var row = day < 7 ? day : 7 + day % 7;
            // Day 13 takes row 13 and day 14 goes back to row 7. The new round does not return to
            // the first week: day 30 takes row 9.
            Assert.Same(rows[row], Month.ClaimBonus());
            // Neither the chest nor the bonus can be had twice on one day.
            Assert.Null(Month.TryClaimGift());
            Assert.Null(Month.ClaimBonus());
            Clock.Skip(days: 1);
        }
        Assert.Equal([8, 15, 22, 30, 8], chests);
    }

    [Fact]
    public void TheThirtyDaysGiveTheirChestBeforeShowingItAndNeverTrapHer()
    {
        // This state has a chest waiting as soon as the window opens.
        Month.Count = 7;
        Month.GiftProgress = 7;
        var coins = Owns(ResourceId.Coin);
        UIManager.Instance.OpenWindow(UINameConst.Day30UI);
        Host.Step(4.5f);
        // The 150 coins are hers while the chest is still on the screen, so closing the game there
        // loses nothing.
        Assert.Equal(coins + 150, Owns(ResourceId.Coin));
        Click(UINameConst.GiftBagWindow, "Shade", 2);
        Click(UINameConst.Day30UI, "Root/Button/NextButton", 2);
        Assert.Equal((1, 0), (Month.Count, UIManager.Instance.Stack.Count));

        Clock.Skip(days: 1);
        // With no rows left there is nothing to claim, and the back key must still get her out.
        HotelConfigManager.Instance.Day30Configs.Clear();
        UIManager.Instance.OpenWindow(UINameConst.Day30UI);
        Host.Step(3);
        Back();
        Assert.Empty(UIManager.Instance.Stack);
    }

    [Fact]
    public void AChestOfAnUnknownKindOpensAndOneWithoutRewardsCallsBackAtOnce()
    {
        var ended = 0;
        // Without rewards no window opens, and the callback has run by the time Show returns.
        ListGiftBagController.Show([], [], 0, () => ended++);
        Assert.Equal((1, 0), (ended, UIManager.Instance.Stack.Count));
        const int UnknownKind = 9;
        GiftBagOpenController.Show(new Dictionary<int, int> { [BoosterItems.FlyingShoes] = 2 }, UnknownKind, () => ended++);
        var box = (GiftBagOpenController)UIManager.Instance.Stack[0];
        // The rewards have no place on the screen until the chest has opened, so callers must
        // expect null before that.
        Assert.Null(box.GetRectByItemID(BoosterItems.FlyingShoes));
        Host.Step(2);
        // A kind that is not known falls back to the red box.
        Assert.True(box.Node.Find("BoxGroup/BoxRed")!.Active);
        Assert.Equal("x2", box.GetRectByItemID(BoosterItems.FlyingShoes)!.Find<Label>("Amount")!.Text);
        Click(UINameConst.GiftBagWindow, "Shade", 2);
        Assert.Equal((2, 0), (ended, UIManager.Instance.Stack.Count));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AChestOfPortraitsSaysSoAndCountsNone(bool holdsMore)
    {
        const int Portrait = 53001;
        var gifts = new Dictionary<int, int> { [Portrait] = 1 };
        if (holdsMore)
            gifts[BoosterItems.FlyingShoes] = 2;
        GiftBagOpenController.Show(gifts, ClaimRewardWindow.BlueType);
        var box = (GiftBagOpenController)UIManager.Instance.Stack[0];
        Host.Step(2);
        // The title shows for portraits alone; one other reward in the chest hides it. The
        // portrait has no amount in either case.
        Assert.Equal(!holdsMore, box.Node.Find("TitleGroup")!.Active);
        Assert.False(box.GetRectByItemID(Portrait)!.Find("Amount")!.Active);
    }

    [Fact]
    public void TheThanksForAnUpdateArePaidAtTheTapAndOnce()
    {
        var coins = UserData.Instance.GetRes(ResourceId.Gold);
        var undos = UserData.Instance.GetRes(ResourceId.CancelOption);
        UIManager.Instance.OpenWindow(NewVersionRewardController.Path);
        // No time passes after the two clicks, so the payment happens in the tap itself, and the
        // second click adds nothing.
        Click(NewVersionRewardController.Path, "Root/Main/ClaimButton", 0);
        Assert.Equal(
            (coins + 1000, undos + 1),
            (UserData.Instance.GetRes(ResourceId.Gold), UserData.Instance.GetRes(ResourceId.CancelOption))
        );
        Assert.Single(StorageManager.Instance.GetStorage<StorageHotel>().VersionRewardGots);
    }

    [Fact]
    public void OnlyWatchedVideosCountAStepIsPaidAtTheTapAndMidnightClearsAll()
    {
        const string Steps = "Root/MainGroup/ScrollView/Viewport/Content/";
        var ctrl = WatchRVActivityCtrl.Instance;
        var coins = UserData.Instance.GetRes(ResourceId.Gold);
        // She watches every other video to its end.
        var watches = false;
        // Stands in for the video player and answers at once: yes to the first request, no to the
        // second, and so on.
        AdLogicManager.Instance.Player = (_, answer) =>
        {
            watches = !watches;
            answer(watches);
        };
        WatchRVActivityModel.Instance.InitConfigPre();
        ctrl.Init();
        UIManager.Instance.OpenWindow(WatchRVActivityWindow.Path);
        // The double click asks for two videos, of which one is watched to its end, so the count
        // below is 1.
        Click(WatchRVActivityWindow.Path, "Root/WatchButton", 0.5f);
        // The second step is not reached yet and must pay nothing; the 300 coins come from the
        // first.
        Click(WatchRVActivityWindow.Path, Steps + "Step2", 0.5f);
        Click(WatchRVActivityWindow.Path, Steps + "Step1", 0);
        Assert.Equal(1, ctrl.Watched);
        Assert.Equal(coins + 300, UserData.Instance.GetRes(ResourceId.Gold));
        Assert.False(ctrl.IsHaveCanGetReward());
        Clock.Skip(days: 1);
        // The clock was moved without any frames running, so a little over a second is given for
        // the new day to be noticed.
        Host.Step(1.1f);
        Assert.Equal((0, DailyWatchRewardLevelGetState.UnGet), (ctrl.Watched, ctrl.StateOf(1)));
    }

    [Fact]
    public void TheMonthsBarKnowsItsChestsAndTheWeeksGiftAsksOnlyWhileItWaits()
    {
        var chests = new List<int>();
        Month.GiftProgress = 0;
        while (Month.NextGift > 0)
        {
            // Jumps from chest to chest until no next one is left. Each stop must offer a chest,
            // and their numbers must rise without repeating.
            Month.GiftProgress = Month.NextGift;
            chests.Add(Month.CanClaimGift()!.BonusOrder);
        }
        Assert.Equal(chests.Distinct().Order(), chests);
        // One short of the first chest, nothing may be offered.
        Month.GiftProgress = chests[0] - 1;
        Assert.Null(Month.CanClaimGift());

        Assert.True(Week.CheckDailyBonus());
        Week.ClaimBonus(1, out _);
        Assert.False(Week.CheckDailyBonus());
    }

    private static int Owns(int item) => HotelItemModel.Instance.ItemNumber(item);

    /// <summary>Clicks twice, as an impatient player does.</summary>
    private static void Click(string window, string path, float wait)
    {
        // Gives the window time to open, since the button must be visible before it is clicked.
        Host.Step(0.4f);
        var button = UIManager.Instance.GetOpenedWindowByPath(window).ButtonAt(path);
        Assert.True(button.Node.ActiveInTree);
        button.Click();
        // The first click may have destroyed the button along with its window, so it is clicked
        // again only if it still exists.
        if (button)
            button.Click();
        Host.Step(wait);
    }

    private static void Back()
    {
        UIManager.Instance.OnBackKey();
        Host.Step(1);
    }
}
