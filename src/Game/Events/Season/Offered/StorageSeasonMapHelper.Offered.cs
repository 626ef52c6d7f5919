// For testers and support, who give a player her season once more or take tickets back.
namespace Game.Events.Season;

public sealed partial class StorageSeasonMapHelper
{
    /// <summary>Begins a stored season anew. It has no dates until it is bound again.</summary>
    public static void ResetSeasonData(string activityId)
    {
        if (All.ContainsKey(activityId))
            All[activityId] = GetNewStorageSeasonItem(activityId, 0, 0);
    }

    /// <summary>Binds the running season again, with its dates: its record may be a new one, or gone.</summary>
    public void ResetCurSeasonData()
    {
        if (bound is { } season)
            SetCurSeasonData(season.Id, season.StartTime, season.EndTime);
    }

    public bool ReduceGoldenTicketCount(int num)
    {
        if (num < 0 || GetCurSeasonData() is not { } record || record.GoldenTicketNum < num)
            return false;
        record.GoldenTicketNum -= num;
        return true;
    }
}
