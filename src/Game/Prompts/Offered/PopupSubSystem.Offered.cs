namespace Game.Prompts;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class PopupSubSystem
{
    /// <summary>Has the rules read anew.</summary>
    public void OnGameResReady() => popupCfgs = null;

    public bool HasFinished(PopupType pt) => SavedOf(pt).Finished;
}
