using Engine;
using Game.Frame;

namespace Game.App;

/// <summary>The game's subsystems, and where the player is.</summary>
public sealed class Game
{
    private readonly SubSystemManager _subSystemManager = new();

    /// <summary>Registers the subsystems; each may use those above it.</summary>
    public void Init()
    {
        _subSystemManager.AddSubSystem<CoroutineManager>("Framework");
        _subSystemManager.AddSubSystem<NetworkSubSystem>();
        _subSystemManager.AddSubSystem<UserData>("Gameplay");
        _subSystemManager.AddSubSystem<GamePauseManager>();
        foreach (var register in Sockets.Instance.SubSystems) register(_subSystemManager);
    }

    public void Start() => _subSystemManager.Start();

    public void Update() => _subSystemManager.Update(Time.Delta);

    public void OnApplicationPause(bool pauseStatus) => _subSystemManager.OnApplicationPause(pauseStatus);

    public void Release() => _subSystemManager.Release();

    public bool IsInHome() => SceneFsm.mInstance.GetCurrSceneType() == SceneType.Home;

    public bool IsInMap() => SceneFsm.mInstance.GetCurrSceneType() == SceneType.Chapter;
}
