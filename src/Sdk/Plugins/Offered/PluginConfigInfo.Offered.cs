/*
 * Writes the plug-in settings as JSON: one object under the name m_Map, holding a section for each
 * record in the map. The sections are built by reflection, so a new public field appears without a
 * change here.
 */
using System.Text.Json.Nodes;

namespace Sdk.Plugins;

public sealed partial class PluginConfigInfo
{
    public string ToJson()
    {
        var map = new JsonObject();
        foreach (var (name, record) in m_Map)
            map[name] = Write(record);
        return new JsonObject { [nameof(m_Map)] = map }.ToJsonString();
    }

    private static JsonObject Write(PluginsInfoBase record)
    {
        var section = new JsonObject();
        // Takes public fields, inherited ones included, but no properties.
        foreach (var field in record.GetType().GetFields())
            section[field.Name] = ToNode(field.GetValue(record));
        return section;
    }

    /// <summary>
    /// Null and types without a case, such as float, are written as JSON null; the field's name
    /// still appears. Pairs become objects with a key and a value, in their order.
    /// </summary>
    private static JsonNode? ToNode(object? value) =>
        value switch
        {
            int number => number,
            bool flag => flag,
            string text => text,
            KVPair[] pairs => new JsonArray([
                .. pairs.Select(static pair => new JsonObject { ["key"] = pair.key, ["value"] = pair.value }),
            ]),
            _ => null,
        };
}
