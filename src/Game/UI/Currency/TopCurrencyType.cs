namespace Game.UI;

/// <summary>Counters of the currency bar, in any combination.</summary>
[Flags]
public enum TopCurrencyType
{
    None = 0,
    Energy = 1,
    Coin = 2,
    Diamond = 4,
    Star = 8,
    AllExceptWand = 15,
    Item = 16,
    MagicWand = 32,
    All = -1,
}
