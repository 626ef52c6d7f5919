/*
 * Checks a scrolling list that keeps only a few cells and moves them to the items in view. Setting
 * the count, the cells per line, the padding or the cell itself lays the list out again, while
 * scrolling takes effect when the host steps. The render callback reveals which indexes were
 * filled, and the children of the content reveal how many cells exist.
 */
using System.Numerics;
using Engine;
using Engine.UI;
using Game.UI;

namespace Game.Tests.UI;

public sealed class ScrollListTests : Scene
{
    [Fact]
    public void ALongListFillsOnlyTheCellsThatCanBeSeenAndUsesThemAgain()
    {
        var node = new GameObject("List") { Size = new Vector2(400, 250) };
        var content = new GameObject("Content", node) { Size = new Vector2(400, 100), Pivot = new Vector2(0.5f, 1) };
        _ = new GameObject("Cell", content) { Size = new Vector2(90, 90) };
        var scroll = node.Add<ScrollView>();
        scroll.Content = content;
        var list = node.Add<ScrollList>();
        var filled = new List<int>();
        list.Spacing = new Vector2(10);
        list.MaxPerLine = 3;
        list.OnItemRender = (index, _) => filled.Add(index);

        list.ChildCount = 1000;
        // A cell of 90 with a gap of 10 makes rows 100 apart. A view 250 high shows three of them,
        // and one more is kept ready, so 4 * 3 = 12 cells are filled.
        Assert.Equal(Enumerable.Range(0, 12), filled);

        filled.Clear();
        content.Anchored += new Vector2(0, 100);
        Host.Step(0.1f);
        // One row further down only the fifth row is new. The cells that stay in range are not
        // rendered again.
        Assert.Equal([12, 13, 14], filled);
        list.ChildCount = 2000;
        // A longer list must not throw the reader back to the top.
        Assert.Equal(100, content.Anchored.Y);

        filled.Clear();
        // Zero is the lower end here, so the last index comes into view.
        scroll.Normalised = Vector2.Zero;
        Host.Step(0.1f);
        Assert.Equal(1999, filled.Max());
        Assert.InRange(content.Children.Count, 10, 13);

        list.ChildCount = 4;
        Host.Step(0.1f);
        // Cells beyond the count may remain as children but must be inactive.
        Assert.Equal(4, content.Children.Count(cell => cell.Active));

        // With four items the last index is 3, so this removes nothing, and the insertion brings
        // the count to 5.
        list.RemoveChild(4);
        list.AddChild(0);
        Assert.Equal((5, false), (list.ChildCount, list.VScrollingNeeded));
        list.MaxPerLine = 1;
        // Five rows take 5 * 100 - 10 = 490, more than the height of 250. In one row of five the
        // same 490 exceeds the width of 400 instead, and the earlier scroll to the bottom must be
        // undone.
        Assert.Equal((true, false), (list.VScrollingNeeded, list.HScrollingNeeded));
        list.BackBottom();
        list.MaxPerLine = 5;
        Assert.Equal((0, false, true), (content.Anchored.Y, list.VScrollingNeeded, list.HScrollingNeeded));
        list.MaxPerLine = 1;
        list.SetItem(new GameObject("Flat") { Size = new Vector2(90, 20) });
        Host.Step(0.1f);
        // Cells 20 high need only 5 * 30 - 10 = 140, so the list fits again.
        Assert.Equal((5, false), (content.Children.Count(cell => cell.Active), list.VScrollingNeeded));
    }

    [Fact]
    public void AListThatScrollsSidewaysStandsInColumns()
    {
        var node = new GameObject("List") { Size = new Vector2(250, 200) };
        var content = new GameObject("Content", node) { Size = new Vector2(100, 200), Pivot = new Vector2(0, 1) };
        _ = new GameObject("Cell", content) { Size = new Vector2(90, 90) };
        var scroll = node.Add<ScrollView>();
        scroll.Content = content;
        scroll.Horizontal = true;
        scroll.Vertical = false;
        var list = node.Add<ScrollList>();
        list.Spacing = new Vector2(10);
        list.MaxPerLine = 2;
        list.Padding = new Vector4(20, 5, 20, 5);
        var cells = new Dictionary<int, GameObject>();
        list.OnItemRender = (index, cell) => cells[index] = cell;

        list.ChildCount = 100;
        // Two cells to a column make 50 columns of 100 each, less the last gap of 10, plus 20 of
        // padding at either side: 5030.
        Assert.Equal(50 * 100 - 10 + 40, content.Size.X);
        // Cells run down a column before the next one begins, so index 1 lies below index 0 and
        // index 2 beside it.
        Assert.Equal(new Vector2(20, -5), cells[0].Anchored);
        Assert.Equal(new Vector2(20, -105), cells[1].Anchored);
        Assert.Equal(new Vector2(120, -5), cells[2].Anchored);
        // Index 8 opens the fifth column, at 20 + 4 * 100 = 420, too far beyond the view of 250 to
        // be filled.
        Assert.DoesNotContain(8, cells.Keys);

        list.BackBottom();
        Host.Step(0.1f);
        Assert.Contains(99, cells.Keys);
        Assert.InRange(content.Children.Count, 7, 9);
    }

    [Fact]
    public void AListWithoutContentSaysSoAndStaysEmpty()
    {
        var list = new GameObject("Bare").Add<ScrollList>();
        list.ChildCount = 3;
        list.MaxPerLine = 2;
        list.BackBottom();
        list.SetItem(new GameObject("Cell"));
        list.RefreshViewItem();
        Host.Step(0.1f);
        // None of these calls may throw without content, and together they give a single warning.
        Assert.Equal(["Warning: ScrollRect Bare Has No Content, Please Check And Retry."], Lines);
    }
}
