using Engine;
using Game.Cards.Rules;
using SkiaSharp;

namespace Levels;

/// <summary>
/// Draws many layouts on one picture, each as the screen shows it before the first move; long ones whole, and smaller.
/// </summary>
public sealed class Sheet : IDisposable
{
    private const float Scale = 0.32f;
    private const float Width = 1334;
    private const float Height = 750;
    private const float Gap = 10;
    private const float Caption = 20;

    private const float BackdropWidth = 1625;
    private const float BackdropHeight = 966;

    // Below this lies only the hand.
    private const float Shown = 600;
    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    private readonly Dictionary<string, SKImage?> pictures = [];
    private static readonly SKTypeface Bold = SKTypeface.FromFile(
        Path.Combine(AppContext.BaseDirectory, "fonts", "Roboto-Bold.ttf")
    );
    private readonly SKFont ranks = new(Bold, 42);
    private readonly SKFont captions = new(Bold, 16);

    public void Save(IReadOnlyList<CardPassData> levels, int columns, string file)
    {
        var rows = (levels.Count + columns - 1) / columns;
        using var bitmap = new SKBitmap(
            (int)(columns * (Width * Scale + Gap) + Gap),
            (int)(rows * (Shown * Scale + Gap + Caption) + Gap)
        );
        using var canvas = new SKCanvas(bitmap);
        using var ink = new SKPaint { IsAntialias = true, Color = new SKColor(0xFF17406E) };
        canvas.Clear(new SKColor(0xFFFFF3DC));
        for (var i = 0; i < levels.Count; i++)
        {
            var x = Gap + i % columns * (Width * Scale + Gap);
            var y = Gap + i / columns * (Shown * Scale + Gap + Caption);
            var level = levels[i];
            canvas.DrawText(
                $"{Shipped.Number(level)} {Shipped.Name(level)}{(level.IsHard ? "  (hard)" : "")}  {level.CardDataList.Count}+{level.HandCardList.Count}",
                x,
                y + 14,
                SKTextAlign.Left,
                captions,
                ink
            );
            canvas.Save();
            canvas.Translate(x, y + Caption);
            canvas.Scale(Scale);
            canvas.ClipRect(new SKRect(0, 0, Width, Shown));
            Draw(canvas, level);
            canvas.Restore();
        }
        using var stream = File.Create(file);
        bitmap.Encode(stream, SKEncodedImageFormat.Png, 100);
    }

    private void Draw(SKCanvas canvas, CardPassData level)
    {
        if (Picture("backgrounds/" + CardPassDefine.TableOf(level.BgName)) is { } back)
        {
            var corner = new SKPoint((Width - BackdropWidth) / 2, (Height - BackdropHeight) / 2);
            canvas.DrawImage(back, SKRect.Create(corner, new SKSize(BackdropWidth, BackdropHeight)), Smooth);
        }
        using var strip = new SKPaint { Color = new SKColor(0x30123A63) };
        canvas.DrawRect(0, 0, Width, 85, strip);
        canvas.DrawRect(0, Height - 200, Width, 200, strip);

        canvas.Translate(Width / 2, Height / 2 - CardPassDefine.LayoutCenterY);
        canvas.Scale(CardPassDefine.LayoutScale);
        if (level.Layout.IsLong)
        {
            var left = level.Layout.Cards.Min(card => card.LocalPos.X);
            var right = level.Layout.Cards.Max(card => card.LocalPos.X);
            canvas.Scale(Math.Min(1, 2 * CardPassDefine.LayoutHalfWidth / (right - left)));
            canvas.Translate(-(left + right) / 2, 0);
        }
        var covered = level.Layout.Under.SelectMany(under => under).ToHashSet();
        for (var i = 0; i < level.Layout.Cards.Length; i++)
            Draw(canvas, level.Layout.Cards[i], isOpen: !covered.Contains(i), i);
        Ropes(canvas, level.Layout);
    }

    private void Draw(SKCanvas canvas, CardData card, bool isOpen, int number)
    {
        canvas.Save();
        canvas.Translate(card.LocalPos.X, -card.LocalPos.Y);
        canvas.RotateDegrees(-card.LocalEuler.Z);
        canvas.Scale(card.Kind.Scale);
        canvas.Translate(-CardPassDefine.CardWidth / 2, -CardPassDefine.CardHeight / 2);
        Draw(canvas, "cards/shadow", -12, -10);
        Draw(canvas, isOpen || !card.Kind.IsTurned ? "cards/front" : "cards/back-shell", 0, 0);
        // A value that is not fixed is dealt later: any will do here.
        if (isOpen && card.Kind.IsTurned)
            DrawValue(canvas, card.IsCardValueFix ? card.CardIndex : number * 29 % 52);
        if (Mark(card.Kind) is { } mark)
            Draw(canvas, mark, 0, 0);
        if (card.Kind is { Value: CardValue.Colour } or { Use: CardUse.Hangs })
        {
            using var ink = new SKPaint
            {
                IsAntialias = true,
                Color = card.PadLockType is PadLockType.Black or PadLockType.Spades or PadLockType.Plum
                    ? SKColors.Black
                    : SKColors.Red,
            };
            canvas.DrawCircle(90, 20, 14, ink);
        }
        canvas.Restore();
    }

    private void DrawValue(SKCanvas canvas, int code)
    {
        var suit = CardUtil.GetCardColor(code);
        using var ink = new SKPaint
        {
            IsAntialias = true,
            Color = CardUtil.IsRed(suit) ? new SKColor(0xFFD8324C) : new SKColor(0xFF25496F),
        };
        canvas.DrawText(CardUtil.RankOf(code), 8, 42, SKTextAlign.Left, ranks, ink);
        Draw(canvas, CardUtil.PictureOf(suit), 36, 76);
    }

    private static string? Mark(CardKind kind) =>
        kind.Use == CardUse.Hangs ? "level/padlock-closed"
        : kind.Mark is { } mark ? "cards/over-" + mark
        : kind is { Value: CardValue.Nothing, Picture: { } picture } ? picture
        : null;

    private static void Ropes(SKCanvas canvas, CardLayout layout)
    {
        using var rope = new SKPaint
        {
            IsAntialias = true,
            Color = new SKColor(0xFFB87540),
            StrokeWidth = 12,
            Style = SKPaintStyle.Stroke,
        };
        for (var i = 0; i < layout.Cards.Length; i++)
        {
            if (layout.Partner[i] <= i)
                continue;
            var from = layout.Cards[i].LocalPos;
            var to = layout.Cards[layout.Partner[i]].LocalPos;
            canvas.DrawLine(from.X, -from.Y, to.X, -to.Y, rope);
        }
    }

    private void Draw(SKCanvas canvas, string name, float x, float y)
    {
        if (Picture(name) is { } picture && Resources.Load<Engine.Drawing.Sprite>(name)?.Size is { } size)
            canvas.DrawImage(picture, SKRect.Create(new SKPoint(x, y), new SKSize(size.X, size.Y)), Smooth);
    }

    private SKImage? Picture(string name)
    {
        if (pictures.TryGetValue(name, out var known))
            return known;
        var file = Resources.FindFile("sprites/" + name, ".webp");
        var picture = file == null ? null : SKImage.FromEncodedData(file);
        pictures[name] = picture;
        return picture;
    }

    public void Dispose()
    {
        foreach (var picture in pictures.Values)
            picture?.Dispose();
        ranks.Dispose();
        captions.Dispose();
    }
}
