using System.Collections;
using Engine;

namespace Game.Cards.Level;

/// <summary>
/// Plays the animations between the deal and the first move, one after another. One that fails is logged, and the next follows.
/// </summary>
public sealed class CardPassCheckChain
{
    private readonly Queue<IEnumerator> steps = [];

    public bool IsEmpty => steps.Count == 0;

    public void AddData(IEnumerator step) => steps.Enqueue(step);

    /// <summary>Plays all steps, also those that are added while it runs.</summary>
    internal IEnumerator RestartCheck()
    {
        while (steps.TryDequeue(out var step))
        {
            var running = new Stack<IEnumerator>([step]);
            while (ContinueCheck(running))
                yield return running.Peek().Current;
        }
    }

    // Runs a step, and the routines that it calls, up to the next wait; false at its end.
    private bool ContinueCheck(Stack<IEnumerator> running)
    {
        try
        {
            while (running.TryPeek(out var inner))
            {
                if (!inner.MoveNext())
                    running.Pop();
                else if (inner.Current is IEnumerator called)
                    running.Push(called);
                else
                    return true;
            }
        }
        catch (Exception error)
        {
            Log.Error(this, error);
        }
        return false;
    }
}
