using Engine;
using Engine.UI;
using Game.Config.General;
using Game.Hotel;
using Game.UI;

namespace Game.Store;

/// <summary>The store as the hotel game's windows open it: diamonds, and the way to a few for a video.</summary>
[WindowPath(Path)]
public sealed class DiamondStoreWindow : UIStoreController
{
    public const string Path = "Osk3UI/Shop/DiamondShop";

    protected override IEnumerable<(Shop Row, bool OnMainPage)> Rows =>
        from row in ShopRows.OfGroup
        where row is { OnSale: true, Type: eStoreProductType.Diamond }
        select (row, true);

    protected override bool HasGift => true;

    /// <summary>Opens over the window that needs the diamonds, which stays open.</summary>
    public static void Open() => UIManager.Instance.OpenWindow(Path, UIWindowType.PopupTip);

    protected override GameObject MakeGift(GameObject panel)
    {
        var card = GameObject.Instantiate(Resources.Load<GameObject>(Folder + "ShopItemDiamondRV")!, panel);
        card.Name = "FreeDiamonds";
        GetItem<Label>("Count", card).Text = $"{UIFreeAdsController.Diamonds}";
        BindClick(
            "GetButton",
            static () => UIManager.Instance.OpenWindow(UIFreeAdsController.Path, UIWindowType.PopupTip),
            parent: card
        );
        return card;
    }
}
