namespace Game.Events.Cooking;

/// <summary>Why something changes hands, as the sheet "bi" names it.</summary>
public enum ItemChangeType
{
    PassLevel,
    GetFood,
    FoodBag,
    Cooking,
    CookingGet,
    StageReward,
    LevelReward,
}
