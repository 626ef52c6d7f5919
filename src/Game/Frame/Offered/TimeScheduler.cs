using System.Collections;
using Engine;

namespace Game.Frame;

/// <summary>Runs one action after a delay of game time, whatever scene is shown by then.</summary>
public static class TimeScheduler
{
    public delegate void Task();

    public static Routine? Schedule(float delay, Task task)
    {
        return CoroutineManager.Instance.StartCoroutine(Run());

        IEnumerator Run()
        {
            yield return Wait.Seconds(delay);
            task();
        }
    }

    public static void Stop(Routine? task) => task?.Stop();
}
