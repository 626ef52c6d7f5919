using Engine.UI;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// A text that has been measured, broken into lines and placed in a box. Its origin is the box's upper left, y down.
/// </summary>
internal sealed class TextBlock : IDisposable
{
    // The last line needs only this share of its letters' size: the room below them may lie outside the box.
    private const float TightHeight = 0.9f;

    // Widths are sums of many small ones, so a line that is too wide by this much still fits.
    private const float Slack = 0.5f;

    private const float SmallestFit = 0.5f;

    // The outline is drawn again this much lower, as a shadow.
    private const float Lowered = 1.6f;

    // Height of a sprite in the text, as a share of the letters' size.
    private const float SpriteHeight = 1.15f;

    private static readonly Glyphs Shaped = new();
    private static readonly SKTextBlobBuilder Blobs = new();
    private static readonly SKPaint Fill = new() { IsAntialias = true };
    private static readonly SKPaint Stroke = new()
    {
        IsAntialias = true,
        IsStroke = true,
        StrokeJoin = SKStrokeJoin.Round,
    };

    private static ushort[] placed = new ushort[64];
    private static SKPoint[] points = new SKPoint[64];

    private readonly List<TextRun> runs = [];
    private readonly List<Word> words = [];
    private readonly List<Line> lines = [];
    private readonly List<Part> parts = [];
    private ushort[] glyphs = [];
    private float[] places = [];
    private int glyphCount;
    private TextStyle style = TextStyle.Get("body");
    private TextSpacing spacing;
    private float factor = 1;

    /// <summary>Letters that no line break parts, with the space behind them.</summary>
    /// <param name="Glyph">The first of its glyphs.</param>
    /// <param name="MayBreak">It may begin a new line.</param>
    /// <param name="NewLine">It has no letters and ends a line.</param>
    private readonly record struct Word(
        int Run,
        int Glyph,
        int Count,
        float Width,
        float Space,
        bool MayBreak,
        bool NewLine,
        bool EndsSentence = false
    );

    private readonly record struct Line(int First, int End, float Width, float Height, float Gap);

    /// <summary>What is drawn at once: the letters of one run in one line, or a sprite.</summary>
    private readonly record struct Part(SKTextBlob? Blob, int Run, float X, float Baseline, float Width);

    /// <summary>The scale of the letters after fitting.</summary>
    public float Factor => factor;

    /// <summary>Number of lines after <see cref="Arrange"/>.</summary>
    public int LineCount { get; private set; }

    /// <summary>The rectangle of everything that is drawn, including outlines.</summary>
    public SKRect Bounds { get; private set; }

    /// <summary>Foot of the letters in the first line.</summary>
    public float FirstBaseline => parts.Count > 0 ? parts[0].Baseline : 0;

    /// <summary>Moves the upper edge of <see cref="Bounds"/>, so that the letters fall on whole pixels.</summary>
    public void RaiseTop(float top) => Bounds = Bounds with { Top = top };

    /// <summary>True when a word had to be parted: another box needs the text read again.</summary>
    public bool IsCut { get; private set; }

    /// <summary>True when the text is too much for its box, even in its smallest letters.</summary>
    public bool Overflows { get; private set; }

    /// <summary>True when a part of the text is a link.</summary>
    public bool HasLinks { get; private set; }

    /// <summary>Reads and measures a text. Size 0 takes the style's.</summary>
    public void Set(string text, TextStyle style, float size, bool rich, TextSpacing spacing = default)
    {
        this.style = style;
        this.spacing = spacing;
        words.Clear();
        glyphCount = 0;
        HasLinks = false;
        IsCut = false;
        RichText.Read(text, style, size > 0 ? size : style.Size, rich, runs);
        var mayBreak = false;
        for (var i = 0; i < runs.Count; i++)
        {
            var run = runs[i];
            HasLinks |= run.Link.Length > 0;
            if (run.NewLine)
            {
                words.Add(new Word(i, Glyph: 0, Count: 0, Width: 0, Space: 0, MayBreak: true, NewLine: true));
                mayBreak = false;
            }
            else if (run.Sprite is { } sprite)
            {
                var width = SpriteWidth(sprite, run.Size);
                words.Add(new Word(i, Glyph: 0, Count: 0, width, Space: 0, mayBreak, NewLine: false));
                mayBreak = true;
            }
            else
                mayBreak = AddWords(text.AsSpan(run.Start, run.Length), i, mayBreak);
        }
    }

    /// <summary>Cuts a run into words at its spaces; true when the next run may begin a new line.</summary>
    private bool AddWords(ReadOnlySpan<char> text, int run, bool mayBreak)
    {
        Shape(text, runs[run]);
        var count = Shaped.Count;
        if (glyphs.Length < glyphCount + count)
        {
            Array.Resize(ref glyphs, Math.Max(16, (glyphCount + count) * 3 / 2));
            Array.Resize(ref places, glyphs.Length);
        }
        Shaped.Ids.CopyTo(glyphs.AsSpan(glyphCount));
        Shaped.Places.CopyTo(places.AsSpan(glyphCount));
        var next = 0;
        while (next < count)
        {
            var start = next;
            while (next < count && !char.IsWhiteSpace(text[Shaped.Letters[next]]))
                next++;
            var end = next;
            while (next < count && char.IsWhiteSpace(text[Shaped.Letters[next]]))
                next++;
            var endPlace = PlaceOf(end);
            var width = endPlace - PlaceOf(start);
            var space = PlaceOf(next) - endPlace;
            var endsSentence = end > start && text[Shaped.Letters[end - 1]] is '.' or '!' or '?' or '…';
            words.Add(new Word(run, glyphCount + start, end - start, width, space, mayBreak, NewLine: false, endsSentence));
            mayBreak = next > end;
        }
        glyphCount += count;
        return mayBreak;

        float PlaceOf(int glyph) => glyph < count ? Shaped.Places[glyph] : Shaped.Width;
    }

    private void Shape(ReadOnlySpan<char> text, in TextRun run)
    {
        Fonts.Shape(text, run.Face, run.Size, Shaped);
        if (spacing is { Character: 0, Word: 0 })
            return;
        var added = 0f;
        for (var i = 0; i < Shaped.Count; i++)
        {
            Shaped.Places[i] += added;
            added += (spacing.Character + (char.IsWhiteSpace(text[Shaped.Letters[i]]) ? spacing.Word : 0)) * run.Size / 100;
        }
        Shaped.Width += added;
    }

    /// <summary>Size of the text in its own letters, in lines at most as wide as given.</summary>
    public Vector2 Measure(float width)
    {
        Break(width);
        return Extent();
    }

    /// <summary>
    /// Breaks the text into lines and puts them in their place. A box without width or height does not limit it.
    /// </summary>
    public void Arrange(Vector2 box, TextAlign align, bool wrap, bool fit)
    {
        var room = new Vector2(box.X > 0 ? box.X : float.PositiveInfinity, box.Y > 0 ? box.Y : float.PositiveInfinity);
        factor = 1;
        Overflows = !Fits(1, room, wrap);
        if (Overflows && fit)
        {
            // Six halvings find the largest scale that fits, to a hundredth.
            var small = SmallestFit;
            var large = 1f;
            for (var i = 0; i < 6; i++)
            {
                factor = (small + large) / 2;
                if (Fits(factor, room, wrap))
                    small = factor;
                else
                    large = factor;
            }
            factor = small;
            Overflows = small == SmallestFit && !Fits(small, room, wrap);
        }
        if (wrap)
            CutLongWords(room.X / factor);
        Break(wrap ? room.X / factor : float.PositiveInfinity);
        if (wrap && align is (TextAlign.Center or TextAlign.Top or TextAlign.Bottom))
            Balance(room.X / factor);
        Place(box, align);
    }

    /// <summary>Centred lines are about equally long, so that no word is left alone on the last one.</summary>
    private void Balance(float width)
    {
        var count = lines.Count;
        if (count < 2 || !float.IsFinite(width))
            return;
        if (count == 2 && TryBreakAtSentence(width))
            return;
        // Halves the range until it has the narrowest width that needs no further line.
        var narrow = 0f;
        for (var i = 0; i < 8; i++)
        {
            var middle = (narrow + width) / 2;
            Break(middle);
            if (lines.Count > count)
                narrow = middle;
            else
                width = middle;
        }
        Break(width);
    }

    /// <summary>Two lines part between two sentences, if that leaves neither of them very short.</summary>
    private bool TryBreakAtSentence(float width)
    {
        const float Shortest = 0.4f;
        var all = 0f;
        foreach (var word in words)
        {
            if (word.NewLine)
                return false;
            all += word.Width + word.Space;
        }
        var best = 0;
        var longest = width + Slack;
        var x = 0f;
        for (var i = 0; i < words.Count - 1; i++)
        {
            x += words[i].Width;
            var rest = all - x - words[i].Space;
            var longer = Math.Max(x, rest);
            var isEven = Math.Min(x, rest) >= longer * Shortest;
            if (words[i].EndsSentence && words[i + 1].MayBreak && isEven && longer <= longest)
            {
                best = i + 1;
                longest = longer;
            }
            x += words[i].Space;
        }
        if (best == 0)
            return false;
        lines.Clear();
        EndLine(0, best);
        EndLine(best, words.Count);
        return true;
    }

    private bool Fits(float scale, Vector2 room, bool wrap)
    {
        Break(wrap ? room.X / scale : float.PositiveInfinity);
        var size = Extent();
        var last = lines.Count > 0 ? lines[^1].Height : 0;
        var height = size.Y - last * (1 - TightHeight / Fonts.LineHeight);
        return size.X * scale <= room.X + Slack && height * scale <= room.Y;
    }

    private Vector2 Extent()
    {
        var size = Vector2.Zero;
        foreach (var line in lines)
            size = new Vector2(Math.Max(size.X, line.Width), size.Y + line.Height + line.Gap);
        return size;
    }

    /// <summary>A word that no line can hold is parted between two letters.</summary>
    private void CutLongWords(float width)
    {
        for (var i = 0; i < words.Count; i++)
        {
            var word = words[i];
            if (word.Width <= width + Slack || word.Count < 2)
                continue;
            var start = places[word.Glyph];
            var count = 1;
            while (count < word.Count - 1 && places[word.Glyph + count + 1] - start <= width)
                count++;
            IsCut = true;
            var part = places[word.Glyph + count] - start;
            words[i] = word with { Count = count, Width = part, Space = 0 };
            words.Insert(
                i + 1,
                word with
                {
                    Glyph = word.Glyph + count,
                    Count = word.Count - count,
                    Width = word.Width - part,
                    MayBreak = true,
                }
            );
        }
    }

    private void Break(float width)
    {
        lines.Clear();
        var first = 0;
        var lastBreak = 0;
        var x = 0f;
        for (var i = 0; i < words.Count; i++)
        {
            var word = words[i];
            if (word.NewLine)
            {
                EndLine(first, i);
                first = i + 1;
                lastBreak = i + 1;
                x = 0;
                continue;
            }
            if (word.MayBreak)
                lastBreak = i;
            if (x + word.Width > width + Slack && lastBreak > first)
            {
                EndLine(first, lastBreak);
                first = lastBreak;
                // Goes on with the word that begins the new line.
                i = lastBreak - 1;
                x = 0;
                continue;
            }
            x += word.Width + word.Space;
        }
        if (words.Count > 0)
            EndLine(first, words.Count);
    }

    private void EndLine(int first, int end)
    {
        var width = 0f;
        var height = 0f;
        for (var i = first; i < end; i++)
        {
            width += words[i].Width + (i < end - 1 ? words[i].Space : 0);
            height = Math.Max(height, runs[words[i].Run].Size);
        }
        // An empty line is as high as the letters where it ends.
        if (first == end)
            height = runs[words[Math.Min(end, words.Count - 1)].Run].Size;
        var gap = end >= words.Count ? 0 : spacing.Line + (words[end].NewLine ? spacing.Paragraph : 0);
        lines.Add(new Line(first, end, width, height * Fonts.LineHeight, gap * height / 100));
    }

    private void Place(Vector2 box, TextAlign align)
    {
        foreach (var part in parts)
            part.Blob?.Dispose();
        parts.Clear();
        var size = Extent() * factor;
        var y = (box.Y - size.Y) * align.Lead(axis: 1);
        var lead = align.Lead(axis: 0);
        Start = (box.X - (lines.Count > 0 ? lines[0].Width * factor : 0)) * lead;
        var bounds = SKRect.Empty;
        foreach (var line in lines)
        {
            var width = line.Width * factor;
            var x = (box.X - width) * lead;
            // Capitals stand in the middle of their line.
            var baseline = y + line.Height * factor * (0.5f + Fonts.CapHeight / Fonts.LineHeight / 2);
            var edge = style.Outline * line.Height / Fonts.LineHeight / style.Size * factor * 2 + 1;
            var area = new SKRect(x - edge - 2, y - edge, x + width + edge + 2, y + line.Height * factor + edge);
            bounds = bounds.IsEmpty ? area : SKRect.Union(bounds, area);
            PlaceLine(line, x, baseline);
            y += (line.Height + line.Gap) * factor;
        }
        Bounds = bounds;
        LineCount = lines.Count;
    }

    private void PlaceLine(in Line line, float x, float baseline)
    {
        var next = line.First;
        while (next < line.End)
        {
            var first = next;
            var run = words[first].Run;
            next++;
            if (runs[run].Sprite is not null)
            {
                var width = words[first].Width * factor;
                parts.Add(new Part(null, run, x, baseline, width));
                x += width;
                continue;
            }
            while (next < line.End && words[next].Run == run)
                next++;
            x = PlaceLetters(first, next, x, baseline);
        }
    }

    /// <summary>Makes one part out of words of the same run. Returns where the next part begins.</summary>
    private float PlaceLetters(int first, int end, float from, float baseline)
    {
        var x = from;
        var count = 0;
        for (var i = first; i < end; i++)
        {
            var word = words[i];
            if (placed.Length < count + word.Count)
            {
                Array.Resize(ref placed, (count + word.Count) * 2);
                Array.Resize(ref points, placed.Length);
            }
            for (var glyph = word.Glyph; glyph < word.Glyph + word.Count; glyph++)
            {
                placed[count] = glyphs[glyph];
                points[count] = new SKPoint(x - from + (places[glyph] - places[word.Glyph]) * factor, 0);
                count++;
            }
            x += (word.Width + word.Space) * factor;
        }
        if (count == 0)
            return x;
        var run = runs[words[first].Run];
        Blobs.AddPositionedRun(placed.AsSpan(0, count), Fonts.Set(run.Face, run.Size * factor), points.AsSpan(0, count));
        var width = x - from - words[end - 1].Space * factor;
        parts.Add(new Part(Blobs.Build(), words[first].Run, from, baseline, width));
        return x;
    }

    /// <summary>
    /// Draws the text: first all outlines, then the letters. A tint other than white replaces the style's own colours.
    /// </summary>
    public void Draw(SKCanvas canvas, Color tint, float pixelScale)
    {
        if (style.Outline > 0)
        {
            Stroke.Color = TextStyle.Skia(style.Line);
            foreach (var part in parts)
            {
                if (part.Blob is null)
                    continue;
                var scale = runs[part.Run].Size * factor / style.Size;
                Stroke.StrokeWidth = style.Outline * 2 * scale;
                canvas.DrawText(part.Blob, part.X, part.Baseline + Lowered * scale, Stroke);
                canvas.DrawText(part.Blob, part.X, part.Baseline, Stroke);
            }
        }
        foreach (var part in parts)
        {
            var run = runs[part.Run];
            if (run.Sprite is { } sprite)
            {
                DrawSprite(canvas, part, sprite, run.Size * factor, pixelScale);
                continue;
            }
            var own = run.Color ?? (tint is { R: 255, G: 255, B: 255 } ? null : tint with { A = 255 });
            var shader = own is null ? style.FillFor(run.Size * factor) : null;
            Fill.Shader = shader;
            Fill.Color = shader is null ? TextStyle.Skia(own ?? style.Top) : SKColors.Black;
            canvas.Translate(part.X, part.Baseline);
            canvas.DrawText(part.Blob, 0, 0, Fill);
            // A link is underlined.
            if (run.Link.Length > 0)
                canvas.DrawRect(0, run.Size * factor * 0.1f, part.Width, run.Size * factor * 0.06f, Fill);
            canvas.Translate(-part.X, -part.Baseline);
        }
    }

    /// <summary>The link at a place, or "".</summary>
    public string LinkAt(Vector2 place)
    {
        foreach (var part in parts)
        {
            var run = runs[part.Run];
            var size = run.Size * factor;
            if (
                run.Link.Length > 0
                && place.X >= part.X
                && place.X <= part.X + part.Width
                && place.Y >= part.Baseline - size
                && place.Y <= part.Baseline + size * 0.4f
            )
                return run.Link;
        }
        return "";
    }

    /// <summary>Where the first line begins.</summary>
    public float Start { get; private set; }

    public void Dispose()
    {
        foreach (var part in parts)
            part.Blob?.Dispose();
        parts.Clear();
    }

    private static float SpriteWidth(Sprite sprite, float size) => sprite.Size.X / sprite.Size.Y * size * SpriteHeight;

    private static void DrawSprite(SKCanvas canvas, in Part part, Sprite sprite, float size, float pixelScale)
    {
        var height = size * SpriteHeight;
        var patch = sprite.Take(null, pixelScale * height / sprite.Size.Y, true);
        canvas.DrawImage(
            patch.Image,
            patch.Source,
            SKRect.Create(part.X, part.Baseline - (Fonts.CapHeight * size + height) / 2, part.Width, height),
            new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear)
        );
    }
}
