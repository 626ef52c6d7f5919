using System.Collections.Concurrent;
using System.Text.Json;
using Engine;
using Sdk.Core;
using Sdk.Plugins;
using Sdk.Storage;

namespace Sdk.Assets;

/// <summary>
/// Settings that the server changes without a download: whole tables by their key, the player's test group, the marks of
/// earnings.
/// </summary>
public sealed partial class ChangeableConfig : Singletion<ChangeableConfig>
{
    public const string REMOTE_CONFIG_PREDICT_KEY = "purchase_probability_most_likely";
    public const string REMOTE_CONFIG_PREDICT_KEY_FOR_MARKETING = "marketing_purchase_probability_most_likely";
    public const string REMOTE_CONFIG_TAICHI_CONFIGS = "taichi_configs";

    private const string OtherCountries = "OTHERS";

    private static readonly TaichiAC25Config DEFAULT_TAICHI_AC_25_CONFIG = new(
        FilePathTools.targetName,
        OtherCountries,
        [0.97f, 0.64f, 0.46f, 0.35f, 0.26f]
    );

    private readonly RemoteConfig remote = new();
    private readonly ConcurrentDictionary<string, string> defaults = new();
    private readonly ConcurrentDictionary<string, Dictionary<string, TaichiAC25Config?>?> taichiAC25Configs = new();

    public bool HasNewRemoteData { get; set; }

    /// <summary>
    /// Notes the shipped text of a table and answers the one to read: the server's, if it has one, else the shipped. May be called
    /// from any thread.
    /// </summary>
    public string? AddChangeableConfig(string key, string? value)
    {
        if (key.Length == 0 || string.IsNullOrEmpty(value))
            return null;
        defaults[key] = value;
        return GetRemoteStringValue(key);
    }

    public string? GetRemoteStringValue(string key) =>
        remote[key] is { Length: > 0 } text ? text : defaults.GetValueOrDefault(key);

    /// <summary>Whether the server has set this switch.</summary>
    public bool IsOn(string key) => bool.TryParse(remote[key], out var isOn) && isOn;

    /// <summary>Asks the game server, at most twice a day unless it is urgent. Null when there is no server to ask.</summary>
    public Task? FetchDataAsync(bool fetchImmediately)
    {
        if (FirebaseState.Instance.Initialized)
            PlatformRecorder.Instance.Record(SDK.VendorAnalytics, "fetch settings", fetchImmediately ? "at once" : "");
        var isUrgent = fetchImmediately || ConfigurationController.Instance.version != 0;
        var expiry = isUrgent ? TimeSpan.Zero : TimeSpan.FromHours(12);
        return RemoteConfig.IsAvailable ? remote.Fetch(expiry, onFetchSuccess) : null;
    }

    /// <summary>The marks of a day's earnings from adverts, in US dollars, for the player's country.</summary>
    public TaichiAC25Config GetTaichiAC25Config()
    {
        var country = StorageManager.Instance.TryGetStorage<StorageCommon>()?.Country?.ToUpperInvariant() ?? "";
        if (!taichiAC25Configs.ContainsKey(country))
            country = OtherCountries;
        var platforms = taichiAC25Configs.GetValueOrDefault(country);
        return platforms?.GetValueOrDefault(FilePathTools.targetName) is { thresholds: not null } own
            ? own
            : DEFAULT_TAICHI_AC_25_CONFIG;
    }

    private void onFetchSuccess()
    {
        HasNewRemoteData = true;
        AskForGroup();
        if (IsOn(REMOTE_CONFIG_PREDICT_KEY_FOR_MARKETING))
            PlatformRecorder.Instance.Record(SDK.VendorAnalytics, "prediction_payer");
        if (remote[REMOTE_CONFIG_TAICHI_CONFIGS] is { Length: > 0 } marks)
            ReadMarks(marks);
    }

    private void ReadMarks(string json)
    {
        try
        {
            var marks = JsonSerializer.Deserialize<Dictionary<string, Dictionary<string, TaichiAC25Config?>?>>(json);
            foreach (var (country, platforms) in marks ?? [])
                taichiAC25Configs[country] = platforms;
        }
        catch (JsonException error)
        {
            Log.Warning($"{REMOTE_CONFIG_TAICHI_CONFIGS} cannot be read: {error.Message}");
        }
    }

    public sealed record TaichiAC25Config(string platform, string country, List<float> thresholds, string? app_name = null);
}
