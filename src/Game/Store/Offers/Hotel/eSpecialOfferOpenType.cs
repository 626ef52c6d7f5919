namespace Game.Store;

/// <summary>The conditions that open an offer of the hotel game. The table holds these numbers.</summary>
public enum eSpecialOfferOpenType
{
    /// <summary>Reaching the row's level.</summary>
    None = 1,

    /// <summary>The first win on a map, and then every so many levels.</summary>
    ContinuousLevel = 2,

    /// <summary>The number of lost levels in a hundred.</summary>
    LevelFaild = 3,
    Pay = 4,
}
