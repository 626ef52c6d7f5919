using System.Numerics;
using Game.Cards.Rules;

namespace Levels;

/// <summary>
/// Brings a sketch to the middle of the table, and draws it together when corners would reach under the counters or the hand.
/// </summary>
internal static class Framing
{
    // Room for the spacing, which may still grow.
    private const float Spare = 4;

    public static void Fit(LevelDesign level)
    {
        if (level.Cards.Count == 0)
            return;
        var x = level.IsLong
            ? (Scale: 1, Shift: CardPassDefine.LongFront - level.Cards.Min(card => card.LocalPos.X))
            : Fit(level.Cards, Vector2.UnitX, CardPassDefine.LayoutHalfWidth, CardPassDefine.CardWidth / 2);
        var y = Fit(level.Cards, Vector2.UnitY, CardPassDefine.LayoutHalfHeight, CardPassDefine.CardHeight / 2);
        LayoutPoint Moved(LayoutPoint at) => new(MathF.Round(at.X * x.Scale + x.Shift), MathF.Round(at.Y * y.Scale + y.Shift), 0);
        foreach (var card in level.Cards)
            card.LocalPos = Moved(card.LocalPos);
        for (var i = 0; i < level.Kinds.Count; i++)
            level.Kinds[i] = level.Kinds[i] with { Spots = [.. level.Kinds[i].Spots.Select(Moved)] };
    }

    private static (float Scale, float Shift) Fit(List<CardData> cards, Vector2 axis, float half, float upright)
    {
        // More: how much further a turned or large card reaches than an upright one, whatever the scale.
        var spans = cards
            .ConvertAll(static card => new CardBox(card))
            .ConvertAll(card => (At: Vector2.Dot(axis, card.Middle), More: Math.Max(card.Reach(axis) - upright, 0)));
        for (var percent = 100; ; percent--)
        {
            var scale = percent / 100f;
            var least = spans.Min(span => span.At * scale - span.More);
            var most = spans.Max(span => span.At * scale + span.More);
            if (most - least <= 2 * (half - Spare))
                return (scale, -(least + most) / 2);
        }
    }
}
