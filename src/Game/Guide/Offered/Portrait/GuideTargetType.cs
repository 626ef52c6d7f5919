/*
 * The table holds these numbers in targetTypes and GuideSubSystem casts them back, so a changed
 * number would point existing rows at another target.
 */
namespace Game.Guide;

/// <summary>The targets of lessons.</summary>
public enum GuideTargetType
{
    Bubble = 1,
    MainPlay = 2,
    RoomItemSelectConfirm = 3,
    RoomExpBar = 4,
    RoomChest = 5,
    MapButton = 6,
    CurrentRoomInMap = 7,
    ShopButton = 8,
    ShopSpin = 9,
    SpinSpin = 10,
    SelectUI_1 = 11,
    SelectUI_2 = 12,
    SelectUI_3 = 13,
    PendingBubble = 14,
    DailyTask = 15,
    FragmentButton = 16,
    MapNextChapterBtn = 17,
    MapLastChapterBtn = 18,
}
