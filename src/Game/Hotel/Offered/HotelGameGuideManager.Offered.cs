/*
 * Gives access to the parts of the lesson window and answers what the current lesson allows.
 */
namespace Game.Hotel;

public sealed partial class HotelGameGuideManager
{
    // The pieces of the lesson on the screen; null without one.

    public HotelGuideMask? GuideMaskComponent => HotelLessonWindow.I?.Mask;

    public HotelGuideNpcSay? GuideNpcSayComponent => HotelLessonWindow.I?.Npc;

    public HotelGuideArrow? GuideArrowComponent => HotelLessonWindow.I?.Arrow;

    public HotelGuideTip? GuideTipComponent => HotelLessonWindow.I?.Tip;

    public void SetGameGuideActionType(HotelGameGuideActionType actionType) => GameGuideActionType = actionType;

    /// <summary>
    /// A level without a lesson counts as done.
    /// </summary>
    public bool HasDoneGuide(int levelID) => LessonOf(levelID) is not { } group || GetGameGuideState(group.Id);

    public bool CheckIfCanProvideFood(int areaId, int foodId)
    {
        if (!IsRunning)
            return true;
        var foods = CurrentGuideGroup!.FoodList;
        var area = CurrentGuideGroup.AreaList.IndexOf(areaId);
        // Areas and foods are paired by index, and an area that the lesson doesn't list is free.
        // With areas [3, 5] and foods [7], area 3 takes only food 7.
        return area < 0 || foods.Count == 0 || foods.ElementAtOrDefault(area) == foodId;
    }

    public bool CheckIfCanAddChildFood(int areaId, int childFoodId) => true;

    public bool HasMask() => GuideMaskComponent?.Node.Active == true;
}
