namespace Engine;

/// <summary>The loop of all that goes on over many frames: routines, animators, tweens.</summary>
internal static class Steps
{
    /// <summary>
    /// Lets each of those that are there now take a step, and drops the ones that answer false. What a step adds waits for the next
    /// frame.
    /// </summary>
    public static void Run<T>(List<T> running, Func<T, bool> step)
    {
        var count = running.Count;
        var kept = 0;
        for (var i = 0; i < count; i++)
        {
            var item = running[i];
            if (!step(item))
                continue;
            running[kept] = item;
            kept++;
        }
        if (kept < count)
            running.RemoveRange(kept, count - kept);
    }
}
