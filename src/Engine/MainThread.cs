using System.Collections.Concurrent;

namespace Engine;

/// <summary>Runs actions from other threads in the frame.</summary>
public static class MainThread
{
    private static readonly ConcurrentQueue<Action> Work = new();

    /// <summary>
    /// Runs the action in the next frame, after input and before all updates. An action that is posted by such an action still
    /// runs in the same frame.
    /// </summary>
    public static void Post(Action action) => Work.Enqueue(action);

    internal static void Run()
    {
        while (Work.TryDequeue(out var action))
            action.Run();
    }

    internal static void Reset() => Work.Clear();
}
