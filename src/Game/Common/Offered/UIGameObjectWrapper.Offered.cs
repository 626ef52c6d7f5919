using Engine;
using Engine.UI;

namespace Game.Common;

public partial class UIGameObjectWrapper
{
    public T? TryGetItem<T>(GameObject? obj)
        where T : class => obj?.Get<T>();

    /// <summary>Gives the node's own button its only listener; null and one log line when it is no button.</summary>
    public Button? BindButton(Action action)
    {
        var button = GetItem<Button>();
        button?.OnClick(action);
        return button;
    }
}
