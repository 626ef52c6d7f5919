using Engine;
using Engine.UI;
using Game.Config;
using Game.Config.General;
using Game.Frame;
using Game.Hotel;
using Game.UI;
using static Protocol.BiEventQuillane.Types;

namespace Game.Store;

/// <summary>
/// A card of the store. It is used again for other rows, so <see cref="Refresh"/> sets everything that it shows.
/// </summary>
public abstract class UIStoreBaseItem : Component
{
    public Shop Cfg { get; private set; } = new();

    public int ID => Cfg.Id;

    /// <summary>The row's sale, while it runs.</summary>
    public StoreSaleConfig? SaleCfg => Model.GetSaleConfigByShopId(ID) is { IsOn: true } sale ? sale : null;

    public abstract UIStoreItemType ItemType { get; }

    public virtual Button? BuyButton => Node.Find<Button>("BuyButton");

    protected static StoreModel Model => StoreModel.Instance;

    /// <summary>The sale that gives the row a lower price; null if the row with that price does not exist.</summary>
    protected virtual StoreSaleConfig? Discount =>
        SaleCfg is { Kind: StoreSaleGemType.SecondDiscount } sale && Model.GetShopConfigById(sale.StoreSaleData3) is not null
            ? sale
            : null;

    public void Init(Shop row)
    {
        Cfg = row;
        Refresh();
    }

    public abstract void Refresh();

    public virtual void OnClickBuy()
    {
        Model.Purchase(Discount?.StoreSaleData3 ?? ID);
        GameBIManager.Instance.SendOneTimeBI(GameEventType.GameEventFirstRecharge, $"{ClientMgr.Instance.MaxLevel}");
    }

    protected override void Awake() => BuyButton?.OnClick(OnClickBuy);

    protected GameObject Show(string path, bool isShown)
    {
        var node = Node.Find(path)!;
        node.Active = isShown;
        return node;
    }

    protected void Write(string path, string text) => Node.Find<Label>(path)!.Text = text;

    /// <summary>Shows one of the marks, by the number in the row.</summary>
    protected void ShowTag(params ReadOnlySpan<string> tags)
    {
        for (var i = 0; i < tags.Length; i++)
            Show(tags[i], Cfg.Best_deal == i + 1);
    }

    /// <summary>Writes the price. The burst on the card shows the discount of a sale, else the given text.</summary>
    protected void ShowPrice(string burst, string plainWords = "")
    {
        var sale = Discount;
        PriceLabels.Write(
            Node.Find<Label>("BuyButton/DiscountPriceGroup/NowText")!,
            sale is null ? Cfg.PriceText : CommonUtils.GetLocalizedPriceString(sale.StoreSaleData3),
            Node.Find<Label>("BuyButton/DiscountPriceGroup/OriginalText")!,
            sale is null ? "" : Cfg.PriceText
        );
        var words = sale is null ? plainWords : LocalizationManager.Say("UI_shop_tag_discount", sale.StoreSaleData2);
        Show(burst, words.Length > 0).Find<Label>("CountGroup/Count")!.Text = words;
    }

    /// <summary>Shows a bundle: its name and picture on a background, and goods in a list.</summary>
    protected void ShowBundle(GameObject background, string list, List<Reward> goods)
    {
        background.Find<Label>("BarBG/Title")!.Key = ShopRows.BundleOf(Cfg)?.Name ?? Cfg.Name;
        background.Find<Image>("BundleImage")!.Show(Cfg.Image);
        // Up to four goods stand in one row, more in two.
        var grid = Node.Find<GridLayout>(list)!;
        var (columns, cell) = goods.Count switch
        {
            <= 3 => (Math.Max(goods.Count, 1), new Vector2(72, 84)),
            4 => (4, new Vector2(54, 76)),
            _ => ((goods.Count + 1) / 2, new Vector2(216f / ((goods.Count + 1) / 2), 62)),
        };
        grid.Columns = columns;
        grid.Cell = cell;
        GoodsList.Fill(Node.Find(list)!, goods);
    }
}
