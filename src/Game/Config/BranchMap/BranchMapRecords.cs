// The rows of one configuration file. Each class is a sheet, and each member the column of the same name.

namespace Game.Config.BranchMap;

public sealed class ActivityConfig
{
    public int MapId;
}

public sealed class MapEctypeConfig
{
    public int Id;
    public string SceneName = "";
    public int BaseGold; // unread
    public int PassInitId;
    public int PassEndId;
    public string Bgm = "";
    public string CreateBtn = ""; // unread
    public int UnLockPassId;
}

public sealed class MapTreasureConfig
{
    public int Id;
    public string TreasureName = "";
    public List<string> RewardItems = [];
}
