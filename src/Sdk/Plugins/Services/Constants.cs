/*
 * Holds the shared result codes, login states, permission numbers, settings keys and placement
 * names. SDKError takes its codes from here. The settings records pass the keys to their base as
 * plug-in names, and SDK checks some of them before it starts a service. So one key ties together
 * a section of the settings, its record and the start of its plug-in.
 */
namespace Sdk.Plugins;

/// <summary>The numbers and names that the plug-ins share.</summary>
public static partial class Constants
{
    /// <summary>
    /// The error codes run from 0, and only 0 means success, so a result left at its default counts
    /// as one.
    /// </summary>
    public const int kErrorSuccess = 0;
    public const int kErrorHasInProgress = 1;
    public const int kErrorNetworkError = 2;
    public const int kErrorUserCanceled = 3;
    public const int kErrorParameterError = 4;
    public const int kErrorUnknown = 5;
    public const int kErrorPluginMalformed = 6;
    public const int kErrorNotSupported = 7;
    public const int kErrorChannelError = 8;
    public const int kErrorNotInitialize = 9;
    public const int kErrorNotLogin = 10;
    public const int kErrorTokenExpired = 11;
    public const int kErrorTargetNotFound = 12;
    public const int kErrorDelayed = 13;
    public const int kErrorNotReady = 14;
    public const int kErrorAppleCredentialsRevoked = 15;

    /// <summary>
    /// Login states are numbered apart from the error codes, though the values overlap; 3 is
    /// unknown here and a cancellation there.
    /// </summary>
    public const int kLoginStatusNotLogin = 0;
    public const int kLoginStatusGuestLogin = 1;
    public const int kLoginStatusUserLogin = 2;
    public const int kLoginStatusUnknown = 3;

    /// <summary>
    /// Permissions count up from 1 and are plain numbers, not flags to be combined.
    /// </summary>
    public const int kUserPermissionLoginToken = 1;
    public const int kUserPermissionBasicInfo = 2;
    public const int kUserPermissionPublish = 3;
    public const int kUserPermissionFriendList = 4;

    /// <summary>Keys of the settings file.</summary>
    public const string Admob = "Admob";
    public const string AdColony = "AdColony";
    /// <summary>
    /// The text, not the constant's name, must match the settings file, letter case included; here
    /// the two differ.
    /// </summary>
    public const string Audience = "AudienceNetWork";
    public const string Chartboost = "Chartboost";
    public const string AppLovin = "AppLovin";
    public const string Adjust = "Adjust";
    public const string IronSource = "IronSource";
    public const string ZephraAds = "ZephraAds";
    public const string FaceBook = "FaceBook";
    public const string FireBase = "FireBase";
    public const string OneSignal = "OneSignal";
    public const string MAX = "MAX";
    public const string Apple = "Apple";
    public const string Tapjoy = "Tapjoy";
    /// <summary>
    /// Another key whose text differs from its name; changing the text would leave the existing
    /// section unread.
    /// </summary>
    public const string APT = "AndroidPerformanceTuner";

    /// <summary>
    /// Readonly fixes the array but not its elements, so callers share one list and must not write
    /// to it.
    /// </summary>
    public static readonly string[] Placements = ["InTheMap", "GameFailed"];
}
