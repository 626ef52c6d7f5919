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
        list.MaxPerLine = 3;
        list.OnItemRender = (index, _) => filled.Add(index);

        list.ChildCount = 1000;
        Assert.Equal(Enumerable.Range(0, 9), filled);

        filled.Clear();
        scroll.Normalised = Vector2.Zero;
        Host.Step(0.1f);
        Assert.Equal(999, filled.Max());
        Assert.InRange(content.Children.Count, 10, 13);

        list.ChildCount = 4;
        Host.Step(0.1f);
        Assert.Equal(4, content.Children.Count(cell => cell.Active));
    }
}
