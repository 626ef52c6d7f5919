using Game.Config.General;
using Game.Frame;
using static Game.Store.StoreSaleGemType;
using static Protocol.BiEventQuillane.Types;

namespace Game.Store;

public sealed partial class StoreModel
{
    /// <summary>The numbers that the first shop table had for the types of row.</summary>
    public enum eProductType
    {
        None = 0,
        Diamond = None,
        Gold = 1,
        Sale = 2,
        Bundle = 3,
        StaterPack = 4,
        SpecialOffer = 5,
        PiggyBank = 6,
        BattlePassGoldenTicket = 8,
        Recall = 9,
        LimitBundle = 12,
    }

    public static string GetProductId(Shop row) => row.Product_id;

    /// <summary>Does nothing: the daily gift reads the save whenever it is asked.</summary>
    public void InitFree() { }

    /// <summary>Does nothing: the daily gift holds nothing that must be let go.</summary>
    public void DisposeFree() { }

    // The reason changes nothing in these three.

    /// <inheritdoc cref="ForRewards(Shop, string, float)"/>
    public void ForRewards(Shop row, string userData, ItemChangeReason reason) => ForRewards(row, userData);

    /// <summary>Grants the coins of a row, or those of a video, and flies them to their counter.</summary>
    public void SendGold(Shop row, ItemChangeReason reason)
    {
        if (row.Type == eStoreProductType.WatchRewardVideo)
            SendVideoCoins();
        else
            SendBought(row, ResourceId.Gold, row.Amount);
        Fly(row);
    }

    /// <summary>Grants what the bundle of a row holds, and flies it to its counters.</summary>
    public void SendBundle(Shop row, ItemChangeReason reason)
    {
        SendBundle(row);
        Fly(row);
    }

    public void AddBuyCount(int id) => AddBuyCount(id, FreeCopies.Of(GetSaleConfigByShopId(id)));

    /// <summary>Whether a sale has all the numbers that its kind needs, and was not ended by hand.</summary>
    public static bool GemSaleCheckData(StoreSaleConfig sale) => sale.IsValid;

    public string DEBUG_PrintBuyGetFree() =>
        List(BuyGetFree, sale =>
            $"buy {sale.StoreSaleData1}, get {sale.StoreSaleData2}; bought {GetBuyCount(sale.ShopItemId)}, claimed: {IsClaim(sale.ShopItemId)}"
        );

    public string DEBUG_PrintDiscount() =>
        List(SecondDiscount, static sale => $"{sale.StoreSaleData1}, {sale.StoreSaleData2}, {sale.StoreSaleData3}");

    public string DEBUG_PrintALL() => List(null, static sale => $"{sale.StoreSaleType}");

    public void DEBUG_Reset() => Saved.StoreSaleData.Clear();

    private string List(StoreSaleGemType? kind, Func<StoreSaleConfig, string> describe)
    {
        var sales = SaleConfigs.Values.Where(sale => kind is null || sale.StoreSaleType == kind).ToList();
        return string.Concat(sales.Select(sale => $"Row {sale.ShopItemId}: {describe(sale)}\n")) + $"{sales.Count} in all";
    }
}
