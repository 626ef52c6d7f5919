using System.Numerics;
using Engine.Drawing;
using Engine.UI;
using SkiaSharp;

namespace Engine.Tests.Drawing;

/// <summary>The window draws only what changed; nobody must be able to tell.</summary>
public sealed class ChangesTests : Scene, IDisposable
{
    // In memory, slanting edges come out a little different when only a part is drawn.
    private const int Smooth = 30;

    private readonly SKSurface kept, fresh;
    private readonly Random random = new(7);
    private readonly List<GameObject> nodes = [];
    private bool isEmpty = true;

    public ChangesTests()
    {
        Screen.Resize(400, 225);
        var size = new SKImageInfo(400, 225);
        (kept, fresh) = (SKSurface.Create(size), SKSurface.Create(size));
    }

    [Fact]
    public void ManyRandomChangesLeaveTheSamePictureAsDrawingItAnew()
    {
        for (var i = 0; i < 40; i++) Add(i);
        for (var round = 0; round < 200; round++)
        {
            var changes = new List<string>();
            for (var count = random.Next(4); count >= 0; count--) changes.Add(Change(nodes[random.Next(nodes.Count)]));
            Host.Frame(1 / 60f);
            Update();
            Renderer.Draw(fresh.Canvas);
            Assert.True(Difference() <= Smooth, $"Round {round}: {string.Join(", ", changes)}");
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
        var wall = new GameObject("wall", back) { Size = new Vector2(900) }.Add<Counted>();
        for (var i = 0; i < 12; i++) Add(i);
        foreach (var node in nodes.Where(node => node.Parent == Root.Node)) node.SetParent(room);
        for (var i = 1; i < 3; i++) new GameObject("floor", back) { Size = new Vector2(350 * i) }.Add<Image>().Color = new Color(90, 200, 40, 99);
        var bird = new GameObject("bird") { Size = new Vector2(60) };
        bird.Add<Image>();
        for (var round = 0; round < 20; round++)
        {
            var change = Change(nodes[random.Next(nodes.Count)]);
            if (round % 10 == 9) Camera.Room.Zoom += 0.1f;
            for (var frame = 0; frame < 50; frame++)
            {
                if (frame == 45) wall.Drawn = 0;
                bird.Position = new Vector2(frame * 9 - 200, round * 5);
                Host.Frame(1 / 60f);
                Update();
                if (frame == 49) Assert.Equal(0, wall.Drawn);
                if (frame is not (0 or 49)) continue;
                Renderer.Draw(fresh.Canvas);
                Assert.True(Difference() <= Smooth, $"Round {round}: {change}");
            }
        }
    }

    private sealed class Counted : Graphic
    {
        public int Drawn;

        public override void Draw(Painter painter) => Drawn++;
    }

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

    private bool Update()
    {
        var changed = Renderer.Update(kept.Canvas, isEmpty);
        isEmpty = false;
        return changed;
    }

    private void Add(int kind)
    {
        var node = new GameObject($"{kind}", nodes.Count > 3 && random.Next(3) > 0 ? nodes[random.Next(nodes.Count)] : null)
        {
            Size = new Vector2(random.Next(40, 500), random.Next(40, 300)), Position = Place(),
        };
        nodes.Add(node);
        switch (kind % 8)
        {
            case 0: node.Add<RectMask>().Soft = random.Next(2) * 20; break;
            case 1: node.Add<Group>(); break;
            case 2: (node.Add<Label>().Text, node.Get<Label>()!.Style) = ("Pelican\nPeaks", "title"); break;
            case 3: node.Add<Canvas>().Order = random.Next(3); break;
            case 4: node.Add<Polyline>().Points.AddRange([Place(), Place(), Place()]); break;
            case 5:
                var particles = node.Add<Particles>();
                (particles.Sprites, particles.Rate, particles.Trail) = ([Sprites.StandIn], 4, random.Next(2) == 0);
                break;
            case 6: node.Add<Spotlight>().Holes.Add(new SpotlightHole(Place() / 4, new Vector2(60), true)); break;
        }
        if (node.Get<Graphic>() is null) node.Add<Image>().Color = Shade();
    }

    private string Change(GameObject node)
    {
        var what = random.Next(13);
        switch (what)
        {
            case 0: node.Position = Place(); break;
            case 1: node.Rotation = random.Next(4) * 30; break;
            case 2: node.Size = new Vector2(random.Next(40, 500), random.Next(40, 300)); break;
            case 3: node.Active = !node.Active; break;
            case 4: node.SetFirst(); break;
            case 5: node.SetLast(); break;
            case 6: node.Get<Graphic>()!.Color = Shade(); break;
            case 7: node.Get<Graphic>()!.Order = random.Next(3); break;
            case 8: node.Scale = new Vector2(random.Next(5, 20) / 10f); break;
            case 9 when node.Get<Group>() is { } group: group.Alpha = random.Next(11) / 10f; break;
            case 10 when node.Get<RectMask>() is { } mask: (mask.Enabled, mask.Soft) = (random.Next(3) > 0, random.Next(3) * 20); break;
            case 11 when node.Get<Label>() is { } label: label.Text = $"Coins {random.Next(100000)}"; break;
            case 12 when node.Get<Polyline>() is { } line:
                line.Points[1] = Place();
                line.Redraw();
                break;
            default: node.Position += new Vector2(3, 1); break;
        }
        return $"{what} at {node.PathInTree}";
    }

    private Vector2 Place() => new(random.Next(-500, 500), random.Next(-300, 300));

    private Color Shade() => new((byte)random.Next(256), (byte)random.Next(256), (byte)random.Next(256), (byte)random.Next(100, 256));

    /// <summary>The largest difference of a colour between the two pictures, over squares of 4 x 4 pixels.</summary>
    private int Difference()
    {
        using var a = kept.PeekPixels();
        using var b = fresh.PeekPixels();
        var first = a.GetPixelSpan();
        var second = b.GetPixelSpan();
        var sums = new int[a.Width / 4 * 4];
        var most = 0;
        for (var y = 0; y < a.Height; y++)
        {
            for (var x = 0; x < a.RowBytes; x++) sums[x / 16 * 4 + x % 4] += Math.Abs(first[y * a.RowBytes + x] - second[y * a.RowBytes + x]);
            if (y % 4 != 3) continue;
            most = Math.Max(most, sums.Max() / 16);
            Array.Clear(sums);
        }
        return most;
    }

    public void Dispose()
    {
        kept.Dispose();
        fresh.Dispose();
    }
}
