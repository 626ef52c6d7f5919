/*
 * Plays levels to a win, a loss or an early exit through the window, buttons and keys that a
 * player uses, then checks the wallet, the saved progress, the scene and the messages sent on the
 * way. The constructor starts two recorders, `told` for statistics and `quits` for the quit event,
 * and the tests read them once the level is over. A test gets in with Enter or LevelSamples.Open,
 * wins with Settle and walks out through ClickTip. Time is moved on with Host.Step, so each step
 * has to be long enough for the animation or scene change that the next line relies on.
 */
using Engine;
using Engine.Input;
using Game.Ads;
using Game.Cards.Level;
using Game.Cards.Map;
using Game.Cards.Rules;
using Game.Config;
using Game.Debug;
using Game.Frame;
using Game.Tests.Home;
using Game.UI;
using Game.Wallet;
using Protocol;
using Sdk.Storage;

namespace Game.Tests.Cards.Level;

/// <summary>The ways out of a level, and what is told on them.</summary>
public sealed class LeavingTests : TableScene
{
    /// <summary>
    /// Grows while the test runs, so a query sees only what was sent up to that line.
    /// </summary>
    private readonly List<BiEventPennmark> told;
    /// <summary>
    /// One entry for each quit event. An event without data is kept as an empty array, so it still
    /// counts when a test asks for a single quit.
    /// </summary>
    private readonly List<object?[]> quits = [];

    /// <summary>
    /// xUnit builds a new instance for each test, so both lists start empty and are listening
    /// before the test opens its level.
    /// </summary>
    public LeavingTests()
    {
        told = Told.Of<BiEventPennmark>();
        EventDispatcher.Instance.AddEventListener(EventEnum.OnCardPassQuit, message => quits.Add(message.datas ?? []));
    }

    private static StorageSolitaire Progress => StorageManager.Instance.GetStorage<StorageSolitaire>();

    /// <summary>
    /// Throws unless exactly one message with level info was sent, so reading it also checks that
    /// the end of a level is reported once.
    /// </summary>
    private BiEventPennmark.Types.LevelInfo LevelInfo => Assert.Single(told, static each => each.LevelInfo is not null).LevelInfo;

    [Fact]
    public void AWonLevelIsTold()
    {
        // Progress must equal the level that is entered for the win to move it on, here from 9 to
        // 10; a win in an older level leaves it alone.
        Progress.CurrentSolitaireLevel = 9;
        Enter(9);
        // Read after Enter, when the entry price is already paid, so the balance may grow only by
        // what is won. The price comes back into the sum only in the reported gold change: 500 won
        // at a price of 300 would be told as 500 coins and a change of 200.
        var coins = CardPlayerModle.Instance.GetPlayerCoinCount();
        var price = Window.Level.Pass.EnterGold;
        Window.Turn();
        Settle();
        var won = Window.Level.Counters.GoldCount;
        Assert.Equal(coins + won, CardPlayerModle.Instance.GetPlayerCoinCount());
        ClickTip("WinSettleTip/Root/ButtonGroup/ContinueButton");
        // The second click on the same button must do nothing: the single quit and the single
        // level info below would fail if the win were told twice.
        ClickTip("WinSettleTip/Root/ButtonGroup/ContinueButton");
        Host.Step(4);

        // The first value says whether the level was won. The second, whether a quitter could have
        // gone on, stays false after a win.
        Assert.Equal([true, false], Assert.Single(quits));
        Assert.Single(told, static each =>
            each.GameEvent?.GameEventType == BiEventPennmark.Types.GameEventType.GameEventPassLv10
        );
        Assert.Equal(
            ("pass", (uint)won, won - price, 9u),
            (LevelInfo.LevelResult, LevelInfo.Coin, LevelInfo.CardpassGoldChange, LevelInfo.LevelId)
        );
        Assert.Superset(
            new HashSet<string> { "boost_add5", "boost_revoke", "boost_wild", "pass_id" },
            LevelInfo.Extras.Keys.ToHashSet()
        );
        Assert.Equal((10, SceneType.Home), (Progress.CurrentSolitaireLevel, SceneFsm.mInstance.GetCurrSceneType()));
    }

    [Fact]
    public void AWinCountsAlsoInALevelThatAPartnerOpensWithoutItsScene()
    {
        Progress.CurrentSolitaireLevel = 4;
        // Opened straight through the controller instead of EnterLevel, yet the win must still
        // move progress from 4 to 5.
        CardPassCtrl.Instance.EnterCardPass(4, 0, false, [], [], MapType.MapNormal);
        Host.Step(5);
        Settle();
        ClickTip("WinSettleTip/Root/ButtonGroup/ContinueButton");
        Host.Step(4);
        Assert.Equal(5, Progress.CurrentSolitaireLevel);
    }

    /// <summary>
    /// In each case one listener throws while the win is being paid out. Coins, stars, the success
    /// event, the win tip and the progress must all come through regardless, so a failing listener
    /// may not cut short the steps after it.
    /// </summary>
    [Theory]
    [InlineData(EventEnum.CardPass_NoticeTaskCompleteTigger)]
    [InlineData(EventEnum.CardPass_PlayerCoinRefresh)]
    [InlineData(EventEnum.CardPass_PassTempBoxContentChange)]
    [InlineData("statistics")]
    public void WhoeverFailsAtTheNewsOfAWinCostsHerNothingOfIt(string news)
    {
        Progress.CurrentSolitaireLevel = 4;
        Enter(4);
        var wallet = CardPlayerModle.Instance;
        var heard = 0;
        var coins = wallet.GetPlayerCoinCount();
        var stars = wallet.GetPlayerDecorationCoin();
        EventDispatcher.Instance.AddEventListener(news, Fail);
        EventDispatcher.Instance.AddEventListener(EventEnum.CardPass_CardPassSuccess, _ => heard++);
        // For "statistics" the failure comes from this queue handler and not from the dispatcher.
        // Taking it off again below is harmless in the other cases, since removing a handler that
        // was not added does nothing.
        if (news == "statistics")
            Sdk.Network.BIManager.Instance.Queued += Fail;
        Settle();
        Sdk.Network.BIManager.Instance.Queued -= Fail;
        EventDispatcher.Instance.RemoveEventListener(news, Fail);

        var won = Window.Level.Counters;
        // Without a gain in stars, the comparison below would hold even if they were not paid.
        Assert.True(won.DecorationCount > 0);
        Assert.Equal(
            (coins + won.GoldCount, stars + won.DecorationCount),
            (wallet.GetPlayerCoinCount(), wallet.GetPlayerDecorationCoin())
        );
        Assert.Equal((1, true), (heard, Window.Node.Find("TipsUI/WinSettleTip")!.ActiveInTree));
        // The failure must leave a line in the log and not vanish silently.
        Assert.NotEmpty(Lines);
        ClickTip("WinSettleTip/Root/ButtonGroup/ContinueButton");
        Host.Step(4);
        Assert.Equal(5, Progress.CurrentSolitaireLevel);

        static void Fail(object message) => throw new InvalidOperationException("does not listen");
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhatALevelCouldHaveBroughtIsToldHoweverItEnds(bool wins)
    {
        LevelSamples.Open("jackpot");
        // Longer than the 8 that the plain samples get, because this level announces its jackpot
        // before play begins.
        Host.Step(14);
        if (wins)
            Settle();
        else
            ClickTip("MenuTip/Root/ExitBtn");
        ClickTip(wins ? "WinSettleTip/Root/ButtonGroup/ContinueButton" : "PassExitTip/Root/ButtonGroup/RewardButton");
        Host.Step(0.3f);
        Assert.Equal(wins ? "pass" : "quit", LevelInfo.LevelResult);
        // The jackpot is reported once on either way out, also when the player quits without
        // winning it.
        Assert.Single(told, static each => each.ItemChange?.Reason == BiEventPennmark.Types.ItemChangeReason.Jackpot);
    }

    [Theory]
    [InlineData("lightning", 1)]
    [InlineData("lightning+51002", 0)]
    public void LightningIsToldOnlyWhereItIsPlayedWith(string sample, int count)
    {
        LevelSamples.Open(sample);
        Host.Step(14);
        ClickTip("MenuTip/Root/ExitBtn");
        ClickTip("PassExitTip/Root/ButtonGroup/RewardButton");
        Assert.Equal(
            count,
            told.Count(static each =>
                each.GameEvent?.GameEventType == BiEventPennmark.Types.GameEventType.GameEventLightningDispeartotal
            )
        );
    }

    [Fact]
    public void WhoeverFailsAtTheNewsOfLeavingKeepsNobodyInTheLevel()
    {
        // Added before the level is entered, so it is in place when the exit is announced. The
        // throw must not stop the way back to the home scene.
        EventDispatcher.Instance.AddEventListener(EventEnum.CardPass_ExitCardPassType, static (BaseEvent _) =>
            throw new InvalidOperationException("does not listen")
        );
        Enter(3);
        ClickTip("MenuTip/Root/ExitBtn");
        ClickTip("PassExitTip/Root/ButtonGroup/RewardButton");
        Host.Step(5);
        Assert.Equal(SceneType.Home, SceneFsm.mInstance.GetCurrSceneType());
    }

    [Fact]
    public void ALevelThatIsWonCannotBeGivenUp()
    {
        Progress.CurrentSolitaireLevel = 5;
        Enter(5);
        // Sent directly and not through Settle, so no time passes between the win and the click.
        // The menu has to be shut from the moment of the win, not only once the win tip is up.
        EventDispatcher.Tell(EventEnum.CardPass_GMSettleCardPass);
        Window.Click("BtnList/menuBtn");
        Assert.False(Window.Node.Find("TipsUI")!.Active);
    }

    [Theory]
    [InlineData(0.25f)]
    [InlineData(1.5f)]
    // While the jackpot is announced.
    [InlineData(3)]
    public void ALevelThatIsBeingDealtCanBePausedAndLeft(float moment)
    {
        Progress.CurrentSolitaireLevel = 5;
        LevelSamples.Open("jackpot");
        var level = Window.Level;
        // At all three moments the deal is still going on, which the check for LevelState.New
        // further down confirms.
        Host.Step(moment);
        // A tap that hurries the deal does not hurry the menu.
        Pointer.Down(Screen.Size / 2);
        Pointer.Up(Screen.Size / 2);
        Host.Step(0.05f);
        Window.Click("BtnList/menuBtn");
        Host.Step(0.3f);
        Assert.Equal((true, 1), (Window.Node.Find("TipsUI/MenuTip")!.ActiveInTree, Time.Scale));
        Keys.Press("Escape");
        // Long enough for the next press to count as a new one: the first Escape closes the menu,
        // the second asks whether to leave. After only 0.35 a second press would be ignored, as
        // the test of the back key shows.
        Host.Step(0.7f);
        Keys.Press("Escape");
        Host.Step(0.3f);
        // Menu and question hold up the deal, so the level goes from New to Lost without having
        // been played.
        Assert.Equal(LevelState.New, level.State);
        ClickTip("PassExitTip/Root/ButtonGroup/RewardButton");
        Host.Step(8);
        Assert.Equal(("quit", LevelState.Lost), (LevelInfo.LevelResult, level.State));
    }

    [Fact]
    public void ATapHurriesThePayoutAndNothingAfterIt()
    {
        Enter(2);
        EventDispatcher.Tell(EventEnum.CardPass_GMSettleCardPass);
        Pointer.Down(Screen.Size / 2);
        Pointer.Up(Screen.Size / 2);
        Host.Step(0.1f);
        // A tap during the payout speeds up time itself. The scale must be back at exactly 1 when
        // the win tip shows, or everything after the payout would run fast too.
        Assert.True(Time.Scale > 1);
        Host.Step(4);
        Assert.Equal((true, 1f), (Window.Node.Find("TipsUI/WinSettleTip")!.ActiveInTree, Time.Scale));
    }

    [Fact]
    public void AnOldLevelLeadsNowhereAndIsNotOfferedAgain()
    {
        // Progress stands at 4 while level 2 is played, so the win may not change it, and neither
        // a replay button nor the entry tip of a level may appear.
        Progress.CurrentSolitaireLevel = 4;
        Enter(2);
        Settle();
        // Settle has already waited 10; the tip must still be there after 6 more, since it waits
        // for a click and does not close by itself.
        Host.Step(6);
        Assert.True(Window.Node.Find("TipsUI/WinSettleTip")!.ActiveInTree);
        Assert.False(Window.Node.Find("TipsUI/WinSettleTip/Root/ButtonGroup/ReplayButton")!.Active);
        ClickTip("WinSettleTip/Root/ButtonGroup/ContinueButton");
        Host.Step(4);
        Assert.Equal((4, false), (Progress.CurrentSolitaireLevel, SolitaireClientManager.Instance.IsPassLevel));
        Assert.False(UIManager.Instance.IsWindowOpen(PassEnterTipWindow.Path));
    }

    [Theory]
    [InlineData(1, 0, true)]
    [InlineData(0, 0, false)]
    [InlineData(0, 1, true)]
    public void OffersLearnWhetherAQuitterCouldHaveGoneOn(int wildCards, int coinsOverPrice, bool couldGoOn)
    {
        LevelSamples.Open("peaks");
        Host.Step(8);
        var wallet = CardPlayerModle.Instance;
        wallet.AddItemCount(CardItemType.WildCard, wildCards, null);
        // The purse is cut to the cheaper of the two aids plus coinsOverPrice. If that aid costs
        // 300, the cases leave 300 or 301 coins: exactly the price does not count as being able to
        // go on, one coin more does, and so does a wild card in hand.
        var cheaper = Math.Min(Window.Level.Price(CardAid.FiveCards), Window.Level.Price(CardAid.WildCard));
        wallet.ReducePlayerCoin(wallet.GetPlayerCoinCount() - cheaper - coinsOverPrice, null);
        ClickTip("MenuTip/Root/ExitBtn");
        // Two buttons of the tip are clicked in turn, yet only one quit may be told.
        ClickTip("PassExitTip/Root/CloseButton");
        ClickTip("PassExitTip/Root/ButtonGroup/RewardButton");
        Host.Step(4);
        Assert.Equal([false, couldGoOn], Assert.Single(quits));
        Assert.Equal("quit", LevelInfo.LevelResult);
    }

    [Fact]
    public void TheBackKeyClosesTheMenuThenAsksWhetherToLeaveAndNeverGivesUp()
    {
        Progress.CurrentSolitaireLevel = 5;
        LevelSamples.Open("peaks");
        Host.Step(8);
        Window.Click("BtnList/menuBtn");
        Keys.Press("Escape");
        // Too soon for a new press: the Escape that follows must not bring up the question, so
        // nothing is open 2 later.
        Host.Step(0.35f);
        Keys.Press("Escape");
        Host.Step(2);
        Assert.False(Window.Node.Find("TipsUI")!.Active);
        Keys.Press("Escape");
        Host.Step(2);
        // SingleOrDefault throws if several tips are open, so this also checks that the question
        // stands alone. MaskImg is a child of TipsUI as well and is left out of the search.
        Assert.Equal(
            "PassExitTip",
            Window.Node.Find("TipsUI")!.Children.SingleOrDefault(static tip => tip.ActiveInTree && tip.Name != "MaskImg")?.Name
        );
        // The second half of a double press does not ask again.
        Keys.Press("Escape");
        Host.Step(0.15f);
        Keys.Press("Escape");
        Host.Step(2);
        Assert.False(Window.Node.Find("TipsUI")!.Active);
        Assert.Equal((LevelState.Playing, 0), (Window.Level.State, quits.Count));
    }

    [Fact]
    public void AVideoThatEndsAfterTheLevelPaysOnlyTheWallet()
    {
        Action<bool>? answer = null;
        // The stub keeps the callback instead of answering, so the test decides when the video
        // ends.
        AdLogicManager.Instance.Player = (_, watched) => answer = watched;
        LevelSamples.Open("peaks");
        Host.Step(8);
        // With an empty stock, leaving brings up CardFaildTip with its video instead of
        // PassExitTip.
        while (Window.Level.Stock.Count > 0)
            Window.Turn();
        ClickTip("MenuTip/Root/ExitBtn");
        ClickTip("CardFaildTip/Root/ButtonGroup/ContinueBtn");
        LevelSamples.Open("full");
        Host.Step(8);
        var cards = Window.Level.Stock.Count;
        // The answer belongs to the level that was left. Its cards must not land in the stock of
        // the one now open.
        answer!(true);
        Assert.Equal(cards, Window.Level.Stock.Count);
        AdLogicManager.Instance.Player = null;
    }

    [Fact]
    public void ThePackOfTheStoreComesFirstAndItsBuyerStays()
    {
        Action<bool>? closed = null;
        // Returning true claims the exit for the store: the level holds back its own tip until the
        // callback is called. True then means that she bought and stays, false lets the usual tip
        // follow.
        CardPassCtrl.Instance.FailPack = whenClosed =>
        {
            closed = whenClosed;
            return true;
        };
        LevelSamples.Open("peaks");
        Host.Step(8);
        ClickTip("MenuTip/Root/ExitBtn");
        closed!(true);
        Assert.False(Window.Node.Find("TipsUI")!.Active);
        // After a refusal, a player with an empty hand is offered three cards for a video.
        AdLogicManager.Instance.Player = static (_, _) => { };
        while (Window.Level.Stock.Count > 0)
            Window.Turn();
        // Asks the store a second time, which puts a new callback into `closed`; the refusal below
        // answers this one.
        ClickTip("MenuTip/Root/ExitBtn");
        closed(false);
        Assert.True(Window.Node.Find("TipsUI/CardFaildTip")!.ActiveInTree);
        CardPassCtrl.Instance.FailPack = static _ => false;
        AdLogicManager.Instance.Player = null;
    }

    /// <summary>
    /// Enters a level the usual way and waits until it is open. The coins have to come before
    /// EnterLevel, because a player who cannot pay is sent home.
    /// </summary>
    private static void Enter(int index)
    {
        CardPlayerModle.Instance.AddPlayerCoin(10_000, null);
        EnterLevel(index);
        Host.Step(5);
    }

    /// <summary>
    /// Wins the open level at once, whatever lies on the table, and waits until the payout is over
    /// and the win tip can be clicked. Tests that look at the payout itself send the event without
    /// this wait.
    /// </summary>
    private static void Settle()
    {
        EventDispatcher.Tell(EventEnum.CardPass_GMSettleCardPass);
        Host.Step(10);
    }
}
