/*
 * Turns the JSON text of the plug-in settings into a map from plug-in key to filled record. Parse
 * goes through a fresh set of blank records, looks up each one's section by key, and lets TryFill
 * copy the members into public fields by reflection, with Read converting each value to the
 * field's type. Only records filled without error enter the map, so being in it means that the
 * plug-in is switched on.
 */
using System.Text.Json;
using Engine;

namespace Sdk.Plugins;

/// <summary>The plug-ins that are switched on, each with its settings.</summary>
public sealed partial class PluginConfigInfo
{
    /// <summary>
    /// Keyed by the record's built-in name, even when the section's own pluginName says otherwise.
    /// </summary>
    public Dictionary<string, PluginsInfoBase> m_Map { get; } = [];

    /// <summary>
    /// Makes new records at each call, since Parse fills them in place and shared ones would carry
    /// values over. A new plug-in type must be added here, or its section is ignored.
    /// </summary>
    private static PluginsInfoBase[] Blanks =>
        [
            new AdmobConfigInfo(),
            new AdjustConfigInfo(),
            new AdColonyConfigInfo(),
            new AudienceConfigInfo(),
            new FirebaseConfigInfo(),
            new FacebookConfigInfo(),
            new ChartboostConfigInfo(),
            new IronSourceConfigInfo(),
            new ZephraAdsConfigInfo(),
            new OneSignalConfigInfo(),
            new AppLovinConfigInfo(),
            new MAXConfigInfo(),
            new TapjoyConfigInfo(),
            new APTPluginInfo(),
        ];

    /// <summary>
    /// A section that cannot be read is logged and left out; a text that cannot be read switches on no plug-in.
    /// </summary>
    public static PluginConfigInfo Parse(string json)
    {
        var info = new PluginConfigInfo();
        try
        {
            using var file = JsonDocument.Parse(json);
            // The kinds are checked before any lookup, because TryGetProperty throws
            // InvalidOperationException on anything but an object, and the catch below takes only
            // JsonException.
            if (
                file.RootElement is not { ValueKind: JsonValueKind.Object } root
                || !root.TryGetProperty(nameof(m_Map), out var map)
                || map.ValueKind != JsonValueKind.Object
            )
                return info;
            // A section may call its plug-in otherwise, but its key stays.
            foreach (var (key, record) in Blanks.ToDictionary(static record => record.pluginName))
                if (map.TryGetProperty(key, out var section) && TryFill(record, section))
                    info.m_Map[key] = record;
        }
        catch (JsonException error)
        {
            Log.Warning($"The plug-in settings cannot be read: {error.Message}");
        }
        return info;
    }

    /// <summary>
    /// A false result may leave the record half filled; the caller then discards it.
    /// </summary>
    private static bool TryFill(PluginsInfoBase record, JsonElement section)
    {
        try
        {
            // Names are matched exactly, letter case included, and only against public fields,
            // inherited ones too. Unknown members are skipped, and a JSON null keeps the field's
            // default.
            foreach (var member in section.EnumerateObject())
                if (record.GetType().GetField(member.Name) is { } field && member.Value.ValueKind != JsonValueKind.Null)
                    field.SetValue(record, Read(field.FieldType, member.Value));
            return true;
        }
        catch (Exception error) when (error is InvalidOperationException or FormatException)
        {
            Log.Warning($"The plug-in '{record.pluginName}' stays off, its settings cannot be read: {error.Message}");
            return false;
        }
    }

    /// <summary>
    /// Does not convert between kinds: a quoted "3" for an int, or 1.5, throws, and TryFill then
    /// drops the whole section. A field of a new type needs its own case here.
    /// </summary>
    private static object? Read(Type type, JsonElement value)
    {
        if (type == typeof(int))
            return value.GetInt32();
        if (type == typeof(bool))
            return value.GetBoolean();
        if (type == typeof(string))
            return value.GetString();
        // All other fields are lists of pairs.
        return value.EnumerateArray().Select(static pair => new KVPair(Text(pair, "key"), Text(pair, "value"))).ToArray();

        // Numbers are taken over as written, so a value of 2.5 becomes the text "2.5"; a missing
        // member becomes an empty text.
        static string Text(JsonElement pair, string name) => pair.TryGetProperty(name, out var text) ? text.ToString() : "";
    }
}
