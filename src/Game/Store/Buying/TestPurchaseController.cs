using Engine;
using Engine.Drawing;
using Engine.UI;
using Game.Common;
using Game.UI;
using Sdk.Plugins;

namespace Game.Store;

/// <summary>Asks whether to buy, in place of a real store. Closing it in any way but by the orange button means no.</summary>
[WindowPath(Path)]
public sealed class TestPurchaseController : UIWindow
{
    public const string Path = "Store/TestPurchase";

    private Action<bool>? answer;
    private bool isBought;
    private bool wasWaiting;

    public static void Open(Product product, Action<bool> answer)
    {
        // The waiting sign is closed, because the game now waits for the player.
        var wasWaiting = WaitingManager.Instance.IsOpening();
        WaitingManager.Instance.CloseWindow();
        UIManager.Instance.OpenWindow(Path, product, answer, wasWaiting);
    }

    protected override void PrivateAwake()
    {
        BindClick("Root/CloseButton", () => Close(), "sfx_ui_Common_Cancel");
        BindClick("Root/CancelButton", () => Close(), "sfx_ui_Common_Cancel");
        BindClick("Root/BuyButton", () =>
        {
            if (!IsClosing)
                isBought = true;
            Close();
        });
    }

    protected override void OnOpenWindow(object[] objs)
    {
        if (!Read(objs, out Product product, out Action<bool> asked, out bool waited) || product.metadata is not { } offer)
            return;
        answer = asked;
        isBought = false;
        wasWaiting = waited;
        var row = StoreModel.RowOf(product.definition.id);
        GetItem<Label>("Root/Goods/Facts/Name").Text = offer.localizedTitle;
        GetItem<Label>("Root/Goods/Facts/Price").Text = offer.localizedPriceString;
        var goodsRow = row is null ? null : StoreModel.Instance.GoodsRowOf(row);
        var (coins, goods) = GoodsList.SplitCoins(goodsRow?.Goods ?? []);
        GetItem<Label>("Root/Goods/Facts/Detail").Text =
            coins > 0 ? Label.Translate("UI_store_test_coins").Replace("%s", $"{coins:N0}") : offer.localizedDescription;
        var items = GetItem("Root/Goods/Facts/Items");
        items.Active = goods.Count > 0;
        GoodsList.Fill(items, goods);
        if (row is not null)
            GetItem<Image>("Root/Goods/Icon").Sprite = Resources.Load<Sprite>(row.Image);
    }

    protected override void OnCloseWindow(bool destroy)
    {
        var asked = Once.Take(ref answer);
        if (asked is not null && isBought && wasWaiting)
            WaitingManager.Instance.OpenWindow(timeOut: 30, delayTime: 0.3f);
        asked?.Invoke(isBought);
    }
}
