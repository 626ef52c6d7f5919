using Game.Cards.Rules;

namespace Levels;

/// <summary>A deal that everybody meets on the first try, and that thinking decides.</summary>
/// <param name="Layout">The code of each card from the bottom to the top; what has no value counts too.</param>
/// <param name="Hand">The codes of the hand; the last card is turned first.</param>
public sealed record FirstDeal(IReadOnlyList<int> Layout, IReadOnlyList<int> Hand)
{
    /// <summary>The deal of a level as the game has it; null when its first try is shuffled.</summary>
    public static FirstDeal? Of(CardPassData level) =>
        level is { HasFixedDeal: true, CardDataList2: { } layout, HandCardList2: { } hand }
            ? new(layout.ConvertAll(static card => card.CardIndex), hand.ConvertAll(static card => card.CardIndex))
            : null;

    /// <summary>Whether the card gets its value from the deal, and not from a lesson or by its kind.</summary>
    public static bool IsDealt(CardData card) => card is { Kind.HasValue: true, IsCardValueFix: false };

    public void Lay(CardPassEditData first)
    {
        Lay(first.CardDataList, Layout);
        Lay(first.HandCardList, Hand);
    }

    private static void Lay(List<CardData> cards, IReadOnlyList<int> codes)
    {
        for (var i = 0; i < cards.Count; i++)
            if (IsDealt(cards[i]))
            {
                cards[i].CardIndex = codes[i];
                cards[i].IsCardValueFix = true;
            }
    }
}
