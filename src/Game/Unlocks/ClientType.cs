namespace Game.Unlocks;

/// <summary>
/// Players by their payments. The first four pay much. <see cref="HighBack"/>, <see cref="HighStay"/> and the last two have not paid
/// for long.
/// </summary>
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
