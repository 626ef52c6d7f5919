using Game.Cards.Rules;

namespace Levels;

/// <summary>
/// Looks at a layout as a player would: is everything on the table, does one see what lies on what, can it be cleared?
/// </summary>
public static class LayoutCheck
{
    // A card that covers another does so by this much, and leaves this share of it to be seen.
    private const float LeastOverlap = 13;
    private const float LeastSeen = 0.09f;
    private const int LeastOpen = 4;
    private const int MostTilt = 60;
    private const int LongestRope = 300;

    public static IEnumerable<string> Faults(CardLayout layout)
    {
        foreach (var problem in layout.Problems)
            yield return problem;
        var stuck = DeadEnds.Find(layout);
        if (stuck.Count > 0)
            yield return $"play comes to a dead end at {string.Join(" and ", stuck.Select(Name))}";

        var cards = layout.Cards;
        var boxes = Array.ConvertAll(cards, card => new CardBox(card));
        var halfWidth = layout.IsLong ? float.PositiveInfinity : CardPassDefine.LayoutHalfWidth;
        for (var i = 0; i < cards.Length; i++)
        {
            var card = cards[i];
            if (Math.Abs(card.LocalPos.X) > halfWidth || Math.Abs(card.LocalPos.Y) > Height(card))
                yield return $"{Name(card)} lies outside the table";
            if (card is { Kind.Use: CardUse.Hangs, PadLockType: PadLockType.Plum })
                yield return $"{Name(card)} asks for clubs, and the spades booster leaves none";
            if (card.Kind.Use == CardUse.Hangs)
                continue;
            foreach (var low in layout.Under[i])
                if (!card.Kind.Waits && !cards[low].Kind.Waits && !boxes[i].Overlaps(boxes[low], LeastOverlap))
                    yield return $"{Name(card)} covers {Name(cards[low])} by a hair";
            if (!card.Kind.Waits && Seen(layout, i) < LeastSeen)
                yield return $"{Name(card)} is hidden";
            if (card is { InitState: CardState.Back, Kind.IsTurned: true } && !layout.Under.Any(under => under.Contains(i)))
                yield return $"{Name(card)} lies uncovered but starts face down";
            if (card.Kind.Waits && !layout.Under.Any(under => under.Contains(i)))
                yield return $"{Name(card)} lies open and would be paid at once";
        }
    }

    /// <summary>Faults that do not stop play but spoil it; levels of the chapters are checked for these too.</summary>
    public static IEnumerable<string> Blemishes(CardLayout layout)
    {
        var open = Array.FindAll(layout.Cards, card => card.InitState == CardState.ReturnNormal);
        if (open.Length < LeastOpen)
            yield return $"only {open.Length} cards lie open";
        foreach (var card in open.Where(card => Math.Abs(card.LocalEuler.Z) > MostTilt))
            yield return $"{Name(card)} starts open and lies on its side";
        foreach (var padLock in layout.Cards.Where(card => card.Kind.Use == CardUse.Hangs))
            if (
                layout.Cards.Any(card =>
                    card.Kind.Use != CardUse.Hangs && new CardBox(padLock).Overlaps(new CardBox(card), LeastOverlap)
                )
            )
                yield return $"{Name(padLock)} hangs over a card";
        for (var i = 0; i < layout.Cards.Length; i++)
        {
            if (layout.Partner[i] <= i)
                continue;
            var from = layout.Cards[i].LocalPos;
            var to = layout.Cards[layout.Partner[i]].LocalPos;
            if (float.Hypot(from.X - to.X, from.Y - to.Y) > LongestRope)
                yield return $"the rope of {Name(layout.Cards[i])} runs across the table";
        }
    }

    /// <summary>How far up and down the card's middle may lie. A big card would reach under the counters or the hand.</summary>
    public static float Height(CardData card) =>
        MathF.Ceiling(CardPassDefine.LayoutHalfHeight - (card.Kind.Scale - 1) * CardPassDefine.CardHeight / 2);

    private static string Name(CardData card) => $"{card.CardType} at {card.LocalPos.X},{card.LocalPos.Y}";

    /// <summary>The share of a card that no other hides.</summary>
    private static float Seen(CardLayout layout, int number)
    {
        const int Columns = 12;
        const int Rows = 16;
        var card = new CardBox(layout.Cards[number]);
        var above = layout
            .Cards.Where((top, place) => top.Kind.IsLaid && layout.Under[place].Contains(number))
            .Select(static top => new CardBox(top))
            .ToList();
        var seen = 0;
        for (var column = 0; column < Columns; column++)
        for (var row = 0; row < Rows; row++)
        {
            var x = ((column + 0.5f) / Columns - 0.5f) * CardPassDefine.CardWidth;
            var y = ((row + 0.5f) / Rows - 0.5f) * CardPassDefine.CardHeight;
            if (!above.Exists(top => top.Holds(card.Middle + x * card.Across + y * card.Up)))
                seen++;
        }
        return seen / (float)(Columns * Rows);
    }
}
