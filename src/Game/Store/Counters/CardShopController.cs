/*
 * Fills the window from the table of wild card offers when it opens: the offer at a position goes
 * to the cell and the sale tag at the same position, with prices from the shop row it names. A
 * press on a cell's button only starts the purchase in StoreModel. The window closes by its close
 * button or on OnWildShopPurchased, which CardShopModel queues once it has handled the purchase.
 */
using Engine;
using Engine.UI;
using Game.Common;
using Game.Config.General;
using Game.Frame;
using Game.UI;

namespace Game.Store;

/// <summary>The offers of wild cards, one in each cell.</summary>
[WindowPath(CardShopModel.Path)]
public sealed class CardShopController : UIWindow
{
    private const int HotDeal = 3;

    private static StoreModel Model => StoreModel.Instance;

    protected override void PrivateAwake() => BindClick("Root/CloseButton", Leave, "sfx_button_s");

    protected override void AddEventListener() => AddEvent(EventEnum.OnWildShopPurchased, _ => Leave());

    protected override void OnOpenWindow(object[] objs)
    {
        var cells = GetItem("Root/MiddleGroup").Children;
        var tags = GetItem("Root/SaleGroup").Children;
        // Zip ends with the shorter group. Both objects are hidden first, so a position without an
        // offer or shop row stays empty.
        foreach (var (i, (cell, tag)) in cells.Zip(tags).Index())
        {
            cell.Active = false;
            tag.Active = false;
            var offer = QZ7CfgGameConfigManager.Instance.WildShopList.ElementAtOrDefault(i);
            if (offer is null || Model.GetShopConfigById(offer.ShopId) is not { } row)
                continue;
            new ShopItemCell(cell).SetData(offer, row);
            SetSaleTag(tag, row);
        }
    }

    private void Leave()
    {
        // The close button and the purchase event both lead here, and a second call during closing
        // must not repeat the sound.
        if (IsClosing)
            return;
        AudioManager.Instance.PlaySound("Solitaire_Click01");
        Close();
    }

    private void SetSaleTag(GameObject tag, Shop row)
    {
        tag.Active = row.OriginalPrice > row.Price;
        // A PercentOfOldPrice of 80 gives "20%OFF".
        GetItem<Label>("Text", tag).Text = $"{100 - row.PercentOfOldPrice}%OFF";
    }

    private sealed class ShopItemCell(GameObject cell) : UIGameObjectWrapper(cell)
    {
        public void SetData(WildShop offer, Shop row)
        {
            GameObject!.Active = true;
            GetItem<Image>("Icon")!.Show(offer.Icon);
            GetItem<Label>("Num")!.Text = $"x{offer.RewardCount}";
            GetItem("Hot")!.Active = row.Best_deal == HotDeal;
            GetItem<Label>("Button/Price")!.Text = row.PriceText;
            var before = GetItem<Label>("Button/OriginPrice")!;
            before.Text = row.OldPriceText;
            before.Node.Active = before.Text.Length > 0;
            // The store's question is heard as it opens.
            BindButton("Button", () => Model.Purchase(row.Id))!.Sound = "";
        }
    }
}
