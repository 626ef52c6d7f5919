namespace Game.Hotel;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class HotelGameGuideManager
{
    public void SetGameGuideActionType(HotelGameGuideActionType actionType) => GameGuideActionType = actionType;

    public bool HasDoneGuide(int levelID) => LessonOf(levelID) is not { } group || GetGameGuideState(group.Id);

    public bool CheckIfCanProvideFood(int areaId, int foodId)
    {
        if (!IsRunning)
            return true;
        var foods = CurrentGuideGroup!.FoodList;
        var area = CurrentGuideGroup.AreaList.IndexOf(areaId);
        return area < 0 || foods.Count == 0 || foods.ElementAtOrDefault(area) == foodId;
    }

    public bool CheckIfCanAddChildFood(int areaId, int childFoodId) => true;

    public bool HasMask() => IsRunning && HotelLessonWindow.I?.Mask.Node.Active == true;
}
