// The rows of one configuration file. Each class is a sheet, and each member the column of the same name.

namespace Game.Config.Activity;

/// <summary>Only the first row counts.</summary>
public sealed class Base
{
    /// <summary>Seconds for which the server's answer stays valid.</summary>
    public int FetchCd;
    public int LevelNovice;
    public int AdvanceDays;

    /// <summary>Hours between two main events of a kind.</summary>
    public int OpenCd;
}

/// <summary>A kind of timed event.</summary>
public sealed class Define
{
    public string Id = "";
    public string Desc = ""; // unread
    public int VcAndroid; // unread
    public int VcIOS; // unread
    public string Url = ""; // unread
    public List<string> ResFilters = []; // unread

    /// <summary>Default, Novice or NonNovice.</summary>
    public string ValidType = "";
    public List<int> OpenType = [];
    public List<int> OpenTypeParam = [];
    public List<int> OpenTypeCustom = [];
    public List<int> OpenTypeParamCustom = [];
}

/// <summary>A chain of events that follow one another.</summary>
public sealed class Group
{
    public int Id;
    public int UnlockDays;
    public string ValidType = "";
    public int NoviceDepend;
}

/// <summary>One event of a group.</summary>
public sealed class Entity
{
    public int Id;
    public int GroupId;
    public string ActivityType = "";

    /// <summary>Seconds.</summary>
    public int Duration;

    /// <summary>Seconds to fetch rewards after the end.</summary>
    public int DurationReward;

    /// <summary>Immediately or NextDay.</summary>
    public string TriggerMode = "";
    public int TriggerParam;
    public bool Available;

    /// <summary>State in which the next event may start: None, Open, InReward or Closed.</summary>
    public string StartNextActivityState = "";
}
