namespace Game.Hotel;

/// <summary>Diamonds, or the coins of a world.</summary>
public enum CurrencyType
{
    DIAMOND,
    WORLD1_COIN,
    WORLD2_COIN,
    WORLD3_COIN,
}
