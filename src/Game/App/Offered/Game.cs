using Engine;
using Game.Frame;
using Game.UI;

namespace Game.App;

// Nothing in the game itself uses this: it is for tables, scripts, partners and the developer menu.
/// <summary>Tells where the player is, and runs small games and subsystems of partners beside the scenes.</summary>
public abstract class Game
{
    protected readonly SubSystemManager _subSystemManager = new();
    private readonly FSM<Game> states;

    protected Game() => states = new(this);

    public void Init() => _InitSubSystems();

    public void Start() => _subSystemManager.Start();

    public void Update()
    {
        _subSystemManager.Update(Time.Delta);
        states.Update(Time.Delta);
    }

    public void OnApplicationPause(bool pauseStatus) => _subSystemManager.OnApplicationPause(pauseStatus);

    public void Release() => _subSystemManager.Release();

    /// <summary>Changes a state that is independent of the scenes, such as a small game.</summary>
    public void ChangeState(FSMState<Game>? newState, bool changeWithAnim = false, Action? callBack = null) =>
        states.ChangeState(newState, changeWithAnim, callBack);

    /// <summary>Null: the game itself has no small game.</summary>
    public virtual object? GetTinyGame() => null;

    public bool IsInTinyGame() => states.CurrentState is StateTinyGame;

    public bool IsInHome() => SceneFsm.mInstance.GetCurrSceneType() == SceneType.Home;

    public bool IsInMap() => SceneFsm.mInstance.GetCurrSceneType() == SceneType.Chapter;

    /// <summary>
    /// Adds the subsystems to <see cref="_subSystemManager"/>. Each may use those before it, and all of the game's own.
    /// </summary>
    protected abstract void _InitSubSystems();
}
