// The rows of one configuration file. They stand together because they are read together:
// this file is the description of its sheets. A member is a column; its name is the column's name.

namespace Game.Config.Rank;

/// <summary>Only the first row counts.</summary>
public sealed class RankBase
{
    public int Id { get; set; }
    public string ResPath { get; set; } = "";
    public string Atlas { get; set; } = "";
    public int RefreshTime { get; set; }
    public int RewardGroupId { get; set; }
    public int StartTime { get; set; }
    public int AliveTime { get; set; }
}

public sealed class RankReward
{
    public int Id { get; set; }
    public int Group { get; set; }
    /// <summary>1 for a rank, 2 for points.</summary>
    public int RewardType { get; set; }
    public List<int> RewardRange { get; set; } = [];
    public string BoxType { get; set; } = "";
    public List<string> Rewards { get; set; } = [];
}

/// <summary>A kind of simulated rival.</summary>
public sealed class AIData
{
    public int Id { get; set; }
    /// <summary>Seconds between two tries.</summary>
    public int Interval { get; set; }
    /// <summary>Ten-thousandths.</summary>
    public int CompleteRate { get; set; }
    public List<int> ScoreRangle { get; set; } = [];
    /// <summary>One for each score.</summary>
    public List<int> ScoreWeight { get; set; } = [];
    public int CompleteInterval { get; set; }
    public int GlobalId { get; set; }
    public List<int> StartPoint { get; set; } = [];
}

/// <summary>How rivals keep near the player. Rates are ten-thousandths.</summary>
public sealed class AIGlobal
{
    public int Id { get; set; }
    public int PlayNoScore { get; set; }
    public int PlayFirst { get; set; }
    public int ScoreHigher { get; set; }
    public int HigherRate { get; set; }
    public int HigherTime { get; set; }
    public int ScoreLower { get; set; }
    public int LowerRate { get; set; }
    public int LowerTime { get; set; }
}

/// <summary>Which rivals a race gets.</summary>
public sealed class AIPut
{
    public int Id { get; set; }
    /// <summary>1 first race, 2 often first, 3 last rank within the parameters, 4 otherwise.</summary>
    public int Type { get; set; }
    public List<int> Parameter { get; set; } = [];
    public List<int> AiType { get; set; } = [];
    /// <summary>One for each kind.</summary>
    public List<int> AiCount { get; set; } = [];
}

public sealed class AIRandomName
{
    public int Id { get; set; }
    public string RandomName { get; set; } = "";
}
