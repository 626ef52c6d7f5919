using System.Text.Json.Serialization;

namespace Game.Config.QZ7CfgHome;

/// <summary>Rooms of the home, their furniture slots and what can stand there. The home has had two layouts.</summary>
public sealed class QZ7CfgHomeConfigManager : ConfigManager
{
    private QZ7CfgHomeConfigManager(string path) : base(path)
    {
        Sheet("tableroom", QZ7CfgHomeRows.Default.ListTableRoom, rows => TableRoomList = rows);
        Sheet("tableroom_node", QZ7CfgHomeRows.Default.ListTableRoomNode, rows => TableRoomNodeList = rows);
        Sheet("tableroom_item", QZ7CfgHomeRows.Default.ListTableRoomItem, rows => TableRoomItemList = rows);
        Sheet("tableroom_itemtype", QZ7CfgHomeRows.Default.ListTableRoomItemType, rows => TableRoomItemTypeList = rows);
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

[JsonSourceGenerationOptions(GenerationMode = JsonSourceGenerationMode.Metadata, PropertyNameCaseInsensitive = true,
    Converters = [typeof(TextConverter), typeof(NumberListConverter), typeof(TextListConverter)])]
[JsonSerializable(typeof(List<TableRoom>))]
[JsonSerializable(typeof(List<TableRoomNode>))]
[JsonSerializable(typeof(List<TableRoomItem>))]
[JsonSerializable(typeof(List<TableRoomItemType>))]
internal sealed partial class QZ7CfgHomeRows : JsonSerializerContext;
