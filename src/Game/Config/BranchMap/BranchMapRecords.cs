// The rows of one configuration file. They stand together because they are read together:
// this file is the description of its sheets. A member is a column; its name is the column's name.

namespace Game.Config.BranchMap;

public sealed class ActivityConfig
{
    public int MapId;
}

public sealed class MapEctypeConfig
{
    public int Id;
    public string SceneName = "";
    public int BaseGold;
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
