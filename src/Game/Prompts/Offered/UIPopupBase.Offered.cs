namespace Game.Prompts;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public abstract partial class UIPopupBase
{
    public void SetPopupInfo(UIPopupManager.PopupData data, Action? onClose)
    {
        _onClose = onClose;
        PopupType = data.type;
        _SetPopupInfo(data);
    }
}
