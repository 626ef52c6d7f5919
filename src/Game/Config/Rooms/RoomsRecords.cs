// The rows of one configuration file. Each class is a sheet, and each member the column of the same name.

using Sdk.Core;

namespace Game.Config.Rooms;

/// <summary>A room of the home.</summary>
public sealed partial class TableRoom : TableBase
{
    public int Id;
    public int RoomRes_id;
    public string Room_Name = "";

    /// <summary>Number of furnished nodes in the room before that opens this one.</summary>
    public int UnlockNodeCount;
    public int SumNodeCount;

    /// <summary>Node that opens with the room; 0 when the room is still to come.</summary>
    public int Start_Node;
    public bool NeedClean;

    /// <summary>Place of the clean button.</summary>
    public List<int> PosOffset = [];

    /// <summary>Price of cleaning: item id and count, parted by a comma.</summary>
    public string UnlockCost = "";
    public bool IsActivityRoom; // unread
    public string RoomDesign = ""; // unread
    public int MapId;
    public List<int> Level_Star = []; // unread
    public int Sound_Id;
    public int Item_Exp;
    public string HomeMusic = "";

    /// <summary>Item id and count, parted by a bar.</summary>
    public List<string> CompleteRewards = [];
    public string RoomTips = "";
}

/// <summary>A place for furniture in a room.</summary>
public sealed partial class TableRoom_Node : TableBase
{
    public int Id;
    public List<int> Node_Next = [];

    /// <summary>In spite of its name: true when the node does not count towards a complete room.</summary>
    public bool Node_Count;
    public string Node_Name = "";
    public int CompleteOrder;
    public int Nod_Room_ID;
    public string Beizhu_guadianming = ""; // unread
    public string Chinese_name = ""; // unread
    public string Beizhu_cloud = ""; // unread
    public int Nod_Type_ItemType;

    /// <summary>Item id and count, parted by a comma.</summary>
    public string Unlock_Cost = "";
    public string Unlock_Cost_B = ""; // unread

    /// <summary>1: items dissolve into one another.</summary>
    public int ChangeType;
    public string Bi = ""; // unread
    public string Art_name = ""; // unread

    /// <summary>Parts that a light switch shows and hides, parted by "#".</summary>
    public string HideOnSelect = "";

    /// <summary>Nodes furnished along with this one, parted by commas.</summary>
    public string Addition_nodes = "";
    public List<int> Node_Hide = [];

    /// <summary>Parts shown once another node is owned: part#node, separated by commas.</summary>
    public string PartShowByOtherNode = "";

    /// <summary>Parts hidden once another node is owned: part#node, separated by commas.</summary>
    public string PartHideByOtherNode = "";
    public string AnimateOther = ""; // unread

    /// <summary>Parts shown with other nodes' items: item,part pairs, separated by bars.</summary>
    public string ShowAlongWithNodeItem = "";

    /// <summary>1: not needed for a complete room.</summary>
    public int Is_Specail;
    public bool UseSpecialIcon;
}

/// <summary>A piece of furniture that can stand at a node.</summary>
public sealed partial class TableRoom_Item : TableBase
{
    public int Id;

    /// <summary>The node's id, "_" and a number.</summary>
    public string ItemId = "";
    public int SortOrder;
    public int RoomRes_id;
    public bool Watch_Vedio;
    public bool Watch_Vedio_a; // unread
    public bool Item_UseorNot; // unread

    /// <summary>Text key of its name.</summary>
    public string Beijzhu5 = "";

    /// <summary>Its icon among those of its room.</summary>
    public string Beijzhu6 = "";

    /// <summary>Item id and count, parted by a comma; empty: free.</summary>
    public string Item_Price = "";
    public int Item_Exp;
    public int Item_CD; // unread

    /// <summary>Above 0 when the item is locked at first.</summary>
    public int Unlock_lv;
}

/// <summary>A kind of node.</summary>
public sealed partial class TableRoom_ItemType : TableBase
{
    public int Id;
    public string Item_Attribute = ""; // unread
    public string Item_TypeName = ""; // unread

    /// <summary>Sprite of the node's bubble.</summary>
    public string Item_RoomRes = "";
    public string Beizhu3 = ""; // unread
    public string Beizhu4 = ""; // unread
    public string Beizhu = ""; // unread
}
