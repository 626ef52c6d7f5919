// The rows of one configuration file. They stand together because they are read together:
// this file is the description of its sheets. A member is a column; its name is the column's name.

namespace Game.Config.Slot;

/// <summary>Only the first row counts.</summary>
public sealed class Base
{
    public int Id { get; set; }
    public List<int> OpenType { get; set; } = [];
    public List<int> OpenTypeParam { get; set; } = [];
    public string ResPath { get; set; } = "";
    public string Atlas { get; set; } = "";
    /// <summary>Item id and count, parted by a bar.</summary>
    public string BaseCost { get; set; } = "";
    /// <summary>The spin that always gives three of a kind.</summary>
    public int GuaranteedCount { get; set; }
    public int LevelAssign { get; set; }
    /// <summary>Dollars in a level's gift bubble.</summary>
    public int BubbleAssign { get; set; }
    /// <summary>Dollars to start with.</summary>
    public int InitCurrency { get; set; }
}

/// <summary>A stake.</summary>
public sealed class Bet
{
    public int Id { get; set; }
    public int BetRatio { get; set; }
}

/// <summary>A result of the reels.</summary>
public sealed class Reward
{
    public int Id { get; set; }
    /// <summary>1 three of a kind, 2 two of a kind, others mixed.</summary>
    public int Type { get; set; }
    public string Icon { get; set; } = "";
    /// <summary>Item entries, parted by commas.</summary>
    public string Rewards { get; set; } = "";
    public int Weight { get; set; }
    public int Score { get; set; }
}

/// <summary>What a rank of the race shows as its reward.</summary>
public sealed class RKRewardShow
{
    public int Rank { get; set; }
    public List<string> SmallRewards { get; set; } = [];
    public List<string> BigRewards { get; set; } = [];
    public List<string> BigRewardTips { get; set; } = [];
}

public sealed class CurrencyTrans
{
    public int Id { get; set; }
    public int Condition { get; set; }
    public List<string> Rewards { get; set; } = [];
}

/// <summary>How many cards of a level hold dollars, and how many. Only the first row counts.</summary>
public sealed class CardPassRewardDollar
{
    public int Id { get; set; }
    public List<string> DollarCardCountPro { get; set; } = [];
    public List<string> DollarCountPro { get; set; } = [];
}
