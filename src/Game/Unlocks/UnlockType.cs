namespace Game.Unlocks;

/// <summary>Kinds of condition. Levels are the hotel's; times are seconds, bounds included.</summary>
public enum UnlockType
{
    ArriveLevel = 1,
    PassLevel,

    /// <summary>1 has paid, 2 never has.</summary>
    PlayerType,
    RegisterTimeGreater,
    RegisterTimeLess,
    LastLoginTimeGreater,
    LastLoginTimeLess,
}
