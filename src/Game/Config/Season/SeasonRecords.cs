// The rows of one configuration file. They stand together because they are read together:
// this file is the description of its sheets. A member is a column; its name is the column's name.

namespace Game.Config.Season;

public class SeasonActivityConfig
{
    public int MapId;
}

/// <summary>The same as an event's text brings it.</summary>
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

/// <summary>The same as an event's text brings it.</summary>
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
