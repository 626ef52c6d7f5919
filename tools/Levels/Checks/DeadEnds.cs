using Game.Cards.Rules;

namespace Levels;

/// <summary>
/// Clears a layout as a player would who always draws the card she needs. What is left even then can never be played:
/// a key on its lock, ropes that hold each other, a partner beyond the screen's edge, a fence with too few cards before it.
/// </summary>
public static class DeadEnds
{
    // The part of a long layout that is surely on screen, counted from its leftmost card.
    private const float LongView = CardPassDefine.LongValidRight - CardPassDefine.LongFront - CardPassDefine.LongSlack;

    /// <summary>The uncovered cards of the first dead end that any order of keys leads to; empty when there is none.</summary>
    public static List<CardData> Find(CardLayout layout) =>
        Find(layout, [.. Enumerable.Range(0, layout.Cards.Length).Where(i => layout.Cards[i].Kind.IsLaid)], 0);

    private static List<CardData> Find(CardLayout layout, HashSet<int> left, int played)
    {
        var cards = layout.Cards;
        while (left.Count > 0)
        {
            var uncovered = left.Except(left.SelectMany(card => layout.Under[card])).ToList();
            var (least, most) = Area(layout, left, played);
            var free = uncovered.FindAll(card => cards[card].LocalPos.X >= least && cards[card].LocalPos.X <= most);
            var playable = free.FindAll(card =>
                cards[card].Kind.Use != CardUse.Paired && (layout.Partner[card] < 0 || free.Contains(layout.Partner[card]))
            );
            if (playable.Count == 0)
            {
                // Only keys can help now: she tries each on each lock, and plays on from there.
                var endings = (
                    from key in free
                    where cards[key].CardType == CardType.KeyCard
                    from keyLock in free
                    where cards[keyLock].CardType == CardType.LockCard
                    select Find(layout, [.. left.Except([key, keyLock])], played)
                ).ToList();
                return endings.Count == 0 ? uncovered.ConvertAll(card => cards[card]) : endings.MaxBy(ending => ending.Count)!;
            }
            left.ExceptWith(playable);
            played += playable.Count(card => cards[card].Kind.Use is not (CardUse.AtOnce or CardUse.Digs));
        }
        return [];
    }

    /// <summary>The part of the table that is in reach: each played card opens one padlock at most, the inner fences first.</summary>
    private static (float Least, float Most) Area(CardLayout layout, HashSet<int> left, int played)
    {
        var least = float.NegativeInfinity;
        var most = layout.IsLong ? left.Min(card => layout.Cards[card].LocalPos.X) + LongView : float.PositiveInfinity;
        var padlocks = 0;
        foreach (var group in layout.Groups)
        {
            padlocks += layout.Cards.Count(card => card.Kind.Use == CardUse.Hangs && card.CardParam == group.Id);
            var isOpen = played >= padlocks;
            if (isOpen)
                continue;
            if (group.Side == CardInvalidDirect.Left)
                least = Math.Max(least, group.MaskX);
            else
                most = Math.Min(most, group.MaskX);
        }
        return (least, most);
    }
}
