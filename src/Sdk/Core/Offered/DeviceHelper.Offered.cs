// For code that is shared with other platforms and asks on which one it runs.
namespace Sdk.Core;

public static partial class DeviceHelper
{
    public static bool IsNative => true;

    public static bool IsIOSOrAndroid => true;

    /// <inheritdoc cref="IsFullScreenIOS"/>
    public static bool IsFullScreenIOS_Portrait => false;

    /// <summary>What followed the address that opened the program; deep links arrive as events instead.</summary>
    public static string GetSchemeParams() => "";
}
