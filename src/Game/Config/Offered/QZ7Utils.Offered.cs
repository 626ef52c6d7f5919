using Engine;
using Engine.Drawing;
using Game.Config.Rooms;

namespace Game.Config;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public static partial class QZ7Utils
{
    public static List<TableRoom> GetTableRoomList() => HomeConfigModel.Instance.GetRoomList();

    public static List<TableRoom_Node> GetTableRoomNodeList() => HomeConfigModel.Instance.GetRoomNodeList();

    public static List<TableRoom_Item> GetTableRoomItemList() => HomeConfigModel.Instance.GetRoomItemList();

    public static List<TableRoom_ItemType> GetTableRoomItemTypeList() => HomeConfigModel.Instance.GetRoomItemTypeList();

    /// <summary>The picture of a helper, ticket, coin or star; none for other goods.</summary>
    public static Sprite? GetItemSprite(int resourceId)
    {
        var hasPicture = CardPassItemModle.ItemIdToItemType(resourceId) is >= CardItemType.Buy5Card and <= CardItemType.Star;
        return hasPicture && GetItem(resourceId) is { } item ? Resources.Load<Sprite>(item.ItemIcon) : null;
    }
}
