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

    public static bool AddItemCount(int itemId, int count, ItemChangeReasonArgs? reasonArgs = null) => CardUtil.AddPlayerItem(TypeOf(itemId), count, reasonArgs);

    /// <summary>Takes items or coins, or nothing: false when there are not enough. Of stars it takes those that are there.</summary>
    public static bool CostItemCount(int itemId, int count, ItemChangeReasonArgs? reasonArgs = null)
    {
        switch (TypeOf(itemId))
        {
            case CardItemType.Gold: return Wallet.ReducePlayerCoin(count, reasonArgs);
            case CardItemType.Star when count >= 0:
                Wallet.ReducePlayerDecorationCoin(count, reasonArgs);
                return true;
            case var type: return Wallet.ReduceItemCount(type, count, reasonArgs);
        }
    }

    private static CardItemType TypeOf(int itemId) => CardPassItemModle.ItemIdToItemType(itemId);
}
