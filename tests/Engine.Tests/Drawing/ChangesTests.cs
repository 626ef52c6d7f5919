/*
 * Compares two ways to the same picture: Update brings the kept surface up to date by drawing only
 * what changed, and Renderer.Draw paints all of it on the fresh one. Difference then measures how
 * far they are apart. Most tests change some nodes, let a frame pass where things move by
 * themselves, and run this comparison; others check single pixels, or whether an update had
 * anything to draw. Renderer is static, so Dispose releases it before the surfaces go.
 */
using System.Numerics;
using System.Runtime.Intrinsics;
using Engine.Drawing;
using Engine.Prefabs;
using Engine.UI;
using SkiaSharp;

namespace Engine.Tests.Drawing;

/// <summary>The window draws only what has changed; the picture must be the same as when everything is drawn.</summary>
public sealed class ChangesTests : Scene, IDisposable
{
    // In memory, slanting edges come out a little different when only a part is drawn.
    private const int Smooth = 30;

    private readonly SKSurface kept;
    private readonly SKSurface fresh;
    /// <summary>
    /// The seed is fixed, so a failing round can be repeated. One more or one fewer call to it
    /// changes all nodes and changes that follow.
    /// </summary>
    private readonly Random random = new(7);
    private readonly List<GameObject> nodes = [];
    /// <summary>
    /// True until the first Update, as the kept surface holds no picture before it.
    /// </summary>
    private bool isEmpty = true;

    public ChangesTests()
    {
        // The canvas of 1334 x 750 units is shown at a scale of 0.3 here, which the pixel
        // positions below rely on.
        Screen.Resize(400, 225);
        var size = new SKImageInfo(400, 225);
        kept = SKSurface.Create(size);
        fresh = SKSurface.Create(size);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ManyRandomChangesLeaveTheSamePictureAsDrawingItAnew(bool asInWindow)
    {
        if (asInWindow)
            Renderer.Open(null);
        for (var i = 0; i < 40; i++)
            Add(i);
        for (var round = 0; round < 200; round++)
        {
            var changes = new List<string>();
            // The limit is drawn once, at the start, so a round makes one to four changes.
            for (var count = random.Next(4); count >= 0; count--)
                changes.Add(Change(nodes[random.Next(nodes.Count)]));
            // Time has to pass before both drawings and not between them, or particles would
            // differ in the two pictures.
            Host.Frame(1 / 60f);
            Update();
            Renderer.Draw(fresh.Canvas);
            Assert.True(Difference() <= Smooth, $"Round {round}: {string.Join(", ", changes)}");
        }
    }

    /// <summary>
    /// The wall is larger than either window. After shrinking, the changed area must be the new 320
    /// x 180 and nothing beyond, although the surface still has the old size.
    /// </summary>
    [Fact]
    public void AWindowThatShrinksHasNoChangesOutsideItself()
    {
        new GameObject("wall") { Size = new Vector2(3000) }.Add<Image>();
        Host.Frame(1 / 60f);
        Update();

        Screen.Resize(320, 180);
        Host.Frame(1 / 60f);
        Renderer.Update(kept.Canvas, isEmpty: true);

        Assert.Equal([new SKRectI(0, 0, 320, 180)], Renderer.Changed.ToArray());
    }

    [Theory]
    [InlineData(1e12f)]
    [InlineData(float.NaN)]
    public void WhatHasNoPlaceOnAnyScreenIsGoneUntilItReturns(float x)
    {
        Add(0);
        var bird = new GameObject("bird") { Size = new Vector2(60) };
        bird.Add<Image>();
        // The bird is seen, then nowhere, then back. Each step must report a change, and the
        // second must also wipe the bird from where it was.
        foreach (var place in new[] { 0, x, 50 })
        {
            bird.Position = new Vector2(place, 0);
            Host.Frame(1 / 60f);
            Assert.True(Update());
            Renderer.Draw(fresh.Canvas);
            Assert.True(Difference() <= Smooth);
        }
    }

    [Theory]
    [InlineData(CanvasCamera.Room)]
    [InlineData(CanvasCamera.Interface)]
    public void StillSceneryIsDrawnOnceAndFollowsEveryLaterChange(CanvasCamera camera)
    {
        var room = new GameObject("room");
        room.Add<Canvas>().Camera = camera;
        var back = new GameObject("back", room);
        back.Add<Canvas>().Order = -100;
        // Counts how often the scenery is drawn.
        var wall = new GameObject("wall", back) { Size = new Vector2(900) }.Add<Counted>();
        for (var i = 0; i < 12; i++)
            Add(i);
        // Only nodes at the top are moved into the room; the others follow with their parents.
        foreach (var node in nodes.Where(node => node.Parent == Root.Node))
            node.SetParent(room);
        for (var i = 1; i < 3; i++)
            new GameObject("floor", back) { Size = new Vector2(350 * i) }
                .Add<Image>()
                .Color = new Color(90, 200, 40, 99);
        // The bird stays outside the room and moves in each frame, so there is always something to
        // draw while the scenery behind it stands still.
        var bird = new GameObject("bird") { Size = new Vector2(60) };
        bird.Add<Image>();
        for (var round = 0; round < 20; round++)
        {
            var change = Change(nodes[random.Next(nodes.Count)]);
            // In rounds 9 and 19 the camera moves too, so scenery kept at the old zoom must not be
            // used.
            if (round % 10 == 9)
                Camera.Room.Zoom += 0.1f;
            Fly(0, 1);
            AssertSamePicture();
            Fly(1, 45);
            // By now the scenery has been still for long enough to be kept.
            wall.Drawn = 0;
            // Five frames with a flying bird must not draw the wall again. The count is checked
            // before the pictures are compared, because Renderer.Draw paints everything and would
            // raise it.
            Fly(45, 50);
            Assert.Equal(0, wall.Drawn);
            AssertSamePicture();

            void Fly(int from, int to)
            {
                for (var frame = from; frame < to; frame++)
                {
                    bird.Position = new Vector2(frame * 9 - 200, round * 5);
                    Host.Frame(1 / 60f);
                    Update();
                }
            }

            void AssertSamePicture()
            {
                Renderer.Draw(fresh.Canvas);
                Assert.True(Difference() <= Smooth, $"Round {round}: {change}");
            }
        }
    }

    /// <summary>
    /// Paints nothing, so it counts the drawing without altering the picture.
    /// </summary>
    private sealed class Counted : Graphic
    {
        public int Drawn;

        public override void Draw(Painter painter) => Drawn++;
    }

    /// <summary>
    /// The first update draws because the surface is empty, the second finds nothing new. Moving a
    /// node whose group has alpha 0 must not count as a change, but making it visible must.
    /// </summary>
    [Fact]
    public void NothingIsDrawnWhenOnlyHiddenThingsChange()
    {
        Add(0);
        var hidden = new GameObject("hidden") { Size = new Vector2(100) };
        hidden.Add<Group>().Alpha = 0;
        hidden.Add<Image>();
        Assert.True(Update());
        Assert.False(Update());
        hidden.Position = new Vector2(50, 50);
        Assert.False(Update());
        hidden.Get<Group>()!.Alpha = 1;
        Assert.True(Update());
    }

    /// <summary>
    /// A name for the case; what is done to a large frame or to the cover that fills it; whether the cover still hides all behind it.
    /// </summary>
    public static readonly TheoryData<string, Action<GameObject, Image>, bool> Covers = new()
    {
        { "plain", (_, _) => { }, true },
        { "in a mask", (frame, _) => frame.Add<RectMask>(), true },
        { "in a soft mask", (frame, _) => frame.Add<RectMask>().Soft = 20, false },
        {
            "mask beside it",
            (frame, cover) =>
            {
                // The frame goes 700 to the right and the cover as far back, so the cover lies
                // where it was, but its mask now starts at 200 and cuts it away in front of the
                // bird.
                frame.Add<RectMask>();
                frame.Position = new Vector2(700, 0);
                cover.Node.Position = new Vector2(-700, 0);
            },
            false
        },
        { "turned", (frame, _) => frame.Rotation = 45, false },
        { "faded", (frame, _) => frame.Add<Group>().Alpha = 0.9f, false },
        {
            "half filled",
            (_, cover) =>
            {
                cover.Mode = ImageMode.Filled;
                cover.Fill = 0.3f;
            },
            false
        },
        { "light", (_, cover) => cover.Effect = "add", false },
        {
            "what a camera sees",
            (_, cover) =>
            {
                // This picture counts as opaque, while the captured node in the next case does
                // not.
                var view = new RenderTexture(100, 70);
                view.Draw(Camera.Room);
                cover.Sprite = view.Sprite;
            },
            true
        },
        { "a picture of a node", (frame, cover) => cover.Sprite = Renderer.Capture(frame, 0.1f), false },
    };

    /// <summary>
    /// The cases hold delegates, which cannot be serialized, so they are listed only when the test
    /// runs.
    /// </summary>
    [Theory, MemberData(nameof(Covers), DisableDiscoveryEnumeration = true)]
    public void WhatMovesBehindAnOpaqueCoverCostsNothingAndIsInPlaceWhenThatGoes(
        string name,
        Action<GameObject, Image> change,
        bool hides
    )
    {
        Screen.Resize(1000, 562);
        using var large = SKSurface.Create(new SKImageInfo(1000, 562));
        using var pixel = new SKBitmap(1, 1);
        var bird = new GameObject("bird") { Size = new Vector2(60) };
        bird.Add<Image>().Color = new Color(255, 0, 0, 255);
        var frame = new GameObject("frame") { Size = new Vector2(1000, 700) };
        // The frame is made after the bird and so lies in front of it; the change is applied
        // before the first update, which already has to judge whether the cover hides.
        change(frame, new GameObject("cover", frame) { Size = frame.Size }.Add<Image>());
        Renderer.Update(large.Canvas, isEmpty: true);

        bird.Position = new Vector2(100, 0);
        // An update that returns false had nothing to draw. The name is compared along with the
        // result so that a failure tells which case it was.
        Assert.Equal((name, hides), (name, !Renderer.Update(large.Canvas, isEmpty: false)));
        // The bird's move may not have been drawn at all, yet with the cover gone it must appear
        // at its new place. At a scale of 0.75 that is 500 + 100 x 0.75 = 575.
        frame.Active = false;
        Renderer.Update(large.Canvas, isEmpty: false);
        // Where the bird is now: 100 to the right of the middle, on a canvas of 1334.
        large.ReadPixels(pixel.Info, pixel.GetPixels(), pixel.RowBytes, 575, 281);
        Assert.Equal(SKColors.Red, pixel.GetPixel(0, 0));
    }

    [Fact]
    public void ACoveredRoomStandsStillUntilItIsSeenAgain()
    {
        Screen.Resize(1000, 562);
        using var large = SKSurface.Create(new SKImageInfo(1000, 562));
        GameObject.Instantiate(
            Prefab.Read(
                """
                <Node>
                  <Canvas camera="Room" />
                  <Image name="Lamp" size="60 60" />
                  <Particles rate="30" />
                  <Clip name="glow" auto="true" loop="true"><Key node="Lamp" alpha="0:0.2 0.5:1 1:0.2" /></Clip>
                </Node>
                """,
                "Room.xml"
            )
        );
        // Larger than the canvas of 1334 x 750, so nothing of the room shows around it.
        var cover = new GameObject("cover") { Size = new Vector2(2000) };
        cover.Add<Image>();
        // The covered case comes first, then the same room is uncovered.
        Assert.Equal((false, true), (IsMoving(), IsMoving(uncover: true)));

        bool IsMoving(bool uncover = false)
        {
            // Update has to run before the step, as it finds out what the cover hides. The lamp
            // and the particles may then change something only if they can be seen.
            cover.Active = !uncover;
            Renderer.Update(large.Canvas, isEmpty: false);
            Host.Step(0.2f);
            return Root.IsChanged;
        }
    }

    [Fact]
    public void WhatLeavesTheKeptRoomWhileCoveredLeavesNoGhost()
    {
        Screen.Resize(1000, 562);
        using var large = SKSurface.Create(new SKImageInfo(1000, 562));
        using var pixel = new SKBitmap(1, 1);
        var room = new GameObject("room");
        room.Add<Canvas>().Camera = CanvasCamera.Room;
        GameObject Lay(float size, Color color)
        {
            var image = new GameObject("piece", room) { Size = new Vector2(size) }.Add<Image>();
            image.Color = color;
            return image.Node;
        }
        // From back to front: a white wall, the red vase, and two sheets of white so thin that the
        // vase shines through. Without the vase the middle is pure white.
        Lay(2000, Color.White);
        var vase = Lay(60, new Color(255, 0, 0, 255));
        for (var light = 0; light < 2; light++)
            Lay(2000, new Color(255, 255, 255, 10));
        var cover = new GameObject("cover") { Size = new Vector2(600) };
        cover.Add<Image>();
        // A cover that moves is not kept with the room.
        for (var picture = 0; picture < 20; picture++)
        {
            cover.Position = new Vector2(picture, 0);
            Renderer.Update(large.Canvas, isEmpty: picture == 0);
        }

        // The vase goes while it is still hidden, and the cover goes in the same update. A kept
        // room that missed the first change would show red in the middle.
        vase.Active = false;
        cover.Active = false;
        Renderer.Update(large.Canvas, isEmpty: false);
        large.ReadPixels(pixel.Info, pixel.GetPixels(), pixel.RowBytes, 500, 281);
        Assert.Equal(SKColors.White, pixel.GetPixel(0, 0));
    }

    [Theory]
    [InlineData("")]
    [InlineData("flash")]
    [InlineData("add")]
    public void InAWindowInMemoryTurnedAndColouredPicturesLookAsAnywhere(string effect)
    {
        Renderer.Open(null);
        using var drawing = SKSurface.Create(new SKImageInfo(80, 60));
        using var paint = new SKPaint { Color = SKColors.Orange, IsAntialias = true };
        // The oval leaves empty, softened corners on the left, and the rectangle fills the right
        // side up to its border, so both kinds of edge are tested.
        drawing.Canvas.DrawOval(40, 30, 40, 30, paint);
        drawing.Canvas.DrawRect(50, 0, 30, 60, paint);
        var picture = Sprite.From(drawing.Snapshot(), new Vector2(80, 60));
        new GameObject("back") { Size = new Vector2(2000) }
            .Add<Image>()
            .Color = new Color(60, 90, 120, 255);
        // Above without a mask, then with a hard one, below with a soft one.
        for (var row = 0; row < 3; row++)
        for (var column = 0; column < 4; column++)
        {
            var place = new Vector2(column * 330 - 500, row * 240 - 240);
            var frame = new GameObject($"frame {row} {column}") { Size = new Vector2(250, 170), Position = place };
            if (row > 0)
                frame.Add<RectMask>().Soft = row == 2 ? 30 : 0;
            frame.Rotation = column == 3 ? 20 : 0;
            // The picture is larger than its frame, so a mask really cuts it. The columns turn it
            // by 0, 50, 100 and 150 degrees, and in the last one the frame is turned as well.
            var image = new GameObject("picture", frame) { Size = new Vector2(280, 210), Rotation = column * 50 }.Add<Image>();
            image.Sprite = picture;
            image.Effect = effect;
            // Every other column is tinted and half transparent, the rest keep their own colours.
            image.Color = column % 2 == 0 ? new Color(255, 120, 200, 180) : Color.White;
        }
        Host.Frame(1 / 60f);
        Update();
        Renderer.Draw(fresh.Canvas);
        // Far stricter than Smooth: the two ways may differ by rounding, but not in their edges.
        Assert.InRange(Difference(), 0, 3);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(10)]
    public void InAWindowInMemoryALargeOpaquePictureHasNoDarkEdge(float rotation)
    {
        Renderer.Open(null);
        using var drawing = SKSurface.Create(new SKImageInfo(600, 300, SKImageInfo.PlatformColorType, SKAlphaType.Opaque));
        drawing.Canvas.Clear(SKColors.White);
        new GameObject("back") { Size = new Vector2(2000) }.Add<Image>();
        // White lies on white here, so any darker pixel comes from the picture's edge. The odd
        // size stretches the 600 x 300 pixels, so the edges fall between whole pixels of the
        // window.
        var photo = new GameObject("photo") { Size = new Vector2(811, 407), Rotation = rotation }.Add<Image>();
        photo.Sprite = Sprite.From(drawing.Snapshot(), new Vector2(600, 300));
        Host.Frame(1 / 60f);
        Update();
        using var pixels = kept.PeekPixels();
        // Processors without vectors of 256 bits leave it to Skia, whose edge is a little darker: nobody can see it.
        var darkest = Vector256.IsHardwareAccelerated ? 254 : 248;
        Assert.InRange(pixels.GetPixelSpan().ToArray().Min(), darkest, 255);
    }

    /// <summary>
    /// The steps are chosen to differ: from 0.5 to 0.48 the edge moves 22 units, much less than its
    /// feather of 160; 0.7 goes back the other way; and 0 must leave nothing behind.
    /// </summary>
    [Theory]
    [InlineData(FillFrom.Left)]
    [InlineData(FillFrom.Right)]
    public void AWipeIsWholeThoughOnlyItsEdgeIsDrawnAnew(FillFrom from)
    {
        var wall = new GameObject("wall") { Size = new Vector2(1100, 500), Position = new Vector2(70, 20) }.Add<Image>();
        wall.Sprite = Sprites.StandIn;
        wall.Mode = ImageMode.Filled;
        wall.From = from;
        wall.Feather = 160;
        foreach (var fill in (float[])[1, 0.95f, 0.9f, 0.5f, 0.48f, 0.7f, 0.05f, 0])
        {
            wall.Fill = fill;
            Update();
            Renderer.Draw(fresh.Canvas);
            Assert.True(Difference() <= Smooth, $"Filled {fill}");
        }
    }

    /// <summary>
    /// The plant is 500 high and stands on its pivot, so a lean of 0.2 moves it by 100 units where
    /// it leans most. With LeanAt 1 that is the top, and the middle moves 50; with 0.5 it is the
    /// middle, and the top stays where it was.
    /// </summary>
    [Theory]
    [InlineData(1, 50, 100)]
    [InlineData(0.5f, 100, 0)]
    public void APictureThatLeansHoldsFastAtItsPivotAndLeavesNothingBehind(float leanAt, int middle, int top)
    {
        var plant = new GameObject("plant") { Size = new Vector2(200, 500), Pivot = new Vector2(0.5f, 0) };
        plant.Position = new Vector2(0, -250);
        var image = plant.Add<Image>();
        image.Sprite = Sprites.StandIn;
        image.LeanAt = leanAt;
        var upright = Lean(0);
        // Leaning the other way first leaves pixels on the left that the next update has to clear.
        Lean(-0.3f);

        var bent = Lean(0.2f);

        // The tolerance of 12 units is needed because the edges are measured 50 units from foot
        // and top, where a straight lean is already 10 off, and to whole pixels of more than 3
        // units.
        Assert.Equal(0, bent.Foot - upright.Foot, 12.0);
        Assert.Equal(middle, bent.Middle - upright.Middle, 12.0);
        Assert.Equal(top, bent.Top - upright.Top, 12.0);

        (float Foot, float Middle, float Top) Lean(float lean)
        {
            image.Lean = lean;
            Update();
            Renderer.Draw(fresh.Canvas);
            Assert.True(Difference() <= Smooth, $"Leans {lean}");
            using var pixels = fresh.PeekPixels();
            return (Edge(-200), Edge(0), Edge(200));

            // Its right edge, in units: the canvas of 1334 x 750 lies on 400 x 225 pixels.
            float Edge(int y) =>
                Enumerable.Range(0, 400).Last(x => pixels.GetPixelColor(x, (int)(112.5f - y * 0.3f)) != SKColors.Black) / 0.3f;
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ASpotlightIsClearInEachHoleAndEvenlyDarkElsewhere(bool round)
    {
        new GameObject("back") { Size = new Vector2(2000) }.Add<Image>();
        var cover = new GameObject("cover") { Size = new Vector2(2000) }.Add<Spotlight>();
        // Black with an alpha of 155 over white leaves 255 - 155 = 100, the value expected
        // wherever there is no hole.
        cover.Color = new Color(0, 0, 0, 155);
        cover.Holes.AddRange([
            new SpotlightHole(new Vector2(-300, 100), new Vector2(300, 200), round),
            new SpotlightHole(new Vector2(300, -100), new Vector2(200), round),
        ]);
        Renderer.Draw(fresh.Canvas);
        using var pixels = fresh.PeekPixels();

        Assert.Equal((255, 255), (At(-300, 100), At(300, -100)));
        // This point is inside the rectangle of the first hole, near its corner, but outside the
        // ellipse that fits into it. So it is dark for a round hole and clear for a square one.
        Assert.Equal(round ? 100 : 255, At(-430, 180), 3.0);
        // The right edge of the first hole is at -300 + 150 = -150. It is soft, so the value there
        // lies between the dark 100 and the clear 255.
        Assert.InRange(At(-150, 100), 140, 215);
        // On a line from beside the holes to between them there is no seam.
        for (var x = -660; x < 150; x += 3)
            Assert.Equal(100, At(x, -150), 1.0);

        // The canvas of 1334 x 750 lies on 400 x 225 pixels.
        int At(int x, int y) => pixels.GetPixelColor((int)(200 + x * 0.3f), (int)(112.5f - y * 0.3f)).Red;
    }

    /// <summary>
    /// Draws the changes on the kept surface and tells whether there were any. Only the first call
    /// says that the surface is empty; a test that calls Renderer.Update itself leaves that flag as
    /// it is.
    /// </summary>
    private bool Update()
    {
        var changed = Renderer.Update(kept.Canvas, isEmpty);
        isEmpty = false;
        return changed;
    }

    /// <summary>A node at random; its number chooses what it shows.</summary>
    private void Add(int number)
    {
        // The first four nodes stand at the top, and later ones have two chances in three of a
        // parent among those before them. The node joins the list only afterwards, so it cannot
        // become its own parent.
        var node = new GameObject($"{number}", nodes.Count > 3 && random.Next(3) > 0 ? nodes[random.Next(nodes.Count)] : null)
        {
            Size = new Vector2(random.Next(40, 500), random.Next(40, 300)),
            Position = Place(),
        };
        nodes.Add(node);
        switch (number % 8)
        {
            case 0:
                node.Add<RectMask>().Soft = random.Next(2) * 20;
                break;
            case 1:
                node.Add<Group>();
                break;
            case 2:
                node.Add<Label>().Text = "Pelican\nPeaks";
                node.Get<Label>()!.Style = "title";
                break;
            case 3:
                node.Add<Canvas>().Order = random.Next(3);
                break;
            case 4:
                node.Add<Polyline>().Points.AddRange([Place(), Place(), Place()]);
                break;
            case 5:
                var particles = node.Add<Particles>();
                particles.Sprites = [Sprites.StandIn];
                particles.Rate = 4;
                particles.Trail = random.Next(2) == 0;
                break;
            case 6:
                node.Add<Spotlight>().Holes.Add(new SpotlightHole(Place() / 4, new Vector2(60), true));
                break;
        }
        // A node that has no graphic yet gets an image, so each node in the list has one, which
        // Change relies on.
        if (node.Get<Graphic>() is null)
            node.Add<Image>().Color = Shade();
    }

    /// <summary>Changes the node at random, and says what was done.</summary>
    private string Change(GameObject node)
    {
        var what = random.Next(13);
        switch (what)
        {
            case 0:
                node.Position = Place();
                break;
            case 1:
                node.Rotation = random.Next(4) * 30;
                break;
            case 2:
                node.Size = new Vector2(random.Next(40, 500), random.Next(40, 300));
                break;
            case 3:
                // This hides or shows the children as well, so one change can touch many places.
                node.Active = !node.Active;
                break;
            case 4:
                node.SetFirst();
                break;
            case 5:
                node.SetLast();
                break;
            case 6:
                node.Get<Graphic>()!.Color = Shade();
                break;
            case 7:
                node.Get<Graphic>()!.Order = random.Next(3);
                break;
            case 8:
                node.Scale = new Vector2(random.Next(5, 20) / 10f);
                break;
            // The last four kinds need a certain component. A node without it falls through to the
            // default.
            case 9 when node.Get<Group>() is { } group:
                group.Alpha = random.Next(11) / 10f;
                break;
            case 10 when node.Get<RectMask>() is { } mask:
                mask.Enabled = random.Next(3) > 0;
                mask.Soft = random.Next(3) * 20;
                break;
            case 11 when node.Get<Label>() is { } label:
                label.Text = $"Coins {random.Next(100000)}";
                break;
            case 12 when node.Get<Polyline>() is { } line:
                line.Points[1] = Place();
                // The point is replaced inside the list, so the line is told to draw itself again.
                line.Redraw();
                break;
            default:
                // At a scale of 0.3 this small step is less than a pixel, which tests changes that
                // hardly leave their old area.
                node.Position += new Vector2(3, 1);
                break;
        }
        return $"{what} at {node.PathInTree}";
    }

    /// <summary>
    /// The canvas reaches 667 units to each side and 375 up and down, so a node at the top always
    /// has its position on the screen, though its edges may pass the border.
    /// </summary>
    private Vector2 Place() => new(random.Next(-500, 500), random.Next(-300, 300));

    private Color Shade() =>
        new((byte)random.Next(256), (byte)random.Next(256), (byte)random.Next(256), (byte)random.Next(100, 256));

    /// <summary>The largest difference of a colour between the two pictures, over squares of 4 x 4 pixels.</summary>
    private int Difference()
    {
        using var a = kept.PeekPixels();
        using var b = fresh.PeekPixels();
        var first = a.GetPixelSpan();
        var second = b.GetPixelSpan();
        // Four sums, one for each byte of a pixel, for each square in a row of squares. This needs
        // a width that divides by four and rows without padding, as 400 pixels of four bytes have.
        var sums = new int[a.Width / 4 * 4];
        var most = 0;
        for (var y = 0; y < a.Height; y++)
        {
            // Here x counts bytes, four to a pixel.
            for (var x = 0; x < a.RowBytes; x++)
                sums[x / 16 * 4 + x % 4] += Math.Abs(first[y * a.RowBytes + x] - second[y * a.RowBytes + x]);
            // A square is complete after its fourth row. Until then the sums are kept; afterwards
            // they are cleared for the next row of squares.
            if (y % 4 != 3)
                continue;
            most = Math.Max(most, sums.Max() / 16);
            Array.Clear(sums);
        }
        return most;
    }

    public void Dispose()
    {
        Renderer.Release();
        kept.Dispose();
        fresh.Dispose();
    }
}
