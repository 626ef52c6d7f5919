using System.Numerics;
using System.Runtime.Intrinsics.X86;
using Engine.Drawing;
using SkiaSharp;

namespace Engine.Tests.Drawing;

public class MemoryPainterTests
{
    private const int Side = 100;

    // Pixels around the surface, in the same memory.
    private const int Around = 10;

    // Far outside the screen, smaller than a pixel, and without a size or place at all.
    private static readonly (float Scale, float X)[] Extremes =
    [
        (1, 1e12f),
        (1, float.NegativeInfinity),
        (1, float.NaN),
        (float.NaN, 0),
        (1e-12f, 0.3f),
        (0, 0),
    ];

    /// <summary>Turned, mirrored and coloured at random, pictures look as Skia draws them, and nothing beside the surface changes.</summary>
    [Fact]
    public void PicturesLookAsSkiaDrawsThem()
    {
        using var atlas = new Atlas(null);
        atlas.BeginPicture();
        SKSizeI[] sizes = [new(40, 30), new(1, 60), new(600, 60), new(600, 1), new(700, 300)];
        var own = Array.ConvertAll(sizes, size => Add(atlas, size, isOpaque: size.Width == 600));
        // Skia is the measure, so its textures are not the opaque ones, which lose half a pixel at each edge.
        var skias = Array.ConvertAll(sizes, size => Add(atlas, size, isOpaque: false));
        Assert.NotNull(own[^1].Pieces);
        using var sheet = new Sheet(atlas);
        using var skia = new Sheet(atlas);
        sheet.Painter.Memory.Open(sheet.Painter.Surface);
        // Otherwise Skia would be compared with itself.
        Assert.Equal(Avx2.IsSupported, sheet.Painter.Memory.CanDraw(sheet.Painter.Surface));
        for (var seed = 0; seed < 300; seed++)
        {
            var chance = new Random(seed);
            // Edges on the middle of a pixel, or just beside it, are the hardest.
            var place = new Vector2(chance.Next(2 * Side), chance.Next(2 * Side)) / 2 + new Vector2(chance.Next(2) * 0.001f);
            var scale = chance.Next(2) == 0 ? 1 : 0.5f + 2 * chance.NextSingle();
            var turn = chance.Next(3) == 0 ? MathF.PI / 2 * chance.Next(4) : MathF.Tau * chance.NextSingle();
            if (seed % 11 == 0)
                (scale, place.X) = Extremes[seed / 11 % Extremes.Length];
            var toPixels =
                Matrix3x2.CreateScale(scale, chance.Next(2) == 0 ? scale : -scale)
                * Matrix3x2.CreateRotation(turn)
                * Matrix3x2.CreateTranslation(place);
            var color = chance.Next(2) == 0 ? Color.White : new Color((byte)chance.Next(256), 99, 255, (byte)chance.Next(256));
            var effect = chance.Next(4) switch
            {
                0 => "flash",
                1 => "add",
                _ => "",
            };
            var isGrey = chance.Next(4) == 0;
            sheet.Draw(atlas.Use(own[seed % own.Length], Vector2.One), toPixels, color, isGrey, effect);
            skia.Draw(atlas.Use(skias[seed % own.Length], Vector2.One), toPixels, color, isGrey, effect);
            // Large opaque pictures have no smooth edge.
            Assert.True(sheet.Differences(skia, 8) < 3 * Side, $"Picture {seed} has other colours");
            Assert.True(sheet.Differences(skia, 128) <= 1, $"Picture {seed} has a gap or a dark edge");
        }
    }

    /// <summary>An orange rectangle; the highest is a cross instead, whose empty corners are left out when it is drawn.</summary>
    private static AtlasCell Add(Atlas atlas, SKSizeI size, bool isOpaque)
    {
        using var bitmap = new SKBitmap(
            size.Width,
            size.Height,
            SKColorType.Bgra8888,
            isOpaque ? SKAlphaType.Opaque : SKAlphaType.Premul
        );
        bitmap.Erase(SKColors.Orange);
        if (size.Height == 300)
        {
            bitmap.Erase(SKColors.Empty);
            bitmap.Erase(SKColors.Orange, SKRectI.Create(300, 0, 100, 300));
            bitmap.Erase(SKColors.Orange, SKRectI.Create(0, 130, 700, 40));
        }
        using var image = SKImage.FromBitmap(bitmap);
        return atlas.Add(image, 1);
    }

    /// <summary>A surface that is a part of a larger bitmap.</summary>
    private sealed class Sheet : IDisposable
    {
        private readonly SKBitmap all = new(Side + 2 * Around, Side + 2 * Around, SKColorType.Bgra8888, SKAlphaType.Opaque);
        private readonly SKSurface surface;

        public Sheet(Atlas atlas)
        {
            var size = new SKImageInfo(Side, Side, SKColorType.Bgra8888, SKAlphaType.Opaque);
            surface = SKSurface.Create(size, all.GetAddress(Around, Around), all.RowBytes);
            Painter = new Painter { Surface = surface.Canvas, Atlas = atlas };
        }

        public Painter Painter { get; }

        public void Draw(in Patch patch, in Matrix3x2 m, Color color, bool isGrey, string effect)
        {
            all.Erase(SKColors.Wheat);
            Painter.Surface.SetMatrix(new SKMatrix(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1));
            var box = SKRect.Create(patch.Source.Width, patch.Source.Height);
            box.Offset(-box.MidX, -box.MidY);
            Painter.PutWhole(patch, box, Painter.BrushFor(color, isGrey, effect, smooth: false));
        }

        /// <summary>The number of pixels in which a colour differs by more than this.</summary>
        public int Differences(Sheet other, int most)
        {
            var count = 0;
            foreach (var (a, b) in all.Pixels.Zip(other.all.Pixels))
                if (Math.Abs(a.Red - b.Red) > most || Math.Abs(a.Green - b.Green) > most || Math.Abs(a.Blue - b.Blue) > most)
                    count++;
            return count;
        }

        public void Dispose()
        {
            surface.Dispose();
            all.Dispose();
        }
    }
}
