using Game.Frame;

namespace Game.Rooms;

// For the state machines of partners.
public sealed partial class StateInHome : FSMState<object>
{
    void FSMState<object>.Enter(object entity) => Enter();

    void FSMState<object>.Exit(object entity) => Exit();
}
