namespace Game.Prompts;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class UIPopupManager
{
    public void RegisterOnPopingEnd(Action callback) => onPopupEnd += callback;

    public void UnRegisterOnPopingEnd(Action callback) => onPopupEnd -= callback;
}
