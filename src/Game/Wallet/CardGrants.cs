using Game.Cards.Rules;
using Game.Config;
using Game.Frame;
using static Game.Wallet.SolitaireBIManager;

namespace Game.Wallet;

/// <summary>Puts rewards of any kind into the wallet.</summary>
public static class CardGrants
{
    extension(CardUtil)
    {
        /// <summary>Gives coins or items.</summary>
        public static bool AddPlayerItem(CardItemType itemType, int count, ItemChangeReasonArgs? argsBI = null) =>
            itemType == CardItemType.Gold
                ? CardPlayerModle.Instance.AddPlayerCoin(count, argsBI)
                : CardPlayerModle.Instance.AddItemCount(itemType, count, argsBI);

        /// <summary>
        /// Gives a list of "id|count" entries, each to the wallet that owns its item; what cannot be read is logged and left out.
        /// </summary>
        public static void AddRewardItemToPlayer(IEnumerable<string> rewardList, ItemChangeReasonArgs? argsBI = null)
        {
            foreach (var (item, count) in Reward.Parse(rewardList))
            {
                NameBooster(argsBI, item.ItemType);
                CardPlayerModelEx.AddItemCount(item.Id, count, argsBI);
            }
        }
    }

    // The statistics get a booster's type with its change. One reason serves the whole list, so it is set anew for each item.
    private static void NameBooster(ItemChangeReasonArgs? reason, int itemType)
    {
        if (reason is null)
            return;
        reason.boostId = CardPassItemModle.IsPassBeforeBoostType((CardItemType)itemType) ? itemType : 0;
        if (reason.boostId > 0)
            reason.extras["boost_id"] = $"{reason.boostId}";
        else
            reason.extras.Remove("boost_id");
    }
}
