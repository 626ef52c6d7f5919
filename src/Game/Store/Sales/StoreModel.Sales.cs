using System.Globalization;
using Engine;
using Game.Config.General;
using Game.Frame;
using Game.Homecoming;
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

    /// <summary>Asks for the sales, unless the last answer is still fresh.</summary>
    public void RequestActivityInfosFromServer()
    {
        if (!AccountManager.Instance.HasLogin || CommonUtils.IsLocalConfigValid(activityDataFetchedTime))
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
        if (!sale.IsValid)
            Log.Warning($"The sale {sent.ShopSaleType} of row {sent.ShopItemId} has ended or lacks a number");
    }

    public StoreSaleConfig? GetSaleConfigByShopId(int id) => SaleConfigs.GetValueOrDefault(id);

    /// <summary>The first running sale that the store shows: it ends for her when she has taken the free copies.</summary>
    public StoreSaleConfig? GetDiscountOne() =>
        SaleConfigs.Values.FirstOrDefault(sale =>
            sale is { IsOn: true, Kind: SecondDiscount or BuyGetFree } && !IsClaim(sale.ShopItemId)
        );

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

    /// <summary>Grants those of one sale. True when there were some.</summary>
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
            "UI_store_owed_copies"
        );
        return true;
    }

    public void SendActivityBI()
    {
        foreach (var sale in SaleConfigs.Values)
            if (sale is { IsOn: true, Kind: BuyGetFree } && !IsClaim(sale.ShopItemId))
                BIManager.Instance.SendCommonOpsEvent(nameof(BuyGetFree), sale.StoreSaleInsId, CommonOpsEventAction.ShowEntry);
    }

    private static StorageStoreSaleItem ProgressIn(int id, string run) =>
        Saved.StoreSaleData.GetOrAdd(id, static _ => new()).BuyInfo.GetOrAdd(run, static _ => new());

    private static StorageStoreSaleItem CountIn(int id, string run, bool bringsCopies)
    {
        var item = ProgressIn(id, run);
        item.BuyCount++;
        EventDispatcher.Queue(new StoreSaleUpdateEvent());
        if (bringsCopies && !item.IsClaimCard)
            BIManager.Instance.SendCommonOpsEvent(nameof(BuyGetFree), run, CommonOpsEventAction.Purchase, $"{id}");
        return item;
    }

    /// <summary>
    /// Counts a purchase. Free copies that were promised when its button was pressed are owed even if their sale has ended since.
    /// </summary>
    private void AddBuyCount(int id, FreeCopies? promise)
    {
        AddItemCount(id);
        if (promise is not null)
        {
            var item = CountIn(id, promise.Run, bringsCopies: true);
            if (!item.IsClaimCard && item.BuyCount >= promise.Needed)
                item.OwedCopies = promise.Copies;
        }
        else if (GetSaleConfigByShopId(id) is { Kind: not Normal } sale)
        {
            CountIn(id, sale.StoreSaleInsId, bringsCopies: sale is { HasBegun: true, Kind: BuyGetFree });
        }
    }

    private void OnSignedIn(LoginEvent login) => RequestActivityInfosFromServer();
}
