using System.Collections.Concurrent;
using Engine;

namespace Sdk.Core;

/// <summary>Runs the first of many calls with one key and drops the rest. Any thread may call.</summary>
public sealed class SingleActionManager : Singletion<SingleActionManager>
{
    private readonly ConcurrentDictionary<string, double> frozenUntil = new();

    public SingleActionManager() => TimerManager.Instance.AddCheck(Thaw);

    /// <summary>
    /// Runs the action at once, unless its key is frozen. Then the key is frozen for so many milliseconds; after an action that
    /// throws it is not.
    /// </summary>
    public void ExecuteOnceInFreezeTime(string key, int freezeTime, Action? action)
    {
        if (string.IsNullOrEmpty(key) || action is null || frozenUntil.ContainsKey(key))
            return;
        action();
        if (freezeTime > 0)
            frozenUntil[key] = Time.Wall + freezeTime / 1000.0;
    }

    private void Thaw()
    {
        foreach (var frozen in frozenUntil)
            if (frozen.Value <= Time.Wall)
                frozenUntil.TryRemove(frozen);
    }
}
