namespace Sdk.Core;

/// <summary>The advertising id as the login sends it.</summary>
public static class SystemInfomation
{
    /// <summary>The id, or null when the device has none.</summary>
    public static string? ADID => DeviceHelper.Facts.AdvertisingIdentifier is { Length: > 0 } id ? id : null;

    public static string? GetADID() => ADID;
}
