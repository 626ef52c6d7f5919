namespace Game.Hotel;

// Nothing in the game itself calls this: it is for tables, scripts, partners and the developer menu.
public sealed partial class LevelResultController
{
    /// <summary>Closes the window at once, which leads home.</summary>
    public void OnContinue() => CloseWindowWithinUIMgr();
}
