namespace Sdk.Core;

/// <summary>How the device is connected.</summary>
public enum NetworkStatus
{
    Unknown = 0,
    NoNetwork = 1,
    Cellular = 2,
    Wifi = 3,
}
