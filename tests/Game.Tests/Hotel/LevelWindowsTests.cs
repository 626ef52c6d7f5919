/*
 * Plays whole hotel levels through a Player and checks the windows around them: win, lost level,
 * pause, quitting and the way to the next level. A test starts a level with Start, which returns
 * once play is under way, then forces an end with DebugComplete, Lose or Level.End. The text
 * scripts given to the player wait for nodes, tap them and let game time pass, so their order and
 * pauses belong to the test. Results are read from the game's shared models, and Dispose ends the
 * player after the test.
 */
using System.Globalization;
using Engine;
using Engine.UI;
using Game.Ads;
using Game.Frame;
using Game.Homecoming;
using Game.Hotel;
using Game.Tests.Home;
using Game.UI;
using Protocol;
using AdEvent = Protocol.BiEventCommon.Types.CommonMonetizationAdEventType;

namespace Game.Tests.Hotel;

public sealed class LevelWindowsTests : IDisposable
{
    /// <summary>
    /// Its scripts move the game's time on. Between two calls on it nothing advances, which several
    /// tests use to make two clicks fall together.
    /// </summary>
    private readonly Player player = new();

    private static ClientMgr Hub => ClientMgr.Instance;

    /// <summary>
    /// Looked up at each use, so that after a change of level it is the new one that is asked. It
    /// can be null on the way in, as the loop in EscapeOnTheWayInLeavesNoQuestionOverTheLevel
    /// allows for.
    /// </summary>
    private static HotelLevelCollection Level => Hub.LevelCollection!;

    /// <summary>
    /// Asks the model again at each use, so the same name can be compared before and after a kill.
    /// </summary>
    private static int Coins => HotelCoinModel.Instance.CoinNumber();

    private static int Diamonds => HotelDiamondModel.Instance.DiamondNumber();

    public void Dispose() => player.Dispose();

    /// <summary>
    /// The game is killed right after the win or four seconds later, and once more while the gift
    /// box is up. Coins, progress and gift must each have counted exactly once by the end.
    /// </summary>
    [Theory]
    [InlineData(0f)]
    [InlineData(4f)]
    public void AKillAfterTheWinKeepsItsCoinsAndItsGiftOnce(float seconds)
    {
        // The first level is started merely to reach the tables of its map. They give the first
        // level that has a reward, which is then the one to win.
        var gift = Start(11001).Tables.HotelLevelConfigs.First(level => level.Reward.Length > 0);
        Start(gift.LevelId);
        var before = Coins;
        var (item, count) = HotelLevelRewardModel.ItemsOf(gift)[0];
        Level.DebugComplete();
        var won = before + Level.CalMoney();
        // Read after the win but before the box appears. The last assertion expects had + count,
        // so the gift must arrive after this point and must not be added again by the second kill.
        var had = HotelItemModel.Instance.ItemNumber(item);
        Assert.True(won > before);
        if (seconds > 0)
            player.Do($"wait {seconds}");

        player.Kill("wait-for LevelProgressMask(Clone) 20");
        Assert.Equal((won, gift.LevelId + 1), (Coins, HotelMapModel.Instance.GetLatestLevelByMap(11)));
        player.Do("wait-for BoxGroup");
        player.Kill("wait-for BtnNextGoToLevel 20\nwait 4");
        Assert.Equal(had + count, HotelItemModel.Instance.ItemNumber(item));
    }

    /// <summary>
    /// A win of 100 coins must pay 200 after the video, whatever is clicked or answered a second
    /// time, and two clicks towards the next level must cost one energy.
    /// </summary>
    [Fact]
    public void AVideoDoublesAWinOnceAndTheNextLevelBeginsOnce()
    {
        Action<bool>? video = null;
        Start(11001);
        // Instead of playing a video, this keeps the callback. The test can then answer when it
        // likes, and more than once.
        AdLogicManager.Instance.Player = (_, answer) => video = answer;
        var before = Coins;
        Level.DebugComplete();
        var won = Level.CalMoney();
        player.Do("wait-for DoubleButton\nwait 0.7\ntap DoubleButton");
        video!(true);
        // A second click on the video button and a second answer both come after the reward was
        // granted. Either would raise the total above 2 * won if it counted.
        Window<LevelResultController>(UINameConst.LevelResult).OnClickRV();
        video(true);
        player.Do($"wait 3\ngone DoubleButton\ntext CoinsGained/Count \"{2 * won}\"");
        Assert.Equal(before + 2 * won, Coins);
        var result = Window<LevelResultController>(UINameConst.LevelResult);
        // The cards of the guests go on showing the plain win: their coins add up to won, not to
        // the doubled sum. Inactive cards are left out, as their labels are not on show.
        var cards = result.Node.Find("Root/ResultGroup/GuestsNeeds")!.Children.Where(static card => card.Active);
        Assert.Equal(won, cards.Sum(CoinsOn));

        var energy = HotelItemModel.Instance.ItemNumber(ResourceId.Energy);
        // Both ways on are clicked with no time between them. If both counted, the level would be
        // started twice and a second energy spent.
        result.OnClickNext();
        result.OnClickContinue();
        AwaitStart();
        Assert.Equal(
            (11002, energy - 1),
            (Level.HotelLevelConfig.LevelId, HotelItemModel.Instance.ItemNumber(ResourceId.Energy))
        );

        // AllowThousands accepts a number with group separators, read by the current culture.
        // Without it a card with a separator in its number would make the parse fail.
        static int CoinsOn(GameObject card) =>
            int.Parse(card.Find<Label>("Yes/Coins/Count")!.Text, NumberStyles.AllowThousands, null);
    }

    [Fact]
    public void OnTheWayToTheNextLevelSheGetsHerGiftAndBuysAnUpgrade()
    {
        var gift = Start(11001).Tables.HotelLevelConfigs.First(level => level.Reward.Length > 0);
        Start(gift.LevelId);
        // Enough money for the upgrade that she is about to buy, set before the win so that
        // nothing there disturbs it.
        HotelCoinModel.Instance.SetCoin(5000);
        var (item, count) = HotelLevelRewardModel.ItemsOf(gift)[0];
        // The advice is noted before the win. At the end this very upgrade must be the one that
        // was bought.
        var advised = Hub.UpgradeModel!.GetRecommendID();
        var had = HotelItemModel.Instance.ItemNumber(item);
        Level.DebugComplete();
        // The gift is already counted when the box appears, before she has tapped it.
        player.Do("wait-for NextButton\nwait 0.6\ntap NextButton\nwait-for BoxGroup");
        Assert.Equal(had + count, HotelItemModel.Instance.ItemNumber(item));

        player.Do(
            """
            wait 3
            tap 667 375
            wait-for UpgradeButton
            wait 1
            tap UpgradeButton
            wait-for OKButton
            wait 0.5
            key Escape
            wait 1
            """
        );
        // One Escape has closed just the topmost window, so the upgrade button must still be
        // there. Two more lead back to the map, and the next level then starts without a tap.
        player.Do("see UpgradeButton\nkey Escape\nkey Escape\nwait-for Box02");
        AwaitStart();
        Assert.Equal((gift.LevelId + 1, true), (Level.HotelLevelConfig.LevelId, Hub.UpgradeModel!.IsUpgrade(advised)));
    }

    /// <summary>
    /// Follows the diamonds through two lost levels: 119 - 40 = 79, which is one short of the 80
    /// for the second chance. That leads to the shop, and closing the shop must bring back the
    /// offer and not give up the level.
    /// </summary>
    [Fact]
    public void SecondChancesGetDearerAndTheCrossGivesUp()
    {
        Start(11001);
        HotelDiamondModel.Instance.SetDiamondNumber(119);
        Lose();
        var offer = Window<LevelChanceController>(UINameConst.LevelChanceUI);
        // The first call answers the offer. The second one and the giving up come before any time
        // has passed, and must change nothing.
        offer.TakeChance();
        offer.TakeChance();
        offer.GiveUpChance();
        // The first chance has cost 40 diamonds; the second costs 80.
        Assert.Equal((79, 1, true), (Diamonds, Level.BuyReviveCnt, HotelWindows.Level.IsRunning));

        Lose();
        player.Do(
            """
            text Tag/Count "80"
            tap ConfirmButton
            wait 1
            see Row71
            tap Shop/TopGroup/CloseButton
            wait 0.5
            gone Row71
            see ConfirmButton
            """
        );
        Assert.Equal((79, false), (Diamonds, HotelWindows.Level.IsRunning));
        // An odd sum shows the rounding: 7 / 2 gives 3 coins, not 4.
        Level.AddMoney(7);
        var before = Coins;
        player.Do("tap LevelChance(Clone)/Root/BGGroup/CloseButton\nwait-for RetryButton\nwait 0.7\ntap RetryButton");
        // She comes home. There the window with goals and boosters opens once, and stays until she closes it.
        player.Do("wait-for PlayButtonGroup 20\nwait 15\nsee PlayButtonGroup");
        // Half of the seven coins.
        Assert.Equal((before + 3, 11001, false), (Coins, Hub.CurLevelId, Hub.IsBuyingChance));
        Assert.Equal(UIWindowType.Fixed, Window<LevelObjWindow>(UINameConst.LevelObjUI).m_WindowType);
        player.Do("key Escape\nwait 1\ngone PlayButtonGroup");
        // A new round of checks at home must not open the window again once she has closed it.
        WorldCheckModel.Instance.RestartCheck();
        player.Do("wait 1\ngone PlayButtonGroup");
    }

    /// <summary>
    /// The offer is opened by hand while the level still runs, without Lose before it. For both
    /// window types it must close by itself and leave the level lost, not hang over it.
    /// </summary>
    [Theory]
    [InlineData(UIWindowType.Fixed)]
    [InlineData(UIWindowType.PopupTip)]
    public void AnOfferWithoutAReasonGivesUpTheLevel(UIWindowType type)
    {
        Start(11001);
        UIManager.Instance.OpenWindow(UINameConst.LevelChanceUI, type);
        player.Do("wait 1");
        Assert.Equal((LevelOutcome.Lost, false), (Level.Outcome, UIManager.Instance.IsWindowOpen(UINameConst.LevelChanceUI)));
    }

    /// <summary>
    /// The first loss offers a chance for a video, which costs no diamonds. After the second loss
    /// in the same level, the video window must not open.
    /// </summary>
    [Fact]
    public void TheVideosChanceComesOnceInALevel()
    {
        Start(11001);
        AdLogicManager.Instance.Player = (_, answer) => answer(true);
        // Listening has to begin before the loss, because showing the offer is reported as well as
        // playing the video.
        var told = Told.Of<BiEventCommon>();
        var before = Diamonds;
        Lose();
        player.Do("tap VideoButton");
        Assert.Equal((before, true), (Diamonds, HotelWindows.Level.IsRunning));
        // OfType also drops null, so events without an ad part fall out. The comparison then
        // demands these two reports, in this order and without a third.
        Assert.Equal(
            [
                ("Revive", AdEvent.CommonMonetizationEventRewardVideoShouldDisplay),
                ("Revive", AdEvent.CommonMonetizationEventRewardVideoDisplay),
            ],
            told.Select(static each => each.CommonMonetizationAdEvent)
                .OfType<BiEventCommon.Types.CommonMonetizationAdEvent>()
                .Select(static ad => (ad.Placement, ad.MonetizationEventType))
        );
        Lose();
        Assert.False(UIManager.Instance.IsWindowOpen(UINameConst.LevelChanceVideoUI));
    }

    /// <summary>
    /// In each round Escape is pressed twice: over the bare level, where the clock must go on
    /// falling, and under a window, where the clock must stand and the window must stay.
    /// </summary>
    [Fact]
    public void WhateverLiesOverTheLevelHoldsItAndEscapeDoesNothing()
    {
        Start(11001);
        // The next round begins by checking that the clock runs, so one tap on the cross must have
        // led back to the level, even from the question about quitting.
        foreach (var steps in (string[])["tap PauseButton", "tap PauseButton\nwait 0.5\ntap ExitButton", "tap Boost2"])
        {
            var left = Level.LastTime;
            player.Do("key Escape\nwait 1");
            // The steps serve as the message, so a failure tells which round it was.
            Assert.True(Level.LastTime < left, steps);
            player.Do(steps + "\nwait 0.5");
            left = Level.LastTime;
            player.Do("key Escape\nwait 1");
            Assert.Equal(left, Level.LastTime);
            player.Do("tap CloseButton\nwait 1");
        }

        // No guest is waiting, so the booster is kept.
        HotelItemModel.Instance.AddItem(BoosterItems.Sweets, 1, null);
        Hub.Floor!.AllGuestsForceToExit();
        Hub.HotelGameUIController!.OnClickBooster2();
        Assert.Equal(1, HotelItemModel.Instance.ItemNumber(BoosterItems.Sweets));

        // Money earned in a level is lost on quitting: none of the 50 coins arrives, whereas
        // giving up after a loss pays half.
        Level.AddMoney(50);
        var before = Coins;
        player.Do(
            """
            tap PauseButton
            wait 0.5
            tap ExitButton
            wait 1
            tap QuitButton
            wait-for BtnNextGoToLevel
            """
        );
        Assert.Equal((before, null), (Coins, Hub.HotelGameUIController));
    }

    /// <summary>The question comes up where she has asked for it, or where she was serving guests.</summary>
    [Fact]
    public void WhoGoesOnTappingAnswersNoQuestion()
    {
        Start(11001);
        // The first tap asks to leave and the other four, 0.2 seconds apart, fall on the question
        // that has just come up. It must still be open afterwards.
        player.Do(
            $"tap PauseButton\nwait 0.5\n{Drum("534 527", taps: 5)}\nsee QuitButton\ntap LevelQuit(Clone)/Root/ButtonGroup/ContinueButton\nwait 1"
        );
        // Lose would wait until the offer can be tapped. Here the tapping has to run on while the
        // offer appears, so the level is ended directly.
        Level.End();
        player.Do($"{Drum("1191 111", taps: 25)}\nsee ConfirmButton");

        // Drum("1 2", 2) gives "tap 1 2", "wait 0.2", "tap 1 2", "wait 1", each on a line of its
        // own.
        static string Drum(string place, int taps) =>
            string.Join("\nwait 0.2\n", Enumerable.Repeat($"tap {place}", taps)) + "\nwait 1";
    }

    /// <summary>
    /// The game is minimised 0.1 seconds after the banner appears, or 5 seconds after it, when play
    /// has begun. In both cases she must find the pause on coming back, and go on from it.
    /// </summary>
    [Theory]
    [InlineData(0.1f)]
    [InlineData(5f)]
    public void NoLevelRunsWhileTheGameIsMinimised(float sinceTheBanner)
    {
        // Not through Start, which would let the time pass in which the first case has to minimise
        // the game.
        HotelLevelStarter.Start(11001);
        player.Do($"wait-for LevelObjectiveShort(Clone) 20\nwait {sinceTheBanner}");
        var left = Level.LastTime;
        Host.Pause(true);
        player.Do("wait 8");
        Host.Pause(false);
        // Eight seconds went by while minimised. The tolerance of 0.1 leaves room for a frame or
        // so around the change, not for a running clock.
        Assert.Equal(left, Level.LastTime, 0.1f);
        player.Do("tap DownButton/ContinueButton\nwait 1");
        Assert.True(HotelWindows.Level.IsRunning);
    }

    /// <summary>
    /// The pause is opened again while it is still closing, since no time passes between the two
    /// calls. Its button to continue must work all the same.
    /// </summary>
    [Fact]
    public void APauseThatComesBackWhileItPopsOutCanBeLeftAgain()
    {
        Start(11001);
        player.Do("tap PauseButton\nwait 0.5");
        Window<LevelPauseController>(UINameConst.GamePause).ContinueLevel();
        Hub.HotelGameUIController!.OnClickPauseBtn();
        player.Do("wait 1\ntap DownButton/ContinueButton\nwait 1");
        Assert.True(HotelWindows.Level.IsRunning);

        // Something else closes the pause, and the level stands still.
        player.Do("tap PauseButton\nwait 0.5");
        UIManager.Instance.CloseAllOpenWindows();
        player.Do("wait 0.5\ntap PauseButton\nwait 0.5\ntap DownButton/ContinueButton\nwait 1");
        Assert.True(HotelWindows.Level.IsRunning);
    }

    /// <summary>
    /// Presses Escape about every 0.05 seconds from the moment the map is open until play begins.
    /// At no step may anything but level windows be on the stack.
    /// </summary>
    [Fact]
    public void EscapeOnTheWayInLeavesNoQuestionOverTheLevel()
    {
        HotelLevelStarter.Start(11001);
        for (var frame = 0; Hub.LevelCollection is not { IsInPlay: true }; frame++)
        {
            // Ends the loop with a failure if the level has not begun after 200 steps, some ten
            // seconds.
            Assert.True(frame < 200);
            player.Do(Hub.MapBaseController is { mIsOpen: true } ? "key Escape\nwait 0.05" : "wait 0.05");
            Assert.DoesNotContain(UIManager.Instance.Stack, static window => window is not LevelWindow);
        }
    }

    [Fact]
    public void TheRepeatingLevelsGoOnGivingTheirGifts()
    {
        // From the third round on, all rounds are one chapter.
        var saved = HotelMapModel.Instance.GetStorageByMapID(14)!;
        // The gifts up to 14035 and the one for finishing the map count as taken, so that the gift
        // of level 14040 is the one still due.
        foreach (var taken in (int[])[14005, 14010, 14015, 14020, 14025, 14030, 14035])
            saved.LevelRewardsGot.Add(taken);
        saved.GetMapFinishedReward = true;
        Start(14040);
        Level.DebugComplete();
        player.Do(
            """
            wait-for ButtonGroup/ContinueButton
            wait 0.7
            tap ButtonGroup/ContinueButton
            wait-for LevelProgressMask(Clone) 20
            text CountText "5/15"
            wait-for BoxGroup
            """
        );
        Assert.Equal(14040, saved.LevelRewardsGot[^1]);
    }

    /// <summary>
    /// She leaves the result of the last level by its button or by a direct OnContinue. Both must
    /// lead through the box to the home scene and mark the map's final reward as taken.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AfterAHotelsLastLevelSheComesHomeToItsTicket(bool byButton)
    {
        var last = Start(11001).Tables.Map;
        // A level's number is the map's number times 1000 plus its place on the map: level 20 of
        // map 11 is 11020.
        Start(last.MapId * 1000 + last.LevelCount);
        Level.DebugComplete();
        player.Do("wait-for ButtonGroup/ContinueButton\nwait 0.7");
        if (byButton)
            player.Do("tap ButtonGroup/ContinueButton");
        else
            Window<LevelResultController>(UINameConst.LevelResult).OnContinue();
        player.Do(
            """
            wait-for LevelProgressMask(Clone) 20
            wait-for BoxGroup
            wait 3
            tap 667 375
            wait-for OkButton 20
            """
        );
        Assert.Equal(SceneType.Home, SceneFsm.mInstance.GetCurrSceneType());
        Assert.True(HotelMapModel.Instance.GetStorageByMapID(last.MapId)!.GetMapFinishedReward);
    }

    /// <summary>
    /// Compares the images of the level's controls with the places where facilities are tapped and
    /// people walk. Findings are gathered over four hotels, so one failure lists them together.
    /// </summary>
    [Fact]
    public void TheScreenCoversNoFacilityAndNobodysWayInAnyHotel()
    {
        List<string> covered = [];
        foreach (var mapId in (int[])[Hotels.Seaside, Hotels.Lodge, Hotels.Palace, Hotels.Lagoon])
        {
            Start(mapId * 1000 + 1);
            var map = Hub.MapBaseController!;
            var hud = Hub.HotelGameUIController!.Node;
            var parts = hud.GetBelow<Image>().Select(image => image.Node).ToList();
            foreach (var view in map.View.Facilities)
            {
                // Holds left, top, width and height. The 81 points run from a tenth to nine tenths
                // of it: with left 100 and width 50, x goes from 105 to 145.
                var box = view.Place.Tap;
                // The outer tenth of a place may lie under something.
                var points =
                    from x in Enumerable.Range(1, 9)
                    from y in Enumerable.Range(1, 9)
                    select map.ToCanvas(new(box[0] + box[2] * x / 10, box[1] + box[3] * y / 10));
                // Find stops at the first image that covers a point, so a facility is reported
                // once, with that image's path.
                if (parts.Find(part => points.Any(part.Contains)) is { } over)
                    covered.Add($"{mapId} {box[0]} {box[1]}: {over.PathInTree}");
            }
            foreach (var point in map.Floor.Layout.Waypoints)
                if (parts.Exists(part => part.Contains(map.ToCanvas(new(point.X, point.Y - 12)))))
                    covered.Add($"{mapId}: waypoint {point.Id}");
        }
        Assert.Empty(covered);
    }

    private static T Window<T>(string path)
        where T : UIWindow => UIManager.Instance.GetOpenedWindowByPath<T>(path)!;

    /// <summary>
    /// Returns when the level can be played, with its floor. A level that the starter refuses fails
    /// here and not later in a script.
    /// </summary>
    private HotelFloor Start(int levelId)
    {
        Assert.True(HotelLevelStarter.Start(levelId));
        AwaitStart();
        return Hub.Floor!;
    }

    /// <summary>
    /// Waits for the banner with the goals and then 3.2 seconds more, by which time the level is in
    /// play.
    /// </summary>
    private void AwaitStart() => player.Do("wait-for LevelObjectiveShort(Clone) 20\nwait 3.2");

    /// <summary>
    /// Ends the level and returns when the offer of another chance is up. The last 0.7 seconds keep
    /// the caller's first tap clear of the moment in which the window appears.
    /// </summary>
    private void Lose()
    {
        Level.End();
        player.Do("wait 1\nwait-for ConfirmButton\nwait 0.7");
    }
}
