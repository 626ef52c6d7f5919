using System.Collections.Concurrent;

namespace Engine;

/// <summary>Carries work from other threads into the frame.</summary>
public static class MainThread
{
    private static readonly ConcurrentQueue<Action> Work = new();

    /// <summary>
    /// Runs the action in the next frame, after input and before all updates; posted by such an action, still in the same one.
    /// </summary>
    public static void Post(Action action) => Work.Enqueue(action);

    internal static void Run()
    {
        while (Work.TryDequeue(out var action))
        {
            try
            {
                action();
            }
            catch (Exception error)
            {
                Log.Error(action.Method.DeclaringType?.Name, error);
            }
        }
    }

    internal static void Reset() => Work.Clear();
}
