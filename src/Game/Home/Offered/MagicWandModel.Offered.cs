namespace Game.Home;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class MagicWandModel
{
    public int MagicWandNumber => HomeCurrency.MagicWands.Count;

    public void SetMagicWandNumber(int num) => HomeCurrency.MagicWands.Count = num;
}
