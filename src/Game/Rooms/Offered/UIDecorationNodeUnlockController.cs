/*
 * Shows the price of one place and lets the player pay or leave. SetData stores the two callbacks
 * and arranges the window by whether the cost is affordable. A purchase runs onBuy and then
 * closes, while the exit button and the back key only close; all of them hand onClose to the
 * closing.
 */
using Engine.UI;
using Game.Config.Rooms;
using Game.Frame;
using Game.UI;

namespace Game.Rooms.Decorating;

/// <summary>Offers a place for furniture, when the player can pay for it.</summary>
[WindowPath(Path)]
public sealed class UIDecorationNodeUnlockController : UIWindow
{
    public const string Path = "Home/UIDecorationNodeUnlock";

    private static readonly Vector2 PriceOnButton = new(64, -160);
    private static readonly Vector2 PriceUnderWords = new(6, -188);

    private Action? onClose;
    private Action? onBuy;

    public void SetData(TableRoom_Node tableRoomNode, Action? onClose, Action? onBuy)
    {
        this.onClose = onClose;
        this.onBuy = onBuy;
        var cost = ItemData.Parse(tableRoomNode.Unlock_Cost);
        var canPay = UserData.Instance.CanAfford(cost);
        // Just one of these two items is visible, and the price moves to fit the one that is.
        GetItem("Root/Unlock").Active = canPay;
        GetItem("Root/UnlockNotEnoghResource").Active = !canPay;
        GetItem("Root/ItemCell").Anchored = canPay ? PriceOnButton : PriceUnderWords;
        // The price comes first, then what the player owns: a cost of 3 with 5 in hand reads
        // "3/5".
        GetItem<Label>("Root/ItemCell/TitleText").Text = $"{cost.count}/{UserData.Instance.GetRes(cost.id)}";
    }

    public override bool OnBackKey()
    {
        CloseSelf();
        return true;
    }

    protected override void PrivateAwake()
    {
        BindClick("Root/Exit", CloseSelf);
        BindClick("Root/Unlock", () =>
        {
            // The field is read at the click, so SetData may come after this binding.
            onBuy?.Invoke();
            CloseSelf();
        });
    }

    private void CloseSelf()
    {
        // If onBuy has already begun to close the window, the second request ends here.
        if (!IsClosing)
            Close(onClose);
    }

    /// <summary>The button then calls this, and it must close the window.</summary>
    public void SetBuyCallback(UIBubble bubble, TableRoom_Node nodeConfig, Action<UIBubble, TableRoom_Node>? onNodeBuy) =>
        BindClick("Root/Unlock", () => onNodeBuy?.Invoke(bubble, nodeConfig));
}
