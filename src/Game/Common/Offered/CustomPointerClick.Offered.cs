namespace Game.Common;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class CustomPointerClick
{
    public void ClearAllLister() => onDown = onUp = onClick = onEnter = onExit = null;
}
