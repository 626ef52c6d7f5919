namespace Game.Cards.Rules;

/// <summary>Ice, keys, ropes, coin, dollar, add- and jackpot cards.</summary>
public sealed partial class CardLevel
{
    private bool dollarTurned;

    // The coins for cards that a gift has turned into coin cards, in ten-thousandths of the level's reward.
    private int giftedGoldShare;

    private void BreakIce(Card ice)
    {
        ice.Count--;
        var used = UseOpenCard();
        Tell(StepKind.IceBroken, ice, used, ice.Count);
        Tell(StepKind.OpenCard, Open);
    }

    /// <summary>The open card is spent; the next one of the pile takes its place.</summary>
    private Card UseOpenCard()
    {
        var used = pile[^1];
        pile.RemoveAt(pile.Count - 1);
        used.Place = CardPlace.Gone;
        return used;
    }

    /// <summary>The lock a key would open: the first one in the layout that lies free.</summary>
    private Card? FindLock(Card key)
    {
        if (key.Type == CardType.KeyCard)
            foreach (var card in LayoutCards)
                if (card.Type == CardType.LockCard && InReach(card))
                    return card;
        return null;
    }

    private void UseKey(Card key, Card keyLock)
    {
        Tell(StepKind.KeyUsed, key, keyLock);
        Leave(key, CardPlace.Gone);
        Leave(keyLock, CardPlace.Gone);
        AddScore(key, 2);
        if (now.LayoutLeft > 0)
            Tick(area, stock.Count > 0);
    }

    /// <summary>The card at the other end of its rope while both wait in the layout.</summary>
    public Card? RopePartner(Card card)
    {
        if (card.Kind.Use != CardUse.Tied || card.Id >= layout.Partner.Length || layout.Partner[card.Id] < 0)
            return null;
        var partner = cards[layout.Partner[card.Id]];
        return partner is { Place: CardPlace.Layout, Kind.Use: CardUse.Tied } ? partner : null;
    }

    /// <summary>A rope holds both its cards until both lie free and within reach.</summary>
    public bool IsRopeLocked(Card card) =>
        RopePartner(card) is { } partner && (card.Covers > 0 || partner.Covers > 0 || !InArea(card) || !InArea(partner));

    private void PullRope(Card played)
    {
        if (RopePartner(played) is not { } partner)
            return;
        Reveal();
        Tell(StepKind.RopePulled, partner, played);
        Play(partner);
    }

    /// <summary>The two cards of a rope get different values.</summary>
    private int KeepRopeApart(Card card, int code)
    {
        var value = CardUtil.GetCardValue(code);
        if (RopePartner(card) is not { } partner || CardUtil.GetCardValue(partner.Drawn) != value)
            return code;
        // The value goes back into the deck, and another one is drawn.
        heap.Add(code);
        var others = CardHeap.FullDeck & ~CardUtil.CodesOf(value);
        var other = heap.Take(others, random);
        if (other >= 0)
            return other;
        heap.Refill();
        return heap.Take(others, random);
    }

    /// <summary>Coin and dollar cards pay when they are played or swept up.</summary>
    private void PaySpecial(Card card)
    {
        if (card.Type == CardType.AddGold)
        {
            var share = card.Data.CardType == CardType.AddGold ? card.Data.CardParam : giftedGoldShare;
            var coins = CardUtil.GetAddGoldCardGold(share / CardPassDefine.RatioPro, pass.PassRewardBaseGold);
            AddCoins(CoinSource.CoinCards, card, coins * setup.Bet);
        }
        else if (card.Type == CardType.DollarCard)
            AddDollars(card, card.Count);
    }

    private void AddDollars(Card? card, int dollars)
    {
        if (setup.Slot is null || dollars == 0)
            return;
        dollars = Doubled(dollars);
        Counters.DollarCount += dollars;
        Tell(StepKind.Dollars, card, amount: dollars);
    }

    private void UseAddCard(Card card)
    {
        Tell(StepKind.AddCardUsed, card, amount: card.Count);
        Leave(card, CardPlace.Gone);
        AddScore(card, 1);
        var place = MiddleOfStock;
        for (var i = 0; i < card.Count; i++)
            AddToStock(CardType.Normal, place, card);
    }

    /// <summary>The jackpot card, while it lies in the layout.</summary>
    public Card? JackPot => cards.Find(static card => card is { Type: CardType.JackPotCard, Place: CardPlace.Layout });

    /// <summary>One of the layout's jackpot cards, chosen by chance, takes its place.</summary>
    private void PlaceJackPot()
    {
        var candidates = new List<Card>();
        foreach (var card in LayoutCards)
            if (card.Type == CardType.JackPotCard)
                candidates.Add(card);
        if (candidates.Count == 0 || layout.IsLong)
            return;
        var chosen = candidates[random.Range(0, candidates.Count)];
        chosen.Place = CardPlace.Layout;
        now.LayoutLeft++;
        foreach (var under in layout.Under[chosen.Id])
            cards[under].Covers++;
        Tell(StepKind.JackPotPlaced, chosen);
    }

    private void PayJackPot(Card card)
    {
        var coins = CardUtil.GetJackPotCoinCount(pass.JackPotRewardGold, setup.Bet);
        Tell(StepKind.JackPotPaid, card, amount: coins);
        Leave(card, CardPlace.Gone);
        AddCoins(CoinSource.Jackpot, card, coins);
    }

    private void ResetSpecials()
    {
        dollarTurned = false;
        foreach (var card in LayoutCards)
            if (card.Condition == PadLockType.RandomColor && card.Kind.Use == CardUse.Digs)
                card.Condition = (PadLockType)random.Range((int)PadLockType.Spades, (int)PadLockType.Square + 1);
        if (setup.Slot is { } slot)
            SpreadDollars(slot);
    }

    private void SpreadDollars(SlotDeal slot)
    {
        var left = 0;
        foreach (var card in LayoutCards)
        {
            if (IsHiddenPlain(card))
                left++;
            if (card.Type == CardType.DollarCard)
                card.Count = DrawWeighted(slot.DollarCounts);
        }
        // One fewer than drawn: MakeFirstDollar adds the missing one during play.
        var wanted = Math.Min(DrawWeighted(slot.CardCounts) - 1, left);
        foreach (var card in LayoutCards)
        {
            if (!IsHiddenPlain(card))
                continue;
            // Of the cards still to come this many are wanted. Drawn like this, each has the same chance.
            var isChosen = random.Range(0, left) < wanted;
            left--;
            if (!isChosen)
                continue;
            wanted--;
            card.Type = CardType.DollarCard;
            card.Count = DrawWeighted(slot.DollarCounts);
        }
    }

    private static bool IsHiddenPlain(Card card) => card.Type == CardType.Normal && card.Data.InitState == CardState.Back;

    /// <summary>The first plain card turned in play becomes a dollar card, and stays one when the turn is undone.</summary>
    private void MakeFirstDollar(Card card)
    {
        if (setup.Slot is not { } slot || dollarTurned || card.Type != CardType.Normal || State == LevelState.New)
            return;
        dollarTurned = true;
        card.Type = CardType.DollarCard;
        card.Count = DrawWeighted(slot.DollarCounts);
        foreach (var memory in undo.All)
        {
            ref var fields = ref memory.Of(card);
            if (fields.Type == CardType.Normal)
            {
                fields.Type = card.Now.Type;
                fields.Count = card.Now.Count;
            }
        }
        Tell(StepKind.BecameDollar, card, amount: card.Count);
    }

    /// <summary>The count of a "count|weight" entry drawn by weight, 0 for none; entries of another shape are skipped.</summary>
    private int DrawWeighted(IReadOnlyList<string> entries)
    {
        var draw = random.Range(1, 10000);
        var sum = 0;
        foreach (var entry in entries)
        {
            var bar = entry.IndexOf('|', StringComparison.Ordinal);
            if (
                bar < 0
                || !int.TryParse(entry.AsSpan(0, bar), out var count)
                || !int.TryParse(entry.AsSpan(bar + 1), out var weight)
            )
                continue;
            sum += weight;
            if (sum >= draw)
                return count;
        }
        return 0;
    }
}
