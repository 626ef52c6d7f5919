namespace Game.Home;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class UIRenderVisible_Home
{
    /// <summary>Shows the part for a while, wherever it is.</summary>
    public void ForceActive()
    {
        forced = ForcedSeconds;
        firstChild?.Active = true;
    }
}
