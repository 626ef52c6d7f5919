using Protocol;

namespace Sdk.Core;

/// <summary>
/// The settings of a build, as <c>resources/Settings/ConfigurationController.json</c> gives them; without that file the
/// defaults hold. Most come in pairs, of which <see cref="version"/> picks one.
/// </summary>
public sealed partial record ConfigurationController
{
    public const string ConfigurationControllerPath = "Settings/ConfigurationController";

    private static ConfigurationController? instance;

    /// <summary>The settings of this run; tests set their own.</summary>
    public static ConfigurationController Instance
    {
        get => instance ??= Utils.ReadResource<ConfigurationController>(ConfigurationControllerPath) ?? new();
        set => instance = value;
    }

    /// <summary>0 picks the release values, any other number the beta values.</summary>
    public int version { get; init; } = 1;

    public string API_Config_Class_Name { get; init; } = "";

    /// <summary>Without an address the game runs a server of its own.</summary>
    public string API_Server_URL_Release { get; init; } = "";
    public string API_Server_Secret_Release { get; init; } = BodyCodec.DefaultSecret;
    public int API_Server_Timeout_Release { get; init; } = 15;

    public string API_Server_URL_Beta { get; init; } = "";
    public string API_Server_Secret_Beta { get; init; } = BodyCodec.DefaultSecret;
    public int API_Server_Timeout_Beta { get; init; } = 15;

    public bool Socket_IO_Enabled { get; init; }

    public string Res_Server_URL_Release { get; init; } = "";
    public string Res_Server_URL_Beta { get; init; } = "";

    /// <summary>Key of single messages (<see cref="AESUtils"/>): 16, 24 or 32 letters.</summary>
    public string _AesKey { get; init; } = "tmwoqebhzdkyxnufralcspgivjrteoqa";

    public bool kUserPermissionLoginToken { get; init; } = true;
    public bool kUserPermissionBasicInfo { get; init; } = true;
    public bool kUserPermissionPublish { get; init; }
    public bool kUserPermissionFriendList { get; init; } = true;

    public string UPDATE_URL { get; init; } = "";

    /// <summary>The address of friends' portraits; the hotel's guests need none.</summary>
    public string PortraitHost { get; init; } = "";
    public string PrivacyPolicyURL { get; init; } = "";
    public string TermsOfServiceURL { get; init; } = "";

    /// <summary>Pages for rating and liking the game. Without one the game only says thank you.</summary>
    public string RateUsURL { get; init; } = "";
    public string LikeUsURL { get; init; } = "";
    public string CardLikeUsURL { get; init; } = "";
    public string SharePageId { get; init; } = "";

    /// <summary>The beginning of the attribution service's links.</summary>
    public string TrackerURL { get; init; } = "";

    /// <summary>Sixteen letters with which the plug-in settings may be enciphered.</summary>
    public string PluginConfigKey { get; init; } = "zylqevartopbinsu";

    public string APIServerURL => Pick(API_Server_URL_Release, API_Server_URL_Beta);

    /// <summary>A secret in the environment is preferred to the one in the file.</summary>
    public string APIServerSecret =>
        Environment.GetEnvironmentVariable(BodyCodec.SecretVariable) is { Length: > 0 } secret
            ? secret
            : Pick(API_Server_Secret_Release, API_Server_Secret_Beta);

    /// <summary>The seconds after which a request is given up, at the earliest.</summary>
    public int APIServerTimeout => Pick(API_Server_Timeout_Release, API_Server_Timeout_Beta);

    public string ResServerURL => Pick(Res_Server_URL_Release, Res_Server_URL_Beta);

    public string APIConfigClassName => API_Config_Class_Name;

    public bool SocketIOEnabled => Socket_IO_Enabled;

    private T Pick<T>(T release, T beta) => version == 0 ? release : beta;
}
