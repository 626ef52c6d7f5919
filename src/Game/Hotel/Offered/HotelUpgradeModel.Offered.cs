namespace Game.Hotel;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class HotelUpgradeModel
{
    public bool IsMaxLevel(int id) => GetUpgradeItemByID(id) is { IsMax: true };
}
