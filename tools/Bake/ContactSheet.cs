/*
 * Draws the chosen sprites in rows, with their names below, and saves them as one PNG. Save picks
 * the files by name and draws into a recording first, because the height of the page is known only
 * after the last row; the recording is then played onto a bitmap of that height. A sprite that
 * cannot be read is reported by Open and shown as the drawing of StandIn.
 */
using SkiaSharp;

namespace Bake;

/// <summary>Sprites side by side with their names, half on cream and half on blue, to judge them together.</summary>
internal static class ContactSheet
{
    private const float PageWidth = 1600;
    private const float Gap = 16;
    private const float Caption = 16;

    // Larger sprites are shown smaller.
    private const float Largest = 380;

    /// <summary>
    /// Gives 1 and writes no picture when no name fits. Broken sprites are reported but still give
    /// 0.
    /// </summary>
    public static int Save(string folder, string[] names, string output)
    {
        var files = Directory
            .GetFiles(folder, "*.svg", SearchOption.AllDirectories)
            .Select(file => (File: file, Name: SpriteSource.NameOf(folder, file)))
            .Where(sprite => Array.Exists(names, asked => IsMeant(sprite.Name, asked)))
            .OrderBy(f => f.Name, StringComparer.Ordinal)
            .ToList();
        if (files.Count == 0)
        {
            Console.Error.WriteLine($"No sprite is called {string.Join(", ", names)}");
            return 1;
        }

        using var recorder = new SKPictureRecorder();
        // The height here only bounds the recording; the bitmap below gets the measured one.
        using var canvas = recorder.BeginRecording(new SKRect(0, 0, PageWidth, 100_000));
        using var font = new SKFont(
            SKTypeface.FromFile(Path.Combine(AppContext.BaseDirectory, "fonts", "Roboto-Medium.ttf")),
            11
        );
        using var ink = new SKPaint { IsAntialias = true, Color = new SKColor(0xFF17406E) };
        using var sea = new SKPaint { Color = new SKColor(0xFF2C7CBC) };
        var x = Gap;
        var y = Gap;
        var rowHeight = 0f;
        foreach (var (file, name) in files)
        {
            using var sprite = Open(folder, file);
            // A sprite of 760 x 200 gets the scale 0.5 and is shown as 380 x 100. The limit of 1
            // keeps small ones from being enlarged.
            var scale = sprite == null ? 1 : Math.Min(1, Largest / Math.Max(sprite.Width, sprite.Height));
            var size =
                sprite == null ? new SKSize(StandIn.Size, StandIn.Size) : new SKSize(sprite.Width * scale, sprite.Height * scale);
            // A long name may be wider than its sprite, and would otherwise run into the next one.
            var cell = Math.Max(size.Width, font.MeasureText(name));
            // The right edge is at 1584: a cell of 300 at x = 1300 would end at 1600, so it starts
            // a new row below the tallest sprite and its caption.
            if (x + cell > PageWidth - Gap)
            {
                x = Gap;
                y += rowHeight + Caption + Gap;
                rowHeight = 0;
            }

            // Only the right half is painted, and before the sprite; the left half shows the
            // colour of the page.
            canvas.DrawRect(x + size.Width / 2, y, size.Width / 2, size.Height, sea);
            Draw(canvas, sprite, SKRect.Create(new SKPoint(x, y), size), scale);
            canvas.DrawText(name, x, y + size.Height + 12, SKTextAlign.Left, font, ink);
            x += cell + Gap;
            rowHeight = Math.Max(rowHeight, size.Height);
        }

        using var picture = recorder.EndRecording();
        // The last row is never closed by the loop, so its height and caption are added here.
        using var bitmap = new SKBitmap((int)PageWidth, (int)(y + rowHeight + Caption + Gap));
        using (var page = new SKCanvas(bitmap))
        {
            page.Clear(new SKColor(0xFFFFF3DC));
            page.DrawPicture(picture);
        }
        using var stream = File.Create(output);
        bitmap.Encode(stream, SKEncodedImageFormat.Png, 100);
        return 0;
    }

    // A name, a folder, the beginning of a name with a * behind it, or * alone.
    private static bool IsMeant(string sprite, string asked) =>
        asked.EndsWith('*') ? sprite.StartsWith(asked[..^1]) : sprite == asked || sprite.StartsWith(asked.TrimEnd('/') + "/");

    /// <summary>
    /// The clip is set in page units, before the scale, and keeps a drawing from spilling over its
    /// neighbours. Moving before scaling leaves the place itself unscaled, and Restore undoes it
    /// all for the next sprite.
    /// </summary>
    private static void Draw(SKCanvas canvas, SpriteSource? sprite, SKRect place, float scale)
    {
        canvas.Save();
        canvas.ClipRect(place);
        canvas.Translate(place.Left, place.Top);
        canvas.Scale(scale);
        if (sprite == null)
            StandIn.Draw(canvas);
        else
            sprite.Draw(canvas);
        canvas.Restore();
    }

    /// <summary>
    /// Null stands for a broken sprite, so one fault does not cost the whole sheet. Other
    /// exceptions pass through.
    /// </summary>
    private static SpriteSource? Open(string folder, string file)
    {
        try
        {
            return new SpriteSource(Includes.Read(folder, file));
        }
        catch (BrokenSpriteException e)
        {
            Console.Error.WriteLine($"{file}({e.Line}): {e.Message}");
            return null;
        }
    }
}
