namespace Game.Hotel;

/// <summary>Kinds of condition. Times are seconds, bounds included.</summary>
public enum UnlockType
{
    /// <summary>She stands at this card level or beyond.</summary>
    ArriveLevel = 1,

    /// <summary>She has won this level of the hotel game.</summary>
    PassLevel,

    /// <summary>1 has paid, 2 never has.</summary>
    PlayerType,
    RegisterTimeGreater,
    RegisterTimeLess,
    LastLoginTimeGreater,
    LastLoginTimeLess,
}
