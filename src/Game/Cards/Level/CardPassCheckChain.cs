using System.Collections;
using Engine;

namespace Game.Cards.Level;

/// <summary>The animations between the deal and the first move, which play one after another.</summary>
public sealed class CardPassCheckChain
{
    private readonly Queue<IEnumerator> steps = [];

    public void AddData(IEnumerator step) => steps.Enqueue(step);

    /// <summary>
    /// Plays all steps, also those that are added while it runs. Each is a routine of its own: when one fails, the next follows.
    /// </summary>
    internal IEnumerator RestartCheck(Component stage)
    {
        while (steps.TryDequeue(out var step))
            yield return stage.StartRoutine(step);
    }
}
