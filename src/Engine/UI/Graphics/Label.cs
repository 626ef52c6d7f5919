using Engine.Drawing;
using Engine.Input;
using SkiaSharp;

namespace Engine.UI;

/// <summary>Text: rich text with colour, size, bold, line break, inline sprite and link.</summary>
/// <remarks>A <see cref="Graphic.Color"/> other than white replaces the style's own colours.</remarks>
public sealed partial class Label : Graphic
{
    private static Func<string, string> translate = static key => key;

    // Changes with the language. A label that has looked its key up for another number does so again.
    private static int language;

    private readonly TextBlock block = new();
    private string key = "";
    private string text = "";
    private string style = "body";
    private float fontSize;
    private int lookedUp;
    private TextAlign align = TextAlign.Center;
    private bool wrap = true;
    private bool bestFit = true;

    // Whether the measured text, the placed lines and the picture of them are up to date.
    private bool isRead;
    private bool isPlaced;
    private Vector2 placedIn;
    private Color drawnColor;
    private AtlasCell? cell;
    private SKSizeI cellUsed;

    // Pixels in a unit of that picture; 0 when it has to be drawn anew.
    private float cellScale;

    /// <summary>Looks up a text key. A text that is no key is returned unchanged. The game sets it.</summary>
    public static Func<string, string> Translate
    {
        get => translate;
        set
        {
            translate = value;
            language++;
        }
    }

    /// <summary>The spacing that the language wants for a text style. The game sets it.</summary>
    public static Func<string, TextSpacing> SpacingOf { get; set; } = static _ => default;

    /// <summary>Looked up now and after each change of language. A text that is no key is shown as it is.</summary>
    public string Key
    {
        get => key;
        set
        {
            if (key == value)
                return;
            key = value ?? "";
            text = "";
            lookedUp = -1;
            Renew();
        }
    }

    /// <summary>The shown text. When it is set, it is shown as it is and never looked up.</summary>
    public string Text
    {
        get
        {
            if (key.Length > 0 && lookedUp != language)
            {
                text = translate(key);
                lookedUp = language;
            }
            return text;
        }
        set
        {
            var shown = Text;
            key = "";
            text = value ?? "";
            if (text != shown)
                Renew();
        }
    }

    /// <summary>Name of a <see cref="TextStyle"/>, as "title" or "button-blue".</summary>
    public string Style
    {
        get => style;
        set
        {
            if (style == value)
                return;
            style = value;
            Renew();
        }
    }

    /// <summary>Size of the letters; 0 takes the style's.</summary>
    public float FontSize
    {
        get => fontSize;
        set
        {
            if (fontSize == value)
                return;
            fontSize = value;
            Renew();
        }
    }

    /// <summary>Place of the text in the rectangle.</summary>
    public TextAlign Align
    {
        get => align;
        set
        {
            if (align == value)
                return;
            align = value;
            PlaceAnew();
        }
    }

    /// <summary>Breaks lines at the rectangle's width.</summary>
    public bool Wrap
    {
        get => wrap;
        set
        {
            if (wrap == value)
                return;
            wrap = value;
            PlaceAnew();
            Node.MarkLayout();
        }
    }

    /// <summary>Makes the letters smaller until the text fits, down to half.</summary>
    public bool BestFit
    {
        get => bestFit;
        set
        {
            if (bestFit == value)
                return;
            bestFit = value;
            PlaceAnew();
        }
    }

    /// <summary>False: tags are shown as they stand.</summary>
    public bool Rich
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Renew();
        }
    } = true;

    /// <summary>Lines that the text takes in its rectangle.</summary>
    public int LineCount
    {
        get
        {
            Arrange();
            return block.LineCount;
        }
    }

    /// <summary>False when the text runs over its rectangle or a word had to be broken.</summary>
    public bool Fits
    {
        get
        {
            Arrange();
            return !block.Overflows;
        }
    }

    /// <summary>Size of the letters as the player sees them, after fitting and scaling.</summary>
    public float ShownSize
    {
        get
        {
            Arrange();
            return LetterSize * block.Factor * Node.CanvasScale.Y;
        }
    }

    /// <summary>Two corners of the box on the canvas that the letters themselves fill, without outline and line spacing.</summary>
    public (Vector2 Least, Vector2 Most) Letters
    {
        get
        {
            var box = Bounds;
            var room = new Vector2(box.Height / Math.Max(1, LineCount) / 4);
            var a = Vector2.Transform(new Vector2(box.Left, box.Top) + room, Node.ToCanvas);
            var b = Vector2.Transform(new Vector2(box.Right, box.Bottom) - room, Node.ToCanvas);
            return (Vector2.Min(a, b), Vector2.Max(a, b));
        }
    }

    private float LetterSize => fontSize > 0 ? fontSize : TextStyle.Get(style).Size;

    /// <summary>A link in the text was clicked.</summary>
    public event Action<string>? LinkClicked;

    /// <summary>Keeps a player's text from being read as tags inside a rich text.</summary>
    public static string Escape(string text) => text.Replace("<", "<lt>", StringComparison.Ordinal);

    /// <summary>Size that the text takes, at most as wide as given.</summary>
    public Vector2 Measure(float width = float.PositiveInfinity)
    {
        Read();
        return block.Measure(wrap ? width : float.PositiveInfinity);
    }

    /// <summary>Called after a change of language: all labels look up their keys again.</summary>
    public static void TranslateAll()
    {
        language++;
        foreach (var label in Root.Node.GetBelow<Label>())
            if (label.key.Length > 0)
                label.Renew();
    }

    /// <summary>Where the first line begins, from the pivot, and how high a caret in it is.</summary>
    internal (float X, float Height) LineStart
    {
        get
        {
            Arrange();
            return (Node.RectMin.X + block.Start, LetterSize * block.Factor * 1.1f);
        }
    }

    /// <summary>How wide another text would be in one line of this label's letters.</summary>
    internal float WidthOf(string other)
    {
        using var trial = new TextBlock();
        // Spaces at the end are not measured, so a letter is put behind them.
        return Of(other + "|") - Of("|");

        float Of(string line)
        {
            trial.Set(line, TextStyle.Get(style), fontSize, false, SpacingOf(style));
            return trial.Measure(float.PositiveInfinity).X;
        }
    }

    /// <inheritdoc/>
    protected override void OnDestroy()
    {
        cell?.Free();
        block.Dispose();
    }

    internal override SKRect Bounds
    {
        get
        {
            if (Text.Length == 0)
                return SKRect.Empty;
            Arrange();
            var box = Node.Rect;
            var text = block.Bounds;
            return new SKRect(box.Left + text.Left, box.Bottom - text.Bottom, box.Left + text.Right, box.Bottom - text.Top);
        }
    }

    internal override void Prepare(Painter painter)
    {
        if (Color.A == 0 || Text.Length == 0)
            return;
        Arrange();
        var scale = painter.PixelScale;
        var still = NoteScale(scale);
        if (!still)
            Redraw();
        var isFresh = cell is { IsGone: false } && cellScale > 0 && drawnColor.Equals(Color with { A = 255 });
        var hasRightSize = Math.Abs(scale - cellScale) < 0.001f * scale;
        if (isFresh && (hasRightSize || !still))
            return;
        // What is growing gets letters for its likely size at rest.
        Fill(painter.Atlas!, still ? scale : Math.Max(scale, Screen.PixelsPerUnit));
    }

    /// <inheritdoc/>
    public override void Draw(Painter painter)
    {
        if (Color.A == 0 || Text.Length == 0)
            return;
        Arrange();
        var corner = Node.RectMin + new Vector2(0, Node.Size.Y);
        if (painter.Atlas is null)
        {
            DrawLetters(painter, corner);
            return;
        }
        if (cell is not { IsGone: false } || cellScale <= 0)
            Fill(painter.Atlas, painter.PixelScale);
        // The letters fill only a part of their cell, so the label draws that part itself: the painter puts whole patches.
        var patch = painter.Atlas.Use(cell!, new Vector2(cellScale));
        var source = SKRect.Create(patch.Source.Left, patch.Source.Top, cellUsed.Width, cellUsed.Height);
        var left = corner.X + block.Bounds.Left;
        var top = corner.Y - block.Bounds.Top;
        var paint = painter.BrushFor(Color.White.WithAlpha(Color.Alpha), smooth: false).Paint;
        var m = painter.ToPixels;
        var isUpright = m.M12 == 0 && m.M21 == 0 && m.M11 > 0;
        var isInItsOwnSize = Math.Abs(m.M11 - cellScale) < 0.001f && Math.Abs(m.M22 + cellScale) < 0.001f;
        if (isUpright && isInItsOwnSize)
        {
            // Drawn on whole pixels, so that letters stay sharp.
            var place = Vector2.Transform(new Vector2(left, top), m);
            painter.Surface.ResetMatrix();
            painter.Surface.DrawImage(
                patch.Image,
                source,
                SKRect.Create(MathF.Round(place.X), MathF.Round(place.Y), cellUsed.Width, cellUsed.Height),
                SKSamplingOptions.Default,
                paint
            );
            return;
        }
        painter.Surface.Scale(1, -1);
        painter.Surface.DrawImage(
            patch.Image,
            source,
            SKRect.Create(left, -top, cellUsed.Width / cellScale, cellUsed.Height / cellScale),
            new SKSamplingOptions(SKFilterMode.Linear),
            paint
        );
    }

    private void DrawLetters(Painter painter, Vector2 corner)
    {
        var surface = painter.Surface;
        surface.Scale(1, -1);
        surface.Translate(corner.X, -corner.Y);
        var faded = painter.Alpha * Color.Alpha < 0.998f || painter.Grey;
        if (faded)
            surface.SaveLayer(block.Bounds, painter.BrushFor(Color.White.WithAlpha(Color.Alpha)).Paint);
        block.Draw(surface, Color, painter.PixelScale);
        if (faded)
            surface.Restore();
    }

    /// <summary>Draws the letters into the atlas.</summary>
    private void Fill(Atlas atlas, float scale)
    {
        var bounds = block.Bounds;
        // The lower edge of the letters is put between two pixels, here and on the screen.
        var up = MathF.Ceiling((block.FirstBaseline - bounds.Top) * scale);
        block.RaiseTop(block.FirstBaseline - up / scale);
        bounds = block.Bounds;
        cellUsed = new SKSizeI((int)MathF.Ceiling(bounds.Width * scale), (int)MathF.Ceiling(bounds.Height * scale));
        if (cell is { IsGone: false } && (cell.Place.Width < cellUsed.Width || cell.Place.Height < cellUsed.Height))
            cell.Free();
        // At least 8 pixels wider than needed, in steps of 16, so that the next value of a counter fits as well.
        if (cell is not { IsGone: false })
            cell = atlas.Add((cellUsed.Width + 23) / 16 * 16, cellUsed.Height);
        cellScale = scale;
        drawnColor = Color with { A = 255 };
        cell.Page.Fill(cell, this, static (canvas, label) =>
        {
            canvas.Scale(label.cellScale);
            canvas.Translate(-label.block.Bounds.Left, -label.block.Bounds.Top);
            label.block.Draw(canvas, label.Color, label.cellScale);
        });
    }

    private void Renew()
    {
        isRead = false;
        PlaceAnew();
        Node?.MarkLayout();
    }

    private void PlaceAnew()
    {
        isPlaced = false;
        cellScale = 0;
        Redraw();
    }

    private void Read()
    {
        if (isRead)
            return;
        isRead = true;
        block.Set(Text, TextStyle.Get(style), fontSize, Rich, SpacingOf(style));
        if (!block.HasLinks || Node.IsTemplate)
            return;
        var isHeard = Node.Get<PointerListener>()?.Handles(PointerKind.Click) ?? false;
        if (!isHeard)
            Node.Listen().On(PointerKind.Click, Clicked).Lifts = false;
    }

    private void Arrange()
    {
        var size = Node.Size;
        if (isPlaced && size == placedIn)
            return;
        if (block.IsCut)
            isRead = false;
        Read();
        block.Arrange(size, align, wrap, bestFit);
        isPlaced = true;
        placedIn = size;
        cellScale = 0;
    }

    private void Clicked(PointerEvent press)
    {
        Arrange();
        var place = Node.FromCanvas(press.Position) - Node.RectMin;
        var link = block.LinkAt(new Vector2(place.X, Node.Size.Y - place.Y));
        if (link.Length > 0)
            LinkClicked.Run(link);
        else
            press.PassOn();
    }
}
