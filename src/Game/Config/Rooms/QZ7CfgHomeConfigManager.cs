namespace Game.Config.Rooms;

/// <summary>Rooms of the home, their places for furniture and the designs for them.</summary>
public sealed class QZ7CfgHomeConfigManager : ConfigManager
{
    internal QZ7CfgHomeConfigManager(string path)
        : base(path)
    {
        Sheet<TableRoom>("tableroom", rows => TableRoomList = rows);
        Sheet<TableRoom_Node>("tableroom_node", rows => TableRoomNodeList = rows);
        Sheet<TableRoom_Item>("tableroom_item", rows => TableRoomItemList = rows);
        Sheet<TableRoom_ItemType>("tableroom_itemtype", rows => TableRoomItemTypeList = rows);
    }

    /// <summary>The same rows for saves that keep to this file; <see cref="HomeConfigModel"/> knows which one the player has.</summary>
    public static QZ7CfgHomeConfigManager Instance { get; } = new("Configs/QZ7/home");

    /// <summary>The rows for every new player.</summary>
    public static QZ7CfgHomeConfigManager V2 { get; } = new("Configs/QZ7/homev2");

    public List<TableRoom> TableRoomList { get; private set; } = [];
    public List<TableRoom_Node> TableRoomNodeList { get; private set; } = [];
    public List<TableRoom_Item> TableRoomItemList { get; private set; } = [];
    public List<TableRoom_ItemType> TableRoomItemTypeList { get; private set; } = [];
}
