using Engine.Animation;

namespace Game.UI;

/// <summary>A machine that changes its state after a moment, or behind a curtain.</summary>
public sealed class FSM<T>(T entity)
{
    /// <summary>Seconds from the curtain's start to the switch.</summary>
    private const float CurtainSeconds = 2.5f;

    /// <summary>Setting it calls neither Exit nor Enter.</summary>
    public FSMState<T>? CurrentState { get; set; }

    public void Update(float deltaTime) => CurrentState?.Update(entity, deltaTime);

    /// <summary>Asking for no state or for the current one does nothing, and is not called back.</summary>
    public void ChangeState(FSMState<T>? newState, bool changeWithAnim = false, Action? onChangeSuccess = null)
    {
        if (newState is null || newState == CurrentState)
            return;
        if (changeWithAnim)
            UITransitionController.Show();
        var (before, after) = changeWithAnim ? (CurtainSeconds, 0.5f) : (0.1f, 0.1f);
        Tweens.Delay(before, Switch);

        void Switch()
        {
            CurrentState?.Exit(entity);
            CurrentState = newState;
            newState.Enter(entity);
            Tweens.Delay(after, () => onChangeSuccess?.Invoke());
        }
    }
}
