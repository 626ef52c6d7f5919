using Engine;
using Game.Cards.Rules;

namespace Game.Cards.Level;

// The places that a lesson can point at; null while one is not there.
public sealed partial class CardPassWindows
{
    public CardPassData? FindCardPassData => mIsOpen ? Pass : null;

    /// <summary>The top card of the stock.</summary>
    public GameObject? FindHandCardLastCard => NodeOf(level.Stock.LastOrDefault());

    /// <summary>A card that can be played and does nothing by itself.</summary>
    public GameObject? FindSolitaireCard =>
        Find(card => level.CanPlay(card) && card.Kind is { IsPlayable: true, EachMove: CardMotion.Rests });

    public GameObject? FindCanSolitaireCardIce => Find(card => card is { Type: CardType.Ice, Count: > 0 } && level.CanPlay(card));

    /// <summary>A key whose lock lies free.</summary>
    public GameObject? FindKeyToUse => Find(card => card.Type == CardType.KeyCard && level.CanPlay(card));

    public GameObject? FindCanSolitaireCardShovel => Find(card => card.Type == CardType.ShovelCard && level.CanPlay(card));

    public GameObject? FindUnlockCanSolitaireRopeCard => Find(card => card.Type == CardType.RopeCard && level.CanPlay(card));

    public GameObject? FindLockNormalRopeCard => Find(card => card.Type == CardType.RopeCard && level.IsRopeLocked(card));

    public GameObject? FindCardJockPotVariant => NodeOf(level.JackPot);

    /// <summary>A padlock that can be opened now.</summary>
    public GameObject? GetCurPadLockTransform =>
        NodeOf(FirstPadLock(CardInvalidDirect.Right) ?? FirstPadLock(CardInvalidDirect.Left));

    /// <summary>The box below the gift balloon.</summary>
    public GameObject? FindFlyBubbleBox => Visible(table.Balloon.Box);

    public GameObject? FindCombinePanel => Visible(show.Combo.Node);

    public GameObject? FindReturnBtn => Visible(aids.Undo);

    public GameObject? FindBuyWildCardBtn => Visible(aids.WildCard);

    /// <summary>An open card of the kind within reach, whether it fits or not. Without its ice a frozen card is none.</summary>
    public GameObject? FindNormalCardByCardType(CardType type) =>
        Find(card => card.Type == type && (type != CardType.Ice || card.Count > 0));

    private Card? FirstPadLock(CardInvalidDirect side) =>
        level.Cards.FirstOrDefault(card => card.Place == CardPlace.Fence && card.Group == level.NextGroup(side)?.Id);

    private GameObject? Find(Func<Card, bool> fits) =>
        NodeOf(
            level.Cards.FirstOrDefault(card =>
                card is { FaceUp: true, Place: CardPlace.Layout } && level.InArea(card) && fits(card)
            )
        );

    private GameObject? NodeOf(Card? card) => card is null || tips.Open is not null ? null : Visible(table.NodeOf(card));

    private static GameObject? Visible(GameObject? node) => node is { ActiveInTree: true } ? node : null;
}
