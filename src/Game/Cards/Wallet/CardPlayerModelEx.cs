using Game.Cards.Rules;
using static Game.Cards.Wallet.SolitaireBIManager;

namespace Game.Cards.Wallet;

/// <summary>The wallet by item id, coins and stars included.</summary>
public static class CardPlayerModelEx
{
    private static CardPlayerModle Wallet => CardPlayerModle.Instance;

    public static int GetItemCount(int itemId) =>
        TypeOf(itemId) is var type && type == CardItemType.Gold ? Wallet.GetPlayerCoinCount() : Wallet.GetItemCountByItemType(type);

    public static bool IsItemEnough(int itemId, int count) => GetItemCount(itemId) >= count;

    public static bool AddItemCount(int itemId, int count, ItemChangeReasonArgs? reasonArgs = null) =>
        TypeOf(itemId) is var type && type == CardItemType.Gold ? Wallet.AddPlayerCoin(count, reasonArgs) : Wallet.AddItemCount(type, count, reasonArgs);

    public static bool CostItemCount(int itemId, int count, ItemChangeReasonArgs? reasonArgs = null) =>
        TypeOf(itemId) is var type && type == CardItemType.Gold ? Wallet.ReducePlayerCoin(count, reasonArgs) : Wallet.ReduceItemCount(type, count, reasonArgs);

    /// <summary>Gives a list of "id|count" entries; what cannot be read is logged and left out.</summary>
    public static void AddRewardItemToPlayer(IEnumerable<string> rewardList, ItemChangeReasonArgs? reasonArgs = null)
    {
        foreach (var (item, count) in Game.App.Reward.Parse(rewardList))
        {
            if (reasonArgs is not null) reasonArgs.boostId = CardPassItemModle.IsPassBeforeBoostType(TypeOf(item.Id)) ? item.ItemType : 0;
            AddItemCount(item.Id, count, reasonArgs);
        }
    }

    private static CardItemType TypeOf(int itemId) => CardPassItemModle.ItemIdToItemType(itemId);
}
