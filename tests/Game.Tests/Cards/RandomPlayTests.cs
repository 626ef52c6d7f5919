/*
 * Plays 3000 random levels through the rules alone, without a table, to show that none gets stuck.
 * The seed of a level feeds one Random that builds the layout, the setup and then the moves, so a
 * failing seed can be played again exactly. An added, dropped or moved draw changes what follows
 * for the same seed. RandomMove picks a move by the state of the level, and the steps that come
 * back are gathered to see which kinds have occurred.
 */
using Game.Cards.Rules;
using Game.Config;

namespace Game.Tests.Cards;

/// <summary>Thousands of seeded levels with every kind of card, booster and aid, tapped at random.</summary>
public class RandomPlayTests
{
    private static readonly CardItemType[] Boosters =
    [
        CardItemType.CollectNormalCard,
        CardItemType.ClearAllSpecialCard,
        CardItemType.CurrencyDouble,
        CardItemType.AllCardToBlack,
    ];

    /// <summary>Anything goes: overlapping heaps, odd ropes, keys without locks, padlocks anywhere, long layouts.</summary>
    internal static CardPassData RandomLevel(Random random)
    {
        // One level in four is long and spreads its cards from -1800 to 1799 instead of -550 to
        // 549.
        bool isLong = random.Next(4) == 0;
        int width = isLong ? 1800 : 550;
        var cards = new List<CardData>();
        // The upper bound is left out, so there are 1 to 44 cards.
        int count = random.Next(1, 45);
        for (int i = 0; i < count; i++)
        {
            var type = random.Next(3) == 0 ? (CardType)random.Next(Enum.GetValues<CardType>().Length) : CardType.Normal;
            cards.Add(
                TestLevels.Card(
                    random.Next(-width, width),
                    type,
                    random.Next(5) == 0 ? random.Next(52) : -1,
                    type switch
                    {
                        CardType.PadLock or CardType.RopeCard => random.Next(3),
                        CardType.AddGold => 5000,
                        _ => random.Next(1, 9),
                    },
                    (PadLockType)random.Next(-1, 10),
                    random.Next(-150, 200)
                ) with
                {
                    LocalEuler = new(0, 0, random.Next(-40, 40)),
                    InitState = random.Next(2) == 0 ? CardState.ReturnNormal : CardState.Back,
                }
            );
        }
        var pass = TestLevels.Pass(cards, random.Next(0, 25));
        // Free cards that start face down included.
        pass.CardDataList = [.. cards.Select((card, i) => card with { CardSort = i })];
        pass.IsLongPass = isLong ? 2 : 1;
        pass.Config.UseFlyBubble = 1;
        return pass;
    }

    internal static CardLevelSetup RandomSetup(Random random) =>
        new()
        {
            Bet = random.Next(1, 4),
            PaysCoins = random.Next(5) > 0,
            Cooking = random.Next(2) == 0,
            Slot = random.Next(2) == 0 ? null : new(["1|3000", "3|7000"], ["2|5000", "5|5000"], 7),
        };

    [Fact]
    public void EveryLevelIsWonLostOrCanBePlayedOn()
    {
        int won = 0;
        int lost = 0;
        var never = new HashSet<StepKind>(Enum.GetValues<StepKind>());
        for (int seed = 0; seed < 3000; seed++)
        {
            var random = new Random(seed);
            // Arguments are evaluated from left to right, so the layout takes its draws before the
            // setup does.
            var level = new CardLevel(RandomLevel(random), TestLevels.Global, RandomSetup(random));
            See(level.Deal(seed));
            // Each booster has a chance of one in six, and like the gold cards it is used between
            // Deal and Begin.
            foreach (var booster in Boosters.Where(_ => random.Next(6) == 0))
                See(level.UseBooster(booster));
            if (seed % 20 == 0)
                See(level.GiveGoldCards(500));
            See(level.Begin());
            for (int move = 0; level.State is not (LevelState.Won or LevelState.Lost); move++)
            {
                // A level that neither ends nor gets stuck would loop for ever, so 3000 moves
                // count as a failure.
                Assert.True(move < 3000, $"seed {seed}: no end in sight, {level.LayoutLeft} cards left");
                Assert.NotEqual(LevelState.New, level.State);
                // Only a bomb can end it: with enough cards every layout can be cleared.
                if (level.State == LevelState.Exploded && random.Next(5) == 0)
                    See(level.GiveUp());
                else
                    See(RandomMove(level, random, seed));
            }
            if (level.State == LevelState.Won)
            {
                won++;
                Assert.Equal(0, level.LayoutLeft);
                Assert.DoesNotContain(level.Cards, card => card.Place == CardPlace.Layout);
            }
            else
                lost++;
        }
        // Guards against a generator that drifts to levels that are nearly all won or nearly all
        // lost, which would leave one ending hardly tested.
        Assert.True(won > 1500 && lost > 50, $"won {won}, lost {lost}");
        // Whatever can happen in a level has happened.
        Assert.Empty(never);

        // Crosses off the kinds that have occurred. A new StepKind makes the test fail until some
        // level brings it about.
        void See(ArraySegment<Step> steps)
        {
            foreach (var step in steps)
                never.Remove(step.Kind);
        }
    }

    private static ArraySegment<Step> RandomMove(CardLevel level, Random random, int seed)
    {
        switch (level.State)
        {
            case LevelState.Exploded:
                // An undo must give no steps after an explosion, so defusing or giving up are the
                // ways on.
                Assert.Equal(0, level.Undo().Count);
                return level.Defuse();
            case LevelState.OutOfCards:
                Assert.Equal(AidRefusal.None, level.WhyNot(CardAid.FiveCards));
                // A draw of 0 or 1 whose aid is refused falls through to the five cards, which
                // were just shown to be allowed.
                var steps = random.Next(4) switch
                {
                    0 when level.WhyNot(CardAid.WildCard) == AidRefusal.None => level.UseWild(),
                    1 when level.WhyNot(CardAid.Undo) == AidRefusal.None => level.Undo(),
                    2 => level.AddCards(3),
                    _ => level.AddFiveCards(),
                };
                Assert.True(steps.Count > 0);
                return steps;
        }
        Assert.True(level.Stock.Count > 0 || level.CanPlayAny(), $"seed {seed}: playing, but nothing to do");
        // Of 100 draws, 12 try an aid, 13 turn the stock and 15 tap any card at all, whether or
        // not that does anything. The other 60 play a card that fits, which brings the level to an
        // end.
        int choice = random.Next(100);
        if (choice < 12)
            return level.Use((CardAid)random.Next(CardAids.All.Length));
        if (choice < 25)
            return level.TurnStock();
        if (choice < 40)
            return level.Tap(level.Cards[random.Next(level.Cards.Count)]);
        // When no card fits, the check above has made sure that the stock still holds one to turn.
        if (level.Cards.FirstOrDefault(level.CanPlay) is not { } card)
            return level.TurnStock();
        var played = level.Tap(card);
        // A card that CanPlay accepts must lead to steps when tapped, or the two would disagree.
        Assert.True(played.Count > 0);
        return played;
    }
}
