/*
 * Sends events to the vendor's statistics and keeps two running sums of advert earnings in the
 * preferences. TrackAdRevenue adds a view's earnings to a sum that restarts after its event and to
 * a sum per local day, then reports the view itself. When a sum reaches a mark, Milestone reports
 * it both to the vendor and through the SDK. Events for the vendor pass the check of the shared
 * FirebaseState and are dropped, not queued, while it is false.
 */
using System.Globalization;
using System.Text.Json.Nodes;
using Engine;
using Engine.Data;
using Sdk.Assets;
using Sdk.Core;

namespace Sdk.Plugins;

/// <summary>Whether the vendor's services are ready. Until then nothing is sent to them.</summary>
public sealed class FirebaseState : Singletion<FirebaseState>
{
    public bool Initialized { get; set; }
}

/// <summary>The vendor's statistics, with an event when the earnings from adverts pass certain marks.</summary>
public sealed class FirebasePlugin : IDataStatProvider
{
    public const string TAICHI_AC_25_AD_REVENUE_KEY = "taichi_ac_25_ad_revenue_per_day";
    public const string TAICHI_AC_25_DATE_KEY = "taichi_ac_25_ad_revenue_date";
    public const string TAICHI_AC_30_AD_REVENUE_KEY = "taichi_ac_30_ad_revenue";
    public const string TAICHI_AC_30_AD_REVENUE_EVENT = "Total_Ads_Revenue_001";

    public const float TAICHI_AC_30_AD_REVENUE_THRESHOLD = 0.01f;

    /// <summary>
    /// Paired by position with the configured thresholds, so the order matters.
    /// </summary>
    public static readonly string[] TAICHI_AC_25_AD_REVENUE_EVENTS =
    [
        "AdLTV_OneDay_Top10Percent",
        "AdLTV_OneDay_Top20Percent",
        "AdLTV_OneDay_Top30Percent",
        "AdLTV_OneDay_Top40Percent",
        "AdLTV_OneDay_Top50Percent",
    ];

    private static bool IsReady => FirebaseState.Instance.Initialized;

    public override void Initialize()
    {
        // Lowered before the initializer is created, so events are dropped until other code raises
        // the flag.
        FirebaseState.Instance.Initialized = false;
        new GameObject("CrashlyticsInitializer").Add<CrashlyticsInit>();
    }

    public override void TrackEvent(string eventId, long secondsInUTC, string info) =>
        TrackEvent(eventId, new() { ["param"] = info });

    /// <summary>The service takes texts, longs and doubles; other values are left out.</summary>
    public void TrackEvent(string eventName, Dictionary<string, object>? param)
    {
        if (IsReady)
            PlatformRecorder.Instance.Record(
                SDK.VendorAnalytics,
                eventName,
                string.Join(
                    ", ",
                    (param ?? [])
                        .Where(static each => each.Value is string or long or double)
                        .Select(static each => $"{each.Key}={each.Value}")
                )
            );
    }

    /// <summary>Tracks the earnings from one view, in US dollars.</summary>
    public void TrackAdRevenue(double revenue, string network, string adUnit, string placement, string adFormat)
    {
        // A negative or NaN amount leaves both sums alone, but the view is still reported below.
        if (revenue >= 0)
        {
            AddToTotal(revenue);
            AddToDay(revenue);
        }
        TrackEvent(
            "ad_impression",
            new()
            {
                ["ad_platform"] = Constants.AppLovin,
                ["ad_source"] = network,
                ["ad_unit_name"] = adUnit,
                ["ad_format"] = adFormat,
                ["value"] = revenue,
                ["currency"] = "USD",
            }
        );
    }

    public override string GetTrackeeID() => "firebase";

    public override string GetTrackerUrl(string name) => "";

    private void AddToTotal(double revenue)
    {
        var total = Preferences.GetFloat(TAICHI_AC_30_AD_REVENUE_KEY) + revenue;
        // While the service is not ready the sum keeps growing, and a later view reports all of
        // it. With 0.006 stored, a view of 0.005 gives 0.011: that is sent, and the sum restarts
        // at 0.
        var isDue = total >= TAICHI_AC_30_AD_REVENUE_THRESHOLD && IsReady;
        if (isDue)
            Milestone(TAICHI_AC_30_AD_REVENUE_EVENT, "taichi_3.0", total);
        Preferences.SetFloat(TAICHI_AC_30_AD_REVENUE_KEY, isDue ? 0 : (float)total);
    }

    private void AddToDay(double revenue)
    {
        var today = Utils.LocalNow.ToString("yyyyMMdd", CultureInfo.InvariantCulture);
        // A stored date other than today's makes the day start from 0.
        double day =
            Preferences.GetString(TAICHI_AC_25_DATE_KEY) == today ? Preferences.GetFloat(TAICHI_AC_25_AD_REVENUE_KEY) : 0;
        var thresholds = ChangeableConfig.Instance.GetTaichiAC25Config().thresholds;
        // A mark is reported only by the view that carries the sum across it, and one view can
        // cross several. From 0.2, a view of 0.5 crosses marks at 0.3 and 0.6, and each event
        // carries its mark, not the sum of 0.7. Zip ends with the shorter list, so names without a
        // threshold are skipped.
        foreach (var (name, threshold) in TAICHI_AC_25_AD_REVENUE_EVENTS.Zip(thresholds))
            if (IsReady && day < threshold && day + revenue >= threshold)
                Milestone(name, "taichi_2.5", threshold);
        Preferences.SetString(TAICHI_AC_25_DATE_KEY, today);
        Preferences.SetFloat(TAICHI_AC_25_AD_REVENUE_KEY, (float)(day + revenue));
    }

    /// <summary>
    /// Callers check IsReady first, because the second send below does not.
    /// </summary>
    private void Milestone(string name, string scheme, double value)
    {
        TrackEvent(name, new() { ["currency"] = "USD", ["value"] = value });
        SDK.GetInstance()
            .TrackEvent(
                name,
                new JsonObject
                {
                    ["fb_content_type"] = "ad_revenue",
                    ["fb_content_id"] = scheme,
                    ["_valueToSum"] = value,
                    ["fb_currency"] = "USD",
                }.ToJsonString()
            );
    }
}
