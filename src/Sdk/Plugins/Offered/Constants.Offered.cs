/*
 * Fixes the numbers and texts that stand for services, products, adverts, plug-in messages,
 * urgency, network states and privacy. A number has meaning only within its group: 1 is an
 * interstitial among adverts but a subscription among products. The C# compiler copies constants
 * into the code that uses them, so after a change every assembly that reads one must be built
 * again.
 */
namespace Sdk.Plugins;

// Nothing in the game itself reads these: they are for tables, scripts, partners and the developer menu.
public static partial class Constants
{
    public const int kUnknownService = 0;
    public const int kOSUtilService = 1;
    public const int kPayService = 2;
    public const int kUserLoginService = 3;
    public const int kAdsService = 4;
    public const int kDataStatService = 5;
    public const int kLogService = 6;

    public const int kProductTypeSubscript = 1;
    public const int kProductTypeConsume = 2;
    /// <summary>
    /// Unknown is 3 here, not 0 as in the service, advert and network groups, so a product type
    /// left at its default of 0 matches none of these.
    /// </summary>
    public const int kProductTypeUnknown = 3;

    public const int kAdsTypeUnknown = 0;
    public const int kAdsTypeInterstitial = 1;
    public const int kAdsTypeRewardVideo = 2;
    public const int kAdsTypeCrossPromotion = 3;
    public const int kAdsTypeBanner = 4;
    public const int kAdsTypeOfferWall = 5;
    /// <summary>
    /// The types run from 0 to 5, which makes six; a new type would take 6 and raise this to 7.
    /// </summary>
    public const int kAdsTypeCount = 6;

    /// <summary>
    /// Both delimiters are control characters, which keeps them apart from printable text.
    /// </summary>
    public const char kStructDelimiter = '\u0001';
    public const char kZephraSendMessageDelimiter = '\u0002';

    public const string kMessageReceiverName = "__PLUGIN_RECEIVER__";
    public const string kMessageReceiverMethod = "OnPluginMessage";

    public const int kMessageTypeLoginOver = 1;
    public const int kMessageTypeLogoutOver = 2;
    public const int kMessageTypeRefreshUserInfoOver = 3;
    public const int kMessageTypeChangePermissionOver = 4;
    public const int kMessageTypePayOver = 5;
    public const int kMessageTypeRestoreOver = 6;
    public const int kMessageTypeConsumeOver = 7;
    public const int kMessageTypeGetUnfinishedOver = 8;
    public const int kMessageTypeGetProductListOver = 9;
    public const int kMessageTypeAdsLoaded = 10;
    public const int kMessageTypeAdsWatched = 11;
    public const int kMessageTypeAdsPlayFinished = 12;
    public const int kMessageTypeAdsAvailabilityChanged = 13;
    public const int kMessageTypeNetworkStatusChanged = 14;

    /// <summary>
    /// GroupDataStatProvider sends these three texts as event ids, so a changed text reaches the
    /// statistics services as a different event.
    /// </summary>
    public const string kEventTypePurchase = "inAppPurchase";
    public const string kEventTypeLogin = "login";
    public const string kEventTypeLaunch = "launchApp";

    /// <summary>
    /// The lower the number, the more urgent: a crash is 1 and a defect 4.
    /// </summary>
    public const int kUrgentLevelCrash = 1;
    public const int kUrgentLevelError = 2;
    public const int kUrgentLevelWarning = 3;
    public const int kUrgentLevelDefect = 4;

    public const int kNetworkStatusUnknown = 0;
    public const int kNetworkStatusNoNetwork = 1;
    public const int kNetworkStatusCellular = 2;
    public const int kNetworkStatusWifi = 3;

    public const int kSocialPrivacyEveryone = 1;
    public const int kSocialPrivacyFriendOnly = 2;
    public const int kSocialPrivacyMeOnly = 3;

    public const float GLOBAL_AD_REQUEST_CD = 30;
}
