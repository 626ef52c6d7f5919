namespace Game.Config.Hotel;

// Nothing in the game itself uses these: they are for tables, scripts and partners.

/// <summary>The events that make a race's rivals faster.</summary>
public enum RaceAIBuffType
{
    USEITEM,
    BUFF,
    RLIFE,
    COMBOWIN,
    COUNT,
}

/// <summary>How the rivals of a trial race react to the player.</summary>
public sealed class RaceAIGlobalConfig
{
    public int ID;
    public int TotalCount;
    public int CompletionBuff;
    public int FirstRacebuff;
    public int FirstRankBuff;
    public int SubRank;
    public int SubRankBuff;
    public int ItemBuffRate;
    public int ItemBuffValue;
    public int StartBuffRate;
    public int StartBuffValue;
    public int RelifeBuffRate;
    public int RelifeBuffValue;
    public int ComboBuffRate;
    public int ComboBuffValue;

    /// <summary>By <see cref="RaceAIBuffType"/>, after <see cref="Init"/>.</summary>
    public int[] RaceIntervalBuffRate = new int[(int)RaceAIBuffType.COUNT];
    public int[] RaceCompleteBuffValue = new int[(int)RaceAIBuffType.COUNT];

    public void Init()
    {
        new[] { ItemBuffRate, StartBuffRate, RelifeBuffRate, ComboBuffRate }.CopyTo(RaceIntervalBuffRate, 0);
        new[] { ItemBuffValue, StartBuffValue, RelifeBuffValue, ComboBuffValue }.CopyTo(RaceCompleteBuffValue, 0);
    }
}

/// <summary>One rival.</summary>
public sealed class RaceAIDataConfig
{
    public int ID;
    public int Interval;
    public int CompleteRate;
    public int CompleteInterval;
}
