// Messages between the game and a plug-in of the device. A member's name is its name in JSON.

using System.Globalization;

namespace Sdk.Plugins;

public sealed partial record ProductInfo
{
    private const int Length = 5;

    public string? productId { get; init; }
    public string? description { get; init; }
    public string? title { get; init; }
    public string? localePrice { get; init; }
    public int productType { get; init; } = Constants.kProductTypeConsume;
    public int price { get; init; }

    /// <summary>Null when too few texts are left.</summary>
    public static ProductInfo? Decode(string[]? str, int startIndex) =>
        str?.Skip(startIndex).ToArray() is [var id, var type, var price, var about, var title, ..]
            ? new()
            {
                productId = id,
                productType = int.Parse(type, CultureInfo.InvariantCulture),
                price = int.Parse(price, CultureInfo.InvariantCulture),
                description = about,
                title = title,
            }
            : null;

    public string[] Encode() => [productId ?? "", $"{productType}", $"{price}", description ?? "", title ?? ""];

    public override string ToString() =>
        $"[ProductInfo id:{productId} title:{title} price:{price} localePrice:{localePrice} type:{productType} description:{description}]";
}

/// <summary>It is no record, because a record's text would bring the receipt into a log.</summary>
public class PaymentInfo
{
    public string? productId { get; set; }
    public string? payload { get; set; }
    public string? desc { get; set; }
    public string? paymentId { get; set; }
    public int count { get; set; }
    public int productType { get; set; }
    public string? purchaseReceipt { get; set; }
    public string? purchaseSignature { get; set; }
    public string? purchaseInfo { get; set; }
}

public sealed partial class DataStatPurchase : PaymentInfo
{
    public string? userId { get; set; }
    public int revenue { get; set; }
}

public sealed record DataStatLogin(string? userId = null);

public readonly record struct SDKPluginError(string pluginId, SDKError error);

public sealed record PreloadAdsParam(string? m_Placement = null, AD_Type m_Type = default);

public record MessageBase
{
    public int msg { get; set; }
    public string? pluginId { get; set; }
    public string? context { get; set; }
    public SDKError? error { get; set; }

    public void Clear()
    {
        msg = 0;
        pluginId = "";
        context = "";
        error = null;
    }
}

public sealed record MSGPayment(PaymentInfo? paymentInfo = null) : MessageBase;

public sealed record MSGPaymentArray(PaymentInfo[]? paymentInfos = null) : MessageBase;

public sealed record MSGProductArray(ProductInfo[]? productInfos = null) : MessageBase;

public sealed record MSGAdsLoaded(AdsUnitDefine? adsUnit = null) : MessageBase;

public sealed record MSGAdsWatched(AdsUnitDefine? adsUnit = null) : MessageBase;

public sealed record MSGAdsPlayFinished(AdsUnitDefine? adsUnit = null) : MessageBase;

public sealed record MSGAdsAvailabilityChanged(AdsUnitDefine? adsUnit = null, bool newAvailability = false) : MessageBase;

public sealed record MSGNetworkStatusChanged(int newStatus = Constants.kNetworkStatusUnknown) : MessageBase;

public sealed record PARAMLogin(int[]? permissions = null, string? context = null);

public sealed record PARAMProductArray(ProductInfo[]? infos = null);

public sealed record PARAMPay(string? productId = null, string? desc = null, string? payload = null, int count = 0);

public sealed record PARAMErrorReport(
    string? logFilePath = null,
    string? reason = null,
    string[]? stackTrace = null,
    string? gameVersion = null,
    int urgentLevel = 0,
    string? userId = null,
    string? userContact = null,
    long utcTimeInSeconds = 0,
    string? description = null
);

public sealed record RETPluginArray(PluginDefine[]? allPlugins = null);

public sealed record RETAdsUnitArray(AdsUnitDefine[]? units = null);

public sealed record SDKJsonConfig(PluginJsonConfig[]? managed = null, PluginJsonConfig[]? native = null);

public sealed record PluginJsonConfig(string? id = null, string? className = null, int[]? services = null, string? appId = null);
