namespace Game.Hotel;

public sealed partial class LevelObjWindow
{
    /// <summary>The boosters, by their items' ids.</summary>
    public IReadOnlyDictionary<int, HotelLevelObjectiveItemController> dicBoostersController => boosterItems;
}
