namespace Game.Hotel;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class HotelGameGuideManager
{
    public void SetGameGuideActionType(HotelGameGuideActionType actionType) => GameGuideActionType = actionType;

    public bool HasDoneGuide(int levelID) => LessonOf(levelID) is not { } group || GetGameGuideState(group.Id);

    public bool CheckIfCanProvideFood(int areaId, int foodId) =>
        !IsRunning
        || CurrentGuideGroup!.AreaList.IndexOf(areaId) is not (>= 0 and var index)
        || CurrentGuideGroup.FoodList.Count == 0
        || CurrentGuideGroup.FoodList.ElementAtOrDefault(index) == foodId;

    public bool CheckIfCanAddChildFood(int areaId, int childFoodId) => true;
}
