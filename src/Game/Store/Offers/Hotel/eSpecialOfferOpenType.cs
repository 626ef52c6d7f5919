namespace Game.Store;

/// <summary>The conditions that open an offer of the hotel game. The table holds these numbers.</summary>
public enum eSpecialOfferOpenType
{
    /// <summary>Reaching the row's level. The last rule of a row.</summary>
    None = 1,

    /// <summary>The first win on a map, and then each time exactly this many levels later.</summary>
    ContinuousLevel = 2,

    /// <summary>A lost level, by chance: the number is from 0, once in a hundred times, to 99, always.</summary>
    LevelFaild = 3,
    Pay = 4,
}
