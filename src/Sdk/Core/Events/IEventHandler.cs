namespace Sdk.Core;

/// <summary>Hears events of one class. An object may hear several.</summary>
public interface IEventHandler<in T>
{
    void OnNotify(T message);
}
