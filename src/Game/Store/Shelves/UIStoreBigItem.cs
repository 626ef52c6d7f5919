/*
 * Fills a bundle's card from its row, using the base class for the goods, tags and price. Cards
 * are reused, so both backgrounds are set on each refresh, and exactly one is left active.
 */
namespace Game.Store;

/// <summary>The card of a bundle.</summary>
public sealed class UIStoreBigItem : UIStoreBaseItem
{
    /// <summary>
    /// Compared with Best_deal: 2 picks the violet background and also the second tag below, since
    /// ShowTag counts from 1.
    /// </summary>
    private const int BestValue = 2;

    public override UIStoreItemType ItemType => UIStoreItemType.Big;

    public override void Refresh()
    {
        var violet = Show("Background/BaseBG_Group/VioletBG", Cfg.Best_deal == BestValue);
        var orange = Show("Background/BaseBG_Group/OrangeBG", !violet.Active);
        // The coins have a line of their own.
        var (coins, goods) = GoodsList.SplitCoins(Cfg.Goods);
        Show("ContentGroup/Diamond", coins > 0);
        Write("ContentGroup/Diamond/Text", $"x{coins}");
        ShowBundle(violet.Active ? violet : orange, "ContentGroup/Boosts", goods);
        ShowTag("Background/TagGround/VioletTag", "Background/TagGround/YellowTag", "Background/TagGround/HotTag");
        ShowPrice("ContentGroup/Discount");
    }
}
