// The rows of one configuration file. They stand together because they are read together:
// this file is the description of its sheets. A member is a column; its name is the column's name.

namespace Game.Config.Activity;

/// <summary>Only the first row counts.</summary>
public sealed class Base
{
    /// <summary>Seconds that the server's answer stays good.</summary>
    public int FetchCd { get; set; }
    public int LevelNovice { get; set; }
    public int AdvanceDays { get; set; }
    /// <summary>Hours between two main events of a kind.</summary>
    public int OpenCd { get; set; }
}

/// <summary>A kind of timed event.</summary>
public sealed class Define
{
    public string Id { get; set; } = "";
    public string Desc { get; set; } = "";
    public int VcAndroid { get; set; }
    public int VcIOS { get; set; }
    public string Url { get; set; } = "";
    public List<string> ResFilters { get; set; } = [];
    /// <summary>Default, Novice or NonNovice.</summary>
    public string ValidType { get; set; } = "";
    public List<int> OpenType { get; set; } = [];
    public List<int> OpenTypeParam { get; set; } = [];
    public List<int> OpenTypeCustom { get; set; } = [];
    public List<int> OpenTypeParamCustom { get; set; } = [];
}

/// <summary>A chain of events that follow one another.</summary>
public sealed class Group
{
    public int Id { get; set; }
    public int UnlockDays { get; set; }
    public string ValidType { get; set; } = "";
    public int NoviceDepend { get; set; }
}

/// <summary>One event of a group.</summary>
public sealed class Entity
{
    public int Id { get; set; }
    public int GroupId { get; set; }
    public string ActivityType { get; set; } = "";
    /// <summary>Seconds.</summary>
    public int Duration { get; set; }
    /// <summary>Seconds to fetch rewards after the end.</summary>
    public int DurationReward { get; set; }
    /// <summary>Immediately or NextDay.</summary>
    public string TriggerMode { get; set; } = "";
    public int TriggerParam { get; set; }
    public bool Available { get; set; }
    /// <summary>State in which the next event may start: None, Open, InReward or Closed.</summary>
    public string StartNextActivityState { get; set; } = "";
}
