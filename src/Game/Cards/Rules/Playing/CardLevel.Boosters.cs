using Game.Config;

namespace Game.Cards.Rules;

/// <summary>Boosters taken into the level. They act one after another between the deal and the first move.</summary>
public sealed partial class CardLevel
{
    /// <summary>The boosters that take or change cards. They would spoil a deal that was prepared for the level.</summary>
    public static readonly CardItemType[] BoostersOnCards =
    [
        CardItemType.CollectNormalCard,
        CardItemType.ClearAllSpecialCard,
        CardItemType.AllCardToBlack,
    ];

    /// <summary>Dollars, ingredients and most coins count double.</summary>
    public bool IsCurrencyDouble { get; private set; }

    /// <summary>Cards of the layout turn up as spades.</summary>
    public bool IsAllSpades { get; private set; }

    private void ResetBoosters()
    {
        IsCurrencyDouble = false;
        IsAllSpades = false;
    }

    /// <summary>Uses a booster. Items without an effect on the table return nothing.</summary>
    public ArraySegment<Step> UseBooster(CardItemType booster)
    {
        if (State != LevelState.New)
            return Nothing;
        var first = toldCount;
        switch (booster)
        {
            case CardItemType.CollectNormalCard:
                Sweep();
                break;
            case CardItemType.ClearAllSpecialCard:
                Vacuum();
                break;
            case CardItemType.CurrencyDouble:
                IsCurrencyDouble = true;
                Counters.DecorationCount *= 2;
                Tell(StepKind.CurrencyDoubled, amount: Counters.DecorationCount);
                break;
            case CardItemType.AllCardToBlack:
                IsAllSpades = true;
                foreach (var card in LayoutCards)
                    if (card.Place is CardPlace.Layout or CardPlace.Fence)
                        Blacken(card);
                break;
        }
        return Since(first);
    }

    /// <summary>A hand takes the open cards off the table, from left to right. Each counts for the combo.</summary>
    private void Sweep()
    {
        var taken = new List<Card>();
        foreach (var card in LayoutCards)
            if (card.Place == CardPlace.Layout && InReach(card) && (card.Kind.IsPlayable || card.Kind.Use == CardUse.Tied))
                taken.Add(card);
        foreach (var card in taken.OrderBy(card => card.Data.LocalPos.X))
        {
            Tell(StepKind.Swept, card);
            PaySpecial(card);
            Leave(card, CardPlace.Gone);
            GrowCombo(card);
        }
        AfterSweep();
    }

    /// <summary>Ice, bombs and lightning come off their cards; keys, locks and padlocks leave.</summary>
    private void Vacuum()
    {
        foreach (var card in LayoutCards)
        {
            if (!CardUtil.IsDebuff(card.Type) || card.Place is not (CardPlace.Layout or CardPlace.Fence))
                continue;
            if (card.Kind.Hindrance == CardHindrance.ComesOff)
            {
                Tell(StepKind.Cleaned, card);
                card.Type = CardType.Normal;
                card.Count = 0;
                card.Armed = false;
                continue;
            }
            Tell(StepKind.Vacuumed, card);
            if (card.Kind.Use == CardUse.Hangs)
                OpenPadLock(card, null);
            else
                Leave(card, CardPlace.Gone);
        }
        AfterSweep();
    }

    private void AfterSweep()
    {
        Reveal();
        if (!layout.IsLong)
            return;
        PlaceEnd();
        Scroll();
    }

    /// <summary>Turns everything red about a card black: the colour that it asks for, or its own.</summary>
    private void Blacken(Card card)
    {
        var before = (card.Code, card.Condition);
        var asksForColour = card.Kind.Value == CardValue.Colour;
        if (asksForColour || card.Kind.Use == CardUse.Hangs)
            card.Condition = InBlack(card);
        if (card.FaceUp && asksForColour)
            card.Code = FixedCode(card);
        if (card.FaceUp && card.Kind.HasValue && CardUtil.IsRed(CardUtil.GetCardColor(card.Code)))
        {
            card.Drawn = AsSpade(card.Code);
            card.Code = card.Drawn;
        }
        if (card.FaceUp && before != (card.Code, card.Condition))
            Tell(StepKind.Blackened, card, amount: card.Code);
    }

    /// <summary>What a card asks for once everything is black. The first line that matches counts.</summary>
    private static PadLockType InBlack(Card card) =>
        card switch
        {
            { Condition: PadLockType.Hearts or PadLockType.Square } => PadLockType.Spades,
            // An open shovel keeps what it shows, even "any red card". One that nobody has seen yet takes spades, or stays with
            // clubs.
            { Kind.Use: CardUse.Digs, FaceUp: false, Condition: not PadLockType.Plum } => PadLockType.Spades,
            { Kind.Use: CardUse.Digs } => card.Condition,
            // For a same-colour card that nobody has seen yet any black card will do, even if it asked for spades or clubs.
            { FaceUp: false } => PadLockType.Black,
            { Condition: PadLockType.Red } => PadLockType.Black,
            { Condition: PadLockType.RedValue } => PadLockType.BlackValue,
            _ => card.Condition,
        };

    /// <summary>The spade of the card's value.</summary>
    private static int AsSpade(int code) => CardUtil.GetCardIndex(CardUtil.GetCardValue(code), CardColor.Spades);
}
