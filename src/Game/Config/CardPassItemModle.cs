using Game.Config.General;

namespace Game.Config;

/// <summary>The items of the card game, by their id or type. An id is the type plus 50000.</summary>
public static partial class CardPassItemModle
{
    private const int IdOffset = 50000;

    private static List<HotelItemConfig> Items => QZ7CfgGameConfigManager.Instance.HotelItemConfigList;

    /// <summary>Whether an item is the card game's. The hotel's have lower ids.</summary>
    public static bool IsCardItem(int itemId) => itemId > IdOffset;

    public static CardItemType ItemIdToItemType(int itemId) => (CardItemType)(itemId - IdOffset);

    public static int ItemTypeToItemId(CardItemType itemType) => (int)itemType + IdOffset;

    /// <summary>Boosters that are taken into a level.</summary>
    public static bool IsPassBeforeBoostType(CardItemType type) =>
        type is >= CardItemType.PassBeforeBoostStartType and <= CardItemType.PassBeforeBoostEndType;

    public static bool IsCardSkinType(CardItemType type) =>
        type is >= CardItemType.CardSkinStartType and <= CardItemType.CardSkinEndType;

    public static bool IsPortraitType(CardItemType type) =>
        type is >= CardItemType.PortraitStartType and <= CardItemType.PortraitEndType;

    public static HotelItemConfig? GetItemConfigByItemType(CardItemType type) => Items.Find(item => item.ItemType == (int)type);

    public static HotelItemConfig? GetItemConfigByItemId(int itemId) => QZ7Utils.GetItem(itemId);

    public static List<HotelItemConfig> GetAllConfigByUseType(CardItemUseType useType) =>
        Items.FindAll(item => item.UseType == (int)useType);

    /// <summary>The rows of these ids, in the order of the table.</summary>
    public static List<HotelItemConfig> GetItemConfigListByIdList(IReadOnlyCollection<int> itemIds) =>
        Items.FindAll(item => itemIds.Contains(item.Id));

    public static ItemShopConfig? GetItemShopConfigByItemId(int itemId) =>
        QZ7CfgGameConfigManager.Instance.ItemShopConfigList.Find(row => row.ItemId == itemId);

    /// <summary>The boosters among the items taken into a level, in the order in which they take effect.</summary>
    public static List<CardItemType> BoostersInOrder(IReadOnlyCollection<int> itemIds) =>
        [
            .. GetItemConfigListByIdList(itemIds)
                .Where(item => item.UseType == (int)CardItemUseType.FrontPassItem)
                .OrderBy(item => item.ItemOrder)
                .Select(item => ItemIdToItemType(item.Id)),
        ];
}
