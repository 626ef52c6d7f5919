using Engine.UI;

namespace Game.Hotel;

public sealed partial class HotelLevelObjectiveItemController
{
    /// <summary>Switching it picks the booster as a tap does.</summary>
    public Toggle boosterTg => Toggle;
}
