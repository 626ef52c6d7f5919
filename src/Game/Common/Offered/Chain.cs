using System.Collections;
using Engine;

namespace Game.Common;

/// <summary>Steps that run one after another, as soon as they are appended. The chain ends with its host.</summary>
public sealed class Chain(Component host)
{
    private readonly Queue<object> steps = new();
    private Routine? running;

    public Chain Wait(float seconds) => Append(Engine.Wait.Seconds(seconds));

    public Chain Call(Action action) => Append(action);

    /// <summary>Runs routines one after another.</summary>
    public Chain Sequential(params IEnumerator[] routines)
    {
        foreach (var routine in routines)
            Append(routine);
        return this;
    }

    private Chain Append(object step)
    {
        steps.Enqueue(step);
        if (running is null or { IsDone: true })
            running = host.StartRoutine(Run());
        return this;
    }

    private IEnumerator Run()
    {
        while (steps.TryDequeue(out var step))
        {
            if (step is Action action)
                action.Run();
            else
                yield return step;
        }
    }
}
