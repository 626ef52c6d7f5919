using Engine;
using Game.App;
using Game.Frame;

// The tree and the clock are one for the process, so scenes run one after another.
[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Game.Tests;

/// <summary>A game started in an empty tree, with nothing saved and a log that can be read.</summary>
public abstract class Scene
{
    protected Scene()
    {
        Host.Reset(1);
        Log.Sink = (level, text) => { if (level != LogLevel.Info) Lines.Add($"{level}: {text}"); };
        GameProgram.Start(new GameOptions { EmptyStage = true });
        Lines.Clear();
    }

    /// <summary>Warnings and errors since the start.</summary>
    protected List<string> Lines { get; } = [];
}
