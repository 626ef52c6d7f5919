using System.Collections.Concurrent;
using Engine;

namespace Sdk.Core;

/// <summary>
/// Folds a burst of calls with one key into the last of them. Any thread may call; the action runs in the frame.
/// </summary>
public sealed class DelayActionManager : Singletion<DelayActionManager>
{
    private readonly ConcurrentDictionary<string, (long Due, Action Action)> waiting = new();

    public DelayActionManager() => TimerManager.Instance.AddDelegate(_ => RunDue());

    /// <summary>Runs the action once no further call with the key came for that time; without a time, at once.</summary>
    public void DebounceInMainThread(string key, int timeMs, Action? action)
    {
        if (string.IsNullOrEmpty(key) || action is null)
            return;
        if (timeMs < 1)
            action();
        else
            waiting[key] = (Now + timeMs, action);
    }

    // Frames counted in real time: neither a slow game nor a changed clock moves the moment.
    private static long Now => (long)(Time.RealNow * 1000);

    private void RunDue()
    {
        if (waiting.IsEmpty)
            return;
        foreach (var (key, task) in waiting)
        {
            // Taken out first: an action that fails is not called again, one that calls anew is kept.
            if (task.Due > Now || !waiting.TryRemove(new(key, task)))
                continue;
            try
            {
                task.Action();
            }
            catch (Exception error)
            {
                Log.Error(key, error);
            }
        }
    }
}
