/*
 * Offers the slot pack from the shop and starts its purchase. Open shows the window only while the
 * shop has such a row, and opening fills in the amounts and the price. A tap on the buy button
 * reports the click and passes the pack's id to the store; the window closes when the reward event
 * arrives.
 */
using Engine.UI;
using Game.Common;
using Game.Config.General;
using Game.Frame;
using Game.Store;
using Game.UI;
using Game.Wallet;

namespace Game.Events.Slot;

/// <summary>Sells the pack of tokens and coins. Its argument names the occasion.</summary>
[WindowPath(Path)]
public sealed class ActivityUISlotDollarGift : UIWindow
{
    public const string Path = "EventSlot/SlotDollarGift";
    public const string PopName = "slots_bundle_pop";

    private string openTiming = "";

    public static bool IsOnSale => Pack is not null;

    /// <summary>
    /// Searched anew at each use, so the pack can vanish between opening and buying. Callers must
    /// handle null.
    /// </summary>
    private static Shop? Pack => ShopRows.OfGroup.Find(static row => row.Type == eStoreProductType.SlotPack);

    public static void Open(string openTiming)
    {
        if (IsOnSale)
            UIManager.Instance.OpenWindow<ActivityUISlotDollarGift>(Path, UIWindowType.PopupTip, openTiming);
    }

    protected override void PrivateAwake()
    {
        GivesWayTo<TestPurchaseController>();
        BindClick("Root/CloseButton", OnClickClose, "sfx_button_s");
        BindClick("Root/BuyButton", OnClickBuy, "sfx_button_s");
    }

    /// <summary>
    /// Closes on the reward and not on the tap, so the window stays while the purchase is under
    /// way.
    /// </summary>
    protected override void AddEventListener() => AddEvent(EventEnum.OnSlotPackReward, _ => Close());

    protected override void OnOpenWindow(object[] objs)
    {
        openTiming = Optional(objs, 0, or: "");
        // Without a pack the amounts and the price keep what the layout holds.
        if (Pack is not { } pack)
            return;
        RefreshRewards(pack);
        GetItem<Label>("Root/BuyButton/Content").Text = pack.PriceText;
    }

    private void RefreshRewards(Shop pack)
    {
        // Only coins and tokens have a cell here; goods with another id are passed over without a
        // word.
        foreach (var (item, count) in pack.Goods)
            if (item.Id == ResourceId.Gold)
                Show("CoinGroup", new ItemData(item.Id, count));
            else if (item.Id == ResourceId.Dollar)
                Show("DollarGroup", new ItemData(item.Id, count));

        void Show(string group, ItemData amount) =>
            new UIItemData(GetItem("Root/CurrencyGroup/" + group)).SetData(amount, setPic: false);
    }

    private void OnClickClose()
    {
        AudioManager.Instance.PlaySound("sfx_ui_Common_Cancel");
        Close();
    }

    private void OnClickBuy()
    {
        // Sent before the pack is looked up, so the tap is counted even if nothing can be bought.
        SolitaireBIManager.Instance.SendGameEvent(
            "GameEventBtnClick",
            "",
            ("btn_name", "purchase_btn"),
            ("source", PopName),
            ("timing", openTiming)
        );
        if (Pack is { } pack)
            StoreModel.Instance.Purchase(pack.Id);
    }
}
