namespace Sdk.Storage;

/// <summary>One race against simulated rivals.</summary>
public sealed partial class StorageRank
{
    /// <summary>Sets the player's results of earlier runs. Without any, she counts as a beginner until the rivals are chosen.</summary>
    public void Recall(StorageDictionary<int, StorageCookingRank>? history, string activityId)
    {
        if (history is not { Count: > 0 })
        {
            NotFirstPlay = false;
            return;
        }
        Win1stCount = history.Values.Count(run => run.Rank == 1 && run.ActivityId != activityId);
        CombowWinCount = Win1stCount;
        var latest = history[history.Count];
        PlayerLastActivityRank = latest.Rank;
        PlayerLastActivityScore = latest.Score;
    }

    /// <summary>For testers: the player has no points and no place any more.</summary>
    public void ForgetPlayer()
    {
        PlayerScore = 0;
        PlayerRank = 0;
        PlayerLastRank = 0;
        PlayerLastScore = 0;
    }
}
