namespace Game.Hotel;

/// <summary>Features that the control centre can lock.</summary>
public enum eMainControl
{
    Upgrade,
    World,
    Fashion,
    Pet,
    Extreme,
    LevelLike,
    LevelSmile,
    LevelMatchRoom,
    LevelCancelMove,
    ReviveStone,
    ReviveAd,
    FBInviteReward,
    FBLogin,
    RateUs,
    LikeUs,
    DailyBonus,
    FreeGiftTip,
}
