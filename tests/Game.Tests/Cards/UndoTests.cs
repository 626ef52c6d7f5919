/*
 * Checks that an undo brings a level back to where it stood before the move, apart from what is
 * meant to stay, such as dealt values, purchases and gifts from outside. The main test plays
 * random levels, keeps a text picture of the state from before each undoable move, and compares
 * the top picture with the level after each undo. The scenes after it pin down single exceptions
 * and the order in which undone steps are told.
 */
using System.Text;
using Game.Cards.Rules;
using Game.Config;
using static Game.Tests.Cards.TestLevels;

namespace Game.Tests.Cards;

public class UndoTests
{
    /// <summary>
    /// Everything that a player can see or use, except what an undo does not take back: dealt values and purchases.
    /// </summary>
    private static string Picture(CardLevel level)
    {
        var text = new StringBuilder();
        // Cards without a place are left out. A face-down card shows 0 for its code, since a value
        // once dealt survives the undo and would differ. A dollar card is written as a plain one
        // with count 0, so a card that turned into one during play does not count as a difference.
        foreach (var card in level.Cards)
            if (card.Place != CardPlace.None)
                text.Append(
                    $"{card.Id}:{(card.Type == CardType.DollarCard ? CardType.Normal : card.Type)} {card.Place} {card.FaceUp} "
                        + $"{(card.FaceUp ? card.Code : 0)} {(card.Type == CardType.DollarCard ? 0 : card.Count)} {card.Condition} {card.Armed} "
                        + $"{card.Covers} {level.InReach(card)} {level.IsRopeLocked(card)}\n"
                );
        // The counters of purchases and of undos are missing below on purpose, because they keep
        // growing through an undo.
        var counters = level.Counters;
        text.Append(
            $"stock {string.Join(",", level.Stock.Select(card => card.Id))} pile {string.Join(",", level.Pile.Select(card => card.Id))}\n"
        );
        text.Append(
            $"combo {level.ComboIndex} {level.ComboCount} {string.Join(",", level.ComboSuits)} {counters.OnceCombineTotalCount}\n"
        );
        text.Append(
            $"gold {counters.GoldCount} stars {counters.DecorationCount} score {counters.RecordPassScore} food {counters.CookingCount} "
        );
        text.Append(
            $"dollars {counters.DollarCount} rewards {counters.CombineRewardTotalCount} struck {counters.LightningClearHandCardCount}\n"
        );
        text.Append(
            $"left {level.LayoutLeft} played {level.CardsPlayed} turned {level.CardsTurned} scroll {level.LayoutScroll} {level.LayoutEnd} "
        );
        text.Append(
            $"balloon {level.IsBubbleShown} groups {level.NextGroup(CardInvalidDirect.Left)} {level.NextGroup(CardInvalidDirect.Right)}"
        );
        return text.ToString();
    }

    /// <summary>
    /// One random generator per seed decides the level, the setup and the moves, so the seed in the
    /// failure message is enough to repeat a run.
    /// </summary>
    [Fact]
    public void UndoRestoresTheLevelForEveryKindOfCardAndAnyMixture()
    {
        var undone = new HashSet<StepKind>();
        for (int seed = 0; seed < 2000; seed++)
        {
            var random = new Random(seed);
            var level = new CardLevel(RandomPlayTests.RandomLevel(random), Global, RandomPlayTests.RandomSetup(random));
            level.Start(seed, random.Next(4) == 0 ? [CardItemType.CurrencyDouble] : []);
            // Holds one picture for each action that can still be undone. It must grow and shrink
            // in step with level.UndoCount, or the wrong states are compared.
            var pictures = new Stack<string>();
            for (int move = 0; move < 60 && level.State == LevelState.Playing; move++)
            {
                string before = Picture(level);
                int actions = level.UndoCount;
                // One move in twelve tries a wild card. Otherwise a random playable card is
                // tapped, and the stock is turned when there is none.
                if (random.Next(12) == 0)
                    level.UseWild();
                else if (level.Cards.Where(level.CanPlay).OrderBy(_ => random.Next()).FirstOrDefault() is { } card)
                    level.Tap(card);
                else
                    level.TurnStock();
                // A move without effect, or one that cannot be undone, adds no action and
                // therefore no picture.
                if (level.UndoCount > actions)
                    pictures.Push(before);
                // After a quarter of the moves, one to four actions are taken back in a row, as
                // far as the level allows. Play then goes on from the restored state, which also
                // shows whether it is still usable.
                for (
                    int back = random.Next(4) == 0 ? random.Next(1, 5) : 0;
                    back > 0 && level.WhyNot(CardAid.Undo) == AidRefusal.None;
                    back--
                )
                {
                    undone.UnionWith(level.Undo().Where(step => step.Undone).Select(step => step.Kind));
                    string expected = pictures.Pop();
                    string now = Picture(level);
                    Assert.True(expected == now, $"seed {seed}, move {move}:\n{expected}\n--- after undo\n{now}");
                }
            }
        }

        // Each of these steps has been met and undone.
        Assert.Superset(
            new HashSet<StepKind>
            {
                StepKind.Played,
                StepKind.StockTurned,
                StepKind.TurnedUp,
                StepKind.RopePulled,
                StepKind.IceBroken,
                StepKind.KeyUsed,
                StepKind.Coins,
                StepKind.Dollars,
                StepKind.ComboReward,
                StepKind.CodeStepped,
                StepKind.BombTicked,
                StepKind.LightningStruck,
                StepKind.AddCardUsed,
                StepKind.StockAdded,
                StepKind.JackPotPaid,
                StepKind.PadLockOpened,
                StepKind.GroupOpened,
                StepKind.Scrolled,
                StepKind.ShovelUsed,
                StepKind.Dug,
                StepKind.BecamePlain,
                StepKind.BubbleRose,
                StepKind.BubbleBox,
                StepKind.WildPlaced,
            },
            undone
        );
    }

    /// <summary>
    /// The turned card gets its value when it opens. The undo turns it face down again, but the
    /// second turn must show the same value, so an undo cannot be used to draw a better one.
    /// </summary>
    [Fact]
    public void ADealtValueStaysAfterAnUndo()
    {
        var level = Start(Pass([Card(0, code: Code(9)), Card(0), Card(200, code: Code(5))]), Code(14));
        level.TurnStock();
        int code = level.Open!.Code;
        level.Undo();
        Assert.False(level.Stock[^1].FaceUp);
        level.TurnStock();
        Assert.Equal(code, level.Open!.Code);
    }

    /// <summary>
    /// The hand of two leaves one card in the stock, and turning it empties the stock before five
    /// cards are bought.
    /// </summary>
    [Fact]
    public void BoughtCardsStayAndABoughtWildCardReturnsAsAnItem()
    {
        var level = Start(Pass([Card(0, code: Code(9)), Card(200, code: Code(9))], hand: 2), Code(14));
        level.TurnStock();
        var turned = level.Open;
        level.AddFiveCards();
        level.UseWild();

        var steps = level.Undo();
        // The wild card comes back as an item, named by its type in Amount.
        Assert.Contains(steps, step => step is { Kind: StepKind.ItemReturned, Amount: (int)CardItemType.WildCard });
        Assert.Same(turned, level.Open);

        // Skips the purchase and takes back the turn before it. The five bought cards stay and the
        // turned card lies on top of them, which makes six.
        level.Undo();
        Assert.Equal(6, level.Stock.Count);
        Assert.Same(turned, level.Stock[^1]);
        // Neither the purchases nor the two undos are subtracted from the counters.
        Assert.Equal((1, 1, 2), (level.Counters.BuyCardCount, level.Counters.BuyWildCardCount, level.Counters.ReturnOptionCount));
    }

    /// <summary>
    /// One play of the nine touches the coins, the score, the streak, the up card and the card
    /// beneath, so the order has something to show. OpenCard steps are left out of the comparison,
    /// as they are not among the undone steps.
    /// </summary>
    [Fact]
    public void StepsAreToldBackwards()
    {
        var level = Start(Pass([Card(0), Card(0, code: Code(9)), Card(200, CardType.UpCard, Code(5))]), Code(10));
        var told = level.Tap(level.Cards[1]).Where(step => step.Kind != StepKind.OpenCard).ToList();
        Assert.Equal(
            [StepKind.Played, StepKind.Coins, StepKind.Score, StepKind.Combo, StepKind.CodeStepped, StepKind.TurnedUp],
            told.Select(step => step.Kind)
        );
        var back = level.Undo().Where(step => step.Undone).ToList();
        // The undone steps equal the told ones in reverse, each differing only in its Undone mark.
        // AsEnumerable is needed because the list's own Reverse works in place and returns
        // nothing.
        Assert.Equal(told.AsEnumerable().Reverse().Select(step => step with { Undone = true }), back);
    }

    /// <summary>
    /// Coins and stars that arrive from elsewhere between the move and its undo must not be lost.
    /// The undo may therefore subtract only what the move itself paid, not put back an old balance:
    /// the 500 coins and 2 stars remain on top of the starting amounts.
    /// </summary>
    [Fact]
    public void WhatIsGivenMeanwhileStays()
    {
        var level = Start(Pass([Card(0, code: Code(9)), Card(200)]), Code(10));
        var coins = level.Counters.GoldCount;
        var stars = level.Counters.DecorationCount;
        level.Tap(level.Cards[0]);
        level.Counters.GoldCount += 500;
        level.Counters.DecorationCount += 2;
        level.Undo();
        Assert.Equal((coins + 500, stars + 2), (level.Counters.GoldCount, level.Counters.DecorationCount));
    }
}
