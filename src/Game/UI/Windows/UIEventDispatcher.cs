using Engine;
using Engine.Input;
using Engine.UI;
using Game.Frame;

namespace Game.UI;

/// <summary>Lies behind all windows and sends an event for every touch that no window took.</summary>
public sealed class UIEventDispatcher : Component
{
    protected override void Awake()
    {
        Add<HitArea>();
        Relay(PointerKind.Click, UIPointerClickEvent.GetEventItem);
        Relay(PointerKind.Up, UIPointerUpEvent.GetEventItem);
        Relay(PointerKind.Drag, UIOnDragEvent.GetEventItem);
        Relay(PointerKind.EndDrag, UIEndDragEvent.GetEventItem);
    }

    private void Relay(PointerKind kind, Func<PointerEvent, BaseEvent> tell) =>
        Node.Listen().On(kind, touch => EventDispatcher.Queue(tell(touch)));
}
