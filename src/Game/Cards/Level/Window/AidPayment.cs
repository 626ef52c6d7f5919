using Game.Cards.Rules;
using Game.Config;
using Game.Wallet;
using Protocol;

namespace Game.Cards.Level;

/// <summary>Pays for an aid: with an item that the player holds, else with coins.</summary>
internal static class AidPayment
{
    // By aid. All are read at the first level, so that a reason which the protocol lacks shows at once.
    private static readonly ItemChangeReason[] Reasons =
    [
        .. CardAids.All.Select(static aid =>
            (ItemChangeReason)Enum.Parse<BiEventPennmark.Types.ItemChangeReason>("Buy" + aid.Name)
        ),
    ];

    /// <summary>Takes the payment; false when she has neither the item nor enough coins.</summary>
    public static bool TryTake(CardLevel level, CardAid aid, out bool withItem)
    {
        var item = CardAids.Of(aid).Item;
        var name = CardAids.Of(aid).Name;
        var wallet = CardPlayerModle.Instance;
        var id = $"{level.Pass.Id}";
        withItem = wallet.ReduceItemCount(item, 1, new(ItemChangeReason.LevelUse, id));
        if (withItem)
            return true;
        if (!wallet.ReducePlayerCoin(level.Price(aid), CardPassCtrl.Why(Reasons[(int)aid], level.Pass)))
            return false;
        // Bought and used at once: both are reported.
        var held = wallet.GetItemCountByItemType(item);
        SolitaireBIManager.Instance.SendItemChangeEvent(name, 1, held, new(ItemChangeReason.LevelPurchase, id));
        SolitaireBIManager.Instance.SendItemChangeEvent(name, -1, held, new(ItemChangeReason.LevelUse, id));
        return true;
    }
}
