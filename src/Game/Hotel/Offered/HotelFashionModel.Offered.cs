namespace Game.Hotel;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class HotelFashionModel
{
    public enum FashionOrigin
    {
        Christmas2020 = 10,
    }
}
