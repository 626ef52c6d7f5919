namespace Game.Cards.Rules;

/// <summary>Taps on cards of the layout, and what follows from a play.</summary>
public sealed partial class CardLevel
{
    /// <summary>Whether the card could be tapped at all: face up, uncovered, within reach, its rope free.</summary>
    public bool InReach(Card card) =>
        card.FaceUp
        && card.Place switch
        {
            CardPlace.Layout => card.Covers == 0 && InArea(card) && !IsRopeLocked(card),
            CardPlace.Bubble => true,
            _ => false,
        };

    /// <summary>Whether a tap on the card would do something.</summary>
    public bool CanPlay(Card card) =>
        State == LevelState.Playing
        && Open is { } open
        && InReach(card)
        && (CardUtil.IsSolitaireCheck(card, open) || FindLock(card) is not null);

    /// <summary>The first card that can be played now.</summary>
    public Card? FirstPlayable()
    {
        foreach (var card in cards)
            if (CanPlay(card))
                return card;
        return null;
    }

    /// <summary>Whether any card can be played now.</summary>
    public bool CanPlayAny() => FirstPlayable() is not null;

    /// <summary>
    /// Taps a card. Nothing returned: the tap is ignored. <see cref="StepKind.Refused"/> alone: the card does not fit.
    /// </summary>
    public ArraySegment<Step> Tap(Card card)
    {
        if (!IsRunning || Open is not { } open || !InReach(card))
            return Nothing;
        var first = toldCount;
        var onlyCracks = card is { Count: > 0, Kind.Layers: > 0 };
        if (CardUtil.IsSolitaireCheck(card, open))
        {
            Remember();
            if (onlyCracks)
                BreakIce(card);
            else if (card.Kind.Use == CardUse.Digs)
                UseShovel(card);
            else
                Play(card);
        }
        else if (FindLock(card) is { } keyLock)
        {
            Remember();
            UseKey(card, keyLock);
        }
        else
        {
            Tell(StepKind.Refused, card);
            return Since(first);
        }
        Settle(turns: !onlyCracks);
        return Finish(first);
    }

    private void Play(Card card)
    {
        // The countdowns leave out what this play opens or wins.
        var areaBefore = area;
        var hadStock = stock.Count > 0;
        now.Played++;
        now.TurnsInRow = 0;
        Counters.OnceCombineTotalCount++;
        Tell(StepKind.Played, card, Open, Counters.OnceCombineTotalCount);
        var padLock = FindPadLock(card);
        Leave(card, CardPlace.Pile);
        pile.Add(card);
        if (setup.PaysCoins)
        {
            var coins = CardUtil.GetSolitaireCardGold(pass.EnterGold, Counters.OnceCombineTotalCount, setup.Bet);
            AddCoins(CoinSource.Cards, card, coins * card.Kind.Worth);
        }
        AddScore(card, 1);
        PaySpecial(card);
        if (padLock is not null)
            OpenPadLock(padLock, card);
        GrowCombo(card);
        if (card.Type == CardType.FlyBubbleCard)
            OpenBoxIfEmpty();
        if (now.LayoutLeft > 0)
            Tick(areaBefore, hadStock);
        PullRope(card);
    }

    /// <summary>Turns what lies free and lets jackpot and add-cards act, until nothing more happens.</summary>
    /// <param name="turns">False while no card has left: those dealt face down then stay so.</param>
    private void Reveal(bool turns = true)
    {
        bool again;
        do
        {
            again = false;
            foreach (var card in LayoutCards)
            {
                if (card.Place != CardPlace.Layout || card.Covers > 0)
                    continue;
                if (IsUsedAtOnce(card))
                {
                    UseAtOnce(card);
                    // The cards under it are free now, and the loop may have passed them already.
                    again = true;
                    turns = true;
                }
                else if (turns && CanTurn(card))
                    TurnUp(card, assisted: true);
            }
        } while (again);
    }

    /// <summary>The jackpot waits until play has begun.</summary>
    private bool IsUsedAtOnce(Card card) =>
        card.Kind.Use == CardUse.AtOnce && (card.Type != CardType.JackPotCard || State != LevelState.New);

    private void UseAtOnce(Card card)
    {
        if (card.Type == CardType.JackPotCard)
            PayJackPot(card);
        else
            UseAddCard(card);
    }

    private static readonly CardData NewPlain = new();
    private static readonly CardData NewWild = new() { CardType = CardType.WildCard };

    /// <summary>Puts a new face-down card into the stock.</summary>
    private void AddToStock(CardType type, int place, Card? from)
    {
        var card = Create(type == CardType.WildCard ? NewWild : NewPlain);
        card.Now = new CardFields
        {
            Type = type,
            Place = CardPlace.Stock,
            Code = Card.Undrawn,
        };
        stock.Insert(place, card);
        Tell(StepKind.StockAdded, card, from, place);
    }
}
