/*
 * Keeps three tables of network weights in memory and in local storage. Creating the instance runs
 * ReloadConfigs, which fills each table from its saved text or, where none can be read, from the
 * plugin settings, and then writes the tables back. On a later start the saved text therefore
 * comes before the settings. Both ways of filling leave out networks whose weight is zero or less.
 */
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;
using Engine;
using Sdk.Core;
using static Sdk.Plugins.Constants;
using Weights = System.Collections.Generic.Dictionary<string, int>;

namespace Sdk.Plugins;

/// <summary>
/// The weight of each advert network: first from the settings, later from the server's last answer. The game only keeps them, for
/// partners: it has one provider and nothing to choose.
/// </summary>
public sealed partial class AdConfig : Singletion<AdConfig>
{
    public const string AdGlobalKey = "ad/global";
    public const string InterstitialKey = "ad/globalinterstitial";
    public const string OfferwallKey = "ad/globalofferwall";

    private static readonly string[] Networks = [Admob, Chartboost, IronSource, ZephraAds, AdColony, Audience, AppLovin];
    private static readonly string[] Walls = [Tapjoy, IronSource];

    private readonly Dictionary<string, Weights> tables = new()
    {
        [AdGlobalKey] = [],
        [InterstitialKey] = [],
        [OfferwallKey] = [],
    };
    private readonly Dictionary<string, float> floors = [];

    public AdConfig() => ReloadConfigs();

    /// <summary>The weights in a JSON object; null for any other text.</summary>
    public static Weights? Parse(string json)
    {
        try
        {
            using var document = JsonDocument.Parse(json);
            var weights = new Weights();
            // One bad value rejects the whole text: a string or a fraction such as 1.5 makes
            // GetInt32 throw. If a name occurs twice, the later weight wins.
            foreach (var member in document.RootElement.EnumerateObject())
                weights[member.Name] = member.Value.GetInt32();
            return weights;
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException or FormatException)
        {
            Log.Warning($"The advert weights cannot be read: {error.Message}");
            return null;
        }
    }

    public void ReloadConfigs()
    {
        // Only the inner tables change in this loop. Adding or removing a key of the outer
        // dictionary here would break the enumeration.
        foreach (var key in tables.Keys)
            if (Utils.ReadFromLocal(key, "") is { Length: > 0 } text && Parse(text) is { } kept)
                Replace(key, kept);
            else
                TakeDefaults(key);
        SyncAdConfig();
    }

    /// <summary>
    /// Takes over the positive weights only: from a = 5 and b = 0 it keeps a. If none is positive,
    /// it returns false and leaves the old table as it was.
    /// </summary>
    private bool Replace(string key, Weights weights)
    {
        var counting = weights.Where(static network => network.Value > 0).ToList();
        if (counting.Count == 0)
            return false;
        tables[key].Clear();
        foreach (var (name, weight) in counting)
            tables[key][name] = weight;
        return true;
    }

    /// <summary>
    /// The offerwall has its own list of networks but shares adsWeight with the global table.
    /// Floors are read only for networks that count.
    /// </summary>
    private void TakeDefaults(string key)
    {
        tables[key].Clear();
        foreach (var name in key == OfferwallKey ? Walls : Networks)
        {
            if (PluginsInfoManager.Instance.GetPluginConfig<AdsPluginInfoBase>(name) is not { } network)
                continue;
            var weight = key == InterstitialKey ? network.interstitialWeight : network.adsWeight;
            if (weight <= 0)
                continue;
            tables[key][name] = weight;
            if (key == OfferwallKey)
                continue;
            // The invariant culture reads "1.5" as one and a half, whatever decimal sign the
            // computer uses.
            foreach (var (unit, text) in network.AndroidInterstitialPlacementsWithEcpmFloor)
                if (float.TryParse(text, CultureInfo.InvariantCulture, out var floor))
                    floors[unit] = floor;
                else
                    Log.Warning($"The floor of {unit} is no number: {text}");
        }
    }

    private void SyncAdConfig()
    {
        foreach (var (key, weights) in tables)
        {
            var json = new JsonObject();
            foreach (var (name, weight) in weights)
                json[name] = weight;
            Utils.SaveToLocal(key, weights.Count == 0 ? "{}" : json.ToJsonString());
        }
    }
}
