using Game.Cards.Rules;
using Game.Config;
using Game.Wallet;

namespace Game.Cards.Level;

/// <summary>Pays for an aid: with an item that the player holds, else with coins.</summary>
internal static class AidPayment
{
    /// <summary>The item that pays for an aid.</summary>
    public static CardItemType ItemOf(CardAid aid) => Of(aid).Item;

    /// <summary>Takes the payment; false when she has neither the item nor enough coins.</summary>
    public static bool TryTake(CardLevel level, CardAid aid, out bool withItem)
    {
        var (item, name, purchase) = Of(aid);
        var wallet = CardPlayerModle.Instance;
        withItem = wallet.ReduceItemCount(item, 1, Why(ItemChangeReason.LevelUse));
        if (withItem)
            return true;
        if (!wallet.ReducePlayerCoin(level.Price(aid), Why(purchase)))
            return false;
        // Bought and used at once: both are reported.
        var held = wallet.GetItemCountByItemType(item);
        SolitaireBIManager.Instance.SendItemChangeEvent(name, 1, held, Why(ItemChangeReason.LevelPurchase));
        SolitaireBIManager.Instance.SendItemChangeEvent(name, -1, held, Why(ItemChangeReason.LevelUse));
        // To a task it is the same who has paid; of an item that she held the wallet has told it already.
        CardPlayerModle.NoticeTask(CardTaskTargetType.UseBoostCount, CardPassItemModle.ItemTypeToItemId(item), 1);
        return true;

        SolitaireBIManager.ItemChangeReasonArgs Why(ItemChangeReason reason) => CardPassCtrl.Why(reason, level.Pass);
    }

    /// <summary>The item, and what the statistics call the aid and its purchase.</summary>
    private static (CardItemType Item, string Name, ItemChangeReason Purchase) Of(CardAid aid) =>
        aid switch
        {
            CardAid.Undo => (CardItemType.CancelOption, "Revoke", ItemChangeReason.BuyRevoke),
            CardAid.WildCard => (CardItemType.WildCard, "Wild", ItemChangeReason.BuyWild),
            CardAid.FiveCards => (CardItemType.Buy5Card, "Add5", ItemChangeReason.BuyAdd5),
        };
}
