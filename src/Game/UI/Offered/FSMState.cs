namespace Game.UI;

/// <summary>One state of an <see cref="FSM{T}"/>.</summary>
public interface FSMState<in T>
{
    void Enter(T entity) { }

    void Update(T entity, float deltaTime) { }

    void Exit(T entity) { }
}
