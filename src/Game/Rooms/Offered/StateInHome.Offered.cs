using Game.UI;

namespace Game.Rooms;

// For the state machines of partners.
public sealed partial class StateInHome : FSMState<object>
{
    /// <summary>Clears the mark in the preferences, as coming home does.</summary>
    public void CheckExitGameWhenGaming() => PreloadSubSystem.Instance.ExceptTag = 0;

    public void Enter(object entity)
    {
        Enter();
        CheckExitGameWhenGaming();
    }

    public void Exit(object entity) => Exit();
}
