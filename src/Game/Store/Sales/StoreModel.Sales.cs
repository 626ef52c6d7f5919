using System.Globalization;
using Game.Frame;
using Game.Hotel;
using Protocol;
using Sdk.Assets;
using Sdk.Core;
using Sdk.Network;
using Sdk.Storage;
using static Game.Store.StoreSaleGemType;
using static Protocol.BiEventCommon.Types;

namespace Game.Store;

// The server's sales. They are kept for the run; what she has bought in each is saved.
public sealed partial class StoreModel
{
    private const float BetweenFreeCopies = 0.8f;

    private string m_ActivityDataFetchedTime = "0";

    public OrderedDictionary<int, StoreSaleConfig> SaleConfigs { get; } = [];

    public static StoreSaleGemType GetStoreSaleGemTypeFromStrType(string? type) => type switch
    {
        "HANDSEL_MULTIPLES" => HandselMultiples,
        "SECOND_DISCOUNT" => SecondDiscount,
        "BUY_GET_FREE" => BuyGetFree,
        "BUY_GET_SPIN" => BuyGetSpin,
        _ => Normal,
    };

    public static StoreSaleGemDisplayStyle GetStoreSaleGemDisplayStyleFromIntType(int style) =>
        style is 1 or 2 ? (StoreSaleGemDisplayStyle)style : StoreSaleGemDisplayStyle.None;

    public static bool GemSaleCheckData(StoreSaleConfig sale) => sale is { StoreSaleData1: not 0, ManualEnd: false }
        and not { Kind: SecondDiscount or BuyGetFree or BuyGetSpin, StoreSaleData2: 0 } and not { Kind: SecondDiscount, StoreSaleData3: 0 };

    /// <summary>Asks for the sales, unless the last answer is still fresh.</summary>
    public void RequestActivityInfosFromServer()
    {
        if (!APIManager.Instance.HasLogin || HotelUtils.IsLocalConfigValid(m_ActivityDataFetchedTime)) return;
        _ = ulong.TryParse(AssetConfigController.Instance.VersionCode, CultureInfo.InvariantCulture, out var version);
        APIManager.Instance.Send<CGetShopConfig, SGetShopConfig>(new() { Platform = Platform.Google, Version = version }, reply =>
        {
            ParseActivityServerData(reply);
            m_ActivityDataFetchedTime = Utils.GetTimeStampSeconds().ToString(CultureInfo.InvariantCulture);
        }, static (code, text, _) => DebugUtil.LogWarning("The store's sales did not come: {0} {1}", code, text));
    }

    public void ParseActivityServerData(SGetShopConfig reply)
    {
        foreach (var sent in reply.ShopSaleConfigs)
            if (GetSaleConfigByShopId((int)sent.ShopItemId)?.IsSameRun(sent) != true) InitConfigs(sent);
        EventDispatcher.Instance.DispatchEvent(new StoreSaleUpdateEvent());
    }

    public void InitConfigs(ShopSaleConfig sent)
    {
        var sale = SaleConfigs[(int)sent.ShopItemId] = new(sent);
        if (GemSaleCheckData(sale)) return;
        sale.Kind = Normal;
        DebugUtil.LogWarning("The sale {0} of row {1} has ended or lacks a number", sent.ShopSaleType, sent.ShopItemId);
    }

    public StoreSaleConfig? GetSaleConfigByShopId(int id) => SaleConfigs.GetValueOrDefault(id);

    /// <summary>The first running sale that the store shows.</summary>
    public StoreSaleConfig? GetDiscountOne() => SaleConfigs.Values.FirstOrDefault(static sale => sale.StoreSaleType is SecondDiscount or BuyGetFree);

    /// <summary>Her progress in the row's present sale.</summary>
    public StorageStoreSaleItem? GetSaleItem(int id)
    {
        if (GetSaleConfigByShopId(id) is not { Kind: not Normal } sale) return null;
        if (!Saved.StoreSaleData.TryGetValue(id, out var runs)) Saved.StoreSaleData[id] = runs = new();
        if (!runs.BuyInfo.TryGetValue(sale.StoreSaleInsId, out var item)) runs.BuyInfo[sale.StoreSaleInsId] = item = new();
        return item;
    }

    public int GetBuyCount(int id) => GetSaleItem(id)?.BuyCount ?? 0;

    public bool IsClaim(int id) => GetSaleItem(id)?.IsClaimCard ?? false;

    public void AddBuyCount(int id)
    {
        AddItemCount(id);
        if (GetSaleItem(id) is not { } item) return;
        var sale = SaleConfigs[id];
        if (sale.GetStoreSaleType(ignoreEndTime: true) == BuyGetFree && !item.IsClaimCard)
            BIManager.Instance.SendCommonOpsEvent(nameof(BuyGetFree), sale.StoreSaleInsId, CommonOpsEventAction.Purchase, $"{id}");
        item.BuyCount++;
        EventDispatcher.Instance.DispatchEvent(new StoreSaleUpdateEvent());
    }

    /// <summary>Grants the free copies that she has earned, all at once; only their flights take turns.</summary>
    public void ClaimFree(int id)
    {
        if (GetSaleConfigByShopId(id) is not { Kind: BuyGetFree } sale || GetShopConfigById(id) is not { } row
            || GetSaleItem(id) is not { IsClaimCard: false } item || item.BuyCount < sale.StoreSaleData1) return;
        StorageManager.Instance.InOneWrite(() =>
        {
            item.IsClaimCard = true;
            for (var i = 0; i < sale.StoreSaleData2; i++) ForRewards(row, delay: i * BetweenFreeCopies);
        });
        CommonEvent.DispatchEvent(EventEnum.HOTEL_CLAIM_FREE_SUCCESS, id);
    }

    public void SendActivityBI()
    {
        foreach (var sale in SaleConfigs.Values.Where(sale => sale.StoreSaleType == BuyGetFree && !IsClaim(sale.ShopItemId)))
            BIManager.Instance.SendCommonOpsEvent(nameof(BuyGetFree), sale.StoreSaleInsId, CommonOpsEventAction.ShowEntry);
    }

    public string DEBUG_PrintBuyGetFree() => List(BuyGetFree, sale =>
        $"buy {sale.StoreSaleData1}, get {sale.StoreSaleData2}; bought {GetBuyCount(sale.ShopItemId)}, claimed: {IsClaim(sale.ShopItemId)}");

    public string DEBUG_PrintDiscount() => List(SecondDiscount, static sale => $"{sale.StoreSaleData1}, {sale.StoreSaleData2}, {sale.StoreSaleData3}");

    public string DEBUG_PrintALL() => List(null, static sale => $"{sale.StoreSaleType}");

    public void DEBUG_Reset() => Saved.StoreSaleData.Clear();

    private void OnSignedIn(LoginEvent login) => RequestActivityInfosFromServer();

    private string List(StoreSaleGemType? kind, Func<StoreSaleConfig, string> describe)
    {
        var sales = SaleConfigs.Values.Where(sale => kind is null || sale.StoreSaleType == kind).ToList();
        return string.Concat(sales.Select(sale => $"Row {sale.ShopItemId}: {describe(sale)}\n")) + $"{sales.Count} in all";
    }
}
