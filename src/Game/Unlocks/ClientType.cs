namespace Game.Unlocks;

/// <summary>Players by their payments. The first four pay much; the second of each pair has not paid for long.</summary>
public enum ClientType
{
    HighValue = 1,
    HighBack,
    HighDeep,
    HighStay,
    Potential,
    New,
    NormalMaintance,
    Lose,
}
