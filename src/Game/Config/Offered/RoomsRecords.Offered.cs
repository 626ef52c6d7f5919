/*
 * Gives the columns of the room tables a second set of names and gives the file of new players a
 * class name of its own. Nearly all properties forward both reading and writing to a field in
 * another part of the same class, so the two names share one value and cannot drift apart. Each
 * row class also overrides GetID to return its Id field.
 */
namespace Game.Config.Rooms;

// The columns under the names that scripts and partners know. The game reads the fields themselves, so a new column needs no name
// here.

/// <summary>The file of every new player, which is read by the same class as the other.</summary>
public static class QZ7CfgHomeV2ConfigManager
{
    /// <summary>
    /// Evaluated on every read and holds no instance itself, so it returns whatever V2 gives at
    /// that moment.
    /// </summary>
    public static QZ7CfgHomeConfigManager Instance => QZ7CfgHomeConfigManager.V2;
}

public sealed partial class TableRoom
{
    /// <summary>
    /// Writes go straight to the field: after id = 7, both Id and GetID() give 7.
    /// </summary>
    public int id
    {
        get => Id;
        set => Id = value;
    }

    public int mapId
    {
        get => MapId;
        set => MapId = value;
    }

    public string homeMusic
    {
        get => HomeMusic;
        set => HomeMusic = value;
    }

    /// <summary>The sheet has no such column, so only a partner fills it.</summary>
    public string icon { get; set; } = "";

    /// <summary>
    /// Returns the field that the id property also sets, so changing id on a row changes its answer
    /// here at once.
    /// </summary>
    public override int GetID() => Id;
}

public sealed partial class TableRoom_Node
{
    public int id
    {
        get => Id;
        set => Id = value;
    }

    public string beizhu_guadianming
    {
        get => Beizhu_guadianming;
        set => Beizhu_guadianming = value;
    }

    public string beizhu_cloud
    {
        get => Beizhu_cloud;
        set => Beizhu_cloud = value;
    }

    public int changeType
    {
        get => ChangeType;
        set => ChangeType = value;
    }

    /// <summary>
    /// The spelling is part of the name that outside code uses, so correcting it would break those
    /// callers.
    /// </summary>
    public int is_Specail
    {
        get => Is_Specail;
        set => Is_Specail = value;
    }

    public string bi
    {
        get => Bi;
        set => Bi = value;
    }

    public string art_name
    {
        get => Art_name;
        set => Art_name = value;
    }

    public string hideOnSelect
    {
        get => HideOnSelect;
        set => HideOnSelect = value;
    }

    public string partShowByOtherNode
    {
        get => PartShowByOtherNode;
        set => PartShowByOtherNode = value;
    }

    public string partHideByOtherNode
    {
        get => PartHideByOtherNode;
        set => PartHideByOtherNode = value;
    }

    public string showAlongWithNodeItem
    {
        get => ShowAlongWithNodeItem;
        set => ShowAlongWithNodeItem = value;
    }

    public string animateOther
    {
        get => AnimateOther;
        set => AnimateOther = value;
    }

    public string addition_nodes
    {
        get => Addition_nodes;
        set => Addition_nodes = value;
    }

    public override int GetID() => Id;
}

public sealed partial class TableRoom_Item
{
    public int id
    {
        get => Id;
        set => Id = value;
    }

    /// <summary>
    /// This is text, unlike the numeric id above, and the two are independent: setting one leaves
    /// the other as it was.
    /// </summary>
    public string itemId
    {
        get => ItemId;
        set => ItemId = value;
    }

    public string beijzhu5
    {
        get => Beijzhu5;
        set => Beijzhu5 = value;
    }

    public string beijzhu6
    {
        get => Beijzhu6;
        set => Beijzhu6 = value;
    }

    public override int GetID() => Id;
}

public sealed partial class TableRoom_ItemType
{
    public int id
    {
        get => Id;
        set => Id = value;
    }

    public string beizhu
    {
        get => Beizhu;
        set => Beizhu = value;
    }

    public string beizhu3
    {
        get => Beizhu3;
        set => Beizhu3 = value;
    }

    public string beizhu4
    {
        get => Beizhu4;
        set => Beizhu4 = value;
    }

    public override int GetID() => Id;
}
