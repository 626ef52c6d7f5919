using Engine;
using Protocol;
using Sdk.Storage;

namespace Sdk.Core;

/// <summary>Device facts in the form that requests, messages and the save need.</summary>
public static partial class DeviceHelper
{
    private const string ProductName = "Pelican Peaks";

    // The protocol knows no desktops, so the game says that it is the Android one.
    private const string PlatformName = "Google";

    /// <summary>The source of the facts.</summary>
    public static DeviceFacts Facts { get; set; } = new();

    /// <summary>The device id of the save. The first one is kept, even when the device reports another later.</summary>
    public static string GetDeviceId()
    {
        if (StorageManager.Instance.TryGetStorage<StorageCommon>() is not { } common)
            return Facts.UniqueIdentifier;
        if (common.DeviceId is null or "")
            common.DeviceId = Facts.UniqueIdentifier;
        return common.DeviceId;
    }

    public static string GetAppVersion() => Facts.AppVersion.ToString(3);

    /// <summary>The version as one rising number: 10203 for 1.2.3.</summary>
    public static int GetVersionCode() => Facts.AppVersion.Major * 10000 + Facts.AppVersion.Minor * 100 + Facts.AppVersion.Build;

    /// <summary>Memory in megabytes.</summary>
    public static long GetTotalMemory() => Facts.MemoryMegabytes;

    public static string GetDeviceModel() => Facts.DeviceModel;

    public static string GetDeviceType() => Facts.DeviceType;

    public static string GetOSName() => Facts.OSName;

    /// <summary>The same text, because the system's name contains its version.</summary>
    public static string GetOSVersion() => Facts.OSName;

    public static string GetLanguage() => Facts.SystemLanguage;

    public static string GetResolution() => Facts.Resolution;

    public static NetworkStatus GetNetworkStatus() => Host.Device.IsOnline ? NetworkStatus.Wifi : NetworkStatus.NoNetwork;

    public static Platform GetPlatform() => Platform.Google;

    public static string GetPlatformString() => PlatformName;

    public static string GetUserAgent() => $"{ProductName}/{PlatformName}/{GetAppVersion()}";

    /// <summary><see cref="Utils.GetTimeStamp()"/> in the number type of the protocol and the save.</summary>
    public static ulong CurrentTimeMillis() => (ulong)Utils.GetTimeStamp();

    /// <summary>Always this address: the game does not need the local one and tells it to no server.</summary>
    public static string GetLocalIp() => "0.0.0.0";

    /// <summary>Whether a notch has to be kept free; a desktop window has none.</summary>
    public static bool IsFullScreenIOS => false;
}
