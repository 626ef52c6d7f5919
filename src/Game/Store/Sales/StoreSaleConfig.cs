using Game.Unlocks;
using Protocol;
using static Game.Store.StoreSaleGemType;

namespace Game.Store;

/// <summary>The server's sale of one row of the shop. <see cref="StoreSaleGemType"/> explains the numbers of each kind.</summary>
public sealed partial class StoreSaleConfig(ShopSaleConfig sent)
{
    public int ShopItemId => (int)sent.ShopItemId;

    public string StoreSaleInsId => sent.ShopSaleInsId;

    public int StoreSaleData1 => sent.ShopSaleData1;

    public int StoreSaleData2 => sent.ShopSaleData2;

    public int StoreSaleData3 => sent.ShopSaleData3;

    /// <summary>Milliseconds.</summary>
    public ulong StartTime => sent.StartTime;

    public ulong EndTime => sent.EndTime;

    public bool ManualEnd => sent.ManualEnd;

    public string OpenType => sent.OpenType;

    public string OpenTypeParam => sent.OpenParam;

    public string Config => sent.Config;

    public StoreSaleGemDisplayStyle StoreSaleGemDisplayStyle =>
        StoreModel.GetStoreSaleGemDisplayStyleFromIntType(sent.DisplayStyle);

    /// <summary>What the sale offers, at whatever time; <see cref="Normal"/> when it was ended by hand or lacks a number.</summary>
    public StoreSaleGemType Kind => IsValid ? SentKind : Normal;

    /// <summary>Whether the player gets now what the sale offers.</summary>
    public bool IsOn => HasBegun && Now < EndTime;

    /// <summary>Like <see cref="IsOn"/>, but also when it is over: what she ordered in time may be paid later.</summary>
    public bool HasBegun => Kind != Normal && StartTime < Now && UtilsCustom.CheckOpenType(OpenType, OpenTypeParam);

    internal bool IsValid =>
        !ManualEnd
        && StoreSaleData1 != 0
        && (StoreSaleData2 != 0 || SentKind is not (SecondDiscount or BuyGetFree or BuyGetSpin))
        && (StoreSaleData3 != 0 || SentKind != SecondDiscount);

    private static ulong Now => (ulong)Sdk.Core.Utils.GetTimeStamp();

    private StoreSaleGemType SentKind => StoreModel.GetStoreSaleGemTypeFromStrType(sent.ShopSaleType);

    internal bool IsSameRun(ShopSaleConfig other) =>
        (other.ShopSaleInsId, other.StartTime, other.EndTime, other.ManualEnd) == (StoreSaleInsId, StartTime, EndTime, ManualEnd);
}
