using Game.Frame;

namespace Game.App;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public abstract partial class Game
{
    /// <summary>Changes a state that is independent of the scenes, such as a small game.</summary>
    public void ChangeState(FSMState<Game>? newState, bool changeWithAnim = false, Action? callBack = null) =>
        SmallGames.Instance.States.ChangeState(newState, changeWithAnim, callBack);

    public bool IsInTinyGame() => SmallGames.Instance.States.CurrentState is StateTinyGame;

    public bool IsInHome() => SceneFsm.mInstance.GetCurrSceneType() == SceneType.Home;

    public bool IsInMap() => SceneFsm.mInstance.GetCurrSceneType() == SceneType.Chapter;
}
