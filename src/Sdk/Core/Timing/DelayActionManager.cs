using System.Collections.Concurrent;
using Engine;

namespace Sdk.Core;

/// <summary>
/// Of many calls with one key only the last one's action is run. Any thread may call; the action runs in the frame.
/// </summary>
public sealed class DelayActionManager : Singletion<DelayActionManager>
{
    private readonly ConcurrentDictionary<string, (long Due, Action Action)> waiting = new();

    public DelayActionManager() => TimerManager.Instance.AddCheck(RunDue);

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

    // A slow game or a changed clock does not change the delay.
    private static long Now => (long)(Time.Wall * 1000);

    private void RunDue()
    {
        foreach (var (key, task) in waiting)
        {
            if (task.Due > Now)
                continue;
            // Removed before it runs: an action may ask for another call with its key, and one that fails is not called again.
            var isStillDue = waiting.TryRemove(new(key, task));
            if (!isStillDue)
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
