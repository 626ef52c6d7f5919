using Engine;
using Game.Frame;
using Game.UI;

namespace Game.App;

/// <summary>The game's subsystems, and where the player is.</summary>
public abstract partial class Game
{
    private readonly SubSystemManager subSystemManager = new();
    private readonly FSM<Game> fsm;

    protected Game() => fsm = new FSM<Game>(this, UITransitionController.Show);

    public void Init() => _InitSubSystems(subSystemManager);

    public void Start() => subSystemManager.Start();

    public void Update()
    {
        subSystemManager.Update(Time.Delta);
        fsm.Update(Time.Delta);
    }

    /// <summary>Changes a state that is independent of the scenes, such as a small game.</summary>
    public void ChangeState(FSMState<Game>? newState, bool changeWithAnim = false, Action? callBack = null) =>
        fsm.ChangeState(newState, changeWithAnim, callBack);

    public void OnApplicationPause(bool pauseStatus) => subSystemManager.OnApplicationPause(pauseStatus);

    public void Release() => subSystemManager.Release();

    /// <summary>Registers the subsystems; each may use those before it.</summary>
    protected abstract void _InitSubSystems(SubSystemManager all);
}
