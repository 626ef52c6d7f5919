namespace Game.Config;

/// <summary>
/// The kinds of item, as the item table numbers them: the first seven, and those of the hotel game. What else the card game has,
/// <see cref="CardItemType"/> names.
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
