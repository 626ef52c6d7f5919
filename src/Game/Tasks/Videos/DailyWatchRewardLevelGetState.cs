namespace Game.Tasks;

/// <summary>A step of the video gifts: ahead, reached, or taken.</summary>
public enum DailyWatchRewardLevelGetState
{
    UnGet = 1,
    CanGet,
    Get,
}
