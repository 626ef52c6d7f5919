using Game.Config.Hotel;
using Game.Frame;

namespace Game.Hotel;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class HotelFashionModel
{
    public enum FashionOrigin
    {
        Christmas2020 = 10,
    }

    // The wardrobe hears the same on the game's own bus.
    private static void TellPartners(EmployeeType type, int id) =>
        GameEventDispatcher.Instance.Dispatch(FashionEventConst.TakeOn, type, id);
}
