/*
 * Checks how the layout components place the children of a node, and how SizeFitter makes a
 * rectangle follow its content. The tests build a tree from prefab text or in code, let Host.Frame
 * or Layouts.Rebuild arrange it, and then mostly compare what Places prints. Places and PlaceOf
 * turn pivots into centres, so the expected strings can be worked out by hand. The last test grows
 * random trees with Grow and requires a second arrangement to change nothing.
 */
using System.Numerics;
using Engine.Prefabs;
using Engine.UI;

namespace Engine.Tests.UI;

public class LayoutTests : Scene
{
    /// <summary>Centres and sizes of the children, as "x,y wxh".</summary>
    private static string Places(GameObject node) =>
        string.Join("  ", node.Children.Where(child => child.Active).Select(PlaceOf));

    private static string PlaceOf(GameObject child)
    {
        // Position is where the pivot stands, so the pivot's distance from the middle, times the
        // size, leads to the centre. With a left pivot of 0 and a width of 40, the centre lies 20
        // further right.
        var at = child.Position + (new Vector2(0.5f) - child.Pivot) * child.Size;
        return FormattableString.Invariant($"{at.X:0.#},{at.Y:0.#} {child.Size.X:0.#}x{child.Size.Y:0.#}");
    }

    /// <summary>
    /// The node is 200 by 100 around 0,0 with y upwards. In the first row the widths 40, 40 and 30
    /// and two gaps of 10 make 130, so the row begins at -65 and its centres are -45, 5 and 50.
    /// Padding starts with left and top: 5 puts the left edge at -95, and 6 the top at 44. With
    /// expand, the 180 left beside the gaps is shared as 60 each. B's scale of 3 changes no place.
    /// </summary>
    [Theory]
    [InlineData("<HorizontalLayout spacing='10'/>", "-45,0 40x20  5,0 40x20  50,0 30x60")]
    [InlineData("<HorizontalLayout spacing='10' align='top left' padding='5 6 7 8'/>", "-75,34 40x20  -25,34 40x20  20,14 30x60")]
    [InlineData("<HorizontalLayout align='bottom right'/>", "10,-40 40x20  50,-40 40x20  85,-20 30x60")]
    [InlineData("<HorizontalLayout spacing='10' expand='true'/>", "-70,0 60x20  0,0 60x20  70,0 60x60")]
    [InlineData("<VerticalLayout/>", "0,40 40x20  0,20 40x20  0,-20 30x60")]
    [InlineData("<VerticalLayout align='top' spacing='-5' padding='20 0 0 0'/>", "10,40 40x20  10,25 40x20  10,-10 30x60")]
    [InlineData("<GridLayout cell='50 30' spacing='10 4' columns='2'/>", "-75,35 50x30  -15,35 50x30  -75,1 50x30")]
    [InlineData("<GridLayout cell='50 30' spacing='10' align='center'/>", "-60,0 50x30  0,0 50x30  60,0 50x30")]
    public void ChildrenStandInTheirPlaces(string layout, string places)
    {
        var node = GameObject.Instantiate(
            Prefab.Read(
                $"""
                <Node size="200 100">{layout.Replace('\'', '"')}
                  <Node name="Back" size="stretch" />
                  <Node name="A" size="40 20" pivot="top left" /><Node name="Off" size="500 500" active="false" />
                  <Node name="B" size="40 20" scale="3" /><Node name="C" size="30 60" />
                </Node>
                """,
                "test.xml"
            )
        );
        Host.Frame(0.01f);
        // Back fills the node and takes no place in the arrangement, so it comes first with the
        // full 200x100. Off is inactive: it takes no room, and Places leaves it out.
        Assert.Equal("0,0 200x100  " + places, Places(node));
        Assert.Empty(Lines);
    }

    [Fact]
    public void ArrangementsFollowEveryChange()
    {
        var row = new GameObject("row") { Size = new Vector2(200, 100) };
        row.Add<HorizontalLayout>();
        GameObject Child(string name) => new(name, row) { Size = new Vector2(20, 20) };
        var a = Child("a");
        var b = Child("b");
        Host.Frame(0.01f);
        Assert.Equal("-10,0 20x20  10,0 20x20", Places(row));
        a.Size = new Vector2(60, 20);
        Host.Frame(0.01f);
        Assert.Equal("-10,0 60x20  30,0 20x20", Places(row));
        // Three changes in one frame: a gives up its room, c joins, and b goes behind it. The
        // places look the same as at the start, so b's own position has to show that the order is
        // now c, b.
        a.Active = false;
        Child("c");
        b.SetLast();
        Host.Frame(0.01f);
        Assert.Equal("-10,0 20x20  10,0 20x20", Places(row));
        Assert.Equal(10, b.Position.X);
        b.Destroy();
        // Rebuild arranges at once, without a frame, so c already stands alone in the middle.
        Layouts.Rebuild(row);
        Assert.Equal("0,0 20x20", Places(row));
        // The inactive a is still the first child, so index 1 below is c.
        Host.Frame(0.01f);
        // A moving child is left alone until something changes its room.
        row.Children[1].Position = new Vector2(5, 50);
        Host.Frame(0.01f);
        Assert.Equal("5,50 20x20", Places(row));
    }

    [Fact]
    public void RectanglesGrowWithTextsAndWithWhatTheyHold()
    {
        var list = GameObject.Instantiate(
            Prefab.Read(
                """
                <Node size="300 10" pivot="top"><VerticalLayout padding="10" spacing="5" align="top" /><SizeFitter />
                  <Label name="Text" size="200 10" text="one"><SizeFitter /></Label>
                  <Node name="Row" size="1 40"><HorizontalLayout spacing="4" /><SizeFitter width="true" height="false" />
                    <Node size="30 30" /><Node size="30 30" />
                  </Node>
                </Node>
                """,
                "test.xml"
            )
        );
        Host.Frame(0.01f);
        var text = list.Find<Label>("Text")!;
        var line = text.Node.Size.Y;
        Assert.InRange(line, 22, 32);
        // Two boxes of 30 and a gap of 4, instead of the width of 1 given in the prefab.
        Assert.Equal(64, list.Find("Row")!.Size.X);
        // The edge, the text, the gap, the row and the edge.
        Assert.Equal(10 + line + 5 + 40 + 10, list.Size.Y, 0.01f);

        text.Text = "A text that surely needs four lines when it has to stay within so little room";
        Host.Frame(0.01f);
        Assert.Equal(4, text.LineCount);
        Assert.Equal(4 * line, text.Node.Size.Y, 4f);
        Assert.Equal(10 + text.Node.Size.Y + 5 + 40 + 10, list.Size.Y, 0.01f);
        Assert.Equal(1, text.FitScale);
        // The text has grown downwards.
        Assert.Equal(-10, text.Node.Position.Y + text.Node.Size.Y / 2, 0.01f);

        var bubble = text.Get<SizeFitter>()!;
        bubble.Width = true;
        // The width now follows the text as well, but only up to 150: the long text still wraps,
        // while "Hi" shrinks to its own two letters.
        bubble.Most = 150;
        Layouts.Rebuild(list);
        Assert.InRange(text.Node.Size.X, 100, 150);
        text.Text = "Hi";
        Layouts.Rebuild(list);
        Assert.InRange(text.Node.Size.X, 10, 40);
    }

    /// <summary>A tree of texts and of arrangements within arrangements.</summary>
    private static GameObject Grow(Random random, GameObject? parent, int depth)
    {
        var node = new GameObject("node", parent) { Size = new(random.Next(20, 300), random.Next(20, 200)) };
        // At depth 4 only leaves are drawn, which ends the recursion. Row stands twice in the
        // longer list and so comes up in two of six draws.
        string[] kinds = depth > 3 ? ["empty", "text"] : ["empty", "text", "row", "row", "column", "grid"];
        var kind = kinds[random.Next(kinds.Length)];
        if (kind == "text")
            node.Add<Label>().Text = string.Concat(Enumerable.Repeat("word ", random.Next(1, 20)));
        if (kind == "row")
        {
            node.Add<HorizontalLayout>().Spacing = random.Next(10);
            node.Get<HorizontalLayout>()!.Expand = random.Next(4) == 0;
        }
        if (kind == "column")
        {
            node.Add<VerticalLayout>().Spacing = random.Next(10);
            node.Get<VerticalLayout>()!.Expand = random.Next(4) == 0;
        }
        if (kind == "grid")
            node.Add<GridLayout>().Columns = random.Next(4);
        if (kind != "empty" && random.Next(2) == 0)
        {
            node.Add<SizeFitter>().Width = random.Next(2) == 0;
            node.Get<SizeFitter>()!.Height = random.Next(2) == 0;
        }
        if (kind is "empty" or "text")
            return node;
        for (var count = random.Next(1, 4); count > 0; count--)
            Grow(random, node, depth + 1);
        return node;
    }

    [Fact]
    public void NothingMovesWhenItIsArrangedAgain()
    {
        for (var seed = 0; seed < 300; seed++)
        {
            var top = Grow(new Random(seed), null, depth: 0);
            Host.Frame(0.01f);
            var before = Everything();
            Layouts.Rebuild(top);
            // The seed is compared too, so that a failure names the tree that caused it.
            // Everything rounds to whole numbers, which lets tiny differences of arithmetic pass.
            Assert.Equal((seed, before), (seed, Everything()));
            top.Destroy();

            string Everything() =>
                string.Join(
                    "  ",
                    top.GetBelow<Component>()
                        .Select(part => FormattableString.Invariant($"{part.Node.Position:0} {part.Node.Size:0}"))
                );
        }
    }
}
