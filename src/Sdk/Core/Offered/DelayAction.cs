using System.ComponentModel;
using System.Diagnostics;
using Engine;

namespace Sdk.Core;

/// <summary>
/// Joins many calls with one key into a single one, by the clock and not by frames. A debounced action runs on a timer's thread;
/// for actions that belong into the frame there is <see cref="DelayActionManager"/>.
/// </summary>
public sealed class DelayAction
{
    private static readonly Lock Gate = new();
    private static readonly Dictionary<string, DelayAction> DebounceDic = [];
    private static readonly Dictionary<string, DelayAction> ThrottleDic = [];

    private Timer? waiting;
    private int span;
    private double due;
    private double frozenUntil;

    private static double Now => Stopwatch.GetElapsedTime(0).TotalMilliseconds;

    /// <summary>Runs the first call's action when no further call has come for the given time.</summary>
    public static void Debounce(string key, int timeMs, Action action)
    {
        lock (Gate)
            Of(DebounceDic, key)?.Debounce(key, timeMs, null, action);
    }

    /// <summary>Runs the first call at once, on the caller's thread, and drops all others within that time.</summary>
    public static void Throttle(string key, int timeMs, Action action)
    {
        DelayAction? own;
        lock (Gate)
            own = Of(ThrottleDic, key);
        own?.Throttle(key, timeMs, null, action);
    }

    /// <summary>Debounces the calls on this object. An invoker runs the action on its own thread.</summary>
    public void Debounce(string key, int timeMs, ISynchronizeInvoke? invoker, Action action)
    {
        lock (Gate)
        {
            if (waiting is null)
            {
                span = Math.Max(timeMs, 0);
                waiting = new(_ => Expire(key, invoker, action));
            }
            due = Now + span;
            waiting.Change(span, Timeout.Infinite);
        }
    }

    /// <summary>Throttles the calls on this object. An invoker runs the action on its own thread.</summary>
    public void Throttle(string key, int timeMs, ISynchronizeInvoke? invoker, Action action)
    {
        lock (Gate)
        {
            if (Now < frozenUntil)
                return;
            frozenUntil = Now + timeMs;
        }
        InvokeAction(action, invoker);
    }

    /// <summary>Runs the action on the invoker's thread and waits for it; here when there is no invoker or this is its thread.</summary>
    public static void InvokeAction(Action action, ISynchronizeInvoke? invoker)
    {
        if (invoker is { InvokeRequired: true })
            invoker.Invoke(action, null);
        else
            action();
    }

    private static DelayAction? Of(Dictionary<string, DelayAction> all, string key)
    {
        if (string.IsNullOrEmpty(key))
            return null;
        if (!all.TryGetValue(key, out var own))
        {
            own = new();
            all[key] = own;
        }
        return own;
    }

    private void Expire(string key, ISynchronizeInvoke? invoker, Action action)
    {
        lock (Gate)
        {
            if (waiting is null)
                return;
            // A further call has put the action off after the timer had already fired.
            var left = due - Now;
            if (left >= 1)
            {
                waiting.Change((int)Math.Ceiling(left), Timeout.Infinite);
                return;
            }
            waiting.Dispose();
            waiting = null;
        }
        try
        {
            InvokeAction(action, invoker);
        }
        catch (Exception error)
        {
            // An exception on a timer's thread would end the program.
            Log.Error(key, error);
        }
    }
}
