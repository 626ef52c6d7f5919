/*
 * Checks how Pieces.Of cuts a picture into rectangles that leave out its empty parts, using
 * bitmaps that are empty except for the boxes given to PiecesOf.
 */
using Engine.Drawing;
using SkiaSharp;

namespace Engine.Tests.Drawing;

public class PiecesTests
{
    private const int Width = 650;
    private const int Height = 410;

    private static SKRect[]? PiecesOf(params SKRectI[] shown)
    {
        using var bitmap = new SKBitmap(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        bitmap.Erase(SKColors.Empty);
        // An alpha of 1 is the faintest that can show, and it must still count.
        foreach (var box in shown)
            bitmap.Erase(new SKColor(0, 0, 0, 1), box);
        using var image = SKImage.FromBitmap(bitmap);
        return Pieces.Of(image);
    }

    /// <summary>
    /// The margin is one pixel, cut off at the picture's edges. Testing pixel centres keeps a
    /// border shared by two pieces from counting twice.
    /// </summary>
    [Fact]
    public void AllThatShowsLiesInOnePieceWithThePixelsAboutIt()
    {
        SKRectI[] shown =
        [
            new(0, 0, 1, 1),
            new(64, 96, 128, 224),
            new(100, 200, 400, 210),
            new(Width - 1, Height - 1, Width, Height),
        ];
        var pieces = PiecesOf(shown)!;
        foreach (var box in shown)
            for (var y = Math.Max(box.Top - 1, 0); y < Math.Min(box.Bottom + 1, Height); y++)
            for (var x = Math.Max(box.Left - 1, 0); x < Math.Min(box.Right + 1, Width); x++)
                Assert.Single(pieces, piece => piece.Contains(x + 0.5f, y + 0.5f));
        Assert.All(pieces, static piece => Assert.True(SKRect.Create(Width, Height).Contains(piece)));
        Assert.DoesNotContain(pieces, static piece => piece.Contains(500, 50));
    }

    /// <summary>
    /// Null means no cutting, even though the first 40 columns are empty here.
    /// </summary>
    [Fact]
    public void AFullPictureStaysWhole() => Assert.Null(PiecesOf(new SKRectI(40, 0, Width, Height)));
}
