/*
 * Checks what it takes to enter a level, the videos that cut the price or save a lost level, the
 * balloon over the table and the lookups that lessons point with. The entry tests fill the wallet
 * first and compare it afterwards. The video tests put a stub into AdLogicManager.Player that
 * either keeps the callback, so the test chooses when the video ends, or counts how often one is
 * asked for. PlayUntil taps through a sample until the level is in the state a test needs.
 */
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Ads;
using Game.Cards;
using Game.Cards.Level;
using Game.Cards.Map;
using Game.Cards.Rules;
using Game.Config;
using Game.Config.PlayerGroups;
using Game.Debug;
using Game.Frame;
using Game.UI;
using Game.Wallet;
using Protocol;

namespace Game.Tests.Cards.Level;

/// <summary>The ways into a level, and the ways on when it seems lost.</summary>
public sealed class LevelOffersTests : TableScene
{
    [Fact]
    public void WhoCannotPayComesHomeWithAllTheirCoins()
    {
        var coins = CardPlayerModle.Instance.GetPlayerCoinCount();
        // The bet raises the price above what the purse holds. The refusal must come before
        // anything is taken, so the coins stay the same.
        EnterLevel(1, bet: 1_000);
        Host.Step(1);
        Assert.Equal(SceneType.Home, SceneFsm.mInstance.GetCurrSceneType());
        Assert.False(UIManager.Instance.IsWindowOpen(CardPassCtrl.Window));
        Assert.Equal(coins, CardPlayerModle.Instance.GetPlayerCoinCount());
    }

    [Fact]
    public void TicketsPayBeforeCoinsAndBoostersAreUsedUp()
    {
        var doubling = CardPassItemModle.ItemTypeToItemId(CardItemType.CurrencyDouble);
        var hand = CardPassItemModle.ItemTypeToItemId(CardItemType.CollectNormalCard);
        Host.Step(0.1f);
        CardPlayerModelEx.AddItemCount(ResourceId.FreeTicket, 3);
        CardPlayerModelEx.AddItemCount(doubling, 1);
        var coins = CardPlayerModle.Instance.GetPlayerCoinCount();
        // The bet of 3 uses up the three tickets and leaves the coins alone, and the one doubling
        // booster goes from 1 to 0. The other booster is asked for without being owned, which must
        // neither stop the entry nor play a card.
        EnterLevel(1, bet: 3, doubling, hand);
        Host.Step(9);
        Assert.Equal(
            (0, 0, coins),
            (
                CardPlayerModelEx.GetItemCount(ResourceId.FreeTicket),
                CardPlayerModelEx.GetItemCount(doubling),
                CardPlayerModle.Instance.GetPlayerCoinCount()
            )
        );
        Assert.Equal(LevelState.Playing, Window.Level.State);
        Assert.True(Window.Level.IsCurrencyDouble);
        // She asked for the sweeping hand, but has none.
        Assert.Equal(0, Window.Level.CardsPlayed);
    }

    /// <summary>
    /// Half of 45 is 22.5, rounded up to 23. So 23 coins are enough after a video and 22 are not,
    /// while 44 falls one short of the full price.
    /// </summary>
    [Theory]
    [InlineData(44, false, true)]
    [InlineData(45, true, true)]
    [InlineData(22, false, false)]
    [InlineData(23, false, true)]
    public void AVideoHalvesTheEntryRoundedUp(int coins, bool isEnough, bool isEnoughAfterVideo)
    {
        UserGroupModel.Instance.Videos[(int)RewardedVideoPositionEnum.CardPassTicket] = new UserGroupAdReward
        {
            RewardPro = 0.5f,
        };
        StoragePlayerHelper.Instance.SetPlayerCoinCount(coins);
        var level = new CardPassData { Config = { EnterGold = 45 } };
        Assert.Equal(
            (isEnough, isEnoughAfterVideo),
            (CardPassCtrl.IsCoinEnough(level, 1), CardPassCtrl.IsCoinEnough(level, 1, isCostReduce: true))
        );
    }

    [Fact]
    public void AVideoDefusesTheBombAndBringsThreeCards()
    {
        Action<bool>? answer = null;
        AdLogicManager.Instance.Player = (_, watched) => answer = watched;
        LevelSamples.Open("bombs");
        Host.Step(8);
        PlayUntil(LevelState.Exploded);
        Host.Step(3);
        ClickTip("LoseSettleTip/Root/ButtonGroup/RewardButton");
        // The click only starts the video. The bomb stays exploded until the callback reports it
        // as watched.
        Assert.Equal(LevelState.Exploded, Window.Level.State);
        answer!(true);
        Host.Step(1);
        Assert.Equal(LevelState.Playing, Window.Level.State);

        LevelSamples.Open("peaks");
        Host.Step(8);
        while (Window.Level.Stock.Count > 0)
            Window.Turn();
        Window.Click("BtnList/addCardBtn/EndGameBtn");
        Host.Step(1);
        ClickTip("CardFaildTip/Root/ButtonGroup/ContinueBtn");
        // A video broken off brings no cards, but leaves the offer open, so the button can be
        // clicked again.
        answer(false);
        Assert.Empty(Window.Level.Stock);
        ClickTip("CardFaildTip/Root/ButtonGroup/ContinueBtn");
        answer(true);
        Assert.Equal(3, Window.Level.Stock.Count);
    }

    [Fact]
    public void AVideoThatEndsOnTheWayOutOfALostLevelDoesNotBringItBack()
    {
        Action<bool>? answer = null;
        AdLogicManager.Instance.Player = (_, watched) => answer = watched;
        LevelSamples.Open("bombs");
        Host.Step(8);
        PlayUntil(LevelState.Exploded);
        Host.Step(3);
        ClickTip("LoseSettleTip/Root/ButtonGroup/RewardButton");
        // She closes the tip while the video still runs. Its late answer must not turn the lost
        // level back to Playing.
        ClickTip("LoseSettleTip/Root/CloseButton");
        answer!(true);
        Assert.Equal(LevelState.Exploded, Window.Level.State);
    }

    [Fact]
    public void TheBalloonOffersNoVideoForTheSecondHalfOfADoubleTapOnACardNorOnceTheLevelIsWon()
    {
        var asked = 0;
        AdLogicManager.Instance.Player = (_, _) => asked++;
        StoragePlayerHelper.Instance.SetPlayerCoinCount(50_000);
        CardsPast.SetLevel(100);
        LevelSamples.Open("20002");
        Host.Step(50);
        var balloon = Window.Node.Find("Table/BalloonPanel/CardVideo/cardbubble")!;
        var next = Window.Level.Cards.FirstOrDefault(Window.Level.CanPlay) ?? Window.Level.Stock[^1];
        // Stops the flight of the balloon, which would otherwise carry it away from the places set
        // below.
        balloon.Parent!.KillTweens();
        var place = Window.Node.FindDeep($"Card{next.Id}")!.CanvasPosition;
        // Parked outside the visible canvas, so the tap goes to the card. The balloon is then put
        // where that card was, and a click 0.35 after the tap must ask for no video and leave the
        // balloon there.
        balloon.Parent!.CanvasPosition = Screen.Canvas;
        LevelSamples.TapNext();
        Host.Step(0.35f);
        balloon.Parent!.CanvasPosition = place;
        balloon.Get<Button>()!.Click();
        Assert.Equal((0, true), (asked, balloon.ActiveInTree));

        balloon.Parent.CanvasPosition = Screen.Canvas;
        LevelBot.Start("surely");
        // The limit is 6000 frames of 1/60, or 100 seconds of play; the check on LevelState.Won
        // fails if the bot has not finished by then.
        for (var frames = 0; frames < 6000 && Window.Level.State != LevelState.Won; frames++)
            Host.Frame(1 / 60f);
        balloon.Get<Button>()!.Click();
        Assert.Equal((LevelState.Won, 0, false), (Window.Level.State, asked, balloon.ActiveInTree));
    }

    [Fact]
    public void ATapOnTheBalloonIsForItAlsoOverACard()
    {
        var asked = 0;
        AdLogicManager.Instance.Player = (_, _) => asked++;
        StoragePlayerHelper.Instance.SetPlayerCoinCount(50_000);
        CardsPast.SetLevel(100);
        LevelSamples.Open("20002");
        Host.Step(50);
        var balloon = Window.Node.Find("Table/BalloonPanel/CardVideo/cardbubble")!;
        var card = Window.Level.Cards.First(static card => card is { Place: CardPlace.Layout, FaceUp: true });
        var place = Window.Node.FindDeep($"Card{card.Id}")!.CanvasPosition;
        balloon.Parent!.KillTweens();
        balloon.Parent!.CanvasPosition = place;
        // The balloon is placed in canvas units, the pointer in screen units, hence the
        // conversion. No card was tapped just before, so this click counts although a card lies
        // underneath.
        Engine.Input.Pointer.Move(Camera.Interface.CanvasToScreen(place));
        Host.Step(0.05f);
        balloon.Get<Button>()!.Click();
        Assert.Equal(1, asked);
    }

    [Fact]
    public void AShowThatBreaksDownLeavesTheLevelOpen()
    {
        Sdk.Network.BIManager.Instance.Queued += Break;
        LevelSamples.Open("lightning+51001");
        Host.Step(12);
        Sdk.Network.BIManager.Instance.Queued -= Break;
        Assert.Contains(Lines, static line => line.Contains("no light"));
        Window.Turn();
        // Two cards turned: one by the deal, one by the call above. The broken show has not kept
        // the level from reaching play.
        Assert.Equal((LevelState.Playing, 2), (Window.Level.State, Window.Level.CardsTurned));

        // Throws only at the message that announces the lightning, so the other statistics pass
        // undisturbed.
        static void Break(object told)
        {
            if (told is BiEventPennmark { GameEvent.GameEventType: BiEventPennmark.Types.GameEventType.GameEventLightningShow })
                throw new InvalidOperationException("no light");
        }
    }

    [Fact]
    public void LessonsFindWhatTheyPointAt()
    {
        var find = CardPassMapUtils.Instance;
        // Before a level is open, a lookup has to answer with null and not throw.
        Assert.Null(find.FindCombinePanel());
        LevelSamples.Open("keys");
        Host.Step(8);
        // Nothing fits: a key is only seen, and the stock is there to be turned.
        Assert.Null(find.FindSolitaireCard());
        Assert.Equal(
            $"Card{Window.Level.Cards.First(static card => card is { Type: CardType.KeyCard, FaceUp: true }).Id}",
            find.FindNormalCardKey()!.Name
        );
        Assert.Equal($"Card{Window.Level.Stock[^1].Id}", find.FindHandCardLastCard()!.Name);
        // With this seed a rope card fits, whatever random numbers were drawn before.
        Host.Random = new Random(2);
        LevelSamples.Open("ropes");
        Host.Step(8);
        Assert.NotNull(find.FindUnlockSolitaireRopeCard());
        Assert.Null(find.FindLockNormalRopeCard());
    }

    /// <summary>
    /// Taps the next move until the level reaches the given state. It gives up after 100 taps, and
    /// the check at the end then fails with the state that was reached.
    /// </summary>
    private static void PlayUntil(LevelState state)
    {
        for (var i = 0; i < 100 && Window.Level.State != state; i++)
        {
            LevelSamples.TapNext();
            Host.Step(0.1f);
        }
        Assert.Equal(state, Window.Level.State);
    }
}
