/*
 * Builds each level as a tree of engine nodes, draws the tree scaled down into its own cell of a
 * grid, and writes the grid as one PNG. Save owns the bitmap and goes through the levels in order:
 * Lay builds a table, one frame passes, the table is drawn and then destroyed before the next. Lay
 * deals the level by the game's own rules but makes views only for the cards on the layout. It
 * reads Shipped.Global, so Shipped.Load must run first.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.UI;
using Game.Cards.Level;
using Game.Cards.Rules;
using SkiaSharp;

namespace Levels;

/// <summary>
/// Draws many layouts on one picture, each as the screen shows it before the first move; long ones whole, and smaller.
/// </summary>
public static class Sheet
{
    private const float Scale = 0.32f;
    private const float Width = 1334;
    private const float Height = 750;
    private const float Gap = 10;
    private const float Caption = 20;

    private const float BackdropWidth = 1625;
    private const float BackdropHeight = 966;

    // The strips at the top and at the foot that the game needs for itself.
    private const float Counters = 85;
    private const float Hand = 200;

    // Below this lies only the hand.
    private const float Shown = 600;

    /// <summary>
    /// A cell is 1334 * 0.32 = 426.88 pixels wide, and 600 * 0.32 = 192 high with 20 more for its
    /// caption. Three columns with their gaps make 3 * 436.88 + 10, cut to 1320 pixels.
    /// </summary>
    public static void Save(IReadOnlyList<(CardPassData Level, string Name)> levels, int columns, string file)
    {
        // Rounds up, so that a last row that is not full still gets its place: 7 levels in 3
        // columns make (7 + 2) / 3 = 3 rows. The number of columns must not be 0.
        var rows = (levels.Count + columns - 1) / columns;
        using var bitmap = new SKBitmap(
            (int)(columns * (Width * Scale + Gap) + Gap),
            (int)(rows * (Shown * Scale + Gap + Caption) + Gap)
        );
        using var canvas = new SKCanvas(bitmap);
        using var ink = new SKPaint { IsAntialias = true, Color = new SKColor(0xFF17406E) };
        using var bold = SKTypeface.FromFile(Path.Combine(AppContext.BaseDirectory, "fonts", "Roboto-Bold.ttf"));
        using var captions = new SKFont(bold, 16);
        canvas.Clear(new SKColor(0xFFFFF3DC));
        for (var i = 0; i < levels.Count; i++)
        {
            var x = Gap + i % columns * (Width * Scale + Gap);
            var y = Gap + i / columns * (Shown * Scale + Gap + Caption);
            var (level, name) = levels[i];
            canvas.DrawText(
                $"{Shipped.Number(level)} {name}{(level.IsHard ? "  (hard)" : "")}  {level.CardDataList.Count}+{LevelHand.Of(level).OnFirstTry}",
                x,
                y + 14,
                SKTextAlign.Left,
                captions,
                ink
            );
            canvas.Save();
            // The table is drawn at its full height of 750, and the clip cuts off the lowest 150.
            // Of the hand's strip, 200 high, only the upper 50 stay visible; without the clip the
            // rest would run into the caption below.
            canvas.ClipRect(SKRect.Create(x, y + Caption, Width * Scale, Shown * Scale));
            var table = Lay(level);
            // The ropes come to hang.
            Host.Frame(1 / 60f);
            // The table's origin is its centre, so the middle comes from the full Height and not
            // from Shown. The scale below is negative in Y because the table's Y points up and the
            // picture's points down.
            var middle = new Vector2(x, y + Caption) + new Vector2(Width, Height) * Scale / 2;
            Renderer.Draw(canvas, table, Matrix3x2.CreateScale(Scale, -Scale) * Matrix3x2.CreateTranslation(middle));
            table.Destroy();
            canvas.Restore();
        }
        using var stream = File.Create(file);
        bitmap.Encode(stream, SKEncodedImageFormat.Png, 100);
    }

    /// <summary>Lays the level out with the game's own cards, before the first move.</summary>
    private static GameObject Lay(CardPassData pass)
    {
        var table = new GameObject("Table") { Size = new Vector2(Width, Height) };
        var back = new GameObject("Back", table) { Size = new Vector2(BackdropWidth, BackdropHeight) };
        back.Add<Image>().Show("backgrounds/" + CardPassDefine.TableOf(pass.BgName));
        // Positions count from the table's centre: (750 - 85) / 2 = 332.5 puts this strip against
        // the upper edge at 375, and the next one ends at -375.
        AddStrip(table, (Height - Counters) / 2, Counters);
        AddStrip(table, (Hand - Height) / 2, Hand);
        var layout = new GameObject("Layout", table)
        {
            Position = new Vector2(0, CardPassDefine.LayoutCenterY),
            Scale = new Vector2(CardPassDefine.LayoutScale),
        };
        if (pass.Layout.IsLong)
        {
            var left = pass.Layout.Cards.Min(card => card.LocalPos.X);
            var right = pass.Layout.Cards.Max(card => card.LocalPos.X);
            // Shrinks a long layout until its outermost card centres fit twice the half width; Min
            // keeps a narrow one from being enlarged. A layout three times too wide gets a third
            // of the usual scale.
            var scale = CardPassDefine.LayoutScale * Math.Min(1, 2 * CardPassDefine.LayoutHalfWidth / (right - left));
            layout.Scale = new Vector2(scale);
            // The shift is in the table's units, so the middle is scaled first. With cards from
            // -100 to 500 and a scale of 0.5, the layout moves 200 * 0.5 = 100 to the left.
            layout.Position -= new Vector2((left + right) / 2 * scale, 0);
        }
        var level = new CardLevel(pass, Shipped.Global);
        level.Start(seed: 1);
        var template = Resources.Load<GameObject>(CardTable.CardPath)!;
        var views = new Dictionary<Card, CardNormal>();
        foreach (var card in level.Cards)
        {
            if (card.Place is not (CardPlace.Layout or CardPlace.Fence))
                continue;
            var view = GameObject.Instantiate(template, layout).Add<CardNormal>();
            view.Take(card, CardTable.LayoutPoseOf(card), CardLook.Of(level, card));
            views[card] = view;
        }
        // Runs after all views exist, because a rope needs both of its ends. Both cards of a pair
        // come by here, and comparing the ids lets only the lower one make the rope. The partner
        // must lie on the layout too, or the lookup throws.
        foreach (var (card, view) in views)
            if (level.RopePartner(card) is { } partner && partner.Id > card.Id)
                RopeBridge.Create(view.Node, views[partner].Node, layout);
        return table;
    }

    private static void AddStrip(GameObject table, float middle, float height) =>
        new GameObject("Strip", table) { Size = new Vector2(Width, height), Position = new Vector2(0, middle) }
            .Add<Image>()
            .Color = new Color(18, 58, 99, 48);
}
