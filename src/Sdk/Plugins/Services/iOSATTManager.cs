using Engine.Data;
using Sdk.Core;

namespace Sdk.Plugins;

/// <summary>A phone's question whether the player may be tracked. A computer never asks it.</summary>
public sealed partial class iOSATTManager : Manager<iOSATTManager>
{
    public const string KEY_ATT_REQUEST_ALREADY = "ATTREQUESTALREADY";
    public const string KEY_ATT_FORBID = "ATTFORBIDKeyVersion2";
    public const string KEY_ATT_STATE_VALUE = "ATTSTATEVALUE";

    public enum NeedTrackingType
    {
        NULL,
        NEED,
        ALREADY,
    }

    public static string ATT_STATE_URL => ConfigurationController.Instance.ResServerURL.TrimEnd('/') + "/att.version";

    /// <summary>Downloads the text at an address; tests set their own.</summary>
    public Func<string, Task<string>> Download { get; set; } =
        static async url =>
        {
            using var http = new HttpClient();
            return await http.GetStringAsync(url);
        };

    public NeedTrackingType GetNeedTrackingAuthorizationType() =>
        KorvelNativeBridge.NeedTrackingAuthorization() ? NeedTrackingType.NEED : NeedTrackingType.NULL;

    public void OnATTAccepted(string message) => Preferences.SetString(KEY_ATT_REQUEST_ALREADY, "1");
}
