/*
 * Steps of a reward; records store these numbers, so keep them.
 */
namespace Game.Events.Season;

public enum SeasonMapRewardState
{
    Lock = 1,
    CanGet,
    Rewarded,
}
