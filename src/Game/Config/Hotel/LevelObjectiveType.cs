namespace Game.Config.Hotel;

/// <summary>What a level's goal counts, as its table says it.</summary>
public enum LevelObjectiveType
{
    Coin = 0,

    /// <summary>Likes.</summary>
    Praise = 1,

    /// <summary>Smiles.</summary>
    Satisfaction = 2,
    MatchingRoom = 3,
}
