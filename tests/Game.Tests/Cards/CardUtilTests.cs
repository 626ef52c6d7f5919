using Game.Cards.Rules;
using Game.Config;
using Game.Config.General;
using static Game.Tests.Cards.TestLevels;

namespace Game.Tests.Cards;

public class CardUtilTests
{
    /// <summary>An open card of this kind, dealt by a level of its own.</summary>
    private static Card Make(
        CardType type,
        int value = 9,
        CardColor suit = CardColor.Spades,
        PadLockType condition = default,
        int group = 0
    )
    {
        var card = Card(0, type, Code(value, suit), group, condition);
        var other = type switch
        {
            CardType.RopeCard => card with { LocalPos = new(300, 0, 0) },
            CardType.KeyCard => Card(300, CardType.LockCard),
            _ => Card(300),
        };
        var level = Start(Pass([card, other]), Code(9));
        if (type != CardType.WildCard)
            return level.Cards[0];
        level.UseWild();
        return level.Open!;
    }

    [Theory]
    [InlineData(0, 3, CardColor.Square)]
    [InlineData(51, 15, CardColor.Spades)]
    [InlineData(52, 16, CardColor.SmallKing)]
    [InlineData(56, 17, CardColor.BagKing)]
    [InlineData(53, 0, CardColor.Invalid)]
    [InlineData(-100, 0, CardColor.Invalid)]
    public void ACodeHoldsValueAndSuit(int code, int value, CardColor suit)
    {
        Assert.Equal((value, suit), (CardUtil.GetCardValue(code), CardUtil.GetCardColor(code)));
        if (code is >= 0 and < 52)
            Assert.Equal(code, CardUtil.GetCardIndex(value, suit));
    }

    [Fact]
    public void NeighboursFormARing()
    {
        for (int a = 0; a < 52; a++)
        for (int b = 0; b < 52; b++)
        {
            bool near = Math.Abs(a / 4 - b / 4) is 1 or 12;
            Assert.Equal(near, CardUtil.IsSolitaireCardIndexCheck(a, b));
            Assert.Equal(near, (CardUtil.Neighbours(1UL << a) >> b & 1) == 1);
        }
        Assert.False(CardUtil.IsSolitaireCardIndexCheck(-100, 0));
    }

    [Fact]
    public void WhatFitsWhat()
    {
        var nine = Make(CardType.Normal);
        var wild = Make(CardType.WildCard);
        var key = Make(CardType.KeyCard);
        var hearts = Make(CardType.CardColor, condition: PadLockType.Hearts);
        var square = Make(CardType.CardColor, condition: PadLockType.Square);
        var red = Make(CardType.CardColor, condition: PadLockType.Red);
        var bigSquare = Make(CardType.BigCard, 3, CardColor.Square);
        var shovel = Make(CardType.ShovelCard, suit: CardColor.Square, condition: PadLockType.Spades);
        var rope1 = Make(CardType.RopeCard, 5, group: 1);
        var otherRope1 = Make(CardType.RopeCard, 12, group: 1);
        var rope2 = Make(CardType.RopeCard, 12, group: 2);

        (Card Check, Card Hand, bool Fits)[] cases =
        [
            (nine, Make(CardType.Normal, 10), true),
            (nine, nine, false),
            (wild, key, true),
            (key, wild, false),
            (Make(CardType.Normal, 3), wild, true),
            (Make(CardType.Normal, 14), bigSquare, true), // its second half is a 15
            (bigSquare, Make(CardType.Normal, 4), true),
            (bigSquare, Make(CardType.Normal, 5), false),
            (hearts, bigSquare, true), // its second half is of hearts
            (hearts, square, false),
            (red, square, true),
            (hearts, nine, false),
            (nine, shovel, true),
            (shovel, Make(CardType.Normal, 9, CardColor.Plum), false),
            (shovel, Make(CardType.CardColor, condition: PadLockType.Black), true),
            (shovel, red, false),
            (rope1, otherRope1, true),
            (rope1, rope2, false),
        ];
        foreach (var (check, hand, fits) in cases)
            Assert.True(
                fits == CardUtil.IsSolitaireCheck(check, hand),
                $"{check.Type} {check.Code} {check.Condition} on {hand.Type} {hand.Code} {hand.Condition}"
            );
    }

    [Theory]
    [InlineData(PadLockType.RedValue, 7, CardColor.Hearts, true)]
    [InlineData(PadLockType.RedValue, 8, CardColor.Hearts, false)]
    [InlineData(PadLockType.RedValue, 7, CardColor.Plum, false)]
    [InlineData(PadLockType.BlackValue, 7, CardColor.Plum, true)]
    [InlineData(PadLockType.Value, 7, CardColor.Plum, true)]
    [InlineData(PadLockType.Black, 3, CardColor.Plum, true)]
    [InlineData(PadLockType.Spades, 3, CardColor.Plum, false)]
    public void PadlocksOpenForTheirColourOrValue(PadLockType condition, int value, CardColor suit, bool opens)
    {
        var padLock = Make(CardType.PadLock, 7, CardColor.Square, condition);
        Assert.Equal(opens, CardUtil.CheckPadLockUnlock(padLock, Make(CardType.Normal, value, suit)));
        Assert.False(CardUtil.CheckPadLockUnlock(padLock, Make(CardType.ShovelCard, value, suit, PadLockType.Black)));
        if (condition == PadLockType.RedValue)
            Assert.Equal(opens, CardUtil.CheckPadLockUnlock(padLock, Make(CardType.BigCard, value + 1, suit)));
    }

    [Fact]
    public void AnAidGetsDearerWithTheFirstFivePurchases()
    {
        Assert.Equal(
            [200, 300, 400, 500, 600, 700, 700],
            Enumerable.Range(0, 7).Select(bought => CardUtil.GetBuyGoldCost(100, bought, betPro: 2, buyItemPro: 0.5f))
        );
        // With a more exact product this price would be 73.
        Assert.Equal(72, CardUtil.GetBuyGoldCost(20, useCount: 1, betPro: 3, buyItemPro: 0.2f));
        Assert.Equal((12, 18), (CardUtil.GetPassFrontItemPrice(25, 0.5f), CardUtil.GetPassFrontItemPrice(35, 0.5f)));
    }

    [Fact]
    public void CoinsOfCardsAreRoundedUpAndThoseOfRewardsDown()
    {
        Assert.Equal((1, 4), (CardUtil.GetSolitaireCardGold(150, 1, 1), CardUtil.GetSolitaireCardGold(150, 7, 3)));
        Assert.Equal(2, CardUtil.GetSurplusHandGoldByCardType(150, CardType.Normal, 1));
        Assert.Equal(3, CardUtil.GetSurplusHandGoldByCardType(150, CardType.WildCard, 1));
        Assert.Equal(150, CardUtil.GetCombineRewardGold(5000, 100, 3));
        // In full hundreds, of 1375.
        Assert.Equal(1300, CardUtil.GetHarvestRewardGold(150, new() { HarvestRewardBase = 1000, HarvestRewardPro = 2.5f }));
    }

    [Fact]
    public void LaterCardsOfAStreakAndOfTheStockScoreMore()
    {
        Assert.Equal([8, 11, 14], Enumerable.Range(1, 3).Select(streak => CardUtil.GetCombineScore(28, streak)));
        Assert.Equal([12, 16, 20], Enumerable.Range(0, 3).Select(index => CardUtil.GetSurplusHandScore(40, index)));
    }

    [Fact]
    public void AStarNeedsAsMuchScoreAsThereAreCards()
    {
        Assert.Equal([0, 1, 2, 3], new[] { 27, 28, 56, 84 }.Select(score => CardUtil.GetPassStarCount(28, score)));
        Assert.Equal(0, CardUtil.GetPassStarSilderValue(0, 5));
    }

    [Fact]
    public void AComboOfOneColourPaysDouble()
    {
        Assert.True(CardUtil.CheckDoubleRewardByCardColorList([CardColor.Hearts, CardColor.SmallKing, CardColor.Square]));
        Assert.False(CardUtil.CheckDoubleRewardByCardColorList([CardColor.Hearts, CardColor.Spades]));
        Assert.False(CardUtil.CheckDoubleRewardByCardColorList([]));
    }

    [Fact]
    public void LevelsBehindTheLastOneRepeat()
    {
        var cycle = new CardPassCycle { CycleFinalLevel = 490, CycleInitialLevel = 20 };
        Assert.Equal([489, 20, 489, 20], new[] { 489, 490, 959, 960 }.Select(i => CardUtil.GetPassRealIndex(i, 490, cycle)));
        Assert.Equal([29, 20, 20], new[] { 29, 30, 40 }.Select(i => CardUtil.GetPassRealIndex(i, 30, null)));
        // A short list has nothing to repeat but its last level.
        Assert.Equal([4, 4, 4], new[] { 4, 5, 99 }.Select(i => CardUtil.GetPassRealIndex(i, 5, null)));
    }

    [Fact]
    public void LevelsThatRepeatGetDearerUpToALimit()
    {
        var cycle = new CardPassCycle
        {
            CycleFinalLevel = 490,
            CycleIntoBase = 100,
            CycleIntoRise = 10,
            CycleLevelBase = 491,
            CycleLeverInter = 5,
            MaxCostInto = 150,
            CycleRewardFactor = 1.5f,
            CycleCoseBase = 100,
            CycleCostRise = 5,
            MaxCostBase = 500,
            CycleFiveCardFactor = 0.55f,
            CycleWildCardFactor = 2,
        };
        var pass = Pass([Card(0)]);
        Assert.Same(pass, CardUtil.ResolveCardPassData(pass, 490, cycle));
        var later = CardUtil.ResolveCardPassData(pass, 496, cycle);
        Assert.Equal((110, 165), (later.EnterGold, later.PassRewardBaseGold));
        Assert.Equal((57, 210, 105), (later.AddCardCost, later.WildCardCost, later.AssistCardCost));
        Assert.Equal(150, CardUtil.ResolveCardPassData(pass, 1000, cycle).EnterGold);
        Assert.Equal(1000, pass.EnterGold);
    }

    [Fact]
    public void TheFirstEntryHasItsOwnLayoutAndDeal()
    {
        var row = new TableCardPassConfig(
            new() { CombineTypeList = [1] },
            new()
            {
                HancCardCount = 3,
                Recheat = 1,
                Recheat2 = 2,
                Name2 = "b",
            }
        );
        var later = new CardPassEditData { CardDataList = [Card(1)] };
        var pass = CardUtil.GetCardPassDataByConfig(
            row,
            later,
            new CardPassEditData { CardDataList = [Card(2)], IsLongPass = 2 }
        );

        var first = CardUtil.DeepCopyUseCardPassDataByIsSecondEnter(pass, false, recheatOffset: 0.5f);
        Assert.Equal((2.5f, 2f, 2), (first.Recheat, first.CardDataList[0].LocalPos.X, first.IsLongPass));
        var second = CardUtil.DeepCopyUseCardPassDataByIsSecondEnter(pass, true);
        Assert.Equal((1f, 1f, 0), (second.Recheat, second.CardDataList[0].LocalPos.X, second.IsLongPass));
        Assert.Equal(
            [CardState.Back, CardState.Back, CardState.ReturnNormal],
            second.HandCardList.Select(card => card.InitState)
        );

        second.CardDataList[0].CardSort = 99;
        Assert.Equal(0, pass.CardDataList[0].CardSort);
    }
}
