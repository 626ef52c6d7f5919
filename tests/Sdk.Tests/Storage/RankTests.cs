/*
 * Checks that finished runs are kept in a history and that a race sums up the earlier ones from
 * it.
 */
using Sdk.Storage;

namespace Sdk.Tests.Storage;

public class RankTests : SaveFixture
{
    [Fact]
    public void ARaceRemembersEarlierRuns()
    {
        var history = new StorageDictionary<int, StorageCookingRank>();
        var race = new StorageRank { NotFirstPlay = true };
        // An empty history means a first play, so Recall takes the flag back.
        race.Recall(history, "a");
        Assert.False(race.NotFirstPlay);

        // Only neighbouring results of one run merge: "a" with 4 and then 1 is one entry, but "a"
        // after "c" opens entry 4.
        foreach (var (run, rank) in new[] { ("a", 4), ("a", 1), ("b", 3), ("c", 1), ("a", 1), ("d", 1) })
            StorageCookingRank.Keep(history, run, rank, rank * 10);
        Assert.Equal(
            ["1 a 1", "2 b 3", "3 c 1", "4 a 1", "5 d 1"],
            history.Select(entry => $"{entry.Key} {entry.Value.ActivityId} {entry.Value.Rank}")
        );
        // Three earlier runs were won; the present one, "d", does not count.
        race.Recall(history, "d");
        Assert.Equal(
            (3, 3, 1, 10),
            (race.Win1stCount, race.CombowWinCount, race.PlayerLastActivityRank, race.PlayerLastActivityScore)
        );
    }
}
