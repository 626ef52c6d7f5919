// The rows of one configuration file. Each class is a sheet, and each member the column of the same name.

namespace Game.Config.Season;

public class SeasonActivityConfig
{
    public int MapId;
}

/// <summary>A season activity, as it is sent in an event's text.</summary>
public sealed class TableSeasonActivityConfig : SeasonActivityConfig;

public class SeasonMapConfig
{
    public int Id;
    public int SeasonId;
    public int SeasonLevel;
    public int NeedPoint;
    public string SeasonName = ""; // unread
    public string CreateBtnName = ""; // unread
    public string SceneName = "";
    public string LevelRewardName = "";
    public int ShopId;
    public List<int> SeasonTaskIdList = [];
    public List<string> NormalReward = [];
    public List<string> SeasonReward = [];
    public string SeasonBoxIcon = "";
    public List<string> CompleteReward = [];
    public string Bgm = "";
    public int UnLockPassId;
    public float ReferenceSliderValue;
    public int BuyTicketUpLevel;
    public int TicketUpLevelShopId;
    public int TicketUpLevelAppearTime;
}

/// <summary>A season map, as it is sent in an event's text.</summary>
public sealed class TableSeasonMapConfig : SeasonMapConfig;

/// <summary>An offer of season levels for players who hold the ticket.</summary>
public sealed class SeasonUpLevelConfig
{
    public int Id;
    public int SeasonId;
    public int AddLevel;
    public List<string> RewardItemList = [];
    public int CdTime;
    public List<int> AssignTimeOpen = [];
    public List<int> SeasonMapLevelOpen = [];
    public int ShopId;
}
