using Game.Cards.Rules;

namespace Game.Tests.Cards;

/// <summary>Thousands of seeded levels with every kind of card, booster and aid, tapped at random.</summary>
public class RandomPlayTests
{
    private static readonly CardItemType[] Boosters =
        [CardItemType.CollectNormalCard, CardItemType.ClearAllSpecialCard, CardItemType.CurrencyDouble, CardItemType.AllCardToBlack];

    /// <summary>Anything goes: overlapping heaps, odd ropes, keys without locks, padlocks anywhere, long layouts.</summary>
    internal static CardPassData RandomLevel(Random random)
    {
        bool isLong = random.Next(4) == 0;
        int width = isLong ? 1800 : 550;
        var cards = new List<CardData>();
        int count = random.Next(1, 45);
        for (int i = 0; i < count; i++)
        {
            var type = random.Next(3) == 0 ? (CardType)random.Next(0, 19) : CardType.Normal;
            cards.Add(TestLevels.Card(random.Next(-width, width), type, random.Next(5) == 0 ? random.Next(52) : -1,
                type switch { CardType.PadLock or CardType.RopeCard => random.Next(3), CardType.AddGold => 5000, _ => random.Next(1, 9) },
                (PadLockType)random.Next(-1, 10), random.Next(-150, 200)) with
            {
                LocalEuler = new(0, 0, random.Next(-40, 40)),
                InitState = random.Next(2) == 0 ? CardState.ReturnNormal : CardState.Back,
            });
        }
        var pass = TestLevels.Pass(cards, random.Next(0, 25));
        pass.IsLongPass = isLong ? 2 : 1;
        pass.UseFlyBubble = 1;
        return pass;
    }

    internal static CardLevelSetup RandomSetup(Random random) => new()
    {
        Bet = random.Next(1, 4),
        PaysCoins = random.Next(5) > 0,
        Cooking = random.Next(2) == 0,
        Slot = random.Next(2) == 0 ? null : new(["1|3000", "3|7000"], ["2|5000", "5|5000"], 7),
    };

    [Fact]
    public void Every_level_is_won_lost_or_can_be_played_on()
    {
        int won = 0, lost = 0;
        for (int seed = 0; seed < 3000; seed++)
        {
            var random = new Random(seed);
            var level = new CardLevel(RandomLevel(random), TestLevels.Global, RandomSetup(random));
            level.Start(seed, [.. Boosters.Where(_ => random.Next(6) == 0)]);
            for (int move = 0; level.State is not (LevelState.Won or LevelState.Lost); move++)
            {
                Assert.True(move < 3000, $"seed {seed}: no end in sight, {level.LayoutLeft} cards left");
                Assert.NotEqual(LevelState.New, level.State);
                // Only a bomb can end it: with enough cards every layout can be cleared.
                if (level.State == LevelState.Exploded && random.Next(5) == 0)
                    level.GiveUp();
                else
                    RandomMove(level, random, seed);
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
        Assert.True(won > 1500 && lost > 50, $"won {won}, lost {lost}");
    }

    private static void RandomMove(CardLevel level, Random random, int seed)
    {
        switch (level.State)
        {
            case LevelState.Exploded:
                Assert.Equal(0, level.Undo().Count);
                Assert.True(level.Defuse().Count > 0);
                return;
            case LevelState.OutOfCards:
                Assert.Equal(AidRefusal.None, level.WhyNot(CardAid.FiveCards));
                var steps = random.Next(3) switch
                {
                    0 => level.UseWild(),
                    1 when level.WhyNot(CardAid.Undo) == AidRefusal.None => level.Undo(),
                    _ => level.AddFiveCards(),
                };
                Assert.True(steps.Count > 0);
                return;
        }
        Assert.True(level.Stock.Count > 0 || level.CanPlayAny(), $"seed {seed}: playing, but nothing to do");
        int choice = random.Next(100);
        if (choice < 6)
            level.Undo();
        else if (choice < 8)
            level.UseWild();
        else if (choice < 25)
            level.TurnStock();
        else if (choice < 40)
            level.Tap(level.Cards[random.Next(level.Cards.Count)]);
        else if (level.Cards.FirstOrDefault(level.CanPlay) is { } card)
            Assert.True(level.Tap(card).Count > 0);
        else
            level.TurnStock();
    }
}
