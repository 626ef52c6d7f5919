using Game.Config;
using static Game.Wallet.SolitaireBIManager;

namespace Game.Wallet;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public static partial class CardPlayerModelEx
{
    /// <summary>
    /// Takes items or coins, or nothing: false when there are not enough. Stars are never refused: it takes those that are there.
    /// The game itself pays with <c>UserData.CosumeRes</c>: all or nothing, stars too.
    /// </summary>
    public static bool CostItemCount(int itemId, int count, ItemChangeReasonArgs? reasonArgs = null)
    {
        if (!CardPassItemModle.IsCardItem(itemId))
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
}
