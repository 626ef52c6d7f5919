using Game.Cards.Rules;
using Game.Config;
using static Game.Wallet.SolitaireBIManager;

namespace Game.Wallet;

/// <summary>The wallet by item id, coins and stars included. Items of the hotel game are passed on to its own wallets.</summary>
public static class CardPlayerModelEx
{
    private static CardPlayerModle Wallet => CardPlayerModle.Instance;

    private static OtherItems Others => Wallet.Others;

    public static int GetItemCount(int itemId)
    {
        if (IsHotels(itemId))
            return Others.Count(itemId);
        var type = TypeOf(itemId);
        return type == CardItemType.Gold ? Wallet.GetPlayerCoinCount() : Wallet.GetItemCountByItemType(type);
    }

    public static bool IsItemEnough(int itemId, int count) => GetItemCount(itemId) >= count;

    public static bool AddItemCount(int itemId, int count, ItemChangeReasonArgs? reasonArgs = null) =>
        IsHotels(itemId) ? Others.Add(itemId, count, reasonArgs) : CardUtil.AddPlayerItem(TypeOf(itemId), count, reasonArgs);

    /// <summary>
    /// Takes items or coins, or nothing: false when there are not enough. Stars are never refused: it takes those that are there, so
    /// whoever sells for stars asks <see cref="IsItemEnough"/> first.
    /// </summary>
    public static bool CostItemCount(int itemId, int count, ItemChangeReasonArgs? reasonArgs = null)
    {
        if (IsHotels(itemId))
            return Others.Cost(itemId, count, reasonArgs);
        var type = TypeOf(itemId);
        if (type == CardItemType.Gold)
            return Wallet.ReducePlayerCoin(count, reasonArgs);
        // A negative number is refused there, for stars too.
        if (type != CardItemType.Star || count < 0)
            return Wallet.ReduceItemCount(type, count, reasonArgs);
        Wallet.ReducePlayerDecorationCoin(count, reasonArgs);
        return true;
    }

    private static CardItemType TypeOf(int itemId) => CardPassItemModle.ItemIdToItemType(itemId);

    private static bool IsHotels(int itemId) => TypeOf(itemId) <= 0;
}
