// Messages between the game and a plug-in of the device. A member's name is its name in JSON.

using System.Globalization;

namespace Sdk.Plugins;

public sealed partial record ProductInfo
{
    private const int Length = 5;

    public string? productId { get; set; }
    public string? description { get; set; }
    public string? title { get; set; }
    public string? localePrice { get; set; }
    /// <summary>
    /// A product counts as consumable unless told otherwise; Decode replaces this with the type it
    /// reads.
    /// </summary>
    public int productType { get; set; } = Constants.kProductTypeConsume;
    public int price { get; set; }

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

    /// <summary>
    /// The order must match the pattern in Decode: id, type, price, description, title. With
    /// several products in one array, the second starts at index 5. The localePrice is not carried
    /// over, and a null text comes back as an empty one.
    /// </summary>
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
    /// <summary>
    /// Neither this nor the revenue comes from CopyPaymentInfo, so the caller sets both.
    /// </summary>
    public string? userId { get; set; }
    public int revenue { get; set; }
}

/// <summary>
/// GroupDataStatProvider.TrackLogin writes this as the JSON of the login event.
/// </summary>
public sealed record DataStatLogin
{
    public string? userId { get; set; }
}

/// <summary>
/// A struct, so assigning it copies it; a default value has null for both members.
/// </summary>
public record struct SDKPluginError(string pluginId, SDKError error);

public sealed record PreloadAdsParam
{
    public string? m_Placement { get; set; }
    public AD_Type m_Type { get; set; }
}

/// <summary>
/// The part that all messages share: a number for the kind, the plug-in concerned, the caller's
/// context and an error if there is one. The derived records add what the message carries.
/// </summary>
public record MessageBase
{
    public int msg { get; set; }
    public string? pluginId { get; set; }
    public string? context { get; set; }
    public SDKError? error { get; set; }

    /// <summary>
    /// Resets the shared members only: a MSGPayment keeps its paymentInfo. The texts become empty
    /// here, while in a new message they are null.
    /// </summary>
    public void Clear()
    {
        msg = 0;
        pluginId = "";
        context = "";
        error = null;
    }
}

/// <summary>
/// The record's text shows only the type name of the payment, because PaymentInfo does not override
/// ToString; that keeps the receipt out of logs.
/// </summary>
public sealed record MSGPayment : MessageBase
{
    public PaymentInfo? paymentInfo { get; set; }
}

/// <summary>
/// Records compare arrays by reference, so two messages with equal payments in separate arrays are
/// not equal. The same holds for the other records with arrays.
/// </summary>
public sealed record MSGPaymentArray : MessageBase
{
    public PaymentInfo[]? paymentInfos { get; set; }
}

public sealed record MSGProductArray : MessageBase
{
    public ProductInfo[]? productInfos { get; set; }
}

/// <summary>
/// This and the next two have the same shape, but records of different types are never equal, so
/// the type still tells the events apart.
/// </summary>
public sealed record MSGAdsLoaded : MessageBase
{
    public AdsUnitDefine? adsUnit { get; set; }
}

public sealed record MSGAdsWatched : MessageBase
{
    public AdsUnitDefine? adsUnit { get; set; }
}

public sealed record MSGAdsPlayFinished : MessageBase
{
    public AdsUnitDefine? adsUnit { get; set; }
}

/// <summary>
/// Carries the same pair that AdsEventDispatcher.ProcessAdsAvailabilityChanged takes: the unit and
/// its new state.
/// </summary>
public sealed record MSGAdsAvailabilityChanged : MessageBase
{
    public AdsUnitDefine? adsUnit { get; set; }
    public bool newAvailability { get; set; }
}

public sealed record MSGNetworkStatusChanged : MessageBase
{
    public int newStatus { get; set; }
}

/// <summary>
/// Permissions are plain numbers, like those that IUserLogin.Login takes; null means that none were
/// given.
/// </summary>
public sealed record PARAMLogin
{
    public int[]? permissions { get; set; }
    public string? context { get; set; }
}

/// <summary>
/// Wraps the array so that the JSON has an object at its top; RETPluginArray and RETAdsUnitArray do
/// the same.
/// </summary>
public sealed record PARAMProductArray
{
    public ProductInfo[]? infos { get; set; }
}

/// <summary>
/// The count starts at 0, so the caller has to set it.
/// </summary>
public sealed record PARAMPay
{
    public string? productId { get; set; }
    public string? desc { get; set; }
    public string? payload { get; set; }
    public int count { get; set; }
}

/// <summary>
/// Reaches every log provider through GroupLogProvider.SendErrorReport. The record's text includes
/// userId and userContact, so logging a report logs these too.
/// </summary>
public sealed record PARAMErrorReport
{
    public string? logFilePath { get; set; }
    public string? reason { get; set; }
    public string[]? stackTrace { get; set; }
    public string? gameVersion { get; set; }
    /// <summary>
    /// Levels in Constants run from 1 to 4; a report without one keeps 0, which is none of them.
    /// </summary>
    public int urgentLevel { get; set; }
    public string? userId { get; set; }
    public string? userContact { get; set; }
    public long utcTimeInSeconds { get; set; }
    public string? description { get; set; }
}

public sealed record RETPluginArray
{
    public PluginDefine[]? allPlugins { get; set; }
}

public sealed record RETAdsUnitArray
{
    public AdsUnitDefine[]? units { get; set; }
}

/// <summary>
/// Keeps managed and native plug-ins in separate lists; a list that the JSON leaves out is null,
/// not empty.
/// </summary>
public sealed record SDKJsonConfig
{
    public PluginJsonConfig[]? managed { get; set; }
    public PluginJsonConfig[]? native { get; set; }
}

public sealed record PluginJsonConfig
{
    public string? id { get; set; }
    public string? className { get; set; }
    /// <summary>
    /// One plug-in can offer several services, hence a list.
    /// </summary>
    public int[]? services { get; set; }
    public string? appId { get; set; }
}
