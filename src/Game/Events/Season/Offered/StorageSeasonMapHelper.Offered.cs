// For testers and support, who give a player her season once more.
namespace Game.Events.Season;

public sealed partial class StorageSeasonMapHelper
{
    /// <summary>Begins a stored season anew. It has no dates until the schedule names it again.</summary>
    public static void ResetSeasonData(string activityId)
    {
        if (All.ContainsKey(activityId))
            All[activityId] = GetNewStorageSeasonItem(activityId, 0, 0);
    }
}
