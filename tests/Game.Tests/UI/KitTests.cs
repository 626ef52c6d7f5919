/*
 * Checks the shared pieces of the interface: reward windows, the reward box, tips, the input mask,
 * the currency bar and the store of owned resources. Tests open a window through its controller,
 * step the host through animations and timers, click buttons by their path and compare counters
 * that the callbacks raise. The rule behind much of it is that a callback runs once, whether the
 * window is confirmed, times out, is replaced or is swept away. The window stack and the user's
 * resources are shared singletons, so the order of steps within a test matters.
 */
using Engine;
using Engine.Audio;
using Engine.UI;
using Game.Frame;
using Game.UI;

namespace Game.Tests.UI;

public sealed class KitTests : Scene
{
    /// <summary>
    /// An id for which the tests expect no item, used to check that such entries are dropped.
    /// </summary>
    private const int Unknown = 99;

    public KitTests() => Host.Step(0.1f);

    [Fact]
    public void RewardsShowKnownItemsAndConfirmOnceWhateverClosesThem()
    {
        var confirmed = 0;
        // Three of the entries have an unknown item or no number.
        CommonRewardCtrl.Instance.OpenReward(
            [$"{ResourceId.Gold}|500", "1|2|3", $"{Unknown}|1", $"{ResourceId.Star}|x", $"{ResourceId.Star}|2"],
            "Hello",
            () => confirmed++
        );
        var list = UIManager.Instance.Stack[0].Node.Find("Root/rewardPanelList")!;
        // The first child is passed over, and the others are the cards of the two valid entries.
        // The three rejected entries leave one log line each.
        Assert.Equal(["500", "2"], list.Children.Skip(1).Select(card => card.Find<Label>("Amount")!.Text));
        Assert.Equal(3, Lines.Count);

        UIManager.Instance.Stack[0].Click("Root/SureBtn");
        // Both clicks fall before the host steps on, so the second reaches a window that is
        // already leaving and must not confirm again.
        UIManager.Instance.Stack[0].Click("MaskImg");
        Host.Step(3);
        Assert.Equal(1, confirmed);
        Assert.Empty(UIManager.Instance.Stack);

        // One confirmation has been counted so far, so the totals go on to 2 and 3. A time of 0
        // closes the window within the half second that is stepped beyond it.
        foreach (var (after, expected) in new[] { (1f, 2), (0, 3) })
        {
            CommonRewardCtrl.Instance.OpenReward(
                [$"{ResourceId.Gold}|5"],
                "Hello",
                () => confirmed++,
                autoClose: true,
                autoCloseTime: after
            );
            Host.Step(after + 0.5f);
            Assert.Equal(expected, confirmed);
        }

        CommonRewardCtrl.Instance.OpenReward([$"{ResourceId.Gold}|5"], "Hello", () => confirmed++);
        // Opening a second reward confirms the first, which makes 4. Sweeping the windows away
        // then confirms the second, which makes 5.
        CommonRewardCtrl.Instance.OpenReward([$"{ResourceId.Star}|1"], "More", () => confirmed++);
        Assert.Equal(4, confirmed);
        UIManager.Instance.CloseAllOpenWindows();
        Assert.Equal(5, confirmed);
    }

    [Fact]
    public void RewardsThatFollowOnOthersStayUntilTheyAreConfirmed()
    {
        var confirmed = 0;
        CommonRewardCtrl.Instance.OpenReward([$"{ResourceId.Gold}|5"], "Hello", () =>
            CommonRewardCtrl.Instance.OpenReward([$"{ResourceId.Star}|1"], "More", () => confirmed++)
        );
        // The first click only opens the second window from the callback, so the count is still 0
        // and one window is up. The second click confirms that one and empties the stack.
        for (var expected = 0; expected < 2; expected++)
        {
            var window = Assert.Single(UIManager.Instance.Stack);
            window.Click("Root/SureBtn");
            Host.Step(1);
            Assert.Equal(expected, confirmed);
        }
        Assert.Empty(UIManager.Instance.Stack);
    }

    [Fact]
    public void TheMusicIsSilentForTwoSecondsBehindEachOfTwoRewards()
    {
        CommonRewardCtrl.Instance.OpenReward([$"{ResourceId.Gold}|5"], "Hello", static () =>
            CommonRewardCtrl.Instance.OpenReward([$"{ResourceId.Star}|1"])
        );
        Host.Step(1.5f);
        UIManager.Instance.Stack[0].Click("Root/SureBtn");
        // By now 3.4 seconds have passed since the first window, but only 1.9 since the second.
        // Silence counted from the first alone would have ended already; it ends between 1.9 and
        // 2.1 seconds after the second.
        Host.Step(1.9f);
        Assert.Equal(0, Sound.MusicVolume);
        Host.Step(0.2f);
        Assert.Equal(1, Sound.MusicVolume);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void TheMaskStaysWhileAnybodyNeedsItAndStartsAnewOnceItWasSweptAway(bool destroyed)
    {
        UIMask.Enable(true);
        UIMask.Enable(true);
        // Two requests and one release leave one request open, so the mask has to stay.
        UIMask.Enable(false);
        Assert.Single(UIManager.Instance.Stack);
        // The sweep must also forget the open request. If it were kept, the single release below
        // would not take the new mask away.
        UIManager.Instance.CloseAllOpenWindows(destroyed);
        UIMask.Enable(true);
        Assert.Single(UIManager.Instance.Stack);
        UIMask.Enable(false);
        Assert.Empty(UIManager.Instance.Stack);
    }

    [Fact]
    public void ARewardBoxAddsUpWhatItHoldsAndClosesOnATapOnceItIsOpen()
    {
        var closed = 0;
        var window = UIManager.Instance.OpenWindow<ClaimRewardWindow>(
            UIWindowType.PopupTip,
            new[] { ResourceId.Gold, ResourceId.Star, Unknown, ResourceId.Gold },
            new[] { 500, 3, 1, 250 },
            "3" // The kind of box.
        )!;
        window.Init(() => closed++);
        var shade = window.ButtonAt("Shade");
        var cards = window.Node.Find("RewardGroup")!.Children;
        // This tap comes before the box has opened and must do nothing, as the cards are still
        // there to be read afterwards.
        shade.Click();
        Host.Step(1.5f);
        // The two entries of gold are joined, 500 + 250 = 750, and the unknown item gets no card.
        Assert.Equal(["x750", "x3"], cards.Skip(1).Select(card => card.Find<Label>("Amount")!.Text));
        // Two taps in a row on the open box still call back only once.
        shade.Click();
        shade.Click();
        Host.Step(2);
        Assert.Equal(1, closed);
        Assert.Empty(UIManager.Instance.Stack);
    }

    [Fact]
    public void ATipReplacesTheOneBeforeAndCallsEachBackOnce()
    {
        var ended = new List<string>();
        CommonTipsCtrl.Instance.OpenTips("one", 0, () => ended.Add("one"));
        Host.Step(1);
        // The callback opens the next tip while this one is ending, so the closing of "two" must
        // not take "three" with it.
        CommonTipsCtrl.Instance.OpenTips("two", 1, () =>
        {
            ended.Add("two");
            CommonTipsCtrl.Instance.OpenTips("three", 1, () => ended.Add("three"));
        });
        Assert.Equal(["one"], ended);
        // Each of these tips lasts one second. "three" starts after about 1 second, so it is still
        // up at 1.9 and has ended by 2.1.
        Host.Step(1.9f);
        Assert.Equal(["one", "two"], ended);
        Host.Step(0.2f);
        Assert.Equal(["one", "two", "three"], ended);
        Host.Step(0.5f);
        Assert.False(UIManager.Instance.IsWindowOpen("CardCommonUI/Prefabs/HorizontalTip"));
    }

    [Fact]
    public void RewardsLandEvenWhenTheirCounterGoesAway()
    {
        CurrencyUtils.Show(TopCurrencyType.Coin);
        Host.Step(0.6f);
        var landed = 0;
        EffectManager.Instance.FlyRewards(ResourceId.Gold, 5000, default, () => landed++);
        EffectManager.Instance.FlyRewards(Unknown, 1, default, () => landed++);
        Host.Step(0.3f);
        // The counter is removed while the gold is in the air. Its callback must come all the
        // same, as must that of the item without a counter.
        UIManager.Instance.ClearAllWindows();
        Host.Step(2);
        Assert.Equal(2, landed);
    }

    [Fact]
    public void TheCurrencyBarCountsAlongAndGivesWayToACountdown()
    {
        var text = (string?)null;
        // The bar shows this text when there is one, and the amount of 3 when it is null. The
        // function reads the local variable, so assigning to it is enough to start and end the
        // countdown.
        Keepers.Register(ResourceId.Energy, new ResourceKeeper(() => 3, _ => { }) { Text = () => text });
        UserData.Instance.SetRes(ResourceId.Gold, 12000);
        CurrencyUtils.Show(TopCurrencyType.Coin | TopCurrencyType.Energy);
        var bar = CurrencyUtils.InsUi.Node;
        Host.Step(0.6f);
        Assert.Equal("12000", bar.Find<Label>("Root/CoinButton/Root/CountText")!.Text);
        Assert.False(bar.Find("Root/StarButton")!.Active);

        UserData.Instance.AddRes(ResourceId.Gold, 500);
        EventDispatcher.Queue(EventEnum.CHANGE_GOLD);
        // A quarter of a second is too short for the number to have run from 12000 to 12500; after
        // the longer step it must be there.
        Host.Step(0.25f);
        Assert.NotEqual("12500", bar.Find<Label>("Root/CoinButton/Root/CountText")!.Text);
        text = "04:30";
        Host.Step(1.2f);
        Assert.Equal("12500", bar.Find<Label>("Root/CoinButton/Root/CountText")!.Text);
        Assert.Equal("04:30", bar.Find<Label>("Root/EnergyButton/Root/CountText")!.Text);
        text = null;
        Host.Step(1.2f);
        Assert.Equal("3", bar.Find<Label>("Root/EnergyButton/Root/CountText")!.Text);

        CurrencyUtils.Append(TopCurrencyType.Star);
        CurrencyUtils.Pop();
        // There was one Append, so this second Pop goes further back than that. The coins asked
        // for by Show must stay visible nonetheless.
        CurrencyUtils.Pop();
        Host.Step(0.6f);
        Assert.True(bar.Find("Root/CoinButton")!.Active);
        Assert.False(bar.Find("Root/StarButton")!.Active);
    }

    [Fact]
    public void SpendingNeverTakesMoreThanThereIs()
    {
        var owned = UserData.Instance;
        owned.AddRes(ResourceId.quick_helper, 3);
        // A refused payment takes nothing: 3 remain after asking for 4, and taking 2 then leaves
        // 1.
        Assert.False(owned.CosumeRes(ResourceId.quick_helper, 4));
        Assert.True(owned.CosumeRes(ResourceId.quick_helper, 2));
        Assert.Equal(1, owned.GetRes(ResourceId.quick_helper));
        // An end to adverts is owned once and never used up.
        owned.AddRes(ResourceId.RemoveAd, 5);
        // Adding 5 still counts as owning it once, and paying with it succeeds without lowering
        // the 1.
        Assert.True(owned.CosumeRes(ResourceId.RemoveAd, 1));
        Assert.Equal(1, owned.GetRes(ResourceId.RemoveAd));
    }
}
