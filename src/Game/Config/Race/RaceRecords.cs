// The rows of one configuration file. Each class is a sheet, and each member the column of the same name.

namespace Game.Config.Race;

/// <summary>Only the first row counts.</summary>
public sealed class RankBase
{
    public int Id;
    public string ResPath = ""; // unread
    public string Atlas = ""; // unread

    /// <summary>Minutes between two moves of the rivals.</summary>
    public int RefreshTime;
    public int RewardGroupId;
    public int StartTime; // unread
    public int AliveTime; // unread
}

public sealed class RankReward
{
    public int Id;
    public int Group;

    /// <summary>1 for a rank, 2 for points.</summary>
    public int RewardType;

    /// <summary>The ranks, or the points from which it is given.</summary>
    public List<int> RewardRange = [];
    public string BoxType = "";
    public List<string> Rewards = [];
}

/// <summary>A kind of simulated rival.</summary>
public sealed class AIData
{
    public int Id;

    /// <summary>Seconds between two attempts.</summary>
    public int Interval;

    /// <summary>Chance of success, in ten-thousandths.</summary>
    public int CompleteRate;
    public List<int> ScoreRangle = [];

    /// <summary>One weight for each score.</summary>
    public List<int> ScoreWeight = [];

    /// <summary>The interval, in attempts, at which one succeeds for certain; 0 for never.</summary>
    public int CompleteInterval;
    public int GlobalId;

    /// <summary>Points to begin with, of which one is drawn.</summary>
    public List<int> StartPoint = [];
}

/// <summary>How rivals keep near the player. Rates are ten-thousandths.</summary>
public sealed class AIGlobal
{
    public int Id;

    /// <summary>How much longer attempts take while the player has no points.</summary>
    public int PlayNoScore;
    public int PlayFirst; // without effect in the game's own events

    /// <summary>A rival so far ahead of the player scores less often, and its attempts take so many seconds longer.</summary>
    public int ScoreHigher;
    public int HigherRate;
    public int HigherTime;

    /// <summary>One so far behind her scores more often, and its attempts take so many seconds less.</summary>
    public int ScoreLower;
    public int LowerRate;
    public int LowerTime;
}

/// <summary>A line-up of rivals; <c>CheckAIPut</c> of the race's model chooses one.</summary>
public sealed class AIPut
{
    public int Id;

    /// <summary>1 first race, 2 often first, 3 last rank within the parameters, 4 otherwise.</summary>
    public int Type;
    public List<int> Parameter = [];
    public List<int> AiType = [];

    /// <summary>One count for each kind.</summary>
    public List<int> AiCount = [];
}

public sealed class AIRandomName
{
    public int Id;
    public string RandomName = "";
}
