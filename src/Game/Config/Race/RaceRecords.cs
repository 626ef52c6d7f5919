// The rows of one configuration file. They stand together because they are read together:
// this file is the description of its sheets. A member is a column; its name is the column's name.

namespace Game.Config.Race;

/// <summary>Only the first row counts.</summary>
public sealed class RankBase
{
    public int Id;
    public string ResPath = "";
    public string Atlas = "";
    public int RefreshTime;
    public int RewardGroupId;
    public int StartTime;
    public int AliveTime;
}

public sealed class RankReward
{
    public int Id;
    public int Group;

    /// <summary>1 for a rank, 2 for points.</summary>
    public int RewardType;
    public List<int> RewardRange = [];
    public string BoxType = "";
    public List<string> Rewards = [];
}

/// <summary>A kind of simulated rival.</summary>
public sealed class AIData
{
    public int Id;

    /// <summary>Seconds between two tries.</summary>
    public int Interval;

    /// <summary>Ten-thousandths.</summary>
    public int CompleteRate;
    public List<int> ScoreRangle = [];

    /// <summary>One for each score.</summary>
    public List<int> ScoreWeight = [];
    public int CompleteInterval;
    public int GlobalId;
    public List<int> StartPoint = [];
}

/// <summary>How rivals keep near the player. Rates are ten-thousandths.</summary>
public sealed class AIGlobal
{
    public int Id;
    public int PlayNoScore;
    public int PlayFirst;
    public int ScoreHigher;
    public int HigherRate;
    public int HigherTime;
    public int ScoreLower;
    public int LowerRate;
    public int LowerTime;
}

/// <summary>Which rivals a race gets.</summary>
public sealed class AIPut
{
    public int Id;

    /// <summary>1 first race, 2 often first, 3 last rank within the parameters, 4 otherwise.</summary>
    public int Type;
    public List<int> Parameter = [];
    public List<int> AiType = [];

    /// <summary>One for each kind.</summary>
    public List<int> AiCount = [];
}

public sealed class AIRandomName
{
    public int Id;
    public string RandomName = "";

    /// <summary>The portrait that goes with the name; 0 for any.</summary>
    public int Portrait;
}
