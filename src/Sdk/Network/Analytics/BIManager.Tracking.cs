using System.Collections.Concurrent;
using System.Text.Json;
using Google.Protobuf;
using Protocol;
using Sdk.Plugins;
using Sdk.Storage;

namespace Sdk.Network;

// The few events that attribution and vendor statistics hear of too.
public sealed partial class BIManager
{
    private const ulong MillisecondsADay = 86_400_000;

    private readonly ConcurrentDictionary<string, ThirdPartyTrackingConfig> thirdPartyTrackingConfigs = new();

    /// <summary>False when the name has a row already: the first stays.</summary>
    public bool AddThirdPartyTrackingConfig(string gameEvent, ThirdPartyTrackingConfig config) =>
        thirdPartyTrackingConfigs.TryAdd(ThirdPartyTrackingConfig.Key(gameEvent), config);

    public ThirdPartyTrackingConfig? GetThirdPartyTrackingConfig(string gameEvent) =>
        thirdPartyTrackingConfigs.GetValueOrDefault(ThirdPartyTrackingConfig.Key(gameEvent));

    public void onThirdPartyTracking(string gameEventType) => ThirdPartyTrack(gameEventType);

    /// <summary>Tells the services that the event's row names; without a row, nobody.</summary>
    public void ThirdPartyTrack(string eventName, Dictionary<string, object>? parameters = null)
    {
        if (GetThirdPartyTrackingConfig(eventName) is not { } config)
            return;
        var (services, json) = (SDK.GetInstance(), parameters is null ? "{}" : JsonSerializer.Serialize(parameters));
        if (config.enableFirebase)
            services.firebasePlugin?.TrackEvent(eventName, parameters);
        if (config is { enableAdjust: true, adjustEventToken.Length: > 0 })
            services.TrackEvent(eventName, json);
        if (config.enableFacebook)
            services.loginService?.LogAppEvent(eventName, json);
    }

    /// <summary>
    /// Tracks a purchase of the first days once the total, in US cents, has reached the threshold: the first time with all of it.
    /// </summary>
    public void TrackIAPLTV(string eventName, ulong revenue, ulong threshold, uint day)
    {
        if (StorageManager.Instance.TryGetStorage<StorageCommon>() is not { RevenueUSDCents: var total } saved)
            return;
        if (saved.UpdatedAt >= saved.InstalledAt + day * MillisecondsADay || total < threshold || total < revenue)
            return;
        ThirdPartyTrack(
            eventName,
            new() { ["value"] = (total - revenue < threshold ? total : revenue) / 100.0, ["currency"] = "USD" }
        );
    }

    private void onSendEvent(IMessage message)
    {
        if (message is BiEventPennmark { GameEvent: { } card })
            ThirdPartyTrack(card.GameEventType.ToString());
        else if (message is BiEventQuillane { GameEvent: { } hotel })
            ThirdPartyTrack(hotel.GameEventType.ToString());
    }
}
