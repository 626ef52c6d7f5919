using Game.Cards.Rules;

namespace Game.Cards.Level;

/// <summary>The visible state of a card.</summary>
internal readonly record struct CardLook(
    CardType Type,
    bool FaceUp,
    int Code,
    PadLockType Condition,
    int Count,
    bool Marked,
    bool Dim
)
{
    public CardKind Kind => CardKind.Of(Type);

    /// <summary>What tells whether the card fits.</summary>
    public (bool, int, bool) Face => (FaceUp, Code, Dim);

    /// <summary>A bomb or lightning that goes off with the next move.</summary>
    public bool IsDue => Marked && FaceUp && Count <= 1 && Kind.HasCountdown;

    /// <summary>The look of a card according to the rules now.</summary>
    public static CardLook Of(CardLevel level, Card card)
    {
        var inLayout = card.Place is CardPlace.Layout or CardPlace.Fence;
        // A card without its effect has no mark: a defused bomb, broken ice, a rope whose other card is gone.
        var marked =
            inLayout
            && card.Kind switch
            {
                { HasCountdown: true } => card.Armed,
                { Layers: > 0 } => card.Count > 0,
                { Use: CardUse.Tied } => level.RopePartner(card) is not null,
                _ => true,
            };
        return new(
            card.Type,
            card.FaceUp,
            card.FaceUp ? card.Code : -1,
            card.Condition,
            inLayout ? card.Count : 0,
            marked,
            Dim: card.Place == CardPlace.Layout
                && (!level.InArea(card) || !level.IsOnScreen(card) || card.FaceUp && level.IsRopeLocked(card))
        );
    }
}
