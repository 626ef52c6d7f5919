using System.Numerics;
using Engine.Input;

// The tree and the clock are one for the process, so scenes run one after another.
[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Engine.Tests;

/// <summary>A fresh, empty tree, a log that can be read, and notes of what happens.</summary>
public abstract class Scene
{
    protected Scene()
    {
        Host.Reset(seed: 1);
        Log.Sink = (level, text) => Lines.Add($"{level}: {text}");
    }

    protected List<string> Lines { get; } = [];

    /// <summary>Here a test writes down what happens, to compare it with <see cref="Told"/>.</summary>
    protected List<string> Notes { get; } = [];

    /// <summary>The notes since the last call.</summary>
    protected string Told()
    {
        var text = string.Join(", ", Notes);
        Notes.Clear();
        return text;
    }

    /// <summary>A place of the canvas, in the window's pixels.</summary>
    protected static Vector2 Pixel(float x, float y) => Camera.Interface.CanvasToScreen(new(x, y));

    protected static void Tap(float x, float y)
    {
        Pointer.Down(Pixel(x, y));
        Pointer.Up(Pixel(x, y));
        Host.Frame(1 / 60f);
    }
}
