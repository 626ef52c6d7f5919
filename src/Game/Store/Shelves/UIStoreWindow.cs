using Game.Config.General;
using Game.UI;

namespace Game.Store;

/// <summary>The store with the card game's own choice of coins and bundles. Only the developer menu opens it.</summary>
[WindowPath(Path)]
public sealed class UIStoreWindow : UIStoreController
{
    public const string Path = "CardPassMapUI/TipPrefabs/CardModeShop";

    public static UIStoreWindow? Opened => UIManager.Instance.GetOpenedWindowByPath<UIStoreWindow>(Path);

    protected override IEnumerable<(Shop Row, bool OnMainPage)> Rows =>
        from chosen in ShopConfigModel.Instance.ShopConfigList
        let row = StoreModel.Instance.GetShopConfigById(chosen.id)
        where
            chosen.onSale && row is { Type: eStoreProductType.Gold or eStoreProductType.Bundle or eStoreProductType.LimitBundle }
        select (row, chosen.onMainPage);

    protected override bool HasGift => false;

    /// <summary>Hides the store without closing it, while a gift is open over it.</summary>
    public void HideAnim() => SetShown(false);

    public void ShowAnim() => SetShown(true);

    protected override void PrivateAwake()
    {
        ShopConfigModel.Instance.InitConfigPre();
        OpenSound = "Solitaire_Pop01";
        base.PrivateAwake();
    }

    protected override void OnOpenWindow(object[] objs)
    {
        ShowAnim();
        base.OnOpenWindow(objs);
    }

    // Here the sheet stays where she has moved it.
    protected override void GlideBack() { }

    private void SetShown(bool isShown)
    {
        GetItem("Shade").Active = isShown;
        GetItem("Shop").Active = isShown;
    }
}
