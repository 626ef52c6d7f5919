/*
 * Fills a popup from the first sale that GetDiscountOne finds, when the window opens. The button
 * to the store only sets a flag and closes the window; the close handler reads that flag and opens
 * the shop, so a plain dismissal leads nowhere.
 */
using Engine.UI;
using Game.Cards.Level;
using Game.Common;
using Game.Config;
using Game.Frame;
using Game.UI;
using Sdk.Storage;
using static Protocol.BiEventQuillane.Types;

namespace Game.Store;

/// <summary>Says what is on sale and for how long, and leads to the store.</summary>
[WindowPath(Path)]
public sealed class UIDiscountController : UIWindow
{
    public const string Path = "Osk3UI/DiscountUI/DiscountUI";

    private bool goesShopping;

    public static UIDiscountController? Show() => UIManager.Instance.OpenWindow<UIDiscountController>(UIWindowType.PopupTip);

    protected override void PrivateAwake()
    {
        BindClick("Root/BGGroup/CloseButton", () => Close(), sound: "");
        BindClick("Root/FGGroup/FirstButton", () =>
        {
            // A press while the window is already closing must not turn a dismissal into a visit
            // to the store.
            if (!IsClosing)
                goesShopping = true;
            Close();
        });
        HotelBI.Instance.SendGameEvent(
            GameEventType.GameEventSaleEventPop,
            $"{StorageManager.Instance.GetStorage<StorageCommon>().AdsPredictUserGroup}"
        );
    }

    protected override void OnOpenWindow(object[] objs)
    {
        if (StoreModel.Instance.GetDiscountOne() is not { } sale)
            return;
        // EndTime is in milliseconds, so 90500 counts as 90 seconds before the present time is
        // taken off.
        Countdown.Run(GetItem("Root/FGGroup/TimeGroup/TimeText"), () => (long)(sale.EndTime / 1000) - Days.Now);
        var row = StoreModel.Instance.GetShopConfigById(sale.ShopItemId);
        if (row is not null)
            GetItem<Image>("Root/FGGroup/Goods").Show(row.Image);
        var name = Label.Translate(row?.Name ?? "UI_shop_title");
        GetItem<Label>("Root/FGGroup/Desc").Text = row is { Amount: > 0 } ? $"{name}: {row.Amount}" : name;
        var first = $"{sale.StoreSaleData1}";
        var second = $"{sale.StoreSaleData2}";
        var burst = GetItem<Label>("Root/FGGroup/Burst/Text");
        var offer = GetItem<Label>("Root/FGGroup/Offer");
        // GetDiscountOne returns only second prices and free copies, so the other branch is free
        // copies: 3 purchases for 1 copy shows "3+1". For a second price the burst takes data 2,
        // the percent off.
        var isCheaper = sale.Kind == StoreSaleGemType.SecondDiscount;
        if (isCheaper)
        {
            burst.Text = LocalizationManager.Say("UI_shop_tag_discount", second);
            offer.Text = "";
        }
        else
        {
            burst.Text = $"{first}+{second}";
            var buy = LocalizationManager.Say("UI_shop_tag_buy", first);
            var get = LocalizationManager.Say("UI_shop_tag_get", second);
            offer.Text = $"{buy} {get}";
        }
        GetItem("Root/FGGroup/Prices").Active = isCheaper;
        GetItem<Label>("Root/FGGroup/Prices/Before").Text = row?.PriceText ?? "";
        // Data 3 is the id of the row with the lower price, not an amount. With free copies this
        // text is written too, but its group was hidden above.
        GetItem<Label>("Root/FGGroup/Prices/Now").Text = CommonUtils.GetLocalizedPriceString(sale.StoreSaleData3);
    }

    protected override void OnCloseWindow(bool destroy)
    {
        if (!goesShopping)
            return;
        CardPassCtrl.OpenShop();
        HotelBI.Instance.SendGameEvent(GameEventType.GameEventSaleGotoshopClick);
    }
}
