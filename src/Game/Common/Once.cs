namespace Game.Common;

/// <summary>For callbacks that somebody waits for: they run exactly once, whatever comes first.</summary>
public static class Once
{
    /// <summary>Calls what waits. It is forgotten before, so that the call itself may leave the next one.</summary>
    public static void Run(ref Action? waiting) => Take(ref waiting)?.Invoke();

    /// <summary>The same, with an answer.</summary>
    public static void Run<T>(ref Action<T>? waiting, T answer) => Take(ref waiting)?.Invoke(answer);

    /// <summary>Hands over what waits and forgets it: for those who have something to do before the call.</summary>
    public static T? Take<T>(ref T? waiting)
        where T : class => Interlocked.Exchange(ref waiting, null);
}
