namespace Sdk.Core;

/// <summary>Forgets all single objects, so that the game can start anew in the same process.</summary>
public static class Singletons
{
    private static readonly List<Action> Clear = [];

    /// <summary>Forgets every instance; the next use makes a new one.</summary>
    public static void Reset()
    {
        lock (Clear)
        {
            Clear.ForEach(static clear => clear());
            Clear.Clear();
        }
    }

    internal static void OnReset(Action clear)
    {
        lock (Clear)
            Clear.Add(clear);
    }
}
