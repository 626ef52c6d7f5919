using Game.Frame;
using Protocol;

namespace Game.Events.Activity;

/// <summary>
/// What the registry of events needs to know about runs. One run of each type is its main one: no other opens until the main run's
/// time for rewards is over.
/// </summary>
public abstract class ProxyBase
{
    public abstract void Init();

    public abstract void Dispose();

    public abstract void Update();

    /// <summary>Seconds for which the server's answer is used again.</summary>
    public abstract int GetFetchCd();

    /// <summary>Goes with the request for the schedule.</summary>
    public abstract int GetAdvancedDays();

    public abstract bool IsActivityValid(string activityType);

    public abstract bool CheckOpenType(ActivityMode mode, string activityType, List<int> openType, List<int> openTypeParam);

    public abstract EntityBase? GetEntity(ActivityMode mode, string activityType, string activityId, string userData);

    /// <summary>
    /// Goes with the same request: lets the chains choose their next runs, then answers with all that are not over, as type and user
    /// data.
    /// </summary>
    public abstract Dictionary<string, string> GetActivityCustom();

    public abstract List<DebugCfg> GetDebugCfg();

    public abstract void ClearOutDateActivity(IList<ResActivity> activitys);

    /// <summary>The type has no main run any more; with <paramref name="checkTest"/> only if that was a test run.</summary>
    public abstract void ResetMainActivity(string activityType, bool checkTest);

    /// <summary>
    /// Removes the type's main run if it was a test run that is gone, then answers whether this run is the main one or can become
    /// it.
    /// </summary>
    public abstract bool CheckActivityIsMain(string activityType, ActivityMode mode, string guid, ulong startTime);

    /// <summary>Makes a run the main one of its type.</summary>
    public abstract void SaveMainActivity(
        string activityType,
        ActivityMode mode,
        string guid,
        ulong rewardEndTime,
        bool isTestActivity
    );
}
