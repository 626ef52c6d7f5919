/*
 * Shows the promotion's bundle, prices and countdown, and reports when it pops and when its buy
 * button is tapped. Show opens it only while the offer is available, which is why PopWindow sets
 * the hour before calling it.
 */
using Game.Config.General;
using Game.UI;
using Game.Wallet;

namespace Game.Store;

[WindowPath(AssetPath)]
public sealed class SpecialPromotionPanelController : OfferWindow
{
    public const string AssetPath = "CardPassActivity/Prefabs/SpecialPromotionPanel";

    private const string Told = "starterpack_pop";

    /// <summary>
    /// Goods fill these in order, bottom and top by turns: with three goods, the last slot is
    /// hidden.
    /// </summary>
    private static readonly string[] Slots = ["BottomGroup/Item1", "TopGroup/Item1", "BottomGroup/Item2", "TopGroup/Item2"];
    private static readonly (string, string) Pack = ("pack_id", SpecialPromotionModel.BUNDLE_PRODUCT_ID);

    protected override (string Close, string Buy, string Price, string OldPrice, string Timer) Parts =>
        ("close", "BuyBtn", "BuyBtn/Text", "OldPrice", "TimeGroup/Timer/Content");

    public static bool Show() => Open(AssetPath, SpecialPromotionModel.Instance, onClosed: null);

    protected override void RefreshShow(Shop row)
    {
        ShowBundle(row, "CoinNumber/Number", Slots.Select(slot => Part("GiftGroup/" + slot)), CommonUtils.RewardText);
        SolitaireBIManager.Instance.SendGameEvent("GameEventPopShow", "", ("pop_name", Told), Pack);
    }

    protected override void OnPurchaseClick(Shop row)
    {
        // Sent before the purchase begins, so it counts taps and not sales.
        SolitaireBIManager.Instance.SendGameEvent("GameEventBtnClick", "", ("btn_name", "purchase_btn"), ("source", Told), Pack);
        base.OnPurchaseClick(row);
    }
}
