using Engine.UI;
using Game.Frame;
using Game.UI;
using static Protocol.BiEventQuillane.Types;

namespace Game.Store;

/// <summary>The card of a bundle that can be bought only so often a day.</summary>
public sealed class UIStoreLimitItem : UIStoreBaseItem
{
    public override UIStoreItemType ItemType => UIStoreItemType.Big;

    protected override StoreSaleConfig? Discount => null;

    public override void Refresh()
    {
        var goods = Cfg.Goods;
        ShowBundle(Node.Find("Background/BG")!, "Boosts", goods);
        // Here a single piece has its number, too. The first child of the list is the template of the others.
        foreach (var (slot, (item, count)) in Node.Find("Boosts")!.Children.Skip(1).Zip(goods))
            slot.Find<Label>("Amount")!.Text = CommonUtils.RewardText(item.Id, count);
        Write("BuyButton/Text", Cfg.PriceText);
        // A share of 1, unlike the per cent in the rows of coins and diamonds.
        Write("Background/Discount/CountGroup/Count", $"{Cfg.ShowDiscount * 100:0}% OFF");
        var isOffered = !Model.IsSoldOut(Cfg);
        Show("SoldOutGroup", !isOffered);
        Show("BuyButton", isOffered);
        Show("Background/BG/Rays", isOffered);
        Show("Background/Discount", Cfg.ShowDiscount > 0);
    }

    public override void OnClickBuy()
    {
        HotelBI.Instance.SendGameEvent(GameEventType.GameEventDailylimitpackPayClick, $"{ID}");
        base.OnClickBuy();
    }
}
