using System.Numerics;
using Game.Cards.Rules;

namespace Levels;

/// <summary>
/// Finds layouts that a player would take for one she has played before, also when moved or mirrored: card by card, and by
/// their outlines, which is all that one sees of a heap.
/// </summary>
public static class Repeats
{
    // Two cards lie alike within this distance and tilt; two layouts are alike when this share of the larger one's cards do.
    private const float Near = 30;
    private const float NearTilt = 15;
    private const float Alike = 0.8f;

    // Two outlines are alike when they share this part of what they cover together. Neighbours may share less.
    private const float AlikeOutline = 0.8f;
    private const float AlikeNeighbour = 0.7f;
    private const int Neighbours = 10;

    public static IEnumerable<string> Find(IReadOnlyList<CardPassData> levels)
    {
        var names = levels.Select(Shipped.Name).ToArray();
        var shapes = levels.Select(level => Centred(level.CardDataList)).ToList();
        var outlines = levels.AsParallel().AsOrdered().Select(static level => new Outline(level.CardDataList)).ToArray();
        for (var later = 0; later < levels.Count; later++)
        {
            var mirrored = Array.ConvertAll(shapes[later], card => (card.At with { X = -card.At.X }, -card.Tilt));
            for (var earlier = 0; earlier < later; earlier++)
            {
                var most = later - earlier <= Neighbours ? AlikeNeighbour : AlikeOutline;
                if (AreAlike(shapes[later], shapes[earlier]) || AreAlike(mirrored, shapes[earlier]))
                    yield return $"Level {Name(levels[later])} nearly repeats level {Name(levels[earlier])}.";
                else if (
                    levels[later].Layout.IsLong == levels[earlier].Layout.IsLong
                    && outlines[later].Shared(outlines[earlier]) > most
                )
                    yield return $"Level {Name(levels[later])} has the outline of level {Name(levels[earlier])}.";
                else if (levels[later].Id < CardPassModle.FirstBranchPassId && names[later] == names[earlier])
                    yield return $"Level {Name(levels[later])} has the name of level {Shipped.Number(levels[earlier])}.";
            }
        }
    }

    private static string Name(CardPassData level) => $"{Shipped.Number(level)} ({Shipped.Name(level)})";

    private static (Vector2 At, float Tilt)[] Centred(List<CardData> layout)
    {
        var cards = layout
            .Where(card => card.Kind.IsLaid)
            .Select(card => (At: new CardBox(card).Middle, Tilt: card.LocalEuler.Z))
            .ToArray();
        var middle = cards.Aggregate(Vector2.Zero, (sum, card) => sum + card.At) / cards.Length;
        return Array.ConvertAll(cards, card => (card.At - middle, card.Tilt));
    }

    private static bool AreAlike((Vector2 At, float Tilt)[] one, (Vector2 At, float Tilt)[] other)
    {
        // How many cards of the one may still lie otherwise.
        var spare = one.Length - (int)MathF.Ceiling(Alike * Math.Max(one.Length, other.Length));
        for (var i = 0; i < one.Length && spare >= 0; i++)
            if (!Holds(other, one[i]))
                spare--;
        return spare >= 0;
    }

    private static bool Holds((Vector2 At, float Tilt)[] shape, (Vector2 At, float Tilt) card)
    {
        foreach (var (at, tilt) in shape)
            if (
                Vector2.DistanceSquared(at, card.At) <= Near * Near
                && Math.Abs(MathF.IEEERemainder(tilt - card.Tilt, 180)) <= NearTilt
            )
                return true;
        return false;
    }
}
