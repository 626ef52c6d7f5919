using System.Collections.Concurrent;
using Engine;

namespace Sdk.Core;

/// <summary>
/// Of many calls with one key only the last one's action is run. Any thread may call; the action runs in the frame.
/// </summary>
public sealed class DelayActionManager : Singletion<DelayActionManager>
{
    private readonly ConcurrentDictionary<string, (long Due, Action Action)> waiting = new();

    public DelayActionManager() => TimerManager.Instance.AddDelegate(_ => RunDue());

    /// <summary>Runs the action when no further call with the key has come for the given time; without a time, at once.</summary>
    public void DebounceInMainThread(string key, int timeMs, Action? action)
    {
        if (string.IsNullOrEmpty(key) || action is null)
            return;
        if (timeMs < 1)
            action();
        else
            waiting[key] = (Now + timeMs, action);
    }

    // Real time: a slow game or a changed clock does not change the delay.
    private static long Now => (long)(Time.RealNow * 1000);

    private void RunDue()
    {
        if (waiting.IsEmpty)
            return;
        foreach (var (key, task) in waiting)
        {
            // Removed before it runs, so that an action that fails is not called again, and one that calls this method anew is
            // kept.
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
