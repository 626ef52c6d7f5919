using System.Collections.Concurrent;

namespace Engine;

/// <summary>Carries work from other threads into the frame.</summary>
public static class MainThread
{
    private static readonly ConcurrentQueue<Action> Work = new();

    /// <summary>Runs the action in the next frame, after input and before all updates.</summary>
    public static void Post(Action action) => Work.Enqueue(action);

    internal static void Run()
    {
        for (var count = Work.Count; count > 0 && Work.TryDequeue(out var action); count--)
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
