using Engine;
using Game.Frame;
using Game.UI;

namespace Game.App;

/// <summary>The game's subsystems. Its screens are scenes: see <see cref="SceneFsm"/>.</summary>
public abstract partial class Game
{
    private readonly SubSystemManager subSystemManager = new();

    // For small games beside the scenes. Nothing in the game gives it a state.
    private readonly FSM<Game> fsm;

    protected Game() => fsm = new FSM<Game>(this, UITransitionController.Show);

    public void Init() => _InitSubSystems(subSystemManager);

    public void Start() => subSystemManager.Start();

    public void Update()
    {
        subSystemManager.Update(Time.Delta);
        fsm.Update(Time.Delta);
    }

    public void OnApplicationPause(bool pauseStatus) => subSystemManager.OnApplicationPause(pauseStatus);

    public void Release() => subSystemManager.Release();

    /// <summary>Registers the subsystems; each may use those before it.</summary>
    protected abstract void _InitSubSystems(SubSystemManager all);
}
