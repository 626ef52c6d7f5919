/*
 * Records game events, ad revenue and parameters for the attribution service, and carries the
 * player's attribution into the save. Initialize must run first: it loads the settings and hands
 * FillIn to the storage manager. Everything sent goes through Send to the platform recorder. An
 * attribution arrives through OnAttributionChanged and stays in memory until the storage manager
 * calls FillIn, which copies it into fields that are still empty.
 */
using System.Globalization;
using System.Text.Json;
using Engine;
using Sdk.Core;
using Sdk.Network;
using Sdk.Storage;

namespace Sdk.Plugins;

/// <summary>How the player found the game.</summary>
public sealed record AdjustAttribution(
    string adid = "",
    string trackerName = "",
    string trackerToken = "",
    string network = "",
    string campaign = "",
    string adgroup = "",
    string creative = "",
    string clickLabel = "",
    string costType = "",
    double costAmount = 0,
    string costCurrency = ""
);

/// <summary>The attribution service. Only events with a token are sent to it.</summary>
public sealed partial class AdjustPlugin : IDataStatProvider
{
    private AdjustConfigInfo configInfo = new();
    private AdjustAttribution? attributionData;
    /// <summary>
    /// Kept apart from attributionData, so a later attribution that is no invitation does not erase
    /// the code.
    /// </summary>
    private string? inviteCode;

    public override void Initialize()
    {
        // Also throws when the section exists but has another type, because GetPluginConfig casts
        // with "as".
        configInfo = PluginsInfoManager.Instance.GetPluginConfig<AdjustConfigInfo>(Constants.Adjust)
            ?? throw new InvalidOperationException("The settings have no section for the attribution.");
        m_PluginDefine = new(configInfo.GetAppToken() ?? "", Constants.Adjust, "1.0");
        StorageManager.Instance.RefreshAttribution = FillIn;
    }

    /// <summary>
    /// The token of an event, in spite of the name: from the events in the settings, or else from the statistics' own table.
    /// </summary>
    public string? GetTrackerToken(string trackerName)
    {
        // An empty token in the settings counts as none and falls through to the table.
        if (configInfo.GetValue(trackerName) is { Length: > 0 } token)
            return token;
        var row = BIManager.Instance.GetThirdPartyTrackingConfig(trackerName);
        return row is { adjustEventToken.Length: > 0 } ? row.adjustEventToken : null;
    }

    /// <summary>An event whose details cannot be read is dropped. A test purchase has no revenue.</summary>
    public override void TrackEvent(string eventId, long secondsInUTC, string info)
    {
        // The token only decides whether the event goes out; the record carries the event's name.
        // Checking first also spares the parsing.
        if (GetTrackerToken(eventId) is null)
            return;
        try
        {
            using var json = JsonDocument.Parse(info);
            var members = json.RootElement;
            // The list is filled while the document is still open, and revenue can be appended to
            // it. {"level":3,"first":true} becomes "level=3, first=True".
            var details = members.EnumerateObject().Select(static member => $"{member.Name}={member.Value}").ToList();
            if (eventId == "purchase")
            {
                // Read for a test purchase too, so that a faulty price drops any purchase.
                var revenue =
                    $"revenue {double.Parse(Text("price"), CultureInfo.InvariantCulture)} {Text("currency")} of {Text("transactionId")}";
                // A test purchase is still sent, only without this part. With price 4.99, currency
                // USD, transactionId T1 and isTest false, "revenue 4.99 USD of T1" is added at the
                // end. A missing isTest drops the whole event.
                if (!bool.Parse(Text("isTest")))
                    details.Add(revenue);
            }
            Send(eventId, string.Join(", ", details));

            // Accepts numbers and strings alike, since both come back as text; a missing member
            // throws KeyNotFoundException, which is caught below.
            string Text(string name) => members.GetProperty(name).ToString();
        }
        catch (Exception error)
            when (error is JsonException or InvalidOperationException or KeyNotFoundException or FormatException)
        {
            Log.Warning($"The attribution does not hear of {eventId}: {error.Message}");
        }
    }

    public void TrackAdRevenue(double revenue, string? network, string? adUnit, string? placement)
    {
        string?[] parts = ["applovin_max_sdk", $"{revenue} USD", network, adUnit, placement];
        // Negative revenue is not recorded, but zero is. Empty parts are left out, so the position
        // of a part does not tell what it is.
        if (revenue >= 0)
            Send("ad revenue", string.Join(", ", parts.Where(static part => !string.IsNullOrEmpty(part))));
    }

    public void SetPartnerParameter(string key, string value) => Send("partner parameter", $"{key}={value}");

    public void SetSessionParameter(string key, string value) => Send("session parameter", $"{key}={value}");

    public void SetPushToken(string? token)
    {
        // Only the fact that a token exists is recorded, not its text.
        if (!string.IsNullOrEmpty(token))
            Send("push token", "");
    }

    public override string? GetTrackeeID() => attributionData?.adid;

    /// <summary>
    /// For an event without a token this is the bare base address, because adding null to a string
    /// adds nothing.
    /// </summary>
    public override string GetTrackerUrl(string name) => ConfigurationController.Instance.TrackerURL + GetTrackerToken(name);

    public void OnAttributionChanged(AdjustAttribution attribution)
    {
        attributionData = attribution;
        if (attribution is { trackerName: "Invite", clickLabel.Length: > 0 })
            inviteCode = attribution.clickLabel;
        BIManager.Instance.SendCommonGameEvent(CommonGameEventType.AdjustIdUpdated, attribution.adid);
    }

    private static void Send(string name, string details) => PlatformRecorder.Instance.Record(SDK.Attribution, name, details);

    // The save keeps the first attribution.
    private void FillIn(StorageCommon saved)
    {
        // Zero means that there is no player id yet. This and the push token are sent at each
        // call, even before an attribution is known.
        if (saved.PlayerId != 0)
            SetSessionParameter("playerId", $"{saved.PlayerId}");
        SetPushToken(saved.FirebaseInstanceId);
        if (attributionData is not { } way)
            return;
        var source = saved.Marketing;
        // Each field is decided by itself: a saved "abc" stays when "xyz" is heard, while an empty
        // one takes "xyz". A later attribution can therefore still fill gaps.
        saved.AdjustId = First(saved.AdjustId, way.adid);
        saved.InviteCode = First(saved.InviteCode, inviteCode);
        source.Tracker = First(source.Tracker, way.trackerName);
        source.Network = First(source.Network, way.network);
        source.Campaign = First(source.Campaign, way.campaign);
        source.AdGroup = First(source.AdGroup, way.adgroup);
        source.Creative = First(source.Creative, way.creative);
        source.ClickLabel = First(source.ClickLabel, way.clickLabel);

        static string First(string? kept, string? heard) => string.IsNullOrEmpty(kept) ? heard ?? "" : kept;
    }
}
