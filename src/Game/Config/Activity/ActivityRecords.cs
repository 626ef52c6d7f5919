// The rows of one configuration file. Each class is a sheet, and each member the column of the same name.

namespace Game.Config.Activity;

/// <summary>Only the first row counts.</summary>
public sealed class Base
{
    /// <summary>Seconds for which the server's answer stays valid.</summary>
    public int FetchCd;

    /// <summary>Up to this card level id, a player is a novice.</summary>
    public int LevelNovice;

    /// <summary>How many days ahead the server is asked for events.</summary>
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

    /// <summary>Kinds of conditions that open an event sent by the server, and their parameters.</summary>
    public List<int> OpenType = [];
    public List<int> OpenTypeParam = [];

    /// <summary>The same for an event that the game schedules by itself.</summary>
    public List<int> OpenTypeCustom = [];
    public List<int> OpenTypeParamCustom = [];
}

/// <summary>A chain of events that follow one another.</summary>
public sealed class Group
{
    public int Id;

    /// <summary>Days with a login that open the chain.</summary>
    public int UnlockDays;
    public string ValidType = "";

    /// <summary>1: a player stays a novice until she has finished this chain.</summary>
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

    /// <summary>For NextDay: days after the end of the event before.</summary>
    public int TriggerParam;

    /// <summary>False leaves the event out of its chain.</summary>
    public bool Available;

    /// <summary>State in which the next event may start: None, Open, InReward or Closed.</summary>
    public string StartNextActivityState = "";
}
