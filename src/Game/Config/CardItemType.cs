namespace Game.Config;

/// <summary>
/// The items of the card game that the code names; the item table has more. An item's id is its type plus 50000. For the hotel
/// game, and for rewards of both games, there is <see cref="eBoosterType"/>.
/// </summary>
public enum CardItemType
{
    None = -1,
    Buy5Card = 1,
    CancelOption = 2,
    WildCard = 3,
    FreeTicket = 4,
    GoldenTicket = 5,
    Gold = 6,
    Star = 7,
    Dollar = 8,

    CollectNormalCard = 1001,
    ClearAllSpecialCard = 1002,
    ClearIceCard = 1003,
    Add3Wild = 1004,
    Add3HandCard = 1005,
    CurrencyDouble = 1006,
    SolitaireFailAutoReturn = 1007,
    AllCardToBlack = 1008,
    HeartsAutoSolitaire = 1009,
    CombineRewardTo3 = 1010,

    CardSkinFront1 = 2001,
    CardSkinBack1 = 2002,
    CardSkinFront2 = 2003,
    CardSkinBack2 = 2004,
    CardSkinFront3 = 2005,
    CardSkinBack3 = 2006,
    CardSkinFront4 = 2007,
    CardSkinBack4 = 2008,
    CardSkinFront5 = 2009,
    CardSkinBack5 = 2010,

    Portrait1 = 3001,
    Portrait2 = 3002,
    Portrait13 = 3004, // in spite of its name the fourth

    CookFood = 4001,

    // No items, but the first and the last number of each group.
    PassBeforeBoostStartType = 1001,
    PassBeforeBoostEndType = 2000,
    CardSkinStartType = 2001,
    CardSkinEndType = 3000,
    PortraitStartType = 3001,
    PortraitEndType = 4000,
    AchievementStartType = 5001,
    AchievementEndType = 6000,
}
