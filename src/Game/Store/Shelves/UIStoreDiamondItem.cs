using System.Globalization;
using Engine.UI;

namespace Game.Store;

/// <summary>The card for an amount of diamonds.</summary>
public sealed class UIStoreDiamondItem : UIStoreBaseItem
{
    public override UIStoreItemType ItemType => UIStoreItemType.Big;

    public override void Refresh()
    {
        Write("Count", $"{Cfg.Amount}");
        Write("Title", Label.Translate(Cfg.Name));
        ShowTag("Tag2", "Tag1", "HotTag");
        ShowPrice("Discount", Cfg.ShowDiscount > 0 ? $"+{Cfg.ShowDiscount:0}%" : "");
        // The name of each stone is the amount from which on it is shown.
        foreach (var stone in Node.Find("Heap")!.Children)
            stone.Active = Cfg.Amount >= int.Parse(stone.Name, CultureInfo.InvariantCulture);
    }
}
