/*
 * Adds another name for the item look-up by id and two tests of an item's type: achievements are
 * an inclusive range of the enum's values, while Gold alone is currency.
 */
using Game.Config.General;

namespace Game.Config;

public static partial class CardPassItemModle
{
    public static HotelItemConfig? GetHotelItemConfigByItemId(int itemId) => GetItemConfigByItemId(itemId);

    public static bool IsAchievementType(CardItemType type) =>
        type is >= CardItemType.AchievementStartType and <= CardItemType.AchievementEndType;

    public static bool IsCurrencyType(CardItemType type) => type == CardItemType.Gold;
}
