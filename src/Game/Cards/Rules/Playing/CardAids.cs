/*
 * Ties each aid to its price, opening level, refusal check and action, so that `CardLevel` handles
 * them all by one path. `CardLevel.Use` looks up the row, asks `WhyNot`, books the price unless an
 * item paid, then runs `Act`. The rows hold no level state; their delegates work on what is passed
 * in.
 */
using Game.Config;
using static Game.Cards.Rules.AidRefusal;

namespace Game.Cards.Rules;

/// <summary>The aids, a row for each member of <see cref="CardAid"/> and in the same order.</summary>
public static class CardAids
{
    /// <summary>
    /// `Bought` and `Used` in `CardPassTempData` take their length from this array, so a missing
    /// row also leaves them too short.
    /// </summary>
    public static AidRow[] All { get; } =
    [
        new(
            CardAid.Undo,
            CardItemType.CancelOption,
            "Revoke",
            "returnBtn",
            static pass => pass.CancelCost,
            static settings => settings.OpenReturnBtn,
            static level => level.TakeBack()
        )
        {
            // `CardLevel.WhyNot` asks this only while the level is running.
            WhyNot = static level => level.UndoCount == 0 ? NothingToUndo : None,
        },
        new(
            CardAid.WildCard,
            CardItemType.WildCard,
            "Wild",
            "wildCardBtn",
            static pass => pass.WildCardCost,
            static settings => settings.OpenBuyWildCard,
            static level => level.PlaceWild()
        )
        {
            Sound = "Solitair_WildClick",
        },
        new(
            CardAid.FiveCards,
            CardItemType.Buy5Card,
            "Add5",
            "addCardBtn/Buy",
            static pass => pass.AddCardCost,
            static settings => settings.OpenAddCardBtn,
            static level => level.AddCards(CardPassDefine.AddFive)
        )
        {
            WhyNot = static level => level.Stock.Count > 0 ? StockNotEmpty : None,
        },
    ];

    /// <summary>
    /// The enum value is the index: `FiveCards` is 2, the third row. A value without a row throws.
    /// </summary>
    public static AidRow Of(CardAid aid) => All[(int)aid];

    /// <summary>The aid that an item pays for; null for any other item.</summary>
    public static AidRow? Of(CardItemType item) => Array.Find(All, row => row.Item == item);
}
