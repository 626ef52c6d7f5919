using Engine;
using Engine.Drawing;
using Game.Config.Rooms;
using Sdk.Storage;

namespace Game.Config;

public static partial class QZ7Utils
{
    /// <summary>An index, in spite of its name: how many card levels are won.</summary>
    public static int GetSolitaireLevelId() => StorageManager.Instance.GetStorage<StorageSolitaire>().CurrentSolitaireLevel;

    /// <summary>The number of the next level, as players see it.</summary>
    public static int GetCurrentSolitaireLevelName() => GetSolitaireLevelId() + 1;

    public static List<TableRoom> GetTableRoomList() => HomeConfigModel.Instance.GetRoomList();

    public static List<TableRoom_Node> GetTableRoomNodeList() => HomeConfigModel.Instance.GetRoomNodeList();

    public static List<TableRoom_Item> GetTableRoomItemList() => HomeConfigModel.Instance.GetRoomItemList();

    public static List<TableRoom_ItemType> GetTableRoomItemTypeList() => HomeConfigModel.Instance.GetRoomItemTypeList();

    /// <summary>Does nothing.</summary>
    public static void HideBtnNextGoWeakGuide() { }

    public static Sprite? GetCommonSprite(string spriteName) => Resources.Load<Sprite>(spriteName);

    /// <summary>The picture of a helper, ticket, coin or star; none for other goods.</summary>
    public static Sprite? GetItemSprite(int resourceId)
    {
        var hasPicture = CardPassItemModle.ItemIdToItemType(resourceId) is >= CardItemType.Buy5Card and <= CardItemType.Star;
        return hasPicture && GetItem(resourceId) is { } item ? GetCommonSprite(item.ItemIcon) : null;
    }
}
