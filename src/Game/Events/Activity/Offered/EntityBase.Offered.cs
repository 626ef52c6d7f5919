using Game.UI;
using Protocol;

namespace Game.Events.Activity;

public abstract partial class EntityBase
{
    /// <summary>What the run is at this moment. To ask also tells who listens, as <see cref="UpdateState"/> does.</summary>
    public State state
    {
        get
        {
            UpdateState();
            return announced;
        }
    }

    /// <summary>For a run that has no entry in the schedule.</summary>
    public void InitFromServerData(
        string activityId,
        string activityType,
        ulong startTime,
        ulong endTime,
        ulong rewardEndTime,
        bool manualEnd,
        string? configJson,
        string? activitySubType,
        string? userData
    ) =>
        InitFromServerData(
            new ResActivity
            {
                ActivityId = activityId,
                ActivityType = activityType,
                StartTime = startTime,
                EndTime = endTime,
                RewardEndTime = rewardEndTime,
                ManualEnd = manualEnd,
                Config = configJson ?? "",
                ActivitySubType = activitySubType ?? "",
                ActivityMode = Mode,
                UserData = userData ?? "",
            }
        );

    public string GetActivityLeftTimeString() =>
        CommonUtils.FormatLongToTimeStr((long)GetActivityLeftTime(), usingFullFormat: true);

    public string GetActivityRewardLeftTimeString() =>
        CommonUtils.FormatLongToTimeStr((long)GetActivityRewardLeftTime(), usingFullFormat: true);

    /// <summary>Whole days from the start to that time, or to now.</summary>
    public int GetDayNum(long timeStamp = 0)
    {
        var moment = timeStamp > 0 ? timeStamp : (long)Now;
        return (int)((moment - (long)StartTime) / TimeSpan.MillisecondsPerDay);
    }
}
