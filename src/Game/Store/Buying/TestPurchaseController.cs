using Engine;
using Engine.Drawing;
using Engine.Input;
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

    // Canvas units between the middle of its buttons and the press that asked for it, and those that it keeps free of the
    // screen's upper and lower edge: its ribbon stands out.
    private const float Clearance = 110;
    private const float SpaceAbove = 50;
    private const float SpaceBelow = 10;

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
        KeepClear(Camera.Interface.ScreenToCanvas(Pointer.PressedPosition));
        answer = asked;
        isBought = false;
        wasWaiting = waited;
        var row = StoreModel.RowOf(product.definition.id);
        GetItem<Label>("Root/Goods/Facts/Name").Text = offer.localizedTitle;
        GetItem<Label>("Root/Goods/Facts/Price").Text = offer.localizedPriceString;
        var goodsRow = row is null ? null : StoreModel.Instance.GoodsRowOf(row);
        var (coins, goods) = GoodsList.SplitCoins(goodsRow?.Goods ?? []);
        GetItem<Label>("Root/Goods/Facts/Detail").Text =
            coins > 0 ? Label.Translate("UI_store_test_coins").Replace("%s", $"{coins}") : offer.localizedDescription;
        var items = GetItem("Root/Goods/Facts/Items");
        items.Active = goods.Count > 0;
        GoodsList.Fill(items, goods);
        if (row is not null)
            GetItem<Image>("Root/Goods/Icon").Sprite = Resources.Load<Sprite>(row.Image);
    }

    /// <summary>
    /// Prices lie everywhere. Where the buttons would come up under the finger, which may go on tapping, the window stands a little
    /// higher or lower.
    /// </summary>
    private void KeepClear(Vector2 press)
    {
        var root = GetItem("Root");
        var buy = GetItem("Root/BuyButton").Anchored;
        var room = (Screen.Canvas.Y - root.Size.Y) / 2;
        var isClear = Math.Abs(press.X) > root.Size.X / 2 || Math.Abs(press.Y - buy.Y) > Clearance;
        var goesUp = press.Y < buy.Y + (SpaceBelow - SpaceAbove) / 2;
        var height = press.Y - buy.Y + (goesUp ? Clearance : -Clearance);
        root.Anchored = new Vector2(0, isClear ? 0 : Math.Clamp(height, SpaceBelow - room, room - SpaceAbove));
    }

    protected override void OnCloseWindow(bool destroy)
    {
        var asked = Once.Take(ref answer);
        if (asked is not null && isBought && wasWaiting)
            WaitingManager.Instance.OpenWindow(timeOut: 30, delayTime: 0.3f);
        asked?.Invoke(isBought);
    }
}
