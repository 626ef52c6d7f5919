using Engine.Input;
using Game.Cards.Map;
using Game.Debug;
using Game.Frame;
using Game.Guide;
using Game.Store;
using Game.Tasks;
using Game.UI;

namespace Game.Tests.Home;

/// <summary>A player who keeps tapping in one place, whatever appears there.</summary>
public sealed class DrummingTests
{
    private const string TapLevelButton = "tap 1090 650";
    private const string TapPlay = "tap 391 631";

    [Theory]
    [InlineData("0.1")]
    [InlineData("0.4")]
    [InlineData("0.6")]
    [InlineData("0.9")]
    public void TheLevelButtonLeadsIntoNoLevel(string pause)
    {
        using var player = new Player();
        var owned = Player.Owns;
        player.Do(string.Join('\n', Enumerable.Repeat($"{TapLevelButton}\nwait {pause}", 9)) + "\nwait 1\nsee StarGameBtn");
        Assert.Equal(owned, Player.Owns);
    }

    [Fact]
    public void WhoKnowsTheWindowPlaysAtOnce()
    {
        using var player = new Player();
        player.Do($"{TapLevelButton}\nwait 0.5\n{TapPlay}\nwait-for CardPassPanel(Clone)");
    }

    /// <summary>Help and lesson take a moment to disappear. Who taps "Play" meanwhile and goes on is heard when they have gone.</summary>
    [Theory]
    [InlineData(25, "tap PassFrontItemHelpBtn\nwait 1\ntap 300 300")]
    [InlineData(8, "see GuideNpc\nwait 1\ntap 1101 255")]
    public void PlayIsHeardSoonAfterHelpAndLesson(int level, string steps)
    {
        using var player = new Player(withLessons: true);
        ReadyPlayers.Become(ReadyPlayers.Find("day2")!);
        player.Restart();
        QZ7GameGuideManager.Instance.ClearGuide(QZ7GameGuideType.GuideUseDoubleBtn);
        UIManager.Instance.OpenWindow(PassEnterTipWindow.Path, UIWindowType.Normal, level - 1);
        player.Do($"wait 1\n{steps}\n{string.Concat(Enumerable.Repeat($"wait 0.2\n{TapPlay}\n", 5))}see CardPassPanel(Clone)");
    }

    /// <summary>The stock lies where "Play" was, and taps hurry the deal.</summary>
    [Fact]
    public void WhoGoesOnTappingPlayTurnsNoCard()
    {
        using var player = InHerSecondWeek();
        player.Do($"{TapLevelButton}\nwait 1\n{string.Join("\nwait 0.4\n", Enumerable.Repeat(TapPlay, 8))}");
        player.Do("wait-for CardPassPanel(Clone)\ngone returnBtn\nwait 5\ntap 455 650\nwait 1\nsee returnBtn");
    }

    /// <summary>
    /// The order stands so that its buttons are clear of the price, and of a finger that misses it a little. Unlike the mouse, a
    /// lifted finger is nowhere.
    /// </summary>
    [Theory]
    [InlineData("0.2")]
    [InlineData("0.6")]
    [InlineData("1")]
    [InlineData("0.4", true)]
    public void ThePriceOpensTheOrderAndBuysNothing(string pause, bool isFinger = false)
    {
        using var player = new Player();
        CardShopModel.Instance.OpenShop();
        player.Do("wait 1.5");
        for (var taps = 0; taps < 10; taps++)
        {
            player.Do(taps % 2 == 0 ? "tap 928 524" : "tap 895 550");
            if (isFinger)
                Pointer.Leave();
            player.Do($"wait {pause}");
        }
        player.Do(
            """
            see TestPurchase/Root/BuyButton
            wait 1
            tap TestPurchase/Root/BuyButton
            gone TestPurchase/Root/BuyButton
            """
        );
    }

    /// <summary>The sheet of the shop moves below her finger, with all its prices.</summary>
    [Theory]
    [InlineData("0.45")]
    [InlineData("0.7")]
    [InlineData("1")]
    public void WhoGoesOnTappingMoreOffersOrdersNothing(string pause)
    {
        using var player = new Player();
        UIManager.Instance.OpenWindow(UINameConst.ShopUI);
        player.Do("wait 1.5");
        var place = UIStoreController.Shown!.GetMoreBtn().Find("ExpandButton")!.CanvasMiddle;
        for (var taps = 0; taps < 9; taps++)
        {
            Pupil.Tap(place);
            player.Do($"wait {pause}");
            Assert.IsType<UIStoreController>(UIManager.Instance.Stack[^1]);
        }
        player.Do("gone ExpandButton");
    }

    [Fact]
    public void TheSecondTapOnTheLevelButtonStartsNoVideo()
    {
        using var player = new Player();
        ReadyPlayers.Become(ReadyPlayers.Find("week2")!);
        UserData.Instance.SetRes(ResourceId.FreeTicket, 0);
        player.Do($"{TapLevelButton}\nwait 0.6\n{TapLevelButton}\nwait 6\nsee AdGameBtn");
    }

    [Fact]
    public void TheButtonThatConfirmsADesignOpensNotThePieceBehindIt()
    {
        using var player = InHerSecondWeek();
        player.Do(
            $"""
            tap 667 600
            wait 1.5
            {string.Join("\nwait 0.3\n", Enumerable.Repeat("tap 888 220", 5))}
            wait 1
            gone ConfirmSelectButton
            """
        );
    }

    /// <summary>The first tap closes the designs of a floor, and the bar is back a moment later.</summary>
    [Fact]
    public void WhoGoesOnTappingBesideTheDesignsReachesTheLevelButton()
    {
        using var player = After("day2");
        player.Do(
            $"""
            tap 391 655
            wait 1.2
            see ConfirmSelectButton
            {string.Join("\nwait 0.27\n", Enumerable.Repeat("tap 1186 674", 9))}
            wait 1
            see StarGameBtn
            """
        );
    }

    /// <summary>A tap beside these windows closes them, and the button or the piece that opened them lies there.</summary>
    [Theory]
    [InlineData("66 230", "DailyTaskPanel(Clone)")]
    [InlineData("1118 44", "UIRoomListPanel(Clone)")]
    [InlineData("391 655", "ConfirmSelectButton")]
    public void WhoGoesOnTappingAButtonSeesItsWindow(string place, string window)
    {
        using var player = After("day2");
        player.Do($"{string.Join("\nwait 0.2\n", Enumerable.Repeat($"tap {place}", 3))}\nwait 1\nsee {window}");
    }

    /// <summary>
    /// Where the button was, the home bar slides in, the settings come back, or the shop's own cross has lain behind that of an advert.
    /// </summary>
    [Theory]
    [InlineData("tap SceneButton", "1282 44", 0)]
    [InlineData("tap CoinButton\nwait 1.5\ntap 947 368", "1254 80", 1)]
    [InlineData("tap IntegrationButton\nwait 1.5\ntap ChoosePortraitButton", "667 619", 1)]
    [InlineData("tap IntegrationButton\nwait 1.5\ntap ButtonMultilingual", "667 456", 1)]
    public void WhoGoesOnTappingAWayOutOpensAndClosesNothingElse(string steps, string place, int windows)
    {
        using var player = After("week2");
        player.Do($"{steps}\nwait 2\n{string.Join("\nwait 0.08\n", Enumerable.Repeat($"tap {place}", 9))}\nwait 1");
        Assert.Equal(windows, UIManager.Instance.Stack.Count);
    }

    /// <summary>The reward's window comes up over the button, and any tap on it takes the reward.</summary>
    [Fact]
    public void WhoGoesOnTappingClaimSeesWhatSheGets()
    {
        using var player = After("day2");
        DailyTaskCtrl.Instance.Debug_RefreshDailyTask();
        DailyTaskCtrl.Instance.Debug_FinishAllTask();
        player.Do("tap DailyTaskButton\nwait 1.5");
        player.Do(Drum(taps: 9) + "\nsee RewardPanel(Clone)");
        // It holds up nobody for long.
        player.Do(Drum(taps: 8) + "\ngone RewardPanel(Clone)");

        static string Drum(int taps) => string.Join('\n', Enumerable.Repeat("tap 1017 361\nwait 0.2", taps));
    }

    /// <summary>The first tap shows the price of a piece, and the next one that is meant pays it. She may drum with two thumbs.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(80)]
    public void ADrumrollOnABubblePaysNoStars(int apart)
    {
        using var player = InHerSecondWeek();
        UserData.Instance.SetRes(ResourceId.Star, 60);
        EventDispatcher.Queue(EventEnum.STAR_CHANGED);
        var taps = Enumerable.Range(0, 8).Select(i => $"tap {385 + (i % 2 - 0.5f) * apart} 488");
        player.Do($"wait 1\n{string.Join("\nwait 0.2\n", taps)}\nwait 1");
        Assert.Equal(60, UserData.Instance.GetRes(ResourceId.Star));
        player.Do("tap 385 488\nwait 1");
        Assert.True(UserData.Instance.GetRes(ResourceId.Star) < 60);
    }

    private static Player InHerSecondWeek() => After("week2");

    private static Player After(string time)
    {
        var player = new Player();
        ReadyPlayers.Become(ReadyPlayers.Find(time)!);
        player.Restart();
        return player;
    }
}
