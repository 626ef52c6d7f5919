/*
 * Shows the price of the game without interstitials and lets the player buy it or close the
 * window. Show opens it only if the player's group has a row for it, and both the price and the
 * purchase come from StoreRemoveAdsModel.
 */
using Engine.UI;
using Game.Common;
using Game.UI;
using Game.Wallet;

namespace Game.Store;

/// <summary>Offers the game without interstitials.</summary>
[WindowPath(Path)]
public sealed class UIRemoveAdsTipController : UIWindow
{
    public const string Path = "CardPassUI/TipPrefabs/RemoveAdsTip";

    /// <summary>False when the store does not sell it. The reason changes nothing.</summary>
    public static bool Show(string openReason) =>
        StoreRemoveAdsModel.Instance.Row is not null && UIManager.Instance.OpenWindow(Path) is not null;

    protected override void PrivateAwake()
    {
        BindClick("Root/CloseButton", OnClickClose, "sfx_button_s");
        BindClick("Root/RemoveButton", BuyNoAds, "sfx_button_s");
    }

    protected override void OnOpenWindow(object[] objs)
    {
        // The row is looked up anew, and without one the price is left empty.
        var price = StoreRemoveAdsModel.Instance.Row?.PriceText ?? "";
        GetItem<Label>("Root/BGGroup/Paper/Content").Text = Label.Translate("UI_adpopoout_descr").Replace("%s", price);
        GetItem<Label>("Root/RemoveButton/Label").Text = price;
        SolitaireBIManager.Instance.SendGameEvent("GameEventPopShowNoAds");
    }

    private void OnClickClose()
    {
        AudioManager.Instance.PlaySound("sfx_ui_Common_Cancel");
        Close();
    }

    private void BuyNoAds()
    {
        // A second tap while the window closes must not start another purchase.
        if (IsClosing)
            return;
        AudioManager.Instance.PlaySound("sfx_ui_Common_ClickButton");
        StoreRemoveAdsModel.Instance.Buy();
        // The window does not wait for the outcome of the purchase.
        Close();
    }
}
