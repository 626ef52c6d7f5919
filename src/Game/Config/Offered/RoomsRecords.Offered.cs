namespace Game.Config.Rooms;

// The columns under the names that scripts and partners know. The game reads the fields themselves, so a new column needs no name
// here.

/// <summary>The file of every new player, which is read by the same class as the other.</summary>
public static class QZ7CfgHomeV2ConfigManager
{
    public static QZ7CfgHomeConfigManager Instance => QZ7CfgHomeConfigManager.V2;
}

public sealed partial class TableRoom
{
    public int id => Id;
    public int mapId => MapId;
    public string homeMusic => HomeMusic;

    /// <summary>Always empty: the sheet has no such column.</summary>
    public string icon => "";

    public override int GetID() => Id;
}

public sealed partial class TableRoom_Node
{
    public int id => Id;
    public string beizhu_guadianming => Beizhu_guadianming;
    public string beizhu_cloud => Beizhu_cloud;
    public int changeType => ChangeType;
    public int is_Specail => Is_Specail;
    public string bi => Bi;
    public string art_name => Art_name;
    public string hideOnSelect => HideOnSelect;
    public string partShowByOtherNode => PartShowByOtherNode;
    public string partHideByOtherNode => PartHideByOtherNode;
    public string showAlongWithNodeItem => ShowAlongWithNodeItem;
    public string animateOther => AnimateOther;
    public string addition_nodes => Addition_nodes;

    public override int GetID() => Id;
}

public sealed partial class TableRoom_Item
{
    public int id => Id;
    public string itemId => ItemId;
    public string beijzhu5 => Beijzhu5;
    public string beijzhu6 => Beijzhu6;

    public override int GetID() => Id;
}

public sealed partial class TableRoom_ItemType
{
    public int id => Id;
    public string beizhu => Beizhu;
    public string beizhu3 => Beizhu3;
    public string beizhu4 => Beizhu4;

    public override int GetID() => Id;
}
