/*
 * Photographs window samples and played scenes one after another, gathers their faults, and lays
 * the saved pictures out on numbered contact sheets. Make first stages a game to learn the
 * samples, then gives each sample a fresh stage, while GalleryScenes starts its own games. Both
 * ways pass through Photograph, which hands over a callback that takes the picture at the right
 * moment and gets the faults back. The sheets are made last, from the picture files on disk.
 */
using Engine;
using Engine.Platform;
using Engine.UI;
using Game.Debug;
using Game.UI;
using SkiaSharp;

namespace Play;

/// <summary>
/// A picture of every window with its sample data and of the scenes of real play, each in a game of its own, and contact sheets
/// of them.
/// </summary>
internal static class Gallery
{
    private const int Columns = 3;
    private const int Rows = 4;
    private const int CellWidth = 640;
    private const int Gap = 12;
    private const int Caption = 26;

    // On a phone, smaller ones are lost; a little less comes of fitting.
    private const float LeastLetters = 14.9f;

    private sealed record Shot(string Sample, string File, bool IsSound);

    /// <summary>
    /// True only when no fault was found. Letters that are too small are printed but do not count
    /// as faults.
    /// </summary>
    public static bool Make(Session session, Settings settings)
    {
        var folder = Directory.CreateDirectory(settings.Gallery!).FullName;
        // Warnings and errors are told below, with their window.
        Log.Sink = null;
        // Opened before the stage is set, so that warnings from the start itself are caught. They
        // are taken right after, and so stay apart from those of the windows.
        using var start = new LogWatch(LogLevel.Warning);
        // Only a running game knows its samples.
        session.SetStage();
        var faults = start.Take().ConvertAll(static line => $"at the start: {line}");
        var shots = new List<Shot>();
        var letters = new SortedDictionary<string, float>(StringComparer.Ordinal);
        // Samples that have a scene of the same name are left out, or the scene's picture would be
        // saved to the same file again. The array fixes the list before the first session ends.
        foreach (var sample in WindowSamples.All.Except(GalleryScenes.Names).Where(IsAsked).ToArray())
        {
            // A new stage for each sample keeps one window's state out of the next picture. The
            // backdrop has to be added again each time.
            session.End();
            session.SetStage();
            AddBackdrop();
            Photograph(sample, shoot => WindowCheck.Sample(sample, () => session.Frame(), shoot));
        }
        foreach (var scene in GalleryScenes.Names.Where(IsAsked))
            Photograph(scene, shoot => GalleryScenes.Play(scene, session, shoot));
        session.End();
        if (shots.Count == 0)
            faults.Add($"No window has '{settings.Only}' in its path.");

        // A run with fewer pictures makes fewer sheets, and those left from a longer run would
        // pass for new ones.
        foreach (var old in Directory.GetFiles(folder, "sheet-??.jpg"))
            File.Delete(old);
        // Twelve pictures go on a sheet, so 25 make sheets of 12, 12 and 1.
        var sheets = shots.Chunk(Columns * Rows).ToArray();
        // Keeps the shape of the game's screen, cut to whole pixels: a screen of 1334 by 750 gives
        // 640 * 750 / 1334 = 359.
        var cellHeight = CellWidth * settings.Size.Height / settings.Size.Width;
        foreach (var (i, sheet) in sheets.Index())
            SaveSheet(sheet, cellHeight, Path.Combine(folder, $"sheet-{i + 1:00}.jpg"));
        faults.ForEach(Console.Error.WriteLine);
        // Sizes of 1 or less are passed over, as of text that was never seen at a real size.
        foreach (var (text, size) in letters.Where(static text => text.Value is > 1 and < LeastLetters))
            Console.WriteLine($"Too small to read on a phone, {size:0.#}: {text}");
        Console.WriteLine(
            $"{shots.Count} pictures and {sheets.Length} sheets (sheet-01.jpg…) in {folder}; {faults.Count} faults"
        );
        return faults.Count == 0;

        bool IsAsked(string name) => name.Contains(settings.Only, StringComparison.OrdinalIgnoreCase);

        void Photograph(string name, Func<Action, List<string>> show)
        {
            var file = Picture.FileOf(folder, name);
            // The picture is taken when the called code says so, not when Photograph begins. For
            // each text the largest size over all pictures counts: one seen at 9 while it pops in
            // and at 16 later is kept as 16 and not reported.
            var found = show(() =>
            {
                session.Save(file);
                // Nodes that pop in are small at first.
                foreach (var (text, size) in WindowFinish.LettersOf(Root.Node))
                    letters[text] = Math.Max(size, letters.GetValueOrDefault(text));
            });
            // The shot is listed even when it has faults; the sheet then marks it. SaveSheet reads
            // the file back, so it must have been saved by now.
            shots.Add(new Shot(name, file, found.Count == 0));
            faults.AddRange(found);
        }
    }

    // Shades and glows cannot be judged before nothing. It lies behind the rooms too.
    private static void AddBackdrop()
    {
        // Made as a node of its own, apart from the window that is shown. The picture is loaded
        // before SetNativeSize, which takes the size from it.
        var image = new GameObject("GalleryBackdrop").Add<Image>();
        var canvas = image.Add<Canvas>();
        canvas.Camera = CanvasCamera.Room;
        canvas.Order = -1000;
        image.Show("backgrounds/table-beach");
        image.SetNativeSize();
        image.Add<Backdrop>();
    }

    /// <summary>
    /// Draws the shots row by row, each with its name below.
    /// </summary>
    private static void SaveSheet(Shot[] shots, int cellHeight, string file)
    {
        var step = new SKSizeI(CellWidth + Gap, cellHeight + Caption + Gap);
        // The width is always that of three columns, 3 * 652 + 12 = 1968, but only the rows in use
        // are made: 4 shots need (4 + 2) / 3 = 2 rows.
        using var surface = SKSurface.Create(
            new SKImageInfo(Columns * step.Width + Gap, (shots.Length + Columns - 1) / Columns * step.Height + Gap)
        );
        using var font = new SKFont(
            SKTypeface.FromFile(Path.Combine(AppContext.BaseDirectory, "fonts", "Roboto-Medium.ttf")),
            17
        );
        using var ink = new SKPaint { IsAntialias = true };
        surface.Canvas.Clear(new SKColor(0xFF12283F));
        foreach (var (i, shot) in shots.Index())
        {
            var cell = SKRect.Create(Gap + i % Columns * step.Width, Gap + i / Columns * step.Height, CellWidth, cellHeight);
            using var picture = SKImage.FromEncodedData(shot.File);
            surface.Canvas.DrawImage(picture, cell, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            // One paint serves all captions, so its colour is set anew for each shot.
            ink.Color = shot.IsSound ? SKColors.White : new SKColor(0xFFFF7A66);
            surface.Canvas.DrawText(
                shot.IsSound ? shot.Sample : shot.Sample + " (has faults)",
                cell.Left,
                cell.Bottom + 20,
                SKTextAlign.Left,
                font,
                ink
            );
        }
        using var sheet = surface.Snapshot();
        using var data = sheet.Encode(SKEncodedImageFormat.Jpeg, 90);
        File.WriteAllBytes(file, data.ToArray());
    }
}
