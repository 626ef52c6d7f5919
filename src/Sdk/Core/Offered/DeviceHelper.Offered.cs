using System.Globalization;
using System.Text.RegularExpressions;
using Engine;
using Sdk.Plugins;

// For code that is shared with other platforms and asks on which one it runs.
namespace Sdk.Core;

public static partial class DeviceHelper
{
    // The number behind "API-", which Android systems name, or else the first number.
    [GeneratedRegex(@"^(?:.*API-|\D*)([\d.]+)", RegexOptions.IgnoreCase)]
    private static partial Regex FirstVersion();

    private static int OSVersion(int place)
    {
        var numbers = FirstVersion().Match(Facts.OSName).Groups[1].Value.Split('.', StringSplitOptions.RemoveEmptyEntries);
        return numbers.Length > place && int.TryParse(numbers[place], CultureInfo.InvariantCulture, out var number) ? number : 0;
    }

    public static bool IsNative => true;

    public static bool IsIOSOrAndroid => true;

    /// <inheritdoc cref="IsFullScreenIOS"/>
    public static bool IsFullScreenIOS_Portrait => false;

    /// <summary>The parameters of the link that opened the program; here links arrive as events instead.</summary>
    public static string GetSchemeParams() => "";

    /// <summary>First number of the system's version; 0 when unknown.</summary>
    public static int s_mainOSVersion => OSVersion(0);

    /// <summary>Second number of the system's version; 0 when unknown.</summary>
    public static int s_secondaryOSVersion => OSVersion(1);

    public static string GetCPU() => Facts.ProcessorType;

    public static string GetRegion() => Facts.SystemLanguage;

    public static string GetCountry() => Facts.SystemLanguage;

    public static string GetTimezone() => Host.Zone.StandardName is { Length: > 0 } name ? name : "UNKNOWN";

    /// <summary>
    /// A phone would show the message after so many seconds, with a sound or not; a desktop only records it. The game plans its own
    /// through <see cref="LocalNotification"/>.
    /// </summary>
    public static void ScheduleLocalNotification(int id, string title, string message, int seconds, bool sound) =>
        PlatformRecorder.Instance.Record(
            KorvelNativeBridge.Service,
            nameof(ScheduleLocalNotification),
            $"{id}, {title}, {message}, {seconds}"
        );

    public static void CancelNotification(int id) =>
        PlatformRecorder.Instance.Record(KorvelNativeBridge.Service, nameof(CancelNotification), $"{id}");

    /// <summary>Width of the screen divided by its height.</summary>
    public static float GetScreenWHRate() => Host.Device.ScreenSize.X / Host.Device.ScreenSize.Y;

    /// <summary>Whether the screen is closer to a square than a phone's.</summary>
    public static bool IsWideScreenDevice() => GetScreenWHRate() <= 1.5f;
}
