using Game.Cards.Rules;
using Game.Config;
using static Game.Wallet.SolitaireBIManager;

namespace Game.Wallet;

/// <summary>The wallet by item id, coins and stars included. Items of the hotel game are passed on to its own wallets.</summary>
public static class CardPlayerModelEx
{
    private static CardPlayerModle Wallet => CardPlayerModle.Instance;

    private static OtherItems Others => Wallet.Others;

    public static int GetItemCount(int itemId) =>
        IsHotels(itemId) ? Others.Count(itemId)
        : TypeOf(itemId) is var type && type == CardItemType.Gold ? Wallet.GetPlayerCoinCount()
        : Wallet.GetItemCountByItemType(type);

    public static bool IsItemEnough(int itemId, int count) => GetItemCount(itemId) >= count;

    public static bool AddItemCount(int itemId, int count, ItemChangeReasonArgs? reasonArgs = null) =>
        IsHotels(itemId) ? Others.Add(itemId, count, reasonArgs) : CardUtil.AddPlayerItem(TypeOf(itemId), count, reasonArgs);

    /// <summary>
    /// Takes items or coins, or nothing: false when there are not enough. Of stars it takes those that are there.
    /// </summary>
    public static bool CostItemCount(int itemId, int count, ItemChangeReasonArgs? reasonArgs = null)
    {
        if (IsHotels(itemId))
            return Others.Cost(itemId, count, reasonArgs);
        switch (TypeOf(itemId))
        {
            case CardItemType.Gold:
                return Wallet.ReducePlayerCoin(count, reasonArgs);
            case CardItemType.Star when count >= 0:
                Wallet.ReducePlayerDecorationCoin(count, reasonArgs);
                return true;
            case var type:
                return Wallet.ReduceItemCount(type, count, reasonArgs);
        }
    }

    private static CardItemType TypeOf(int itemId) => CardPassItemModle.ItemIdToItemType(itemId);

    private static bool IsHotels(int itemId) => TypeOf(itemId) <= 0;
}
