using Game.Cards.Rules;
using Game.Config;
using Game.Events.Activity;
using Game.Frame;
using Game.Homecoming;
using Game.UI;
using Game.Wallet;
using Sdk.Storage;

namespace Game.Events.Slot;

// The end of a run: the prize of the player's place is paid once, and her tokens become coins. At the machine, on the day of the
// rewards, she gets CanClaimRewards, which follow her place until then. If she does not come, she gets RankRewards later at home: the
// prize that her last spin has foreseen.
public sealed partial class SlotActivityModel
{
    /// <summary>The end of the event is shown only to players who opened the machine or collected a token.</summary>
    public bool IsSettlementDue => IsActivityInRewardWithRes() && !HasRewarded() && (GetData().HasOpenedUi || Dollars > 0);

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

    /// <summary>Pays the prize of the player's place, and returns it.</summary>
    public List<string> RankRewards()
    {
        var data = GetData();
        List<string> rewards = [.. data.CanClaimRewards];
        StorageManager.Instance.InOneWrite(() =>
        {
            SendRankRewards(rewards, data.RankData.PlayerRank);
            Conclude(ActivityId);
        });
        return rewards;
    }

    public void SendRankRewards(List<string> rewards, int rank) =>
        CardUtil.AddRewardItemToPlayer(rewards, ForPlace(ItemChangeReason.SlotsLevelReward, rank));

    public void ShowRankRewards(List<string> rankRwd, Action? cb) =>
        CommonRewardCtrl.Instance.OpenReward(rankRwd, "text_slots_rankreward_title", cb);

    /// <summary>Exchanges all tokens for coins; null when there are none.</summary>
    public ItemData? RewardExchange()
    {
        var dollars = Dollars;
        if (dollars < 1)
            return null;
        StorageManager.Instance.InOneWrite(() =>
        {
            CardPlayerModle.Instance.ReduceItemCount(CardItemType.Dollar, dollars, new(ItemChangeReason.SlotsSettlement));
            CardPlayerModle.Instance.AddPlayerCoin(dollars * DOLLAR_TO_COIN, new(ItemChangeReason.SlotsSettlement));
        });
        return new ItemData(ResourceId.Gold, dollars * DOLLAR_TO_COIN);
    }

    public bool TryPopActivityUiBySettlement()
    {
        if (!IsSettlementDue)
            return false;
        GoToMachine();
        return true;
    }

    /// <summary>The step at home for runs whose day of the rewards is over: pays their prizes, then exchanges the tokens.</summary>
    public bool TryPopSettlementOutOfActivity()
    {
        var records = GetStorageActivityRankRewardsList(Type);
        var unpaid = records.FindAll(static record => !record.IsRewarded);
        var late = unpaid.FindAll(static record => record.EarliestRewardTimeOutActivity < Utils.GetServerTime());
        // While a run is on, or can still be settled at the machine, the tokens are kept for it.
        var isOver = late.Count == unpaid.Count && state is State.None or State.Closed;
        var prizes = late.ConvertAll(PayLate);
        prizes.RemoveAll(static prize => prize.Count == 0);
        return ShowNext(new(prizes), exchanges: isOver && records.Count > 0 && Dollars > 0);
    }

    private List<string> PayLate(StorageActivityRankRewards record)
    {
        List<string> rewards = record.HaveReward ? [.. record.RankRewards] : [];
        StorageManager.Instance.InOneWrite(() =>
        {
            SendRankRewards(rewards, record.PlayerRank);
            Conclude(record.ActivityID);
        });
        return rewards;
    }

    // One window after another; the last one lets the steps at home go on. False when there is nothing to show.
    private bool ShowNext(Queue<List<string>> prizes, bool exchanges)
    {
        if (prizes.TryDequeue(out var prize))
            ShowRankRewards(prize, () =>
            {
                if (!ShowNext(prizes, exchanges))
                    WorldCheckModel.Instance.ContinueCheck();
            });
        else if (exchanges)
            SlotEndPanelController.Open(static () => WorldCheckModel.Instance.ContinueCheck());
        else
            return false;
        return true;
    }

    private void GoToMachine() => CommonCutSceneCtrl.Instance.OpenCutSceneWithPreload(SceneType.ActivitySlot);

    private static string KeyOf(string activityType, string activityId) => $"[{activityType}]>>[{activityId}]";

    private static void Conclude(string activityId)
    {
        DeleteStorageRankRewards(Type, activityId);
        if (!Data.TryGetValue(Utils.StorageKeyOf(activityId), out var run))
            return;
        run.CanClaimRewards.Clear();
        run.HasRewarded = true;
    }
}
