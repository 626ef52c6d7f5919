/*
 * Goes back by passing the remembered previousState to the ordinary ChangeState.
 */
namespace Game.Frame;

public sealed partial class FsmStateMachine<T>
{
    public void ReverToPreviousState() => ChangeState(previousState);
}
