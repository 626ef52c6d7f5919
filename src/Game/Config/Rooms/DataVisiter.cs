using Engine;
using Game.Config.RoomViews;
using Sdk.Assets;
using Sdk.Core;

namespace Game.Config.Rooms;

/// <summary>
/// Finds the rows of rooms, places and designs by their ids, also those of rooms that are only visited. The lists of
/// <see cref="HomeConfigModel"/> hold only the player's own. The rows are shared and must not be changed.
/// </summary>
public sealed partial class DataVisiter : Singletion<DataVisiter>
{
    private readonly Dictionary<int, HomeViewConfig> views = [];

    private static IEnumerable<QZ7CfgHomeConfigManager> Files => HomeConfigModel.Instance.Files;

    private static IEnumerable<TableRoom> Rooms => Files.SelectMany(static file => file.TableRoomList);

    private static IEnumerable<TableRoom_Node> Nodes => Files.SelectMany(static file => file.TableRoomNodeList);

    private static IEnumerable<TableRoom_Item> Items => Files.SelectMany(static file => file.TableRoomItemList);

    public TableRoom? GetRoomCfg(int roomId) => Rooms.FirstOrDefault(room => room.Id == roomId);

    /// <summary>The places of a room in the order of the table; null when it has none.</summary>
    public List<TableRoom_Node>? GetRoomNodeCfg(int roomId)
    {
        var found = Nodes.Where(node => node.Nod_Room_ID == roomId).ToList();
        return found.Count > 0 ? found : null;
    }

    public TableRoom_Node? GetNodeConfigById(long nodeId) => Nodes.FirstOrDefault(node => node.Id == nodeId);

    public TableRoom_Node? GetNodeConfigByItem(int itemId) =>
        GetItemConfig(itemId) is { } item ? GetNodeConfigById(DataUtils.NodeOf(item.ItemId)) : null;

    public List<TableRoom_Item> GetRoomItemConfig() => [.. Items];

    public TableRoom_Item? GetItemConfig(string itemId) => Items.FirstOrDefault(item => item.ItemId == itemId);

    public TableRoom_Item? GetItemConfig(int id) => Items.FirstOrDefault(item => item.Id == id);

    public TableRoom_ItemType? GetTableItemType(int typeId) =>
        HomeConfigModel.Instance.GetRoomItemTypeList().Find(kind => kind.Id == typeId);

    /// <summary>The view files of a room's pictures, read once; null when one of them is damaged.</summary>
    public HomeViewConfig? GetRoomNodeViewConfig(int roomResId)
    {
        if (views.TryGetValue(roomResId, out var view))
            return view;
        try
        {
            view = new HomeViewConfig(
                HomeViewConfigType.All,
                PathManager.Fill(PathManager.ROOM_CONFIG_PATH, roomResId),
                "projectqz7"
            );
        }
        catch (Exception error)
        {
            Log.Error($"The view files of room {roomResId}: {error.Message}");
            return null;
        }
        if (view.roomNodes.Count > 0)
            views[roomResId] = view;
        return view;
    }

    public void ClearHomeConfigCache() => views.Clear();
}
