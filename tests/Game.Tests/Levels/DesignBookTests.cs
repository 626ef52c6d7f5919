using Game.Cards.Rules;
using Game.Tests.Cards;
using Levels;

namespace Game.Tests.Levels;

public class DesignBookTests
{
    private static LevelDesign Level(params string[] lines) => DesignBook.Read("book.txt", ["level 1 Test", .. lines])[0];

    [Fact]
    public void A_lesson_begins_with_a_new_card_that_fits_the_open_one()
    {
        var design = Level("new bomb", "rows 3 4 @0,60 +120,-66", "bomb 1 ~0 =9");
        var pass = CardUtil.DeepCopyUseCardPassDataByIsSecondEnter(Curve.Level(design, 12), false);
        var level = new CardLevel(pass, TestLevels.Global);
        level.Start(7);
        var bomb = level.Cards.Single(card => card.Type == CardType.BombCard);
        Assert.True(level.CanPlay(bomb));
        Assert.Equal(9, bomb.Count);
    }

    [Fact]
    public void Cards_lie_on_each_other_clearly_or_not_at_all()
    {
        // A card is 112 wide.
        var layout = new CardLayout(LayoutMaker.Make(Level("rows 4 @0,0 +108,0"), 9).CardDataList, false);
        Assert.All(layout.Under, Assert.Empty);
        layout = new CardLayout(LayoutMaker.Make(Level("rows 4 @0,0 +102,0"), 9).CardDataList, false);
        Assert.Empty(LayoutCheck.Faults(layout));
        Assert.Equal(3, layout.Under.Sum(under => under.Length));
    }

    [Theory]
    [InlineData("rows 3 @0;60", "'0;60' is no place")]
    [InlineData("rows", "needs the number of its cards")]
    [InlineData("snow 3", "unknown word 'snow'")]
    public void A_fault_is_named_with_file_and_line(string line, string what)
    {
        var fault = Assert.Throws<DesignException>(() => Level(line));
        Assert.StartsWith("book.txt(2): ", fault.Message, StringComparison.Ordinal);
        Assert.Contains(what, fault.Message, StringComparison.Ordinal);
    }

    [Fact]
    public void The_check_sees_hidden_and_lost_cards()
    {
        var layout = new CardLayout([TestLevels.Card(0), TestLevels.Card(3) with { CardSort = 1 }, TestLevels.Card(900) with { CardSort = 2 }], false);
        Assert.Equal(["Normal at 0,0 is hidden", "Normal at 900,0 lies outside the table"], LayoutCheck.Faults(layout));
    }
}
