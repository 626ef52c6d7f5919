using Game.UI;

namespace Game.Hotel;

// Nothing in the game itself uses these: they are for tables, scripts, partners and the developer menu.
public static partial class GameCommonConst
{
    public const int C_SeatCount = 4;
    public const int C_EntranceCount = 2;
    public const int C_MaxCustomerCount = 4;
    public const int C_MaxUpgradeLevel = 2;
    public const int C_MaxComboCount = 5;
    public const int C_MaxPhase = 3;
    public const int C_MaxSecondChanceBoostTime = 3;
    public const int C_UseSecondChanceVideoLimit = 3;
    public const int C_GameWinParticalSystemCount = 4;
    public const int C_ShowCloseTime = 3;
    public const int C_ShowCloseCustomerCount = 1;
    public const float C_TipRatio = 0.2f;
    public const float C_CustomerHappyDuration = 2;
    public const string C_DoScaleTag = CommonUtils.DoScaleTag;
}
