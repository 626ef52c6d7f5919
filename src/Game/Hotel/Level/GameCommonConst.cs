using Game.UI;

namespace Game.Hotel;

/// <summary>Fixed numbers of the hotel's levels; times are seconds.</summary>
public static class GameCommonConst
{
    public const int C_SeatCount = 4, C_EntranceCount = 2, C_MaxCustomerCount = 4, C_AddCustomerCountOnce = 3;
    public const int C_MaxUpgradeLevel = 2, C_MaxComboCount = 5, C_MaxPhase = 3;
    public const int C_MaxSecondChanceBoostTime = 3, C_UseSecondChanceVideoLimit = 3, C_GameWinParticalSystemCount = 4;
    public const int C_ShowCloseTime = 3, C_ShowCloseCustomerCount = 1;
    public const float C_TipRatio = 0.2f, C_CustomerHappyDuration = 2;

    /// <summary>The longest gap within a double tap.</summary>
    public const float C_ClickDeltaTimeDuration = 0.4f;

    public const string C_DoScaleTag = CommonUtils.DoScaleTag;
}
