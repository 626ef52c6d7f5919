/*
 * Tests the way of a level from text to play. DesignBook.Read turns lines into designs,
 * Curve.Level makes a playable level of one, and CardLevel or Simulation plays it with fixed seeds
 * or many games. LayoutCheck and Repeats judge the finished layouts without playing, and one test
 * holds that judgement against simulated games. The helper Level supplies the title line, so a
 * test needs to give only the lines it is about.
 */
using Game.Cards.Rules;
using Game.Tests.Cards;
using Levels;

namespace Game.Tests.Levels;

public class DesignBookTests
{
    private static LevelDesign Level(params string[] lines) => DesignBook.Read("book.txt", ["level 1 Test", .. lines])[0];

    [Fact]
    public void ALessonBeginsWithANewCardThatFitsTheOpenOne()
    {
        var design = Level("new bomb", "rows 3 4 @0,60 +120,-66", "bomb 1 ~0 =9");
        var pass = CardUtil.DeepCopyUseCardPassDataByIsSecondEnter(Curve.Level(design, 12), false);
        var level = new CardLevel(pass, TestLevels.Global);
        level.Start(7);
        // Single also fails if the lesson brings no bomb, or more than one.
        var bomb = level.Cards.Single(card => card.Type == CardType.BombCard);
        Assert.True(level.CanPlay(bomb));
        Assert.Equal(9, bomb.Count);
    }

    [Fact]
    public void ThinkingDecidesTheFirstTryWhoseCardsAreTheSameForEverybody()
    {
        var design = DesignBook.Read("book.txt", ["level 102 Test", "rows 3 6 9 @0,120 +120,-70", "bomb 1 ~1"])[0];
        // The deal is searched for the same hand of 16 that the level is built with. The planner
        // must then win over 20 points more often in 200 games than the thoughtless player.
        var level = Curve.Level(design, new LevelHand(16, DealFinder.Find(design, 16, TestLevels.Global)));
        Assert.True(Wins(PlayerKind.Planner) > Wins(PlayerKind.Thoughtless) + 0.2f);
        // The seed has no effect on a first try, so everybody gets the deal that was found; on a
        // later try the seed changes the cards.
        Assert.Equal(Cards(level, isLater: false, seed: 1), Cards(level, isLater: false, seed: 2));
        Assert.NotEqual(Cards(level, isLater: true, seed: 1), Cards(level, isLater: true, seed: 2));

        float Wins(PlayerKind player) => Simulation.Play(level, TestLevels.Global, player, 200).WinRate;
    }

    /// <summary>The cards that lie open after the deal, and those that the first turns bring.</summary>
    private static List<int> Cards(CardPassData pass, bool isLater, int seed)
    {
        // Plays on a deep copy, so that the calls which share one level do not influence each
        // other.
        var level = new CardLevel(CardUtil.DeepCopyUseCardPassDataByIsSecondEnter(pass, isLater), TestLevels.Global);
        level.Start(seed);
        for (var turn = 0; turn < 5; turn++)
            level.TurnStock();
        return [.. level.Cards.Where(static card => card.FaceUp).Select(static card => card.Code)];
    }

    [Fact]
    public void CardsLieOnEachOtherClearlyOrNotAtAll()
    {
        // A card is 112 wide.
        var layout = new CardLayout(LayoutMaker.Make(Level("rows 4 @0,0 +108,0"), new(9)).CardDataList, false);
        // With a step of 108 the cards overlap by only 112 - 108 = 4, which does not count as
        // lying on each other.
        Assert.All(layout.Under, Assert.Empty);
        // With a step of 102 the overlap is 10 and counts: four cards in a row give three pairs.
        layout = new CardLayout(LayoutMaker.Make(Level("rows 4 @0,0 +102,0"), new(9)).CardDataList, false);
        Assert.Empty(LayoutCheck.Faults(layout));
        Assert.Equal(3, layout.Under.Sum(under => under.Length));
    }

    [Theory]
    [InlineData("rows 3 @0;60", "'0;60' is no place")]
    [InlineData("rows", "needs the number of its cards")]
    [InlineData("fan 5 @0,0", "their reach")]
    [InlineData("path 5 0,0", "two places or more")]
    [InlineData("chapter moon", "no table 'moon'")]
    [InlineData("snow 3", "unknown word 'snow'")]
    public void AFaultIsNamedWithFileAndLine(string line, string what)
    {
        var fault = Assert.Throws<DesignException>(() => Level(line));
        Assert.StartsWith("book.txt(2): ", fault.Message, StringComparison.Ordinal);
        Assert.Contains(what, fault.Message, StringComparison.Ordinal);
    }

    /// <summary>
    /// In the first case the dot leaves the place at -50 empty, the colon moves its row by a
    /// quarter step to 25, and "rising" puts the second row at the bottom. In the fan, the outer
    /// cards lie at 100 * cos 30 - 100 = -13.4, which the cast cuts to -13. The path spaces its
    /// cards evenly, so the bend at 30,30 gets none of its own.
    /// </summary>
    [Theory]
    [InlineData("rows 1.2 :1 +100,-50 rising", "25,-50,0 -150,0,0 50,0,0 150,0,0")]
    [InlineData("rows 1 1 @0,0 @300,0 +0,-100 turn 90", "0,0,90 100,0,90 300,0,90 400,0,90")]
    [InlineData("fan 3 100 30 @0,-100", "-50,-13,30 0,0,0 50,-13,-30")]
    [InlineData("path 3 0,0 30,30 200,200 along", "0,0,-45 100,100,-45 200,200,-45")]
    public void ShapesLayTheirCardsFromTheBottomUp(string line, string cards) =>
        Assert.Equal(
            cards,
            string.Join(
                ' ',
                Level(line).Cards.Select(card => $"{(int)card.LocalPos.X},{(int)card.LocalPos.Y},{(int)card.LocalEuler.Z}")
            )
        );

    [Fact]
    public void ASketchIsBroughtOntoTheTableAndItsKeyOutOfADeadEnd()
    {
        // There are four stacks, and the key would first go into the one that has the lock on top.
        string[] sketch = ["level 1 Test", "rows 4 4 4 @700,400 +200,-70", "lock @800,260 key 1 ~2"];
        // Without a chapter the sketch is judged as drawn, so both faults must show. The chapter
        // line alone has to cure them.
        var faults = LayoutCheck.Faults(Curve.Level(DesignBook.Read("book.txt", sketch)[0], 20).Layout).ToList();
        Assert.Contains(faults, fault => fault.Contains("dead end", StringComparison.Ordinal));
        Assert.Contains(faults, fault => fault.Contains("outside the table", StringComparison.Ordinal));
        Assert.Empty(LayoutCheck.Faults(Curve.Level(DesignBook.Read("book.txt", ["chapter pier", .. sketch])[0], 20).Layout));
    }

    /// <summary>
    /// The cases in order: moved and mirrored, one card added, turned upside down, same outline
    /// with tilted cards, and a different shape. Only the third and the last count as new.
    /// </summary>
    [Theory]
    [InlineData(true, "rows 1 2 3 4 @100,50 slant -40", "ice 2")]
    [InlineData(true, "rows 1 2 3 4 @0,0 slant 40", "rows 1 @100,180")]
    [InlineData(false, "rows 4 3 2 1 @0,0 slant 40")]
    [InlineData(true, "rows 1 2 3 4 @0,0 slant 40 tilt 30")]
    [InlineData(false, "rows 5 5 @0,0")]
    public void ALayoutThatIsOnlyMovedMirroredOrTouchedUpOrHasTheSameOutlineIsARepeat(bool isRepeat, params string[] lines)
    {
        var book = DesignBook.Read("book.txt", ["level 1 One", "rows 1 2 3 4 @0,0 slant 40", "level 2 Two", .. lines]);
        Assert.Equal(isRepeat, Repeats.Find(book.ConvertAll(level => Curve.Level(level, 20))).Any());
    }

    [Fact]
    public void TheCheckSeesHiddenAndLostCards()
    {
        var layout = new CardLayout(
            [TestLevels.Card(0), TestLevels.Card(3) with { CardSort = 1 }, TestLevels.Card(900) with { CardSort = 2 }],
            false
        );
        // The card at 0 is hidden by its neighbour, which lies 3 to the right and above it. The
        // order of the faults is part of the expectation: card by card, with the place before the
        // face.
        Assert.Equal(
            [
                "Normal at 0,0 is hidden",
                "Normal at 3,0 lies uncovered but starts face down",
                "Normal at 900,0 lies outside the table",
                "Normal at 900,0 lies uncovered but starts face down",
            ],
            LayoutCheck.Faults(layout)
        );
    }

    /// <summary>Two stacks of three cards, left and right; the top cards lie at y = -70.</summary>
    [Theory]
    [InlineData(false, "key @-200,70", "lock @200,-70")]
    [InlineData(true, "key @-200,0", "lock @-200,-70")]
    [InlineData(true, "key @-200,-70", "lock @-200,70")]
    [InlineData(true, "rope @-200,-70 @200,70", "rope @200,-70 @-200,70")]
    [InlineData(true, "rope @-200,-70 @200,70", "key @200,-70", "lock @-200,70")]
    [InlineData(true, "key @-200,-70 @200,70", "lock @200,-70 @-200,0", "long", "rows 1 @1500,0", "key @1500,0", "lock @-200,70")]
    [InlineData(false, "padlock @100,0 red")]
    [InlineData(true, "padlock @100,90 @100,30 @100,-30 @100,-90 red")]
    public void TheCheckAndTheSimulationFindEveryDeadEnd(bool isDeadEnd, params string[] kinds)
    {
        // Rows given later lie on top, so y = 70 is the bottom of each stack. A key under the lock
        // of its own stack is a dead end, and so are two ropes that each tie one stack's top to
        // the other's bottom.
        var pass = Curve.Level(Level(["rows 1 1 1 @-200,70 +0,-70", "rows 1 1 1 @200,70 +0,-70", .. kinds]), 30);
        Assert.Equal(
            isDeadEnd,
            LayoutCheck.Faults(pass.Layout).Any(fault => fault.Contains("dead end", StringComparison.Ordinal))
        );
        // The check reasons from the layout alone, so 20 played games confirm it: some must get
        // stuck where it reports a dead end, and none where it does not.
        Assert.Equal(isDeadEnd, Simulation.Play(pass, TestLevels.Global, PlayerKind.Average, 20).Stuck > 0);
    }
}
