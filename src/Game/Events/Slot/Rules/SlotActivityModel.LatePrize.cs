using Game.Events.Activity;
using Sdk.Storage;

namespace Game.Events.Slot;

// The prize of a player who misses the day of the rewards. It stands ready in a record of its own, because the run and its tables may
// be gone when she comes home; and not in the RewardSendCenter, because her tokens are exchanged right after it.
public sealed partial class SlotActivityModel
{
    private static StorageDictionary<string, StorageActivityRankRewards> Pending => Configure.GetData().ActivityRankRewardsInfo;

    public static StorageActivityRankRewards GetStorageRankRewards(string activityType, string activityId) =>
        Pending.GetOrAdd(KeyOf(activityType, activityId), static _ => new());

    public static void DeleteStorageRankRewards(string activityType, string activityId) =>
        DeleteStorageRankRewards(KeyOf(activityType, activityId));

    public static void DeleteStorageRankRewards(string storageKey) => Pending.Remove(storageKey);

    public static List<StorageActivityRankRewards> GetStorageActivityRankRewardsList(string activityType) =>
        [
            .. Pending
                .Where(each => each.Key.Contains($"[{activityType}]>>", StringComparison.Ordinal))
                .Select(static each => each.Value),
        ];

    public StorageActivityRankRewards GetActivityStorageRankRewards() => GetStorageRankRewards(ActivityType, ActivityId);

    /// <summary>
    /// Called after each spin, which may have been the last: notes the prize of the place that she will end on if she spins no more.
    /// </summary>
    public void SaveRankOnActivityEnd()
    {
        if (Rank is null)
            return;
        // The machine pays its prizes itself, so none may be promised for this run besides.
        RewardSendCenter.Model.Instance.Withdraw(ActivityId);
        var place = Rank.Project((long)EndTime);
        var due = GetActivityStorageRankRewards();
        SaveLastActivityData(place);
        Replace(due.RankRewards, PrizeOf(place));
        due.ActivityType = ActivityType;
        due.ActivityID = ActivityId;
        // A server may name no day of the rewards.
        due.EarliestRewardTimeOutActivity = Math.Max(EndTime, RewardEndTime);
        due.HaveReward = due.RankRewards.Count > 0;
        due.PlayerRank = place;
        due.PlayerScore = GetStorageRank().PlayerScore;
    }

    /// <summary>The step at home for runs whose day of the rewards is over: pays their prizes, then exchanges the tokens.</summary>
    public bool TryPopSettlementOutOfActivity()
    {
        var records = GetStorageActivityRankRewardsList(Type);
        var unpaid = records.FindAll(static record => !record.IsRewarded);
        var late = unpaid.FindAll(static record => record.EarliestRewardTimeOutActivity < Utils.GetServerTime());
        // While a run is on, or can still be settled at the machine, the tokens are kept for it.
        var isOver = late.Count == unpaid.Count && StateNow is State.None or State.Closed;
        var prizes = late.ConvertAll(record =>
            Pay(record.ActivityID, record.HaveReward ? record.RankRewards : [], record.PlayerRank)
        );
        prizes.RemoveAll(static prize => prize.Count == 0);
        return ShowNext(new(prizes), exchanges: isOver && records.Count > 0 && Dollars > 0);
    }

    // One window after another. False when there is nothing to show.
    private bool ShowNext(Queue<List<string>> prizes, bool exchanges)
    {
        if (prizes.TryDequeue(out var prize))
            ShowRankRewards(prize, () => ShowNext(prizes, exchanges));
        else if (exchanges)
            SlotEndPanelController.Open(null);
        else
            return false;
        return true;
    }

    private static string KeyOf(string activityType, string activityId) => $"[{activityType}]>>[{activityId}]";
}
