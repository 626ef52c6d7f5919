using Game.Config;
using Game.Frame;
using static Game.Wallet.SolitaireBIManager;

namespace Game.Wallet;

/// <summary>
/// The wallet by item id. The game itself grants with <see cref="Gifts"/>, and counts and pays with <c>UserData</c>.
/// </summary>
public static class CardPlayerModelEx
{
    private static CardPlayerModle Wallet => CardPlayerModle.Instance;

    public static int GetItemCount(int itemId)
    {
        if (!CardPassItemModle.IsCardItem(itemId))
            return Wallet.Others.Count(itemId);
        var type = CardPassItemModle.ItemIdToItemType(itemId);
        return type == CardItemType.Gold ? Wallet.GetPlayerCoinCount() : Wallet.GetItemCountByItemType(type);
    }

    public static bool IsItemEnough(int itemId, int count) => GetItemCount(itemId) >= count;

    public static bool AddItemCount(int itemId, int count, ItemChangeReasonArgs? reasonArgs = null)
    {
        if (itemId != ResourceId.Star)
            return Gifts.Grant(itemId, count, reasonArgs);
        Wallet.AddPlayerDecorationCoin(count, reasonArgs);
        return true;
    }

    /// <summary>
    /// Takes items or coins, or nothing: false when there are not enough. Stars are never refused: it takes those that are there.
    /// </summary>
    public static bool CostItemCount(int itemId, int count, ItemChangeReasonArgs? reasonArgs = null)
    {
        // A negative number is refused there, for stars too.
        if (itemId != ResourceId.Star || count < 0)
            return Gifts.Take(itemId, count, reasonArgs);
        Wallet.ReducePlayerDecorationCoin(count, reasonArgs);
        return true;
    }
}
