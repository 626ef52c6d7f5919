/*
 * Checks that an atlas gives memory back without spoiling the pictures it keeps. Forty squares of
 * different colours are added, five of them are used again two pictures later, and Tidy then packs
 * those together. Their pixels must still have their own colour.
 */
using System.Numerics;
using Engine.Drawing;
using SkiaSharp;

namespace Engine.Tests.Drawing;

public class AtlasTests
{
    /// <summary>Fills three pages. The pictures that stay on screen then fit into one.</summary>
    [Fact]
    public void PicturesKeepTheirPixelsWhenTheyMoveTogether()
    {
        const int Side = 250;
        using var atlas = new Atlas(null);
        atlas.BeginPicture();
        var all = Enumerable.Range(0, 40).Select(number => Plain(atlas, Side, Shade(number))).ToList();
        var before = atlas.Bytes;
        // Two frames later, only the pictures that are used again are still on screen.
        atlas.BeginPicture();
        atlas.BeginPicture();
        var kept = all.Index().Where(static each => each.Index % 8 == 0).ToList();
        foreach (var (_, cell) in kept)
            atlas.Use(cell, Vector2.One);
        atlas.Tidy();
        Assert.True(atlas.Bytes < before);
        foreach (var (number, cell) in kept)
        {
            // Tidy may have moved the cell to another page, so both the page and the place are
            // asked for again here, after it.
            using var page = SKBitmap.FromImage(atlas.Use(cell, Vector2.One).Image);
            Assert.Equal(Shade(number), page.GetPixel(cell.Place.MidX, cell.Place.MidY));
        }
    }

    /// <summary>
    /// The largest number, 39, gives 234, so the red fits into a byte and differs for each picture.
    /// </summary>
    private static SKColor Shade(int number) => new((byte)(number * 6), 200, 100);

    private static AtlasCell Plain(Atlas atlas, int side, SKColor color)
    {
        using var bitmap = new SKBitmap(side, side);
        bitmap.Erase(color);
        using var image = SKImage.FromBitmap(bitmap);
        return atlas.Add(image, 1);
    }
}
