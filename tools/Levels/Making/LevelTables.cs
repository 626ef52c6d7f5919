using System.Text;
using System.Text.Json;
using Game.Config.Levels;

namespace Levels;

/// <summary>Writes the two sheets of the level table, a row a line.</summary>
public static class LevelTables
{
    private static readonly JsonSerializerOptions Fields = new()
    {
        IncludeFields = true,
        Encoder = System.Text.Encodings.Web.JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    public static string Write(IEnumerable<CardPassConfig> levels, IEnumerable<CardPassParam> deals)
    {
        var text = new StringBuilder("{\n");
        Sheet(text, "cardpassconfig", levels);
        Sheet(text, "cardpassparam", deals);
        return text.Append("  \"cardpassconfig_b\": [],\n  \"cardpassparam_b\": []\n}\n").ToString();
    }

    private static void Sheet<T>(StringBuilder text, string name, IEnumerable<T> rows) =>
        text.Append($"  \"{name}\": [\n    ")
            .AppendJoin(",\n    ", rows.Select(row => JsonSerializer.Serialize(row, Fields)))
            .Append("\n  ],\n");
}
