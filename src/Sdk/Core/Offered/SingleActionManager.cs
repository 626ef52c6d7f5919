using System.Collections.Concurrent;
using Engine;

namespace Sdk.Core;

/// <summary>Runs the first of many calls with one key and drops the rest. Any thread may call.</summary>
public sealed class SingleActionManager : Singletion<SingleActionManager>
{
    private readonly ConcurrentDictionary<string, double> frozenUntil = new();

    /// <summary>Runs the action at once unless one with the key ran within its own freeze time, given in milliseconds.</summary>
    public void ExecuteOnceInFreezeTime(string key, int freezeTime, Action? action)
    {
        var now = Time.RealNow;
        if (string.IsNullOrEmpty(key) || action is null)
            return;
        if (frozenUntil.TryGetValue(key, out var end) && now < end)
            return;
        // Frozen before the call, so that calls from within the action are dropped too.
        if (freezeTime > 0)
            frozenUntil[key] = now + freezeTime / 1000.0;
        else
            frozenUntil.TryRemove(key, out _);
        action();
    }
}
