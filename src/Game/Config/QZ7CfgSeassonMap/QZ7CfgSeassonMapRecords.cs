// The rows of one configuration file. They stand together because they are read together:
// this file is the description of its sheets. A member is a column; its name is the column's name.

namespace Game.Config.QZ7CfgSeassonMap;

public sealed class SeasonActivityConfig
{
    public int MapId { get; set; }
}

public sealed class SeasonMapConfig
{
    public int Id { get; set; }
    public int SeasonId { get; set; }
    public int SeasonLevel { get; set; }
    public int NeedPoint { get; set; }
    public string SeasonName { get; set; } = "";
    public string CreateBtnName { get; set; } = "";
    public string SceneName { get; set; } = "";
    public string LevelRewardName { get; set; } = "";
    public int ShopId { get; set; }
    public List<int> SeasonTaskIdList { get; set; } = [];
    public List<string> NormalReward { get; set; } = [];
    public List<string> SeasonReward { get; set; } = [];
    public string SeasonBoxIcon { get; set; } = "";
    public List<string> CompleteReward { get; set; } = [];
    public string Bgm { get; set; } = "";
    public int UnLockPassId { get; set; }
    public float ReferenceSliderValue { get; set; }
    public int BuyTicketUpLevel { get; set; }
    public int TicketUpLevelShopId { get; set; }
    public int TicketUpLevelAppearTime { get; set; }
}

/// <summary>An offer of season levels for players who hold the ticket.</summary>
public sealed class SeasonUpLevelConfig
{
    public int Id { get; set; }
    public int SeasonId { get; set; }
    public int AddLevel { get; set; }
    public List<string> RewardItemList { get; set; } = [];
    public int CdTime { get; set; }
    public List<int> AssignTimeOpen { get; set; } = [];
    public List<int> SeasonMapLevelOpen { get; set; } = [];
    public int ShopId { get; set; }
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
