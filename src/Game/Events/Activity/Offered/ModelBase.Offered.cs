/*
 * Passes questions about the current run on to Entity and answers with an empty text, 0, false or
 * the enum's default while there is none. The long InitFromServerData packs its arguments into a
 * ResActivity, with null texts turned into empty ones, and hands it to the overload that takes
 * such an entry, which chooses the run and reads it.
 */
using Protocol;

namespace Game.Events.Activity;

public abstract partial class ModelBase
{
    /// <inheritdoc cref="EntityBase.state"/>
    public State state => Entity?.state ?? State.None;

    public string UserData => Entity?.UserData ?? "";

    public bool ManualEnd => Entity?.ManualEnd ?? false;

    public ActivityMode Mode => Entity?.Mode ?? default;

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
        ActivityMode activityMode,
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
                ActivityMode = activityMode,
                UserData = userData ?? "",
            }
        );

    /// <summary>
    /// Without a run the call is lost, so it has to come after InitFromServerData.
    /// </summary>
    public void SetManualEnd(bool manualEnd) => Entity?.SetManualEnd(manualEnd);

    public string GetActivityLeftTimeString() => Entity?.GetActivityLeftTimeString() ?? "";

    public string GetActivityRewardLeftTimeString() => Entity?.GetActivityRewardLeftTimeString() ?? "";

    public int GetDayNum(long timeStamp = 0) => Entity?.GetDayNum(timeStamp) ?? 0;
}
