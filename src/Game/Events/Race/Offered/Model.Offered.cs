using Game.Config.Race;

namespace Game.Events.Race;

public sealed partial class Model
{
    /// <summary>A note for windows that show the race. The race itself does not read it.</summary>
    public bool IsSelfUpdate { get; set; }

    /// <summary>Rewards for points are taken one at a time, in the table's order.</summary>
    public bool CheckCanGetRewardByPoints() =>
        GetRewardsByType(ByPoints).ElementAtOrDefault(Storage().GetRewardPoints) is { } next
        && Storage().PlayerScore >= next.RewardRange.Min();

    /// <param name="isForce">
    /// With the score that the player was last shown, and without telling the event. The game's own windows move her in a
    /// <see cref="DataProxy"/> instead, which leaves her place as it is.
    /// </param>
    public List<AIRuntimeProperty> ReSortRank(bool isForce)
    {
        if (!isForce)
            return ReSortRank();
        SortWith(Storage().PlayerLastScore);
        SaveStandings();
        return Properties;
    }

    public AIRuntimeProperty GetFristPlayer() => ReSortRank()[0];

    public bool IsActivityInReward() => Info is { inReward: true };

    /// <summary>Which row of the settings counts: always the first.</summary>
    public int BaseId => 0;

    public RankBase? GettRankListBase(int index) => Config.RankBaseList.ElementAtOrDefault(index);

    public RankBase? GetFirstRankListBase() => RankBase;
}
