namespace Game.Events.Cooking;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class UIRankComMain
{
    public static UIRankComMain? Instance => Get();
}
