// The sections of the plug-in settings. A member's name is its name in that file.

namespace Sdk.Plugins;

public sealed record KVPair(string key, string value)
{
    public KVPair()
        : this("", "") { }

    public string key { get; set; } = key;
    public string value { get; set; } = value;
}

/// <summary>
/// The settings are public fields, not properties, because PluginConfigInfo fills them through
/// GetField; a property would stay unfilled. Renaming a field breaks its link to the file.
/// </summary>
public abstract class PluginsInfoBase(string name)
{
    /// <summary>
    /// Starts as the key under which the section is looked up. Being a public field, it can be
    /// overwritten by a section's own pluginName.
    /// </summary>
    public string pluginName = name;
}

/// <summary>
/// An advert network. In each list the key is an advert unit, and the value the minimum earnings from a thousand views.
/// </summary>
public abstract class AdsPluginInfoBase(string name) : PluginsInfoBase(name)
{
    /// <summary>
    /// Must be a whole JSON number in the file; left out, it stays 0.
    /// </summary>
    public int adsWeight;
    public int interstitialWeight;
    /// <summary>
    /// The lists start empty, and a missing or null member leaves them so, which lets readers loop
    /// over them without a null check.
    /// </summary>
    public KVPair[] iOSInterstitialPlacementsWithEcpmFloor = [];
    public KVPair[] AndroidInterstitialPlacementsWithEcpmFloor = [];
    public KVPair[] iOSRewardedPlacementsWithEcpmFloor = [];
    public KVPair[] AndroidRewardedPlacementsWithEcpmFloor = [];
    public KVPair[] iOSOfferWallPlacements = [];
    public KVPair[] AndroidOfferWallPlacements = [];
    public KVPair[] iOSBannerPlacementsWithEcpmFloor = [];
    public KVPair[] AndroidBannerPlacementsWithEcpmFloor = [];
    public KVPair[] iOSMRECPlacementsWithEcpmFloor = [];
    public KVPair[] AndroidMRECPlacementsWithEcpmFloor = [];
}

/// <summary>
/// Like its siblings, passes its settings key to the base, which inherits the weights and lists to
/// it.
/// </summary>
public sealed class AdmobConfigInfo() : AdsPluginInfoBase(Constants.Admob)
{
    public string? iOSAppID;
    public string? AndroidAppID;
}

public sealed partial class AdjustConfigInfo() : PluginsInfoBase(Constants.Adjust)
{
    /// <summary>
    /// Stays null when the section does not name it, as do the other nullable texts in these
    /// records.
    /// </summary>
    public string? appToken;
    public string? appTokenAmazon;
    public KVPair[] events = [];
    public KVPair[] trackers = [];
    public KVPair[] eventsAmazon = [];
    public KVPair[] trackersAmazon = [];

    public string? GetAppToken() => appToken;

    /// <summary>The token of an event; empty without one.</summary>
    public string GetValue(string key) => Find(events, key);

    /// <summary>
    /// The first pair with the key wins, and letter case counts. With pairs a=1 and a=2, "a" gives
    /// "1", and an unknown key gives an empty text.
    /// </summary>
    private static string Find(KVPair[] pairs, string key) => Array.Find(pairs, pair => pair.key == key)?.value ?? "";
}

public sealed class AdColonyConfigInfo() : AdsPluginInfoBase(Constants.AdColony)
{
    public string? iOSAppID;
    public string? iOSZoneID;
    public string? AndroidAppID;
    public string? AndroidZoneID;
}

/// <summary>
/// Adds no settings of its own, but the type is still needed to give the section a record to fill.
/// </summary>
public sealed class AudienceConfigInfo() : AdsPluginInfoBase(Constants.Audience);

/// <summary>
/// Has nothing to set beyond the name, so an empty object as its section is enough to switch the
/// plug-in on.
/// </summary>
public sealed class FirebaseConfigInfo() : PluginsInfoBase(Constants.FireBase);

public sealed class FacebookConfigInfo() : PluginsInfoBase(Constants.FaceBook)
{
    /// <summary>
    /// Written with a capital A here but a small one in OneSignalConfigInfo; each must match its
    /// own section.
    /// </summary>
    public string? AppID;
}

public sealed class ChartboostConfigInfo() : AdsPluginInfoBase(Constants.Chartboost)
{
    public string? iOSAppID;
    public string? iOSAppSecret;
    public string? AndroidAppID;
    public string? AndroidAppSecret;
    /// <summary>
    /// Both switches are false unless the section sets them, and they take only a JSON true or
    /// false, not a quoted one.
    /// </summary>
    public bool supportRewardVideo;
    public bool supportInterstitial;
}

public sealed class IronSourceConfigInfo() : AdsPluginInfoBase(Constants.IronSource)
{
    public string? iOSAppKey;
    public string? AndroidAppKey;
    /// <summary>
    /// The spelling is part of the file format, so correcting it here alone would leave the switch
    /// at false.
    /// </summary>
    public bool ExclusivehMaxiOS;
    public bool ExclusivehMaxAndroid;
}

public sealed class ZephraAdsConfigInfo() : AdsPluginInfoBase(Constants.ZephraAds)
{
    public string? iOSAppID;
    public string? AndroidAppID;
}

public sealed class OneSignalConfigInfo() : PluginsInfoBase(Constants.OneSignal)
{
    public string? appID;
}

public sealed class AppLovinConfigInfo() : AdsPluginInfoBase(Constants.AppLovin)
{
    public string? SDKKey;
}

public sealed class MAXConfigInfo() : AdsPluginInfoBase(Constants.MAX)
{
    public string? SDKKey;
}

public sealed class TapjoyConfigInfo() : AdsPluginInfoBase(Constants.Tapjoy)
{
    public string? iOSSDKKey;
    public string? AndroidSDKKey;
}

/// <summary>
/// Its section is found under the text of Constants.APT, not under this type's name.
/// </summary>
public sealed class APTPluginInfo() : PluginsInfoBase(Constants.APT)
{
    public string? APIKey;
}
