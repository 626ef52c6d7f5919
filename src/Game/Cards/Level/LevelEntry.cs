using Game.Cards.Rules;

namespace Game.Cards.Level;

/// <summary>Which level is entered, and with what.</summary>
/// <param name="Place">On the main map the level's index, on a branch map its id.</param>
/// <param name="Bet">Multiplies price and rewards; 0 plays for nothing.</param>
/// <param name="Taken">Ids of the boosters taken along: one of each is used up.</param>
/// <param name="Offered">Ids of the boosters that could have been taken.</param>
/// <param name="Map">The map it lies on.</param>
/// <param name="IsCostReduce">Whether a video was watched for a lower price.</param>
public sealed record LevelEntry(
    int Place,
    int Bet,
    IReadOnlyList<int> Taken,
    IReadOnlyList<int> Offered,
    MapType Map,
    bool IsCostReduce = false
)
{
    /// <summary>
    /// Reads the arguments of a scene change: an entry, or the first five of its values one by one. Without arguments it is the
    /// player's next level.
    /// </summary>
    public static LevelEntry From(object[] args) =>
        args switch
        {
            [LevelEntry entry] => entry,
            [int place, int bet, List<int> taken, List<int> offered, MapType map, ..] => new(place, bet, taken, offered, map),
            _ => new(CardPassModle.LevelsWon, 1, [], [], MapType.MapNormal),
        };
}
