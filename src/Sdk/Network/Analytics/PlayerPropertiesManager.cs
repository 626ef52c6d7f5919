using System.Globalization;
using System.Text.Json;
using Engine;
using Engine.Data;
using Google.Protobuf;
using Protocol;
using Sdk.Assets;
using Sdk.Core;
using Sdk.Plugins;
using Sdk.Storage;
using static Sdk.Network.PlayerPurchaseType;

namespace Sdk.Network;

/// <summary>The player's properties on the server, and how likely she is to buy.</summary>
public sealed partial class PlayerPropertiesManager : Manager<PlayerPropertiesManager>
{
    public const float SYNC_INTERVAL = 120;
    public const float UPLOAD_INTERVAL = 300;
    public const string PLAYER_PROPERTIES_KEY = "PlayerPropertiesPb";

    private static readonly (string Flag, PlayerPurchaseType Type)[] Predictions =
    [
        (ChangeableConfig.REMOTE_CONFIG_PREDICT_KEY, HIGH_POSSIBILITY_TO_PAY),
        ("purchase_probability_middle", LOW_POSSIBILITY_TO_PAY),
        ("purchase_probability_least_likely", NO_POSSIBILITY_TO_PAY),
    ];

    private float syncTimer;
    private float uploadTimer;
    private bool syncLock;
    private bool isRunning;

    public PlayerPurchaseType PlayerPurchaseType { get; private set; }

    /// <summary>Whether a download has succeeded.</summary>
    public bool IsInitialized { get; private set; }

    public Personas PlayerProperties { get; private set; } = new();

    private static StorageCommon? Common => StorageManager.Instance.TryGetStorage<StorageCommon>();

    /// <summary>Called after a sign-in. The callback gets whether the download succeeded.</summary>
    public void Init(Action<bool>? cb = null)
    {
        isRunning = true;
        Load();
        Sync(cb);
        Upload();
        FetchPlayerPurchaseType();
    }

    public void Sync(Action<bool>? cb = null)
    {
        if (syncLock)
        {
            cb?.Invoke(false);
            return;
        }
        syncLock = true;
        ChangeableConfig.Instance.FetchDataAsync(fetchImmediately: false);
        APIManager.Instance.Send<CGetPersonas, SGetPersonas>(
            new(),
            reply => End(reply.Personas),
            (_, text, _) =>
            {
                Log.Info(text);
                End(null);
            }
        );

        void End(Personas? personas)
        {
            syncLock = false;
            if (personas is not null)
            {
                PlayerProperties = personas;
                IsInitialized = true;
                Preferences.SetBytes(PLAYER_PROPERTIES_KEY, personas.ToByteArray());
            }
            cb?.Invoke(personas is not null);
        }
    }

    public void ManualUpload()
    {
        uploadTimer = 0;
        Upload();
    }

    public void FetchPlayerPurchaseType()
    {
        var common = Common;
        var saved = (PlayerPurchaseType)(common?.AdsPredictUserGroup ?? 0);
        if (common is { HasPaid: true })
            PlayerPurchaseType = PAID;
        // What the server has set by the campaign counts more than a prediction.
        else if (common is { AdsUserGroupMarketingOverride: true } && saved > UNKNOWN)
            PlayerPurchaseType = saved;
        else
        {
            if (PlayerPurchaseType == UNKNOWN)
                PlayerPurchaseType = saved;
            if (FirebaseState.Instance.Initialized)
                Predict();
        }
    }

    private void Predict()
    {
        ChangeableConfig.Instance.FetchDataAsync(fetchImmediately: false);
        var predicted = Array.Find(Predictions, static row => ChangeableConfig.Instance.IsOn(row.Flag)).Type;
        if (predicted != UNKNOWN)
            PlayerPurchaseType = predicted;
    }

    protected override void Update(float dt)
    {
        if (!isRunning)
            return;
        syncTimer += Time.RealDelta;
        uploadTimer += Time.RealDelta;
        if (syncTimer >= SYNC_INTERVAL)
        {
            syncTimer = 0;
            Sync();
            FetchPlayerPurchaseType();
            if (PlayerPurchaseType != PAID)
                FetchMarketingOverrides();
        }
        if (uploadTimer >= UPLOAD_INTERVAL)
            ManualUpload();
    }

    private void Load()
    {
        try
        {
            if (Preferences.HasKey(PLAYER_PROPERTIES_KEY))
                PlayerProperties = Personas.Parser.ParseFrom(
                    Convert.FromBase64String(Preferences.GetString(PLAYER_PROPERTIES_KEY))
                );
        }
        catch (Exception error) when (error is FormatException or InvalidProtocolBufferException)
        {
            Preferences.DeleteKey(PLAYER_PROPERTIES_KEY);
        }
    }

    private static void Upload()
    {
        if (Common is not { } saved)
            return;
        var facts = new Personas
        {
            PlayerId = saved.PlayerId,
            PlayerType = AccountManager.Instance.HasBindFacebook() ? 1u : 0,
            Platform = "android",
            InstalledAt = saved.InstalledAt,
            DeviceMemory = DeviceHelper.GetTotalMemory().ToString(CultureInfo.InvariantCulture),
            DeviceModel = DeviceHelper.GetDeviceModel(),
            DeviceType = DeviceHelper.GetDeviceType(),
            DeviceOsVersion = DeviceHelper.GetOSVersion(),
            DeviceLanguage = DeviceHelper.GetLanguage(),
            NetworkType = DeviceHelper.GetNetworkStatus().ToString(),
            ClientVersion = saved.NaviveVersion ?? "",
            ResVersion = saved.ResVersion ?? "",
            Country = saved.Country ?? "",
            DeviceId = saved.DeviceId ?? "",
            Email = saved.Email ?? "",
            FacebookEmail = saved.FacebookEmail ?? "",
            FacebookName = saved.FacebookName ?? "",
            FacebookId = saved.FacebookId ?? "",
        };
        APIManager.Instance.Send<CUpdatePersonas, SUpdatePersonas>(new() { Personas = facts }, null, static (_, text, _) =>
            Log.Info(text)
        );
    }

    /// <summary>The server can set the player's type by the campaign that brought her.</summary>
    private void FetchMarketingOverrides()
    {
        if (Common?.Marketing.Campaign is not { Length: > 0 } campaign)
            return;
        APIManager.Instance.Send<CGetConfig, SGetConfig>(
            new() { Route = "campaigns_group" },
            reply =>
            {
                var type = TypeOf(campaign, reply.Config?.Json ?? "");
                if (type == 0 || PlayerPurchaseType == PAID || Common is not { } common)
                    return;
                PlayerPurchaseType = (PlayerPurchaseType)type;
                common.AdsPredictUserGroup = type;
                common.AdsUserGroupMarketingOverride = true;
            },
            static (_, text, _) => Log.Info(text)
        );
    }

    private static int TypeOf(string campaign, string json)
    {
        try
        {
            using var groups = JsonDocument.Parse(json);
            foreach (var group in groups.RootElement.EnumerateObject())
            {
                if (!fuzzyContains(campaign, group.Name) || group.Value.ValueKind != JsonValueKind.Number)
                    continue;
                if (group.Value.TryGetInt32(out var type) && type > 0)
                    return type;
            }
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException)
        {
            Log.Info("The server names no campaigns.");
        }
        return 0;
    }

    private static bool fuzzyContains(string a, string b) =>
        Squeezed(a).Contains(Squeezed(b), StringComparison.OrdinalIgnoreCase);

    private static string Squeezed(string text) => string.Concat(text.Where(static letter => !char.IsWhiteSpace(letter)));
}
