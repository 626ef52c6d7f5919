namespace Game.Unlocks;

/// <summary>
/// The conditions that an event or a sale sets for a player. Each has one number beside it. The control centre of the hotel game has
/// its own list, numbered otherwise.
/// </summary>
public enum OpenType
{
    /// <summary>She has won the card level with this id.</summary>
    PassLevel = 1,

    /// <summary>1: the player has paid; 2: she never has.</summary>
    PlayerType = 2,

    /// <summary>The game was installed at least this many seconds ago.</summary>
    GreaterThanRegisterTime = 3,

    /// <summary>The game was installed at most this many seconds ago.</summary>
    LessThanRegisterTime = 4,

    /// <summary>Her next card level has a lower id.</summary>
    LessThanLevel = 5,

    /// <summary>She was away for at least this many seconds.</summary>
    SinceLastLogin = 6,
}
