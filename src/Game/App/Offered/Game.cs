using Engine;
using Game.Frame;
using Game.UI;

namespace Game.App;

// Nothing in the game itself uses this: it is for tables, scripts, partners and the developer menu.
/// <summary>Tells where the player is, and runs small games and subsystems of partners beside the scenes.</summary>
public abstract class Game
{
    private readonly SubSystemManager subSystems = new();
    private readonly FSM<Game> states;

    protected Game() => states = new(this);

    public void Init() => _InitSubSystems(subSystems);

    public void Start() => subSystems.Start();

    public void Update()
    {
        subSystems.Update(Time.Delta);
        states.Update(Time.Delta);
    }

    public void OnApplicationPause(bool pauseStatus) => subSystems.OnApplicationPause(pauseStatus);

    public void Release() => subSystems.Release();

    /// <summary>Changes a state that is independent of the scenes, such as a small game.</summary>
    public void ChangeState(FSMState<Game>? newState, bool changeWithAnim = false, Action? callBack = null) =>
        states.ChangeState(newState, changeWithAnim, callBack);

    /// <summary>Null: the game itself has no small game.</summary>
    public virtual object? GetTinyGame() => null;

    public bool IsInTinyGame() => states.CurrentState is StateTinyGame;

    public bool IsInHome() => SceneFsm.mInstance.GetCurrSceneType() == SceneType.Home;

    public bool IsInMap() => SceneFsm.mInstance.GetCurrSceneType() == SceneType.Chapter;

    /// <summary>Registers the subsystems; each may use those before it, and all of the game's own.</summary>
    protected abstract void _InitSubSystems(SubSystemManager all);
}
