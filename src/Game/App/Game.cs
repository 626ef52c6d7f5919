using Engine;
using Game.Frame;

namespace Game.App;

/// <summary>The game's subsystems. Its screens are scenes: see <see cref="SceneFsm"/>.</summary>
public abstract partial class Game
{
    private readonly SubSystemManager subSystemManager = new();

    public void Init() => _InitSubSystems(subSystemManager);

    public void Start() => subSystemManager.Start();

    public void Update() => subSystemManager.Update(Time.Delta);

    public void OnApplicationPause(bool pauseStatus) => subSystemManager.OnApplicationPause(pauseStatus);

    public void Release() => subSystemManager.Release();

    /// <summary>Registers the subsystems; each may use those before it.</summary>
    protected abstract void _InitSubSystems(SubSystemManager all);
}
