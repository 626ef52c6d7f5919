using Engine;

namespace Sdk.Core;

/// <summary>Asks the device for its advertising id as the game begins, and keeps it for the login.</summary>
public sealed class SystemInfomation : Manager<SystemInfomation>
{
    /// <summary>The id; null until the device has told it, and on a desktop, which has none.</summary>
    public static string? ADID { get; private set; }

    public static string? GetADID() => ADID;

    /// <summary>The device's answer. After a failure nobody asks again.</summary>
    public void RequestADIDCallback(string adid, bool success, string error)
    {
        if (success)
            ADID = adid;
    }

    protected override void Awake()
    {
        Log.Info("Asking for the advertising id");
        var id = DeviceHelper.Facts.AdvertisingIdentifier;
        RequestADIDCallback(id, id.Length > 0, "");
    }
}
