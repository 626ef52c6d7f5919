namespace Game.Prompts;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class PopupSubSystem
{
    /// <summary>Forgets the rules, so that they are read again.</summary>
    public void OnGameResReady() => popupCfgs = null;

    public bool HasFinished(PopupType pt) => SavedOf(pt).Finished;
}
