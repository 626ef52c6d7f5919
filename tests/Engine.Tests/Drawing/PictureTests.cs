/*
 * Builds small scenes of coloured boxes, draws them through the renderer into a bitmap and
 * compares the colours at chosen places. Box makes the nodes, and DrawFrame makes a picture whose
 * corners, edges and middle can be told apart. At then draws the whole scene and turns each place
 * into a three-digit code such as R or None. Since At draws anew at each call, a test can change a
 * node and look again. Places count from the middle of the canvas, with y going up.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.UI;
using SkiaSharp;

namespace Engine.Tests.Drawing;

public class PictureTests : Scene
{
    private static readonly Color Red = new(255, 0, 0);
    private static readonly Color Green = new(0, 255, 0);
    private static readonly Color Blue = new(0, 0, 255);

    /// <summary>
    /// xUnit makes a new instance for each test, so this runs before each one. A pixel covers 7.5
    /// canvas units at this size, so places to be checked should keep at least that far from an
    /// edge.
    /// </summary>
    public PictureTests() => Screen.Resize(200, 100);

    /// <summary>A plain rectangle; the screen shows a canvas of 1500 x 750 here.</summary>
    private static GameObject Box(
        string name,
        Color color,
        float x,
        float y,
        float width,
        float height,
        GameObject? parent = null
    )
    {
        var node = new GameObject(name, parent) { Position = new Vector2(x, y), Size = new Vector2(width, height) };
        node.Add<Image>().Color = color;
        return node;
    }

    // Red, green and blue from 0 to 4: steps that forgive a rounding.
    private const string R = "400";
    private const string G = "040";
    private const string B = "004";
    private const string None = "000";

    /// <summary>The colours at places on the canvas, written as the ones above.</summary>
    private static string At(params (float X, float Y)[] places)
    {
        using var surface = SKSurface.Create(new SKImageInfo((int)Screen.Size.X, (int)Screen.Size.Y));
        Renderer.Draw(surface.Canvas);
        using var bitmap = SKBitmap.FromImage(surface.Snapshot());
        return string.Join(" ", places.Select(ColorAt));

        string ColorAt((float X, float Y) place)
        {
            var pixel = Camera.Interface.CanvasToScreen(new Vector2(place.X, place.Y));
            // Canvas heights go up but bitmap rows go down: y = 150 is 20 pixels above the middle,
            // at screen height 70, and so in row 30.
            var color = bitmap.GetPixel((int)pixel.X, (int)(Screen.Size.Y - pixel.Y));
            // Adding 8 lets 248 to 255 count as 4, while 0 to 55 stay 0; a half-faded 128 gives
            // 136 / 64 = 2.
            return $"{(color.Red + 8) / 64}{(color.Green + 8) / 64}{(color.Blue + 8) / 64}";
        }
    }

    /// <summary>30 x 30 pixels: red corners of 10, green edges, a blue middle.</summary>
    private static SKImage DrawFrame()
    {
        using var drawing = SKSurface.Create(new SKImageInfo(30, 30));
        drawing.Canvas.Clear(new SKColor(0, 255, 0));
        using var paint = new SKPaint { Color = new SKColor(255, 0, 0) };
        foreach (var (x, y) in new[] { (0, 0), (20, 0), (0, 20), (20, 20) })
            drawing.Canvas.DrawRect(x, y, 10, 10, paint);
        paint.Color = new SKColor(0, 0, 255);
        drawing.Canvas.DrawRect(10, 10, 10, 10, paint);
        // The snapshot stays valid when the surface is disposed at this return.
        return drawing.Snapshot();
    }

    [Fact]
    public void LaterSiblingsAndChildrenLieInFrontUnlessACanvasSaysOtherwise()
    {
        var red = Box("red", Red, 0, 0, 100, 100);
        var green = Box("green", Green, 0, 0, 100, 100);
        Assert.Equal(G, At((0, 0)));
        // Blue is drawn with its parent red, and so still before green, red's later sibling.
        var blue = Box("blue", Blue, 0, 0, 100, 100, red);
        Assert.Equal(G, At((0, 0)));
        green.SetFirst();
        Assert.Equal(B, At((0, 0)));
        green.Get<Image>()!.Order = 1;
        Assert.Equal(G, At((0, 0)));
        blue.Add<Canvas>().Order = 5;
        Assert.Equal(B, At((0, 0)));
        // Blue's canvas lies inside red's, so red's layer lifts it too, and the layer outweighs
        // green's higher order of 9.
        red.Add<Canvas>().Layer = SortingLayer.Guide;
        green.Add<Canvas>().Order = 9;
        Assert.Equal(B, At((0, 0)));
        red.Get<Canvas>()!.Camera = CanvasCamera.Room;
        Assert.Equal(G, At((0, 0)));
    }

    [Fact]
    public void MasksCutAndGroupsFadeEverythingBelow()
    {
        var mask = new GameObject("mask") { Size = new Vector2(200, 200) };
        mask.Add<RectMask>();
        Box("wide", Red, 0, 0, 600, 100, mask);
        Box("free", Green, 250, 0, 60, 60);
        // The mask spans -100 to 100 and so cuts red at -150; green is not its child and stays.
        Assert.Equal($"{R} {None} {G}", At((80, 0), (-150, 0), (250, 0)));

        mask.Rotation = 90;
        // The child turns with its mask, so red now runs upwards and is cut 100 above the middle.
        Assert.Equal($"{R} {None}", At((0, 80), (0, 150)));
        mask.Rotation = 0;

        var inner = new GameObject("inner", mask) { Size = new Vector2(400, 40) };
        inner.Add<RectMask>().Soft = 10;
        Box("deep", Blue, 0, 0, 600, 600, inner);
        // Nested masks both apply: y = 40 is beyond the inner one, which ends at 20, so red shows
        // there; x = 150 is within the inner but beyond the outer.
        Assert.Equal($"{B} {R} {None}", At((80, 0), (80, 40), (150, 0)));

        var group = mask.Add<Group>();
        group.Alpha = 0.5f;
        Assert.Equal($"200 {G}", At((80, 40), (250, 0)));
        group.Alpha = 0;
        Assert.Equal(None, At((80, 0)));
        mask.Active = false;
        Assert.Equal($"{None} {G}", At((80, 0), (250, 0)));
    }

    [Fact]
    public void SlicedCornersKeepTheirSizeAtAnySize()
    {
        var whole = Sprite.From(DrawFrame(), new Vector2(300));
        // The 30 pixels span 300 units, so a border of 100 holds just the 10-pixel corners.
        var sliced = Sprite.From(DrawFrame(), new Vector2(300), new Vector4(100));

        var image = Box("image", Color.White, 0, 0, 700, 400).Get<Image>()!;
        image.Sprite = sliced;
        Assert.Equal($"{R} {G} {B} {G} {R}", At((-300, 150), (0, 150), (0, 0), (-300, 0), (300, -150)));
        // The box starts at -350 and its corner keeps 100 units, ending at -250.
        Assert.Equal($"{R} {G}", At((-290, 150), (-200, 150)));
        image.Sprite = whole;
        // Without borders the red corner stretches to a third of 700, from -350 to about -117.
        Assert.Equal(R, At((-150, 150)));
        image.Sprite = sliced;
        // Too small for its corners: they share the room.
        image.Node.Size = new Vector2(100, 400);
        // Two corners want 200 units but have 100, so each gets 50 and they meet at x = 0.
        Assert.Equal($"{R} {R} {G}", At((-25, 150), (25, 150), (-25, 0)));
        // A bar whose corners meet has no gap when it is drawn higher.
        image.Sprite = Sprite.From(DrawFrame(), new Vector2(300), new Vector4(100, 150, 100, 150));
        image.Node.Size = new Vector2(700, 400);
        // Borders of 150 and 150 use up the picture's 300, so the middle 100 units of the box have
        // no rows of their own, yet must show blue.
        Assert.Equal(B, At((0, 20)));
    }

    [Fact]
    public void APartlyFilledPictureShowsItsShareFromEachSide()
    {
        var image = Box("image", Color.White, 0, 0, 400, 400).Get<Image>()!;
        image.Sprite = Sprite.From(DrawFrame(), new Vector2(300), new Vector4(100));
        image.Mode = ImageMode.Filled;
        image.Fill = 0.5f;
        var halves = new[]
        {
            (FillFrom.Left, (-150f, 150f), (150f, 150f)),
            (FillFrom.Right, (150f, 150f), (-150f, 150f)),
            (FillFrom.Bottom, (150f, -150f), (150f, 150f)),
            (FillFrom.Top, (150f, 150f), (150f, -150f)),
            (FillFrom.Clock, (150f, 150f), (-150f, 150f)),
        };
        // These places all lie in red corners, so None can only mean that the part is not filled.
        foreach (var (from, shown, hidden) in halves)
        {
            image.From = from;
            Assert.Equal($"{R} {None}", At(shown, hidden));
        }
        // A clock's hand in each quarter: just before it, and just after.
        foreach (var fill in new[] { 0.1f, 0.4f, 0.6f, 0.9f })
        {
            image.Fill = fill;
            // Which of the picture's colours is seen does not matter here.
            var seen = At(Hand(0.03f), Hand(fill - 0.03f), Hand(fill + 0.03f), Hand(0.97f)).Replace(G, R).Replace(B, R);
            Assert.Equal($"{R} {R} {None} {None}", seen);
        }

        // Share 0 is at the top and grows clockwise: 0.25 gives (180, 0), still inside the box's
        // half side of 200.
        static (float, float) Hand(float share) => (180 * MathF.Sin(share * MathF.Tau), 180 * MathF.Cos(share * MathF.Tau));
    }

    [Fact]
    public void ABranchBecomesAPictureOfItsOwn()
    {
        var box = Box("box", Red, 300, 100, 200, 100);
        box.Rotation = 30;
        Box("dot", Green, 75, 25, 50, 50, box);
        var shot = Renderer.Capture(box, 1);
        // Hidden only after the capture, so that what is seen next comes from the copy alone.
        box.Active = false;
        // The size is the box's own, without its turn of 30 degrees.
        Assert.Equal(new Vector2(200, 100), shot.Size);
        Box("copy", Color.White, 0, 0, 200, 100).Get<Image>()!.Sprite = shot;
        Assert.Equal($"{R} {G} {None}", At((-75, 25), (75, 25), (300, 100)));
    }

    [Fact]
    public void AMissingSpriteIsNamedOnceAndSeen()
    {
        var image = Box("image", Color.White, 0, 0, 400, 400).Get<Image>()!;
        image.Show("icons/no-such-thing");
        image.Show("icons/no-such-thing");
        Assert.Contains("icons/no-such-thing", Assert.Single(Lines));
        Assert.NotEqual(None, At((0, 0)));
    }

    [Fact]
    public void AGraphicThatFailsIsSwitchedOffAlone()
    {
        new GameObject("bad").Add<Failing>();
        Box("good", Green, 0, 0, 100, 100);
        Assert.Equal(G, At((0, 0)));
        // A second drawing shows that the failure is not reported again.
        Assert.Equal(G, At((0, 0)));
        Assert.Contains("'bad'", Assert.Single(Lines));
    }

    private sealed class Failing : Graphic
    {
        public override void Draw(Painter painter) => throw new InvalidOperationException("no");
    }
}
