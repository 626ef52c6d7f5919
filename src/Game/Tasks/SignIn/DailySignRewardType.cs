/*
 * Names the values of a gift row's RewardType column: 0 is an ordinary gift, above 0 a special
 * one.
 */
namespace Game.Tasks;

public enum DailySignRewardType
{
    Normal,
    Portrait,
    Skin,
}
