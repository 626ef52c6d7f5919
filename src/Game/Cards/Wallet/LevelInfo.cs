namespace Game.Cards.Wallet;

/// <summary>How one card level went, for the statistics. Times are whole seconds since 1970.</summary>
public sealed class LevelInfo
{
    public int LevelId { get; set; }
    public int MapId { get; set; }
    public int LevelBet { get; set; }
    public int MapType { get; set; }

    /// <summary>How often the level was entered.</summary>
    public int EnterTime { get; set; }
    public long LevelStartTime { get; set; }
    public long LevelEndTime { get; set; }

    /// <summary>"pass", "fail" or "quit".</summary>
    public string LevelResult { get; set; } = "";
    public int Coin { get; set; }
    public int WinStreakLevel { get; set; }
    public int BoostAdd5 { get; set; }
    public int BoostRevoke { get; set; }
    public int BoostWild { get; set; }
    public int LevelComboMax { get; set; }

    /// <summary>Cards of the hand that were never turned.</summary>
    public int LevelCardGap { get; set; }
    public int UseAddHandCard { get; set; }

    /// <summary>What the level brought or cost, entry and aids included.</summary>
    public int CardpassGoldChange { get; set; }
    public Dictionary<string, string> Extras { get; } = [];
}
