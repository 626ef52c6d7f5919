using Engine;

namespace Game.Frame;

/// <summary>Holds one current state, leaves it and enters the next.</summary>
public sealed partial class FsmStateMachine<T>(T owner)
{
    private FsmState<T>? mCurrentState;
    private FsmState<T>? previousState;
    private bool mIsChangingState;

    public FsmState<T>? GetCurrentState() => mCurrentState;

    public FsmState<T>? GetPreviousState() => previousState;

    /// <summary>Enters the first state without leaving any.</summary>
    public void InitCurrentState(FsmState<T>? state, params object[]? args)
    {
        if (state is null)
        {
            Log.Error("There is no such first state");
            return;
        }
        Enter(state, args);
    }

    /// <summary>Leaves the current state and enters another. Refused while a change runs.</summary>
    public void ChangeState(FsmState<T>? state, params object[]? args)
    {
        if (state is null || mIsChangingState)
        {
            Log.Error(state is null ? "There is no such state to change to" : "state is changing. ignore other changes");
            return;
        }
        mIsChangingState = true;
        try
        {
            // When a state fails on leaving or entering, the machine still changes its state.
            Guard(() => mCurrentState?.Exit());
            previousState = mCurrentState;
            Guard(() => Enter(state, args));
        }
        finally
        {
            mIsChangingState = false;
        }
    }

    public void FsmUpdate(float dt) => mCurrentState?.Update(dt);

    private void Enter(FsmState<T> state, object[]? args)
    {
        mCurrentState = state;
        state.mTarget = owner;
        state.Enter(args ?? []);
    }

    private void Guard(Action step)
    {
        try
        {
            step();
        }
        catch (Exception error)
        {
            Log.Error(mCurrentState, error);
        }
    }
}
