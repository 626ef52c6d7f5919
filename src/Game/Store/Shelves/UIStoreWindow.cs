using Game.Config.General;
using Game.UI;

namespace Game.Store;

/// <summary>The same store with the card game's own choice of coins and bundles. Only the developer menu opens it.</summary>
[WindowPath(Path)]
public sealed class UIStoreWindow : UIStoreController
{
    public const string Path = "CardPassMapUI/TipPrefabs/CardModeShop";

    protected override IEnumerable<(Shop Row, bool OnMainPage)> Rows =>
        from chosen in ShopConfigModel.Instance.ShopConfigList
        let row = StoreModel.Instance.GetShopConfigById(chosen.id)
        where chosen.onSale && row is { Type: eStoreProductType.Gold or eStoreProductType.Bundle or eStoreProductType.LimitBundle }
        select (row, chosen.onMainPage);

    protected override bool HasGift => false;

    protected override void PrivateAwake()
    {
        ShopConfigModel.Instance.InitConfigPre();
        base.PrivateAwake();
    }
}
