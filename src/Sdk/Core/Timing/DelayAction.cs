using System.Collections.Concurrent;

namespace Sdk.Core;

/// <summary>
/// Folds bursts of calls with one key into a single one. Nothing runs on another thread than the caller's or the frame's.
/// </summary>
public static class DelayAction
{
    /// <summary>
    /// Runs the first call in the frame, once no further one came for its time: the later ones only put it off.
    /// </summary>
    public static void Debounce(string key, int timeMs, Action action)
    {
        if (string.IsNullOrEmpty(key))
            return;
        var bursts = Bursts.Instance.First;
        var first = bursts.GetOrAdd(key, (timeMs, action));
        DelayActionManager.Instance.DebounceInMainThread($"{nameof(DelayAction)} {key}", first.TimeMs, () =>
        {
            if (bursts.TryRemove(key, out var due))
                due.Action();
        });
    }

    /// <summary>Runs the first call at once and drops all others within that time.</summary>
    public static void Throttle(string key, int timeMs, Action action) =>
        SingleActionManager.Instance.ExecuteOnceInFreezeTime(key, timeMs, action);

    private sealed class Bursts : Singletion<Bursts>
    {
        public ConcurrentDictionary<string, (int TimeMs, Action Action)> First { get; } = new();
    }
}
