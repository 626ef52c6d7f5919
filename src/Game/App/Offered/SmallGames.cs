using Game.Frame;
using Game.UI;

namespace Game.App;

/// <summary>Runs the states of small games beside the scenes. Nothing in the game gives it one.</summary>
public sealed class SmallGames : GlobalSystem<SmallGames>, IUpdatable
{
    public FSM<Game> States { get; } = new(Main.Game, UITransitionController.Show);

    public void Update(float deltaTime) => States.Update(deltaTime);
}
