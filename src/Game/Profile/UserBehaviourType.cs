/*
 * Numbers the counted behaviours; the numbers are keys in the save, so the order must stay and new
 * ones go last.
 */
namespace Game.Profile;

public enum UserBehaviourType
{
    None,
    FinishLevelCnt,
    UseBoostCnt,
    UseCoinCnt,
    UseDiamondCnt,
    GetStarCnt,
    GetLikeCnt,
    GetSmileCnt,
    FailLevelCnt,
    UseGameBoostCnt,
}
