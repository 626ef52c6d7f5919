namespace Protocol;

/// <summary>Where an event is sent besides our server: vendor analytics, attribution under a token, the social network.</summary>
public sealed record ThirdPartyTrackingConfig(
    string eventName,
    bool enableFirebase = true,
    bool enableAdjust = false,
    string adjustEventToken = "undefined",
    bool enableFacebook = false
)
{
    /// <summary>The form in which names are compared: "GAME_EVENT_PASS_Room1" and "GameEventPassRoom1" are one.</summary>
    public static string Key(string name) => name.Replace("_", "").ToLowerInvariant();
}
