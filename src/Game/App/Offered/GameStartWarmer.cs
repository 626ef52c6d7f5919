using Game.Frame;

namespace Game.App;

/// <summary>Begins with the loading screen, for a program that starts on an empty stage.</summary>
public sealed class GameStartWarmer : SubSystem, IStart
{
    public void Start() => SceneFsm.mInstance.InitState();
}
