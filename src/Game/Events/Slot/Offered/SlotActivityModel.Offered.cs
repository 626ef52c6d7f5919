/*
 * Gives callers the slot event's dollar settings, weighted draws and prize marks, mostly by
 * passing on to the config tables, SlotOdds and the race model.
 */
using Game.Config.Slot;
using Row = Game.Config.Slot.Reward;

namespace Game.Events.Slot;

public sealed partial class SlotActivityModel
{
    /// <summary>
    /// Null while the event is not open or the table is empty; both lists below are then null too.
    /// </summary>
    private CardPassRewardDollar? LevelDollars =>
        IsActivityOpenedWithRes() ? ConfigMgr.CardPassRewardDollarList.FirstOrDefault() : null;

    /// <summary>
    /// Pays nothing: it sets the flag that makes the late settlement skip the record, which is
    /// created if missing.
    /// </summary>
    public static void MarkStorageRankRewarded(string activityType, string activityId) =>
        GetStorageRankRewards(activityType, activityId).IsRewarded = true;

    public List<string>? GetCarPassDollarCardProList() => LevelDollars?.DollarCardCountPro;

    public List<string>? GetCarPassDollarCountProList() => LevelDollars?.DollarCountPro;

    public int GetBubbleAssignDollar() => IsActivityOpenedWithRes() ? ConfigBase?.BubbleAssign ?? 0 : 0;

    /// <summary>Draws a row by weight.</summary>
    public static Row RandomOne(List<Row> pool) => SlotOdds.RandomOne(pool);

    public static long HourToMilliSeconds(int hour) => Race.Model.HourToMilliSeconds(hour);

    /// <summary>Does nothing: the standings are part of the machine's window.</summary>
    public void OpenRank() { }
}
