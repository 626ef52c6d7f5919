namespace Game.Cards.Rules;

/// <summary>
/// A layout made ready for play. It never changes, so thousands of games (and threads) share one. A card that cannot work becomes
/// a plain one, and <see cref="Problems"/> says why.
/// </summary>
public sealed class CardLayout
{
    /// <summary>Overlaps narrower than this are touching edges, not cover.</summary>
    private const float Touch = 2;

    private readonly List<string> problems = [];

    public CardLayout(IEnumerable<CardData> cards, bool isLong)
    {
        IsLong = isLong;
        Cards = [.. Kept(cards).OrderBy(card => card.CardSort)];
        RepairKinds();
        Under = Cover();
        Partner = Ropes();
        BalanceKeys();
        TurnCovered();
        Groups = Masks();
    }

    public bool IsLong { get; }

    /// <summary>From the bottom to the top.</summary>
    public CardData[] Cards { get; }

    /// <summary>For each card those that it covers.</summary>
    public int[][] Under { get; }

    /// <summary>The card at the other end of a rope, -1 without rope.</summary>
    public int[] Partner { get; }

    /// <summary>Padlock groups, on each side the innermost first.</summary>
    public PadLockData[] Groups { get; }

    public IReadOnlyList<string> Problems => problems;

    /// <summary>Copies of the cards, bottom to top, of which those that nothing covers start open.</summary>
    public static List<CardData> OpenUncovered(IEnumerable<CardData> cards)
    {
        var sorted = cards.Select((card, i) => card with { CardSort = i }).ToList();
        var layout = new CardLayout(sorted, isLong: false);
        var covered = layout.Under.SelectMany(under => under).ToHashSet();
        for (var i = 0; i < layout.Cards.Length; i++)
            if (!covered.Contains(i))
                // The layout may have left some cards out: CardSort tells which one this is in the list.
                sorted[layout.Cards[i].CardSort].InitState = CardState.ReturnNormal;
        return sorted;
    }

    /// <summary>Cards for the hand, of which only the last lies open.</summary>
    public static List<CardData> Hand(int count)
    {
        var hand = new List<CardData>();
        for (var i = 0; i < count; i++)
            hand.Add(new CardData { CardSort = i, InitState = i == count - 1 ? CardState.ReturnNormal : CardState.Back });
        return hand;
    }

    /// <summary>Copies of the cards, without those that cannot lie in a layout.</summary>
    private List<CardData> Kept(IEnumerable<CardData> cards)
    {
        var kept = new List<CardData>();
        foreach (var each in cards)
        {
            var card = each with { };
            if (!Enum.IsDefined(card.CardType))
            {
                problems.Add($"card {card.CardSort}: unknown kind {(int)card.CardType}, played as a plain card");
                card.CardType = CardType.Normal;
            }
            if (card.Kind.Use == CardUse.Given)
                problems.Add($"card {card.CardSort}: {card.CardType} cannot lie in a layout, left out");
            else if (card.Kind.Use == CardUse.Hangs && !CanOpen(card))
                problems.Add($"padlock {card.CardSort}: nothing can open it, left out");
            else
                kept.Add(card);
        }
        return kept;
    }

    private static bool CanOpen(CardData padLock) =>
        padLock.PadLockType switch
        {
            PadLockType.RedValue or PadLockType.BlackValue or PadLockType.Value => padLock.IsCardValueFix
                && CardUtil.IsInDeck(padLock.CardIndex),
            >= PadLockType.Red and <= PadLockType.Square => true,
            _ => false,
        };

    private void RepairKinds()
    {
        foreach (var card in Cards)
        {
            var isColor = card.PadLockType is >= PadLockType.Red and <= PadLockType.Square;
            var isDrawnLater = card.Kind.Use == CardUse.Digs && card.PadLockType == PadLockType.RandomColor;
            if (card.Kind.Value == CardValue.Colour && !isColor && !isDrawnLater)
                MakePlain(card, "no card meets its colour");
            if (card.Kind.HasCountdown && card.CardParam < 1)
                MakePlain(card, "it has no countdown");
        }
    }

    private int[][] Cover()
    {
        var boxes = Array.ConvertAll(Cards, card => new CardBox(card));
        var under = new int[Cards.Length][];
        var found = new List<int>();
        for (var top = 0; top < Cards.Length; top++)
        {
            found.Clear();
            for (var low = 0; low < top; low++)
                if (!Hangs(top) && !Hangs(low) && boxes[top].Overlaps(boxes[low], Touch))
                    found.Add(low);
            under[top] = [.. found];
        }
        return under;

        bool Hangs(int card) => Cards[card].Kind.Use == CardUse.Hangs;
    }

    private int[] Ropes()
    {
        var partner = new int[Cards.Length];
        Array.Fill(partner, -1);
        var ropes = Enumerable.Range(0, Cards.Length).Where(i => Cards[i].Kind.Use == CardUse.Tied);
        foreach (var rope in ropes.GroupBy(i => Cards[i].CardParam))
        {
            var ends = rope.ToArray();
            if (ends.Length != 2)
                // The cards still fit each other, but no rope ties them.
                problems.AddRange(ends.Select(end => $"card {Cards[end].CardSort}: its rope has {ends.Length} ends, left out"));
            else if (!Covers(ends[1], ends[0]))
            {
                partner[ends[0]] = ends[1];
                partner[ends[1]] = ends[0];
            }
            else
                foreach (var end in ends)
                    MakePlain(Cards[end], "one end of its rope covers the other");
        }
        return partner;
    }

    /// <summary>Whether a card lies on another, directly or through cards between them.</summary>
    private bool Covers(int top, int low)
    {
        var below = new bool[top + 1];
        below[top] = true;
        for (var card = top; card > low; card--)
            if (below[card])
                foreach (var under in Under[card])
                    below[under] = true;
        return below[low];
    }

    private void BalanceKeys()
    {
        var keys = Array.FindAll(Cards, card => card.CardType == CardType.KeyCard);
        var locks = Array.FindAll(Cards, card => card.CardType == CardType.LockCard);
        var pairs = Math.Min(keys.Length, locks.Length);
        foreach (var single in keys.Skip(pairs).Concat(locks.Skip(pairs)))
            MakePlain(single, single.CardType == CardType.KeyCard ? "no lock for it" : "no key for it");
    }

    /// <summary>Open cards can be played, so only uncovered ones may start open.</summary>
    private void TurnCovered()
    {
        var covered = new HashSet<int>();
        for (var top = 0; top < Cards.Length; top++)
            if (!Cards[top].Kind.Waits)
                covered.UnionWith(Under[top]);
        foreach (var card in covered)
            if (Cards[card].InitState == CardState.ReturnNormal)
            {
                problems.Add($"card {Cards[card].CardSort}: starts open under another card, dealt face down");
                Cards[card].InitState = CardState.Back;
            }
    }

    private void MakePlain(CardData card, string why)
    {
        problems.Add($"card {card.CardSort}: {card.CardType}, {why}; played as a plain card");
        card.CardType = CardType.Normal;
        if (!CardUtil.IsInDeck(card.CardIndex))
            card.IsCardValueFix = false;
    }

    private PadLockData[] Masks()
    {
        var groups = new List<PadLockData>();
        foreach (var padLocks in Cards.Where(card => card.Kind.Use == CardUse.Hangs).GroupBy(card => card.CardParam))
        {
            var left = padLocks.Min(card => card.LocalPos.X);
            var right = padLocks.Max(card => card.LocalPos.X);
            groups.Add(
                !IsLong && right < 0
                    ? new PadLockData(padLocks.Key, left + CardPassDefine.MaskInset, CardInvalidDirect.Left)
                    : new PadLockData(padLocks.Key, right - CardPassDefine.MaskInset, CardInvalidDirect.Right)
            );
        }
        return [.. groups.OrderBy(group => group.Side == CardInvalidDirect.Right ? group.MaskX : -group.MaskX)];
    }
}
