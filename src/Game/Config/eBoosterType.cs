namespace Game.Config;

/// <summary>
/// The types in the item table, for the hotel game and for rewards of both games. The card game asks for its own items by
/// <see cref="CardItemType"/>.
/// </summary>
public enum eBoosterType
{
    Buy5Card = 1,
    CancelOption,
    WildCard,
    FreeTicket,
    GoldenTicket,
    Gold,
    Star,

    /// <summary>No item, or the slot machine's tokens (<see cref="CardItemType.Dollar"/>): the hotel game has no use for these.</summary>
    None,

    Diamond,
    Coin,
    Energy,
    EnergyInfinite,
    MoveSpeedAddition,
    WorkTimeAddition,
    CoinAddition,
    ResetPatient,
    FinishNow,
    AutoConvertCoin,
    Fashion,
    ActivityToken,
    InfinityFlyShoes,
    InfinitySandglass,
    InfinityDoublecoins,
    BattlePassCoin,
    Furniture,
    DecoEffect,
    Portrait,
}
