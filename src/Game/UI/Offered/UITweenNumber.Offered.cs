namespace Game.UI;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class UITweenNumber
{
    /// <summary>Jumps to the end and calls back, if it counts.</summary>
    public void Complete() => running?.Complete();
}
