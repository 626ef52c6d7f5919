/*
 * Sells a single booster for coins. OnOpenWindow keeps the level, the slot and the item id, works
 * out the price and fills the window; OnBuyBtn takes the coins, grants the booster, announces the
 * sale with the slot and the id, and closes. When the coins cannot be taken, the store opens
 * instead and nothing is granted.
 */
using Engine.UI;
using Game.Cards.Level;
using Game.Cards.Rules;
using Game.Config;
using Game.Frame;
using Game.UI;
using Game.Wallet;

namespace Game.Cards.Map;

/// <summary>Sells one booster for coins. Arguments: the level, the booster's slot, the booster's id.</summary>
[WindowPath(Path)]
public sealed partial class PassFrontItemBuyWindow : UIWindow
{
    public const string Path = "CardPassMapUI/TipPrefabs/BuyTip";

    private CardPassData? cardPassData;

    // The booster's slot in the window before.
    private PassFrontItem? cleanProp;
    private int buyItemId;
    private int price;
    /// <summary>
    /// Set once the coins are taken and not reset here, so that another tap cannot pay a second
    /// time.
    /// </summary>
    private bool isSold;

    protected override void PrivateAwake()
    {
        BindClick("Root/BGGroup/CloseButton", () => Close(), "Solitaire_Click02");
        BindCover("MaskImg", () => Close(), "Solitaire_Click02");
        BindClick("Root/BuyButton", OnBuyBtn, "Solitaire_Click01");
    }

    protected override void OnOpenWindow(object[] objs)
    {
        // When the arguments do not fit, cardPassData stays null, and that is what stops OnBuyBtn.
        if (!Read(objs, out CardPassData pass, out PassFrontItem slot, out int itemId))
            return;
        cardPassData = pass;
        cleanProp = slot;
        buyItemId = itemId;
        var item = CardPassItemModle.GetItemConfigByItemId(itemId)!;
        // The price depends on the level as well as on the booster; a booster without a shop row
        // goes in with a gold price of 1.
        price = CardUtil.GetPassFrontItemPrice(
            pass.AssistCardCost,
            CardPassItemModle.GetItemShopConfigByItemId(itemId)?.GoldPrice ?? 1
        );
        var shown = GetItem<Image>("Root/ShowPanel/" + ShowOf(CardPassItemModle.ItemIdToItemType(itemId)));
        shown.Show(item.ItemIcon);
        // Just the child with this booster's picture stays visible: for CurrencyDouble that is
        // double_animation, and its siblings are switched off.
        foreach (var each in GetItem("Root/ShowPanel").Children)
            each.Active = each == shown.Node;
        GetItem<Label>("Root/NameText").Key = item.ItemName;
        GetItem<Label>("Root/BGGroup/Normal/BG02/TitleText").Key = item.ItemDesc;
        GetItem<Label>("Root/BuyButton/ContentGroup/Count").Text = $"{price}";
    }

    // The animation of each booster.
    private static string ShowOf(CardItemType booster) =>
        booster switch
        {
            CardItemType.CollectNormalCard => "hand_animation",
            CardItemType.ClearAllSpecialCard => "Vacuuming_animation",
            CardItemType.CurrencyDouble => "double_animation",
            CardItemType.AllCardToBlack => "Allblack_animation",
            _ => "Icon",
        };

    private void OnBuyBtn()
    {
        if (isSold || cardPassData is null)
            return;
        var booster = (int)CardPassItemModle.ItemIdToItemType(buyItemId);
        // Two records, one for the coins that go and one for the booster that comes. Both name the
        // booster by its type, not by its item id.
        var paid = CardPassCtrl.Why(ItemChangeReason.BuyBoost, cardPassData);
        var got = CardPassCtrl.Why(ItemChangeReason.BoostShop, cardPassData);
        paid.extras["boost_id"] = $"{booster}";
        got.boostId = booster;
        // This comes before isSold is set, so after a failed payment the button still works.
        if (!CardPlayerModle.Instance.ReducePlayerCoin(price, paid))
        {
            CardPassCtrl.OpenShop();
            return;
        }
        isSold = true;
        Gifts.Grant(buyItemId, 1, got);
        EventDispatcher.Announce(EventEnum.PassFrontItemBuySuccess, cleanProp!, buyItemId);
        Close();
    }
}
