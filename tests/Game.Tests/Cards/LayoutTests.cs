using Game.Cards.Rules;
using static Game.Tests.Cards.TestLevels;

namespace Game.Tests.Cards;

public class LayoutTests
{
    private static CardLayout Layout(params CardData[] cards) => Pass(cards).Layout;

    [Fact]
    public void HigherCardsCoverWhatTheyOverlap()
    {
        // Beside each other, then turned so that a corner reaches over, then a big card.
        Assert.Empty(Layout(Card(0), Card(111)).Under[1]);
        Assert.Equal([0], Layout(Card(0), Card(100)).Under[1]);
        Assert.Equal([0], Layout(Card(0), Card(125) with { LocalEuler = new(0, 0, 30) }).Under[1]);
        Assert.Empty(Layout(Card(0), Card(140) with { LocalEuler = new(0, 0, 90) }).Under[1]);
        Assert.Equal([0], Layout(Card(0), Card(125, CardType.BigCard)).Under[1]);
        Assert.Empty(Layout(Card(0), Card(20, CardType.PadLock)).Under[1]);
        Assert.Equal([0, 1], Layout(Card(0), Card(120), Card(60, y: -60)).Under[2]);
    }

    [Fact]
    public void WhatCannotWorkIsNamedAndPlayedAsAPlainCard()
    {
        var layout = Layout(
            Card(-600, CardType.KeyCard),
            Card(-450, CardType.KeyCard),
            Card(-300, CardType.LockCard),
            Card(-150, CardType.RopeCard, param: 1),
            Card(0, CardType.RopeCard, param: 2),
            Card(10, CardType.RopeCard, param: 2),
            Card(200, CardType.BombCard),
            Card(350, (CardType)77), // no such kind
            Card(500, CardType.WildCard),
            Card(600, CardType.PadLock, condition: PadLockType.RandomColor)
        );
        Assert.Equal(
            [CardType.KeyCard, CardType.Normal, CardType.LockCard, CardType.RopeCard, .. Enumerable.Repeat(CardType.Normal, 4)],
            layout.Cards.Select(card => card.CardType)
        );
        Assert.Equal(8, layout.Problems.Count);
        var rope = Card(-300, CardType.RopeCard, param: 4);
        Assert.Empty(Layout(rope, rope with { LocalPos = default }, Card(300, CardType.BombCard, param: 3)).Problems);
    }

    [Fact]
    public void MasksOpenFromTheInsideOut()
    {
        var layout = Layout(
            Card(700, CardType.PadLock, param: 1),
            Card(300, CardType.PadLock, param: 2),
            Card(280, CardType.PadLock, param: 2),
            Card(-400, CardType.PadLock, param: 3),
            Card(-200, CardType.PadLock, param: 4)
        );
        var sides = layout.Groups.ToLookup(group => group.Side, group => (group.Id, group.MaskX));
        Assert.Equal([(4, -155f), (3, -355f)], sides[CardInvalidDirect.Left]);
        Assert.Equal([(2, 255f), (1, 655f)], sides[CardInvalidDirect.Right]);
    }

    [Fact]
    public void ALayoutFileKeepsItsExactForm()
    {
        const string Json = """
            {"id":3,"name":"x","BgName":"beach","isLongPass":2,"cardDataList":[{"cardSort":4,"cardType":11,"cardIndex":16,"initState":3,
            "isCardValueFix":true,"localPos":{"x":1.5,"y":-2,"z":0},"localEuler":{"x":0,"y":0,"z":12.5},"cardParam":7,"padLockType":6},{"cardSort":5}]}
            """;
        var file = CardPassEditData.Read(Json);
        Assert.Equal((2, "beach", 0), (file.IsLongPass, file.BgName, file.HandCardList.Count));
        Assert.Equal(
            new CardData
            {
                CardSort = 4,
                CardType = CardType.PadLock,
                CardIndex = 16,
                InitState = CardState.ReturnNormal,
                IsCardValueFix = true,
                LocalPos = new(1.5f, -2, 0),
                LocalEuler = new(0, 0, 12.5f),
                CardParam = 7,
                PadLockType = PadLockType.RedValue,
            },
            file.CardDataList[0]
        );
        Assert.StartsWith(Json.ReplaceLineEndings("").Split(",{\"cardSort\":5")[0], file.Write(), StringComparison.Ordinal);
        Assert.Throws<System.Text.Json.JsonException>(() => CardPassEditData.Read("""{"cardDataList":[{"cardSort":"""));
    }
}
