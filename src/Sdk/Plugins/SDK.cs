using Protocol;
using Sdk.Core;
using Sdk.Network;

namespace Sdk.Plugins;

/// <summary>The services that on a phone come from other companies. Here each is a stand-in of our own; a test puts in another.</summary>
public sealed class SDK : Singletion<SDK>
{
    /// <summary>Services that are nothing but lines in the <see cref="PlatformRecorder"/>.</summary>
    public const string Attribution = "attribution", VendorAnalytics = "vendor analytics", SocialEvents = "social events", CrashReports = "crash reports";

    public SDK()
    {
        loginService = new StandInLogin(StandInAccount.Social, loginDispatcher);
        AppleLoginService = new StandInLogin(StandInAccount.Second, AppleLoginDispatcher);
    }

    public UserLoginDispatcher loginDispatcher { get; } = new();

    public UserLoginDispatcher AppleLoginDispatcher { get; } = new();

    /// <summary>The sign-in with friends.</summary>
    public IUserLogin loginService { get; set; }

    /// <summary>The second sign-in; null where there is none.</summary>
    public IUserLogin? AppleLoginService { get; set; }

    public ISocialNetwork SocialNetwork { get; set; } = new StandInSocialNetwork();

    /// <summary>The game's window in which the player names her account.</summary>
    public Action<SignInQuestion>? AskSignIn { get; set; }

    /// <summary>Sells nothing until the game puts in one that knows its goods.</summary>
    public IStore Store { get; set; } = new StandInStore(static _ => null, static (_, answer) => answer(false));

    public IAPManager iapManager => field ??= new();

    /// <summary>Whether a vendor's remote switch is on; null where there is no such service.</summary>
    public Predicate<string>? RemoteFlag { get; set; }

    public IAdNetwork AdNetwork { get; set; } = new HouseAdNetwork();

    public AdsEventDispatcher m_AdsDispather { get; } = new();

    public AdsManager m_AdsManager => AdsManager.Instance;

    private bool m_Initialized;

    public static SDK GetInstance() => Instance;

    public void Initialize(bool isLowPowerDevice)
    {
        if (m_Initialized) return;
        m_Initialized = true;
        m_AdsManager.Initialize(isLowPowerDevice);
    }

    public void LogAdEvent(AD_Type type, AD_Event_Type what) => PlatformRecorder.Instance.Record(SocialEvents, $"Ad{what}", $"{type}");

    public void TrackAdRevenue(AdRevenue paid) => PlatformRecorder.Instance.Record(VendorAnalytics, "ad_impression", paid.AdUnit);

    /// <summary>Tells attribution and vendor statistics of an event.</summary>
    public void TrackEvent(string name, string info = "{}")
    {
        PlatformRecorder.Instance.Record(Attribution, name, info);
        PlatformRecorder.Instance.Record(VendorAnalytics, name, info);
    }
}
