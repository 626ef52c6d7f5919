using System.Collections.Concurrent;
using System.Text.Json;
using Google.Protobuf;
using Protocol;
using Sdk.Plugins;

namespace Sdk.Network;

// The few events that are also sent to attribution and vendor statistics.
public sealed partial class BIManager
{
    private readonly ConcurrentDictionary<string, ThirdPartyTrackingConfig> thirdPartyTrackingConfigs = new();

    /// <summary>False when the name has a row already, which is kept.</summary>
    public bool AddThirdPartyTrackingConfig(string gameEvent, ThirdPartyTrackingConfig config) =>
        thirdPartyTrackingConfigs.TryAdd(ThirdPartyTrackingConfig.Key(gameEvent), config);

    public ThirdPartyTrackingConfig? GetThirdPartyTrackingConfig(string gameEvent) =>
        thirdPartyTrackingConfigs.GetValueOrDefault(ThirdPartyTrackingConfig.Key(gameEvent));

    /// <summary>Sends the event to the services that its row names; without a row, to none.</summary>
    public void ThirdPartyTrack(string eventName, Dictionary<string, object>? parameters = null)
    {
        if (GetThirdPartyTrackingConfig(eventName) is not { } config)
            return;
        var services = SDK.GetInstance();
        var json = parameters is null ? "{}" : JsonSerializer.Serialize(parameters);
        if (config.enableFirebase)
            services.firebasePlugin?.TrackEvent(eventName, parameters);
        if (config is { enableAdjust: true, adjustEventToken.Length: > 0 })
            services.TrackEvent(eventName, json);
        if (config.enableFacebook)
            services.loginService?.LogAppEvent(eventName, json);
    }

    private void TrackGameEvent(IMessage message)
    {
        if (message is BiEventPennmark { GameEvent: { } card })
            ThirdPartyTrack(card.GameEventType.ToString());
        else if (message is BiEventQuillane { GameEvent: { } hotel })
            ThirdPartyTrack(hotel.GameEventType.ToString());
    }
}
