using Game.Frame;
using Game.Rooms.Model;
using Game.Wallet;
using Sdk.Storage;
using HotelReason = Protocol.BiEventQuillane.Types.ItemChangeReason;

namespace Game.Rooms.Decorating;

/// <summary>
/// Everything that is bought in a room. Payment and goods are one write to the save, before anything is shown; only a sweep is paid
/// when it is over. The hotel's statistics hear of a payment by its reason, those of the card game before it.
/// </summary>
public static class Purchases
{
    /// <summary>The price of sweeping a room.</summary>
    public static ItemData CleanPrice(Room room) => ItemData.Parse(room.Data.RoomConfig.UnlockCost);

    public static bool CanAffordNode(RoomNode node) => RoomSteps.CanAffordPlace(node.Price);

    /// <summary>Takes the stars for a room that was swept.</summary>
    public static void PayForClean(Room room) => UserData.Instance.CosumeRes(CleanPrice(room), new HotelChangeReason());

    /// <summary>Buys a place for furniture; false when it is not on offer or too dear.</summary>
    /// <param name="isAffordable">True when a hook has just sold what was missing: that is not tested again.</param>
    public static bool BuyNode(RoomNode node, bool isAffordable = false)
    {
        if (node.NodeStatus != RoomNode.Status.Unlock || !isAffordable && !CanAffordNode(node))
            return false;
        CardPlayerModle.Instance.BIStarCost(node.Price.count);
        StorageManager.Instance.InOneWrite(() =>
        {
            RoomSteps.PayPlace(node.Price);
            node.Room.Data.BuyNodeSuccess(node.Id);
            CardPlayerModle.NoticeTask(CardTaskTargetType.DecorationCount);
        });
        return true;
    }

    /// <summary>
    /// Buys a design and makes it the chosen one. Null when it is locked, owned or too dear; a video pays in place of the price.
    /// </summary>
    public static Receipt? BuyItem(RoomItem item, bool isPaidFor = false)
    {
        var canPay = isPaidFor || UserData.Instance.CanAfford(item.Price);
        if (item.ItemStatus != RoomItem.Status.UnBuy || !canPay)
            return null;
        var node = item.Node;
        var receipt = new Receipt(
            item,
            IsFirst: node.NodeStatus == RoomNode.Status.Own,
            EarnsExp: MethodInjector.I.ExShouldAddExp(ShouldAddExp, item)
        );
        StorageManager.Instance.InOneWrite(() =>
        {
            if (!isPaidFor)
                UserData.Instance.CosumeRes(item.Price, new HotelChangeReason(HotelReason.BuyBoost));
            node.Room.BuyItem(node.Id, item.GraphicId);
            node.RefreshNodeStatus();
            if (receipt.EarnsExp)
                RoomSteps.AddExp(item);
            if (receipt.IsFirst)
                node.Room.AutoInstallNode(node.Config.Addition_nodes);
            node.Room.Data.OpenFollowing();
        });
        if (!isPaidFor && item.Price.Find(static cost => cost.id == ResourceId.Gold) is { } coins)
            SolitaireBIManager.Instance.SendItemChangeEvent(
                "Coin",
                -coins.count,
                UserData.Instance.GetRes(coins.id),
                new(ItemChangeReason.Decorate)
            );
        return receipt;
    }

    /// <summary>Makes a design that the player owns the chosen one.</summary>
    public static void Choose(RoomItem item) => StorageManager.Instance.InOneWrite(item.SaveSelection);

    private static bool ShouldAddExp(RoomItem item) => Reputation.Instance.Model?.ShouldAddItemExp(item) ?? false;

    /// <summary>A design was bought; the first one furnishes its place.</summary>
    public sealed record Receipt(RoomItem Item, bool IsFirst, bool EarnsExp);
}
