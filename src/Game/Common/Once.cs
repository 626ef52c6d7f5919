namespace Game.Common;

/// <summary>For callbacks that must run exactly once, whatever happens first.</summary>
public static class Once
{
    /// <summary>Clears the callback and then calls it, in this order, because the call may set the next one.</summary>
    public static void Run(ref Action? waiting) => Take(ref waiting)?.Invoke();

    /// <summary>The same, with an answer.</summary>
    public static void Run<T>(ref Action<T>? waiting, T answer) => Take(ref waiting)?.Invoke(answer);

    /// <summary>Clears the callback and returns it, for callers that have something to do before they call it.</summary>
    public static T? Take<T>(ref T? waiting)
        where T : class => Interlocked.Exchange(ref waiting, null);
}
