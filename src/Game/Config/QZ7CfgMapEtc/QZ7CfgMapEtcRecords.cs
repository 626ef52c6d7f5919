// The rows of one configuration file. They stand together because they are read together:
// this file is the description of its sheets. A member is a column; its name is the column's name.

namespace Game.Config.QZ7CfgMapEtc;

public sealed class ActivityConfig
{
    public int MapId { get; set; }
}

public sealed class MapEctypeConfig
{
    public int Id { get; set; }
    public string SceneName { get; set; } = "";
    public int BaseGold { get; set; }
    public int PassInitId { get; set; }
    public int PassEndId { get; set; }
    public string Bgm { get; set; } = "";
    public string CreateBtn { get; set; } = "";
    public int UnLockPassId { get; set; }
}

public sealed class MapTreasureConfig
{
    public int Id { get; set; }
    public string TreasureName { get; set; } = "";
    public List<string> RewardItems { get; set; } = [];
}

public sealed class OtherConfig
{
    public string LabelName { get; set; } = "";
    public string SheetName { get; set; } = "";
    public string ColumnName { get; set; } = "";
    public string ColumnType { get; set; } = "";
    public string SetType { get; set; } = "";
    public List<string> Data { get; set; } = [];
    public string GroupName { get; set; } = "";
    public bool IsSubType { get; set; }
}
