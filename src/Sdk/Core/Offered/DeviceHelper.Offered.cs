using System.Globalization;
using System.Text.RegularExpressions;
using Engine;

// For code that is shared with other platforms and asks on which one it runs.
namespace Sdk.Core;

public static partial class DeviceHelper
{
    // The number behind "API-", which Android systems name, or else the first number.
    [GeneratedRegex(@"^(?:.*API-|\D*)([\d.]+)")]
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
}
