using Game.Config;
using Game.Events.Activity;
using Game.Frame;
using Game.UI;
using Game.Wallet;
using Sdk.Storage;

namespace Game.Events.Slot;

// The end of a run, on the day of the rewards: the machine pays the prize of the player's place, which CanClaimRewards has followed
// until then, and her tokens become coins. SlotActivityModel.LatePrize.cs is for those who come later.
public sealed partial class SlotActivityModel
{
    public bool IsSettlementDue => IsActivityInRewardWithRes() && !HasRewarded();

    /// <summary>Pays the prize of the player's place, and returns it.</summary>
    public List<string> RankRewards() => Pay(ActivityId, GetData().CanClaimRewards, GetStorageRank().PlayerRank);

    public void SendRankRewards(List<string> rewards, int rank) =>
        Gifts.Grant(rewards, ForPlace(ItemChangeReason.SlotsLevelReward, rank));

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
            Gifts.Grant(ResourceId.Gold, dollars * DOLLAR_TO_COIN, new(ItemChangeReason.SlotsSettlement));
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

    private void GoToMachine() => CommonCutSceneCtrl.Instance.OpenCutSceneWithPreload(SceneType.ActivitySlot);

    // At the machine or late at home: a run pays once, and then owes nothing in either place.
    private List<string> Pay(string activityId, IEnumerable<string> prize, int place)
    {
        List<string> rewards = [.. prize];
        StorageManager.Instance.InOneWrite(() =>
        {
            SendRankRewards(rewards, place);
            DeleteStorageRankRewards(Type, activityId);
            if (!Data.TryGetValue(Utils.StorageKeyOf(activityId), out var run))
                return;
            run.CanClaimRewards.Clear();
            run.HasRewarded = true;
        });
        return rewards;
    }
}
