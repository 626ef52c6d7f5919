using Game.Events.Activity;
using Protocol;
using static Game.Store.StoreSaleGemType;

namespace Game.Store;

/// <summary>
/// The server's sale of one row of the shop. What its numbers mean stands with its kind, in <see cref="StoreSaleGemType"/>.
/// </summary>
public sealed class StoreSaleConfig(ShopSaleConfig sent)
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

    /// <summary>The kind while the sale runs, else <see cref="Normal"/>.</summary>
    public StoreSaleGemType StoreSaleType => GetStoreSaleType(ignoreEndTime: false);

    /// <summary>The kind whatever the time.</summary>
    internal StoreSaleGemType Kind { get; set; } = StoreModel.GetStoreSaleGemTypeFromStrType(sent.ShopSaleType);

    /// <param name="ignoreEndTime">For a purchase that was begun in time: it may be paid when the sale is over.</param>
    public StoreSaleGemType GetStoreSaleType(bool ignoreEndTime)
    {
        var now = (ulong)Sdk.Core.Utils.GetTimeStamp();
        var isOn =
            StartTime < now
            && (ignoreEndTime || now < EndTime)
            && !ManualEnd
            && UtilsCustom.CheckOpenType(OpenType, OpenTypeParam);
        return isOn ? Kind : Normal;
    }

    internal bool IsSameRun(ShopSaleConfig other) =>
        (other.ShopSaleInsId, other.StartTime, other.EndTime, other.ManualEnd) == (StoreSaleInsId, StartTime, EndTime, ManualEnd);
}
