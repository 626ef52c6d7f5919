using Engine;
using Engine.Input;
using Engine.UI;
using Game.App;

namespace Game.UI;

/// <summary>Lies behind all windows and tells the event bus about every touch that none of them took.</summary>
public sealed class UIEventDispatcher : Component
{
    protected override void Awake()
    {
        Add<HitArea>();
        Relay(PointerKind.Click, EventEnum.UIClickEvent);
        Relay(PointerKind.Up, EventEnum.UIPointerUpEvent);
        Relay(PointerKind.Drag, EventEnum.UIOnDragEvent);
        Relay(PointerKind.EndDrag, EventEnum.UIEndDragEvent);
    }

    private void Relay(PointerKind kind, string name) =>
        Node.Listen().On(kind, touch => EventDispatcher.Instance.DispatchEvent(new BaseEvent(name, touch)));
}
