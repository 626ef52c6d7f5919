namespace Game.Cards.Rules;

/// <summary>
/// The part of the layout that the player can reach: padlock masks hide a side, and a long layout ends at the screen's edge.
/// </summary>
public sealed partial class CardLevel
{
    private CardArea area;
    private float longRight;
    private PadLockData? nextRight;
    private PadLockData? nextLeft;

    /// <summary>The innermost group on that side that still has closed padlocks; its mask is shown.</summary>
    public PadLockData? NextGroup(CardInvalidDirect side) => side == CardInvalidDirect.Right ? nextRight : nextLeft;

    /// <summary>How far a long layout has scrolled: add it to the x of each card, padlock and mask.</summary>
    public int LayoutScroll => now.Scroll;

    /// <summary>Where the end sign of a long layout stands; at <see cref="CardPassDefine.LongLast"/> it is on screen.</summary>
    public int LayoutEnd => now.EndX;

    /// <summary>Whether an obstacle had to give way in this game: a fault of the layout, which its checks must find.</summary>
    public bool WasStuck { get; private set; }

    /// <summary>Whether a card lies in the part that padlocks and screen leave open.</summary>
    public bool InArea(Card card) => area.Holds(card);

    /// <summary>Whether a card of a long layout has come on screen far enough to be played.</summary>
    public bool IsOnScreen(Card card) => card.Data.LocalPos.X <= longRight;

    private void ResetAreas()
    {
        WasStuck = false;
        if (layout.IsLong)
        {
            now.Scroll = CardPassDefine.LongFront - (int)MathF.Round(LeftmostX());
            PlaceEnd();
        }
        FindAreas();
    }

    private void FindAreas()
    {
        longRight = layout.IsLong ? CardPassDefine.LongValidRight - now.Scroll : float.PositiveInfinity;
        nextRight = null;
        nextLeft = null;
        foreach (var group in layout.Groups)
            if (!IsComplete(group.Id))
            {
                if (group.Side == CardInvalidDirect.Right)
                    nextRight ??= group;
                else
                    nextLeft ??= group;
            }
        area = new CardArea(
            nextLeft?.MaskX ?? float.NegativeInfinity,
            Math.Min(nextRight?.MaskX ?? float.PositiveInfinity, longRight)
        );
    }

    private bool IsComplete(int group)
    {
        foreach (var card in LayoutCards)
            if (card.Place == CardPlace.Fence && card.Group == group)
                return false;
        return true;
    }

    /// <summary>The closed padlocks whose turn it is, first those on the right; on long layouts only those on screen.</summary>
    private List<Card> ClosedPadLocks(bool offScreenToo = false)
    {
        var closed = new List<Card>();
        ReadOnlySpan<PadLockData?> next = [nextRight, nextLeft];
        foreach (var group in next)
        foreach (var card in LayoutCards)
            if (card.Place == CardPlace.Fence && card.Group == group?.Id && (offScreenToo || card.Data.LocalPos.X <= longRight))
                closed.Add(card);
        return closed;
    }

    private Card? FindPadLock(Card played) =>
        layout.Groups.Length == 0 ? null : ClosedPadLocks().Find(padLock => CardUtil.CheckPadLockUnlock(padLock, played));

    private void OpenPadLock(Card padLock, Card? by)
    {
        padLock.Place = CardPlace.Gone;
        Tell(StepKind.PadLockOpened, padLock, by);
        if (!IsComplete(padLock.Group))
            return;
        Tell(StepKind.GroupOpened, padLock, amount: padLock.Group);
        FindAreas();
    }

    /// <summary>
    /// The codes worth dealing because they open a padlock that no open card can open;
    /// the full deck when there is no such padlock or chance leaves the deal alone.
    /// </summary>
    private ulong PadLockOpeners()
    {
        if (nextRight is null && nextLeft is null)
            return CardHeap.FullDeck;
        var hopeless = HopelessPadLocks();
        if (hopeless.Count == 0)
            return CardHeap.FullDeck;
        // While many cards are still face down, one of them may open it: then chance decides whether the deal helps.
        var areManyFaceDown = hopeless.Count + 1 < FaceDownCount(inAreaOnly: true);
        if (areManyFaceDown && random.Range(1, 10000) > CardPassDefine.PadLockRandomCheatValue)
            return CardHeap.FullDeck;
        var openers = 0UL;
        for (var code = 0; code < CardHeap.DeckSize; code++)
            if (hopeless.Exists(padLock => CardUtil.CheckPadLockUnlock(padLock, code)))
                openers |= 1UL << code;
        return openers;
    }

    /// <summary>The closed padlocks that no open card can open.</summary>
    private List<Card> HopelessPadLocks()
    {
        var hopeless = ClosedPadLocks();
        ReadOnlySpan<PadLockData?> next = [nextRight, nextLeft];
        foreach (var card in LayoutCards)
        {
            if (!card.FaceUp || card.Place != CardPlace.Layout || !card.Kind.IsPlayable || !InArea(card))
                continue;
            // One card can open one padlock on each side.
            foreach (var group in next)
            {
                var opened = hopeless.FindIndex(padLock =>
                    padLock.Group == group?.Id && CardUtil.CheckPadLockUnlock(padLock, card)
                );
                if (opened >= 0)
                    hopeless.RemoveAt(opened);
            }
        }
        return hopeless;
    }

    /// <summary>Brings the leftmost card of a long layout to the front, but never scrolls past the end.</summary>
    private void Scroll()
    {
        if (!layout.IsLong)
            return;
        var left = LeftmostX();
        // The exact distance decides whether it scrolls; then it scrolls by whole units.
        if (Math.Abs(CardPassDefine.LongFront - now.Scroll - left) <= CardPassDefine.LongSlack)
            return;
        var gap = CardPassDefine.LongFront - now.Scroll - (int)MathF.Round(left);
        // The end of the layout may be nearer than that.
        var rest = Math.Max(now.EndX - CardPassDefine.LongLast, 0);
        ScrollBy(Math.Max(gap, -rest));
    }

    /// <summary>Scrolls to the left, where the distance is negative; a layout never scrolls back.</summary>
    private void ScrollBy(int distance)
    {
        if (distance >= 0)
            return;
        now.Scroll += distance;
        now.EndX += distance;
        FindAreas();
        Tell(StepKind.Scrolled, amount: distance);
        if (now.EndX <= CardPassDefine.LongLast)
            Tell(StepKind.EndReached);
    }

    /// <summary>The end sign stands 200 behind the last card.</summary>
    private void PlaceEnd()
    {
        var right = float.NegativeInfinity;
        foreach (var card in LayoutCards)
            if (card.Place == CardPlace.Layout)
                right = Math.Max(right, card.Data.LocalPos.X);
        now.EndX =
            now.LayoutLeft == 0
                ? CardPassDefine.LongLast
                : Math.Max((int)MathF.Round(right) + 200 + now.Scroll, CardPassDefine.LongLast);
    }

    private float LeftmostX()
    {
        var left = float.PositiveInfinity;
        foreach (var card in LayoutCards)
            if (card.Place == CardPlace.Layout)
                left = Math.Min(left, card.Data.LocalPos.X);
        return now.LayoutLeft == 0 ? 0 : left;
    }

    /// <summary>
    /// When no card that is left could ever be played, whatever is drawn, the obstacles are removed: padlocks open, the layout
    /// scrolls on, ropes come off, keys and locks become plain cards. So no level can lock up.
    /// </summary>
    private void FreeStuckCards()
    {
        while (now.LayoutLeft > 0 && !IsAnythingFree())
        {
            WasStuck = true;
            // Cards that were dealt face down wait for the first play, but not for ever.
            Reveal();
            if (now.LayoutLeft == 0 || IsAnythingFree())
                return;
            var closed = ClosedPadLocks(offScreenToo: true);
            if (closed.Count > 0)
                foreach (var padLock in closed)
                    OpenPadLock(padLock, null);
            else if (!ScrollToFreeCard())
                foreach (var card in LayoutCards)
                    if (card.Place == CardPlace.Layout && card.Kind.Use is CardUse.Tied or CardUse.Paired)
                        MakePlain(card, null);
            Reveal();
        }
    }

    private bool IsAnythingFree()
    {
        foreach (var card in LayoutCards)
            if (
                card.Place == CardPlace.Layout
                && InReach(card)
                && (card.Kind.Use != CardUse.Paired || FindLock(card) is not null)
            )
                return true;
        return false;
    }

    private bool ScrollToFreeCard()
    {
        var nearest = float.PositiveInfinity;
        foreach (var card in LayoutCards)
            if (card.Place == CardPlace.Layout && card.Covers == 0 && card.Data.LocalPos.X > longRight)
                nearest = Math.Min(nearest, card.Data.LocalPos.X);
        if (float.IsPositiveInfinity(nearest))
            return false;
        ScrollBy((int)MathF.Floor(longRight - nearest));
        return true;
    }

    private void MakePlain(Card card, Card? cause)
    {
        if (card.Kind.Use == CardUse.Paired)
        {
            card.FaceUp = false;
            card.Code = Card.Undrawn;
            // The number of a key or a lock is none that a plain card could have.
            if (card.Drawn < 0)
                card.Drawn = Card.Undrawn;
        }
        card.Type = CardType.Normal;
        Tell(StepKind.BecamePlain, card, cause);
    }
}
