using Game.Cards.Rules;
using Game.Config.Global;
using static Game.Tests.Cards.TestLevels;

namespace Game.Tests.Cards;

public class DealTests
{
    private static CardHeap Heap(params int[] codes)
    {
        var heap = new CardHeap();
        foreach (int code in codes)
            heap.Add(code);
        return heap;
    }

    [Fact]
    public void TheHeapDealsEachCardAsOftenAsItHoldsIt()
    {
        var random = new CardRandom(3);
        var heap = Heap(5, 5, 9);
        Assert.Equal([5, 5, 9], Enumerable.Range(0, 3).Select(_ => heap.TakeAny(random)).Order());
        Assert.InRange(heap.TakeAny(random), 0, 51);
        Assert.Equal(51, heap.Count);

        heap.Refill();
        Assert.Equal(Enumerable.Range(0, 52), Enumerable.Range(0, 52).Select(_ => heap.TakeAny(random)).Order());
    }

    [Theory]
    [InlineData(52, 52, 0)]
    [InlineData(53, 0, 52)]
    public void SeveralCardsAreDrawnFromTheHeapOrNone(int wanted, int drawn, int left)
    {
        var heap = new CardHeap();
        heap.Refill();
        Assert.Equal(
            (drawn, left),
            (CardUtil.GetCardIndexListFromCardHeap(heap, wanted, new CardRandom(1)).Distinct().Count(), heap.Count)
        );
    }

    [Fact]
    public void SteeredDrawsHelpHinderAndRenewTheDeckWhenNeeded()
    {
        var random = new CardRandom(7);
        ulong open = 1UL << Code(9);
        ulong near = CardUtil.Neighbours(open);
        for (int i = 0; i < 50; i++)
        {
            Assert.Equal(Code(8), Heap(Code(3), Code(8), Code(14)).TakeHelping(open, CardHeap.FullDeck, mayRefill: true, random));
            Assert.NotEqual(Code(8), Heap(Code(3), Code(8), Code(14)).TakeHindering(open, random));

            // Nine cards without help are renewed, ten are not.
            int[] useless = [.. Enumerable.Range(0, 4), .. Enumerable.Range(44, 6)];
            var nine = Heap(useless[..9]);
            Assert.True((near >> nine.TakeHelping(open, CardHeap.FullDeck, mayRefill: true, random) & 1) == 1);
            Assert.Equal(51, nine.Count);
            var ten = Heap(useless);
            Assert.Contains(ten.TakeHelping(open, CardHeap.FullDeck, mayRefill: true, random), useless);
            Assert.Equal(9, ten.Count);

            // An empty deck is renewed before the choice.
            Assert.True((near >> Heap().TakeHelping(open, CardHeap.FullDeck, mayRefill: false, random) & 1) == 1);
            Assert.True((near >> Heap().TakeHindering(open, random) & 1) == 0);

            // No padlock opener left: one new deck, then whatever there is.
            var heap = Heap(0, 1);
            Assert.Equal(30, heap.TakePlain(1UL << 30, random));
            Assert.Equal(51, heap.Count);
            Assert.Equal(Code(8), Heap(Code(8)).TakeHindering(open, random));
        }
    }

    [Fact]
    public void HelpGrowsWithEveryTurnAndBoughtCardsAreNeverHindered()
    {
        var global = new CardGlobalConfig
        {
            CheatSurePro = 0.6f,
            CheatBasePro = 0.2f,
            RecheatFailCount = 2,
        };
        var random = new CardRandom(1);
        int Helped(int turns, float pressure, int bought) =>
            Enumerable.Range(0, 1000).Count(_ => CardUtil.IsForwardCheat(turns, 3, pressure, bought, true, global, random));
        Assert.Equal(1000, Helped(0, 0.6f, 0));
        Assert.InRange(Helped(2, 0.5f, 0), 0, 2);
        Assert.InRange(Helped(5, 0.5f, 0), 330, 470);
        Assert.Equal(1000, Helped(8, 0.5f, 0));
        Assert.InRange(Helped(3, 0.5f, 1), 860, 940);

        Assert.True(CardUtil.IsReverseCheat(1, 0.5f, 0, 3, global));
        Assert.False(CardUtil.IsReverseCheat(1, 0.5f, 0, 2, global));
        Assert.False(CardUtil.IsReverseCheat(1, 0.5f, 1, 3, global));
        Assert.False(CardUtil.IsReverseCheat(1, 1, 0, 3, global));
    }

    [Fact]
    public void APlayEndsTheHelp()
    {
        // With so large a stock, a card that is turned without help never fits.
        var level = Start(Pass([Card(0, code: Code(5)), Card(200, code: Code(9))], hand: 20), open: Code(12));
        for (int turn = 0; turn < 7; turn++)
            level.TurnStock();
        level.Tap(level.FirstPlayable()!);
        level.TurnStock();
        Assert.Null(level.FirstPlayable());
    }

    [Fact]
    public void TheSameSeedGivesTheSameLevel()
    {
        var pass = Pass(Enumerable.Range(0, 30).Select(i => Card(i * 40 - 600)));
        string Play(int seed)
        {
            var level = new CardLevel(pass, Global);
            level.Start(seed);
            new CardPlayer(CardPlayerSkill.Average).Play(level);
            return string.Join(",", level.Pile.Select(card => card.Code)) + level.Counters.GoldCount;
        }
        Assert.Equal(Play(5), Play(5));
        Assert.NotEqual(Play(5), Play(6));
    }
}
