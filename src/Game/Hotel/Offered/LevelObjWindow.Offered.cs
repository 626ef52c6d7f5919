namespace Game.Hotel;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class LevelObjWindow
{
    /// <summary>The boosters, by their items' ids.</summary>
    public IReadOnlyDictionary<int, HotelLevelObjectiveItemController> dicBoostersController => boosterItems;
}
