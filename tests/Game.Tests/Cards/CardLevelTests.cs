using Game.Cards.Rules;
using Game.Config;
using static Game.Tests.Cards.TestLevels;

namespace Game.Tests.Cards;

/// <summary>The course of a level: deal, plays, combos, aids, boosters, end.</summary>
public class CardLevelTests
{
    private static readonly int Nine = Code(9);
    private static readonly int Ten = Code(10);

    [Fact]
    public void CardsTurnWhenNothingCoversThemAndCoveredOnesCannotBePlayed()
    {
        var level = Start(Pass([Card(0, code: Ten), Card(0, code: Ten, y: 80), Card(400)]), Nine);
        Assert.False(level.Cards[0].FaceUp);
        Assert.Equal(0, level.Tap(level.Cards[0]).Count);
        level.Tap(level.Cards[1]);
        Assert.True(level.Cards[0].FaceUp);
        Assert.Equal(StepKind.Refused, Assert.Single(level.Tap(level.Cards[0])).Kind);
    }

    [Fact]
    public void ClearingTheLayoutWinsAndPaysTheRestOfTheStock()
    {
        var pass = Pass([Card(0, code: Ten), Card(300, code: Nine)], hand: 4);
        var level = Start(pass, Nine, new CardLevelSetup { Bet = 2 });
        level.Tap(level.Cards[0]);
        var steps = level.Tap(level.Cards[1]);
        Assert.Equal(LevelState.Won, level.State);
        // Cards: ceil(1 x 1 x 2) + ceil(1 x 2 x 2). Stock: 3 x 20. Level: 100 x 2.
        Assert.Equal(2 + 4 + 60 + 200, level.Counters.GoldCount);
        Assert.Equal(2 + 0 + 0 + 1, level.Counters.RecordPassScore);
        Assert.Equal((StepKind.Won, 1), (steps[^1].Kind, steps[^1].Amount));
        Assert.Equal((0, 0, AidRefusal.NotPlaying), (level.TurnStock().Count, level.GiveUp().Count, level.WhyNot(CardAid.Undo)));

        level = Start(pass, Nine, new CardLevelSetup { PaysCoins = false });
        level.Tap(level.Cards[0]);
        level.Tap(level.Cards[1]);
        Assert.Equal((0, 2), (level.Counters.GoldCount, level.Counters.RecordPassScore));
    }

    [Fact]
    public void OnABranchMapOnlyGiftsCountAsCoins()
    {
        var run = Enumerable
            .Range(0, 4)
            .Select(i => Card(120 * i, i == 0 ? CardType.AddGold : CardType.Normal, Code(8 - i), param: 5000));
        var level = Start(
            Pass([Card(-300, CardType.JackPotCard), Card(-500), .. run]),
            Nine,
            new CardLevelSetup { PaysCoins = false }
        );
        Assert.Equal(250, level.Counters.GoldCount);
        foreach (var card in level.Cards.Skip(2).Take(4).ToList())
            level.Tap(card);
        // The jackpot, the coin card's share and a combo of one colour.
        Assert.Equal((1, 250 + 50 + 100), (level.Counters.CombineRewardTotalCount, level.Counters.GoldCount));
    }

    [Fact]
    public void ABombGoesOffOnceThoughARopePlaysTwoCards()
    {
        var level = Start(
            Pass([
                Card(0, CardType.RopeCard, Code(8), 1),
                Card(200, CardType.RopeCard, Code(3), 1),
                Card(400, CardType.BombCard, Code(12), 1),
            ]),
            Nine
        );
        Assert.Single(level.Tap(level.Cards[0]), step => step.Kind == StepKind.BombExploded);
        Assert.Equal(0, level.Cards[2].Count);
    }

    [Theory]
    [InlineData(CardType.CardAdd, CardType.CardAdd)]
    [InlineData(CardType.CardAdd, CardType.JackPotCard)]
    public void CardsThatLeaveByThemselvesCanEndALevel(CardType low, CardType high)
    {
        var level = Start(Pass([Card(0, low, param: 2), Card(0, high, param: 2), Card(0, code: Ten)]), Nine);
        level.Tap(level.Cards[2]);
        Assert.Equal(LevelState.Won, level.State);
        Assert.True(high != CardType.JackPotCard || level.Counters.GoldCount > 250);
    }

    [Fact]
    public void TheBestRunLeavesOutWhatWasUndoneAndOutlastsATurn()
    {
        var level = Start(Pass([.. Enumerable.Range(0, 5).Select(i => Card(i * 115, code: Code(i % 2 == 0 ? 10 : 9)))]), Nine);
        for (int i = 0; i < 3; i++)
            level.Tap(level.Cards[i]);
        level.Undo();
        Assert.Equal(2, level.BestRun);
        level.TurnStock();
        level.UseWild();
        level.Tap(level.Cards[2]);
        Assert.Equal((2, 1), (level.BestRun, level.Counters.OnceCombineTotalCount));
    }

    [Fact]
    public void AFullComboPaysDoubleForOneColourAndATurnBreaksIt()
    {
        CardData[] cards = [.. Enumerable.Range(0, 12).Select(i => Card(-600 + (i * 115), code: Code(i % 2 == 0 ? 10 : 9)))];
        var level = Start(Pass(cards), Nine);
        for (int i = 0; i < 3; i++)
            level.Tap(level.Cards[i]);
        level.TurnStock();
        // The suits of the broken combo would spoil the next one's single colour.
        Assert.Equal(
            "combo 0, suits 0, run 0",
            $"combo {level.ComboCount}, suits {level.ComboSuits.Count}, run {level.Counters.OnceCombineTotalCount}"
        );
        level.Undo();
        Assert.Equal((3, 3), (level.ComboCount, level.ComboSuits.Count));

        int gold = level.Counters.GoldCount;
        level.Tap(level.Cards[3]);
        Assert.Equal(gold + 4 + 100, level.Counters.GoldCount);
        Assert.Equal((1, 0, 4 + 3), (level.ComboIndex, level.ComboCount, level.Counters.RecordPassScore));

        int stock = level.Stock.Count;
        for (int i = 4; i < 9; i++)
            level.Tap(level.Cards[i]);
        Assert.Equal(stock + 2, level.Stock.Count);

        var none = Pass(cards);
        none.CombineTypeList.Clear();
        level = Start(none, Nine);
        level.Tap(level.Cards[0]);
        Assert.Null(level.ComboGoal);
    }

    [Fact]
    public void AidsGetDearerAndAskBeforeTheyArePaid()
    {
        var level = Start(Pass([Card(0, code: Nine), Card(300, code: Nine)], hand: 2), Nine);
        Assert.Equal(
            (AidRefusal.NothingToUndo, AidRefusal.StockNotEmpty),
            (level.WhyNot(CardAid.Undo), level.WhyNot(CardAid.FiveCards))
        );
        Assert.Equal((0, 0), (level.Undo().Count, level.AddFiveCards().Count));
        Assert.Equal(0, level.Counters.CardPassUseGold);

        level.TurnStock();
        level.Undo();
        Assert.Equal((30, 20), (level.Price(CardAid.Undo), level.Counters.CardPassUseGold));
        level.TurnStock();
        level.Undo(withItem: true);
        Assert.Equal((30, 20), (level.Price(CardAid.Undo), level.Counters.CardPassUseGold));
    }

    [Fact]
    public void WithoutCardsFiveMoreHelp()
    {
        var level = Start(Pass([Card(0, code: Nine), Card(300, code: Nine)], hand: 1), Nine);
        Assert.Equal(LevelState.OutOfCards, level.State);
        level.AddFiveCards();
        Assert.Equal((LevelState.Playing, 5), (level.State, level.Stock.Count));

        level = Start(Pass([Card(0)], hand: 0), Nine);
        Assert.Equal(LevelState.OutOfCards, level.State);
        level.AddFiveCards();
        level.TurnStock();
        Assert.NotNull(level.Open);
    }

    [Fact]
    public void TurningPastAPlayableCardIsToldAndHintsPointTheWay()
    {
        var level = Start(Pass([Card(0, code: Ten), Card(300, CardType.Ice, Ten), Card(450, CardType.UpCard, Ten)]), Nine);
        Assert.Equal([0], level.Hints().Select(card => card.Id));
        Assert.Equal([0, 1], level.TurnStock().Where(step => step.Kind == StepKind.Missed).Select(step => step.Card!.Id));

        level = Start(Pass([Card(300, CardType.Ice, Ten)]), Nine);
        Assert.Empty(level.Hints());
        level = Start(Pass([Card(300, code: Nine)]), Nine);
        Assert.Same(level.Stock[^1], Assert.Single(level.Hints()));
    }

    [Fact]
    public void TheHandSweepsUpOpenCards()
    {
        var level = Boosted(
            CardItemType.CollectNormalCard,
            Card(0),
            Card(0, y: 90),
            Card(200, CardType.KeyCard),
            Card(350, CardType.LockCard),
            Card(-300, CardType.AddGold, Nine, 10000)
        );
        Assert.Equal([0, 2, 3], level.Cards.Where(card => card.Place == CardPlace.Layout).Select(card => card.Id));
        Assert.True(level.Cards[0].FaceUp);
        Assert.Equal((100, 2), (level.Counters.GoldCount, level.ComboCount));

        Assert.Equal(LevelState.Won, Boosted(CardItemType.CollectNormalCard, Card(0), Card(300)).State);
    }

    [Fact]
    public void TheVacuumTakesEveryObstacle()
    {
        var level = Boosted(
            CardItemType.ClearAllSpecialCard,
            Card(0, CardType.Ice),
            Card(0, CardType.BombCard, param: 1, y: 90),
            Card(200, CardType.KeyCard),
            Card(350, CardType.LockCard),
            Card(-300, CardType.LightningCard, param: 1),
            Card(100, CardType.PadLock, param: 1),
            Card(500)
        );
        Assert.Equal(4, level.LayoutLeft);
        Assert.All(level.Cards.Where(card => card.Place == CardPlace.Layout), card => Assert.Equal(CardType.Normal, card.Type));
        Assert.Null(level.NextGroup(CardInvalidDirect.Right));
        level.TurnStock();
        Assert.Equal(LevelState.Playing, level.State);
    }

    [Fact]
    public void AllCardsTurnToSpades()
    {
        var level = Boosted(
            CardItemType.AllCardToBlack,
            Card(0),
            Card(0, code: Code(7, CardColor.Hearts), y: 90),
            Card(200, CardType.CardColor, condition: PadLockType.Red),
            Card(350, CardType.ShovelCard, condition: PadLockType.Plum),
            Card(600, CardType.PadLock, Nine, 1, PadLockType.RedValue)
        );
        Assert.Equal(
            (Code(7), PadLockType.Black, PadLockType.Plum, PadLockType.BlackValue),
            (level.Cards[1].Code, level.Cards[2].Condition, level.Cards[3].Condition, level.Cards[4].Condition)
        );
        level.UseWild();
        level.Tap(level.Cards[1]);
        Assert.Equal(CardColor.Spades, CardUtil.GetCardColor(level.Cards[0].Code));
    }

    // What a same-colour card and a shovel ask for, before and after each of them, while they lie open and face down.
    [Theory]
    [InlineData(PadLockType.Red, PadLockType.Black, PadLockType.Black, PadLockType.Red, PadLockType.Spades)]
    [InlineData(PadLockType.Hearts, PadLockType.Spades, PadLockType.Spades, PadLockType.Spades, PadLockType.Spades)]
    [InlineData(PadLockType.Spades, PadLockType.Spades, PadLockType.Black, PadLockType.Spades, PadLockType.Spades)]
    [InlineData(PadLockType.Plum, PadLockType.Plum, PadLockType.Black, PadLockType.Plum, PadLockType.Plum)]
    public void FaceDownCardsAskForOtherColoursInBlack(
        PadLockType asked,
        PadLockType openColour,
        PadLockType hiddenColour,
        PadLockType openShovel,
        PadLockType hiddenShovel
    )
    {
        var level = Boosted(
            CardItemType.AllCardToBlack,
            Card(-600, CardType.CardColor, condition: asked),
            Card(-300, CardType.CardColor, condition: asked),
            Card(0, CardType.ShovelCard, condition: asked),
            Card(300, CardType.ShovelCard, condition: asked),
            Card(-300, y: 90),
            Card(300, y: 90)
        );
        Assert.Equal([openColour, hiddenColour, openShovel, hiddenShovel], level.Cards.Take(4).Select(card => card.Condition));
    }

    private static CardLevel Boosted(CardItemType booster, params CardData[] cards)
    {
        var level = new CardLevel(Pass(cards), Global);
        level.Start(3, booster);
        return level;
    }
}
