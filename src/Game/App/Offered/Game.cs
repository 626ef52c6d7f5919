using Game.Frame;
using Game.UI;

namespace Game.App;

// Nothing in the game itself uses this: it is for tables, scripts, partners and the developer menu.
/// <summary>Tells where the player is, and runs small games beside the scenes.</summary>
public sealed class Game
{
    private readonly FSM<Game> states;

    public Game() => states = new(this, UITransitionController.Show);

    public void Update(float dt) => states.Update(dt);

    /// <summary>Changes a state that is independent of the scenes, such as a small game.</summary>
    public void ChangeState(FSMState<Game>? newState, bool changeWithAnim = false, Action? callBack = null) =>
        states.ChangeState(newState, changeWithAnim, callBack);

    public bool IsInTinyGame() => states.CurrentState is StateTinyGame;

    public bool IsInHome() => SceneFsm.mInstance.GetCurrSceneType() == SceneType.Home;

    public bool IsInMap() => SceneFsm.mInstance.GetCurrSceneType() == SceneType.Chapter;
}
