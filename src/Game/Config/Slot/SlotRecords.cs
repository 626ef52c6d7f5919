// The rows of one configuration file. Each class is a sheet, and each member the column of the same name.

namespace Game.Config.Slot;

/// <summary>Only the first row counts.</summary>
public sealed class Base : Race.RacedEventBase
{
    /// <summary>Item id and count, parted by a bar.</summary>
    public string BaseCost = "";

    /// <summary>The spin that always gives three of a kind.</summary>
    public int GuaranteedCount;
    public int LevelAssign; // unread

    /// <summary>Dollars in a level's gift bubble.</summary>
    public int BubbleAssign;

    /// <summary>Dollars to start with.</summary>
    public int InitCurrency;
}

/// <summary>A stake.</summary>
public sealed class Bet
{
    public int Id;
    public int BetRatio;
}

/// <summary>A result of the reels.</summary>
public sealed class Reward
{
    public int Id;

    /// <summary>1 three of a kind, 2 two of a kind, others mixed.</summary>
    public int Type;
    public string Icon = "";

    /// <summary>Item entries, parted by commas.</summary>
    public string Rewards = "";
    public int Weight;
    public int Score;
}

/// <summary>The picture of a rank's reward in the race.</summary>
public sealed class RKRewardShow
{
    public int Rank;
    public List<string> SmallRewards = [];
    public List<string> BigRewards = [];
    public List<string> BigRewardTips = [];
}

public sealed class CurrencyTrans // unread
{
    public int Id;
    public int Condition;
    public List<string> Rewards = [];
}

/// <summary>How many cards of a level hold dollars, and how many dollars. Only the first row counts.</summary>
public sealed class CardPassRewardDollar
{
    public int Id;

    /// <summary>Numbers with their weights, parted by a bar.</summary>
    public List<string> DollarCardCountPro = [];
    public List<string> DollarCountPro = [];
}
