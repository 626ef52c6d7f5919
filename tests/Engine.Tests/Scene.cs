// The tree and the clock are one for the process, so scenes run one after another.
[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Engine.Tests;

/// <summary>A fresh, empty tree and a log that can be read.</summary>
public abstract class Scene
{
    protected Scene()
    {
        Host.Reset(seed: 1);
        Log.Sink = (level, text) => Lines.Add($"{level}: {text}");
    }

    protected List<string> Lines { get; } = [];
}
