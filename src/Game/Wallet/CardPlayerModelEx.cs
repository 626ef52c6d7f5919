/*
 * Reads and adds items by id alone: IsCardItem decides whether the card wallet or Others answers.
 * For a card item the id is first turned into its CardItemType, which the wallet's methods take.
 */
using Game.Cards.Rules;
using Game.Config;
using static Game.Wallet.SolitaireBIManager;

namespace Game.Wallet;

/// <summary>The wallet by item id, coins and stars included. Items of the hotel game are passed on to its own wallets.</summary>
public static partial class CardPlayerModelEx
{
    private static CardPlayerModle Wallet => CardPlayerModle.Instance;

    private static OtherItems Others => Wallet.Others;

    public static int GetItemCount(int itemId)
    {
        if (!CardPassItemModle.IsCardItem(itemId))
            return Others.Count(itemId);
        var type = TypeOf(itemId);
        // GetItemCountByItemType covers stars but not coins, hence the choice here. For additions
        // AddPlayerItem makes the same choice.
        return type == CardItemType.Gold ? Wallet.GetPlayerCoinCount() : Wallet.GetItemCountByItemType(type);
    }

    public static bool IsItemEnough(int itemId, int count) => GetItemCount(itemId) >= count;

    public static bool AddItemCount(int itemId, int count, ItemChangeReasonArgs? reasonArgs = null) =>
        CardPassItemModle.IsCardItem(itemId)
            ? CardUtil.AddPlayerItem(TypeOf(itemId), count, reasonArgs)
            : Others.Add(itemId, count, reasonArgs);

    private static CardItemType TypeOf(int itemId) => CardPassItemModle.ItemIdToItemType(itemId);
}
