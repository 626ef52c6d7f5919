/*
 * Pins down the edge cases of the extension methods for texts, durations, dictionaries, rectangles
 * and node searches. Parsing never throws here: what cannot be read becomes zero or false. The
 * number types differ in which notations they accept, so the expected values are not
 * interchangeable between them. The layout and search tests build small node trees and check
 * positions or the order of finds.
 */
using System.Numerics;
using Engine;
using Game.Common;

namespace Game.Tests.Common;

public sealed class ExtensionTests : Scene
{
    [Fact]
    public void TextsThatAreNoNumbersGiveNothing()
    {
        // Whole numbers may have thousands separators, a trailing sign and a fraction of zeros.
        // "12.000" gives 12, but "12.5" is not rounded and gives 0.
        Assert.Equal(
            (0, 12, 0, 1000, -5),
            ("12.5".ToInt(), " 12.000 ".ToInt(), ((string?)null).ToInt(), "1,000".ToInt(), "5-".ToInt())
        );
        Assert.Equal(((byte)0, (byte)0, (short)1000), ("1,000".ToByte(), "256".ToByte(), "1,000".ToShort()));
        Assert.Equal((1.5e3f, 0f, -2.5, 12.5m), ("1.5e3".ToFloat(), "1,000.5".ToFloat(), "(2.5)".ToDouble(), "12.5".ToDecimal()));
        // A value beyond the range of float and a written infinity both count as unreadable.
        Assert.Equal((0f, 0.0), ("1e50".ToFloat(), "Infinity".ToDouble()));
        Assert.Equal((true, false, false), (" TRUE ".ToBool(), "1".ToBool(), "".ToBool()));
        Assert.Equal(
            (true, true, false, false),
            ("none".IsEmptyString(), "".IsEmptyString(), "None".IsEmptyString(), " ".IsEmptyString())
        );
        // Eight digits end with the alpha, here 80 in hexadecimal, or 128. With seven, the odd
        // last digit is ignored and the colour is opaque.
        Assert.Equal(
            (new Color(255, 0, 0, 128), new Color(255, 0, 0), new Color(255, 0, 0)),
            ("FF000080".HexToColor(), "FF0000".HexToColor(), "FF00008".HexToColor())
        );
    }

    /// <summary>
    /// 90061 is 86400 + 3600 + 60 + 1. Without a days field the hours run on past 24, hence 25.
    /// </summary>
    [Theory]
    [InlineData(90061, "25:01:01", "1D:01:01:01")]
    [InlineData(360000, "100:00:00", "4D:04:00:00")]
    [InlineData(-5, "00:00:00", "0D:00:00:00")]
    public void DurationsNeverRunBelowZero(long seconds, string hours, string days)
    {
        Assert.Equal(hours, seconds.GetTimeStringByHourMinSec());
        Assert.Equal(days, seconds.GetTimeStringBy_DHMS());
    }

    [Fact]
    public void AStampIsReadAsADate() => Assert.Equal("1970/1/2 01:01:01", 90061L.GetDateTimeString());

    [Fact]
    public void TheLastOfSeveralKeysWithAValueIsFound()
    {
        var map = new Dictionary<int, string>
        {
            [1] = "a",
            [2] = "b",
            [3] = "a",
        };
        // A missing value gives 0, the default of the key type, so the result alone cannot tell it
        // from a real key 0.
        Assert.Equal((3, 0), (map.FindKeyByValue("a"), map.FindKeyByValue("x")));
        // Only one entry goes, the last match: key 3 is removed while key 1 keeps its "a".
        Assert.Equal((true, false), (map.RemoveByValue("a"), map.RemoveByValue("x")));
        Assert.Equal([1, 2], map.Keys);
    }

    // The node is 40 x 20 within 200 x 100; its pivot lies in the middle.
    [Theory]
    [InlineData(AnchorType.LEFT, -75, 0)]
    [InlineData(AnchorType.RIGHT_TOP, 75, 33)]
    [InlineData(AnchorType.BOTTOM, 0, -33)]
    [InlineData(AnchorType.MIDDLE, 0, 0)]
    public void RectanglesKeepTheirMarginFromTheEdges(AnchorType type, float x, float y)
    {
        var parent = new GameObject("Parent") { Size = new Vector2(200, 100) };
        var rect = new GameObject("Rect", parent) { Size = new Vector2(40, 20) };
        // For LEFT the edge is at -100, and adding the margin 5 and half the width 20 gives -75.
        // For RIGHT_TOP, y is 50 - 7 - 10 = 33. MIDDLE ignores the margin.
        rect.SetMargin(type, new Vector2(5, 7));
        Assert.Equal(new Vector2(x, y), rect.Position);

        rect.Position = default;
        rect.SetAnchorWithMargin(type, new Vector2(5, 7));
        Assert.Equal(new Vector2(x, y), rect.Position);
        parent.Size = new Vector2(300, 200);
        // The parent grew by 100 each way, so each edge moved out by 50 and the anchored rectangle
        // with it; a centred axis has sign 0 and stays.
        Assert.Equal(new Vector2(x + 50 * Math.Sign(x), y + 50 * Math.Sign(y)), rect.Position);

        rect.SetFullRect();
        Assert.Equal(parent.Size, rect.Size);
    }

    [Fact]
    public void SearchesGoDownEachBranchBeforeTheNext()
    {
        var root = new GameObject("X");
        var first = new GameObject("A", root);
        var deep = new GameObject("X", first);
        var second = new GameObject("X", root);
        var found = new List<GameObject>();
        // The root is itself called "X" but is not among the finds, as only nodes below it count.
        root.FindChildren("X", found);
        Assert.Equal([deep, second], found);
        Assert.Same(deep, root.FindChild("X"));
        Assert.Same(second, root.FindChildInCondition(node => node.Parent == root && node.Name == "X"));

        root.Add<PositionFollower>();
        var follower = deep.Add<PositionFollower>();
        second.Add<PositionFollower>();
        // The root's own component is passed over as well, and the deeper node in the first branch
        // comes before the second child.
        Assert.Same(follower, root.FindComponentInChildren<PositionFollower>());
        Assert.Null(((GameObject?)null).FindComponentInChildren<PositionFollower>());
    }
}
