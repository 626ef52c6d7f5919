using Game.Common;
using Game.UI;

namespace Game.Prompts;

/// <summary>A window for one kind of prompt. It calls back once when it has closed.</summary>
public abstract partial class UIPopupBase : UIWindow
{
    private Action? _onClose;

    protected PopupSubSystem.PopupType PopupType { get; private set; }

    /// <summary>Whether it opened by itself, or the player asked for it.</summary>
    public abstract void MarkAutoPopup(bool auto);

    protected abstract void _SetPopupInfo(UIPopupManager.PopupData data);

    protected override void OnCloseWindow(bool destroy) => Once.Run(ref _onClose);
}
