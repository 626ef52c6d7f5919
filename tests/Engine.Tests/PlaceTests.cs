/*
 * Checks how places and sizes turn between window pixels, canvas units and world units, how
 * rectangles hang on anchors, and how nodes are found by path. Each test builds a small tree of
 * nodes, lets the engine work out the places, and compares them with numbers worked out by hand.
 * Computed places go through Near, which forgives rounding. The window's size is static state
 * shared with other tests, so Dispose puts it back after each case.
 */
using System.Numerics;
using Engine.Input;
using Engine.UI;

namespace Engine.Tests;

public sealed class PlaceTests : Scene, IDisposable
{
    public void Dispose() => Screen.Resize(1334, 750);

    /// <summary>
    /// The tolerance covers the rounded numbers in the tables: a window of 320 x 180 has a canvas
    /// 750.375 high, and its row says 750.4.
    /// </summary>
    private static void Near(Vector2 expected, Vector2 actual) =>
        Assert.True(Vector2.Distance(expected, actual) < 0.05f, $"{actual} is not {expected}");

    /// <summary>
    /// The scale is the smaller of width / 1334 and height / 750, and the canvas is the window
    /// divided by it. For 667 x 1000 that is the smaller of 0.5 and 1.33, so the canvas is 1334 x
    /// 2000: the side with room to spare grows.
    /// </summary>
    [Theory]
    // Window, canvas, pixels in a unit; the canvas is never smaller than 1334 x 750.
    [InlineData(1334, 750, 1334, 750, 1)]
    [InlineData(2668, 1500, 1334, 750, 2)]
    [InlineData(667, 1000, 1334, 2000, 0.5)]
    [InlineData(3000, 750, 3000, 750, 1)]
    [InlineData(1000, 1000, 1334, 1334, 0.7496)]
    [InlineData(320, 180, 1334, 750.4, 0.2399)]
    public void PlacesHoldAtEveryWindowShape(int width, int height, float canvasWidth, float canvasHeight, float scale)
    {
        Screen.Resize(width, height);
        Near(new(canvasWidth, canvasHeight), Screen.Canvas);
        Near(Screen.Canvas, Root.Node.Size);
        Assert.Equal(scale, Screen.PixelsPerUnit, 0.001f);

        // The upper right corner of the window, in every kind of coordinates.
        var corner = new GameObject("corner")
        {
            AnchorMin = Vector2.One,
            AnchorMax = Vector2.One,
            Pivot = Vector2.One,
            Size = new(50, 40),
        };
        Near(Screen.Canvas / 2, corner.CanvasPosition);
        // A world unit is 100 canvas units, so half the canvas becomes a two-hundredth of it.
        Near(Screen.Canvas / 200, corner.WorldPosition);
        Near(Screen.Canvas / 2, corner.Position);
        var room = new GameObject("room");
        room.Add<Canvas>().Camera = CanvasCamera.Room;
        // The room's camera looks at the very point where the lamp stands, so the lamp must appear
        // in the middle of the window whatever the zoom.
        Camera.Room.Position = new(3, -2);
        Camera.Room.Zoom = 2;
        var lamp = new GameObject("lamp", room) { WorldPosition = new(3, -2) };
        foreach (var camera in new[] { Camera.Interface, Camera.Room })
        {
            // There and back again must give the same pixel, for a camera at rest and for one that
            // is moved and zoomed.
            Near(new(20, 30), camera.CanvasToScreen(camera.ScreenToCanvas(new(20, 30))));
            Near(new(20, 30), camera.WorldToScreen(camera.ScreenToWorld(new(20, 30))));
        }
        // The upper right corner maps to the full window size, so these pixels count from the
        // lower left, with y upwards.
        Near(Screen.Size, Camera.Of(corner).CanvasToScreen(corner.CanvasPosition));
        Near(Screen.Size / 2, Camera.Of(lamp).WorldToScreen(lamp.WorldPosition));
        // One world unit is 100 canvas units, doubled by the zoom, then turned into pixels: 100
        // pixels at a scale of 0.5.
        Near(Screen.Size / 2 + new Vector2(200 * scale, 0), Camera.Of(lamp).WorldToScreen(lamp.WorldPosition + Vector2.UnitX));

        corner.Listen().On(PointerKind.Click, _ => { });
        // The node reaches 50 units left and 40 down from the window's corner, so 45 units in hits
        // it and 55 misses. The distances are multiplied by the scale because the pointer is asked
        // in pixels.
        Assert.Same(corner, Pointer.NodeAt(Screen.Size - new Vector2(45, 35) * scale));
        Assert.Null(Pointer.NodeAt(Screen.Size - new Vector2(55, 35) * scale));
    }

    /// <summary>
    /// The size is the panel's size times the span between the anchors, plus SizeDelta. In the
    /// fifth row 400 x 200 less 20 each way is 380 x 180; the pivot 0 1 picks the panel's upper
    /// left, -200 100, and 10 -10 moves it to -190 90. The lower left corner is then 180 further
    /// down.
    /// </summary>
    [Theory]
    // A child of a panel of 400 x 200: anchors, pivot, place and size; then its place from the panel's middle, its size, and its
    // lower left corner.
    [InlineData(".5 .5 .5 .5", ".5 .5", "10 20", "40 30", "10 20", "40 30", "-10 5")]
    [InlineData("0 0 0 0", "0 0", "10 20", "40 30", "-190 -80", "40 30", "-190 -80")]
    [InlineData("1 1 1 1", "1 1", "-10 -20", "40 30", "190 80", "40 30", "150 50")]
    [InlineData("0 0 1 1", ".5 .5", "0 0", "0 0", "0 0", "400 200", "-200 -100")]
    [InlineData("0 0 1 1", "0 1", "10 -10", "-20 -20", "-190 90", "380 180", "-190 -90")]
    [InlineData("0 1 1 1", ".5 1", "0 0", "0 50", "0 100", "400 50", "-200 50")]
    [InlineData(".25 0 .75 1", "1 .5", "0 0", "0 0", "100 0", "200 200", "-100 -100")]
    public void RectanglesHangOnTheirAnchors(
        string anchors,
        string pivot,
        string anchored,
        string size,
        string place,
        string seen,
        string corner
    )
    {
        // Reads two numbers beginning at the given index, so the four anchor numbers yield the
        // lower left pair at 0 and the upper right pair at 2.
        static Vector2 Pair(string text, int first = 0)
        {
            var parts = text.Split(' ');
            return new(float.Parse(parts[first]), float.Parse(parts[first + 1]));
        }
        // The panel stands 1000 to the right, so that a place measured from the panel cannot pass
        // for one measured from the canvas.
        var panel = new GameObject("panel")
        {
            Size = new(400, 200),
            Position = new(1000, 0),
            Pivot = new(0.5f),
        };
        var child = new GameObject("child", panel)
        {
            AnchorMin = Pair(anchors),
            AnchorMax = Pair(anchors, first: 2),
            Pivot = Pair(pivot),
            SizeDelta = Pair(size),
            Anchored = Pair(anchored),
        };
        Near(Pair(place), child.Position);
        Near(Pair(seen), child.Size);
        Near(Pair(corner) + new Vector2(1000, 0), Vector2.Transform(child.RectMin, child.ToCanvas));
        // Given the place and size that it has, it keeps its distances from the anchors.
        child.Position = child.Position;
        child.Size = child.Size;
        // The setters have to solve the layout backwards: in the fifth row a width of 380 in a
        // panel of 400 must give -20 again.
        Near(Pair(anchored), child.Anchored);
        Near(Pair(size), child.SizeDelta);
    }

    /// <summary>
    /// Scales may be mirrored, but both axes have the same magnitude. Unequal magnitudes below a
    /// turned parent would slant the node, which a rotation and a scale alone cannot express.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 1)]
    [InlineData(30, 2, 2)]
    [InlineData(120, 0.5, -0.5)]
    [InlineData(-75, -1, 1)]
    public void ANodeKeepsItsPlaceOnScreenBelowAnotherParent(float angle, float scaleX, float scaleY)
    {
        var from = new GameObject("from")
        {
            Position = new(50, 70),
            Rotation = angle,
            Scale = new(scaleX, scaleY),
        };
        var to = new GameObject("to")
        {
            Position = new(-20, 10),
            Rotation = 45,
            Scale = new(-2, 2),
        };
        var node = new GameObject("node", from)
        {
            Position = new(10, 5),
            Rotation = 20,
            Size = new(30, 10),
            Scale = new(3),
        };
        // The lower left corner is watched, not the pivot, because it also moves when the rotation
        // or the scale comes out wrong.
        var corner = Vector2.Transform(node.RectMin, node.ToCanvas);
        // Each move starts from the result of the last, so errors would add up; null stands for no
        // given parent.
        foreach (var parent in new[] { to, null, from, to })
        {
            node.SetParent(parent, keepPlace: true);
            Near(corner, Vector2.Transform(node.RectMin, node.ToCanvas));
        }
        var place = node.Anchored;
        var turn = node.Rotation;
        // Without keepPlace the node's own numbers stay exactly as they are, and its place on
        // screen follows the new parent.
        node.SetParent(from);
        Assert.Equal((place, turn), (node.Anchored, node.Rotation));
    }

    /// <summary>
    /// Empty parts of a path are skipped, '..' climbs to the parent, and an empty path is the node
    /// itself. Names match by exact letter case, the first of two equal names wins, and inactive
    /// nodes are walked through, but destroyed ones are not found.
    /// </summary>
    [Theory]
    [InlineData("A", "A")]
    [InlineData("A/B", "B1")]
    [InlineData("/A//B/", "B1")]
    [InlineData("A/Off/Deep", "Deep")]
    [InlineData("A/..", "top")]
    [InlineData("", "top")]
    [InlineData("B", null)]
    [InlineData("a", null)]
    [InlineData("A/B/C", null)]
    [InlineData("A/Gone", null)]
    public void PathsWalkNamesFromTheDirectChildren(string path, string? tag)
    {
        // The tag tells apart nodes of the same name, such as the two called B.
        GameObject Make(string name, GameObject? parent, string mark) => new(name, parent) { Tag = mark };
        var top = Make("Top", null, "top");
        var a = Make("A", top, "A");
        _ = Make("B", a, "B1");
        _ = Make("B", a, "B2");
        var off = Make("Off", a, "off");
        off.Active = false;
        _ = Make("Deep", off, "Deep");
        Make("Gone", a, "gone").Destroy();
        Assert.Equal(tag, top.TryFind(path)?.Tag);
        Assert.Empty(Lines);
        Assert.Equal(tag, top.Find(path)?.Tag);
        Assert.Equal(tag, Root.Find("Top/" + path)?.Tag);
        // TryFind misses in silence, while each of the two Find calls logs a line.
        Assert.Equal(tag is null ? 2 : 0, Lines.Count);
    }

    [Fact]
    public void PathsFindInactiveChildrenAndNameWhatIsMissing()
    {
        var window = new GameObject("Window") { Active = false };
        var close = new GameObject("Close", new GameObject("Root", window));
        Assert.Same(close, Root.Find("Window/Root/Close"));
        Assert.Same(close, window.Find("Root/Close"));
        Assert.Null(window.TryFind("Close"));
        Assert.Empty(Lines);
        Assert.Null(window.Find("Root/Open"));
        Assert.Contains("'Root/Open'", Assert.Single(Lines));
    }

    [Fact]
    public void RectanglesFollowAnchorsPivotsTurnsAndScales()
    {
        var panel = new GameObject("panel") { Size = new(400, 200), Anchored = new(100, 50) };
        var corner = new GameObject("corner", panel)
        {
            AnchorMin = Vector2.One,
            AnchorMax = Vector2.One,
            Pivot = Vector2.One,
            Size = new(40, 20),
            Anchored = new(-10, -10),
        };
        // From the panel's middle at 100 50, half its size leads to 300 150, and the corner's own
        // offset takes 10 off each.
        Assert.Equal(new Vector2(290, 140), corner.CanvasPosition);
        var filling = new GameObject("filling", panel);
        filling.Stretch(5);
        Assert.Equal(new Vector2(390, 190), filling.Size);
        panel.Size = new(600, 200);
        Assert.Equal(new Vector2(590, 190), filling.Size);
        // The panel grows by 200 around its middle, so its right edge, and the corner with it,
        // moves by only 100.
        Assert.Equal(new Vector2(390, 140), corner.CanvasPosition);
        // 290 to the right and 90 up, turned by a quarter and doubled.
        panel.Rotation = 90;
        panel.Scale = new(2);
        Assert.True(Vector2.Distance(new(100 - 180, 50 + 580), corner.CanvasPosition) < 0.01f);
        // After the quarter turn the rectangle reaches right and down from its pivot, where it
        // reached left and down before.
        Assert.True(corner.Contains(corner.CanvasPosition + new Vector2(10, -10)));

        var place = corner.CanvasPosition;
        corner.SetParent(Root.Node, keepPlace: true);
        Assert.True(Vector2.Distance(place, corner.CanvasPosition) < 0.01f);
        // Its new parent is not scaled, so the node must take over the doubling that it had from
        // the panel.
        Assert.Equal(2, corner.Scale.X, 3);
    }
}
