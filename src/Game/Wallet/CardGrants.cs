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
                var type = (CardItemType)item.ItemType;
                if (argsBI is not null)
                {
                    argsBI.boostId = CardPassItemModle.IsPassBeforeBoostType(type) ? item.ItemType : 0;
                    if (argsBI.boostId > 0)
                        argsBI.extras["boost_id"] = $"{argsBI.boostId}";
                    else
                        argsBI.extras.Remove("boost_id");
                }
                CardPlayerModelEx.AddItemCount(item.Id, count, argsBI);
            }
        }
    }
}
