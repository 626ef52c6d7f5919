namespace Game.Config;

/// <summary>A row of the sheet "otherconfig", which the files of seasons and of branch maps have.</summary>
public sealed class OtherConfig // unread
{
    public string LabelName = "";
    public string SheetName = "";
    public string ColumnName = "";
    public string ColumnType = "";
    public string SetType = "";
    public List<string> Data = [];
    public string GroupName = "";
    public bool IsSubType;
}
