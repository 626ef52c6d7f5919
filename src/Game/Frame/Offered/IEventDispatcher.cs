namespace Game.Frame;

/// <summary>What partners need of the event bus.</summary>
public interface IEventDispatcher
{
    void AddEventListener(string name, Action<BaseEvent> listener);

    void RemoveEventListener(string name, Action<BaseEvent> listener);

    bool DispatchEvent(BaseEvent message);
}
