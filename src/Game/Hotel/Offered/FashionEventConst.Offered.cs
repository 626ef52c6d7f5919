namespace Game.Hotel;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public static partial class FashionEventConst
{
    public const string Gain = "Fashion_Gain";
}
