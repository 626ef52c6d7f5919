using System.Text;
using System.Text.Json;
using Game.Config.Levels;

namespace Levels;

/// <summary>Writes the sheets of the level table, a row a line. Only levels of the main road have a second variant.</summary>
public static class LevelTables
{
    private static readonly JsonSerializerOptions Fields = new()
    {
        IncludeFields = true,
        Encoder = System.Text.Encodings.Web.JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    /// <param name="levels">Each with the cards in its hand.</param>
    public static string Write(IReadOnlyCollection<(LevelDesign Level, int Stock)> levels)
    {
        var road = levels.Where(static each => !each.Level.IsBranch).ToArray();
        var text = new StringBuilder("{\n");
        Sheet(text, "cardpassconfig", levels.Select(static each => Curve.Row(each.Level)));
        Sheet(
            text,
            "cardpassparam",
            ((int[])[Curve.Everybody, Curve.LatePayers]).SelectMany(useType =>
                levels.Select(each => Curve.Deal(each.Level, each.Stock, useType))
            )
        );
        Sheet(text, "cardpassconfig_b", road.Select(static each => Curve.Row(each.Level)));
        Sheet(text, "cardpassparam_b", road.Select(static each => Curve.DealB(each.Level, each.Stock)));
        // Without the last comma.
        text.Length -= 2;
        return text.Append("\n}\n").ToString();
    }

    private static void Sheet<T>(StringBuilder text, string name, IEnumerable<T> rows) =>
        text.Append($"  \"{name}\": [\n    ")
            .AppendJoin(",\n    ", rows.Select(row => JsonSerializer.Serialize(row, Fields)))
            .Append("\n  ],\n");
}
