using System.Numerics;
using Game.Cards.Rules;

namespace Levels;

/// <summary>
/// Cards either lie clearly on each other or not at all: what overlaps by a hair is moved apart, or closer when it
/// nearly covers, a little for each card, so that symmetric shapes stay symmetric.
/// </summary>
internal static class Spacing
{
    // The overlaps that cards are brought to.
    private const float Apart = 0;
    private const float Covering = 15;
    private const int Rounds = 200;

    // Cards whose middles are further apart cannot touch.
    private const float Furthest = 220;

    /// <summary>Overlaps below <paramref name="between"/> are undone, deeper ones made clear.</summary>
    public static void Settle(List<CardData> cards, float between)
    {
        var moves = new Vector2[cards.Count];
        for (var round = 0; round < Rounds; round++)
        {
            Array.Clear(moves);
            var moved = false;
            var boxes = cards.ConvertAll(static card => new CardBox(card));
            for (var i = 0; i < cards.Count; i++)
            for (var j = 0; j < i; j++)
            {
                var overlap = Overlap(boxes[i], boxes[j]);
                // Nearly apart and nearly covering are good enough: places are rounded in the end.
                if (overlap.LengthSquared() is <= 0.8f * 0.8f or >= (Covering - 1) * (Covering - 1))
                    continue;
                var depth = overlap.Length();
                var push = overlap / depth * (depth < between ? depth - Apart : depth - Covering) / 2;
                moves[i] += push;
                moves[j] -= push;
                moved = true;
            }
            if (!moved)
                break;
            for (var i = 0; i < cards.Count; i++)
                cards[i].LocalPos = new(cards[i].LocalPos.X + moves[i].X, cards[i].LocalPos.Y + moves[i].Y, 0);
        }
        foreach (var card in cards)
            card.LocalPos = new(MathF.Round(card.LocalPos.X), MathF.Round(card.LocalPos.Y), 0);
    }

    /// <summary>The shortest way to move the first card off the second; zero when they are apart.</summary>
    private static Vector2 Overlap(CardBox first, CardBox second)
    {
        var between = first.Middle - second.Middle;
        if (between.LengthSquared() > Furthest * Furthest)
            return default;
        var shortest = new Vector2(float.MaxValue);
        foreach (var side in (ReadOnlySpan<Vector2>)[first.Across, first.Up, second.Across, second.Up])
        {
            var distance = Vector2.Dot(between, side);
            var depth = first.Reach(side) + second.Reach(side) - Math.Abs(distance);
            if (depth <= 0)
                return default;
            if (depth * depth < shortest.LengthSquared() - 0.01f)
                shortest = side * (distance < 0 ? -depth : depth);
        }
        return shortest;
    }
}
