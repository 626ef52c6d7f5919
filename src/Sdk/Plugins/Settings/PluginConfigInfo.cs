using System.Text.Json;
using System.Text.Json.Nodes;
using Engine;

namespace Sdk.Plugins;

/// <summary>The plug-ins that are switched on, each with its settings.</summary>
public sealed class PluginConfigInfo
{
    public Dictionary<string, PluginsInfoBase> m_Map { get; } = [];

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
            if (
                file.RootElement is not { ValueKind: JsonValueKind.Object } root
                || !root.TryGetProperty(nameof(m_Map), out var map)
                || map.ValueKind != JsonValueKind.Object
            )
                return info;
            foreach (var record in Blanks)
                if (record.pluginName is var key && map.TryGetProperty(key, out var section) && TryFill(record, section))
                    info.m_Map[key] = record;
        }
        catch (JsonException error)
        {
            Log.Warning($"The plug-in settings cannot be read: {error.Message}");
        }
        return info;
    }

    public string ToJson() =>
        new JsonObject
        {
            [nameof(m_Map)] = new JsonObject(
                m_Map.Select(static entry => KeyValuePair.Create(entry.Key, (JsonNode?)Write(entry.Value)))
            ),
        }.ToJsonString();

    private static bool TryFill(PluginsInfoBase record, JsonElement section)
    {
        try
        {
            foreach (var member in section.EnumerateObject())
                if (record.GetType().GetField(member.Name) is { } field && member.Value.ValueKind != JsonValueKind.Null)
                    field.SetValue(record, Read(field.FieldType, member.Value));
            return true;
        }
        catch (Exception error) when (error is InvalidOperationException or FormatException or KeyNotFoundException)
        {
            Log.Warning($"The plug-in '{record.pluginName}' stays off, its settings cannot be read: {error.Message}");
            return false;
        }
    }

    private static object? Read(Type type, JsonElement value) =>
        type == typeof(int) ? value.GetInt32()
        : type == typeof(bool) ? value.GetBoolean()
        : type == typeof(string) ? value.GetString()
        : value
            .EnumerateArray()
            .Select(static pair => new KVPair(pair.GetProperty("key").ToString(), pair.GetProperty("value").ToString()))
            .ToArray();

    private static JsonObject Write(PluginsInfoBase record) =>
        new(
            record
                .GetType()
                .GetFields()
                .Select(field =>
                    KeyValuePair.Create(
                        field.Name,
                        field.GetValue(record) switch
                        {
                            int number => number,
                            bool flag => flag,
                            string text => text,
                            KVPair[] pairs => new JsonArray([
                                .. pairs.Select(static pair => new JsonObject { ["key"] = pair.key, ["value"] = pair.value }),
                            ]),
                            _ => (JsonNode?)null,
                        }
                    )
                )
        );
}
