namespace Game.Common;

/// <summary>For callbacks that somebody waits for: they run exactly once, whatever comes first.</summary>
public static class Once
{
    /// <summary>Calls what waits. It is forgotten before, so that the call itself may leave the next one.</summary>
    public static void Run(ref Action? waiting)
    {
        var call = waiting;
        waiting = null;
        call?.Invoke();
    }
}
