namespace Sdk.Core;

/// <summary>Hears events with a function. Two of the same function are one and the same handler.</summary>
public sealed record EventFunctor<T>(Action<T>? functor) : IEventHandler<T>
{
    public void OnNotify(T message) => functor?.Invoke(message);
}
