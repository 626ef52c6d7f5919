using Engine;

namespace Game.Frame;

/// <summary>
/// Work that must be done before the player comes home. Files are read on another thread; models are made between two frames.
/// </summary>
public sealed record StartStep(string Name, Action Work, bool Aside = false)
{
    /// <summary>A step that fails is logged, and the game goes on without it.</summary>
    public void Run()
    {
        try
        {
            Work();
        }
        catch (Exception error)
        {
            Log.Error($"Start-up step '{Name}'", error);
        }
    }
}
