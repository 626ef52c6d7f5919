namespace Game.Hotel;

/// <summary>Fixed numbers of the hotel's levels; times are seconds.</summary>
public static partial class GameCommonConst
{
    /// <summary>The guests that a bought second chance brings.</summary>
    public const int C_AddCustomerCountOnce = 3;

    /// <summary>The longest gap within a double tap.</summary>
    public const float C_ClickDeltaTimeDuration = 0.4f;
}
