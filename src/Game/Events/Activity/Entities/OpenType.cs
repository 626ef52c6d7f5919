namespace Game.Events.Activity;

/// <summary>The conditions that an event or a sale sets for a player. Each has one number beside it.</summary>
public enum OpenType
{
    PassLevel = 1,

    /// <summary>1: the player has paid; 2: she never has.</summary>
    PlayerType = 2,
    GreaterThanRegisterTime = 3,
    LessThanRegisterTime = 4,
    LessThanLevel = 5,
    SinceLastLogin = 6,
}
