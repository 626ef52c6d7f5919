namespace Sdk.Storage;

/// <summary>The player's place and score in one run of an event with a race.</summary>
public sealed partial class StorageCookingRank
{
    /// <summary>
    /// Records the present result of a run, in the newest entry if that belongs to the run, else in a new one. Keys count from 1.
    /// </summary>
    public static void Keep(StorageDictionary<int, StorageCookingRank> history, string activityId, int rank, int score)
    {
        if (!history.TryGetValue(history.Count, out var entry) || entry.ActivityId != activityId)
        {
            entry = new StorageCookingRank { Id = history.Count + 1, ActivityId = activityId };
            history.Add(entry.Id, entry);
        }
        entry.Rank = rank;
        entry.Score = score;
    }
}
