namespace Game.Guide;

/// <summary>The events that a step of the portrait's lessons waits for.</summary>
public enum GuideTrigger
{
    StoryEnd = 1,
    GuideEnd = 2,
    RoomLevelUp = 3,
    DaylyTask = 4,
    SpinUnlock = 5,
    BackRoomWithCookingLv = 6,
    OnRewardFlyEnd = 7,
    OnGetTheLastKeyToFinishWorld = 8,
}
