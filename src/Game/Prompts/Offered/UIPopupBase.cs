using Game.UI;

namespace Game.Prompts;

// Nothing in the game itself uses this: it is for tables, scripts, partners and the developer menu.
/// <summary>A window for one kind of prompt. It calls back whenever it has closed.</summary>
public abstract class UIPopupBase : UIWindowController
{
    private Action? _onClose;

    protected PopupSubSystem.PopupType PopupType { get; private set; }

    /// <summary>Whether it opened by itself, or the player asked for it.</summary>
    public abstract void MarkAutoPopup(bool auto);

    protected abstract void _SetPopupInfo(UIPopupManager.PopupData data);

    protected override void OnCloseWindow(bool destroy)
    {
        base.OnCloseWindow(destroy);
        _onClose?.Invoke();
    }

    public void SetPopupInfo(UIPopupManager.PopupData data, Action? onClose)
    {
        _onClose = onClose;
        PopupType = data.type;
        _SetPopupInfo(data);
    }
}
