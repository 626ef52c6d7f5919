using Engine;
using Engine.UI;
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

    protected override void PrivateAwake() => BindClick("Root/CloseButton", () => Close(), "Solitaire_Click01");

    protected override void AddEventListener() => AddEvent(EventEnum.OnWildShopPurchased, _ => Close());

    protected override void OnOpenWindow(object[] objs)
    {
        foreach (var (i, (cell, tag)) in GetItem("Root/MiddleGroup").Children.Zip(GetItem("Root/SaleGroup").Children).Index())
        {
            cell.Active = tag.Active = false;
            if (QZ7CfgGameConfigManager.Instance.WildShopList.ElementAtOrDefault(i) is not { } offer || Model.GetShopConfigById(offer.ShopId) is not { } row) continue;
            SetData(cell, offer, row);
            SetSaleTag(tag, row);
        }
    }

    private void SetData(GameObject cell, WildShop offer, Shop row)
    {
        cell.Active = true;
        GetItem<Image>("Icon", cell).Show(offer.Icon);
        GetItem<Label>("Num", cell).Text = $"x{offer.RewardCount}";
        GetItem("Hot", cell).Active = row.Best_deal == HotDeal;
        PriceLabels.Write(GetItem<Label>("Button/Price", cell), Model.GetPriceText(row.Id), GetItem<Label>("Button/OriginPrice", cell), Model.GetOriginalPriceText(row.Id));
        BindClick("Button", () => Model.Purchase(row.Id), parent: cell);
    }

    private void SetSaleTag(GameObject tag, Shop row)
    {
        tag.Active = row.Price < row.OriginalPrice;
        if (tag.Active) GetItem<Label>("Text", tag).Text = $"{MathF.Round((row.OriginalPrice - row.Price) * 100 / row.OriginalPrice)}%\nOFF";
    }
}
