namespace Game.Config.Hotel;

/// <summary>What makes a race's rivals quicker.</summary>
public enum RaceAIBuffType
{
    USEITEM,
    BUFF,
    RLIFE,
    COMBOWIN,
    COUNT,
}

/// <summary>How the rivals of a trial race answer to what the player does.</summary>
public sealed class RaceAIGlobalConfig
{
    public int ID, TotalCount;
    public int CompletionBuff, FirstRacebuff, FirstRankBuff, SubRank, SubRankBuff;
    public int ItemBuffRate, ItemBuffValue, StartBuffRate, StartBuffValue;
    public int RelifeBuffRate, RelifeBuffValue, ComboBuffRate, ComboBuffValue;

    /// <summary>By <see cref="RaceAIBuffType"/>, after <see cref="Init"/>.</summary>
    public int[] RaceIntervalBuffRate = new int[(int)RaceAIBuffType.COUNT], RaceCompleteBuffValue = new int[(int)RaceAIBuffType.COUNT];

    public void Init()
    {
        RaceIntervalBuffRate = [ItemBuffRate, StartBuffRate, RelifeBuffRate, ComboBuffRate];
        RaceCompleteBuffValue = [ItemBuffValue, StartBuffValue, RelifeBuffValue, ComboBuffValue];
    }
}

/// <summary>One rival.</summary>
public sealed class RaceAIDataConfig
{
    public int ID, Interval, CompleteRate, CompleteInterval;
}

/// <summary>Rivals that start together.</summary>
public sealed class RaceAIPut
{
    public int InputID;
    public List<int> InputGroup = [];
}
