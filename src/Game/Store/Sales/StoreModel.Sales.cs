using System.Globalization;
using Engine;
using Game.Config.General;
using Game.Frame;
using Game.Homecoming;
using Game.Hotel;
using Game.UI;
using Protocol;
using Sdk.Assets;
using Sdk.Core;
using Sdk.Network;
using Sdk.Storage;
using static Game.Store.StoreSaleGemType;
using static Protocol.BiEventCommon.Types;

namespace Game.Store;

// The server's sales. They are kept for the run; the player's purchases in each are saved.
public sealed partial class StoreModel
{
    private const float BetweenFreeCopies = 0.8f;

    private string activityDataFetchedTime = "0";
    private bool initedData;

    public OrderedDictionary<int, StoreSaleConfig> SaleConfigs { get; } = [];

    private IEnumerable<(Shop Row, StorageStoreSaleItem Item)> OwedCopies
    {
        get
        {
            // Until the server has answered, the sale may still be running.
            if (!initedData)
                yield break;
            foreach (var (id, sold) in Saved.StoreSaleData)
            foreach (var (run, item) in sold.BuyInfo)
            {
                // While the sale runs, she takes them in the store.
                if (item.OwedCopies < 1 || FreeCopies.Of(GetSaleConfigByShopId(id))?.Run == run)
                    continue;
                if (ShopRows.All.FirstOrDefault(each => each.Id == id && each.Goods.Count > 0) is { } row)
                    yield return (row, item);
            }
        }
    }

    public static StoreSaleGemType GetStoreSaleGemTypeFromStrType(string? type) =>
        type switch
        {
            "HANDSEL_MULTIPLES" => HandselMultiples,
            "SECOND_DISCOUNT" => SecondDiscount,
            "BUY_GET_FREE" => BuyGetFree,
            "BUY_GET_SPIN" => BuyGetSpin,
            _ => Normal,
        };

    public static StoreSaleGemDisplayStyle GetStoreSaleGemDisplayStyleFromIntType(int style) =>
        style is 1 or 2 ? (StoreSaleGemDisplayStyle)style : StoreSaleGemDisplayStyle.None;

    /// <summary>Whether a sale has all the numbers that its kind needs, and was not ended by hand.</summary>
    public static bool GemSaleCheckData(StoreSaleConfig sale)
    {
        var needsSecond = sale.Kind is SecondDiscount or BuyGetFree or BuyGetSpin;
        var needsThird = sale.Kind == SecondDiscount;
        return !sale.ManualEnd
            && sale.StoreSaleData1 != 0
            && (!needsSecond || sale.StoreSaleData2 != 0)
            && (!needsThird || sale.StoreSaleData3 != 0);
    }

    /// <summary>Asks for the sales, unless the last answer is still fresh.</summary>
    public void RequestActivityInfosFromServer()
    {
        if (!AccountManager.Instance.HasLogin || HotelUtils.IsLocalConfigValid(activityDataFetchedTime))
            return;
        APIManager.Instance.Send<CGetShopConfig, SGetShopConfig>(
            new() { Platform = Platform.Google, Version = (ulong)VersionManager.GetVersionCode() },
            reply =>
            {
                ParseActivityServerData(reply);
                activityDataFetchedTime = Utils.GetTimeStampSeconds().ToString(CultureInfo.InvariantCulture);
            },
            static (code, text, _) => Log.Warning($"The store's sales did not come: {code} {text}")
        );
    }

    public void ParseActivityServerData(SGetShopConfig reply)
    {
        initedData = true;
        foreach (var sent in reply.ShopSaleConfigs)
            if (GetSaleConfigByShopId((int)sent.ShopItemId) is not { } known || !known.IsSameRun(sent))
                InitConfigs(sent);
        EventDispatcher.Queue(new StoreSaleUpdateEvent());
    }

    public void InitConfigs(ShopSaleConfig sent)
    {
        var sale = new StoreSaleConfig(sent);
        SaleConfigs[(int)sent.ShopItemId] = sale;
        if (GemSaleCheckData(sale))
            return;
        sale.Kind = Normal;
        Log.Warning($"The sale {sent.ShopSaleType} of row {sent.ShopItemId} has ended or lacks a number");
    }

    public StoreSaleConfig? GetSaleConfigByShopId(int id) => SaleConfigs.GetValueOrDefault(id);

    /// <summary>The first running sale that the store shows.</summary>
    public StoreSaleConfig? GetDiscountOne() =>
        SaleConfigs.Values.FirstOrDefault(static sale => sale.StoreSaleType is SecondDiscount or BuyGetFree);

    /// <summary>The player's progress in the row's current sale.</summary>
    public StorageStoreSaleItem? GetSaleItem(int id) =>
        GetSaleConfigByShopId(id) is { Kind: not Normal } sale ? ProgressIn(id, sale.StoreSaleInsId) : null;

    public int GetBuyCount(int id) => GetSaleItem(id)?.BuyCount ?? 0;

    public bool IsClaim(int id) => GetSaleItem(id)?.IsClaimCard ?? false;

    /// <summary>Grants the earned free copies, all at once; they only fly one after another.</summary>
    public void ClaimFree(int id)
    {
        if (
            GetSaleConfigByShopId(id) is not { Kind: BuyGetFree } sale
            || GetShopConfigById(id) is not { } row
            || GetSaleItem(id) is not { IsClaimCard: false } item
            || item.BuyCount < sale.StoreSaleData1
        )
            return;
        StorageManager.Instance.InOneWrite(() =>
        {
            item.IsClaimCard = true;
            item.OwedCopies = 0;
            for (var i = 0; i < sale.StoreSaleData2; i++)
                ForRewards(row, delay: i * BetweenFreeCopies);
        });
        EventDispatcher.Queue(EventEnum.HOTEL_CLAIM_FREE_SUCCESS, id);
    }

    /// <summary>The step at home: grants free copies that were earned and not taken before their sale ended.</summary>
    public bool CheckOwedCopies() => OwedCopies.Any() && WorldCheckModel.Instance.OpenAfterWinnings(PayOwedCopies);

    /// <summary>Grants those of one sale. True when there were some; closing their window continues the steps at home.</summary>
    public bool PayOwedCopies()
    {
        var (row, item) = OwedCopies.FirstOrDefault();
        if (row is null)
            return false;
        var copies = item.OwedCopies;
        StorageManager.Instance.InOneWrite(() =>
        {
            item.IsClaimCard = true;
            item.OwedCopies = 0;
            for (var i = 0; i < copies; i++)
                Give(row, "");
        });
        CommonRewardCtrl.Instance.OpenReward(
            [.. row.Goods.Select(each => $"{each.Item.Id}|{each.Count * copies}")],
            "UI_store_owed_copies",
            WorldCheckModel.Instance.ContinueWhenFree
        );
        return true;
    }

    public void SendActivityBI()
    {
        foreach (var sale in SaleConfigs.Values.Where(sale => sale.StoreSaleType == BuyGetFree && !IsClaim(sale.ShopItemId)))
            BIManager.Instance.SendCommonOpsEvent(nameof(BuyGetFree), sale.StoreSaleInsId, CommonOpsEventAction.ShowEntry);
    }

    public string DEBUG_PrintBuyGetFree() =>
        List(BuyGetFree, sale =>
            $"buy {sale.StoreSaleData1}, get {sale.StoreSaleData2}; bought {GetBuyCount(sale.ShopItemId)}, claimed: {IsClaim(sale.ShopItemId)}"
        );

    public string DEBUG_PrintDiscount() =>
        List(SecondDiscount, static sale => $"{sale.StoreSaleData1}, {sale.StoreSaleData2}, {sale.StoreSaleData3}");

    public string DEBUG_PrintALL() => List(null, static sale => $"{sale.StoreSaleType}");

    public void DEBUG_Reset() => Saved.StoreSaleData.Clear();

    private static StorageStoreSaleItem ProgressIn(int id, string run) =>
        Saved.StoreSaleData.GetOrAdd(id, static _ => new()).BuyInfo.GetOrAdd(run, static _ => new());

    /// <summary>
    /// Counts a purchase for the sale whose free copies were promised when its button was pressed: those are owed even if that sale
    /// has ended. Without a promise it counts for the row's present sale, and nothing is owed.
    /// </summary>
    private void AddBuyCount(int id, FreeCopies? promise)
    {
        AddItemCount(id);
        var sale = GetSaleConfigByShopId(id) is { Kind: not Normal } current ? current : null;
        var run = promise?.Run ?? sale?.StoreSaleInsId;
        if (run is null)
            return;
        var item = ProgressIn(id, run);
        item.BuyCount++;
        EventDispatcher.Queue(new StoreSaleUpdateEvent());
        var bringsCopies = promise is not null || sale?.GetStoreSaleType(ignoreEndTime: true) == BuyGetFree;
        if (item.IsClaimCard || !bringsCopies)
            return;
        BIManager.Instance.SendCommonOpsEvent(nameof(BuyGetFree), run, CommonOpsEventAction.Purchase, $"{id}");
        if (promise is not null && item.BuyCount >= promise.Needed)
            item.OwedCopies = promise.Copies;
    }

    private void OnSignedIn(LoginEvent login) => RequestActivityInfosFromServer();

    private string List(StoreSaleGemType? kind, Func<StoreSaleConfig, string> describe)
    {
        var sales = SaleConfigs.Values.Where(sale => kind is null || sale.StoreSaleType == kind).ToList();
        return string.Concat(sales.Select(sale => $"Row {sale.ShopItemId}: {describe(sale)}\n")) + $"{sales.Count} in all";
    }
}
