using Engine.UI;

namespace Game.Hotel;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class HotelLevelObjectiveItemController
{
    /// <summary>Switching it picks the booster as a tap does.</summary>
    public Toggle boosterTg => Toggle;
}
