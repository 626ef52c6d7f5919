using Game.Frame;
using Protocol;

namespace Game.Events.Activity;

/// <summary>The functions that the registry of events needs: the runs of a type, and the current one.</summary>
public abstract class ProxyBase
{
    public abstract void Init();

    public abstract void Dispose();

    public abstract void Update();

    /// <summary>Seconds for which the server's answer is used again.</summary>
    public abstract int GetFetchCd();

    public abstract int GetAdvancedDays();

    public abstract bool IsActivityValid(string activityType);

    public abstract bool CheckOpenType(ActivityMode mode, string activityType, List<int> openType, List<int> openTypeParam);

    public abstract EntityBase? GetEntity(ActivityMode mode, string activityType, string activityId, string userData);

    /// <summary>The events that the game has chosen itself: type and user data.</summary>
    public abstract Dictionary<string, string> GetActivityCustom();

    public abstract List<DebugCfg> GetDebugCfg();

    public abstract void ClearOutDateActivity(IList<ResActivity> activitys);

    public abstract void ResetMainActivity(string activityType, bool checkTest);

    public abstract bool CheckActivityIsMain(string activityType, ActivityMode mode, string guid, ulong startTime);

    public abstract void SaveMainActivity(
        string activityType,
        ActivityMode mode,
        string guid,
        ulong rewardEndTime,
        bool isTestActivity
    );
}
