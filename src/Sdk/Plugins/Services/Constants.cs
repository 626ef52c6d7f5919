namespace Sdk.Plugins;

/// <summary>The numbers and names that the plug-ins share.</summary>
public static class Constants
{
    public const int kUnknownService = 0, kOSUtilService = 1, kPayService = 2, kUserLoginService = 3, kAdsService = 4, kDataStatService = 5, kLogService = 6;

    public const int kErrorSuccess = 0, kErrorHasInProgress = 1, kErrorNetworkError = 2, kErrorUserCanceled = 3, kErrorParameterError = 4,
        kErrorUnknown = 5, kErrorPluginMalformed = 6, kErrorNotSupported = 7, kErrorChannelError = 8, kErrorNotInitialize = 9, kErrorNotLogin = 10,
        kErrorTokenExpired = 11, kErrorTargetNotFound = 12, kErrorDelayed = 13, kErrorNotReady = 14, kErrorAppleCredentialsRevoked = 15;

    public const int kLoginStatusNotLogin = 0, kLoginStatusGuestLogin = 1, kLoginStatusUserLogin = 2, kLoginStatusUnknown = 3;

    public const int kUserPermissionLoginToken = 1, kUserPermissionBasicInfo = 2, kUserPermissionPublish = 3, kUserPermissionFriendList = 4;

    public const int kProductTypeSubscript = 1, kProductTypeConsume = 2, kProductTypeUnknown = 3;

    public const char kStructDelimiter = '\u0001', kZephraSendMessageDelimiter = '\u0002';

    public const string kMessageReceiverName = "__PLUGIN_RECEIVER__", kMessageReceiverMethod = "OnPluginMessage";

    public const int kMessageTypeLoginOver = 1, kMessageTypeLogoutOver = 2, kMessageTypeRefreshUserInfoOver = 3, kMessageTypeChangePermissionOver = 4,
        kMessageTypePayOver = 5, kMessageTypeRestoreOver = 6, kMessageTypeConsumeOver = 7, kMessageTypeGetUnfinishedOver = 8,
        kMessageTypeGetProductListOver = 9, kMessageTypeAdsLoaded = 10, kMessageTypeAdsWatched = 11, kMessageTypeAdsPlayFinished = 12,
        kMessageTypeAdsAvailabilityChanged = 13, kMessageTypeNetworkStatusChanged = 14;

    public const string kEventTypePurchase = "inAppPurchase", kEventTypeLogin = "login", kEventTypeLaunch = "launchApp";

    public const int kUrgentLevelCrash = 1, kUrgentLevelError = 2, kUrgentLevelWarning = 3, kUrgentLevelDefect = 4;

    public const int kNetworkStatusUnknown = 0, kNetworkStatusNoNetwork = 1, kNetworkStatusCellular = 2, kNetworkStatusWifi = 3;

    public const int kSocialPrivacyEveryone = 1, kSocialPrivacyFriendOnly = 2, kSocialPrivacyMeOnly = 3;

    /// <summary>Keys of the settings file.</summary>
    public const string Admob = "Admob", AdColony = "AdColony", Audience = "AudienceNetWork", Chartboost = "Chartboost", AppLovin = "AppLovin",
        Adjust = "Adjust", IronSource = "IronSource", ZephraAds = "ZephraAds", FaceBook = "FaceBook", FireBase = "FireBase", OneSignal = "OneSignal",
        MAX = "MAX", Apple = "Apple", Tapjoy = "Tapjoy", APT = "AndroidPerformanceTuner";

    public const float GLOBAL_AD_REQUEST_CD = 30;

    public static readonly string[] Placements = ["InTheMap", "GameFailed"];
}
