namespace Game.Config.Rooms;

/// <summary>Rooms of the home, their furniture slots and what can stand there. The home has had two layouts.</summary>
public sealed class QZ7CfgHomeConfigManager : ConfigManager
{
    internal QZ7CfgHomeConfigManager(string path)
        : base(path)
    {
        Sheet<TableRoom>("tableroom", rows => TableRoomList = rows);
        Sheet<TableRoomNode>("tableroom_node", rows => TableRoomNodeList = rows);
        Sheet<TableRoomItem>("tableroom_item", rows => TableRoomItemList = rows);
        Sheet<TableRoomItemType>("tableroom_itemtype", rows => TableRoomItemTypeList = rows);
    }

    /// <summary>The first layout, for homes that were furnished with it.</summary>
    public static QZ7CfgHomeConfigManager Instance { get; } = new("Configs/QZ7/home");

    /// <summary>The second layout, which new homes get.</summary>
    public static QZ7CfgHomeConfigManager V2 { get; } = new("Configs/QZ7/homev2");

    public List<TableRoom> TableRoomList { get; private set; } = [];
    public List<TableRoomNode> TableRoomNodeList { get; private set; } = [];
    public List<TableRoomItem> TableRoomItemList { get; private set; } = [];
    public List<TableRoomItemType> TableRoomItemTypeList { get; private set; } = [];
}
