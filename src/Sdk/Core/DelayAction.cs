namespace Sdk.Core;

/// <summary>Folds bursts of calls with one key into a single one. Nothing runs on another thread than the caller's or the frame's.</summary>
public static class DelayAction
{
    /// <summary>Runs the last call in the frame, once no further one came for that time.</summary>
    public static void Debounce(string key, int timeMs, Action action) =>
        DelayActionManager.Instance.DebounceInMainThread(key, timeMs, action);

    /// <summary>Runs the first call at once and drops all others within that time.</summary>
    public static void Throttle(string key, int timeMs, Action action) =>
        SingleActionManager.Instance.ExecuteOnceInFreezeTime(key, timeMs, action);
}
