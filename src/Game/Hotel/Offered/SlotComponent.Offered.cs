namespace Game.Hotel;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class SlotComponent
{
    /// <summary>Until the status changes.</summary>
    public void ShowPlaying() => IsShownPlaying = true;

    public void ShowIdle() => IsShownPlaying = false;
}
