using Engine;
using Sdk.Core;
using Sdk.Network;

namespace Sdk.Plugins;

/// <summary>
/// The services that on a phone come from other companies. Here each is replaced by one of our own; tests can set others. A
/// plug-in that the settings do not name, or that failed to start, is null.
/// </summary>
public sealed partial class SDK : Singletion<SDK>
{
    /// <summary>Services whose calls are only recorded by the <see cref="PlatformRecorder"/>.</summary>
    public const string Attribution = "attribution";
    public const string VendorAnalytics = "vendor analytics";
    public const string SocialEvents = "social events";
    public const string CrashReports = "crash reports";

    private bool initialized;

    public UserLoginDispatcher loginDispatcher { get; set; } = new();

    public UserLoginDispatcher AppleLoginDispatcher { get; set; } = new();

    /// <summary>The sign-in with friends.</summary>
    public IUserLogin? loginService { get; set; }

    /// <summary>The second sign-in.</summary>
    public IUserLogin? AppleLoginService { get; set; }

    public AdsEventDispatcher m_AdsDispather { get; set; } = new();

    public AdsManager? m_AdsManager { get; set; }

    public IAPManager iapManager
    {
        get => field ??= new();
        set;
    }

    /// <summary>The attribution service.</summary>
    public AdjustPlugin? adjustPlugin { get; set; }

    /// <summary>The same for partners; null when its start has failed.</summary>
    public IDataStatProvider? dataProvider { get; set; }

    /// <summary>The vendor's statistics.</summary>
    public FirebasePlugin? firebasePlugin { get; set; }

    /// <summary>The same for partners; null when their start has failed.</summary>
    public IDataStatProvider? firebase { get; set; }

    public APTPlugin? AptPlugin { get; set; }

    public IAdNetwork AdNetwork { get; set; } = new HouseAdNetwork();

    public IBackEnd BackEnd { get; set; } = new StandInBackEnd();

    public ITuner PerformanceTuner { get; set; } = new StandInTuner();

    public IConsent Consent { get; set; } = new StandInConsent();

    public ISocialSignIn SocialSignIn { get; set; } = new StandInSocialSignIn();

    public ISocialNetwork SocialNetwork { get; set; } = new StandInSocialNetwork();

    /// <summary>Opens the game's window in which the player names her account.</summary>
    public Action<SignInQuestion>? AskSignIn { get; set; }

    /// <summary>Sells nothing until the game sets a store that knows its goods.</summary>
    public IStore Store { get; set; } = new StandInStore(static _ => null, static (_, answer) => answer(false));

    /// <summary>The address with which the program was started, if any.</summary>
    public string LaunchLink { get; set; } = "";

    public static SDK GetInstance() => Instance;

    /// <summary>Reads the settings, unless they were read already.</summary>
    public static void LoadConfig() => _ = PluginsInfoManager.Instance;

    /// <summary>Starts every service, once. When one fails, its name is logged and the others still start.</summary>
    /// <param name="isLowPowerDevice">Only passed on to the adverts.</param>
    public void Initialize(bool isLowPowerDevice)
    {
        if (initialized)
            return;
        initialized = true;
        Start("the settings", null, LoadConfig);
        Start("deep links", null, () => DeepLinkPlugin.Instance.Init(LaunchLink));
        Start(VendorAnalytics, Constants.FireBase, () =>
        {
            firebasePlugin = new();
            firebasePlugin.Initialize();
            firebase = firebasePlugin;
        });
        Start("social sign-in", Constants.FaceBook, () =>
            loginService = new FacebookSDKPlugin(SocialSignIn, loginDispatcher).Initialize()
        );
        Start("second sign-in", null, () => AppleLoginService = new AppleSignInPlugin(AppleLoginDispatcher).Initialize());
        Start(Attribution, Constants.Adjust, () =>
        {
            adjustPlugin = new();
            adjustPlugin.Initialize();
            dataProvider = adjustPlugin;
        });
        Start("adverts", null, () =>
        {
            m_AdsManager = AdsManager.Instance;
            m_AdsManager.Initialize(isLowPowerDevice);
        });
        Start("purchases", null, () => _ = iapManager);
        Start("tuner", Constants.APT, () =>
        {
            AptPlugin = new(PerformanceTuner);
            AptPlugin.Initialize();
        });
        Start("consent", null, static () => UmpManager.Instance.Init());
        Start("the device's own adverts", null, KorvelNativeBridge.RequestAndLoadInterstitialAd);
    }

    /// <summary>Sends an event to the attribution service.</summary>
    public void TrackEvent(string name, string info = "{}") => adjustPlugin?.TrackEvent(name, Utils.GetTimeStampSeconds(), info);

    internal void LogAdEvent(AD_Type type, AD_Event_Type what) => loginService?.LogAdEvent(type, what);

    internal void TrackAdRevenue(AdRevenue paid)
    {
        adjustPlugin?.TrackAdRevenue(paid.Revenue, paid.Network, paid.AdUnit, paid.Placement);
        firebasePlugin?.TrackAdRevenue(paid.Revenue, paid.Network, paid.AdUnit, paid.Placement, paid.Format);
    }

    private static void Start(string service, string? key, Action start)
    {
        try
        {
            if (key is null || PluginsInfoManager.Instance.UsePlugin(key))
                start();
        }
        catch (Exception error)
        {
            Log.Error($"The start of {service}", error);
        }
    }
}
