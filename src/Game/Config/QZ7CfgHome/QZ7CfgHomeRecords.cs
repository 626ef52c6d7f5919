// The rows of one configuration file. They stand together because they are read together:
// this file is the description of its sheets. A member is a column; its name is the column's name.

namespace Game.Config.QZ7CfgHome;

/// <summary>A room of the home.</summary>
public sealed class TableRoom
{
    public int Id { get; set; }
    public int RoomRes_id { get; set; }
    public string Room_Name { get; set; } = "";
    /// <summary>Nodes of the room before that open this one.</summary>
    public int UnlockNodeCount { get; set; }
    public int SumNodeCount { get; set; }
    /// <summary>Node that opens with the room; 0: the room is still to come.</summary>
    public int Start_Node { get; set; }
    public bool NeedClean { get; set; }
    /// <summary>Place of the clean button.</summary>
    public List<int> PosOffset { get; set; } = [];
    /// <summary>Price of cleaning: item id and count, parted by a comma.</summary>
    public string UnlockCost { get; set; } = "";
    public bool IsActivityRoom { get; set; }
    public string RoomDesign { get; set; } = "";
    public int MapId { get; set; }
    public List<int> Level_Star { get; set; } = [];
    public int Sound_Id { get; set; }
    public int Item_Exp { get; set; }
    public string HomeMusic { get; set; } = "";
    /// <summary>Item id and count, parted by a bar.</summary>
    public List<string> CompleteRewards { get; set; } = [];
    public string RoomTips { get; set; } = "";
}

/// <summary>A place for furniture in a room.</summary>
public sealed class TableRoomNode
{
    public int Id { get; set; }
    public List<int> Node_Next { get; set; } = [];
    /// <summary>True: does not count towards a complete room.</summary>
    public bool Node_Count { get; set; }
    public string Node_Name { get; set; } = "";
    public int CompleteOrder { get; set; }
    public int Nod_Room_ID { get; set; }
    public string Beizhu_guadianming { get; set; } = "";
    public string Chinese_name { get; set; } = "";
    public string Beizhu_cloud { get; set; } = "";
    public int Nod_Type_ItemType { get; set; }
    /// <summary>Item id and count, parted by a comma.</summary>
    public string Unlock_Cost { get; set; } = "";
    public string Unlock_Cost_B { get; set; } = "";
    /// <summary>1: items dissolve into one another.</summary>
    public int ChangeType { get; set; }
    public string Bi { get; set; } = "";
    public string Art_name { get; set; } = "";
    /// <summary>Parts that a light switch shows and hides, parted by "#".</summary>
    public string HideOnSelect { get; set; } = "";
    /// <summary>Nodes furnished along with this one, parted by commas.</summary>
    public string Addition_nodes { get; set; } = "";
    public List<int> Node_Hide { get; set; } = [];
    /// <summary>Parts shown once another node is owned: part#node, parted by commas.</summary>
    public string PartShowByOtherNode { get; set; } = "";
    /// <summary>The same for parts that disappear.</summary>
    public string PartHideByOtherNode { get; set; } = "";
    public string AnimateOther { get; set; } = "";
    /// <summary>item,part pairs, parted by bars: parts shown with other nodes' items.</summary>
    public string ShowAlongWithNodeItem { get; set; } = "";
    /// <summary>1: not needed for a complete room.</summary>
    public int Is_Specail { get; set; }
    public bool UseSpecialIcon { get; set; }
}

/// <summary>A piece of furniture that can stand at a node.</summary>
public sealed class TableRoomItem
{
    public int Id { get; set; }
    /// <summary>The node's id, "_" and a number.</summary>
    public string ItemId { get; set; } = "";
    public int SortOrder { get; set; }
    public int RoomRes_id { get; set; }
    public bool Watch_Vedio { get; set; }
    public bool Watch_Vedio_a { get; set; }
    public bool Item_UseorNot { get; set; }
    public string Beijzhu5 { get; set; } = "";
    /// <summary>The icon.</summary>
    public string Beijzhu6 { get; set; } = "";
    /// <summary>Item id and count, parted by a comma; empty: free.</summary>
    public string Item_Price { get; set; } = "";
    public int Item_Exp { get; set; }
    public int Item_CD { get; set; }
    /// <summary>Above 0: locked at first.</summary>
    public int Unlock_lv { get; set; }
}

/// <summary>A kind of node.</summary>
public sealed class TableRoomItemType
{
    public int Id { get; set; }
    public string Item_Attribute { get; set; } = "";
    public string Item_TypeName { get; set; } = "";
    /// <summary>Sprite of the node's bubble.</summary>
    public string Item_RoomRes { get; set; } = "";
    public string Beizhu3 { get; set; } = "";
    public string Beizhu4 { get; set; } = "";
    public string Beizhu { get; set; } = "";
}
