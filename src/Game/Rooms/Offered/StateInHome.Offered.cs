using Game.Downloads;
using Game.Frame;

namespace Game.Rooms;

// For the state machines of partners.
public sealed partial class StateInHome : FSMState<object>
{
    /// <summary>Clears the mark in the preferences, as coming home does.</summary>
    public void CheckExitGameWhenGaming() => PreloadSubSystem.Instance.ExceptTag = 0;

    void FSMState<object>.Enter(object entity) => Enter();

    void FSMState<object>.Exit(object entity) => Exit();
}
